/*
 * Checks the bounds of the pieces that Scenery lays out, once for tiles in a row and once for
 * scattered props. Both tests read the bounds from the renderers of the layer's children, so they
 * judge what is drawn and not the positions asked for.
 */
namespace Game.Tests;

public sealed class SceneryTests : StageTest
{
    private const string Art = "Levels/World1/Slime/Art/";

    [Theory]
    [InlineData(0)]
    [InlineData(0.6f)]
    [InlineData(1)]
    [InlineData(-0.4f)]
    public void TilesFillThePictureFromOneEndOfTheStageToTheOther(float distance)
    {
        var layer = Scenery.Tiles([Art + "far.svg", Art + "middle.svg", Art + "ground.svg"], 0, (-3000, 17_000), distance: distance);

        var tiles = layer.Transform.Children.Select(static tile => tile.SceneObject.Get<SpriteRenderer>()!.Bounds).ToArray();

        Assert.All(tiles.Zip(tiles.Skip(1)), static pair => Assert.Equal(pair.First.MaxX, pair.Second.MinX, 0.01f));
        // The layer is shifted by distance times a place 640 inside the stage's end. At distance 1
        // that is -2360, so the first tile must begin at -640 or further left; at -0.4 it is +944,
        // so it must begin at -3944 or further left.
        Assert.True(tiles[0].MinX + (-3000 + 640) * distance <= -3000);
        Assert.True(tiles[^1].MaxX + (17_000 - 640) * distance >= 17_000);
    }

    [Fact]
    public void ScatteredPiecesStandOnTheirFeetAndTheSameAtEveryTry()
    {
        var pieces = Scatter();

        // A stretch of 2000 with a piece every 100 gives 20.
        Assert.Equal(20, pieces.Length);
        Assert.All(pieces, static piece => Assert.InRange(piece.MinY, -210, -190));
        // A second call must give equal bounds, so the scatter may not depend on a random state
        // that moves on between calls.
        Assert.Equal(pieces, Scatter());

        static Rect[] Scatter() =>
        [
            .. Scenery.Scatter(Art + "mote.svg", "fluff flake speck", 0, (0, 2000), every: 100, feet: (-210, -190))
                .Transform.Children.Select(static piece => piece.SceneObject.Get<SpriteRenderer>()!.Bounds),
        ];
    }
}
