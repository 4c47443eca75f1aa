namespace Stage;

/// <summary>Engine time. It is never scaled and never paused; a game that pauses keeps a clock of its own.</summary>
public static class Clock
{
    /// <summary>Gravity, recoil and rapid fire are tuned in steps of this length.</summary>
    public const float StepDelta = 1 / 60f;

    private static double time;
    private static float frameDelta = StepDelta;

    /// <summary>Seconds since the frame before; inside a physics step the step's length.</summary>
    public static float Delta => InStep ? StepDelta : frameDelta;

    /// <summary>Seconds since the start, one value for the whole frame.</summary>
    public static float Time => (float)time;

    public static int Frame { get; private set; }

    /// <summary>How many physics steps have begun.</summary>
    public static int Step { get; private set; }

    public static bool InStep { get; private set; }

    /// <summary>The exact time, for appointments: after some hours the rounded one is off by more than a wait can bear.</summary>
    internal static double Now => time;

    /// <summary>A hair early counts, or a wait of one second would take a frame more whenever the sum of deltas falls short of it.</summary>
    internal static bool HasCome(double moment) => moment <= time + 1e-4;

    internal static void BeginFrame(float delta)
    {
        frameDelta = delta;
        time += delta;
        Frame++;
    }

    internal static void BeginStep()
    {
        Step++;
        InStep = true;
    }

    internal static void EndStep() => InStep = false;

    internal static void Reset()
    {
        time = 0;
        frameDelta = StepDelta;
        Frame = Step = 0;
        InStep = false;
    }
}
