using System.Xml;
using System.Xml.Serialization;

namespace Game;

/// <summary>Plain records as XML text. Nothing in the game asks for it yet.</summary>
public static class Xml
{
    public static string Serialize(object record)
    {
        using var text = new StringWriter();
        new XmlSerializer(record.GetType()).Serialize(text, record);
        return text.ToString();
    }

    public static T Deserialize<T>(string text)
    {
        // A reader made this way refuses document types, and with them entities that never stop growing.
        using var reader = XmlReader.Create(new StringReader(text));
        return (T)new XmlSerializer(typeof(T)).Deserialize(reader)!;
    }
}
