/*
 * Puts pieces of known size into rows and columns, runs a frame and compares the places and sizes
 * that the layout groups gave them. Expected values are sums of padding, spacing and preferred
 * sizes; those of texts are read from the text itself, so they hold for whatever the font
 * measures. Covered turns a named piece's rectangle into world coordinates for the comparison.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class LayoutGroupTests : WorldTest
{
    [Fact]
    public void ColumnStacksWhatIsShownAndTellsItsHeight()
    {
        var group = new VerticalLayoutGroup { PaddingLeft = 10, PaddingRight = 10, PaddingTop = 10, PaddingBottom = 10, Spacing = 5 };
        var text = new Text("two\nlines");
        World.Add(new SceneObject("column", rect: new(0, 0, 200, 400))
        {
            group,
            new SceneObject("a", rect: new(0, 0, 0, 30)),
            new SceneObject("hidden", rect: new(0, 0, 0, 500), active: false),
            new SceneObject("b", rect: new()) { text },
            new SceneObject("c", rect: new(0, 0, 0, 500)) { new LayoutElement { PreferredHeight = 40 } },
        });

        Frames(1);

        Assert.Equal(10 + 30 + 5 + text.PreferredHeight + 5 + 40 + 10, group.PreferredHeight, 0.01);
        // The column's top is at 200, so after the padding the first piece spans 190 to 160. Its
        // own width of 0 is stretched to the 180 between the paddings.
        Assert.Equal(new(-90, 160, 90, 190), Covered("a"));
        // The second piece starts at 160 - 5 = 155. The hidden one takes neither height nor
        // spacing, and the layout element's 40 counts instead of the last piece's 500.
        Assert.Equal(155 - text.PreferredHeight - 5, Covered("c").MaxY, 0.01);
    }

    [Fact]
    public void RowGrowsWithItsTexts()
    {
        var text = new Text("line");
        var row = new RectTransform();
        World.Add(new SceneObject("row", row)
        {
            new HorizontalLayoutGroup
            {
                PaddingLeft = 30, PaddingRight = 30, PaddingTop = 30, PaddingBottom = 30, Spacing = 45, FitsContent = true,
            },
            new SceneObject("one", rect: new()) { text },
            new SceneObject("two", rect: new(0, 0, 50, 10)),
        });

        Frames(1);
        Assert.Equal(new Vector2(60 + text.PreferredWidth + 45 + 50, 60 + text.PreferredHeight), row.SizeDelta);

        text.Value = "a longer line";
        Frames(1);
        // The longer text must both widen the row and push its neighbour along, so that the right
        // padding of 30 still holds.
        Assert.Equal(row.Rect.MaxX - 30, Covered("two").MaxX, 0.01);
    }

    [Fact]
    public void WhatIsShownInTheMiddleOfAFrameIsLaidOutInThatFrame()
    {
        var row = new SceneObject("row", rect: new(), active: false)
        {
            new HorizontalLayoutGroup { FitsContent = true }, new SceneObject("one", rect: new(0, 0, 50, 10)),
        };
        World.Add(row);
        World.Add(new SceneObject("stagehand") { new Stagehand { row = row } });
        // One frame has to do both: the stagehand shows the row during its update, and the layout
        // must come after that.
        Frames(1);
        Assert.Equal(new Vector2(50, 10), ((RectTransform)row.Transform).SizeDelta);
    }

    private static Rect Covered(string name)
    {
        var piece = (RectTransform)World.FindByName(name)!.Transform;
        // Rect is relative to the piece's own position, so it is moved there to be compared.
        return piece.Rect.Moved(new(piece.Position.X, piece.Position.Y));
    }

    private sealed class Stagehand : Component
    {
        public SceneObject row = null!;

        protected internal override void EachFrame() => row.Active = true;
    }
}
