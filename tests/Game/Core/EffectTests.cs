/*
 * Checks that an effect made by a spawner stays where it was made when its maker moves on.
 */
namespace Game.Tests;

public sealed class EffectTests : StageTest
{
    [Fact]
    public void ATrailStaysWhereItsMakerWas()
    {
        var puff = new Effect();
        // Kept out of the world, so that Find sees only the spawned copy.
        _ = new SceneObject("Puff") { puff };
        var maker = World.Add(new SceneObject("Bee", x: 100, angle: 90, scale: 2)
        {
            new EffectSpawner { effectTemplate = puff, offset = new(10, 0), delay = 0.5f },
        });
        Assert.Equal(31, Until(() => World.Find<Effect>() is not null), 1f);

        var left = World.Find<Effect>()!.transform;
        maker.Transform.SetPosition(x: 500);
        // 10 times the scale of 2, turned upwards by 90 degrees.
        Assert.True(Vector3.Distance(new(100, 20, 0), left.Position) < 1e-3f, $"{left.Position}");
    }
}
