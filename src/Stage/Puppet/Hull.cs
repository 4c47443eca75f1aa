using System.Numerics;

namespace Stage;

internal static class Hull
{
    /// <summary>
    /// Lays a rubber band around the points and adds its corners, against the clock; the points get sorted. A line has no hull.
    /// </summary>
    public static void Wrap(List<Vector2> points, List<Vector2> corners)
    {
        points.Sort(static (a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        for (var i = 0; i < points.Count; i++)
            Go(points[i], 0);
        var lower = corners.Count;
        for (var i = points.Count - 2; i >= 0; i--)
            Go(points[i], lower - 1);
        if (corners.Count > 0)
            corners.RemoveAt(corners.Count - 1);
        if (corners.Count < 3)
            corners.Clear();

        void Go(Vector2 to, int first)
        {
            while (corners.Count > first + 1 && IsLeft(corners[^2], corners[^1], to) is false)
                corners.RemoveAt(corners.Count - 1);
            corners.Add(to);
        }
    }

    private static bool IsLeft(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X) > 0;
}
