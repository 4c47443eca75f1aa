/*
 * Checks small helpers for geometry, lists, names, colours, text and XML. Each test calls its
 * helper directly and compares the result with a known value; only the shuffle needs many goes,
 * since its outcome is random.
 */
namespace Game.Tests;

public class UtilitiesTests
{
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 90)]
    [InlineData(0, -1, -90)]
    [InlineData(-1, 0, 180)]
    public void AnglesAndDirectionsAgree(float x, float y, float angle)
    {
        // Angles run up to 180 on one side and below zero on the other: straight down is -90, not
        // 270.
        Assert.Equal(angle, MathUtils.DirectionToAngle(new(x, y)), 1e-4f);
        Assert.True(Vector2.Distance(new(x, y), MathUtils.AngleToDirection(angle)) < 1e-6f);
    }

    [Fact]
    public void APointOnTheCircleIsOutside()
    {
        // The point (3, 4) is exactly 5 away, so the edge itself does not count as inside.
        Assert.False(MathUtils.CircleContains(default, 5, new(3, 4)));
        Assert.True(MathUtils.CircleContains(default, 5, new(3, 3.9f)));
    }

    [Fact]
    public void RectanglesGrowAndDivide()
    {
        Assert.Equal(new Rect(5, 5, 35, 35), new Rect(10, 10, 30, 30).OffsetRect(5));
        // Rectangles are given by their edges. Two gaps of 5 leave 90 of the 100, so each of the
        // three parts is 30 wide and the second begins at 35.
        Assert.Equal([new(0, 0, 30, 10), new(35, 0, 65, 10), new(70, 0, 100, 10)], new Rect(0, 0, 100, 10).HorizontalDivide(3, 5));
    }

    [Theory]
    [InlineData(GeometryUtils.Axis.X, 1, 2, 1)]
    [InlineData(GeometryUtils.Axis.Y, 3, 2, 3)]
    [InlineData(GeometryUtils.Axis.Z, 3, 2, 3)]
    public void CirclesFaceTheirAxis(GeometryUtils.Axis axis, float x, float y, float z)
    {
        // The first point lies one radius from the centre and within the plane across the axis:
        // for X it is Z that changes, 3 - 2 = 1.
        var first = GeometryUtils.GetCircle(new(1, 2, 3), 2, axis, 4)[0];
        Assert.Equal(new Vector3(x, y, z), first);
    }

    /// <summary>
    /// Only the sign of the direction counts, so 5 still moves by one place. At either end the list
    /// stays as it is.
    /// </summary>
    [Theory]
    [InlineData(0, -1, "abc")]
    [InlineData(1, -1, "bac")]
    [InlineData(1, 5, "acb")]
    [InlineData(2, 1, "abc")]
    public void ItemsMoveByOnePlace(int index, int direction, string expected)
    {
        var list = "abc".ToList();
        list.Move(index, direction);
        Assert.Equal(expected, string.Concat(list));
    }

    [Fact]
    public void EveryOrderComesOutOfAShuffle()
    {
        var orders = new HashSet<string>();
        // Three letters have six orders. With a fair shuffle the chance that one of them is
        // missing after 200 goes is far below one in a billion.
        for (var i = 0; i < 200; i++)
        {
            var list = "abc".ToList();
            list.Shuffle();
            orders.Add(string.Concat(list));
        }
        Assert.Equal(6, orders.Count);
    }

    /// <summary>
    /// Case matters and numbers are refused, though the platform's own Enum.TryParse would take
    /// "2". A failed read gives X, and Parse returns that too instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("Y", true, GeometryUtils.Axis.Y)]
    [InlineData("y", false, GeometryUtils.Axis.X)]
    [InlineData("2", false, GeometryUtils.Axis.X)]
    public void NamesReadExactly(string name, bool found, GeometryUtils.Axis expected)
    {
        Assert.Equal(found, EnumUtils.TryParse(name, out GeometryUtils.Axis axis));
        Assert.Equal(expected, axis);
        Assert.Equal(expected, EnumUtils.Parse<GeometryUtils.Axis>(name));
    }

    [Fact]
    public void ColoursReadAndWriteAsHex()
    {
        Assert.Equal(new Color(1, 0, 237 / 255f), ColorUtils.HexToColor("FF00EDFF"));
        // Parts outside 0 to 1 are held at the ends, so 2 is written as FF and -1 as 00.
        Assert.Equal("FF001080", new Color(2, -1, 16 / 255f, 128 / 255f).ToHex(alpha: true));
        Assert.Equal("R:1 G:0.5 B:0 A:1", new Color(1, 0.5f, 0).ToNiceString());
        // With a step of 2 the white in the middle is skipped, leaving the mean of red and green.
        Assert.Equal(new Color(0.5f, 0.5f, 0), ColorUtils.GetAverageColor([new(1, 0, 0), Color.White, new(0, 1, 0)], 2));
    }

    [Fact]
    public void WordsChangeCase()
    {
        Assert.Equal("Level_One/Boss Fight", "level_one/boss fight".UppercaseWords());
        Assert.Equal(["Ab", "aB", ""], ["ab".UpperFirst(), "AB".LowerFirst(), "".UpperFirst()]);
    }

    [Fact]
    public void BracketsIndentWhatTheyHold()
    {
        // It starts one tab deep. An opening bracket indents the lines after it, a closing one
        // already its own line, and an empty line still gets its tab.
        var text = new ClassStringAssembler(1);
        text.AddLine("if (x) {");
        text.AddLine("y();");
        text.AddLine("}");
        text.AddLine("");
        Assert.Equal("\n\tif (x) {\n\t\ty();\n\t}\n\t", text.value);
    }

    public record struct Saved(string Name, int Coins);

    [Fact]
    public void RecordsSurviveXml()
    {
        // The ampersand has to be escaped on the way out and read back as itself.
        var saved = new Saved("Brimble & Tolvar", 3);
        Assert.Equal(saved, Xml.Deserialize<Saved>(Xml.Serialize(saved)));
    }
}
