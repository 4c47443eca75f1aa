using System.Numerics;

namespace Stage;

/// <summary>
/// Shows a drawing made of jointed parts. The nearest <see cref="Animator"/> on its object or above poses it; how, is written in
/// <see cref="Clip"/>s. The drawing's own 0, 0 stands where the object stands.
/// </summary>
public sealed partial class Puppet : Renderer
{
    // Arms swing out beyond the parts that they hang between, and shadows fall beyond them.
    private const float LimbReach = 50;


    /// <summary>How dark the shadows are that its parts throw.</summary>
    public float Shadow = 1;

    /// <summary>
    /// Turning transparent as a whole costs a picture of its own in every frame: too much for a crowd. Otherwise its parts show through
    /// one another.
    /// </summary>
    public bool FadesAsWhole = true;

    [Authored]
    private Cutout cutout = Cutout.Empty;

    [Authored]
    private Selection selection = Selection.None;

    private List<PartCollider>? colliders;
    private Joint[] joints = [];
    private Rect bounds;

    public Puppet() { }

    /// <param name="only">
    /// Parts to show, hidden ones too, with what hangs on them; another puppet on the object may show the rest at another depth.
    /// </param>
    /// <param name="without">Parts to leave out.</param>
    public Puppet(string path, string only = Cutout.Whole, string without = "")
    {
        cutout = Cutout.Load(path);
        cutout.Announce();
        selection = new(
            [.. cutout.Snippets.Select(snippet => cutout.Hangs(snippet.Part, only) && !cutout.Hangs(snippet.Part, without))],
            [.. cutout.Parts.Select(part => only.Split(' ').Contains(part.Name))]);
    }

    public Puppet(Drawing drawing) => Show(drawing);

    internal Cutout Cutout => cutout;

    /// <summary>From where a part is at rest to where it is now.</summary>
    internal Matrix3x2? PlaceOf(string part) => cutout.Find(part) is >= 0 and var index ? joints[index].Place : null;

    /// <summary>Those that have the shape of one of its parts.</summary>
    internal List<PartCollider> Colliders => colliders ??= ListPool<PartCollider>.Rent();

    protected internal override Rect LocalBounds
    {
        get
        {
            CatchUp();
            return bounds;
        }
    }

    /// <summary>Becomes another drawing, also in play.</summary>
    public void Show(Drawing drawing)
    {
        cutout = Cutout.Of(drawing);
        cutout.Announce();
        selection = new([.. cutout.Snippets.Select(static _ => true)], new bool[cutout.Parts.Count]);
        if (!IsOn)
            return;
        WhenDisabled();
        WhenEnabled();
    }

    protected internal override void Draw(Batch batch, in Matrix3x2 placement)
    {
        var opacity = Material.Tint == Tint.Cover ? 1 : Color.A;
        if (opacity <= 0)
            return;

        var fades = FadesAsWhole && opacity < 1;
        if (fades)
            batch.BeginLayer(Around(LocalBounds.Grown(LimbReach), placement), Color.A);

        // A flash or a silhouette would take another call for each part, if their shadows lay between.
        var color = fades ? Color with { A = 1 } : Color;
        var shadowsBetween = Material.Tint == Tint.Multiply;
        if (!Material.ThrowsShadow || Shadow <= 0)
            Draw(batch, placement, color, picture: true, shadow: false);
        else if (shadowsBetween)
            Draw(batch, placement, color, picture: true, shadow: true);
        else
        {
            Draw(batch, placement, color, picture: false, shadow: true);
            Draw(batch, placement, color, picture: true, shadow: false);
        }
        if (fades)
            batch.End();
    }

    private void Draw(Batch batch, in Matrix3x2 placement, Color color, bool picture, bool shadow)
    {
        var snippets = cutout.Snippets;
        for (var i = 0; i < snippets.Count; i++)
        {
            var snippet = snippets[i];
            if (!selection.Shows[i] || !joints[snippet.Part].IsVisible)
                continue;
            var darkness = shadow && snippet.ThrowsShadow ? Shadow : 0;
            var material = picture ? Material : Material.Normal;
            if (snippet.Limb is { } limb)
            {
                if (joints[limb.From].IsAway || joints[limb.To].IsAway)
                    continue;
                var (from, to) = (joints[limb.From].Place * placement, joints[limb.To].Place * placement);
                limb.Draw(batch, from, to, color, material, darkness, picture);
                continue;
            }
            var place = joints[snippet.Part].Place * placement;
            place.Translation = Vector2.Transform(snippet.Sprite!.Origin, place);
            if (darkness > 0)
                batch.DrawShadow(snippet.Sprite, place, darkness, material);
            if (picture)
                batch.Draw(snippet.Sprite, place, color, material);
        }
    }

    /// <summary>Adds points around all that is seen of a part and of what hangs on it.</summary>
    internal void Trace(string part, List<Vector2> points)
    {
        if (!IsOn)
            return;
        CatchUp();
        if (cutout.Find(part) is not (>= 0 and var above))
        {
            Log.Once(LogLevel.Error, $"{cutout.Name} has no {part} to touch, only {cutout.Names}", this);
            return;
        }
        foreach (var snippet in cutout.Snippets)
        {
            if (!joints[snippet.Part].IsVisible || !cutout.Hangs(snippet.Part, above))
                continue;
            if (snippet.Limb is null)
                foreach (var corner in snippet.Hull.Value)
                    points.Add(Vector2.Transform(corner, joints[snippet.Part].Place));
            else if (!joints[snippet.Limb.From].IsAway && !joints[snippet.Limb.To].IsAway)
                snippet.Limb.Trace(points, joints[snippet.Limb.From].Place, joints[snippet.Limb.To].Place);
        }
    }

    /// <summary>From the stances of the parts to their places.</summary>
    private void Compose()
    {
        var parts = cutout.Parts;
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            ref readonly var stance = ref joints[i].Shown;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(stance.Turn));
            var lean = MathF.Tan(float.DegreesToRadians(stance.Lean));
            var place = new Matrix3x2(
                stance.Scale.X * cos, stance.Scale.X * sin,
                -stance.Scale.Y * (sin + lean * cos), stance.Scale.Y * (cos - lean * sin),
                0, 0);
            place.Translation = part.Joint + stance.Move - Vector2.Transform(part.Joint, place);
            foreach (var (choice, seat) in part.Seats)
                if (IsChosen(parts[choice]))
                    place *= seat;
            if (part.Parent >= 0)
                place *= joints[part.Parent].Place;
            if (stance.Grip > 0)
                place.Translation += (stance.Goal - Vector2.Transform(part.Joint, place)) * stance.Grip;
            joints[i].Place = place;
            var isChosen = IsChosen(part);
            joints[i].IsVisible = isChosen && (part.Parent < 0 || joints[part.Parent].IsVisible)
                && (stance.Sight == Sight.AsDrawn ? !part.IsHidden || selection.Calls[i] : stance.Sight == Sight.Shown);
            if (isChosen && part.Choice > 0)
                joints[part.Parent].IsAway = part.IsEmpty;
        }
        bounds = FindBounds();
        foreach (var collider in Colliders)
            collider.Follow();
    }

    private bool IsChosen(Part part) => part.Choice == 0
        || part.Choice == (joints[part.Parent].Shown.Choice is > 0 and var choice ? choice : cutout.Parts[part.Parent].RestingChoice);

    private Rect FindBounds()
    {
        Rect? all = null;
        foreach (var snippet in cutout.Snippets)
        {
            if (snippet.Sprite is not { } sprite || !joints[snippet.Part].IsVisible)
                continue;
            var area = Around(sprite.Bounds.Moved(sprite.Origin), joints[snippet.Part].Place);
            all = all?.Union(area) ?? area;
        }
        return all ?? default;
    }

    /// <summary>What it shows of its drawing. Copies share it.</summary>
    private sealed class Selection(bool[] shows, bool[] calls) : Asset
    {
        public static readonly Selection None = new([], []);

        public bool[] Shows => shows;

        /// <summary>Parts that the drawing hides, but that were asked for by name.</summary>
        public bool[] Calls => calls;
    }
}
