/*
 * Draws single-pixel sprites, blown up to squares, with each material and reads back the colour
 * that results. Studio supplies the batch, the canvas and the log lines. One test compares exact
 * colours, one measures the change of brightness over a range of colours, and one checks that a
 * copied material is independent.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class MaterialTests : IDisposable
{
    private static readonly Sprite Green = new("green", 1, 1, [Color.Hex("#408040")]);

    private readonly Studio studio = new();

    public void Dispose() => studio.Dispose();

    /// <summary>
    /// Additive sums picture and background: 40+a0, 80+60, 40+60 give e0e0a0. Normal multiplies by
    /// the colour, and its alpha of 80 mixes half and half: 40 and a0 give 70. Flash moves the
    /// picture towards the colour by its alpha, so 0 leaves it unchanged.
    /// </summary>
    [Theory]
    [InlineData("Normal", "#ffffff", "#408040ff")]
    [InlineData("Normal", "#ff8000", "#404000ff")]
    [InlineData("Normal", "#ffffff80", "#707050ff")]
    [InlineData("Additive", "#ffffff", "#e0e0a0ff")]
    [InlineData("Flash", "#ff000080", "#a04020ff")]
    [InlineData("Flash", "#ff000000", "#408040ff")]
    [InlineData("Silhouette", "#ffffff", "#000000ff")]
    [InlineData("Pink", "#ffffff", "#d38ba5ff")]
    [InlineData("Pink", "#808080", "#6a4653ff")]
    [InlineData("Pink", "#00c0ff", "#c8577aff")]
    [InlineData("GreyCard", "#ffffff", "#878480ff")]
    public void ColourMeetsPictureAndBackground(string name, string color, string result)
    {
        var big = Matrix3x2.CreateScale(40);
        // An opaque Flash hides the picture, so this lays down a plain background.
        studio.Batch.Draw(Green, big, Color.Hex("#a06060"), Material.Flash);

        studio.Batch.Draw(Green, big, Color.Hex(color), Find(name));

        Assert.StartsWith(result, studio.ColourAt(0, 0), StringComparison.Ordinal);
    }

    /// <summary>Guidelines for people whom flicker makes ill call a change of a tenth of white a flash, and allow three in a second.</summary>
    [Theory]
    [InlineData("Normal", "Lit")]
    [InlineData("Pink", "LitPink")]
    public void HitsMayBlinkBecauseTheirLightIsFaint(string before, string after)
    {
        var seen = 0;
        for (var paper = 0; paper < 6 * 6 * 6; paper++)
        {
            // Reads paper as three digits to the base of six, a fifth of full strength each: 47
            // gives 5, 1, 1 and so red 1, green 0.2, blue 0.2.
            var sprite = new Sprite("paper", 1, 1, [new(paper % 6 / 5f, paper / 6 % 6 / 5f, paper / 36 / 5f)]);
            var step = BrightnessIn(after, sprite) - BrightnessIn(before, sprite);
            Assert.InRange(step, -0.099, 0.099);
            seen += step > 0.05 ? 1 : 0;
        }
        // The upper limit alone would also pass if the hit changed nothing; this demands a visible
        // one on more than 100 of the 216 colours.
        Assert.True(seen > 100, $"Only {seen} papers show a hit");
    }

    [Fact]
    public void CopyHasValuesOfItsOwnAndUnknownNamesAreReported()
    {
        var dye = new Material("Dye", "uniform shader picture; uniform float red; half4 main(float2 at) { return half4(red, 0, 0, 1); }") { ["red"] = 1 };
        var copy = dye.Copy();
        // Half of 255 reads back as 80, while the first material must still give ff. The shader
        // has no "blue", so that one is logged.
        copy["red"] = 0.5f;
        copy["blue"] = 1;

        studio.Batch.Draw(Green, Matrix3x2.CreateScale(20), Color.White, dye);
        studio.Batch.Draw(Green, Matrix3x2.CreateScale(20) * Matrix3x2.CreateTranslation(40, 0), Color.White, copy);

        Assert.Equal(("#ff0000ff", "#800000ff"), (studio.ColourAt(0, 0), studio.ColourAt(40, 0)));
        Assert.Contains("blue", Assert.Single(studio.Lines), StringComparison.Ordinal);
    }

    /// <summary>
    /// Looks up a public field by its name, so renaming a material breaks the rows at run time and
    /// not at compile time.
    /// </summary>
    private static Material Find(string name) => (Material)typeof(Material).GetField(name)!.GetValue(null)!;

    private double BrightnessIn(string material, Sprite sprite)
    {
        studio.Batch.Draw(sprite, Matrix3x2.CreateScale(40), Color.White, Find(material));
        var colour = Color.Hex(studio.ColourAt(0, 0));
        return 0.2126 * Linear(colour.R) + 0.7152 * Linear(colour.G) + 0.0722 * Linear(colour.B);

        // Undoes the sRGB curve, since the weights hold for light and not for stored values: a
        // stored 0.5 is only about 0.21 of the light.
        static double Linear(float share) => share <= 0.04045f ? share / 12.92 : Math.Pow((share + 0.055) / 1.055, 2.4);
    }
}
