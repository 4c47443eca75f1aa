namespace Game;

/// <summary>A postage stamp with wings. They come in strips, and the last of each is pink.</summary>
public sealed class FlyingBirdLevelEnemy : BasicDamagableProjectile
{
    private const float GoneX = -740;

    protected override void WhenDead() => PlayHere("level_flying_bird_smallbird_death");

    protected override void OnParryDie() => Die();

    protected override void Move()
    {
        base.Move();
        if (transform.Position.X < GoneX)
            Die();
    }
}
