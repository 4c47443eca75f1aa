using System.Diagnostics;
using Game;
using SDL;
using SkiaSharp;
using Stage;

namespace Bench;

/// <summary>
/// The slime fight on Normal, from the curtain to the knockout, with four hands that never rest. To be the first in its process: what is slow the
/// first time belongs to the figures. With a window, switch the driver's rasterising off (LP_NO_RAST=1), or its threads crowd out the game.
/// </summary>
internal static class FightBench
{
    private const int Second = 60;

    /// <param name="World">Milliseconds for all that happened.</param>
    /// <param name="Picture">Milliseconds to show it.</param>
    private readonly record struct Frame(double World, double Picture, long Bytes)
    {
        public double Milliseconds => World + Picture;
    }

    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("bench").FullName;
        Log.Sink = static (level, line) => Console.Error.Write(level == LogLevel.Information ? "" : $"{level}: {line}\n");
        var screen = OpenScreen();
        var (loading, frames) = Play(() => Show(screen));
        var busy = frames.Chunk(Second).MaxBy(static second => second.Sum(static frame => frame.Milliseconds))!;
        yield return ("the slime fight is on stage after", loading, "ms");
        yield return ("its pictures", Atlas.Bytes / 1e6, "MB");
        yield return ("its busiest second, per frame", busy.Average(static frame => frame.Milliseconds), "ms");
        yield return ("its longest frame", frames.Max(static frame => frame.Milliseconds), "ms");
        yield return ("its usual frame, allocated", frames.Select(static frame => frame.Bytes).Order().ElementAt(frames.Count / 2), "bytes");
        yield return ("all its frames, allocated on average", frames.Average(static frame => frame.Bytes), "bytes");
        yield return ("the most memory so far", Process.GetCurrentProcess().PeakWorkingSet64 / 1e6, "MB");

        yield return ("without pictures, faster than real time", frames.Count * Clock.Delta * 1000 / frames.Sum(static frame => frame.World), "times");
        Window.Close();
    }

    private static (double Loading, List<Frame> Frames) Play(Action show)
    {
        Chance.Seed(1);
        Playbill.Post();
        Level.SetCurrentMode(Level.Mode.Normal);
        PlayerManager.Seat(2);
        SceneLoader.LoadLevel(Levels.Slime, SceneLoader.Transition.Fade);
        var began = Stopwatch.GetTimestamp();
        while (Level.Current is null)
            Advance(show);
        var loading = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        while (!Level.Current.Started)
            Advance(show);
        PlayerStatsManager.DebugToggleInvincible();
        var frames = new List<Frame>(10_000);
        while (!Level.Current.Ending)
        {
            Act(PlayerId.PlayerOne);
            Act(PlayerId.PlayerTwo);
            frames.Add(Advance(show));
        }
        return (loading, frames);
    }

    private static Frame Advance(Action show)
    {
        var (time, bytes) = (Worked.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
        World.Advance();
        var happened = Worked.Milliseconds;
        show();
        return new(happened - time, Worked.Milliseconds - happened, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    /// <summary>Runs after the boss, hops, and never lets go of the trigger.</summary>
    private static void Act(PlayerId id)
    {
        var hands = PlayerManager.GetPlayerInput(id);
        if (!hands.GetButton(BrimbleButton.Shoot))
            hands.Press(BrimbleButton.Shoot);
        var beat = (Clock.Frame + 20 * (int)id) % 60;
        if (beat == 0 && PlayerManager.GetPlayer(id) is { } player && World.FindByTag(nameof(Tags.Enemy)) is { } boss)
            hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), MathF.Sign(boss.Transform.Position.X - player.transform.Position.X));
        if (beat == 20)
            hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), 0);
        if (beat == 30)
            hands.Tap(BrimbleButton.Jump);
        if (Clock.Frame % (5 * Second) == 0)
            hands.Tap(BrimbleButton.Super);
    }

    private static SKSurface? OpenScreen()
    {
        Atlas.Fit(Window.DesignHeight);
        try
        {
            Window.Open("Bench");
            return null;
        }
        catch (NoDisplayException)
        {
            return SKSurface.CreateNull(Window.DesignWidth, Window.DesignHeight);
        }
    }

    /// <summary>As the window does it, without waiting for the display.</summary>
    private static unsafe void Show(SKSurface? screen)
    {
        View.Draw(screen ?? Window.Surface);
        if (screen is not null)
            return;
        Window.Context!.Flush();
        SDL3.SDL_GL_SwapWindow(SDL3.SDL_GL_GetCurrentWindow());
    }
}
