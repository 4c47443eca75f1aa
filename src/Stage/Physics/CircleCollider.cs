using System.Numerics;

namespace Stage;

/// <summary>Stays a circle under an uneven scale, which counts with its larger side.</summary>
public sealed class CircleCollider : Collider
{
    [field: Authored]
    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = 0.5f;

    private protected override float OutlineRadius => Radius;

    private protected override void Outline(List<Vector2> points)
    {
        if (Radius > 0)
            points.Add(Vector2.Zero);
    }
}
