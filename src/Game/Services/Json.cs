using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game;

/// <summary>
/// Records as compact text: public fields and those marked <see cref="JsonIncludeAttribute"/>, in their order.
/// What a text leaves out, or holds no sense for this version of the game, keeps its default.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals, // One bad number must not stop a save.
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FieldsOnly } },
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    /// <summary>Null with a line in the log if the text is no such record.</summary>
    public static T? Read<T>(string text)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Options);
        }
        catch (JsonException fault)
        {
            Log.Warning($"Unable to parse {typeof(T).Name}: {fault.Message}");
            return null;
        }
    }

    private static void FieldsOnly(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property is not { AttributeProvider: FieldInfo, Set: { } set })
                type.Properties.RemoveAt(i);
            else
                property.Set = (record, value) =>
                {
                    if (MakesSense(value))
                        set(record, value);
                };
            if (type.Type == typeof(Vector3))
                property.Name = property.Name.ToLowerInvariant();
        }
    }

    private static bool MakesSense(object? value)
    {
        if (value is IList list)
            for (var i = list.Count - 1; i >= 0; i--)
                if (!MakesSense(list[i]))
                    list.RemoveAt(i);
        return value switch
        {
            null => false,
            float number => float.IsFinite(number),
            Enum => Enum.IsDefined(value.GetType(), value),
            _ => true,
        };
    }
}
