using System.Diagnostics.CodeAnalysis;

namespace Game.Tests;

/// <summary>
/// What every level must stand: it is played to its end on each difficulty and as two, lost and tried again, paused in every phase, and
/// joined and left. A level's test class derives from this one and needs no line of its own.
/// </summary>
[PlaysLong]
[SuppressMessage("Design", "CA1000", Justification = "The test runner asks each level's class for its cases.")]
public abstract class LevelTests<THints>
    where THints : Hints, new()
{
    public static TheoryData<Level.Mode, int> Casts
    {
        get
        {
            var casts = new TheoryData<Level.Mode, int> { { Usual, 2 } };
            foreach (var mode in new THints().Modes)
                casts.Add(mode, 1);
            return casts;
        }
    }

    protected static Casting Casting => new(new THints().Scene) { Mode = Usual, Hints = static () => new THints() };

    private static Level.Mode Usual => new THints().Modes is var modes && modes.Contains(Level.Mode.Normal) ? Level.Mode.Normal : modes[0];

    [Theory]
    [MemberData(nameof(Casts))]
    public void IsPlayedToItsEnd(Level.Mode mode, int players)
    {
        using var play = Begin(Casting with { Mode = mode, Players = players });
        var level = Level.Current!;
        var (phases, after) = (play.Hints.PhasesOf(mode).ToArray(), play.Hints.SceneAfter);
        Finish(play);
        if (!play.Hints.HasEnd)
            return;

        var passed = new Queue<string>(phases);
        foreach (var phase in play.Phases)
            if (passed.TryPeek(out var next) && next == phase)
                passed.Dequeue();
        Assert.True(passed.Count == 0, $"It should pass {string.Join(", ", phases)}, but was {play.Summary}");
        AfterVictory(play);

        var time = Level.ScoringData?.time ?? 0;
        Assert.True(play.PlayUntil(() => !level.IsAlive, 30), $"Nothing followed the victory\n{play.Report}");
        Assert.Equal(after?.ToString() ?? Scene.Active, Scene.Active);
        AssertQuiet(play);
        if (after != Scenes.scene_win)
            return;

        Assert.Empty(World.FindAll<AbstractLevelEntity>());
        PlayerData.Unload();
        var record = PlayerData.Data.GetLevelData(level.CurrentLevel);
        Assert.Equal((true, true, level.mode, Level.Grade), (record.completed, record.played, record.difficultyBeaten, record.grade));
        Assert.InRange(record.bestTime, time - 1, time + 1);
    }

    /// <summary>The first try is broken off late, when most is left lying about; the second is lost by standing there.</summary>
    [Fact]
    public void RetryStartsCleanAndAnIdlePlayerLoses()
    {
        using var play = Begin(Casting with { Seed = 2 });
        var (first, fresh) = (Level.Current!, Beginning());
        play.PlayUntil(() => Hurry(play) || play.Health < 0.25f, 30);
        if (play.IsOver)
            play.PlayUntil(() => !first.IsAlive && !SceneLoader.CurrentlyLoading, 30);
        else if (first.type != Level.Type.Tutorial)
        {
            Heckler.Kill(play, PlayerId.PlayerOne);
            play.Play(3);
        }

        (play.Troupe.IsIdle, play.Troupe.IsMortal) = (true, true);
        SceneLoader.LoadScene(Casting.Scene, SceneLoader.Transition.Fade, SceneLoader.Transition.Iris);
        Assert.True(play.PlayUntil(() => Level.Current is { Started: true } again && again != first, 30), $"No second try\n{play.Report}");
        Assert.Equal(fresh, Beginning());
        if (play.Hints.IdlePlayerLoses)
        {
            var (level, deaths) = (Level.Current!.CurrentLevel, PlayerData.Data.DeathCount(PlayerId.PlayerOne));
            Assert.True(play.PlayUntil(() => play.IsOver) && play.IsLost, $"Standing at the start is safe\n{play.Report}");
            play.Play(3);
            PlayerData.Unload();
            Assert.True(PlayerData.Data.GetLevelData(level).played);
            Assert.Equal(deaths + (play.Hints.LosingIsDying ? 1 : 0), PlayerData.Data.DeathCount(PlayerId.PlayerOne));
        }
        else
            play.Play(10);
        AssertQuiet(play);
    }

    /// <summary>Long at the start of each phase, to outlast what waits by the wrong clock, and briefly all through the attacks.</summary>
    [Fact]
    public void PauseHoldsEverything()
    {
        using var play = Begin(Casting with { Mode = new THints().Modes[^1], Seed = 3 });
        var (heckler, due, seconds) = (new Heckler(play), 1f, 3f);
        play.PhaseBegan += _ => (due, seconds) = (Level.Current!.LevelTime + 0.3f, 3);
        Finish(play, () =>
        {
            if (play.IsOver || Level.Current!.LevelTime < due || PauseManager.state == PauseManager.State.Paused)
                return;
            heckler.Pause(seconds);
            (due, seconds) = (Level.Current.LevelTime + 1.7f, 0.2f);
        });
    }

    [Fact]
    public void PlayerTwoJoinsDiesAndLeavesAtAnyMoment()
    {
        using var play = Begin(Casting with { Seed = 4 });
        if (!Level.Current!.allowMultiplayer)
            return;
        var (heckler, random, due, joins) = (new Heckler(play), new Random(4), 0f, 0);
        PlayerManager.OnPlayerJoinedEvent += Count;
        try
        {
            Finish(play, () =>
            {
                if (play.IsOver || Clock.Time < due || PauseManager.state == PauseManager.State.Paused)
                    return;
                due = Clock.Time + 0.1f + 3 * random.NextSingle();
                heckler.JoinDieOrLeave();
            });
        }
        finally
        {
            PlayerManager.OnPlayerJoinedEvent -= Count;
        }
        Assert.True(joins > 0 || due < 8, "Player two never got in");

        void Count(PlayerId player) => joins++;
    }

    /// <summary>For what a level promises besides, such as its coins. It is still on stage, unless it was left by a door.</summary>
    protected virtual void AfterVictory(Performance play) { }

    /// <summary>Up to the moment when the players may move.</summary>
    protected static Performance Begin(Casting casting)
    {
        var play = new Performance(casting);
        if (play.PlayUntil(static () => Level.Current is { Started: true }, 30))
            return play;
        using (play)
            throw new TimeoutException($"It never began\n{play.Report}");
    }

    protected static void Finish(Performance play, Action? eachFrame = null)
    {
        if (!play.PlayToEnd(eachFrame))
            Assert.Fail(play.Report);
        AssertQuiet(play);
    }

    /// <summary>One blow that leaves the boss this share of its health.</summary>
    protected static void HurtTo(float share)
    {
        var boss = Level.Current!.Tuning!;
        boss.DealDamage(boss.CurrentHealth - share * boss.TotalHealth);
    }

    private static void AssertQuiet(Performance play)
    {
        if (play.Complaints.Any())
            Assert.Fail(string.Join('\n', play.Complaints));
    }

    private static bool Hurry(Performance play)
    {
        play.Strike(0.05f * Clock.Delta);
        return play.IsOver;
    }

    /// <summary>What is the same at the start of every try, whatever the luck.</summary>
    private static string Beginning()
    {
        var (level, player) = (Level.Current!, PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
        return $"{World.FindAll<AbstractPlayerController>().Count} player with {player.stats.Health} hearts, "
            + $"{level.timeline?.damage:0} damage dealt, speed {BrimbleTime.GlobalSpeed}, {PauseManager.state}, "
            + $"walls at {level.Left} and {level.Right}, "
            + $"kept from before: {string.Join(", ", World.FindAll<AbstractCollidableObject>().Where(thing => IsKept(thing.Transform)))}";

        static bool IsKept(Transform thing) => thing.Root.SceneObject.IsKept;
    }
}
