using System.Numerics;

namespace Game;

/// <summary>Lies along the water, and splashes for whatever goes in.</summary>
public sealed class FlyingMermaidLevelSplashManager : AbstractPausableComponent
{
    private const float Wide = 200, Narrow = 50;

    public Effect MegasplashLarge = null!, MegasplashMedium = null!, SplashMedium = null!, SplashSmall = null!;

    public static FlyingMermaidLevelSplashManager Instance => World.Find<FlyingMermaidLevelSplashManager>()!;

    public void SpawnMegaSplashLarge(SceneObject thing, float extraX = 0, float? y = null)
    {
        AudioManager.Play("level_mermaid_splash");
        CreateSplash(MegasplashLarge, thing, extraX, y);
    }

    public void SpawnMegaSplashMedium(SceneObject thing, float extraX, float y) => CreateSplash(MegasplashMedium, thing, extraX, y);

    public void SpawnSplashMedium(SceneObject thing, float extraX, float y) => CreateSplash(SplashMedium, thing, extraX, y);

    protected override void WhenTriggerBegins(Collider other)
    {
        var thing = other.SceneObject;
        if (thing.Tag == nameof(Tags.EnemyProjectile) && thing.Get<FlyingMermaidLevelNoSplashMarker>() is null)
            CreateSplash(other.Bounds.Width switch { > Wide => MegasplashMedium, > Narrow => SplashMedium, _ => SplashSmall }, thing);
    }

    /// <param name="y">Without it, in the lower half of the thing.</param>
    private static void CreateSplash(Effect effect, SceneObject thing, float extraX = 0, float? y = null)
    {
        var (place, look) = (thing.Transform.Position2D, thing.Get<Renderer>());
        var splash = effect.Create(new Vector2(place.X + extraX, y ?? place.Y - (look?.Bounds.Height ?? 0) / 4));
        if (look is not null && splash.GetInChildren<Renderer>() is { } spray)
            (spray.SortingLayer, spray.Order) = (look.SortingLayer, look.Order + 1);
    }
}

/// <summary>A shot that goes into the water without a splash.</summary>
public sealed class FlyingMermaidLevelNoSplashMarker : Component;

public sealed class FlyingMermaidLevelSplashEffect : Effect
{
    /// <summary>Waves lie at every twentieth order.</summary>
    private const int Wave = 20, NearestBehind = 80;

    /// <summary>As it falls, it comes over the wave in front of it.</summary>
    public void LayerUp()
    {
        var look = GetInChildren<Renderer>()!;
        if (look is { SortingLayer: nameof(SpriteLayer.Foreground) }
            or { SortingLayer: nameof(SpriteLayer.Background), Order: < NearestBehind })
            look.Order += Wave + 1 - look.Order % Wave;
        else
            look.PutOn(SpriteLayer.Foreground, 1);
    }
}

/// <summary>Bobs and rocks, on top of whatever else moves it.</summary>
public sealed class FlyingMermaidLevelFloater : AbstractPausableComponent
{
    private const float BobsPerSecond = 24;

    public float bobAmount, rotateAmount, bobSpeed;

    /// <summary>A strip two swells long, which it rides. Without one it keeps its own time.</summary>
    public Renderer? trackingWater;

    private float t, lift;

    protected override void WhenStarted() => EveryTick(BobsPerSecond, Bob);

    private void Bob(float seconds)
    {
        t += seconds;
        var swells = trackingWater is { } water
            ? (transform.Position.X - water.Transform.Position.X) / (water.Bounds.Width / 2)
            : t * bobSpeed;
        var (sin, cos) = MathF.SinCos(MathF.Tau * swells);
        transform.AddPosition(y: (1 - cos) * bobAmount - lift);
        (lift, transform.Angle) = ((1 - cos) * bobAmount, sin * rotateAmount);
    }
}

/// <summary>Flotsam, which rides a wave.</summary>
public sealed class FlyingMermaidLevelDebrisSpawner : ScrollingSpriteSpawner
{
    public Renderer trackingWater = null!;

    protected override void OnSpawn(SceneObject obj) =>
        obj.Add(new FlyingMermaidLevelFloater { bobAmount = 6, rotateAmount = 9, trackingWater = trackingWater });
}
