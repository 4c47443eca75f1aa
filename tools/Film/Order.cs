using Game;
using Game.Tests;

namespace Tools;

/// <summary>What the command line asks to have played and filmed.</summary>
internal sealed record Order(Casting Casting)
{
    private const string Help = """
        Film SCENE [options] lets the test player play a level, and lays its moments side by side.
          --out strip.png    without it, it only plays; further pages are strip-2.png and so on
          --mode easy|normal|hard   --players 2   --seed 3
          --weapons spreadshot,charge   --super beam   --charm smoke_dash
          --from 0.4         begins at that share of the boss's health
          --mortal           lost hearts stay lost
          --idle             nobody touches a button
          --boxes            red hurts, green can be hurt, pink can be parried, blue is solid, yellow is announced
          --hits             also the moments at which a player is hit
          --every 2          a picture every so many seconds, in place of the attacks
          --at 12.5,13       pictures of these seconds, in place of the attacks
          --width 960        of each picture
        """;

    public string? Out { get; init; }
    public bool ShowsBoxes { get; init; }
    public bool ShowsHits { get; init; }
    public float? Every { get; init; }
    public float[] At { get; init; } = [];
    public int Width { get; init; } = 480;

    /// <exception cref="FormatException">It tells what to write instead.</exception>
    public static Order Parse(string[] words)
    {
        if (words is [] || words[0].StartsWith('-'))
            throw new FormatException(Help);
        Playbill.Post();
        var order = new Order(Casting.Of(Playbill.Find(words[0])));
        for (var i = 1; i < words.Length; i++)
        {
            var (name, casting) = (words[i], order.Casting);
            order = name switch
            {
                "--out" => order with { Out = Value() },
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

            string Value() => ++i < words.Length ? words[i] : throw new FormatException($"{name} needs a value.");

            float Number(string text, float least, float most) => Casting.Number(name, text, least, most);
        }
        return order;
    }
}
