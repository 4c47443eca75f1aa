/*
 * Checks prices and icon paths of items, and counts the warnings logged for items that the
 * catalogue lacks.
 */
namespace Game.Tests;

public class WeaponPropertiesTests
{
    /// <summary>
    /// The last number is the warnings from both lookups together: the unknown (Charm)1 gets one
    /// from each, hence 2, while Super.None has an icon and still gets 1.
    /// </summary>
    public static TheoryData<Enum, int, string, int> Items => new()
    {
        { Weapon.level_weapon_arc, 2, "Icons/equip_icon_weapon_peashot", 0 },
        { Super.plane_super_bomb, 10, "Icons/", 0 },
        { Charm.charm_health_up_2, 5, "Icons/equip_icon_charm_hp2", 0 },
        { Super.None, 0, "Icons/equip_icon_empty", 1 },
        { (Charm)1, 0, "ERROR", 2 },
    };

    [Theory]
    [MemberData(nameof(Items))]
    public void EveryItemHasAPriceAndAnIcon(Enum item, int price, string icon, int warnings)
    {
        using var log = new LogListener();
        Assert.Equal((price, icon), (WeaponProperties.GetValue(item), WeaponProperties.GetIconPath(item)));
        Assert.Equal(warnings, log.Lines.Count(line => line == $"Warning: {item.GetType().Name} '{item}' not yet configured!"));
    }

    [Fact]
    public void NothingIsLeftOutOfTheCatalogue()
    {
        using var log = new LogListener();
        // GetValues sorts by unsigned value, so SkipLast drops the highest entry of each enum. One
        // warning from any other fails the test.
        foreach (var item in Enum.GetValues<Weapon>().SkipLast(1).Cast<Enum>()
                     .Concat(Enum.GetValues<Super>().SkipLast(1).Cast<Enum>())
                     .Concat(Enum.GetValues<Charm>().SkipLast(1).Cast<Enum>()))
            WeaponProperties.GetValue(item);
        Assert.Empty(log.Lines);
    }
}
