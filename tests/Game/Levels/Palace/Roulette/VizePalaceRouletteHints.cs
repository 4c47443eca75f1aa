/*
 * Guides the test player through the roulette room, which can be played in all modes, and gives it
 * errands only during the twirl.
 */
namespace Game.Tests;

public sealed class VizePalaceRouletteHints() : RoomHints(Scenes.scene_level_vize_palace_roulette)
{
    public override Level.Mode[] Modes => Enum.GetValues<Level.Mode>();

    /// <summary>While she twirls: from counter to counter.</summary>
    public override Errand? Now(AbstractPlayerController player)
    {
        if (World.Find<VizePalaceRouletteLevelRoulette>() is not { state: VizePalaceRouletteLevelRoulette.State.Twirl })
            return null;
        var counters = World.FindAll<VizePalaceRouletteLevelPlatform>()
            .OrderBy(counter => MathF.Abs(counter.transform.Position.X - player.transform.Position.X)).ToList();
        // A counter that is flipping comes before a nearer one that is still up, as it can be
        // stood on at once; otherwise the nearest raised one is parried.
        return counters.Find(static counter => counter.animator!.IsIn("Flip")) is { } flat ? Errand.Stand(flat.platform)
            : counters.Find(static counter => counter.IsUp) is { } up ? Errand.Parry(up)
            : null;
    }
}
