/*
 * Brings an eel up out of the sea again and again, and scatters it in pieces when it is shot.
 * StartPattern has to come first, since it hands over the tuning that main_cr reads. One round of
 * main_cr waits, shows a ripple, rises, fires its volleys and sinks, then ends in Die, which
 * starts the next round unless the end is permanent. A shot eel gets to Die by way of Burst. The
 * pieces and the ripple look after themselves once they are made.
 */
using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>A length of a chart's scale bar. It stands up, spits a fan of sparks and goes down; shot, it comes apart.</summary>
public sealed class FlyingMermaidLevelEel : AbstractCollidableObject
{
    private const float riseTime = 1.1f, riseDistance = 440, leaveTime = 0.7f, Straightening = 0.25f;
    private const int numSegments = 6;

    /// <summary>Its fan is always the same, and would leave the same gaps if it always came up in one place.</summary>
    private const float Wander = 100;

    private const float SplashAbove = 80, SplashAhead = 35;

    // Before it starts from the sea bed
    private const float RippleTime = 0.6f;

    private static readonly MinMax segmentY = new(-280, 0);

    /// <summary>Of its head, when it is up.</summary>
    public MinMax heights;
    public FlyingMermaidLevelRipple ripple = null!;
    public BasicProjectile projectileTemplate = null!;
    public Transform projectileRoot = null!;
    public FlyingMermaidLevelEelSegment headSegmentTemplate = null!;
    public FlyingMermaidLevelEelSegment[] bodySegmentTemplates = [];

    private LevelProperties.FlyingMermaid.Eel properties = null!;
    private PatternCursor bulletPinkPattern = null!;
    private float homeX;

    public enum State { Unspawned, Spawned }

    /// <summary>
    /// Setting it also shows or hides the eel and switches its collision, children included, so
    /// that an eel under water can't be hit.
    /// </summary>
    public State state
    {
        get;
        private set
        {
            field = value;
            Look.Enabled = value == State.Spawned;
            SetSolidWithChildren(value == State.Spawned);
        }
    }

    private Renderer Look => Get<Renderer>()!;

    /// <summary>
    /// The renderer's layer decides which wave the eel belongs to, and with it the water line, the
    /// order of the ripple and the depths of the pieces.
    /// </summary>
    private bool IsInFront => Look.SortingLayer == nameof(SpriteLayer.Foreground);

    private float WaterY => IsInFront ? -380 : -270;

    public void StartPattern(LevelProperties.FlyingMermaid.Eel properties)
    {
        (this.properties, bulletPinkPattern) = (properties, PatternCursor.AtRandom(properties.bulletPinkString));
        StartRoutine(main_cr());
    }

    /// <summary>
    /// Die is called from inside main_cr as well as by a hit. Stopping the routines first means
    /// that a new round never runs beside an old one.
    /// </summary>
    public void Die(bool explode, bool permanent)
    {
        StopAllRoutines();
        animator!.Play("Hidden");
        // Read before the state is cleared below: an eel that is still down leaves no pieces.
        if (explode && state == State.Spawned)
            ComeApart();
        state = State.Unspawned;
        if (!permanent)
            StartRoutine(main_cr());
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        (homeX, state) = (transform.Position.X, State.Unspawned);
    }

    private IEnumerator<Wait> main_cr()
    {
        // The ripple's time comes out of the delay. With a delay of 3 the foam shows at 2.4 and
        // the eel starts at 3.
        yield return WaitFor(properties.appearDelay.RandomFloat() - RippleTime);
        // Counted from homeX and not from where it last stood, or the shifts would add up from
        // round to round.
        transform.SetPosition(x: homeX + Chance.Float(-Wander, Wander));
        ripple.Create(new Vector2(transform.Position.X, WaterY + SplashAbove)).GetInChildren<Renderer>()!
            .PutOn(IsInFront ? SpriteLayer.Foreground : SpriteLayer.Background, IsInFront ? 21 : 81);
        yield return WaitFor(RippleTime);

        AudioManager.Play("level_mermaid_eel_intro");
        GiveHealth(properties.hp, Burst, survivesZero: true);
        var restY = heights.RandomFloat();
        animator!.Play("Spawn");
        state = State.Spawned;
        // Not waited for, so that the eel can begin to straighten 0.85 s into the 1.1 s rise.
        TweenPositionY(restY - riseDistance, restY, riseTime, EaseType.linear);
        yield return WaitFor(riseTime - Straightening);
        animator.Play("Straighten");
        yield return WaitForState("Idle");

        yield return WaitFor(properties.idleTime);
        // Zero counts too: a draw of 2 gives three volleys.
        for (var more = properties.attackAmount.RandomInt(); more >= 0; more--)
        {
            AudioManager.Play("level_mermaid_eel_attack_start");
            yield return PlayThrough("Attack_Start");
            FireProjectiles();
            yield return WaitForEndOf("Attack_End");
            AudioManager.Play("level_mermaid_eel_attack_end");
            yield return WaitFor(properties.idleTime);
        }

        yield return PlayThrough("Leave_Start");
        AudioManager.Play("level_mermaid_eel_attack_leave");
        StartRoutine(splash_cr());
        yield return TweenPositionY(restY, restY - riseDistance, leaveTime, EaseType.linear);
        Die(explode: false, permanent: false);
    }

    private IEnumerator<Wait> splash_cr()
    {
        // The root must sink 80 below the water line before the splash comes, 80 above it. For an
        // eel in front that is -460 and -300.
        yield return WaitUntil(() => transform.Position.Y < WaterY - SplashAbove);
        FlyingMermaidLevelSplashManager.Instance.SpawnSplashMedium(SceneObject, SplashAhead, WaterY + SplashAbove);
    }

    private void FireProjectiles()
    {
        // The pink pattern moves on by one step for each shot and is not reset between volleys or
        // rounds, so the parryable shots shift within the fan.
        foreach (var angle in MathUtils.Fan(properties.spreadAngle.min, properties.spreadAngle.max, (int)properties.numBullets))
            projectileTemplate.Create(projectileRoot.Position2D, angle, properties.bulletSpeed)
                .SetParryable(bulletPinkPattern.Next().Letter == 'P');
    }

    private void Burst()
    {
        if (state == State.Spawned)
            Die(explode: true, permanent: false);
    }

    private void ComeApart()
    {
        AudioManager.Play("level_mermaid_eel_burst");

        // Its pieces fall behind its own wave, onto it, and in front of it.
        (SpriteLayer Layer, int Order)[] depths = IsInFront
            ? [(SpriteLayer.Enemies, 1000), (SpriteLayer.Foreground, Look.Order), (SpriteLayer.Foreground, 21)]
            : [(SpriteLayer.Background, 75), (SpriteLayer.Background, Look.Order), (SpriteLayer.Foreground, 1)];
        foreach (var (i, y) in MathUtils.Fan(segmentY.min, segmentY.max, numSegments).Index())
        {
            var place = transform.Position2D + new Vector2(0, y);
            // Pieces that would start under water are left out. In front, with the root at -100, a
            // piece 280 lower would be at -380, below the limit of -350.
            if (place.Y < (IsInFront ? -350 : -240))
                continue;
            var (layer, order) = depths.GetRandom();
            // The last place gets the head, the others a body piece at random.
            var template = i == numSegments - 1 ? headSegmentTemplate : bodySegmentTemplates.GetRandom();
            template.CopyAt(place).GetInChildren<Renderer>()!.PutOn(layer, order);
        }
    }
}

/// <summary>Foam where one will come up.</summary>
public sealed class FlyingMermaidLevelRipple : Effect;

/// <summary>A league of an eel, on its way back into the sea.</summary>
public sealed class FlyingMermaidLevelEelSegment : AbstractPausableComponent
{
    private const float gravity = 1900, launchSpeed = 560, despawnY = -440;

    private static readonly MinMax angleRange = new(50, 130);

    protected override void WhenStarted()
    {
        transform.Angle = Chance.Float(0, 360);
        transform.SetScale(x: Rand.PosOrNeg());
        StartRoutine(move_cr());
    }

    private IEnumerator<Wait> move_cr()
    {
        // Angles lie within 40 degrees of straight up. A piece thrown at 90 climbs about 560² / (2
        // × 1900), or 83 units, before it falls to despawnY and is removed.
        yield return FlyInArc(new(MathUtils.AngleToDirection(angleRange.RandomFloat()) * launchSpeed, gravity), despawnY);
        SceneObject.Destroy();
    }
}
