/*
 * Checks how two components set the drawing order of a picture on the same object.
 */
namespace Game.Tests;

public sealed class SortingOrderTests : StageTest
{
    private readonly SpriteRenderer picture = new();

    /// <summary>
    /// The fraction is cut off towards zero: rounding down would turn -2.9 into -3.
    /// </summary>
    [Theory]
    [InlineData(2.9f, 2)]
    [InlineData(-2.9f, -2)]
    public void AnimationsMovePicturesByWholeSteps(float animated, int order)
    {
        World.Add(new SceneObject("Card") { picture, new AnimatableSortingOrder { sortingLayer = animated } });
        Frames(1);
        Assert.Equal(order, picture.Order);
    }

    /// <summary>
    /// Each digit is the order expected after one more frame, so a delay of 0 takes a step every
    /// frame.
    /// </summary>
    [Theory]
    [InlineData(2, "00112")]
    [InlineData(0, "12345")]
    public void APicturePassesItsNeighbours(int frameDelay, string orders)
    {
        World.Add(new SceneObject("Card") { picture, new SpriteOrderChanger { frameDelay = frameDelay } });
        foreach (var order in orders)
        {
            Frames(1);
            Assert.Equal(order - '0', picture.Order);
        }
    }
}
