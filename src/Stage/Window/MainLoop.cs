using SkiaSharp;

namespace Stage;

/// <summary>Keeps the world, the window and the display in step until the player closes the window.</summary>
public static class MainLoop
{
    private static readonly Pacer Pacer = new();
    private static bool isQuitting;

    /// <summary>From one picture to the next.</summary>
    public static FrameTimes Intervals { get; } = new();

    /// <summary>What the game itself needs of that, without waiting for the display.</summary>
    public static FrameTimes Work { get; } = new();

    /// <summary>Ends the game once this frame is done.</summary>
    public static void Quit() => isQuitting = true;

    /// <summary>After something that took long and was no play, such as loading a scene: the world goes on from here, without catching up.</summary>
    public static void Forgive() => Pacer.Forgive();

    /// <summary>Without a window the world runs as fast as it can, and is drawn only for the rehearsal's pictures.</summary>
    /// <param name="draw">Draws the world at a moment between its last two frames, where 1 is the newest.</param>
    public static void Run(Action<SKSurface, float> draw, Rehearsal? rehearsal = null)
    {
        isQuitting = false;
        Forgive();
        for (var last = Metronome.Now; !isQuitting;)
        {
            var start = Metronome.Now;
            Intervals.Add(start - last);
            last = start;

            Window.Poll();
            Pacer.RefreshRate = Window.RefreshRate;
            for (var due = Window.IsOpen ? Pacer.FramesDue(start) : 1; due > 0 && !isQuitting; due--)
            {
                rehearsal?.BeginFrame();
                World.Advance();
            }
            if (Window.IsInSight || rehearsal is { ShotIsDue: true })
                draw(Window.Surface, Window.IsOpen ? Pacer.Share : 1);
            rehearsal?.TakeShot();
            Work.Add(Metronome.Now - start);
            Window.Present();
        }
        World.TellQuitting();
        rehearsal?.End();
    }
}
