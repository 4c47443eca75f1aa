/*
 * Runs the two-headed boss. LevelInit draws the patterns and delays, sets the swing going and
 * plays the intro. The level calls OnBouncyBall or OnBoomerang when state is Idle, and the routine
 * behind each plays an attack, rests, and goes back to Idle. Those routines spawn nothing
 * themselves: SpawnBall and SpawnBoomerang are separate entry points that make one shot a call.
 */
namespace Game;

/// <summary>Mrs Tyle, the merry half, spits pips. Mr Tyle, the glum one above her, keeps a bird under his hat.</summary>
public sealed class VizePalaceDominoLevelDomino : LevelProperties.VizePalaceDomino.Entity
{
    public Transform bouncySpawnpoint = null!, birdSpawnpoint = null!;
    public VizePalaceDominoLevelBouncyBall bouncyBallTemplate = null!;
    public VizePalaceDominoLevelBoomerang boomerangTemplate = null!;
    public VizePalaceDominoLevelFloor floor = null!;

    /// <summary>
    /// Each keeps its place from one attack to the next, so a pattern runs on rather than starting
    /// over.
    /// </summary>
    private PatternCursor angles = null!, directions = null!, ballTypes = null!, birdTypes = null!;
    private float happyAttackDelay, sadAttackDelay;

    public enum State { Idle, Boomerang, BouncyBall }

    public State state { get; private set; }

    /// <summary>
    /// Looked up afresh on each use, so speeds follow the current state, while the patterns and
    /// attack delays stay as LevelInit set them.
    /// </summary>
    private LevelProperties.VizePalaceDomino.BouncyBall Balls => properties.CurrentState.bouncyBall;

    private LevelProperties.VizePalaceDomino.Boomerang Birds => properties.CurrentState.boomerang;

    public override void LevelInit(LevelProperties.VizePalaceDomino properties)
    {
        base.LevelInit(properties);
        // The domino must hang below a swing in the scene, or this finds none.
        transform.FindAbove<VizePalaceDominoLevelDominoSwing>()!.InitSwing(properties);
        angles = PatternCursor.AtRandom(Balls.angleString);
        directions = PatternCursor.AtRandom(Balls.upDownString);
        ballTypes = PatternCursor.AtRandom(Balls.projectileTypeString);
        birdTypes = PatternCursor.AtRandom(Birds.boomerangTypeString);

        // Drawn once, so that each fight has a beat of its own.
        (happyAttackDelay, sadAttackDelay) = (Balls.attackDelayRange, Birds.attackDelayRange);
        StartRoutine(intro_cr());
    }

    public void OnBouncyBall() => StartRoutine(bouncyBall_cr());

    public void OnBoomerang() => StartRoutine(boomerang_cr());

    public void SpawnBall()
    {
        // 180 points left, towards the players. An angle of 30 gives 150 with 'U', up and to the
        // left, and 210 with any other letter, down and to the left.
        var angle = angles.Next().Int;
        var ball = bouncyBallTemplate.CopyAt(bouncySpawnpoint.Position2D);
        ball.SetParryable(ballTypes.Next().Letter == 'P');
        ball.InitBouncyBall(Balls.bulletSpeed, MathUtils.AngleToDirection(180 + (directions.Next().Letter == 'U' ? -angle : angle)));
    }

    public void SpawnBoomerang()
    {
        var bird = boomerangTemplate.Create(birdSpawnpoint.Position2D, Birds);
        // The test is the reverse of the ball's: here every letter but 'R' makes a parryable bird,
        // there only 'P' a parryable ball.
        if (birdTypes.Next().Letter != 'R')
            bird.SetParryable(true);
    }

    protected override void OnLevelIntro() => floor.StartSpawningTiles();

    protected override void OnBossDeath()
    {
        Succumb("OnDeath");
        PlayLoopHere("vize_palace_domino_death_start_loop");
    }

    private IEnumerator<Wait> intro_cr()
    {
        PlayLoopHere("vize_palace_domino_intro_start_loop");
        yield return WaitFor(2);
        animator!.SetTrigger("Continue");
        yield return WaitForState("Intro");
        StopLoop("vize_palace_domino_intro_start_loop");
        PlayHere("vize_palace_domino_intro");
    }

    private IEnumerator<Wait> bouncyBall_cr()
    {
        // Set before the first wait, so that the level doesn't see Idle and start a second attack
        // during the initial delay.
        state = State.BouncyBall;
        yield return WaitFor(Balls.initialAttackDelay);
        animator!.SetTrigger("OnProjectile");
        yield return WaitForEndOf("Projectile_Attack");
        yield return WaitFor(happyAttackDelay);
        state = State.Idle;
    }

    private IEnumerator<Wait> boomerang_cr()
    {
        state = State.Boomerang;
        yield return WaitFor(Birds.initialAttackDelay);
        animator!.SetTrigger("OnBird");
        yield return WaitForEndOf("Bird_Attack");
        yield return WaitFor(sadAttackDelay);
        state = State.Idle;
    }
}
