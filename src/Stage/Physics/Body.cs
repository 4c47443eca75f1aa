using System.Numerics;

namespace Stage;

/// <summary>
/// Makes one thing of the colliders on its object and below: they touch others, never each other. Without a body on at least one side
/// nobody hears of a contact. Its velocity moves the object, and unless it is kinematic it slides along whatever is solid.
/// </summary>
public sealed class Body : Component
{
    // A corner takes two turns; more only come up in wedges.
    private const int MostTurns = 6;

    private static readonly List<Collider> Own = [];

    public bool Kinematic;

    public Vector2 Velocity { get; set; }

    protected internal override void EachStep()
    {
        const float Step = Clock.Delta;
        if (Velocity == Vector2.Zero)
            return;
        if (Kinematic)
            Shift(Velocity * Step);
        else
            Slide(Velocity * Step);
    }

    private void Slide(Vector2 move)
    {
        Own.Clear();
        foreach (var collider in Contacts.Colliders)
            if (!collider.IsTrigger && collider.Body == this)
                Own.Add(collider);

        for (var turn = 0; turn < MostTurns && move != Vector2.Zero; turn++)
        {
            var length = move.Length();
            var direction = move / length;
            if (!FindWall(direction, length, out var wall))
            {
                Shift(move);
                return;
            }

            // What stood in the way from the beginning, like an edge that moved over the body, first pushes it out.
            Shift(direction * wall.Distance + (wall.StartedInside ? wall.Normal * wall.Depth : Vector2.Zero));
            move = Along(move - direction * wall.Distance, wall.Normal);
            Velocity = Along(Velocity, wall.Normal);
        }
    }

    private bool FindWall(Vector2 direction, float distance, out Sweep nearest)
    {
        nearest = default;
        var isFound = false;
        foreach (var own in Own)
        {
            var path = own.Reach.Union(own.Reach.Moved(direction * distance));
            foreach (var other in Contacts.Colliders)
            {
                if (other.IsTrigger || !path.Overlaps(other.Reach) || !LayerMatrix.Meet(own.SceneObject.Layer, other.SceneObject.Layer))
                    continue;

                // Walkers pass each other, or one player could shut the other in.
                if (other.Body is { Kinematic: false })
                    continue;
                for (var i = 0; i < own.PieceCount; i++)
                    if (other.Stops(own.Piece(i), direction, distance, false, out var sweep)
                        && (!isFound || sweep.Distance < nearest.Distance))
                    {
                        nearest = sweep;
                        isFound = true;
                    }
            }
        }
        return isFound;
    }

    private void Shift(Vector2 move) => Transform.Position += new Vector3(move, 0);

    private static Vector2 Along(Vector2 move, Vector2 normal) => move - normal * MathF.Min(0, Vector2.Dot(move, normal));
}
