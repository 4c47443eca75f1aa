/*
 * Runs the boss in two routines that start with the level's intro and go on side by side: move_cr
 * rolls him between his bounds, and attack_cr takes the beam through warning, burning and off.
 * Each attack also starts lights_cr, which watches the attacking flag to know when to blink and
 * when to stop. Only SetBeam changes that flag, in one step with the beam's collider. Damage
 * raises pct, from which move_cr gets a fresh speed on each frame.
 */
namespace Game;

/// <summary>Rolls from wing to wing without a halt, the faster the more he is hurt, and now and then sends a beam up his funnel.</summary>
public sealed class VizePalacePachinkoLevelPachinko : LevelProperties.VizePalacePachinko.Entity
{
    private const float Edge = 640, IntroDelay = 1.2f;
    private const float FastFire = 6, FireSlowing = 6, BlinkTime = 0.04f;

    public AnimationHelper fire = null!;
    public Renderer[] lights = [];
    public Animator beam = null!;

    /// <summary>
    /// The share of health lost: 0 when unhurt, 0.25 with three quarters left. It picks the place
    /// within the movementSpeed range.
    /// </summary>
    private float pct;

    /// <summary>1 to the right, -1 to the left.</summary>
    public int direction { get; private set; } = 1;

    public bool attacking { get; private set; }

    public float Speed => boss.movementSpeed.GetFloatAt(pct);

    private LevelProperties.VizePalacePachinko.Boss boss => properties.CurrentState.boss;

    public override void LevelInit(LevelProperties.VizePalacePachinko properties)
    {
        base.LevelInit(properties);
        SetLights(lit: false);
        BeamOff();
        DoAfter(IntroDelay, () =>
        {
            animator!.SetTrigger("Continue");
            PlayHere("vize_palace_pachinko_intro");
        });
    }

    protected override void OnLevelIntro()
    {
        StartRoutine(move_cr());
        StartRoutine(attack_cr());
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        pct = 1 - properties.HealthShare;
        base.OnDamageTaken(info);
    }

    protected override void OnBossDeath()
    {
        IsSolid = false;
        BeamOff();
        Succumb("OnDeath");
        AudioManager.Play("vize_palace_pachinko_death");
    }

    private IEnumerator<Wait> move_cr()
    {
        PlayLoopHere("vize_palace_pachinko_movement_loop");
        while (true)
        {
            transform.AddPosition(Speed * direction * BrimbleTime.Delta * hitPauseCoefficient);
            var x = transform.Position.X;
            // Only the bound ahead of him counts. With a left offset of 100 he turns once x is
            // below -540; if he is still out there on the next frame, he already heads right and
            // is not turned back.
            if (direction < 0 ? x < boss.leftBoundaryOffset - Edge : x > Edge - boss.rightBoundaryOffset)
                transform.SetScale(x: direction = -direction);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> attack_cr()
    {
        yield return WaitFor(boss.initialAttackDelay);
        while (true)
        {
            StartRoutine(lights_cr());
            animator!.SetTrigger("OnAttack");
            yield return WaitForEndOf("Attack_Warning_Start");
            BeamWarning();
            yield return WaitFor(boss.warningDuration);

            animator.SetTrigger("Continue");
            PlayHere("vize_palace_pachinko_warning_trans");
            BeamOn();
            yield return WaitFor(boss.beamDuration);

            BeamOff();
            animator.SetTrigger("OnEnd");
            PlayHere("vize_palace_pachinko_trans_out");
            yield return WaitForEndOf("Attack_Trans_Out");
            yield return WaitFor(boss.attackDelay);
        }
    }

    private IEnumerator<Wait> lights_cr()
    {
        yield return StartRoutine(one_by_one_cr(lit: true));
        // The row can be full before the beam burns, because attack_cr first sits out the warning
        // clip and only then waits for warningDuration.
        yield return WaitUntil(() => attacking);
        fire.Speed = FastFire;
        for (var lit = true; attacking; lit = !lit)
        {
            SetLights(lit);
            yield return WaitFor(BlinkTime);
        }
        // Runs on beside the lights. From 6, losing 6 a second, the fire needs 1 s to stop. The
        // clamp brings the speed to exactly 0, which the end condition relies on.
        EveryStep(seconds => fire.Speed = MathF.Max(0, fire.Speed - FireSlowing * seconds), until: () => fire.Speed == 0);
        SetLights(lit: true);
        // Takes warningDuration once more. It should be over before the next attack, or two runs
        // would switch the same lights.
        yield return StartRoutine(one_by_one_cr(lit: false));
    }

    private IEnumerator<Wait> one_by_one_cr(bool lit)
    {
        foreach (var light in lights)
        {
            light.Enabled = lit;
            // The whole row takes warningDuration, however many lights there are: ten lights and 2
            // s give 0.2 s each.
            yield return WaitFor(boss.warningDuration / lights.Length);
        }
    }

    private void SetLights(bool lit) => Array.ForEach(lights, light => light.Enabled = lit);

    private void BeamWarning() => SetBeam("Warning", burns: false);

    private void BeamOn() => SetBeam("Burn", burns: true);

    private void BeamOff() => SetBeam("Off", burns: false);

    private void SetBeam(string look, bool burns)
    {
        beam.Play(look);
        // The collider is on only while the beam burns, so the warning does not hit. The same
        // value goes to attacking, so turning the beam off, at the end of an attack or at his
        // death, also ends the blinking.
        beam.Get<Collider>()!.Enabled = attacking = burns;
    }
}
