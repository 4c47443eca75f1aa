/*
 * Checks the geometry of Sweep on bare shapes, without a world. Each row is a picture in text,
 * which Shape and Turned parse and place; the tests repeat it at several sizes, and some also
 * turned and mirrored. Expected numbers are given for the plain picture and carried along by the
 * same placement, and AssertNear scales its tolerance with it.
 */
using System.Globalization;
using System.Numerics;

namespace Stage.Tests;

/// <summary>Shapes are written as "x,y x,y ..." with the radius of a circle after an "r".</summary>
public sealed class SweepTests
{
    private const string Floor = "-640,-40 640,-40 640,0 -640,0";
    /// <summary>
    /// Its points run clockwise and Floor's counterclockwise. Mirroring also reverses the order, so
    /// Sweep has to cope with both.
    /// </summary>
    private const string Slope = "0,0 100,100 100,0";
    /// <summary>
    /// Two points without any area, which must be hit from either side with the normal towards the
    /// mover.
    /// </summary>
    private const string Edge = "-10,3 10,3";
    private const string Ball = "0,0 r5";

    /// <summary>
    /// Where a side lies flat on the surface, the point is the middle of the shared stretch: the
    /// box over the brink shares 620 to 640, so 630. The ball at 643 with radius 5 is 3 beside the
    /// corner, so it stops 4 above it after 20 - 4 = 16, with normal (3, 4) / 5.
    /// </summary>
    [Theory]
    [InlineData("a box falls on a floor", "-25,100 25,100 25,101 -25,101", "0,-1", Floor, 100, "0,0", "0,1")]
    [InlineData("a box half over the brink", "620,9 680,9 680,10 620,10", "0,-1", Floor, 9, "630,0", "0,1")]
    [InlineData("a box meets a slope with its corner", "0,60 20,60 20,70 0,70", "0,-1", Slope, 40, "20,20", "-0.7071,0.7071")]
    [InlineData("a ray on a slope", "30,50", "0,-1", Slope, 20, "30,30", "-0.7071,0.7071")]
    [InlineData("a ray along the side of a tile", "640,50", "0,-1", Floor, 50, "640,0", "0,1")]
    [InlineData("a ray through an edge", "4,10", "0,-1", Edge, 7, "4,3", "0,1")]
    [InlineData("a ray from below an edge", "4,-10", "0,1", Edge, 13, "4,3", "0,-1")]
    [InlineData("a ray on a ball", "0,20", "0,-1", Ball, 15, "0,5", "0,1")]
    [InlineData("a ball on a floor", "7,20 r2", "0,-1", Floor, 18, "7,0", "0,1")]
    [InlineData("a ball on a ball", "0,20 r2", "0,-1", Ball, 13, "0,5", "0,1")]
    [InlineData("a ball on a corner", "643,20 r5", "0,-1", Floor, 16, "640,0", "0.6,0.8")]
    [InlineData("a box on a ball", "-1,20 1,20 1,21 -1,21", "0,-1", Ball, 15, "0,5", "0,1")]
    [InlineData("a box's corner on a ball", "3,20 9,20 9,21 3,21", "0,-1", Ball, 16, "3,4", "0.6,0.8")]
    [InlineData("a box that already stands there", "-25,0 25,0 25,9 -25,9", "0,-1", Floor, 0, "0,0", "0,1")]
    public void TouchesTheSurface(string what, string mover, string direction, string target, float distance, string point, string normal)
    {
        // The same picture at the size of a fight, of a map and of a speck, turned and mirrored.
        foreach (var scale in new[] { 1, 0.01f, 0.0001f })
            foreach (var turn in new[] { Matrix3x2.Identity, Matrix3x2.CreateRotation(0.7f), Matrix3x2.CreateScale(-1, 1), Matrix3x2.CreateScale(1, -1) })
            {
                // Points take turn and scale. Direction and normal take only the turn and so keep
                // their length of one.
                var placement = turn * Matrix3x2.CreateScale(scale);
                // The last argument is true only for a mover of a single point, which is a ray. A
                // ball has a space before its "r" and so isn't one.
                var hit = Sweep.Cast(Shape(mover, placement), Turned(direction, turn), 2000 * scale, Shape(target, placement), !mover.Contains(' '), out var sweep);
                Assert.True(hit, what);
                // Holds for the box that already stands on the floor too: touching at distance 0
                // isn't being inside.
                Assert.False(sweep.StartedInside, what);
                AssertNear(distance * scale, sweep.Distance, scale, what);
                AssertNear(Turned(point, placement), sweep.Point, scale, what);
                // A normal is equally long at each size, so its tolerance isn't scaled.
                AssertNear(Turned(normal, turn), sweep.Normal, 1, what);
            }
    }

    /// <summary>
    /// Grazing is no hit: the two balls of radius 5 pass with centres 10 apart, and the box slides
    /// down x = 640, the line on which a ray does hit in TouchesTheSurface. The point that is too
    /// far starts at 2001 with a reach of 2000.
    /// </summary>
    [Theory]
    [InlineData("away from the floor", "-25,0 25,0 25,9 -25,9", "0,1", Floor)]
    [InlineData("along the floor", "-25,0 25,0 25,9 -25,9", "1,0", Floor)]
    [InlineData("down the side of a tile", "640,50 660,50 660,60 640,60", "0,-1", Floor)]
    [InlineData("a ball along the floor", "0,5 r5", "1,0", Floor)]
    [InlineData("a ball past a ball", "10,20 r5", "0,-1", Ball)]
    [InlineData("too far", "0,2001", "0,-1", Floor)]
    [InlineData("beside an edge", "10.1,10", "0,-1", Edge)]
    [InlineData("behind", "0,10", "0,1", Floor)]
    public void Passes(string what, string mover, string direction, string target)
    {
        foreach (var scale in new[] { 1, 0.01f })
        {
            var placement = Matrix3x2.CreateScale(scale);
            Assert.False(
                Sweep.Cast(Shape(mover, placement), Turned(direction, Matrix3x2.Identity), 2000 * scale, Shape(target, placement), !mover.Contains(' '), out _),
                what);
        }
    }

    /// <summary>
    /// Here shared borders do count as touching. The ball at 9.8 is 0.8 from the corner both ways,
    /// about 1.13 and beyond its radius of 1; at 9.7 it is about 0.99. The diamond beside the
    /// corner is parted from it only along the slant: its side lies on x + y = 2.4, the corner at
    /// 2. Edges in line show their gap only along their own direction.
    /// </summary>
    [Theory]
    [InlineData("side by side", "0,0 1,0 1,1 0,1", "1,0 2,0 2,1 1,1", true)]
    [InlineData("a gap", "0,0 1,0 1,1 0,1", "1.01,0 2,0 2,1 1.01,1", false)]
    [InlineData("a diamond beside a corner", "0,0 1,0 1,1 0,1", "1.4,1 2.4,2 1.4,3 0.4,2", false)]
    [InlineData("a diamond over a corner", "0,0 1,0 1,1 0,1", "1.2,0 2.2,1 1.2,2 0.2,1", true)]
    [InlineData("one in the other", "0,0 9,0 9,9 0,9", "4,4 5,4 5,5", true)]
    [InlineData("a ball in a box", "0,0 9,0 9,9 0,9", "4,4 r1", true)]
    [InlineData("a ball beside a corner", "0,0 9,0 9,9 0,9", "9.8,9.8 r1", false)]
    [InlineData("a ball over a corner", "0,0 9,0 9,9 0,9", "9.7,9.7 r1", true)]
    [InlineData("balls", "0,0 r1", "1.9,0 r1", true)]
    [InlineData("balls apart", "0,0 r1", "1.5,1.5 r1", false)]
    [InlineData("edges that cross", "0,0 2,2", "0,2 2,0", true)]
    [InlineData("edges in line", "0,0 2,2", "3,3 4,4", false)]
    [InlineData("an edge through a box", "-1,0.5 2,0.5", "0,0 1,0 1,1 0,1", true)]
    [InlineData("a ball on an edge", "0,1 r1", "-3,0 3,0", true)]
    public void Overlaps(string what, string one, string other, bool touch)
    {
        foreach (var placement in new[] { Matrix3x2.Identity, Matrix3x2.CreateRotation(2) * Matrix3x2.CreateScale(0.01f), Matrix3x2.CreateScale(-100, 100) })
        {
            Assert.True(touch == Sweep.Touch(Shape(one, placement), Shape(other, placement)), what);
            // The answer must not depend on which shape comes first.
            Assert.True(touch == Sweep.Touch(Shape(other, placement), Shape(one, placement)), what + ", the other way");
        }
    }

    /// <summary>
    /// At scale 0.01 this allows 0.00002, so small pictures are held to the same relative accuracy
    /// as large ones.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 actual, float scale, string what) =>
        Assert.True(Vector2.Distance(expected, actual) <= 2e-3f * scale, $"{what} at scale {scale}: {expected} is {actual}");

    private static void AssertNear(float expected, float actual, float scale, string what) =>
        Assert.True(MathF.Abs(expected - actual) <= 2e-3f * scale, $"{what} at scale {scale}: {expected} is {actual}");

    private static Convex Shape(string text, Matrix3x2 placement)
    {
        var words = text.Split(' ');
        // Only the last word can be a radius; without one it is 0 and the shape has sharp corners.
        var radius = words[^1][0] == 'r' ? float.Parse(words[^1].AsSpan(1), CultureInfo.InvariantCulture) : 0;
        var points = words.Where(word => word[0] != 'r').Select(word => Turned(word, placement)).ToArray();
        // The root of the determinant is the factor of length: a scale of 0.01 has 0.0001 and
        // gives 0.01. Mirroring makes it negative, hence Abs. This holds only for placements that
        // scale both axes alike.
        return new Convex(points, radius * MathF.Sqrt(MathF.Abs(placement.GetDeterminant())));
    }

    /// <summary>
    /// Reads numbers with a decimal point whatever the machine's language.
    /// </summary>
    private static Vector2 Turned(string point, Matrix3x2 placement)
    {
        var numbers = point.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        return Vector2.Transform(new(numbers[0], numbers[1]), placement);
    }
}
