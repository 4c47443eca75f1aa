using Stage;
using Tools;

if (args.Length == 0)
{
    Console.WriteLine(
        "Sheet Class.Function [--on Class.Function] [--states \"Idle Run\"] [--moments 4] [--scale 1] [--at \"0 -200\"] [--out sheet.png]");
    Console.WriteLine("prints every state of a template, at play size on its scenery and as silhouettes. There are:");
    foreach (var name in Templates.Names)
        Console.WriteLine($"  {name}");
    return 0;
}

var options = args.Skip(1).Chunk(2).ToDictionary(static pair => pair[0], static pair => pair.ElementAtOrDefault(1) ?? "");
var sheet = new ContactSheet(Templates.Make(args[0]), options.TryGetValue("--on", out var scenery) ? Templates.Make(scenery) : null)
{
    Moments = int.Parse(options.GetValueOrDefault("--moments", "4")),
    Place = options.TryGetValue("--at", out var place) && place.Split(' ') is [var x, var y] ? new(float.Parse(x), float.Parse(y)) : null,
    Scale = float.Parse(options.GetValueOrDefault("--scale", "1")),
    States = options.GetValueOrDefault("--states", "").Split(' ', StringSplitOptions.RemoveEmptyEntries),
};
sheet.Save(options.GetValueOrDefault("--out", "sheet.png"));
return Log.ErrorCount > 0 ? 1 : 0;
