/*
 * Checks the test level's damage meter through its log, and its moving plank through the rider's
 * position. Both tests drive the keyboard directly while the usual player is idle.
 */
namespace Game.Tests;

public sealed class TestLevelTests : LevelTests<TestLevelHints>
{
    [Fact]
    public void MeterSumsBothTargetsOnlyWithinItsWindow()
    {
        using var play = Begin(Casting with { IsIdle = true });
        using var log = new LogListener();
        var meter = World.Find<TestLevelShootableTimer>()!;
        // This blow comes before the timer is on and must not be counted, like the last one after
        // it has run out.
        Hit(meter.child, 100);
        // The second tap comes while the timer runs: it neither logs a new start nor clears the
        // sum. The blows fall after 1 and 2 seconds, and the window shuts before 3.2.
        for (var press = 0; press < 2; press++)
        {
            Input.Keyboard.Tap(KeyCode.T);
            play.Play(1);
            Hit(press == 0 ? meter.child : meter.Get<DamageReceiver>()!, 2.5f);
        }
        play.Play(1.2f);
        Hit(meter.child, 100);
        Assert.Equal(
            ["TIMER ON", "Damage Taken: 0", "Damage Taken: 2.5", "Damage Taken: 5", "TIMES UP"],
            log.Lines.Select(line => line.Replace("Information: ", "")).Where(line => line.Contains("TIME") || line.Contains("Taken")));

        static void Hit(DamageReceiver target, float damage) => target.TakeDamage(new(damage, default, default, default));
    }

    [Fact]
    public void PlankLeavesItsRiderInsideTheWalls()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var (plank, player) = (World.Find<TestLevelPlatform>()!.transform, World.Find<LevelPlayerController>()!.transform);
        // Waiting for the right end first makes sure that the plank is moving left when it passes
        // -320.
        play.PlayUntil(() => plank.Position.X > 600);
        play.PlayUntil(() => plank.Position.X < -320);
        Input.Keyboard.Press(KeyCode.Space);

        // Without the idle test player, who would let go of the button.
        for (var i = 0; i < 45; i++)
            World.Advance();
        // The player must still be riding, or the walls would not be put to the test.
        Assert.Same(plank, player.Parent);
        Assert.False(play.PlayUntil(() => player.Position.X < Level.Current!.Left, 2));
    }
}
