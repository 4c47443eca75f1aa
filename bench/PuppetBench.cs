/*
 * Writes an SVG puppet to a temporary file, puts 20 actors made from it into an otherwise empty
 * world and times whole frames of advancing and drawing. The same frames are timed beforehand with
 * the camera alone, and the difference, shared among the actors, is the price of one puppet. Play
 * resets the world at its start, so one puppet's figures don't carry over into the next.
 */
using System.Diagnostics;
using System.Text;
using SkiaSharp;
using static Stage.Clip;

namespace Bench;

/// <summary>What puppets cost the main thread, from their animators to the calls that draw them; the pixels are not counted.</summary>
internal static class PuppetBench
{
    private const int Actors = 20;

    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        var boss = Play(parts: 40, limbs: 2);
        yield return ("a boss puppet of 40 parts and 2 limbs, per frame", boss.Milliseconds, "ms");
        yield return ("a hero puppet of 20 parts and 4 limbs, per frame", Play(parts: 20, limbs: 4).Milliseconds, "ms");
        yield return ("a boss puppet, allocated per frame", boss.Bytes, "bytes");
    }

    private static (double Milliseconds, long Bytes) Play(int parts, int limbs)
    {
        World.Reset();
        // A null surface takes the drawing calls and paints nothing, which leaves the cost of
        // making them.
        using var screen = SKSurface.CreateNull(1280, 720);
        World.Add(new SceneObject("Camera") { new Camera() });
        // This has to be measured before the actors join, as it is what an empty stage costs.
        var alone = Frame(screen);
        var path = Path.GetTempFileName();
        File.WriteAllText(path, Draw(parts, limbs));
        // The first half of the parts sways: for 40 parts the names run from p0 to p19.
        var half = string.Join(' ', Enumerable.Range(0, parts / 2).Select(static i => $"p{i}"));
        var script = new AnimatorScript("Boss")
        {
            { "Idle", Loop(1, Breathe("p0"), Bob("p5", 4), Turn("p1", 5), Sway(half, 5)) },
        };
        for (var i = 0; i < Actors; i++)
            World.Add(new SceneObject("Boss", i * 20, i * 10) { new Puppet(path), new Animator(script) });
        var together = Frame(screen);
        File.Delete(path);
        // If the camera alone takes 0.5 ms and the full stage 2.5 ms, a puppet costs (2.5 - 0.5) /
        // 20 = 0.1 ms.
        return ((together.Milliseconds - alone.Milliseconds) / Actors, (together.Bytes - alone.Bytes) / Actors);
    }

    /// <summary>
    /// The median of many frames' halves would hide the drawings that change 12 times a second, so whole seconds are compared.
    /// </summary>
    private static (double Milliseconds, long Bytes) Frame(SKSurface screen)
    {
        const int Frames = 60, Rounds = 20;
        var best = double.MaxValue;
        var bytes = 0L;
        for (var round = 0; round < Rounds; round++)
        {
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            for (var i = 0; i < Frames; i++)
            {
                World.Advance();
                View.Draw(screen);
            }
            // The quickest round counts, because interruptions and first-time compiling can but
            // add time. The bytes are overwritten and so come from the last round, when things
            // have warmed up.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
            bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames;
        }
        return (best, bytes);
    }

    private static string Draw(int parts, int limbs)
    {
        var svg = new StringBuilder("<svg viewBox=\"-200 -300 400 300\">");
        for (var i = 0; i < parts; i++)
        {
            svg.Append($"<g id=\"p{i}\" data-at=\"{i * 5},{-i * 5}\"><rect x=\"{i * 5}\" y=\"{-i * 5}\" width=\"30\" height=\"30\"/>");
            // Groups stay open until the fifth, so parts hang in chains of five: p1 within p0, up
            // to p4, then p5 starts anew. The number of parts must be a multiple of five, or
            // groups stay unclosed.
            svg.Append(i % 5 < 4 ? "" : "</g></g></g></g></g>");
        }
        // A limb ties a part to its counterpart in the next chain, such as p0 to p5, so there must
        // be at least limbs + 5 parts.
        for (var i = 0; i < limbs; i++)
            svg.Append(
                $"<path data-limb=\"p{i} p{i + 5}\" d=\"M{i * 5} 0 Q40 40 0 80\" stroke=\"#dd7a34\" stroke-width=\"10\" fill=\"none\"/>");
        return svg.Append("</svg>").ToString();
    }
}
