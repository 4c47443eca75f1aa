/*
 * Gives each kind of entrance its own Destination and Title, and its own way of loading where that
 * differs from the base class. Several of them work these out from the save or the current map at
 * the moment of reading, so one entrance can lead elsewhere later in the game. Replacing LoadScene
 * keeps the base's hush and sound, while replacing OnLoadLevel without calling the base drops
 * them.
 */
namespace Game;

/// <summary>The way into a level.</summary>
public sealed class MapLevelLoader : AbstractMapEntrance
{
    public Levels level;

    // The Devil makes an offer first.
    public override Scenes Destination =>
        level == Levels.Devil ? Scenes.scene_cutscene_devil : Enum.Parse<Scenes>(LevelProperties.GetLevelScene(level));

    /// <summary>
    /// One level serves several maps, so its text is chosen by the map; any map but the first two
    /// gets "Mausoleum_3".
    /// </summary>
    protected override string Title => level != Levels.Mausoleum ? level.ToString() : PlayerData.Data.CurrentMap switch
    {
        Scenes.scene_map_world_1 => "Mausoleum_1",
        Scenes.scene_map_world_2 => "Mausoleum_2",
        _ => "Mausoleum_3",
    };

    /// <summary>
    /// With askDifficulty the base gives the difficulty card. Without it, the three levels named
    /// here get the basic card and the others the confirming one.
    /// </summary>
    protected override AbstractMapSceneStartUI Menu =>
        askDifficulty || level is Levels.Mausoleum or Levels.Devil or Levels.ShmupTutorial ? base.Menu : MapConfirmStartUI.Current!;

    protected override void OnLoadLevel()
    {
        // Set before the load begins, since the scene alone may not tell the level: for the Devil
        // it is a cutscene.
        SceneLoader.SetCurrentLevel(level);
        base.OnLoadLevel();
    }
}

/// <summary>The way to another map, or to a page of the story.</summary>
public class MapSceneLoader : AbstractMapEntrance
{
    public Scenes scene;

    public override Scenes Destination => scene;

    /// <summary>
    /// TitleOf knows maps alone, so the cutscene is handled apart: "VizePalaceMain" if a difficulty
    /// is asked, or else "ZozoDire".
    /// </summary>
    protected override string Title =>
        scene != Scenes.scene_cutscene_zozodire ? TitleOf(scene) : askDifficulty ? nameof(Levels.VizePalaceMain) : "ZozoDire";

    protected override void OnLoadLevel()
    {
        Hush();
        AudioManager.Play("worldmap_level_select");
        LoadScene();
    }
}

/// <summary>Who has played on the palace's board is not asked for the contracts again.</summary>
public sealed class MapVizePalaceSceneLoader : MapSceneLoader
{
    public override Scenes Destination =>
        PlayerData.Data.GetLevelData(Levels.VizePalaceMain).played ? Scenes.scene_level_vize_palace_main : scene;
}

/// <summary>The turnstile between two worlds; once its keeper has left, it leads straight on.</summary>
public sealed class MapVizeGateSceneLoader : AbstractMapEntrance
{
    public Scenes nextWorld;
    public Scenes vizeGate = Scenes.scene_level_vize_gate;

    public override Scenes Destination => IsOpen ? Cutscene.FirstSceneOf(nextWorld) : vizeGate;

    protected override string Title => IsOpen ? TitleOf(nextWorld) : "DieHouse";

    private static bool IsOpen => PlayerData.Data.CurrentMapData.hasZozoDireDisappeared;

    protected override void LoadScene(SceneLoader.Icon icon)
    {
        // Must branch on the same flag as Destination, or the card would name one place and the
        // load go to another.
        if (IsOpen)
            Cutscene.LoadWorld(nextWorld);
        else
            base.LoadScene(icon);
    }
}

public sealed class MapShopLoader : AbstractMapEntrance
{
    public override Scenes Destination => Scenes.scene_shop;

    protected override string Title => "Shop";

    protected override void OnLoadLevel()
    {
        // The base is not called, so the snapshot is left as it is, and no icon is shown.
        AudioManager.Play("world_map_level_select");
        LoadScene(SceneLoader.Icon.None);
    }
}

/// <summary>The door of the workshop.</summary>
public sealed class MapTutorialLoader : AbstractMapEntrance
{
    public override Scenes Destination => Scenes.scene_level_house_zeduv_ovavev;

    protected override string Title => "ZeduvOvavevLevel";

    protected override void OnLoadLevel()
    {
        AudioManager.Play("world_map_level_select");
        LoadScene();
    }
}
