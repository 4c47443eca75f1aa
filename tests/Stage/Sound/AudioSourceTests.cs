/*
 * Tests of AudioSource on objects in World, judged by what the mixer puts out. The constructor
 * gives Mixer a recorder that keeps the peaks of the left and right side, and Pass lets World run
 * on, which makes the sounds play. Tests then compare these peaks, or IsPlaying, after a known
 * time; the tone lasts one second.
 */
namespace Stage.Tests;

public sealed class AudioSourceTests : IDisposable
{
    private static readonly Sound Tone =
        new("tone", () => [.. Enumerable.Range(0, Mixer.Rate).Select(i => 0.2f * MathF.Sin(MathF.Tau * 300 * i / Mixer.Rate))]);

    private readonly AudioSource source = new() { Clip = Tone };
    private float left;
    private float right;

    public AudioSourceTests()
    {
        World.Reset();
        // Samples come in pairs, left then right. Starting from 0 forgets earlier peaks, so
        // silence reads as 0.
        Mixer.Recorder = samples =>
        {
            left = right = 0;
            for (var i = 0; i < samples.Length; i += 2)
                (left, right) = (MathF.Max(left, samples[i]), MathF.Max(right, samples[i + 1]));
        };
    }

    public void Dispose() => World.Reset();

    /// <summary>
    /// The nearer side keeps the tone's peak of 0.2 and the farther one drops, to half of it at
    /// 5000 units.
    /// </summary>
    [Theory]
    [InlineData(0, 0.2f, 0.2f)]
    [InlineData(320, 0.15f, 0.2f)]
    [InlineData(-5000, 0.2f, 0.1f)]
    public void ObjectIsHeardFromWhereItIs(float x, float expectedLeft, float expectedRight)
    {
        var sounding = World.Add(new("bell") { source });
        source.Play();
        World.Advance();
        sounding.Transform.Position = new(x, 0, 0);
        Pass(0.1f);
        Assert.Equal((expectedLeft, expectedRight), (left, right), (a, b) => Near(a.Item1, b.Item1) && Near(a.Item2, b.Item2));

        static bool Near(float a, float b) => MathF.Abs(a - b) < 0.005f;
    }

    /// <summary>
    /// At the pause, 0.6 seconds in, the shots have 0.4 and 0.9 left, and the pause uses up none of
    /// it. After 0.45 more the second still sounds; after 0.95 both are over.
    /// </summary>
    [Fact]
    public void OneShotsOverlapAndCountAsPlaying()
    {
        World.Add(new("bell") { source });
        source.PlayOneShot();
        Pass(0.5f);
        source.PlayOneShot();
        Pass(0.1f);
        source.Pause();
        Assert.False(source.IsPlaying);
        Pass(2);
        source.Resume();
        Pass(0.45f);
        Assert.True(source.IsPlaying);
        Pass(0.5f);
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// At pitch 2 the tone is over in half a second, so sound after a whole one shows that the copy
    /// took over Loop.
    /// </summary>
    [Fact]
    public void DestroyedObjectFallsSilentAndItsCopySoundsOn()
    {
        var template = new SceneObject("bell") { new AudioSource { Clip = Tone, Loop = true, Pitch = 2 } };
        template.Get<AudioSource>()!.Play();
        Assert.False(template.Get<AudioSource>()!.IsPlaying);

        var (first, second) = (template.Copy(), template.Copy());
        var gone = first.Get<AudioSource>()!;
        gone.Play();
        first.Destroy();
        Pass(0.1f);
        Assert.False(gone.IsPlaying);
        Assert.Equal(0, left);

        second.Get<AudioSource>()!.Play();
        Pass(1);
        Assert.True(left > 0);
    }

    private static void Pass(float seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
            World.Advance();
    }
}
