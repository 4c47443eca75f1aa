/*
 * Fills a world with sprites, colliders, animators and routines and measures its frames twice,
 * first drawn to an offscreen window and then merely advanced. Fill runs once and both
 * measurements use the same crowd, so the window can close between them while the world stays. The
 * price of copying one object comes last, because Copy resets the world and with it the crowd.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>
/// A crowded fight: what it costs the main thread, from the first callback to the last call that draws it; the pixels are not counted.
/// </summary>
internal static class StageBench
{
    private const int Templates = 40, Sprites = 2000, Colliders = 300, Movers = 100, Routines = 100, Animators = 60;
    private const int Frames = 60, Rounds = 20;

    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        World.Reset();
        Offscreen.Open();
        World.Add(new SceneObject("Camera") { new Camera() });
        Fill();
        var shown = Play(static () =>
        {
            View.Draw(Window.Surface);
            Offscreen.Present();
        });
        Window.Close();
        yield return ("a crowded fight, per frame (4 at most)", shown.Milliseconds, "ms");
        yield return ("a crowded fight, allocated per frame", shown.Bytes, "bytes");
        // The world's time in a frame over the time it took: with steps of 1/60 s, 0.1 ms of work
        // gives 16.7 / 0.1, or 167 times.
        var haste = 1000 * Clock.Delta / Play(static () => { }).Milliseconds;
        yield return ("a crowded fight without a window, faster than it is played (100 at least)", haste, "times");
        yield return ("a copy of a shot", Copy(), "us");
    }

    private static void Fill()
    {
        var templates = Enumerable.Range(0, Templates)
            .Select(static i => new SceneObject($"Actor {i}") { new SpriteRenderer { Sprite = new(Leaf(i).Root) }, new Wanderer() })
                .ToArray();
        // Sprites take turns among the 40 templates and stand in 40 rows of 50, from -600 to 576
        // across and from -320 to 304 in height.
        for (var i = 0; i < Sprites; i++)
            templates[i % Templates].Copy(new(i % 50 * 24 - 600, i / 50 * 16 - 320, 0));
        var wall = new SceneObject("Wall") { new BoxCollider { Size = new(20, 20), IsTrigger = true } };
        var shot = Shot();
        // The first 100 are moving shots and the other 200 walls, in 15 rows of 20. Shots and
        // walls share one grid, 60 apart across and 45 in height.
        for (var i = 0; i < Colliders; i++)
            (i < Movers ? shot : wall).Copy(new(i % 20 * 60 - 600, i / 20 * 45 - 320, 0));
        var nod = Act.On<Transform>(static (nodding, time) => nodding.LocalScale = new(1, 1 + time, 1));
        var script = new AnimatorScript("Nod") { { "Nod", Clip.Loop(1, nod) } };
        for (var i = 0; i < Animators; i++)
            World.Add(new SceneObject("Nodder") { new Animator(script) });
        // A routine needs a component to run on, so this has to come after the copies that bring
        // Wanderers into the world.
        for (var i = 0; i < Routines; i++)
            World.Find<Wanderer>()!.StartRoutine(Rest());
    }

    /// <summary>
    /// The number changes the outline, so that the templates have 40 different drawings instead of
    /// sharing one: the first reaches to 20, the last to 59.
    /// </summary>
    private static Drawing Leaf(int number) =>
        Drawing.Parse($"<svg><path d=\"M0 0 L{20 + number} 8 L14 {20 + number} Z\" fill=\"#80a060\" stroke=\"#203040\"/></svg>");

    private static SceneObject Shot() =>
        new("Shot") { new CircleCollider { Radius = 8, IsTrigger = true }, new Body { Kinematic = true }, new Wanderer() };

    /// <summary>
    /// Does nothing but wait for the next frame, so what it costs is the resuming.
    /// </summary>
    private static IEnumerator<Wait> Rest()
    {
        while (true)
            yield return Wait.Frame;
    }

    private static (double Milliseconds, long Bytes) Play(Action draw)
    {
        var (best, bytes) = (double.MaxValue, 0L);
        for (var round = 0; round < Rounds; round++)
        {
            // The thread's own working time, not the clock's, so waiting and other programs don't
            // count.
            var (start, allocated) = (Worked.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            for (var i = 0; i < Frames; i++)
            {
                World.Advance();
                draw();
            }
            // The best of 20 rounds, each averaged over 60 frames; the bytes are those of the last
            // round.
            best = Math.Min(best, (Worked.Milliseconds - start) / Frames);
            bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames;
        }
        return (best, bytes);
    }

    private static double Copy()
    {
        const int Copies = 200;
        World.Reset();
        var (shot, best) = (Shot(), double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            // Destroying is part of the figure. It also keeps the copies from piling up over 20
            // rounds of 200.
            for (var i = 0; i < Copies; i++)
                shot.Copy().Destroy();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Copies);
            // The world moves on between rounds, after the time has been taken.
            World.Advance();
        }
        return best;
    }

    private sealed class Wanderer : Component
    {
        /// <summary>
        /// Moves in each frame, so the crowd is never at rest. The Id shifts the phase, so that
        /// objects don't move in step.
        /// </summary>
        protected internal override void EachFrame() =>
            Transform.LocalPosition += new Vector3(MathF.Sin(Clock.Time + Id), MathF.Cos(Clock.Time + Id), 0);
    }
}
