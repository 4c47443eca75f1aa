namespace Game;

/// <summary>The crown of a hat, open above and below, that crosses the shop with pins out of both ends. Only they hurt.</summary>
public sealed class BeeLevelQueenBlackHole : AbstractProjectile
{
    public BasicProjectile childTemplate = null!;

    public void Init(LevelProperties.Bee.BlackHole tuning)
    {
        HurtsOnTouch = false;
        if (tuning.damageable)
            SceneObject.Add(new Body { Kinematic = true });
        var velocity = transform.Position.X < 0 ? tuning.speed : -tuning.speed;
        FlyOn(new(velocity, 0));
        Every(tuning.childDelay, () => Shoot(tuning.childSpeed));
    }

    private void Shoot(float speed)
    {
        childTemplate.Create(transform.Position2D, 90, speed);
        childTemplate.Create(transform.Position2D, -90, speed).animator!.Play("Reverse");
    }
}
