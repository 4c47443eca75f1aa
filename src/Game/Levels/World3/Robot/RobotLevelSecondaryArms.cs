/*
 * Plays out an arm attack and hands back a Routine that the caller can wait on. StartTwisty and
 * StartMagnet each store the matching retreat in exit before they start, so Withdraw can break off
 * either one and still bring the arms away; the retreat clears exit when done. The magnet's force
 * on a player is kept in pull until Release removes it, and hasLetGo stays set once LetGo has been
 * called.
 */
namespace Game;

/// <summary>The arms, gone once round the world: they come in from the left as lazy tongs, or with a magnet.</summary>
public sealed class RobotLevelSecondaryArms : AbstractCollidableObject
{
    /// <summary>Of the tongs, whose origin is their middle.</summary>
    public const float Length = 1100;

    /// <summary>As long as the magnet's hum takes to swell.</summary>
    public const float MagnetWarning = 1;

    private const string Hum = "robot_magnet_arms_loop";
    /// <summary>
    /// Positions are of the middle: at rest the right end is at -1248 + 550 = -698, and at full
    /// reach the middle is at -423 and the right end at 127.
    /// </summary>
    private const float RestX = -1248, Reach = Length * 0.75f, HandSpan = 100;
    private const float SwingTime = 1.8f, SwingAngle = 60;

    public Vector2 magnetStartRoot, magnetEndRoot;
    public Transform pullPoint = null!, spawnPoint = null!;
    public BasicProjectile twistyArmsProjectile = null!;

    private LevelProperties.Robot.TwistyArms twisty = null!;
    private Func<bool, IEnumerator<Wait>>? exit;
    private (PlanePlayerMotor Motor, PlanePlayerMotor.Force Force)? pull;
    private bool hasLetGo;

    public Routine StartTwisty(float y, LevelProperties.Robot.TwistyArms tuning)
    {
        (twisty, exit) = (tuning, twistyArmsExit_cr);
        return StartRoutine(twistyArmsEnter_cr(y));
    }

    public Routine StartMagnet(LevelProperties.Robot.MagnetArms tuning)
    {
        exit = magnetArmsExit_cr;
        return StartRoutine(magnetArmsIntro_cr(tuning));
    }

    /// <summary>The magnet is dead from now on.</summary>
    public void LetGo()
    {
        hasLetGo = true;
        StopLoop(Hum);
        Release();
    }

    public void Withdraw(bool isPermaDeath)
    {
        // Stopping comes first, as it would also end the retreat started below.
        StopAllRoutines();
        LetGo();
        if (exit is not null)
            StartRoutine(exit(isPermaDeath));
    }

    /// <summary>Twice in a round of the retreat there is a chance to shoot.</summary>
    public void SwapAnimations(bool isSecondHalf)
    {
        // Without shootTwicePerCycle the first half passes with no shot.
        if (isSecondHalf || twisty.shootTwicePerCycle)
            animator!.Play(isSecondHalf ? "Shoot A" : "Shoot B");
    }

    public void OnTwistyArmsShoot()
    {
        PlayHere("robot_arms_hand_shoot");
        twistyArmsProjectile.Create(spawnPoint.Position2D + new Vector2(0, HandSpan), 90, twisty.bulletSpeed);
        twistyArmsProjectile.Create(spawnPoint.Position2D - new Vector2(0, HandSpan), -90, twisty.bulletSpeed);
    }

    private void Release()
    {
        // With nobody being pulled, pull is null and fails the pattern; a motor that has gone
        // needs nothing removed.
        if (pull is var (motor, force) && motor.IsAlive)
            motor.RemoveForce(force);
        pull = null;
    }

    private Routine Slide(float x, float speed) => MoveTo(new(x, transform.Position.Y), speed);

    private Routine Swing(Vector2 to, float angle)
    {
        // Taken before the tween, which overwrites both as it runs.
        var (from, fromAngle) = (transform.Position2D, transform.Angle);
        return TweenValue(0, 1, SwingTime, EaseUtils.EaseType.linear, share =>
            (transform.Position2D, transform.Angle) = (Vector2.Lerp(from, to, share), MathUtils.LerpAngle(fromAngle, angle, share)));
    }

    private IEnumerator<Wait> twistyArmsEnter_cr(float y)
    {
        (transform.Position2D, transform.Angle, HurtsOnTouch) = (new(RestX, y), 0, false);
        animator!.Play("Twisty_Arms_Enter");
        AudioManager.Play("robot_arms_extend_appear");
        yield return Slide(RestX + twisty.warningArmsMoveAmount, twisty.twistyMoveSpeed);
        yield return WaitFor(twisty.warningDuration);
        // Touch does no harm through the slide in and the warning, up to here.
        HurtsOnTouch = true;
        animator.Play("Twisty_Arms_Across");
        PlayHere("robot_arms_extend_across");
        yield return Slide(RestX + Reach, twisty.twistyMoveSpeed);
        yield return WaitFor(twisty.twistyArmsStayDuration);
        PlayHere("robot_arms_extend_back");
        yield return StartRoutine(twistyArmsExit_cr(false));
    }

    private IEnumerator<Wait> twistyArmsExit_cr(bool isPermaDeath)
    {
        animator!.Play(isPermaDeath ? "Twisty_Arms_Enter" : "Twisty_Arms_Exit");
        yield return Slide(RestX, twisty.twistyMoveSpeed * (isPermaDeath ? 2 : 1));
        animator.Play("Away");
        // Leaves Withdraw nothing to run once the arms are away.
        exit = null;
    }

    private IEnumerator<Wait> magnetArmsIntro_cr(LevelProperties.Robot.MagnetArms magnet)
    {
        (transform.Position2D, transform.Angle) = (magnetStartRoot, SwingAngle);
        animator!.Play("Magnet_Appear");
        yield return WaitFor(magnet.magnetStartDelay);
        AudioManager.Play("robot_magnet_arms_start");
        animator.Play("Magnet_Charge");
        yield return WaitFor(MagnetWarning);
        // LetGo may have come during the waits above, and its StopLoop would be too early for a
        // hum started now.
        if (!hasLetGo)
            PlayLoopHere(Hum);
        yield return Swing(magnetEndRoot, 0);

        // It pulls in jerks, a frame at each aeroplane and then a frame at none.
        animator.Play("Magnet_Pull");
        for (var stay = WaitFor(magnet.magnetStayDelay); !stay.HasEnded && !hasLetGo;)
        {
            // Copied, because the loop waits a frame for each motor and the set may change
            // meanwhile.
            foreach (var motor in World.FindAll<PlanePlayerMotor>().ToArray())
            {
                if (!motor.IsAlive || hasLetGo)
                    continue;
                var way = pullPoint.Position2D.DirectionTo(motor.player.center.AsVector2());
                // The direction leads from the magnet to the player, so a negative magnetForce
                // draws the player in: -1050 gives a factor of -525.
                pull = (motor, new(way * magnet.magnetForce / 2, enabled: true));
                motor.AddForce(pull.Value.Force);
                yield return Wait.Frame;
                // Finds nothing left to remove if LetGo has run during that frame.
                Release();
            }
            yield return Wait.Frame;
        }
        StopLoop(Hum);
        AudioManager.Play("robot_magnet_arms_end");
        yield return StartRoutine(magnetArmsExit_cr(false));
    }

    private IEnumerator<Wait> magnetArmsExit_cr(bool isPermaDeath)
    {
        animator!.Play("Magnet_Arms");
        yield return Swing(magnetStartRoot, SwingAngle);
        animator.Play("Magnet_Leave");
        exit = null;
    }
}
