/*
 * Builds the options menu as one tree of scene objects: a backdrop with the button hints, the main
 * page, the visual and audio boards and the controls page. Card joins rows and decoration to a
 * Page with a pointer and an entrance. The rows come from Row, or from Words and Slider, which add
 * a value through WithValue. They are made without heights or values: SetupButtons fills them in,
 * and Page.Show spreads those on offer. The pages start inactive.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public sealed partial class OptionsGUI
{
    internal const string Art = "FrontEnd/Options/Art/";
    internal const float BoardFrame = 44;

    /// <summary>
    /// MostBetween caps the distance between rows. A board has 352 of height to share, so eight
    /// rows lie 352 / 7, about 50, apart, while five would get 88 and are held to 64.
    /// </summary>
    private const float LabelX = -288, ValueX = 180, MostBetween = 64;
    private const float DropTime = 0.28f;

    internal static readonly Color Pencil = Color.Hex("#6b5638");

    /// <summary>
    /// The controls page uses it too, so that it comes in just as the other pages do.
    /// </summary>
    internal static readonly AnimatorScript Drop = new("Card")
    {
        { "Drop", Once(DropTime, Glide.Y(110, 0, DropTime), Glide.Tilt(3, 0, DropTime)) },
    };

    private static readonly AnimatorScript Lamp = new("Lamp") { { "Shine", Loop(3.2, Sway("lamp", 5), Sway("gels", 6, late: 0.3)) } };

    private static readonly AnimatorScript Gramophone = new("Gramophone")
    {
        { "Play", Loop(1.2, Breathe("horn", 0.04, times: 2), Bob("note", 9), Bob("other-note", 9, late: 0.5), Sway("note other-note", 9)) },
    };

    internal static OptionsGUI Template()
    {
        var choose = BrimbleGlyph.HintForAll(BrimbleButton.Accept, "OptionMenuChoose");
        var change = BrimbleGlyph.Hint(BrimbleGlyph.ForAll(BrimbleButton.MenuLeft, BrimbleButton.MenuRight), "OptionMenuChange");
        var clear = BrimbleGlyph.HintForAll(BrimbleButton.EquipMenu, "OptionMenuClear");
        // At first only choosing and going back are offered. The other two are in the strip all
        // the same, so that they can be switched on later.
        change.Active = clear.Active = false;
        var hints = BrimbleGlyph.Strip(choose, change, clear, BrimbleGlyph.HintForAll(BrimbleButton.Cancel, "OptionMenuBack"));
        // The indexers cast an enum value to an index, so the rows must be passed in the order of
        // their enum. The hints lie inside the backdrop and come and go with it.
        var options = new OptionsGUI
        {
            backdrop = new("Backdrop", RectTransform.Fill(-200), active: false)
            {
                new Image { Color = PaperWord.Ink with { A = 0.45f } },
                hints,
            },
            mainObject = Clipboard(),
            visualObject = Board(
                "OptionMenuVisual", new("Lamp", 0, 282) { new Puppet(Art + "lamp.svg"), new Animator(Lamp) },
                Words(VisualOptions.Resolution), Words(VisualOptions.Display), Words(VisualOptions.VSync), Slider(VisualOptions.Align),
                Slider(VisualOptions.Brightness), Slider(VisualOptions.ChromaticAberration), Words(VisualOptions.Filter)),
            audioObject = Board(
                "OptionMenuAudio", new("Gramophone", 372, -268) { new Puppet(Art + "gramophone.svg"), new Animator(Gramophone) },
                Slider(AudioOptions.MasterVol), Slider(AudioOptions.SFXVol), Slider(AudioOptions.MusicVol), Words(AudioOptions.Vintage)),
            controlsObject = ControlsPage.Template(),
            hints = hints, chooseHint = choose, changeHint = change, clearHint = clear,
        };
        return new SceneObject("Options", RectTransform.Fill())
        {
            options, options.backdrop,
            options.mainObject.SceneObject, options.visualObject.SceneObject, options.audioObject.SceneObject,
            options.controlsObject.SceneObject,
        }.Get<OptionsGUI>()!;
    }

    /// <summary>Set by hand along the bow of a ribbon.</summary>
    internal static SceneObject Title(string key, float y) => new("Title", new RectTransform(0, y))
    {
        new Puppet(Art + "fittings.svg", only: "ribbon"),
        new SceneObject("Words", new RectTransform(0, -3))
        {
            new Text { Size = 38, Color = PaperWord.Cream },
            new LocalizationHelper(key),
            new RichTextCurveAndJitter { VertexCurve = static x => 16 * x * (1 - x), jitterAmplitude = 0, jitterAngleAmplitude = 0 },
        },
    };

    private static Page Clipboard()
    {
        // GetNames goes by value, so the index of a row equals its MainOptions value. The names
        // make the translation keys too: Audio becomes OptionMenuAudio.
        Button[] rows = [.. Enum.GetNames<MainOptions>().Select(static name => Row(name, 14, 38, Anchor.Center))];
        return Card(new() { buttons = rows, top = 72, bottom = -126 },
            new SceneObject("Clipboard") { new Puppet(Art + "clipboard.svg") }, Title("OptionMenuTitle", 152));
    }

    private static Page Board(string title, SceneObject prop, params Button[] rows)
    {
        // One helper goes to two places: to the page, which gives it a new translation whenever
        // the selection moves, and to the scene, beside the text.
        var advice = new LocalizationHelper();
        return Card(new() { buttons = [.. rows, Row("Back")], advice = advice, top = 196, bottom = -156 },
            new SceneObject("Board", new RectTransform(0, 12, 820, 570)) { new Image(new(Art + "board.svg", "board"), BoardFrame) },
            prop,
            Title(title, 284),
            new SceneObject("Advice", new RectTransform(0, -212, 600, 32))
            {
                new Text { Size = 21, Color = Pencil, ShrinksToFit = true }, advice,
            });
    }

    private static Page Card(Page page, params SceneObject[] look)
    {
        // Has to be set before the tree is put together, which takes in the pointer's scene
        // object.
        page.pointer = MenuPointer.Template().Get<MenuPointer>()!;
        return new SceneObject("Page", new RectTransform(), active: false)
        {
            page, new Animator(Drop), look, page.buttons.Select(static button => button.SceneObject), page.pointer.SceneObject,
        }.Get<Page>()!;
    }

    private static Button Row(string name, float x = LabelX, float size = 28, Vector2? align = null)
    {
        var label = LocalizationHelper.Label($"OptionMenu{name}", x, size: size, align: align ?? Anchor.Left);
        // Label and value are both children of the row, and Button.Place moves each of them, while
        // the row itself stays where it is.
        return new SceneObject(label.Name) { new Button { label = label.Get<Text>()! }, label }.Get<Button>()!;
    }

    private static Button Words(Enum name)
    {
        var text = new Text { Size = 25, Color = PaperWord.Ink, ShrinksToFit = true };
        var row = WithValue(name, "label", new("Word", new RectTransform(0, 1, 250, 36)) { text });
        // updateSelection writes the chosen word into this text. As the row has no knob,
        // Button.wrap is true, and a step past the last word leads to the first.
        row.text = text;
        return row;
    }

    private static Button Slider(Enum name)
    {
        var knob = new SceneObject("Knob") { new Puppet(Art + "fittings.svg", only: "knob") };
        var row = WithValue(name, "slot", knob);
        // With a knob the row stops at its ends instead of going round. MoveKnob slides it between
        // -130 and 130 for the notches 0 to 10, as (0 - 5) * 26 = -130.
        row.knob = knob.Transform;
        return row;
    }

    private static Button WithValue(Enum name, string ground, SceneObject shown)
    {
        var row = Row($"{name}");
        // Page.Point shows the arrows on the chosen row and hides them on the others.
        row.marks = new("Arrows") { new Puppet(Art + "fittings.svg", only: "arrows") };
        // Ground, arrows and content hang from one transform, so that Place can shift them
        // together.
        row.value = new SceneObject("Value", ValueX) { new Puppet(Art + "fittings.svg", only: ground), row.marks, shown }.Transform;
        row.SceneObject.Add(row.value.SceneObject);
        return row;
    }
}
