using System.Collections;
using System.Globalization;

namespace Stage;

/// <summary>One key for one action; for an axis it pulls towards -1 or +1.</summary>
public readonly record struct Binding(int Action, KeyCode Key, int Pull = 1)
{
    internal bool IsChoosable => Input.ChoosableActions.Contains(Action);

    /// <summary>For no action: its key only tells who is there, unless the other player has a use for it.</summary>
    internal bool IsKnock => Action >= InputPlayer.MostActions;

    public bool DoesTheSameAs(Binding other) => (Action, Pull) == (other.Action, other.Pull);
}

/// <summary>
/// Which keys do what, written as { Jump, KeyCode.Z, KeyCode.Space } for a button
/// and { Walk, (KeyCode.Left, KeyCode.Right) } for an axis. The first key is the one that prompts show.
/// </summary>
public sealed class ControlMap(string name, bool enabled = true) : IEnumerable<Binding>
{
    public string Name => name;

    /// <summary>Keys of a disabled map do nothing, and prompts don't name them.</summary>
    public bool Enabled { get; internal set; } = enabled;

    internal List<Binding> Bindings { get; private set; } = [];

    private List<Binding> Usual { get; init; } = [];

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

    internal ControlMap Copy() => new(Name, Enabled) { Bindings = [.. Bindings], Usual = [.. Bindings] };

    internal void Restore() => Bindings = [.. Usual];

    /// <summary>The keys that can be chosen as one text to keep, such as "0-Left 0+Right 2+Z".</summary>
    internal string Write() => string.Join(' ',
        from binding in Bindings where binding.IsChoosable select $"{binding.Action}{(binding.Pull < 0 ? '-' : '+')}{binding.Key}");

    /// <summary>Takes the keys of a kept text, unless one could not play with them.</summary>
    internal bool Read(string text, Controller controller)
    {
        var read = new List<Binding>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var sign = word.IndexOfAny(['-', '+']);
            if (sign < 1 || !int.TryParse(word.AsSpan(0, sign), NumberStyles.None, CultureInfo.InvariantCulture, out var action)
                || !Enum.TryParse(word.AsSpan(sign + 1), out KeyCode key) || key == KeyCode.None || !controller.Has(key))
                return false;
            read.Add(new(action, key, word[sign] == '-' ? -1 : 1));
        }
        var needed = Usual.FindAll(static binding => binding.IsChoosable);
        read.RemoveAll(binding => !needed.Exists(binding.DoesTheSameAs));
        var isAnyKeyTwice = read.DistinctBy(static binding => binding.Key).Count() < read.Count;
        if (isAnyKeyTwice || !needed.TrueForAll(need => read.Exists(need.DoesTheSameAs)))
            return false;
        Bindings = [.. read, .. Usual.Except(needed)];
        return true;
    }

    private static int IdOf(Enum action) => Convert.ToInt32(action, CultureInfo.InvariantCulture);
}
