namespace Game.Tests;

/// <summary>Every scene in the hands of two who press anything at all, and wherever that leads them.</summary>
public sealed class MonkeyTests : StageTest
{
    private const int Seconds = 60;

    private readonly SaveFolder folder = new();
    private readonly LogListener log = new();
    private readonly Random random = new(5);

    public override void Dispose()
    {
        log.Dispose();
        base.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void NoPressBreaksAnything()
    {
        Playbill.Post();
        foreach (var scene in Scene.Names.ToArray())
        {
            folder.Restart();
            Playbill.Post();
            PlayerManager.Seat(2);
            Scene.Load(scene);
            for (var frame = 0; frame < Seconds * BrimbleStatics.FPS; frame++)
            {
                if (random.Next(3) == 0)
                    PressSomething();
                World.Advance();
            }
            Assert.DoesNotContain(log.Lines, static line => !line.StartsWith("Information", StringComparison.Ordinal));
        }
    }

    private void PressSomething()
    {
        var keys = Input.Players[random.Next(2)].BindingsOn(Input.Keyboard).ToArray();
        if (keys.Length > 0)
            Input.Keyboard.Press(keys[random.Next(keys.Length)].Key, random.Next(2));
    }
}
