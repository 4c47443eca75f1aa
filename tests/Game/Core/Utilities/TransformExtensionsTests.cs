/*
 * Checks the moving and turning helpers on a bird at (1, 2, 3), turned by 90 degrees; xUnit builds
 * the class anew for each test, so they do not disturb each other.
 */
namespace Game.Tests;

public class TransformExtensionsTests
{
    private readonly Transform transform = new SceneObject("Bird", x: 1, y: 2, z: 3, angle: 90).Transform;

    [Fact]
    public void WhatIsNotGivenStays()
    {
        transform.SetPosition(y: 5);
        transform.AddPosition(x: 10);
        transform.AddScale();
        Assert.Equal((new Vector3(11, 5, 3), Vector3.One), (transform.Position, transform.LocalScale));
    }

    [Fact]
    public void ForwardIsWhereThePictureLooks()
    {
        // At 90 degrees the picture looks up, so Y goes from 2 to 12; MoveForward goes along Z,
        // from 3 to 7.
        transform.MoveForward2D(10);
        transform.MoveForward(4);
        Assert.True(Vector3.Distance(new(1, 12, 7), transform.Position) < 1e-4f, $"{transform.Position}");
    }

    [Theory]
    [InlineData(1, -9, 270)]
    [InlineData(-7, 2, 180)]
    [InlineData(1, 2, 0)]
    public void ItTurnsItsFaceToATarget(float x, float y, float angle)
    {
        // The 99 in Z must not tilt it. A target at its own place gives 0, not the 90 it had.
        transform.LookAt2D(new Vector3(x, y, 99));
        Assert.Equal(new Vector3(0, 0, angle), transform.EulerAngles);
    }
}
