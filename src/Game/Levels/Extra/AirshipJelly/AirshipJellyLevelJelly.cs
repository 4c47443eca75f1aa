/*
 * Moves the jelly from rail to rail and handles what hurts her. The level calls OnLevelStart once
 * LevelInit has hooked up the knob; from then on jelly_cr runs without end and moves her only
 * while the state is Running. A parried knob deals its damage and starts hurt_cr, which halts her
 * through the state, lets her go again and later brings the knob back. The clips call back for her
 * steps and for the moment in which she is mirrored.
 */
namespace Game;

/// <summary>She only walks, from rail to rail. A parry of the knob on her cap folds her up for a while.</summary>
public sealed class AirshipJellyLevelJelly : LevelProperties.AirshipJelly.Entity
{
    private const float TurnX = 540;
    /// <summary>
    /// Speeds that choose the clip. On Normal she starts at 400 and walks; she gallops once more
    /// than 400 / 860, about 47%, of her health is gone.
    /// </summary>
    private const float StrollAbove = 1, GallopAbove = 800;
    private const float FlashTime = 0.15f;

    private static readonly Color flashColor = new(1, 0, 0);

    public AirshipLevelKnob knobSwitch = null!;
    public Effect smashEffect = null!;

    /// <summary>The flame in her window, which gutters at every hit.</summary>
    public Renderer flame = null!;

    private Direction direction = Direction.Left;
    /// <summary>
    /// Taken before any hit, since a colour read during a flash would be red or nearly black.
    /// </summary>
    private Color startColor;
    private Routine? flash;

    public enum State { Init, Running, Hurt, Dead }

    public enum Direction { Right, Left }

    public State state { get; private set; }

    /// <summary>
    /// The second number is added, not a limit: at half health it is 400 + 0.5 * 860 = 830, and
    /// near the end almost 1260.
    /// </summary>
    public float speed => tuning.speed.min + (1 - properties.HealthShare) * tuning.speed.max;

    private LevelProperties.AirshipJelly.Main tuning => properties.CurrentState.main;

    public override void LevelInit(LevelProperties.AirshipJelly properties)
    {
        base.LevelInit(properties);
        startColor = flame.Color;
        knobSwitch.OnPrePauseActivate += OnKnobPreParry;
        knobSwitch.OnActivate += OnKnobParry;
        AirshipDeck.Float();
    }

    public void OnLevelStart() => StartRoutine(jelly_cr());

    /// <summary>She faces the way she goes, however often she is told to.</summary>
    public void OnTurnComplete() => transform.SetScale(direction == Direction.Left ? 1 : -1);

    public void SfxWalk() => AudioManager.Play(Sfx.Levels_Airship_Jelly_Walk);

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        base.OnDamageTaken(info);
        // Two flashes at once would both write the colour, and the older would reset it too early.
        flash?.Stop();
        flash = StartRoutine(gutter_cr());
    }

    protected override void OnBossDeath()
    {
        state = State.Dead;
        flame.Enabled = false;
        knobSwitch.enabled = false;
        animator!.Play("Death");
        AudioManager.Play("airship_jelly_death");
        Succumb();
    }

    private IEnumerator<Wait> jelly_cr()
    {
        state = State.Running;
        animator!.SetTrigger("OnIntroComplete");
        yield return WaitForEndOf("Intro_Transition");
        while (true)
        {
            var goal = direction == Direction.Left ? -TurnX : TurnX;
            // An exact comparison works because MoveTowards stops on the goal itself and does not
            // overshoot.
            while (transform.Position.X != goal)
            {
                animator.SetInt("Pace", speed > GallopAbove ? 2 : speed > StrollAbove ? 1 : 0);
                if (state == State.Running)
                    transform.SetPosition(x: MathUtils.MoveTowards(transform.Position.X, goal, speed * BrimbleTime.Delta));
                yield return Wait.Frame;
            }
            // She sets off back at once, but is mirrored only when the Turn clip calls
            // OnTurnComplete 0.08 s later.
            direction = direction == Direction.Left ? Direction.Right : Direction.Left;
            animator.SetTrigger("OnTurn");
        }
    }

    private void OnKnobPreParry()
    {
        AudioManager.Play(Sfx.Levels_Airship_Jelly_Hit);
        smashEffect.Create(knobSwitch.transform.Position);
        ShakeCamera(10, 0.6f);
    }

    private void OnKnobParry()
    {
        // Off until hurt_cr ends, at least 2 + 3 = 5 s, so that a second hurt cannot start within
        // the first.
        knobSwitch.enabled = false;
        AudioManager.Play(Sfx.Levels_Airship_Jelly_Hurt);
        properties.DealDamage(tuning.parryDamage);
        // The damage may have killed her just now, and hurt_cr would then overwrite Dead and bring
        // the knob back.
        if (state != State.Dead)
            StartRoutine(hurt_cr());
    }

    private IEnumerator<Wait> hurt_cr()
    {
        state = State.Hurt;
        animator!.SetTrigger("OnHurt");
        // The hurt clip can cut off a turn before its callback, which would leave her facing the
        // wrong way.
        OnTurnComplete();
        yield return WaitFor(tuning.hurtDelay);
        // She walks on from here, while the folded clip still plays to the end of its loop.
        state = State.Running;
        animator.SetTrigger("OnHurtComplete");
        yield return WaitForEndOf("Hurt_Loop");
        yield return WaitFor(tuning.orbDelay);
        knobSwitch.enabled = true;
        PlayHere("airship_jelly_knob");
    }

    private IEnumerator<Wait> gutter_cr()
    {
        for (var t = 0f; t < FlashTime; t += Clock.Delta)
        {
            flame.Color = Color.Lerp(flashColor, Color.Black, t / FlashTime);
            yield return Wait.Frame;
        }
        flame.Color = startColor;
    }
}
