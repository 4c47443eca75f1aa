/*
 * Tests SceneLoader's path from one scene to the next: cover the screen, swap scenes, uncover it.
 * The constructor registers small Rooms under the names of real scenes, one with music and one
 * that fails to build. Tests start a load, then either wait in Arrive until CurrentlyLoading is
 * false or step a few frames to look at the middle. The loader's events and AudioManager's volume
 * are static, so handlers are removed where they would outlive a test.
 */
using static Game.SceneLoader;

namespace Game.Tests;

public sealed class SceneLoaderTests : StageTest
{
    private readonly LogListener log = new();
    private readonly Sound tune = new("tune", () => new float[Mixer.Rate]);

    /// <summary>
    /// The exception is thrown only when the room's objects are asked for, so scene_win can be
    /// registered but not built. scene_shop is left out on purpose of the second failing case.
    /// </summary>
    public SceneLoaderTests() => Scene.Add(
        new Room("scene_title"),
        new Room("scene_slot_select"),
        new Room("scene_level_slime", () => new("Band") { new AudioManagerComponent { bgmSources = { new(tune) } } }),
        new Room("scene_win", () => throw new InvalidDataException("no paper")));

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
        LoadScene(scene, Transition.Fade, Transition.Fade);
        OnLoaderCompleteEvent += () => complete++;
        // A load during a load is refused with a warning and doesn't change the destination.
        LoadLevel(Levels.Slime, Transition.Fade);
        Assert.Contains("Warning: Already loading!", log.Lines);
        Arrive();
        Assert.Equal((expected, 1, errors), (Scene.Active, complete, log.Lines.Count(line => line.StartsWith("Error"))));

        LoadScene("scene_title", Transition.Iris, Transition.Iris);
        Arrive();
        // The handler was never removed, yet the count stays at 1: subscribers of
        // OnLoaderCompleteEvent last for one load.
        Assert.Equal(1, complete);
    }

    [Fact]
    public void EachLoadShowsItsOwnIconAndNoOther()
    {
        // Brimble_Head comes last, after other icons have been shown, so one that wasn't put away
        // would make a second active child.
        foreach (var icon in Enum.GetValues<Icon>().Skip(1).Append(Icon.Brimble_Head))
        {
            LoadScene(Scenes.scene_title, Transition.Fade, Transition.Fade, icon);
            var corner = World.Find<SceneLoader>()!.icon!;
            Until(() => corner.Alpha > 0);
            var shown = Assert.Single(corner.Transform.Children, child => child.SceneObject.Active);
            // Random may pick any icon, so only the number shown is checked, not the name.
            Assert.True(icon == Icon.Random || shown.SceneObject.Name == icon.ToString());
            Arrive();
        }
        Assert.All(log.Lines, line => Assert.StartsWith("Information", line));
    }

    /// <summary>
    /// The times are screen covered, uncovering begun and uncovering done. With Fade, 0.4 s to
    /// cover, 0.6 s of waiting and 0.4 s to uncover give 0.4, 1.0 and 1.4.
    /// </summary>
    [Theory]
    [InlineData(Transition.Fade, Transition.Fade, Icon.Hourglass, "0.4 1.0 1.4")]
    [InlineData(Transition.Iris, Transition.Iris, Icon.None, "0.6 1.3 1.9")]
    public void ScreenIsCoveredAndUncoveredInTime(Transition start, Transition end, Icon icon, string expected)
    {
        var begin = Clock.Time;
        List<float> times = [];
        Action note = () => times.Add(Clock.Time - begin);
        FadeHandler noteStart = _ => note();
        OnFadeInEndEvent += note;
        OnFadeOutStartEvent += noteStart;
        OnFadeOutEndEvent += note;
        LoadScene(Scenes.scene_title, start, end, icon);
        // Pausing the game must not hold up the transition.
        PauseManager.Pause();
        Arrive();
        OnFadeInEndEvent -= note;
        OnFadeOutStartEvent -= noteStart;
        OnFadeOutEndEvent -= note;
        Assert.Equal(expected, string.Join(' ', times.Select(time => FormattableString.Invariant($"{time:0.0}"))));
    }

    [Fact]
    public void TheVeryFirstIrisStartsWideOpen()
    {
        LoadScene(Scenes.scene_title, Transition.Iris, Transition.Iris);
        Frames(1);
        // The tolerance leaves room for what the iris closes in its first frame.
        Assert.Equal(2, World.Find<SceneLoader>()!.fader!.Opening, 0.1f);
    }

    [Fact]
    public void MusicLeavesWithItsSceneAndTheNextBeginsWhenItIsSeen()
    {
        AudioManager.bgmOptionsVolume = -7;
        LoadScene(Scenes.scene_slot_select, Transition.Fade, Transition.Fade);
        Frames(30);
        Assert.Equal(-7, AudioManager.bgmOptionsVolume);
        Arrive();

        LoadLevel(Levels.Slime, Transition.Fade);
        Frames(12);
        // After 12 frames the fade is halfway from -7 to -80: (-7 - 80) / 2 = -43.5.
        Assert.Equal(-43.5f, AudioManager.bgmOptionsVolume, 3f);
        Frames(30);
        var music = World.Find<AudioManagerComponent>()!.bgmSources[0];
        // The new scene's music already exists here but stays silent while the screen is covered;
        // it starts, at the old volume, by the end of the load.
        Assert.Equal((-80, false), (AudioManager.bgmOptionsVolume, music.isPlaying()));
        Arrive();
        Assert.Equal((-7, true), (AudioManager.bgmOptionsVolume, music.isPlaying()));

        TransitionOut();
        // A volume set after TransitionOut has to last: no fade left over from the load may
        // overwrite it.
        AudioManager.bgmOptionsVolume = -20;
        Frames(60);
        Assert.Equal(-20, AudioManager.bgmOptionsVolume);
    }

    [Fact]
    public void RetryIsQuicker()
    {
        SetCurrentLevel(Levels.Slime);
        // The handler comes off right after ReloadLevel, so it checks a fade that starts within
        // that call.
        FadeHandler take = seconds => Assert.Equal(0.25f, seconds);
        OnFadeInStartEvent += take;
        ReloadLevel();
        OnFadeInStartEvent -= take;
        Assert.Equal((0.4f, Transition.Iris), (properties.transitionStartTime, properties.transitionEnd));
        Arrive();
        Assert.Equal("scene_level_slime", Scene.Active);
    }

    private static void Arrive() => Until(static () => !CurrentlyLoading);

    private sealed class Room(string name, Func<SceneObject>? build = null) : Scene(name)
    {
        protected override IEnumerable<SceneObject> Objects()
        {
            // Runs on each load, so a room gets new objects every time; without a builder it holds
            // one empty object.
            yield return build?.Invoke() ?? new("Room");
        }
    }
}
