namespace Game;

/// <summary>
/// Freezes and thaws the whole game. Pauses do not nest: one <see cref="Unpause"/> ends any number of them.
/// Only who holds the game keeps it frozen until letting go, whatever ends in between.
/// </summary>
public static class PauseManager
{
    private static readonly List<AbstractPausableComponent> children = [];
    private static readonly HashSet<object> holders = [], silencers = [];
    private static bool isWanted;
    private static float oldSpeed;

    public enum State
    {
        Unpaused,
        Paused,
    }

    public static State state { get; private set; }

    /// <summary>Frozen for longer than a parry.</summary>
    public static bool IsHeld => holders.Count > 0;

    public static void Pause()
    {
        isWanted = true;
        Freeze();
    }

    public static void Unpause()
    {
        isWanted = false;
        ThawIfFree();
    }

    /// <summary>For a knockout or a lost controller, which must outlast the short freeze of a parry.</summary>
    /// <param name="holder">Whoever lets go again.</param>
    /// <param name="inSilence">Behind a menu or a message, the noises of the game rest too.</param>
    public static void Hold(object holder, bool inSilence = false)
    {
        if (inSilence && silencers.Add(holder))
            AudioManager.PauseAllSFX();
        holders.Add(holder);
        Freeze();
    }

    /// <summary>The game goes on, unless it was paused besides.</summary>
    public static void LetGo(object holder)
    {
        if (silencers.Remove(holder) && silencers.Count == 0)
            AudioManager.UnpauseAllSFX();
        if (holders.Remove(holder))
            ThawIfFree();
    }

    public static void Toggle()
    {
        if (state == State.Paused)
            Unpause();
        else
            Pause();
    }

    /// <summary>The state alone; the title resets the clock itself.</summary>
    public static void Reset()
    {
        state = State.Unpaused;
        isWanted = false;
        holders.Clear();
        silencers.Clear();
    }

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

    private static void Freeze()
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

    private static void ThawIfFree()
    {
        if (state == State.Unpaused || isWanted || IsHeld)
            return;
        state = State.Unpaused;
        Mixer.IsPaused = false;
        BrimbleTime.GlobalSpeed = oldSpeed;
        Tell(static child => child.OnUnpause());
        SetChildren(true);
    }

    // What the notified components create or destroy meanwhile joins or leaves after the round.
    private static void Tell(Action<AbstractPausableComponent> news)
    {
        foreach (var child in children.ToArray())
            if (child.IsAlive)
                news(child);
    }
}
