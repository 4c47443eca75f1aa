namespace Game;

/// <summary>Under the trap door: it tells when all who live have come through.</summary>
public sealed class DevilLevelHole : AbstractPausableComponent
{
    public bool PHASE_1_COMPLETE { get; private set; }

    protected override void EachFrame() =>
        PHASE_1_COMPLETE |= PlayerManager.Count > 0 && !PlayerManager.Living.Any(IsAbove);

    private bool IsAbove(AbstractPlayerController player) => player.transform.Position.Y >= transform.Position.Y;
}
