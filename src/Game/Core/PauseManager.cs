namespace Game;

/// <summary>Freezes and thaws the whole game. Pauses do not nest: one <see cref="Unpause"/> ends any number of them.</summary>
public static class PauseManager
{
    private static readonly List<AbstractPausableComponent> children = [];
    private static float oldSpeed;

    public enum State
    {
        Unpaused,
        Paused,
    }

    public static State state { get; private set; }

    public static void Pause()
    {
        if (state == State.Paused)
            return;
        state = State.Paused;
        Mixer.IsPaused = true;
        oldSpeed = BrimbleTime.GlobalSpeed;
        BrimbleTime.GlobalSpeed = 0;
        Tell(static child => child.OnPause());
        SetChildren(false);
    }

    public static void Unpause()
    {
        if (state == State.Unpaused)
            return;
        state = State.Unpaused;
        Mixer.IsPaused = false;
        BrimbleTime.GlobalSpeed = oldSpeed;
        Tell(static child => child.OnUnpause());
        SetChildren(true);
    }

    public static void Toggle()
    {
        if (state == State.Paused)
            Unpause();
        else
            Pause();
    }

    /// <summary>The state alone; the title resets the clock itself.</summary>
    public static void Reset() => state = State.Unpaused;

    public static void AddChild(AbstractPausableComponent child) => children.Add(child);

    public static void RemoveChild(AbstractPausableComponent child) => children.Remove(child);

    public static void SetChildren(bool enabled)
    {
        children.RemoveAll(static child => !child.IsAlive);
        foreach (var child in children.ToArray())
        {
            if (!enabled)
                child.preEnabled = child.Enabled;
            child.Enabled = enabled && child.preEnabled;
        }
    }

    // What the notified components create or destroy meanwhile joins or leaves after the round.
    private static void Tell(Action<AbstractPausableComponent> news)
    {
        foreach (var child in children.ToArray())
            if (child.IsAlive)
                news(child);
    }
}
