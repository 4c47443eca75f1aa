namespace Game;

/// <summary>Announces the second player.</summary>
public sealed class LevelNewPlayerGUI : AbstractSceneComponent
{
    public static LevelNewPlayerGUI? Current { get; private set; }

    public void Init() { }

    protected override void WhenCreated() => Current = this;

    protected override void WhenDestroyed() => Current = null;
}
