/*
 * Binds one parry window to the player who opened it. SetPlayer hooks the window to the motor and
 * the weapon manager: landing, a dash, an EX shot or a super closes it as long as nothing is
 * caught, while a hit goes to OnHitCancel without that test. The other overrides pass the window's
 * course on to the motor and the animation controller.
 */
namespace Game;

/// <summary>The parry on foot: any other move closes its window, a hit breaks it off.</summary>
public class LevelPlayerParryEffect : AbstractParryEffect
{
    protected override bool IsHit => levelPlayer.motor.IsHit;

    private LevelPlayerController levelPlayer => (LevelPlayerController)player;

    /// <summary>Another move has begun. One that has caught something plays out.</summary>
    public void CancelUnlessHit()
    {
        // The parry controller keeps its last window and calls this when the next parry starts, so
        // the window may be long gone by then.
        if (!didHitSomething && this.IsAlive)
            Cancel();
    }

    protected override void SetPlayer(AbstractPlayerController player)
    {
        // Goes first, as levelPlayer casts the inherited player, not the parameter.
        base.SetPlayer(player);
        var (motor, weapons) = (levelPlayer.motor, levelPlayer.weaponManager);
        motor.OnHitEvent += OnHitCancel;
        motor.OnGroundedEvent += CancelUnlessHit;
        motor.OnDashStartEvent += CancelUnlessHit;
        weapons.OnExStart += CancelUnlessHit;
        weapons.OnSuperStart += CancelUnlessHit;
    }

    protected override void OnHitCancel()
    {
        base.OnHitCancel();
        levelPlayer.motor.OnParryHit();
    }

    protected override void Cancel()
    {
        base.Cancel();
        levelPlayer.animationController.ResumeNormanAnim();
    }

    protected override void CancelSwitch() => levelPlayer.motor.OnParryCanceled();

    protected override void OnPaused()
    {
        AudioManager.Play("player_parry");
        levelPlayer.animationController.OnParryPause();
    }

    protected override void OnUnpaused()
    {
        levelPlayer.animationController.ResumeNormanAnim();
        levelPlayer.motor.OnParryComplete();
    }

    protected override void OnSuccess() => levelPlayer.animationController.OnParrySuccess();

    protected override void OnEnd() => levelPlayer.animationController.OnParryAnimEnd();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Without a player nothing was subscribed, and levelPlayer would have nothing to read.
        if (player is null)
            return;
        var (motor, weapons) = (levelPlayer.motor, levelPlayer.weaponManager);
        // Mirrors SetPlayer line by line: a handler left behind would keep a dead window listening
        // to a living motor.
        motor.OnHitEvent -= OnHitCancel;
        motor.OnGroundedEvent -= CancelUnlessHit;
        motor.OnDashStartEvent -= CancelUnlessHit;
        weapons.OnExStart -= CancelUnlessHit;
        weapons.OnSuperStart -= CancelUnlessHit;
    }
}
