/*
 * Checks how pattern texts are read as steps and how a cursor walks through them, round and round.
 * Cursors that begin at random are given texts whose outcome is the same from any start, or can be
 * tested for every start.
 */
namespace Game.Tests;

public sealed class PatternCursorTests
{
    /// <summary>
    /// Blanks are dropped and letters raised. A D with a number is a wait, with or without the
    /// colon, but a bare D is not.
    /// </summary>
    [Theory]
    [InlineData("A700", 'A', 700, false)]
    [InlineData(" hj", 'H', 0, false)]
    [InlineData("-130", '\0', -130, false)]
    [InlineData("D.5", 'D', 0.5f, true)]
    [InlineData("d:1.5", 'D', 1.5f, true)]
    [InlineData("D", 'D', 0, false)]
    [InlineData("", '\0', 0, false)]
    public void ReadsAStep(string text, char letter, float number, bool isWait)
    {
        var step = PatternCursor.AtRandom(text).Next();
        Assert.Equal((letter, number, isWait), (step.Letter, step.Number, step.IsWait));
    }

    [Theory]
    [InlineData("B,B,S,B", 2)]
    [InlineData("B,B", 0)]
    public void BeginsAtALetterIfThereIsOne(string text, int index) => Assert.Equal(index, PatternCursor.AtRandomLetter(text, 'S').Index);

    /// <summary>
    /// A dash after a number joins, and one where a number should begin is its sign: -100--50-20 is
    /// -100, -50 and 20.
    /// </summary>
    [Theory]
    [InlineData("1-2-3", "1 2 3")]
    [InlineData("-100--50-20", "-100 -50 20")]
    [InlineData("R-P", "R P")]
    [InlineData("7", "7")]
    public void GroupsAreJoinedByDashesThatAreNoSigns(string text, string group) =>
        Assert.Equal(group, string.Join(' ', new PatternStep(text).Group));

    [Fact]
    public void OneTextLeadsOnToTheNext()
    {
        var cursor = PatternCursor.ThroughAll("1,2", "3", "4,5,6");
        // Seven steps out of six pass the end at least once, and the doubled text holds such a run
        // from each possible start.
        Assert.Contains(string.Concat(Enumerable.Range(0, 7).Select(_ => cursor.Next())), "123456123456");
    }

    [Fact]
    public void WaitsAreTakenOnceRoundAtMost()
    {
        var cursor = new PatternCursor("D1,D0.5,4");
        Assert.Equal((1.5f, null, 4, 1.5f), (cursor.TakeWaits(), cursor.TakeWaits(), cursor.Next().Int, cursor.TakeWaits()));
        // With nothing but waits the cursor stops after one round, 1 + 2 = 3, instead of adding
        // for ever.
        Assert.Equal(3, new PatternCursor("D1,D2").TakeWaits());
        Assert.Null(new PatternCursor().TakeWaits());
    }

    [Fact]
    public void KeepsItsPlaceInAnotherTextIfThatIsLongEnough()
    {
        var cursor = new PatternCursor("1,2,3,4") { Index = 2 };
        Assert.Equal(7, cursor.Use("5,6,7,8").Next().Int);
        // The cursor now stands at 3, which a text of two steps does not have, so it begins again
        // at 0.
        Assert.Equal(9, cursor.Use("9,10").Next().Int);
    }
}
