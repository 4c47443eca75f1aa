/*
 * Checks how the jelly takes parries and damage, by firing her knob's event directly while the
 * player stands idle. The knob has to be enabled again before the next parry counts, so the first
 * test waits for it each time.
 */
namespace Game.Tests;

public sealed class AirshipJellyFightTests : LevelTests<AirshipJellyHints>
{
    private static AirshipJellyLevelJelly Jelly => World.Find<AirshipJellyLevelJelly>()!;

    private static AirshipLevelKnob Knob => World.Find<AirshipLevelKnob>()!;

    [Fact]
    public void EachParryHurriesHerAndTheSixthIsHerEnd()
    {
        using var play = Begin(Casting with { IsIdle = true });
        for (var parries = 0; parries < 6; parries++)
        {
            Assert.True(play.PlayUntil(() => Knob.enabled, 6));
            // Each parry adds 860 * 0.19 = 163.4 to her speed: 400 at first, 563.4 after one, 1217
            // after five.
            Assert.Equal(400 + 860 * 0.19f * parries, Jelly.speed, 0.1f);
            Knob.DispatchEvent();
        }
        Assert.Equal((true, AirshipJellyLevelJelly.State.Dead), (Level.Won, Jelly.state));
    }

    [Fact]
    public void BeatenWhileHurtSheStaysDown()
    {
        using var play = Begin(Casting with { IsIdle = true });
        play.Play(1.5f);
        Knob.DispatchEvent();
        var place = Jelly.transform.Position;
        play.Play(1.5f);
        // The blow falls 1.5 seconds after the parry, and four seconds later she must not have
        // moved.
        Level.Current!.Tuning!.DealDamage(2000);
        play.Play(4);
        Assert.Equal((AirshipJellyLevelJelly.State.Dead, place, false), (Jelly.state, Jelly.transform.Position, Knob.enabled));
    }

    [Fact]
    public void HurtInATurnSheStillFacesHerWay()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.True(play.PlayUntil(() => Jelly.animator!.IsIn("Turn"), 5));
        Knob.DispatchEvent();
        Assert.True(play.PlayUntil(() => Jelly.transform.Position.X > -400, 4));
        // Past -400 she is on her way right, for which her scale is -1.
        Assert.Equal(-1, Jelly.transform.LocalScale.X);
    }
}
