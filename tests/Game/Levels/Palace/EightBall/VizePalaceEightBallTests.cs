/*
 * Watches the eight-ball room's rolling balls and chalk shots while the player stands idle. The
 * order of the balls is gathered over a long run and judged afterwards, the chalk's aim is
 * measured shot by shot, and a forced win shows what becomes of a ball in play.
 */
namespace Game.Tests;

public sealed class VizePalaceEightBallTests : RoomTests<VizePalaceEightBallHints>
{
    [Fact]
    public void FiveKindsComeInOneOrderFromAlternateSidesAndLeave()
    {
        using var play = Begin(Casting with { IsIdle = true, Mode = Level.Mode.Hard });
        var balls = new List<(VizePalaceEightBallLevelPoolBall Ball, int Kind, float X)>();
        // The condition doubles as a recorder: it notes each ball when first seen, since its x is
        // wanted from before it has rolled far. The kind is the index of the look that is switched
        // on.
        Assert.True(play.PlayUntil(() =>
        {
            foreach (var ball in World.FindAll<VizePalaceEightBallLevelPoolBall>().Except(balls.ConvertAll(static seen => seen.Ball)))
                balls.Add((ball, Array.FindIndex(ball.colorVariations, static look => look.SceneObject.Active), ball.transform.Position.X));
            return balls.Count == 10;
        }, 30));

        var kinds = balls.ConvertAll(static seen => seen.Kind);
        // Ten balls make two rounds. The first five must hold each kind once, in whatever order,
        // and the next five must repeat that order.
        Assert.Equal([0, 1, 2, 3, 4], kinds[..5].Order());
        Assert.Equal(kinds[..5], kinds[5..]);
        // Each ball is paired with its successor, which must start at the mirrored x.
        Assert.All(balls.Zip(balls.Skip(1)), static pair => Assert.Equal(-pair.First.X, pair.Second.X));
        Assert.All(balls[..5], static seen => Assert.False(seen.Ball.IsAlive));
    }

    [Fact]
    public void ChalkFindsWhoeverStandsStillWhereverHeHasRolled()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var player = PlayerManager.GetPlayer(PlayerId.PlayerOne)!;
        for (var shot = 0; shot < 4; shot++)
        {
            Assert.True(play.PlayUntil(static () => World.Find<BasicProjectile>() is not null, 10));
            var chalk = World.Find<BasicProjectile>()!.transform;
            var (way, wanted) = (chalk.Right, player.center - chalk.Position);
            // With a direction of length 1, this cross product is how far the line of flight
            // passes from the player's centre. For direction (1, 0) and a player at (300, 20) from
            // the chalk it gives 20, which is within 25.
            Assert.InRange(way.X * wanted.Y - way.Y * wanted.X, -25, 25);
            // The shot must be gone before the next round, or the same one would be measured
            // again.
            Assert.True(play.PlayUntil(static () => World.Find<BasicProjectile>() is null, 5));
        }
    }

    [Fact]
    public void TheKnockoutScattersTheRackHarmlessly()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.True(play.PlayUntil(static () => World.Find<VizePalaceEightBallLevelPoolBall>()?.lifetime > 1.5f, 12));
        var ball = World.Find<VizePalaceEightBallLevelPoolBall>()!;
        var from = ball.transform.Position;
        Level.Current!.Tuning!.WinInstantly();
        // No time is played between the win and this check, so the collider must go off at once.
        Assert.False(ball.Get<Collider>()!.Enabled);
        Assert.True(play.PlayUntil(() => !ball.IsAlive || (ball.transform.Position - from).Length() > 1000, 4));
    }
}
