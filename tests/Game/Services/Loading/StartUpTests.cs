/*
 * Tests how the game comes up: from its first scenes to the title, and with a single Brimble core.
 * Playbill.Post provides the scenes; each test then loads one or adds an object, lets frames pass
 * and looks at what is active.
 */
namespace Game.Tests;

public sealed class StartUpTests : StageTest
{
    public StartUpTests() => Playbill.Post();

    /// <summary>
    /// scene_start needs only the first 4 frames. The splash takes 1.5 s more with a key and 8 s
    /// more when left alone.
    /// </summary>
    [Theory]
    [InlineData("scene_start", KeyCode.None, 0)]
    [InlineData("scene_splash", KeyCode.Enter, 1.5f)]
    [InlineData("scene_splash", KeyCode.None, 8)]
    public void EveryWayLeadsToTheTitleWithOneCore(string first, KeyCode key, float seconds)
    {
        Scene.Load(first);
        Frames(4);
        if (key != KeyCode.None)
            Input.Keyboard.Tap(key);
        Frames((int)(seconds * BrimbleStatics.FPS));
        Assert.Equal("scene_title", Scene.Active);
        Assert.Same(Brimble.Current, Assert.Single(World.FindAll<Brimble>()));
        Assert.Equal(0, Log.ErrorCount);
    }

    /// <summary>
    /// The key falls at different moments of the title, and one more second passes before counting,
    /// so a second start would be noticed.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(3.45f)] // The sign is fading.
    [InlineData(5)]
    public void TheTitlesMusicBeginsOnceWheneverAKeyIsPressed(float seconds)
    {
        var begun = 0;
        AudioManager.OnBGMPlayListManualHandler note = _ => begun++;
        AudioManager.OnPlayManualBGM += note;
        Scene.Load(nameof(Scenes.scene_title));
        Frames((int)(seconds * BrimbleStatics.FPS));
        Input.Keyboard.Tap(KeyCode.A);
        Frames(BrimbleStatics.FPS);
        AudioManager.OnPlayManualBGM -= note;
        Assert.Equal(1, begun);
    }

    [Fact]
    public void SceneStartedByItselfHasItsPlayers()
    {
        PlayerManager.Seat(2);
        Assert.True(PlayerManager.Multiplayer);
        World.Add(new SceneObject("Stray") { new LoadFirstScene() });
        Frames(2);
        Assert.Equal("scene_start", Scene.Active);
    }

    [Fact]
    public void SecondCoreGivesWay()
    {
        Brimble.Init();
        var core = Brimble.Current;
        // A hand-made copy plays the second core. It must remove itself within a frame and leave
        // the first, along with the prompt's static Instance, in place.
        Resources.Load<SceneObject>(Brimble.PATH)!.Copy();
        Frames(1);
        Assert.Same(core, Assert.Single(World.FindAll<Brimble>()));
        Assert.NotNull(ControllerDisconnectedPrompt.Instance);
    }
}
