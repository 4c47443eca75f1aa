using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Stage;

/// <summary>Small texts by key that outlive the run, such as settings and the controls that players chose.</summary>
public static class TextStore
{
    private const string FileName = "settings.json";

    private static Dictionary<string, string>? texts;
    private static string? folder;
    private static bool isDamaged;
    private static bool isChanged;

    private static Dictionary<string, string> Texts
    {
        get
        {
            if (texts is null || folder != DataFolder.Path)
                Load();
            return texts!;
        }
    }

    /// <summary>The disk refused the newest texts.</summary>
    public static bool IsBehind => isChanged;

    public static bool Has(string key) => Texts.ContainsKey(key);

    /// <summary>The text, or an empty one if there is none.</summary>
    public static string Get(string key) => Texts.GetValueOrDefault(key, "");

    public static void Set(string key, string text)
    {
        isChanged |= !Has(key) || Get(key) != text;
        Texts[key] = text;
    }

    /// <summary>Forgets what the disk doesn't have, and reads the rest again: another game may have written it.</summary>
    public static void Load()
    {
        texts = [];
        folder = DataFolder.Path;
        isDamaged = isChanged = false;
        if (!DataFolder.Has(FileName))
            return;
        try
        {
            using var json = JsonDocument.Parse(DataFolder.Read(FileName) ?? "");
            foreach (var entry in json.RootElement.EnumerateObject())
                texts[entry.Name] = entry.Value.GetString() ?? "";
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            isDamaged = true;
        }
    }

    public static void Remove(string key) => isChanged |= Texts.Remove(key);

    /// <summary>Puts all texts on the disk, if it doesn't have them yet or any more: nobody wants to wait for it at every start.</summary>
    public static void Flush()
    {
        if (!isChanged && (Texts.Count == 0 || DataFolder.Has(FileName)))
            return;
        using var buffer = new MemoryStream();
        using (var json = new Utf8JsonWriter(buffer, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            json.WriteStartObject();
            foreach (var (key, text) in Texts)
                json.WriteString(key, text);
            json.WriteEndObject();
        }
        if (DataFolder.Write(FileName, Encoding.UTF8.GetString(buffer.ToArray()), keepsOld: isDamaged))
            isDamaged = isChanged = false;
    }
}
