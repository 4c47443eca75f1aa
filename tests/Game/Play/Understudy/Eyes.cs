/*
 * Sorts what the colliders around the players mean to a test player into threats, targets and
 * solids, anew at every third call of Watch. Watch calls Look, which empties the lists and hands
 * each collider in view to Notice. Notice carries a collider's sighting over from the look before,
 * so that its speed and curve can be worked out from successive places, and has Slice cut threats
 * into strips. Between looks the lists keep what the last one found. Blame stands apart and
 * searches the colliders afresh whenever it is called.
 */
namespace Game.Tests;

/// <summary>What the test players see: all that hurts, all that is pink, all that can be shot, and what there is to stand on.</summary>
public sealed class Eyes(Hints hints)
{
    /// <summary>They look twenty times a second, and foresee every other frame of nearly a second.</summary>
    public const int FramesBetweenLooks = 3, FramesAhead = 54, Stride = 2;

    private const float Sight = 1500;
    private const float SliceWidth = 50;
    private const int MostSlices = 24;

    /// <summary>
    /// The two change places at every look. A collider that went unnoticed at the last look has
    /// lost its history and starts again with a new sighting.
    /// </summary>
    private Dictionary<Collider, Sighting> seen = [], seenBefore = [];
    private int frames;

    /// <summary>What hurts or is pink, and the blows that are announced.</summary>
    public List<Sighting> Threats { get; } = [];

    /// <summary>
    /// Each of these has a Collider and a Receiver, which Goal relies on without asking.
    /// </summary>
    public List<Sighting> Targets { get; } = [];

    /// <summary>Floors, walls and ceilings.</summary>
    public List<Sighting> Solids { get; } = [];

    /// <summary>
    /// Searched for only at every tenth look, so it may be gone by the time it is read; Terrain
    /// asks IsAlive first.
    /// </summary>
    public LevelPit? Pit { get; private set; }

    /// <summary>They looked in this very frame.</summary>
    public bool AreFresh { get; private set; }

    public static float Distance(Rect a, Rect b)
    {
        var x = MathF.Max(0, MathF.Max(a.MinX - b.MaxX, b.MinX - a.MaxX));
        var y = MathF.Max(0, MathF.Max(a.MinY - b.MaxY, b.MinY - a.MaxY));
        // Without a gap on one axis the sum is just the other gap, or 0 if the boxes overlap; gaps
        // of 3 and 4 give 5.
        return x == 0 || y == 0 ? x + y : MathF.Sqrt(x * x + y * y);
    }

    public static float Distance(Rect box, Vector2 point) => Distance(box, Rect.Around(point, default));

    /// <summary>Without the name of the level, which every actor's class carries.</summary>
    public static string NameOf(Component thing) =>
        thing.Name.Replace("(Clone)", "").Split("Level", 2) is var words && words[^1] != "" ? words[^1] : thing.Name;

    /// <summary>Once before each frame in which the game runs.</summary>
    public void Watch()
    {
        // The count goes up after the test, so the first call looks, then the fourth and the
        // seventh.
        AreFresh = frames++ % FramesBetweenLooks == 0;
        if (AreFresh)
            Look();
    }

    /// <summary>The name of what hurts nearest to there, and what it is doing.</summary>
    public string Blame(Rect victim)
    {
        var culprit = Queries.Colliders.ToArray().Where(collider => collider.PieceCount > 0 && hints.Hurts(collider))
            .MinBy(collider => Slice(collider).Min(slice => Distance(slice, victim)));
        var name = culprit is null ? "something unseen" : NameOf(culprit);
        return culprit?.Transform.FindAbove<AbstractLevelEntity>()?.animator is { } animator ? $"{name} in {animator.StateName()}" : name;
    }

    /// <summary>In upright strips, or a slanted beam would seem to fill the whole stage.</summary>
    private static Rect[] Slice(Collider collider)
    {
        var box = collider.Bounds;
        // Anything under 150 in width or height, or a box that lies level, is described well
        // enough by its bounds.
        if (MathF.Min(box.Width, box.Height) < 3 * SliceWidth || (collider is BoxCollider && collider.Transform.Right.Y == 0))
            return [box];
        // A width of 400 gives 8 strips; one of 2000 is held to 24, each about 83 wide.
        var count = Math.Min(MostSlices, (int)(box.Width / SliceWidth));
        var slices = new Rect[count];
        for (var i = 0; i < count; i++)
        {
            var (left, right) = (box.MinX + box.Width * i / count, box.MinX + box.Width * (i + 1) / count);
            // Inside out at first, so that the first edge to touch the strip sets both ends.
            var (low, high) = (box.MaxY, box.MinY);
            for (var index = 0; index < collider.PieceCount; index++)
            {
                var piece = collider.Piece(index);
                // A piece with a single point is joined to itself, so a circle passes as an edge
                // without length.
                for (var corner = 0; corner < piece.Points.Length; corner++)
                    Span(piece.Points[corner], piece.Points[(corner + 1) % piece.Points.Length], piece.Radius);
            }
            slices[i] = new(left, MathF.Min(low, high), right, high);

            void Span(Vector2 a, Vector2 b, float radius)
            {
                var beside = MathF.Max(0, MathF.Max(left - MathF.Max(a.X, b.X), MathF.Min(a.X, b.X) - right));
                if (beside > radius)
                    return;
                // The rounding reaches less high the further the strip lies beside the edge:
                // radius 50 at 30 beside leaves 40.
                var bulge = MathF.Sqrt(radius * radius - beside * beside);
                // An upright edge has no slope to follow, and HeightAt would divide by zero.
                var (one, other) = a.X == b.X ? (a.Y, b.Y) : (HeightAt(left), HeightAt(right));
                (low, high) = (MathF.Min(low, MathF.Min(one, other) - bulge), MathF.Max(high, MathF.Max(one, other) + bulge));

                float HeightAt(float x) => float.Lerp(a.Y, b.Y, Math.Clamp((x - a.X) / (b.X - a.X), 0, 1));
            }
        }
        return slices;
    }

    private void Look()
    {
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        Threats.Clear();
        Targets.Clear();
        Solids.Clear();
        if (frames % (10 * FramesBetweenLooks) == 1)
            Pit = World.Find<LevelPit>();

        var view = Rect.Around(PlayerManager.Center, new(2 * Sight));
        foreach (var collider in Queries.Colliders)
            if (collider.SceneObject.Tag is not (nameof(Tags.Player) or nameof(Tags.PlayerProjectile) or nameof(Tags.Parry))
                && collider.Bounds.Overlaps(view) && collider.PieceCount > 0)
                Notice(collider);
        // These have no collider and are never followed, so they stay where they were announced
        // and are made anew at each look.
        foreach (var place in hints.Announced())
            Threats.Add(new(null, place) { Hurts = true });
    }

    private void Notice(Collider collider)
    {
        var thing = collider.SceneObject;
        var (hurts, pink, receiver) = (hints.Hurts(collider), Hazards.Pink(thing), Hazards.Receiver(thing));
        var isSolid = (Layers)thing.Layer is Layers.Bounds_Ground or Layers.Bounds_Walls or Layers.Bounds_Ceiling;
        if (!hurts && pink is null && receiver is null && !isSolid)
            return;

        // A new sighting starts at the collider's present position, so its first look yields no
        // speed, the second a speed, and only the third a pull or a turn.
        var sighting = seen[collider] = seenBefore.GetValueOrDefault(collider) ?? new(collider, collider.Bounds);
        sighting.Follow(FramesBetweenLooks * Clock.Delta, Level.Current!.Ground, hints.PathOf(collider));
        (sighting.Hurts, sighting.Pink, sighting.Receiver) = (hurts, pink, receiver);
        sighting.Tempts = pink is not null && hints.Tempts(pink);
        if (hurts || pink is not null)
        {
            // DistanceAt measures against these strips, so they have to be cut again at each look
            // as the thing moves.
            sighting.Slices = Slice(collider);
            Threats.Add(sighting);
        }
        if (receiver is not null)
            Targets.Add(sighting);
        if (isSolid)
            Solids.Add(sighting);
    }
}
