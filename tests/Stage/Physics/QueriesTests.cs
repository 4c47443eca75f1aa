/*
 * Checks casts and overlaps against colliders in a world, without running a frame between a change
 * and the question. Add places a trigger box around a given centre, and the expected distances
 * follow from the box edges and the half size of the shape that is cast.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class QueriesTests : WorldTest
{
    private const int Ground = 20;

    [Theory]
    [InlineData(1)]
    [InlineData(0.01f)]
    public void FeetArePutExactlyOnTheFloor(float scale)
    {
        // An arena's floor is a long box that stands on its head below the ground line.
        var floor = Add("Floor", 0, (-310 - 200) * scale, new(10000 * scale, 400 * scale), Ground, 180);
        // The floor's top is at -510 + 200 = -310 and the cast box reaches 0.5 below its centre,
        // so it travels 309.5, all times scale.
        var hit = Queries.BoxCast(new(120.3f * scale, 0), new(50 * scale, scale), -Vector2.UnitY, 1000 * scale, 1 << Ground);
        Assert.Same(floor, hit.Collider);
        // Compared without tolerance, unlike the lines below: feet must stand on the very number
        // that the bounds give.
        Assert.Equal(floor.Bounds.MaxY, hit.Point.Y);
        Assert.Equal(-310 * scale, hit.Point.Y, 1e-4 * scale);
        Assert.Equal(120.3f * scale, hit.Point.X, 1e-3 * scale);
        Assert.Equal(309.5f * scale, hit.Distance, 1e-3 * scale);
    }

    [Fact]
    public void AllHitsComeNearestFirstAndEachColliderOnce()
    {
        Add("Low", 0, -200, new(100, 10), Ground);
        Add("High", 30, -100, new(100, 10), Ground);
        Add("Other layer", 0, -50, new(100, 10), 19);
        Add("Off", 0, -60, new(100, 10), Ground).Enabled = false;
        Add("Around the start", 0, 0, new(100, 10), Ground);
        var cup = World.Add(new SceneObject("Cup", y: -150, layer: Ground)
        {
            new PolygonCollider { Points = [new(-20, 0), new(20, 0), new(20, 10), new(0, 2), new(-20, 10)] },
        });

        var hits = new Hit[10];
        // The direction is three long, yet distances stay in world units: High's top is at -95,
        // less half the box's height gives 94.5. Both rims of the hollow cup are met at -140, but
        // it is listed once.
        var count = Queries.BoxCastAll(Vector2.Zero, new(50, 1), new(0, -3), 1000, hits, 1 << Ground);
        Assert.Equal(["Around the start", "High", "Cup", "Low"], hits.Take(count).Select(hit => hit.Collider!.Name));
        Assert.Equal([0, 94.5f, 139.5f, 194.5f], hits.Take(count).Select(hit => hit.Distance));
        Assert.Equal([0, -95, -140, -195], hits.Take(count).Select(hit => hit.Point.Y));

        // More colliders lie on the ray than the span has room for, so the nearest two must be
        // kept. Without a mask the other layer counts too.
        Assert.Equal(2, Queries.RayCastAll(Vector2.Zero, -Vector2.UnitY, 1000, hits.AsSpan(0, 2)));
        Assert.Equal(["Around the start", "Other layer"], hits.Take(2).Select(hit => hit.Collider!.Name));
        Assert.Null(Queries.CircleCast(new(300, 0), 5, -Vector2.UnitY, 1000).Collider);
    }

    [Fact]
    public void MovedAndReshapedCollidersCountAtOnce()
    {
        var box = Add("Box", 0, 0, new(10, 10), 0);
        var other = Add("Other", 100, 0, new(10, 10), 0);
        Assert.False(box.Touches(other));

        // The right edge is now at 96, past Other's left edge at 95. Size 7 draws it back to 94.5,
        // and the offset of 5 moves it on to 99.5.
        box.Transform.Position = new(91, 0, 0);
        Assert.True(box.Touches(other));
        box.Size = new(7, 7);
        Assert.False(box.Touches(other));
        box.Offset = new(5, 0);
        Assert.True(box.Touches(other));
        // The ray ends at x = 103: it meets Other's side at 105 and doesn't get as far as Box.
        Assert.Same(other, Queries.RayCast(new(200, 0), -Vector2.UnitX, 97).Collider);
        other.SceneObject.Active = false;
        Assert.Null(Queries.RayCast(new(200, 0), -Vector2.UnitX, 97).Collider);
    }

    private static BoxCollider Add(string name, float x, float y, Vector2 size, int layer, float angle = 0)
    {
        var box = new BoxCollider { Size = size, IsTrigger = true };
        World.Add(new SceneObject(name, x, y, angle: angle, layer: layer) { box });
        return box;
    }
}
