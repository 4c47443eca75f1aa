using System.Numerics;

namespace Stage;

/// <summary>
/// Shows a text in its object's rectangle, or around the object if that has none. Tags change how parts of it look:
/// color=#rrggbb, size=30, font="Name", b, line-height=40, each up to its closing tag, and sprite=0 shows a small picture.
/// </summary>
public sealed class Text : Renderer
{
    private const float ShrinkingStep = 0.95f;

    private static readonly Sprite StandIn = new("stand-in", Sketch.StandIn);

    public string Value = "";

    /// <summary>Without one it is <see cref="Font.Standard"/>.</summary>
    public Font? Font;

    public float Size = 28;

    /// <summary>Which corner or side of the rectangle it keeps to.</summary>
    public Vector2 Align = Anchor.Center;

    /// <summary>Begins a new line where the rectangle ends.</summary>
    public bool Wraps;

    /// <summary>Becomes smaller until the rectangle holds it.</summary>
    public bool ShrinksToFit;

    public float SmallestSize = 12;

    public float LineSpacing = 1;

    /// <summary>How far the outline reaches around the letters.</summary>
    public float Outline;

    public Color OutlineColor = Color.Hex("#20303f");

    private readonly Typesetter typesetter = new();
    private Character[] characters = [];
    private (string Value, Font? Font, float Size) read;
    private (Rect Frame, Vector2 Align, bool Wraps, bool Shrinks, float Smallest, float Spacing, float Outline) placed;
    private Rect bounds;
    private Vector2 natural;
    private bool isRead, isPlaced;

    public Text()
    {
    }

    public Text(string value, float size = 28) => (Value, Size) = (value, size);

    /// <summary>What the tag sprite=n shows; set once by the game.</summary>
    public static Sprite[] Sprites { get; set; } = [];

    /// <summary>Of the longest line if none is broken.</summary>
    public float PreferredWidth
    {
        get
        {
            Read();
            return natural.X;
        }
    }

    /// <summary>In the rectangle as wide as it is.</summary>
    public float PreferredHeight
    {
        get
        {
            Read();
            return typesetter.Break(1, BreakWidth, LineSpacing).Y;
        }
    }

    /// <summary>All letters without the tags, to be moved by effects; they stay where they were put until the text changes.</summary>
    public Span<Character> Characters
    {
        get
        {
            Arrange();
            return characters.AsSpan(0, typesetter.Count);
        }
    }

    /// <summary>What the letters cover around the object, before effects move them.</summary>
    public Rect TextBounds
    {
        get
        {
            Arrange();
            return bounds;
        }
    }

    protected internal override Rect LocalBounds => TextBounds;

    private Rect Frame => (Transform as RectTransform)?.Rect ?? default;

    private float BreakWidth => Wraps && Frame.Width > 0 ? Frame.Width : float.PositiveInfinity;

    /// <summary>Puts all letters back where they belong.</summary>
    public void Rebuild()
    {
        isPlaced = false;
        Arrange();
    }

    /// <summary>Has letters cut ahead that it will come to show with this outline: no stock holds outlines.</summary>
    public void Expect(string signs, float outline)
    {
        var scale = Size / Font.PictureSize(Size);
        foreach (var sign in signs)
            (Font ?? Font.Standard).PictureOf(sign, Size, outline / scale);
    }

    internal static Sprite SpriteOf(int number)
    {
        if (number >= 0 && number < Sprites.Length)
            return Sprites[number];
        Log.Once(LogLevel.Warning, $"Texts have no picture {number}");
        return StandIn;
    }

    /// <summary>Begins the letters' pictures before they are shown.</summary>
    protected internal override void WhenCreated()
    {
        base.WhenCreated();
        Arrange();
    }

    protected internal override void Draw(Batch batch, in Matrix3x2 placement)
    {
        var letters = Characters;
        if (Outline > 0)
            foreach (ref readonly var letter in letters)
                if (letter.Outline is not null)
                    Draw(batch, letter.Outline, letter, placement, OutlineColor with { A = OutlineColor.A * Color.A });
        foreach (ref readonly var letter in letters)
            if (letter.Picture is not null)
                Draw(batch, letter.Picture, letter, placement, letter.Color is { } color ? color with { A = color.A * Color.A } : Color);
    }

    private void Draw(Batch batch, Sprite picture, in Character letter, in Matrix3x2 placement, Color color)
    {
        var (inner, outer) = (letter.Picture!.Bounds, picture.Bounds);
        var right = (letter.Corners[3] - letter.Corners[0]) / inner.Width;
        var up = (letter.Corners[1] - letter.Corners[0]) / inner.Height;
        Corners from = Corners.Of(outer), own = Corners.Of(inner), to = default;
        for (var i = 0; i < 4; i++)
        {
            var beyond = from[i] - own[i];
            to[i] = Vector2.Transform(letter.Corners[i] + right * beyond.X + up * beyond.Y, placement);
        }
        batch.Draw(picture, from, to, Batch.QuadCorners, color, Material);
    }

    private void Read()
    {
        var now = (Value, Font, Size);
        if (isRead && read == now)
            return;
        (read, isRead, isPlaced) = (now, true, false);
        typesetter.Read(Value, new(Font ?? Font.Standard, Size));
        natural = typesetter.Break(1, float.PositiveInfinity, 1);
    }

    private void Arrange()
    {
        Read();
        var frame = Frame;
        var now = (frame, Align, Wraps, ShrinksToFit, SmallestSize, LineSpacing, Outline);
        if (isPlaced && placed == now)
            return;
        (placed, isPlaced) = (now, true);

        var scale = 1f;
        var taken = typesetter.Break(scale, BreakWidth, LineSpacing);
        while (ShrinksToFit && (taken.X > frame.Width || taken.Y > frame.Height) && scale * Size > SmallestSize)
        {
            scale = MathF.Max(scale * ShrinkingStep, SmallestSize / Size);
            taken = typesetter.Break(scale, BreakWidth, LineSpacing);
        }
        if (Wraps)
            taken = typesetter.BreakEvenly(scale, BreakWidth, LineSpacing);
        if (characters.Length < typesetter.Count)
            characters = new Character[typesetter.Count * 3 / 2];
        var corner = frame.Min + (frame.Size - taken) * Align;
        bounds = new(corner.X, corner.Y, corner.X + taken.X, corner.Y + taken.Y);
        typesetter.Place(characters, scale, LineSpacing, Outline, frame, Align.X, bounds.MaxY);
    }
}
