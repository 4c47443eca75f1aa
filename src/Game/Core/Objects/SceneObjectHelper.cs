namespace Game;

/// <summary>An object of its own for routines that must outlive the object that needs them, which may be switched off meanwhile.</summary>
public sealed class SceneObjectHelper
{
    private readonly SceneObject _hostObject;

    public SceneObjectHelper(string name)
    {
        events = new SceneObjectHelperComponent();
        _hostObject = World.Add(new SceneObject("[Helper] " + name) { events });
    }

    public SceneObjectHelperComponent events { get; set; }

    /// <summary>Runs a routine to its end, with whatever becomes of its caller. It gets the component that it runs on.</summary>
    public static void Run(string name, Func<Component, IEnumerator<Wait>> routine, bool keptAcrossScenes = false)
    {
        var helper = new SceneObjectHelper(name);
        if (keptAcrossScenes)
            helper.KeepAcrossScenes();
        helper.events.StartRoutine(run_cr());

        IEnumerator<Wait> run_cr()
        {
            yield return helper.events.StartRoutine(routine(helper.events));
            helper.Destroy();
        }
    }

    public void Destroy() => _hostObject.Destroy();

    public void KeepAcrossScenes() => _hostObject.KeepAcrossScenes();
}

public sealed class SceneObjectHelperComponent : Component
{
    public event Action? onFrameStep;
    public event Action? onPhysicsStep;
    public event Action? onLateStep;
    public event Action? onDestroyed;

    /// <summary>Whoever waits for the end still hears of it.</summary>
    public void clear() => onFrameStep = onPhysicsStep = onLateStep = null;

    protected override void EachFrame() => onFrameStep?.Invoke();

    protected override void EachStep() => onPhysicsStep?.Invoke();

    protected override void EachFrameLate() => onLateStep?.Invoke();

    protected override void WhenDestroyed()
    {
        onDestroyed?.Invoke();
        clear();
    }
}
