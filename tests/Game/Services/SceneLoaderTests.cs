/*
 * Drives scene loads frame by frame and checks that each ends in a scene, even if the wanted one
 * fails. The constructor registers three rooms, of which `scene_win` throws while its objects are
 * built, and `scene_shop` is left unregistered. Both failures must lead to the title with one
 * error logged.
 */
namespace Game.Tests;

public sealed class SceneLoaderTests : StageTest
{
    private readonly LogListener log = new();

    public SceneLoaderTests() => Scene.Add(
        new Room("scene_title"), new Room("scene_level_slime"), new Room("scene_win", () => throw new InvalidDataException("no paper")));

    public override void Dispose()
    {
        log.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(Scenes.scene_level_slime, "scene_level_slime", 0)]
    [InlineData(Scenes.scene_win, "scene_title", 1)] // It can't be built.
    [InlineData(Scenes.scene_shop, "scene_title", 1)] // There is none.
    public void EveryLoadLeadsSomewhere(Scenes scene, string expected, int errors)
    {
        var complete = 0;
        SceneLoader.LoadScene(scene, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade);
        SceneLoader.OnLoaderCompleteEvent += () => complete++;
        // Comes while the first load still runs, so it may only log the warning; `complete` must
        // end at 1, not 2.
        SceneLoader.LoadLevel(Levels.Slime, SceneLoader.Transition.Fade);
        Assert.Contains("Warning: Already loading!", log.Lines);
        // The limit of 300 frames makes a load that hangs fail the test instead of blocking it.
        for (var frame = 0; SceneLoader.CurrentlyLoading && frame < 300; frame++)
            World.Advance();
        Assert.Equal((expected, 1, errors), (Scene.Active, complete, log.Lines.Count(line => line.StartsWith("Error"))));
    }

    private sealed class Room(string name, Action? build = null) : Scene(name)
    {
        protected override IEnumerable<SceneObject> Objects()
        {
            build?.Invoke();
            yield return new("Room");
        }
    }
}
