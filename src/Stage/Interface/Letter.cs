namespace Stage;

/// <summary>How letters are set, as the tags around them say.</summary>
/// <param name="LineHeight">What they ask of their line, if that is not what their font needs.</param>
internal readonly record struct LetterStyle(Font Font, float Size, Color? Color = null, float? LineHeight = null);

/// <summary>A letter or, in its stead, a small picture.</summary>
internal record struct Letter(int Sign, LetterStyle Style, Sprite? Picture = null)
{
    private const float PictureHeight = 1.2f, PictureDepth = 0.25f;

    public LetterLook? Look { get; init; }

    /// <summary>To the beginning of the next.</summary>
    public float Advance { get; set; }

    /// <summary>From the beginning of its line.</summary>
    public float X { get; set; }

    public readonly bool IsBreak => Sign == '\n';

    public readonly bool IsBlank => Picture is null && (char.IsWhiteSpace((char)Sign) || IsBreak);

    /// <summary>A large letter in a low line sticks out of it, and does not push it down.</summary>
    public readonly float Ascent => MathF.Min(Height, Style.Font.Ascent * Style.Size);

    public readonly float Height => Style.LineHeight ?? (Style.Font.Ascent + Style.Font.Descent) * Style.Size;

    /// <summary>Pictures are as high as a line, whatever their size.</summary>
    public readonly float PictureScale => PictureHeight * Style.Size / Picture!.Size.Y;

    public readonly float PictureBottom => -PictureDepth * Style.Size;
}
