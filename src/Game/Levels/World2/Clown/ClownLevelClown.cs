/*
 * Runs the clown's first form. After the intro two endless routines go side by side: bumper_car_cr
 * alternates a run of short moves with a dash, and ducks_cr sends out ducks. The flags notDashing
 * and stop cut moves short from outside move_cr. Once EndBumperCar has set BumperDeath,
 * end_bumper_car_cr is the way out: it throws him out of sight, starts clownHelium and destroys
 * his object last.
 */
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>He jerks to and fro in his dodgem and charges across the fair, while the shooting gallery's ducks go by overhead.</summary>
public sealed class ClownLevelClown : Entity
{
    private const float IntroDelay = 2;

    // From the walls.
    private const float BackingMargin = 150, DashMargin = 250, CorneredMargin = 50;

    private const float DuckStartX = 740;

    public ClownLevelDucks regularDuck = null!, pinkDuck = null!, bombDuck = null!;
    public ClownLevelClownHelium clownHelium = null!;
    public Effect sparks = null!;

    /// <summary>
    /// notDashing turns false when a dash is due and ends the whole run of moves. stop ends only
    /// the current move, since move_cr clears it on starting.
    /// </summary>
    private bool notDashing = true, stop;

    /// <summary>-1 while he faces left.</summary>
    private float Forward => -transform.LocalScale.X;

    /// <summary>His next dash is his last.</summary>
    public void EndBumperCar()
    {
        // The level calls this at each change of state, even after he has been destroyed, hence
        // the test.
        if (this.IsAlive)
            animator!.SetBool("BumperDeath", true);
    }

    /// <summary>
    /// Forward is read from this scale, so a flip also reverses his driving, even halfway through a
    /// move.
    /// </summary>
    internal void FlipSprite() => transform.SetScale(x: -transform.LocalScale.X);

    internal void StopMove() => stop = true;

    internal void Spark() => sparks.Create(transform.Position2D + new Vector2(Forward * 135, 30));

    internal IEnumerator<Wait> end_bumper_car_cr()
    {
        PlayHere("clown_bumper_death");
        ClownScene.PutBehindTrack(Get<Renderer>()!);
        SetSolidWithChildren(false);
        yield return FlyInArc(ClownScene.Tumble(up: 1100), ClownScene.OutOfSight);
        clownHelium.StartHeliumTank();
        SceneObject.Destroy();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(intro_cr());
    }

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(IntroDelay);
        animator!.SetTrigger("Continue");
        PlayHere("clown_intro_continue");
        yield return WaitForEndOf("Intro_End");
        StartRoutine(bumper_car_cr(properties.CurrentState.bumperCar));
        StartRoutine(ducks_cr(properties.CurrentState.duck));
    }

    private IEnumerator<Wait> bumper_car_cr(BumperCar car)
    {
        var (moves, delays) = (PatternCursor.AtRandom(car.movementStrings), PatternCursor.AtRandom(car.attackDelayString));
        while (true)
        {
            notDashing = true;
            // The timer runs beside the moves. If it goes off in the pause after a move, that
            // pause is served out before the dash.
            DoAfter(delays.Next().Number, () => notDashing = false);
            while (notDashing)
                yield return StartRoutine(move_cr(car, backs: moves.Next().Letter == 'B'));
            yield return StartRoutine(dash_cr(car));
        }
    }

    private IEnumerator<Wait> move_cr(BumperCar car, bool backs)
    {
        stop = false;
        animator!.Play(backs ? "Move_Back" : "Move_Forward");
        // Within 150 of a wall, backing neither moves him nor counts time, so he waits there until
        // a dash is due or StopMove is called. Elsewhere it takes two frames a step, covering the
        // same distance in about twice the time.
        for (var t = 0f; t < car.movementDuration && notDashing && !stop;)
        {
            var x = transform.Position.X;
            if (!backs || (x >= Level.Current!.Left + BackingMargin && x <= Level.Current.Right - BackingMargin))
            {
                transform.AddPosition((backs ? -Forward : Forward) * car.movementSpeed * LocalDeltaTime);
                t += LocalDeltaTime;
            }
            yield return Wait.Frame;

            // Reverse gear stutters
            if (backs)
                yield return Wait.Frame;
        }
        PlayHere("clown_bumper_move");
        if (notDashing)
            yield return WaitFor(car.movementDelay);
    }

    private IEnumerator<Wait> dash_cr(BumperCar car)
    {
        // Leave corner
        if (transform.Position.X > ClownScene.Edge - CorneredMargin)
        {
            animator!.Play("Move_Forward");
            // One full move's length, so the drive takes movementDuration seconds.
            var way = new Vector2(Forward * car.movementSpeed * car.movementDuration, 0);
            yield return MoveTo(transform.Position2D + way, car.movementSpeed);
        }
        PlayHere("clown_dash_start");
        animator!.Play("Dash_Start");
        yield return WaitFor(car.bumperDashWarning);
        animator.SetTrigger("Continue");
        // Chosen after the warning, so the way he faces by then decides which wall he stops 250
        // short of.
        var end = Forward > 0 ? Level.Current!.Right - DashMargin : Level.Current!.Left + DashMargin;
        yield return MoveTo(transform.Position2D with { X = end }, car.dashSpeed);
        PlayHere("clown_dash_end");
        animator.SetTrigger("End");

        // After the last dash this never comes.
        yield return WaitForEndOf("Dash_End");
    }

    private IEnumerator<Wait> ducks_cr(Duck duck)
    {
        var (heights, kinds) = (PatternCursor.AtRandom(duck.duckYStartPercentString), PatternCursor.AtRandom(duck.duckTypeString));
        while (true)
        {
            // Any letter but R, P or B sends no duck, yet still uses up a height and a delay,
            // leaving a gap in the row.
            var template = kinds.Next().Letter switch { 'R' => regularDuck, 'P' => pinkDuck, 'B' => bombDuck, _ => null };
            // The percentage counts down from Top: 50 with a maximum of 200 would give 100 below
            // it.
            var y = ClownScene.Top - heights.Next().Number / 100 * duck.duckYHeightRange.max;
            template?.CopyAt(new(DuckStartX, y)).Init(duck);
            yield return WaitFor(duck.duckDelay);
        }
    }
}
