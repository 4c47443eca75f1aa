/*
 * Puts the middle of a 4 by 4 black shade a given distance from a walker and checks, after three
 * frames, that its red rises from 0 there to 1 at a distance of 1.5.
 */
namespace Game.Tests;

public sealed class ChangeLightingZoneTests : MapTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1.5f, 1)]
    public void AWalkerIsDarkestInTheMiddleOfTheShade(float away, float light)
    {
        Visit();
        World.Add(new SceneObject("Shade", Brimble.Position.X + away, Brimble.Position.Y, layer: MapZone.Layer)
        {
            new ChangeLightingZone { _minTint = Color.Black }, new BoxCollider { Size = new(4, 4), IsTrigger = true },
        });
        Frames(3);
        Assert.Equal(light, Brimble.animationController.renderer.Color.R, 0.01f);
    }
}
