/*
 * Covers the screen with three paper rings around one hole. Draw turns Opening into the radius of
 * the hole, and StarOnScreen finds the point it is centred on. A Sheet fixes its points on the
 * strip of paper once, in the constructor, and computes their places on the screen anew at each
 * drawing. At 0 a single plain sheet takes the place of the rings, and from 2 on nothing is drawn.
 */
namespace Game;

/// <summary>
/// The shutter before the stage: three sheets of paper with a round hole that closes on the players, waits a moment and snaps shut.
/// </summary>
public sealed class Iris : Renderer
{
    private const float Peephole = 120;
    private const float SheetWidth = 22;
    private const float DegreesPerOpening = 40;

    /// <summary>
    /// Later sheets lie on top and have wider holes, so the rims of the earlier ones show inside
    /// them. The last one also covers the screen when shut.
    /// </summary>
    private readonly Sheet[] sheets = [new("edge-1", 11), new("edge-2", 12), new("edge-3", 13, isDark: true)];

    /// <summary>0 is shut, 1 shows only the players, 2 everything.</summary>
    [Fresh] public float Opening;

    protected override Rect LocalBounds => Rect.Around(default, Screen);

    private Vector2 Screen => ((RectTransform)Transform).Rect.Size;

    protected override void Draw(Batch batch, in Matrix3x2 placement)
    {
        if (Opening <= 0)
            sheets[^1].Cover(batch, placement, Screen, Color);
        else if (Opening < 2)
        {
            var eye = StarOnScreen();
            // It starts at -66, so that even the third sheet, 44 wider, is closed at first; at 0.5
            // the holes are 27, 49 and 71. Both halves meet at 120. The second ends beyond the
            // corner farthest from the eye, with a twentieth to spare.
            var hole = Opening < 1
                ? float.Lerp(-3 * SheetWidth, Peephole, Opening)
                : float.Lerp(Peephole, (Screen / 2 + Vector2.Abs(eye)).Length() * 1.05f, Opening - 1);
            var centre = Matrix3x2.CreateTranslation(eye) * placement;
            // The first sheet turns one way, the middle one rests and the last turns the other
            // way: -40, 0 and 40 degrees at Opening 1.
            for (var i = 0; i < sheets.Length; i++)
                sheets[i].Draw(batch, centre, hole + i * SheetWidth, (i - 1) * Opening * DegreesPerOpening);
        }
    }

    private Vector2 StarOnScreen()
    {
        var star = PlayerManager.Count > 0 ? PlayerManager.Center : Limelight.Current?.Transform.Position.AsVector2();
        if (star is not { } point || Camera.Main is not { } camera)
            return default;
        var (middle, top) = (new Vector2(Window.Width, Window.Height) / 2, new Vector2(Window.Width / 2f, Window.Height));
        var center = camera.ScreenToWorld(middle);
        // Canvas units per world unit, from half the height of each: 540 over 5 makes 108.
        var scale = Screen.Y / 2 / (camera.ScreenToWorld(top).Y - center.Y);
        var place = (point - center.AsVector2()) * scale;
        // The edge is at 0.5, so the eye keeps at least a tenth of the screen away from it.
        return Vector2.Clamp(place, -Screen * 0.4f, Screen * 0.4f);
    }

    /// <summary>A strip of paper bent into a ring.</summary>
    private sealed class Sheet
    {
        /// <summary>
        /// A row has one point more than there are cuts, because the two ends of the strip meet in
        /// one place.
        /// </summary>
        private const int Cuts = 40, Row = Cuts + 1, Ring = 6 * Cuts;
        private const float HalfLength = 280, HalfWidth = 23, Reach = 1600;

        private static readonly ushort[] triangles =
            [.. Enumerable.Range(0, 2 * Cuts).SelectMany(static i => Square(i / Cuts * Row + i % Cuts))];

        // One speck of the strip, for all that must be plain.
        private static readonly Vector2[] speck = new Vector2[2 * Row];

        private readonly Sprite strip;
        // Nobody cuts a perfect circle.
        private readonly Vector2[] directions = new Vector2[Cuts];
        private readonly Vector2[] from = new Vector2[3 * Row];
        private readonly Vector2[] to = new Vector2[4 * Row];

        /// <param name="isDark">No light falls on its grain.</param>
        public Sheet(string piece, int seed, bool isDark = false)
        {
            strip = new("Services/Loading/Art/iris.svg", piece, paper: !isDark);
            var hand = new Random(seed);
            // A point strays by at most 0.6 of its 9 degrees, so the points keep their order
            // around the ring.
            for (var i = 0; i < Cuts; i++)
                directions[i] = MathUtils.AngleToDirection((i + hand.NextSingle() * 0.6f) * 360 / Cuts) * (1 + hand.NextSingle() * 0.025f);
            ReadOnlySpan<float> heights = [HalfWidth + Batch.ShadowMargin, HalfWidth, -HalfWidth];
            for (var i = 0; i < from.Length; i++)
                from[i] = new(float.Lerp(-HalfLength, HalfLength, i % Row / (float)Cuts), heights[i / Row]);
        }

        public void Draw(Batch batch, in Matrix3x2 placement, float hole, float angle)
        {
            var turned = Matrix3x2.CreateRotation(angle * MathF.PI / 180) * placement;
            ReadOnlySpan<float> radii = [hole - Batch.ShadowMargin, hole, hole + 2 * HalfWidth, Reach];
            // The last column wraps to direction 0 and closes the ring. Without the Max, a
            // negative radius would turn the ring inside out.
            for (var i = 0; i < to.Length; i++)
                to[i] = Vector2.Transform(directions[i % Row % Cuts] * MathF.Max(0, radii[i / Row]), turned);

            // Four rows of points serve three drawings: rows 0 to 2 the shadow, 1 and 2 the strip,
            // 2 and 3 the plain paper out to Reach.
            batch.DrawShadow(strip, from, to.AsSpan(0, 3 * Row), triangles);
            batch.Draw(strip, from.AsSpan(Row), to.AsSpan(Row, 2 * Row), triangles.AsSpan(0, Ring), Color.White);
            batch.Draw(strip, speck, to.AsSpan(2 * Row), triangles.AsSpan(0, Ring), Color.White);
        }

        public void Cover(Batch batch, in Matrix3x2 placement, Vector2 screen, Color color)
        {
            var corner = screen / 2 + Vector2.One;
            Span<Vector2> corners = [-corner, new(corner.X, -corner.Y), new(-corner.X, corner.Y), corner];
            foreach (ref var place in corners)
                place = Vector2.Transform(place, placement);
            batch.Draw(strip, speck.AsSpan(0, 4), corners, [0, 1, 2, 1, 3, 2], color);
        }

        private static ushort[] Square(int first) => Array.ConvertAll([0, 1, Row, 1, Row + 1, Row], corner => (ushort)(first + corner));
    }
}
