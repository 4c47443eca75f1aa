using Game;

namespace Bench;

/// <summary>
/// The slime fight for two, from the curtain to the knockout. To be the first in its process: what is slow the first time belongs to the
/// figures.
/// </summary>
internal static class FightBench
{
    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        Playbill.Post();
        using var tour = new Tour();
        var visit = tour.Visit(new(Scenes.scene_level_slime) { Players = 2 });
        var frames = visit.Frames;
        yield return ("from choosing the slime fight to its stage (1000 at most)", visit.Ready, "ms");
        yield return ("its pictures (128 at most)", visit.PictureBytes / 1e6, "MB");
        yield return ("its busiest second, per frame (4 at most)", visit.BusiestSecond.Milliseconds, "ms");
        yield return ("its longest frame (16 at most)", visit.LongestFrame.Milliseconds, "ms");
        var bytes = frames.Select(static frame => frame.Bytes).Order().ElementAt(frames.Count / 2);
        yield return ("allocated in its usual frame", bytes, "bytes");
        yield return ("allocated per frame with all shots and sparks", frames.Average(static frame => frame.Bytes), "bytes");
        var haste = frames.Count * Clock.Delta * 1000 / frames.Sum(static frame => frame.World);
        yield return ("without a window, faster than it is played (60 at least)", haste, "times");
    }
}
