using System.Diagnostics;
using System.Reflection;
using Band;
using Stage;

if (args is ["hear", ..])
{
    Hear(args[1..]);
    return 0;
}
return 1;

static void Hear(string[] names)
{
    var folder = Path.Combine(Path.GetTempPath(), "band");
    Directory.CreateDirectory(folder);
    var families = typeof(Noise).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(method => method.ReturnType == typeof(Noise) && method.Name != nameof(Noise.Tune))
        .Select(method => KeyValuePair.Create(method.Name,
            (Noise)method.Invoke(null, [.. method.GetParameters().Select(p => p.HasDefaultValue ? p.DefaultValue : "ya-hoo!")])!));
    var keys = Assembly.Load("BrimbleAndTolvar").GetTypes()
        .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static))
        .Where(field => field.FieldType == typeof(Dictionary<string, Noise>))
        .SelectMany(field => (Dictionary<string, Noise>)field.GetValue(null)!);
    var noises = families.Concat(keys).Where(n => names.Length == 0 || names.Any(name => n.Key.StartsWith(name, StringComparison.Ordinal))).ToList();
    var clock = Stopwatch.StartNew();
    Parallel.ForEach(noises.SelectMany(n => n.Value.Takes), take => _ = take.Length);
    Console.WriteLine($"{noises.Count} noises made in {clock.ElapsedMilliseconds} ms, {Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds:0} ms of all cores");
    var sounds = new List<(string, float[])>();
    foreach (var (name, noise) in noises)
    {
        var take = noise.Record(0);
        Console.WriteLine($"{name,-32} volume {noise.Volume:0.00}  {Ear.Listen(take)}");
        sounds.Add((name, take));
    }
    for (var i = 0; i < sounds.Count; i += 25)
        Sheet.Draw(sounds[i..Math.Min(sounds.Count, i + 25)], Path.Combine(folder, $"sheet{i / 25}.png"));
}
