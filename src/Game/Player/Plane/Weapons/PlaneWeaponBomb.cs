/*
 * Fires apples that fall and burst, and wasps that home in on enemies. The base class calls
 * fireBasic and fireEx when a shot is due. Each apple moves by its own velocity, and when it dies
 * it creates a PlaneWeaponBombExplosion that takes over its damage and player. The wasps come in
 * fans from waves_cr, which turns them first and then hands them over to be given damage and a
 * tracker and started with Init. Each wasp chooses its target there, once.
 */
using static Stage.Clip;
using Tuning = Game.WeaponProperties.PlaneWeaponBomb;

namespace Game;

/// <summary>Apples, lobbed at what is below. The wasps that live in them are the EX shot.</summary>
public sealed class PlaneWeaponBomb : AbstractPlaneWeapon
{
    private static readonly AnimatorScript Apple = PlaneShots.Script("apple", 0.5, Spin("shot"));
    private static readonly AnimatorScript Wasp = PlaneShots.Script("wasp", 0.17, Sway("wings", 28), Bob("shot", 3));

    protected override bool rapidFire => Tuning.Basic.rapidFire;

    protected override float rapidFireRate => Tuning.Basic.rapidFireRate;

    public static PlaneWeaponBomb Template()
    {
        var apple = new PlaneWeaponBombProjectile { explosion = PlaneWeaponBombExplosion.Template() };
        var trail = Effects.Make(new Effect(), "Effects/Art/star.svg", "star", "star-2 star-3", 0.25, 0.7f, motions: Vanish("star"));
        return new SceneObject("Bomb")
        {
            new PlaneWeaponBomb
            {
                basicTemplate = PlaneShots.Make(apple, Apple, 22, angle: Tuning.Basic.angle),
                exTemplate = PlaneShots.Make(new PlaneWeaponBombExProjectile { trailFxTemplate = trail }, Wasp, 18),
            },
        }.Get<PlaneWeaponBomb>()!;
    }

    protected override void fireBasic()
    {
        Lob(shootsUp: false);
        if (Tuning.Basic.Up)
            Lob(shootsUp: true);
    }

    protected override void fireEx() => StartRoutine(waves_cr<PlaneWeaponBombExProjectile>(Tuning.Ex.counts, Tuning.Ex.angles, static fan =>
    {
        // One tracker is shared by all wasps of a fan, and the next fan gets a new one.
        var tracker = new MeterScoreTracker(MeterScoreTracker.Type.Ex);
        foreach (var wasp in fan)
        {
            wasp.Damage = Tuning.Ex.damage;
            tracker.Add(wasp);
            // Comes after waves_cr has turned the wasp, because Init reads its heading from the
            // transform.
            wasp.Init();
        }
    }));

    private void Lob(bool shootsUp)
    {
        if (fireProjectile<PlaneWeaponBombProjectile>(Mode.Basic) is not { } apple)
            return;
        (apple.shootsUp, apple.Damage) = (shootsUp, Tuning.Basic.damage);
        // Both kinds of apple start off the same way, along their own right; shootsUp only turns
        // gravity round in EachStep.
        apple.velocity = apple.transform.Right.AsVector2() * Tuning.Basic.speed;
    }
}

/// <summary>Hurts whom it hits, and again with its burst.</summary>
public sealed class PlaneWeaponBombProjectile : AbstractProjectile
{
    public PlaneWeaponBombExplosion explosion = null!;
    public bool shootsUp;
    public Vector2 velocity;

    /// <summary>
    /// The apple's position, damage, multiplier and player are read here for the burst, while the
    /// apple still exists.
    /// </summary>
    protected override void WhenDead()
    {
        PlayHere("plane_shmup_bomb_explosion");
        explosion.Create(this, Tuning.Basic.sizeExplosion);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        transform.SetScale(Tuning.Basic.size, Tuning.Basic.size);
        PlayHere("plane_shmup_bomb_fire");
    }

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        // Velocity changes before the position, so the apple already moves with this step's new
        // speed.
        velocity.Y += (shootsUp ? 1 : -1) * Tuning.Basic.gravity * BrimbleTime.FixedDelta;
        transform.Position += new Vector3(velocity * BrimbleTime.FixedDelta, 0);
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        // Damage is dealt before the base call, since touching an enemy is set to end the shot.
        damageDealer?.DealDamage(hit);
        base.OnCollisionEnemy(hit, phase);
    }
}

/// <summary>Hurts every enemy in it once.</summary>
public sealed class PlaneWeaponBombExplosion : Effect
{
    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy();

    public static PlaneWeaponBombExplosion Template()
    {
        var burst = Effects.Make(
            new PlaneWeaponBombExplosion { randomRotation = true },
            PlaneShots.Art + "pulp.svg", "pulp", "pulp-1 pulp-2 pulp-3", 0.28, motions: Drift("pulp", 0, 0, 0.2));
        (burst.SceneObject.Tag, burst.SceneObject.Layer) = (nameof(Tags.PlayerProjectile), (int)Layers.Projectile);
        burst.SceneObject.Add(new CircleCollider { Radius = 70, IsTrigger = true });
        return burst;
    }

    /// <summary>
    /// Called on the template: all settings go to the new burst and its own dealer, not to this
    /// object.
    /// </summary>
    public void Create(AbstractProjectile apple, float size)
    {
        var burst = (PlaneWeaponBombExplosion)Create(apple.transform.Position with { Z = 0 }, new(size, size, 1));
        burst.SceneObject.DressFor(apple.PlayerId);
        var dealer = burst.damageDealer;
        dealer.SetDamage(apple.Damage);
        dealer.DamageMultiplier *= apple.DamageMultiplier;
        dealer.SetDamageFlags(damagesPlayer: false, damagesEnemy: true, damagesOther: false);
    }

    protected override void EachFrame() => damageDealer.Update();

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        // An enemy that stays inside sends further phases, which are passed over here.
        if (phase == CollisionPhase.Enter)
            damageDealer.DealDamage(hit);
    }
}

/// <summary>Picks an enemy as it leaves, and turns towards it ever more sharply until it tires.</summary>
public sealed class PlaneWeaponBombExProjectile : AbstractProjectile
{
    private const float TrailDelay = 0.08f, TrailScatter = 6;

    // It takes whoever is nearest to where it will be after this much of its first, wide curve.
    private const float LookAhead = 0.75f;

    // Room to swing out of the picture and come back.
    private static readonly Vector2 DestroyPadding = new(300, 300);

    public Effect trailFxTemplate = null!;

    /// <summary>
    /// Stays null if FindTarget finds nobody. A wasp without a target, or whose target is gone or
    /// switched off, flies straight on and does not look for another.
    /// </summary>
    private Collider? target;
    private float rotation;
    private float t;

    protected override float DestroyLifetime => 100;

    public void Init()
    {
        rotation = transform.EulerAngles.Z;
        FindTarget();
        StartRoutine(trail_cr());
    }

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        var seconds = BrimbleTime.FixedDelta;
        t += seconds;
        if (target.IsAlive && target.IsActiveAndEnabled && t < Tuning.Ex.maxHomingTime)
        {
            var wanted = MathUtils.DirectionToAngle(target.Bounds.Center - transform.Position2D);
            // Below 0 until the waiting time is over, then rises to 1 over the ease time. It picks
            // the turning speed from the range, which times seconds gives the most degrees for
            // this step.
            var eagerness = (t - Tuning.Ex.timeBeforeEaseRotationSpeed) / Tuning.Ex.rotationSpeedEaseTime;
            var most = Tuning.Ex.rotationSpeed.GetFloatAt(eagerness) * seconds;
            rotation = MathUtils.TurnTowards(rotation, wanted, most);
        }
        transform.SetEulerAngles(0, 0, rotation);
        transform.MoveForward2D(Tuning.Ex.speed * seconds);
        // Without a current camera the comparison is null == false, which is false, so the wasp is
        // kept.
        if (BrimbleLevelCamera.Current?.ContainsPoint(transform.Position2D, DestroyPadding) == false)
            SceneObject.Destroy();
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        // A hit that deals no damage makes no sound, and neither does a missing dealer.
        if (damageDealer?.DealDamage(hit) > 0)
            PlayHere("player_plane_weapon_ex_sting");
        base.OnCollisionEnemy(hit, phase);
    }

    /// <summary>
    /// Gathers the colliders of active enemies, those of their child receivers included, and takes
    /// the one whose centre is nearest to the guessed place. Half a box's size is allowed as a
    /// margin, so an enemy partly out of the picture still counts. With no camera every box passes,
    /// and with no box MinBy returns null.
    /// </summary>
    private void FindTarget()
    {
        // The moment when eagerness in EachStep reaches 0.75. The place lies as far ahead as the
        // wasp would get by then in a straight line.
        var soon = Tuning.Ex.timeBeforeEaseRotationSpeed + LookAhead * Tuning.Ex.rotationSpeedEaseTime;
        var place = transform.Position2D + MathUtils.AngleToDirection(rotation) * (Tuning.Ex.speed * soon);
        target = World.FindAll<DamageReceiver>()
            .Where(static receiver => receiver is { type: DamageReceiver.Type.Enemy, SceneObject.ActiveInHierarchy: true })
            .SelectMany(static receiver => receiver.GetAll<Collider>()
                .Concat(receiver.GetAllInChildren<DamageReceiverChild>().SelectMany(static child => child.GetAll<Collider>())))
            .Where(static box => box.IsActiveAndEnabled
                && BrimbleLevelCamera.Current?.ContainsPoint(box.Bounds.Center, box.Bounds.Size / 2) != false)
            .MinBy(box => Vector2.DistanceSquared(box.Bounds.Center, place));
    }

    private IEnumerator<Wait> trail_cr()
    {
        while (true)
        {
            yield return WaitFor(TrailDelay);
            if (dead)
                yield break;
            // Stars appear 26 behind the centre, against the direction of flight, with a little
            // scatter.
            trailFxTemplate.Create(transform.Position + new Vector3(Chance.PointInDisc() * TrailScatter, 0) - transform.Right * 26);
        }
    }
}
