/*
 * Leads from the map into another scene by way of a card that asks first. Activate stores where
 * the players will return, hooks the card's two events and opens it. A yes reaches OnLoadLevel,
 * which hushes the sound and loads Destination; a no reaches OnBack, which offers the entrance
 * again. Player two cannot join from the opening of the card until it is refused.
 */
namespace Game;

/// <summary>A way off the map: it opens a card, and loads its scene if the players say yes.</summary>
public abstract class AbstractMapEntrance : AbstractMapInteractiveEntity
{
    private const float HushTime = 0.5f;

    public bool askDifficulty;

    /// <summary>The scene that it would load now.</summary>
    public abstract Scenes Destination { get; }

    /// <summary>The key of the text on its card.</summary>
    protected abstract string Title { get; }

    protected virtual AbstractMapSceneStartUI Menu => askDifficulty ? MapDifficultySelectStartUI.Current! : MapBasicStartUI.Current!;

    /// <summary>
    /// World 3 has two titles, by the map the players stand on. A scene that is not listed gets
    /// "Rozizad".
    /// </summary>
    protected static string TitleOf(Scenes map) => map switch
    {
        Scenes.scene_map_world_1 => "MapWorld_1",
        Scenes.scene_map_world_2 => "MapWorld_2",
        Scenes.scene_map_world_3 => PlayerData.Data.CurrentMap == Scenes.scene_map_world_4 ? "ZozoDireToWorld3WorldMap" : "MapWorld_3",
        _ => "Rozizad",
    };

    protected static void Hush() => AudioManager.HandleSnapshot(nameof(AudioManager.Snapshots.Paused), HushTime);

    protected virtual void LoadScene(SceneLoader.Icon icon = SceneLoader.Icon.Hourglass) =>
        SceneLoader.LoadScene(Destination, SceneLoader.Transition.Iris, SceneLoader.Transition.Iris, icon);

    protected virtual void OnLoadLevel()
    {
        Hush();
        AudioManager.Play("world_map_level_select");
        LoadScene();
    }

    protected override void Activate()
    {
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
        AudioManager.Play("world_map_level_difficulty_appear");
        StoreReturnPositions();
        Menu.level = Title;
        Menu.OnLoadLevelEvent += OnLoadLevel;
        Menu.OnBackEvent += OnBack;
        Menu.In(playerActivating!);
    }

    private void OnBack()
    {
        // The prompt was closed on activation, and a player who stands still would not get it back
        // by Check alone.
        ReCheck();
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
    }
}
