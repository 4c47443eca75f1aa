namespace Game.Tests;

[PlaysLong]
public sealed class TourTests
{
    /// <summary>As players meet them: each scene is built on another thread while the one before plays on.</summary>
    [Fact]
    public void EverySceneIsBuiltWhileAnotherPlays()
    {
        using var play = new Performance(Casting.Of(Repertoire.Scenes[0]));
        Scene.LoadsInBackground = true;
        foreach (var scene in Repertoire.Scenes.Skip(1))
        {
            var load = Scene.LoadInBackground(scene);
            Assert.True(play.PlayUntil(() => load.IsDone || TakesItsTime()), scene);
        }
        Assert.Empty(play.Errors);

        // An empty world plays minutes in no time, and a busy machine would still be building.
        static bool TakesItsTime()
        {
            Thread.Sleep(1);
            return false;
        }
    }
}
