/*
 * Builds the developers' menu: a column of scenes, a column for each loadout mode, and two buttons
 * for the number of players. The lists fill themselves and handle their own clicks. The
 * LevelSelectScene component handles the rest: it connects the two buttons, shows which one holds,
 * and quits on Escape.
 */
namespace Game;

/// <summary>The developers' way into every scene, with any loadout. It is worked with the mouse, or the arrows and Enter.</summary>
public sealed class MenuScene() : Scene(nameof(Scenes.scene_menu))
{
    protected override IEnumerable<SceneObject> Objects()
    {
        var view = Theatre.View();
        // Made before the tree, since both the tree and the component need them.
        var (one, two) = (Count("One player", -120), Count("Two players", 120));
        yield return view;
        yield return Theatre.Template();
        yield return new("Menu", new RectTransform())
        {
            new LevelSelectScene { onePlayerButton = one, twoPlayersButton = two },
            new AudioManagerComponent(FrontEndSounds.All),
            new Canvas { Camera = view.Get<Camera>(), SortingLayer = nameof(SpriteLayer.UI) },
            new SceneObject("Shade", RectTransform.Fill(-200)) { new Image { Color = PaperWord.Ink with { A = 0.8f } } },
            Column("Scene", -510, new LevelSelectList()),
            Enum.GetValues<LoadoutSelectList.Mode>().Select(static (mode, i) =>
                Column($"{mode}", -306 + 204 * i, new LoadoutSelectList { mode = mode })),
            one.SceneObject,
            two.SceneObject,
        };
    }

    /// <summary>
    /// The group lets the button fade as a whole, label included; the caller reaches the object and
    /// its PushButton through it.
    /// </summary>
    private static CanvasGroup Count(string label, float x)
    {
        var button = ButtonList.Button(label, new(x, -325, ButtonList.Width, ButtonList.RowHeight));
        return button.Add<CanvasGroup>();
    }

    /// <summary>
    /// Columns are 196 wide and stand 204 apart, from -510 to 510. The view shows 20 rows of 30;
    /// the content gets no height here, as the list sets it with each button it adds.
    /// </summary>
    private static SceneObject Column(string title, float x, ButtonList list) => new(title, new RectTransform(x))
    {
        new SceneObject("Title", new RectTransform(0, 330)) { new Text(title, 22) { Color = PaperWord.Cream } },
        new SceneObject("View", new RectTransform(0, 5, ButtonList.Width, 600))
        {
            new ScrollView(), new SceneObject("Content", new RectTransform(0, 0, ButtonList.Width)) { list },
        },
    };
}

public sealed class LevelSelectScene : AbstractSceneComponent
{
    private const float Faint = 0.3f;

    /// <summary>
    /// Both have to be given on creation, because WhenCreated uses them at once.
    /// </summary>
    public CanvasGroup onePlayerButton = null!;
    public CanvasGroup twoPlayersButton = null!;

    protected override void WhenCreated()
    {
        Brimble.Init();
        BrimbleEventSystem.Init();
        onePlayerButton.Get<PushButton>()!.Clicked += static () => PlayerManager.Multiplayer = false;
        twoPlayersButton.Get<PushButton>()!.Clicked += static () => PlayerManager.Multiplayer = true;
    }

    /// <summary>
    /// Read anew each frame, so the buttons also follow the console's player.multiplayer command.
    /// Escape does not quit while the console shows or slides.
    /// </summary>
    protected override void EachFrame()
    {
        (onePlayerButton.Alpha, twoPlayersButton.Alpha) = PlayerManager.Multiplayer ? (Faint, 1f) : (1f, Faint);
        if (Input.GetKeyDown(KeyCode.Escape) && !DebugConsole.IsVisible)
            MainLoop.Quit();
    }
}
