/*
 * Builds texts with Make and checks their letters, measured sizes and bounds: which tags are
 * followed, how lines break, shrink and align, and what is logged for missing signs. The log sink
 * is static, so the constructor swaps in one that collects lines and Dispose puts the former one
 * back. Default letters are 28 high, which the sizes in the tests build on.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class TextTests : WorldTest
{
    /// <summary>
    /// Read by the field initialiser, which runs before the constructor body replaces the sink.
    /// </summary>
    private readonly Action<LogLevel, string> sinkBefore = Log.Sink;
    private readonly List<string> lines = [];

    public TextTests() => Log.Sink = (_, line) => lines.Add(line);

    public override void Dispose()
    {
        Log.Sink = sinkBefore;
        base.Dispose();
    }

    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<color=#ff0000>r</color>b", "rb")]
    [InlineData("<size=15> </size><font=\"Fraunces-Black\"><b><size=36><line-height=1>3</size></b></font>!", " 3!")]
    [InlineData("1 < 2 > <3 <color=red>x</color> </b>", "1 < 2 > <3 <color=red>x</color> </b>")]
    [InlineData("<color=#ff00zz>x", "<color=#ff00zz>x")]
    public void TagsAreFollowedAndEverythingElseIsShown(string value, string shown)
    {
        // Blanks count as characters but are not visible, hence the two separate counts. A tag
        // with a bad colour, or a closing tag without its opening one, stays in the text letter by
        // letter.
        Assert.Equal(shown.Count(letter => letter != ' '), Make(value).Characters.ToArray().Count(letter => letter.IsVisible));
        Assert.Equal(shown.Length, Make(value).Characters.Length);
    }

    [Fact]
    public void TagsEndWhereTheyAreClosed()
    {
        var letters = Make("a<size=56>a<b>a</size>a").Characters;

        var heights = letters.ToArray().Select(letter => MathF.Round(letter.Corners[1].Y - letter.Corners[0].Y)).ToArray();
        // The size is closed while the bold tag inside it is still open, and the last letter must
        // be back at the first height.
        Assert.Equal(heights[0], heights[3]);
        Assert.True(heights[1] > 1.5f * heights[0]);
    }

    [Fact]
    public void LettersLeanIntoEachOther()
    {
        // Both words have the same letters, but the first has five pairs of A next to V and the
        // second just one, so only kerning can make it narrower.
        Assert.True(Make("AVAVAV").PreferredWidth < Make("AAAVVV").PreferredWidth - 2);
        Assert.Equal(Make("A").PreferredWidth, Make("<color=#ff0000>A</color>").PreferredWidth);
    }

    [Theory]
    [InlineData(0, 1, -100, 50)]
    [InlineData(0.5f, 0.5f, -1, 0)]
    [InlineData(1, 0, 100, -50)]
    public void TextKeepsToItsSideOfTheRectangle(float x, float y, float at, float height)
    {
        var text = Make("two\nlines", 200, 100);
        text.Align = new(x, y);

        var bounds = text.TextBounds;
        // Adding the width times x picks the left edge for 0, the middle for 0.5 and the right
        // edge for 1. In the middle the expected place is 0.
        Assert.Equal(x == 0.5f ? 0 : at, bounds.MinX + bounds.Width * x, 0.01);
        Assert.Equal(height, bounds.MinY + bounds.Height * y, 0.01);
    }

    [Fact]
    public void LongLinesBreakAtBlanksOrShrink()
    {
        var text = Make("some words that are too long for one line", 150, 80);
        var (oneLine, natural) = (text.PreferredHeight, text.PreferredWidth);

        text.Wraps = true;
        Assert.Equal(5 * oneLine, text.PreferredHeight, 0.01);
        Assert.InRange(text.TextBounds.Width, 100, 150);
        // The preferred width stays that of the unbroken line even while wrapping.
        Assert.Equal(natural, text.PreferredWidth);

        text.ShrinksToFit = true;
        Assert.InRange(text.TextBounds.Height, 50, 80);

        (text.Wraps, text.SmallestSize) = (false, 20);
        // Unwrapped, the line would have to shrink further to fit 150, but it stops at size 20 of
        // 28 and runs over.
        Assert.Equal(natural * 20 / 28, text.TextBounds.Width, 0.01);
    }

    [Theory]
    [InlineData("aaaa aaaa aaaa aaaa", 2)]
    [InlineData("aaaa aaaa aaaa\naaaa", 1)]
    [InlineData("aaaaaaaaaaaa aaaa", 1)]
    public void TheLastLineHasASecondWordIfThereIsOneToSpare(string value, int words)
    {
        // Three words just fit. Four would break as three and one, so one word moves down to make
        // two and two. A written line break is kept as it is, and a first line of a single long
        // word has none to give.
        var text = Make(value, new Text("aaaa aaaa aaaa").PreferredWidth + 1);
        text.Wraps = true;

        var letters = text.Characters.ToArray();
        Assert.Equal(4 * words, letters.Count(letter => letter.IsVisible && letter.Baseline == letters[^1].Baseline));
        Assert.Equal(2, letters.Where(static letter => letter.IsVisible).Select(static letter => letter.Baseline).Distinct().Count());
    }

    [Fact]
    public void MissingSignsAndPicturesAreNamedOnce()
    {
        var text = Make("a 世 世 <sprite=7>");

        // The missing signs and the picture still take a visible place.
        Assert.Equal([true, false, true, false, true, false, true], text.Characters.ToArray().Select(letter => letter.IsVisible));
        // One line is for the picture and one for the sign, although that occurs twice.
        Assert.Equal(2, lines.Count);
        Assert.Contains("U+4E16", lines[1], StringComparison.Ordinal);
    }

    [Fact]
    public void MovedLettersStayUntilTheTextIsBuiltAnew()
    {
        var text = Make("jump");
        var before = text.Characters[1].Center;

        text.Characters[1].Move(new(0, 10));
        // Reading the characters again must not lay them out anew, or the move would be lost.
        Assert.Equal(before + new Vector2(0, 10), text.Characters[1].Center);

        text.Rebuild();
        Assert.Equal(before, text.Characters[1].Center);
    }

    private static Text Make(string value, float width = 0, float height = 0)
    {
        var text = new Text(value);
        World.Add(new SceneObject("text", new RectTransform(0, 0, width, height)) { text });
        return text;
    }
}
