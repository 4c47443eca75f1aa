/*
 * Builds the board on which keys are remapped and keeps its look in step with the page's state.
 * Template makes the labels, the pointer and a fixed set of columns once, each column with caps of
 * its own. Arrange then lays out the hands now dealt and fills in the words of the caps, while
 * Mark tells each cap whether it is chosen or listening. A Cap turns these values into size, tilt,
 * text and colour by itself every frame. Labels and caps are both indexed by row, so their order
 * must follow Actions.
 */
using static Stage.Clip;

namespace Game;

public sealed partial class ControlsPage
{
    // Two gamepads and the keyboard.
    private const int MostColumns = 3;
    private const float HeadY = 226, TopRow = 180, RowHeight = 36.5f;
    private const float LabelsWidth = 290, ColumnWidth = 272, LeastWidth = 820, Margin = 34;
    private const float CapWidth = 124, CapHeight = 33, CapRim = 14;

    private static readonly Color Alarm = Color.Hex("#b9413f");

    private static readonly AnimatorScript Dangle = new("Cross")
    {
        { "Dangle", Loop(2.6, Sway("cross", 4), Sway("near far", 9, late: 0.2)) },
    };

    internal static ControlsPage Template()
    {
        var notice = new Text { Size = 21, ShrinksToFit = true };
        var board = new SceneObject("Board", new RectTransform(0, 6, LeastWidth, 606))
        {
            new Image(new(OptionsGUI.Art + "board.svg", "board"), OptionsGUI.BoardFrame),
        };
        var cross = new SceneObject("Cross", y: 296) { new Puppet(OptionsGUI.Art + "cross.svg"), new Animator(Dangle) };
        // An index in this list is a row number: the ten actions first, then 10 for the defaults
        // and 11 for the way back. YOf, the pointer and Move count on that order.
        string[] keys = [.. Actions.Select(static action => action.Name), "RemapDefaults", "OptionMenuBack"];
        var page = new ControlsPage
        {
            board = (RectTransform)board.Transform,
            cross = cross.Transform,
            labels = [.. keys.Select(static (key, i) => LocalizationHelper.Label(key, 0, YOf(i), 23, align: Anchor.Left).Get<Text>()!)],
            pointer = MenuPointer.Template().Get<MenuPointer>()!,
            columns = [.. Enumerable.Range(0, MostColumns).Select(static _ => Column.Template())],
            notice = new() { textComponent = notice },
        };
        return new SceneObject("Controls", new RectTransform(), active: false)
        {
            page,
            new Animator(OptionsGUI.Drop),
            board,
            cross,
            OptionsGUI.Title("OptionMenuControls", 300),
            page.labels.Select(static label => label.SceneObject),
            page.columns.Select(static column => column.SceneObject),
            new SceneObject("Notice", new RectTransform(84, YOf(BackRow) - 8, 540, 34)) { notice, page.notice },
            page.pointer.SceneObject,
        }.Get<ControlsPage>()!;
    }

    /// <summary>
    /// Row 0 lies at 180, and each further row 36.5 lower. From the defaults row on, 5 more set the
    /// last two apart from the keys: row 10 comes to 180 - 365 - 5 = -190.
    /// </summary>
    private static float YOf(int row) => TopRow - row * RowHeight - (row >= DefaultsRow ? 5 : 0);

    /// <summary>In full, so that left and right can be told apart.</summary>
    private static string NameOf(Controller controller, KeyCode key) =>
        key == KeyCode.None ? "" : BrimbleInput.SpeltOut(controller.NameOf(key));

    private void Arrange()
    {
        // Two hands take 290 + 2 * 272 = 834, and with both margins the board grows to 902. One
        // hand would need 630, so the board stays at 820.
        var taken = LabelsWidth + hands.Count * ColumnWidth;
        board.SizeDelta = board.SizeDelta with { X = MathF.Max(LeastWidth, taken + 2 * Margin) };
        cross.SetLocalPosition(x: MathF.Min(board.SizeDelta.X / 2 - 40, 500));
        // Positions count from the middle of the board, so its left edge is at minus half the
        // width.
        var left = Margin - board.SizeDelta.X / 2;
        foreach (var label in labels)
            label.Transform.SetLocalPosition(x: left + 88);
        // A lone hand gets the whole 462 that the least width leaves over. At least one hand is
        // needed to divide by, which Deal sees to.
        var room = (board.SizeDelta.X - 2 * Margin - LabelsWidth) / hands.Count;
        for (var hand = 0; hand < columns.Length; hand++)
        {
            var column = columns[hand];
            // Spare columns are only switched off, and have to be skipped before hands is indexed.
            column.SceneObject.Active = hand < hands.Count;
            if (hand >= hands.Count)
                continue;
            var (player, controller) = hands[hand];
            column.Transform.SetLocalPosition(x: left + LabelsWidth + (hand + 0.5f) * room - 12);
            (column.heads[0].Active, column.heads[1].Active) = (player.Id == 0, player.Id == 1);
            column.title.ApplyTranslation(Localization.Find(controller is Joystick ? "RemapGamepad" : "RemapKeyboard"));
            // Caps run row by row, two to a row: i = 5 is the second key of row 2. Where an action
            // has fewer keys, the slot takes a default binding.
            for (var i = 0; i < Actions.Length * KeysEach; i++)
                column.caps[i].word = NameOf(controller, KeysOf(hand, i / KeysEach).ElementAtOrDefault(i % KeysEach).Key);
            column.caps[^1].word = Localization.Translate("RemapRestore").text;
        }
    }

    private void Mark()
    {
        // On the defaults row the key within the hand doesn't count: 10 * 2 + 0 = 20 is the index
        // of the last cap. The way back has no cap, so null leaves them all unmarked.
        var chosen = row == BackRow ? null : columns[Hand].caps[row * KeysEach + (row < DefaultsRow ? place % KeysEach : 0)];
        foreach (var column in columns)
            foreach (var cap in column.caps)
                (cap.isChosen, cap.isListening) = (cap == chosen, cap == chosen && mapper.IsListening);
    }

    public sealed class Column : Component
    {
        public SceneObject[] heads = [];
        public LocalizationHelper title = null!;

        /// <summary>Row by row; the last one restores the others.</summary>
        public Cap[] caps = [];

        /// <summary>
        /// Both heads lie on the same spot, and Arrange shows the one that fits the player. Key
        /// caps stand at -64 and 64, and the restoring cap is 2 * 124 + 4 = 252 wide, to span the
        /// two.
        /// </summary>
        internal static Column Template()
        {
            var title = new Text { Size = 24, Color = PaperWord.Ink, Align = Anchor.Left };
            var column = new Column
            {
                heads = [Head("brimble"), Head("tolvar")],
                title = new() { textComponent = title },
                caps =
                [
                    .. Enumerable.Range(0, Actions.Length * KeysEach)
                        .Select(static i => Cap.Template((i % KeysEach - 0.5f) * (CapWidth + 4), YOf(i / KeysEach), CapWidth)),
                    Cap.Template(0, YOf(DefaultsRow), 2 * CapWidth + 4),
                ],
            };
            return new SceneObject("Column", new RectTransform())
            {
                column, column.heads,
                new SceneObject("Title", new RectTransform(-30, HeadY)) { title, column.title },
                column.caps.Select(static cap => cap.SceneObject),
            }.Get<Column>()!;

            static SceneObject Head(string hero) =>
                new(hero, -62, HeadY - 46, scale: 0.5f) { new Puppet($"Player/OnFoot/Art/{hero}.svg", only: "head") };
        }
    }

    /// <summary>A key on the board: gold where one stands, red and trembling where a choice ran into it.</summary>
    public sealed class Cap : Component
    {
        private const float ShakeTime = 1.6f, ChosenScale = 1.1f;

        private static readonly Color Gold = Color.Hex("#ffcf4f"), Upset = Color.Hex("#ff8a62");

        public Text text = null!;

        /// <summary>
        /// Runs from 1 right after a shake down to 0 at rest, and drives both the tilt and the
        /// colour.
        /// </summary>
        private float upset;

        public string word { get; set; } = "";

        public bool isChosen { get; set; }

        public bool isListening { get; set; }

        internal static Cap Template(float x, float y, float width)
        {
            var text = new Text { Size = 19, Color = PaperWord.Ink, ShrinksToFit = true };
            return new SceneObject("Key", new RectTransform(x, y, width, CapHeight))
            {
                new Cap { text = text },
                new Image(new("FrontEnd/Art/key.svg"), CapRim),
                new SceneObject("Name", new RectTransform(0, 2.5f, width - 18, CapHeight)) { text },
            }.Get<Cap>()!;
        }

        /// <summary>
        /// A cap without a word holds no key that a choice could run into, so it stays still.
        /// </summary>
        public void Shake() => upset = word == "" ? 0 : 1;

        protected override void EachFrameLate()
        {
            upset = MathF.Max(0, upset - Clock.Delta / ShakeTime);
            var scale = !isChosen ? 1 : ChosenScale + (isListening ? 0.05f * MathF.Sin(12 * Clock.Time) : 0);
            Transform.SetScale(scale, scale);
            // The cube lets the trembling die down fast: at half of upset it swings by 7 / 8 =
            // 0.875 degrees instead of 7.
            Transform.SetLocalEulerAngles(z: 7 * upset * upset * upset * MathF.Sin(40 * Clock.Time));
            text.Value = isListening ? "?" : word;
            // Gold goes before red, so a chosen cap shows a shake by its tilt alone. On the others
            // the red stays full until upset falls below a third, after about 1.07 seconds, and
            // then fades.
            Get<Image>()!.Color = isChosen ? Gold
                : Color.Lerp(Color.White.WithAlpha(word == "" ? 0.16f : 1), Upset, MathF.Min(1, 3 * upset));
        }
    }
}
