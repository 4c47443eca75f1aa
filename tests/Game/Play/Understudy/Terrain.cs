/*
 * Builds a map of straight ledges from the solids that the eyes saw, and works out the cheapest
 * way over them. Survey must come first, as it sets Up and refills the lists; FindWaysTo then
 * gives each ledge an exit and a remaining cost, working backwards from the goal through Link.
 * WayFrom reads those results for whoever stands on a ledge or on none. Survey takes the feet as
 * they are in the world, while the places given to the other two must already be flipped.
 */
namespace Game.Tests;

/// <summary>
/// Floors, walls, ceilings and the pit around one player on foot, and the way over them to a place. With gravity reversed all of it is
/// turned upside down, so that heights always count away from the floor.
/// </summary>
internal sealed class Terrain
{
    private const float HighestJump = 270, LongestLeap = 600, HighestReach = 340;
    /// <summary>
    /// Effort is the fixed cost of a jump or drop; Hopeless lifts ledges without a known way above
    /// those that have one nearby.
    /// </summary>
    private const float Effort = 40, Hopeless = 3000;

    private Vector2 goal;

    public List<Ledge> Ledges { get; } = [];

    public List<(Rect Box, Vector2 Speed)> Walls { get; } = [];

    public List<Rect> Ceilings { get; } = [];

    public float PitLine { get; private set; }

    /// <summary>1, or -1 with the feet on the ceiling.</summary>
    public int Up { get; private set; } = 1;

    public Vector2 Flip(Vector2 point) => new(point.X, point.Y * Up);

    /// <summary>
    /// Negating swaps the lower and upper edge: heights from 10 to 40 become -40 to -10.
    /// </summary>
    public Rect Flip(Rect box) => Up > 0 ? box : new(box.MinX, -box.MaxY, box.MaxX, -box.MinY);

    public void Survey(Eyes eyes, Vector2 feet, int up)
    {
        const float BelowAllFloors = 600;
        // Must be set before anything below calls Flip.
        Up = up;
        Ledges.Clear();
        Walls.Clear();
        Ceilings.Clear();
        // With gravity reversed the ceiling layer is the floor, and the ground layer falls through
        // to the ceilings.
        var (floors, around) = (up > 0 ? Layers.Bounds_Ground : Layers.Bounds_Ceiling, Rect.Around(feet, new(2400, 2000)));
        foreach (var solid in eyes.Solids)
        {
            if (!solid.Box.Overlaps(around))
                continue;
            var layer = (Layers)solid.Collider!.SceneObject.Layer;
            if (layer == floors)
                AddTops(solid);
            else if (layer == Layers.Bounds_Walls)
                Walls.Add((Flip(solid.Box), Flip(solid.Speed)));
            else if (solid.Collider.Get<LevelPlatform>() is not { canFallThrough: true })
                Ceilings.Add(Flip(solid.Box));
        }
        // Without a living pit the line lies 600 below the lowest ledge or the feet; the feet also
        // keep Min from failing when there are no ledges. Upside down, the pit is mirrored about
        // the camera's height and then flipped: with the camera at 100 and the pit at -400 that is
        // -600, before the offset.
        PitLine = eyes.Pit is not { IsAlive: true } pit
            ? Ledges.Select(static ledge => ledge.Left.Y).Append(feet.Y * up).Min() - BelowAllFloors
            : up > 0 ? pit.transform.Position.Y + pit.ExtraOffset
            : pit.transform.Position.Y - 2 * Camera.Main!.Transform.Position.Y + pit.ExtraOffset;
    }

    /// <summary>Notes on every ledge where to leave it for that place, and how far it is from there.</summary>
    /// <param name="isFloor">To be stood on; otherwise a jump may reach it.</param>
    public void FindWaysTo(Vector2 place, bool isFloor)
    {
        goal = place;
        foreach (var ledge in Ledges)
        {
            var exit = ledge.Nearest(place.X);
            var (beside, above) = (MathF.Abs(place.X - exit.X), place.Y - exit.Y);
            var reaches = isFloor ? beside + MathF.Abs(above) < Goal.Near : beside < 200 && above is > -Goal.Near and < HighestReach;
            (ledge.Exit, ledge.IsSettled) = (exit, false);
            // A ledge that does not reach the place still gets a cost by distance, so there is a
            // direction to go even without a way: 400 off costs 3600.
            ledge.Rest = reaches ? beside + MathF.Abs(above) / 2 : Hopeless + 1.5f * Vector2.Distance(exit, place);
        }
        // Settles the cheapest ledge first. No link costs less than nothing, so a settled ledge
        // could not be improved later.
        while (Ledges.Where(static ledge => !ledge.IsSettled).MinBy(static ledge => ledge.Rest) is { } next)
        {
            next.IsSettled = true;
            foreach (var ledge in Ledges)
                if (!ledge.IsSettled)
                    Link(ledge, next);
        }
    }

    /// <summary>How far it is to that place.</summary>
    public float WayFrom(Ledge? ledge, Vector2 feet) =>
        ledge is null ? Hopeless + 1.5f * Vector2.Distance(feet, goal) : MathF.Abs(feet.X - ledge.Exit.X) + ledge.Rest;

    private static void Link(Ledge from, Ledge to)
    {
        const float PastTheEdge = 40;
        // Leaves as close as possible to where the next ledge is itself to be left.
        var exit = from.Nearest(to.Exit.X);
        if (!from.CanDrop && to.Nearest(exit.X) is var below && below.Y < exit.Y - 30 && exit.X > from.Left.X && exit.X < from.Right.X)
        {
            // There is no way through it, only over an end that has the other ledge beneath.
            if (to.Right.X > from.Right.X + PastTheEdge)
                Try(from.Right + new Vector2(PastTheEdge, 0));
            if (to.Left.X < from.Left.X - PastTheEdge)
                Try(from.Left - new Vector2(PastTheEdge, 0));
        }
        else
            Try(exit);

        void Try(Vector2 takeOff)
        {
            var landing = to.Nearest(takeOff.X);
            var (gap, rise) = (MathF.Abs(landing.X - takeOff.X), landing.Y - takeOff.Y);
            // With 100 left from the other ledge's exit, 50 to walk to it, a gap of 100 and a rise
            // of 50, this is 100 + 50 + 120 + 40 + 10 = 320. Steps under 20 in all need no jump
            // and cost no effort.
            var rest = to.Rest + MathF.Abs(landing.X - to.Exit.X) + 1.2f * gap
                + (gap + MathF.Abs(rise) < 20 ? 0 : Effort + MathF.Abs(rise) / 5);
            // The higher the jump, the shorter the leap: a rise of 200 allows a gap below 520, a
            // drop of 100 one below 640.
            if (rise < HighestJump && gap < LongestLeap - rise * 0.4f && rest < from.Rest)
                (from.Exit, from.Rest) = (takeOff, rest);
        }
    }

    private void AddTops(Sighting solid)
    {
        var collider = solid.Collider!;
        var canDrop = collider.Get<LevelPlatform>() is { canFallThrough: true };
        for (var index = 0; index < collider.PieceCount; index++)
        {
            var piece = collider.Piece(index);
            if (piece.Points.Length == 1)
            {
                // Only the middle of a round top counts as floor, level and as wide as the radius.
                var (crown, half) = (Flip(piece.Points[0]) + new Vector2(0, piece.Radius), new Vector2(piece.Radius / 2, 0));
                Ledges.Add(new(crown - half, crown + half, Flip(solid.Speed), canDrop));
                continue;
            }
            var middle = Vector2.Zero;
            foreach (var point in piece.Points)
                middle += Flip(point) / piece.Points.Length;
            // Two points make a single edge, which would otherwise be added twice.
            for (var i = 0; i < (piece.Points.Length == 2 ? 1 : piece.Points.Length); i++)
            {
                var (a, b) = (Flip(piece.Points[i]), Flip(piece.Points[(i + 1) % piece.Points.Length]));
                var (left, right) = a.X < b.X ? (a, b) : (b, a);
                // An edge is a top if its line passes above the middle of the piece. For an
                // upright edge the division is by zero, but the next test turns it down whatever
                // comes out.
                var isTop = piece.Points.Length == 2 || float.Lerp(left.Y, right.Y, (middle.X - left.X) / (right.X - left.X)) > middle.Y;
                // Steeper than two up for one along is not floor. This also keeps Left and Right
                // apart in X, which Nearest needs for its division.
                if (isTop && right.X - left.X > MathF.Abs(right.Y - left.Y) / 2)
                    Ledges.Add(new(left, right, Flip(solid.Speed), canDrop));
            }
        }
    }
}

/// <summary>A straight piece of floor.</summary>
internal sealed class Ledge(Vector2 left, Vector2 right, Vector2 speed, bool canDrop)
{
    public Vector2 Left => left;

    public Vector2 Right => right;

    public Vector2 Speed => speed;

    public bool CanDrop => canDrop;

    /// <summary>
    /// Where to leave this ledge for the goal; it may lie 40 past an end, so that the player walks
    /// off.
    /// </summary>
    public Vector2 Exit { get; set; }

    /// <summary>
    /// The cost from Exit onwards; the walk to Exit is not in it, and WayFrom and Link add it.
    /// </summary>
    public float Rest { get; set; }

    public bool IsSettled { get; set; }

    public Vector2 Nearest(float x) => Vector2.Lerp(left, right, Math.Clamp((x - left.X) / (right.X - left.X), 0, 1));

    /// <summary>Its height under a body of that half width after so many seconds; none beside it.</summary>
    public float? HeightAt(float x, float half, float seconds)
    {
        // Moves the body back instead of the ledge forward.
        x -= speed.X * seconds;
        if (x + half < left.X || x - half > right.X)
            return null;
        // On a slope the uphill side of the body touches first: on a ledge from (0, 0) to (100,
        // 50), a body at 50 with half width 10 stands at 30.
        return (left.Y == right.Y ? left.Y : Nearest(x + (right.Y > left.Y ? half : -half)).Y) + speed.Y * seconds;
    }
}
