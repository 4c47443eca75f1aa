/*
 * Renders sounds through the Mixer into arrays and judges the samples and the lines logged on the
 * way. Each test goes through Hear, which plays one voice, keeps what is rendered and then empties
 * the mixer for the next one. The mixer and Log.Sink are static, so the constructor swaps the sink
 * for a list and Dispose puts the old one back.
 */
namespace Stage.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly List<string> log = [];
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still catches the sink that
    /// was there before the test.
    /// </summary>
    private readonly Action<LogLevel, string> sink = Log.Sink;

    public SoundTests() => Log.Sink = (_, line) => log.Add(line);

    public void Dispose() => Log.Sink = sink;

    public static TheoryData<Sound> Broken =>
    [
        new Sound("nowhere.ogg"),
        new Sound("Stage.Tests.dll"),
        new Sound("empty", () => []),
        new Sound("faulty", () => throw new InvalidOperationException("no idea")),
    ];

    [Theory]
    [MemberData(nameof(Broken), DisableDiscoveryEnumeration = true)]
    public void KnockStandsInForWhatCannotBePlayed(Sound sound)
    {
        // Both playing and asking for the length need the sound, yet Single allows one log line in
        // all.
        Assert.True(Hear(sound, 0.1f).Max() > 0.05f);
        Assert.Equal(0.1f, sound.Length);
        Assert.Contains(sound.Name, Assert.Single(log));
    }

    [Fact]
    public void TuneIsHeardToItsEndAndFromItsStartAgain()
    {
        var tune = new Sound("Sound/tune.ogg");
        Assert.Equal(12, tune.Length, 0.01f);
        for (var time = 0; time < 2; time++)
        {
            var heard = Hear(tune, 14);
            // 300 Hz all the way: a gap or a seam would change the count.
            var rises = Enumerable.Range(1, heard.Length - 1).Count(i => heard[i - 1] <= 0.01f && heard[i] > 0.01f);
            // 12 seconds at 300 Hz make 3600 rises; the two seconds of silence at the end add
            // none.
            Assert.InRange(rises, 3595, 3605);
        }
        Assert.Empty(log);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.3f)]
    public void TuneGoesRoundAsIfItWereDecodedWhole(float pitch)
    {
        // Longer than a reel holds at this rate, and many rounds.
        const float Seconds = 80;
        var whole = new Sound("Sound/tune.ogg", () => Recording.Open("Sound/tune.ogg", whole: true));

        var (expected, heard) = (Hear(whole, Seconds, loop: true, pitch), Hear(new Sound("Sound/tune.ogg"), Seconds, loop: true, pitch));

        // Without this, two silences would pass as equal.
        Assert.True(expected[^Mixer.Rate..].Max() > 0.05f);
        // The common prefix is as long as the whole only if no sample differs; otherwise the
        // failure shows where the first difference lies.
        Assert.Equal(expected.Length, expected.AsSpan().CommonPrefixLength(heard));
    }

    [Fact]
    public void TuneThatIsGoneByNowFallsSilent()
    {
        var file = Path.GetTempFileName();
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Sound/tune.ogg"), file, overwrite: true);
        var tune = new Sound(file);
        // Asking for the length while the file exists makes the loss happen later, at playing.
        Assert.Equal(12, tune.Length, 0.01f);
        File.Delete(file);

        Assert.Equal(0, Hear(tune, 2)[^1000..].Max());
        Assert.Contains(file, Assert.Single(log));
    }

    /// <summary>
    /// The mixer writes left and right in turn, hence twice the samples, of which the even ones,
    /// the left channel, are returned.
    /// </summary>
    private static float[] Hear(Sound sound, float seconds, bool loop = false, float pitch = 1)
    {
        var voice = new Voice { Sound = sound, Loop = loop, Pitch = pitch };
        voice.Play();
        var samples = new float[2 * (int)(seconds * Mixer.Rate)];
        Mixer.Render(samples);
        voice.Stop();
        // Rendered only to be thrown away: what still sounds after Stop must not leak into the
        // next hearing.
        Mixer.Render(new float[80 * SoundRenderer.Block]);
        return [.. samples.Where((_, i) => i % 2 == 0)];
    }
}
