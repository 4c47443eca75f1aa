namespace Game;

/// <summary>A level without a boss: a house, a lesson, a gate. Nobody announces it and it earns no grade.</summary>
public class PeacefulLevel : Level
{
    public PeacefulLevel(Levels id) => (CurrentLevel, type) = (id, Type.Tutorial);

    public override Levels CurrentLevel { get; }
}
