/*
 * Checks how rectangles are placed by anchor, pivot and offset as the rectangle around them is
 * resized, replaced or copied. Within builds an outer rectangle with its pieces, and Covered gives
 * the area a piece takes up in world coordinates. Nothing here is added to the world and no frame
 * is run, so the places have to be right as soon as they are read.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class RectTransformTests : WorldTest
{
    private static readonly Vector2 Outside = new(200, 100);

    [Theory]
    [InlineData("0 0", "0 0", -100, -50)]
    [InlineData("1 1", "1 1", 60, 30)]
    [InlineData("0.5 1", "0.5 1", -20, 30)]
    [InlineData("0 0", "0.5 0.5", -120, -60)]
    public void CornerPieceHangsInItsCorner(string anchor, string pivot, float left, float bottom)
    {
        // The outer rectangle spans -100 to 100 and -50 to 50. With anchor and pivot both 1 1 the
        // piece's top right corner meets (100, 50), so it starts at (60, 30); with pivot 0.5 0.5
        // it is centred on the corner and half of it sticks out each way.
        var piece = new RectTransform(0, 0, 40, 20, Pair(anchor), Pair(pivot));
        Within(new(0, 0, Outside.X, Outside.Y), piece);

        Assert.Equal(new(left, bottom, left + 40, bottom + 20), Covered(piece));
    }

    [Fact]
    public void PiecesFollowTheRectangleAroundThem()
    {
        var (corner, filling) = (new RectTransform(-5, 5, 40, 20, Anchor.BottomRight), RectTransform.Fill(10));
        var inner = new RectTransform(0, 0, 10, 10, Anchor.TopLeft);
        var outer = Within(new(0, 0, Outside.X, Outside.Y), corner, filling);
        new SceneObject("inner", inner).Transform.SetParent(filling, Keep.Local);

        outer.SizeDelta = new(400, 300);

        // The outer rectangle now ends at 200 and -150. An offset of (-5, 5) puts the piece's
        // right side at 195 and its bottom at -145.
        Assert.Equal(new(155, -145, 195, -125), Covered(corner));
        Assert.Equal(new(-190, -140, 190, 140), Covered(filling));
        Assert.Equal(new(-190, 130, -180, 140), Covered(inner));
        Assert.Equal(new(-5, 5), corner.AnchoredPosition);
        // Size is stored as the difference from the anchored area, so a margin of 10 on both sides
        // reads as -20, whatever the outer size.
        Assert.Equal((new(0, 0), new(-20, -20)), (filling.AnchoredPosition, filling.SizeDelta));
    }

    [Theory]
    [InlineData(Keep.World, 60, 30)]
    [InlineData(Keep.Local, 160, 130)]
    public void NewParentKeepsThePlaceOrTheDistanceToTheAnchors(Keep keep, float left, float bottom)
    {
        var piece = new RectTransform(0, 0, 40, 20, Anchor.TopRight);
        Within(new(0, 0, Outside.X, Outside.Y), piece);
        var other = Within(new(0, 0, 400, 300));

        piece.SetParent(other, keep);

        // The corner moves from (100, 50) to (200, 150). Keeping the world place leaves the piece
        // at 60, 30, while keeping the local one carries it along by 100 both ways.
        Assert.Equal(new(left, bottom, left + 40, bottom + 20), Covered(piece));
    }

    [Fact]
    public void CopyKeepsItsPlaceAndShape()
    {
        var (filling, corner) = (RectTransform.Fill(), new RectTransform(0, 0, 40, 20, Anchor.TopRight));
        // The outer rectangle stands off the origin, so a copy that lost its place would show.
        var outer = Within(new(10, 0, Outside.X, Outside.Y), filling);
        new SceneObject("corner", corner).Transform.SetParent(filling, Keep.Local);

        var copy = (RectTransform)filling.SceneObject.Copy().Transform;
        copy.SetParent(outer);

        Assert.Equal(Covered(filling), Covered(copy));
        Assert.Equal(Covered(corner), Covered((RectTransform)copy.Children[0]));
    }

    private static RectTransform Within(RectTransform outer, params RectTransform[] pieces)
    {
        var holder = new SceneObject("outer", outer);
        foreach (var piece in pieces)
            holder.Add(new SceneObject("piece", piece));
        return outer;
    }

    private static Rect Covered(RectTransform piece) => piece.Rect.Moved(new(piece.Position.X, piece.Position.Y));

    /// <summary>
    /// Attribute arguments must be constants, which a vector is not, so pairs are written as text.
    /// </summary>
    private static Vector2 Pair(string numbers) => new(float.Parse(numbers.Split(' ')[0]), float.Parse(numbers.Split(' ')[1]));
}
