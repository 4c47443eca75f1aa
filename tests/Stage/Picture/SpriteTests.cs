using System.Numerics;

namespace Stage.Tests;

public sealed class SpriteTests : IDisposable
{
    private readonly Studio studio = new();

    public void Dispose() => studio.Dispose();

    /// <summary>
    /// The box from -10, -20 reaches 30, 0, so with zero as pivot it starts 10 to the left and
    /// stands on 0. A given pivot counts in shares of the size: "1 0" is the lower right corner,
    /// which puts the left side at -40.
    /// </summary>
    [Theory]
    [InlineData("0 0 40 20", null, -20, -10)]
    [InlineData("-10 -20 40 20", null, -10, 0)]
    [InlineData("-10 -20 40 20", "1 0", -40, 0)]
    public void PivotIsTheDrawingsZeroOrTheMiddle(string viewBox, string? pivot, float left, float bottom)
    {
        studio.File("a.svg", $"""<svg viewBox="{viewBox}"><circle r="3"/></svg>""");
        var numbers = pivot?.Split(' ').Select(float.Parse).ToArray();

        var sprite = new Sprite("a.svg", pivot: numbers is null ? null : new(numbers[0], numbers[1]));

        Assert.Equal(new(40, 20), sprite.Size);
        Assert.Equal(new(left, bottom, left + 40, bottom + 20), sprite.Bounds);
    }

    [Fact]
    public void WhatIsClippedAwayTakesNoPixels()
    {
        studio.File("a.svg", """
            <svg viewBox="0 0 100 100">
              <clipPath id="card"><rect width="10" height="5"/></clipPath>
              <g id="rays"><g transform="translate(10 20) scale(2)" clip-path="url(#card)"><circle r="600" fill="#ff0000"/></g></g>
            </svg>
            """);
        var rays = new Sprite("a.svg", "rays", paper: false);

        // Moving the sprite to its Origin puts it back where it was in the drawing, here x from 10
        // to 30 and y from -20 to -30.
        studio.Batch.Draw(rays, Matrix3x2.CreateTranslation(rays.Origin), Color.White);

        Assert.Equal("#ff0000ff", studio.ColourAt(13, -23));
        Assert.Equal("#ff0000ff", studio.ColourAt(26, -26));
        Assert.Equal("#00000000", studio.ColourAt(33, -25));
        // The circle alone would be 2400 across after the scaling; the clip leaves 20 by 10, and
        // the picture must be near that.
        Assert.InRange(Atlas.Find(rays).Picture.Pixels.Z, 10, 50);
    }

    [Fact]
    public void PieceKeepsWhatItInheritsAndItsPlaceInTheDrawing()
    {
        studio.File("a.svg", """
            <svg viewBox="0 0 100 100" fill="#ff0000">
              <g transform="translate(10 20) scale(2)"><g id="arm" display="none"><rect width="10" height="5"/><g id="hand"><rect x="10" width="5" height="5"/></g></g></g>
            </svg>
            """);
        var drawing = Drawing.Load("a.svg");

        // Naming the arm shows it in spite of its own display="none". Without the hand it spans 20
        // by 10 around 20, -25; with it, it would reach x = 40.
        var arm = new Sprite(drawing.Find("arm")!, without: piece => piece.Id == "hand", paper: false);

        Assert.Equal(new(20, 10), arm.Size);
        Assert.Equal(new(20, -25), arm.Origin);
        studio.Batch.Draw(arm, Matrix3x2.CreateTranslation(arm.Origin), Color.White);
        Assert.Equal("#ff0000ff", studio.ColourAt(20, -25));
        Assert.Equal("#00000000", studio.ColourAt(33, -25));
    }

    [Theory]
    [InlineData("nothing.svg", null, null)]
    [InlineData("broken.svg", null, "<svg")]
    [InlineData("odd.svg", null, "<svg><text>hello</text></svg>")]
    [InlineData("whole.svg", "leg", "<svg><g/></svg>")]
    [InlineData("odd-colour.svg", null, "<svg viewBox='-32 -32 64 64'><circle r='30' fill='reddish'/></svg>")]
    public void MissingOrBrokenPictureIsNamedAndStoodInFor(string file, string? piece, string? content)
    {
        // Without content no file is written, which is the case of the missing picture.
        if (content is not null)
            studio.File(file, content);

        var sprite = new Sprite(file, piece);
        studio.Batch.Draw(sprite, Matrix3x2.Identity, Color.White);

        Assert.Equal(new(64, 64), sprite.Size);
        // The last row's drawing is itself 64 by 64, so the size alone proves little there;
        // something must be drawn and exactly one line logged.
        Assert.NotEqual("#00000000", studio.ColourAt(0, 20));
        Assert.Contains(sprite.Name, Assert.Single(studio.Lines), StringComparison.Ordinal);
    }
}
