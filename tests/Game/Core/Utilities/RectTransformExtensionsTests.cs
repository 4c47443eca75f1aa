/*
 * Checks that Copy makes one rectangle lie exactly where another does, under a different parent.
 */
namespace Game.Tests;

public sealed class RectTransformExtensionsTests : StageTest
{
    [Fact]
    public void CopyTakesThePlaceOfItsTarget()
    {
        // The target sits inside an outer rectangle, scaled and turned, and the other differs in
        // place, size and anchor, so the equalities below can only come from Copy.
        var target = new RectTransform(10, 20, 100, 50, Anchor.TopRight, scale: 2, angle: 30);
        var other = new RectTransform(7, 7, 7, 7, Anchor.Left);
        World.Add(new SceneObject("outer", rect: new(5, 5, 400, 300)) { new SceneObject("target", target) });
        World.Add(new SceneObject("other", other));

        other.Copy(target);

        Assert.Equal(target.Rect, other.Rect);
        Assert.Equal(target.LocalToWorld, other.LocalToWorld);
        Assert.Equal(new Vector2(10, 20), other.AnchoredPosition);
    }
}
