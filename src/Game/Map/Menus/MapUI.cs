/*
 * Lays out what is drawn over a map and feeds it with notices. Template puts prompts on a canvas
 * that lies in the world, the coins and dark corners on a HUD canvas, and menus and cards on a
 * screen canvas. Create makes the instance from the map's resources, and Init must follow to ready
 * the pause and equip menus. From then on EachFrame takes waiting notices out of
 * MapEventNotification's queue, and tooltips_cr adds those that the save data still owes the
 * player.
 */
namespace Game;

/// <summary>All that is drawn over a map.</summary>
public sealed class MapUI : AbstractSceneComponent
{
    private const float TooltipDelay = 1;

    public MapPauseUI pauseUI = null!;
    public MapEquipUI equipUI = new();
    public OptionsGUI options = null!;

    /// <summary>Lies on the page, for prompts. It is scaled so that what is put on it has its drawn size.</summary>
    public Canvas sceneCanvas = null!;

    /// <summary>Goes out of focus with the map.</summary>
    public Canvas hudCanvas = null!;

    /// <summary>For menus and cards.</summary>
    public Canvas screenCanvas = null!;

    public static MapUI? Current { get => field.IsAlive ? field : null; private set; }

    internal static MapUI Template()
    {
        const string layer = nameof(SpriteLayer.UI);
        var darkCorners = new Sprite("Effects/Art/vignette.svg", paper: false);
        // For the screen canvas alone. The HUD canvas gets the map's camera in WhenCreated.
        var camera = new Camera { Depth = 1, Layers = 0 };
        // Made before the tree so that the tree can place the very objects these fields hold;
        // later code reaches the canvases and menus through the fields.
        var ui = new MapUI
        {
            pauseUI = new() { isWorldMap = true },
            options = OptionsGUI.Template(),
            sceneCanvas = new() { SortingLayer = layer, Order = 1, IsInWorld = true },
            hudCanvas = new() { SortingLayer = layer },
            screenCanvas = new() { SortingLayer = layer, Camera = camera },
        };
        return new SceneObject("Map UI")
        {
            ui,
            new SceneObject("Camera") { camera, new BrimbleUICamera() },
            new SceneObject("Scene", new RectTransform(0, scale: Map.Unit)) { ui.sceneCanvas },
            new SceneObject("HUD", new RectTransform())
            {
                ui.hudCanvas,
                new SceneObject("Vignette", RectTransform.Fill(-80)) { new Image(darkCorners) },
                new SceneObject("Dialogue vignette", RectTransform.Fill(-80))
                {
                    new MapUIVignetteDialogue(), new CanvasGroup { Alpha = 0 }, new Image(darkCorners),
                },
                MapUICoins.Template(PlayerId.PlayerOne),
                MapUICoins.Template(PlayerId.PlayerTwo),
            },
            new SceneObject("Screen", new RectTransform())
            {
                ui.screenCanvas,
                MapBasicStartUI.Template(),
                MapConfirmStartUI.Template(),
                MapDifficultySelectStartUI.Template(),
                MapEventNotification.Template(),
                MapEquipUI.Template(ui.equipUI),
                LevelNewPlayerGUI.Template(),
                LevelPauseGUI.Template(ui.pauseUI),
                ui.options.SceneObject,
                MovesPrompt.Template(),
            },
        }.Get<MapUI>()!;
    }

    /// <summary>Dims the map behind a card.</summary>
    internal static SceneObject Shade() => new("Shade", RectTransform.Fill(-200)) { new Image { Color = PaperWord.Ink with { A = 0.6f } } };

    /// <summary>
    /// Map.Current must be set, or this throws.
    /// </summary>
    public static MapUI Create() => Map.Current!.MapResources.mapUI.InstantiateTemplate<MapUI>()!;

    public void Init()
    {
        pauseUI.Init(checkIfDead: false, options);
        equipUI.Init(checkIfDead: false);
    }

    protected override void WhenCreated()
    {
        Current = this;
        // Read once, so a map camera created after this object would not reach the HUD.
        hudCanvas.Camera = BrimbleMapCamera.Current?.camera;
        LevelGUI.DebugOnDisableGuiEvent += HideHud;
    }

    protected override void WhenStarted() => StartRoutine(tooltips_cr());

    protected override void EachFrame()
    {
        // TryDequeue stands last because it removes the entry: it must not run unless the notice
        // can be shown at once. Present sets showing before it returns, so the rest of the queue
        // waits until that card has left.
        if (PauseManager.state == PauseManager.State.Unpaused
            && MapEventNotification.Current is { showing: false } cards && cards.EventQueue.TryDequeue(out var show))
            show();
    }

    /// <summary>
    /// The event is static and would keep a destroyed map's UI alive and still call it.
    /// </summary>
    protected override void WhenDestroyed() => LevelGUI.DebugOnDisableGuiEvent -= HideHud;

    /// <summary>What people elsewhere still had to say.</summary>
    private static IEnumerator<Wait> tooltips_cr()
    {
        yield return Wait.Seconds(TooltipDelay);
        // Up to three tooltips are queued in this order, and EachFrame shows them one by one.
        Tell(TooltipEvent.ShopKeep, ref PlayerData.Data.shouldShowShopkeepTooltip);
        Tell(TooltipEvent.Turtle, ref PlayerData.Data.shouldShowTurtleTooltip);
        Tell(TooltipEvent.Professional, ref PlayerData.Data.shouldShowForkTooltip);

        // The flag comes by ref so that clearing it changes the save data itself. It is cleared
        // and saved as soon as the tooltip is queued, so leaving the map before it is shown
        // doesn't bring it back.
        static void Tell(TooltipEvent tooltip, ref bool isDue)
        {
            if (!isDue)
                return;
            MapEventNotification.Current!.ShowTooltipEvent(tooltip);
            isDue = false;
            PlayerData.SaveCurrentFile();
        }
    }

    /// <summary>
    /// Takes away the coins and dark corners; prompts and menus are on other canvases and stay.
    /// </summary>
    private void HideHud() => hudCanvas.Enabled = false;
}

/// <summary>The pause of the levels, without what only a level has.</summary>
public sealed class MapPauseUI : LevelPauseGUI
{
    // Escape also backs out of cards and answers people.
    protected override bool CanPause => PauseManager.state == PauseManager.State.Unpaused && !AbstractMapSceneStartUI.IsAnyOpen
        && Map.Current is { CurrentState: not Map.State.Event } && !SpeechBubble.IsUp && !SceneLoader.CurrentlyLoading;

    public override void Init(bool checkIfDead)
    {
        base.Init(checkIfDead);
        Offer(MenuItems.Restart, false);
        Offer(MenuItems.ExitToMap, false);
    }
}

/// <summary>The corners darken while somebody speaks.</summary>
public sealed class MapUIVignetteDialogue : AbstractSceneComponent
{
    public const float fadeTime = 0.5f;

    public static MapUIVignetteDialogue? Current { get => field.IsAlive ? field : null; private set; }

    public void FadeIn() => Fade(1);

    public void FadeOut() => Fade(0);

    protected override void WhenCreated() => Current = this;

    private void Fade(float end)
    {
        var group = Get<CanvasGroup>()!;
        // Stops a fade that is still running, or two would write the same alpha. The new one
        // starts from where the old one stopped, say 0.4, so there is no jump, and takes half a
        // second whatever the distance.
        StopAllRoutines();
        TweenValue(group.Alpha, end, fadeTime, EaseUtils.EaseType.linear, alpha => group.Alpha = alpha);
    }
}

/// <summary>A player's purse, on a luggage label in the corner.</summary>
public sealed class MapUICoins : Component
{
    public PlayerId playerId;
    public SceneObject label = null!, trunkHint = null!;
    public Text amount = null!;

    /// <summary>
    /// Differs from an empty purse, so that even a 0 is written on the first frame.
    /// </summary>
    private int previousCurrency = -1;

    internal static SceneObject Template(PlayerId player = PlayerId.PlayerOne)
    {
        var amount = new Text { Size = 30, Color = PaperWord.Ink };
        var label = Label(player, amount);
        // Mirrors the layout: player one's label lies at x = -525 and the other at 525. The hint
        // is pinned at its outer edge, so a longer text grows towards the middle of the screen.
        var (side, edge) = player == PlayerId.PlayerOne ? (-1, Anchor.Left) : (1, Anchor.Right);
        var trunkHint = new SceneObject("Trunk", new RectTransform(86 * side, -56, pivot: edge, scale: 0.8f))
        {
            new HorizontalLayoutGroup { FitsContent = true, PaddingLeft = 18, PaddingRight = 20, PaddingTop = 9, PaddingBottom = 9 },
            new Image(new("Map/Menus/Art/purse.svg", "tag"), 16),
            BrimbleGlyph.Hint(BrimbleButton.EquipMenu, "MapTrunk", player),
        };
        // As a child of the label, the hint tilts and disappears with it.
        label.Add(trunkHint);
        return new("Coins", new RectTransform(525 * side, 305))
        {
            new MapUICoins { playerId = player, label = label, trunkHint = trunkHint, amount = amount }, label,
        };
    }

    /// <summary>
    /// The caller makes the amount text and keeps hold of it, so it can change the number later
    /// without searching the label.
    /// </summary>
    internal static SceneObject Label(PlayerId player, Text amount)
    {
        const string art = "Map/Menus/Art/purse.svg";
        var (side, hero) = player == PlayerId.PlayerOne ? (-1, "brimble") : (1, "tolvar");
        return new("Label", new RectTransform(0, angle: 3 * side))
        {
            new Image(new(art, "label")),
            new SceneObject("Owner", -56, -50, scale: 0.66f) { new Puppet($"Player/OnFoot/Art/{hero}.svg", only: "head") },
            new SceneObject("Coin", new RectTransform(-3, scale: 0.58f)) { new Image(new(art, "coin")) },
            new SceneObject("Amount", new RectTransform(42)) { amount },
        };
    }

    protected override void EachFrame()
    {
        // This component sits beside the label and not on it, so it goes on running while the
        // label is hidden and can show it once the player is there.
        label.Active = Map.Current?.players[(int)playerId] is not null;

        // Speech may lie over it, and the trunk stays shut meanwhile.
        trunkHint.Active = !SpeechBubble.IsUp;
        // "is var" matches whatever comes and only names the value, so the purse is read once a
        // frame. The text is rebuilt only when the sum has changed.
        if (PlayerData.Data.GetCurrency(playerId) is var money && money != previousCurrency)
            (previousCurrency, amount.Value) = (money, $"{money}");
    }
}
