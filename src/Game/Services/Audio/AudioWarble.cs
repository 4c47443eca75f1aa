namespace Game;

/// <summary>Makes the music waver, phase by phase.</summary>
public sealed class AudioWarble : AbstractPausableComponent
{
    public WarbleAttributes[] warbles = [];

    public void HandleWarble() => AudioManager.WarbleBGMPitch(
        [.. warbles.Select(static phase => phase.minVal)],
        [.. warbles.Select(static phase => phase.maxVal)],
        [.. warbles.Select(static phase => phase.warbleTime)],
        [.. warbles.Select(static phase => phase.playTime)]);

    /// <param name="warbleTime">How far the pitch steps in each frame.</param>
    public readonly record struct WarbleAttributes(float minVal, float maxVal, float warbleTime, float playTime);
}
