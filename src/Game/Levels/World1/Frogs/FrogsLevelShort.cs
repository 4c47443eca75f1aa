/*
 * Runs the short frog's attacks, each a routine that sets state when it begins and returns it to
 * Idle when it ends. The level asks Rests before it starts the next, so a routine that left state
 * alone would let two overlap. Flames come straight from rage_cr, but lanterns come from ShootClap
 * as the clap animation reaches it, with the velocity clap_cr has left in clapVelocity. StartMorph
 * is the last order: he rolls into the tall frog, tells it to go on, and is switched off.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Puddock, the short frog: he flicks match flames, claps paper lanterns into shape, and rolls up into a ball.</summary>
public sealed class FrogsLevelShort : LevelProperties.Frogs.Entity
{
    private const float IntroDelay = 1;
    private const float ClapWindUp = 1, ClapTime = 0.5f;

    // Lanterns from one place always leap over the same ground, so for every other volley he steps out.
    private const float ClapStep = 170, ClapStepDelay = 0.6f, ClapStepTime = 0.9f;

    // Rolling. He ends and comes back so much further out than the mirror image of where he stood.
    private const float FoldTime = 1.2f, RevTime = 1, UnfoldTime = 1;
    private const float CrashBeyond = 240, ReturnBeyond = 140;
    private const float RollShake = 4, RollShakeFade = 0.5f;
    private const float MorphDelay = 1.5f, MORPH_ROLL_TIME = 1;

    public Effect introDust = null!, rageFireballSpark = null!, clapEffect = null!;
    public FrogsLevelShortRageBullet rageFireball = null!;
    public FrogsLevelShortClapBullet clapBullet = null!;
    public Transform[] rageRoots = [];
    public Transform clapRoot = null!;

    private Vector2 clapVelocity;
    private bool stepsOut;

    public enum State { Idle, Rage, Roll, Clap, Morphing }

    public State state { get; private set; }

    /// <summary>-1 while he faces left.</summary>
    private int Way => -MathF.Sign(transform.LocalScale.X);

    public bool Rests() => state == State.Idle;

    public void PlayIntroEffect() => introDust.Create(transform.Position);

    protected override void OnLevelIntro() => DoAfter(IntroDelay, () =>
    {
        // An attack may have begun during the delay, and the intro must not cut into its
        // animation.
        if (Rests())
            animator!.Play("Intro");
    });

    protected override void OnBossDeath()
    {
        // Death can come between Rev and Crash, and then Crash is not there to end the shake.
        if (state == State.Roll)
            BrimbleLevelCamera.Current?.EndShake(RollShakeFade);
        Succumb("OnDeath");
    }

    // Flames

    public void StartRage() => StartRoutine(rage_cr(properties.CurrentState.shortRage));

    private IEnumerator<Wait> rage_cr(LevelProperties.Frogs.ShortRage rage)
    {
        state = State.Rage;
        StopLoops();
        yield return PlayThrough("Rage");
        yield return WaitFor(rage.anticipationDelay);
        yield return PlayThrough("Rage_Anticipate_End");

        PlayLoopHere("level_frogs_short_ragefist_attack_loop");
        // One letter per shot, P for a pink flame. A pattern shorter than the volley starts over,
        // and it must not be empty, since its length is the divisor below.
        var pinks = rage.parryPatterns.GetRandom();
        for (var i = 0; i < rage.shotCount; i++)
        {
            yield return WaitFor(rage.shotDelay);
            // The roots take turns: with three of them, shots 0 to 4 leave from 0, 1, 2, 0 and 1.
            Shoot(i % rageRoots.Length, rage.shotSpeed, pinks[i % pinks.Length] is 'P' or 'p');
        }
        yield return WaitFor(rage.shotDelay);
        StopLoop("level_frogs_short_ragefist_attack_loop");
        animator!.Play("Rage_End");
        yield return WaitFor(rage.hesitate);
        state = State.Idle;
    }

    private void Shoot(int root, float speed, bool parry)
    {
        animator!.Play($"Flick_{root}");
        rageFireballSpark.Create(rageRoots[root].Position, new(Way, Way, 1));
        // Way both mirrors the flame and signs its speed, so it flies where he faces.
        rageFireball.Create(rageRoots[root].Position2D, 0, new Vector2(Way), Way * speed).SetParryable(parry);
    }

    // Lanterns

    public void StartClap() => StartRoutine(clap_cr(properties.CurrentState.shortClap));

    /// <summary>As his hands meet. The lanterns go up and down in turn.</summary>
    public void ShootClap()
    {
        // Turned before the shot, so a velocity of (-300, 400) sends the first lantern off at
        // (-300, -400) and the second at (-300, 400).
        clapVelocity.Y = -clapVelocity.Y;
        clapEffect.Create(clapRoot.Position);
        clapBullet.Create(clapRoot.Position2D, clapVelocity);
    }

    private IEnumerator<Wait> clap_cr(LevelProperties.Frogs.ShortClap clap)
    {
        state = State.Clap;
        // Angle and first side are drawn once per volley, so all its lanterns climb and fall
        // equally steeply.
        clapVelocity = MathUtils.AngleToDirection(clap.angles.GetRandom()) * new Vector2(Way, Rand.PosOrNeg()) * clap.bulletSpeed;
        animator!.Play("Clap");
        var x = transform.Position.X;
        // It starts out false, so he steps out for the first volley, stays for the second, and so
        // on.
        stepsOut = !stepsOut;
        if (stepsOut)
            DoAfter(ClapStepDelay, () => TweenPositionX(x, x + Way * ClapStep, ClapStepTime, EaseType.easeInOutSine));
        yield return WaitFor(ClapWindUp + clap.shotDelay);

        var steps = PatternCursor.AtFirst(clap.patterns).Steps;
        // Counted ahead so that the last clap is known, even with waits between. For two claps, a
        // wait and one clap it is 3: the first two play Clap_Shoot, and the third brings it to 0
        // and plays Clap_End.
        var clapsLeft = steps.Sum(static step => step.IsWait ? 0 : step.Int);
        foreach (var step in steps)
        {
            if (step.IsWait)
            {
                yield return WaitFor(step.Number);
                continue;
            }
            for (var i = 0; i < step.Int; i++)
            {
                if (--clapsLeft > 0)
                    animator.Play("Clap_Shoot");
                else
                    yield return PlayThrough("Clap_End");
                yield return WaitFor(ClapTime);
            }
        }
        // Goes back to the x noted before the step, so his place doesn't drift from volley to
        // volley.
        if (stepsOut)
            TweenPositionX(transform.Position.X, x, ClapStepTime, EaseType.easeInOutSine);
        yield return WaitFor(clap.hesitate);
        state = State.Idle;
    }

    // Rolling

    public void StartRoll() => StartRoutine(roll_cr(properties.CurrentState.shortRoll));

    public void StartMorph(FrogsLevelTall tall) => StartRoutine(morphRoll_cr(tall));

    private IEnumerator<Wait> roll_cr(LevelProperties.Frogs.ShortRoll roll)
    {
        state = State.Roll;
        var x = transform.Position.X;
        animator!.Play("Roll");
        yield return WaitFor(FoldTime + roll.delay);
        Rev();
        yield return WaitFor(RevTime);
        PlayHere("level_frogs_short_rolling_start");
        // From x = 300 he rolls to -(300 + 240) = -540, and comes back at -(300 + 140) = -440.
        yield return TweenPositionX(x, -(x + CrashBeyond), roll.time, EaseType.easeInSine);
        Crash();
        yield return WaitFor(roll.returnDelay);

        // Turns him round, which makes Way 1: from here on flames, lanterns and steps go right.
        transform.SetScale(x: -1);
        transform.SetPosition(x: -(x + ReturnBeyond));
        animator.Play("Return");
        // Takes up the new pose at once, so he isn't seen at the new place in the old one.
        animator.Update(0);
        yield return WaitFor(UnfoldTime + roll.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> morphRoll_cr(FrogsLevelTall tall)
    {
        // Never set back to Idle, so Rests stays false and no further attack is begun.
        state = State.Morphing;
        yield return PlayThrough("Roll");
        yield return WaitFor(MorphDelay);
        Rev();
        yield return TweenPosition(transform.Position2D, tall.shortMorphRoot.Position2D, MORPH_ROLL_TIME, EaseType.linear);
        Crash();
        tall.ContinueMorph();
        // Comes last, because it switches off the very object this routine runs on.
        SceneObject.Active = false;
    }

    /// <summary>
    /// Crash must follow each Rev, since it ends the shake and the loop that are started here.
    /// </summary>
    private void Rev()
    {
        animator!.Play("Rolling");
        BrimbleLevelCamera.Current?.StartShake(RollShake);
        PlayLoopHere("level_frogs_short_rolling_loop");
    }

    private void Crash()
    {
        BrimbleLevelCamera.Current?.EndShake(RollShakeFade);
        StopLoop("level_frogs_short_rolling_loop");
        PlayHere("level_frogs_short_rolling_crash");
    }
}
