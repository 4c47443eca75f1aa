namespace Game;

/// <summary>The developers' command line. While it is open, the figures on stage stand still.</summary>
public static class DebugConsole
{
    public static bool IsVisible { get; set; }
}
