/*
 * Numbers the weapons, supers and charms. Each value is written out, so members can be moved or
 * added without shifting the rest, but a number that a save may hold must keep its meaning.
 */
namespace Game;

// Save files hold the numbers of all items.
public enum Weapon
{
    level_weapon_peashot = 1456773641,
    level_weapon_spreadshot = 1456773649,
    level_weapon_arc = 1458758183,
    level_weapon_homing = 1460621839,
    level_weapon_exploder = 1465906052,
    level_weapon_charge = 1466416941,
    level_weapon_boomerang = 1466518900,
    level_weapon_bouncer = 1467024095,
    level_weapon_wide_shot = 1487081743,
    plane_weapon_peashot = 1457006169,
    plane_weapon_laser = 1472466748,
    plane_weapon_bomb = 1492758857,
    arcade_weapon_peashot = 1471278573,
    /// <summary>
    /// None is not zero, here or in the two enums below, so a field left at its default is not
    /// None; an empty slot has to be set.
    /// </summary>
    None = int.MaxValue,
}

public enum Super
{
    level_super_beam = 1456815409,
    level_super_ghost = 1467617939,
    level_super_invincible = 1495012282,
    plane_super_bomb = 1501504900,
    None = int.MaxValue,
}

public enum Charm
{
    charm_health_up_1 = 1460832742,
    charm_health_up_2 = 1500641115,
    charm_super_builder = 1460880866,
    charm_smoke_dash = 1461001046,
    charm_parry_plus = 1487051212,
    charm_pit_saver = 1487056728,
    charm_parry_attack = 1500621999,
    None = int.MaxValue,
}
