/*
 * Plays the cutscenes from key presses to the scene that follows them. The constructor starts a
 * performance for two on the first map; `Open` then loads a cutscene, `ReadAll` or `Answer` turns
 * its pages, and `Arrive` waits for the next scene. That order matters: `ReadAll` stops once the
 * loader runs, and `Arrive` requires it to be running. Sounds are collected in `heard` through a
 * static event, and time is counted in frames, 60 to the second.
 */
using static Game.SceneLoader;

namespace Game.Tests;

/// <summary>Every chapter of the book, read with the keys.</summary>
public sealed class StoryTests : StageTest
{
    /// <summary>
    /// The order matters to the test of the contracts, which changes only the record of the last
    /// boss.
    /// </summary>
    private static readonly Levels[] Bosses = [.. Level.world1BossLevels, .. Level.world2BossLevels, .. Level.world3BossLevels];

    private readonly Performance play;
    private readonly List<string> heard = [];

    public StoryTests()
    {
        play = new(HandsOff.In(Scenes.scene_map_world_1, players: 2));
        Frames(2);
        // Subscribed after the first two frames, so what the map plays at its start is not
        // collected.
        AudioManager.OnPlayEvent += heard.Add;
    }

    private static string? Page => Cutscene.Current?.book.Open?.Name;

    private static bool ArrowShows => Cutscene.Current is PagedCutscene { arrowVisible: true };

    /// <summary>
    /// What is playing now: "own" for each of a band's sources, and the key for each tune of its
    /// playlist.
    /// </summary>
    private static string[] Tunes => [.. World.FindAll<AudioManagerComponent>().SelectMany(static band => band.bgmSources
        .Where(static tune => tune.isPlaying()).Select(static _ => "own")
        .Concat(band.bgmPlaylist.Where(static tune => tune.CheckIfPlaying()).Select(static tune => tune.key)))];

    public override void Dispose()
    {
        AudioManager.OnPlayEvent -= heard.Add;
        // Copied before the performance is disposed of, and asserted only at the end, so that a
        // complaint can't keep the stage from being cleared or the event from being released.
        string[] complaints = [.. play.Complaints];
        play.Dispose();
        base.Dispose();
        Assert.Empty(complaints);
    }

    [Fact]
    public void TheIntroHasElevenPagesWithTheirSoundsAndEndsInTheHouse()
    {
        Open(Scenes.scene_cutscene_intro);
        // The first arrow appears after about 7.8 seconds, or 468 frames.
        Assert.InRange(Until(static () => ArrowShows, 600) / 60f, 7.7f, 7.9f);
        var pages = ReadAll();
        Assert.Equal(11, pages.Select(static page => page.Name).Distinct().Count());
        Assert.Equal(
            [("IntroHost", "devil_laugh"), ("IntroStake", "vize_roll"), ("IntroRoll", "devil_slam"), ("IntroBargain", "devil_kick")],
            pages.Where(static page => page.Sound is not null));
        Arrive(Scenes.scene_level_house_zeduv_ovavev);
        Assert.Equal(Levels.House, CurrentLevel);
    }

    [Theory]
    [InlineData(Scenes.scene_cutscene_intro, Scenes.scene_level_house_zeduv_ovavev)]
    [InlineData(Scenes.scene_cutscene_world2, Scenes.scene_map_world_1)]
    [InlineData(Scenes.scene_cutscene_outro, Scenes.scene_cutscene_credits)]
    [InlineData(Scenes.scene_cutscene_credits, Scenes.scene_title)]
    public void PauseSkipsOnceHoweverOftenItIsPressed(Scenes cutscene, Scenes next)
    {
        Open(cutscene);
        Frames(120);
        var page = Page;
        for (var press = 0; press < 5; press++)
            Press(KeyCode.Escape);
        // The page stays and no pause menu opens; the presses only start the loader, which
        // `Arrive` then finds running.
        Assert.Equal((page, PauseManager.State.Unpaused), (Page, PauseManager.state));
        Arrive(next);
    }

    [Theory]
    [InlineData(Scenes.scene_cutscene_world2)]
    [InlineData(Scenes.scene_cutscene_world3)]
    public void EitherPlayerTurnsAPageButOnlyWithANewPressAfterItsArrow(Scenes cutscene)
    {
        Open(cutscene);
        Frames(80);
        var first = Page;
        // Space goes down before the arrow shows and is held past it. As the page is still the
        // first one, a held key does not count as a press.
        Input.Keyboard.Press(KeyCode.Space);
        Frames(200);
        Assert.Equal((first, true), (Page, ArrowShows));
        Input.Keyboard.Release(KeyCode.Space);
        Assert.Equal(2, ReadAll(KeyCode.Slash).Count);
        // `Open` asked for an iris at both ends, so the fade shows that the cutscene sets its own
        // start for the way out.
        Assert.Equal(
            (Transition.Fade, Transition.Iris, Icon.Hourglass), (properties.transitionStart, properties.transitionEnd, properties.icon));
        Arrive(Scenes.scene_map_world_1);
    }

    [Fact]
    public void ALevelCanFollow()
    {
        Cutscene.Load(Levels.Slime, Scenes.scene_cutscene_world2, Transition.Fade, Transition.Fade, Icon.None);
        Arrive(Scenes.scene_cutscene_world2);
        ReadAll();
        Arrive(Scenes.scene_level_slime);
    }

    [Theory]
    [InlineData(true, Level.Mode.Hard, true)]
    [InlineData(true, Level.Mode.Easy, false)]
    [InlineData(false, Level.Mode.Normal, false)]
    public void TheHostWantsEveryContract(bool isLastWon, Level.Mode lastMode, bool isLetIn)
    {
        foreach (var boss in Bosses)
        {
            // All bosses but the last are beaten on normal, so the last one alone decides. Beating
            // it on easy is no better than not winning.
            var record = PlayerData.Data.GetLevelData(boss);
            (record.completed, record.difficultyBeaten) = boss == Bosses[^1] ? (isLastWon, lastMode) : (true, Level.Mode.Normal);
        }
        Open(Scenes.scene_cutscene_zozodire);

        // Pause is a button like any other here.
        var pages = ReadAll(KeyCode.Escape);
        Assert.Equal(isLetIn ? ("ContractsAll", 2) : ("ContractsCounting", 3), (pages[0].Name, pages.Count));
        Arrive(isLetIn ? Scenes.scene_level_vize_palace_main : Scenes.scene_map_world_1);
    }

    [Theory]
    [InlineData(false, "DevilRefused")]
    [InlineData(true, "RematchRefused")]
    public void RefusingTheDevilLeadsToHisFight(bool wasBeaten, string answer)
    {
        PlayerData.Data.GetLevelData(Levels.Devil).completed = wasBeaten;
        // The choice starts on refusing and stops at its ends. A does nothing, the first D moves
        // to joining, the second does nothing, and the last A moves back: four presses, two
        // toggles, and refusing is confirmed.
        Answer(KeyCode.A, KeyCode.D, KeyCode.D, KeyCode.A);
        Assert.Equal(2, heard.Count(static sound => sound == "ui_toggle"));
        Assert.Equal(answer, Assert.Single(ReadAll()).Name);
        Arrive(Scenes.scene_level_devil);
    }

    [Fact]
    public void JoiningHimRollsTheBadCreditsAndLeavesTheSlotAlone()
    {
        // Set to the opposite of what is expected, so that the bad credits below can only come
        // from the choice made here.
        CreditsScreen.goodEnding = true;
        Answer(KeyCode.D);
        Until(static () => ArrowShows);
        Assert.Equal("DevilJoined", Page);
        Press(KeyCode.Space);
        Until(static () => Page == "DevilEnd");
        // The last page takes no key and stands for about ten seconds before the loader starts.
        Assert.InRange(Until(static () => CurrentlyLoading, 900) / 60f, 9.9f, 10.1f);
        Arrive(Scenes.scene_cutscene_credits);
        Frames(70);
        Assert.Equal(("Bad", "forever"), (Page, Assert.Single(Tunes)));

        // Wound on fast, the tune lasts as well.
        Input.Keyboard.Press(KeyCode.Space);
        var silent = 0;
        // Checked once per frame. Frames without a tune are added up over the whole roll, not only
        // in a row; the sixth ends the wait early, and the assertion that the loader runs then
        // fails.
        Until(() => CurrentlyLoading || (silent += Tunes.Length > 0 ? 0 : 1) > 5, 6000);
        Input.Keyboard.Release(KeyCode.Space);
        Assert.True(CurrentlyLoading);
        Assert.False(PlayerData.Data.GetLevelData(Levels.Devil).completed);
    }

    [Fact]
    public void TheOutroLeadsThroughTheGoodCreditsToATitleWithoutPlayers()
    {
        // The title is asked for as the scene to follow, yet the credits must come in between.
        Open(Scenes.scene_cutscene_outro, then: Scenes.scene_title);
        var pages = ReadAll();
        Assert.Equal((6, "firewhoosh", "cheering"), (pages.Count, pages[0].Sound, pages[4].Sound));
        // The last page stays open while the loader fades it out.
        Assert.Equal("OutroEnd", Page);
        Arrive(Scenes.scene_cutscene_credits);
        Frames(300);
        Assert.Equal(("Good", "own"), (Page, Assert.Single(Tunes)));

        var tune = World.FindAll<AudioManagerComponent>().SelectMany(static band => band.bgmSources).Single().audio!;
        var usual = ScrolledInASecond();
        Input.Keyboard.Press(KeyCode.Space);
        // Holding the key speeds up the scroll about eightfold, with some room for rounding, and
        // raises the pitch of the tune to exactly 8.
        Assert.InRange(ScrolledInASecond() / usual, 7, 9);
        Assert.Equal(8, tune.Pitch);

        // The last words stand for their whole time, button or not.
        Until(() => tune.Pitch == 1, 600);
        Assert.InRange(Until(static () => CurrentlyLoading, 600) / 60f, 4.7f, 5.1f);
        Input.Keyboard.Release(KeyCode.Space);
        Assert.False(PlayerManager.Multiplayer);
        Arrive(Scenes.scene_title);

        static float ScrolledInASecond()
        {
            var column = World.Find<CreditsScreen>()!.content;
            var before = column.AnchoredPosition.Y;
            Frames(60);
            return column.AnchoredPosition.Y - before;
        }
    }

    [Fact]
    public void WherePausingIsAllowedTheMenuClosesAgainOrSkips()
    {
        Open(Scenes.scene_cutscene_zozodire);
        // `Open` returns as soon as the scene is active, while the loader may still be running; a
        // press during that time is not what is tested here.
        Until(static () => !CurrentlyLoading);
        CutsceneGUI.Current!.pause.pauseAllowed = true;
        foreach (var state in new[] { PauseManager.State.Paused, PauseManager.State.Unpaused, PauseManager.State.Paused })
        {
            Press(KeyCode.Escape);
            // Gives the menu time to finish opening or closing before the next press.
            Frames(20);
            Assert.Equal(state, PauseManager.state);
        }
        // The last round left the menu open, so this press goes to the menu and not to a page.
        Press(KeyCode.Space);
        Arrive(Scenes.scene_map_world_1);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
    }

    private static void Press(KeyCode key)
    {
        // The frames let the game see the tap and act on it before the caller looks at the result.
        Input.Keyboard.Tap(key);
        Frames(3);
    }

    private static void Open(Scenes cutscene, Scenes then = Scenes.scene_map_world_1)
    {
        Cutscene.Load(then, cutscene, Transition.Iris, Transition.Iris, Icon.Hourglass);
        Until(() => Scene.Active == cutscene.ToString());
    }

    private static void Arrive(Scenes scene)
    {
        // The load must have begun already. Without this check, a cutscene that never ended would
        // be found out only by the name of the scene.
        Assert.True(CurrentlyLoading);
        Until(static () => !CurrentlyLoading, 600);
        Assert.Equal(scene.ToString(), Scene.Active);
    }

    /// <summary>
    /// Turns the first page, waits for the choice, makes the moves in order and confirms with
    /// Space. The page with the answer is left for the caller to read.
    /// </summary>
    private static void Answer(params KeyCode[] moves)
    {
        Open(Scenes.scene_cutscene_devil);
        Until(static () => ArrowShows);
        Press(KeyCode.Space);
        Frames(90);
        Assert.EndsWith("Choice", Page);
        foreach (var move in moves)
            Press(move);
        Press(KeyCode.Space);
    }

    /// <returns>Each page, and what was heard on turning it beside the paper and the loader.</returns>
    private List<(string? Name, string? Sound)> ReadAll(KeyCode key = KeyCode.Space)
    {
        var pages = new List<(string?, string?)>();
        Until(static () => ArrowShows, 600);
        while (ArrowShows)
        {
            var page = Page;
            Assert.NotNull(page);
            // Emptied before each press, so that a sound is counted to the page being turned.
            heard.Clear();
            Press(key);
            Assert.False(ArrowShows);
            var held = World.FindAll<AudioManagerComponent>().SelectMany(static band => band.sounds).Select(static sound => sound.key);
            // A sound that no band holds could not be heard in the game, though the event reports
            // its key.
            Assert.Empty(heard.Except(held));
            // `Except` also drops repeats. A page may have one sound of its own, or null for none;
            // two different ones make `SingleOrDefault` throw.
            pages.Add((page, heard.Except(["ui_confirm", "ui_confirm_generic", "ui_pageturn", "optical_start"]).SingleOrDefault()));
            // Either the next page is ready or the cutscene is over; in the latter case no arrow
            // shows and the loop ends.
            Until(static () => ArrowShows || CurrentlyLoading, 600);
        }
        return pages;
    }
}
