/*
 * Talks to the people of the third world's harbour and checks what they say, give and play. A test
 * prepares the save by completing and grading levels, visits the map, and looks for the expected
 * line in what Hear returns. Gifts and the chosen tune are looked at again after Folder.Restart
 * and another visit, so they must have outlasted the restart.
 */
using static Game.LevelScoringData;

namespace Game.Tests;

public sealed class HarbourPeopleTests : MapTest
{
    private const Scenes Harbour = Scenes.scene_map_world_3;

    /// <summary>
    /// Tells which of the two tunes sounds, the first background source or the first of the
    /// playlist. Single throws unless exactly one component holds background sources.
    /// </summary>
    private static (bool Band, bool Piano) Playing =>
        World.FindAll<AudioManagerComponent>().Single(static sounds => sounds.bgmSources.Count > 0) is var music
            ? (music.bgmSources[0].isPlaying(), music.bgmPlaylist[0].CheckIfPlaying())
            : default;

    [Fact]
    public void TheMusicianPlaysOneTuneAtATimeAndAsLoudAsWasChosen()
    {
        Visit(Harbour);
        AudioManager.bgmOptionsVolume = -20;
        Hear(Dialogues.Musician_W3);
        Assert.Equal((true, false), Playing);

        // Each round switches tunes: after the band come the piano, the band and the piano again,
        // with the volume untouched.
        foreach (var piano in new[] { true, false, true })
        {
            AskForTheOtherMusic();
            Assert.Equal((!piano, piano), Playing);
            Assert.Equal(-20, AudioManager.bgmOptionsVolume);
        }

        Folder.Restart();
        Visit(Scenes.scene_map_world_4);
        Assert.Equal((false, true), Playing);
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(1, "Turtle1")]
    [InlineData(2, "TurtleBegun1")]
    [InlineData(5, "TurtleBegun1")]
    [InlineData(6, "TurtleAll1")]
    public void TheTurtleGivesHisPictureForSixPeacefulStages(int stages, string line)
    {
        Complete(Levels.Pirate);
        Mark(Level.platformingLevels, Grade.S);
        // The order matters, for the later grade replaces the earlier: with 5 stages the first
        // five end at P and the rest stay at S, one short of the gift.
        Mark(Level.platformingLevels.Take(stages), Grade.P);
        Visit(Harbour);
        Assert.Contains(line, Hear(Dialogues.Pacifist_W3));

        Folder.Restart();
        Visit(Harbour);
        Assert.Equal(stages == 6, PlayerData.Data.unlockedBlackAndWhite);
        Assert.Contains(stages == 6 ? "TurtleGiven" : line, Hear(Dialogues.Pacifist_W3));
    }

    [Theory]
    [InlineData(4, "Professional2")]
    [InlineData(5, "ProfessionalFive")]
    [InlineData(14, "ProfessionalTen")]
    [InlineData(15, "ProfessionalFifteen1")]
    [InlineData(20, "ProfessionalFifteen1")]
    public void TheProfessionalGivesHisForFifteenTopMarks(int marks, string line)
    {
        // Top marks go to the first levels of this list, so 14 leaves the player one short and 15
        // earns the gift.
        Levels[] levels = [.. Level.world4BossLevels, .. Level.platformingLevels, .. Level.world1BossLevels, .. Level.world3BossLevels];
        Mark(levels, Grade.BPlus);
        Mark(levels.Take(marks), Grade.AMinus);
        Visit(Harbour);
        Assert.Contains(line, Hear(Dialogues.Professional_W3));

        Folder.Restart();
        Visit(Harbour);
        Assert.Equal(marks >= 15, PlayerData.Data.unlocked2Strip);
        Assert.Contains(marks >= 15 ? "ProfessionalGiven" : line, Hear(Dialogues.Professional_W3));
    }

    [Fact]
    public void TheTurtleFacesWhoSpeaksToHimUntilTheyHaveDone()
    {
        Complete(Levels.Pirate);
        Visit(Harbour);
        Hear(Dialogues.Pirate_W3);
        var turtle = World.Find<MapNPCTurtle>()!;
        foreach (var (side, state) in new[] { (-0.4f, "Left"), (0.4f, "Right") })
        {
            Rambler.WalkTo(Rambler.Doorstep(turtle) + new Vector2(side, 0));
            Frames(60);
            Rambler.Tap(BrimbleButton.Accept);
            Frames(60);
            Assert.True(turtle.Get<Animator>()!.IsIn(state));
            TapUntil(static () => !SpeechBubble.IsUp);
            Until(() => turtle.Get<Animator>()!.IsIn("Idle"));
        }
    }

    private static void Mark(IEnumerable<Levels> levels, Grade grade)
    {
        Complete(levels);
        foreach (var level in levels)
            PlayerData.Data.GetLevelData(level).grade = grade;
    }

    /// <summary>
    /// Taps on to the line that offers choices, moves down once from where the choice stands, and
    /// taps until the bubble is gone.
    /// </summary>
    private static void AskForTheOtherMusic()
    {
        TapUntil(static () => Dialogue.Line is { Choices.Length: > 0 });
        Frames(60);
        Rambler.Tap(BrimbleButton.MenuDown);
        TapUntil(static () => !SpeechBubble.IsUp);
        Rambler.GetReady();
        Frames(60);
    }

    /// <summary>
    /// Checks before each tap, so nothing is pressed if done holds already. After 600 taps the
    /// assertion fails, where an endless loop would hang the test.
    /// </summary>
    private static void TapUntil(Func<bool> done)
    {
        for (var taps = 0; taps < 600 && !done(); taps++)
            Rambler.Tap(BrimbleButton.Accept);
        Assert.True(done());
    }
}
