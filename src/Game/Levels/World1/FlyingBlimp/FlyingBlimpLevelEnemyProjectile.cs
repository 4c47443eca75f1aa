namespace Game;

/// <summary>A button, with a little fluff behind it.</summary>
public sealed class FlyingBlimpLevelEnemyProjectile : BasicProjectile
{
    private const float PuffsPerSecond = 5;

    public Effect FX = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        EveryTick(PuffsPerSecond, _ => FX.Create(transform.Position));
    }
}
