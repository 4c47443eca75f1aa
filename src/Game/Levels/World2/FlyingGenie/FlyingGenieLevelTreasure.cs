namespace Game;

/// <summary>What comes out of the writing box: it rises from behind its front, and only then goes its own way.</summary>
public abstract class FlyingGenieLevelTreasure : AbstractProjectile
{
    /// <summary>Gems are aimed before they rise, and miss by as much.</summary>
    public float outOfChestY = 60;

    /// <summary>Rises a second.</summary>
    public float outOfChestSpeed = 2.5f;

    protected IEnumerator<Wait> rise_cr()
    {
        var look = Get<Renderer>()!;
        look.PutOn(SpriteLayer.Enemies, -1);
        yield return MoveTo(transform.Position2D.Set(y: transform.Position.Y + outOfChestY), outOfChestY * outOfChestSpeed);
        look.PutOn(SpriteLayer.Projectiles, 2);
    }

    protected Routine FlyAhead(float speed, Func<bool>? until = null) =>
        EveryStep(seconds => transform.MoveForward2D(speed * seconds), until);
}
