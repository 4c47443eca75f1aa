using System.Numerics;

namespace Stage;

/// <summary>A string pulled tight around what a sprite shows: simple enough to be touched in every step.</summary>
internal static class Silhouette
{
    private const float PixelsAcross = 64;

    public static Vector2[] Of(Sprite sprite)
    {
        var (_, picture, patch, shadow, _) = sprite.Rasterise(PixelsAcross / MathF.Max(sprite.Size.X, sprite.Size.Y));
        var pixels = picture.Pixels;
        var corners = new List<Vector2>();
        for (var i = 0; i < pixels.Length; i++)
        {
            var (x, y) = (i % picture.Width, i / picture.Width);

            // Around its area the edges are drawn once more, for the neighbours on the page.
            if (pixels[i].Alpha > 127 && patch.Area.Contains(patch.PlaceOf(new(x + 0.5f, y + 0.5f))))
                corners.AddRange([new(x, y), new(x + 1, y), new(x, y + 1), new(x + 1, y + 1)]);
        }
        picture.Dispose();
        shadow?.Dispose();
        var outline = new List<Vector2>();
        Hull.Wrap(corners, outline);
        return [.. outline.Select(patch.PlaceOf)];
    }
}
