using System.Numerics;

namespace Stage;

/// <summary>A chain of lines without an inside.</summary>
public sealed class EdgeCollider : Collider
{
    /// <summary>To be set again after a change in the array, which may stay the same one.</summary>
    [field: Authored]
    public Vector2[] Points
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = [];

    private protected override (int Length, int Stride) Pieces => (2, 1);

    private protected override void Outline(List<Vector2> points)
    {
        if (Points.Length > 1)
            points.AddRange(Points);
    }
}
