/*
 * Runs the head through two phases that RobotLevel starts: InitHeliHead begins the sweeps, and
 * ChangeState ends them and begins the hovering. Each phase is a set of routines running together.
 * While hovering, Hover moves the head, gems_cr times the prism's attacks and alters the hover's
 * speed and strength as it goes, and blockade_cr sends rulers on a clock of its own.
 */
namespace Game;

/// <summary>
/// The head on its own. It sweeps to and fro on its side and leaves ink behind; then it hovers while the moth works his burning prism, and
/// rulers cross the sky.
/// </summary>
public sealed class RobotLevelHelihead : LevelProperties.Robot.Entity
{
    private const string Spin = "robot_headspin", GemLoop = "robot_diamond_attack_loop";

    // Sweeps
    private const float Margin = 300, StepBack = 50, PointerInset = 60;

    // Hovering
    private const float Depth = -760, DiveTime = 1, LeftOfPivot = 200, IntroPace = 2, EaseTime = 4;

    /// <summary>
    /// How far the hover reaches across and up. Calm has no width, so the head just bobs up and
    /// down; Wide opens the figure out.
    /// </summary>
    private static readonly Vector2 Calm = new(0, 20), Wide = new(25, 160);

    public Vector2 spawnPoint;
    public RobotLevelHatchBombBot bombBotTemplate = null!;
    public RobotLevelBlockade blockadeSegement = null!;
    public RobotLevelGem gem = null!;

    /// <summary>Shows where it will come back into the picture.</summary>
    public Animator pointer = null!;

    private Vector2 strength = Calm;
    private float speed;
    private Routine? easing;

    /// <summary>
    /// Looked up afresh at each use, so it follows a change of state, whereas the routines that
    /// keep a part of it in a local or parameter stay with that part.
    /// </summary>
    private LevelProperties.Robot.State tuning => properties.CurrentState;

    private static Level stage => Level.Current!;

    protected override bool ComesLater => true;

    public void InitHeliHead()
    {
        (transform.Position2D, transform.Angle, IsThere) = (spawnPoint, 90, true);
        Announce(new(stage.Right - PointerInset, spawnPoint.Y), 180);
        StartRoutine(horizontalMovement_cr());
        StartRoutine(check_sound_cr());
    }

    /// <summary>
    /// The sweeps may be cut off while the head waits out of sight with IsThere false, so it is set
    /// to true again here. The spin sound may still be playing, and is stopped after the dive.
    /// </summary>
    public void ChangeState()
    {
        StopAllRoutines();
        IsThere = true;
        StartRoutine(inventorIntro_cr());
    }

    /// <summary>
    /// Does nothing while the head is away between sweeps or not yet in play.
    /// </summary>
    protected override void OnBossDeath()
    {
        if (!IsThere)
            return;
        gem.OnAttackEnd();
        AudioManager.Stop(Spin);
        SetSolidWithChildren(false);
        Succumb("OnDeath");
    }

    private void Announce(Vector2 at, float heading) => pointer.CopyAt(at).Transform.Angle = heading;

    private IEnumerator<Wait> horizontalMovement_cr()
    {
        var sweeps = tuning.heliHead;
        var heights = PatternCursor.AtRandom(sweeps.onScreenHeight);
        for (var way = -1; ; way = -way)
        {
            // The head comes back from the side where it left. Going left it flies to 300 beyond
            // the edge, is put at 250 beyond it at a new height, and turns from 90 to 270. Its
            // flight direction is the angle plus 90, so 180 becomes 360, to the right. The pointer
            // stands 60 inside that edge.
            var edge = way < 0 ? stage.Left : stage.Right;
            yield return MoveTo(new(edge + way * Margin, transform.Position.Y), sweeps.heliheadMovementSpeed);
            IsThere = false;
            transform.Position2D = new(edge + way * (Margin - StepBack), stage.Ground + heights.Next().Number);
            transform.Angle += 180;
            Announce(new(edge - way * PointerInset, transform.Position.Y), transform.Angle + 90);
            // A bomb is launched from the hidden head, and just when its delay fits into the wait
            // off screen; the two run at the same time.
            if (sweeps.attackDelay <= sweeps.offScreenDelay)
                DoAfter(sweeps.attackDelay, () => bombBotTemplate.Launch(transform.Position2D, transform.Angle + 90, 0, tuning.bombBot));
            yield return WaitFor(sweeps.offScreenDelay);
            IsThere = true;
        }
    }

    private IEnumerator<Wait> check_sound_cr()
    {
        while (true)
        {
            yield return WaitUntil(IsInView);
            PlayHere(Spin);
            yield return WaitUntil(() => !IsInView());
            AudioManager.Stop(Spin);
        }

        bool IsInView() => transform.Position.X > stage.Left && transform.Position.X < stage.Right;
    }

    /// <summary>
    /// The dive leaves through the bottom and comes up slantwise to home, turned upright while out
    /// of sight. Hover starts alongside the intro, but the attacks wait until End has finished, the
    /// first delay has passed and the idle loop is complete.
    /// </summary>
    private IEnumerator<Wait> inventorIntro_cr()
    {
        var pivotPoint = new Vector2(stage.Right - stage.Width / 4, stage.Ground + stage.Height / 2);
        var (below, home) = (pivotPoint with { Y = Depth }, pivotPoint - new Vector2(LeftOfPivot, 0));
        animator!.Play("Dive");
        yield return TweenPosition(transform.Position2D, below, DiveTime, EaseUtils.EaseType.linear);
        transform.Angle = 0;
        Announce(new((below.X + home.X) / 2, stage.Ground + PointerInset), below.AngleTo(home));
        yield return TweenPosition(below, home, DiveTime, EaseUtils.EaseType.linear);

        AudioManager.Stop(Spin);
        animator.Play("Inventor Intro");
        Hover(home);
        yield return WaitForEndOf("End");
        yield return WaitFor(tuning.inventor.initialAttackDelay);
        yield return RestOfTheLoop();
        StartRoutine(blockade_cr(tuning.inventor));
        StartRoutine(gems_cr(tuning.inventor));
    }

    /// <summary>
    /// Fraction of the loop still to play, used as seconds, which fits because Inventor Idle lasts
    /// 1: at 2.3 turns it waits 0.7.
    /// </summary>
    private Routine RestOfTheLoop() => WaitFor(1 - animator!.GetState().NormalisedTime % 1);

    /// <summary>A figure of eight. It counts its way rather than its time, so that a change of pace is no jump.</summary>
    private void Hover(Vector2 home)
    {
        var way = 0f;
        speed = IntroPace;
        EveryStep(seconds =>
        {
            // Across runs at twice the rate of up and down, which draws the eight. At speed 1 a
            // full figure takes 2π / 2, about 3.1 seconds. At way 0 both sines are 0, so it starts
            // exactly at home.
            way += 2 * speed * seconds;
            transform.Position2D = home + new Vector2(MathF.Sin(2 * way), MathF.Sin(way)) * strength;
        });
    }

    private void EaseStrength(Vector2 to)
    {
        var from = strength;
        // The earlier easing is stopped first, or two tweens would write strength in turn. The new
        // one sets out from the current value, so there is no jump.
        easing?.StopNested();
        easing = TweenValue(0, 1, EaseTime, EaseUtils.EaseType.linear, share => strength = Vector2.Lerp(from, to, share));
    }

    private IEnumerator<Wait> gems_cr(LevelProperties.Robot.Inventor inventor)
    {
        var colours = PatternCursor.AtRandom(inventor.gemColourString);
        while (true)
        {
            // Any text but "R" counts as blue.
            var isBlue = colours.Next().Text != "R";
            animator!.Play(isBlue ? "BlueGemFXIntro" : "RedGemFXIntro");
            PlayHere("robot_diamond_attack_start");
            yield return PlayThrough(isBlue ? "Blue Gem Attack" : "Red Gem Attack");
            PlayLoopHere(GemLoop);
            gem.InitFinalStage(isBlue ? tuning.blueGem : tuning.redGem, isBlue);
            // Replaces IntroPace at once and stays for the rest of the fight, while the reach
            // widens over four seconds.
            speed = inventor.inventorIdleSpeedMultiplier;
            EaseStrength(Wide);
            yield return WaitFor(inventor.attackDuration);

            gem.OnAttackEnd();
            StopLoop(GemLoop);
            PlayHere("robot_diamond_attack_end");
            animator.Play("Gem End");
            animator.SetTrigger("StopGemFX");
            yield return WaitFor(inventor.attackDelay);
            EaseStrength(Calm);
            yield return RestOfTheLoop();
        }
    }

    private IEnumerator<Wait> blockade_cr(LevelProperties.Robot.Inventor inventor)
    {
        // The side flips after each ruler and isn't reset between groups: with groups of three,
        // one runs above, below, above and the next below, above, below. The group delay comes on
        // top of the last ruler's own.
        for (var dir = 1; ;)
        {
            for (var i = 0; i < inventor.blockadeGroupSize; i++, dir = -dir)
            {
                blockadeSegement.Create(new(stage.Right, dir > 0 ? stage.Ceiling : stage.Ground), dir)
                    .InitBlockade(dir, inventor.blockadeHorizontalSpeed, inventor.blockadeVerticalSpeed);
                yield return WaitFor(inventor.blockadeIndividualDelay);
            }
            yield return WaitFor(inventor.blockadeGroupDelay);
        }
    }
}
