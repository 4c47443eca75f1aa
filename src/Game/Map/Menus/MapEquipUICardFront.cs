/*
 * Shows what is equipped in each slot, with the checklist as a last icon, and moves a cursor along
 * them. The icons must stand in the order of the Slot enum with the checklist after them, because
 * index is cast straight to a slot. ChangeSelection ends in Refresh, which reads the loadout anew.
 */
namespace Game;

/// <summary>The lid: two weapons, a super art, a charm, and the way to the checklist.</summary>
public sealed class MapEquipUICardFront : AbstractMapEquipUICardSide
{
    /// <summary>By slot, and last the checklist.</summary>
    public MapEquipUICardFrontIcon[] icons = [];
    public MapEquipUICursor cursor = null!;
    public Text title = null!;

    private int index;

    public bool checkListSelected => index == icons.Length - 1;

    /// <summary>
    /// On the checklist this is a value past the slots, so test checkListSelected first, as Refresh
    /// does before it calls Equipped.
    /// </summary>
    public MapEquipUICard.Slot Slot => (MapEquipUICard.Slot)index;

    public void Refresh()
    {
        foreach (var slot in Enum.GetValues<MapEquipUICard.Slot>())
            icons[(int)slot].SetIcons(WeaponProperties.GetIconPath(Equipped(slot)));
        cursor.SetPosition(icons[index]);
        title.Value = checkListSelected ? Localization.Translate("list_name").text : Equipped(Slot) switch
        {
            Weapon.None => Localization.Translate("level_weapon_none_name").text,
            Super.None => Localization.Translate("level_super_none_name").text,
            Charm.None => Localization.Translate("charm_none_name").text,
            var item => WeaponProperties.GetDisplayName(item),
        };
    }

    public void ChangeSelection(int direction)
    {
        // A step past either end is dropped, with no sound or redraw.
        if (index + direction < 0 || index + direction >= icons.Length)
            return;
        AudioManager.Play("menu_equipment_move");
        index += direction;
        Refresh();
    }
}

public sealed class MapEquipUICardFrontIcon : AbstractMapCardIcon;
