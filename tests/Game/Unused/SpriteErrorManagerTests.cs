/*
 * Shows a picture for one frame beside an error sprite and checks by name which of the two is
 * seen.
 */
namespace Game.Tests;

public sealed class SpriteErrorManagerTests : StageTest
{
    /// <summary>
    /// At the same chance of 101 walk is replaced but run is not, since the only twin on offer is
    /// walk_error.
    /// </summary>
    [Theory]
    [InlineData("walk", 101, "walk_error")]
    [InlineData("walk", 1, "walk")]
    [InlineData("run", 101, "run")]
    public void SpoilsThePicturesItHasTwinsOf(string shown, int chance, string seen)
    {
        World.Add(new SceneObject("Camera") { new Camera() });
        var renderer = new SpriteRenderer { Sprite = Picture(shown) };
        World.Add(new SceneObject("Film") { renderer, new SpriteErrorManager { errors = [new() { sprite = Picture("walk_error"), chance = chance }] } });
        World.Advance();
        Assert.Equal(seen, renderer.Sprite.Name);
    }

    private static Sprite Picture(string name) => new(name, 1, 1, [Color.White]);
}
