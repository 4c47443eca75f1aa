/*
 * Plays the slime level once for each weapon, super art and charm, and checks that it is won, that
 * the item was used and that nothing was complained of. Loadouts turns the enum names into test
 * cases, and the test turns each name back into an item.
 */
namespace Game.Tests;

/// <summary>The slime is beaten with everything that a player on foot can carry.</summary>
public sealed class ArsenalTests
{
    public static TheoryData<string, int> Loadouts
    {
        get
        {
            var loadouts = new TheoryData<string, int>();
            // The prefixes leave out None and whatever is made for planes.
            foreach (var item in Enum.GetNames<Weapon>().Concat(Enum.GetNames<Super>()).Concat(Enum.GetNames<Charm>()))
                if (item.StartsWith("level_", StringComparison.Ordinal) || item.StartsWith("charm_", StringComparison.Ordinal))
                    loadouts.Add(item, 1);
            loadouts.Add(nameof(Weapon.level_weapon_homing), 2);
            foreach (var super in Enum.GetNames<Super>().Where(static name => name.StartsWith("level_", StringComparison.Ordinal)))
                loadouts.Add(super, 2);
            return loadouts;
        }
    }

    [Theory]
    [MemberData(nameof(Loadouts))]
    public void SlimeIsBeatenWith(string item, int players)
    {
        // A name fits only one of the three enums; the other two fall back to the peashot or to
        // None.
        using var play = new Performance(new(Scenes.scene_level_slime)
        {
            Players = players,
            Weapon = Enum.TryParse<Weapon>(item, out var weapon) ? weapon : Weapon.level_weapon_peashot,
            Super = Enum.TryParse<Super>(item, out var super) ? super : Super.None,
            Charm = Enum.TryParse<Charm>(item, out var charm) ? charm : Charm.None,
        });
        var sawSuper = false;
        // The condition notes a super art in passing. With |= the find is remembered after the art
        // has gone, so the next line can demand one exactly when one was cast.
        Assert.True(play.PlayToEnd(() => sawSuper |= World.Find<AbstractPlayerSuper>() is not null), play.Report);
        Assert.Equal(play.Casting.Super != Super.None, sawSuper);
        Assert.True(Level.ScoringData!.superMeterUsed > 0 || weapon == Weapon.level_weapon_wide_shot, "No EX shot and no super art hit");
        Assert.True(play.PlayUntil(static () => Scene.Active == nameof(Scenes.scene_win), 30), play.Report);
        Assert.Empty(play.Complaints);
    }
}
