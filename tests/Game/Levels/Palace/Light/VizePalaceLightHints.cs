/*
 * Steers a player round the lamp so as to stay between the rays of the ring that is warning or
 * burning. On each call the ring's change of angle tells which way it turns, the gap nearest the
 * player is chosen, and the standing place that best fits the gap's coming position is returned.
 * With no such ring there is no errand.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class VizePalaceLightHints() : RoomHints(Scenes.scene_level_vize_palace_light)
{
    /// <summary>
    /// Multiplied by the lamp's speed, this is the lead in degrees: 12.5 at speed 25.
    /// </summary>
    private const float Foresight = 0.5f;

    private static readonly Vector2[] WayRound =
        [new(-150, -200), new(0, -200), new(150, -200), new(220, -110), new(140, 140), new(0, 140), new(-140, 140), new(-220, -110)];

    /// <summary>
    /// Each ring's last angle and turning sense, kept between calls because one angle alone shows
    /// no direction.
    /// </summary>
    private readonly Dictionary<VizePalaceLightLevelLaser, (float Angle, int Sense)> seen = [];

    public override Level.Mode[] Modes => [Level.Mode.Normal];

    /// <summary>Round the lamp, in the middle between two rays.</summary>
    public override Errand? Now(AbstractPlayerController player)
    {
        if (InState<VizePalaceLightLevelLaser>("Warning", "On").FirstOrDefault() is not { } group)
            return null;
        var (angle, sense) = seen.GetValueOrDefault(group);
        // An unchanged angle keeps the sense found before, so a second call in the same frame does
        // not reset it to 0.
        if (angle != group.transform.Angle)
            seen[group] = (group.transform.Angle, sense = MathF.Sign(Between(angle, group.transform.Angle)));

        var lamp = World.Find<VizePalaceLightLevelLight>()!;
        // Adding 60 to a ray's angle gives the middle of the gap when rays stand 120 apart.
        var gap = group.rays.Select(static ray => ray.Transform.Angle + 60)
            .MinBy(middle => MathF.Abs(Between(middle, Bearing(player.transform.Position2D))));
        var spot = WayRound.MinBy(feet => MathF.Abs(Between(gap + sense * lamp.speed * Foresight, Bearing(feet))));
        return Errand.Stand(spot.X, spot.Y);

        // Bearings are taken to a point 57 above the feet, not to the feet themselves.
        float Bearing(Vector2 feet) => lamp.transform.Position2D.AngleTo(feet + new Vector2(0, 57));
    }

    /// <summary>
    /// Signed shortest turn between two angles, from -180 to 180: from 350 to 10 it gives 20, not
    /// -340.
    /// </summary>
    private static float Between(float from, float to) => MathF.IEEERemainder(to - from, 360);
}
