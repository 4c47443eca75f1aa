/*
 * Turns the table of texts into rows of cells and back. ExportCsv builds a header from csvKeys and
 * the languages, then a row for each element; Read pairs the cells of a row with the header's
 * names, both for ImportCsv and for the program's own tables. Field ties a column's name to a
 * field and returns a reference, so that export reads and import writes through the same mapping.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// The table's form on paper: cells end with a semicolon, and a line break is written \n. A text with a semicolon in it stands in straight
/// quotes, as spreadsheets write it.
/// </summary>
public static partial class Localization
{
    // How the whole table goes to translators. Each column with |lang| is there once for every language.
    private static readonly string[] csvKeys =
    [
        "key", "category", "description",
        "|lang|_text", "|lang|_brimble_text", "|lang|_tolvar_text", "|lang|_image", "|lang|_brimble_image", "|lang|_tolvar_image",
        "|lang|_font", "|lang|_fontSize", "|lang|_fontAsset", "|lang|_fontAssetSize",
    ];

    public static void ExportCsv(string path)
    {
        // A key without |lang| comes out the same for all eight languages, and Distinct leaves
        // one. The header thus has 3 + 10 * 8 = 83 columns, with English_text and French_text side
        // by side.
        string[] header = [.. csvKeys.SelectMany(key => Enum.GetNames<Languages>().Select(name => key.Replace("|lang|", name)).Distinct())];
        var text = new StringBuilder();
        AddRow(header);
        foreach (var element in translationElements)
            AddRow(header.Select(column => column == "category" ? element.category.ToString() : Field(element, column)));
        // Spreadsheets take it for another alphabet without the mark.
        File.WriteAllText(path, text.ToString(), new UTF8Encoding(encoderShouldEmitUTF8Identifier: true));

        void AddRow(IEnumerable<string> cells) => text.AppendJoin("", cells.Select(cell => Quoted(cell) + ";")).Append('\n');
    }

    /// <summary>Replaces the whole table.</summary>
    public static void ImportCsv(string path)
    {
        // Filled first, so a file that can't be read leaves the old table as it was.
        var elements = new List<TranslationElement>();
        Read(path, File.OpenRead(path), elements);
        translationElements.Clear();
        translationElements.AddRange(elements);
    }

    private static void Read(string name, Stream table, List<TranslationElement> elements)
    {
        using var text = new StreamReader(table);
        if (text.ReadToEnd().ReplaceLineEndings("\n").Split('\n') is not [{ Length: > 0 } header, .. var rows])
            return;
        // The semicolon at a line's end makes one more, empty column and cell: "key;English_text;"
        // has three columns and "A;Hi;" three cells. Field sends that last pair nowhere.
        var columns = header.Split(';');
        foreach (var row in rows)
        {
            var cells = Cell().Matches(row).Select(static cell => Unquoted(cell.Value)).ToArray();
            // Ids count on through all tables read into the same list, so they follow the order of
            // reading.
            if (cells.Length == columns.Length)
                elements.Add(ElementOf(columns.Zip(cells), id: elements.Count + 1));
            else if (row != "")
                Log.Warning($"{name} has a line with {cells.Length} cells instead of {columns.Length}: {row}");
        }
    }

    private static string Quoted(string cell) => cell.Contains(';') ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;

    /// <summary>
    /// Quotes come off only where a semicolon stands inside, just as Quoted puts them on: a;"b" is
    /// written "a;""b""" and comes back the same. Other quotes are part of the text.
    /// </summary>
    private static string Unquoted(string cell) => cell.Contains(';') ? cell[1..^1].Replace("\"\"", "\"") : cell;

    /// <summary>
    /// A cell begins at the line's start or after a semicolon. The quoted form is tried first;
    /// otherwise the cell runs to the next semicolon and may be empty.
    /// </summary>
    [GeneratedRegex("""(?<=^|;)(?:"(?:[^"]|"")*"(?=;|$)|[^;]*)""")]
    private static partial Regex Cell();

    private static TranslationElement ElementOf(IEnumerable<(string Column, string Cell)> row, int id)
    {
        var element = new TranslationElement { id = id };
        foreach (var (column, cell) in row)
            if (column == "category")
                element.category = Enum.TryParse<Categories>(cell, out var category) ? category : Categories.NoCategory;
            else
                Field(element, column) = cell;
        return element;
    }

    /// <summary>Where the cells of a column belong. Those of which this game has no use are empty and go nowhere.</summary>
    private static ref string Field(TranslationElement element, string column)
    {
        if (column == "key")
            return ref element.key;
        if (column == "description")
            return ref element.description;

        var language = Array.FindIndex(Enum.GetNames<Languages>(), column.StartsWith);
        var translations = column.Contains("_brimble") ? element.translationsBrimble
            : column.Contains("_tolvar") ? element.translationsTolvar
            : element.translations;
        var translation = language < 0 ? new() : translations[language];
        if (column.EndsWith("_text", StringComparison.Ordinal))
            return ref translation.text;
        if (column.EndsWith("_image", StringComparison.Ordinal))
            return ref translation.picture;
        if (column.EndsWith("_font", StringComparison.Ordinal))
            return ref translation.fontFile;
        if (column.EndsWith("_fontSize", StringComparison.Ordinal))
            return ref translation.fontSize;
        if (column.EndsWith("_fontAssetSize", StringComparison.Ordinal))
            return ref translation.fontAssetSize;
        // The _fontAsset columns and unknown ones end here: reading gives an empty text, and what
        // is written is lost with the object.
        return ref new Translation().text;
    }
}
