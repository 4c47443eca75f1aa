/*
 * Turns the words of the command line into one immutable order, which Crew and Hideouts then read.
 * Parse takes the scene first and goes through the options from left to right, each making a
 * changed copy of the order so far; what it does not know itself it offers to the Casting. Wrong
 * input ends in a FormatException whose message is meant for the user.
 */
using Game;
using Game.Tests;

namespace Tools;

/// <summary>What the command line asks to have played and filmed.</summary>
internal sealed record Order(Casting Casting)
{
    /// <summary>
    /// Shown when no scene is given and after an unknown option, so a new option has to be
    /// described here as well.
    /// </summary>
    private const string Help = """
        Film SCENE [options] lets the test player play a level, and lays its moments side by side.
          --out strip.png    without it, it only plays; further pages are strip-2.png and so on
          --mode easy|normal|hard   --players 2   --seed 3
          --weapons spreadshot,charge   --super beam   --charm smoke_dash
          --from 0.4         begins at that share of the boss's health
          --mortal           lost hearts stay lost
          --idle             nobody touches a button
          --hints NAME       others than the scene's usual ones, such as ZavirStagePlayOtherCourse
          --walk-on          only holds Right and Shoot, and jumps at edges
          --partner idle     player two stands still, is slow or dead
          --heckle           pauses, joins, deaths and leaves at random moments
          --boxes            red hurts, green can be hurt, pink can be parried, blue is solid, yellow is announced
          --hits             also the moments at which a player is hit
          --every 2          a picture every so many seconds, in place of the attacks
          --at 12.5,13       pictures of these seconds, in place of the attacks
          --width 960        of each picture
          --stand -400,-200  holds a player there for a minute of each phase, and tells what hits him; -400,-200,duck keeps him low
          --stand all        tries every floor or all the sky, and tells where hardly anything does
        Film all [options] plays every level, and tells only of those that go wrong.
          --seeds 1-5        one after another; with a SCENE, that level alone
          Each is played on every difficulty, alone and as two, with equipment by lot, unless an option settles one of these.
        """;

    /// <summary>The options that were written out.</summary>
    public string[] Given { get; init; } = [];

    /// <summary>
    /// Set from the Casting only when an order is constructed. A copy made by with keeps the old
    /// values, so whoever changes the scene or seed of the Casting has to set these too.
    /// </summary>
    public Scenes[] Scenes { get; init; } = [Casting.Scene];
    public int[] Seeds { get; init; } = [Casting.Seed];
    /// <summary>
    /// Even a single number after --seeds makes a tour, while --seed does so only with a range.
    /// </summary>
    public bool IsTour => Scenes.Length > 1 || Seeds.Length > 1 || Given.Contains("--seeds");
    public bool IsHeckled { get; init; }
    public bool SeeksHideouts { get; init; }
    public string? Out { get; init; }
    public bool ShowsBoxes { get; init; }
    public bool ShowsHits { get; init; }
    /// <summary>
    /// As long as this is null and At is empty, Crew picks the moments itself.
    /// </summary>
    public float? Every { get; init; }
    public float[] At { get; init; } = [];
    public int Width { get; init; } = 480;

    /// <exception cref="FormatException">It tells what to write instead.</exception>
    public static Order Parse(string[] words)
    {
        // The scene has to come first, so an option in its place gets the help.
        if (words is [] || words[0].StartsWith('-'))
            throw new FormatException(Help);
        Playbill.Post();
        var order = words[0] == "all" ? new Order(new Casting(default)) { Scenes = AllLevels } : new(Casting.Of(Playbill.Find(words[0])));
        // Value moves i on as well, so a word that was taken as a value is not read as an option.
        for (var i = 1; i < words.Length; i++)
        {
            // The name is kept before Value moves on, so that its message names the option and not
            // the value. The Casting holds what earlier options have set.
            var (name, casting) = (words[i], order.Casting);
            order = name switch
            {
                "--out" => order with { Out = Value() },
                "--seed" or "--seeds" when Seeds(Value()) is var seeds => order with
                {
                    Seeds = seeds,
                    Casting = casting with { Seed = seeds[0] },
                },
                "--heckle" => order with { IsHeckled = true },
                "--stand" when Value() is var place => order with
                {
                    SeeksHideouts = true,
                    Casting = place == "all" ? casting : casting with { Post = Place(place) },
                },
                "--boxes" => order with { ShowsBoxes = true },
                "--hits" => order with { ShowsHits = true },
                "--every" => order with { Every = Number(Value(), 0.01f, 1000) },
                "--at" => order with { At = [.. Value().Split(',').Select(time => Number(time, 0, 10000)).Order()] },
                "--width" => order with { Width = (int)Number(Value(), 160, 1920) },
                "--from" => order with { Casting = casting with { From = Number(Value(), 0, 1) } },
                _ => order with
                {
                    Casting = casting.With(name, Value) ?? throw new FormatException($"There is no option {name}.\n{Help}"),
                },
            };

            // In SCENE --seed 3, i is 1 at --seed; this makes it 2 and returns 3. Casting.With
            // gets the method itself, so an option without a value need not call it.
            string Value() => ++i < words.Length ? words[i] : throw new FormatException($"{name} needs a value.");

            float Number(string text, float least, float most) => Casting.Number(name, text, least, most);

            Post Place(string text)
            {
                // Two numbers make a standing post; a third part has to be the word duck, and its
                // presence alone sets the flag.
                var parts = text.Split(',');
                return parts is [_, _] or [_, _, "duck"]
                    ? new(new(Number(parts[0], -10000, 10000), Number(parts[1], -10000, 10000)), parts.Length == 3)
                    : throw new FormatException($"--stand takes all, X,Y or X,Y,duck, not '{text}'.");
            }

            int[] Seeds(string range)
            {
                // 1-5 gives 1, 2, 3, 4, 5, and so does 5-1, because the ends are sorted. A lone 3
                // is both first and last and gives one seed. Number returns a float, which holds
                // whole numbers exactly up to 1 << 24.
                int[] ends = [.. range.Split('-', 2).Select(end => (int)Number(end, 0, 1 << 24)).Order()];
                return [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)];
            }
        }
        order = order with { Given = words };
        // Checked after the last option, since --out and the seeds may come in either order.
        return order is { IsTour: true, Out: not null } ? throw new FormatException("--out films one level with one seed.") : order;
    }

    /// <summary>
    /// Goes by the names of the enum's values, so a new level joins the tour if its name begins
    /// like the others.
    /// </summary>
    private static Scenes[] AllLevels =>
        [.. Enum.GetValues<Scenes>().Where(static scene => $"{scene}".StartsWith("scene_level_", StringComparison.Ordinal))];
}
