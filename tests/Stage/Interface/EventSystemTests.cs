/*
 * Drives the event system with tapped keys, mouse presses and typed text, and checks which buttons
 * and fields respond. The constructor sets up one canvas with three buttons in a group, and their
 * handlers write their names to a shared list, so its order is the order of the clicks. Input only
 * takes effect as frames run, which is why the helpers advance the world after it.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class EventSystemTests : WorldTest
{
    private readonly List<string> clicks = [];
    private readonly CanvasGroup group = new();
    private readonly EventSystem events = new();

    public EventSystemTests() => World.Add(new SceneObject("canvas", rect: new())
    {
        new Canvas(),
        events,
        new SceneObject("group", rect: new()) { group, MakeButton("top", 0, 100), MakeButton("left", -200, 0), MakeButton("middle", 0, 0) },
    });

    [Fact]
    public void ArrowsChooseAndEnterPresses()
    {
        events.Selected = World.FindByName("top");

        // Down goes from top to middle, and the first Left to the left button. The second Left
        // finds nothing further and leaves the choice there, so Enter still presses it.
        Press(KeyCode.Down, KeyCode.Enter, KeyCode.Left, KeyCode.Left, KeyCode.Enter);
        group.Interactable = false;
        Press(KeyCode.Enter);

        Assert.Equal(["middle", "left"], clicks);
    }

    [Fact]
    public void MousePressesWhatItPointsAtWhileTheSystemIsOn()
    {
        // The left button covers -250 to -150 across and -20 to 20 up from the middle, so this
        // point is inside it but off its centre.
        Input.MousePosition = new(Window.DesignWidth / 2 - 210, Window.DesignHeight / 2 + 5);

        Press(KeyCode.MouseLeft);
        Assert.Equal("left", events.Selected?.Name);
        events.Enabled = false;
        Press(KeyCode.MouseLeft);

        Assert.Equal(["left"], clicks);
    }

    [Fact]
    public void SelectedFieldTakesWhatIsWritten()
    {
        var (field, ended) = (new InputField { Text = new() }, new List<string>());
        field.EditingEnded += ended.Add;
        World.Add(new SceneObject("field", rect: new()) { field, field.Text });

        Write("lost");
        events.Selected = field.SceneObject;
        Frames(1);
        // Backspaces on an empty field do nothing. The balloon takes two chars in a string, yet
        // the single backspace that follows removes it whole.
        Write("\b\bad🎈");
        Write("\b");
        Assert.Equal("ad|", field.Text.Value);
        Press(KeyCode.Enter);
        events.Selected = null;
        Frames(1);

        // Enter ends the editing once and losing the selection ends it again, so the same text is
        // reported twice. The caret seen above is not part of it.
        Assert.Equal(["ad", "ad"], ended);
        Assert.Equal("ad", field.Text.Value);

        void Write(string text)
        {
            Input.Type(text);
            Frames(1);
        }
    }

    private static void Press(params KeyCode[] keys)
    {
        foreach (var key in keys)
        {
            (key == KeyCode.MouseLeft ? Input.Mouse : Input.Keyboard).Tap(key);
            Frames(3);
        }
    }

    private SceneObject MakeButton(string name, float x, float y)
    {
        var button = new PushButton();
        button.Clicked += () => clicks.Add(name);
        return new SceneObject(name, rect: new(x, y, 100, 40)) { button, new Image() };
    }
}
