/*
 * Moves the fish that the mermaid throws and the shots that they spit before that. The fish and
 * the spinner are set going by Init on a fresh copy, the homing shot by its own Create; from then
 * on each moves itself in every step. The spread shot and the homing shot share TimeInMouth, after
 * which both are drawn in the foreground.
 */
using System.Numerics;

namespace Game;

/// <summary>Squeezed empty, and thrown back.</summary>
public sealed class FlyingMermaidLevelFish : AbstractProjectile
{
    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(LevelProperties.FlyingMermaid.Fish properties)
    {
        var arc = new Arc(new(-properties.flyingSpeed, properties.flyingUpSpeed), properties.flyingGravity);
        EveryStep(seconds => transform.Position2D += arc.Step(seconds));
    }
}

/// <summary>The gurnard's spit, with spindrift behind it.</summary>
public sealed class FlyingMermaidLevelFishSpreadProjectile : BasicProjectile
{
    private const float SmokeScatter = 15;

    private static readonly MinMax FirstSmoke = new(0.25f, 0.5f), NextSmoke = new(0.1f, 0.2f);

    public Effect smokeEffectTemplate = null!;
    public Transform smokeEffectRoot = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DoAfter(FlyingMermaidLevelHomingProjectile.TimeInMouth, () => Get<Renderer>()!.PutOn(SpriteLayer.Foreground, 30));
        StartRoutine(smoke_cr());
    }

    private IEnumerator<Wait> smoke_cr()
    {
        // The first puff waits 0.25 to 0.5 s, and each later one 0.1 to 0.2 s.
        for (var delay = FirstSmoke; ; delay = NextSmoke)
        {
            yield return WaitFor(delay);
            smokeEffectTemplate.Create(smokeEffectRoot.Position2D + MathUtils.RandomPointInUnitCircle() * SmokeScatter);
        }
    }
}

/// <summary>The sunfish's spit: a ship's wheel, whose spokes grow on the way.</summary>
public sealed class FlyingMermaidLevelFishSpinner : AbstractProjectile
{
    public void Init(Vector2 direction, LevelProperties.FlyingMermaid.SpinnerFish properties)
    {
        transform.Angle = Chance.Int(0, 360);
        DoAfter(properties.timeBeforeTails, () => animator!.Play("Tails"));
        // The direction is fixed at the start and must have length 1 for bulletSpeed to hold. The
        // turning changes only the wheel's angle, not its path.
        EveryStep(seconds =>
        {
            transform.Position2D += direction * (properties.bulletSpeed * seconds);
            transform.Angle += properties.rotationSpeed * seconds;
        });
    }
}

/// <summary>The angler's spit: a compass, which takes a player for north. When it loses interest it runs straight on, faster.</summary>
public sealed class FlyingMermaidLevelHomingProjectile : HomingProjectile
{
    /// <summary>Then a shot comes in front of the waves.</summary>
    public const float TimeInMouth = 0.2f;

    private const float Rush = 1.4f;

    public void Create(Vector2 position, float rotation, AbstractPlayerController? player, LevelProperties.FlyingMermaid.HomerFish p)
    {
        var copy = (FlyingMermaidLevelHomingProjectile)Create(
            position, rotation, p.initSpeed, p.bulletSpeed, p.rotationSpeed, p.timeBeforeDeath, p.timeBeforeHoming, player);
        // Started on the copy, because this method runs on the template.
        copy.StartRoutine(copy.timer_cr(p));
    }

    private IEnumerator<Wait> timer_cr(LevelProperties.FlyingMermaid.HomerFish p)
    {
        yield return WaitFor(TimeInMouth);
        Get<Renderer>()!.PutOn(SpriteLayer.Foreground, 30);
        // The time in the mouth is taken off, so homing ends timeBeforeDeath after the launch:
        // with 5 s, 0.2 and then 4.8.
        yield return WaitFor(p.timeBeforeDeath - TimeInMouth);
        HomingEnabled = false;
        animator!.Play("Straight");
        // Only the direction of the last velocity is used. The speed is 1.4 times bulletSpeed,
        // whatever it had reached.
        EveryStep(seconds => transform.Position2D += velocity.Normalized() * (p.bulletSpeed * Rush * seconds));
    }
}
