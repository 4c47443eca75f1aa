/*
 * Fires volleys from a coroutine for as long as its trigger gives it cause. OnStart launches
 * fire_cr, which asks HasCause each round: a player near, the body in view, or no condition at
 * all. It then waits out the initial delay once, and after that either calls Shoot itself or
 * starts the clip that calls it, and pauses between volleys. Shoot turns the row's aim mode into
 * angle and speed, aiming at TargetCenter, which follows _target.
 */
namespace Game;

/// <summary>Stands and fires: when, by its trigger; how, by its row of the table.</summary>
public class PlatformingLevelShootingEnemy : AbstractPlatformingLevelEnemy
{
    public TriggerType _triggerType;

    /// <summary>No course sets these yet.</summary>
    public TriggerVolumeProperties[] _triggerVolumes = [];
    public float triggerRange = 1000;

    /// <summary>How far inside the view's sides it must be.</summary>
    public float onScreenTriggerPadding;

    /// <summary>Not in its row: a shot's pictures belong to the scene.</summary>
    public BasicProjectile? ProjectileTemplate;

    /// <summary>The muzzle; without one, where it stands.</summary>
    public Transform? _projectileRoot;
    public Effect? _shootEffect;
    public Transform? _effectRoot;

    /// <summary>The trigger "Shoot" leads to a state "Shoot", whose clip calls <see cref="Shoot"/>.</summary>
    public bool _hasShootingAnimation;
    public MinMax _initialShotDelay;
    public bool _hasFacingDirection;
    public Direction _direction;
    public float _ArcExtraSpeedUnderPlayerMultiplier;

    private Routine? firing;

    public enum TriggerType
    {
        Range,
        TriggerVolumes,
        OnScreen,
        Indefinite,
    }

    public enum Direction
    {
        Left,
        Right,
    }

    /// <summary>Another if that one has died or left.</summary>
    internal AbstractPlayerController? _target
    {
        // The answer is stored, so the same player stays the target until he is gone or the setter
        // puts in another.
        get => field.IsAlive && !field.IsDead ? field : field = PlayerManager.GetNextOf(this);
        set;
    }

    /// <summary>
    /// With no target to be found, the aim falls back on PlayerManager.Center.
    /// </summary>
    protected Vector2 TargetCenter => _target?.center.AsVector2() ?? PlayerManager.Center;
    protected Vector2 Muzzle => (_projectileRoot ?? transform).Position2D;
    protected bool _hasFired { get; set; }
    protected float _projectileDelay { get; set; }

    /// <summary>
    /// Only these two triggers choose a player themselves; the others leave that to the getter of
    /// _target.
    /// </summary>
    private bool AimsAtWhoeverIsNear => _triggerType is TriggerType.Range or TriggerType.TriggerVolumes;

    /// <summary>One volley, now.</summary>
    public virtual void Shoot()
    {
        // These hold for any aim mode that the switch does not name.
        var (angle, speed) = (Properties.ProjectileAngle, Properties.ProjectileSpeed);
        switch (Properties.ProjectileAimMode)
        {
            case EnemyProperties.AimMode.AimedAtPlayer:
                angle = Muzzle.AngleTo(TargetCenter);
                break;
            case EnemyProperties.AimMode.ArcAimedAtPlayer:
                (angle, speed) = FindLob(TargetCenter - Muzzle);
                // FindLob ignores which side the target is on, so a throw to the left is mirrored
                // here: 60 becomes 120. With a facing direction, that decides, wherever the target
                // is.
                if (_hasFacingDirection ? _direction == Direction.Left : TargetCenter.X < transform.Position.X)
                    angle = 180 - angle;
                break;
            case EnemyProperties.AimMode.Spread:
                // The speed is settled once for all three shots. With an angle of 60 they leave at
                // 90, at 120 and, from the common call below, at 60.
                speed = Speeds(TargetCenter.Y - Muzzle.Y);
                Fire(90, speed);
                Fire(180 - angle, speed);
                break;
            case EnemyProperties.AimMode.Arc:
                speed = Speeds(TargetCenter.Y - Muzzle.Y);
                break;
        }
        Fire(angle, speed).SetStoneTime(Properties.ProjectileStoneTime);
        SpawnShootEffect();
    }

    protected virtual void StartShoot() => animator!.SetTrigger("Shoot");

    protected virtual void SpawnShootEffect() => _shootEffect?.Create((_effectRoot ?? _projectileRoot ?? transform).Position);

    protected void setDirection(Direction direction) => transform.Face(right: (_direction = direction) == Direction.Right);

    /// <summary>
    /// A missing or dead player is never in range; one exactly at triggerRange is.
    /// </summary>
    protected bool IsPlayerInRange(PlayerId id) =>
        PlayerManager.GetPlayer(id) is { IsDead: false } player
        && Vector2.Distance(player.center.AsVector2(), transform.Position2D) <= triggerRange;

    protected virtual bool IsPlayerInVolumes(PlayerId id) =>
        PlayerManager.GetPlayer(id) is { IsDead: false } player
        && _triggerVolumes.Any(volume => volume.Contains(player.center.AsVector2(), transform.Position2D));

    /// <summary>Started again, it still fires only once at a time.</summary>
    protected override void OnStart()
    {
        // fire_cr reads this field after each volley, so a changed value counts from the next
        // pause on.
        _projectileDelay = Properties.ProjectileDelay;
        firing?.Stop();
        firing = StartRoutine(fire_cr());
    }

    private IEnumerator<Wait> fire_cr()
    {
        // Started again, an Indefinite one waits out its initial delay once more; the others keep
        // the flag and skip it.
        _hasFired &= _triggerType != TriggerType.Indefinite;
        // HasCause tries the partner of this one first, so the partner gets the first turn if he
        // is near.
        var last = AimsAtWhoeverIsNear ? PlayerManager.GetNextOf(this)?.id ?? default : default;
        while (true)
        {
            if (!HasCause(ref last))
            {
                yield return Wait.Frame;
                continue;
            }
            if (!_hasFired)
            {
                yield return WaitFor(_initialShotDelay);
                _hasFired = true;
                // Asks for the cause again, since it may have gone during the delay.
                continue;
            }
            if (_hasShootingAnimation)
            {
                StartShoot();
                yield return WaitForState("Shoot");
            }
            // Null makes the next reading choose a player afresh, so each volley can have a new
            // target.
            _target = AimsAtWhoeverIsNear ? PlayerManager.GetPlayer(last) : null;
            if (!_hasShootingAnimation)
                Shoot();
            // With no delay it must still give up a frame, or this loop would never hand back
            // control.
            if (_projectileDelay > 0)
                yield return WaitFor(_projectileDelay);
            else
                yield return Wait.Frame;
        }
    }

    /// <param name="last">Whose turn it was, and now is: two who are near take turns.</param>
    private bool HasCause(ref PlayerId last)
    {
        if (!AimsAtWhoeverIsNear)
            return _triggerType == TriggerType.Indefinite || Lookout.Sees(transform.Position2D, -onScreenTriggerPadding);
        // If both are near and the last was player one, it is now player two's turn, then one's
        // again; if only one is near, he keeps it. Each call that succeeds can pass the turn, so
        // asking twice is not harmless.
        var other = PlayerManager.PartnerOf(last);
        if (IsNear(other))
            last = other;
        else if (!IsNear(last))
            return false;
        _target = PlayerManager.GetPlayer(last);
        return true;

        bool IsNear(PlayerId id) => _triggerType == TriggerType.Range ? IsPlayerInRange(id) : IsPlayerInVolumes(id);
    }

    private BasicProjectile Fire(float angle, float speed)
    {
        var shot = ProjectileTemplate!.Create(Muzzle, angle, speed);
        shot.SetParryable(Properties.ProjectileParryable);
        shot.Gravity = Properties.ProjectileGravity;
        return shot;
    }

    /// <summary>It throws harder at somebody above it.</summary>
    private MinMax Speeds(float height)
    {
        var (least, most, gravity) = (Properties.ArcProjectileMinSpeed, Properties.ProjectileSpeed, Properties.ProjectileGravity);
        // Adds the speed that gravity takes away on the climb, by v² + 2gh: with most 300, gravity
        // 1000, height 80 and a multiplier of 1, the root of 90000 + 160000 is 500. A target below
        // adds nothing.
        var raised = MathF.Sqrt(most * most + 2 * MathF.Max(0, gravity) * MathF.Max(0, height) * _ArcExtraSpeedUnderPlayerMultiplier);
        // The least speed grows in proportion, 150 becoming 250 in that case; a most of 0 would
        // divide by zero, so least then stays.
        return new(most > 0 ? least * raised / most : least, raised);
    }

    /// <summary>Angle and speed rise together; of a hundred throws it takes the one that comes down nearest.</summary>
    private (float Angle, float Speed) FindLob(Vector2 way)
    {
        const int Throws = 100;
        var (angles, speeds) = (new MinMax(Properties.ArcProjectileMinAngle, Properties.ProjectileAngle), Speeds(way.Y));
        // The row's own angle and speed are the answer if no throw passes the test below.
        var (lob, best, gravity) = ((Properties.ProjectileAngle, Properties.ProjectileSpeed), float.MaxValue, Properties.ProjectileGravity);
        // Counted in floats so that i / Throws keeps its fraction; both ends of the ranges are
        // tried.
        for (var i = 0f; i <= Throws; i++)
        {
            var (angle, speed) = (angles.GetFloatAt(i / Throws), speeds.GetFloatAt(i / Throws));
            var velocity = MathUtils.AngleToDirection(angle) * speed;
            // The time to cover the distance sideways: 300 at a sideways speed of 150 takes 2.
            var t = MathF.Abs(way.X) / velocity.X;
            // How far off in height it is by then: rising at 400 under gravity 300, it is at 800 -
            // 600 = 200, which misses a target at 180 by 20.
            var miss = MathF.Abs(way.Y - (velocity.Y * t - gravity * t * t / 2));
            // It must be past its peak by then, as 400 <= 300 * 2 is; with next to no gravity
            // nothing comes down, so that is not asked.
            if (miss < best && (gravity <= 0.01f || velocity.Y <= gravity * t))
                (lob, best) = ((angle, speed), miss);
        }
        return lob;
    }

    /// <summary>A box or, with a radius, a circle; measured from the enemy unless it is in the world.</summary>
    public readonly record struct TriggerVolumeProperties(Vector2 position, Vector2 boxSize, float circleRadius = 0, bool inWorld = false)
    {
        public bool Contains(Vector2 point, Vector2 enemy)
        {
            var middle = inWorld ? position : enemy + position;
            // A radius above 0 makes boxSize count for nothing; the circle's edge is inside.
            return circleRadius > 0 ? Vector2.Distance(point, middle) <= circleRadius : Rect.Around(middle, boxSize).Contains(point);
        }
    }
}
