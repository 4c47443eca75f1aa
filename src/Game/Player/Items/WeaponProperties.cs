/*
 * Looks up the price, icon and texts of an item by its enum value. Prices and shop icons come from
 * one table; a second table overrides the icon in a fight, and texts come from the localization
 * under keys built from the value's name. Boxed enum values are equal only when both type and
 * number match, so weapons, supers and charms can share a table without colliding. The static
 * constructor registers the icon sprites before the first lookup can run, so a new icon name in
 * either table is registered without further work.
 */
namespace Game;

/// <summary>The catalogue of everything a player can own: a <see cref="Weapon"/>, a <see cref="Super"/> or a <see cref="Charm"/>.</summary>
public static partial class WeaponProperties
{
    // Price in coins, and icon. What the shop never sells needs no icon of its own.
    private static readonly Dictionary<Enum, (int price, string icon)> Items = new()
    {
        [Weapon.level_weapon_peashot] = (2, "equip_icon_weapon_peashot"),
        [Weapon.level_weapon_spreadshot] = (4, "equip_icon_weapon_spread"),
        [Weapon.level_weapon_arc] = (2, "equip_icon_weapon_peashot"),
        [Weapon.level_weapon_homing] = (4, "equip_icon_weapon_homing"),
        [Weapon.level_weapon_exploder] = (2, ""),
        [Weapon.level_weapon_charge] = (4, "equip_icon_weapon_charge"),
        [Weapon.level_weapon_boomerang] = (4, "equip_icon_weapon_boomerang"),
        [Weapon.level_weapon_bouncer] = (4, "equip_icon_weapon_bouncer"),
        [Weapon.level_weapon_wide_shot] = (4, "equip_icon_weapon_wideshot"),
        [Weapon.plane_weapon_peashot] = (2, "equip_icon_weapon_peashot"),
        [Weapon.plane_weapon_laser] = (2, ""),
        [Weapon.plane_weapon_bomb] = (2, ""),
        [Weapon.arcade_weapon_peashot] = (2, ""),

        [Super.level_super_beam] = (0, "equip_icon_super_beam"),
        [Super.level_super_ghost] = (0, "equip_icon_super_ghost"),
        [Super.level_super_invincible] = (0, "equip_icon_super_invincible"),
        [Super.plane_super_bomb] = (10, ""),

        [Charm.charm_health_up_1] = (3, "equip_icon_charm_hp1"),
        [Charm.charm_health_up_2] = (5, "equip_icon_charm_hp2"),
        [Charm.charm_super_builder] = (3, "equip_icon_charm_super_builder"),
        [Charm.charm_smoke_dash] = (3, "equip_icon_charm_smoke-dash"),
        [Charm.charm_parry_plus] = (3, "equip_icon_charm_parry_plus"),
        [Charm.charm_pit_saver] = (3, "equip_icon_charm_pitsaver"),
        [Charm.charm_parry_attack] = (3, "equip_icon_charm_parry_attack"),
    };

    // Weapons that are never for sale have to be told apart in a fight all the same.
    private static readonly Dictionary<Enum, string> FightIcons = new()
    {
        [Weapon.level_weapon_arc] = "equip_icon_weapon_arc",
        [Weapon.level_weapon_exploder] = "equip_icon_weapon_exploder",
        [Weapon.plane_weapon_peashot] = "equip_icon_plane_peashot",
        [Weapon.plane_weapon_laser] = "equip_icon_plane_laser",
        [Weapon.plane_weapon_bomb] = "equip_icon_plane_bomb",
        [Super.plane_super_bomb] = "equip_icon_plane_super",
    };

    /// <summary>
    /// Field initializers run before this body in textual order, so both tables are filled by the
    /// time they are read here.
    /// </summary>
    static WeaponProperties()
    {
        // Distinct matters because several items share equip_icon_weapon_peashot, and each path is
        // to be registered once.
        foreach (var icon in Items.Values.Select(static item => item.icon).Concat(FightIcons.Values).Append("equip_icon_empty").Distinct())
        {
            // The name alone picks the sheet: equip_icon_plane_laser is drawn from the plane's
            // sheet, equip_icon_weapon_arc from the items' one.
            var sheet = icon.Contains("_plane_") ? "Player/Plane/Art/icons.svg" : "Player/Items/Art/icons.svg";
            Resources.Add("Icons/" + icon, () => new Sprite(sheet, icon.Length > 0 ? icon : "equip_icon_empty"));
        }
    }

    /// <summary>
    /// An item that is not in the table costs 0 and logs a warning. The listed supers on foot cost
    /// 0 too, so 0 does not tell that an item is missing.
    /// </summary>
    public static int GetValue(Enum item) => Find(item)?.price ?? 0;

    public static string GetDisplayName(Enum item) => TextOf(item, "name");

    public static string GetSubtext(Enum item) => TextOf(item, "subtext");

    public static string GetDescription(Enum item) => TextOf(item, "description");

    /// <summary>
    /// None is tested first because it has no entry, and looking it up would log a warning. A
    /// failed lookup does not match the tuple pattern and falls through to ERROR.
    /// </summary>
    public static string GetIconPath(Enum item) =>
        item is Weapon.None or Super.None or Charm.None ? "Icons/equip_icon_empty"
        : Find(item) is var (_, icon) ? "Icons/" + icon
        : "ERROR";

    /// <summary>
    /// The fight icon wins over the shop icon: level_weapon_arc loads equip_icon_weapon_arc here,
    /// while GetIconPath still gives the peashot's path.
    /// </summary>
    public static Sprite? GetIcon(Enum item) =>
        Resources.Load<Sprite>(FightIcons.TryGetValue(item, out var icon) ? "Icons/" + icon : GetIconPath(item));

    /// <summary>
    /// The key is the enum value's name and the topic, such as level_weapon_arc_name, so renaming a
    /// value cuts it off from its texts.
    /// </summary>
    private static string TextOf(Enum item, string about) => Localization.Find($"{item}_{about}")?.translation.text ?? "ERROR";

    private static (int price, string icon)? Find(Enum item)
    {
        if (Items.TryGetValue(item, out var found))
            return found;
        Log.Warning($"{item.GetType().Name} '{item}' not yet configured!");
        return null;
    }
}
