/*
 * Walks a miniboss from side to side while a second routine opens and shuts his lid and throws
 * gumballs. The two run apart and are kept in fields, because a beaten butler must stop spilling
 * at once but still finish his walk. OnBeaten ends the lid routine, and death_cr waits for the
 * walk before he leaves to the left.
 */
namespace Game;

/// <summary>The butler, a bag of gumballs. He paces up and down, and spills whenever his twist comes undone.</summary>
public sealed class BaronessLevelGumball : BaronessLevelMiniBossBase
{
    private const float Edge = 640, Exit = -940, TurnAt = 0.8f, Tailwind = -200;

    public BaronessLevelGumballProjectile[] projectileTemplates = [];
    public Transform projectileRoot = null!;

    private Routine? sweeps, lid;
    private bool movingRight;

    protected override float fadeTime => 0.6f;

    private LevelProperties.Baroness.Gumball properties => tuning.gumball;

    /// <summary>He looks back before the sweep is over.</summary>
    public void Switch() => transform.Face(right: !movingRight);

    protected override void Serve()
    {
        PlayLoopHere("level_baroness_gumball_feet_loop");
        (sweeps, lid) = (StartRoutine(move_cr()), StartRoutine(lid_cr()));
    }

    protected override void OnBeaten()
    {
        lid!.StopNested();
        // The routine may have been stopped in mid-spill, so the lid and the loop sound must be
        // shut here.
        Shut();
        StartDeath();
    }

    protected override IEnumerator<Wait> death_cr()
    {
        yield return sweeps!;
        transform.Face(right: false);
        yield return MoveTo(new(Exit, transform.Position.Y), properties.gumballDeathSpeed);
    }

    /// <summary>Beaten, he still ends his sweep; one to the left he breaks off where he would turn.</summary>
    private IEnumerator<Wait> move_cr()
    {
        for (; !isDying; movingRight = !movingRight)
        {
            // The offsets pull the ends inwards: with both at 40 he walks between -600 and 600.
            var (start, end) = (transform.Position.X, movingRight ? Edge - properties.offsetX.max : properties.offsetX.min - Edge);
            var share = 0f;
            yield return EveryStep(Sweep, until: () => share > TurnAt);
            // Going right he finishes the turn and the sweep instead, and the loop's own test then
            // ends the routine.
            if (isDying && !movingRight)
                yield break;
            animator!.SetTrigger("Turn");
            yield return EveryStep(Sweep, until: () => share >= 1);

            void Sweep(float seconds)
            {
                // gumballMovementSpeed is the time of a whole sweep in seconds, so a higher figure
                // is slower: at 2, half a second gives a share of 0.25.
                share = MathF.Min(1, share + seconds / properties.gumballMovementSpeed);
                transform.SetPosition(x: EaseUtils.EaseInOutSine(start, end, share));
            }
        }
    }

    private IEnumerator<Wait> lid_cr()
    {
        while (true)
        {
            yield return WaitFor(properties.gumballAttackDurationOffRange);
            animator!.SetBool("Open", true);
            // Nothing is thrown, and the time for spilling does not start, until the lid's
            // animation has reached this state.
            yield return WaitForState("Run_Open_Trans", 1);
            PlayLoopHere("level_baroness_gumball_shoot_loop");
            for (float left = properties.gumballAttackDurationOnRange, timer = 0; left > 0; left -= BrimbleTime.Delta)
            {
                // rateOfFire is the gap between gumballs in seconds, so raising it thins the
                // stream. The timer starts at 0, so the first one also waits.
                if (timer > properties.rateOfFire)
                {
                    timer = 0;
                    projectileTemplates.GetRandom().CopyAt(projectileRoot.Position2D)
                        .Init(new(new(properties.velocityX + Tailwind, properties.velocityY), properties.gravity));
                }
                else
                    timer += BrimbleTime.Delta;
                yield return Wait.Frame;
            }
            Shut();
        }
    }

    private void Shut()
    {
        animator!.SetBool("Open", false);
        StopLoop("level_baroness_gumball_shoot_loop");
    }
}

/// <summary>
/// Follows the arc it is given, leaving puffs behind it, and dies on reaching the bottom.
/// </summary>
public sealed class BaronessLevelGumballProjectile : AbstractProjectile
{
    private const float Bottom = -360, PuffsPerSecond = 5;

    public Effect trail = null!;

    public void Init(Arc arc)
    {
        EveryTick(PuffsPerSecond, _ => trail.Create(transform.Position));
        EveryStep(seconds =>
        {
            transform.Position2D += arc.Step(seconds);
            if (transform.Position.Y <= Bottom)
                Die();
        });
    }
}
