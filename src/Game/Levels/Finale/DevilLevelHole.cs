namespace Game;

/// <summary>Under the trap door: it tells when all who live have come through.</summary>
public sealed class DevilLevelHole : AbstractPausableComponent
{
    public bool PHASE_1_COMPLETE { get; private set; }

    protected override void EachFrame() =>
        PHASE_1_COMPLETE |= PlayerManager.Count > 0 && !IsAbove(PlayerId.PlayerOne) && !IsAbove(PlayerId.PlayerTwo);

    private bool IsAbove(PlayerId id) =>
        PlayerManager.GetPlayer(id) is { IsDead: false } player && player.transform.Position.Y >= transform.Position.Y;
}
