using Game;
using Game.Tests;

namespace Tools;

/// <summary>Plays levels on every difficulty, alone and as two, with one seed after another, and tells only of what goes wrong.</summary>
internal static class Tour
{
    private static readonly Weapon[] Weapons = [.. Named<Weapon>("level_").Except([Weapon.level_weapon_peashot])];
    private static readonly Super[] Supers = [.. Named<Super>("level_"), Super.None];
    private static readonly Charm[] Charms = Enum.GetValues<Charm>();

    /// <returns>Whether all went well.</returns>
    public static bool Run(Order order)
    {
        var (plays, failures) = (0, 0);
        foreach (var casting in Castings(order).Select(casting => Equip(casting, order)))
        {
            plays++;
            if (Fault(order with { Casting = casting }) is not { } fault)
                continue;
            failures++;
            Console.WriteLine($"FAILED: Film {casting.CommandLine}{(order.IsHeckled ? " --heckle" : "")}");
            Console.WriteLine($"    {fault.ReplaceLineEndings("\n    ")}");
        }
        Console.WriteLine($"{plays} plays, {failures} failed, {Environment.CpuUsage.TotalTime.TotalSeconds:0} s of processor time");
        return failures == 0;
    }

    /// <summary>Every difficulty, alone and as two, unless the command line settles it.</summary>
    public static IEnumerable<Casting> Castings(Order order) =>
        from seed in order.Seeds
        from scene in order.Scenes
        from mode in order.Given.Contains("--mode") ? [order.Casting.Mode] : Enum.GetValues<Level.Mode>()
        from players in order.Given.Contains("--players") ? [order.Casting.Players] : (int[])[1, 2]
        select order.Casting with { Scene = scene, SceneName = $"{scene}", Mode = mode, Players = players, Seed = seed };

    /// <summary>By lot, where the command line leaves it open.</summary>
    private static Casting Equip(Casting casting, Order order)
    {
        // The test player aims as if all shots flew straight: with two weapons that don't, a fight can outlast its patience.
        var dice = casting.Dice();
        Weapon[] weapons = [Weapon.level_weapon_peashot, Weapons[dice.Next(Weapons.Length)]];
        dice.Shuffle(weapons);
        if (!order.Given.Contains("--weapons"))
            casting = casting with { Weapon = weapons[0], SecondWeapon = weapons[1] };
        return casting with
        {
            Super = order.Given.Contains("--super") ? casting.Super : Supers[dice.Next(Supers.Length)],
            Charm = order.Given.Contains("--charm") ? casting.Charm : Charms[dice.Next(Charms.Length)],
        };
    }

    /// <summary>A test player who trips over something must not end the others' plays.</summary>
    private static string? Fault(Order order)
    {
        try
        {
            return Showing.Play(order) is (false, var report) ? report : null;
        }
        catch (Exception fault)
        {
            return fault.ToString();
        }
    }

    private static T[] Named<T>(string start)
        where T : struct, Enum => [.. Enum.GetValues<T>().Where(item => item.ToString().StartsWith(start, StringComparison.Ordinal))];
}
