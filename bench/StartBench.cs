/*
 * Starts the built game as a process of its own on a Screen and watches it from outside: the time
 * until the screen is no longer dark, and the most memory the system reports until it exits. The
 * game is told by --seconds how long to run, and Play waits for it to end. Where the display
 * server isn't installed, Measure yields nothing.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What a player waits for after starting the game, seen on a screen of its own.</summary>
internal static class StartBench
{
    private const int Rounds = 7;

    private static readonly string Game =
        Path.Combine(AppContext.BaseDirectory, "../../../../src/Game/bin/Release/net10.0/BrimbleAndTolvar");

    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        if (!Screen.IsAvailable)
            yield break;
        using var screen = new Screen();
        // In order, so that the middle one of seven, at index 3, is the median and the first the
        // quickest.
        var starts = Enumerable.Range(0, Rounds).Select(_ => Play(screen, "--seconds 1").Seconds).Order().ToArray();
        yield return ("from the start to the title's first picture (1 at most)", starts[Rounds / 2], "s");
        yield return ("the quickest of these starts", starts[0], "s");
        yield return ("most memory from the start to the title (300 at most)", Play(screen, "--seconds 12").Megabytes, "MB");
        yield return ("most memory in a fight (400 at most)", Play(screen, "--scene slime --players 2 --seconds 10").Megabytes, "MB");
    }

    private static (double Seconds, double Megabytes) Play(Screen screen, string options)
    {
        // The last window may still stand there.
        while (!screen.IsDark)
            Thread.Sleep(1);
        // A new folder for each start, so that no game finds what an earlier one saved.
        var data = Directory.CreateTempSubdirectory();
        var start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(Game, $"{options} --data {data.FullName}")
        {
            Environment = { ["DISPLAY"] = screen.Name },
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        })!;
        // Both pipes are emptied all the time, or the game would stop in the middle of a write to
        // a full one.
        game.BeginErrorReadLine();
        game.BeginOutputReadLine();
        // A game that ends before it shows anything would leave the screen dark, so its exit ends
        // the wait too.
        while (screen.IsDark && !game.HasExited)
            Thread.Sleep(1);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        var most = 0L;
        // Asks every 50 ms, since the peak can't be read once the process has gone. The system
        // keeps the peak itself, so a short rise between two looks isn't missed.
        while (!game.WaitForExit(50))
            most = Math.Max(most, Memory(game));
        data.Delete(recursive: true);
        return (seconds, most / 1024.0 / 1024);
    }

    private static long Memory(Process game)
    {
        try
        {
            // A Process remembers the figures it has read; without this the first would come back
            // each time.
            game.Refresh();
            return game.PeakWorkingSet64;
        }
        catch (InvalidOperationException)
        {
            // It ended just now.
            return 0;
        }
    }
}
