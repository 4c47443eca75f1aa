using System.Numerics;

namespace Stage;

/// <summary>
/// A collider that has the shape of what the puppet on its object, below or above shows of a part: it squashes, strikes and vanishes with
/// it.
/// </summary>
public sealed class PartCollider : Collider
{
    private readonly List<Vector2> shape = [];

    [Authored]
    private string part = "";

    private Puppet? puppet;

    public PartCollider() { }

    public PartCollider(string part) => this.part = part;

    /// <summary>How much of the part it covers; less than all of it forgives those who only brush against it.</summary>
    [field: Authored]
    public float Share { get; init; } = 1;

    /// <summary>The puppet took another pose.</summary>
    internal void Follow() => Reshape();

    private protected override void Outline(List<Vector2> points)
    {
        if (!puppet.IsAlive)
        {
            puppet = SceneObject.GetInChildren<Puppet>(inactiveToo: true) ?? Transform.FindAbove<Puppet>();
            puppet?.Colliders.Add(this);
        }
        shape.Clear();
        puppet?.Trace(part, shape);
        Hull.Wrap(shape, points);
        var middle = Vector2.Zero;
        foreach (var point in points)
            middle += point / points.Count;
        for (var i = 0; i < points.Count; i++)
        {
            var point = Vector2.Lerp(middle, points[i], Share);
            if (puppet!.Transform == Transform)
            {
                points[i] = point;
                continue;
            }
            var here = Transform.FromWorld(puppet.Transform.ToWorld(new(point, 0)));
            points[i] = new(here.X, here.Y);
        }
    }
}
