/*
 * Moves the goop up and down and makes it attack, in two endless routines that ActivateGoop starts
 * and StartDeath stops. shoot_cr only triggers the attack animation; the pair of projectiles comes
 * from ShootProjectiles. death_cr takes the goop out sideways and hides it.
 */
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>The paste that lives in the pencil case. It creeps up and down and spits in pairs; touching it does no harm.</summary>
public sealed class FlyingGenieLevelGoop : Entity
{
    private const float yMax = 60, yMin = -260;
    private const float ExitDelay = 0.5f, ExitSpeed = 3000, ExitX = 900;

    public Transform topRoot = null!, bottomRoot = null!;
    public FlyingGenieLevelHelixProjectile projectile = null!;

    private Coffin coffin => properties.CurrentState.coffin;

    protected override bool ComesLater => true;

    public void ActivateGoop()
    {
        IsThere = true;
        animator!.SetTrigger("OnStartGoop");
        // Both routines wait for the end of Intro themselves, so neither acts during it.
        StartRoutine(move_cr());
        StartRoutine(shoot_cr());
    }

    public void StartDeath()
    {
        // Comes first, or move_cr would go on pulling at the position that death_cr moves.
        StopAllRoutines();
        animator!.SetTrigger("OnDeath");
        PlayHere("genie_goop_voice_exit");
        StartRoutine(death_cr());
    }

    public void ShootProjectiles()
    {
        PlayHere("genie_sarcophagus_eye_plop");
        projectile.CopyAt(topRoot.Position2D).Init(coffin, topOne: true);
        projectile.CopyAt(bottomRoot.Position2D).Init(coffin, topOne: false);
    }

    private IEnumerator<Wait> move_cr()
    {
        // The first leg goes down. A full leg is 320 units, from 60 to -260, so at a heartMovement
        // of 160 it takes 2 seconds.
        yield return WaitForEndOf("Intro");
        for (var goingUp = false; ; goingUp = !goingUp)
            yield return MoveTo(transform.Position2D.Set(y: goingUp ? yMax : yMin), coffin.heartMovement);
    }

    private IEnumerator<Wait> shoot_cr()
    {
        yield return WaitForEndOf("Intro");
        while (true)
        {
            yield return WaitFor(coffin.heartShotDelayRange);
            animator!.SetTrigger("OnAttack");
            yield return WaitForEndOf("Attack");
        }
    }

    private IEnumerator<Wait> death_cr()
    {
        yield return WaitFor(ExitDelay);
        yield return MoveTo(transform.Position2D.Set(x: ExitX), ExitSpeed);
        IsThere = false;
        animator!.Play("Off");
    }
}
