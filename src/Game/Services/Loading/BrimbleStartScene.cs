namespace Game;

/// <summary>Starts the game from an empty stage, so that the window has its first picture at once, and goes on to the title.</summary>
public sealed class BrimbleStartScene : AbstractSceneComponent
{
    protected override void WhenCreated() => Brimble.Init(lightInit: true);

    protected override void WhenStarted() => StartRoutine(start_cr());

    private static IEnumerator<Wait> start_cr()
    {
        yield return Wait.Frame;
        var title = Scene.LoadInBackground(1);
        while (!title.HasFailed)
            yield return Wait.Frame;
        MainLoop.GiveUp();
    }
}

public sealed class StartScene() : Scene(nameof(Scenes.scene_start))
{
    protected override IEnumerable<SceneObject> Objects()
    {
        // This is built while the window opens, so it is the time to begin what comes right after.
        Brimble.Prepare();
        SceneLoader.Prepare();
        yield return new("Start") { new BrimbleStartScene() };
    }
}
