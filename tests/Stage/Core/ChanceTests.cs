/*
 * Checks random draws by seed and by count. Chance keeps its state between calls, so tests that
 * compare values seed it first.
 */
namespace Stage.Tests;

public class ChanceTests
{
    [Fact]
    public void TheSameSeedBringsTheSameLuck()
    {
        float[] Draw()
        {
            Chance.Seed(7);
            return [Chance.Value, Chance.Float(-3, 3), Chance.Int(0, 1000), Chance.PointInDisc().X];
        }

        Assert.Equal(Draw(), Draw());
    }

    [Fact]
    public void WhimsUseUpNoLuck()
    {
        Chance.Seed(7);
        var luck = Chance.Value;
        Chance.Seed(7);
        // Were this to use up a seeded draw, the next Value would differ from luck.
        Chance.Whim(3);
        Assert.Equal(luck, Chance.Value);
    }

    /// <summary>
    /// The end is left out in both directions, so 0 to -2 gives 0 and -1; equal ends give that
    /// number.
    /// </summary>
    [Theory]
    [InlineData(0, 3, new[] { 0, 1, 2 })]
    [InlineData(4, 4, new[] { 4 })]
    [InlineData(0, -2, new[] { -1, 0 })]
    public void IntegersStopBeforeTheEnd(int from, int to, int[] expected) =>
        Assert.Equal(expected, Enumerable.Range(0, 200).Select(_ => Chance.Int(from, to)).Distinct().Order());

    [Fact]
    public void PointsFillTheDiscEvenly()
    {
        var inner = 0;
        for (var i = 0; i < 10_000; i++)
        {
            var distance = Chance.PointInDisc().Length();
            Assert.InRange(distance, 0, 1.000001f);
            if (distance < 0.5f)
                inner++;
        }
        // Half the radius holds a quarter of the area, so about 2500 of 10,000; an evenly drawn
        // distance would give about 5000.
        Assert.InRange(inner, 2200, 2800);
    }
}
