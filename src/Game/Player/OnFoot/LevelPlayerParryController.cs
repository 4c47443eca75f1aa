namespace Game;

/// <summary>Opens the window of a parry when the motor begins one.</summary>
public sealed class LevelPlayerParryController : AbstractLevelPlayerComponent, IParryAttack
{
    private const float DURATION = 0.2f;

    public LevelPlayerParryEffect effect = null!;

    private LevelPlayerParryEffect? window;

    public event Action? OnParryStartEvent;
    public event Action? OnParryEndEvent;

    public enum ParryState
    {
        Init,
        Ready,
        Parrying,
    }

    public ParryState State { get; private set; }

    public bool AttackParryUsed { get; set; }

    public bool HasHitEnemy { get; set; }

    public override void OnLevelStart() => State = ParryState.Ready;

    protected override void WhenStarted()
    {
        player.motor.OnParryEvent += StartParry;
        player.motor.OnGroundedEvent += () => AttackParryUsed = false;
    }

    private void StartParry()
    {
        // One window at a time. The charm's stays open, and two would both be paid for the same catch.
        window?.CancelUnlessHit();
        player.motor.Parrying = true;
        // The last one may have been cut short.
        (State, HasHitEnemy) = (ParryState.Parrying, false);
        OnParryStartEvent?.Invoke();
        StartRoutine(parry_cr());
    }

    private IEnumerator<Wait> parry_cr()
    {
        window = (LevelPlayerParryEffect)effect.Create(player);
        yield return BrimbleTime.WaitForSeconds(this, DURATION);
        State = ParryState.Ready;
        OnParryEndEvent?.Invoke();
        HasHitEnemy = false;
    }
}
