/*
 * Runs the chick from its arrival to its death or departure. StartPattern wakes it once, and
 * start_cr then sets off separate routines for the egg ring, the sweeps across, the drift up and
 * down and the shooting. They share the transform, the facing and the egg array. A change of boss
 * phase calls Leave, which goes through the same clean-up as a death in OnBossDeath and then flies
 * the chick out of sight.
 */
using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>The chick, a parcel. It sweeps the sky in a ring of eggs that breathes in and out, and shoots pink seals.</summary>
public sealed class FlyingBirdLevelSmallBird : LevelProperties.FlyingBird.Entity
{
    private const string Whirring = "level_flyingbird_small_bird_rotating_eggs_loop";
    private const float MaxX = 520, TopY = 260, BottomY = -230;
    private const float RingY = -65, Beat = 1, HalfWidth = 130;

    public FlyingBirdLevelSmallBirdEgg eggTemplate = null!;
    public BasicProjectile bulletTemplate = null!;
    public Transform bulletRoot = null!;

    private FlyingBirdLevelSmallBirdEgg[] eggs = [];
    private Direction direction = Direction.Left;

    /// <summary>Dead is also its breather at the end of each sweep: it neither hurts nor is hurt.</summary>
    public enum State { Init, Starting, Right, Left, Dead }

    /// <summary>
    /// The values are the scale that Turn sets, so the drawing faces left at 1 and is mirrored at
    /// -1.
    /// </summary>
    public enum Direction { Right = -1, Left = 1 }

    public State state
    {
        get;
        private set => (field, HurtsOnTouch, TakesHits) = (value, value != State.Dead, value != State.Dead);
    }

    private LevelProperties.FlyingBird.SmallBird chick => tuning.smallBird;

    public void StartPattern(Vector2 pos)
    {
        if (state != State.Init)
            return;
        transform.Position2D = pos;
        SceneObject.Active = true;
        state = State.Starting;
        properties.OnStateChange += Leave;
        StartRoutine(start_cr());
    }

    public void ShootProjectile()
    {
        var aim = bulletRoot.Position2D.AngleTo(new PlayerTarget(PlayerManager.Current).Center);
        bulletTemplate.Create(bulletRoot.Position2D, aim, chick.shotSpeed);
    }

    protected override void OnBossDeath()
    {
        // Unsubscribing first keeps a later phase change from calling Leave on a chick already
        // done for.
        properties.OnStateChange -= Leave;
        animator!.Play("Death");
        Succumb();
        PlayHere("level_flyingbird_small_bird_death_cry");
        foreach (var egg in eggs)
            egg.Explode();
        // The ring loop reads this array afresh, so emptying it leaves the burst eggs where they
        // are.
        eggs = [];
    }

    private void Leave()
    {
        OnBossDeath();
        Get<LevelBossDeathExploder>()!.StartExplosion();
        StartRoutine(leave_cr());
    }

    private Routine SweepX(float to, float time) => TweenPositionX(transform.Position.X, to, time, EaseType.easeInOutSine);

    /// <summary>
    /// Gives null when the chick already faces that way, and callers then skip the wait. Both
    /// moveX_cr and shooting_cr turn it, so a shot can leave it facing against its sweep.
    /// </summary>
    private Routine? Turn(Direction to)
    {
        if (direction == to)
            return null;
        direction = to;
        transform.SetScale((int)to);
        return PlayThrough("Turn");
    }

    private IEnumerator<Wait> start_cr()
    {
        yield return WaitFor(Beat);
        StartRoutine(eggs_cr());
        yield return WaitFor(Beat);
        StartRoutine(moveX_cr());
        StartRoutine(moveY_cr());
        StartRoutine(shooting_cr());
    }

    private IEnumerator<Wait> eggs_cr()
    {
        var (range, radius) = (chick.eggRange, 0f);
        StartRoutine(breathe_cr());
        PlayLoopHere(Whirring);

        // They are no children of the chick, or they would turn round with it.
        eggs = [.. Enumerable.Range(0, chick.eggCount).Select(_ => eggTemplate.CopyAt(transform.Position2D))];
        // With 5 eggs the gaps are 72 degrees, and at 80 degrees a second the ring goes round in
        // 4.5 seconds.
        for (var angle = 0f; ; angle += chick.eggRotationSpeed * BrimbleTime.Delta)
        {
            for (var i = 0; i < eggs.Length && BrimbleTime.Delta > 0; i++)
                eggs[i].transform.Position2D =
                    transform.Position2D + new Vector2(0, RingY) + MathUtils.AngleToDirection(angle + 360f * i / eggs.Length) * radius;
            yield return Wait.Frame;
        }

        IEnumerator<Wait> breathe_cr()
        {
            // The ring opens from nothing to its widest, then each breath starts from the radius
            // the last one reached.
            yield return TweenValue(0, range.max, chick.eggMoveTime, EaseType.easeOutCubic, value => radius = value);
            for (var inward = true; ; inward = !inward)
                yield return TweenValue(
                    radius, inward ? range.min : range.max, chick.eggMoveTime, EaseType.easeInOutSine, value => radius = value);
        }
    }

    private IEnumerator<Wait> moveX_cr()
    {
        for (var left = true; ; left = !left)
        {
            if (Turn(left ? Direction.Left : Direction.Right) is { } turn)
                yield return turn;
            state = left ? State.Left : State.Right;
            yield return SweepX(left ? chick.minX : MaxX, chick.timeX);
            // This lasts until the turn ends; if a shot has already turned the chick the right
            // way, the next sweep starts at once.
            state = State.Dead;
        }
    }

    private IEnumerator<Wait> moveY_cr()
    {
        var up = Rand.Bool();
        // Only a first move downwards gets extra time, a whole second from TopY: at height 15 it
        // is (15 + 230) / 490, half a second.
        for (var extra = up ? 0 : (transform.Position.Y - BottomY) / (TopY - BottomY); ; (up, extra) = (!up, 0))
            yield return TweenPositionY(transform.Position.Y, up ? TopY : BottomY, chick.timeY + extra, EaseType.easeInOutSine);
    }

    private IEnumerator<Wait> shooting_cr()
    {
        while (true)
        {
            yield return WaitFor(chick.shotDelay);
            if (Turn(PlayerTarget.NextCenter().X > transform.Position.X ? Direction.Right : Direction.Left) is { } turn)
                yield return turn;
            animator!.SetTrigger("Shoot");
        }
    }

    private IEnumerator<Wait> leave_cr()
    {
        yield return WaitFor(Beat);
        state = State.Dead;
        // It leaves by the side of the middle it is on, with 0 counting as left, and stops 130
        // past the edge.
        yield return SweepX(transform.Position.X > 0 ? Level.Current!.Right + HalfWidth : Level.Current!.Left - HalfWidth, chick.leaveTime);
        SceneObject.Active = false;
    }
}

/// <summary>One of the ring. The chick moves it.</summary>
public sealed class FlyingBirdLevelSmallBirdEgg : AbstractCollidableObject
{
    public void Explode()
    {
        IsSolid = false;
        transform.Angle = Chance.Int(0, 360);
        animator!.Play("Explode");
    }
}
