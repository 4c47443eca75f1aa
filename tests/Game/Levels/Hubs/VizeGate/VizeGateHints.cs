namespace Game.Tests;

/// <summary>Hears Zozo out, and goes back. On Normal it is the garden's booth, on Hard the fair's; some of the bosses are beaten.</summary>
public sealed class VizeGateHints() : Hints(Scenes.scene_level_vize_gate)
{
    private static readonly Errand Press = Errand.Press(BrimbleButton.Accept);

    private bool hasHeard;

    public override Level.Mode[] Modes => [Level.Mode.Normal, Level.Mode.Hard];

    public override bool IdlePlayerLoses => false;

    public override bool HoldsFire => true;

    public override Scenes? SceneAfter => PlayerData.Data.CurrentMap;

    public override void Prepare(PlayerData slot, Level.Mode mode)
    {
        slot.CurrentMap = mode == Level.Mode.Hard ? Scenes.scene_map_world_2 : Scenes.scene_map_world_1;
        foreach (var boss in new[] { Levels.Slime, Levels.Clown, Levels.Baroness })
            slot.GetLevelData(boss).completed = true;
    }

    // No route: the talk moves both players, whoever began it.
    public override Errand? Now(AbstractPlayerController player)
    {
        hasHeard |= SpeechBubble.IsUp;
        var x = hasHeard ? -560 : 100;
        return SpeechBubble.IsUp || MathF.Abs(player.center.X - x) < 60 ? Press : Errand.Stand(x, -200);
    }
}
