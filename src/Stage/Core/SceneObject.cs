using System.Collections;
using System.Numerics;

namespace Stage;

/// <summary>
/// A thing on the stage: a name, a place and components, written down as one literal with its children.
/// In no scene it is a template: it runs nothing and waits to be copied.
/// </summary>
public sealed class SceneObject : Mortal, IEnumerable<Component>
{
    private List<Component>? components;
    private bool active;
    private int layer;

    public SceneObject(
        string name,
        float x = 0,
        float y = 0,
        float z = 0,
        float angle = 0,
        float scale = 1,
        string tag = "Untagged",
        int layer = 0,
        bool active = true,
        Transform? transform = null)
    {
        Name = name;
        Tag = tag;
        this.layer = layer;
        this.active = active;
        Transform = transform ?? new Transform
        {
            LocalPosition = new(x, y, z),
            LocalEulerAngles = new(0, 0, angle),
            LocalScale = new(scale, scale, 1),
        };
        Transform.SceneObject = this;
    }

    /// <summary>A piece of the interface.</summary>
    public SceneObject(string name, RectTransform rect, string tag = "Untagged", int layer = 0, bool active = true)
        : this(name, tag: tag, layer: layer, active: active, transform: rect)
    {
    }

    public string Name { get; set; }

    public string Tag { get; set; }

    public Transform Transform { get; }

    /// <summary>0 to 31; a new one counts from the next look for contacts.</summary>
    public int Layer
    {
        get => layer;
        set => layer = Math.Clamp(value, 0, 31);
    }

    /// <summary>The object's own switch; it acts only while its parents are on too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            active = value;
            RefreshActive();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>False for a template.</summary>
    public bool IsLive { get; internal set; }

    public bool IsKept { get; private set; }

    private bool ShouldBeActive => IsLive && active && (Transform.Parent?.SceneObject.ActiveInHierarchy ?? true);

    internal List<Component> Components => components ??= ListPool<Component>.Rent();

    /// <summary>For literals, and for components made in play: on a live object the creation callback runs inside the call.</summary>
    public void Add(Component component)
    {
        if (component.SceneObject is not null)
            throw new InvalidOperationException($"{component} cannot be put on {Name} too");
        if (OnePerObjectAttribute.Forbids(component, Components))
        {
            Log.Warning($"{Name} has a {component.GetType().Name} already");
            return;
        }
        component.SceneObject = this;
        Components.Add(component);
        if (ActiveInHierarchy)
            Life.Create(component);
    }

    public void Add(SceneObject child)
    {
        child.Transform.SetParent(Transform, Keep.Local);
        if (IsLive && !child.IsLive)
            World.Add(child);
    }

    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children)
            Add(child);
    }

    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component.SceneObject is null ? Get<T>()! : component;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in Components)
            if (component is T found && !component.Gone)
                return found;
        return null;
    }

    public IEnumerable<T> GetAll<T>()
        where T : class
    {
        foreach (var component in Components)
            if (component is T found && !component.Gone)
                yield return found;
    }

    public T? GetInChildren<T>(bool inactiveToo = false)
        where T : class
    {
        if (!inactiveToo && IsLive && !ActiveInHierarchy)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.ChildList)
            if (child.SceneObject.GetInChildren<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        Collect(this);
        return found;

        void Collect(SceneObject from)
        {
            if (!inactiveToo && from.IsLive && !from.ActiveInHierarchy)
                return;
            found.AddRange(from.GetAll<T>());
            foreach (var child in from.Transform.ChildList)
                Collect(child.SceneObject);
        }
    }

    /// <summary>A live copy of the whole tree, without parent, where this one stands; its name ends in "(Clone)".</summary>
    public SceneObject Copy() => World.Add(Copying.Copy(this));

    /// <summary>The same, placed before its creation callbacks run.</summary>
    public SceneObject Copy(Vector3 position, Vector3 eulerAngles = default)
    {
        var copy = Copying.Copy(this);
        copy.Transform.LocalPosition = position;
        copy.Transform.LocalEulerAngles = eulerAngles;
        return World.Add(copy);
    }

    /// <summary>Takes the children along at the end of the frame, or after some engine seconds.</summary>
    public void Destroy(float afterSeconds = 0) => Life.Doom(this, afterSeconds);

    /// <summary>Survives the change of scenes, as long as no parent dies with one.</summary>
    public void KeepAcrossScenes() => IsKept = true;

    public IEnumerator<Component> GetEnumerator() => Components.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => Name;

    internal override void Vanish()
    {
        base.Vanish();
        Transform.Vanish();
        ListPool<Component>.Return(ref components);
    }

    internal void RefreshActive()
    {
        if (ShouldBeActive == ActiveInHierarchy)
            return;
        if (ShouldBeActive)
        {
            Life.Activate(this);
            return;
        }
        ActiveInHierarchy = false;
        Life.Sleep(this);

        // Whoever the callbacks took out of this object keeps its own state: a rider falls, it does not vanish with its platform.
        for (var i = 0; i < Transform.Children.Count;)
        {
            var child = Transform.Children[i];
            child.SceneObject.RefreshActive();
            if (i < Transform.Children.Count && Transform.Children[i] == child)
                i++;
        }
    }

    /// <summary>
    /// Counts as active from here on, with all below that are switched on, and adds them to those who are yet to be called.
    /// </summary>
    internal void Rise(List<SceneObject> risen)
    {
        if (!ShouldBeActive || ActiveInHierarchy)
            return;
        ActiveInHierarchy = true;
        risen.Add(this);
        foreach (var child in Transform.ChildList)
            child.SceneObject.Rise(risen);
    }
}
