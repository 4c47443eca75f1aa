/*
 * Checks that colliders follow the turn, scale and place of their objects, and that rays meet the
 * shape and not just its bounds. Bounds are read straight after a transform changes, with no step
 * of the world between, so they must not be stale. Rays need the collider to be in the world,
 * while bounds do not.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class ColliderTests : WorldTest
{
    public static TheoryData<string, Collider, Vector3, Vector3, Rect> Placements => new()
    {
        { "as it is", Box(), default, Vector3.One, new(10, -5, 30, 5) },
        { "mirrored by its scale", Box(), default, new(-1, 1, 1), new(-30, -5, -10, 5) },
        { "turned about y", Box(), new(0, 180, 0), Vector3.One, new(-30, -5, -10, 5) },
        { "turned about x", new BoxCollider { Offset = new(0, 20), Size = new(20, 10) }, new(180, 0, 0), Vector3.One, new(-10, -25, 10, -15) },
        { "stood on its head", Box(), new(0, 0, 180), new(2, 1, 1), new(-60, -5, -20, 5) },
        { "on its side", Box(), new(0, 0, 90), Vector3.One, new(-5, 10, 5, 30) },
        { "a circle under an uneven scale", new CircleCollider { Radius = 2, Offset = new(1, 0) }, default, new(3, -1, 1), new(-3, -6, 9, 6) },
        { "an edge", new EdgeCollider { Points = [new(0, 0), new(4, 1)] }, default, new(1, 2, 1), new(0, 0, 4, 2) },
    };

    [Theory]
    [MemberData(nameof(Placements))]
    public void StandsWhereItsObjectStands(string what, Collider collider, Vector3 turn, Vector3 scale, Rect bounds)
    {
        var owner = new SceneObject("Owner") { collider };
        var parent = new SceneObject("Parent", x: 100) { owner };
        owner.Transform.LocalEulerAngles = turn;
        owner.Transform.LocalScale = scale;
        Assert.True(bounds.Moved(new(100, 0)) == collider.Bounds, $"{what}: {collider.Bounds}");

        // Moving the parent after the bounds were read once shows that they follow a change
        // further up the tree.
        parent.Transform.Position = new(0, 7, 0);
        Assert.Equal(bounds.Moved(new(0, 7)), collider.Bounds);
    }

    [Theory]
    [InlineData("a bay", 5, 8, false)]
    [InlineData("its left arm", 1, 8, true)]
    [InlineData("its right arm", 9, 8, true)]
    [InlineData("its foot", 5, 1, true)]
    public void PolygonKeepsItsBay(string what, float x, float y, bool isInside)
    {
        Vector2[] cup = [new(0, 0), new(10, 0), new(10, 10), new(8, 10), new(8, 2), new(2, 2), new(2, 10), new(0, 10)];
        // The outline is tried in both directions, as points may be given either way round.
        foreach (var outline in new[] { cup, [.. cup.Reverse()] })
        {
            World.Add(new SceneObject("Cup") { new PolygonCollider { Points = outline } });
            // The nearest side is at least 1 away and the ray is 0.1 long, so a hit can only mean
            // that it starts inside.
            Assert.True(isInside == Queries.RayCast(new(x, y), Vector2.UnitX, 0.1f).Collider is not null, what);
            // Otherwise the first cup would still be there to answer for the second.
            World.Reset();
        }
    }

    [Fact]
    public void NothingLeftToTouchIsNotTouched()
    {
        var box = new BoxCollider { Size = new(10, 10) };
        var owner = World.Add(new SceneObject("Card") { box });
        Assert.NotNull(Queries.RayCast(Vector2.Zero, Vector2.UnitX, 1).Collider);

        // Seen edge-on the box has no width left. The turn and then the scale are undone before
        // the next case, so each one is tested alone.
        owner.Transform.EulerAngles = new(0, 90, 0);
        Assert.Null(Queries.RayCast(Vector2.Zero, Vector2.UnitX, 1).Collider);
        owner.Transform.EulerAngles = default;
        owner.Transform.LocalScale = new(0, 0, 1);
        Assert.Null(Queries.RayCast(Vector2.Zero, Vector2.UnitX, 1).Collider);
        owner.Transform.LocalScale = Vector3.One;
        box.Size = new(10, 0);
        Assert.Null(Queries.RayCast(Vector2.Zero, Vector2.UnitX, 1).Collider);
    }

    /// <summary>
    /// Covers 10 to 30 across, off the origin, so that a turn or a mirroring shows in its bounds.
    /// </summary>
    private static BoxCollider Box() => new() { Offset = new(20, 0), Size = new(20, 10) };
}
