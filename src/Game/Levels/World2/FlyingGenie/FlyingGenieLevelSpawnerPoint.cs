namespace Game;

/// <summary>A nib that goes round the hat, and shows where its next drop will fly.</summary>
public sealed class FlyingGenieLevelSpawnerPoint : AbstractPausableComponent
{
    public Effect effect = null!;
    public BasicProjectile projectile = null!;
    public Transform root = null!;

    public void Shoot(float speed)
    {
        effect.Create(root.Position);
        projectile.Create(root.Position2D, transform.Angle - 90, speed);
    }
}
