/*
 * Moves one bee and the trail that lags behind it. Launch must come before the first step, because
 * it sets heading and speed and fills the wake. From then on EachStep either homes on a target or,
 * while a player is set, swirls around that player; StopSwirling switches from the second to the
 * first. The heading is worked out in every step, but EachFrame turns the drawing only at the
 * slower pace of DrawingTime.
 */
using Tuning = Game.WeaponProperties.LevelWeaponHoming;

namespace Game;

/// <summary>A bee: it steers for the enemy nearest to where it is headed, ever more sharply, or circles its keeper.</summary>
public sealed class WeaponHomingProjectile : AbstractProjectile
{
    // It is drawn from above, flying up.
    private const float spriteRotation = -90;
    private const float DrawingTime = 1 / 24f;
    private const float destroyPadding = 300;

    public SceneObject trail = null!;

    /// <summary>
    /// Places and headings still to be taken by the trail, oldest first. Each living step takes one
    /// out and puts one in, so the length stays what Launch made it.
    /// </summary>
    private readonly Queue<(Vector2 Place, float Rotation)> wake = [];
    private float trailRotation;
    private float timeSinceUpdateRotation;

    private float speed;
    private float rotation;
    private float t;
    private Collider? target;

    // Only while it swirls
    private AbstractPlayerController? player;
    private Vector2 swirlLaunchPos;
    private float swirlLaunchRotation;
    private float swirlRotation;

    protected override float DestroyLifetime => 100;

    /// <summary>Of all that can be hurt and is in view.</summary>
    public static Collider? EnemyNearest(Vector2 point)
    {
        var (best, least) = ((Collider?)null, float.MaxValue);
        // Distance is measured to the centre of a collider's bounds and left squared, as it is
        // only compared. A centre may lie half the collider's size out of view, and without a
        // camera everything counts as in view. The result is null if nothing qualifies.
        foreach (var receiver in World.FindAll<DamageReceiver>())
        {
            if (receiver.type != DamageReceiver.Type.Enemy || !receiver.SceneObject.ActiveInHierarchy)
                continue;
            Consider(receiver);
            foreach (var child in receiver.GetAllInChildren<DamageReceiverChild>())
                Consider(child);
        }
        return best;

        void Consider(Component part)
        {
            foreach (var collider in part.GetAll<Collider>())
            {
                if (!collider.IsActiveAndEnabled)
                    continue;
                var bounds = collider.Bounds;
                var distance = Vector2.DistanceSquared(point, bounds.Center);
                if (distance < least && BrimbleLevelCamera.Current?.ContainsPoint(bounds.Center, bounds.Size / 2) != false)
                    (best, least) = (collider, distance);
            }
        }
    }

    /// <param name="trailFollowFrames">How many steps its trail is behind.</param>
    public void Launch(float rotation, float speed, int trailFollowFrames)
    {
        (this.rotation, trailRotation, this.speed) = (rotation, rotation, speed);
        // With 3 entries the trail rests at the start for three steps and in the fourth takes the
        // place the bee reached in the first. At least one entry is needed, since EachStep
        // dequeues before it enqueues.
        for (var i = 0; i < trailFollowFrames; i++)
            wake.Enqueue((transform.Position2D, rotation));
        transform.ResetScale();
        trail.Transform.SetScale(Chance.Whim(2) * 2 - 1, Chance.Whim(2) * 2 - 1);
        ShowRotation();
    }

    public void FindTarget()
    {
        // The search starts from where the bee would be after flying straight until its turning
        // has eased in by three quarters, so enemies ahead win over those beside it.
        const float Ahead = Tuning.Basic.timeBeforeEaseRotationSpeed + 0.75f * Tuning.Basic.rotationSpeedEaseTime;
        target = EnemyNearest(transform.Position2D + MathUtils.AngleToDirection(rotation) * speed * Ahead);
    }

    public void StartSwirling(int index, int bulletCount, float spread, AbstractPlayerController player)
    {
        // Runs from -0.5 for the first bee to 0.5 for the last, which takes at least two bees. Aim
        // has to be read before Launch turns the transform.
        var side = index / (bulletCount - 1f) - 0.5f;
        (this.player, swirlLaunchPos, swirlLaunchRotation) = (player, transform.Position2D, this.Aim + side * spread);
        // Spaces the bees evenly on the circle: four of them get -135, -45, 45 and 135 degrees
        // from the aim, 90 apart.
        swirlRotation = this.Aim + (bulletCount - 1f) / bulletCount * side * 360;
        Launch(swirlLaunchRotation, Tuning.Ex.speed, Tuning.Ex.trailFrameDelay);
        animator!.Play("Fly", 0, (float)index / bulletCount);
    }

    /// <summary>
    /// The clock starts again from 0, so a released bee gets the full homing time and eases into
    /// its turns like a fresh one.
    /// </summary>
    public void StopSwirling()
    {
        (player, t) = (null, 0);
        FindTarget();
    }

    public override void Die()
    {
        trail.Active = false;
        base.Die();
    }

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        if (player is null)
            Home();
        else if (!player.IsAlive || player.IsDead)
            StopSwirling();
        else
            Swirl(player.center.AsVector2());

        (var behind, trailRotation) = wake.Dequeue();
        // Set in world space after the bee has moved, because the trail is the bee's child and was
        // carried along.
        trail.Transform.Position = new(behind, 0);
        wake.Enqueue((transform.Position2D, rotation));
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        timeSinceUpdateRotation += BrimbleTime.Delta;
        if (timeSinceUpdateRotation <= DrawingTime)
            return;
        // Keeps the remainder instead of starting from 0, so the pace holds at any frame rate. At
        // 60 frames a second the third frame reaches 0.05, turns the drawing and leaves about
        // 0.008.
        timeSinceUpdateRotation -= DrawingTime;
        ShowRotation();
    }

    // A swarm goes along with its keeper, however far.
    protected override void OnDieDistance() { }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        damageDealer?.DealDamage(hit);
        if (DamageSource == DamageDealer.DamageSource.Ex && !dead)
            PlayHere("player_ex_impact_hit");
        base.OnCollisionEnemy(hit, phase);
    }

    protected override void OnCollisionDie(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionDie(hit, phase);
        if (phase == CollisionPhase.Enter)
            AudioManager.Play(hit.Get<DamageReceiver>() is { Enabled: true } ? "player_shoot_hit_brimble" : "player_weapon_homing_impact");
    }

    private void Home()
    {
        var seconds = BrimbleTime.FixedDelta;
        t += seconds;
        if (target.IsAlive && target.IsActiveAndEnabled && t < Tuning.Basic.maxHomingTime)
        {
            // Is 0 when timeBeforeEaseRotationSpeed has passed and 1 after rotationSpeedEaseTime
            // more. Once the target is gone or maxHomingTime is over, the bee keeps its last
            // heading.
            var eased = (t - Tuning.Basic.timeBeforeEaseRotationSpeed) / Tuning.Basic.rotationSpeedEaseTime;
            var wanted = MathUtils.DirectionToAngle(target.Bounds.Center - transform.Position2D);
            rotation = MathUtils.TurnTowards(rotation, wanted, Tuning.Basic.rotationSpeed.GetFloatAt(eased) * seconds);
        }
        transform.Position += new Vector3(MathUtils.AngleToDirection(rotation) * speed * seconds, 0);
        if (!this.IsInView(destroyPadding, destroyPadding))
            SceneObject.Destroy();
    }

    /// <summary>From its straight way out it is drawn into the circle.</summary>
    private void Swirl(Vector2 keeper)
    {
        t += BrimbleTime.FixedDelta;
        // Speed divided by radius gives radians per second, so a bee covers the same ground on the
        // circle as in straight flight.
        swirlRotation += float.RadiansToDegrees(BrimbleTime.FixedDelta * speed / Tuning.Ex.swirlDistance);
        var place = keeper + MathUtils.AngleToDirection(swirlRotation) * Tuning.Ex.swirlDistance;
        rotation = swirlRotation + 90;
        if (t < Tuning.Ex.swirlEaseTime)
        {
            // The straight path starts from the fixed launch point, while the circle moves with
            // the keeper. The heading follows the step about to be made, so it is worked out
            // before the position changes.
            var straight = swirlLaunchPos + MathUtils.AngleToDirection(swirlLaunchRotation) * speed * t;
            place = Vector2.Lerp(straight, place, EaseUtils.EaseInOutSine(0, 1, t / Tuning.Ex.swirlEaseTime));
            rotation = MathUtils.DirectionToAngle(place - transform.Position2D);
        }
        transform.Position = new(place, 0);
    }

    private void ShowRotation()
    {
        // Turning the bee swings its child trail around, so the trail's place is saved and put
        // back.
        var behind = trail.Transform.Position;
        transform.SetEulerAngles(0, 0, rotation + spriteRotation);
        trail.Transform.SetEulerAngles(0, 0, trailRotation + spriteRotation);
        trail.Transform.Position = behind;
    }
}
