using System.Globalization;

namespace Stage;

/// <summary>Keys that a script presses at their times: "0.5 Enter, 2.0 +Right, 3.2 -Right" taps one and holds the other.</summary>
public sealed class KeyScript
{
    private const float TapLength = 0.05f;

    private readonly List<(float Time, KeyCode Key, bool Down)> strokes = [];
    private int next;

    /// <exception cref="FormatException">With a message that names the faulty stroke.</exception>
    public static KeyScript Parse(string text)
    {
        var script = new KeyScript();
        foreach (var stroke in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            script.Add(stroke);
        return script;
    }

    /// <summary>Presses and releases what is due.</summary>
    internal void Play(float time)
    {
        for (; next < strokes.Count && strokes[next].Time <= time; next++)
            Input.Feel(Input.Keyboard, strokes[next].Key, strokes[next].Down ? 1 : 0);
    }

    private void Add(string stroke)
    {
        var parts = stroke.Split(' ', 2, StringSplitOptions.TrimEntries);
        if (parts.Length < 2 || !float.TryParse(parts[0], CultureInfo.InvariantCulture, out var time) || !float.IsFinite(time))
            throw new FormatException($"'{stroke}' is not a time and a key, such as '0.5 Enter'.");

        var (act, name) = parts[1][0] is '+' or '-' ? (parts[1][0], parts[1][1..]) : (' ', parts[1]);
        if (!Enum.TryParse<KeyCode>(name, ignoreCase: true, out var key) || !Input.Keyboard.Has(key) || char.IsAsciiDigit(name[0]))
            throw new FormatException($"'{name}' is no key; keys are called A, Digit1, Enter, Space, LeftShift and so on.");

        if (act != '-')
            Add(time, key, true);
        if (act != '+')
            Add(act == '-' ? time : time + TapLength, key, false);
    }

    /// <summary>What comes at the same time stays in the order of the script.</summary>
    private void Add(float time, KeyCode key, bool down) =>
        strokes.Insert(strokes.FindLastIndex(stroke => stroke.Time <= time) + 1, (time, key, down));
}
