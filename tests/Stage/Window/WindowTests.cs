/*
 * Opens real but hidden windows, draws into them and reads the pixels back, and runs MainLoop
 * through rehearsals with scripted keys and pictures. Window, World, Scene and SDL's hints are
 * static, so the constructor and Dispose reset the world around each test, and Dispose also closes
 * the window and clears the driver hint. Tests marked WindowFact are skipped where no window can
 * be opened; those marked Fact run regardless.
 */
using System.Numerics;
using SDL;
using SkiaSharp;

namespace Stage.Tests;

public sealed class WindowTests : IDisposable
{
    public WindowTests()
    {
        World.Reset();
        // Linux machines that run tests often have no display; SDL can do without one there.
        if (OperatingSystem.IsLinux())
            SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
    }

    public void Dispose()
    {
        Window.Close();
        // One test asks for a driver that doesn't exist; if that hint stayed, later windows
        // couldn't open.
        SDL3.SDL_ResetHint(SDL3.SDL_HINT_VIDEO_DRIVER);
        World.Reset();
    }

    [WindowFact]
    public void WhatIsDrawnFillsTheWindowAtEverySize()
    {
        Window.Open("Test", hidden: true);
        Assert.Equal((1280, 720), (Window.Width, Window.Height));

        Window.Resize(900, 500);
        Window.Poll();
        Assert.Equal((900, 500), (Window.Width, Window.Height));

        Window.Surface.Canvas.Clear(SKColors.Crimson);
        using var pixels = new SKBitmap(900, 500);
        Assert.True(Window.Surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0));
        // Two opposite corners show that the surface reaches across the whole new size.
        Assert.All([pixels.GetPixel(0, 0), pixels.GetPixel(899, 499)], pixel => Assert.Equal(SKColors.Crimson, pixel));
    }

    [WindowFact]
    public void InFullScreenThePictureHasTheDisplaysShapeWhateverSizeWasChosen()
    {
        Window.Open("Test", hidden: true);
        Window.FullScreen = true;
        Window.Poll();
        // Both are taken before the first Resize: the shape is what each later picture is held
        // against, and the mode is what the display gets back at the end.
        var (display, shape) = (Window.Mode, Window.Glass.X / Window.Glass.Y);
        foreach (var (width, height) in ((int, int)[])[(800, 600), (960, 540), (640, 600)])
        {
            Window.Resize(width, height);
            Window.Poll();
            Assert.Equal((width, height), (Window.Mode.Width, Window.Mode.Height));
            // The width is kept as chosen and the height follows the display: on a 16:9 display,
            // 800 by 600 is drawn as 800 by 450.
            Assert.Equal(shape, (float)Window.Width / Window.Height, 0.01);
            Assert.Equal(width, Window.Width);
        }
        Window.Resize(display.Width, display.Height);
        Window.FullScreen = false;
    }

    [WindowFact]
    public void PictureOnTheGraphicsCardLooksTheSameAfterMovingToAnotherPage()
    {
        Window.Open("Test", hidden: true);
        var drawing = Drawing.Parse("""<svg><path d="M0 0 H90 V50 Z" fill="#ff0000"/><circle r="20" fill="#0000ff"/></svg>""");
        _ = new Sprite(Drawing.Parse("""<svg><circle r="70"/></svg>""").Root);
        var flag = new Sprite(drawing.Root);
        var before = Show();
        // Read after the first Show, as the slot may be null before the flag has been drawn.
        var page = flag.Slot!.Page;

        // These four calls play a change of scene in which the flag is announced for the next one;
        // that is what takes it to another page.
        Atlas.ExpectScene();
        Atlas.Announce(flag);
        Atlas.ChangeScene();
        Atlas.ReleaseUnused();

        Assert.NotSame(page, flag.Slot!.Page);
        // Makes sure that red was drawn at all, since two blank pictures would be equal too.
        Assert.Contains(before, static pixel => pixel is { Red: > 200, Blue: < 50 });
        Assert.Equal(before, Show());

        // Draws the shadow and the flag over it on white, and returns the top left 200 by 200
        // pixels. Clear wipes whatever View.Draw has painted, and Flush must come before
        // ReadPixels so that the batch's drawing is in the surface by then.
        SKColor[] Show()
        {
            View.Draw(Window.Surface);
            Window.Surface.Canvas.Clear(SKColors.White);
            View.Batch.Begin(Window.Surface.Canvas);
            View.Batch.DrawShadow(flag, Matrix3x2.CreateTranslation(100, 100));
            View.Batch.Draw(flag, Matrix3x2.CreateTranslation(100, 100), Color.White);
            View.Batch.Flush();
            using var pixels = new SKBitmap(200, 200);
            Window.Surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
            return pixels.Pixels;
        }
    }

    /// <summary>Where the processor plays the graphics card, such pictures would break into columns.</summary>
    [WindowFact]
    public void AHugePictureThatTurnsStaysWhole()
    {
        // Blue everywhere, then red over the left half, so the colour at a point tells the side of
        // the seam it belongs to.
        var halves = new Sprite(
            Drawing.Parse("""
                <svg>
                  <rect x="-200" y="-200" width="400" height="400" fill="#0000ff"/>
                  <rect x="-200" y="-200" width="200" height="400" fill="#ff0000"/>
                </svg>
                """).Root,
            paper: false);
        foreach (var lines in (int[])[720, 2160])
        {
            // At 720 lines the scale is 7.2, which puts the square's edges 1440 pixels from the
            // middle. The window's corners are only about 734 away, so the picture covers it at
            // every angle.
            var (width, scale) = (lines * 16 / 9, lines / 100f);
            Window.Resize(width, lines);
            Window.Open("Test", hidden: true);
            using var pixels = new SKBitmap(width, lines);
            for (var angle = 0.07f; angle < MathF.Tau; angle += 0.26f)
            {
                var placement = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(angle)
                    * Matrix3x2.CreateTranslation(width / 2, lines / 2);
                View.Draw(Window.Surface);
                View.Batch.Begin(Window.Surface.Canvas);
                View.Batch.Draw(halves, placement, Color.White);
                View.Batch.Flush();
                Window.Surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);

                // The inverse takes a pixel back into the drawing, where a negative X means the
                // red half.
                Matrix3x2.Invert(placement, out var back);
                for (var x = 10; x < width; x += lines / 24)
                    for (var y = 10; y < lines; y += lines / 24)
                        if (Vector2.Transform(new(x, y), back).X is var side && MathF.Abs(side) > 3)
                            Assert.Equal((lines, angle, x, y, side < 0), (lines, angle, x, y, pixels.GetPixel(x, y).Red > 128));
            }
            Window.Close();
        }
    }

    /// <summary>
    /// A plain Fact, since it needs no display: the made-up driver name makes Open fail on machines
    /// that have one as well.
    /// </summary>
    [Fact]
    public void WithoutADisplayOneLineSaysWhatIsMissing()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "none such"u8);
        var fault = Assert.Throws<NoDisplayException>(() => Window.Open("Test"));
        Assert.Contains("no display was found", fault.Message, StringComparison.Ordinal);
        Assert.False(Window.IsOpen);
    }

    [Fact]
    public void ARehearsalPressesItsKeysAndKeepsItsPicturesInOneStrip()
    {
        var path = Path.GetTempFileName();
        var drawn = 0;
        // The shots fall before the key goes down at 0.5, while it is held, and after its release
        // at 1.2, hence blue, red, blue.
        var rehearsal = new Rehearsal { Keys = KeyScript.Parse("0.5 +Right, 1.2 -Right"), Shots = [0.2f, 1, 1.5f], Picture = path, Seconds = 2 };

        // The comparison is always true; it is there to count the drawings in the same expression.
        MainLoop.Run((surface, _) => surface.Canvas.Clear(++drawn > 0 && Input.GetKey(KeyCode.Right) ? SKColors.Red : SKColors.Blue), rehearsal);

        using var strip = SKBitmap.Decode(path);
        File.Delete(path);
        // Two seconds are played, but only the three shots are drawn.
        Assert.Equal(3, drawn);
        Assert.Equal(2, Clock.Time, 0.05);
        // One point from each of the three pictures, which stand side by side in the order of the
        // shots.
        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Blue], new[] { 100, 1400, 2700 }.Select(x => strip.GetPixel(x, 300)));
    }

    [Fact]
    public void ARehearsalWaitsForASceneThatIsSlowToBuild()
    {
        Scene.LoadsInBackground = true;
        Scene.Add(new Slow());
        Scene.LoadInBackground(nameof(Slow));

        // The rehearsal is shorter than the 200 ms that Slow takes to build, so the scene can only
        // be active if the rehearsal's time waits for it.
        MainLoop.Run(static (_, _) => { }, new Rehearsal { Seconds = 0.1f });

        Assert.Equal(nameof(Slow), Scene.Active);
    }

    [Fact]
    public void ASceneIsSeenOnlyOnceItsAnimatorsHavePosedIt()
    {
        Scene.Add(new Posed());
        Scene.Load(nameof(Posed));
        var seen = new List<float>();
        var path = Path.GetTempFileName();

        MainLoop.Run(
            (_, _) => seen.AddRange(World.FindAll<Animator>().Select(static logo => logo.Transform.LocalPosition.Y)),
            new Rehearsal { Seconds = 0.1f, Shots = [0, 0.05f], Picture = path });
        File.Delete(path);

        // One logo in each of two shots, the first of them at time 0, where a logo not yet posed
        // would be caught at another height.
        Assert.Equal([500, 500], seen);
    }

    private sealed class Posed() : Scene(nameof(Posed))
    {
        protected internal override IEnumerable<SceneObject> Objects()
        {
            var above = Clip.Loop(1, Act.On<Transform>(static (logo, _) => logo.LocalPosition = new(0, 500, 0)));
            // The animator starts in Choose and gets to Above because Waits is true. Only Above
            // sets the height, so 500 proves that both states have been gone through.
            yield return new SceneObject("Logo")
            {
                new Animator(new("Logo", bools: "Waits=true") { { "Choose", StateNote.On("Waits", "Above") }, { "Above", above } }),
            };
        }
    }

    private sealed class Slow() : Scene(nameof(Slow))
    {
        protected internal override IEnumerable<SceneObject> Objects()
        {
            Thread.Sleep(200);
            return [];
        }
    }

    /// <summary>Skipped on machines whose driver has no OpenGL.</summary>
    private sealed class WindowFactAttribute : FactAttribute
    {
        /// <summary>
        /// Static, so the driver is tried once for all tests. Null means that nothing is missing,
        /// and a null Skip lets the test run.
        /// </summary>
        private static readonly string? Missing = TryDriver();

        public WindowFactAttribute() => Skip = Missing;

        private static string? TryDriver()
        {
            // Borrows the test class for its constructor, which sets the driver hint, and its
            // Dispose, which closes the trial window again.
            using var here = new WindowTests();
            try
            {
                Window.Open("Test", hidden: true);
                return null;
            }
            catch (NoDisplayException missing)
            {
                return missing.Message;
            }
        }
    }
}
