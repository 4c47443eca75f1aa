namespace Game;

/// <summary>A part of a player, in any mode.</summary>
public abstract class AbstractPlayerComponent : AbstractCollidableObject
{
    private AbstractPlayerController? _basePlayer;

    public AbstractPlayerController basePlayer => _basePlayer ??= Get<AbstractPlayerController>()!;

    /// <summary>The fight begins: from now on input counts.</summary>
    public virtual void OnLevelStart() { }

    protected virtual void OnAwake() { }

    protected sealed override void WhenCreated()
    {
        base.WhenCreated();
        OnAwake();
    }
}

/// <summary>A part of a player on foot.</summary>
public abstract class AbstractLevelPlayerComponent : AbstractPlayerComponent
{
    public LevelPlayerController player { get; private set; } = null!;

    protected override void OnAwake() => player = (LevelPlayerController)basePlayer;
}
