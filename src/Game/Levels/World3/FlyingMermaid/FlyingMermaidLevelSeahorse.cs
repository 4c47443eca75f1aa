/*
 * Comes up, chases a player with its spout for a set time, and then lets the spout go. Init sets
 * up the mover and starts spit_cr, which surfaces, readies the spray and turns on the chase. Each
 * frame the spray switches an upward force on or off for each plane, through Force objects that it
 * has given to the motors. The end of the chase and death both call End, which takes those forces
 * off again.
 */
using System.Numerics;

namespace Game;

/// <summary>Follows a player along the water and spouts, which lifts whoever is above it.</summary>
public sealed class FlyingMermaidLevelSeahorse : FlyingMermaidLevelSeaMonster
{
    public FlyingMermaidLevelSeahorseSpray spray = null!;
    public Effect deathFxTemplate = null!;

    public void Init(LevelProperties.FlyingMermaid.Seahorse properties, PlayerTarget target)
    {
        var mover = Get<GroundHomingMovement>()!;
        (mover.acceleration, mover.maxSpeed, mover.bounceRatio) = (properties.acceleration, properties.maxSpeed, properties.bounceRatio);
        GiveHealth(properties.hp, Die, survivesZero: true);
        // ownHealth is read here, so GiveHealth has to come first.
        EndWithBoss(ownHealth!.Kill);
        StartRoutine(spit_cr(properties, mover, target));
    }

    private IEnumerator<Wait> spit_cr(LevelProperties.FlyingMermaid.Seahorse properties, GroundHomingMovement mover, PlayerTarget target)
    {
        yield return Surface();
        AudioManager.Play("level_mermaid_seahorse_intro");
        animator!.SetTrigger("Continue");
        yield return WaitForState("Spit_Start");
        spray.Init(properties);
        yield return WaitForEndOf("Spit_Start");

        AudioManager.Play("level_mermaid_seahorse_spit");
        mover.TrackingPlayer = target.Player;
        SetSolidWithChildren(true);
        // The chase ends at homingDuration or as soon as a storm begins, whichever is first.
        for (var t = 0f; t <= properties.homingDuration && !FlyingMermaidLevel.IsStormy; t += BrimbleTime.Delta)
            yield return Wait.Frame;

        mover.EnableHoming = mover.bounceEnabled = false;
        animator.SetTrigger("SprayDeath");
        spray.End();
    }

    private void Die()
    {
        Get<GroundHomingMovement>()!.StopAllRoutines();
        // The spout may have ended already in spit_cr. A second End finds an empty list and does
        // nothing, and so does one before the spray's Init.
        spray.End();
        AudioManager.Play("level_mermaid_seahorse_death");
        deathFxTemplate.Create(transform.Position);
        GoUnder();
    }
}

/// <summary>The spout. It hurts nobody.</summary>
public sealed class FlyingMermaidLevelSeahorseSpray : AbstractPausableComponent
{
    private const float width = 130, Top = 330;

    private static readonly MinMax SplashDelay = new(0.125f, 0.17f);
    private static readonly Vector2 Underside = new(0, -40);

    public Effect effectTemplate = null!;

    private PlayerInfo[] playerInfos = [];

    public void Init(LevelProperties.FlyingMermaid.Seahorse properties)
    {
        // The list is built once, so a plane keeps the same Force from AddForce to RemoveForce.
        // Left as a query, it would make new ones at each pass.
        playerInfos = [.. World.FindAll<PlanePlayerController>()
            .Select(plane => new PlayerInfo(plane, new(new(0, properties.waterForce), enabled: false)))];
        foreach (var info in playerInfos)
            info.Plane.motor.AddForce(info.Force);
    }

    /// <summary>Also for the dead, who may be revived.</summary>
    public void End()
    {
        foreach (var info in playerInfos)
            info.Plane.motor.RemoveForce(info.Force);
        playerInfos = [];
    }

    protected override void EachFrame()
    {
        foreach (var info in playerInfos)
        {
            var plane = info.Plane;
            // The spout reaches 65 to either side of its middle, and lifts nobody at a height of
            // 330 or more.
            info.Force.enabled = plane.IsAlive && !plane.IsDead
                && MathF.Abs(plane.transform.Position.X - transform.Position.X) < width / 2 && plane.center.Y < Top;
            // Outside the spout this stays at 0, which is not below 0, so there is no splash. On
            // entry the first frame takes it below 0 and splashes at once, then again after each
            // 0.125 to 0.17 seconds.
            info.fxWaitTime = info.Force.enabled ? info.fxWaitTime - BrimbleTime.Delta : 0;
            if (info.fxWaitTime >= 0)
                continue;
            effectTemplate.Create(plane.center.AsVector2() + Underside);
            info.fxWaitTime = SplashDelay.RandomFloat();
        }
    }

    private sealed record PlayerInfo(PlanePlayerController Plane, PlanePlayerMotor.Force Force)
    {
        public float fxWaitTime;
    }
}
