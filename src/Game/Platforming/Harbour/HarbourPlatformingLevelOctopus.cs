/*
 * Carries the players over the water. The first parry of the anchor starts the scroll and
 * start_octopus_cr, which ties him to the camera once he has his place in the view; later parries
 * only trigger the spitting animation, and Shoot makes the projectile. Hits on collisionChild
 * reach the same two handlers as his own: shots restart timeSinceShot, from which EachFrame sets
 * the camera's pace, and an iceberg starts disable_cr. tuckedDown is shared by them all and shuts
 * out shots and further dives. end_octopus_cr breaks off a dive, lets go of the camera and sinks
 * him for good.
 */
namespace Game;

/// <summary>
/// The ferry. A parry of his gem casts off, and every further one makes him spit at the ice; shots hurry him along, and an iceberg that he
/// runs into sends him under with all who ride on his parcel.
/// </summary>
public sealed class HarbourPlatformingLevelOctopus : PlatformingLevelAutoscrollObject
{
    private const float BobSpeed = 7, BobSize = 2;
    private const float DiveDepth = 500, DiveSpeed = 300;
    private const float FarewellDepth = 1000, FarewellSpeed = 100;
    private const string Rowing = "harbour_octopus_idle_tentacles", Leaving = "harbour_octopus_move_loop";

    public ParrySwitch anchor = null!;
    public Renderer pinkGem = null!;
    public CollisionChild collisionChild = null!;

    // Spitting
    public HarbourPlatformingLevelOctoProjectile projectile = null!;
    public Transform projectileRoot = null!;
    public Effect puff = null!;
    public float gemOffTime = 0.7f;

    // Rowing
    public Transform tentacleFront = null!, tentacleBack = null!;
    public float tentacleOffset = 100;

    /// <summary>The lower end is his place in the view, from its middle.</summary>
    public MinMax scrollMinMax = new(-300, 200);

    // Hurrying
    public float accelerationTime = 0.3f, holdSpeedTime = 2, deccelerationTime = 1;
    public float speedupMultiplier = 1.2f;

    public float tuckDownDelay = 2;

    private bool firstSwitch = true, moveTentacles;
    /// <summary>
    /// Starts far above holdSpeedTime, so that he isn't hurried before the first shot.
    /// </summary>
    private float timeSinceShot = 1000, yPosStart;
    private Routine? dive;

    public bool tuckedDown { get; private set; }

    private static BrimbleLevelCamera View => BrimbleLevelCamera.Current!;

    /// <summary>
    /// TentacleFrontSwitch flips the sign before it moves, and TentacleBackSwitch takes the sign as
    /// it finds it, so the back follows the front. With an offset of 100 the front goes -100, then
    /// +100, and is back where it began after two strokes.
    /// </summary>
    private float Stroke => moveTentacles ? -tentacleOffset : tentacleOffset;

    public bool Started() => isMoving;

    public void Shoot()
    {
        ShootSFX();
        ShowGem(false);

        // From under water it comes up where it leaves otherwise.
        var mouth = projectileRoot.Position2D + new Vector2(0, tuckedDown ? yPosStart - transform.Position.Y : 0);
        puff.Create(new(mouth, 0));
        projectile.Create(mouth);
        // The gem can't be parried again until then, which spaces out the shots.
        DoAfter(gemOffTime, () => ShowGem(true));
    }

    public void TentacleFrontSwitch()
    {
        moveTentacles = !moveTentacles;
        tentacleFront.LocalPosition += new Vector3(Stroke, 0, 0);
    }

    public void TentacleBackSwitch() => tentacleBack.LocalPosition += new Vector3(Stroke, 0, 0);

    public void HeadSquishSFX() => PlayHere("harbour_octopus_head_squish");

    public void RideStartSFX()
    {
        StopLoop(Rowing);
        StopLoop(Leaving);
        PlayHere("harbour_octopus_ride_start");
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        anchor.OnActivate += Switched;
        collisionChild.OnAnyCollision += OnCollision;
        collisionChild.OnPlayerProjectileCollision += OnCollisionPlayerProjectile;
        // The height he has at creation is the one he comes up to after a dive, and the one a shot
        // from under water is lifted to.
        yPosStart = transform.Position.Y;
        Shine(new("A1,B1,B2,A2,B1,A1,B2,A2"));
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        timeSinceShot += BrimbleTime.Delta;
        var isHurried = !tuckedDown && timeSinceShot <= holdSpeedTime;
        // The whole gain is spread over the time given: from 1 to 1.2 in 0.3 seconds is about
        // 0.011 a frame at 60 frames a second, and back in 1 second about 0.003. The pace itself
        // is kept in the camera and read back each frame. speedupMultiplier must not be below 1,
        // or Math.Clamp throws.
        var change = BrimbleTime.Delta * (speedupMultiplier - 1) / (isHurried ? accelerationTime : -deccelerationTime);
        var pace = Math.Clamp(View.autoScrollSpeedMultiplier + change, 1, speedupMultiplier);
        View.SetAutoscrollSpeedMultiplier(pace);
        Get<AnimationHelper>()!.Speed = animator!.IsIn("Idle") ? pace : 1;
    }

    protected override void OnCollisionPlayerProjectile(SceneObject hit, CollisionPhase phase)
    {
        if (tuckedDown)
            return;
        // Each hit starts the hold anew, so steady fire keeps him at full pace.
        timeSinceShot = 0;
        animator!.SetTrigger("PlayerShooting");
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Exit || hit.Get<HarbourPlatformingLevelIceberg>() is not { } iceberg)
            return;
        // Ice that meets him under water still breaks, but must not start a second dive: two
        // float_cr would pull him to different heights.
        if (!tuckedDown)
            dive = StartRoutine(disable_cr());
        iceberg.DeathParts();
        hit.Destroy();
    }

    protected override void EndAutoscroll() => StartRoutine(end_octopus_cr());

    private void Switched()
    {
        if (!firstSwitch)
        {
            animator!.SetTrigger("Shoot");
            ShootSFX();
            return;
        }
        // Cleared for good, so the scroll and start_octopus_cr are started just once.
        firstSwitch = false;
        animator!.SetTrigger("StartOctopus");
        StartAutoscroll();
        StartRoutine(start_octopus_cr());
    }

    private void ShootSFX() => PlayHere("harbour_octopus_shoot");

    private void IdleTentaclesSFX()
    {
        StopLoop(Leaving);
        PlayLoopHere(Rowing);
    }

    private void MoveLoop()
    {
        StopLoop(Rowing);
        PlayLoopHere(Leaving);
    }

    /// <summary>
    /// Picture and parry go together, so a hidden gem is never on offer.
    /// </summary>
    private void ShowGem(bool shows) => pinkGem.Enabled = anchor.IsOffered = shows;

    private void Shine(PatternCursor order) => Every(new MinMax(0.42f, 0.67f), () => animator!.Play("Shine_" + order.Next().Text, 1));

    private IEnumerator<Wait> start_octopus_cr()
    {
        // He stays put until the view has caught up: with scrollMinMax.min at -300 and himself at
        // x 940, that is when its middle reaches 1240. Only then is he tied to it, or he would
        // ride along in the wrong place.
        yield return WaitUntil(() => transform.Position.X <= View.transform.Position.X + scrollMinMax.min);
        View.OffsetCamera(true, true);
        StartRoutine(idle_bounce_cr());
        animator!.SetTrigger("StartTentacles");
        IdleTentaclesSFX();
        transform.SetParent(View.transform);
    }

    private IEnumerator<Wait> idle_bounce_cr()
    {
        for (var angle = 0f; ;)
        {
            // The step is added to his height, so a frame without time would add the same step
            // again and he would drift.
            if (animator!.IsIn("Idle") && BrimbleTime.Delta != 0)
            {
                angle += BobSpeed * BrimbleTime.Delta;
                transform.AddPosition(y: MathF.Sin(angle) * BobSize);
                yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> disable_cr()
    {
        HeadSquishSFX();
        animator!.SetBool("IsHit", tuckedDown = true);
        yield return StartRoutine(float_cr(transform.Position.Y - DiveDepth, DiveSpeed));
        yield return WaitFor(tuckDownDelay);
        // Goes to a fixed height rather than back up by DiveDepth, so whatever the bobbing had
        // added is gone. tuckedDown holds until he is there.
        yield return StartRoutine(float_cr(yPosStart, DiveSpeed));
        animator.SetBool("IsHit", tuckedDown = false);
        HeadSquishSFX();
    }

    private IEnumerator<Wait> end_octopus_cr()
    {
        // Coming up from a dive, he would hold himself above water.
        dive?.StopNested();
        // Never cleared again: from here on shots and ice don't touch him, and the pace falls back
        // to 1.
        tuckedDown = true;
        MoveLoop();
        animator!.SetTrigger("EndOctopus");
        // Off the camera first, so that the view leaves him behind as he sinks. It gets its usual
        // framing back only when he is down.
        transform.SetParent(null);
        yield return StartRoutine(float_cr(transform.Position.Y - FarewellDepth, FarewellSpeed));
        View.OffsetCamera(false, true);
        SceneObject.Destroy();
    }

    /// <summary>Up or down only: sideways the view carries him.</summary>
    private IEnumerator<Wait> float_cr(float y, float speed)
    {
        while (!transform.MoveTowards(transform.Position2D with { Y = y }, speed * BrimbleTime.FixedDelta))
            yield return Wait.Frame;
    }
}

/// <summary>The top of his parcel.</summary>
public sealed class HarbourPlatformingLevelOctopusHead : LevelPlatform
{
    public HarbourPlatformingLevelOctopus octopus = null!;

    public override void AddChild(Transform player)
    {
        base.AddChild(player);
        // Set on the ferry's animator, since it is he who shows the weight and not this platform.
        octopus.animator!.SetBool("playerOn", true);
    }

    public override void OnPlayerExit(Transform player)
    {
        base.OnPlayerExit(player);
        octopus.animator!.SetBool("playerOn", false);
    }
}

/// <summary>A knot, lobbed ahead. It harms nothing but ice.</summary>
public sealed class HarbourPlatformingLevelOctoProjectile : AbstractProjectile
{
    public float speedX, speedY, gravity;

    private Arc flight = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // The three numbers are read once, here; changing them in flight does nothing.
        flight = new(new(speedX, speedY), gravity);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        transform.Position2D += flight.Step(BrimbleTime.Delta);
    }
}
