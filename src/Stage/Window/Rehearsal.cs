namespace Stage;

/// <summary>A run that plays itself and keeps pictures of its moments, for whoever works on the game.</summary>
public sealed class Rehearsal
{
    private readonly FilmStrip strip = new();

    public KeyScript Keys { get; init; } = new();

    /// <summary>Moments to keep, in seconds of the game.</summary>
    public IReadOnlyList<float> Shots { get; init; } = [];

    /// <summary>The PNG that shows them side by side.</summary>
    public string Picture { get; init; } = "shots.png";

    /// <summary>When the run ends by itself.</summary>
    public float Seconds { get; init; } = float.PositiveInfinity;

    internal bool ShotIsDue => strip.Count < Shots.Count && Clock.Time >= Shots[strip.Count];

    /// <summary>A script's seconds stand still while a scene is built, so that a slow machine plays the same as a quick one.</summary>
    internal bool IsWaiting => float.IsFinite(Seconds) && Scene.IsBeingBuilt;

    internal void BeginFrame()
    {
        Keys.Play(Clock.Time);
        if (Clock.Time >= Seconds)
            MainLoop.Quit();
    }

    internal void TakeShot()
    {
        if (ShotIsDue)
            strip.Add(Window.Surface);
    }

    internal void End()
    {
        if (Window.IsOpen && float.IsFinite(Seconds))
            Log.Info($"From picture to picture: {MainLoop.Intervals}\nwork for each of them: {MainLoop.Work}");
        if (strip.Count < Shots.Count)
            Log.Warning($"The run ended before the picture at {Shots[strip.Count]} s");
        try
        {
            if (strip.Count > 0)
                strip.Save(Picture);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Can't write the pictures: {fault.Message}");
        }
    }
}
