/*
 * Moves an enemy by its own velocity, without a physics body. Each step first casts up and down,
 * which settles landings and ledges, then applies gravity, then moves and snaps to the floor found
 * by those casts, so the order matters. Turning, jumping and touching down are routines that run
 * beside the steps and steer them through shared flags such as turning, jumping and landing. A
 * spawned copy has no footing until GoToGround, Float or Jump gives it a way to begin.
 */
namespace Game;

/// <summary>
/// Walks on the ground or the ceiling, turns at ledges, jumps, floats down and rides platforms. It never sees a wall. Its object stands at
/// its feet, and it walks whether or not its cue has come.
/// </summary>
public class PlatformingLevelGroundMovementEnemy : AbstractPlatformingLevelEnemy
{
    private const float RAY_DISTANCE = 2000;
    /// <summary>
    /// The downward cast starts this far above the feet, so ground they have just sunk into is
    /// still found.
    /// </summary>
    private const float DOWN_BOXCAST_Y = 30;
    private const float MAX_GROUNDED_FALL_DISTANCE = 30;
    /// <summary>
    /// Seconds of movement after a turn before a ledge can turn it again, about 50 units at a speed
    /// of 500. The count stands still during the turn itself.
    /// </summary>
    private const float BetweenTurns = 0.1f;
    protected const float LongAgo = 10000;

    public Direction _direction = Direction.Right;

    /// <summary>States "Jump" and "Jump_Land", triggers "Apex" and "Land".</summary>
    public bool hasJumpAnimation;

    /// <summary>State "Turn".</summary>
    public bool hasTurnAnimation;
    public bool canSpawnOnPlatforms;

    /// <summary>How far ahead it feels for ground.</summary>
    public float turnaroundDistance = 10;
    public Effect? jumpLandEffectTemplate;

    /// <summary>It walks off ledges.</summary>
    public bool noTurn;
    public bool lockDirectionWhenLanding;
    public bool gravityReversed;
    public int ceilingMask = 1 << (int)Layers.Bounds_Ceiling;
    public int groundMask = 1 << (int)Layers.Bounds_Ground;

    private Hit up, down;
    /// <summary>
    /// ableToLand is off while rising. isJumpUsed also goes on when it walks off a ledge: until
    /// Land clears it, no jump starts and the sideways speed is kept.
    /// </summary>
    private bool isBlockedAbove, ableToLand, isJumpUsed;
    private float moveSpeed;
    private Routine? turn;
    private Vector2 velocity;
    private string turnTarget = "Turn";

    /// <summary>
    /// The values serve as signs: speeds and distances are multiplied by them and a turn negates
    /// them, so they must stay 1 and -1.
    /// </summary>
    public enum Direction
    {
        Right = 1,
        Left = -1,
    }

    public Direction direction => _direction;
    public bool Grounded { get; private set; }

    protected bool turning { get; set; }
    protected bool floating { get; set; }
    protected bool jumping { get; set; }
    protected bool landing { get; set; }

    /// <summary>A jump is as long as its speed, not as its row says.</summary>
    protected bool manuallySetJumpX { get; set; }

    /// <summary>Nothing stops its fall any more.</summary>
    protected bool fallInPit { get; set; }
    protected float timeSinceTurn { get; set; } = LongAgo;

    private Hit Floor => gravityReversed ? up : down;
    private Vector2 Downwards => gravityReversed ? Vector2.UnitY : -Vector2.UnitY;
    private int FloorMask => gravityReversed ? ceilingMask : groundMask;

    /// <summary>To be followed by <see cref="GoToGround"/>, <see cref="Float"/> or a jump.</summary>
    public PlatformingLevelGroundMovementEnemy Spawn(Vector2 position, Direction startDirection, bool destroyEnemyAfterLeavingScreen)
    {
        var enemy = SpawnAt<PlatformingLevelGroundMovementEnemy>(position, destroyEnemyAfterLeavingScreen);
        // Must be set before GoToGround, whose search for a pit looks along it.
        enemy._direction = startDirection;
        return enemy;
    }

    /// <summary>Stands it on the first firm ground below, in state "Run". Without any it is gone.</summary>
    public void GoToGround(bool despawnOnPit = true)
    {
        animator?.Play("Run");
        var bounds = collider!.Bounds;
        var origin = bounds.Center + new Vector2(0, gravityReversed ? bounds.Height : -bounds.Height / 4);
        var hits = new Hit[8];
        Queries.BoxCastAll(origin, new(bounds.Width, 1), Downwards, RAY_DISTANCE, hits, FloorMask);
        // Platforms that can be fallen through are passed over unless canSpawnOnPlatforms is set.
        // With no match Find gives a default hit, whose missing collider means no ground.
        var ground = Array.Find(hits, hit =>
            hit.Collider is { } surface && (canSpawnOnPlatforms || surface.Get<LevelPlatform>() is not { canFallThrough: true }));
        if (ground.Collider is null)
        {
            SceneObject.Destroy();
            return;
        }
        transform.SetPosition(y: ground.Point.Y);
        // Refreshes the floor hit from the new place, since Land takes the platform to ride from
        // it.
        HandleRaycasts();
        Land();
        if (despawnOnPit && IsOverPit())
            SceneObject.Destroy();
    }

    /// <summary>It drifts down in state "Float", and touches down in "Land".</summary>
    public void Float()
    {
        animator!.Play("Float", 0, Chance.Value);
        floating = true;
    }

    public void Jump()
    {
        // Ground is not asked for, so a fresh spawn may jump from the air.
        if (!Properties.canJump || isJumpUsed || turning)
            return;
        isJumpUsed = true;
        StartRoutine(jump_cr());
        jumping = true;
    }

    /// <summary>
    /// Zero means not set: the row's speed is then taken, so SetMoveSpeed(0) brings that back and
    /// does not stop it.
    /// </summary>
    protected virtual float GetMoveSpeed() => moveSpeed == 0 ? moveSpeed = Properties.MoveSpeed : moveSpeed;

    protected virtual void SetMoveSpeed(float speed) => moveSpeed = speed;

    /// <summary>The state whose last frame ends a turn.</summary>
    protected void SetTurnTarget(string name) => turnTarget = name;

    protected virtual void CalculateDirection() => transform.Face(right: _direction == Direction.Right);

    protected virtual Routine Turn()
    {
        (turning, timeSinceTurn) = (true, 0);
        return turn = StartRoutine(turn_cr());
    }

    /// <summary>Before another state is played over it: the turn would end, the wrong way round, with the next one.</summary>
    protected void BreakOffTurn()
    {
        // The stopped routine no longer clears its flags, so that is done here. LongAgo lets a
        // ledge turn it again on the very next step.
        turn?.Stop();
        (turning, timeSinceTurn) = (false, LongAgo);
    }

    protected void LeaveGround()
    {
        (Grounded, ableToLand, isJumpUsed, velocity.Y) = (false, false, true, 0);
        // The platform is found through the parent, so it is told before the parent is dropped.
        transform.Parent?.SceneObject.Get<LevelPlatform>()?.OnPlayerExit(transform);
        transform.SetParent(null);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        CalculateDirection();
        var place = transform.Position2D;
        // More than 100 beyond a side or below the ground it is removed. There is no limit above.
        if (PlatformingLevel.Current is { } level
            && (place.X < level.Left - SCREEN_PADDING || place.X > level.Right + SCREEN_PADDING || place.Y < level.Ground - SCREEN_PADDING))
            SceneObject.Destroy();
    }

    protected override void EachFrameLate() => CalculateDirection();

    protected override void EachStep()
    {
        if (Dead || hitPauseCoefficient == 0)
            return;
        HandleRaycasts();
        HandleFalling();
        Move();
    }

    private void HandleRaycasts()
    {
        // This only rules out landing: one that is still Grounded does not fall until LeaveGround
        // is called.
        if (fallInPit)
            return;
        var (bounds, feet, wasBlockedAbove) = (collider!.Bounds, transform.Position2D, isBlockedAbove);
        up = Queries.BoxCast(bounds.Center, new(bounds.Width, 1), Vector2.UnitY, RAY_DISTANCE, ceilingMask);
        down = Queries.BoxCast(feet + new Vector2(0, DOWN_BOXCAST_Y), new(bounds.Width, 1), -Vector2.UnitY, RAY_DISTANCE, groundMask);
        isBlockedAbove = up.Collider is not null && up.Point.Y - bounds.Center.Y < bounds.Height / 2;

        // Landing
        if (!Grounded && down.Collider is not null && down.Point.Y > feet.Y)
        {
            if (ableToLand)
                Land();
            if (floating)
                StartRoutine(floatLand_cr());
        }
        // Only the first step of contact counts. With reversed gravity this is the landing;
        // otherwise a rising jump loses its upward speed.
        if (!Grounded && isBlockedAbove && !wasBlockedAbove)
        {
            if (gravityReversed)
                Land();
            else if (!ableToLand)
                velocity.Y = 0;
        }

        // Ledges
        if (!Grounded || jumping || timeSinceTurn <= BetweenTurns || HasFloorAt(feet.X + (int)_direction * turnaroundDistance))
            return;
        if (noTurn)
            LeaveGround();
        else
            Turn();
    }

    private void HandleFalling()
    {
        if (Grounded)
            return;
        velocity = floating ? new(0, -Properties.floatSpeed) : velocity + Downwards * (Properties.gravity * BrimbleTime.FixedDelta);
        // A jump can thus rise through a platform and land on it only on the way down.
        ableToLand = velocity.Y < 0;
    }

    private void Move()
    {
        // It stands still while turning, touching down, or winding up for a jump before leaving
        // the ground.
        if (turning || landing || (jumping && Grounded))
            return;
        timeSinceTurn += BrimbleTime.FixedDelta;
        // In a jump or off a ledge the sideways speed stays as it was at the start.
        if (!isJumpUsed && !floating)
            velocity.X = (int)_direction * GetMoveSpeed();
        transform.Position2D += velocity * BrimbleTime.FixedDelta;

        // Slopes
        if (Grounded && (Floor.Point.Y - transform.Position.Y) * Downwards.Y < MAX_GROUNDED_FALL_DISTANCE)
            StandOnFloor();
    }

    private void Land()
    {
        // One landing can call this twice, and the platform must get its rider only once.
        if (Grounded)
            return;
        Floor.Collider?.Get<LevelPlatform>()?.AddChild(transform);
        (Grounded, jumping, isJumpUsed, velocity.Y) = (true, false, false, 0);
    }

    private void StandOnFloor()
    {
        if (Floor.Collider is not null)
            transform.SetPosition(y: Floor.Point.Y);
    }

    private bool HasFloorAt(float x)
    {
        // turnaroundDistance sets the depth too: at 10 the ray starts 5 above the feet and is 40
        // long, so a drop of more than 35 counts as a ledge.
        var knee = new Vector2(x, transform.Position.Y - Downwards.Y * turnaroundDistance / 2);
        return Queries.RayCast(knee, Downwards, turnaroundDistance + MAX_GROUNDED_FALL_DISTANCE, FloorMask).Collider is not null;
    }

    private bool IsOverPit()
    {
        const int Probes = 10;
        var bounds = collider!.Bounds;
        // Eleven probes from the heel to a little ahead of the middle. Facing right, 80 wide and
        // with a distance of 10, they run from -40 to 10, 5 apart.
        var (heel, toe) = (bounds.Center.X - (int)_direction * bounds.Width / 2, bounds.Center.X + (int)_direction * turnaroundDistance);
        return Enumerable.Range(0, Probes + 1).Any(i => !HasFloorAt(float.Lerp(heel, toe, (float)i / Probes)));
    }

    /// <summary>So that the next state shows the result from its first frame.</summary>
    private IEnumerator<Wait> untilLastFrameOf_cr(string state)
    {
        yield return WaitForState(state);
        // Stops about one frame early: with 0.5 seconds and frames of 0.02, once the share passes
        // 0.96. Leaving the state ends it too.
        while (animator!.IsIn(state) && animator.GetState() is var (_, seconds, share) && share * (seconds + BrimbleTime.Delta) <= seconds)
            yield return Wait.Frame;
    }

    private IEnumerator<Wait> turn_cr()
    {
        if (hasTurnAnimation)
        {
            animator!.Play("Turn", 0);
            yield return StartRoutine(untilLastFrameOf_cr(turnTarget));
        }
        _direction = (Direction)(-(int)_direction);
        CalculateDirection();
        turning = false;
    }

    private IEnumerator<Wait> jump_cr()
    {
        if (hasJumpAnimation)
        {
            animator!.Play("Jump");
            yield return StartRoutine(untilLastFrameOf_cr("Jump"));
        }
        // The time to rise to jumpHeight. With height 200, gravity 1200 and length 500 it is about
        // 0.58 seconds, giving 693 upwards and 433 sideways.
        var toApex = MathF.Sqrt(2 * Properties.jumpHeight / Properties.gravity);
        var length = manuallySetJumpX ? GetMoveSpeed() : Properties.jumpLength;
        // Has to come before the launch speed is set, because it zeroes the vertical speed.
        LeaveGround();
        velocity = new((int)_direction * length / (2 * toApex), toApex * Properties.gravity);
        if (hasJumpAnimation)
        {
            yield return WaitFor(toApex);
            animator!.SetTrigger("Apex");
        }
        while (!Grounded)
            yield return Wait.Frame;

        // Landing is noticed only once the feet are below the surface, so they are raised before
        // the effect takes their place.
        StandOnFloor();
        jumpLandEffectTemplate?.Create(transform.Position);
        if (!hasJumpAnimation)
            yield break;
        landing = true;
        animator!.SetTrigger("Land");
        yield return WaitForEndOf("Jump_Land");
        landing = false;
    }

    private IEnumerator<Wait> floatLand_cr()
    {
        (floating, landing) = (false, true);
        if (!lockDirectionWhenLanding)
            _direction = PlayerTarget.NextCenter().X > transform.Position.X ? Direction.Right : Direction.Left;
        animator!.Play("Land");
        // Move does nothing while landing is on, so the feet are put on the floor here.
        StandOnFloor();
        yield return WaitForEndOf("Land");
        (velocity.Y, landing) = (0, false);
    }
}
