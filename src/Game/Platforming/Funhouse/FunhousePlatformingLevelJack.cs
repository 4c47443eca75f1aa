/*
 * Tosses a homing enemy and spawns it. The spawner copies its template with a heading up or down;
 * once started, the copy picks one player and lets move_cr carry it. That routine blends a fixed
 * launch velocity into a homing one and kills the jack when its time is up. Touching a player or
 * another jack ends it sooner.
 */
namespace Game;

/// <summary>A spiky foil jack, tossed through a hole. It makes for one player until it is spent. Every other one is pink.</summary>
public sealed class FunhousePlatformingLevelJack : AbstractPlatformingLevelEnemy
{
    /// <summary>Its own, for it must hurt before it is gone.</summary>
    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy();
    private float heading = -90;

    private static FunhouseEnemies.JackRow Row => FunhouseEnemies.Jack;

    public void Spawn(Vector2 position, bool fromBottom) =>
        SpawnAt<FunhousePlatformingLevelJack>(position, destroyEnemyAfterLeavingScreen: true).heading = fromBottom ? 90 : -90;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // A coin toss for each jack, so pink ones may come in a row. It must precede the Play
        // below, which reads canParry.
        SetParryable(Rand.Bool());
        animator!.Play(canParry ? "Pink_Idle_A" : "Green_Idle_A");
        PlayIfNear("funhouse_jack_toss");
        StartRoutine(move_cr(PlayerManager.GetNext()));
        Every(new MinMax(1.5f, 3), () => animator!.SetTrigger("OnSwitch"));
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        damageDealer.DealDamage(hit);
        Die();
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (hit.Get<FunhousePlatformingLevelJack>() is not null)
            Die();
    }

    private IEnumerator<Wait> move_cr(AbstractPlayerController? player)
    {
        // Fixed from the tossed heading before the loop turns it; from then on heading steers the
        // homing share alone.
        var launchVelocity = MathUtils.AngleToDirection(heading) * Row.jackLaunchVelocity;
        for (var t = 0f; t < Row.jacktimeBeforeHoming + Row.jackEaseTime + Row.jacktimeBeforeDeath;)
        {
            yield return Wait.Step;
            var seconds = BrimbleTime.FixedDelta;
            t += seconds;
            if (player.IsAlive && !player.IsDead)
                heading = MathUtils.LerpAngle(
                    heading, transform.Position2D.AngleTo(player.center.AsVector2()), seconds * Row.jackRotationSpeed);
            // Zero until jacktimeBeforeHoming, then a sine ease: halfway through jackEaseTime it
            // is sin 45°, about 0.71, and from its end 1.
            var homing = MathF.Sin(Math.Clamp((t - Row.jacktimeBeforeHoming) / Row.jackEaseTime, 0, 1) * MathF.PI / 2);
            var velocity = Vector2.Lerp(launchVelocity, MathUtils.AngleToDirection(heading) * Row.jackHomingMoveSpeed, homing);
            transform.Position2D += velocity * seconds;
        }
        Die();
    }
}

public sealed class FunhousePlatformingLevelJackSpawner : PlatformingLevelFloatingSpawner
{
    public FunhousePlatformingLevelJack jackTemplate = null!;

    /// <summary>It lies below the view, and tosses them upwards.</summary>
    public bool isBottom;

    protected override void Spawn(Vector2 place) => jackTemplate.Spawn(place, isBottom);
}
