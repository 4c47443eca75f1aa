/*
 * Runs one orb from spawn to removal. InitOrb starts move_cr and then takes one of two ways: a
 * parryable orb opens its lasers through lasers_cr and gets its health only in OnParry, while any
 * other can be hurt from the start. CutLasers serves both the parry and the death of the orb.
 */
namespace Game;

/// <summary>A pink tape measure that drifts across and runs its tapes out. A parry snaps it shut, but it still hurts.</summary>
public sealed class RobotLevelOrb : AbstractProjectile
{
    public const float Radius = 42;

    private const string Sparks = "robot_orb_spark_loop";

    /// <summary>Hidden until it opens, and gone once they are cut.</summary>
    public BasicDamageDealingObject lasers = null!;

    private Routine? opening;
    private float health;

    /// <param name="offsetAfterSpawn">Left of this, it rises to its height.</param>
    public void InitOrb(Vector2 offsetAfterSpawn, LevelProperties.Robot.Orb tuning)
    {
        SetParryable(tuning.orbShieldIsActive);
        health = tuning.orbHP;
        StartRoutine(move_cr(offsetAfterSpawn, tuning.orbMovementSpeed));
        if (CanParry)
            opening = StartRoutine(lasers_cr(tuning));
        else
            GiveHealth(health, Die);
    }

    public override void OnParry(AbstractPlayerController player)
    {
        if (!CanParry)
            return;
        // Must come before CutLasers: a parry can land during either wait of lasers_cr, which
        // would otherwise go on to switch the lasers on.
        opening?.StopNested();
        CutLasers();
        SetParryable(false);
        GiveHealth(health, Die);
        PlayHere("robot_orb_death");
        animator!.Play("Sparks_End");
    }

    protected override void WhenDead() => CutLasers();

    private void CutLasers()
    {
        StopLoop(Sparks);
        // A parry before the second wait is over finds the lasers still inactive, with no closing
        // to play.
        if (!lasers.IsAlive || !lasers.SceneObject.Active)
            return;
        lasers.hurts = false;
        lasers.animator!.Play("Laser_End");
    }

    private IEnumerator<Wait> move_cr(Vector2 offset, float speed)
    {
        yield return EveryStep(until: () => transform.Position.X < Level.Current!.Left - Radius, step: seconds =>
        {
            // Rising adds to the leftward step instead of sharing it: at speed 100, one second
            // moves it 100 left and 50 up.
            var rises = transform.Position.X < offset.X && transform.Position.Y < offset.Y;
            transform.Position2D += new Vector2(-1, rises ? 0.5f : 0) * (speed * seconds);
        });
        Remove();
    }

    private IEnumerator<Wait> lasers_cr(LevelProperties.Robot.Orb tuning)
    {
        yield return WaitFor(tuning.orbInitalOpenDelay);
        AudioManager.Play("robot_orb_spark_start");
        animator!.Play("Sparks_Start");
        yield return WaitFor(tuning.orbInitialLaserDelay);
        animator.Play("Laser_Start");
        lasers.SceneObject.Active = true;
        PlayLoopHere(Sparks);
    }
}
