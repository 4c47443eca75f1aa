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
        return [.. Tighten(corners).Select(patch.PlaceOf)];
    }

    /// <summary>Up one side and down the other, without the corners that lie further in.</summary>
    private static List<Vector2> Tighten(List<Vector2> corners)
    {
        var outline = new List<Vector2>();
        corners.Sort(static (a, b) => a.Y != b.Y ? a.Y.CompareTo(b.Y) : a.X.CompareTo(b.X));
        for (var side = 0; side < 2 && corners.Count > 0; side++, corners.Reverse())
        {
            var start = outline.Count;
            foreach (var corner in corners)
            {
                while (outline.Count > start + 1 && Triangles.Turn(outline[^2], outline[^1], corner) <= 0)
                    outline.RemoveAt(outline.Count - 1);
                outline.Add(corner);
            }
            outline.RemoveAt(outline.Count - 1);
        }
        return outline;
    }
}
