/*
 * Runs the cigar's fight on two routines that start together at the level's intro: one blows
 * volleys and changes trays, the other sends up ghosts without regard to it. The attack routine
 * sets triggers and waits for clips to end, while the public methods do the work of the moment,
 * such as spitting a ring or switching sides. Where he stands and looks follows from onRightSpawn
 * and facingBack, which TakeStand turns into position and scale.
 */
namespace Game;

/// <summary>He blows a few looping rings, burns down to ash and rises from the other tray. Between the trays the ghosts go up.</summary>
public sealed class VizePalaceCigarLevelCigar : LevelProperties.VizePalaceCigar.Entity
{
    private const float IntroTime = 2;

    /// <summary>How far from the middle he stands.</summary>
    public float stand;

    public SceneObject leftAsh = null!, rightAsh = null!;
    public Effect smokeA = null!, smokeB = null!;
    public Transform smokeSpawnPoint = null!, mouth = null!, ghostSpawnPoint = null!;
    public VizePalaceCigarLevelCigarSpit spitTemplate = null!;
    public VizePalaceCigarLevelCigaretteGhost ghostTemplate = null!;

    /// <summary>Half the width of the ghosts' lane.</summary>
    public float ghostOffset;

    private PatternCursor directions = new();
    private bool onRightSpawn = true, facingBack;

    /// <summary>
    /// Read afresh at each use, so delays follow the current state; the pattern cursors keep the
    /// strings they were made from.
    /// </summary>
    private LevelProperties.VizePalaceCigar.State tuning => properties.CurrentState;

    /// <summary>
    /// On the right he looks left unless his back is turned, and on the left the other way round.
    /// </summary>
    private bool FacesLeft => onRightSpawn != facingBack;

    public override void LevelInit(LevelProperties.VizePalaceCigar properties)
    {
        base.LevelInit(properties);
        // He begins on the right, and ash lies only in the tray he isn't using.
        rightAsh.Active = false;
        directions = PatternCursor.AtRandom(tuning.spiralSmoke.rotationDirectionString);
        StartRoutine(intro_cr());
    }

    public void StopIntroLoop() => StopLoop("vize_palace_cigar_intro_start_loop");

    /// <summary>Turns round if the player whose turn it is stands behind him.</summary>
    public void Rotate()
    {
        // Behind him means further out than he stands: to the right of him on the right, to the
        // left on the left.
        var way = PlayerTarget.NextCenter().X - transform.Position.X;
        TakeStand(back: onRightSpawn ? way > 0 : way < 0);
    }

    /// <summary>If he has turned his back, he faces the room again.</summary>
    public void CheckIfBackward() => TakeStand(back: false);

    public void SpitAttack()
    {
        // A ring starts on the rim of its loop, and that is to be at his lips.
        var centre = mouth.Position2D;
        centre.X += tuning.spiralSmoke.spiralSmokeCircleSize * (FacesLeft ? -1 : 1);
        // Reads the current direction without moving on, so the rings of one volley turn the same
        // way; attack_cr moves on after the volley.
        spitTemplate.CopyAt(centre).InitProjectile(tuning.spiralSmoke, clockwise: directions.Current.Int == 1, onRight: FacesLeft);
    }

    /// <summary>Until his next volley he is only smoke.</summary>
    public void Dissolve() => SetSolidWithChildren(false);

    /// <summary>
    /// The ash is set from the old side, before the flip: leaving the right fills the right tray
    /// and clears the left.
    /// </summary>
    public void SwitchSides()
    {
        (leftAsh.Active, rightAsh.Active) = (!onRightSpawn, onRightSpawn);
        onRightSpawn = !onRightSpawn;
        TakeStand(back: false);
        StartRoutine(finish_teleport_cr());
    }

    public void SmokeAB()
    {
        smokeA.Create(smokeSpawnPoint.Position);
        SmokeB();
    }

    public void SmokeB() => smokeB.Create(smokeSpawnPoint.Position);

    protected override void OnLevelIntro()
    {
        StartRoutine(attack_cr());
        StartRoutine(ghostAttack_cr());
    }

    protected override void OnBossDeath()
    {
        Succumb("OnDeath");
        // Makes him and his children unsolid for good, unless a new volley were to begin.
        Dissolve();
        PlayHere("vize_palace_cigar_death");
        PlayHere("cigar_vox_death");
    }

    private void TakeStand(bool back)
    {
        facingBack = back;
        transform.SetPosition(x: onRightSpawn ? stand : -stand);
        // The art looks left at scale 1, so -1 mirrors it to the right.
        transform.SetScale(x: FacesLeft ? 1 : -1);
    }

    private IEnumerator<Wait> intro_cr()
    {
        PlayLoopHere("vize_palace_cigar_intro_start_loop");
        yield return WaitFor(IntroTime);
        animator!.SetTrigger("Continue");
    }

    private IEnumerator<Wait> attack_cr()
    {
        var counts = PatternCursor.AtRandom(tuning.spiralSmoke.attackCount);
        while (true)
        {
            // Undoes Dissolve, so that he can be touched again after a change of trays.
            SetSolidWithChildren(true);
            // Counts down to and including 0, so a count of 2 gives three attacks.
            for (var more = counts.Next().Int; more >= 0; more--)
            {
                yield return WaitFor(tuning.spiralSmoke.hesitateBeforeAttackDelay);
                animator!.SetTrigger("IsAttacking");
                yield return WaitForEndOf("Attack");
                yield return Wait.Frame;
            }
            directions.Next();

            // The same delay is used twice in a change of trays: here before he leaves, and in
            // finish_teleport_cr before he rises.
            yield return WaitFor(tuning.cigar.warningDelay);
            animator!.SetTrigger("OnStateChange");
            yield return WaitForEndOf("Teleport_End");
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Started by SwitchSides. While it waits, the loop warns of his return, and Continue then lets
    /// the animator go on to the clip that attack_cr is waiting for.
    /// </summary>
    private IEnumerator<Wait> finish_teleport_cr()
    {
        PlayLoopHere("vize_palace_cigar_teleport_warning_loop");
        yield return WaitFor(tuning.cigar.warningDelay);
        PlayHere("cigar_vox_warning");
        StopLoop("vize_palace_cigar_teleport_warning_loop");
        PlayHere("vize_palace_cigar_teleport_end");
        animator!.SetTrigger("Continue");
    }

    private IEnumerator<Wait> ghostAttack_cr()
    {
        var delays = PatternCursor.AtRandom(tuning.cigaretteGhost.attackDelayString);
        while (true)
        {
            yield return WaitFor(delays.Next().Number);
            var place = ghostSpawnPoint.Position2D;
            // Ghosts rise anywhere in the lane, up to ghostOffset to either side of the spawn
            // point.
            place.X += Chance.Float(-ghostOffset, ghostOffset);
            ghostTemplate.CopyAt(place).InitGhost(tuning.cigaretteGhost);
        }
    }
}
