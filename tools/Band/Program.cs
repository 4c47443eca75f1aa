/*
 * Runs the band's workshop from the command line: the first argument picks the command, the rest
 * go to its local function or to Balance. Play takes a tune through Ensemble, Studio, Sheet and
 * Critic; Read stops at the score and skips the recording; Hear does without tunes and measures
 * noises. Wrong arguments only print the usage text.
 */
using System.Diagnostics;
using System.Reflection;
using Band;
using MeltySynth;
using Stage;

const string Usage = """
    play FILE.tune …   writes the tune's OGG file beside it, and says what the ear would object to
    read FILE.tune …   says what a reader would object to, at once: nothing is recorded
    hear [NAME …]      makes the game's noises whose keys or families begin so, all without a name, and measures them
    weigh SCENE …      plays a fight, and says for how much of it the effects cover the music; takes --mode, --players, --weapons … as Film does
    play and hear leave WAV files to listen to and pictures to look at in a folder of the system's temporary files, and name it.
    """;

// One for each copy of the repository, so that two people don't look at each other's sheets.
var folder = Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), "band", Path.GetFileName(Environment.CurrentDirectory))).FullName;
try
{
    // Play and weigh need at least one more argument, while a bare hear means all noises.
    if (args is ["play", _, ..])
        Play(args[1..]);
    else if (args is ["read", ..])
        Read(args[1..]);
    else if (args is ["hear", ..])
        Hear(args[1..]);
    else if (args is ["weigh", _, ..])
        Console.WriteLine(Balance.Weigh(args[1..]));
    else
        Console.WriteLine(Usage);
    if (args is ["play", _, ..] or ["hear", ..])
        Console.WriteLine($"WAV files and pictures are in {folder}");
    return 0;
}
catch (Exception fault) when (fault is FormatException or IOException)
{
    // Faults in a tune or with a file end in one line and exit code 1. Other exceptions pass
    // through with their stack trace, and the usage text counts as success.
    Console.Error.WriteLine(fault.Message);
    return 1;
}

void Read(string[] files)
{
    // The tunes are loaded one by one as the loop reaches them, so the reports on earlier files
    // are out before a later one fails.
    foreach (var tune in files.Select(file => new Tune(file)))
        Console.WriteLine(string.Join('\n', Critic.Read(tune, new(tune)).Prepend($"{tune.Name}: {tune.Bars} bars, {tune.Seconds:0} s")));
}

void Play(string[] files)
{
    const string Instruments = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
    if (!File.Exists(Instruments))
        throw new FormatException("The band has no instruments: install Debian's sox and fluid-soundfont-gm.");
    // Loaded once and used for all the tunes.
    var instruments = new SoundFont(Instruments);
    foreach (var file in files)
    {
        var tune = new Tune(file);
        var ensemble = new Ensemble(tune);
        var (left, right) = Studio.Record(tune, ensemble.Notes, instruments);
        var ogg = Path.ChangeExtension(file, ".ogg");
        Studio.Press(ogg, left, right);
        Studio.Save(Path.Combine(folder, tune.Name + ".wav"), left, right);
        // The picture shows the mean of both channels.
        Sheet.Draw([(tune.Name, [.. left.Zip(right, (a, b) => (a + b) / 2)])], Path.Combine(folder, tune.Name + ".png"));
        foreach (var line in Critic.Read(tune, ensemble).Concat(Critic.Listen(tune, left, right)))
            Console.WriteLine(line);
        // A file of 1.2 MB that lasts 90 s comes to 0.80 MB a minute.
        var (seconds, size) = (left.Length / (double)Noise.Rate, new FileInfo(ogg).Length / 1e6);
        Console.WriteLine($"{tune.Name}: {tune.Bars} bars, {seconds:0.0} s, {size:0.00} MB, {size * 60 / seconds:0.00} MB a minute\n");
    }
}

void Hear(string[] names)
{
    // Each public static method that returns a Noise, except Tune, is called once. Parameters
    // without a default get the same text, so in such a method they must be strings.
    var families = typeof(Noise).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(method => method.ReturnType == typeof(Noise) && method.Name != nameof(Noise.Tune))
        .Select(method => KeyValuePair.Create(method.Name,
            (Noise)method.Invoke(null, [.. method.GetParameters().Select(p => p.HasDefaultValue ? p.DefaultValue : "ya-hoo!")])!));
    // Upper and lower case differ here: the game's keys are in lower case, the families keep their
    // method names. ToList makes the families now, before the clock starts.
    var noises = families.Concat(Noises.All).Where(noise => names.Length == 0 || names.Any(noise.Key.StartsWith)).ToList();
    var clock = Stopwatch.StartNew();
    // The takes are made in parallel, and only their length is read.
    Parallel.ForEach(noises.SelectMany(n => n.Value.Takes(n.Key)), take => _ = take.Length);
    Console.WriteLine($"{noises.Count} noises made in {clock.ElapsedMilliseconds} ms");
    var sounds = new List<(string, float[])>();
    foreach (var (name, noise) in noises)
    {
        var take = noise.Record(0);
        Console.WriteLine($"{name,-32} volume {noise.Volume:0.00}  {Ear.Listen(take)}");
        Studio.Save(Path.Combine(folder, name + ".wav"), take, take);
        sounds.Add((name, take));
    }
    // Sixty sounds fill sheets 0 and 1 with 25 each and leave 10 for sheet 2.
    for (var i = 0; i < sounds.Count; i += 25)
        Sheet.Draw(sounds[i..Math.Min(sounds.Count, i + 25)], Path.Combine(folder, $"sheet{i / 25}.png"));
}
