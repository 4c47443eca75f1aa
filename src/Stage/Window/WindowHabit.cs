/*
 * Turns the window's size, mode, vertical sync and full-screen size into one line of
 * space-separated words in the text store, and back. Recall falls back to the design size if that
 * line does not parse, and Keep asks Recall first, so an unchanged habit costs no write.
 */
using System.Globalization;

namespace Stage;

/// <summary>How the player likes the window, kept from run to run.</summary>
/// <param name="FullScreenSize">Nothing stands for the display's own.</param>
internal readonly record struct WindowHabit(
    (int Width, int Height) Size, bool FullScreen, int VSyncCount, (int Width, int Height) FullScreenSize = default)
{
    private const string Key = "window";

    public static WindowHabit Recall()
    {
        var words = TextStore.Get(Key).Split(' ');
        // A line of four words has no full-screen size: SizeAt(4) then reads zeros and gives
        // default.
        return words.Length is 4 or 6 && SizeAt(0) is { Width: > 0 } size
            ? new(size, words[2] == "full", Math.Clamp(Number(3), 0, 1), SizeAt(4))
            : new((Window.DesignWidth, Window.DesignHeight), false, 1);

        int Number(int i) => int.TryParse(words.ElementAtOrDefault(i), CultureInfo.InvariantCulture, out var number) ? number : 0;

        (int Width, int Height) SizeAt(int i) =>
            Number(i) >= Window.LeastWidth && Number(i + 1) >= Window.LeastHeight ? (Number(i), Number(i + 1)) : default;
    }

    public void Keep()
    {
        if (this == Recall())
            return;
        TextStore.Set(Key, FormattableString.Invariant(
            $"{Size.Width} {Size.Height} {(FullScreen ? "full" : "window")} {VSyncCount} {FullScreenSize.Width} {FullScreenSize.Height}"));
        TextStore.Flush();
    }
}
