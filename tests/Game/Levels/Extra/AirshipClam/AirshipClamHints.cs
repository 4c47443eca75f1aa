/*
 * Guides the test player through the clam fight: PathOf foretells where she and her airborne
 * barnacles will be, and Now sends the player to parry while she is closed. A barnacle within 1 of
 * the deck gets no path here.
 */
namespace Game.Tests;

public sealed class AirshipClamHints() : Hints(Scenes.scene_level_airship_clam)
{
    public override Func<float, Vector2>? PathOf(Collider collider) =>
        collider.Get<AirshipClamLevelClam>() is { } clam ? clam.PlaceIn
        : collider.Get<AirshipClamLevelBarnacle>() is { } barnacle && collider.Bounds.MinY > AirshipDeck.Ground + 1
            ? DownAndBack(barnacle.transform.Position2D, barnacle.Velocity, collider.Bounds.MinY - AirshipDeck.Ground)
        : null;

    /// <summary>
    /// With the clam open, or absent, there is no errand. Otherwise the nearest unparried barnacle
    /// is chosen by horizontal distance alone, and none at all gives null.
    /// </summary>
    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<AirshipClamLevelClam>() is not { TakesHits: false } ? null
        : World.FindAll<AirshipClamLevelBarnacleParryable>().Where(static barnacle => !barnacle.parried)
            .MinBy(barnacle => MathF.Abs(barnacle.transform.Position.X - player.center.X)) is { } nearest ? Errand.Parry(nearest)
        : null;

    private static Func<float, Vector2> DownAndBack(Vector2 place, Vector2 speed, float height)
    {
        var tuning = ((AirshipClamLevel)Level.Current!).properties.CurrentState.barnacles;
        var gravity = -tuning.parryGravity * Clock.FramesPerSecond;
        // This is the positive root of height + speed.Y * t - gravity * t * t / 2 = 0. Dropped at
        // rest from 200 with a gravity of 400, it lands after 400 / 400 = 1 second.
        var landing = (speed.Y + MathF.Sqrt(speed.Y * speed.Y + 2 * gravity * height)) / gravity;
        return seconds =>
        {
            // Fall time stops at the landing; the rest of the time is spent rolling back against
            // the direction of flight.
            var flown = MathF.Min(seconds, landing);
            var rolled = -MathF.Sign(speed.X) * tuning.rollingSpeed * (seconds - flown);
            return place + speed * flown + new Vector2(rolled, -gravity * flown * flown / 2);
        };
    }
}
