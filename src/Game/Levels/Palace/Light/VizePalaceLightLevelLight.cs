/*
 * Runs the lamp's fight in two steps. Hang sets the heights as soon as the level is created, and
 * LevelInit later waits out the intro before it starts two endless routines and the turning. One
 * routine picks the direction that Rotate reads, the other takes a ring through dark, warning and
 * burning.
 */
namespace Game;

/// <summary>The lamp. Two rings of three lenses turn about it against each other, and one ring at a time lights up.</summary>
public sealed class VizePalaceLightLevelLight : LevelProperties.VizePalaceLight.Entity
{
    private const float IntroTime = 3;

    public Transform platform1 = null!, platform2 = null!;
    public VizePalaceLightLevelLaser laserGroup1 = null!, laserGroup2 = null!;

    /// <summary>
    /// Starts at 0, which Rotate treats like 2, until the first pick is made.
    /// </summary>
    private int direction;

    /// <summary>Degrees a second.</summary>
    public float speed => laser.rotationSpeedRange.min + (1 - properties.HealthShare) * laser.rotationSpeedRange.max;

    private LevelProperties.VizePalaceLight.SixWayLaser laser => properties.CurrentState.sixWayLaser;

    public void Hang(LevelProperties.VizePalaceLight.General general)
    {
        // On Normal the boards come to -110 and 140, with the lamp between them at 10.
        transform.SetPosition(y: general.bossPosition);
        platform1.SetPosition(y: VizePalaceLightLevel.PictureBottom + general.platformOnePosition);
        platform2.SetPosition(y: VizePalaceLightLevel.PictureBottom + general.platformTwoPosition);
    }

    public override void LevelInit(LevelProperties.VizePalaceLight properties)
    {
        base.LevelInit(properties);
        DoAfter(IntroTime, () =>
        {
            StartRoutine(lasers_change_dir_cr());
            StartRoutine(lasers_turn_on_cr());
            EveryStep(Rotate);
        });
    }

    protected override void OnBossDeath()
    {
        // Either ring may be lit or warning. GoOut also plays the dark state, because clearing the
        // flag alone would not end a warning.
        laserGroup1.GoOut();
        laserGroup2.GoOut();
        Succumb("OnDeath");
        PlayHere("vize_palace_light_death");
    }

    private void Rotate(float seconds)
    {
        // At half health on Normal this is 25 + 0.5 * 85 = 67.5 degrees a second.
        var turn = (direction == 1 ? speed : -speed) * seconds;
        laserGroup1.transform.Angle += turn;
        laserGroup2.transform.Angle -= turn;
    }

    private IEnumerator<Wait> lasers_change_dir_cr()
    {
        var directions = PatternCursor.AtRandom(laser.directionAttackString);
        while (true)
        {
            direction = directions.Next().Int;
            yield return WaitFor(laser.directionTime);
        }
    }

    private IEnumerator<Wait> lasers_turn_on_cr()
    {
        while (true)
        {
            // Chosen once a cycle, so the ring that warns is the one that burns. The same ring may
            // come up again.
            var group = Rand.Bool() ? laserGroup1 : laserGroup2;
            yield return WaitFor(laser.attackOffDurationRange);
            group.Warn();
            animator!.Play("Warning");
            yield return WaitFor(laser.warningDuration);
            group.IsBurning = true;
            animator.Play("Shine");
            yield return WaitFor(laser.attackOnDurationRange);
            group.IsBurning = false;
            animator.Play("Dim");
        }
    }
}
