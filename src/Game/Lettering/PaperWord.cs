using System.Text;
using static Stage.Clip;

namespace Game;

/// <summary>
/// Capitals cut from paper, for titles and banners: <c>new Puppet(new PaperWord("READY?").Drawing)</c>. The middle of the word lies on its
/// object. Each letter is a part of the puppet ("1", "2", ...), so that clips can play with it.
/// </summary>
public sealed class PaperWord
{
    /// <summary>What letters are cut from, and what is written on paper.</summary>
    public static readonly Color Cream = Color.Hex(Paper), Ink = Color.Hex("#20303f");

    public const float ThreadLength = 600;

    private const string Paper = "#fff3d6";
    private const float LineHeight = 146, BlankWidth = 32;
    private const float CardMargin = 15, CardGap = 1, CardWobble = 3.5f, CardTilt = 3;
    private const float CutoutGap = 9, CutoutTilt = 2, CloseUp = 13;

    // Where two cut-outs leave a hole between them, the second moves closer.
    private static readonly string[] Close =
        "AT AV AW AY FA KO LT LV LW LY OV OW OY PA RT RY TA TO VA VO WA WO YA A' L' F. F, P. P, T. T, V. V, Y. Y, T- -T 7. 74".Split(' ');

    private static readonly string[] CardColors = ["#2f7d79", "#dfa233", "#dd7a34", "#5d9c86", "#7d5aa6"];

    private readonly StringBuilder svg = new("""<svg stroke="#20303f" stroke-linejoin="round" fill-rule="evenodd">""");
    private readonly Random hand;
    private readonly bool onCards;
    private readonly string color;
    private readonly bool onThreads;
    private int count;

    /// <param name="text">Small letters become capitals, and "\n" begins another line.</param>
    /// <param name="onCards">Each on a coloured card; or the letters alone, for a ribbon or a sign.</param>
    /// <param name="color">Of the letters.</param>
    /// <param name="onThreads">Each hangs on a part of its own, "thread-1" and so on, that turns about its far end.</param>
    public PaperWord(string text, bool onCards = true, string color = Paper, bool onThreads = false)
    {
        (this.onCards, this.color, this.onThreads) = (onCards, color, onThreads);
        hand = new(text.Length);
        var lines = PaperLetter.Spell(text).Split('\n');
        for (var i = 0; i < lines.Length; i++)
            Write(lines[i], (i - (lines.Length - 1) / 2f) * LineHeight + PaperLetter.Height / 2);
        Drawing = Drawing.Parse(svg.Append("</svg>").ToString(), text);
    }

    public Drawing Drawing { get; }

    /// <summary>The names of all letters, for clips.</summary>
    public string Letters => string.Join(' ', Enumerable.Range(1, count));

    public string Threads => string.Join(' ', Enumerable.Range(1, count).Select(static i => $"thread-{i}"));

    /// <summary>The letters jump in one after the other.</summary>
    public Act JumpIn(double at = 0, double between = 0.06) => InTurn(at, between, 0.3, letter => Pop(letter, 2.5));

    /// <summary>One letter after the other does this for so many seconds.</summary>
    public Act InTurn(double at, double between, double seconds, Func<string, Act> act)
    {
        var acts = Enumerable.Range(0, count).Select(i => During(i * between, i * between + seconds, act($"{i + 1}")));
        return During(at, double.PositiveInfinity, [.. acts]);
    }

    private void Write(string line, float baseline)
    {
        var pieces = line.Select(letter => letter == ' ' ? null : PaperLetter.Find(letter)).ToArray();
        var places = new float[line.Length + 1];
        for (var i = 0; i < line.Length; i++)
            places[i + 1] = places[i] + (pieces[i] is { } piece ? piece.Width + SpaceAfter(line, i) : BlankWidth);
        var width = places[^1] - (onCards ? CardGap : CutoutGap);
        for (var i = 0; i < line.Length; i++)
            if (pieces[i] is { } piece)
                Cut(piece, places[i] - width / 2 + (onCards ? CardMargin : 0), baseline);
    }

    private float SpaceAfter(string line, int i)
    {
        if (onCards)
            return 2 * CardMargin + CardGap;
        return i + 1 < line.Length && Close.Contains(line.Substring(i, 2)) ? CutoutGap - CloseUp : CutoutGap;
    }

    private void Cut(PaperLetter letter, float left, float baseline)
    {
        var (x, y) = (left + letter.Width / 2, baseline - PaperLetter.Height / 2);
        var tilt = (count % 2 == 0 ? -1 : 1) * (0.4f + 0.6f * hand.NextSingle()) * (onCards ? CardTilt : CutoutTilt);
        count++;
        if (onThreads)
        {
            Draw($"<g id='thread-{count}' data-at='{x},{y - ThreadLength}' data-flat=''>");
            Draw($"<path d='M{x} {y} V{y - ThreadLength}' stroke='#c79f63' stroke-width='4'/></g>");
        }
        Draw($"<g id='{count}' data-at='{x},{y}' transform='translate({x} {y + Wobble()}) rotate({tilt})'>");
        if (onCards)
        {
            var (w, h) = (letter.Width / 2 + CardMargin, PaperLetter.Height / 2 + CardMargin);
            Draw($"<path fill='{CardColors[count % CardColors.Length]}' stroke-width='7' d='M{-w + Wobble()} {-h + Wobble()}");
            Draw($" L{w + Wobble()} {-h + Wobble()} L{w + Wobble()} {h + Wobble()} L{-w + Wobble()} {h + Wobble()} Z'/>");
        }
        Draw($"<g fill='{color}' stroke-width='{(onCards ? 5 : 7)}'");
        Draw($" transform='translate(0 {PaperLetter.Height / 2})'>{letter.Svg}</g></g>");
    }

    private void Draw(FormattableString part) => svg.Append(FormattableString.Invariant(part));

    private float Wobble() => (hand.NextSingle() * 2 - 1) * CardWobble;
}
