namespace Game;

/// <summary>
/// Opens the fight: a bell rings and "Ready?" drops in on threads, a card for each letter. Then scissors run along them, and a ribbon
/// says "Go!".
/// </summary>
public sealed class LevelIntroAnimation : AbstractLevelHUDComponent
{
    public SceneObject banner = null!;

    /// <summary>It hangs among the scenery, for a level whose opening it must not hide.</summary>
    public bool isOnStage;

    private Action? callback;

    protected override bool _parentToHudCanvas => !isOnStage;

    /// <summary>It stays out of sight at first.</summary>
    public static LevelIntroAnimation Create(Action? callback)
    {
        var animation = Level.Current!.LevelResources.levelIntro.InstantiateTemplate<LevelIntroAnimation>()!;
        animation.callback = callback;
        return animation;
    }

    /// <summary>While the players take their places.</summary>
    public void Announce() => animator!.Play("Ready");

    public void Play() => animator!.Play("Intro");

    public void StartLevel()
    {
        banner.Active = true;
        callback?.Invoke();
    }

    public void OnAnimComplete() => SceneObject.Destroy();
}
