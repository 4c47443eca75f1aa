namespace Game;

/// <summary>A sun or a moon of the ring. It hurts only once it is solid.</summary>
public sealed class VizePalaceRabbitLevelOrb : AbstractProjectile
{
    public void SetAsGold(bool gold) => animator!.SetTrigger(gold ? "Gold" : "Blue");

    public void SetAlpha(float alpha)
    {
        Get<Renderer>()!.Color = Color.White.WithAlpha(MathF.Min(1, alpha));
        IsSolid = alpha >= 1;
    }

    public void FlyOff(Vector2 velocity)
    {
        IsSolid = false;
        FlyOn(velocity);
    }
}
