namespace Game;

/// <summary>Each level names them anew, so that all their pictures are there when it begins.</summary>
public sealed partial class LevelResources
{
    // The last ones have the sounds that the next will share.
    private static LevelResources? onFoot, inTheAir;

    public static LevelResources OnFoot() => OnFoot(LevelPlayerController.Template(), PlayerJoinEffect.Template());

    public static LevelResources OnFoot(LevelPlayerController player, PlayerJoinEffect join) => onFoot = Around(new()
    {
        levelPlayer = player,
        joinEffect = join,
        levelAudio = LevelAudio.Template(),
    });

    public static LevelResources InTheAir() => inTheAir = Around(new()
    {
        planePlayer = PlanePlayerController.Template(),
        joinEffect = PlayerJoinEffect.InTheAir(),
        levelAudio = LevelAudio.InTheAir(),
    });

    /// <summary>Adds what all levels have, whoever plays in them.</summary>
    private static LevelResources Around(LevelResources players)
    {
        players.levelBossDeathExplosion = Effects.Explosion(1.25f);
        players.levelGUI = LevelGUI.Template(isInTheAir: players.planePlayer is not null);
        players.levelHUD = LevelHUD.Template();
        players.levelIntro = IntroPuppet.Template();
        players.levelKO = KnockoutPuppet.Template();
        players.levelUIInteractionDialogue = LevelUIInteractionDialogue.Template();
        return new SceneObject("Level resources") { players }.Get<LevelResources>()!;
    }
}
