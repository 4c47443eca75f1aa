/*
 * Runs the tall frog's two attacks and his change into the machine. StartFan and StartFireflies
 * each start a routine with the tuning of the current state; the routine sets state on entry and
 * puts it back to Idle at its end, which is what Rests reports. The change is three calls in
 * order: StartMorph, ContinueMorph, then OnMorphAnimationComplete, which enables the machine and
 * switches this object off. Routine and animation meet in spitTarget and layer, which ShootFirefly
 * reads in the middle of a spit.
 */
using static Game.EaseUtils;
using static Game.LevelPlayerMotor.VelocityManager;

namespace Game;

/// <summary>Reed, the tall frog: he keeps fireflies in his throat, and blows out lamps through a pinwheel.</summary>
public sealed class FrogsLevelTall : LevelProperties.Frogs.Entity
{
    // The fan
    private const float FanUnfoldTime = 0.5f, FAN_START_TIME = 2, FanSputterTime = 0.2f, FAN_END_TIME = 0.5f, FAN_DECELERATE_TIME = 0.75f;
    private const float GustsPerSecond = 8;

    // His own first gust pushes him back.
    private const float FIRST_FAN_MOVE_OFFSET = 60, SlideDelay = 0.25f, SlideTime = 0.5f;

    private const float GulpTime = 2;

    // Folding up
    private const float MORPH_MOVE_TIME = 1, MorphShake = 20, MorphShakeTime = 0.6f;
    /// <summary>
    /// His picture hangs at (-121, 74) from his own position, so from here it lands at 631 - 121 =
    /// 510 and -314 + 74 = -240, where the scene stands the machine. Move one and the other must
    /// follow, or the picture jumps at the change.
    /// </summary>
    private static readonly Vector2 MorphPlace = new(631, -314);

    public FrogsLevelMorphed morphed = null!;
    public FrogsLevelTallFirefly fireflyTemplate = null!;
    public FrogsLevelTallFireflyRoot[] fireflyRoots = [];
    public Effect gustTemplate = null!;
    public Transform spitRoot = null!, shortMorphRoot = null!;

    /// <summary>
    /// One object is handed to each player's motor, so changing its value or switching it off
    /// reaches them all at once.
    /// </summary>
    private readonly Force fanForce = new() { enabled = false };
    private Vector2 spitTarget;
    private bool firstFan = true;
    private bool demonTriggered;

    /// <summary>Each firefly is drawn over those before it.</summary>
    private int layer;

    public enum State { Idle, Fan, Fireflies, Morphing }

    public State state { get; private set; }

    public bool Rests() => state == State.Idle;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        TakesHits = false;
    }

    protected override void OnLevelIntro() => animator!.Play("Intro");

    protected override void OnBossDeath()
    {
        fanForce.enabled = false;
        Succumb("OnDeath");
    }

    // The fan

    public void AddFanForce(AbstractPlayerController? player) => (player as LevelPlayerController)?.motor.AddForce(fanForce);

    public void StartFan() => StartRoutine(fan_cr(properties.CurrentState.tallFan));

    private IEnumerator<Wait> fan_cr(LevelProperties.Frogs.TallFan fan)
    {
        state = State.Fan;
        animator!.Play("Fan");
        yield return WaitFor(FanUnfoldTime);
        PlayHere("level_frogs_tall_fan_start");
        fanForce.enabled = true;
        Blow(0, fan.power, fan.accelerationTime);
        // The force must already be enabled here, since the gusts last only until it is off.
        EveryTick(GustsPerSecond, _ => Gust(), until: () => !fanForce.enabled);
        yield return WaitFor(FAN_START_TIME);

        PlayLoopHere("level_frogs_tall_fan_attack_loop");
        if (firstFan)
        {
            var x = transform.Position.X;
            DoAfter(SlideDelay, () => TweenPositionX(x, x + FIRST_FAN_MOVE_OFFSET, SlideTime, EaseType.easeInSine));
            firstFan = false;
        }
        // Two draws are added, so the wind holds for twice the tuned range.
        yield return WaitFor(fan.duration.RandomFloat() + fan.duration.RandomFloat());

        PlayHere("level_frogs_tall_fan_end");
        yield return WaitFor(FanSputterTime);
        StopLoop("level_frogs_tall_fan_attack_loop");
        animator.SetTrigger("OnFanEnd");
        Blow(fan.power, 0, FAN_DECELERATE_TIME);
        // The wind takes 0.75 seconds to die but the state is Idle after 0.5, so Rests is true
        // while a last weak push remains.
        DoAfter(FAN_DECELERATE_TIME, () => fanForce.enabled = false);
        yield return WaitFor(FAN_END_TIME);
        state = State.Idle;
    }

    private void Blow(float from, float to, float time) => TweenValue(from, to, time, EaseType.linear, power => fanForce.value = power);

    private void Gust() => gustTemplate.Create(new(Chance.Float(-100, 400), Level.Current!.Ground + Chance.Float(30, 420), 0));

    // Fireflies

    public void StartFireflies() => StartRoutine(fireflies_cr(properties.CurrentState.tallFireflies));

    /// <summary>In the middle of a spit.</summary>
    public void ShootFirefly() => fireflyTemplate.Create(spitRoot.Position2D, spitTarget, properties.CurrentState.tallFireflies, layer++);

    private IEnumerator<Wait> fireflies_cr(LevelProperties.Frogs.TallFireflies fireflies)
    {
        (state, layer) = (State.Fireflies, 0);
        animator!.Play("Gulp");
        yield return WaitFor(GulpTime);
        foreach (var step in PatternCursor.AtFirst(fireflies.patterns).Steps)
            yield return step.IsWait ? WaitFor(step.Number) : StartRoutine(spit_cr(step.Int));
        animator.Play("Spit_End");
        yield return WaitFor(fireflies.hesitate);
        state = State.Idle;
    }

    /// <summary>No two of a volley fly to the same place.</summary>
    private IEnumerator<Wait> spit_cr(int count)
    {
        // This reorders the shared array itself. A count above the number of roots gives one
        // firefly for each root and no more.
        fireflyRoots.Shuffle();
        foreach (var root in fireflyRoots.Take(count))
        {
            // Set before the clip, because ShootFirefly reads it during the spit; waiting the clip
            // out keeps the next target from replacing it too soon.
            spitTarget = root.RandomPoint();
            yield return PlayThrough("Spit");
        }
    }

    // Into the machine

    /// <summary>He opens into a flat sheet, and waits for Puddock.</summary>
    public void StartMorph(bool demonTriggered)
    {
        // Stopped first, or a running attack could later set the state back to Idle. The force is
        // then switched off by hand, because a fan cut short does not reach its own ending.
        StopAllRoutines();
        (state, fanForce.enabled, this.demonTriggered) = (State.Morphing, false, demonTriggered);
        animator!.Play("Morph");
    }

    public void ContinueMorph()
    {
        animator!.SetTrigger("OnMorphContinue");
        TweenPosition(transform.Position2D, MorphPlace, MORPH_MOVE_TIME, EaseType.easeInOutSine);
    }

    public void OnMorphAnimationComplete()
    {
        morphed.Enable(demonTriggered);
        ShakeCamera(MorphShake, MorphShakeTime);
        SceneObject.Active = false;
    }
}
