using System.Globalization;

namespace Stage;

/// <summary>How the player likes the window, kept from run to run.</summary>
internal readonly record struct WindowHabit(int Width, int Height, bool FullScreen, int VSyncCount)
{
    private const string Key = "window";

    public static WindowHabit Recall()
    {
        var words = TextStore.Get(Key).Split(' ');
        return words.Length == 4 && Number(words[0]) is > 0 and var width && Number(words[1]) is > 0 and var height
            ? new(width, height, words[2] == "full", Math.Clamp(Number(words[3]), 0, 1))
            : new(Window.DesignWidth, Window.DesignHeight, false, 1);

        static int Number(string word) => int.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public void Keep()
    {
        if (this == Recall())
            return;
        TextStore.Set(Key, FormattableString.Invariant($"{Width} {Height} {(FullScreen ? "full" : "window")} {VSyncCount}"));
        TextStore.Flush();
    }
}
