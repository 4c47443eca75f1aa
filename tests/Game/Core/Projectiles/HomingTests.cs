/*
 * Tests shots and runners that seek the player, and a spawner that aims at one. The tests count
 * frames against times given in seconds, at 60 frames to the second, and read speeds and places in
 * between. The shots come from the template that Homing builds, and their Create call sets both
 * speeds and the times.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class HomingTests : ArenaTest
{
    private static HomingProjectile Homing() => Cast.StockShot(new HomingProjectile(), "ball", diesOn: DiesOn.Player);

    [Fact]
    public void ShotFliesAwayThenTurnsAndHits()
    {
        var health = One.stats.Health;
        var shot = Homing().Create(new(0, 100), 0, 300, 500, 5, 10, 0.5f, 0, One);
        // 25 frames are short of the half second for which the shot keeps its first course; ten
        // more take it past that, to a speed of 500 and a turn back.
        Frames(25);
        Assert.Equal(new(300, 0), shot.velocity);
        Frames(10);
        Assert.Equal(500, shot.velocity.Length(), 0.1f);
        Assert.True(shot.velocity.X < 0);
        Until(() => !shot.IsAlive);
        Assert.Equal(health - 1, One.stats.Health);
    }

    [Fact]
    public void HeldShotNeitherMovesNorAges()
    {
        var shot = Homing().Create(new(0, 100), 0, 100, 100, 5, 0.5f, 0, null);
        shot.HomingEnabled = false;
        // A second on hold is twice the shot's life of 0.5, so it would be dead by now if it aged.
        Frames(60);
        Assert.Equal(new(0, 100), shot.transform.Position2D);
        shot.HomingEnabled = true;
        // The life counts from the release, about 30 frames. With no target the shot flies level,
        // so its height stays 100.
        Assert.InRange(Until(() => shot.dead), 30, 33);
        Assert.Equal(100, shot.transform.Position.Y);
    }

    [Fact]
    public void RunnerBouncesOffTheWallWithLessSpeed()
    {
        var runner = Place(new GroundHomingMovement { maxSpeed = 400, acceleration = 3000, bounceEnabled = true, bounceRatio = 0.5f });
        Frames(5);
        // Without a player to track the runner does not move.
        Assert.Equal(0, runner.velocityX);
        runner.TrackingPlayer = One;
        Until(() => runner.velocityX > 0);
        // It reaches the wall at its top speed of 400 and leaves with half of that.
        Assert.Equal((Level.Current!.Left, 200), (runner.transform.Position.X, runner.velocityX));
    }

    [Fact]
    public void SpawnerAimsOnceItIsStarted()
    {
        var spawner = Place(new ProjectileSpawner
        {
            type = ProjectileSpawner.Type.Aimed, delay = 0.1f, parryable = true,
            projectileTemplate = Cast.StockShot(new BasicProjectile(), "ball"),
        });
        // 20 frames are more than three delays of 0.1 seconds, so only the missing OnStart holds
        // the spawner back.
        Frames(20);
        Assert.Null(World.Find<BasicProjectile>());
        spawner.OnStart();
        Until(() => World.Find<BasicProjectile>() is { CanParry: true });
        var way = World.Find<BasicProjectile>()!.transform.Right.AsVector2();
        // The spawner stands at the origin, so the player's position is also the direction to it;
        // a dot product of 1 between unit vectors means the same way.
        Assert.Equal(1, Vector2.Dot(way, One.transform.Position2D.Normalized()), 0.001f);
    }
}
