using System.Diagnostics;

namespace Stage;

/// <summary>A scene on its way: poll it, or let it arrive.</summary>
public sealed class SceneLoad
{
    [ThreadStatic]
    private static bool isAtWork;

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
            isAtWork = true;
            try
            {
                Objects = [.. scene.Objects()];
            }
            catch (Exception fault)
            {
                Fail($"The scene {Name} could not be built: {fault}");
            }
            finally
            {
                isAtWork = false;
            }
        }
    }

    /// <summary>
    /// Stands before whatever belongs to the scene that is on: the coming one is built on another thread, where touching it would go wrong
    /// once in a thousand times. So it goes wrong each time, while the game is being made.
    /// </summary>
    [Conditional("DEBUG")]
    internal static void KeepOut()
    {
        if (isAtWork)
            throw new InvalidOperationException("A scene that is being built makes objects and nothing else");
    }

    internal void Fail(string why)
    {
        Log.Error(why);
        HasFailed = IsDone = true;
    }
}
