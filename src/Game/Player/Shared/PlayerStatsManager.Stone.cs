namespace Game;

/// <summary>A petrified player breaks free by shaking: every new direction and every press helps.</summary>
public sealed partial class PlayerStatsManager
{
    private const float STONE_REDUCTION = 0.1f;
    private const float TimeBetweenStones = 1;

    private float timeSinceStoned = 1000;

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

    // Only aeroplanes are ever hit by it while moving: on foot the buttons alone shake.
    private void UpdateStone()
    {
        timeSinceStoned += BrimbleTime.FixedDelta;
        if (StoneTime <= 0 || !basePlayer.input.actions.GetAnyButtonDown())
            return;
        StoneTime -= BrimbleTime.Delta + STONE_REDUCTION;
        OnStoneShake?.Invoke();
    }
}
