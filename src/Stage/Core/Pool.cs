using System.Numerics;

namespace Stage;

/// <summary>
/// Copies of templates that come and go all the time: one that was given back serves again. It is created and started once, enabled and
/// disabled every time. They end with their scene.
/// </summary>
public static class Pool
{
    private static readonly Dictionary<SceneObject, Stack<SceneObject>> Idle = [];
    private static readonly Dictionary<SceneObject, Stack<SceneObject>> Lent = [];

    /// <summary>Makes copies in advance, unless there are some already.</summary>
    public static void Prepare(SceneObject template, int count)
    {
        SceneLoad.KeepOut();
        if (Idle.ContainsKey(template))
            return;
        var idle = Idle[template] = [];
        for (var i = 0; i < count; i++)
            idle.Push(Copy(template));
    }

    /// <summary>An active copy, in all but its past like a new one.</summary>
    public static SceneObject Take(SceneObject template, Vector3 position, Vector3 eulerAngles = default)
    {
        Prepare(template, 0);
        var idle = Idle[template];
        SceneObject? copy = null;
        while (!copy.IsAlive)
            copy = idle.TryPop(out var rested) ? rested : Copy(template);
        Lent[copy] = idle;
        copy.Transform.LocalPosition = position;
        copy.Transform.LocalEulerAngles = eulerAngles;
        copy.Transform.LocalScale = template.Transform.LocalScale;
        copy.Active = true;
        return copy;
    }

    /// <summary>Hides it until it is taken again.</summary>
    public static void GiveBack(SceneObject copy)
    {
        copy.Active = false;
        copy.Transform.SetParent(null);
        if (Lent.Remove(copy, out var idle))
            idle.Push(copy);
    }

    internal static void Clear()
    {
        Idle.Clear();
        Lent.Clear();
    }

    private static SceneObject Copy(SceneObject template)
    {
        var copy = Copying.Copy(template);
        copy.Active = false;
        return World.Add(copy);
    }
}
