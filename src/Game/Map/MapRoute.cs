namespace Game;

/// <summary>Feels its way over the running map as a walker would: in eight directions, round whatever is solid, and over ladders.</summary>
public static class MapRoute
{
    private const float Stride = 0.2f;

    // A little slimmer than a walker, who may stand right against a wall
    private const float Radius = MapPlayerController.Radius - 0.01f;
    private const int Solid = 1 << (int)Layers.Default;

    private static readonly (int X, int Y)[] Directions = [(1, 0), (0, 1), (-1, 0), (0, -1), (1, 1), (-1, 1), (-1, -1), (1, -1)];

    /// <summary>The places on the way, the goal last; none if there is no way.</summary>
    public static List<Waypoint>? Find(Vector2 from, Vector2 to)
    {
        var page = Map.Current!.cameraProperties.Page;
        var ladders = World.FindAll<MapLadder>();
        var reached = new Dictionary<(int, int), Waypoint>();
        var open = new PriorityQueue<Waypoint, float>([(new Waypoint(from, null, false), 0)]);
        while (open.TryDequeue(out var here, out _))
        {
            if (Sees(here.Place, to))
                return Retrace(new(to, here, false));
            foreach (var (x, y) in Directions)
                Try(here.Place + new Vector2(x, y) * Stride, here, byLadder: false);
            foreach (var ladder in ladders)
            {
                if (Sees(here.Place, ladder.Foot))
                    Try(ladder.Head, new(ladder.Foot, here, false), byLadder: true);
                if (Sees(here.Place, ladder.Head))
                    Try(ladder.Foot, new(ladder.Head, here, false), byLadder: true);
            }
        }

        return null;

        void Try(Vector2 place, Waypoint before, bool byLadder)
        {
            var cell = ((int)MathF.Round((place.X - from.X) / Stride), (int)MathF.Round((place.Y - from.Y) / Stride));
            if (reached.ContainsKey(cell) || !page.Contains(place) || !(byLadder || Sees(before.Place, place)))
                return;
            open.Enqueue(reached[cell] = new(place, before, byLadder), Vector2.Distance(place, to));
        }
    }

    /// <summary>Nothing solid is on the straight way.</summary>
    public static bool IsOpen(Vector2 from, Vector2 to) =>
        Queries.CircleCast(from, Radius, to - from, Vector2.Distance(from, to), Solid).Collider is null;

    private static bool Sees(Vector2 from, Vector2 to) => Vector2.Distance(from, to) < 2 * Stride && IsOpen(from, to);

    private static List<Waypoint> Retrace(Waypoint last)
    {
        var way = new List<Waypoint>();
        for (var point = last; point.Before is not null; point = point.Before)
            way.Add(point);
        way.Reverse();
        return way;
    }

    /// <param name="ByLadder">It is reached by climbing.</param>
    public sealed record Waypoint(Vector2 Place, Waypoint? Before, bool ByLadder);
}
