/*
 * Feeds command lines to Options.Parse: good ones have to pass without an exception, and bad ones
 * have to raise a FormatException whose message is a single line with the expected hint.
 */
namespace Game.Tests;

public class OptionsTests
{
    /// <summary>
    /// There is nothing to assert, as any exception fails the test.
    /// </summary>
    [Theory]
    [InlineData("--scene slime --mode hard --players 2 --seed 7 --data here --headless --seconds 3.5 --shots 1,2 --out a.png")]
    [InlineData("--headless --shots 1")]
    [InlineData("")]
    public void WhatIsRightIsTaken(string line) => Options.Parse(Words(line));

    [Theory]
    [InlineData("--frob", "no option --frob")]
    [InlineData("slime", "no option slime")]
    [InlineData("--scene", "needs a value")]
    [InlineData("--mode brutal", "easy or normal or hard")]
    [InlineData("--mode 2", "easy or normal or hard")]
    [InlineData("--players 3", "1 or 2")]
    [InlineData("--seconds soon", "seconds")]
    [InlineData("--seconds -1", "seconds")]
    [InlineData("--seconds infinity", "seconds")]
    [InlineData("--seconds 1,5", "2.5")]
    [InlineData("--keys NaN_Enter", "time and a key")]
    [InlineData("--seed x", "whole number")]
    [InlineData("--headless", "--seconds")]
    [InlineData("--keys 0.5_Entr", "'Entr' is no key")]
    [InlineData("--keys 0.5_7", "'7' is no key")]
    [InlineData("--keys Enter", "time and a key")]
    public void WhatIsWrongGetsOneLineOfHelp(string line, string help)
    {
        var fault = Assert.Throws<FormatException>(() => Options.Parse(Words(line)));
        Assert.Contains(help, fault.Message, StringComparison.Ordinal);
        Assert.DoesNotContain('\n', fault.Message);
    }

    /// <summary>
    /// An underscore stands for a space inside one argument and is replaced after the split:
    /// "--keys 0.5_Entr" becomes the two words "--keys" and "0.5 Entr".
    /// </summary>
    private static string[] Words(string line) =>
        [.. line.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static word => word.Replace('_', ' '))];
}
