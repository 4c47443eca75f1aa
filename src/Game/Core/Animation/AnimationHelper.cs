namespace Game;

/// <summary>Lets an animation live by the game's clock: without it a pause does not hold it.</summary>
[OnePerObject]
public sealed class AnimationHelper : AbstractSceneComponent
{
    private static readonly List<AnimationHelper> all = [];

    [Authored]
    private BrimbleTime.Layer layer;

    [Authored]
    private float speed = 1;

    [Authored]
    private bool ignoreGlobal;

    /// <summary>For animators whose speed others write too.</summary>
    public bool autoUpdate;

    // One listener for all: effects come and go all the time, and an event makes a new list with each.
    static AnimationHelper() => BrimbleTime.OnChangedEvent += static () => all.ForEach(static helper => helper.Set());

    public BrimbleTime.Layer Layer
    {
        get => layer;
        set
        {
            layer = value;
            Set();
        }
    }

    public float Speed
    {
        get => speed;
        set
        {
            speed = value;
            Set();
        }
    }

    /// <summary>Plays on through the pause.</summary>
    public bool IgnoreGlobal
    {
        get => ignoreGlobal;
        set
        {
            ignoreGlobal = value;
            Set();
        }
    }

    /// <summary>Set, it changes the layer for the whole game.</summary>
    public float LayerSpeed
    {
        get => BrimbleTime.GetLayerSpeed(layer);
        set
        {
            BrimbleTime.SetLayerSpeed(layer, value);
            Set();
        }
    }

    public void Set()
    {
        if (SceneObject is not null && animator is { } played)
            played.Speed = speed * LayerSpeed * (ignoreGlobal ? 1 : BrimbleTime.GlobalSpeed);
    }

    protected override void WhenCreated()
    {
        if (animator is null)
        {
            Log.Error("AnimationHelper needs Animator component", this);
            Destroy();
            return;
        }
        all.Add(this);
        Set();
    }

    protected override void EachFrame()
    {
        if (autoUpdate)
            Set();
    }

    protected override void WhenDestroyed() => all.Remove(this);
}
