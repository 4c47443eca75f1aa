/*
 * Drives each scene frame by frame with seeded random key presses for two players, then fails on
 * logged complaints that no scene loaded on the way lists as usual.
 */
namespace Game.Tests;

/// <summary>Every scene in the hands of two who press anything at all, and wherever that leads them.</summary>
[PlaysLong]
public sealed class MonkeyTests
{
    private const int Seconds = 60;

    /// <summary>
    /// xUnit builds a new instance per case, so each scene starts from the same seed.
    /// </summary>
    private readonly Random random = new(5);

    public static TheoryData<string> AllScenes => [.. Repertoire.Scenes];

    [Theory]
    [MemberData(nameof(AllScenes))]
    public void NoPressBreaksAnything(string scene)
    {
        using var play = new Performance(Casting.Of(scene) with { Players = 2 });
        var usual = new List<string>();
        // Complaints excuses only the current level's usual warnings, but presses may lead through
        // several scenes.
        Scene.Loaded += next => usual.AddRange(Hints.For(Casting.Of(next).Scene).UsualWarnings);
        for (var frame = 0; frame < Seconds * BrimbleStatics.FPS; frame++)
        {
            if (random.Next(3) == 0)
                PressSomething();
            // Not play.Play, whose frames let the troupe act on the keys too.
            World.Advance();
        }
        var complaints = play.Complaints.Where(line => Performance.IsComplaint(line, [.. usual])).ToList();
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    private void PressSomething()
    {
        var keys = Input.Players[random.Next(2)].BindingsOn(Input.Keyboard).ToArray();
        // Next(0) returns 0, which would index an empty array.
        if (keys.Length > 0)
            Input.Keyboard.Press(keys[random.Next(keys.Length)].Key, random.Next(2));
    }
}
