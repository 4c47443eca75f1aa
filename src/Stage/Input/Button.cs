namespace Stage;

/// <summary>A key, a pad's button or a player's action: how far it is pressed, and when that last changed.</summary>
internal struct Button
{
    // Loose grip: a worn trigger trembles, so it lets go later than it takes hold.
    private const float Press = 0.5f;
    private const float Release = 0.4f;

    private int pressedIn;
    private int releasedIn;

    public float Value { get; private set; }
    public bool IsHeld { get; private set; }
    public readonly bool WentDown => IsNow(pressedIn);
    public readonly bool WentUp => IsNow(releasedIn);

    /// <summary>A button that was already held when its controller or map changed hands is held, but was not pressed.</summary>
    public void Set(float value, bool changesHands = false)
    {
        Value = value;
        var held = value >= (IsHeld ? Release : Press);
        if (held == IsHeld)
            return;
        IsHeld = held;
        if (!held)
            releasedIn = Clock.Frame;
        else if (!changesHands)
            pressedIn = Clock.Frame;
    }

    /// <summary>In the next frame, whatever it does until then.</summary>
    public void PressNext() => pressedIn = Clock.Frame + 1;

    private static bool IsNow(int frame) => frame > 0 && frame == Clock.Frame;
}
