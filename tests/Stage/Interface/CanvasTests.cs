/*
 * Draws small canvases onto an off-screen picture and checks single pixels, which pins down the
 * order, fading, clipping and scale of interface pieces. A test builds coloured squares with
 * Plain, hangs them under a canvas with AddOverlay and reads the outcome with ColourAt. The world
 * they are put into is static, while the surface belongs to the test instance. Where nothing is
 * drawn the picture reads black, so black stands for a hidden or clipped piece in most checks.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage.Tests;

public sealed class CanvasTests : WorldTest
{
    private static readonly Color Red = Color.Hex("#ff0000"), Blue = Color.Hex("#0000ff");

    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(320, 180));

    [Fact]
    public void SiblingsLieOneOverTheOtherAndAfterWhatTheFirstCarries()
    {
        AddOverlay(Plain("behind", Red, Plain("its child", Color.Black)), Plain("front", Blue));

        Assert.Equal("#0000ff", ColourAt(0, 0));
        // The new order is front, behind, its child, so the child's black ends on top. Red here
        // would mean that a child is drawn before its parent, blue that the move had no effect.
        World.FindByName("front")!.Transform.SetAsFirstSibling();
        Assert.Equal("#000000", ColourAt(0, 0));
    }

    [Fact]
    public void GroupFadesAllBelowIt()
    {
        var (outer, inner) = (new CanvasGroup { Alpha = 0.5f }, new CanvasGroup { Alpha = 0.5f });
        AddOverlay(new SceneObject("outer", rect: new()) { outer, new SceneObject("inner", rect: new()) { inner, Plain("red", Red) } });

        // Alphas multiply down the tree: 0.5 times 0.5 leaves a quarter of 255, about 64 or 0x40.
        // A disabled group no longer counts, which leaves one half, 0x80.
        Assert.Equal("#400000", ColourAt(0, 0));
        inner.Enabled = false;
        Assert.Equal("#800000", ColourAt(0, 0));
        outer.Alpha = 0;
        Assert.Equal("#000000", ColourAt(0, 0));
    }

    [Fact]
    public void SwitchedOffCanvasHidesWhatItCarries()
    {
        AddCamera();
        var canvas = AddOverlay(Plain("red", Red));
        canvas.Enabled = false;

        Assert.Equal("#000000", ColourAt(0, 0));
    }

    [Fact]
    public void CanvasBeforeACameraFollowsItAndOnlyThatOneShowsIt()
    {
        var (camera, other) = (AddCamera(), AddCamera());
        (other.Viewport, other.Depth) = (new(0, 0, 0.5f, 0.5f), 1);
        var corner = new RectTransform(0, 0, 100, 100, Anchor.TopRight);
        var canvas = AddOverlay(new SceneObject("corner", corner) { new Image { Color = Red } });
        canvas.Camera = camera;

        camera.Transform.Position = new(5000, 100, 0);
        camera.OrthographicSize = 180;
        World.Advance();

        // With half a height of 180 and a 16:9 picture the camera sees 320 units to its right and
        // 180 upwards, and the piece hangs at that very corner.
        Assert.Equal(new(5000 + 320, 100 + 180, 0), corner.Position);
        Assert.Equal("#ff0000", ColourAt(150, 80));
        // The second camera fills the lower left quarter, whose top right corner is the middle of
        // the screen. If it showed the canvas too, this pixel would be red.
        Assert.Equal("#000000", ColourAt(-10, -10));
    }

    [Fact]
    public void CanvasOverTheWindowKeepsTheScaleOfTheMainPicture()
    {
        var camera = AddCamera();
        (camera.SceneObject.Tag, camera.Viewport) = ("MainCamera", new(0, 0.25f, 1, 0.75f));
        AddOverlay(Plain("red", Red));

        // At full scale the square of 50 units would reach 6.25 pixels from the middle and cover
        // both points. The main camera's lower picture shrinks it, so its edge falls between 2 and
        // 5.
        Assert.Equal(["#ff0000", "#000000"], [ColourAt(2, 0), ColourAt(5, 0)]);
    }

    [Fact]
    public void ScrollViewShowsAPartOfWhatIsInIt()
    {
        var view = new ScrollView();
        var list = new SceneObject("list", rect: new(0, 0, 50, 200)) { new Image { Color = Red }, Plain("last", Blue) };
        // The list is 200 high, so this puts the blue square over its lowest 50 units.
        list.Transform.Children[0].LocalPosition = new(0, -75, 0);
        AddOverlay(new SceneObject("view", rect: new(0, 0, 50, 100)) { view, list });

        World.Advance();
        // The view reaches 12.5 pixels up and down. It starts at the top of the list, so red fills
        // it and -15 is cut off although the list goes on there.
        Assert.Equal(["#ff0000", "#ff0000", "#000000"], [ColourAt(0, 10), ColourAt(0, -10), ColourAt(0, -15)]);

        view.Position = 0;
        World.Advance();
        // Position 0 brings the list's lower end to the view's, so blue covers the lower half, and
        // now the list is cut off at the top.
        Assert.Equal(["#000000", "#ff0000", "#0000ff"], [ColourAt(0, 15), ColourAt(0, 10), ColourAt(0, -10)]);
    }

    [Theory]
    [InlineData(false, "#0000ff")]
    [InlineData(true, "#ff0000")]
    public void CanvasInTheWorldLiesAmongItsPictures(bool isBehind, string seen)
    {
        AddCamera();
        var dot = new Sprite("dot", 1, 1, [Red]);
        World.Add(new SceneObject("actor", x: 100, scale: 50) { new SpriteRenderer { Sprite = dot, Order = isBehind ? 1 : -1 } });
        World.Add(new SceneObject("sign", rect: new(100, 0, 50, 50)) { new Canvas { IsInWorld = true }, Plain("blue", Blue) });

        // Pixel 25 is unit 100, where sprite and sign overlap. The canvas keeps its default order,
        // so the sprite's 1 or -1 decides which is in front.
        Assert.Equal(seen, ColourAt(25, 0));
    }

    private static Canvas AddOverlay(params SceneObject[] pieces)
    {
        var canvas = new Canvas();
        var holder = new SceneObject("canvas", rect: new()) { canvas };
        foreach (var piece in pieces)
            holder.Add(piece);
        World.Add(holder);
        return canvas;
    }

    private static SceneObject Plain(string name, Color color, params SceneObject[] pieces)
    {
        var plain = new SceneObject(name, rect: new(0, 0, 50, 50)) { new Image { Color = color } };
        foreach (var piece in pieces)
            plain.Add(piece);
        return plain;
    }

    private static Camera AddCamera()
    {
        var camera = new Camera();
        World.Add(new SceneObject("Camera") { camera });
        return camera;
    }

    /// <summary>In pixels from the middle of the screen, which are four units each.</summary>
    private string ColourAt(int x, int y)
    {
        // Drawing at each call lets a test change a property and look again without advancing the
        // world.
        View.Draw(screen);
        using var picture = screen.Snapshot();
        using var pixels = SKBitmap.FromImage(picture);
        // Bitmap rows count downwards, so y is subtracted to make up positive.
        var colour = pixels.GetPixel(160 + x, 90 - y);
        return $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";
    }
}
