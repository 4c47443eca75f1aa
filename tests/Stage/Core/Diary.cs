/*
 * Gives the tests a recording component and a base class that resets the shared world. Each
 * callback goes through Write, which first adds a line to the book and then calls During, so a
 * handler may throw or destroy and the line is still there.
 */
namespace Stage.Tests;

/// <summary>Writes down which callbacks reach it, and when.</summary>
public sealed class Diary : Component
{
    public List<string> book = [];
    /// <summary>
    /// Put before every entry; while it is empty, the entries are the bare words that tests compare
    /// with.
    /// </summary>
    public string name = "";
    public Action<Diary, string>? During;

    protected internal override void WhenCreated() => Write("created");

    protected internal override void WhenEnabled() => Write("enabled");

    protected internal override void WhenStarted() => Write("started");

    protected internal override void EachStep() => Write("step");

    protected internal override void EachFrame() => Write("frame");

    protected internal override void EachFrameLate() => Write("late");

    protected internal override void WhenDisabled() => Write("disabled");

    protected internal override void WhenDestroyed() => Write("destroyed");

    private void Write(string what)
    {
        book.Add(name + what);
        During?.Invoke(this, what);
    }
}

/// <summary>An empty world before and after each test.</summary>
public abstract class WorldTest : IDisposable
{
    protected WorldTest()
    {
        World.Reset();
        // Keeps scene loading in step with the frames a test counts.
        Scene.LoadsInBackground = false;
    }

    public virtual void Dispose()
    {
        World.Reset();
        GC.SuppressFinalize(this);
    }

    protected static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            World.Advance();
    }
}
