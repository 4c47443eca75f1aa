/*
 * Checks that words made of paper letters have a part for each letter, log what they can't draw,
 * and keep their height and spacing.
 */
namespace Game.Tests;

public sealed class PaperWordTests : StageTest
{
    [Theory]
    [InlineData("the quick brown fox jumps over the lazy dog", 0)]
    [InlineData("0123456789 &!?.,-+':\nsecond line", 0)]
    [InlineData("Çà et là, ŁÓDŹ", 0)]
    [InlineData("漢字", 2)]
    public void EveryLetterIsAPartAndMissingOnesAreNamed(string text, int missing)
    {
        using var log = new LogListener();
        var word = new PaperWord(text);

        // Even a letter that can't be drawn has its part: both of the last word's are found, and
        // each is logged once.
        var parts = word.Letters.Split(' ').Select(word.Drawing.Find);
        Assert.Equal(text.Count(letter => !char.IsWhiteSpace(letter)), parts.Count(part => part is not null));
        Assert.Equal(missing, log.Lines.Count);
    }

    [Fact]
    public void AllLettersOfEuropeAreThere()
    {
        using var log = new LogListener();
        // Both ends are included, and IsLetter drops the signs for times and divided by.
        var letters = Enumerable.Range(0xc0, 0x17f - 0xc0 + 1).Select(static code => (char)code).Where(char.IsLetter);

        _ = new PaperWord(string.Concat(letters));

        Assert.Empty(log.Lines);
    }

    [Fact]
    public void AccentsLeaveAWordItsHeight() =>
        Assert.InRange(new PaperWord("ÊÇ").Drawing.Root.Bounds().Height, 130, 150);

    /// <summary>
    /// The letters are the same in both words, so only the order can make the difference.
    /// </summary>
    [Fact]
    public void CutOutsMoveIntoEachOthersGaps() =>
        Assert.True(WidthOf("AVAVAV") < WidthOf("AAAVVV") - 40);

    private static float WidthOf(string text) => new PaperWord(text, onCards: false).Drawing.Root.Bounds().Width;
}
