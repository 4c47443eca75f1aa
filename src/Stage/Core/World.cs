using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Everything that is live, and the order in which a frame calls it.</summary>
public static class World
{
    private static readonly List<SceneObject> All = [];

    internal static bool FrameIsEnding { get; private set; }

    private static List<SceneObject> Objects
    {
        get
        {
            SceneLoad.KeepOut();
            return All;
        }
    }

    /// <summary>One frame, pictures apart.</summary>
    public static void Advance()
    {
        Clock.Frame++;
        Input.BeginFrame();

        Life.StartPending();
        Life.Steps.Run();
        Contacts.Step();
        Routines.Run(Wait.Until.Step);

        Life.StartPending();
        Life.Frames.Run();
        Routines.Run(Wait.Until.Frame);
        Animator.StepAll();
        Life.LateFrames.Run();
        Life.Drawings.Run();
        View.EndFrame();

        FrameIsEnding = true;
        Routines.Run(Wait.Until.EndOfFrame);
        Life.BuryDoomed();
        Scene.ChangeIfReady();
        FrameIsEnding = false;

        Mixer.Step(Clock.Delta);
    }

    /// <summary>Brings an object and its children to life: their creation callbacks run inside the call.</summary>
    public static SceneObject Add(SceneObject added)
    {
        Register(added);
        added.RefreshActive();
        return added;
    }

    /// <summary>The first component of a class, a base class or an interface on an active object, itself switched on or not.</summary>
    public static T? Find<T>()
        where T : class
    {
        foreach (var candidate in Objects)
            if (candidate is { ActiveInHierarchy: true, Gone: false } && candidate.Get<T>() is { } found)
                return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var candidate in Objects)
            if (!candidate.Gone && (inactiveToo || candidate.ActiveInHierarchy))
                found.AddRange(candidate.GetAll<T>());
        return found;
    }

    public static List<SceneObject> FindAllByTag(string tag) =>
        Objects.FindAll(candidate => candidate is { ActiveInHierarchy: true, Gone: false } && candidate.Tag == tag);

    public static SceneObject? FindByName(string name) =>
        Objects.Find(candidate => candidate is { ActiveInHierarchy: true, Gone: false } && candidate.Name == name);

    public static void TellFocus(bool hasFocus) => Tell(component => component.WhenFocusChanges(hasFocus));

    public static void TellSuspended(bool suspended) => Tell(component => component.WhenSuspended(suspended));

    public static void TellQuitting() => Tell(static component => component.WhenQuitting());

    /// <summary>Back to an empty world, as at the start of the process. For tests.</summary>
    public static void Reset()
    {
        BuryAll(keptToo: true);
        Objects.Clear();
        Pool.Clear();
        Life.Clear();
        Contacts.Clear();
        LayerMatrix.Reset();
        Routines.Clear();
        Animator.Clear();
        View.Clear();
        Scene.Reset();
        Clock.Frame = 0;
        Chance.Seed(0);
        Input.Reset();
        Mixer.Reset();
        Log.Reset();
    }

    /// <summary>A whole scene at once: each of its objects finds the others, whoever is created first.</summary>
    internal static void AddScene(List<SceneObject> scene)
    {
        foreach (var sceneObject in scene)
            Register(sceneObject);
        Life.Activate(CollectionsMarshal.AsSpan(scene));
    }

    /// <summary>Ends what belongs to the scene that leaves; what was kept stays.</summary>
    internal static void Clear()
    {
        BuryAll(keptToo: false);
        Pool.Clear();
        Life.ForgetTheGone();
    }

    internal static void ForgetTheGone() => Objects.RemoveAll(static sceneObject => sceneObject.Gone);

    private static void Register(SceneObject sceneObject)
    {
        if (!sceneObject.IsLive)
            Objects.Add(sceneObject);
        sceneObject.IsLive = true;
        foreach (var child in sceneObject.Transform.ChildList)
            Register(child.SceneObject);
    }

    /// <summary>Also what the dying make or save on the way: it would be lost in the next scene.</summary>
    private static void BuryAll(bool keptToo)
    {
        for (var i = 0; i < Objects.Count; i++)
            while (!Objects[i].Gone && Objects[i].Transform.Root.SceneObject is var root && (keptToo || !root.IsKept))
                Life.Bury(root);
    }

    private static void Tell(Action<Component> news)
    {
        foreach (var listener in FindAll<Component>())
            Life.Call(listener, "news of the window", news);
    }
}
