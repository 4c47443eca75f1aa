/*
 * Decides on entry what the booth between two worlds shows, from the save's current map and
 * completed bosses. WhenStarted picks the backdrop, door labels, conversation and board, then runs
 * OpenWay or CloseWay, which may set the dialogue variable that VizeGateLines reads to choose his
 * words. Of the two doors, one loads the next world, while the other marks the booth as visited
 * and returns to the last map. VizeGateScene has to fill the public fields first.
 */
namespace Game;

/// <summary>The ticket booth between two worlds. Zozo Dire keeps the turnstile locked until his board has five crosses.</summary>
public sealed class VizeGateLevel() : PeacefulLevel(Levels.VizeGate, LevelProperties.VizeGate.GetMode)
{
    // In the order of the pictures on the board
    private static readonly Levels[] GardenBoard = [Levels.Veggies, Levels.Slime, Levels.Frogs, Levels.FlyingBlimp, Levels.Flower];
    /// <summary>
    /// Each boss is paired by index with a cross, so the order must follow Chalked in
    /// VizeGateScene. Zip would silently drop a sixth.
    /// </summary>
    private static readonly Levels[] FairBoard = [Levels.Baroness, Levels.FlyingGenie, Levels.Clown, Levels.FlyingBird, Levels.Dragon];

    public VizeGateLevelToNextWorld toNextWorld = null!;
    public VizeGateLevelToPrevWorld toPrevWorld = null!;
    public VizeGateLevelZozoDire zozoDire = null!;
    public SceneObject world1Background = null!, world2Background = null!;
    public SceneObject[] chalkboardCrosses = [];

    /// <summary>Hangs on the turnstile while the way is shut.</summary>
    public SceneObject padlock = null!;

    private static bool IsInGarden => PlayerData.Data.CurrentMap == Scenes.scene_map_world_1;

    private static bool IsAtFair => PlayerData.Data.CurrentMap == Scenes.scene_map_world_2;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (!IsInGarden && !IsAtFair)
        {
            // From any other map nothing is revealed: backdrops, crosses and the onward door stay
            // inactive, as the scene left them.
            Log.Error("SOMETHING BAD HAPPENED");
            return;
        }

        (IsInGarden ? world1Background : world2Background).Active = true;
        if (IsAtFair)
            (toPrevWorld.label, toNextWorld.label) = ("VizeGateFair", "VizeGateHarbour");
        zozoDire.dialogueInteraction = IsInGarden ? Dialogues.Zozodire_W1 : Dialogues.Zozodire_W2;
        var board = IsInGarden ? GardenBoard : FairBoard;
        foreach (var (cross, boss) in chalkboardCrosses.Zip(board))
            cross.Active = PlayerData.Data.GetLevelData(boss).completed;
        // The lock asks the world's boss list, not the crosses, so editing a board does not change
        // what opens the way.
        if (PlayerData.Data.CheckLevelsCompleted(IsInGarden ? world1BossLevels : world2BossLevels))
            OpenWay();
        else
            CloseWay();
    }

    protected override void OnTransitionInComplete() => AudioManager.PlayBGMPlaylistManually(true);

    private void OpenWay()
    {
        toNextWorld.SceneObject.Active = true;
        padlock.Active = false;
        zozoDire.LeaveAfterTalking();
        // SetDisappearBool saves this flag during his exit, so on later visits the way is open and
        // he is absent.
        zozoDire.SceneObject.Active = !PlayerData.Data.CurrentMapData.hasZozoDireDisappeared;
        if (IsInGarden)
            Dialogue.Set(VizeGateLines.Garden, VizeGateLines.GardenOpen);
        else
            Dialogue.Set(VizeGateLines.Fair, VizeGateLines.FairOpen);
        PlayerData.SaveCurrentFile();
    }

    private static void CloseWay()
    {
        // The flag is set on leaving by the way back, so a first visit changes nothing and he
        // gives his introduction.
        if (!PlayerData.Data.CurrentMapData.hasVisitedDieHouse)
            return;
        if (IsInGarden)
            Dialogue.Set(VizeGateLines.Garden, VizeGateLines.GardenAgain);
        PlayerData.SaveCurrentFile();
    }
}

/// <summary>Through the turnstile.</summary>
public sealed class VizeGateLevelToNextWorld : LevelDoor
{
    public Animator turnstile = null!;

    protected override void OnTaken() => turnstile.Play("Turn");

    protected override void Load() => Cutscene.LoadWorld(
        PlayerData.Data.CurrentMap == Scenes.scene_map_world_1 ? Scenes.scene_map_world_2 : Scenes.scene_map_world_3);
}

public sealed class VizeGateLevelToPrevWorld : LevelDoor
{
    protected override void OnTaken() => PlayerData.Data.CurrentMapData.hasVisitedDieHouse = true;

    protected override void Load() => SceneLoader.LoadLastMap();
}
