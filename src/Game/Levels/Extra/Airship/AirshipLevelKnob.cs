namespace Game;

/// <summary>A lantern's sore spot: a rosette, which is seen while it can be parried.</summary>
public sealed class AirshipLevelKnob : ParrySwitch
{
    public const float Radius = 20;

    public bool enabled
    {
        get => IsOffered;
        set => IsOffered = GetInChildren<Renderer>()!.Enabled = value;
    }
}
