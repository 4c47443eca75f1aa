namespace Game;

public sealed partial class LevelResources
{
    // The last ones have the sounds that the next will share.
    private static LevelResources? onFoot;

    /// <summary>Those of a level on foot. Each names them anew, so that all their pictures are there when it begins.</summary>
    public static LevelResources OnFoot() => onFoot = new SceneObject("Level resources")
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
    }.Get<LevelResources>()!;
}
