using System.Collections.Concurrent;
using System.Text;

namespace Stage;

/// <summary>How a font shows one of its signs: as another letter, turned by degrees, raised by a share of its size, or scaled.</summary>
public sealed record LetterLook(char Letter, float Angle = 0, float Rise = 0, float Scale = 1);

/// <summary>
/// A face for texts. Its letters become pictures in a few sizes, which all texts share: ahead of time by <see cref="Stock"/>, or when they
/// are first needed.
/// </summary>
public sealed class Font : Asset
{
    /// <summary>Greater letters are shown enlarged.</summary>
    private const int LargestPicture = 256;

    // Pictures are twice as fine as the screen, so they bear being shown a little greater or smaller.
    private const float Stretch = 1.2f;
    private const string CommonSigns = "’“”…–—×";

    private static readonly int[] CommonSizes = [20, 28, 40];

    // First of all, because every font enrols here.
    private static readonly ConcurrentBag<Font> All = [];

    private static readonly ConcurrentDictionary<(string File, int Letter, int Size, float Outline), Sprite> Pictures = [];

    private readonly string path;
    private readonly Lazy<FontFile> file;
    private readonly Dictionary<(int, int), float> advances = [];

    /// <param name="path">Of a font file, below the program's folder.</param>
    public Font(string path)
    {
        Name = Path.GetFileNameWithoutExtension(path);
        (this.path, file) = (path, new(() => new(path)));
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

    /// <summary>
    /// Has the plain alphabet cut in the sizes of running text and kept for every scene, for all faces from this file: no text then waits
    /// for a letter, whatever it comes to say.
    /// </summary>
    public void Stock()
    {
        var signs = Enumerable.Range('!', '~' - '!' + 1).Concat(CommonSigns.Select(static sign => (int)sign)).Where(file.Value.Has);
        Atlas.ForEveryScene(() => signs.SelectMany(sign => CommonSizes.Select(size => PictureOf(sign, size, 0))).Count());
    }

    internal static Font? Find(string name) => All.FirstOrDefault(font => font.Name == name);

    internal float Advance(int letter, int next)
    {
        if (!advances.TryGetValue((letter, next), out var advance))
            advances[(letter, next)] = advance = file.Value.Advance(letter, next);
        return advance;
    }

    /// <summary>Running text shares the common sizes; what is much smaller or greater has pictures of its own.</summary>
    internal static int PictureSize(float size)
    {
        foreach (var common in CommonSizes)
            if (size >= common / (Stretch * Stretch) && size <= common * Stretch)
                return common;
        return Math.Clamp((int)MathF.Ceiling(size), 1, LargestPicture);
    }

    internal Sprite PictureOf(int letter, float size, float outline)
    {
        var picture = Pictures.GetOrAdd(
            (path, letter, PictureSize(size), outline), static (key, font) => font.Cut(key.Letter, key.Size, key.Outline), this);
        Atlas.Announce(picture);
        return picture;
    }

    private Sprite Cut(int letter, int size, float outline)
    {
        var sign = new Rune(letter).ToString();
        if (!file.Value.Has(letter))
            Log.Once(LogLevel.Warning, $"The font {Name} has no {sign} (U+{letter:X4})");
        return new(sign, () => file.Value.Draw(letter, size, outline));
    }
}
