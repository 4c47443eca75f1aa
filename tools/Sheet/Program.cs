/*
 * Reads the command line and either lists the figures of a scene or prints one on a contact sheet.
 * Figures supplies those found in scenes, Templates those made by a static function. Wrong input
 * anywhere surfaces as a FormatException, whose message is shown before leaving with 2.
 */
using System.Globalization;
using Tools;

const string Help = """
    Sheet SCENE/NAME [options] prints every state of a figure, at play size and as silhouettes.
      NAME is a class on it, or what the object is called; shots and other templates count too.
      For what is made only in play, CLASS.FUNCTION in place of SCENE/NAME names the static function that makes it.
      --on SCENE/NAME        scenery behind it
      --states "Idle Run"    only these
      --moments 4            of each state
      --scale 1              pixels for a unit
      --at "0 -200"          where it stands
      --out sheet.png
    Sheet SCENE lists who is there.
    """;

string[] known = ["--on", "--states", "--moments", "--scale", "--at", "--out"];
try
{
    if (args is [] || args[0].StartsWith('-'))
        throw new FormatException(Help);
    // A word with neither a slash nor a dot can only be a scene.
    if (args[0].IndexOfAny(['/', '.']) < 0)
    {
        Console.WriteLine(string.Join('\n', Figures.NamesIn(args[0])));
        return 0;
    }
    // Options are read in pairs. A last one without its value gets "", which Text also returns for
    // an absent option, so both fall back to the default.
    var options = args.Skip(1).Chunk(2).ToLookup(static pair => pair[0], static pair => pair.ElementAtOrDefault(1) ?? "");
    if (options.Select(static option => option.Key).Except(known).FirstOrDefault() is { } wrong)
        throw new FormatException($"There is no option {wrong}, only {string.Join(", ", known)}.");
    new ContactSheet(Make(args[0]), Text("--on") is "" ? null : Make(Text("--on")))
    {
        Moments = (int)Numbers("--moments", "4")[0],
        Place = Numbers("--at", "") is [var x, var y] ? new(x, y) : null,
        Scale = Numbers("--scale", "1")[0],
        States = Words(Text("--states")),
    }.Save(Text("--out") is "" ? "sheet.png" : Text("--out"));

    SceneObject Make(string name) => name.Contains('.') ? Templates.Make(name) : Figures.Make(name);

    // If an option is repeated, the last one counts.
    string Text(string option) => options[option].LastOrDefault("");

    string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    // Only --at may be zero or negative.
    float[] Numbers(string option, string usual) => [.. Words(Text(option) is "" ? usual : Text(option)).Select(word =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && (number > 0 || option == "--at")
            ? number
            : throw new FormatException($"{option} takes a number, not '{word}'."))];
}
catch (FormatException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
// The sheet can be saved and the result still be 1, if errors were logged on the way.
return Log.ErrorCount > 0 ? 1 : 0;
