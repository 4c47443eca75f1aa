/*
 * Holds the parts the trunk's faces are made of: an icon that rocks while idle and jumps when
 * picked, a base that ties a face to one player, and a cursor that is set down beside an icon. At
 * and Template wrap the components into scene objects with an Animator, whose scripts go back to
 * Idle after a Select. A face reads the loadout through the player id that Init stores, so Init
 * has to come first.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A picture on a player's trunk.</summary>
public abstract class AbstractMapCardIcon : AbstractSceneComponent
{
    /// <summary>
    /// One swing of the idle tilt takes 2 seconds, as long as the loop, so it repeats without a
    /// jump.
    /// </summary>
    private static readonly AnimatorScript Script = new("Icon")
    {
        { "Idle", Loop(2, Glide.Size(static _ => 1), Glide.Tilt(static time => 3 * MathF.Sin(time * MathF.PI))) },
        { "Select", Once(0.3, Glide.Size(1.4f, 1, 0.3f), Glide.Tilt(-18, 0, 0.3f)), On("end", "Idle") },
    };

    public Image iconImage = new();

    public void SetIcons(string iconPath, bool isGrey = false)
    {
        SetIcon(Resources.Load<Sprite>(iconPath));
        // Has to follow SetIcon, which sets the material back to Normal.
        iconImage.Material = isGrey ? Material.GreyCard : Material.Normal;
    }

    /// <summary>
    /// Without a sprite the earlier picture stays, but its material still turns Normal.
    /// </summary>
    public void SetIcon(Sprite? sprite) => (iconImage.Sprite, iconImage.Material) = (sprite ?? iconImage.Sprite, Material.Normal);

    public virtual void SelectIcon() => animator?.Play("Select");

    internal virtual SceneObject At(float x, float y) => new("Icon", x, y) { this, iconImage, new Animator(Script) };
}

/// <summary>A face of a player's trunk.</summary>
public abstract class AbstractMapEquipUICardSide : AbstractSceneComponent
{
    public PlayerId playerID { get; private set; }

    protected PlayerData.PlayerLoadouts.PlayerLoadout loadout => PlayerData.Data.Loadouts.GetPlayerLoadout(playerID);

    public virtual void Init(PlayerId playerID) => this.playerID = playerID;

    /// <summary>
    /// Only the alpha changes, so a hidden face stays an active object. The CanvasGroup must sit on
    /// the same object.
    /// </summary>
    public void SetActive(bool active) => Get<CanvasGroup>()!.Alpha = active ? 1 : 0;

    protected Enum Equipped(MapEquipUICard.Slot slot) => slot switch
    {
        MapEquipUICard.Slot.SHOT_A => loadout.primaryWeapon,
        MapEquipUICard.Slot.SHOT_B => loadout.secondaryWeapon,
        MapEquipUICard.Slot.SUPER => loadout.super,
        _ => loadout.charm,
    };
}

/// <summary>Marks one of the icons beside it.</summary>
public sealed class MapEquipUICursor : AbstractSceneComponent
{
    private static readonly AnimatorScript Script = new("Cursor")
    {
        { "Idle", Loop(1, Glide.Size(static time => 1 + 0.03f * MathF.Sin(time * MathF.Tau))) },
        { "Select", Once(0.3, Glide.Size(1.5f, 1, 0.3f)), On("end", "Idle") },
        { "Select_V2", Once(0.2, Glide.Size(0.85f, 1, 0.2f)), On("end", "Idle") },
    };

    public Image image = null!;

    /// <summary>From the middle of the icon.</summary>
    public Vector2 offset;

    /// <summary>
    /// Adds up local positions, so cursor and icon need the same parent.
    /// </summary>
    public void SetPosition(AbstractMapCardIcon icon) => transform.LocalPosition = icon.transform.LocalPosition + new Vector3(offset, 0);

    public void SelectIcon(bool onSame) => animator!.Play(onSame ? "Select_V2" : "Select");

    internal static MapEquipUICursor Template(Sprite look, Vector2 offset = default)
    {
        var cursor = new MapEquipUICursor { image = new(look), offset = offset };
        return new SceneObject("Cursor") { cursor, cursor.image, new Animator(Script) }.Get<MapEquipUICursor>()!;
    }
}
