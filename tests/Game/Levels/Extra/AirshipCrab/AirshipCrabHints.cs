namespace Game.Tests;

public sealed class AirshipCrabHints() : Hints(Scenes.scene_level_airship_crab)
{
    // On the others he has no gems, and never opens.
    public override Level.Mode[] Modes => [Level.Mode.Normal];

    public override bool Tempts(Component pink) => true;

    public override Errand? Now(AbstractPlayerController player) =>
        World.FindAll<AirshipCrabLevelGems>().Where(static gem => gem.moving)
            .MinBy(gem => MathF.Abs(gem.transform.Position.X - player.center.X)) is { } nearest ? Errand.Parry(nearest) : null;
}
