namespace Stage;

/// <summary>
/// A scripted part of a scene object. Public fields are what a template sets and what copies take over;
/// everything else starts fresh in a copy.
/// </summary>
public abstract class Component : Mortal
{
    private bool enabled = true;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public string Name => SceneObject.Name;

    /// <summary>Off, only the stepped callbacks stop: routines, contacts, animation events and calls still arrive.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (IsCreated && !Gone && SceneObject.ActiveInHierarchy)
                Life.EnabledChanged(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && SceneObject.ActiveInHierarchy;

    internal bool IsCreated { get; set; }

    /// <summary>Between its enabled and its disabled callback.</summary>
    internal bool IsOn { get; set; }

    internal bool IsStarted { get; set; }

    /// <summary>After its destruction callback nothing switches it on again.</summary>
    internal bool IsHeardOut { get; set; }

    internal int RoutineCount { get; set; }

    public T? Get<T>()
        where T : class => SceneObject.Get<T>();

    public IEnumerable<T> GetAll<T>()
        where T : class => SceneObject.GetAll<T>();

    public T? GetInChildren<T>(bool inactiveToo = false)
        where T : class => SceneObject.GetInChildren<T>(inactiveToo);

    public List<T> GetAllInChildren<T>(bool inactiveToo = false)
        where T : class => SceneObject.GetAllInChildren<T>(inactiveToo);

    /// <summary>Runs up to its first wait inside this call.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Routines.Start(this, steps);

    public virtual void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy() => Life.Doom(this);

    public override string ToString() => $"{GetType().Name} on {SceneObject?.Name ?? "no object"}";

    /// <summary>Once, when the object is first active, even if this component is switched off.</summary>
    protected internal virtual void WhenCreated() { }

    protected internal virtual void WhenEnabled() { }

    /// <summary>Once, before the first step and the first contact.</summary>
    protected internal virtual void WhenStarted() { }

    /// <summary>Every physics step, a sixtieth of a second each.</summary>
    protected internal virtual void EachStep() { }

    protected internal virtual void EachFrame() { }

    /// <summary>After routines and animators have had their say.</summary>
    protected internal virtual void EachFrameLate() { }

    /// <summary>Contacts reach every component of both objects, switched on or not. One with a trigger in it is a trigger's.</summary>
    protected internal virtual void WhenTriggerBegins(Collider other) { }

    protected internal virtual void EachTriggerStep(Collider other) { }

    protected internal virtual void WhenTriggerEnds(Collider other) { }

    protected internal virtual void WhenCollisionBegins(Collision collision) { }

    protected internal virtual void EachCollisionStep(Collision collision) { }

    protected internal virtual void WhenCollisionEnds(Collision collision) { }

    /// <summary>At the end of every frame in which a camera shows the object.</summary>
    protected internal virtual void WhenSeen() { }

    protected internal virtual void WhenDisabled() { }

    protected internal virtual void WhenDestroyed() { }

    protected internal virtual void WhenFocusChanges(bool hasFocus) { }

    protected internal virtual void WhenSuspended(bool suspended) { }

    protected internal virtual void WhenQuitting() { }
}
