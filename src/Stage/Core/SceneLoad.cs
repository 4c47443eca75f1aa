namespace Stage;

/// <summary>A scene on its way: poll it, or let it arrive.</summary>
public sealed class SceneLoad
{
    private Task? building;

    internal SceneLoad(string name) => Name = name;

    public string Name { get; }

    /// <summary>The scene is on, or never will be.</summary>
    public bool IsDone { get; internal set; }

    public bool HasFailed { get; private set; }

    internal List<SceneObject>? Objects { get; private set; }

    /// <summary>What is loaded in the background comes with its pictures; whoever can't wait gets the scene at once.</summary>
    internal bool IsReady => building is null || building.IsCompleted && (HasFailed || Background.IsIdle);

    internal void Build(Scene scene, bool inBackground)
    {
        if (inBackground)
            building = Task.Run(Make);
        else
            Make();

        void Make()
        {
            try
            {
                Objects = [.. scene.Objects()];
            }
            catch (Exception fault)
            {
                Fail($"The scene {Name} could not be built: {fault}");
            }
        }
    }

    internal void Fail(string why)
    {
        Log.Error(why);
        HasFailed = IsDone = true;
    }
}
