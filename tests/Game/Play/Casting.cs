using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>Who plays what, and with which equipment.</summary>
public sealed record Casting(Scenes Scene)
{
    /// <summary>Only the splash has a name that is none of the <see cref="Scenes"/>.</summary>
    public string SceneName { get; init; } = Scene.ToString();

    public Level.Mode Mode { get; init; } = Level.Mode.Normal;
    public int Players { get; init; } = 1;
    public int Seed { get; init; } = 1;

    public Weapon Weapon { get; init; } = Weapon.level_weapon_peashot;
    public Weapon SecondWeapon { get; init; } = Weapon.None;
    public Super Super { get; init; } = Super.None;
    public Charm Charm { get; init; } = Charm.None;

    /// <summary>Otherwise lost hearts come back, so that no level waits for a cleverer player.</summary>
    public bool IsMortal { get; init; }

    /// <summary>Nobody touches a button.</summary>
    public bool IsIdle { get; init; }

    /// <summary>What player two does.</summary>
    public Partner Partner { get; init; }

    /// <summary>Everybody stays there and shoots.</summary>
    public Post? Post { get; init; }

    /// <summary>Blows from nowhere take the boss down to this share of its health.</summary>
    public float From { get; init; } = 1;

    /// <summary>In place of the scene's own.</summary>
    public Func<Hints>? Hints { get; init; }

    /// <summary>A scene of the test's own, in place of the game's of that name.</summary>
    public Stage.Scene? Set { get; init; }

    /// <summary>The words that ask for it.</summary>
    public string CommandLine =>
        $"{SceneName.Replace("scene_level_", "")} --mode {Word(Mode)} --players {Players} --seed {Seed} "
        + $"--weapons {Word(Weapon)},{Word(SecondWeapon)} --super {Word(Super)} --charm {Word(Charm)}"
        + (IsIdle ? " --idle" : IsMortal ? " --mortal" : "") + (From < 1 ? $" --from {From}" : "")
        + (Partner == Partner.Plays ? "" : $" --partner {Partner}".ToLowerInvariant())
        + (Post is null ? "" : $" --stand {Post}")
        + (Hints?.Invoke() switch { null => "", WalkOn => " --walk-on", var own => $" --hints {own.Name}" });

    public static Casting Of(string scene) => new(Enum.TryParse<Scenes>(scene, out var known) ? known : default) { SceneName = scene };

    /// <exception cref="FormatException">It tells what the option takes.</exception>
    public static float Number(string option, string text, float least, float most) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw new FormatException($"{option} takes a number from {least} to {most}, not '{text}'.");

    /// <summary>As an option of a command line changes it; nothing for one that isn't about the casting.</summary>
    /// <param name="value">Takes the next word.</param>
    public Casting? With(string option, Func<string> value) => option switch
    {
        "--mode" => this with { Mode = Named<Level.Mode>(value()) },
        "--players" => this with { Players = (int)Number(option, value(), 1, 2) },
        "--seed" => this with { Seed = (int)Number(option, value(), 0, 1 << 24) },
        "--weapons" when value().Split(',') is var both => this with
        {
            Weapon = Named<Weapon>(both[0]),
            SecondWeapon = both.Length > 1 ? Named<Weapon>(both[1]) : Weapon.None,
        },
        "--super" => this with { Super = Named<Super>(value()) },
        "--charm" => this with { Charm = Named<Charm>(value()) },
        "--partner" => this with { Players = 2, Partner = Named<Partner>(value()) },
        "--mortal" => this with { IsMortal = true },
        "--idle" => this with { IsIdle = true, IsMortal = true },
        "--hints" when Tests.Hints.Named(value(), Scene).GetType() is var kind => this with
        {
            Hints = () => (Hints)Activator.CreateInstance(kind)!,
        },
        "--walk-on" => this with { Hints = () => new WalkOn(Scene) },
        _ => null,
    };

    /// <summary>Luck apart from the game's: the same for the same level, difficulty, players and seed.</summary>
    public Random Dice() => new(((Seed * 100 + (int)Scene) * 3 + (int)Mode) * 2 + Players);

    /// <summary>All that goes before the scene is loaded.</summary>
    public void Seat()
    {
        Chance.Seed(Seed);
        Level.SetCurrentMode(Mode);
        PlayerManager.Seat(Players);
        (Hints?.Invoke() ?? Tests.Hints.For(Scene)).Prepare(PlayerData.Data, Mode);
        foreach (var id in PlayerManager.ids)
        {
            var loadout = PlayerData.Data.Loadouts.GetPlayerLoadout(id);
            (loadout.primaryWeapon, loadout.secondaryWeapon, loadout.super, loadout.charm) = (Weapon, SecondWeapon, Super, Charm);
        }
    }

    private static string Word(Enum item) => Regex.Replace($"{item}", "^(level_[a-z]+|charm)_", "").ToLowerInvariant();

    /// <summary>By the end of its name.</summary>
    private static T Named<T>(string word)
        where T : struct, Enum =>
        Enum.GetNames<T>().FirstOrDefault(name => $"_{name}".EndsWith($"_{word}", StringComparison.OrdinalIgnoreCase)) is { } found
            ? Enum.Parse<T>(found)
            : throw new FormatException($"There is no {word}, only {string.Join(", ", Enum.GetNames<T>())}.");
}
