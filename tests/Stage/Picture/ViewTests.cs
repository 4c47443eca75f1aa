/*
 * Tests of how View draws the objects in World onto a SkiaSharp surface of 320 by 180 pixels. A
 * test fills World with a camera and pictures, calls View.Draw and then reads pixels through
 * ColourAt or asks a renderer for its state. Where movement matters, World.Advance takes a step
 * and the fraction given to Draw picks the moment between two steps. World, View.SortingLayers and
 * Log.Sink are static, so the constructor replaces the last two and Dispose cleans up after the
 * test.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage.Tests;

public sealed class ViewTests : IDisposable
{
    private static readonly Sprite Dot = new("dot", 1, 1, [Color.White]);

    /// <summary>
    /// Field initialisers run before the constructor's body, so this and the sink below keep the
    /// values from before the test.
    /// </summary>
    private readonly string[] layersBefore = View.SortingLayers;
    private readonly Action<LogLevel, string> sinkBefore = Log.Sink;
    private readonly List<string> lines = [];
    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(320, 180));

    public ViewTests()
    {
        View.SortingLayers = ["Back", View.DefaultLayer, "Front"];
        Log.Sink = (_, line) => lines.Add(line);
    }

    public void Dispose()
    {
        World.Reset();
        screen.Dispose();
        View.SortingLayers = layersBefore;
        Log.Sink = sinkBefore;
    }

    /// <summary>
    /// Whether a move is drawn halfway or as a jump must depend on the size of the camera, not on
    /// bare units. Half the height is 360, so half the width is 360 * 320 / 180 = 640. A step from
    /// 0 to 100 is drawn at 50; one from 100 to 700 is drawn at 700 at once, which lies beyond the
    /// edge.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0.01f)]
    public void StepsJumpsAndTheEdgeOfThePictureAreAlikeInAnyUnit(float unit)
    {
        World.Add(new SceneObject("Camera", tag: "MainCamera") { new Camera { OrthographicSize = 360 * unit } });
        var dot = new SpriteRenderer { Sprite = Dot };
        World.Add(new SceneObject("Dot", scale: unit) { dot });
        View.Draw(screen, 0.5f);
        World.Advance();

        Assert.Equal(50, HalfwayTo(100), 0.1f);
        Assert.Equal(700, HalfwayTo(700), 0.1f);
        Assert.False(dot.IsShownBy(Camera.Main!));

        // Each call starts from where the last one left the dot, so the order of the calls counts.
        // Dividing by the unit lets both rows expect the same numbers.
        float HalfwayTo(float x)
        {
            dot.Transform.Position = new(x * unit, 0, 0);
            World.Advance();
            View.Draw(screen, 0.5f);
            return dot.Placement.Translation.X / unit;
        }
    }

    /// <summary>
    /// A place reads as layer, order and z; the first is red, the second blue, and both cover the
    /// same spot. Front 0 beats Back 9, so layer outranks order; then the higher order wins, then
    /// the lower z, and in a tie, such as -0 and 0, the one added later. A layer missing from
    /// View.SortingLayers still comes in front of Back and is reported in one line.
    /// </summary>
    [Theory]
    [InlineData("Back 9 0", "Front 0 0", "second")]
    [InlineData("Front 0 0", "Back 9 0", "first")]
    [InlineData("Back 2 0", "Back 1 0", "first")]
    [InlineData("Back -1 0", "Back -2 0", "first")]
    [InlineData("Back 1 -3", "Back 1 4", "first")]
    [InlineData("Back 1 -3", "Back 1 -4", "second")]
    [InlineData("Back 1 5", "Back 1 4", "second")]
    [InlineData("Back 1 -0", "Back 1 0", "second")]
    [InlineData("Nowhere 0 0", "Back 0 0", "first")]
    public void LayerThenOrderThenDepthThenAgeDecideWhoIsInFront(string first, string second, string front)
    {
        AddCamera();
        Add(first, Color.Hex("#ff0000"));
        Add(second, Color.Hex("#0000ff"));

        View.Draw(screen);

        Assert.Equal(front == "first" ? "#ff0000" : "#0000ff", ColourAt(0, 0));
        Assert.Equal(first.StartsWith("Nowhere", StringComparison.Ordinal) ? 1 : 0, lines.Count);

        static void Add(string place, Color color)
        {
            var words = place.Split(' ');
            World.Add(new SceneObject("x", z: float.Parse(words[2]), scale: 20)
            {
                new SpriteRenderer { Sprite = Dot, Color = color, SortingLayer = words[0], Order = int.Parse(words[1]) },
            });
        }
    }

    /// <summary>
    /// A screen of 320 by 240 leaves (240 - 180) / 2 = 30 pixels above and below, one of 420 by 180
    /// leaves 50 at either side. In the fourth row the part itself runs from 0.125 * 240 = 30 to
    /// 210, which has the right shape already and gets no further margin. The last row shows that
    /// the viewport counts y upwards and pixels downwards: its upper right quarter has top 0.
    /// </summary>
    [Theory]
    [InlineData(320, 180, 0, 0, 1, 1, 0, 0, 320, 180)]
    [InlineData(320, 240, 0, 0, 1, 1, 0, 30, 320, 210)]
    [InlineData(420, 180, 0, 0, 1, 1, 50, 0, 370, 180)]
    [InlineData(320, 240, 0, 0.125f, 1, 0.875f, 0, 30, 320, 210)]
    [InlineData(320, 180, 0.5f, 0.5f, 1, 1, 160, 0, 320, 90)]
    public void PictureKeepsItsShapeInItsPartOfTheScreen(
        int width, int height, float minX, float minY, float maxX, float maxY, int left, int top, int right, int bottom)
    {
        var camera = new Camera { Viewport = new(minX, minY, maxX, maxY) };

        Assert.Equal(new(left, top, right, bottom), camera.PixelsOn(new(width, height)));
    }

    [Fact]
    public void CameraShowsItsLayersAndWhatIsBeforeIt()
    {
        // Layers is a mask with one bit for each layer, so this camera shows layer 3 alone.
        var camera = AddCamera(layers: 1 << 3);
        var seen = AddDot(30, 20, layer: 3);
        var outside = AddDot(900, 0, layer: 3);
        var otherLayer = AddDot(-60, 0, layer: 4);

        View.Draw(screen);

        Assert.Equal((true, false, false), (seen.IsVisible, outside.IsVisible, otherLayer.IsVisible));
        Assert.Equal("#ffffff", ColourAt(30, 20));
        Assert.Equal("#000000", ColourAt(-60, 0));
        // IsVisible follows the camera without another Draw.
        camera.Transform.Position = new(900, 0, 0);
        Assert.True(outside.IsVisible);
        Assert.Equal(new Vector3(900 - 160, 90, 0), camera.ScreenToWorld(new(0, Window.Height)));
    }

    /// <summary>
    /// The walker goes from -100 to -60 and is drawn halfway, at -80; being 10 wide, it leaves -60
    /// black. The jumper's 200 units are too far for a walk, so it is drawn at its goal, 100. The
    /// newcomer has no earlier place and is drawn where it is. Draw without a fraction shows the
    /// latest step.
    /// </summary>
    [Fact]
    public void FastDisplaysShowThingsOnTheirWayButNotThoseThatWerePutElsewhere()
    {
        AddCamera();
        var (walker, jumper) = (AddDot(-100, 0), AddDot(-100, 50));
        View.Draw(screen, 0.5f);
        World.Advance();
        walker.Transform.Position += new Vector3(40, 0, 0);
        jumper.Transform.Position += new Vector3(200, 0, 0);
        World.Advance();
        var newcomer = AddDot(60, -50);

        View.Draw(screen, 0.5f);

        Assert.Equal("#ffffff", ColourAt(-80, 0));
        Assert.Equal("#000000", ColourAt(-60, 0));
        Assert.Equal("#ffffff", ColourAt(100, 50));
        Assert.Equal("#ffffff", ColourAt(60, -50));
        View.Draw(screen);
        Assert.Equal("#ffffff", ColourAt(-60, 0));
        Assert.True(newcomer.IsVisible);
    }

    /// <summary>
    /// The white square shows only if the layer and clip that Torn leaves open are closed before
    /// the next picture. Two draws give one logged line, so a lasting fault does not fill the log.
    /// </summary>
    [Fact]
    public void FaultyPictureSpoilsNoOther()
    {
        AddCamera();
        World.Add(new SceneObject("faulty") { new Torn() });
        World.Add(new SceneObject("sound", scale: 40) { new SpriteRenderer { Sprite = Dot } });

        View.Draw(screen);
        View.Draw(screen);

        Assert.Equal("#ffffff", ColourAt(0, 0));
        Assert.Contains("faulty", Assert.Single(lines));
    }

    /// <summary>
    /// The first dye turns white into (1, 0.5, 0.5) and the second adds 0.25 of green: (1, 0.75,
    /// 0.5) is #ffc080, and black becomes #004000. In the other order black would end with a green
    /// of only 0.125. The last pass reads 40 pixels further down, which moves the picture up, so
    /// the dot is found at 40.
    /// </summary>
    [Fact]
    public void EffectsChangeThePictureOneAfterAnother()
    {
        var camera = AddCamera();
        AddDot(0, 0);
        camera.SceneObject.Add(new Dye("picture.eval(at) * half4(1, 0.5, 0.5, 1)", "picture.eval(at)"));
        camera.SceneObject.Add(new Dye("picture.eval(at) + half4(0, strength, 0, 0)", "picture.eval(at + float2(0, 40))"));

        View.Draw(screen);

        Assert.Equal("#ffc080", ColourAt(0, 40));
        Assert.Equal("#004000", ColourAt(0, 0));
    }

    /// <summary>
    /// The square reaches from -40 to 40. Points just outside its right and lower edges must catch
    /// some light, but less than half, and 50 units beyond the edge none may arrive.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(8)]
    public void ABlurOfAnyWidthSoftensEdgesAndLeavesAreasAsBrightAsTheyWere(float size)
    {
        AddCamera().SceneObject.Add(new Blur { blurSize = size });
        World.Add(new SceneObject("square", scale: 80) { new SpriteRenderer { Sprite = Dot } });

        View.Draw(screen);

        Assert.InRange(SKColor.Parse(ColourAt(0, 0)).Red, 253, 255);
        Assert.InRange(SKColor.Parse(ColourAt(41, 0)).Red, 40, 127);
        Assert.InRange(SKColor.Parse(ColourAt(0, -42)).Red, 20, 127);
        Assert.Equal("#000000", ColourAt(90, 0));
    }

    /// <summary>
    /// Half a height of 90 on a surface 180 high makes one unit one pixel, which ColourAt relies
    /// on.
    /// </summary>
    private static Camera AddCamera(uint layers = uint.MaxValue)
    {
        var camera = new Camera { OrthographicSize = 90, Layers = layers };
        World.Add(new SceneObject("Camera") { camera });
        return camera;
    }

    private static SpriteRenderer AddDot(float x, float y, int layer = 0)
    {
        var dot = new SpriteRenderer { Sprite = Dot };
        World.Add(new SceneObject("Dot", x, y, scale: 10, layer: layer) { dot });
        return dot;
    }

    /// <summary>
    /// Takes units from the centre with y upwards, while pixels count downwards from the top. This
    /// fits only a camera at the origin with the size that AddCamera gives it.
    /// </summary>
    private string ColourAt(int x, int y)
    {
        using var picture = screen.Snapshot();
        using var pixels = SKBitmap.FromImage(picture);
        var colour = pixels.GetPixel(160 + x, 90 - y);
        return $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";
    }

    /// <summary>
    /// A pass is the expression its shader returns for a pixel, with the picture so far as input.
    /// Draw runs two passes, so two must be given.
    /// </summary>
    private sealed class Dye(params string[] passes) : ImageEffect
    {
        private readonly Material material = new(
            "Dye", [.. passes.Select(pass => $$"""uniform shader picture; uniform float strength; half4 main(float2 at) { return {{pass}}; }""")]);

        protected internal override void Draw(RenderSurface source, RenderSurface destination)
        {
            material["strength"] = 0.25f;
            using var between = RenderSurface.Take(source.Width, source.Height);
            source.DrawTo(between, material);
            between.DrawTo(destination, material, 1);
        }
    }

    /// <summary>
    /// Its bounds surround the origin, so the camera does not pass it over, while the layer and
    /// clip lie far outside the picture.
    /// </summary>
    private sealed class Torn : Renderer
    {
        protected internal override Rect LocalBounds => new(-10, -10, 10, 10);

        protected internal override void Draw(Batch batch, in Matrix3x2 placement)
        {
            batch.BeginLayer(new(1000, 0, 1010, 10), 0.5f);
            batch.BeginClip(new(1000, 0, 1010, 10));
            throw new InvalidOperationException("torn");
        }
    }
}
