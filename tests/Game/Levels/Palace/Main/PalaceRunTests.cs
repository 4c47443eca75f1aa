/*
 * Plays the palace as one run, in which health, meter, cleared spaces and score must survive the
 * change between board and rooms. The state lies in the static fields of
 * VizePalaceMainLevelGameInfo, which the tests set up through RunHints and read directly. One test
 * lets the body play to the end; the others use Rigged, and alternate Throw, which strikes the die
 * at a chosen face, with Await, which waits for the level that follows.
 */
using static Game.VizePalaceMainLevelGameInfo;
using static Game.VizePalaceMainLevelVize;

namespace Game.Tests;

/// <summary>Runs through the palace, from the board into rooms and back.</summary>
[PlaysLong]
public sealed class PalaceRunTests
{
    private const Levels Board = Levels.VizePalaceMain, FirstRoom = Levels.VizePalaceChips;
    private const int Free = 3, StartOver = 12;

    /// <summary>The dice are loaded by the test, and the first room is empty.</summary>
    private static Casting Rigged => Run() with { IsIdle = true, IsMortal = true, Set = new EmptyRoom() };

    /// <summary>
    /// Looked up at each use, like the properties below, because the run changes levels and a kept
    /// reference would belong to the one that was left.
    /// </summary>
    private static PlayerStatsManager One => PlayerManager.GetPlayer(PlayerId.PlayerOne)!.stats;

    private static PlayerStatsManager Two => PlayerManager.GetPlayer(PlayerId.PlayerTwo)!.stats;

    private static VizePalaceMainLevelGameManager Manager => World.Find<VizePalaceMainLevelGameManager>()!;

    private static VizePalaceMainLevelVize Die => World.Find<VizePalaceMainLevelVize>()!;

    /// <summary>
    /// Gives -1 while the marker is between two spaces, as the positions must match exactly.
    /// </summary>
    private static int MarkerPlace =>
        Array.FindIndex(Manager.boardSpacesObj, static space => space.Pivot.Position2D == Manager.marker.Position2D);

    [Theory]
    [InlineData(Level.Mode.Normal, 1)]
    [InlineData(Level.Mode.Hard, 2)]
    public void LeadsFromTheFirstRollToTheHostsDefeatWithOneScore(Level.Mode mode, int players)
    {
        using var play = new Performance(Run() with { Mode = mode, Players = players, Seed = players });
        var (levels, seconds) = (new List<Levels>(), 0f);
        play.Troupe.LevelBegan += level => levels.Add(level.CurrentLevel);
        // The level and its clock at the previous check, from which the time played is summed.
        var last = (Level: (Level?)null, Time: 0f);
        Assert.True(play.PlayUntil(() =>
        {
            // Each room's own tests fight it out.
            if (Level.Current is { Started: true, Ending: false } level)
            {
                // Adds only what has passed since the last check: 3.0 to 3.1 adds 0.1. A new level
                // counts from zero, or its small clock would take the old level's time off the
                // sum.
                seconds += level.LevelTime - (level == last.Level ? last.Time : 0);
                last = (level, level.LevelTime);
                if (!Level.IsVizePalaceMain && level.LevelTime > 7)
                    level.Tuning!.WinInstantly();
            }
            return Scene.Active == nameof(Scenes.scene_win);
        }, 900), play.Report);

        var rooms = levels.FindAll(static level => level != Board);
        // With rooms A and B the list must be board, A, board, B, board. Distinct makes a room
        // that was entered twice fail the test.
        Assert.Equal([Board, .. rooms.Distinct().SelectMany(static room => new[] { room, Board })], levels);
        Assert.All(rooms, static room => Assert.True(PlayerData.Data.CheckLevelCompleted(room)));
        // The goal grows by 60 for each room, on top of 60 for the board: two rooms make 180.
        Assert.Equal(60 * (1 + rooms.Count), Level.ScoringData!.goalTime);
        var record = PlayerData.Data.GetLevelData(Board);
        Assert.Equal((true, mode), (record.completed, record.difficultyBeaten));

        // The clock stops as the host opens his mouth, some seconds before the room.
        Assert.InRange(record.bestTime, seconds - 1 - 4 * rooms.Count, seconds + 1);
        // Winning must clear the state of the run, or the next one would begin in the middle.
        Assert.Equal((0, 0, 0), (TURN_COUNTER, PLAYER_SPACES_MOVED, SAFE_INDEXES.Count));
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// With the first heart at index 0, a One picks it up: player one enters the room with 4 of 4,
    /// and two of the three hearts stay on the board. The hurt in the room takes him to 3, and the
    /// maximum is back at 3 as well.
    /// </summary>
    [Fact]
    public void HeartAndMeterGoIntoTheRoomAndBackAndTheDeadGetNothing()
    {
        using var play = new Performance(Rigged with { Players = 2, Hints = Setting(static () => HEART_INDEXES[0] = 0) });
        Await(play, Board);
        Assert.Equal(3, Manager.boardSpacesObj.Count(static space => space.HasHeart));
        // Has to happen before the throw, so that the heart is found while player two is dead; he
        // then stays at 0 of 3.
        Two.basePlayer.Kill();
        One.OnParry();
        var meter = One.SuperMeter;
        Assert.True(meter > 0);

        Throw(play, Roll.One);
        Await(play, FirstRoom);
        Assert.Equal((4, 4, meter, 0, 3), (One.Health, One.HealthMax, One.SuperMeter, Two.Health, Two.HealthMax));
        Assert.True(PlayerManager.GetPlayer(PlayerId.PlayerTwo)!.bubble!.IsOutOfReach);
        One.basePlayer.Hurt();
        Level.Current!.Tuning!.WinInstantly();

        Await(play, Board);
        Assert.Equal((3, 3, meter, 0), (One.Health, One.HealthMax, One.SuperMeter, Two.Health));
        Assert.Equal((1, true), (MarkerPlace, Manager.boardSpacesObj[1].Clear));
        Assert.Equal(2, Manager.boardSpacesObj.Count(static space => space.HasHeart));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void StartOverStrikesOnceAndTheDieWaitsForTheMarker()
    {
        using var play = new Performance(Rigged with
        {
            Hints = Setting(static () =>
            {
                // All spaces before StartOver count as done except the Free one, so the throws
                // below lead to no room.
                SAFE_INDEXES.AddRange(Enumerable.Range(0, StartOver).Except([Free]));
                PLAYER_SPACES_MOVED = StartOver - 1;
                PLAYER_ONE_STATS = new() { HP = 5, BonusHP = 2 };
            }),
        });
        Await(play, Board);
        (Roll, int)[] turns = [(Roll.Two, 0), (Roll.One, 1), (Roll.Three, 4), (Roll.Three, 7), (Roll.Three, 10), (Roll.Three, 13)];
        foreach (var (face, place) in turns)
        {
            Throw(play, face);
            // The collider comes on for the next roll, so the place is read when the marker has
            // arrived.
            Assert.True(play.PlayUntil(static () => Die.Get<Collider>()!.Enabled, 15));
            Assert.Equal((place, place), (MarkerPlace, PLAYER_SPACES_MOVED));
        }
        Assert.Equal(6, TURN_COUNTER);

        Throw(play, Roll.Three);
        Assert.True(play.PlayUntil(static () => Die is null, 15));
        // A Three from 13 stops at 14, the last space, and the die goes. Health is the stored HP
        // of 5, without the BonusHP of 2.
        Assert.Equal((14, 5, 5), (MarkerPlace, One.Health, One.HealthMax));
        One.basePlayer.Hurt();
        Assert.Equal(4, One.Health);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void LossEndsTheRunAndTheRetryBeginsAtTheStart()
    {
        using var play = new Performance(Rigged);
        Await(play, Board);
        // Earns some meter, so that the zero after the retry shows that it was dropped.
        One.OnParry();
        Throw(play, Roll.One);
        Await(play, FirstRoom);
        One.basePlayer.Kill();
        Assert.True(play.PlayUntil(() => play.IsLost, 1));
        // The run is wiped at the loss itself, before anything is chosen in the menu.
        Assert.Equal((0, 0, null, null), (TURN_COUNTER, SAFE_INDEXES.Count, PLAYER_ONE_STATS, Level.ScoringData));

        play.Play(5);
        // The first menu item must restart the palace, and accepting it leads to the board, not to
        // the room that was lost.
        Assert.Equal(Localization.Translate("MenuRestartPalace").text, LevelGameOverGUI.Current!.menuItems[0].Value);
        PlayerManager.GetPlayerInput(PlayerId.PlayerOne).Tap(BrimbleButton.Accept);
        Await(play, Board);
        Assert.Equal((0, 3, 0f), (MarkerPlace, One.Health, One.SuperMeter));
        Assert.Equal((0f, 60f, 0), (Level.ScoringData!.time, Level.ScoringData.goalTime, Level.ScoringData.numTimesHit));
        Assert.DoesNotContain(Manager.boardSpacesObj, static space => space.Clear);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void RoomWonByTheDeadLeavesPlayerOneAHeart()
    {
        using var play = new Performance(Rigged with { Players = 2 });
        Await(play, Board);
        Throw(play, Roll.One);
        Await(play, FirstRoom);
        // Both die and the room is won with no time played in between, so the victory comes before
        // the loss can take effect. Player one then goes on with 1 heart and player two with none.
        One.basePlayer.Kill();
        Two.basePlayer.Kill();
        Level.Current!.Tuning!.WinInstantly();
        Await(play, Board);
        Assert.Equal((1, 0), (One.Health, Two.Health));

        // A new partner doesn't inherit the death of the last.
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        One.SetHealth(3);
        play.Play(1);
        play.CallTolvar();
        Assert.True(PlayerManager.Multiplayer);
        Assert.Null(World.Find<PlayerDeathEffect>());
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// The hints come from a factory, and setUp runs in their Prepare, before the board is played.
    /// </summary>
    private static Casting Run(Action? setUp = null) => new(Scenes.scene_level_vize_palace_main) { Hints = Setting(setUp) };

    private static Func<Hints> Setting(Action? setUp) => () => new RunHints(setUp);

    /// <summary>
    /// Requires a level that has started, and returns at once if that level is already running;
    /// callers therefore wait for board and room in turn.
    /// </summary>
    private static void Await(Performance play, Levels id) =>
        Assert.True(play.PlayUntil(() => Level.Current is { Started: true } level && level.CurrentLevel == id, 30), play.Report);

    /// <summary>Strikes the die as it shows that face.</summary>
    private static void Throw(Performance play, Roll face)
    {
        // The animator's states bear the names of the faces, so Roll.Two waits for "Two". Calling
        // the parry directly needs no jump, and so an idle player can roll.
        Assert.True(play.PlayUntil(() => Die.animator!.IsIn($"{face}"), 15), play.Report);
        Die.OnParryPostPause(PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
    }

    private sealed class RunHints(Action? setUp) : BoardHints
    {
        /// <summary>
        /// Replaces the board's own Prepare without calling it, so the marker begins at the start
        /// instead of on the last space.
        /// </summary>
        public override void Prepare(PlayerData slot, Level.Mode mode) => setUp?.Invoke();
    }

    private sealed class EmptyRoom() : LevelScene(FirstRoom)
    {
        protected override IEnumerable<SceneObject> Objects() => OnFoot(new Empty(), [], null);

        /// <summary>
        /// Bears the first room's id but takes its tuning from VizePalaceTest. The cast goes by
        /// number, so both enums must give this room the same value.
        /// </summary>
        private sealed class Empty()
            : AbstractVizePalaceLevel<LevelProperties.VizePalaceTest>((VizePalaceLevels)FirstRoom, LevelProperties.VizePalaceTest.GetMode);
    }
}
