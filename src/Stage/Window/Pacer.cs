namespace Stage;

/// <summary>
/// Matches the world's frames, always 1/60 s long, to the refreshes of a display. Every refresh moves what is shown on by the same share
/// of a frame, whatever the clock says about that one refresh: clocks jitter, displays don't.
/// </summary>
public sealed class Pacer
{
    public const int MostFramesAtOnce = 5;

    // A refresh counts as missed, or as too early to be one, only when the clock is this sure. Drivers that queue pictures let a few
    // refreshes pass at once after a hiccup; each of these pictures still gets a refresh of its own.
    private const double Missed = 1.75;
    private const double TooEarly = -1.5;

    // The clock and the display drift apart slowly; following this share of the difference forgets it before it costs a frame.
    private const double Follow = 0.02;
    private const double RoundingError = 1e-6;

    private double refreshRate = Clock.FramesPerSecond;
    private double framesPerRefresh = 1;
    private double shownAt = double.NaN;
    private double lead;

    public double RefreshRate
    {
        get => refreshRate;
        set
        {
            if (refreshRate != value)
                (refreshRate, framesPerRefresh) = (value, FramesPerRefresh(value));
        }
    }

    /// <summary>Where between the last two frames of the world the next picture lies: 1 is the newest.</summary>
    public float Share => (float)(1 - lead);

    /// <summary>How many frames the world has to advance before the next picture.</summary>
    /// <param name="now">Seconds on any steady clock, read as soon as the display has taken the last picture.</param>
    public int FramesDue(double now)
    {
        lead -= RefreshesSince(now) * framesPerRefresh;
        var frames = (int)Math.Ceiling(-lead - RoundingError);
        lead = Math.Max(lead + frames, 0);
        return Math.Min(frames, MostFramesAtOnce);
    }

    /// <summary>
    /// Forgets the time that passed since the last picture, so that a scene that took long to load starts at its beginning.
    /// </summary>
    public void Forgive() => shownAt = double.NaN;

    private int RefreshesSince(double now)
    {
        if (double.IsNaN(shownAt))
        {
            shownAt = now;
            return 1;
        }
        var passed = (now - shownAt) * refreshRate;
        var refreshes = passed is > TooEarly and < Missed ? 1 : Math.Max((int)Math.Round(passed), 0);
        shownAt += refreshes / refreshRate;
        if (refreshes > 0)
            shownAt += (now - shownAt) * Follow;
        return refreshes;
    }

    /// <summary>
    /// Displays of "59.94" or "119.88" Hz count as 60 and 120: the world runs a thousandth off, and every picture is a whole frame.
    /// </summary>
    private static double FramesPerRefresh(double rate)
    {
        var refreshesPerFrame = rate / Clock.FramesPerSecond;
        var whole = Math.Max(Math.Round(refreshesPerFrame), 1);
        return Math.Abs(refreshesPerFrame / whole - 1) < 0.01 ? 1 / whole : 1 / refreshesPerFrame;
    }
}
