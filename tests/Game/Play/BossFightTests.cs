namespace Game.Tests;

/// <summary>
/// Every boss is played from the curtain to what follows, won and lost, alone and as two. A boss's own class says which scene, which phases
/// the log must tell of, and where its attacks announce themselves.
/// </summary>
public abstract class BossFightTests
{
    // Middling players lose now and then. Who loses this often meets a fight that nobody can win.
    private const int MostTries = 6;

    protected abstract Levels Boss { get; }

    /// <summary>The states that the boss passes through after its first.</summary>
    protected abstract string[] PhasesOf(Level.Mode mode);

    protected abstract IEnumerable<Rect> Announced();

    [Theory]
    [InlineData(Level.Mode.Easy, 1)]
    [InlineData(Level.Mode.Normal, 1)]
    [InlineData(Level.Mode.Hard, 1)]
    [InlineData(Level.Mode.Easy, 2)]
    [InlineData(Level.Mode.Normal, 2)]
    public void CanBeBeaten(Level.Mode mode, int players)
    {
        for (var seed = 1; seed <= MostTries; seed++)
        {
            using var fight = new Performance(Boss, mode, players, seed, Announced);
            Assert.True(fight.PlayUntil(static () => Level.Current is { Ending: true }), "The fight never ended");
            var time = Level.ScoringData!.time;
            if (!Level.Won)
                continue;

            Assert.True(fight.PlayUntil(static () => Scene.Active == nameof(Scenes.scene_win), 20), $"{Scene.Active} followed the victory");
            Assert.Equal(PhasesOf(mode), fight.Phases);
            Assert.Empty(fight.Errors);
            Assert.Null(Level.Current);
            Assert.Empty(World.FindAll<AbstractLevelEntity>());

            PlayerData.Unload();
            var record = PlayerData.Data.GetLevelData(Boss);
            Assert.Equal((true, true, mode), (record.completed, record.played, record.difficultyBeaten));
            Assert.Equal(Level.Grade, record.grade);
            Assert.InRange(record.bestTime, time - 1, time + 1);
            return;
        }
        Assert.Fail($"Lost {MostTries} times on {mode}");
    }

    [Fact]
    public void BeatsWhoeverOnlyStandsThere()
    {
        using var fight = new Performance(Boss, Level.Mode.Normal);
        Assert.True(fight.PlayUntil(static () => Level.Current is { Ending: true }), "Nothing ever hurt");
        Assert.False(Level.Won);
        fight.PlayUntil(static () => false, 3);
        Assert.Empty(fight.Errors);

        PlayerData.Unload();
        var record = PlayerData.Data.GetLevelData(Boss);
        Assert.Equal((false, true), (record.completed, record.played));
        Assert.Equal(1, PlayerData.Data.DeathCount(PlayerId.PlayerOne));

        var lost = Level.Current;
        SceneLoader.ReloadLevel();
        Assert.True(fight.PlayUntil(() => Level.Current is { Started: true } again && again != lost, 20), "No second try");
        Assert.False(PlayerManager.GetPlayer(PlayerId.PlayerOne)!.IsDead);
        Assert.Single(World.FindAll<LevelPlayerController>());
        Assert.Empty(fight.Errors);
    }
}
