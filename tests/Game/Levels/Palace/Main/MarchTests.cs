namespace Game.Tests;

/// <summary>The test player plans no chain of parries, and pays a heart for most marches. These hands know nothing else.</summary>
public sealed class MarchTests
{
    private VizePalaceMainLevelCard? goal;
    private int way = 1, frame;

    [Theory]
    [InlineData(Level.Mode.Normal, 11)]
    [InlineData(Level.Mode.Hard, 13)]
    public void EveryMarchCanBeCrossedUnhurt(Level.Mode mode, int marches)
    {
        using var play = new Performance(new(Scenes.scene_level_vize_palace_main) { Mode = mode });
        Assert.True(play.PlayUntil(static () => Level.Current is { Started: true } && World.Find<VizePalaceMainLevelVize>() is null, 30));
        play.Troupe.IsIdle = true;
        play.Play(0.1f);

        var (me, host) = (World.Find<LevelPlayerController>()!, World.Find<VizePalaceMainLevelZozoDire>()!.animator!);
        for (var (begun, wasDealing) = (0, false); begun <= marches; World.Advance())
        {
            var dealing = host.IsIn("Deal_Left") ? 1 : host.IsIn("Deal_Right") ? -1 : 0;
            if (dealing != 0 && !wasDealing)
                (begun, way) = (begun + 1, dealing);
            wasDealing = dealing != 0;
            Cross(me, wasDealing);
            Assert.True(me.stats.Health == 3, $"Hit in march {begun} at {me.transform.Position}, bound for {goal?.transform.Position}");
            Assert.True(++frame < 180 * Clock.FramesPerSecond, "The marches stopped");
        }
    }

    /// <summary>Backs off to gain room, then hops from pink to pink, and twice on the same where the wall is too near.</summary>
    private void Cross(LevelPlayerController me, bool moreWillCome)
    {
        var (feet, stands, rises) = (me.transform.Position, me.motor.Grounded, me.motor.velocityManager.Total.Y > 0);
        var coming = World.FindAll<VizePalaceMainLevelCard>()
            .Where(card => card.transform.LocalScale.X == way && Ahead(card) > -70).OrderBy(Ahead).ToList();
        if (stands)
            goal = coming.Find(static card => card.CanParry);
        else if (rises && feet.Y < 20 && goal.IsAlive && Ahead(goal) < 100)
        {
            var next = coming.Find(card => card.CanParry && Ahead(card) > Ahead(goal) + 1);
            if (next is null ? !moreWillCome : feet.X * way > -200)
                goal = next;
        }

        var leaps = coming.Count > 0 && Ahead(coming[0]) < 250;
        var far = goal.IsAlive ? Ahead(goal) - 40 : coming.Count > 0 ? Ahead(coming[^1]) + 110 : 0;
        var hands = me.input.actions;
        hands.SetAxis(
            nameof(BrimbleButton.MoveHorizontal),
            !stands ? -way * Math.Sign(far) : coming.Count > 0 && feet.X * way < 450 ? way : 0);
        Hold(BrimbleButton.Jump, stands ? leaps : rises || (goal.IsAlive && feet.Y < 30));
        Hold(BrimbleButton.Dash, !stands && !rises && feet.Y > 40 && far > 260);

        float Ahead(VizePalaceMainLevelCard card) => (feet.X - card.transform.Position.X) * way;

        void Hold(BrimbleButton button, bool held)
        {
            if (held)
                hands.Press(button);
            else
                hands.Release(button);
        }
    }
}
