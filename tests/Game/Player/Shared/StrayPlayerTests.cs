/*
 * Checks that a player placed among a scene's own objects is removed with a logged warning, so
 * that only the one called PlayerOne is left once the level has started.
 */
namespace Game.Tests;

public sealed class StrayPlayerTests : ArenaTest
{
    [Fact]
    public void APlayerWhoStandsInTheSceneIsReportedAndLeaves()
    {
        // Listens before the scene loads, or the warning would be missed.
        using var log = new LogListener();
        Scene.Add(new Crowd());
        Scene.Load("crowd");
        Until(() => Scene.Active == "crowd" && Level.Current!.Started);

        Assert.Equal("PlayerOne", Assert.Single(World.FindAll<AbstractPlayerController>()).Name);
        Assert.Contains(log.Lines, static line => line.StartsWith("Warning: Remove Player from scene!", StringComparison.Ordinal));
    }

    private sealed class Crowd() : Scene("crowd")
    {
        protected override IEnumerable<SceneObject> Objects() =>
            [BrimbleLevelCamera.Template(), NewArena(), LevelPlayerController.Template().SceneObject];
    }
}
