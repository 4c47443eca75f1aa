using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The whole game, played: every fight, stage and room, with what the slot holds by then. Only lost hearts come back.</summary>
[PlaysLong(IsLongest = true)]
public sealed class WholeRoadTests(ITestOutputHelper diary) : WholeRoad
{
    // Hearts don't help where a lamp is to be guarded.
    private const int MostTries = 5;

    private static IEnumerable<Levels> Rooms =>
        VizePalaceMainScene.Track.Select(VizePalaceMainLevelGameManager.SelectLevel).OfType<Levels>();

    [Fact]
    public void IsPlayedFromAnEmptySlotToTheCredits()
    {
        Walk(players: 1);
        Assert.All(Rooms, static room => Assert.True(Slot.CheckLevelCompleted(room), $"{room} was passed by"));
    }

    protected override void Win(Levels id)
    {
        var troupe = new Troupe(static scene => scene == Scenes.scene_level_vize_palace_main ? new EveryRoomHints() : Hints.For(scene));
        for (var tries = 1; ;)
        {
            Until(static () => Level.Current is { Started: true, Ending: false }, Minute);
            var level = Level.Current!;
            Play(level, troupe);
            if (level.IsAlive && !Level.Won)
            {
                Assert.True(tries++ < MostTries, $"{level.CurrentLevel} was lost again and again");
                Rambler.TapUntil(static () => SceneLoader.CurrentlyLoading, "another try");
            }
            else if (level.IsAlive && level.CurrentLevel == id)
                break;
        }
        if (Level.Current is PlatformingLevel stage)
            Assert.All(stage.LevelCoinsIDs, static coin => Assert.True(Slot.GetCoinCollected(coin.CoinID), $"{coin.CoinID} was left"));
    }

    /// <summary>Until it ends, or is left for a room.</summary>
    private void Play(Level level, Troupe troupe)
    {
        for (var began = Clock.Time; level is { IsAlive: true, Ending: false }; World.Advance())
        {
            troupe.Act();
            if (Clock.Time - began > 2 * troupe.Hints!.Seconds)
                Assert.Fail(string.Join('\n', [$"{level.CurrentLevel} does not end.", .. Prompter.Waits(), troupe]));
        }
        troupe.LetGoOfTheKeys();
        var outcome = !level.IsAlive ? "left" : Level.Won ? "won" : "lost";
        diary.WriteLine($"{level.CurrentLevel} {outcome} after {level.LevelTime:0.0} s");
    }

    /// <summary>While a room has not been won, it slaps the die only when it shows a one.</summary>
    private sealed class EveryRoomHints : BoardHints
    {
        private static bool IsCounting => !Rooms.All(Slot.CheckLevelCompleted);

        public override Errand? Now(AbstractPlayerController player) =>
            base.Now(player) is var roll && roll?.Thing is VizePalaceMainLevelVize die && IsCounting ? Errand.Touch(die) : roll;

        public override bool Tempts(Component pink) =>
            pink is VizePalaceMainLevelVize { animator: { } die }
                ? die.IsIn(nameof(VizePalaceMainLevelVize.Roll.One)) && die.GetState().NormalisedTime < 0.4f
                : base.Tempts(pink);
    }
}
