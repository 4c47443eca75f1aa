namespace Stage;

/// <summary>A size in pixels that a display can show, and how many pictures a second.</summary>
public readonly record struct DisplayMode(int Width, int Height, float RefreshRate)
{
    public override string ToString() => $"{Width}x{Height}";
}
