namespace Game;

/// <summary>What players see of their own state in a fight.</summary>
public sealed class LevelHUD : AbstractSceneComponent
{
    public void LevelInit() { }
}
