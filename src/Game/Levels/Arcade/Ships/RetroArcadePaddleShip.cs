/*
 * Moves the ship in two parts that run side by side. MoveX bounces it between the sides from the
 * start, while moveY_cr lowers the ship, then the paddle, and after that bounces the ship between
 * Top and Bottom. They share moveDir, which Bounce mirrors. Die stops both and sends the ship up.
 */
namespace Game;

/// <summary>A flat-iron that bounces about, while its brush sweeps the floor beneath it.</summary>
public sealed class RetroArcadePaddleShip : RetroArcadeEnemy
{
    private const float OFFSCREEN_Y = 350, TURNAROUND_X = 300;
    private const float PADDLE_PADDING = 20, SHIP_PADDING = 80;

    public Transform paddle = null!;

    private LevelProperties.RetroArcade.PaddleShip p = null!;
    private Vector2 moveDir;

    private static float Top => Level.Current!.Ceiling - SHIP_PADDING;

    private static float Bottom => Level.Current!.Ground + SHIP_PADDING;

    private static float PaddleY => Level.Current!.Ground + PADDLE_PADDING;

    public void StartPaddleShip()
    {
        SceneObject.Active = true;
        p = properties.CurrentState.paddleShip;
        Arm(p.hp, p.pointsGained, p.pointsBonus);
        transform.Position2D = new(Chance.Float(-TURNAROUND_X, TURNAROUND_X), OFFSCREEN_Y);
        // Signs, not speeds. Y starts at -1 because the ship has just come down to Top when the
        // vertical bouncing begins.
        moveDir = new(Rand.PosOrNeg(), -1);
        PlayHere("arcade_paddle_ship_enter");
        StartRoutine(moveY_cr(p.ySpeed));
        EveryStep(MoveX);
    }

    public override void Die()
    {
        StopAllRoutines();
        Darken();
        properties.DealDamageToNextNamedState();
        // Rises by OFFSCREEN_Y - PaddleY, enough to lift the paddle from the floor to OFFSCREEN_Y:
        // with PaddleY at -140, that is 490.
        Leave(transform.Position.Y + OFFSCREEN_Y - PaddleY);
    }

    private void MoveX(float seconds)
    {
        // Tests the side it is heading for, so a ship still past the line after a bounce does not
        // flip again.
        if (transform.Position.X * moveDir.X > TURNAROUND_X)
            Bounce(new(-1, 1));
        transform.AddPosition(x: moveDir.X * p.xSpeed * seconds);
        transform.SetScale(x: moveDir.X);
    }

    private void Bounce(Vector2 mirror)
    {
        moveDir *= mirror;
        PlayHere("arcade_paddle_ship_bounce");
    }

    private IEnumerator<Wait> moveY_cr(float ySpeed)
    {
        yield return Lower(transform, Top);
        PlayHere("arcade_paddle_drop");
        yield return Lower(paddle, PaddleY);
        yield return EveryStep(seconds =>
        {
            if (moveDir.Y > 0 ? transform.Position.Y > Top : transform.Position.Y < Bottom)
                Bounce(new(1, -1));
            transform.AddPosition(y: moveDir.Y * ySpeed * seconds);
            // The paddle is carried along by the ship, so it is put back on its height after the
            // ship has moved.
            paddle.SetPosition(y: PaddleY);
        });

        // Never quite onto the mark: a child's place is rounded on its way through the parent's.
        Routine Lower(Transform what, float y) => EveryStep(
            seconds => what.SetPosition(y: MathF.Max(y, what.Position.Y - ySpeed * seconds)), until: () => what.Position.Y < y + 0.01f);
    }
}
