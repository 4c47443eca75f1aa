/*
 * Shoots sauce on the strokes of the pump, which the animation reports through ShootProjectile.
 * Four patterns, each begun at a random place, choose the nozzle, the side, the condiment and the
 * number of strokes to the next shot. The stand shoots from the start, but its blobs can't hit
 * until StartHotdog sees a player pass and sets ProjectilesCanHit. That also switches the blobs
 * already in flight, which is why the stand keeps a list of them.
 */
namespace Game;

/// <summary>The strongman of the sausage stand pumps sauce down the stage, in time with his own dance.</summary>
public sealed class CircusPlatformingLevelHotdog : AbstractPlatformingLevelEnemy
{
    public CircusPlatformingLevelHotdogProjectile ProjectileTemplate = null!;

    /// <summary>Those of the left side, then as many of the right.</summary>
    public Transform[] projectilesSpawnPoints = [];
    public string spawnPatternString = "0,2,1,2,0,1,2", condimentPatternString = "K,M,R,M,K", sidePatternString = "L,R,R,L";

    /// <summary>In strokes of the pump.</summary>
    public string shotDelayPatternString = "2,2,3,2,1,3";
    public float projectileDistance = 1800;

    private readonly List<CircusPlatformingLevelHotdogProjectile> projectileList = [];
    private PatternCursor spawnPattern = null!, condimentPattern = null!, sidePattern = null!, shotDelayPattern = null!;
    private int currentDelay;
    private bool isDying;

    /// <summary>Until then he only warms up.</summary>
    public bool ProjectilesCanHit
    {
        get;
        // A dying stand still switches its blobs but doesn't dance, since that would break off the
        // death animation.
        set
        {
            field = value;
            projectileList.ForEach(blob => blob.EnableCollider(value));
            if (!isDying)
                animator!.Play("Dance");
        }
    }

    public void ShootProjectile()
    {
        // Counted down before the test, so a delay of 2 skips one stroke and shoots on the next.
        if (--currentDelay > 0)
            return;
        currentDelay = shotDelayPattern.Next().Int;
        var isRight = sidePattern.Next().Letter == 'R';
        // With six points, nozzle 1 is point 1 on the left and 1 + 3 = 4 on the right. Numbers in
        // the pattern must stay below half the length of the list.
        var point = projectilesSpawnPoints[spawnPattern.Next().Int + (isRight ? projectilesSpawnPoints.Length / 2 : 0)];
        PlayHere("circus_hotdog_projectile_shoot");
        var blob = ProjectileTemplate.CopyAt(point.Position2D);
        (blob.Speed, blob.DestroyDistance) = (-Properties.ProjectileSpeed, projectileDistance);
        blob.SetCondiment(condimentPattern.Next().Letter);
        blob.Side(isRight);
        blob.EnableCollider(ProjectilesCanHit);
        // Takes a blob off the list when it is destroyed, so that the setter doesn't reach for one
        // that is gone.
        blob.OnDestroyCallback += gone => projectileList.Remove(gone);
        projectileList.Add(blob);
    }

    public void HotDogDanceSFX() => PlayIfNear("circus_hotdog_dance");

    public void HotDogDeathSFX()
    {
        // The dance sound is stopped by hand, as it may outlast the clip that started it.
        AudioManager.Stop("circus_hotdog_dance");
        PlayIfNear("circus_hotdog_death");
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (spawnPattern, condimentPattern) = (PatternCursor.AtRandom(spawnPatternString), PatternCursor.AtRandom(condimentPatternString));
        (sidePattern, shotDelayPattern) = (PatternCursor.AtRandom(sidePatternString), PatternCursor.AtRandom(shotDelayPatternString));
        currentDelay = shotDelayPattern.Next().Int;
    }

    /// <summary>
    /// The base method isn't called: the animation's Death state removes the stand at its end. The
    /// flag keeps further hits from starting the death again.
    /// </summary>
    protected override void Die()
    {
        if (isDying)
            return;
        isDying = true;
        IsSolid = false;
        animator!.SetTrigger("Death");
        if (Lookout.Hears(transform.Position2D))
            Get<LevelBossDeathExploder>()!.ExplodeFor(CircusEnemies.WreckSeconds);
    }
}

/// <summary>Swells out of its nozzle.</summary>
public sealed class CircusPlatformingLevelHotdogProjectile : BasicProjectile
{
    public float scaleFactor = 6;
    public Effect spark = null!;

    public event Action<CircusPlatformingLevelHotdogProjectile>? OnDestroyCallback;

    /// <summary>
    /// In seconds, and a last resort: at a speed of 420 the distance of 1800 is covered in about
    /// 4.3.
    /// </summary>
    protected override float DestroyLifetime => 20;

    public void SetCondiment(char letter)
    {
        // An unknown letter plays nothing, and the blob keeps the look it has.
        if (letter switch { 'K' => "Ketchup", 'M' => "Mustard", 'R' => "Relish", _ => null } is { } state)
            animator!.Play(state);
    }

    /// <summary>
    /// Adds to the order it already has, so call it once for each copy; sauce from the right is
    /// drawn over that from the left.
    /// </summary>
    public void Side(bool isRight) => Get<Renderer>()!.Order += isRight ? 3 : 0;

    /// <summary>
    /// A blob that has already hit something stays without a collider, even when the whole list is
    /// switched on.
    /// </summary>
    public void EnableCollider(bool on) => IsSolid = on && !dead;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        spark.Create(transform.Position2D - new Vector2(10, 0));
        // Only the width grows, from 0 to full in 1/6 of a second.
        TweenValue(0, 1, 1 / scaleFactor, EaseUtils.EaseType.linear, width => transform.SetScale(x: width));
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnDestroyCallback?.Invoke(this);
    }
}

/// <summary>The line beyond which the sauce is meant in earnest.</summary>
public sealed class StartHotdog : AbstractPausableComponent
{
    public CircusPlatformingLevelHotdog hotdog = null!;

    /// <summary>
    /// Works once: the object switches itself off afterwards, even if the stand was beaten before
    /// anybody came this far.
    /// </summary>
    protected override void EachFrame()
    {
        if (!Lookout.PlayerPast(transform.Position.X))
            return;
        if (hotdog.IsAlive)
            hotdog.ProjectilesCanHit = true;
        SceneObject.Active = false;
    }
}
