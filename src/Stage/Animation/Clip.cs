namespace Stage;

/// <summary>A piece of acting: some seconds long, once or over and over.</summary>
public sealed class Clip : Asset
{
    private Clip(float seconds, bool loops, Act[] acts)
    {
        Seconds = seconds;
        Loops = loops;
        Acts = acts;
    }

    public float Seconds { get; }
    public bool Loops { get; }
    internal Act[] Acts { get; }

    public static Clip Once(float seconds, params Act[] acts) => new(seconds, false, acts);

    public static Clip Loop(float seconds, params Act[] acts) => new(seconds, true, acts);
}
