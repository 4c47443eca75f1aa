namespace Game;

/// <summary>The palace's board, or one of its rooms. All are one run with one score, and a loss in any of them ends it.</summary>
/// <inheritdoc/>
public abstract class AbstractVizePalaceLevel<TProperties>(VizePalaceLevels id, Func<Level.Mode, TProperties> getMode)
    : BossLevel<TProperties>(LevelProperties.GetVizePalaceLevel(id), getMode)
    where TProperties : AbstractLevelProperties
{
    public VizePalaceLevels CurrentVizePalaceLevel => id;

    protected sealed override Mode? OverrideDifficulty => IsTunedFor(CurrentMode) ? null : Mode.Normal;

    /// <summary>The palace's door offers no Easy, so most tunings are blank there. Normal is played in place of a blank one.</summary>
    protected virtual bool IsTunedFor(Mode mode) => mode != Mode.Easy;

    protected override void CheckIfVizePalace()
    {
        base.CheckIfVizePalace();
        IsVizePalace = true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        VizePalaceMainLevelGameInfo.KeepSomebodyAlive();
        OnLoseEvent += VizePalaceMainLevelGameInfo.CleanUpRetry;
        OnLoseEvent += CleanUpScore;
    }

    /// <summary>Whoever joins brings nothing of what an earlier partner had, not even a death.</summary>
    protected override void CreatePlayerTwoOnJoin()
    {
        VizePalaceMainLevelGameInfo.PLAYER_TWO_STATS = null;
        base.CreatePlayerTwoOnJoin();
    }
}
