namespace Game;

/// <summary>Points round a circle. Nothing in the game asks for it yet.</summary>
public static class GeometryUtils
{
    public enum Axis { X, Y, Z }

    /// <summary>Points on a circle that faces along the axis.</summary>
    public static Vector3[] GetCircle(Vector3 center, float radius, Axis axis, int resolution)
    {
        var points = new Vector3[resolution];
        for (var i = 0; i < resolution; i++)
        {
            var at = radius * MathUtils.AngleToDirection(360f * i / resolution);
            points[i] = center + axis switch
            {
                Axis.X => new(0, at.Y, -at.X),
                Axis.Y => new(at.X, 0, at.Y),
                _ => new Vector3(at, 0),
            };
        }
        return points;
    }
}

/// <summary>Lays rectangles out. Nothing in the game asks for it yet.</summary>
public static class RectUtils
{
    public static Rect NewFromCenter(float xCenter, float yCenter, float width, float height) =>
        Rect.Around(new(xCenter, yCenter), new(width, height));

    public static Rect OffsetRect(this Rect rect, int offset) => rect.Grown(offset);

    /// <summary>Equal sections side by side, with a space between neighbours.</summary>
    public static Rect[] HorizontalDivide(this Rect rect, int sections, float space)
    {
        var width = (rect.Width - (sections - 1) * space) / sections;
        var divided = new Rect[sections];
        for (var i = 0; i < sections; i++)
        {
            var x = rect.MinX + i * (width + space);
            divided[i] = rect with { MinX = x, MaxX = x + width };
        }
        return divided;
    }
}
