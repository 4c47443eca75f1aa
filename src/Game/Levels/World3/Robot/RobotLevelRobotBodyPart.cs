namespace Game;

/// <summary>One of the automaton's numbered parts. It has its own health, one attack while whole and another once broken.</summary>
public abstract class RobotLevelRobotBodyPart : AbstractCollidableObject
{
    private const float SecondaryStartDelay = 1.5f;

    private static readonly MinMax SmokeDelay = new(2, 5);

    public Effect deathEffect = null!, breakEffect = null!;

    private float attackDelayMinus;

    public enum State { primary, secondary, none }

    public State current { get; protected set; }

    protected RobotLevelRobot parent { get; private set; } = null!;

    protected LevelProperties.Robot.State tuning => parent.tuning;

    /// <summary>Its moves are layers of the automaton's own.</summary>
    protected Animator acting => parent.animator!;

    protected float primaryAttackDelay { get; set; }

    public void InitBodyPart(RobotLevelRobot parent)
    {
        this.parent = parent;
        (var health, primaryAttackDelay, attackDelayMinus) = Prepare();
        GiveHealth(health, AttackDestroyed);
        StartRoutine(primaryAttack_cr());
    }

    /// <summary>Whatever is still whole works harder.</summary>
    public void OnPrimaryDeath() => primaryAttackDelay -= attackDelayMinus;

    public void Die()
    {
        current = State.none;
        SetSolidWithChildren(false);
        StopAllRoutines();
        ExitCurrentAttacks();
    }

    protected abstract (float Health, float FirstDelay, float DelayMinus) Prepare();

    protected abstract IEnumerator<Wait> OnPrimaryAttack();

    /// <summary>One attack, and the rest after it.</summary>
    protected abstract IEnumerator<Wait> OnSecondaryAttack();

    /// <summary>Shows that it is broken.</summary>
    /// <returns>What its second attack must wait for, if anything.</returns>
    protected abstract Routine? Break();

    protected virtual void ExitCurrentAttacks() { }

    protected void DeathEffect() => Every(SmokeDelay, () => deathEffect.Create(transform.Position), atOnce: true);

    private void AttackDestroyed()
    {
        if (current != State.primary)
            return;
        current = State.secondary;
        SetSolidWithChildren(false);
        StopAllRoutines();
        breakEffect.Create(transform.Position);
        StartRoutine(secondaryAttack_cr(Break()));
        parent.PrimaryDied();
    }

    private IEnumerator<Wait> primaryAttack_cr()
    {
        while (true)
        {
            yield return WaitFor(primaryAttackDelay);
            yield return StartRoutine(OnPrimaryAttack());
        }
    }

    private IEnumerator<Wait> secondaryAttack_cr(Routine? first)
    {
        if (first is not null)
            yield return first;
        yield return WaitFor(SecondaryStartDelay);
        while (current == State.secondary)
            yield return StartRoutine(OnSecondaryAttack());
    }
}
