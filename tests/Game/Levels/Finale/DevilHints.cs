/*
 * Warns the scripted player of the areas where the devil's attacks are about to land, each one
 * found from the state of the attacker. Now and LetsGo share the test IsTrapDue, so the walk to x
 * 0 is asked for only while the devil is dying and the pit is still inactive.
 */
namespace Game.Tests;

public sealed class DevilHints() : Hints(Scenes.scene_level_devil)
{
    public override IEnumerable<Rect> Announced()
    {
        if (InState<DevilLevelDevilArm>("Poised", "Rush").Any())
            yield return new(-640, -280, 640, -170);
        foreach (var bomb in InState<DevilLevelBomb>("Warning"))
            yield return Rect.Around(bomb.transform.Position2D, new(380, 380));
        // The centre follows the dragon's horizontal scale: x is -170 at scale 1 and 170 at -1.
        if (World.Find<DevilLevelDragonHead>() is { state: not DevilLevelDragonHead.State.Idle } dragon)
            yield return Rect.Around(new(-170 * dragon.transform.LocalScale.X, -150), new(1020, 300));
        foreach (var spider in InState<DevilLevelSpiderHead>("Fall"))
            yield return Rect.Around(new(spider.transform.Position.X, 0), new(170, 560));
    }

    public override Errand? Now(AbstractPlayerController player) => IsTrapDue ? Errand.Stand(0, DevilScene.Floor) : null;

    public override bool LetsGo(AbstractPlayerController player) => IsTrapDue && MathF.Abs(player.transform.Position.X) < 120;

    private static bool IsTrapDue =>
        World.Find<DevilLevel>() is { pit.Active: false } && InState<DevilLevelSittingDevil>("Death_Start", "Death_Hole").Any();
}
