namespace Game.Tests;

public sealed class AirshipClamHints() : Hints(Scenes.scene_level_airship_clam)
{
    // On the others she throws nothing, and never opens.
    public override Level.Mode[] Modes => [Level.Mode.Normal];

    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<AirshipClamLevelClam>() is not { TakesHits: false } ? null
        : World.FindAll<AirshipClamLevelBarnacleParryable>().Where(static barnacle => !barnacle.parried)
            .MinBy(barnacle => MathF.Abs(barnacle.transform.Position.X - player.center.X)) is { } nearest ? Errand.Parry(nearest)
        : Errand.Stand(0, AirshipDeck.Ground);
}
