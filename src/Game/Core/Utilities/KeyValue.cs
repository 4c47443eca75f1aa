using System.Globalization;

namespace Game;

/// <summary>One step of a boss's wait-and-shoot order, such as "D:0.5,P:1": a letter for what to do, a number for how.</summary>
public readonly record struct KeyValue(string key, float value)
{
    public static KeyValue[] ListFromString(string keyValueString)
    {
        var steps = new List<KeyValue>();
        foreach (var pair in keyValueString.Split(','))
            if (pair.Split(':') is [var key, var number])
            {
                key = key.Replace(" ", "");
                var parsed = float.TryParse(number, CultureInfo.InvariantCulture, out var value);
                if (parsed && key != "")
                    steps.Add(new(key, value));
                else
                    Log.Info($"KeyValue pair: {key}:{value.ToString(CultureInfo.InvariantCulture)} not properly formatted");
            }
        return [.. steps];
    }
}
