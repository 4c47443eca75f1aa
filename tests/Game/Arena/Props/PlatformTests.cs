/*
 * Puts platforms, a pit and a shadow into the arena and checks how they treat whoever is on or
 * above them. The platform tests share Board, which returns only when the player has become a
 * child of the platform's transform; from then on the player's position follows the platform. The
 * other two tests build their own object and read the result from the player's health or the
 * shadow's renderer.
 */
namespace Game.Tests;

public sealed class PlatformTests : ArenaTest
{
    [Fact]
    public void AMovingPlatformCarriesItsRiderThereAndBackAndStandsInThePause()
    {
        var start = One.transform.Position.X;
        var platform = Board(new LevelMovingPlatform { end = new(300, 0), time = 2 });
        // The rider's distance from the platform at boarding, which must still hold after the 300
        // units of travel.
        var foothold = One.transform.Position.X - platform.Position.X;

        PauseManager.Pause();
        Frames(1);
        var paused = platform.Position;
        Frames(30);
        Assert.Equal(paused, platform.Position);
        PauseManager.Unpause();

        Until(() => platform.Position.X == start + 300);
        Assert.Equal(start + 300 + foothold, One.transform.Position.X, 0.1f);
        // At 60 frames a second the two-second way back takes 120 frames, so the range leaves
        // about 60 more before the platform is home again.
        Assert.InRange(Until(() => platform.Position.X == start), 178, 185);
    }

    [Fact]
    public void ASaggingPlatformStaysDownUnderWhoeverHopsOnIt()
    {
        var sag = new PlatformingLevelPlatformSag();
        var platform = Board(sag);
        Frames(30);
        // The board is 10 high and its top lies 5 above its centre, so the rider's Y less 5 must
        // equal the platform's -30.
        Assert.Equal((-30, -30), (platform.Position.Y, MathF.Round(One.transform.Position.Y - 5)));

        // Leaving and returning within three frames plays a hop, which must not let the platform
        // rise for good.
        sag.OnPlayerExit(One.transform);
        Frames(3);
        sag.AddChild(One.transform);
        Frames(60);
        Assert.Equal(-30, platform.Position.Y);

        // Walking right takes the rider off the board, and 40 frames are enough for the platform
        // to climb back to exactly 0.
        Hold("Right", 60);
        Frames(40);
        Assert.Equal(0, platform.Position.Y);
    }

    [Fact]
    public void APitThrowsUpAtThePriceOfOneHeart()
    {
        var hearts = One.stats.Health;
        World.Add(new SceneObject("Pit", y: Ground - 50) { new LevelPit { ExtraOffset = 60 } });
        Until(() => Feet > 150);
        Assert.Equal(hearts - 1, One.stats.Health);
    }

    /// <summary>
    /// A null picture means that the renderer is switched off: at 260 there is no shadow, not the
    /// third sprite.
    /// </summary>
    [Theory]
    [InlineData(20, 0)]
    [InlineData(125, 1)]
    [InlineData(260, null)]
    public void AShadowShrinksWithTheHeight(float height, int? picture)
    {
        // Three separate objects are made from one drawing, so that IndexOf can tell which of them
        // is shown.
        Sprite[] sprites = [.. Enumerable.Range(0, 3).Select(_ => new Sprite("Player/Shared/Art/shadow.svg"))];
        World.Add(new SceneObject("Kite", 300, Ground + height) { new LevelCharacterShadow { shadowSprites = sprites } });
        Frames(2);
        var shadow = World.FindByName("Kite_Shadow")!.Get<SpriteRenderer>()!;
        Assert.Equal(picture, shadow.Enabled ? Array.IndexOf(sprites, shadow.Sprite) : null);
    }

    private static Transform Board(LevelPlatform platform)
    {
        var board = new BoxCollider { Size = new(500, 10), IsTrigger = true };
        World.Add(new SceneObject("Platform", One.transform.Position.X) { platform, board });
        Hold("Space", 20);
        Until(() => One.transform.Parent == platform.transform);
        return platform.transform;
    }
}
