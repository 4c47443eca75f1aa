/*
 * Flies out along a given angle while it slows to a stop, waits, and then gathers speed towards
 * the player. Init sets the direction and starts move_cr, which moves it through Blow on both
 * legs; they share direction and t.
 */
using System.Numerics;

namespace Game;

/// <summary>A wind from the corner of a chart. It stops, draws breath, and goes for where the player is then.</summary>
public sealed class FlyingMermaidLevelYellProjectile : AbstractProjectile
{
    private const float launchSpeed = 950, stopTime = 0.55f, waitTime = 0.3f, attackEaseTime = 0.6f;

    private Vector2 direction;
    private float t;

    public void Init(float trackSpeed, float angle, AbstractPlayerController? target, int variant)
    {
        direction = MathUtils.AngleToDirection(angle);
        animator!.SetInt("Variant", variant);
        StartRoutine(move_cr(trackSpeed, new(target)));
    }

    private IEnumerator<Wait> move_cr(float trackSpeed, PlayerTarget target)
    {
        yield return EveryStep(seconds => Blow(EaseUtils.EaseOutSine, launchSpeed, 0, stopTime, seconds), () => t >= stopTime);
        yield return WaitFor(waitTime);
        // With no player to aim at, it sets off again in its launch direction.
        if (target.Player is not null)
        {
            direction = transform.Position2D.DirectionTo(target.Center);
            // Travel straight left is 180, which becomes 360: the picture isn't turned.
            transform.Angle = MathUtils.DirectionToAngle(direction) + 180;
            animator!.Play("Blow");
        }
        // t stands at about 0.55 here. Without the reset the second leg would begin some 0.92 of
        // the way through its easing, and not from rest.
        t = 0;
        EveryStep(seconds => Blow(EaseUtils.EaseInSine, 0, trackSpeed, attackEaseTime, seconds));
    }

    private void Blow(Func<float, float, float, float> ease, float from, float to, float time, float seconds)
    {
        t += seconds;
        transform.Position2D += direction * (ease(from, to, MathF.Min(1, t / time)) * seconds);
    }
}
