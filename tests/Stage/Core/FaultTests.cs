/*
 * Makes code fail in different places of the engine and checks that the fault is logged once and
 * that the game goes on. The constructor sends log lines into a list for the tests to read. Each
 * of the Bombs builds an object whose fault comes from Burst, either directly or through a Mine
 * that fails in the one callback its Fuse names.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage.Tests;

public sealed class FaultTests : WorldTest
{
    private readonly List<string> lines = [];
    private readonly Action<LogLevel, string> sinkBefore = Log.Sink;

    public FaultTests() => Log.Sink = (_, line) => lines.Add(line);

    /// <summary>
    /// The text only names the case in the failure message; the function builds a new object inside
    /// the test, after the world was reset.
    /// </summary>
    public static TheoryData<string, Func<SceneObject>> Bombs => new()
    {
        { "news of the window", () => new("Bomb") { new Mine { Fuse = "focus" } } },
        { "a clip", () => new("Bomb") { new Animator(new("Bomb") { { "Tick", Clip.Loop(1, Act.On<Transform>(static (_, _) => Burst())) } }) } },
        { "what it covers", () => new("Bomb") { new Mine { Fuse = "bounds" } } },
        { "its picture", () => new("Bomb") { new Mine { Fuse = "picture" } } },
        { "an image effect", () => new("Bomb") { new Camera(), new Smoke() } },
        { "the end of a routine", () => new("Bomb") { new Mine { Fuse = "routine" } } },
    };

    /// <summary>
    /// xUnit cannot serialise the functions, so the cases are listed only when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Bombs), DisableDiscoveryEnumeration = true)]
    public void WhateverFailsIsNamedOnceAndTheGameGoesOn(string what, Func<SceneObject> make)
    {
        using var screen = SKSurface.Create(new SKImageInfo(16, 9));
        World.Add(new SceneObject("Camera") { new Camera() });
        World.Add(make());
        // Three rounds show both things: a fault that comes back is not logged again, and nothing
        // stops the rounds.
        for (var i = 0; i < 3; i++)
        {
            Frames(1);
            World.TellFocus(true);
            View.Draw(screen);
        }
        // One line must hold both the object's name and the failing method; lines without them are
        // not counted.
        Assert.True(lines.Count(static line => line.Contains("Bomb", StringComparison.Ordinal) && line.Contains(nameof(Burst), StringComparison.Ordinal)) == 1,
            $"{what}: {string.Join('\n', lines)}");
    }

    [Fact]
    public void AListenerThatFailsDoesNotKeepASceneAway()
    {
        Scene.Add(new Minefield());
        Scene.Loaded += static _ => Burst();
        var load = Scene.Load(0);
        Frames(1);
        // The listener has thrown by now, yet the load must count as done.
        Assert.True(load.IsDone);
        Assert.Single(lines);
    }

    private static void Burst() => throw new InvalidOperationException("boom");

    private sealed class Minefield() : Scene("Minefield")
    {
        protected internal override IEnumerable<SceneObject> Objects() => [];
    }

    private sealed class Smoke : ImageEffect
    {
        protected internal override void Draw(RenderSurface source, RenderSurface destination) => Burst();
    }

    private sealed class Mine : Renderer
    {
        public string Fuse = "";

        protected internal override Rect LocalBounds
        {
            get
            {
                Touch("bounds");
                return new(-1, -1, 1, 1);
            }
        }

        protected internal override void Draw(Batch batch, in Matrix3x2 placement) => Touch("picture");

        protected internal override void WhenFocusChanges(bool hasFocus) => Touch("focus");

        protected internal override void WhenStarted()
        {
            // Stopping disposes the iterator, which leaves the using block and so runs End. The
            // routine must have reached its first yield by then, or there would be nothing to
            // dispose.
            StartRoutine(Tick()).Stop();

            IEnumerator<Wait> Tick()
            {
                using var end = new End(this);
                yield return Wait.Frame;
            }
        }

        private void Touch(string where)
        {
            if (Fuse == where)
                Burst();
        }

        private sealed class End(Mine mine) : IDisposable
        {
            public void Dispose() => mine.Touch("routine");
        }
    }
}
