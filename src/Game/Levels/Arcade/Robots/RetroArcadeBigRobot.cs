/*
 * Runs one big robot and its orbiters as a unit. RetroArcadeRobotManager calls Init, which places
 * the robot high up, makes the orbiters and starts main_cr; that brings it down, starts the two
 * shooting routines and bobs until no orbiter lives. Then the robot leaves and reports through
 * OnRobotGroupDie, which the manager counts.
 */
namespace Game;

/// <summary>A button tin that bobs and spits. Shot down, it only stops spitting: it stays until its three orbiters are gone.</summary>
public sealed class RetroArcadeBigRobot : RetroArcadeShooter
{
    private const float OFFSCREEN_Y = 300;

    /// <summary>The last part of each wait.</summary>
    private const float WindUpTime = 0.4f;

    public RetroArcadeOrbiterRobot[] orbiterTemplates = [];

    private LevelProperties.RetroArcade.Robots p = null!;
    private RetroArcadeRobotManager manager = null!;
    private RetroArcadeOrbiterRobot[] orbiters = [];
    private float t;

    private float Offscreen => OFFSCREEN_Y + p.smallRobotRotationDistance;

    /// <summary>
    /// The sine's -1 to 1 is mapped to 0 to 1 and read as a place in the mainRobotY range, so t = 0
    /// gives the middle.
    /// </summary>
    private float BobY => p.mainRobotY.GetFloatAt(MathF.Sin(t) / 2 + 0.5f);

    /// <param name="sinOffset">By so much of a turn it is ahead, in its bobbing and with its orbiters.</param>
    public void Init(LevelProperties.RetroArcade.Robots p, float sinOffset, RetroArcadeRobotManager manager, PatternStep[] kinds)
    {
        (this.p, this.manager, t) = (p, manager, sinOffset * MathF.Tau);
        Arm(p.mainRobotHp, p.pointsGained, p.pointsBonus);
        // Starts Offscreen - min above its own bobbing height, so robots with different phases
        // have equally far to come down. The orbiters place themselves around this spot, so it
        // must be set before they are made.
        transform.SetPosition(y: BobY + Offscreen - p.mainRobotY.min);
        // Kinds are 1-based. Others are dropped before the counting, so 2, 0, 1 gives two
        // orbiters, at 0 and 120 degrees plus the offset.
        orbiters =
        [
            .. kinds.Where(kind => kind.Int > 0 && kind.Int <= orbiterTemplates.Length)
                .Select((kind, i) => orbiterTemplates[kind.Int - 1].CopyAt(default).Init(this, p, sinOffset * 360 + 120 * i)),
        ];
        StartRoutine(main_cr());
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        foreach (var orbiter in orbiters)
            if (orbiter.IsAlive)
                orbiter.SceneObject.Destroy();
    }

    private static bool Lives(RetroArcadeOrbiterRobot orbiter) => !orbiter.IsDead;

    private IEnumerator<Wait> main_cr()
    {
        yield return MoveToY(BobY, p.mainRobotMoveSpeed);
        StartRoutine(shoot_cr());
        StartRoutine(orbiterShoot_cr());
        yield return EveryStep(Bob, until: () => !Array.Exists(orbiters, Lives));
        // Leaving is not waited for, so the next shift can start while this robot is still on its
        // way out.
        Leave(Offscreen);
        manager.OnRobotGroupDie();
    }

    private void Bob(float seconds)
    {
        // Half a swing takes (max - min) / speed seconds: a range of 40 at speed 80 takes half a
        // second. Min and max must differ.
        t += seconds * MathF.PI * p.mainRobotMoveSpeed / (p.mainRobotY.max - p.mainRobotY.min);
        transform.SetPosition(y: BobY);
    }

    private IEnumerator<Wait> shoot_cr()
    {
        // Drawn once, so the robot keeps one rhythm for as long as it shoots.
        var delay = PatternCursor.AtRandom(p.mainRobotShootString).Current.Number;
        while (true)
        {
            yield return WaitFor(delay - WindUpTime);
            if (!IsDead)
                animator!.Play("WindUp");
            yield return WaitFor(WindUpTime);
            // Asked again because it may have been shot down during the wind-up.
            if (IsDead)
                yield break;
            var shot = Fire(projectileRoot.Position2D.AngleTo(PlayerTarget.NextCenter()), p.mainRobotShootSpeed);
            ((RetroArcadeRobotBouncingProjectile)shot).bounce = p.mainRobotShotBounce;
        }
    }

    private IEnumerator<Wait> orbiterShoot_cr()
    {
        while (true)
        {
            yield return WaitFor(p.smallRobotAttackDelay);
            if (Array.FindAll(orbiters, Lives) is not { Length: > 0 } living)
                yield break;
            living.GetRandom().Shoot();
        }
    }
}
