/*
 * Runs the gas-bottle stage of the fight. StartHeliumTank glides the body to the origin, waits for
 * its intro animation, then starts the puffs and the pump loop that sends balloon dogs out of the
 * pipes. StartDeath replaces those routines: the body sinks while the head dips and shoots up, and
 * once the head is gone the horse is started and both objects are destroyed. The head runs its own
 * routines, and the body reaches it through Appear and FlyAway.
 */
using static Game.EaseUtils;
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>His body has become a gas bottle with six party horns, which blow up dogs. Only his swollen head can be hit.</summary>
public sealed class ClownLevelClownHelium : Entity
{
    private const float GlideTime = 5, SunkY = -860;
    /// <summary>
    /// Pipes count from 0 here, but from 1 in dogSpawnOrder, which is lowered by one before use.
    /// </summary>
    private const string PuffOrder = "0,5,1,4,2,3,5,1,2,3";

    private static readonly MinMax TankPuffDelay = new(0.16f, 0.85f), PipePuffDelay = new(0.16f, 0.65f);
    private static readonly Vector2 Valve = new(128, -62);

    public ClownLevelHeliumHead head = null!;
    public ClownLevelClownHorse clownHorse = null!;
    public ClownLevelDogBalloon regularDog = null!, pinkDog = null!;
    public Effect puff = null!;

    /// <summary>From the left.</summary>
    public Transform[] pipePositions = [];

    /// <summary>
    /// isWorking holds from the end of the intro until death begins, so a second StartDeath does
    /// nothing. isBeaten remembers a defeat that comes during the entrance, for the intro to act on
    /// when it ends.
    /// </summary>
    private bool isWorking, isBeaten;

    protected override bool ComesLater => true;

    public void StartHeliumTank() => StartRoutine(helium_tank_intro_cr());

    /// <summary>If he has not come yet, he makes his entrance first.</summary>
    public void StartDeath()
    {
        isBeaten = true;
        if (!isWorking)
            return;
        isWorking = false;
        StopAllRoutines();
        StartRoutine(death_cr(properties.CurrentState.heliumClown));
    }

    internal void SetHead() => head.Appear();

    private IEnumerator<Wait> helium_tank_intro_cr()
    {
        IsThere = true;
        yield return TweenPosition(transform.Position2D, Vector2.Zero, GlideTime, EaseType.easeInOutSine);
        PlayHere("clown_helium_intro_continue");
        PlayHere("clown_helium_extend_pipes");
        animator!.SetTrigger("Continue");
        StartRoutine(tank_effects_cr());
        yield return WaitForEndOf("Helium_Intro_End");
        isWorking = true;
        Puff(PatternCursor.AtRandom(PuffOrder));
        if (isBeaten)
            StartDeath();
        else
            StartRoutine(helium_tank_cr(properties.CurrentState.heliumClown));
    }

    private IEnumerator<Wait> helium_tank_cr(HeliumClown helium)
    {
        var pipes = PatternCursor.AtRandom(helium.dogSpawnOrder);
        var (delays, kinds) = (PatternCursor.AtRandom(helium.dogDelayString), PatternCursor.AtRandom(helium.dogTypeString));
        while (true)
        {
            animator!.Play("Pump");
            head.animator!.Play("Blow");
            // A group sends its dogs out in the same frame. The kinds move on per dog, the delays
            // per pump. With six pipes, 1 to 3 are unflipped and 4 to 6 flipped.
            foreach (var pipe in pipes.Next().Group)
                (kinds.Next().Letter == 'P' ? pinkDog : regularDog).CopyAt(pipePositions[pipe.Int - 1].Position2D)
                    .Init(helium, flipped: pipe.Int > pipePositions.Length / 2);
            yield return WaitFor(delays.Next().Number);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> tank_effects_cr()
    {
        for (var side = Rand.PosOrNeg(); ; side = -side)
        {
            yield return WaitFor(TankPuffDelay);
            // Not relative to the body: the places at x 128 and -128 fit because the glide ended
            // at the origin.
            puff.Create(Valve with { X = side * Valve.X });
        }
    }

    private void Puff(PatternCursor pipes) => Every(PipePuffDelay, () => puff.Create(pipePositions[pipes.Next().Int].Position));

    private IEnumerator<Wait> death_cr(HeliumClown helium)
    {
        // Turns a gain in speed per frame into one per second: 0.5 at a frame of 1/60 second
        // becomes 30. It is read once, so the pull stays the same for the whole flight.
        var pull = helium.heliumAcceleration / Clock.Delta;
        animator!.SetTrigger("Dead");
        // Not waited for. The head's flight alone decides when the horse comes.
        FlyInArc(new(new(0, -helium.heliumMoveSpeed), pull), SunkY);
        yield return head.FlyAway(new(new(0, helium.heliumMoveSpeed), -pull));
        clownHorse.StartCarouselHorse();
        head.SceneObject.Destroy();
        SceneObject.Destroy();
    }
}

/// <summary>It sways on the bottle's neck like any balloon, and leaves like one.</summary>
public sealed class ClownLevelHeliumHead : Entity
{
    private const float LoopSize = 10, LoopSpeed = 1.8f;
    private const float DipY = -50, GoneY = 1060;

    protected override bool ComesLater => true;

    public void Appear()
    {
        IsThere = true;
        animator!.Play("Inflate");
        var (pivot, angle) = (transform.Position2D, 0f);
        EveryStep(seconds =>
        {
            angle += seconds * LoopSpeed * hitPauseCoefficient;
            // Starts 10 above the pivot and circles leftwards, a turn in about 3.5 seconds while
            // the coefficient is 1.
            transform.Position2D = pivot + LoopSize * new Vector2(-MathF.Sin(angle), MathF.Cos(angle));
        });
    }

    public Routine FlyAway(Arc rise)
    {
        // The sway sets the position anew from its pivot at every step and would undo the dip and
        // the rise.
        StopAllRoutines();
        return StartRoutine(head_death_cr(rise));
    }

    private IEnumerator<Wait> head_death_cr(Arc rise)
    {
        IsSolid = false;
        Get<LevelBossDeathExploder>()!.StartExplosion();
        animator!.Play("Leak");
        yield return WaitFor(1);
        yield return TweenPositionY(transform.Position.Y, DipY, 1, EaseType.easeInOutSine);
        yield return WaitFor(0.3f);
        animator.Play("Whizz");
        PlayHere("clown_helium_whizz");
        yield return EveryStep(seconds => transform.Position2D += rise.Step(seconds), () => transform.Position.Y >= GoneY);
    }
}
