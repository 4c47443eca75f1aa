/*
 * Checks the pachinko room: the way of the balls over the seesaws, how a plank recovers from a
 * parry, and the timing of the beam. Most tests keep the player idle and watch the objects through
 * PlayUntil, whose condition is also used to collect or assert something at each check. One test
 * lets the body fight, to see that its hints get it out of the beam.
 */
namespace Game.Tests;

public sealed class VizePalacePachinkoTests : RoomTests<VizePalacePachinkoHints>
{
    [Theory]
    [InlineData(Level.Mode.Normal)]
    [InlineData(Level.Mode.Hard)]
    public void EveryBallRidesASeesawAndReachesTheFloor(Level.Mode mode)
    {
        using var play = Begin(Casting with { Mode = mode, IsIdle = true });
        // The sets keep each ball once, even after it has left the world.
        var (fallen, riders) = (new HashSet<AbstractProjectile>(), new HashSet<AbstractProjectile>());
        play.PlayUntil(() =>
        {
            foreach (var ball in World.FindAll<VizePalacePachinkoLevelPipeBall>())
            {
                // Asserted at each check, so a ball that gets stuck fails here as soon as its
                // lifetime passes 4.
                Assert.InRange(ball.lifetime, 0, 4);
                if (ball.transform.Parent is not null)
                    riders.Add(ball);
                if (ball.transform.Position.Y < Level.Current!.Ground)
                    fallen.Add(ball);
            }
            return fallen.Count == 20;
        }, 60);
        Assert.Equal(20, fallen.Count);
        // The first argument is the larger set: each ball that fell must also have ridden a
        // seesaw.
        Assert.Subset(riders, fallen);
        Assert.InRange(fallen.Count(static ball => ball.CanParry), 4, 6);
    }

    [Fact]
    public void SeesawSwingsBackWhenItsBallIsParried()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // Right.Y is the sine of the tilt, so 0.05 is about 3 degrees; a plank that was still
        // level would prove nothing.
        Assert.True(play.PlayUntil(static () => Rider() is { } ball && MathF.Abs(ball.transform.Parent!.Right.Y) > 0.05f, 30));
        // Fetched before the parry, after which the ball can no longer be relied on to lead to its
        // plank.
        var plank = Rider()!.transform.Parent!;
        Rider()!.OnParry(PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
        play.Play(0.5f);
        Assert.Equal(0, plank.Right.Y, 0.001f);

        static VizePalacePachinkoLevelPipeBall? Rider() => World.FindAll<VizePalacePachinkoLevelPipeBall>()
            .FirstOrDefault(static ball => ball is { CanParry: true, transform.Parent: not null });
    }

    [Fact]
    public void WarningLeavesTimeToGetOutOfTheBeamsWay()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Hard });
        Finish(play);
        // Hits are counted by the name of what dealt them; a name that is missing counts as 0.
        Assert.InRange(play.Hits.GetValueOrDefault(nameof(BasicDamageDealingObject)), 0, 2);
    }

    [Fact]
    public void BeamHurtsOnlyAfterItsWarning()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var beam = World.Find<VizePalacePachinkoLevelPachinko>()!.beam;
        Assert.True(play.PlayUntil(() => beam.IsIn("Warning"), 10));
        // The collider must stay off for 0.7 seconds of warning and come on within the next 0.2,
        // so the beam starts to hurt between 0.7 and 0.9.
        Assert.False(play.PlayUntil(() => beam.Get<Collider>()!.Enabled, 0.7f));
        Assert.True(play.PlayUntil(() => beam.Get<Collider>()!.Enabled, 0.2f));
        Assert.True(play.PlayUntil(() => !beam.Get<Collider>()!.Enabled, 1));
    }
}
