/*
 * Directs the background giant between two marks. After the first mark is passed, one routine
 * chooses between standing, walking and turning while another times the attacks, and cyclopsState
 * keeps them out of each other's way. EachFrame does the actual moving. Passing the second mark
 * sets Dead, which ends both loops; the giant dives a last time, and when its object is switched
 * off this one is destroyed.
 */
namespace Game;

/// <summary>Has the giant wade after the players from one mark to the other, and throw rocks meanwhile.</summary>
public sealed class MountainPlatformingLevelCyclopsRocks : AbstractPausableComponent
{
    private const float ShortestWalk = 1;

    public MountainPlatformingLevelCyclopsBG cyclopsBG = null!;
    public Transform onTrigger = null!, offTrigger = null!;
    public float walkSpeed;
    public MinMax attackDelayRange;

    /// <summary>It stands while its player is no further away.</summary>
    public float cyclopsStopOffset;

    private readonly PlayerTarget player = new();
    private bool facingLeft = true;

    public enum CyclopsState
    {
        UnSpawned,
        Spawned,
        Turning,
        Attacking,
        Dead,
    }

    /// <summary>A turn or a throw that ends does not bring it back.</summary>
    public CyclopsState cyclopsState { get; private set => field = field == CyclopsState.Dead ? field : value; }

    private Animator cyclopsAnimator => cyclopsBG.animator!;
    /// <summary>
    /// This has no upper limit: the far mark is watched separately in start_trigger_cr.
    /// </summary>
    private bool playerInTrigger => player.Position.X > onTrigger.Position.X;

    /// <summary>
    /// Setting this also tells the animator, so the flag and the drawing's bool change together.
    /// </summary>
    private bool IsIdle
    {
        get;
        set => cyclopsAnimator.SetBool("isIdle", field = value);
    }

    /// <summary>Below 0 its player is behind its back.</summary>
    private float Ahead => (player.Position.X - cyclopsBG.transform.Position.X) * (facingLeft ? -1 : 1);

    protected override void WhenStarted() => StartRoutine(start_trigger_cr());

    protected override void EachFrame()
    {
        if (cyclopsBG.isWalking)
            cyclopsBG.transform.AddPosition(x: (facingLeft ? -walkSpeed : walkSpeed) * BrimbleTime.Delta);
    }

    private Routine Through(string state) => cyclopsAnimator.WaitForAnimationToEnd(this, state);

    private IEnumerator<Wait> start_trigger_cr()
    {
        yield return WaitFor(0.2f);
        yield return WaitUntil(() => playerInTrigger);
        (IsIdle, cyclopsState) = (true, CyclopsState.Spawned);
        cyclopsAnimator.SetTrigger("StartCyclops");
        StartRoutine(walk_and_idle_cr());
        StartRoutine(attack_cr());
        yield return WaitUntil(() => player.Position.X > offTrigger.Position.X);
        (cyclopsBG.isDead, cyclopsState) = (true, CyclopsState.Dead);
        // The giant switches itself off at the bottom of its last dive, so waiting for that lets
        // the dive finish first.
        yield return WaitUntil(() => !cyclopsBG.SceneObject.Active);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> walk_and_idle_cr()
    {
        var walked = 0f;
        while (cyclopsState != CyclopsState.Dead)
        {
            yield return Wait.Frame;
            // Decisions wait until the animator has really reached the state that IsIdle names;
            // otherwise a trigger could be sent in the middle of a transition.
            if (cyclopsState != CyclopsState.Spawned || !cyclopsAnimator.IsIn(IsIdle ? "Idle" : "Walk"))
                continue;
            // The order of the tests matters. With cyclopsStopOffset 100, a standing giant whose
            // player is 30 behind turns at once, but at 150 behind it starts walking first and
            // turns from the walk. While walking it lets the player get up to 100 behind before it
            // turns, and it walks for at least ShortestWalk before it may stand.
            if (IsIdle && MathF.Abs(Ahead) >= cyclopsStopOffset)
                (IsIdle, walked) = (false, 0);
            else if (Ahead < (IsIdle ? 0 : -cyclopsStopOffset))
                yield return StartRoutine(turn_cyclops_cr());
            else if (!IsIdle && (walked += BrimbleTime.Delta) >= ShortestWalk)
                IsIdle = true;
        }
    }

    private IEnumerator<Wait> turn_cyclops_cr()
    {
        cyclopsAnimator.SetTrigger("OnTurn");
        cyclopsState = CyclopsState.Turning;
        // The facing is read from the scale after the turn has played, since the giant's OnTurn
        // flips that scale; setting it earlier would send EachFrame the wrong way.
        yield return Through(IsIdle ? "Turn" : "Turn_To_Walk");
        (facingLeft, cyclopsState) = (cyclopsBG.transform.LocalScale.X > 0, CyclopsState.Spawned);
    }

    private IEnumerator<Wait> attack_cr()
    {
        while (cyclopsState != CyclopsState.Dead)
        {
            yield return WaitFor(attackDelayRange);
            yield return WaitUntil(() => playerInTrigger && cyclopsState != CyclopsState.Turning);
            cyclopsAnimator.SetTrigger("OnAttack");
            // While this is set the walking routine skips its choices, so IsIdle cannot change and
            // the end state awaited below stays the right one.
            cyclopsState = CyclopsState.Attacking;
            yield return Through(IsIdle ? "Attack_To_Idle" : "Attack_To_Walk");
            // The player may have slipped behind during the throw, so it turns before the walking
            // routine gets control back.
            if (Ahead < 0)
                yield return StartRoutine(turn_cyclops_cr());
            cyclopsState = CyclopsState.Spawned;
            yield return WaitFor(0.1f);
        }

        // It dives once more, and stays down.
        cyclopsAnimator.SetTrigger("OnAttack");
    }
}
