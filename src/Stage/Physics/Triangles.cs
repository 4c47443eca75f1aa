/*
 * Tells whether an outline is convex, and cuts one that is not into triangles. Both rest on Turn,
 * whose sign gives the side to which a corner bends. Cut works on a copy that runs to the left and
 * appends three points for each triangle, without clearing the list it is given.
 */
using System.Numerics;

namespace Stage;

/// <summary>Cuts outlines with bays into triangles, ear by ear.</summary>
internal static class Triangles
{
    public static bool IsConvex(ReadOnlySpan<Vector2> outline)
    {
        var turn = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            var corner = Turn(outline[i], outline[(i + 1) % outline.Length], outline[(i + 2) % outline.Length]);
            if (corner * turn < 0)
                return false;
            // Straight corners don't count, so each bend is compared with the last real one. Fewer
            // than three points never bend and pass as convex.
            if (corner != 0)
                turn = corner;
        }
        return true;
    }

    public static void Cut(ReadOnlySpan<Vector2> outline, List<Vector2> triangles)
    {
        var rest = new List<Vector2>(outline.Length);
        rest.AddRange(outline);
        // IsEar takes a right turn for a bay, so the copy has to turn left as a whole.
        if (Area(outline) < 0)
            rest.Reverse();

        while (rest.Count > 2)
        {
            var ear = 0;
            while (ear < rest.Count && !IsEar(rest, ear))
                ear++;

            // An outline that crosses itself runs out of ears; the rest of it is cut as it comes.
            ear %= rest.Count;
            var (before, tip, after) = Corner(rest, ear);
            // A flat corner gives no triangle, but its tip still goes, so the loop always ends.
            if (Turn(before, tip, after) != 0)
                triangles.AddRange([before, tip, after]);
            rest.RemoveAt(ear);
        }
    }

    private static bool IsEar(List<Vector2> outline, int index)
    {
        var (before, tip, after) = Corner(outline, index);
        if (Turn(before, tip, after) < 0)
            return false;
        // Points on the rim count as inside. Those at the same place as a corner are passed over,
        // by position and not by index.
        foreach (var point in outline)
            if (point != before && point != tip && point != after
                && Turn(before, tip, point) >= 0 && Turn(tip, after, point) >= 0 && Turn(after, before, point) >= 0)
                return false;
        return true;
    }

    private static (Vector2 Before, Vector2 Tip, Vector2 After) Corner(List<Vector2> outline, int index) =>
        (outline[(index + outline.Count - 1) % outline.Count], outline[index], outline[(index + 1) % outline.Count]);

    /// <summary>
    /// Twice the signed area, as a fan from the first point: the unit square gives 2 when it runs
    /// to the left, -2 to the right.
    /// </summary>
    private static float Area(ReadOnlySpan<Vector2> outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
            area += Turn(outline[0], outline[i], outline[(i + 1) % outline.Length]);
        return area;
    }

    /// <summary>Positive for a turn to the left.</summary>
    public static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - b.Y) - (b.Y - a.Y) * (c.X - b.X);
}
