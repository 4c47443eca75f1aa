/*
 * Plays the mask through its three phases. StartIntroTransform starts the lifts and the burning
 * toast, which run beside everything else; then come eye and skull attacks on call, StartHands and
 * StartTears. The last two pass through transform_cr, which waits for the intro, changes the face,
 * lets the current attack and the lifts finish, and only then lowers platforms for good. The
 * shared state tells when the mask is free: attacks set it, and the level and transform_cr wait
 * for Idle.
 */
namespace Game;

/// <summary>
/// The mask under the stage. All the while it works the lifts and drops burning toast. First it throws its eyes and a skull; cracked, it
/// calls for ink; and at the last it turns from comedy to tragedy and weeps.
/// </summary>
public sealed class DevilLevelGiantHead : LevelProperties.Devil.Entity
{
    // Weeping, it swings on its ropes: the tears reach each end of the last lift in turn, and leave the other free.
    private const float Swing = 65, SwingTime = 6;

    /// <summary>
    /// Begins as Intro, the first value of the enum, and stays so until intro_cr has run its
    /// second.
    /// </summary>
    public State state;

    public DevilLevelPlatform[] raisablePlatforms = [], HandsPhaseExit = [], TearsPhaseExit = [];
    public DevilLevelHand[] hands = [];
    public DevilLevelSplitDevil[] splitDevils = [];
    public DevilLevelFlock flock = null!;
    public DevilLevelFireball fireballTemplate = null!;
    public DevilLevelBomb bombTemplate = null!;
    public DevilLevelSkull skullTemplate = null!;
    public DevilLevelTear tearTemplate = null!;
    public Transform leftEyeRoot = null!, rightEyeRoot = null!, middleRoot = null!, leftTearRoot = null!, rightTearRoot = null!;

    /// <summary>Who has been sitting behind it all along.</summary>
    public SceneObject puppeteer = null!;

    /// <summary>
    /// Kept so that tears_cr can stop what earlier phases started.
    /// </summary>
    private Routine? platformCr, handsCr, spawnHandCr;
    /// <summary>
    /// The first holds back new lifts during a change of phase. The second remembers the eye chosen
    /// in StartBombEye until SpawnBomb needs it.
    /// </summary>
    private bool waitingForTransform, bombOnLeft;

    public enum State { Intro, Idle, BombEye, SkullEye }

    public void StartIntroTransform()
    {
        foreach (var half in splitDevils)
            half.SceneObject.Destroy();
        StartRoutine(intro_cr());
    }

    public void StartBombEye()
    {
        // Chosen before the trigger is set, so that the animation and the bomb use the same eye.
        bombOnLeft = Rand.Bool();
        animator!.SetBool("BombLeft", bombOnLeft);
        Look(State.BombEye, "OnBomb", tuning.bombEye.hesitate);
    }

    public void StartSkullEye() => Look(State.SkullEye, "OnSpiral", tuning.skullEye.hesitate);

    public void StartHands() => handsCr = StartRoutine(hands_cr());

    public void StartTears() => StartRoutine(tears_cr());

    public void SpawnBomb() => bombTemplate.CopyAt((bombOnLeft ? leftEyeRoot : rightEyeRoot).Position2D).Init(tuning.bombEye, bombOnLeft);

    public void SpawnSpiral() => skullTemplate.CopyAt(middleRoot.Position2D).Init(tuning.skullEye);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // The mask exists from the beginning of the level but can't be touched, nor burst, until
        // intro_cr turns both on.
        IsSolid = false;
        Get<LevelBossDeathExploder>()!.Enabled = false;
    }

    protected override void OnBossDeath()
    {
        // On Easy the Devil is beaten on his stage and the mask never makes its entrance, so it
        // has no death to play.
        if (state == State.Intro)
            return;
        IsSolid = false;
        flock.Disband();
        // The mask may be up to 65 off the middle when it dies, and the figure behind it has to
        // appear in the same spot.
        puppeteer.Transform.SetPosition(x: transform.Position.X);
        puppeteer.Active = true;
        Succumb("OnDead");
    }

    private void Look(State attack, string trigger, float hesitate)
    {
        state = attack;
        animator!.SetTrigger(trigger);
        // Idle returns after the hesitation and not at the end of the animation, so this delay
        // decides how soon the next attack may begin.
        DoAfter(hesitate, () => state = State.Idle);
    }

    private IEnumerator<Wait> intro_cr()
    {
        animator!.Play("Intro");
        platformCr = StartRoutine(platforms_cr());
        StartRoutine(fireballs_cr());
        yield return WaitFor(1);
        IsSolid = true;
        Get<LevelBossDeathExploder>()!.Enabled = true;
        state = State.Idle;
    }

    private IEnumerator<Wait> platforms_cr()
    {
        var order = PatternCursor.AtRandom(tuning.giantHeadPlatforms.riseString);
        while (true)
        {
            yield return WaitUntil(() => !waitingForTransform);
            var p = tuning.giantHeadPlatforms;
            // The order counts lifts from 1, so a 3 means index 2. If that lift is busy while
            // another is idle, the next number is tried without delay. If none is idle the pause
            // below still applies, which keeps the loop from spinning.
            if (raisablePlatforms[order.Next().Int - 1] is { state: DevilLevelPlatform.State.Idle } platform)
                platform.Raise(p.riseSpeed, p.maxHeight, p.holdDelay);
            else if (IsAnyPlatform(DevilLevelPlatform.State.Idle))
                continue;
            yield return WaitFor(p.riseDelayRange);
        }
    }

    private IEnumerator<Wait> fireballs_cr()
    {
        // The direction is drawn once and kept; after the last lift the sweep starts again from
        // the same end.
        var sweep = Rand.Bool() ? raisablePlatforms : [.. Enumerable.Reverse(raisablePlatforms)];
        yield return WaitFor(tuning.fireballs.initialDelay);
        for (var i = 0; ; i = (i + 1) % sweep.Length)
        {
            if (sweep[i].state == DevilLevelPlatform.State.Dead)
            {
                // One frame of waiting for each dead lift, or the loop would never yield once all
                // of them were dead.
                yield return Wait.Frame;
                continue;
            }

            fireballTemplate.Drop(sweep[i], tuning.fireballs);
            yield return WaitFor(tuning.fireballs.spawnDelay);
        }
    }

    private bool IsAnyPlatform(DevilLevelPlatform.State so) => Array.Exists(raisablePlatforms, platform => platform.state == so);

    /// <summary>Its face changes at once, the stage when the last attack is over and all lifts are down.</summary>
    private IEnumerator<Wait> transform_cr(string trigger, DevilLevelPlatform[] exit)
    {
        // Must be set before the waits: if new lifts kept rising, the moment with none of them
        // raising might never come.
        waitingForTransform = true;
        yield return WaitUntil(() => state != State.Intro);
        animator!.SetTrigger(trigger);
        yield return WaitUntil(() => state == State.Idle && !IsAnyPlatform(DevilLevelPlatform.State.Raising));
        waitingForTransform = false;
        foreach (var platform in exit)
            platform.Lower(tuning.giantHeadPlatforms.exitSpeed);
    }

    private IEnumerator<Wait> hands_cr()
    {
        yield return StartRoutine(transform_cr("OnTransA", HandsPhaseExit));
        flock.StartSwoopers(tuning.swoopers);
        foreach (var hand in hands)
            hand.StartPattern(tuning.hands);
        spawnHandCr = StartRoutine(spawn_hand_cr());
        // Draws the first hand, then alternates: 0, 1, 0 and so on. One minus the index works for
        // exactly two hands.
        for (var shooter = Chance.Int(0, 2); ; shooter = 1 - shooter)
        {
            hands[shooter].Attack();
            yield return WaitFor(tuning.hands.shotDelay);
        }
    }

    private IEnumerator<Wait> spawn_hand_cr()
    {
        foreach (var hand in hands)
        {
            // Waited for each hand in turn, so the second arrives after twice the delay.
            yield return WaitFor(tuning.hands.initialSpawnDelay);
            hand.SpawnIn();
        }

        while (true)
        {
            // From here on hands come back one at a time, each after a pause of its own, even if
            // both are gone.
            yield return WaitUntil(() => Array.Exists(hands, static hand => hand.despawned));
            yield return WaitFor(tuning.hands.spawnDelayRange);
            hands.First(static hand => hand.despawned).SpawnIn();
        }
    }

    private IEnumerator<Wait> tears_cr()
    {
        // The hands and the flock go on during the change of face and are cleared away only after
        // it.
        yield return StartRoutine(transform_cr("OnTransB", TearsPhaseExit));
        if (!tuning.giantHeadPlatforms.riseDuringTearPhase)
            platformCr?.StopNested();
        handsCr?.Stop();
        spawnHandCr?.StopNested();
        flock.Disband();
        foreach (var hand in hands)
            hand.Dismiss();
        var swung = 0f;
        // Starts from the middle: x is 65 after 1.5 seconds, 0 after 3 and -65 after 4.5. Adding
        // up the steps, and not reading a clock, makes the swing begin at zero whenever this phase
        // starts.
        EveryStep(step => transform.SetPosition(x: Swing * MathF.Sin((swung += step) * MathF.Tau / SwingTime)));
        yield return WaitFor(2);
        for (var isLeft = true; ; isLeft = !isLeft)
        {
            // The root is read at the moment of the drop, so each tear falls from where the swing
            // has carried that eye.
            tearTemplate.CopyAt((isLeft ? leftTearRoot : rightTearRoot).Position2D).Init(tuning.tears.speed);
            yield return WaitFor(tuning.tears.delay);
        }
    }
}
