/*
 * Turns a record into JSON text and back by reflection, for the kinds of value the records use:
 * bool, int, enum, float, string, list and nested record. Write and Read walk the value
 * recursively and share FieldsOf for which fields are stored and NameOf for what they are called,
 * so both directions agree. On reading, a value that doesn't fit its type comes back as null, and
 * the caller then keeps the field's default or drops the list item. Field names are the stored
 * format: a renamed field loses what older texts hold.
 */
using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>
/// Records as compact text: public fields and those marked <see cref="JsonIncludeAttribute"/>, in their order.
/// What a text leaves out, or holds no sense for this version of the game, keeps its default.
/// </summary>
/// <remarks>The library's own serializer takes a tenth of a second to get going, and the title waits for the settings.</remarks>
public static class Json
{
    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Leaves characters such as é or &lt; as they are rather than escaping them, which keeps the
    /// text short.
    /// </summary>
    private static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly Dictionary<Type, FieldInfo[]> Fields = [];

    /// <summary>
    /// PlayerData compares this result with the stored text to see whether reading lost anything,
    /// so a change of form here, even in the order of fields, makes existing texts look different.
    /// </summary>
    public static string Write(object record)
    {
        using var buffer = new MemoryStream();
        using (var json = new Utf8JsonWriter(buffer, Options))
            Write(json, record);
        // The writer has been disposed by now, which flushed it. The buffer may be longer than
        // what was written, hence the length.
        return Encoding.UTF8.GetString(buffer.GetBuffer(), 0, (int)buffer.Length);
    }

    /// <summary>Null with a line in the log if the text is no such record.</summary>
    public static T? Read<T>(string text)
        where T : class
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return (T?)Read(json.RootElement, typeof(T));
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            Log.Warning($"Unable to parse {typeof(T).Name}: {fault.Message}");
            return null;
        }
    }

    private static void Write(Utf8JsonWriter json, object value)
    {
        switch (value)
        {
            case bool truth:
                json.WriteBooleanValue(truth);
                break;
            // Stored by number, so renumbering an enum's members changes what old texts mean. The
            // unboxing needs an enum based on int.
            case int or Enum:
                json.WriteNumberValue((int)value);
                break;
            case float number:
                json.WriteNumberValue(float.IsFinite(number) ? number : 0); // One bad number must not stop a save.
                break;
            case string text:
                json.WriteStringValue(text);
                break;
            case IList list:
                json.WriteStartArray();
                foreach (var item in list)
                    Write(json, item);
                json.WriteEndArray();
                break;
            default:
                // A stored field must not hold null: null would end up here and has no type to
                // ask.
                json.WriteStartObject();
                foreach (var field in FieldsOf(value.GetType()))
                {
                    json.WritePropertyName(NameOf(field));
                    Write(json, field.GetValue(value)!);
                }
                json.WriteEndObject();
                break;
        }
    }

    /// <summary>Null for what makes no sense.</summary>
    private static object? Read(JsonElement json, Type type) => json.ValueKind switch
    {
        JsonValueKind.True or JsonValueKind.False when type == typeof(bool) => json.GetBoolean(),
        JsonValueKind.String when type == typeof(string) => json.GetString(),
        JsonValueKind.Number when type == typeof(int) => json.TryGetInt32(out var number) ? number : null,
        JsonValueKind.Number when type == typeof(float) => json.GetSingle() is var number && float.IsFinite(number) ? number : null,
        JsonValueKind.Number when type.IsEnum =>
            json.TryGetInt32(out var number) && Enum.IsDefined(type, number) ? Enum.ToObject(type, number) : null,
        JsonValueKind.Array when type.IsAssignableTo(typeof(IList)) => ReadList(json, type),
        JsonValueKind.Object when !type.IsEnum && FieldsOf(type).Length > 0 => ReadRecord(json, type),
        _ => null,
    };

    private static IList ReadList(JsonElement json, Type type)
    {
        // The list starts empty, so a stored [] replaces a default that has items. Entries without
        // sense are left out: [1, 99] with only 1 defined in the enum gives one item.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var entry in json.EnumerateArray())
            if (Read(entry, type.GenericTypeArguments[0]) is { } item)
                list.Add(item);
        return list;
    }

    private static object ReadRecord(JsonElement json, Type type)
    {
        // The constructor has set the defaults, and only a value that could be read replaces one.
        // A struct stays boxed here, so SetValue changes this very copy.
        var record = Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type))
            if (json.TryGetProperty(NameOf(field), out var entry) && Read(entry, field.FieldType) is { } stored)
                field.SetValue(record, stored);
        return record;
    }

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (!Fields.TryGetValue(type, out var fields))
            Fields.Add(type, fields = Array.FindAll(type.GetFields(All), IsStored));
        return fields;
    }

    /// <summary>
    /// Backing fields of auto-properties are private and unmarked, so such properties are not
    /// stored.
    /// </summary>
    private static bool IsStored(FieldInfo field) =>
        field.IsPublic ? !field.IsDefined(typeof(JsonIgnoreAttribute)) : field.IsDefined(typeof(JsonIncludeAttribute));

    private static string NameOf(FieldInfo field) => field.DeclaringType == typeof(Vector3) ? field.Name.ToLowerInvariant() : field.Name;
}
