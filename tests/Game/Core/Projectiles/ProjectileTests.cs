/*
 * Flies two kinds of shot through the stage, frame by frame, and checks where they end up.
 */
namespace Game.Tests;

public sealed class ProjectileTests : StageTest
{
    [Fact]
    public void AtTheEndOfItsWayAShotDiesOnce()
    {
        // At 600 a second, 30 frames would carry it some 300 units, so a place between 100 and 120
        // shows that it stops at its end.
        var shot = Shoot(new BasicProjectile { Speed = 600, DestroyDistance = 100, DestroyDistanceAnimated = true });
        var deaths = 0;
        shot.OnDie += _ => deaths++;
        Frames(30);
        Assert.Equal(1, deaths);
        Assert.InRange(shot.transform.Position.X, 100, 120);
    }

    [Fact]
    public void WeaveAcrossALevelWayIsUpright()
    {
        // The way is level, so only the weave can bring Y above 1.
        var shot = new BasicSineProjectile { direction = new(500, 0) };
        _ = new SceneObject("Shot", tag: nameof(Tags.EnemyProjectile)) { shot };
        var flying = shot.Create(default, 0, 60, 1, 10);
        Frames(30);
        Assert.Equal(29.5f, flying.transform.Position.X, 1f);
        Assert.True(flying.transform.Position.Y > 1);
    }

    private static T Shoot<T>(T shot)
        where T : AbstractProjectile
    {
        World.Add(new SceneObject("Shot", tag: nameof(Tags.EnemyProjectile)) { shot });
        return shot;
    }
}
