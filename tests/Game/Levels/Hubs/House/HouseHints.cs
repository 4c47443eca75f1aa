/*
 * Taps Accept until the first talk is over and its bubble gone, walks left to x -560, then taps
 * Accept again until the player layer stands still, which serves as the sign of leaving.
 */
namespace Game.Tests;

/// <summary>Hears Zeduv out, and goes out.</summary>
public sealed class HouseHints() : Hints(Scenes.scene_level_house_zeduv_ovavev)
{
    public override Level.Mode[] Modes => [Level.Mode.Normal];

    public override bool IdlePlayerLoses => false;

    public override Scenes? SceneAfter => Scenes.scene_map_world_1;

    public override IEnumerable<Errand> Route()
    {
        yield return Errand.Press(BrimbleButton.Accept).Until(static () => HouseLines.Stage != HouseStage.New && !SpeechBubble.IsUp);
        yield return Errand.Stand(-560, -200);
        yield return Errand.Press(BrimbleButton.Accept).Until(static () => BrimbleTime.GetLayerSpeed(BrimbleTime.Layer.Player) == 0);
    }
}
