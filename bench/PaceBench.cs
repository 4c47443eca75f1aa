namespace Bench;

/// <summary>How evenly pictures follow each other on displays of several speeds, and how evenly things move from one to the next.</summary>
internal static class PaceBench
{
    private const float SecondsToSettle = 0.5f, Seconds = 3;

    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        foreach (var rate in (float[])[60, 75, 120, 144])
        {
            var movement = Watch(rate);
            yield return ($"{rate} pictures a second: usual time between two", MainLoop.Intervals.Within(0.5f) * 1000, "ms");
            yield return ($"{rate} pictures a second: 98% come within this of each other", Spread(MainLoop.Intervals, 0.01f) * 1000, "ms");
            yield return ($"{rate} pictures a second: 98% move things on within this of each other", Spread(movement, 0.01f) * 1000, "ms");
        }
    }

    private static float Spread(FrameTimes times, float without) => times.Within(1 - without) - times.Within(without);

    /// <returns>By how much of the world's time each picture is ahead of the last.</returns>
    private static FrameTimes Watch(float rate)
    {
        World.Reset();
        var movement = new FrameTimes();
        var last = 0.0;
        Offscreen.Open();
        MainLoop.Run(
            (_, share) =>
            {
                Window.RefreshRate = rate;
                var shown = (Clock.Frame + share) * Clock.Delta;
                movement.Add(shown - last);
                last = shown;
                if (Clock.Time > SecondsToSettle)
                    return;
                movement.Clear();
                MainLoop.Intervals.Clear();
            },
            new() { Seconds = Seconds });
        Window.Close();
        return movement;
    }
}
