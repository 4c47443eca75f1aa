namespace Game;

/// <summary>Feels its way over the running map as a walker would: in eight directions, round whatever is solid, and over ladders.</summary>
public static class MapRoute
{
    /// <summary>A little slimmer than a walker, who may stand right against a wall.</summary>
    public const float Radius = MapPlayerController.Radius - 0.01f;

    private const float Stride = 0.2f;
    private const int Solid = 1 << (int)Layers.Default;

    private static readonly (int X, int Y)[] Directions = [(1, 0), (0, 1), (-1, 0), (0, -1), (1, 1), (-1, 1), (-1, -1), (1, -1)];

    /// <summary>The places on the way, the goal last; none if there is no way.</summary>
    public static List<Waypoint>? Find(Vector2 from, Vector2 to)
    {
        var page = Map.Current!.cameraProperties.Page;
        var ladders = World.FindAll<MapLadder>();
        var reached = new HashSet<(int, int)>();
        var open = new PriorityQueue<(Waypoint, int, int), float>([((new(from, null, false), 0, 0), 0)]);
        while (open.TryDequeue(out var next, out _))
        {
            var (here, column, row) = next;
            if (Sees(here.Place, to))
                return Retrace(new(to, here, false));
            foreach (var (x, y) in Directions)
                Try(here.Place + new Vector2(x, y) * Stride, column + x, row + y, here, byLadder: false);
            foreach (var ladder in ladders)
            {
                Climb(ladder.Foot, ladder.Head, here);
                Climb(ladder.Head, ladder.Foot, here);
            }
        }

        return null;

        void Climb(Vector2 end, Vector2 otherEnd, Waypoint before)
        {
            var cell = Vector2.Round((otherEnd - from) / Stride);
            if (Sees(before.Place, end))
                Try(otherEnd, (int)cell.X, (int)cell.Y, new(end, before, false), byLadder: true);
        }

        // Cells are counted, not measured: beyond a ladder places may lie between two, and would share one.
        void Try(Vector2 place, int column, int row, Waypoint before, bool byLadder)
        {
            if (reached.Contains((column, row)) || !page.Contains(place) || !(byLadder || Sees(before.Place, place)))
                return;
            reached.Add((column, row));
            open.Enqueue((new(place, before, byLadder), column, row), Vector2.Distance(place, to));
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
