namespace Game;

/// <summary>Lists, counts and reads the values of an enum. Nothing in the game asks for it yet.</summary>
public static class EnumUtils
{
    public static T[] GetValues<T>() where T : struct, Enum => Enum.GetValues<T>();

    public static string[] GetValuesAsStrings<T>() where T : struct, Enum => Enum.GetNames<T>();

    public static int GetCount<T>() where T : struct, Enum => GetValues<T>().Length;

    public static T Random<T>() where T : struct, Enum => GetValues<T>().GetRandom();

    /// <summary>By exact name only, unlike the library's, which also reads numbers and lists. Else the first value.</summary>
    public static T Parse<T>(string name) where T : struct, Enum => TryParse(name, out T result) ? result : GetValues<T>()[0];

    public static bool TryParse<T>(string name, out T result) where T : struct, Enum
    {
        var values = GetValues<T>();
        var index = Array.FindIndex(values, value => value.ToString() == name);
        result = values[Math.Max(index, 0)];
        return index >= 0;
    }
}
