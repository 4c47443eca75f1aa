/*
 * Drives the dancer through her two attacks, each a routine that sets the state on entry and
 * returns it to Idle at the end, which lets the level begin another. Her animation takes part: the
 * end of the wind-up calls TwirlStart to release her, and the attack loop calls
 * SpawnMarbleAnimation for the marbles seen leaving her skirt. The marbles that rain down are made
 * separately by the drop routine. Both attacks share onRight, which a twirl flips at the end of a
 * crossing and a marble drop reads to tell which end to count from.
 */
namespace Game;

/// <summary>The dancer. She is too tall to jump: her twirl is sat out on the counters.</summary>
public sealed class VizePalaceRouletteLevelRoulette : LevelProperties.VizePalaceRoulette.Entity
{
    /// <summary>
    /// Curtsy equals the length of the Roulette_Attack_End clip, so she turns Idle as that clip
    /// finishes.
    /// </summary>
    private const float IntroDelay = 2, Curtsy = 0.5f;
    private const float LeftEnd = -630, RightEnd = 490, BrakingDistance = 200, CreepSpeed = 50, TicksToFullSpeed = 50;
    private const float Edge = 640, Top = 360;

    public BasicProjectile marble = null!;
    public Animator marbleLaunch = null!;
    public Transform figure = null!, marbleRoot = null!;

    private bool onRight = true, slowDown, stopTwirl, firstLaunch, stopMarbles;
    private float speed;

    public enum State { Intro, Idle, Twirl, Marble, Death }

    public State state { get; private set; }

    public void StartTwirl() => StartRoutine(twirl_cr(properties.CurrentState.twirl));

    public void StartMarbleDrop() => StartRoutine(marble_drop_cr(properties.CurrentState.marbleDrop));

    public void TwirlStop() => stopTwirl = true;

    public void TwirlStart() => stopTwirl = false;

    /// <summary>
    /// The attack loop goes on calling this while she hesitates after the last marble, so
    /// stopMarbles has to silence it. The first copy in a drop gets IsFirstTime, which adds a puff.
    /// </summary>
    public void SpawnMarbleAnimation()
    {
        if (stopMarbles)
            return;
        marbleLaunch.CopyAt(marbleRoot.Position2D).SetBool("IsFirstTime", firstLaunch);
        firstLaunch = false;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DoAfter(IntroDelay, () =>
        {
            PlayHere("vize_palace_roulette_intro");
            animator!.Play("Roulette_Intro");
            state = State.Idle;
        });
    }

    protected override void OnBossDeath()
    {
        state = State.Death;
        IsSolid = false;
        animator!.Play("Roulette_Death");
        Succumb();
        PlayHere("vize_palace_roulette_death");
    }

    private IEnumerator<Wait> twirl_cr(LevelProperties.VizePalaceRoulette.Twirl twirl)
    {
        state = State.Twirl;
        // She must be held before the animation starts, since the end of Roulette_Travel is what
        // lets her go.
        TwirlStop();
        animator!.Play("Roulette_Travel");
        // This ticker is not held by stopTwirl, so she gathers speed while winding up and sets off
        // fast. It ends once the state leaves Twirl.
        EveryTick(60, _ => VarySpeed(twirl.movementSpeed), until: () => state != State.Twirl);
        for (var crossings = PatternCursor.AtFirst(twirl.twirlAmount).Current.Int; crossings > 0; crossings--)
        {
            slowDown = false;
            var end = transform.Position2D with { X = onRight ? LeftEnd : RightEnd };
            // While stopTwirl is set the test stops there, and MoveTowards is not called at all.
            while (stopTwirl || !transform.MoveTowards(end, speed * BrimbleTime.Delta * hitPauseCoefficient))
            {
                // Once set, braking stays on for the crossing even as the distance changes, until
                // VarySpeed clears it at creeping speed.
                slowDown |= MathF.Abs(end.X - transform.Position.X) < BrakingDistance;
                yield return Wait.Frame;
            }
            onRight = !onRight;
            figure.SetScale(x: onRight ? 1 : -1);
        }
        state = State.Idle;
    }

    /// <summary>
    /// A tick changes speed by a fiftieth of full: at 800 that is 16, so rest to full takes 50
    /// ticks. Braking gives way at CreepSpeed, because a speed of zero would leave her short of the
    /// end and the crossing would never finish.
    /// </summary>
    private void VarySpeed(float full)
    {
        if (slowDown && speed <= CreepSpeed)
            slowDown = false;
        else if (slowDown)
            speed -= full / TicksToFullSpeed;
        else if (speed < full)
            speed += full / TicksToFullSpeed;
    }

    private IEnumerator<Wait> marble_drop_cr(LevelProperties.VizePalaceRoulette.MarbleDrop drop)
    {
        (state, firstLaunch, stopMarbles) = (State.Marble, true, false);
        animator!.Play("Roulette_Attack_Start");
        PlayHere("vize_palace_roulette_attack_start");
        yield return WaitForState("Roulette_Attack_Loop");

        PlayLoopHere("vize_palace_roulette_attack_loop");
        PlayHere("vize_palace_roulette_balls_start");
        PlayLoopHere("vize_palace_roulette_balls_shoot_loop");
        yield return WaitFor(drop.marbleInitalDelay);
        // An entry is either a pause or a group that falls together: "25-1050" drops two marbles
        // at once. marbleDelay follows both kinds, so a pause lasts its own number plus that
        // delay.
        foreach (var entry in PatternCursor.AtFirst(drop.marblePositionStrings).Steps)
        {
            if (entry.IsWait)
                yield return WaitFor(entry.Number);
            else
                foreach (var offset in entry.Group)
                    SpawnMarble(offset.Number, drop.marbleSpeed);
            yield return WaitFor(drop.marbleDelay);
        }
        stopMarbles = true;
        StopLoop("vize_palace_roulette_balls_shoot_loop");
        PlayHere("vize_palace_roulette_balls_end");
        yield return WaitFor(drop.hesitate);

        animator.SetTrigger("Continue");
        StopLoop("vize_palace_roulette_attack_loop");
        PlayHere("vize_palace_roulette_attack_end");
        yield return WaitFor(Curtsy);
        state = State.Idle;
    }

    /// <summary>
    /// Offsets count from the end opposite her. An offset of 25 gives x = -615 when she is on the
    /// right and 615 when she is on the left.
    /// </summary>
    private void SpawnMarble(float xOffset, float marbleSpeed) =>
        marble.Create(new(onRight ? xOffset - Edge : Edge - xOffset, Top), -90, marbleSpeed);
}
