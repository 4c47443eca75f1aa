/*
 * Swaps a sprite's picture and feels, point by point, whether the object can be hit just where the
 * picture has solid pixels.
 */
namespace Game.Tests;

public sealed class PolygonColliderUpdaterTests : StageTest
{
    [Fact]
    public void CanBeTouchedWhereItsPictureIs()
    {
        var (slope, dot) = (Picture("slope", "X...", "XX..", "XXX.", "XXXX"), Picture("dot", "....", "....", "...X", "...."));
        var renderer = new SpriteRenderer { Sprite = slope };
        // The circle would cover all sixteen points, so an empty point in the result shows that it
        // no longer answers.
        World.Add(new SceneObject("Cliff") { renderer, new PolygonColliderUpdater(), new CircleCollider { Radius = 50 } });

        Assert.Equal("X...XX..XXX.XXXX", Feel());
        renderer.Sprite = dot;
        Assert.Equal("...........X....", Feel());
        renderer.Sprite = slope;
        Assert.Equal("X...XX..XXX.XXXX", Feel());
        // The circle and one more: three pictures have not piled up three shapes.
        Assert.Equal(2, renderer.GetAll<Collider>().Count());
    }

    private static Sprite Picture(string name, params string[] rows) =>
        new(name, 4, 4, [.. string.Concat(rows).Select(static pixel => pixel == 'X' ? Color.White : default)]);

    private static string Feel()
    {
        World.Advance();
        // Rays of no length probe single points, row by row from the top left: i = 5 gives (-0.2,
        // 0.8), the second pixel of the second row.
        return string.Concat(Enumerable.Range(0, 16).Select(static i =>
            Queries.RayCast(new(i % 4 - 1.2f, 1.8f - i / 4), Vector2.UnitX, 0).Collider is null ? '.' : 'X'));
    }
}
