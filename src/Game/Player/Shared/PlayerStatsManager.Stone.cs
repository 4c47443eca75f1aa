namespace Game;

/// <summary>A petrified player breaks free by shaking: every new direction and every press helps.</summary>
public sealed partial class PlayerStatsManager
{
    private const float STONE_REDUCTION = 0.1f;
    private const float TimeBetweenStones = 1;

    private float timeSinceStoned = 1000;
    private Trilean2 currentMoveDir;

    public event Action? OnStoned;
    public event Action? OnStoneShake;

    /// <summary>What is left of it; above 0 the player is stone.</summary>
    public float StoneTime { get; private set; }

    public void GetStoned(float time)
    {
        if (time <= 0 || StoneTime > 0 || timeSinceStoned <= TimeBetweenStones)
            return;
        (StoneTime, timeSinceStoned) = (time, 0);
        OnStoned?.Invoke();
    }

    private void UpdateStone()
    {
        var lastMoveDir = currentMoveDir;
        if (basePlayer is PlanePlayerController plane)
            currentMoveDir = plane.motor.MoveDirection;
        timeSinceStoned += BrimbleTime.FixedDelta;
        var hasTurned = currentMoveDir != lastMoveDir && currentMoveDir != default;
        if (StoneTime <= 0 || !(hasTurned || basePlayer.input.actions.GetAnyButtonDown()))
            return;
        StoneTime -= BrimbleTime.Delta + STONE_REDUCTION;
        OnStoneShake?.Invoke();
    }
}
