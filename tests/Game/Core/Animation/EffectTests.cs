/*
 * Checks that effects play out and vanish without a line in the log, and that a spawned effect
 * keeps the place where it was made.
 */
namespace Game.Tests;

public sealed class EffectTests : StageTest
{
    [Fact]
    public void EveryFamilyPlaysItsDrawingsAndIsGone()
    {
        // Opened before the effects are built, so that anything logged while they are being built
        // counts as well.
        using var log = new LogListener();
        Effect[] family =
        [
            Effects.Dust(), Effects.Smoke(), Effects.Explosion(), Effects.Hit(), Effects.Splash(), Effects.Debris(), Effects.Bubble(),
            Effects.ParrySpark(),
        ];
        foreach (var effect in family)
            effect.Create(default);
        // Each shot is killed as soon as it is made, so its dying is what gets played.
        foreach (var look in new[] { "ball", "drop", "star", "thorn" })
            Shots.Make(new BasicProjectile(), look).Create(default, 0, 100).Die();

        Until(() => World.FindAll<Effect>().Count + World.FindAll<AbstractProjectile>().Count == 0);
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void ATrailStaysWhereItsMakerWas()
    {
        var puff = new Effect();
        // The template's object is not added to the world, so the search below can only find a
        // spawned copy.
        _ = new SceneObject("Puff") { puff };
        var maker = World.Add(new SceneObject("Bee", x: 100, angle: 90, scale: 2)
        {
            new EffectSpawner { effectTemplate = puff, offset = new(10, 0), delay = 0.5f },
        });
        // Half a second is 30 frames, and the effect is seen about one frame later.
        Assert.Equal(31, Until(() => World.Find<Effect>() is not null), 1f);

        var left = World.Find<Effect>()!.transform;
        maker.Transform.SetPosition(x: 500);
        // The offset of 10 is doubled by the scale and turned upwards by the angle of 90, which
        // gives (100, 20).
        Assert.True(Vector3.Distance(new(100, 20, 0), left.Position) < 1e-3f, $"{left.Position}");
    }
}
