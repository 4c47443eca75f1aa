/*
 * Runs endless scrolling through many frames and checks the edges of the drawn sprites. The strip
 * test sends three scrolling components through the same checks, for a row of tiles that must join
 * up; the spawner test looks at separate props that come in on one side and are removed on the
 * other. Both sort the renderers by left edge first, so that each can be compared with its right
 * neighbour.
 */
namespace Game.Tests;

public sealed class ScrollingTests : StageTest
{
    private const int Tile = 1000;

    private static readonly Sprite Wide = new("Wide", Tile, 1, new Color[Tile]), Prop = new("Prop", 80, 1, new Color[80]);

    [Theory]
    [InlineData("sprite", false, 1)]
    [InlineData("sprite", true, 2)]
    [InlineData("animated", false, 1)]
    [InlineData("animated", true, 2)]
    [InlineData("object", false, 1)]
    public void AStripSlidesForEverWithoutGapOrOverlap(string kind, bool toTheRight, float scale)
    {
        var look = new SpriteRenderer { Sprite = Wide };
        var strip = World.Add(kind switch
        {
            "sprite" => new("Strip", scale: scale) { look, new ScrollingSprite { speed = 600, count = 2, negativeDirection = toTheRight } },
            "animated" => new("Strip", scale: scale)
            {
                look, new ScrollingAnimatedSprite { speed = 600, count = 2, negativeDirection = toTheRight },
            },
            _ => new SceneObject("Strip") { new ScrollingSceneObject { speed = 600, size = Tile }, new SceneObject("Tile") { look } },
        });
        // A speed of 600 is 10 units a frame, so six frames make 60 whatever the scale; the
        // tolerance of 11 forgives one frame more or less.
        Frames(6);
        Assert.Equal(toTheRight ? 60 : -60, strip.Transform.Position.X, 11f);

        // 500 frames cover 5000 units, which is five widths of an unscaled tile and two and a half
        // of one at scale 2, so the strip has to wrap on the way.
        for (var frame = 0; frame < 500; frame++)
        {
            Frames(1);
            var tiles = World.FindAll<SpriteRenderer>().Select(tile => tile.Bounds).OrderBy(tile => tile.MinX).ToList();
            Assert.True(tiles[0].MinX < -480 && tiles[^1].MaxX > 480);
            Assert.All(tiles.Zip(tiles.Skip(1)), pair => Assert.Equal(pair.First.MaxX, pair.Second.MinX, 0.01f));
        }
    }

    [Fact]
    public void ASpawnerBeginsWithAFullStageTakesTurnsAndClearsUp()
    {
        // A fixed seed makes the spawner's random choices the same in every run.
        Chance.Seed(1);
        Place(new ScrollingSpriteSpawner
        {
            speed = 600, spriteTemplates = [new(Prop, 5, SpriteLayer.Background), new(Prop, 1, SpriteLayer.Foreground)],
        });
        // The frames pass in the loop's step, so the first look comes before them and demands a
        // stage that is already full.
        for (var look = 0; look < 3; look++, Frames(300))
        {
            var props = World.FindAll<SpriteRenderer>().OrderBy(prop => prop.Bounds.MinX).ToList();
            // An upper and a lower limit at each end: the props must reach past the view, yet none
            // may linger far beyond it.
            Assert.InRange(props[0].Bounds.MaxX, -1300, -800);
            Assert.InRange(props[^1].Bounds.MinX, 800, 1300);
            Assert.All(props.Zip(props.Skip(1)), pair =>
            {
                // The two templates differ in layer, so unequal neighbours show that they
                // alternate.
                Assert.NotEqual(pair.First.SortingLayer, pair.Second.SortingLayer);
                Assert.True(pair.Second.Bounds.MinX - pair.First.Bounds.MaxX > 39);
            });
        }
    }
}
