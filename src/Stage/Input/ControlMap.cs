using System.Collections;
using System.Globalization;

namespace Stage;

/// <summary>One key for one action; for an axis it pulls towards -1 or +1.</summary>
public readonly record struct Binding(int Action, KeyCode Key, int Pull = 1);

/// <summary>
/// Which keys do what, written as { Jump, KeyCode.Z, KeyCode.Space } for a button
/// and { Walk, (KeyCode.Left, KeyCode.Right) } for an axis. The first key is the one that prompts show.
/// </summary>
public sealed class ControlMap(string name, bool enabled = true) : IEnumerable<Binding>
{
    public string Name => name;

    /// <summary>Keys of a disabled map do nothing, and prompts don't name them.</summary>
    public bool Enabled { get; internal set; } = enabled;

    internal List<Binding> Bindings { get; private init; } = [];

    public void Add(Enum action, params ReadOnlySpan<KeyCode> keys)
    {
        foreach (var key in keys)
            Bindings.Add(new(IdOf(action), key));
    }

    public void Add(Enum action, params ReadOnlySpan<(KeyCode Less, KeyCode More)> pairs)
    {
        foreach (var (less, more) in pairs)
            Bindings.AddRange([new(IdOf(action), less, -1), new(IdOf(action), more)]);
    }

    public IEnumerator<Binding> GetEnumerator() => Bindings.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal ControlMap Copy() => new(Name, Enabled) { Bindings = [.. Bindings] };

    /// <summary>The keys as one text to keep, such as "0-Left 0+Right 2+Z".</summary>
    internal string Write() =>
        string.Join(' ', Bindings.Select(static binding => $"{binding.Action}{(binding.Pull < 0 ? '-' : '+')}{binding.Key}"));

    /// <summary>The same map with the keys of a kept text, or null if that text makes no sense.</summary>
    internal ControlMap? Read(string text)
    {
        var read = new ControlMap(Name, Enabled);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var sign = word.IndexOfAny(['-', '+']);
            if (sign < 1 || !int.TryParse(word.AsSpan(0, sign), NumberStyles.None, CultureInfo.InvariantCulture, out var action)
                || !Enum.TryParse(word.AsSpan(sign + 1), out KeyCode key))
                return null;
            read.Bindings.Add(new(action, key, word[sign] == '-' ? -1 : 1));
        }
        return read;
    }

    private static int IdOf(Enum action) => Convert.ToInt32(action, CultureInfo.InvariantCulture);
}
