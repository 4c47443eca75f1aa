/*
 * Gathers the templates that levels on foot are furnished with, such as the player, the HUD and
 * the banners. They are built together when OnFoot is first read.
 */
namespace Game;

public sealed partial class LevelResources
{
    /// <summary>
    /// Lazy keeps a failure too: if a template throws, each later read throws the same again.
    /// </summary>
    private static readonly Lazy<LevelResources> onFoot = new(static () => new SceneObject("Level resources")
    {
        new LevelResources
        {
            levelPlayer = LevelPlayerController.Template(),
            joinEffect = PlayerJoinEffect.Template(),
            levelBossDeathExplosion = Effects.Explosion(1.6f),
            levelAudio = LevelAudio.Template(),
            levelGUI = LevelGUI.Template(),
            levelHUD = LevelHUD.Template(),
            levelIntro = IntroPuppet.Template(),
            levelKO = KnockoutPuppet.Template(),
            levelUIInteractionDialogue = LevelUIInteractionDialogue.Template(),
        },
    }.Get<LevelResources>()!);

    /// <summary>Those of every level on foot, made once for the run.</summary>
    public static LevelResources OnFoot => onFoot.Value;
}
