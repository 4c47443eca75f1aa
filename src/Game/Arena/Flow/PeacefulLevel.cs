namespace Game;

/// <summary>A level without a boss: a house, a lesson, a gate. Nobody announces it and it earns no grade.</summary>
public class PeacefulLevel : Level
{
    private readonly Func<Mode, AbstractLevelProperties>? getMode;

    /// <param name="getMode">The <c>GetMode</c> of its tuning, whose health nothing lowers.</param>
    public PeacefulLevel(Levels id, Func<Mode, AbstractLevelProperties>? getMode = null) =>
        (CurrentLevel, type, this.getMode) = (id, Type.Tutorial, getMode);

    public override Levels CurrentLevel { get; }

    protected override void PartialInit()
    {
        if (getMode is not null)
            Follow(getMode(mode));
        base.PartialInit();
    }
}
