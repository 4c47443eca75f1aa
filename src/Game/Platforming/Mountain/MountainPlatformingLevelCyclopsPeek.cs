/*
 * Turns a peak's eye towards a player and now and then plays a sound. One endless routine does
 * both, with a countdown for changing the watched player and another for the sound.
 */
namespace Game;

/// <summary>One of the peaks has an eye, and follows the players with it.</summary>
public sealed class MountainPlatformingLevelCyclopsPeek : AbstractPausableComponent
{
    private const float Earshot = 1000;
    private static readonly MinMax SwitchTime = new(3, 6), LaughTime = new(6, 10);

    public float offset = 300;

    /// <summary>
    /// The order matters, since the number itself goes to the animator as SideOn: with offset 300,
    /// a player 450 to the right gives 2, and one at exactly 300 still gives 1.
    /// </summary>
    public enum EyeState
    {
        left,
        middle,
        right,
    }

    private bool IsOneNear =>
        PlayerManager.GetFirst() is { } one && Vector2.Distance(one.transform.Position2D, transform.Position2D) < Earshot;

    protected override void WhenStarted() => StartRoutine(check_player_cr());

    private IEnumerator<Wait> check_player_cr()
    {
        yield return WaitFor(0.2f);
        var player = new PlayerTarget();
        float untilSwitch = SwitchTime, untilLaugh = LaughTime;
        while (true)
        {
            // The time is taken off only when the first test holds, so without a second player the
            // countdown pauses and later resumes where it was. The sound's countdown does the same
            // when nobody is near.
            if (PlayerManager.DoesPlayerExist(PlayerId.PlayerTwo) && (untilSwitch -= BrimbleTime.Delta) <= 0)
            {
                player.PickNext();
                untilSwitch = SwitchTime;
            }
            if (IsOneNear && (untilLaugh -= BrimbleTime.Delta) <= 0)
            {
                PlayHere("castle_giant_head_peer");
                untilLaugh = LaughTime;
            }
            var beside = player.Position.X - transform.Position.X;
            animator!.SetInt("SideOn", (int)(beside < -offset ? EyeState.left : beside > offset ? EyeState.right : EyeState.middle));
            yield return Wait.Frame;
        }
    }
}
