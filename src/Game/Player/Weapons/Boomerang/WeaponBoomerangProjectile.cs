/*
 * Moves a thrown shot along eased curves, driven by coroutines that WhenStarted picks by damage
 * source. A basic shot makes one loop and then flies straight back until it is out of view. An EX
 * shot swings through the player's position again and again until it is caught, reaches its damage
 * cap or loses its player. Throw has to come before WhenStarted, since the paths are built from
 * the directions and distances it stores. EachStep handles catching, removal and trails beside the
 * running coroutine.
 */
using static Game.EaseUtils;
using Tuning = Game.WeaponProperties.LevelWeaponBoomerang;

namespace Game;

public sealed class WeaponBoomerangProjectile : AbstractProjectile
{
    private const float ViewMargin = 150, TurnTimeRatio = 0.4f;
    private const int StepsBetweenTrails = 3;

    public SceneObject[] trails = [];
    public Effect? hitFXTemplate;

    // Newest first
    private readonly List<Vector3> trailPositions = [];

    private LevelPlayerController player = null!;
    private float speed;
    private float forwardDistance;
    private float lateralDistance;
    private Vector2 forwardDir;
    private Vector2 lateralDir;
    private bool hasTurned;
    private bool headedOffscreen;
    private bool wasCaught;
    /// <summary>
    /// Set by an EX hit and counted down in move_cr, which holds the shot still meanwhile.
    /// </summary>
    private float timeUntilUnfreeze;
    private float totalDamage;

    /// <summary>What an EX shot may do before it falls apart.</summary>
    public float maxDamage { get; set; }

    protected override float DestroyLifetime => 1000;

    private bool isEx => DamageSource == DamageDealer.DamageSource.Ex;

    /// <summary>
    /// Measured from the current position, so it must be read before the shot moves. It lies at the
    /// full forward distance and half the sideways one.
    /// </summary>
    private Vector2 TurnPoint => transform.Position2D + forwardDir * forwardDistance + lateralDir * lateralDistance / 2;

    public void Throw(LevelPlayerController player, float speed, float forward, float lateral)
    {
        (this.player, this.speed, forwardDistance, lateralDistance, DestroyDistance) = (player, speed, forward, lateral, 0);

        // A level throw swings upwards, whichever way it goes.
        forwardDir = MathUtils.AngleToDirection(this.Aim);
        // The quarter turn of the forward direction is flipped by the look direction. Aiming right
        // gives (0, 1); aiming left gives (0, -1) times -1, again (0, 1).
        lateralDir = new Vector2(-forwardDir.Y, forwardDir.X) * player.motor.TrueLookDirection.x.value;
    }

    public override void Die()
    {
        this.TurnAnyWay();
        base.Die();
        // The path stops here, so the burst stays where the shot died.
        StopAllRoutines();
        foreach (var trail in trails)
            trail.Active = false;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Filled in advance so that updateTrails can index it from the first step: two trails need
        // 2 * 3 = 6 entries.
        trailPositions.AddRange(Enumerable.Repeat(transform.Position, trails.Length * StepsBetweenTrails));
        StartRoutine(isEx ? ex_cr() : basic_cr());
    }

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        // A catch is noticed further down and acted on here in the next step.
        if (wasCaught || isEx && !player.IsAlive)
        {
            Die();
            return;
        }
        var collider = Get<CircleCollider>()!;
        // hasTurned is set only by ex_cr after its first leg, so an EX shot isn't caught as it
        // leaves the hand and a basic one is never caught. The reach is half the player's width
        // plus the shot's radius: width 60 and radius 50 give 80.
        wasCaught = hasTurned && MathUtils.CircleContains(
            player.center.AsVector2(), player.colliderManager.Width / 2 + collider.Radius, transform.Position2D);
        collider.Enabled = this.IsInView(ViewMargin, ViewMargin);
        // Leaving the view on the way out only switches the collider off; a basic shot must be on
        // its straight way home to be removed.
        if (headedOffscreen && !collider.Enabled)
            SceneObject.Destroy();
        else if (isEx)
            updateTrails();
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionEnemy(hit, phase);
        var landed = damageDealer?.DealDamage(hit) ?? 0;
        if (!isEx || landed <= 0)
            return;
        // Only damage that was really dealt counts, and the total must exceed the cap, not just
        // meet it. The last hit still gets its effect and sound.
        totalDamage += landed;
        if (totalDamage > maxDamage)
            Die();
        hitFXTemplate?.Create(transform.Position).SceneObject.DressFor(PlayerId);
        PlayHere("player_ex_impact_hit");
        timeUntilUnfreeze = Tuning.Ex.hitFreezeTime;
    }

    protected override void OnCollisionDie(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionDie(hit, phase);
        if (phase == CollisionPhase.Enter)
            AudioManager.Play(hit.Get<DamageReceiver>() is { Enabled: true } ? "player_shoot_hit_brimble" : "player_weapon_peashot_miss");
    }

    private void updateTrails()
    {
        for (var i = 0; i < trails.Length; i++)
            trails[i].Transform.Position = trailPositions[(i + 1) * StepsBetweenTrails - 1];
        trailPositions.RemoveAt(trailPositions.Count - 1);
        trailPositions.Insert(0, transform.Position);
    }

    private IEnumerator<Wait> basic_cr()
    {
        var back = transform.Position2D + lateralDir * lateralDistance;
        // A sine ease is steepest at distance / time * pi / 2, so this time makes the shot leave
        // the hand at exactly its speed. The way back ends at that speed too and runs smoothly
        // into the straight flight.
        var time = forwardDistance / speed * MathF.PI / 2;
        yield return StartRoutine(move_cr(TurnPoint, EaseType.easeOutSine, EaseType.easeInSine, time));
        yield return StartRoutine(move_cr(back, EaseType.easeInSine, EaseType.easeOutSine, time));
        headedOffscreen = true;
        while (true)
        {
            transform.Position -= new Vector3(forwardDir * speed * BrimbleTime.FixedDelta, 0);
            yield return Wait.Step;
        }
    }

    private IEnumerator<Wait> ex_cr()
    {
        yield return StartRoutine(move_cr(TurnPoint, EaseType.easeOutSine, EaseType.easeOutSine, forwardDistance / speed));
        hasTurned = true;
        while (player.IsAlive)
        {
            var thrower = player.transform.Position2D;
            // The end lies beyond the player on the far side: with the player at 0, the shot at
            // 300 and a distance of 500, it is -500. It is fixed when the leg starts, so a player
            // who moves is followed only on the next leg.
            var beyond = thrower + transform.Position2D.DirectionTo(thrower) * forwardDistance;
            yield return StartRoutine(move_cr(beyond, EaseType.easeInOutSine, EaseType.easeInOutSine, 2 * forwardDistance / speed));
        }
    }

    private IEnumerator<Wait> move_cr(Vector2 end, EaseType forwardEase, EaseType lateralEase, float time)
    {
        var start = transform.Position2D;
        // The way is split along two perpendicular directions so that each can have its own ease,
        // which is what bends the path.
        var (forward, lateral) = (Vector2.Dot(forwardDir, end - start), Vector2.Dot(lateralDir, end - start));
        for (var t = 0f; t < time;)
        {
            // The path's clock stands still during a freeze, so the shot resumes where it stopped.
            if (timeUntilUnfreeze > 0)
                timeUntilUnfreeze -= BrimbleTime.FixedDelta;
            else
            {
                var way = forwardDir * Ease(forwardEase, 0, forward, t / time) + lateralDir * Ease(lateralEase, 0, lateral, t / time);
                transform.Position = new(start + way, 0);
                t += BrimbleTime.FixedDelta;
                if (t / time > TurnTimeRatio)
                    animator!.SetTrigger("Trans");
            }
            yield return Wait.Step;
        }
        // The last eased step falls short of the end, so the exact point is set here for the next
        // leg to start from.
        transform.Position = new(end, 0);
    }
}
