/*
 * Shows how many pictures are really drawn in a second. The first Toggle builds the counter and
 * keeps it across scenes, later ones switch it on and off. While it is on, each span of at least a
 * quarter second is turned into a rate, and the next span begins.
 */
using System.Diagnostics;

namespace Game;

/// <summary>Pictures a second, by the clock on the wall: the world's own frames are all equally long.</summary>
public sealed class FramerateCounter : Component
{
    private const double Interval = 0.25;

    private static FramerateCounter? current;

    /// <summary>
    /// Where the present span began: the clock's time and the number of pictures by then.
    /// </summary>
    private (long Time, int Pictures) since;

    public static void Toggle()
    {
        if (current.IsAlive)
        {
            current.SceneObject.Active ^= true;
            return;
        }
        current = new();
        World.Add(new SceneObject("Framerate Counter", new RectTransform())
        {
            current,
            new Canvas { SortingLayer = nameof(SpriteLayer.Top) },
            new SceneObject("Rate", new RectTransform(-12, -8, anchor: Anchor.TopRight))
            {
                new Text { Size = 22, Align = Anchor.TopRight, Outline = 2, OutlineColor = Color.Black },
            },
        }).KeepAcrossScenes();
    }

    /// <summary>
    /// Starts a fresh span on every showing, so the time spent hidden does not pull the first rate
    /// down.
    /// </summary>
    protected override void WhenEnabled() => since = (Stopwatch.GetTimestamp(), View.Drawing);

    protected override void EachFrame()
    {
        var seconds = Stopwatch.GetElapsedTime(since.Time).TotalSeconds;
        if (seconds < Interval)
            return;
        // 15 pictures in 0.25 seconds make 60.00. Dividing by the time that really passed evens
        // out a span that ran over.
        var (rate, text) = ((View.Drawing - since.Pictures) / seconds, GetInChildren<Text>()!);
        text.Value = FormattableString.Invariant($"{rate:F2} FPS");
        text.Color = Color.Hex(rate < 10 ? "#ff0000" : rate < 30 ? "#ffa500" : "#00ff00");
        WhenEnabled();
    }
}
