namespace Game.Tests;

/// <summary>The board from its last space: one roll, and the host's fight.</summary>
public class BoardHints() : Hints(Scenes.scene_level_vize_palace_main)
{
    public override Level.Mode[] Modes => [Level.Mode.Normal, Level.Mode.Hard];

    // Nothing happens until somebody rolls.
    public override bool IdlePlayerLoses => false;

    public override void Prepare(PlayerData slot, Level.Mode mode) =>
        VizePalaceMainLevelGameInfo.PLAYER_SPACES_MOVED = VizePalaceMainScene.Track.Length;

    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<VizePalaceMainLevelVize>() is { } die && die.Get<Collider>()!.Enabled ? Errand.Parry(die) : null;
}
