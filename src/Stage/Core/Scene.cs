namespace Stage;

/// <summary>A part of the game that is on stage alone: a class that builds its objects, in the order they come to life.</summary>
public abstract class Scene(string name)
{
    private static readonly List<Scene> Known = [];
    private static SceneLoad? coming;

    /// <summary>Raised with the new scene's name when its objects are there.</summary>
    public static event Action<string>? Loaded;

    public string Name { get; } = name;

    /// <summary>The name of the scene that is on; already the new one while its objects are created.</summary>
    public static string Active { get; private set; } = "";

    /// <summary>Off, scenes are built within the frame that ends the old one, so that a test run never depends on the machine.</summary>
    public static bool LoadsInBackground { get; set; } = true;

    /// <summary>The known scenes in the order of their build index.</summary>
    public static IEnumerable<string> Names => Known.Select(static scene => scene.Name);

    internal static bool IsBeingBuilt => coming is { IsReady: false };

    /// <summary>Makes scenes known; their order is their build index.</summary>
    public static void Add(params IEnumerable<Scene> scenes) => Known.AddRange(scenes);

    internal static Scene? Find(string name) => Known.Find(scene => scene.Name == name);

    /// <summary>Replaces the present scene at the end of the frame.</summary>
    public static SceneLoad Load(string name) => Begin(Find(name), name, false);

    public static SceneLoad Load(int index) => Begin(Known.ElementAtOrDefault(index), $"number {index}", false);

    /// <summary>Builds the scene and its pictures beside the game, which plays on until they are ready.</summary>
    public static SceneLoad LoadInBackground(string name) => Begin(Find(name), name, LoadsInBackground);

    public static SceneLoad LoadInBackground(int index) =>
        Begin(Known.ElementAtOrDefault(index), $"number {index}", LoadsInBackground);

    /// <summary>Runs on another thread while the old scene plays: it makes objects and nothing else.</summary>
    protected internal abstract IEnumerable<SceneObject> Objects();

    internal static void ChangeIfReady()
    {
        if (coming is not { IsReady: true } load)
            return;
        coming = null;
        if (load.Objects is not { } objects)
        {
            if (Active == "")
                MainLoop.GiveUp();
            return;
        }

        World.Clear();
        Active = load.Name;
        Atlas.ChangeScene();
        World.AddScene(objects);

        // Whoever found at creation that it isn't needed is gone before anyone looks for it.
        Life.BuryDoomed();
        Life.PutKeptFirst();
        load.IsDone = true;
        try
        {
            Loaded?.Invoke(load.Name);
        }
        catch (Exception fault)
        {
            Fault.Report(load.Name, nameof(Loaded), fault);
        }
    }

    internal static void Reset()
    {
        coming = null;
        Active = "";
        Loaded = null;
        Known.Clear();
    }

    private static SceneLoad Begin(Scene? scene, string name, bool inBackground)
    {
        var load = new SceneLoad(scene?.Name ?? name);
        if (scene is null)
        {
            load.Fail($"There is no scene {name}");
            return load;
        }
        // Nobody waits for ever for a scene that another one overtook.
        coming?.IsDone = true;
        coming = load;
        Atlas.ExpectScene();
        load.Build(scene, inBackground);
        return load;
    }
}
