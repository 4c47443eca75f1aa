/*
 * Prints the states of one figure onto a single PNG. The constructor strips the figure and its
 * scenery down to what shows and poses them and puts them into the World with a camera. Save then
 * has Rows list the states, Print make a strip of each, and packs the strips into columns. All
 * strips share one stage, camera and animator, so each picture depends on the pose, materials and
 * background set just before it is drawn.
 */
using System.Numerics;
using SkiaSharp;

namespace Tools;

/// <summary>One row for each state of a template: some of its moments as they look in play, then as small black silhouettes.</summary>
internal sealed class ContactSheet
{
    private const int Width = 1280, Height = 720, Margin = 12, Gap = 2, Label = 22;

    private static readonly SKColor Card = new(0xf6, 0xea, 0xd2), Ink = new(0x20, 0x30, 0x3f);

    private static readonly SKTypeface Face =
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Interface/Fonts/Fraunces-SemiBold.ttf"));

    /// <summary>
    /// Each renderer's own material, noted before its first blackening so that Blacken can put it
    /// back.
    /// </summary>
    private readonly Dictionary<Renderer, Material> materials = [];
    private readonly SKSurface stage = SKSurface.Create(new SKImageInfo(Width, Height));
    private readonly SceneObject subject;
    private readonly SceneObject? scenery;
    private readonly Animator? animator;
    private readonly Camera camera = new();

    public ContactSheet(SceneObject template, SceneObject? scenery)
    {
        View.SortingLayers = Enum.GetNames<Game.SpriteLayer>();
        this.scenery = scenery is null ? null : World.Add(OnlyPictures(scenery));
        subject = World.Add(OnlyPictures(template));
        animator = subject.GetInChildren<Animator>();
        World.Add(new SceneObject("Camera") { camera });
    }

    public required int Moments { get; init; }

    /// <summary>
    /// Empty means every state.
    /// </summary>
    public required string[] States { get; init; }

    /// <summary>Where it stands, if its own place is no good for looking at it.</summary>
    public Vector2? Place { get; init; }

    /// <summary>Pixels for a unit; in play there is one on the smallest screen.</summary>
    public float Scale { get; init; } = 1;

    public void Save(string path)
    {
        // Half the stage's height in units: 360 at scale 1, 180 at scale 2, where a unit covers
        // two pixels.
        camera.OrthographicSize = Height / 2f / Scale;
        Atlas.Fit(Height * Scale);
        // Has to precede the printing, since the framing is measured from where the figure stands.
        if (Place is { } place)
            subject.Transform.Position = new(place, 0);
        SKImage[] strips = [.. Rows().Select(Print)];

        // In as many columns as make a picture that fits a screen.
        var height = Math.Max(strips.Max(static strip => strip.Height),
            (int)MathF.Sqrt(strips.Sum(static strip => (float)strip.Width * strip.Height)));
        var places = new List<SKPointI>();
        // Strips fill a column downwards until the next would pass the height. Nine strips of 400
        // × 100 give a height of √360000 = 600, so six stand in the first column and three in a
        // second that starts at x = 400.
        var (x, y, next) = (0, 0, 0);
        foreach (var strip in strips)
        {
            // A new column starts at the right edge of the widest strip so far, so columns can't
            // overlap.
            if (y + strip.Height > height)
                (x, y) = (next, 0);
            places.Add(new(x, y));
            y += strip.Height;
            next = Math.Max(next, x + strip.Width);
        }
        // Trims the sheet to the lowest strip, as columns seldom fill up exactly.
        height = places.Zip(strips, static (place, strip) => place.Y + strip.Height).Max();
        using var sheet = SKSurface.Create(new SKImageInfo(next, height));
        sheet.Canvas.Clear(Card);
        for (var i = 0; i < strips.Length; i++)
            sheet.Canvas.DrawImage(strips[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
        using var whole = sheet.Snapshot();
        using var png = whole.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
        Console.WriteLine($"{path}: {strips.Length} states, {whole.Width} × {whole.Height}");
    }

    private SKImage Print((string State, int Layer, float Seconds) row)
    {
        var area = Around(row);
        camera.Transform.Position = new(area.Center, 0);
        // Anything larger than the stage is cut to it, because the picture is taken out of the
        // stage's middle, where the camera has centred the area.
        var (width, height) = ((int)MathF.Min(area.Width * Scale, Width), (int)MathF.Min(area.Height * Scale, Height));
        // Half-size silhouettes take half the room, hence one and a half times the moments: 4
        // moments 100 wide need 102 * 4 * 3 / 2 + 2 = 614 pixels.
        using var strip = SKSurface.Create(new SKImageInfo((width + Gap) * Moments * 3 / 2 + Gap, height + Label));
        using var font = new SKFont(Face, Label * 0.7f);
        using var ink = new SKPaint { Color = Ink, IsAntialias = true };
        strip.Canvas.Clear(Card);
        var layer = row.Layer > 0 ? $"{animator!.GetLayerName(row.Layer)}: " : "";
        strip.Canvas.DrawText($"{layer}{row.State}  {row.Seconds:0.##} s", 6, Label * 0.75f, SKTextAlign.Left, font, ink);
        var x = 0f;
        // Goes through the moments twice, first in colour, then in black. Materials and pose must
        // both be set before the stage is drawn.
        for (var i = 0; i < 2 * Moments; i++)
        {
            var isBlack = i >= Moments;
            Blacken(isBlack);
            animator?.Hold(row.State, row.Layer, MomentOf(row, i % Moments));
            View.Draw(stage);
            using var picture = stage.Snapshot(SKRectI.Create((Width - width) / 2, (Height - height) / 2, width, height));
            var size = isBlack ? 0.5f : 1;
            // Silhouettes are moved down by the height they lack, so that they stand on the same
            // bottom line as the large pictures.
            strip.Canvas.DrawImage(
                picture, SKRect.Create(x, Label + height * (1 - size), width * size, height * size),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            x += (width + Gap) * size;
        }
        return strip.Snapshot();
    }

    /// <summary>What the template does is left out; only what shows and poses it comes on, and what the clips move.</summary>
    private static SceneObject OnlyPictures(SceneObject template)
    {
        // Works on the object it is given, not on a copy, and returns that same one.
        foreach (var part in template.GetAllInChildren<Component>(inactiveToo: true))
            if (part is not (Renderer or Animator or Pin or Collider))
                part.SceneObject.Components.Remove(part);
        return template;
    }

    private IEnumerable<(string State, int Layer, float Seconds)> Rows()
    {
        // Without a script there is nothing to pose, so a single row stands for the figure.
        if (animator?.Script is not { } script)
            return [("as it is", 0, 0)];
        var rows = script.Layers.SelectMany((layer, index) => layer.States.Select(state => (state.Name, index, state.Seconds))).ToList();
        // Names are compared across all layers, and a state found in two layers gets a row for
        // each.
        var names = rows.Select(static row => row.Name).Distinct();
        if (States.Except(names).FirstOrDefault() is { } wrong)
            throw new FormatException($"{subject.Name} has no state {wrong}, only {string.Join(", ", names)}.");
        return rows.Where(row => States.Length == 0 || States.Contains(row.Name));
    }

    /// <summary>
    /// Spreads the moments over the state and stops just short of its end: 4 moments of a 1 s state
    /// fall at 0, 0.333, 0.666 and 0.999. With one moment, Max prevents a division by zero and
    /// leaves 0.
    /// </summary>
    private float MomentOf((string State, int Layer, float Seconds) row, int moment) =>
        row.Seconds * moment / MathF.Max(1, Moments - 1) * 0.999f;

    /// <summary>
    /// One frame around the figure at all its moments, so that the pictures in a row share size and
    /// position and movement stays visible between them.
    /// </summary>
    private Rect Around((string State, int Layer, float Seconds) row)
    {
        // Starts inside out, so the first bounds replace both corners. If nothing with a width
        // turns up, least stays above most and a small box around the origin is returned.
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var moment = 0; moment < Moments; moment++)
        {
            animator?.Hold(row.State, row.Layer, MomentOf(row, moment));
            foreach (var renderer in subject.GetAllInChildren<Renderer>())
            {
                var bounds = renderer.Bounds;
                if (bounds.Width <= 0)
                    continue;
                least = Vector2.Min(least, new(bounds.MinX, bounds.MinY));
                most = Vector2.Max(most, new(bounds.MaxX, bounds.MaxY));
            }
        }
        return least.X > most.X ? new Rect(-Margin, -Margin, Margin, Margin) : new Rect(least.X, least.Y, most.X, most.Y).Grown(Margin);
    }

    private void Blacken(bool isBlack)
    {
        scenery?.Active = !isBlack;
        // The light colour equals Card, so silhouettes stand on the sheet's own background.
        camera.Background = Color.Hex(isBlack ? "#f6ead2" : "#e6c79c");
        foreach (var renderer in subject.GetAllInChildren<Renderer>())
        {
            // TryAdd keeps the first entry, so a later call can't overwrite it with the silhouette
            // material.
            materials.TryAdd(renderer, renderer.Material);
            renderer.Material = isBlack ? Material.Silhouette : materials[renderer];
        }
    }
}
