using System.Numerics;

namespace Stage;

/// <summary>Any outline that does not cross itself, in either direction.</summary>
public sealed class PolygonCollider : Collider
{
    private bool isConvex;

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

    private protected override (int Length, int Stride) Pieces => isConvex ? base.Pieces : (3, 3);

    private protected override void Outline(List<Vector2> points)
    {
        isConvex = Triangles.IsConvex(Points);
        if (!isConvex)
            Triangles.Cut(Points, points);
        else if (Points.Length > 2)
            points.AddRange(Points);
    }
}
