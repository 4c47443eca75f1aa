/*
 * Tests the seahorse's spray on its own, without the level, with two planes in the sky. One sits
 * in the spout and must rise while Two keeps his height; then One dies in it and is revived after
 * its end, and must not be lifted any more.
 */
namespace Game.Tests;

public sealed class FlyingMermaidSeahorseTests() : SkyTest(players: 2)
{
    [Fact]
    public void TheSpoutLiftsWhoeverIsAboveItAndNobodyAfterwards()
    {
        var tuning = LevelProperties.FlyingMermaid.GetMode(Level.Mode.Normal).CurrentState.seahorse;
        var spray = Place(new FlyingMermaidLevelSeahorseSpray { effectTemplate = Effects.Splash() });
        spray.transform.Position = One.transform.Position;
        var (one, two) = (One.transform.Position.Y, Two.transform.Position.Y);
        spray.Init(tuning);
        Frames(20);
        Assert.True(One.transform.Position.Y > one + 80);
        Assert.Equal(two, Two.transform.Position.Y, 1f);

        // He dies in the spout, and it ends before he is back.
        var fallen = One;
        fallen.Kill();
        spray.End();
        Frames(30);
        var bubble = World.Find<PlayerDeathEffect>()!.parrySwitch;
        // Two's parry of the bubble revives One; both halves of the parry are called by hand, in
        // the order before and after the pause.
        bubble.OnParryPrePause(Two);
        bubble.OnParryPostPause(Two);
        Until(() => !fallen.IsDead && fallen.SceneObject.Active);
        var back = fallen.transform.Position.Y;
        // A leftover upward push would show within these 30 frames.
        Frames(30);
        Assert.Equal(back, fallen.transform.Position.Y, 1f);
    }
}
