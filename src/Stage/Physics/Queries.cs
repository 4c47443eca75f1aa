/*
 * Sweeps a box, a circle or a point through the colliders that are switched on. Each public cast
 * builds a Convex and hands it to the private Cast, which sorts out colliders by layer and path,
 * lets the rest compute their own sweep, and keeps the caller's buffer in order of distance. Casts
 * that return one hit take the same way with a buffer of one, laid over a local.
 */
using System.Numerics;

namespace Stage;

/// <summary>
/// Looks into the world of colliders, triggers too, as it stands at this moment. Directions may have any length. The queries with a
/// buffer fill it with the nearest hits, each collider once, and return how many there are.
/// </summary>
public static class Queries
{
    public const int EveryLayer = ~0;

    /// <summary>All that are switched on.</summary>
    public static ReadOnlySpan<Collider> Colliders => Contacts.Colliders;

    public static Hit BoxCast(Vector2 origin, Vector2 size, Vector2 direction, float distance, int layers = EveryLayer)
    {
        Hit nearest = default;
        BoxCastAll(origin, size, direction, distance, new Span<Hit>(ref nearest), layers);
        return nearest;
    }

    public static int BoxCastAll(Vector2 origin, Vector2 size, Vector2 direction, float distance, Span<Hit> hits, int layers = EveryLayer)
    {
        var box = Rect.Around(origin, size);
        return Cast(new([box.Min, new(box.MaxX, box.MinY), box.Max, new(box.MinX, box.MaxY)]), origin, direction, distance, hits, layers);
    }

    public static Hit RayCast(Vector2 origin, Vector2 direction, float distance, int layers = EveryLayer)
    {
        Hit nearest = default;
        RayCastAll(origin, direction, distance, new Span<Hit>(ref nearest), layers);
        return nearest;
    }

    public static int RayCastAll(Vector2 origin, Vector2 direction, float distance, Span<Hit> hits, int layers = EveryLayer) =>
        Cast(new([origin]), origin, direction, distance, hits, layers);

    public static Hit CircleCast(Vector2 origin, float radius, Vector2 direction, float distance, int layers = EveryLayer)
    {
        Hit nearest = default;
        Cast(new([origin], radius), origin, direction, distance, new Span<Hit>(ref nearest), layers);
        return nearest;
    }

    private static int Cast(Convex mover, Vector2 origin, Vector2 direction, float distance, Span<Hit> hits, int layers)
    {
        // Normalizing a zero vector would give NaN. Left at zero, the path is the start alone, and
        // the cast tells what the shape overlaps where it stands.
        if (direction != Vector2.Zero)
            direction = Vector2.Normalize(direction);
        var start = mover.Bounds;
        var path = start.Union(start.Moved(direction * distance));
        var isRay = mover is { Points.Length: 1, Radius: 0 };
        var count = 0;
        foreach (var collider in Contacts.Colliders)
        {
            if ((layers & 1 << collider.SceneObject.Layer) == 0 || !path.Overlaps(collider.Reach)
                || !collider.Stops(mover, direction, distance, isRay, out var sweep))
                continue;

            // Walks back past farther hits; at equal distance the one found earlier stays in
            // front.
            var at = count;
            while (at > 0 && hits[at - 1].Distance > sweep.Distance)
                at--;
            // The buffer is full of nearer hits, or has no room at all.
            if (at == hits.Length)
                continue;
            // Counting first makes the copy leave out the last hit of a full buffer. With room for
            // three, distances 1, 4, 6 and a new 2, at is 1: only the 4 moves up, over the 6,
            // which leaves 1, 2, 4.
            count = Math.Min(count + 1, hits.Length);
            hits[at..(count - 1)].CopyTo(hits[(at + 1)..]);
            hits[at] = new(collider, sweep.StartedInside ? origin : sweep.Point, sweep.Distance);
        }
        return count;
    }
}
