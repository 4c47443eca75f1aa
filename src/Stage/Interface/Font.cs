using System.Collections.Concurrent;
using System.Text;

namespace Stage;

/// <summary>How a font shows one of its signs: as another letter, turned by degrees, raised by a share of its size, or scaled.</summary>
public sealed record LetterLook(char Letter, float Angle = 0, float Rise = 0, float Scale = 1);

/// <summary>A face for texts. Its letters become pictures when they are first needed, for each size that is shown.</summary>
public sealed class Font : Asset
{
    /// <summary>Greater letters are shown enlarged.</summary>
    private const int LargestPicture = 256;

    // First of all, because every font enrols here.
    private static readonly ConcurrentBag<Font> All = [];

    private readonly Lazy<FontFile> file;
    private readonly Dictionary<(int, int), float> advances = [];
    private readonly Dictionary<(int, int, float), Sprite> pictures = [];

    /// <param name="path">Of a font file, below the program's folder.</param>
    public Font(string path)
    {
        Name = Path.GetFileNameWithoutExtension(path);
        file = new(() => new(path));
        All.Add(this);
    }

    /// <summary>The readable face for speech and menus: texts are set in it if they don't say otherwise.</summary>
    public static Font Standard { get; } = new("Interface/Fonts/Fraunces-SemiBold.ttf")
    {
        Bold = new("Interface/Fonts/Fraunces-Black.ttf"),
    };

    /// <summary>What the tag "b" changes to.</summary>
    public Font? Bold { get; init; }

    /// <summary>Signs with a look of their own, so that a text can mix several cuts of a letter as type set by hand does.</summary>
    public IReadOnlyDictionary<int, LetterLook> Looks { get; init; } = new Dictionary<int, LetterLook>();

    internal float Ascent => file.Value.Ascent;

    internal float Descent => file.Value.Descent;

    internal static Font? Find(string name) => All.FirstOrDefault(font => font.Name == name);

    internal float Advance(int letter, int next)
    {
        if (!advances.TryGetValue((letter, next), out var advance))
            advances[(letter, next)] = advance = file.Value.Advance(letter, next);
        return advance;
    }

    /// <summary>Pictures are made in whole sizes.</summary>
    internal static int PictureSize(float size) => Math.Clamp((int)MathF.Ceiling(size), 1, LargestPicture);

    internal Sprite PictureOf(int letter, float size, float outline)
    {
        var whole = PictureSize(size);
        if (pictures.TryGetValue((letter, whole, outline), out var picture))
        {
            Atlas.Announce(picture);
            return picture;
        }
        var sign = new Rune(letter).ToString();
        if (!file.Value.Has(letter))
            Log.Once(LogLevel.Warning, $"The font {Name} has no {sign} (U+{letter:X4})");
        return pictures[(letter, whole, outline)] = new(sign, () => file.Value.Draw(letter, whole, outline));
    }
}
