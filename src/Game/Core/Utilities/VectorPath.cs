namespace Game;

/// <summary>A line through points, walked by the fraction of its length: tracks of cameras, platforms and walkers.</summary>
public sealed class VectorPath
{
    private readonly List<Node> nodes = [];

    public VectorPath()
        : this(new(-100, 0, 0), new(100, 0, 0))
    {
    }

    public VectorPath(params Vector3[] points) => Points = [.. points];

    public List<Vector3> Points { get; }

    /// <summary>It returns from the last point to the first.</summary>
    public bool Closed { get; set; }

    public float Distance
    {
        get
        {
            Calculate();
            return Length();
        }
    }

    private int Corners => Closed && Points.Count > 2 ? Points.Count + 1 : Points.Count;

    /// <summary>To be called after its points changed.</summary>
    public void Calculate()
    {
        nodes.Clear();
        var (walked, total) = (0f, Length());
        for (var i = 0; i < Corners; i++)
        {
            if (i > 0)
                walked += Vector3.Distance(Corner(i - 1), Corner(i));
            nodes.Add(new(Corner(i), total > 0 ? walked / total : 0));
        }
    }

    /// <param name="t">The fraction of the length, held between 0 and 1.</param>
    public Vector3 Lerp(float t)
    {
        Calculate();
        if (nodes.Count < 2)
            return nodes.Count == 0 ? Vector3.Zero : nodes[0].Position;
        var i = 0;
        while (i < nodes.Count - 2 && nodes[i + 1].Distance <= t)
            i++;
        var (from, to) = (nodes[i], nodes[i + 1]);
        var share = to.Distance > from.Distance ? (t - from.Distance) / (to.Distance - from.Distance) : 0;
        return Vector3.Lerp(from.Position, to.Position, Math.Clamp(share, 0, 1));
    }

    /// <summary>The point of the path with the same x or y as a place, whichever is nearer; the start where neither counts.</summary>
    public Vector2 GetClosestPoint(Vector2 originalPosition, Vector2 positionToCheck, bool moveX, bool moveY) =>
        Closest(originalPosition, positionToCheck, moveX, moveY).Point;

    public float GetClosestNormalizedPoint(Vector2 originalPosition, Vector2 positionToCheck, bool moveX, bool moveY)
    {
        if (nodes.Count == 0)
            Calculate();
        var (point, segment) = Closest(originalPosition, positionToCheck, moveX, moveY);
        if (segment < 0)
            return 0;
        var (from, to) = (nodes[segment], nodes[segment + 1]);
        var length = Vector2.Distance(from.Position.AsVector2(), to.Position.AsVector2());
        var share = length > 0 ? Vector2.Distance(from.Position.AsVector2(), point) / length : 0;
        return float.Lerp(from.Distance, to.Distance, Math.Clamp(share, 0, 1));
    }

    private Vector3 Corner(int i) => Points[i % Points.Count];

    private float Length()
    {
        var length = 0f;
        for (var i = 1; i < Corners; i++)
            length += Vector3.Distance(Corner(i - 1), Corner(i));
        return length;
    }

    // The way back to the start of a closed path takes no part. A segment square to the axis that counts offers one of its ends.
    private (Vector2 Point, int Segment) Closest(Vector2 start, Vector2 place, bool moveX, bool moveY)
    {
        var (best, nearest, segment) = (start, float.MaxValue, -1);
        for (var i = 0; i < Points.Count - 1; i++)
        {
            var from = Points[i].AsVector2();
            var way = Points[i + 1].AsVector2() - from;
            if (moveX)
                Try(i, from, way, (place.X - from.X) / way.X);
            if (moveY)
                Try(i, from, way, (place.Y - from.Y) / way.Y);
        }
        return (best, segment);

        void Try(int index, Vector2 from, Vector2 way, float share)
        {
            if (float.IsNaN(share))
                return;
            var candidate = from + way * Math.Clamp(share, 0, 1);
            var distance = Vector2.Distance(candidate, place);
            if (distance <= nearest)
                (best, nearest, segment) = (candidate, distance, index);
        }
    }

    private readonly record struct Node(Vector3 Position, float Distance);
}
