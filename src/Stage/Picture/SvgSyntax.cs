/*
 * Turns the elements and attribute strings of a parsed SVG into what Skia draws with: outlines,
 * matrices, colours and shaders. Nothing is kept between calls, and numbers are read through
 * Drawing. A gradient is put together with the help of the others, its stops by Colour and its own
 * transform by Transform. Element kinds, transform names and colour words that aren't listed here
 * end in an XmlException, so that a drawing can't lose them unnoticed.
 */
using System.Xml;
using SkiaSharp;

namespace Stage;

/// <summary>What the words of an SVG mean.</summary>
internal static class SvgSyntax
{
    /// <summary>
    /// Null stands for an element without an outline of its own, such as a group or a gradient, and
    /// is not an error. A missing coordinate or length counts as 0.
    /// </summary>
    public static SKPath? Shape(Piece piece)
    {
        float At(string attribute) => Drawing.Number(piece[attribute], 0);
        using var path = new SKPathBuilder();
        switch (piece.Kind)
        {
            case "path":
                return SKPath.ParseSvgPathData(piece["d"] ?? "") ?? throw new XmlException($"a path can't be read: {piece["d"]}");
            case "circle":
                path.AddCircle(At("cx"), At("cy"), At("r"));
                break;
            case "ellipse":
                path.AddOval(new SKRect(At("cx") - At("rx"), At("cy") - At("ry"), At("cx") + At("rx"), At("cy") + At("ry")));
                break;
            case "rect":
                // A radius given alone serves for both directions: rx 4 without ry rounds by 4 and
                // 4. Without either the corners are square.
                var (rx, ry) = (Drawing.Number(piece["rx"] ?? piece["ry"], 0), Drawing.Number(piece["ry"] ?? piece["rx"], 0));
                path.AddRoundRect(SKRect.Create(At("x"), At("y"), At("width"), At("height")), rx, ry);
                break;
            case "line":
                path.MoveTo(At("x1"), At("y1"));
                path.LineTo(At("x2"), At("y2"));
                break;
            case "polygon" or "polyline":
                var numbers = Drawing.Numbers(piece["points"]);
                // Integer division drops a last number that has no partner: 7 numbers make 3
                // points.
                var points = new SKPoint[numbers.Length / 2];
                for (var i = 0; i < points.Length; i++)
                    points[i] = new(numbers[2 * i], numbers[2 * i + 1]);
                path.AddPoly(points, piece.Kind == "polygon");
                break;
            case "svg" or "g" or "use" or "defs" or "clipPath" or "linearGradient" or "radialGradient" or "stop" or "title" or "desc":
                return null;
            default:
                throw new XmlException($"<{piece.Kind}> is not for our drawings");
        }
        return path.Detach();
    }

    public static SKMatrix Transform(string text)
    {
        var matrix = SKMatrix.Identity;
        // Split at the closing brackets, "translate(10 20) scale(2)" becomes "translate(10 20" and
        // "scale(2": the name before the bracket, the numbers after it.
        foreach (var call in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var open = call.IndexOf('(');
            var n = Drawing.Numbers(call[(open + 1)..]);
            // PreConcat lets the call written last act first, as SVG wants it: with "translate(10
            // 20) scale(2)" the point 1, 1 goes to 2, 2 and then to 12, 22. SVG lists a matrix
            // column by column but SKMatrix takes it row by row, hence the order 0, 2, 4, 1, 3, 5.
            matrix = matrix.PreConcat(call[..open].Trim(' ', ',') switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "rotate" => n.Length > 2 ? SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]) : SKMatrix.CreateRotationDegrees(n[0]),
                "skewX" => SKMatrix.CreateSkew(MathF.Tan(n[0] * MathF.PI / 180), 0),
                "skewY" => SKMatrix.CreateSkew(0, MathF.Tan(n[0] * MathF.PI / 180)),
                "matrix" => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                _ => throw new XmlException($"a transform can't be read: {text}"),
            });
        }
        return matrix;
    }

    public static SKColor Colour(string text) => text switch
    {
        "black" => SKColors.Black,
        "white" => SKColors.White,
        ['#', _, _, _] => SKColor.Parse(text),
        ['#', ..] => Color.Hex(text).ToSkia(),
        _ => throw new XmlException($"a colour can't be read: {text}"),
    };

    /// <summary>"url(#name)" to "name".</summary>
    public static string Reference(string text) => text[(text.IndexOf('#') + 1)..].TrimEnd(')', ' ', '\'', '"');

    public static SKShader Gradient(Piece gradient, SKRect shape)
    {
        float At(string attribute, float otherwise) => Drawing.Number(gradient[attribute], otherwise);
        var stops = gradient.Children.Where(child => child.Kind == "stop").ToArray();
        var colours = Array.ConvertAll(stops, stop =>
        {
            var colour = Colour(stop["stop-color"] ?? "black");
            // The stop's opacity scales the alpha of its colour: 0.5 of 255 is 127.5, rounded to
            // 128.
            return colour.WithAlpha((byte)MathF.Round(colour.Alpha * Drawing.Number(stop["stop-opacity"], 1)));
        });
        var offsets = Array.ConvertAll(stops, stop => Drawing.Number(stop["offset"], 0));
        var matrix = gradient["gradientTransform"] is { } transform ? Transform(transform) : SKMatrix.Identity;
        // Outside user space the gradient is given in fractions of the shape's box, so its own
        // transform acts first and the box stretches the result: in a box from 10 with width 200,
        // an x of 0.5 lands at 110.
        if (gradient["gradientUnits"] != "userSpaceOnUse")
            matrix = new SKMatrix(shape.Width, 0, shape.Left, 0, shape.Height, shape.Top, 0, 0, 1).PreConcat(matrix);
        return gradient.Kind == "radialGradient"
            ? SKShader.CreateRadialGradient(
                new(At("cx", 0.5f), At("cy", 0.5f)), At("r", 0.5f), colours, offsets, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateLinearGradient(
                new(At("x1", 0), At("y1", 0)), new(At("x2", 1), At("y2", 0)), colours, offsets, SKShaderTileMode.Clamp, matrix);
    }
}
