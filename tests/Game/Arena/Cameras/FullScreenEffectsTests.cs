/*
 * Draws the renderer's full-screen effects into an off-screen surface and compares single pixels
 * with worked-out colours. The constructor sets up the renderer and a half-covering card, each
 * test changes a setting, a filter or an overlay, and At runs a frame, draws and reads one pixel
 * of the middle row. Settings and player data are static, so Dispose has to put them back for the
 * next test.
 */
using SkiaSharp;

namespace Game.Tests;

/// <summary>The left half of the window is orange, and lies over it as menus do; the right half is black.</summary>
public sealed class FullScreenEffectsTests : StageTest
{
    private const int Width = 640, Height = 360;

    private static readonly SKColor Orange = new(204, 102, 51);

    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(Width, Height));
    private readonly LogListener log = new();

    public FullScreenEffectsTests()
    {
        World.Add(BrimbleRenderer.Template());
        World.Add(new SceneObject("Menu", new RectTransform())
        {
            new Canvas(),
            new SceneObject("Card", new RectTransform(0, 0, 2000, 2000, pivot: Anchor.Right))
            {
                new Image { Color = new(0.8f, 0.4f, 0.2f) },
            },
        });
    }

    public override void Dispose()
    {
        SettingsData.Unload();
        (PlayerData.inGame, PlayerData.Data.filter) = (false, BlurGamma.Filter.None);
        screen.Dispose();
        log.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(0, 102)]
    [InlineData(1, 133)]
    [InlineData(-1, 71)]
    public void BrightnessBendsTheMiddleTones(float brightness, int green)
    {
        SettingsData.Data.Brightness = brightness;
        Assert.InRange(At(100).Green, green - 1, green + 1);
        Assert.Equal(SKColors.Black, At(500));
    }

    [Theory]
    [InlineData(0.5f, 2)]
    [InlineData(1, 4)]
    [InlineData(1.5f, 6)]
    public void FringesShowAtEdgesOnlyAndGrowWithTheSetting(float setting, int width)
    {
        SettingsData.Data.chromaticAberration = setting;
        // The offset is meant for a picture 1080 high: 12 here shrinks by 360/1080 to 4 pixels at
        // setting 1, hence 2 at a half and 6 at one and a half.
        World.Find<ChromaticAberrationFilmGrain>()!.r = new(4 * 1080f / Height, 0);
        // The last pixel of the fringe is still red and the one after it is not, which pins the
        // width exactly.
        Assert.Equal((true, false), (At(Width / 2 + width - 1).Red > 150, At(Width / 2 + width).Red > 20));
        Assert.Equal(Orange, At(100));
    }

    [Fact]
    public void FiltersDyeOnlyTheSlotThatIsPlayed()
    {
        PlayerData.Data.filter = BlurGamma.Filter.BW;
        // A filter is set, but no slot is being played, so the colour must stay as it was.
        Assert.Equal(Orange, At(100));

        PlayerData.inGame = true;
        var grey = At(100);
        Assert.True(grey.Red > 80 && grey.Red == grey.Green && grey.Green == grey.Blue);

        PlayerData.Data.filter = BlurGamma.Filter.TwoStrip;
        Assert.InRange(At(100).Green, 70, Orange.Green - 4);
    }

    [Theory]
    [InlineData(ScreenOverlayAnimated.OverlayBlendMode.Additive, 230)]
    [InlineData(ScreenOverlayAnimated.OverlayBlendMode.ScreenBlend, 179)]
    [InlineData(ScreenOverlayAnimated.OverlayBlendMode.Multiply, 51)]
    [InlineData(ScreenOverlayAnimated.OverlayBlendMode.Overlay, 102)]
    [InlineData(ScreenOverlayAnimated.OverlayBlendMode.AlphaBlend, 128)]
    public void AnOverlayIsBlendedIn(ScreenOverlayAnimated.OverlayBlendMode mode, int green)
    {
        var path = Path.Combine(DataFolder.Path, "grey.svg");
        Directory.CreateDirectory(DataFolder.Path);
        File.WriteAllText(path, """<svg viewBox="0 0 32 32"><rect width="32" height="32" fill="#808080"/></svg>""");
        // The grey is 128 and the card's green 102. Adding gives 230, screen 255 - 153 * 127 / 255
        // = 179, multiply 102 * 128 / 255 = 51, overlay twice that as 102 is in the darker half,
        // and plain alpha the grey itself.
        Place(new ScreenOverlayAnimated { blendMode = mode, textures = [new(path, paper: false, repeats: true)] });
        Assert.InRange(At(100).Green, green - 2, green + 2);
    }

    private SKColor At(int x)
    {
        Frames(1);
        View.Draw(screen);
        // A line of any level but Information, such as a warning from a shader, fails the test
        // even if the pixel is right.
        Assert.DoesNotContain(log.Lines, line => !line.StartsWith("Information", StringComparison.Ordinal));
        using var pixels = screen.PeekPixels();
        return pixels.GetPixelColor(x, Height / 2);
    }
}
