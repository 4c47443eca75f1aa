using System.Numerics;
using SkiaSharp;
using Stage;

namespace Tools;

/// <summary>One row for each state of a template: some of its moments as they look in play, then as small black silhouettes.</summary>
internal sealed class ContactSheet
{
    private const int Width = 1280, Height = 720, Margin = 24, Label = 22;

    private static readonly SKColor Card = new(0xf6, 0xea, 0xd2), Ink = new(0x20, 0x30, 0x3f);

    private readonly SKSurface stage = SKSurface.Create(new SKImageInfo(Width, Height));
    private readonly SceneObject subject;
    private readonly SceneObject? scenery;
    private readonly Animator? animator;
    private readonly Camera camera = new() { Background = Color.Hex("#e6c79c") };

    public ContactSheet(SceneObject template, SceneObject? scenery)
    {
        View.SortingLayers = ["Background", "Default", "Enemies", "Player", "Map", "Projectiles", "Effects", "Foreground", "UI", "Loader", "Top"];
        this.scenery = scenery is null ? null : World.Add(OnlyPictures(scenery));
        subject = World.Add(OnlyPictures(template));
        animator = subject.GetInChildren<Animator>();
        World.Add(new SceneObject("Camera") { camera });
    }

    public required int Moments { get; init; }

    public required string[] States { get; init; }

    /// <summary>Pixels for a unit; in play there is one on the smallest screen.</summary>
    public float Scale { get; init; } = 1;

    public void Save(string path)
    {
        var rows = Rows().ToArray();
        if (rows.Length == 0)
            throw new InvalidOperationException($"{subject} has none of these states.");
        var area = Around(rows);
        camera.Transform.Position = new(area.Center, 0);
        camera.OrthographicSize = Height / 2f / Scale;
        Atlas.Fit(Height * Scale);
        var (width, height) = ((int)MathF.Min(area.Width * Scale, Width), (int)MathF.Min(area.Height * Scale, Height));
        using var sheet = SKSurface.Create(new SKImageInfo(width * Moments * 3 / 2, (height + Label) * rows.Length));
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Interface/Fonts/Fraunces-SemiBold.ttf"));
        using var font = new SKFont(face, Label * 0.7f);
        using var ink = new SKPaint { Color = Ink, IsAntialias = true };
        sheet.Canvas.Clear(Card);

        for (var black = 0; black < 2; black++)
        {
            for (var row = 0; row < rows.Length; row++)
            {
                var top = row * (height + Label);
                if (black == 0)
                    sheet.Canvas.DrawText($"{rows[row].State}  {rows[row].Seconds:0.##} s", 6, top + Label * 0.75f, SKTextAlign.Left, font, ink);
                for (var moment = 0; moment < Moments; moment++)
                {
                    Show(rows[row], moment);
                    View.Draw(stage);
                    using var picture = stage.Snapshot(SKRectI.Create((Width - width) / 2, (Height - height) / 2, width, height));
                    var place = black == 0
                        ? SKRect.Create(moment * width, top + Label, width - 2, height)
                        : SKRect.Create(Moments * width + moment * width / 2, top + Label + height / 4, width / 2, height / 2);
                    sheet.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                }
            }
            Blacken();
        }
        using var whole = sheet.Snapshot();
        using var png = whole.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
        Console.WriteLine($"{path}: {rows.Length} states, {whole.Width} × {whole.Height}");
    }

    /// <summary>What the template does is left out; only what shows and poses it comes on.</summary>
    private static SceneObject OnlyPictures(SceneObject template)
    {
        foreach (var part in template.GetAllInChildren<Component>(inactiveToo: true))
            if (part is not (Renderer or Animator))
                part.SceneObject.Components.Remove(part);
        return template;
    }

    private IEnumerable<(string State, int Layer, float Seconds)> Rows()
    {
        if (animator?.Script is not { } script)
            return [("as it is", 0, 0)];
        return script.Layers.SelectMany((layer, index) => layer.States.Select(state => (state.Name, index, state.Seconds)))
            .Where(row => States.Length == 0 || States.Contains(row.Name));
    }

    private void Show((string State, int Layer, float Seconds) row, int moment) =>
        animator?.Hold(row.State, row.Layer, row.Seconds * moment / MathF.Max(1, Moments - 1) * 0.999f);

    private Rect Around((string State, int Layer, float Seconds)[] rows)
    {
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var row in rows)
            for (var moment = 0; moment < Moments; moment++)
            {
                Show(row, moment);
                foreach (var renderer in subject.GetAllInChildren<Renderer>())
                {
                    least = Vector2.Min(least, new(renderer.Bounds.MinX, renderer.Bounds.MinY));
                    most = Vector2.Max(most, new(renderer.Bounds.MaxX, renderer.Bounds.MaxY));
                }
            }
        return new Rect(least.X, least.Y, most.X, most.Y).Grown(Margin);
    }

    private void Blacken()
    {
        if (scenery is not null)
            scenery.Active = false;
        camera.Background = Color.Hex("#f6ead2");
        foreach (var renderer in subject.GetAllInChildren<Renderer>())
            renderer.Material = Material.Silhouette;
    }
}
