/*
 * Carries the dropped case up and then down, with a sideways drift against its side, until it is
 * below -720 or past the grunt's GoneAt, and then removes it.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>What an errand bee lets go of: up it goes, and on along his way.</summary>
public sealed class BeeLevelGruntBriefcase : AbstractProjectile
{
    private const float X_SPEED = 200, Y_SPEED = 1500, TIME = 0.5f;

    public void Init(float side) => StartRoutine(fly_cr(side));

    private IEnumerator<Wait> fly_cr(float side)
    {
        transform.SetScale(side, 1);
        for (var t = 0f; transform.Position.Y >= -720 && MathF.Abs(transform.Position.X) <= BeeLevelGrunt.GoneAt; t += BrimbleTime.Delta)
        {
            // The climb slows from 1500 to 0 in the first half second, then turns into a fall: t =
            // 0.75 is halfway through the second ease. Min holds the fall at -1500 from one second
            // on.
            var rise = t < TIME
                ? Ease(EaseType.easeOutSine, Y_SPEED, 0, t / TIME)
                : Ease(EaseType.easeOutSine, 0, -Y_SPEED, MathF.Min(1, t / TIME - 1));
            transform.Position2D += new Vector2(-side * X_SPEED, rise) * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
        Remove();
    }
}
