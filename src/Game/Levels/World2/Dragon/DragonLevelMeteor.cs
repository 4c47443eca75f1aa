/*
 * Flies a meteor to the left until it passes the edge and dies. Init starts separate routines for
 * smoke, sideways flight, swing and rotation, which share nothing but the transform. The sideways
 * flight alone decides when it ends.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A fire wheel. It rolls to the left through the air, and swings over the whole height of the picture.</summary>
public sealed class DragonLevelMeteor : AbstractProjectile
{
    private const float Swing = 300, End = -840;

    public Effect smokeTemplate = null!;

    /// <summary>
    /// Up and Down double as the sign of the first swing. Both has no side of its own, so the
    /// dragon splits it into Up and Down before calling Init.
    /// </summary>
    public enum State { Up = 1, Down = -1, Both = 0, Forward = 10 }

    public void Init(LevelProperties.Dragon.Meteor tuning, State state)
    {
        StartRoutine(smoke_cr());
        StartRoutine(moveX_cr(tuning.speedX));
        if (state != State.Forward)
            StartRoutine(moveY_cr((int)state, tuning.timeY));
        StartRoutine(rotate_cr());
        PlayLoopHere("level_dragon_left_dragon_meteor_a_loop");
    }

    private IEnumerator<Wait> smoke_cr()
    {
        while (true)
        {
            yield return WaitFor(0.1f);
            smokeTemplate.Create(transform.Position).transform.Angle = transform.Angle + Chance.Float(-45, 45);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> moveX_cr(float speed)
    {
        yield return FlyOn(new(-speed, 0), until: () => transform.Position.X <= End);
        Die();
    }

    private IEnumerator<Wait> moveY_cr(int side, float time)
    {
        // The first move takes half the time, as it goes from the starting height to one edge,
        // while later ones cross from edge to edge. With a time of 2, that is 1 second and then 2
        // for each crossing.
        yield return TweenPositionY(transform.Position.Y, side * Swing, time / 2, EaseType.easeOutSine);
        for (; ; side = -side)
            yield return TweenPositionY(side * Swing, -side * Swing, time, EaseType.easeInOutSine);
    }

    // Its flames point to where it has been.
    private IEnumerator<Wait> rotate_cr()
    {
        while (true)
        {
            var before = transform.Position2D;
            yield return Wait.Frame;
            // A frame without sideways movement keeps the old angle.
            if (before.X != transform.Position.X)
                transform.Angle = transform.Position2D.AngleTo(before);
        }
    }
}
