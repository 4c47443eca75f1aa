/*
 * Flies the biplane and runs its two attacks. The intro brings it up to its height and then stays
 * on as an endless flight loop; the attacks steer by setting movingRight, offset, speed and
 * isMoving, which that loop reads every frame. StartWing and StartTurbine are meant for the Idle
 * state and return to it after a pause. Mirroring, blinking and shooting are called from cues in
 * the puppet's script, so their timing is set there.
 */
namespace Game;

/// <summary>The queen as a biplane below the players: a pinking wheel on her back, boaters from the reels on her wings.</summary>
public sealed class BeeLevelAirplane : LevelProperties.Bee.Entity
{
    private const float Edge = 640, Height = -60, ClimbSpeed = 400;
    private const string IdleLoop = "bee_airplane_idle_loop";

    public Transform rightShootRoot = null!, leftShootRoot = null!;
    public BeeLevelTurbineBullet bullet = null!;

    /// <summary>
    /// Set by intro_cr, so StartWing needs the intro to have begun. It is kept between attacks,
    /// each of which takes the next count.
    /// </summary>
    private PatternCursor countPattern = null!;
    private int blinkCount, blinkCountMax;
    private bool attackOnRight, movingRight, isMoving;
    private float offset, speed;

    public enum State { Unspawned, Intro, Idle, Wing, EndWing, Turbine, Dead }

    public State state { get; private set; }

    /// <summary>
    /// Multiplying by the direction lets one comparison serve both sides. With an offset of 100 the
    /// bound is 540: at x = -550 a plane flying left has 550 and is there, while one flying right
    /// has -550 and is not. Turning round is thus enough to set it free.
    /// </summary>
    private bool IsAtBound => transform.Position.X * (movingRight ? 1 : -1) >= Edge - offset;

    protected override bool ComesLater => true;

    public void StartIntro() => StartRoutine(intro_cr());

    public void StartWing() => StartRoutine(wing_cr(tuning.wingSwipe));

    public void StartTurbine() => StartRoutine(turbine_cr(tuning.turbineBlasters));

    public void ShootBulletRight() => Shoot(rightShootRoot, onRight: true);

    public void ShootBulletLeft() => Shoot(leftShootRoot, onRight: false);

    /// <summary>
    /// Cued at the start of Saw_Start, so attackOnRight must be settled before OnSaw is triggered.
    /// </summary>
    public void Flip() => transform.SetScale(attackOnRight ? 1 : -1, 1);

    /// <summary>Mirrored, each reel would throw its boaters out of the picture.</summary>
    public void FlipBack() => transform.SetScale(1, 1);

    public void IdleCount()
    {
        // The limit starts at 0, so the first call blinks at once. Later limits are 3 to 6, the 7
        // being left out; with 3, two calls return here and the third blinks.
        if (++blinkCount < blinkCountMax)
            return;
        (blinkCount, blinkCountMax) = (0, Chance.Int(3, 7));
        animator!.SetTrigger(Rand.Bool() ? "Blink_One" : "Blink_Two");
    }

    protected override void OnBossDeath()
    {
        // The boss can die while the queen is still the one fighting, and then there is no plane
        // to bring down.
        if (state == State.Unspawned)
            return;
        state = State.Dead;
        Succumb("Death");
        PlayHere("bee_airplane_death");
    }

    private void Shoot(Transform muzzle, bool onRight)
    {
        // A pylon clip begun before the death may still reach its cue.
        if (state == State.Dead)
            return;
        PlayHere("bee_airplane_pylon");
        bullet.CopyAt(muzzle.Position2D).Init(onRight, tuning.turbineBlasters);
    }

    private void Fly(float fromEdge, float pace)
    {
        (offset, speed) = (fromEdge, pace);
        // Fly is also called in mid-flight, as when a second sweep follows on Patrol; the test
        // keeps the loop from being started twice.
        if (!isMoving)
            PlayLoopHere(IdleLoop);
        isMoving = true;
    }

    private void Patrol() => Fly(tuning.general.movementOffset, tuning.general.movementSpeed);

    private IEnumerator<Wait> intro_cr()
    {
        (state, IsThere) = (State.Intro, true);
        countPattern = PatternCursor.AtRandom(tuning.wingSwipe.attackCount);
        yield return MoveTo(new(transform.Position.X, Height), ClimbSpeed);
        state = State.Idle;
        Patrol();
        while (true)
        {
            // In Wing the plane waits at the bound, because run_cr is watching for IsAtBound and a
            // turn here would make it false again. In the other states arrival flips the
            // direction, and the flight goes on next frame.
            if (isMoving && !IsAtBound)
                transform.AddPosition(x: (movingRight ? speed : -speed) * hitPauseCoefficient * BrimbleTime.Delta);
            else if (isMoving && state != State.Wing)
                movingRight = !movingRight;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> wing_cr(LevelProperties.Bee.WingSwipe p)
    {
        state = State.Wing;
        attackOnRight = new PlayerTarget().Position.X >= 0;
        // Each sweep is two runs: one to the side of attack as a warning, then one across to the
        // other side. The side is then swapped, so the next sweep starts where this one ended: out
        // to the right and across to the left, then from the left back to the right.
        for (var sweeps = countPattern.Next().Int; sweeps > 0; sweeps--)
        {
            animator!.SetTrigger("OnSaw");
            // Continue is an exit of Saw_Warning, so Saw_Start has to be over before the run that
            // leads up to it.
            yield return WaitForEndOf("Saw_Start");
            yield return StartRoutine(run_cr(attackOnRight, p.warningMaxDistance, p.warningMovementSpeed, p.warningDuration));
            animator.SetTrigger("Continue");
            yield return StartRoutine(run_cr(!attackOnRight, p.maxDistance, p.movementSpeed, p.attackDuration));
            animator.SetTrigger("End");
            Patrol();
            attackOnRight = !attackOnRight;
        }
        // No longer Wing, so the flight loop may turn at the bounds again; not yet Idle, so no new
        // attack starts during the pause.
        state = State.EndWing;
        yield return WaitFor(p.hesitateRange);
        state = State.Idle;
    }

    /// <summary>
    /// The gap to the edge is given, not the place: a fromEdge of 200 halts the plane at 440 on the
    /// chosen side.
    /// </summary>
    private IEnumerator<Wait> run_cr(bool toTheRight, float fromEdge, float pace, float rest)
    {
        movingRight = toTheRight;
        Fly(fromEdge, pace);
        yield return WaitUntil(() => IsAtBound);
        isMoving = false;
        StopLoop(IdleLoop);
        yield return WaitFor(rest);
    }

    private IEnumerator<Wait> turbine_cr(LevelProperties.Bee.TurbineBlasters p)
    {
        state = State.Turbine;
        // A step of B passes both tests and fires both pylons together. Any other letter but R and
        // L fires nothing and still costs its wait.
        foreach (var step in PatternCursor.AtFirst(p.attackDirectionString).Steps)
        {
            if (step.Letter is 'R' or 'B')
                animator!.Play("Right_Pylon");
            if (step.Letter is 'L' or 'B')
                animator!.Play("Left_Pylon");
            yield return WaitFor(p.repeatDealy);
        }
        yield return WaitFor(p.hesitateRange);
        state = State.Idle;
    }
}
