/*
 * Checks the small value types that patterns and movement are built from: key and value steps,
 * number ranges and three-way signs.
 */
namespace Game.Tests;

public class ValuesTests
{
    /// <summary>
    /// Entries without exactly one colon are passed over in silence. A value that is no number, or
    /// a missing key, is dropped with a logged line each, hence the 2.
    /// </summary>
    [Theory]
    [InlineData("D:0.5,P:1", "D=0.5 P=1", 0)]
    [InlineData(" S : 2 ,P: -1.5", "S=2 P=-1.5", 0)]
    [InlineData("", "", 0)]
    [InlineData("P:1,,D,P:1:2,D:3", "P=1 D=3", 0)]
    [InlineData("D:x, :3,P:1", "P=1", 2)]
    public void PatternStringsReadAsSteps(string text, string steps, int complaints)
    {
        using var log = new LogListener();

        var read = KeyValue.ListFromString(text);

        Assert.Equal(steps, string.Join(' ', read.Select(step => FormattableString.Invariant($"{step.key}={step.value}"))));
        Assert.Equal(complaints, log.Lines.Count);
    }

    /// <summary>
    /// The maximum loses its fraction and is itself left out: 3.9 becomes 3, so 1 and 2 remain. If
    /// nothing remains, as with 2 to 2.5, the minimum is drawn.
    /// </summary>
    [Theory]
    [InlineData(1, 3.9f, new[] { 1, 2 })]
    [InlineData(2, 2.5f, new[] { 2 })]
    [InlineData(5, 8, new[] { 5, 6, 7 })]
    public void ARangeDrawsWholeNumbersBelowItsMaximum(float min, float max, int[] expected)
    {
        var range = new MinMax(min, max);
        Assert.Equal(expected, Enumerable.Range(0, 200).Select(_ => range.RandomInt()).Distinct().Order());
    }

    [Fact]
    public void ARangeMayRunBackwards()
    {
        var range = new MinMax(5, 1);
        for (var i = 0; i < 200; i++)
            Assert.InRange((float)range, 1, 5);
        // A quarter of the way from 5 to 1 is 4; progress outside 0 to 1 stays at the nearer end.
        Assert.Equal([5, 4, 1], [range.GetFloatAt(-1), range.GetFloatAt(0.25f), range.GetFloatAt(2)]);
    }

    [Fact]
    public void DirectionsTakeTheSignOfWhatTheyAreMadeOf()
    {
        Trilean2 stick = new Vector2(-0.2f, 0);

        Assert.Equal(new Trilean2(-1, 0), stick);
        Assert.Equal(new Vector2(-1, 0), (Vector2)stick);
        Assert.Equal("Trilean2(x:-1, y:0)", stick.ToString());
        // Zero converts to true, so this cast is no test for a direction being pressed.
        Assert.True((bool)stick.y);
        Assert.Equal(-250, stick.x * 250f);
    }
}
