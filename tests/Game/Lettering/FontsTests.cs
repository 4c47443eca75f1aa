/*
 * Checks that text in the speech font shows the right number of letters, logs nothing and keeps
 * one size. Brackets, braces, spaces and tags don't count as visible.
 */
namespace Game.Tests;

public sealed class FontsTests : StageTest
{
    [Theory]
    [InlineData("eE&", 3)]
    [InlineData("!1", 2)]
    [InlineData("[ {]}", 0)]
    [InlineData("<font=\"BrimbleNumbers-Bold SDF\">11</font>", 2)]
    public void SpeechMixesTheCutsOfALetter(string text, int visible)
    {
        using var log = new LogListener();
        var letters = Place(new Text(text) { Font = Fonts.Speech }).Characters.ToArray();

        Assert.Equal(visible, letters.Count(letter => letter.IsVisible));
        Assert.Empty(log.Lines);
        // Dividing by 3 before rounding lets small differences in size pass.
        if (visible > 0)
            Assert.Single(letters.Select(letter => MathF.Round((letter.Corners[3] - letter.Corners[0]).Length() / 3)).Distinct());
    }
}
