namespace Game.Tests;

public sealed class PaperWordTests : StageTest
{
    [Theory]
    [InlineData("the quick brown fox jumps over the lazy dog", 0)]
    [InlineData("0123456789 &!?.,-+':\nsecond line", 0)]
    [InlineData("écu", 1)]
    public void EveryLetterIsAPartAndMissingOnesAreNamed(string text, int missing)
    {
        using var log = new LogListener();
        var word = new PaperWord(text);

        var parts = word.Letters.Split(' ').Select(word.Drawing.Find);
        Assert.Equal(text.Count(letter => !char.IsWhiteSpace(letter)), parts.Count(part => part is not null));
        Assert.Equal(missing, log.Lines.Count);
    }

    [Fact]
    public void CutOutsMoveIntoEachOthersGaps() =>
        Assert.True(WidthOf("AVAVAV") < WidthOf("AAAVVV") - 40);

    private static float WidthOf(string text) => new PaperWord(text, onCards: false).Drawing.Root.Bounds().Width;
}
