/*
 * Drives Pacer with made-up times instead of a real display and checks how many frames of the
 * world it asks for. Player plays the display: it counts refreshes, turns them into slightly late
 * times and adds up the frames due, from which Moves takes the distance between neighbouring
 * pictures. FramesDue remembers earlier calls, so a test's calls must come in the order of their
 * times.
 */
namespace Stage.Tests;

public class PacerTests
{
    /// <summary>A display, and a game that hears of every refresh a little late.</summary>
    private sealed class Player(double rate, double lateness = 0)
    {
        /// <summary>
        /// A fixed seed gives each run the same lateness.
        /// </summary>
        private readonly Random random = new(7);
        private long refresh;
        private long frame;

        public Pacer Pacer { get; } = new() { RefreshRate = rate };

        /// <summary>
        /// The time of the last refresh at the promised rate and without lateness, so it continues
        /// Watch exactly only if neither realRate nor lateness was given.
        /// </summary>
        public double Now => refresh / rate;

        /// <summary>Plays on and tells which moment of the world, in frames, each picture showed.</summary>
        public List<double> Watch(int pictures, double realRate = 0, int refreshesEach = 1)
        {
            var shown = new List<double>();
            for (var i = 0; i < pictures; i++)
            {
                refresh += refreshesEach;
                frame += Pacer.FramesDue(refresh / (realRate > 0 ? realRate : rate) + random.NextDouble() * lateness);
                // A share of 1 shows the newest frame, a share of 0 the one before it.
                shown.Add(frame - 1 + (double)Pacer.Share);
            }
            return shown;
        }
    }

    private static IEnumerable<double> Moves(List<double> shown) => shown.Zip(shown.Skip(1), (a, b) => b - a);

    /// <summary>
    /// The world has 60 frames a second, so a refresh is worth 60 / rate of them: 0.8 at 75 Hz. At
    /// 119.88 Hz that would be 0.5005, which the tolerance rejects, so rates this near to a simple
    /// ratio must be taken as that ratio.
    /// </summary>
    [Theory]
    [InlineData(60, 60, 1)]
    [InlineData(60, 60.05, 1)]
    [InlineData(59.94, 59.94, 1)]
    [InlineData(75, 75, 0.8)]
    [InlineData(119.88, 119.9, 0.5)]
    [InlineData(144, 144, 60 / 144.0)]
    [InlineData(240, 240, 0.25)]
    [InlineData(30, 30, 2)]
    public void EveryRefreshMovesThePictureByTheSameAmount(double rate, double realRate, double move)
    {
        var player = new Player(rate, lateness: 0.6 / rate);

        // Ten minutes, in which a display and a clock that disagree by a thousandth drift apart by half a second.
        var moves = Moves(player.Watch((int)(600 * rate), realRate)).ToList();

        // If the smallest and the largest move are right, so are those between them.
        Assert.All([moves.Min(), moves.Max()], x => Assert.Equal(move, x, 1e-4));
    }

    [Fact]
    public void At60HertzEveryPictureIsAWholeFrame()
    {
        var player = new Player(60, lateness: 0.01);
        player.Watch(1000);
        Assert.Equal(1, player.Pacer.Share);
    }

    /// <summary>
    /// At 144 Hz with every third refresh met, a picture is worth 3 * 60 / 144 = 1.25 frames.
    /// </summary>
    [Theory]
    [InlineData(60, 2, 2)]
    [InlineData(60, 3, 3)]
    [InlineData(144, 3, 1.25)]
    public void AMachineThatMissesRefreshesPlaysAtFullSpeed(double rate, int refreshesEach, double move)
    {
        var moves = Moves(new Player(rate, 0.1 / rate).Watch(1000, refreshesEach: refreshesEach));
        Assert.All(moves.Skip(1), x => Assert.Equal(move, x, 1e-4));
    }

    [Fact]
    public void AfterAHiccupTheWorldCatchesUpFiveFramesAndDropsTheRest()
    {
        var player = new Player(60);
        player.Watch(10);
        Assert.Equal(4, player.Pacer.FramesDue(player.Now + 4 / 60.0));
        // Some 116 frames have passed since the last call, but five are granted; the single frame
        // of the next call shows that the others aren't owed any longer.
        Assert.Equal(5, player.Pacer.FramesDue(player.Now + 2));
        Assert.Equal(1, player.Pacer.FramesDue(player.Now + 2 + 1 / 60.0));
    }

    [Fact]
    public void AfterLoadingTheWorldStartsAtItsFirstFrame()
    {
        var player = new Player(60);
        player.Watch(10);
        // Without this the three seconds would count as a hiccup and bring five frames.
        player.Pacer.Forgive();
        Assert.Equal(1, player.Pacer.FramesDue(player.Now + 3));
    }

    [Fact]
    public void PicturesThatADriverTakesInAHurryAfterAHiccupStillMoveEvenly()
    {
        var pacer = new Pacer();
        // Times in refreshes. The gap from 2 to 5 brings three frames at once, and the pictures at
        // 5.05 and 5.1, though almost no time has passed, still get one each.
        double[] taken = [0, 1, 2, 5, 5.05, 5.1, 6, 7, 8, 9, 10];
        Assert.Equal([1, 1, 1, 3, 1, 1, 1, 1, 1, 1, 1], taken.Select(refresh => pacer.FramesDue(refresh / 60)));
    }

    [Fact]
    public void WithoutADisplayToWaitForTheWorldKeepsTheSpeedOfTheClock()
    {
        var pacer = new Pacer();
        var frames = Enumerable.Range(0, 5000).Sum(i => pacer.FramesDue(i / 500.0));
        // Ten seconds of calls, 500 a second, are worth about 600 frames.
        Assert.InRange(frames, 590, 640);
    }
}
