namespace Game;

/// <summary>A drop of beet juice. It ends when its middle is in the ground.</summary>
public sealed class VeggiesLevelBeetBabyBullet : BasicProjectile
{
    protected override void Move()
    {
        base.Move();
        if (transform.Position.Y < Level.Current!.Ground)
            Die();
    }
}
