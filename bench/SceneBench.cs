/*
 * Reads scene names and options from the command line, then has a Tour visit the scenes in order
 * and prints a row of costs for each visit. Names come first and options after them; a wrong word
 * ends in a FormatException whose message tells the user what to write. All words are read before
 * the Tour opens its window, so a typing error costs no time. With several tours the same scenes
 * are visited again from a cleared save, and the memory printed after each shows whether it grows.
 */
using System.Diagnostics;
using Game;
using Game.Tests;

namespace Bench;

/// <summary>A row of figures for each scene that the command line names.</summary>
internal static class SceneBench
{
    private const string Help = """
        Bench SCENE [SCENE …] [options] comes to each scene from the title, plays it, and tells what it cost; "all" tours the game.
          --tours 2   --lines 720|1080   --mode easy|normal|hard   --players 2   --seed 3
          --weapons spreadshot,charge   --super beam   --charm smoke_dash
        """;

    private const string Legend = """
        ready: by the clock, with 400 of fade, so longer on a busy machine; work: of all threads meanwhile.
        busiest second, longest frame: the main thread's own time a frame, and at which second. cut: pictures made during play.
        """;

    private const int MostCutsNamed = 12;

    /// <exception cref="FormatException">It tells what to write instead.</exception>
    public static void Run(string[] words)
    {
        Playbill.Post();
        // Names end at the first word with a dash. What follows must be options and their values,
        // so a scene named after an option is taken for an unknown option.
        var names = words.TakeWhile(static word => !word.StartsWith('-')).ToArray();
        var scenes = names.SelectMany(ScenesCalled).ToArray();
        if (scenes is [])
            throw new FormatException(Help);
        // The casting needs some scene to begin with; the loop over the scenes puts in the right
        // one for each visit.
        var (casting, lines, tours) = (new Casting(scenes[0]), Window.DesignHeight, 1);
        for (var i = names.Length; i < words.Length; i++)
        {
            var name = words[i];
            if (name == "--lines")
                lines = (int)Casting.Number(name, Value(), 360, 2160);
            else if (name == "--tours")
                tours = (int)Casting.Number(name, Value(), 1, 100);
            else
                casting = casting.With(name, Value) ?? throw new FormatException($"There is no option {name}.\n{Help}");

            string Value() => ++i < words.Length ? words[i] : throw new FormatException($"{name} needs a value.");
        }

        using var tour = new Tour(lines);
        Console.WriteLine(Legend);
        Print($"{lines} lines", "ready ms", "work ms", "busiest ms", "longest ms", "cut", "pictures MB", "process MB", "");
        Print("at most", "1000", "", "4", "16", "0", lines == Window.DesignHeight ? "128" : "", "", "");
        // The limits for pictures and memory are meant for the design height, so other heights are
        // printed without them.
        var limit = lines == Window.DesignHeight ? " (400 at most)" : "";
        for (var round = 1; round <= tours; round++)
        {
            Tour.BeginNewGame();
            foreach (var scene in scenes)
                Print(tour.Visit(casting with { Scene = scene }));
            Console.WriteLine($"After tour {round}: {Environment.WorkingSet / 1e6:0} MB{limit}; at its worst moment {Peak() / 1e6:0} MB.");
        }
    }

    private static long Peak()
    {
        using var process = Process.GetCurrentProcess();
        return process.PeakWorkingSet64;
    }

    /// <summary>
    /// "all" stands for the scenes that have a name in Scene.Names, without the start scene. Any
    /// other word goes through Playbill.Find and gives one scene or an exception.
    /// </summary>
    private static IEnumerable<Scenes> ScenesCalled(string name) => name == "all"
        ? Enum.GetValues<Scenes>().Where(static scene => scene != Scenes.scene_start && Scene.Names.Contains($"{scene}"))
        : Enum.TryParse<Scenes>(Playbill.Find(name), out var scene) ? [scene] : throw new FormatException($"No loader leads to {name}.");

    private static void Print(Visit visit)
    {
        var (busiest, longest) = (visit.BusiestSecond, visit.LongestFrame);
        // "scene_level_slime" becomes "slime". The slice drops as many letters as "scene_" has
        // without looking at them, so it counts on names that begin so.
        Print(
            $"{visit.Scene}"["scene_".Length..].Replace("level_", ""),
            $"{visit.Ready:0}",
            $"{visit.LoadWork:0}",
            $"{busiest.Milliseconds:0.00} @{busiest.At}",
            $"{longest.Milliseconds:0.0} @{longest.At}",
            $"{visit.Cuts.Length}",
            $"{visit.PictureBytes / 1e6:0}",
            $"{visit.ProcessBytes / 1e6:0}",
            $"{visit.Outcome}, {visit.Frames.Count / Visit.Second} s");
        // The row counts every cut, while this list names a picture once and stops after twelve.
        if (visit.Cuts.Length > 0)
            Console.WriteLine($"    cut during play: {string.Join(", ", visit.Cuts.Distinct().Take(MostCutsNamed))}");
    }

    /// <summary>
    /// The last cell is free text behind the right-aligned columns, so at least one cell must be
    /// passed. An empty one leaves blanks, which are trimmed.
    /// </summary>
    private static void Print(string scene, params string[] cells) =>
        Console.WriteLine($"{scene,-28}{string.Concat(cells[..^1].Select(static cell => $"{cell,12}"))}  {cells[^1]}".TrimEnd());
}
