namespace Stage;

/// <summary>A key, a pad's button or a player's action: how far it is pressed, and when that last changed.</summary>
internal struct Button
{
    // Loose grip: a worn trigger trembles, so it lets go later than it takes hold.
    private const float Press = 0.5f;
    private const float Release = 0.4f;

    private Moment pressed;
    private Moment released;
    private float heldSince;

    public float Value { get; private set; }
    public bool IsHeld { get; private set; }
    public readonly bool WentDown => pressed.IsNews;
    public readonly bool WentUp => released.IsNews;
    public readonly float SecondsHeld => IsHeld ? Clock.Time - heldSince : 0;

    /// <summary>A button that was already held when its controller or map changed hands is held, but was not pressed.</summary>
    public void Set(float value, bool changesHands = false)
    {
        Value = value;
        var held = value >= (IsHeld ? Release : Press);
        if (held == IsHeld)
            return;
        IsHeld = held;
        heldSince = Clock.Time;
        if (!held)
            released = Moment.Now;
        else if (!changesHands)
            pressed = Moment.Now;
    }

    /// <summary>
    /// A frame can have no physics step or several. So each press is news twice: to everything in the frame that polled it,
    /// and to everything in the next step, whenever that comes.
    /// </summary>
    private readonly record struct Moment(int Frame, int NextStep)
    {
        public static Moment Now => new(Clock.Frame, Clock.Step + 1);

        public bool IsNews => Clock.InStep ? NextStep == Clock.Step : Frame == Clock.Frame && Frame > 0;
    }
}
