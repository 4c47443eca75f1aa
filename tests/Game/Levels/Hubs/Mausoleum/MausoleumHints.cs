namespace Game.Tests;

/// <summary>Goes for the moth that will be at the lamp first.</summary>
public sealed class MausoleumHints() : Hints(Scenes.scene_level_mausoleum)
{
    // Further out a moth is not worth leaving the lamp for.
    private const float Leash = 560, SpiralLeash = 300;

    public override bool LosingIsDying => false;

    public override bool HoldsFire => true;

    public override Scenes? SceneAfter => PlayerData.Data.CurrentMap;

    public override IEnumerable<string> PhasesOf(Level.Mode mode) => ["WaveTwo", "WaveThree"];

    public override void Prepare(PlayerData slot, Level.Mode mode) => slot.CurrentMap = Scenes.scene_map_world_1 + (int)mode;

    public override bool Hurts(Collider collider) => false;

    public override Errand? Now(AbstractPlayerController player) => World.FindAll<MausoleumLevelGhostBase>()
        .Where(static moth => !moth.dead && moth.DistanceToUrn < (moth is MausoleumLevelCircleGhost ? SpiralLeash : Leash))
        .MinBy(SecondsLeft) is { } first ? Errand.Parry(first) : Errand.Stand(0, -200);

    /// <summary>A big one takes three slaps.</summary>
    private static float SecondsLeft(MausoleumLevelGhostBase moth) =>
        moth.DistanceToUrn / moth.Speed - (moth is MausoleumLevelBigGhost ? 0.8f : 0);
}
