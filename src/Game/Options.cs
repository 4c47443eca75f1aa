/*
 * Turns the words of the command line into settings, or into a FormatException whose one line says
 * what to write instead. Parse walks through the words, checks each name and hands a name with its
 * value to Take, which converts and stores it. Checks that involve several options wait until all
 * words are read, so their order is free. An option given twice keeps its last value. Rehearsal
 * then bundles what a scripted run needs.
 */
using System.Globalization;
using Stage;

namespace Game;

/// <summary>What the command line asks for: ways to look at one scene and to let a script play it.</summary>
public sealed class Options
{
    /// <summary>
    /// Parse refuses a name that is not listed here, and Take must have a case for each one that
    /// carries a value.
    /// </summary>
    private static readonly string[] Names =
        ["--scene", "--mode", "--players", "--seed", "--data", "--headless", "--seconds", "--keys", "--shots", "--out"];

    private KeyScript keys = new();
    /// <summary>
    /// Null means that no time was given, which differs from an explicit 0: that one already makes
    /// the run scripted.
    /// </summary>
    private float? seconds;
    private float[] shots = [];
    private string picture = "shots.png";

    public string? Scene { get; private set; }
    public Level.Mode Mode { get; private set; } = Level.Mode.Normal;
    public int Players { get; private set; } = 1;
    public int? Seed { get; private set; }

    /// <summary>The folder for saves and settings; without one, the player's own.</summary>
    public string? Data { get; private set; }

    /// <summary>No window and no sound, and time runs as fast as it can.</summary>
    public bool Headless { get; private set; }

    /// <summary>The run ends by itself, and leaves the player's window as it was.</summary>
    public bool IsScripted => seconds is not null || shots.Length > 0;

    /// <summary>
    /// An explicit --seconds wins. Otherwise the run ends with the last shot, which relies on Take
    /// having sorted them: "--shots 4,1.5" becomes 1.5 and 4 and ends at 4. With neither, it has no
    /// end.
    /// </summary>
    public Rehearsal Rehearsal => new()
    {
        Keys = keys,
        Shots = shots,
        Picture = picture,
        Seconds = seconds ?? (shots.Length > 0 ? shots[^1] : float.PositiveInfinity),
    };

    /// <exception cref="FormatException">With one line that tells what to write instead.</exception>
    public static Options Parse(IReadOnlyList<string> words)
    {
        var options = new Options();
        for (var i = 0; i < words.Count; i++)
        {
            var name = words[i];
            if (!Names.Contains(name))
                throw new FormatException($"There is no option {name}, only {string.Join(", ", Names)}.");
            // Only --headless stands alone. For the others, ++i steps onto the value, so the loop
            // does not read it as a name, and a name at the very end has no value left to take.
            if (name == "--headless")
                options.Headless = true;
            else if (++i < words.Count)
                options.Take(name, words[i]);
            else
                throw new FormatException($"{name} needs a value.");
        }
        if (options is { Headless: true, IsScripted: false })
            throw new FormatException("--headless needs --seconds or --shots, or it would never end.");
        return options;
    }

    private void Take(string name, string value)
    {
        switch (name)
        {
            case "--scene":
                Scene = value;
                break;
            case "--mode":
                // OneOf comes first because Enum.Parse would also accept plain numbers. It
                // compares exactly, so "Easy" is refused; ignoreCase only bridges the spelling of
                // the enum's own names.
                Mode = Enum.Parse<Level.Mode>(OneOf("easy", "normal", "hard"), ignoreCase: true);
                break;
            case "--players":
                Players = OneOf("1", "2") == "1" ? 1 : 2;
                break;
            case "--seed":
                // A sign is allowed, so -5 is a seed, while 2.5 is refused.
                Seed = int.TryParse(value, CultureInfo.InvariantCulture, out var seed) ? seed : throw Wrong("a whole number");
                break;
            case "--data":
                Data = value != "" ? value : throw Wrong("a folder");
                break;
            case "--seconds":
                seconds = Time(value);
                break;
            case "--keys":
                keys = KeyScript.Parse(value);
                break;
            case "--shots":
                // Each piece must be a time of its own, so an empty one, as in "1,,2", is refused.
                shots = [.. value.Split(',').Select(Time).Order()];
                break;
            case "--out":
                picture = value != "" ? value : throw Wrong("a PNG file");
                break;
        }

        string OneOf(params string[] choices) => choices.Contains(value) ? value : throw Wrong(string.Join(" or ", choices));

        // The invariant culture reads 2.5 alike on every system. TryParse can also yield NaN or
        // infinity, which IsFinite turns away. The message quotes the option's whole value, not
        // just the piece that failed.
        float Time(string text) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var time) && float.IsFinite(time) && time >= 0
                ? time
                : throw Wrong("seconds, such as 2.5");

        FormatException Wrong(string wanted) => new($"{name} takes {wanted}, not '{value}'.");
    }
}
