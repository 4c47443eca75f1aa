/*
 * Swims left across the water and stops to fire cannonballs, which burst into smaller shots.
 * pattern_cr surfaces the turtle, starts Swim and walks through the pattern; for each burst,
 * shoot_cr stores the angles in currentExplodePattern, triggers the shot and holds Swim still
 * through moving. OnShootFX makes the ball from the stored angles, and from then on the ball flies
 * and bursts by itself.
 */
using System.Numerics;

namespace Game;

/// <summary>Half a globe swims across, and stops for each shot from its telescope.</summary>
public sealed class FlyingMermaidLevelTurtle : FlyingMermaidLevelSeaMonster
{
    public FlyingMermaidLevelTurtleCannonBall cannonBallTemplate = null!;
    public Transform cannonBallRoot = null!, shootEffectRoot = null!;
    public Effect shootEffectTemplate = null!;

    private LevelProperties.FlyingMermaid.Turtle properties = null!;
    private PatternStep currentExplodePattern;
    private bool moving = true;

    public void Init(LevelProperties.FlyingMermaid.Turtle properties)
    {
        this.properties = properties;
        GiveHealth(properties.hp, Surrender, survivesZero: true);
        EndWithBoss(ownHealth!.Kill);
        StartRoutine(pattern_cr());
    }

    /// <summary>
    /// Has to run after shoot_cr has set currentExplodePattern. The ball is handed its burst, so a
    /// later change of the field doesn't reach it.
    /// </summary>
    public void OnShootFX()
    {
        shootEffectTemplate.Create(shootEffectRoot.Position);
        cannonBallTemplate.CopyAt(cannonBallRoot.Position2D).Init(currentExplodePattern, properties);
    }

    private IEnumerator<Wait> pattern_cr()
    {
        AudioManager.Play("level_mermaid_turtle_enter");
        yield return Surface();
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf("Intro");
        SetSolidWithChildren(true);
        EveryStep(Swim);

        yield return WaitFor(properties.timeUntilShoot);
        // 0-90-180-270,D0.5,0-90-180-270 is a shot, a wait of 0.5 and another shot. Each shot is
        // awaited to its end, so the wait counts from there. In a storm the shots are skipped, but
        // the waits still run.
        foreach (var step in PatternCursor.AtFirst(properties.explodeSpreadshotString).Steps)
            if (step.IsWait)
                yield return WaitFor(step.Number);
            else if (!FlyingMermaidLevel.IsStormy)
                yield return StartRoutine(shoot_cr(step));
    }

    private IEnumerator<Wait> shoot_cr(PatternStep burst)
    {
        currentExplodePattern = burst;
        AudioManager.Play("level_mermaid_turtle_shell_pop");
        animator!.SetTrigger("Shoot");
        yield return WaitForEndOf("Idle");
        moving = false;
        yield return WaitForEndOf("Shoot_B");
        moving = true;
        AudioManager.Play("level_mermaid_turtle_post_cannon");
    }

    private void Swim(float seconds)
    {
        if (moving)
            transform.AddPosition(x: -properties.speed * seconds);
        // Checked even while it stands still. The right side of the picture counts, so it is
        // wholly past the edge before it goes.
        if (Get<Renderer>()!.Bounds.MaxX < Level.Current!.Left)
            SceneObject.Destroy();
    }

    private void Surrender()
    {
        AudioManager.Play("level_mermaid_turtle_flag");
        GoUnder();
    }
}

/// <summary>Goes straight up, a little too far, and bursts on the way down.</summary>
public sealed class FlyingMermaidLevelTurtleCannonBall : AbstractProjectile
{
    private const float Gravity = 2000, Overshoot = 50;

    public FlyingMermaidLevelTurtleSpiralProjectile spreadshotTemplate = null!;
    public Effect explodeEffectTemplate = null!;

    public void Init(PatternStep explodePattern, LevelProperties.FlyingMermaid.Turtle properties) =>
        StartRoutine(loop_cr(explodePattern, properties));

    private IEnumerator<Wait> loop_cr(PatternStep explodePattern, LevelProperties.FlyingMermaid.Turtle p)
    {
        AudioManager.Play("level_mermaid_turtle_cannon");
        // The time serves only to set a height: 0.3 at a speed of 850 is 255 above the start.
        var height = p.bulletTimeToExplode.RandomFloat() * p.bulletSpeed;
        // A throw at speed v rises v * v / (2 * Gravity), so this one peaks 50 above the burst.
        // For a height of 255 that is the root of 2 * 2000 * 305, about 1105. Without Overshoot
        // the peak would barely touch the height, and rounding could leave it short.
        var launchSpeed = MathF.Sqrt(2 * Gravity * (height + Overshoot));
        yield return FlyInArc(new(new(0, launchSpeed), Gravity), transform.Position.Y + height);

        foreach (var angle in explodePattern.Group)
            spreadshotTemplate.Create(transform.Position2D, angle.Number, p.spreadshotBulletSpeed, p.spiralRate);
        AudioManager.Play("level_mermaid_turtle_burst");
        explodeEffectTemplate.Create(transform.Position);
        SceneObject.Destroy();
    }
}

/// <summary>Grapeshot: the whole burst turns.</summary>
public sealed class FlyingMermaidLevelTurtleSpiralProjectile : SpiralProjectile;
