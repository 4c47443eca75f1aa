/*
 * Runs the card that asks whether to enter a place on the map. In stores who opened it, fills in
 * title and key glyphs and fades it in; from then on EachFrame turns that player's Accept into
 * LoadLevel, and his Cancel or his leaving into Out. Input counts only while CurrentState is
 * Active, and fade_cr moves the state on when a fade is over. Subclasses build their layout
 * through Build and publish themselves as Current, from which Open finds the card that is up.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The card at an entrance. Only the player who opened it works it, and it closes when he leaves.</summary>
public abstract class AbstractMapSceneStartUI : AbstractSceneComponent
{
    private const float FadeTime = 0.2f;

    private static readonly AnimatorScript Script = new("Entry card", "ZoomIn")
    {
        { "Rest" },
        { "ZoomIn", Once(0.35, Glide.Size(0.6f, 1, 0.3f), Glide.Tilt(-7, 0, 0.35f)), On("end", "Rest") },
        { "any", On("ZoomIn", "ZoomIn") },
    };

    /// <summary>The key of its title.</summary>
    public string level = "";
    public Text Title = null!;
    public SceneObject card = null!;

    private PlayerId opener;

    /// <summary>Whichever comes, all who listen to either are forgotten.</summary>
    public event Action? OnLoadLevelEvent, OnBackEvent;

    /// <summary>
    /// In leads through Animating to Active, Out through Animating back to Inactive. Nothing here
    /// leads on from Loading by itself, so a card that is loading still counts as open.
    /// </summary>
    public enum State { Inactive, Animating, Active, Loading }

    public static bool IsAnyOpen => Open is not null;

    public static AbstractMapSceneStartUI? Open =>
        IfOpen(MapBasicStartUI.Current) ?? IfOpen(MapConfirmStartUI.Current) ?? IfOpen(MapDifficultySelectStartUI.Current);

    public State CurrentState { get; private set; }

    /// <summary>The loader takes no order while its iris still opens.</summary>
    public bool Able => CurrentState == State.Active && Map.Current!.CurrentState == Map.State.Ready
        && PauseManager.state == PauseManager.State.Unpaused && !InterruptingPrompt.IsInterrupting() && !SceneLoader.CurrentlyLoading;

    public virtual void In(MapPlayerController playerController)
    {
        opener = playerController.id;
        card.Active = true;
        card.Get<Animator>()!.SetTrigger("ZoomIn");
        AudioManager.Play("world_map_level_menu_open");
        // A key that is not found gives the word Area.
        Title.Value = Localization.Find(level)?.translation.SanitizedText() ?? "Area";
        foreach (var key in GetAllInChildren<BrimbleGlyph>())
        {
            key.inputPlayerId = (int)playerController.id;
            key.Init();
        }

        StartRoutine(fade_cr(1, State.Active));
    }

    public void Out()
    {
        StartRoutine(fade_cr(0, State.Inactive));
        AudioManager.Play("level_menu_card_down");
        Tell(OnBackEvent);
    }

    public void LoadLevel()
    {
        // Set before the listeners are told, so Able is already false for them and a second key
        // press does nothing.
        CurrentState = State.Loading;
        Tell(OnLoadLevelEvent);
    }

    /// <summary>What all three have: a card that swings in, a title on it, and the two keys below.</summary>
    protected static SceneObject Build(AbstractMapSceneStartUI menu, string drawing, RectTransform title, float keysAt, SceneObject[] rest)
    {
        menu.Title = new() { Size = 46, Color = PaperWord.Ink, ShrinksToFit = true };
        menu.card = new("Card", new RectTransform(0, 20), active: false)
        {
            new Animator(Script),
            new SceneObject("Paper") { new Puppet($"Map/Menus/Art/{drawing}.svg") },
            rest,
            new SceneObject("Title", title) { menu.Title },
            new SceneObject("Keys", new RectTransform(0, keysAt))
            {
                new HorizontalLayoutGroup { Spacing = 44, FitsContent = true },
                BrimbleGlyph.Hint(BrimbleButton.Accept, "MapMenuEnter"),
                BrimbleGlyph.Hint(BrimbleButton.Cancel, "MapMenuBack"),
            },
        };
        // Menu and CanvasGroup sit outside the card, so routines and EachFrame do not hang on
        // card.Active, and one alpha fades shade and card alike.
        return new(drawing, RectTransform.Fill())
        {
            menu,
            new CanvasGroup { Alpha = 0 },
            MapUI.Shade(),
            menu.card,
        };
    }

    protected bool GetButtonDown(BrimbleButton button) => Able && PlayerManager.GetPlayerInput(opener).GetButtonDown(button);

    protected override void WhenCreated() => (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);

    protected override void EachFrame()
    {
        // Able is asked for the leaving too: if the opener goes during the fade, the card closes
        // on the first frame it is Active. With both keys in one frame, Cancel wins.
        if (GetButtonDown(BrimbleButton.Cancel) || (Able && Map.Current!.players[(int)opener] is null))
            Out();
        else if (GetButtonDown(BrimbleButton.Accept))
            LoadLevel();
    }

    /// <summary>
    /// With no menu the comparison is false, and the null itself is returned.
    /// </summary>
    private static AbstractMapSceneStartUI? IfOpen(AbstractMapSceneStartUI? menu) => menu?.CurrentState == State.Inactive ? null : menu;

    private void Tell(Action? listeners)
    {
        // The caller's argument still holds the listeners. Clearing first lets one of them
        // subscribe anew without being wiped out.
        OnLoadLevelEvent = OnBackEvent = null;
        listeners?.Invoke();
    }

    private IEnumerator<Wait> fade_cr(float end, State endState)
    {
        var group = Get<CanvasGroup>()!;
        CurrentState = State.Animating;
        // Starts from the present alpha and takes FadeTime whatever the distance. The card is
        // switched off only afterwards, so it stays visible while it fades.
        yield return TweenValue(group.Alpha, end, FadeTime, EaseUtils.EaseType.linear, alpha => group.Alpha = alpha);
        (CurrentState, card.Active) = (endState, endState == State.Active);
    }
}

/// <summary>A ticket with a name on it.</summary>
public sealed class MapBasicStartUI : AbstractMapSceneStartUI
{
    public static MapBasicStartUI? Current { get => field.IsAlive ? field : null; private set; }

    internal static SceneObject Template() => Build(new MapBasicStartUI(), "ticket", new(52, 0, 440, 120), keysAt: -175, []);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
    }
}

/// <summary>The ticket for a course, with the coins that were found on it.</summary>
public sealed class MapConfirmStartUI : AbstractMapSceneStartUI
{
    public SceneObject[] coins = [];

    public static MapConfirmStartUI? Current { get => field.IsAlive ? field : null; private set; }

    internal static SceneObject Template()
    {
        var coins = Row("coin");
        // Gaps and coins share their places, and only coins are switched off, so a missing coin
        // shows its gap.
        return Build(new MapConfirmStartUI { coins = coins }, "ticket", new(52, 42, 440, 70), keysAt: -175, [.. Row("gap"), .. coins]);

        // Five pieces, 76 apart: i runs from -2 to 2, which gives x = -100, -24, 52, 128 and 204.
        static SceneObject[] Row(string piece) =>
        [
            .. Enumerable.Range(-2, 5).Select(i =>
                new SceneObject(piece, new RectTransform(52 + 76 * i, -42)) { new Image(new("Map/Menus/Art/purse.svg", piece)) }),
        ];
    }

    public override void In(MapPlayerController playerController)
    {
        base.In(playerController);
        // Here level is compared with the record's enum name; the last match counts, and without
        // one a new record is used.
        var found = PlayerData.Data.coinManager.LevelsAndCoins.FindLast(record => record.level.ToString() == level) ?? new();
        bool[] shown = [found.Coin1Collected, found.Coin2Collected, found.Coin3Collected, found.Coin4Collected, found.Coin5Collected];
        for (var i = 0; i < coins.Length; i++)
            coins[i].Active = shown[i];
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
    }
}
