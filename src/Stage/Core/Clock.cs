namespace Stage;

/// <summary>Engine time. It is never scaled and never paused; a game that pauses keeps a clock of its own.</summary>
public static class Clock
{
    /// <summary>Each has one physics step. Displays that show more or fewer pictures get the moments between them, or the newest.</summary>
    public const int FramesPerSecond = 60;

    /// <summary>The length of every frame: gravity, recoil and rapid fire are tuned in these.</summary>
    public const float Delta = 1f / FramesPerSecond;

    /// <summary>How many frames have begun.</summary>
    public static int Frame { get; internal set; }

    /// <summary>Seconds since the start, one value for the whole frame.</summary>
    public static float Time => (float)Now;

    /// <summary>The exact time, for appointments: after some hours the rounded one is off by more than a wait can bear.</summary>
    internal static double Now => Frame / (double)FramesPerSecond;

    /// <summary>A hair early counts, or a wait of one second could take a frame more because of rounding.</summary>
    internal static bool HasCome(double moment) => moment <= Now + 1e-4;
}
