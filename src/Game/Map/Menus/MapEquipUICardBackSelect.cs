/*
 * Fills the tray of choices for one equipment slot, moves a cursor over it and writes the chosen
 * item into the loadout. Setup has to run first: it stores the slot, which decides both the item
 * array and the icon array, draws the icons and puts the cursor on what is equipped. Items and
 * icons are paired by position, so index serves for both. ChangeSelection moves index and ends in
 * ShowSelected, which rewrites the texts, while Accept equips the item under index and runs Setup
 * again so that the icons match the new loadout.
 */
using Slot = Game.MapEquipUICard.Slot;

namespace Game;

/// <summary>The tray with all that fits one slot. What the player doesn't own yet is a parcel.</summary>
public sealed class MapEquipUICardBackSelect : AbstractMapEquipUICardSide
{
    /// <summary>
    /// The number of rows is Items.Length / Columns, so an item array should hold a multiple of
    /// three. A seventh weapon would still give 7 / 3 = 2 rows, and ChangeSelection could not reach
    /// it.
    /// </summary>
    public const int Columns = 3;

    public static readonly Enum[] WEAPONS =
    [
        Weapon.level_weapon_peashot, Weapon.level_weapon_spreadshot, Weapon.level_weapon_homing,
        Weapon.level_weapon_bouncer, Weapon.level_weapon_charge, Weapon.level_weapon_boomerang,
    ];

    public static readonly Enum[] SUPERS = [Super.level_super_beam, Super.level_super_invincible, Super.level_super_ghost];

    public static readonly Enum[] CHARMS =
    [
        Charm.charm_health_up_1, Charm.charm_super_builder, Charm.charm_smoke_dash,
        Charm.charm_parry_plus, Charm.charm_health_up_2, Charm.charm_parry_attack,
    ];

    public Text headerText = null!, titleText = null!, exText = null!, descriptionText = null!;
    public MapEquipUICursor cursor = null!;

    /// <summary>Pinned to what is equipped.</summary>
    public MapEquipUICursor selectionCursor = null!;
    public MapEquipUICardBackSelectIcon[] normalIcons = [], superIcons = [];
    public SceneObject iconsBack = null!, superIconsBack = null!;

    /// <summary>The key for it, where there is something to take.</summary>
    public SceneObject takeHint = null!;
    public Sprite parcel = null!;
    public Sprite[] roundStitches = [], tagStitches = [];

    private Slot slot;
    private int index;

    /// <summary>
    /// SHOT_A and SHOT_B both fall to the last case and share the weapons.
    /// </summary>
    private Enum[] Items => slot switch { Slot.SUPER => SUPERS, Slot.CHARM => CHARMS, _ => WEAPONS };

    private MapEquipUICardBackSelectIcon[] selectedIcons => slot == Slot.SUPER ? superIcons : normalIcons;

    public void Setup(Slot slot)
    {
        this.slot = slot;
        headerText.Value = MapEquipUICard.NameOf(slot);
        (superIconsBack.Active, iconsBack.Active) = (slot == Slot.SUPER, slot != Slot.SUPER);
        // selectedIcons reads the slot field, so the field must be set before this loop.
        foreach (var icon in normalIcons.Concat(superIcons))
            icon.SceneObject.Active = selectedIcons.Contains(icon);

        // For SUPER and CHARM this is a weapon too, but then nothing turns grey, because Equals is
        // false between values of different enum types.
        var inOtherHand = slot == Slot.SHOT_A ? loadout.secondaryWeapon : loadout.primaryWeapon;
        foreach (var (item, icon) in Items.Zip(selectedIcons))
        {
            if (Owns(item))
                icon.SetIcons(WeaponProperties.GetIconPath(item), isGrey: item.Equals(inOtherHand));
            else
                icon.SetIcon(parcel);
            // An empty array switches the stitch off.
            icon.Sew(!Owns(item) || item is Weapon.None or Super.None or Charm.None ? [] : item is Charm ? tagStitches : roundStitches);
        }

        // IndexOf gives -1 when the equipped item is not in the array, as with None. The moving
        // cursor then starts on item 0, and the pinned one is hidden so that it doesn't mark an
        // item that isn't worn.
        var equipped = Array.IndexOf(Items, Equipped(slot));
        index = Math.Max(0, equipped);
        selectionCursor.image.Enabled = equipped >= 0;
        selectionCursor.SetPosition(selectedIcons[index]);
        ShowSelected();
    }

    public void ChangeSlot(int direction)
    {
        var count = Enum.GetValues<Slot>().Length;
        AudioManager.Play("menu_equipment_move");
        // Adding count keeps the remainder from going negative on a step back: with four slots, (0
        // - 1 + 4) % 4 = 3, so the first slot leads to the last.
        Setup((Slot)(((int)slot + direction + count) % count));
    }

    public void ChangeSelection(Trilean2 direction)
    {
        // Up is positive in y but rows count downwards, hence the minus. From index 4 (column 1,
        // row 1) a step up gives row 0 and index 1.
        var (column, row) = (index % Columns + (int)direction.x, index / Columns - (int)direction.y);
        // The column needs its own test: column 3 of row 0 would otherwise become index 3, the
        // start of the next row.
        if (column is < 0 or >= Columns || row < 0 || row >= Items.Length / Columns)
            return;
        AudioManager.Play("menu_equipment_move");
        index = row * Columns + column;
        ShowSelected();
    }

    public void Accept()
    {
        AudioManager.Play("menu_equipment_equip");
        var item = Items[index];
        if (!CanTake(item))
        {
            AudioManager.Play("menu_locked");
            return;
        }

        // Read before Equip, since afterwards it would describe the new loadout and not the one
        // the player acted on.
        var onSame = item.Equals(Equipped(slot));
        selectedIcons[index].SelectIcon();
        cursor.SelectIcon(onSame);
        selectionCursor.SelectIcon(onSame);
        Equip(item);
        // A swap changes which weapon is grey, and the pinned cursor has to move, so the whole
        // tray is drawn again.
        Setup(slot);
    }

    private static string Riddle(int length) => string.Join(' ', Enumerable.Repeat('?', length));

    private bool Owns(Enum item) => PlayerData.Data.IsUnlocked(playerID, item);

    /// <summary>The only weapon stays where it is.</summary>
    private bool CanTake(Enum item) => Owns(item)
        && !(slot == Slot.SHOT_B && item.Equals(loadout.primaryWeapon) && loadout.secondaryWeapon == Weapon.None);

    /// <summary>A weapon taken from the other hand leaves this hand's in its place.</summary>
    private void Equip(Enum item)
    {
        // The old pair is kept for the swap. With peashot and homing in hand, taking homing for
        // SHOT_A gives homing and peashot, while taking bouncer gives bouncer and homing.
        var (first, second) = (loadout.primaryWeapon, loadout.secondaryWeapon);
        switch (item)
        {
            case Weapon weapon when slot == Slot.SHOT_A:
                (loadout.primaryWeapon, loadout.secondaryWeapon) = (weapon, weapon == second ? first : second);
                break;
            // SHOT_B. CanTake has already refused the primary weapon when the second hand is
            // empty; without that, the swap would put None in the first hand.
            case Weapon weapon:
                (loadout.primaryWeapon, loadout.secondaryWeapon) = (weapon == first ? second : first, weapon);
                // Must come before the next line, which sets the flag read here. The notice is
                // raised when no second weapon had been equipped before, and |= keeps one that is
                // still pending.
                loadout.MustNotifySwitchRegularWeapon |= !loadout.HasEquippedSecondaryRegularWeapon;
                loadout.HasEquippedSecondaryRegularWeapon = true;
                break;
            case Super super:
                loadout.super = super;
                break;
            case Charm charm:
                loadout.charm = charm;
                break;
        }
    }

    private void ShowSelected()
    {
        var item = Items[index];
        cursor.SetPosition(selectedIcons[index]);
        takeHint.Active = CanTake(item) && !item.Equals(Equipped(slot));
        (titleText.Value, exText.Value, descriptionText.Value) = Owns(item)
            ? (WeaponProperties.GetDisplayName(item).ToUpperInvariant(), WeaponProperties.GetSubtext(item),
                WeaponProperties.GetDescription(item))
            : ("LOCKED", Riddle(9), Riddle(41));
    }
}

/// <summary>A stitch runs round the edge of whatever can be taken.</summary>
public sealed class MapEquipUICardBackSelectIcon : AbstractMapCardIcon
{
    private const float FRAME_DELAY = 0.07f;

    public Image stitch = new() { Shadow = 0, Enabled = false };

    private Sprite[] frames = [];
    private float time;

    public void Sew(Sprite[] stitches) =>
        (frames, stitch.Sprite, stitch.Enabled) = (stitches, stitches.FirstOrDefault(), stitches.Length > 0);

    protected override void EachFrame()
    {
        // The time runs on through later calls of Sew. With three frames, 0.30 seconds gives 4 %
        // 3, frame 1. The Enabled check also guards the remainder, as Sew enables the stitch only
        // when there are frames.
        if (stitch.Enabled)
            stitch.Sprite = frames[(int)((time += Clock.Delta) / FRAME_DELAY) % frames.Length];
    }

    internal override SceneObject At(float x, float y)
    {
        var icon = base.At(x, y);
        icon.Add(new SceneObject("Stitch") { stitch });
        return icon;
    }
}
