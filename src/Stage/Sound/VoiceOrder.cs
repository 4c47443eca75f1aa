namespace Stage;

internal enum VoiceState
{
    Playing,
    Held,
    Stopped,
}

/// <summary>What the game wants of one voice, as the renderer is told it.</summary>
internal struct VoiceOrder
{
    /// <summary>Another number is another sound, played from its beginning.</summary>
    public int Id;
    public Recording? Recording;
    public VoiceState State;
    public float Left;
    public float Right;
    public float Pitch;
    public bool Loop;
}
