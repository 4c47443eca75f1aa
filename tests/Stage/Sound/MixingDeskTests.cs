/*
 * Tests of how MixingDesk turns faders and blended snapshots into the gain of each group. Levels
 * are in decibels, and a gain is the factor 10^(level / 20), multiplied by that of the group
 * above. Tests call Step before they read the gains.
 */
namespace Stage.Tests;

public class MixingDeskTests
{
    private readonly MixerGroup music = new("music", "MusicVolume");
    private readonly MixerGroup noises = new("noises");
    private readonly MixerGroup crackle = new("crackle") { Level = -80 };
    private readonly MixingDesk desk;

    public MixingDeskTests() => desk = new(
        new("master", "MasterVolume") { music, noises, crackle },
        new MixerSnapshot("Play"),
        new MixerSnapshot("Paused") { { music, -20 }, { noises, -80 } },
        new MixerSnapshot("Old") { { crackle, 0 } });

    /// <summary>
    /// A level of -6.3 is a factor of 0.484, which noises takes from master. A name that no group
    /// has reads 0, whatever was set.
    /// </summary>
    [Fact]
    public void FadersMultiplyDownTheTreeAndReadAsSet()
    {
        desk["MasterVolume"] = -6.3f;
        desk["MusicVolume"] = -200;
        desk["Elsewhere"] = -10;
        desk.Step(0);
        Assert.Equal((-6.3f, -200f, 0f), (desk["MasterVolume"], desk["MusicVolume"], desk["Elsewhere"]));
        Assert.Equal((0, 0.484f, 0), Gains());
    }

    /// <summary>
    /// Asking again for the same mix must not begin the blend anew. After half of its second, music
    /// is at 0.1 * (1 + 0.1) / 2 = 0.055: factors are blended, not decibels.
    /// </summary>
    [Fact]
    public void BlendTakesItsTimeHoweverOftenItIsAskedFor()
    {
        desk["MusicVolume"] = -20;
        for (var frame = 0; frame < 10; frame++)
        {
            for (var component = 0; component < 3; component++)
                Blend(1, ("Paused", 1), ("Play", 0));
            desk.Step(0.05f);
        }
        Assert.Equal((0.055f, 0.5f, 0), Gains());
        desk.Step(0.5f);
        Assert.Equal((0.01f, 0, 0), Gains());
        Assert.Equal(-20, desk["MusicVolume"]);

        // Weights count by their share, here 1/4 and 3/4. Old does not name music and so leaves it
        // at 1: 0.1 * (0.1 / 4 + 3 / 4) = 0.0775.
        Blend(0, ("Paused", 1), ("Old", 3));
        desk.Step(0);
        Assert.Equal((0.078f, 0.75f, 0.75f), Gains());

        // Weights that add up to 0 leave the mix as it is.
        Blend(0, ("Play", 0));
        desk.Step(1);
        Assert.Equal((0.078f, 0.75f, 0.75f), Gains());
    }

    private void Blend(float seconds, params (string Name, float Weight)[] mixes) =>
        desk.Blend([.. mixes.Select(mix => desk.Find(mix.Name)!)], [.. mixes.Select(mix => mix.Weight)], seconds);

    private (float, float, float) Gains() => (MathF.Round(music.Gain, 3), MathF.Round(noises.Gain, 3), MathF.Round(crackle.Gain, 3));
}
