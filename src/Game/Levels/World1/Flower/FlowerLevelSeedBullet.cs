namespace Game;

/// <summary>A pip that hangs in the air until its turn, then goes for a player's feet, ever faster.</summary>
public sealed class FlowerLevelSeedBullet : AbstractProjectile
{
    private const float GoneBeyond = 100;

    public Effect puffTemplate = null!;

    private readonly PlayerTarget player = new();
    private LevelProperties.Flower.Bullets tuning = null!;

    public void OnBulletSeedStart(LevelProperties.Flower.Bullets tuning)
    {
        this.tuning = tuning;
        EndWithBoss(Die);
        Aim();
    }

    public void LaunchBullet() => StartRoutine(launch_bullet_cr(Level.Current!));

    // At the first graze a flat shot would end well short of the feet that it is meant for.
    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase)
    {
        if (dead || transform.Position.Y > Level.Current!.Ground)
            return;
        PlayHere("flower_bullet_seed_poof");
        Die();
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (!dead && hit.Get<FlowerLevelMiniFlowerSpawn>() is not null)
            Die();
    }

    private void Aim() => transform.Angle = transform.Position2D.AngleTo(player.Position);

    private IEnumerator<Wait> launch_bullet_cr(Level level)
    {
        Aim();
        puffTemplate.Create(transform.Position);
        PlayHere("flower_bullet_seed_launch");
        var (min, max) = tuning.speedMinMax;
        var timePassed = 0f;
        yield return EveryStep(until: IsGone, step: seconds =>
        {
            timePassed = MathF.Min(timePassed + seconds, tuning.acceleration);

            // The range is that of its first second: it goes on to more.
            transform.MoveForward2D((min + (max - min) * timePassed) * seconds);
        });
        Remove();

        bool IsGone() => transform.Position.X < level.Left - GoneBeyond || transform.Position.Y > level.Ceiling + GoneBeyond;
    }
}
