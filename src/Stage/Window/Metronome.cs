using System.Diagnostics;
using SDL;

namespace Stage;

/// <summary>
/// Waits in the display's place when that doesn't make us wait: out of sight, vertical sync switched off, or a driver that promises it
/// and returns at once.
/// </summary>
internal sealed class Metronome
{
    private const double Smoothing = 0.05;
    private const double Hasty = 0.8;

    private double last;
    private double due;
    private double usualBeat;
    private bool displayIsHasty;

    /// <summary>Seconds on a clock that never jumps.</summary>
    public static double Now => Stopwatch.GetElapsedTime(0).TotalSeconds;

    /// <summary>Trust the display again: it, its mode or the window has changed.</summary>
    public void Reset()
    {
        last = 0;
        usualBeat = double.NaN;
        displayIsHasty = false;
    }

    /// <summary>Call after every picture.</summary>
    /// <param name="beat">Seconds from one refresh to the next.</param>
    /// <param name="displayWaits">What the driver promised.</param>
    public void Wait(double beat, bool displayWaits)
    {
        var now = Now;
        if (displayWaits && !displayIsHasty)
        {
            var passed = Math.Min(now - last, beat);
            usualBeat = double.IsNaN(usualBeat) ? beat : usualBeat + (passed - usualBeat) * Smoothing;
            displayIsHasty = usualBeat < beat * Hasty;
        }
        else
        {
            due = Math.Max(due + beat, now);
            SDL3.SDL_DelayPrecise((ulong)((due - now) * 1e9));
        }
        last = now;
    }
}
