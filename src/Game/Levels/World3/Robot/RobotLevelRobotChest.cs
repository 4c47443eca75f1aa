/*
 * Takes the chest through three stages: orbs from the porthole, the arms, then the heart. The base
 * class repeats OnPrimaryAttack until Break, then OnSecondaryAttack; OnSecondaryDeath, called by
 * the robot, runs heart_cr beside that loop, so arms and heart are active together. HeartDestroyed
 * ends the loop by setting the state to none.
 */
namespace Game;

/// <summary>Second piece, the porthole that tape measures come out of. Broken, it lets the arms loose, and at last the heart.</summary>
public sealed class RobotLevelRobotChest : RobotLevelRobotBodyPart
{
    private const float HeartDelay = 1;

    public RobotLevelOrb primary = null!;
    public RobotLevelSecondaryArms secondary = null!;

    /// <summary>Orbs that have passed it rise to its height.</summary>
    public Transform portholeOffsetRoot = null!;

    private PatternCursor armsType = new(), twistyArmsPosition = new();

    /// <summary>All three parts are broken.</summary>
    public void OnSecondaryDeath() => StartRoutine(heart_cr());

    protected override (float, float, float) Prepare()
    {
        // Both lists begin at a random step, then go on in order.
        armsType = PatternCursor.AtRandom(tuning.arms.attackString);
        twistyArmsPosition = PatternCursor.AtRandom(tuning.twistyArms.twistyPositionString);
        return (tuning.orb.chestHP, tuning.orb.orbInitialSpawnDelay.RandomFloat(), tuning.orb.orbSpawnDelayMinus);
    }

    protected override IEnumerator<Wait> OnPrimaryAttack()
    {
        acting.SetTrigger("OnPortOpen");
        yield return acting.WaitForAnimationToEnd(this, "Porthole_Open", RobotPuppet.Chest);
        primary.CopyAt(transform.Position2D).InitOrb(portholeOffsetRoot.Position2D, tuning.orb);
        primaryAttackDelay = tuning.orb.orbSpawnDelay;
    }

    protected override Routine? Break()
    {
        PlayHere("robot_upper_chest_port_destroyed");
        DeathEffect();
        acting.Play("Porthole_Off");
        acting.Play("Transition_Arms");
        return acting.WaitForAnimationToEnd(this, "Extend", RobotPuppet.Arms);
    }

    protected override IEnumerator<Wait> OnSecondaryAttack()
    {
        parent.MaybeLaugh();
        acting.Play("Fast");
        // Any letter but T means the magnet. A height is used up only on a T, and the yield holds
        // the loop until the arms have finished.
        yield return armsType.Next().Letter == 'T'
            ? secondary.StartTwisty(Level.Current!.Ground + twistyArmsPosition.Next().Number, tuning.twistyArms)
            : secondary.StartMagnet(tuning.magnetArms);
        acting.Play("Slow");
        yield return WaitFor(tuning.arms.attackDelayRange);
    }

    protected override void ExitCurrentAttacks() => secondary.Withdraw(isPermaDeath: Level.Current!.mode == Level.Mode.Easy);

    private IEnumerator<Wait> heart_cr()
    {
        yield return WaitFor(HeartDelay);
        acting.Play("Heart_Intro");
        // The break had made the chest unsolid; it has to be solid again for the heart to be hit.
        SetSolidWithChildren(true);
        var heart = GiveHealth(tuning.heart.heartHP, HeartDestroyed);
        // Death also meets this condition, hence the check after it. With 225 health and 35
        // percent it passes at 78.75 or less.
        yield return WaitUntil(() => heart.Left * 100 <= heart.Total * tuning.heart.heartDamageChangePercentage);
        if (heart.IsDead)
            yield break;
        PlayHere("robot_heart_spring_cracked");
        acting.Play("Damaged Loop");
    }

    private void HeartDestroyed()
    {
        // An arm attack under way still finishes; LetGo only takes the magnet's pull out of it.
        current = State.none;
        SetSolidWithChildren(false);
        secondary.LetGo();
        PlayHere("robot_heart_spring_destroyed");
        breakEffect.Create(transform.Position);
        acting.Play("Heart_Off");
        parent.HeartDied();
    }
}
