/*
 * Moves the flames of the five formations, each from its own routine once Init has been called.
 * They share the base class, which keeps them from being solid until Kindle's wait is over, gives
 * the bounds they fly in and tells by IsOut whether they are finished. The jumping and ring flames
 * also wait for an outside call, Jump or Attack, before they go at a player. An orbiting flame
 * depends on another flame, following its position and dying when that one is out. The formation
 * code reads IsReturning and BouncesRemaining to learn when it may go on.
 */
namespace Game;

/// <summary>A flame from the toasting fork. It begins as an ember in a chalk ring, and hurts only once it has caught.</summary>
public abstract class DevilLevelPitchforkFlame : AbstractProjectile
{
    public const float Radius = 27;

    /// <summary>
    /// Others hold on to flames after their end, so this covers both one that has died and one
    /// whose object is gone. Ask it before using the transform of a flame kept from earlier.
    /// </summary>
    public bool IsOut => !this.IsAlive || dead;

    protected override float DestroyLifetime => -1;

    /// <summary>How far its middle can go in the arena.</summary>
    protected static Rect Room => Level.Current is { } level
        ? new(level.Left + Radius, level.Ground + Radius, level.Right - Radius, level.Ceiling - Radius)
        : default;

    protected Vector2 WayToPlayer => transform.Position2D.DirectionTo(PlayerTarget.NextCenter());

    /// <summary>
    /// Not solid until the wait is over. Yield the result to hold the attack back until then, or
    /// drop it to let both run side by side.
    /// </summary>
    protected Routine Kindle(float waitTime)
    {
        IsSolid = false;
        return DoAfter(waitTime, () =>
        {
            IsSolid = true;
            animator!.SetTrigger("Continue");
        });
    }
}

/// <summary>Of two: at a player as far as the arena goes, and back the same way.</summary>
public sealed class DevilLevelPitchforkWheelProjectile : DevilLevelPitchforkFlame
{
    public bool IsReturning { get; private set; }

    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(float attackDelay, float speed) => StartRoutine(main_cr(attackDelay, speed));

    private IEnumerator<Wait> main_cr(float attackDelay, float speed)
    {
        Kindle(0);
        yield return WaitFor(attackDelay);
        // Aimed once, when the delay is over. The way back uses the same velocity negated, so it
        // retraces the line however the player has moved.
        var velocity = WayToPlayer * speed;
        yield return FlyOn(velocity, until: () => !Room.Contains(transform.Position2D));
        IsReturning = true;
        // Nothing stops this flight; the flame ends by leaving the screen.
        FlyOn(-velocity);
    }
}

/// <summary>Goes round another flame for as long as there is that one.</summary>
public sealed class DevilLevelPitchforkOrbitingProjectile : DevilLevelPitchforkFlame
{
    public void Init(DevilLevelPitchforkFlame target, float angle, float rotationSpeed, float radius, float waitTime) =>
        StartRoutine(orbit_cr(target, angle, rotationSpeed, radius, waitTime));

    private IEnumerator<Wait> orbit_cr(DevilLevelPitchforkFlame target, float angle, float rotationSpeed, float radius, float waitTime)
    {
        // Puts the flame on its circle at once, since it was lit at the default position. It then
        // stays there until it has caught, even if the target moves.
        Turn(0);
        yield return Kindle(waitTime);
        EveryStep(Turn);

        void Turn(float step)
        {
            // Asked before the target's transform is touched. This is also how the companions of a
            // finished wheel or hub go out.
            if (target.IsOut)
                Die();
            else
                transform.Position2D = target.transform.Position2D + MathUtils.AngleToDirection(angle += rotationSpeed * step) * radius;
        }
    }
}

/// <summary>Of three: leaps at a player when it is told to, and goes out at its last landing.</summary>
public sealed class DevilLevelPitchforkJumpingProjectile : DevilLevelPitchforkFlame
{
    private LevelProperties.Devil.PitchforkThreeFlameJumper properties = null!;
    private int jumpsRemaining;
    private Routine? jump;

    public void Init(LevelProperties.Devil.PitchforkThreeFlameJumper properties)
    {
        (this.properties, jumpsRemaining) = (properties, properties.numJumps);
        Kindle(0);
    }

    public void Jump()
    {
        if (IsOut)
            return;
        PlayHere("devil_projectile_move");
        // Counted at take-off, so that the last leap finds 0 when it lands and the flame goes out
        // there.
        jumpsRemaining--;
        // A new order may come while the flame is still in the air. The old leap has to stop, or
        // both routines would move it.
        jump?.StopNested();
        jump = StartRoutine(jump_cr(new(Aim(PlayerTarget.NextCenter() - transform.Position2D), properties.gravity)));
    }

    private IEnumerator<Wait> jump_cr(Arc arc)
    {
        yield return FlyInArc(arc, Room.MinY);
        if (jumpsRemaining <= 0)
            Die();
    }

    /// <summary>Of the leaps that come down on their way there and before the wall, the nearest.</summary>
    private Vector2 Aim(Vector2 way)
    {
        // The reckoning is done as if the leap went to the right, using distances without sign;
        // the direction is put back in the last line.
        var room = way.X < 0 ? transform.Position.X - Room.MinX : Room.MaxX - transform.Position.X;
        var (best, least) = (Vector2.Zero, float.MaxValue);
        // One share picks both angle and speed, so they go up their ranges together in steps of a
        // hundredth and are not tried in all pairings.
        for (var share = 0f; share < 1; share += 0.01f)
        {
            var leap = MathUtils.AngleToDirection(properties.launchAngle.GetFloatAt(share)) * properties.launchSpeed.GetFloatAt(share);
            var time = MathF.Abs(way.X) / leap.X;
            var error = MathF.Abs(way.Y - Height(time));
            // The first test asks that the leap be past its top when it reaches the player. With
            // gravity 2000, a leap of (600, 900) and a player 300 away, the time is 0.5 and 900 is
            // not above 1000, so it passes; its height there is 450 - 250 = 200, and a player 180
            // up gives an error of 20.
            if (leap.Y <= properties.gravity * time && Height(room / leap.X) <= Room.MinY && error < least)
                (best, least) = (leap, error);

            float Height(float t) => leap.Y * t - properties.gravity / 2 * t * t;
        }

        // If no leap passed the tests, best is still zero and the flame merely drops under
        // gravity.
        return best with { X = MathF.CopySign(best.X, way.X) };
    }
}

/// <summary>Of four: bounces about the arena. When its bounces are spent only the floor still turns it.</summary>
public sealed class DevilLevelPitchforkBouncingProjectile : DevilLevelPitchforkFlame
{
    private const float BounceTime = 1 / 12f, SparklesPerSecond = 9;

    public Effect blueSparkle = null!, pinkSparkle = null!, bounceEffect = null!, bounceEffectPink = null!;

    private Vector2 velocity;

    public int BouncesRemaining { get; private set; }

    protected override bool DestroyedAfterLeavingScreen => true;

    /// <summary>
    /// The velocity must point at the wall. After a turn the flame is still beyond the line, and
    /// without this it would be turned again at once.
    /// </summary>
    private bool IsAtWall => BouncesRemaining > 0 && (velocity.X < 0 ? transform.Position.X < Room.MinX : transform.Position.X > Room.MaxX);

    private bool IsAtCeiling => BouncesRemaining > 0 && velocity.Y > 0 && transform.Position.Y > Room.MaxY;

    /// <summary>
    /// No bounce count is asked here, so the floor keeps turning the flame and BouncesRemaining can
    /// go below 0.
    /// </summary>
    private bool IsAtGround => velocity.Y < 0 && transform.Position.Y < Room.MinY;

    public void Init(float attackDelay, Vector2 velocity, int numBounces, float waitTime)
    {
        (this.velocity, BouncesRemaining) = (velocity, numBounces);
        StartRoutine(main_cr(attackDelay, waitTime));
    }

    private IEnumerator<Wait> main_cr(float attackDelay, float waitTime)
    {
        yield return Kindle(waitTime);
        yield return WaitFor(attackDelay);
        EveryTick(SparklesPerSecond, _ => (CanParry ? pinkSparkle : blueSparkle).Create(transform.Position));
        while (true)
        {
            yield return FlyOn(velocity, until: () => IsAtWall || IsAtCeiling || IsAtGround);
            // Kept now, because the count goes down before the turn: on the last bounce IsAtWall
            // would already be false there and the flame would be turned as if by the floor.
            var isAtWall = IsAtWall;
            animator!.Play(isAtWall ? "BounceWall" : "BounceGround");
            PlayHere("devil_projectile_bounce");
            if (IsAtGround)
                (CanParry ? bounceEffectPink : bounceEffect).Create(transform.Position2D - new Vector2(0, Radius));
            // The flame hangs still while the bounce shows, and only then is turned.
            yield return WaitFor(BounceTime);
            BouncesRemaining--;
            // Only one axis is turned at a time. In a corner the wall comes first and the floor is
            // met on the next round, which costs two bounces.
            velocity *= isAtWall ? new Vector2(-1, 1) : new(1, -1);
        }
    }
}

/// <summary>The pink hub of four: follows a player from side to side, then runs off. Parried, it carries the four on unseen.</summary>
public sealed class DevilLevelPitchforkSpinnerProjectile : DevilLevelPitchforkFlame
{
    private const float SIN_HEIGHT = 10, SIN_PERIOD = 1.5f, DESTROY_X = 1500;

    public void Init(LevelProperties.Devil.PitchforkFiveFlameSpinner properties, float waitTime)
    {
        PlayLoopHere("devil_orbit_projectile");
        StartRoutine(main_cr(properties, waitTime));
    }

    /// <summary>
    /// Hidden and no longer solid, but not dead: IsOut stays false, so the orbiters keep following
    /// it.
    /// </summary>
    public override void OnParry(AbstractPlayerController player) => IsSolid = Get<Renderer>()!.Enabled = false;

    private IEnumerator<Wait> main_cr(LevelProperties.Devil.PitchforkFiveFlameSpinner properties, float waitTime)
    {
        yield return Kindle(waitTime);
        var homing = Get<GroundHomingMovement>()!;
        (homing.maxSpeed, homing.acceleration) = (properties.maxSpeed, properties.acceleration);
        (homing.TrackingPlayer, homing.EnableHoming) = (PlayerManager.GetNext(), true);
        DoAfter(properties.attackDuration, () => homing.EnableHoming = false);

        var (startingY, t) = (transform.Position.Y, 0f);
        // Only the height is set here; moving sideways is left to the homing component. At 0.375
        // seconds, a quarter of the period, the hub is 10 above its start.
        yield return EveryStep(
            step => transform.SetPosition(y: startingY + MathF.Sin((t += step) * MathF.Tau / SIN_PERIOD) * SIN_HEIGHT),
            until: () => MathF.Abs(transform.Position.X) > DESTROY_X);
        // With the hub gone its orbiters find it out and die, so this far edge is where the whole
        // formation ends.
        SceneObject.Destroy();
    }
}

/// <summary>Of six: when its turn comes, straight at where a player is.</summary>
public sealed class DevilLevelPitchforkRingProjectile : DevilLevelPitchforkFlame
{
    /// <summary>
    /// Null until the flame's turn comes, so it serves as the signal to go as well as the aim.
    /// </summary>
    private Vector2? direction;

    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(float speed, float waitTime) => StartRoutine(main_cr(speed, waitTime));

    public void Attack()
    {
        // The aim is fixed when the turn comes, not when the flame sets off, which may be later if
        // it has not yet caught.
        if (!IsOut)
            direction = WayToPlayer;
    }

    private IEnumerator<Wait> main_cr(float speed, float waitTime)
    {
        yield return Kindle(waitTime);
        yield return WaitUntil(() => direction is not null);
        PlayHere("devil_ring_projectile");
        animator!.Play("Rush");
        FlyOn(direction!.Value * speed);
    }
}
