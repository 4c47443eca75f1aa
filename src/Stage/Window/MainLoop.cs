using SkiaSharp;

namespace Stage;

/// <summary>Keeps the world, the window and the display in step until the player closes the window.</summary>
public static class MainLoop
{
    // The first pictures of a scene wait for the graphics card to get to know it; that time is no play either.
    private const int PicturesToSettle = 3;

    private static readonly Pacer Pacer = new();
    private static int framesDue;
    private static int settling;
    private static bool isQuitting;
    private static bool isSuspended;

    /// <summary>From one picture to the next.</summary>
    internal static FrameTimes Intervals { get; } = new();

    /// <summary>What the game itself needs of that, without waiting for the display.</summary>
    internal static FrameTimes Work { get; } = new();

    public static bool HasGivenUp { get; private set; }

    /// <summary>Ends the game once this frame is done.</summary>
    public static void Quit() => isQuitting = true;

    /// <summary>Ends a game that will never have anything to show.</summary>
    public static void GiveUp() => HasGivenUp = isQuitting = true;

    /// <summary>
    /// After something that took long and was no play, such as loading a scene: the world goes on from here, without catching up.
    /// </summary>
    public static void Forgive()
    {
        settling = PicturesToSettle;
        framesDue = 0;
    }

    /// <summary>Without a window the world runs as fast as it can, and is drawn only for the rehearsal's pictures.</summary>
    /// <param name="draw">Draws the world at a moment between its last two frames, where 1 is the newest.</param>
    public static void Run(Action<SKSurface, float> draw, Rehearsal? rehearsal = null)
    {
        HasGivenUp = isQuitting = false;
        Forgive();
        Scene.Loaded += MeetScene;
        var last = Metronome.Now;
        for (var pictures = 0; !isQuitting; pictures++)
        {
            // The window shows something before the rest of the machine is asked for.
            if (pictures == 1 && Window.IsOpen)
                OpenDevices();

            var start = Metronome.Now;
            Intervals.Add(start - last);
            last = start;

            Window.Poll();
            for (framesDue = FramesDue(start); framesDue > 0 && !isQuitting && rehearsal is not { IsWaiting: true }; framesDue--)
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
        Scene.Loaded -= MeetScene;
        World.TellQuitting();
        rehearsal?.End();
        AudioDevice.Close();
        Input.Close();
    }

    private static int FramesDue(double now)
    {
        if (!Window.IsOpen)
            return 1;
        // Nobody should lose a fight they can't see.
        if (isSuspended == Window.IsInSight)
        {
            isSuspended = !Window.IsInSight;
            World.TellSuspended(isSuspended);
            AudioDevice.Suspend(isSuspended);
        }
        if (settling > 0)
        {
            settling--;
            Pacer.Forgive();
        }
        Pacer.RefreshRate = Window.RefreshRate;
        return isSuspended ? 0 : Pacer.FramesDue(now);
    }

    private static void OpenDevices()
    {
        Input.Open();
        AudioDevice.Open();
    }

    private static void MeetScene(string scene)
    {
        Forgive();
        // Nobody has moved yet, nor hidden what is for later: the new scene is seen only after its first frame, which is due at once.
        framesDue = 2;
    }
}
