/*
 * Each frame, arrow keys move the selection, then Enter clicks the selected button, then a left
 * click selects and clicks the button under the pointer. Candidates are looked up anew each time,
 * so only buttons interactable at that moment count. The selection outlasts frames and may die
 * meanwhile, so it is checked before use.
 */
using System.Numerics;

namespace Stage;

/// <summary>Leads mouse, arrow keys and Enter to the buttons on the canvases, while it is switched on.</summary>
public sealed class EventSystem : Component
{
    private const float SidewaysCost = 2;

    private static readonly (KeyCode Key, Vector2 Way)[] Ways =
        [(KeyCode.Up, Vector2.UnitY), (KeyCode.Down, -Vector2.UnitY), (KeyCode.Left, -Vector2.UnitX), (KeyCode.Right, Vector2.UnitX)];

    /// <summary>The one that is on.</summary>
    public static EventSystem? Current { get; private set; }

    /// <summary>What the keys move on from.</summary>
    public SceneObject? Selected { get; set; }

    protected internal override void WhenEnabled() => Current = this;

    protected internal override void WhenDisabled()
    {
        // Another one enabled later has taken the place, and must keep it when this one goes off.
        if (Current == this)
            Current = null;
    }

    protected internal override void EachFrame()
    {
        foreach (var (key, way) in Ways)
            if (Input.GetKeyDown(key))
                Selected = Next(way)?.SceneObject ?? Selected;
        if (Input.GetKeyDown(KeyCode.Enter) && Selected.IsAlive && Selected.Get<PushButton>() is { IsInteractable: true } chosen)
            chosen.Click();
        if (Input.GetKeyDown(KeyCode.MouseLeft) && Buttons().LastOrDefault(static button => button.IsUnder(Input.MousePosition)) is { } hit)
        {
            Selected = hit.SceneObject;
            hit.Click();
        }
    }

    private static IEnumerable<PushButton> Buttons() => World.FindAll<PushButton>().Where(static button => button.IsInteractable);

    /// <summary>The nearest button that way; one straight ahead is nearer than one aside.</summary>
    private PushButton? Next(Vector2 way)
    {
        // With nothing alive to start from, any arrow picks the first button found.
        if (!Selected.IsAlive)
            return Buttons().FirstOrDefault();
        var here = Selected.Transform.Position;
        // Going right, a button 3 ahead and 2 aside costs 3 + 2 * 2 = 7, so one 6 straight ahead
        // wins. The threshold drops the selected button itself, at 0, and those behind; if none
        // remains, null leaves the selection alone.
        return Buttons().Where(button => Along(button) > 0.01f).MinBy(button => Along(button) + SidewaysCost * Aside(button));

        float Along(PushButton button) => Vector2.Dot(PathTo(button), way);
        float Aside(PushButton button) => MathF.Abs(Vector2.Dot(PathTo(button), new(way.Y, -way.X)));
        Vector2 PathTo(PushButton button) => new(button.Transform.Position.X - here.X, button.Transform.Position.Y - here.Y);
    }
}
