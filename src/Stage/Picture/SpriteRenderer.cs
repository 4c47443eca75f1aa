using System.Numerics;

namespace Stage;

/// <summary>Shows a sprite with its pivot where the object stands.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite;
    public bool FlipX;

    /// <summary>How dark a shadow it throws, if its sprite is cut from paper.</summary>
    public float Shadow = 1;

    protected internal override Rect LocalBounds
    {
        get
        {
            if (Sprite is null)
                return default;
            var (minX, minY, maxX, maxY) = Sprite.Bounds;
            if (FlipX)
                (minX, maxX) = (-maxX, -minX);
            return new(minX, minY, maxX, maxY);
        }
    }

    protected internal override void Draw(Batch batch, in Matrix3x2 placement)
    {
        if (Sprite is null)
            return;
        var flipped = FlipX ? Matrix3x2.CreateScale(-1, 1) * placement : placement;
        if (Shadow > 0 && Material.ThrowsShadow)
            batch.DrawShadow(Sprite, flipped, Shadow * Color.A);
        batch.Draw(Sprite, flipped, Color, Material);
    }
}
