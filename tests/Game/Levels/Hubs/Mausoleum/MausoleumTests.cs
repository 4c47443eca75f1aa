/*
 * Checks the defence of the lamp in pieces: how long each kind of moth takes, what a big one
 * leaves behind, and the Queen's talk and gift after a win. Tests of the ending call WinInstantly
 * and let HearTheQueen tap through the talk and return its line keys; tests of single moths stop
 * the level's routines and make their own. AfterVictory holds the checks for a level won in any
 * mode. MausoleumRoadTests comes in by the map instead and steps the world itself, frame by frame.
 */
namespace Game.Tests;

public sealed class MausoleumTests : LevelTests<MausoleumHints>
{
    /// <summary>
    /// Indexed by the level's mode as a number, in the same order as the names in AfterVictory: 1
    /// is the Fair and level_super_invincible.
    /// </summary>
    private static readonly Super[] Gifts = [Super.level_super_beam, Super.level_super_invincible, Super.level_super_ghost];

    private static MausoleumLevel Cupboard => (MausoleumLevel)Level.Current!;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Fact]
    public void WhoComesAgainIsGivenNothingTwice()
    {
        using var play = Begin(Casting);
        // This is the very gift the Fair would hand out, so the win must unlock nothing and the
        // count must stay at 1.
        PlayerData.Data.Gift(PlayerId.PlayerOne, Super.level_super_invincible);
        Cupboard.properties.WinInstantly();

        Assert.Equal(["QueenFairAgain", "QueenFairAdvice"], HearTheQueen(play));
        Assert.Equal((false, 1), (Level.SuperUnlocked, PlayerData.Data.NumSupers(PlayerId.PlayerOne)));
    }

    [Fact]
    public void TheQueenDoesNotWaitForTheDead()
    {
        using var play = Begin(Casting with { Players = 2, IsIdle = true, IsMortal = true });
        var two = PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;
        two.Kill();
        Assert.True(play.PlayUntil(() => two.IsDead, 1));
        Cupboard.properties.WinInstantly();

        HearTheQueen(play);
        Assert.True(play.PlayUntil(static () => Map.Current is not null, 10));
    }

    [Theory]
    [InlineData('R', 4.05f)]
    [InlineData('S', 2.85f)]
    [InlineData('C', 8.1f)]
    [InlineData('B', 5.75f)]
    [InlineData('D', 4.4f)]
    public void EveryKindReachesTheLampInItsTime(char kind, float seconds)
    {
        using var play = Begin(Casting with { IsIdle = true });
        // Stops the level's own routines first, so that the moth made below is the one being
        // timed.
        Cupboard.StopAllRoutines();
        var (wave, from, start) = (Cupboard.properties.CurrentState, new Vector2(720, 0), Clock.Time);
        // The discard gives the switch no target type, so the cast in the last arm supplies the
        // base type that the other arms convert to.
        _ = kind switch
        {
            'R' => Cupboard.regularGhost.Create(from, wave.regularGhost.speed, Cupboard),
            'S' => Cupboard.sineGhost.Create(from, wave.sineGhost, Cupboard),
            'C' => Cupboard.circleGhost.Create(from, wave.circleGhost, Cupboard),
            'B' => Cupboard.bigGhost.Create(from, wave.bigGhost, Cupboard),
            _ => (MausoleumLevelGhostBase)Cupboard.delayGhost.Create(from, wave.delayGhost, Cupboard),
        };

        // The moth reaching the lamp is seen as the loss of the level. For 'R' that must come
        // between 3.9 and 4.2 seconds after the start.
        Assert.True(play.PlayUntil(() => play.IsLost, 10));
        Assert.InRange(Clock.Time - start, seconds - 0.15f, seconds + 0.15f);
        Assert.True(One.animationController.animator!.IsIn("Scared"));
        // The level is lost through the lamp alone, without a hit on the player.
        Assert.Empty(play.Hits);
    }

    [Fact]
    public void ABigOneLeavesTwoLittleOnesBehindIt()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Cupboard.StopAllRoutines();
        var big = Cupboard.bigGhost.Create(new(60, 0), Cupboard.properties.CurrentState.bigGhost, Cupboard);
        play.Play(0.05f);
        big.OnParry(One);

        var little = World.FindAll<MausoleumLevelRegularGhost>();
        Assert.Equal(2, little.Count);
        // Both must start more than 60 units further from the urn than the big one, which leaves
        // the player time to meet them.
        Assert.All(little, moth => Assert.True(moth.DistanceToUrn > big.DistanceToUrn + 60 && !moth.Counts));
    }

    protected override void AfterVictory(Performance play)
    {
        var world = (int)Cupboard.mode;
        Assert.Equal(play.Casting.Mode, Cupboard.mode);
        Assert.Equal(0, One.stats.SuperMeter);
        var lines = HearTheQueen(play);
        // In mode 1 this expects four different lines, the first being "QueenFair1".
        Assert.Equal((4, $"Queen{new[] { "Garden", "Fair", "Harbour" }[world]}1"), (lines.Count, lines[0]));

        // Drops the loaded save, so the gifts and the dialogue variable are checked as they were
        // stored. Each player must own this world's gift and neither of the other two.
        PlayerData.Unload();
        Assert.All(PlayerManager.ids, id => Assert.Equal([Gifts[world]], Gifts.Where(gift => PlayerData.Data.IsUnlocked(id, gift))));
        Assert.Equal(1, Dialogue.Get(14));
    }

    private static List<string> HearTheQueen(Performance play)
    {
        Assert.True(play.PlayUntil(static () => SpeechBubble.IsUp, 20), play.Report);
        var lines = new List<string>();
        // The condition does the work itself: every evaluation notes the current line, taps Accept
        // and plays half a second. A line that outlasts a tap is listed once, so the result is the
        // distinct keys in the order heard.
        Assert.True(play.PlayUntil(() =>
        {
            if (Dialogue.Line is { } line && !lines.Contains(line.Text))
                lines.Add(line.Text);
            PlayerManager.GetPlayerInput(PlayerId.PlayerOne).Tap(BrimbleButton.Accept);
            play.Play(0.5f);
            return !SpeechBubble.IsUp;
        }, 20));
        return lines;
    }
}

public sealed class MausoleumRoadTests : MapTest
{
    [Fact]
    public void TheGardenCupboardIsEasyAndItsGiftIsShownOnTheMap()
    {
        Complete(Levels.Veggies);
        Visit();
        // Hard is chosen beforehand to show that the garden's level still plays on Easy and leaves
        // the player's own choice alone.
        Level.SetCurrentMode(Level.Mode.Hard);
        Rambler.Enter(Rambler.EntranceOf(Levels.Mausoleum));
        Assert.Equal((Level.Mode.Easy, Level.Mode.Hard), (Level.Current!.mode, Level.CurrentMode));

        var troupe = new Troupe(Hints.For);
        // The troupe acts before each step of the world, for at most 7200 frames, or two minutes
        // at 60 a second. The check that the level was won then catches both a loss and a timeout.
        for (var frame = 0; frame < 120 * 60 && !Level.Current.Ending; frame++)
        {
            troupe.Act();
            World.Advance();
        }
        Assert.True(Level.Won);
        for (var press = 0; press < 1500 && Map.Current is null; press++)
            Rambler.Tap(BrimbleButton.Accept);

        Until(static () => MapEventNotification.Current!.showing, 900);
        Assert.True(MapEventNotification.Current!.supers[0].Active);
        Rambler.GetReady();
        AssertNoComplaints();
    }
}
