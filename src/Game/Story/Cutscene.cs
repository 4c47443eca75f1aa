/*
 * Runs the way into a cutscene and out of it. Load or LoadWorld stores the goal in static fields,
 * which outlive the change of scene, and Enter loads the cutscene itself. There WhenCreated makes
 * the GUI, and WhenStarted sets up time, camera and pause. OnCutsceneOver, reached by a skip, the
 * pause menu or the end of the pages, reads the stored goal and passes it to GoOn. Subclasses with
 * another way out call GoOn or Load themselves.
 */
using static Game.SceneLoader;

namespace Game;

/// <summary>The story between the fights: a scene of its own, which remembers where the players were going.</summary>
public abstract class Cutscene : AbstractPausableComponent
{
    /// <summary>
    /// Tells which of the two fields below counts; the other keeps what an earlier Load left in it.
    /// </summary>
    private static Mode mode;
    private static Scenes sceneAfterCutscene;
    private static Levels levelAfterCutscene;

    public StoryBook book = null!;

    private CutsceneGUI gui = null!;

    public enum Mode { Scene, Level }

    public static Cutscene? Current { get => field.IsAlive ? field : null; private set; }

    public static Properties transitionProperties { get; } = new();

    public static void Load(Levels level, Scenes cutscene, Transition transitionStart, Transition transitionEnd, Icon icon)
    {
        (mode, levelAfterCutscene) = (Mode.Level, level);
        Enter(cutscene, transitionStart, transitionEnd, icon);
    }

    public static void Load(Scenes scene, Scenes cutscene, Transition transitionStart, Transition transitionEnd, Icon icon)
    {
        (mode, sceneAfterCutscene) = (Mode.Scene, scene);
        Enter(cutscene, transitionStart, transitionEnd, icon);
    }

    /// <summary>Of the way into the second world or the third: until its map was seen, a chapter that tells where it leads.</summary>
    public static Scenes FirstSceneOf(Scenes map) => PlayerData.Data.GetMapData(map).sessionStarted ? map
        : map == Scenes.scene_map_world_2 ? Scenes.scene_cutscene_world2 : Scenes.scene_cutscene_world3;

    /// <summary>
    /// FirstSceneOf returns the map itself once its session has started, so the chapter is then
    /// left out. A map not yet started gets the third world's chapter unless it is the second
    /// world, so pass only these two maps here.
    /// </summary>
    public static void LoadWorld(Scenes map)
    {
        if (FirstSceneOf(map) is var chapter && chapter != map)
            Load(map, chapter, Transition.Iris, Transition.Iris, Icon.Hourglass);
        else
            LoadScene(map, Transition.Iris, Transition.Iris, Icon.Hourglass);
    }

    public void OnCutsceneOver()
    {
        // Here a level is entered with a plain fade; only a scene uses the transition and icon
        // that Enter kept.
        if (mode == Mode.Level)
            GoOn(levelAfterCutscene, Transition.Fade);
        else
            GoOn(sceneAfterCutscene, transitionProperties.transitionEnd, transitionProperties.icon);
    }

    public void Skip() => OnCutsceneOver();

    /// <summary>As at the start of the process. For tests.</summary>
    internal static void Forget()
    {
        (mode, sceneAfterCutscene, CreditsScreen.goodEnding) = (Mode.Scene, Scenes.scene_start, false);
        transitionProperties.Reset();
    }

    // The first way out holds.
    protected static void GoOn(Levels level, Transition transitionStart)
    {
        if (!CurrentlyLoading)
            LoadLevel(level, transitionStart);
    }

    protected static void GoOn(Scenes scene, Transition transitionEnd, Icon icon)
    {
        if (!CurrentlyLoading)
            LoadScene(scene, Transition.Fade, transitionEnd, icon);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
        Brimble.Init();
        CreateUI();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        BrimbleTime.SetAll(1);
        InterruptingPrompt.SetCanInterrupt(true);
        CreateCamera();
        gui.CutseneInit();
    }

    private static void Enter(Scenes cutscene, Transition transitionStart, Transition transitionEnd, Icon icon)
    {
        (transitionProperties.transitionStart, transitionProperties.transitionEnd) = (transitionStart, transitionEnd);
        // The icon is kept for the way out; the cutscene's own loading shows none.
        transitionProperties.icon = icon;
        LoadScene(cutscene, transitionStart, transitionEnd, Icon.None);
    }

    private static void CreateCamera() => BrimbleCutsceneCamera.Current!.Init();

    private void CreateUI() => gui = CutsceneGUI.Create();
}
