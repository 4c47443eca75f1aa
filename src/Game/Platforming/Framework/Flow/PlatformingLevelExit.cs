namespace Game;

/// <summary>
/// The line that wins a stage. It is over when somebody has walked a little further, or has left the game on the way: whoever is far behind
/// might never get there by himself.
/// </summary>
public sealed class PlatformingLevelExit : AbstractPausableComponent
{
    public float _exitDistance = 500;

    private bool _activated, _exited;

    public static event Action? OnWinStartEvent;
    public static event Action? OnWinCompleteEvent;

    protected override void EachStep()
    {
        var x = transform.Position.X;
        if (!_activated && Lookout.PlayerPast(x))
        {
            _activated = true;
            OnWinStartEvent?.Invoke();
            OnWinStartEvent = null;
            PlatformingLevelEnd.Win();
        }
        else if (_activated && !_exited && (Lookout.PlayerPast(x + _exitDistance, deadToo: true) || !Lookout.PlayerPast(x, deadToo: true)))
        {
            _exited = true;
            OnWinCompleteEvent?.Invoke();
            OnWinCompleteEvent = null;
        }
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnWinStartEvent = OnWinCompleteEvent = null;
    }
}
