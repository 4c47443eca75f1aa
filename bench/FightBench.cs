using System.Diagnostics;
using Game;
using Stage;

namespace Bench;

/// <summary>
/// The slime fight on Normal, from the curtain to the knockout, with four hands that never rest. To be the first in its process: what is
/// slow the first time belongs to the figures.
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
        Atlas.Fit(Window.DesignHeight);
        Offscreen.Open();

        Chance.Seed(1);
        Playbill.Post();
        Level.SetCurrentMode(Level.Mode.Normal);
        PlayerManager.Seat(2);
        yield return ("from choosing the slime fight to its stage (2000 at most)", Load(), "ms");
        var frames = Play();
        yield return ("its pictures (128 at most)", Atlas.Bytes / 1e6, "MB");
        var seconds = frames.Chunk(Second).Select(static second => second.Average(static frame => frame.Milliseconds));
        yield return ("its busiest second, per frame (4 at most)", seconds.Max(), "ms");
        yield return ("its longest frame (16 at most)", frames.Max(static frame => frame.Milliseconds), "ms");
        var bytes = frames.Select(static frame => frame.Bytes).Order().ElementAt(frames.Count / 2);
        yield return ("allocated in its usual frame", bytes, "bytes");
        yield return ("allocated per frame with all shots and sparks", frames.Average(static frame => frame.Bytes), "bytes");
        var haste = frames.Count * Clock.Delta * 1000 / frames.Sum(static frame => frame.World);
        yield return ("without a window, faster than it is played (60 at least)", haste, "times");
        Window.Close();
    }

    private static double Load()
    {
        SceneLoader.LoadLevel(Levels.Slime, SceneLoader.Transition.Fade);
        var began = Stopwatch.GetTimestamp();
        while (Level.Current is null)
            Advance();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    private static List<Frame> Play()
    {
        while (!Level.Current!.Started)
            Advance();
        PlayerStatsManager.DebugToggleInvincible();

        // With a sound card sounds are made beside the game, before the fight; without one, the first to ask for their length waits.
        World.FindAll<AudioSource>().ForEach(static source => _ = source.Clip?.Length);
        GC.Collect();
        var frames = new List<Frame>(10_000);
        while (!Level.Current.Ending)
        {
            Act(PlayerId.PlayerOne);
            Act(PlayerId.PlayerTwo);
            frames.Add(Advance());
        }
        return frames;
    }

    private static Frame Advance()
    {
        var (time, bytes) = (Worked.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
        World.Advance();
        var happened = Worked.Milliseconds;
        View.Draw(Window.Surface);
        Offscreen.Present();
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
}
