/*
 * Runs an enemy that flies to and fro, stops to attack at random intervals and leaves when the
 * phase changes. StartSecurityGuard listens for that change and starts go_cr, which alternates
 * between Move and Attack without end. OnStateChange breaks the loop off and starts leave_cr,
 * which bursts, flies out and sets Ready again. Both routines move him through Fly, whose
 * direction comes from Heading and so from the scale.
 */
namespace Game;

/// <summary>The doorman. He paces the top of the shop and hands out hatboxes until the phase is over.</summary>
public sealed class BeeLevelSecurityGuard : LevelProperties.Bee.Entity
{
    private const float TurnsAt = 490, GoneAt = 1280, BurstTime = 2;
    private const string FlyingLoop = "bee_guard_flying_loop";

    public Transform bombRoot = null!;
    public BeeLevelSecurityGuardBomb bombTemplate = null!;

    private LevelProperties.Bee.SecurityGuard p = null!;

    public enum State { Ready, Move, Attack, Leaving }

    public State state { get; private set; }

    /// <summary>He is drawn flying to the left.</summary>
    private float Heading => -transform.LocalScale.X;

    protected override bool ComesLater => true;

    public void StartSecurityGuard()
    {
        StopAllRoutines();
        (p, IsThere) = (tuning.securityGuard, true);
        properties.OnStateChange += OnStateChange;
        StartRoutine(go_cr());
    }

    public void Attack() => bombTemplate.CopyAt(bombRoot.Position2D).Init(Heading, p);

    protected override void OnBossDeath()
    {
        animator!.Play("Leave");
        Succumb();
    }

    private void OnStateChange()
    {
        // Taken off at once, so that a later phase change does not make him leave a second time.
        properties.OnStateChange -= OnStateChange;
        StopAllRoutines();
        StartRoutine(leave_cr());
    }

    private void Fly() => transform.AddPosition(x: Heading * p.speed * hitPauseCoefficient * BrimbleTime.Delta);

    private IEnumerator<Wait> go_cr()
    {
        PlayHere("bee_guard_spawn");
        PlayLoopHere(FlyingLoop);
        while (true)
        {
            state = State.Move;
            for (float left = p.attackDelay.RandomFloat(); left > 0; left -= BrimbleTime.Delta)
            {
                Fly();
                // The product is positive only on the side he is flying towards. Once he has
                // turned it is negative, so the turn does not repeat while he is still beyond 490.
                if (transform.Position.X * Heading >= TurnsAt)
                {
                    yield return PlayThrough("Turn");
                    // Heading is the negated scale, so this flips him: a scale of 1 gives a
                    // heading of -1, which becomes the new scale.
                    transform.SetScale(Heading, 1);
                }
                yield return Wait.Frame;
            }

            state = State.Attack;
            animator!.SetTrigger("OnAttack");
            yield return WaitForEndOf("Attack");
        }
    }

    private IEnumerator<Wait> leave_cr()
    {
        state = State.Leaving;
        Get<LevelBossDeathExploder>()!.ExplodeFor(BurstTime);
        animator!.Play("Leave");
        StopLoop(FlyingLoop);
        PlayHere("bee_guard_leave");
        IsSolid = false;
        yield return WaitFor(BurstTime);

        PlayHere("bee_guard_death");
        while (MathF.Abs(transform.Position.X) <= GoneAt)
        {
            Fly();
            yield return Wait.Frame;
        }
        (state, IsThere) = (State.Ready, false);
    }
}
