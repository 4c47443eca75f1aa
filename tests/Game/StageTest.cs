namespace Game.Tests;

/// <summary>An empty stage with a running clock before and after each test.</summary>
public abstract class StageTest : IDisposable
{
    protected StageTest() => Clear();

    public virtual void Dispose()
    {
        Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts a component on an object of its own.</summary>
    protected static T Place<T>(T component, string name = "Prop")
        where T : Component
    {
        World.Add(new SceneObject(name) { component });
        return component;
    }

    protected static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            World.Advance();
    }

    /// <returns>How many frames it took.</returns>
    protected static int Until(Func<bool> done, int frames = 300)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            if (done())
                return frame;
            World.Advance();
        }
        throw new TimeoutException("It never came.");
    }

    private static void Clear()
    {
        World.Reset();
        Scene.LoadsInBackground = false;
        Performance.Forget();
    }
}
