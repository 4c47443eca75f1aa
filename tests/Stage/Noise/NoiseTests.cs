/*
 * Records noises and measures the samples: loudness, peaks, ends, seams and lengths. The families
 * are found by reflection, so a new public factory on Noise is tested without being listed here.
 * The other tests build their noises by hand to check looping and the verbs that combine them.
 */
using System.Reflection;

namespace Stage.Tests;

public class NoiseTests
{
    private static readonly Dictionary<string, Noise> Families = typeof(Noise)
        .GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(method => method.ReturnType == typeof(Noise) && method.Name != nameof(Noise.Tune))
        .ToDictionary(
            method => method.Name,
            method => (Noise)method.Invoke(null, [.. method.GetParameters().Select(p => p.HasDefaultValue ? p.DefaultValue : "ya-hoo!")])!);

    public static TheoryData<string> Names => [.. Families.Keys];

    [Theory, MemberData(nameof(Names))]
    public void EveryFamilyIsHeardWithoutClicksOrClipping(string name)
    {
        var noise = Families[name];
        for (var i = 0; i < noise.Takes(name).Length; i++)
        {
            var take = noise.Record(i);
            Assert.InRange(Loudness.Loudest(take, noise.Loops), -24, -16.5f);
            Assert.InRange(take.Max(MathF.Abs), .05f, .95f);
            // An average near 0 means that the wave is not shifted to one side.
            Assert.InRange(take.Average(), -.002f, .002f);
            if (!noise.Loops)
                Assert.True(MathF.Abs(take[0]) < .01f && MathF.Abs(take[^1]) < .01f);
        }
        // Arrays are compared by content, so two takes must really differ.
        Assert.NotEqual(noise.Record(0), noise.Record(1));
    }

    [Fact]
    public void LoopsRunOnWithoutASeam()
    {
        foreach (var loop in (Noise[])[Noise.Drone(), Noise.Bell(900, .5f).Loop(.11f), Noise.Whoosh().Loop(.2f, 3).Higher(4)])
        {
            var samples = loop.Record(0);
            var steps = samples.Skip(1).Zip(samples, (after, before) => MathF.Abs(after - before));
            Assert.True(loop.Loops);
            // The jump from the last sample back to the first may be no larger than the largest
            // step within the loop.
            Assert.True(MathF.Abs(samples[0] - samples[^1]) <= steps.Max());
        }
    }

    [Fact]
    public void VerbsPlaceAndShapeWhatTheyAreGiven()
    {
        static float Length(Noise noise) => (float)noise.Record(0).Length / Noise.Rate;
        var pop = Noise.Pop();

        // The second pop starts at half a second, so what lies beyond .5 is its own length.
        Assert.InRange(Length(pop.With(pop, .5f)), .5f, .6f);
        Assert.InRange(Length(pop.Then(pop, .1f)), .2f, .22f);
        Assert.InRange(Length(pop.Echo(.3f)), .9f, 1);
        // Softer counts in decibels: 6 less is a factor of about 0.501.
        Assert.Equal(.5f, pop.Softer(6).Volume, .01f);
        Assert.Equal(5, pop.Variety(5).Softer(3).Takes("pop").Length);
        Assert.Same(pop.Takes("pop")[0], pop.Takes("pop")[0]);

        // Two pops, the second twice as far below: what is softer inside a noise stays softer.
        var pair = pop.With(pop.Softer(12), .5f).Record(0);
        // The last tenth of a second holds the second pop alone. Twelve decibels are a factor of
        // about 3.98, which lies between 3 and 5.
        Assert.InRange(pair.Max() / pair[^(Noise.Rate / 10)..].Max(), 3, 5);
    }
}
