/*
 * Tests the domino room's belt, balls, spikes and coloured tiles apart from the fight. Quiet
 * starts the room and stops the level's own routines, after which a test spawns balls, adds a tile
 * or calls a colour by hand. The belt keeps running all the same, and several tests depend on
 * that.
 */
using static Game.VizePalaceDominoLevelBouncyBall;

namespace Game.Tests;

public sealed class VizePalaceDominoTests : RoomTests<VizePalaceDominoHints>
{
    private static VizePalaceDominoLevelDomino Domino => World.Find<VizePalaceDominoLevelDomino>()!;

    [Fact]
    public void TheBeltCarriesOffWhoeverJoinsLate()
    {
        using var play = Quiet();
        play.Play(4);
        play.CallTolvar();
        // Waiting for the unpaused state keeps the newcomer from being fetched and moved during a
        // pause.
        Assert.True(play.PlayUntil(static () => PauseManager.state == PauseManager.State.Unpaused, 12));
        play.Play(1);
        var late = PlayerManager.GetPlayer(PlayerId.PlayerTwo)!.transform;
        late.SetPosition(x: 200);
        // From 200 to beyond -400 in 4 seconds takes a drift of at least 150 a second to the left.
        Assert.True(play.PlayUntil(() => late.Position.X < -400, 4));
    }

    [Fact]
    public void FastPipsStayBetweenFloorAndCeilingAndEndOnTheSaw()
    {
        using var play = Quiet(Level.Mode.Hard);
        for (var pip = 0; pip < 11; pip++)
        {
            Domino.SpawnBall();
            // PlayUntil gives false when its condition never comes true, so this wait checks for
            // strays all the while.
            Assert.False(play.PlayUntil(Strays, 0.45f));
        }
        Assert.False(play.PlayUntil(Strays, 7));
        Assert.Null(World.Find<VizePalaceDominoLevelBouncyBall>());

        static bool Strays() => World.FindAll<VizePalaceDominoLevelBouncyBall>()
            .Any(static ball => ball.transform.Position is { Y: < -305 or > 385 } or { X: < -600 });
    }

    [Fact]
    public void TheBeltHasNoGapAndItsWaxIsHarmlessBeforeTheSaw()
    {
        using var play = Quiet();
        // Sixty looks a quarter of a second apart cover 15 seconds of belt. At each look some tile
        // must lie within 60 of the left, middle and right marks.
        for (var look = 0; look < 60; look++)
        {
            play.Play(0.25f);
            var tiles = World.FindAll<VizePalaceDominoLevelRandomTile>().Select(static tile => tile.transform.Position.X).ToList();
            Assert.All([-640, 0, 640], x => Assert.Contains(tiles, tile => MathF.Abs(tile - x) < 60));
            Assert.All(
                World.FindAll<VizePalaceDominoLevelRandomSpike>().Where(static spike => MathF.Abs(spike.transform.Position.X + 410) > 10),
                static spike => Assert.Equal(spike.transform.Position.X > -410, spike.hurts));
        }
    }

    [Fact]
    public void ALooseTileShowsItsSpikeOnlyWhileItsColourIsCalled()
    {
        using var play = Quiet();
        var tile = VizePalaceDominoScene.LooseTile().CopyAt(new(500, -280));
        tile.SetColour(VizePalaceDominoLevelFloor.ParseColour('R'), LevelProperties.VizePalaceDomino.GetMode(Level.Mode.Normal));
        tile.InitTile();
        // The tile joins the floor's list so that CheckTiles reaches it along with the others.
        Domino.floor.tiles.Add(tile);
        foreach (var called in new[] { Colour.green, Colour.red, Colour.blue })
        {
            Domino.floor.CheckTiles(called);
            // The collider gets 0.4 seconds to follow the call before it is read: off for green,
            // on for red, off again for blue.
            play.Play(0.4f);
            Assert.Equal(called == Colour.red, tile.Get<Collider>()!.Enabled);
        }
        Assert.True(play.PlayUntil(() => !tile.isActivated, 5));
    }

    /// <summary>
    /// Stops the level's routines once it has started; objects with behaviour of their own go on.
    /// The caller disposes of the performance.
    /// </summary>
    private static Performance Quiet(Level.Mode mode = Level.Mode.Normal)
    {
        var play = Begin(Casting with { IsIdle = true, Mode = mode });
        Assert.True(play.PlayUntil(static () => Level.Current!.Started, 6));
        Level.Current!.StopAllRoutines();
        return play;
    }
}
