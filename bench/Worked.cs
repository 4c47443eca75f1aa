using System.Runtime.InteropServices;

namespace Bench;

/// <summary>How long this thread has worked, whoever else is busy on the machine.</summary>
internal static unsafe partial class Worked
{
    private const int ThisThread = 3;

    public static double Milliseconds
    {
        get
        {
            var time = stackalloc long[2];
            _ = GetTime(ThisThread, time);
            return time[0] * 1e3 + time[1] / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, long* secondsAndNanoseconds);
}
