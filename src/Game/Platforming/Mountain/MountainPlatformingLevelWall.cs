/*
 * Runs a stationary enemy whose face moves up and down and shoots bouncing drops. move_cr waits
 * for a player to pass startTrigger, wakes the wall, plays the intro, starts shoot_cr and then
 * keeps the head moving. shoot_cr only sets the Attack trigger; ShootProjectileEffect and
 * ShootProjectile make the flash and the drop and share projectileCount. Die replaces all this
 * with dying_cr, which calls base.Die after the fade.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The toll keeper: a face that rides up and down a tower and spits lamp oil. Only the face feels anything.</summary>
public sealed class MountainPlatformingLevelWall : AbstractPlatformingLevelEnemy
{
    private const float HeadTravel = 100, Trembling = 4;
    private const int PlainShots = 2;

    public Transform head = null!, platform = null!, startTrigger = null!, groundPosY = null!, projectileRoot = null!;
    public Effect projectileEffect = null!, projectilePinkEffect = null!;
    public MountainPlatformingLevelWallProjectile bouncyProjectile = null!, bouncyPinkProjectile = null!;

    private int projectileCount;
    private bool isDying;

    private static MountainEnemies.WallRow Row => MountainEnemies.Wall;

    /// <summary>
    /// Must run before ShootProjectile, which moves projectileCount on, or effect and drop could
    /// differ in colour.
    /// </summary>
    public void ShootProjectileEffect() =>
        (projectileCount == PlainShots ? projectilePinkEffect : projectileEffect).Create(projectileRoot.Position2D - new Vector2(20, 0));

    public void ShootProjectile()
    {
        var template = projectileCount == PlainShots ? bouncyPinkProjectile : bouncyProjectile;
        // Runs 0, 1, 2, 0: two plain drops, then a pink one.
        projectileCount = (projectileCount + 1) % (PlainShots + 1);
        var velocity = new Vector2(-Row.wallProjectileXSpeed, Row.wallProjectileYSpeed);
        template.Create(projectileRoot.Position2D, velocity, Row.wallProjectileGravity, groundPosY.Position.Y);
    }

    public void FaceOn()
    {
        animator!.Play("Face_Idle");
        animator.Play("Shield_Idle");
    }

    public void FaceDead() => animator!.Play("Face_Death_Loop");

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Wake(false);
        // The body takes no hits itself; damage comes in through the head's receiver, subscribed
        // below.
        TakesHits = false;
        head.SceneObject.Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
        StartRoutine(move_cr());
    }

    protected override void Die()
    {
        // base.Die comes only when dying_cr has faded the wall out, so isDying keeps further calls
        // from starting the death again.
        if (isDying || IsLevelOver)
            return;
        // Comes first, since it would stop dying_cr too if it came after.
        StopAllRoutines();
        (isDying, HurtsOnTouch, head.SceneObject.Get<Collider>()!.Enabled) = (true, false, false);
        animator!.SetTrigger("OnDeath");
        StartRoutine(dying_cr());
        Every(new MinMax(0.2f, 0.4f), Get<EffectRadius>()!.CreateInRadius, atOnce: true);
        var (y, isUp) = (transform.Position.Y, true);
        // Measured from the y saved once, so the wall jumps between y - 4 and y + 4 and does not
        // drift.
        EveryTick(30, _ => transform.SetPosition(y: y + ((isUp = !isUp) ? Trembling : -Trembling)));
    }

    private void Wake(bool isAwake) =>
        IsSolid = head.SceneObject.Get<Collider>()!.Enabled = platform.SceneObject.Active = isAwake;

    private IEnumerator<Wait> move_cr()
    {
        yield return WaitFor(0.2f);
        yield return WaitUntil(() => Lookout.PlayerPast(startTrigger.Position.X));
        Wake(true);
        projectileEffect.Create(platform.Position);
        animator!.SetTrigger("OnIntro");
        yield return WaitForEndOf("Wall_Intro");
        StartRoutine(shoot_cr());
        var middle = head.Position.Y;
        // From a middle of 300 the head goes to 200, then 400, then 200. The first leg is half as
        // long as the others but takes the same time.
        for (var swing = -HeadTravel; ; swing = -swing)
            yield return TweenValue(
                head.Position.Y, middle + swing, Row.wallFaceTravelTime, EaseType.easeInOutSine, y => head.SetPosition(y: y));
    }

    private IEnumerator<Wait> shoot_cr()
    {
        while (true)
        {
            yield return WaitFor(Row.wallAttackDelay);

            // One that was passed in peace would be heard to the end of the stage.
            yield return WaitUntilInView(SCREEN_PADDING);
            animator!.SetTrigger("Attack");
        }
    }

    private IEnumerator<Wait> dying_cr()
    {
        PlayHere("castle_mountain_wall_death");
        yield return WaitForEndOf("Wall_Death");
        yield return WaitFor(1.67f);
        yield return FadeTo(0, 0.65f);
        base.Die();
    }
}

/// <summary>A drop of oil that bounces along the path, always equally high.</summary>
public sealed class MountainPlatformingLevelWallProjectile : AbstractProjectile
{
    private Vector2 velocity;
    private float gravity, yGround, bounceSpeed;

    /// <param name="velocity">Its y is also the height of every bounce.</param>
    public MountainPlatformingLevelWallProjectile Create(Vector2 pos, Vector2 velocity, float gravity, float yGround)
    {
        // A speed v rises v * v / (2 * gravity), so bounceSpeed reaches a height of velocity.Y:
        // with 200 and a gravity of 1000 it is about 632. velocity.Y and gravity must not have
        // opposite signs, or the root is not a number.
        var drop = this.CopyAt(pos);
        (drop.velocity, drop.gravity, drop.yGround, drop.bounceSpeed) = (velocity, gravity, yGround, MathF.Sqrt(2 * velocity.Y * gravity));
        return drop;
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (!Lookout.IsAbreast(transform.Position2D))
            Remove();
    }

    protected override void EachStep()
    {
        base.EachStep();
        // Holds the drop still while OnHitGround is pending or Hit plays; it then leaves with the
        // speed HandleHitGround has set.
        if (dead || animator!.IsIn("Hit") || animator.GetBool("OnHitGround"))
            return;
        transform.Position2D += velocity * BrimbleTime.FixedDelta;
        velocity.Y -= gravity * BrimbleTime.FixedDelta;
        transform.Angle = MathUtils.DirectionToAngle(-velocity);
        if (velocity.Y < 0 && transform.Position.Y <= yGround)
            HandleHitGround();
    }

    private void HandleHitGround()
    {
        (velocity.Y, transform.Angle) = (bounceSpeed, 0);
        // Back to the exact ground line, so that sinking past it within a step does not lower the
        // next bounce.
        transform.SetPosition(y: yGround);
        animator!.SetTrigger("OnHitGround");
    }
}
