/*
 * Tests of Mixer and its voices by the samples they put out. Hear renders a stretch of stereo and
 * keeps the left side, while Mixer.Step lets time pass without rendering for the test. Most sounds
 * are cosines made by Tone, with a peak of 0.5 and a length of one second unless told otherwise.
 * Mixer is static, so Dispose resets it.
 */
namespace Stage.Tests;

public sealed class MixerTests : IDisposable
{
    private const int Rate = Mixer.Rate;

    public void Dispose()
    {
        // The rendering comes after the reset, so that whatever may still be fading out does not
        // run into the next test.
        Mixer.Reset();
        Hear(0.1f);
    }

    public static TheoryData<string, Action<Voice>> Interventions => new()
    {
        { "start", voice => voice.Play() },
        { "stop", voice => voice.Stop() },
        { "pause", voice => voice.Pause() },
        { "volume", voice => voice.Volume = 0.1f },
        { "pan", voice => voice.Pan = -1 },
        { "pitch", voice => voice.Pitch = 2 },
        { "loop", _ => { } },
        { "end", voice => voice.Loop = false },
        { "pause all", _ => Mixer.IsPaused = true },
    };

    [Theory]
    [MemberData(nameof(Interventions))]
    public void NothingClicks(string what, Action<Voice> intervene)
    {
        var voice = new Voice { Sound = Tone(200), Loop = true };
        voice.Play();
        var before = Hear(0.3f);
        intervene(voice);
        var after = Hear(0.3f);
        voice.Resume();
        Mixer.IsPaused = false;
        var again = Hear(0.3f);

        // A click bends the wave far more sharply than the tone does.
        float[] all = [.. before, .. after, .. again];
        // This is twice the distance of the middle sample from the line between its neighbours. A
        // sudden jump of 0.1 would give about 0.1, five times the limit.
        var bend = Enumerable.Range(2, all.Length - 2).Max(i => MathF.Abs(all[i] - 2 * all[i - 1] + all[i - 2]));
        Assert.True(bend < 0.02f, $"{what}: {bend}");
    }

    /// <summary>
    /// Whatever is heard beside the wanted tone may have a hundred-thousandth of the power of a
    /// full tone, which is 0.5 * 0.5 / 2 = 0.125. In the last row, at 11000 * 8 = 88000 hertz, no
    /// tone is wanted, so nearly all power must be gone.
    /// </summary>
    [Theory]
    [InlineData(1000, 0.5f)]
    [InlineData(1000, 0.92f)]
    [InlineData(1000, 1.3f)]
    [InlineData(1000, 8)]
    [InlineData(5000, 1.7f)]
    [InlineData(11000, 8)] // Now above hearing, it must not come back down as another tone.
    public void PitchIsClean(int hertz, float pitch)
    {
        new Voice { Sound = Tone(hertz), Loop = true, Pitch = pitch }.Play();
        // The first tenth of a second is left out, as the sound may still be rising there. The 0.2
        // that remain hold a whole number of waves in each row, such as 184 at 920 hertz, which
        // keeps the sums below accurate.
        var heard = Hear(0.3f)[(Rate / 10)..];

        var power = heard.Average(sample => sample * sample);
        var (sine, cosine) = (0.0, 0.0);
        for (var i = 0; i < heard.Length; i++)
        {
            var angle = Math.Tau * hertz * pitch * i / Rate;
            // Multiplying by a sine and a cosine of the wanted pitch finds its strength whatever
            // its phase; half the sum of both squares is the power of that tone.
            sine += heard[i] * Math.Sin(angle) * 2 / heard.Length;
            cosine += heard[i] * Math.Cos(angle) * 2 / heard.Length;
        }
        var tone = hertz * pitch < Rate / 2 ? (sine * sine + cosine * cosine) / 2 : 0;
        Assert.InRange(Math.Abs(power - tone), 0, 0.125 * 1e-5);
        Assert.True(hertz * pitch > Rate / 2 || tone > 0.1, $"the tone has a power of {tone}");
    }

    [Fact]
    public void LoopGoesRound()
    {
        // Whole-number division makes three steps of 1000 samples, at 0, 0.2 and 0.4.
        var steps = new Sound("steps", () => [.. Enumerable.Range(0, 3000).Select(i => i / 1000 * 0.2f)]);
        new Voice { Sound = steps, Loop = true }.Play();
        var heard = Hear(0.2f);
        // Looks at the middle of each step, one block later because the sound does not begin at
        // once.
        float[] levels = [.. Enumerable.Range(0, 9).Select(i => MathF.Round(heard[i * 1000 + 500 + SoundRenderer.Block], 2))];
        Assert.Equal([0, 0.2f, 0.4f, 0, 0.2f, 0.4f, 0, 0.2f, 0.4f], levels);
    }

    /// <summary>
    /// The two sounds cancel out only if they run together to the very sample, also through a pause
    /// and a resume.
    /// </summary>
    [Fact]
    public void SoundsBegunInOneFrameStayTogether()
    {
        var (melody, inverse) = (Tone(300), new Sound("inverse", () => [.. Samples(300).Select(sample => -sample)]));
        Voice[] layers = [new() { Sound = melody, Loop = true }, new() { Sound = inverse, Loop = true }];
        foreach (var change in (Action<Voice>[])[voice => voice.Play(), voice => voice.Pause(), voice => voice.Resume()])
        {
            foreach (var layer in layers)
                change(layer);
            Assert.All(Hear(0.1f), sample => Assert.InRange(sample, -0.001f, 0.001f));
        }
    }

    [Fact]
    public void SoundStartsWithTheNextBlock()
    {
        new Voice { Sound = Tone(1000) }.Play();
        // For silence FindIndex gives -1, which is out of the range too.
        Assert.InRange(Array.FindIndex(Hear(0.1f), sample => sample != 0), 0, 2 * SoundRenderer.Block);
    }

    /// <summary>
    /// The 40 tones all begin at their peak of 0.5, which would add up to 20.
    /// </summary>
    [Fact]
    public void CrowdOfLoudSoundsIsHeldBelowTheLimit()
    {
        for (var i = 0; i < 40; i++)
            new Voice { Sound = Tone(100 + i * 50) }.Play();
        Assert.InRange(Hear(0.5f).Max(MathF.Abs), 0.5f, 1);
    }

    /// <summary>
    /// The music began first but lasts 20 seconds, so the oldest noise is the nearest to its end.
    /// The noises start within 100 / 600 = 0.17 seconds, so none of these one-second tones ends by
    /// itself.
    /// </summary>
    [Fact]
    public void AmongTooManyTheNearestToItsEndMakesRoom()
    {
        var music = new Voice { Sound = Tone(100, 20) };
        music.Play();
        Voice[] noises = [.. Enumerable.Range(0, 100).Select(_ => new Voice { Sound = Tone(100), Volume = 0.001f })];
        foreach (var noise in noises)
        {
            noise.Play();
            Hear(1 / 600f);
        }
        Assert.True(music.IsPlaying);
        Assert.False(noises[0].IsPlaying);
        Assert.True(noises[^1].IsPlaying);
        Assert.Equal(Mixer.MostVoices - 1, noises.Count(noise => noise.IsPlaying));
    }

    /// <summary>
    /// At pitch 2 the tone takes 0.5 seconds. The voice uses 0.4, nothing during its pause, and
    /// then 0.11, which passes the end.
    /// </summary>
    [Fact]
    public void UnheardSoundsTakeTheirTime()
    {
        var voice = new Voice { Sound = Tone(100), Pitch = 2 };
        voice.Play();
        Assert.True(voice.IsPlaying);
        Mixer.Step(0.4f);
        Assert.True(voice.IsPlaying);

        voice.Pause();
        Assert.False(voice.IsPlaying);
        Mixer.Step(1);
        voice.Resume();
        Assert.True(voice.IsPlaying);

        Mixer.Step(0.11f);
        Assert.False(voice.IsPlaying);
    }

    /// <summary>
    /// A voice held by the mixer's pause still counts as playing, unlike one paused by itself, and
    /// its second is used up only afterwards.
    /// </summary>
    [Fact]
    public void PauseOfTheMixerSparesWhatIgnoresIt()
    {
        var held = new Voice { Sound = Tone(100) };
        var menu = new Voice { Sound = Tone(100), IgnoresPause = true };
        held.Play();
        menu.Play();
        Mixer.IsPaused = true;
        Mixer.Step(2);
        Assert.True(held.IsPlaying);
        Assert.False(menu.IsPlaying);
        Mixer.IsPaused = false;
        Mixer.Step(2);
        Assert.False(held.IsPlaying);
    }

    /// <summary>The left side.</summary>
    private static float[] Hear(float seconds)
    {
        // Left and right alternate, hence twice the number of samples.
        var samples = new float[2 * (int)(seconds * Rate)];
        Mixer.Render(samples);
        return [.. samples.Where((_, i) => i % 2 == 0)];
    }

    /// <summary>Begins at its loudest, so that every careless cut is heard.</summary>
    private static IEnumerable<float> Samples(int hertz, int seconds = 1) =>
        Enumerable.Range(0, seconds * Rate).Select(i => 0.5f * MathF.Cos(MathF.Tau * hertz * (i % Rate) / Rate));

    private static Sound Tone(int hertz, int seconds = 1) => new($"{hertz} Hz", () => [.. Samples(hertz, seconds)]);
}
