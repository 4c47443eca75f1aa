/*
 * Lays the camera's matrix on the canvas, so that shapes can be drawn where they are in the level,
 * and strokes the announced places and then the colliders in view. Draw asks ColorsOf what a
 * collider is and calls Outline once for each colour; one without a colour stays invisible.
 */
using Game;
using Game.Tests;
using SkiaSharp;

namespace Tools;

/// <summary>The outlines of what hurts and what can be hurt, over a picture.</summary>
internal static class Boxes
{
    public static void Draw(SKCanvas canvas, Hints hints)
    {
        if (Camera.Main is not { } camera || Level.Current is null)
            return;
        var screen = canvas.DeviceClipBounds;
        var toPixels = camera.WorldToPixels(new(screen.Width, screen.Height));
        // The size of a picture's pixel in the level's units. Line widths are scaled by the matrix
        // too, so they are given as multiples of this.
        var pixel = camera.Bounds.Width / screen.Width;
        using var pen = new SKPaint { IsStroke = true, IsAntialias = true };
        canvas.Save();
        // SKMatrix wants its values row by row for column vectors, the other way round from
        // toPixels, hence M11, M21, M31 first.
        canvas.Concat(new SKMatrix(toPixels.M11, toPixels.M21, toPixels.M31, toPixels.M12, toPixels.M22, toPixels.M32, 0, 0, 1));
        (pen.Color, pen.StrokeWidth) = (SKColors.Yellow, 1.5f * pixel);
        foreach (var place in hints.Announced())
            canvas.DrawRect(place.MinX, place.MinY, place.Width, place.Height, pen);

        // What is several things at once gets a thin line on a thick one.
        foreach (var collider in Queries.Colliders)
        {
            if (!collider.Bounds.Overlaps(camera.Bounds))
                continue;
            var colors = ColorsOf(collider, hints).ToList();
            // Of two colours the first is 4 pixels wide and the second 1.5, so the wide one has to
            // come first to stay visible on both sides.
            for (var i = 0; i < colors.Count; i++)
            {
                (pen.Color, pen.StrokeWidth) = (colors[i], (1.5f + 2.5f * (colors.Count - 1 - i)) * pixel);
                Outline(canvas, collider, pen);
            }
        }
        canvas.Restore();
    }

    /// <summary>
    /// The order of the checks decides which colour lies on top: the last one is the thinnest.
    /// </summary>
    private static IEnumerable<SKColor> ColorsOf(Collider collider, Hints hints)
    {
        var thing = collider.SceneObject;
        if ((Layers)thing.Layer is Layers.Bounds_Ground or Layers.Bounds_Walls or Layers.Bounds_Ceiling)
            yield return SKColors.DodgerBlue;
        if (hints.Hurts(collider))
            yield return SKColors.Red;
        if (Hazards.Pink(thing) is not null)
            yield return SKColors.Magenta;
        if (Hazards.Receiver(thing) is not null || thing.Get<PlayerDamageReceiver>() is not null)
            yield return SKColors.Lime;
    }

    private static void Outline(SKCanvas canvas, Collider collider, SKPaint pen)
    {
        for (var index = 0; index < collider.PieceCount; index++)
        {
            var piece = collider.Piece(index);
            for (var i = 0; i < piece.Points.Length; i++)
            {
                // The remainder leads from the last point back to the first and closes the shape.
                var (a, b) = (piece.Points[i], piece.Points[(i + 1) % piece.Points.Length]);
                if (piece.Radius > 0)
                    canvas.DrawCircle(a.X, a.Y, piece.Radius, pen);
                canvas.DrawLine(a.X, a.Y, b.X, b.Y, pen);
            }
        }
    }
}
