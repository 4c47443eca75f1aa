namespace Game.Tests;

/// <summary>Every scene in the hands of two who press anything at all, and wherever that leads them.</summary>
[PlaysLong]
public sealed class MonkeyTests
{
    private const int Seconds = 60;

    private readonly Random random = new(5);

    public static TheoryData<string> AllScenes => [.. Repertoire.Scenes];

    [Theory]
    [MemberData(nameof(AllScenes))]
    public void NoPressBreaksAnything(string scene)
    {
        using var play = new Performance(Casting.Of(scene) with { Players = 2 });
        for (var frame = 0; frame < Seconds * BrimbleStatics.FPS; frame++)
        {
            if (random.Next(3) == 0)
                PressSomething();
            World.Advance();
        }
        Assert.True(!play.Complaints.Any(), string.Join('\n', play.Complaints));
    }

    private void PressSomething()
    {
        var keys = Input.Players[random.Next(2)].BindingsOn(Input.Keyboard).ToArray();
        if (keys.Length > 0)
            Input.Keyboard.Press(keys[random.Next(keys.Length)].Key, random.Next(2));
    }
}
