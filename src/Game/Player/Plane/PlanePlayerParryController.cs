/*
 * Runs the parry of an aeroplane as a small cycle: ready, parrying, cooling down, ready again. A
 * press starts it and creates the effect that does the touching. It ends either when the effect
 * reports success or when the animation calls OnParryEnd, and both lead to the rest of 0.3
 * seconds. A revive or a spell of stone cuts the cycle short and makes it ready at once.
 */
namespace Game;

/// <summary>The parry in the air: a roll that lasts as long as its clip, and a short rest after it.</summary>
public sealed class PlanePlayerParryController : AbstractPlanePlayerComponent, IParryAttack
{
    private const float COOLDOWN_DURATION = 0.3f;

    public PlanePlayerParryEffect effect = null!;

    private PlanePlayerParryEffect? effectInstance;
    private float timeSinceParry;

    public event Action? OnParryStartEvent;
    public event Action? OnParrySuccessEvent;

    public enum ParryState
    {
        Init,
        Ready,
        Cooldown,
        Parrying,

        /// <summary>While the button means something else, as before a sign.</summary>
        Disabled,
    }

    public ParryState State { get; set; }

    public bool AttackParryUsed { get; set; }

    public bool HasHitEnemy { get; set; }

    public override void OnLevelStart() => State = ParryState.Ready;

    public void StartParry()
    {
        // Init blocks a parry before the level starts, just as a rest or Disabled does later.
        if (State != ParryState.Ready)
            return;
        State = ParryState.Parrying;
        OnParryStartEvent?.Invoke();
        effectInstance = (PlanePlayerParryEffect)effect.Create(player);
    }

    public void OnParrySuccess()
    {
        OnParrySuccessEvent?.Invoke();
        Rest();
        // Done here because CloseWindow would spare an effect that has touched something.
        effectInstance?.SceneObject.Destroy();
    }

    public void OnParryEnd()
    {
        Rest();
        CloseWindow();
    }

    public void SoundPlaneParry() => PlayHere("player_plane_parry");

    protected override void OnAwake()
    {
        base.OnAwake();
        player.OnReviveEvent += _ => Abandon();
        player.stats.OnStoned += Abandon;
        player.stats.OnPlayerDeathEvent += _ => CloseWindow();
    }

    protected override void EachStep()
    {
        switch (State)
        {
            case ParryState.Cooldown:
                timeSinceParry += BrimbleTime.FixedDelta;
                if (timeSinceParry > COOLDOWN_DURATION)
                    (State, AttackParryUsed) = (ParryState.Ready, false);
                break;
            // TakePress uses up the press, so it may be asked only after these conditions hold.
            // Otherwise a press that can't be used yet would be lost.
            case ParryState.Ready when !player.Shrunk && !player.WeaponBusy && !player.Stoned:
                if (player.motor.TakePress(PlanePlayerMotor.BufferedInput.Jump, BrimbleButton.Jump))
                    StartParry();
                break;
        }
    }

    private void Rest()
    {
        (timeSinceParry, HasHitEnemy) = (0, false);
        // A state that was changed during the roll, for example to Disabled, must not be turned
        // into a cooldown.
        if (State == ParryState.Parrying)
            State = ParryState.Cooldown;
    }

    private void Abandon()
    {
        State = ParryState.Ready;
        CloseWindow();
    }

    private void CloseWindow()
    {
        // The effect may be gone already, as after a success.
        if (effectInstance.IsAlive)
            effectInstance.Close();
    }
}

/// <summary>The window of a parry in the air. No hit breaks it off.</summary>
public sealed class PlanePlayerParryEffect : AbstractParryEffect
{
    protected override bool IsHit => false;

    /// <summary>One that has touched something holds the game, and must live to let it go.</summary>
    public void Close()
    {
        if (!didHitSomething)
            Cancel();
    }

    protected override void OnPaused() => AudioManager.Play("player_parry");

    protected override void OnSuccess() => ((PlanePlayerController)player).parryController.OnParrySuccess();
}
