/*
 * Drives a rocket that runs along floor or ceiling until a player is close, then shoots across and
 * bursts on the far surface. The spawner chooses surface and side, spawns the enemy and must call
 * Init, which sets gravity and starts launch_cr. That routine raises launched, on which EachStep
 * swaps running for vertical flight and Strike begins to heed contacts. Die adds the bang and the
 * explosion.
 */
namespace Game;

/// <summary>A firework that runs about with its fuse lit, and goes off for the other side of the corridor when a player is near.</summary>
public sealed class FunhousePlatformingLevelRocket : PlatformingLevelGroundMovementEnemy
{
    private const float Arming = 0.2f;
    private const string Whistle = "funhouse_rocket_trans_to_spin", Bang = "funhouse_rocket_explode";

    /// <summary>Where it bursts.</summary>
    public Transform sprite = null!;
    public FunhousePlatformingLevelExplosionFX explosion = null!;
    public float distToLaunch, launchSpeed;

    private bool launched;

    public void Init(bool gravityReversed)
    {
        this.gravityReversed = gravityReversed;
        transform.SetScale(y: gravityReversed ? -1 : 1);
        StartRoutine(launch_cr());
        GoToGround();
    }

    public void SoundRocketTransToSpin()
    {
        PlayHere(Whistle);
        PlayHere(Bang);
    }

    protected override void EachStep()
    {
        // Away from the surface it ran on: up from the floor, down from the ceiling.
        if (launched)
            transform.AddPosition(y: (gravityReversed ? -launchSpeed : launchSpeed) * BrimbleTime.FixedDelta);
        else
            base.EachStep();
    }

    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) => Strike(phase);

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => Strike(phase);

    protected override void Die()
    {
        // Keeps a second call, such as from another contact, from making a second bang and
        // explosion.
        if (Dead)
            return;
        AudioManager.Stop(Whistle);
        PlayHere(Bang);
        explosion.Create(sprite.Position);
        base.Die();
    }

    private void Strike(CollisionPhase phase)
    {
        // The surface it runs on must not burst it: before launch the flag prevents that, and at
        // take-off the contact there is not a new one.
        if (launched && phase == CollisionPhase.Enter)
            Die();
    }

    private IEnumerator<Wait> launch_cr()
    {
        // A short grace, so that a rocket spawned beside a player still runs a little before
        // distance counts.
        yield return WaitFor(Arming);
        yield return WaitUntil(() => PlayerManager.Living.GapTo(transform.Position.X) <= distToLaunch);
        launched = true;
        animator!.SetTrigger("OnShoot");
    }
}

/// <summary>Its pattern has commas, and names the side that a rocket comes from.</summary>
public sealed class FunhousePlatformingLevelRocketSpawner : PlatformingLevelGroundMovementEnemySpawner
{
    /// <summary>"T" is the ceiling, "B" the floor, anything else the same again.</summary>
    public string topBottomString = "B";

    /// <summary>
    /// Each list has its own cursor, moved once per rocket. With "T,B,T" and "R,R,L", starting at
    /// the first T and the second R gives top right, bottom left, top right.
    /// </summary>
    private PatternCursor surfaces = null!, sides = null!;
    private bool isTop;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (surfaces, sides) = (PatternCursor.AtRandom(topBottomString), PatternCursor.AtRandom(patternString));
    }

    protected override void Spawn()
    {
        isTop = surfaces.Next().Letter switch { 'T' => true, 'B' => false, _ => isTop };
        // Any text but R means the left; a random choice leaves the sides cursor where it is.
        var onRight = chooseSideRandomly ? Rand.Bool() : sides.Next().Text == "R";
        var rocket = enemyTemplate.Spawn(
            Entrance(onRight),
            onRight ? PlatformingLevelGroundMovementEnemy.Direction.Left : PlatformingLevelGroundMovementEnemy.Direction.Right,
            destroyEnemyAfterLeavingScreen);
        ((FunhousePlatformingLevelRocket)rocket).Init(isTop);
    }
}

/// <summary>A rocket's moment of glory. It is only to look at.</summary>
public sealed class FunhousePlatformingLevelExplosionFX : Effect
{
    public Effect smoke = null!, firecracker = null!;

    public void SpawnSmoke() => smoke.Create(transform.Position);

    public void FirecrackerLines() => firecracker.Create(transform.Position);

    public void MiniExplosion() => Get<EffectRadius>()!.CreateInRadius();
}
