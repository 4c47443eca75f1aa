/*
 * Adds to the general level tests what holds for rooms of the palace: the fallback to Normal, and
 * the state that a victory leaves for the board. Concrete rooms inherit the tests and supply only
 * their hints.
 */
using Run = Game.VizePalaceMainLevelGameInfo;

namespace Game.Tests;

/// <summary>What a room of the palace must stand besides all that a level must.</summary>
public abstract class RoomTests<THints> : LevelTests<THints>
    where THints : RoomHints, new()
{
    [Fact]
    public void DifficultyWithoutTuningIsPlayedAsNormal()
    {
        // A room whose Modes name all difficulties has nothing left here, and passes without
        // playing.
        foreach (var mode in Enum.GetValues<Level.Mode>().Except(new THints().Modes))
        {
            using var play = Begin(Casting with { Mode = mode });
            play.Play(5);
            Assert.Equal(Level.Mode.Normal, Level.Current!.mode);
            Assert.Empty(play.Complaints);
        }
    }

    /// <summary>
    /// Compares the scenery's place at the moment of loading with its place 0.1 seconds later. It
    /// takes a function because the scenery doesn't exist before the scene; if nothing is loaded,
    /// first stays null and the assertion fails.
    /// </summary>
    protected void AssertPlacedOnLoading(Func<Transform> scenery)
    {
        System.Numerics.Vector3? first = null;
        using var play = new Performance(Casting with { IsIdle = true });
        Scene.Loaded += _ => first = scenery().Position;
        play.Play(0.1f);
        Assert.Equal(scenery().Position, first);
    }

    protected override void AfterVictory(Performance play)
    {
        var stats = PlayerManager.GetPlayer(PlayerId.PlayerOne)!.stats;
        // The health must have been stored for the board by now; without stored stats this line
        // throws.
        Assert.Equal(stats.Health, Run.PLAYER_ONE_STATS!.HP);
        Assert.True(PlayerData.Data.CheckLevelCompleted(Level.Current!.CurrentLevel));
    }
}
