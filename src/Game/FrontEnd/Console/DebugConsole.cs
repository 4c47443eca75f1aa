/*
 * Keeps one console alive across scenes, built when Instance is first asked for. Its state goes
 * from Hidden through Animating to Visible and back, driven by the slide routine, and the state's
 * setter also mutes the game and switches the panel. Each frame listens for the toggle key, then
 * either for the commands' shortcut keys or, once the console is fully down, for scrolling. A line
 * ended with Enter is passed to Run.
 */
namespace Game;

/// <summary>The developers' command line: the key left of 1 lets it down. While it shows, no key reaches the game.</summary>
public sealed partial class DebugConsole : AbstractSceneComponent
{
    private const KeyCode TOGGLE_KEY = KeyCode.BackQuote, FOCUS_KEY = KeyCode.Tab;
    private const float IN_TIME = 0.2f, OUT_TIME = 0.2f;
    private const float Height = 400, LineHeight = 16, Margin = 12, FieldHeight = 30;

    private static DebugConsole? _instance;

    public RectTransform panel = null!;
    public InputField inputField = null!;
    public Text body = null!;
    public ScrollView scrollRect = null!;

    public enum State { Hidden, Visible, Animating }

    public enum AnimationType { Alpha, Tween }

    /// <summary>Whether it fades in where it hangs, or is let down.</summary>
    public static AnimationType ANIMATION_TYPE { get; set; } = AnimationType.Tween;

    /// <summary>
    /// True during both slides as well. Asking builds the console if there is none.
    /// </summary>
    public static bool IsVisible => Instance.state != State.Hidden;

    /// <summary>
    /// WhenCreated stores the new console in the field, so the next call finds it; once that one is
    /// destroyed, another is built.
    /// </summary>
    public static DebugConsole Instance => _instance.IsAlive ? _instance : World.Add(Template()).Get<DebugConsole>()!;

    public State state
    {
        get;
        // One truth value goes to both the panel and the muting, so they cannot part. Animating
        // counts as shown: the game stays mute from the start of the way in to the end of the way
        // out.
        private set => Input.IsMuted = panel.SceneObject.Active = (field = value) != State.Hidden;
    }

    /// <summary>
    /// A line break ends each line but the last, hence the one more; the result is at least 1 and
    /// may be divided by.
    /// </summary>
    private int Lines => body.Value.AsSpan().Count('\n') + 1;

    public static void Init() => _ = Instance;

    public static void Show() => Instance.Slide(isIn: true);

    public static void Hide() => Instance.Slide(isIn: false);

    protected override void WhenCreated()
    {
        (_instance, ignoreGlobalTime) = (this, true);
        SceneObject.KeepAcrossScenes();
        inputField.EditingEnded += OnEditingEnd;
    }

    protected override void EachFrame()
    {
        // The key is ignored during a slide. Show and Hide are not held back so and may break one
        // off.
        if (Input.GetKeyDown(TOGGLE_KEY) && state != State.Animating)
            Slide(isIn: state == State.Hidden);
        // Shortcut keys work while the console is hidden and also while it slides. They bypass
        // Run, so nothing is checked or logged.
        if (state != State.Visible)
        {
            foreach (var command in DebugConsoleData.commands)
                if (command.key != KeyCode.None && Input.GetKeyDown(command.key))
                    command.run(command.Defaults);
            return;
        }
        // The arrows would also lead the focus to a button behind.
        var scroll = (Input.GetKey(KeyCode.Up) ? 1 : 0) - (Input.GetKey(KeyCode.Down) ? 1 : 0);
        // A step is one line's share of the whole, each frame that an arrow is held: 0.02 with 50
        // lines. Both arrows together cancel out.
        scrollRect.Position += (float)scroll / Lines;
        if (Input.GetKeyDown(FOCUS_KEY) || scroll != 0)
            Focus(inputField.SceneObject);
    }

    protected override void EachFrameLate()
    {
        // The toggle key also types its own character into the field, so neither sign can be part
        // of a command.
        if (state != State.Hidden)
            inputField.Value = inputField.Value.Replace("`", "").Replace("~", "");
    }

    private static void Focus(SceneObject? field)
    {
        // Makes sure that there is an event system to hold the selection; null as the field clears
        // it.
        BrimbleEventSystem.Init();
        EventSystem.Current!.Selected = field;
    }

    /// <summary>
    /// The outer object stays active and only the panel starts inactive, so EachFrame still hears
    /// the toggle key. That agrees with Hidden, the state's default value.
    /// </summary>
    private static SceneObject Template()
    {
        var (body, line) = (new Text(START_TEXT, 13) { Align = Anchor.BottomLeft }, new Text { Size = 17, Align = Anchor.Left });
        var (field, view) = (new InputField { Text = line }, new ScrollView { Position = 0 });
        // Of the panel's 400 the field takes 30 and three margins 36, which leaves 334 for the
        // log.
        var width = Window.DesignWidth - 2 * Margin;
        var panel = new RectTransform(0, 0, Window.DesignWidth, Height, Anchor.Top);
        return new(nameof(DebugConsole), new RectTransform())
        {
            new DebugConsole { panel = panel, inputField = field, body = body, scrollRect = view },
            new Canvas { SortingLayer = nameof(SpriteLayer.Top), Order = short.MaxValue },
            new SceneObject("Panel", panel, active: false)
            {
                new CanvasGroup(),
                new Image { Color = PaperWord.Ink with { A = 0.94f } },
                new SceneObject("View", new RectTransform(0, -Margin, width, Height - FieldHeight - 3 * Margin, Anchor.Top))
                {
                    view, new SceneObject("Log", new RectTransform(0, 0, width, 3 * LineHeight + 5)) { body },
                },
                new SceneObject("Field", new RectTransform(0, Margin, width, FieldHeight, Anchor.Bottom))
                {
                    field, new Image { Color = Color.Black.WithAlpha(0.4f) }, new SceneObject("Line", RectTransform.Fill(6)) { line },
                },
            },
        };
    }

    private void OnEditingEnd(string line)
    {
        // Editing can end in other ways than by Enter, and then the text is neither run nor
        // cleared.
        if (!Input.GetKeyDown(KeyCode.Enter))
            return;
        inputField.Value = "";
        Run(line);
    }

    private void Slide(bool isIn)
    {
        // Two slides at once would both move the panel. The new one starts from its own end, so a
        // slide broken off midway jumps there.
        StopAllRoutines();
        StartRoutine(slide_cr(isIn));
    }

    private IEnumerator<Wait> slide_cr(bool isIn)
    {
        (state, inputField.Value) = (State.Animating, "");
        // The state was set first, so the panel is already active when its field gets the focus.
        Focus(isIn ? inputField.SceneObject : null);
        yield return TweenValue(isIn ? 1 : 0, isIn ? 0 : 1, isIn ? IN_TIME : OUT_TIME, EaseUtils.EaseType.easeOutCubic, Place);
        // Only now does Hidden switch the panel off and give the keys back to the game.
        state = isIn ? State.Visible : State.Hidden;
    }

    /// <summary>
    /// Away is 1 when hidden and 0 when down. Let down, the panel starts 410 up, 10 more than its
    /// height. Both position and alpha are set each time, so a change of ANIMATION_TYPE leaves
    /// nothing behind from the other way.
    /// </summary>
    private void Place(float away)
    {
        var fades = ANIMATION_TYPE == AnimationType.Alpha;
        panel.AnchoredPosition = new(0, fades ? 0 : (Height + 10) * away);
        panel.SceneObject.Get<CanvasGroup>()!.Alpha = fades ? 1 - away : 1;
    }
}
