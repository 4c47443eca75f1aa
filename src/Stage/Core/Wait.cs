namespace Stage;

/// <summary>What a routine hands back while it rests: until when it wants to be left alone.</summary>
public readonly struct Wait
{
    internal enum Until
    {
        Frame,
        Step,
        EndOfFrame,
        RoutineEnds,
    }

    private Wait(Until kind, float seconds = 0, Routine? routine = null)
    {
        Kind = kind;
        Duration = seconds;
        Routine = routine;
    }

    public static Wait Frame => new(Until.Frame);
    public static Wait Step => new(Until.Step);
    public static Wait EndOfFrame => new(Until.EndOfFrame);

    internal Until Kind { get; }
    internal float Duration { get; }
    internal Routine? Routine { get; }

    /// <summary>Engine seconds, which pass during a pause too; none at all still means the next frame.</summary>
    public static Wait Seconds(float seconds) => new(Until.Frame, seconds);

    public static implicit operator Wait(Routine routine) => new(Until.RoutineEnds, routine: routine);
}
