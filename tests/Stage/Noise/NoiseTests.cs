using System.Reflection;

namespace Stage.Tests;

public class NoiseTests
{
    private static readonly Dictionary<string, Noise> Families = typeof(Noise)
        .GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(method => method.ReturnType == typeof(Noise))
        .ToDictionary(
            method => method.Name,
            method => (Noise)method.Invoke(null, [.. method.GetParameters().Select(p => p.HasDefaultValue ? p.DefaultValue : "ya-hoo!")])!);

    public static TheoryData<string> Names => [.. Families.Keys];

    [Theory, MemberData(nameof(Names))]
    public void EveryFamilyIsHeardWithoutClicksOrClipping(string name)
    {
        var noise = Families[name];
        var takes = noise.Takes().Result;

        foreach (var take in takes)
        {
            Assert.InRange(Loudness.Loudest(take, noise.Loops), -24, -16.5f);
            Assert.InRange(take.Max(MathF.Abs), .05f, .95f);
            Assert.InRange(take.Average(), -.002f, .002f);
            if (!noise.Loops)
                Assert.True(MathF.Abs(take[0]) < .01f && MathF.Abs(take[^1]) < .01f);
        }
        if (takes.Length > 1)
            Assert.NotEqual(takes[0], takes[1]);
    }

    [Fact]
    public void LoopsRunOnWithoutASeam()
    {
        foreach (var loop in (Noise[])[Noise.Drone(), Noise.Bell(900, .5f).Loop(.11f), Noise.Whoosh().Loop(.2f, 3).Higher(4)])
        {
            var samples = loop.Takes().Result[0];
            var steps = samples.Skip(1).Zip(samples, (after, before) => MathF.Abs(after - before));
            Assert.True(loop.Loops);
            Assert.True(MathF.Abs(samples[0] - samples[^1]) <= steps.Max());
        }
    }

    [Fact]
    public void VerbsPlaceAndShapeWhatTheyAreGiven()
    {
        static float[] Take(Noise noise) => noise.Takes().Result[0];
        var pop = Noise.Pop();

        Assert.InRange(Take(pop.With(pop, .5f)).Length, .5f * Noise.Rate, .6f * Noise.Rate);
        Assert.InRange(Take(pop.Then(pop, .1f)).Length, .2f * Noise.Rate, .22f * Noise.Rate);
        Assert.InRange(Loudness.Loudest(Take(pop.Softer(12))) - Loudness.Loudest(Take(pop)), -12.1f, -11.9f);
        Assert.Equal(5, pop.Variety(5).Takes().Result.Length);
        Assert.True(Take(Noise.Bell().Echo(.3f)).Length > Take(Noise.Bell()).Length + .8f * Noise.Rate);
    }
}
