/*
 * Keeps a corner of the screen for each player who takes part. LevelInit must wait until the
 * players exist, as it asks PlayerManager for them; from then on the events for joining and
 * leaving add or remove the second corner, while the first stays. Corners are copies of
 * cornerTemplate, hung below this object's canvas.
 */
namespace Game;

/// <summary>What players see of their own state in a fight: a corner for each.</summary>
public sealed class LevelHUD : AbstractSceneComponent
{
    public LevelHUDPlayer cornerTemplate = null!;

    private LevelHUDPlayer? tolvar;

    /// <summary>
    /// Nothing has to clear it: once the HUD is gone, the getter answers null by itself.
    /// </summary>
    public static LevelHUD? Current { get => field.IsAlive ? field : null; private set; }

    public Canvas Canvas => Get<Canvas>()!;

    internal static LevelHUD Template() => new SceneObject("Level HUD", new RectTransform())
    {
        new LevelHUD { cornerTemplate = LevelHUDPlayer.Template() },
        new Canvas { SortingLayer = nameof(SpriteLayer.UI) },
    }.Get<LevelHUD>()!;

    /// <summary>The players are there.</summary>
    public void LevelInit()
    {
        Canvas.Camera = BrimbleLevelCamera.Current?.camera;
        AddCorner(PlayerId.PlayerOne, startAtOneHealth: false);
        tolvar = AddCorner(PlayerId.PlayerTwo, startAtOneHealth: false);
    }

    protected override void WhenCreated()
    {
        Current = this;
        LevelGUI.DebugOnDisableGuiEvent += OnDisableGUI;
        PlayerManager.OnPlayerJoinedEvent += OnPlayerJoined;
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;
    }

    /// <summary>
    /// These events are static and would go on calling a destroyed HUD if it stayed subscribed.
    /// </summary>
    protected override void WhenDestroyed()
    {
        LevelGUI.DebugOnDisableGuiEvent -= OnDisableGUI;
        PlayerManager.OnPlayerJoinedEvent -= OnPlayerJoined;
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;
    }

    /// <summary>Not everyone who sits there plays: some levels take only one.</summary>
    private LevelHUDPlayer? AddCorner(PlayerId id, bool startAtOneHealth)
    {
        // No player means no corner, so tolvar stays null in a game for one.
        if (PlayerManager.GetPlayer(id) is not { } player)
            return null;
        var corner = cornerTemplate.InstantiateTemplate<LevelHUDPlayer>()!;
        corner.transform.SetParent(transform, Keep.Local);
        corner.transform.SetAsFirstSibling();
        // Comes last, as Init reads the player's stats and mirrors the corner for player two.
        corner.Init(player, startAtOneHealth);
        return corner;
    }

    private void OnPlayerJoined(PlayerId id)
    {
        if (id == PlayerId.PlayerTwo)
            tolvar = AddCorner(id, startAtOneHealth: true);
    }

    private void OnPlayerLeave(PlayerId id)
    {
        // The ?. covers a second player who never had a corner.
        if (id == PlayerId.PlayerTwo)
            tolvar?.SceneObject.Destroy();
    }

    private void OnDisableGUI() => Canvas.Enabled = false;
}
