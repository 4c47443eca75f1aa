/*
 * Gathers the templates that a level copies its players, screens and effects from, and builds the
 * object that carries a level's common sounds. LevelScene puts a set of resources into its level
 * before it lists the scene's objects. LevelAudio.Create later finds that set through
 * Level.Current, so it needs a current level that already has its resources.
 */
namespace Game;

/// <summary>The templates that levels make their players, screens and effects from.</summary>
public sealed partial class LevelResources : AbstractSceneComponent
{
    public LevelHUD levelHUD = null!;
    public LevelGUI levelGUI = null!;
    public LevelAudio levelAudio = null!;
    public Effect levelBossDeathExplosion = null!;
    public LevelPlayerController levelPlayer = null!;
    /// <summary>
    /// Left null for players on foot: whether it is set decides if the GUI template is the one for
    /// the air.
    /// </summary>
    public AbstractPlayerController? planePlayer;
    public PlayerJoinEffect joinEffect = null!;
    public LevelIntroAnimation levelIntro = null!;
    public LevelKOAnimation levelKO = null!;
    public PlatformingLevelIntroAnimation? platformingIntro;
    public PlatformingLevelWinAnimation? platformingWin;
    public LevelUIInteractionDialogue levelUIInteractionDialogue = null!;
}

/// <summary>What every level sounds like. Menus, announcer and super arts stay out of the channel that makes room for them.</summary>
public sealed class LevelAudio : AbstractSceneComponent
{
    /// <summary>
    /// The channel belongs to a whole manager, not to one sound, hence two managers: player and
    /// weapon sounds go to the Level channel, level and super sounds keep the default.
    /// </summary>
    internal static LevelAudio Template() => new SceneObject("Level audio")
    {
        new LevelAudio(),
        new AudioManagerComponent(LevelSounds.All, SuperSounds.All),
        new AudioManagerComponent(PlayerSounds.All, WeaponSounds.All) { channel = AudioManager.Channel.Level },
    }.Get<LevelAudio>()!;

    internal static LevelAudio InTheAir() => new SceneObject("Level audio")
    {
        new LevelAudio(),
        new AudioManagerComponent(LevelSounds.All, PlaneSounds.Super),
        new AudioManagerComponent(PlayerSounds.All, PlaneSounds.All) { channel = AudioManager.Channel.Level },
    }.Get<LevelAudio>()!;

    public static LevelAudio Create() => Level.Current!.LevelResources.levelAudio.InstantiateTemplate<LevelAudio>()!;
}
