using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Stage;

/// <summary>One part of a puppet, or one of the choices that a part has.</summary>
internal sealed record Part(string Name, int Parent, Vector2 Joint)
{
    public List<string> Choices { get; } = [];

    /// <summary>Which of its parent's choices it is, counted from 1; 0 for all others.</summary>
    public int Choice { get; init; }

    public int RestingChoice { get; set; }

    public bool IsHidden { get; init; }

    /// <summary>A choice without a picture, such as a hand that is away.</summary>
    public bool IsEmpty { get; set; } = true;

    /// <summary>Where it sits while some choice of another part is shown.</summary>
    public List<(int Choice, Matrix3x2 Place)> Seats { get; } = [];
}

/// <summary>What is drawn of a part in one go: a sprite, or a limb between two others.</summary>
internal sealed record Snippet(int Part, Sprite? Sprite, Limb? Limb, bool ThrowsShadow)
{
    /// <summary>The corners around its shapes, for colliders.</summary>
    public Lazy<Vector2[]> Hull { get; init; } = new([]);
}

/// <summary>
/// A puppet's drawing taken apart, once for all who show it. A part is a group with an id and "data-at", the joint about which it turns;
/// what hangs on it is drawn within. Of the groups in one with "data-swap" a single one shows, at rest the one that it names.
/// A choice may shift other parts, as a taller head does its hat: by the transform of an empty group in it with "data-seat" and the part's
/// name. A path with "data-limb" bends between the two parts named there; the path before it with "data-limb-ink" is its outline.
/// </summary>
internal sealed class Cutout : Asset
{
    /// <summary>The name by which clips call the whole puppet.</summary>
    public const string Whole = "all";

    public static readonly Cutout Empty = new(Drawing.Parse("<svg/>"));

    // Its sprites hold the drawing, so it is known for as long as one of them lies on a page.
    private static readonly ConditionalWeakTable<Drawing, Cutout> Known = [];

    private readonly List<Part> parts = [];
    private readonly List<Snippet> snippets = [];
    private readonly Dictionary<string, int> names = [];
    private readonly List<(int Index, Piece Path, Piece? Ink)> limbs = [];
    private readonly List<(int Choice, Piece Seat)> seats = [];

    private Cutout(Drawing drawing)
    {
        Name = drawing.Name;
        Take(drawing.Root, -1, 0);
        foreach (var snippet in snippets)
            for (var part = snippet.Part; part >= 0; part = parts[part].Parent)
                parts[part].IsEmpty = false;
        foreach (var (index, path, ink) in limbs)
            if (path["data-limb"]!.Split(' ') is [var from, var to] && Find(from) is >= 0 and var start && Find(to) is >= 0 and var end)
                snippets[index] = snippets[index] with { Limb = new Limb(path, ink) { From = start, To = end } };
            else
                Log.Error($"{Name} has a limb between {path["data-limb"]}, but only the parts {Names}");
        snippets.RemoveAll(static snippet => snippet.Sprite is null && snippet.Limb is null);
        foreach (var (choice, seat) in seats)
            if (Find(seat["data-seat"]!) is >= 0 and var sitter)
                parts[sitter].Seats.Add((choice, UpsideDown(seat.Placement)));
            else
                Log.Error($"{Name} has a seat for {seat["data-seat"]}, but only the parts {Names}");
    }

    public List<Part> Parts => parts;

    /// <summary>From back to front.</summary>
    public List<Snippet> Snippets => snippets;

    public string Names => string.Join(", ", names.Keys.Skip(1));

    public static Cutout Load(string path)
    {
        try
        {
            return Of(Drawing.Load(path));
        }
        catch (Exception fault)
        {
            Log.Once(LogLevel.Error, $"The puppet {path} can't be shown: {fault.Message}");
            return Of(Drawing.StandIn);
        }
    }

    public static Cutout Of(Drawing drawing) => Known.GetValue(drawing, static drawing => new(drawing));

    /// <summary>Another puppet is to show it. Its pictures may have left their pages since the last one did.</summary>
    public void Announce()
    {
        foreach (var snippet in snippets)
            if ((snippet.Sprite ?? snippet.Limb?.Strip) is { } sprite)
                Atlas.Announce(sprite);
    }

    public int Find(string part) => names.GetValueOrDefault(part, -1);

    /// <summary>Whether the part is one of those named, or hangs on one.</summary>
    public bool Hangs(int part, string names) => names.Split(' ').Any(name => Find(name) is >= 0 and var above && Hangs(part, above));

    public bool Hangs(int part, int above)
    {
        while (part > above)
            part = parts[part].Parent;
        return part == above;
    }

    private void Take(Piece piece, int parent, int choice)
    {
        var index = parts.Count;
        var joint = parent < 0 ? default : parts[parent].Joint;
        if (piece["data-at"] is { } at)
            if (Drawing.Numbers(at) is [var x, var y])
                joint = new(x, -y);
            else
                Log.Error($"{Name} has {piece.Id} at '{at}', which is no x and y");
        var part = new Part(parent < 0 ? Whole : piece.Id, parent, joint)
        {
            Choice = choice,
            IsHidden = choice == 0 && piece["display"] == "none",
        };
        parts.Add(part);
        if (choice == 0 && part.Name.Length > 0)
            names.TryAdd(part.Name, index);

        var run = new List<Piece>();
        Piece? ink = null;
        foreach (var child in piece.Children)
        {
            if (child.Kind is "defs" or "clipPath")
                continue;
            if (child["data-seat"] is not null)
            {
                seats.Add((index, child));
                continue;
            }
            var isChoice = piece["data-swap"] is not null && child.Id.Length > 0;
            if (child["data-limb-ink"] is null && child["data-limb"] is null && !isChoice && !HoldsParts(child))
            {
                run.Add(child);
                continue;
            }
            Cut(piece, run, index);
            if (child["data-limb-ink"] is not null)
                ink = child;
            else if (child["data-limb"] is not null)
            {
                TakeLimb(child, ink, index);
                ink = null;
            }
            else
            {
                if (isChoice)
                    part.Choices.Add(child.Id);
                Take(child, index, isChoice ? part.Choices.Count : 0);
            }
        }
        Cut(piece, run, index);
        if (piece["data-swap"] is { } resting && (part.RestingChoice = part.Choices.IndexOf(resting) + 1) == 0)
            Log.Error($"{Name} shows {piece.Id} at rest as {resting}, but has it only as {string.Join(", ", part.Choices)}");
    }

    private void TakeLimb(Piece path, Piece? ink, int parent)
    {
        if (path.Id.Length > 0)
            names.TryAdd(path.Id, parts.Count);
        limbs.Add((snippets.Count, path, ink));
        snippets.Add(new(parts.Count, null, null, path.Inherited("data-flat") is null));
        parts.Add(new(path.Id, parent, parts[parent].Joint));
    }

    /// <summary>What lies between two parts of a piece becomes one sprite.</summary>
    private void Cut(Piece piece, List<Piece> run, int part)
    {
        if (run.Count == 0)
            return;
        Piece[] kept = [.. run];
        run.Clear();
        bool IsElsewhere(Piece child) => child.Parent == piece && !kept.Contains(child);
        if (!piece.Bounds(IsElsewhere).IsEmpty)
            snippets.Add(new(part, new Sprite(piece, IsElsewhere), null, piece.Inherited("data-flat") is null)
            {
                Hull = new(() => HullOf(piece, IsElsewhere)),
            });
    }

    private static Vector2[] HullOf(Piece piece, Predicate<Piece> without)
    {
        var points = new List<SKPoint>();
        piece.Trace(points, without);
        var corners = new List<Vector2>();
        Hull.Wrap(points.ConvertAll(static point => new Vector2(point.X, -point.Y)), corners);
        return [.. corners];
    }

    /// <summary>Drawings count y downwards.</summary>
    private static Matrix3x2 UpsideDown(in SKMatrix matrix) =>
        new(matrix.ScaleX, -matrix.SkewY, -matrix.SkewX, matrix.ScaleY, matrix.TransX, -matrix.TransY);

    private static bool HoldsParts(Piece piece) =>
        piece["data-at"] is not null || piece["data-swap"] is not null || piece["data-limb"] is not null || piece.Children.Any(HoldsParts);
}
