/*
 * Checks steering helpers at the points where a plain formula would pass its goal or divide by
 * zero.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class SteeringTests
{
    [Fact]
    public void NothingOvershootsOrBecomesNaN()
    {
        // Two equal points have no direction; dividing by their distance of 0 would give NaN.
        Assert.Equal(Vector2.Zero, Vector2.One.DirectionTo(Vector2.One));
        Assert.Equal(Vector2.One, Vector2.One.MoveTowards(Vector2.One, 0));
        Assert.Equal(new(3, 4), Vector2.Zero.MoveTowards(new(3, 4), 6));
        Assert.Equal(new(3, 4), Vector2.Zero.MoveTowards(new(6, 8), 5));
        Assert.Equal((355, 10), (MathUtils.TurnTowards(350, 10, 5), MathUtils.TurnTowards(350, 10, 30)));
        Assert.Equal([100, 150, 200], MathUtils.Fan(100, 200, 3));
        // A fan of one has no gaps to share out and takes the middle.
        Assert.Equal([150], MathUtils.Fan(100, 200, 1));
        Assert.Equal([10, 130, 250], MathUtils.Ring(3, 10));
    }
}
