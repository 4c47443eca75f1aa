/*
 * Spawns explosions at random points around its object, each with a camera shake and, if there is
 * a HitFlash, a flash, in a routine that loops until it is stopped. On start it subscribes to the
 * current level's events, which begin the bursts, loosen their rhythm and end them. ExplodeFor
 * needs no event: it starts the same loop and a timer beside it.
 */
namespace Game;

/// <summary>Bursts around a beaten boss, one after another, until the curtain falls.</summary>
public sealed class LevelBossDeathExploder : AbstractSceneComponent
{
    private const float STEADY_DELAY = 0.3f;
    private const float MIN_DELAY = 0.4f, MAX_DELAY = 1;
    private const float ShakeAmount = 10, ShakeTime = 0.4f;

    public Effect? ExplosionTemplateOverride;
    public Vector2 offset;
    public float radius = 100;

    private bool isSteady = true;
    private Level? level;

    /// <summary>
    /// Mirrored with the object: an offset of (50, 20) lies 50 to the left when the X scale is
    /// negative.
    /// </summary>
    public Vector2 Middle => transform.Position2D + offset with { X = transform.LocalScale.X < 0 ? -offset.X : offset.X };

    public void StartExplosion()
    {
        if (IsActiveAndEnabled)
            StartRoutine(go_cr());
    }

    /// <summary>For a wreck in a level that goes on.</summary>
    public void ExplodeFor(float seconds)
    {
        StartExplosion();
        if (IsActiveAndEnabled)
            StartRoutine(stop_cr(seconds));
    }

    /// <summary>
    /// Ends the timer of ExplodeFor along with the bursts, as both are routines of this component.
    /// </summary>
    public void StopExplosions() => StopAllRoutines();

    protected override void WhenStarted()
    {
        level = Level.Current;
        level?.OnBossDeathExplosionsEvent += StartExplosion;
        level?.OnBossDeathExplosionsFalloffEvent += OnExplosionsRand;
        level?.OnBossDeathExplosionsEndEvent += StopExplosions;
        level?.OnLoseEvent += StopExplosions;
    }

    protected override void WhenDestroyed()
    {
        level?.OnBossDeathExplosionsEvent -= StartExplosion;
        level?.OnBossDeathExplosionsFalloffEvent -= OnExplosionsRand;
        level?.OnBossDeathExplosionsEndEvent -= StopExplosions;
        level?.OnLoseEvent -= StopExplosions;
    }

    /// <summary>
    /// Nothing here sets it back, so bursts started later keep the uneven rhythm.
    /// </summary>
    private void OnExplosionsRand() => isSteady = false;

    private Vector3 GetRandomPoint()
    {
        // The full reach is twice the radius, 200 at the default of 100, before the random factor
        // shortens it.
        var way = MathUtils.AngleToDirection(Chance.Float(0, 360)) * (radius * 2 * Chance.Value);
        return new(Middle + way, transform.Position.Z);
    }

    private IEnumerator<Wait> stop_cr(float seconds)
    {
        yield return BrimbleTime.WaitForSeconds(this, seconds);
        StopExplosions();
    }

    private IEnumerator<Wait> go_cr()
    {
        var flash = Get<HitFlash>();
        // Without an override this needs the level, so WhenStarted must have found one before the
        // bursts begin.
        var explosion = ExplosionTemplateOverride ?? level!.LevelResources.levelBossDeathExplosion;
        AudioManager.Play("level_explosion_boss_death");
        while (true)
        {
            explosion.Create(GetRandomPoint());
            flash?.Flash();
            BrimbleLevelCamera.Current?.Shake(ShakeAmount, ShakeTime);
            // The flag is read anew for each wait, so a running loop changes its rhythm without a
            // restart.
            yield return BrimbleTime.WaitForSeconds(this, isSteady ? STEADY_DELAY : Chance.Float(MIN_DELAY, MAX_DELAY));
        }
    }
}
