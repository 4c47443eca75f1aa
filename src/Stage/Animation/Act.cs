namespace Stage;

/// <summary>One strand of a clip: what a part of the object does as time passes.</summary>
public abstract class Act
{
    /// <summary>Writes to the first component of a class on the object itself; time is in seconds from the clip's start.</summary>
    public static Act On<T>(Action<T, float> write)
        where T : class => new ComponentAct<T>(null, write);

    /// <summary>The same for a child, however deep it hangs.</summary>
    public static Act On<T>(string child, Action<T, float> write)
        where T : class => new ComponentAct<T>(child, write);
}

internal abstract class ComponentAct : Act
{
    /// <summary>Finds the part once, so that playing costs one call.</summary>
    public abstract Action<float>? Bind(SceneObject root);
}

internal sealed class ComponentAct<T>(string? child, Action<T, float> write) : ComponentAct
    where T : class
{
    public override Action<float>? Bind(SceneObject root)
    {
        var target = child is null ? root : FindBelow(root);
        var part = typeof(T) == typeof(SceneObject) ? target as T
            : typeof(T) == typeof(Transform) ? target?.Transform as T
            : target?.Get<T>();
        if (part is not null)
            return time => write(part, time);
        Log.Once(LogLevel.Error, $"A clip finds no {typeof(T).Name} on {child ?? "the object itself"}", root);
        return null;
    }

    private SceneObject? FindBelow(SceneObject above)
    {
        foreach (var below in above.Transform.ChildList)
            if (below.SceneObject.Name == child)
                return below.SceneObject;
            else if (FindBelow(below.SceneObject) is { } found)
                return found;
        return null;
    }
}
