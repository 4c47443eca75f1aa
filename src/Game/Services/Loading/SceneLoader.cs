namespace Game;

/// <summary>
/// The way from scene to scene: cover the screen, load behind it, uncover it. It runs on engine time, so a paused game can be left too.
/// </summary>
public sealed partial class SceneLoader : AbstractSceneComponent
{
    public const string SCENE_LOADER_PATH = "UI/Scene_Loader";

    private const float FADE_START_DEFAULT = 0.4f;
    private const float FADE_END_DEFAULT = 0.4f;
    private const float ICON_IN_TIME = 0.4f;
    private const float ICON_OUT_TIME = 0.6f;
    private const float IRIS_TIME = 0.6f;
    private const float RetryFadeTime = 0.25f;

    private static SceneLoader? _instance;
    private static bool currentlyLoading;

    public delegate void FadeHandler(float value);

    /// <summary>Both carry how long the transition takes.</summary>
    public static event FadeHandler? OnFadeInStartEvent;
    public static event FadeHandler? OnFadeOutStartEvent;

    /// <summary>The screen is covered.</summary>
    public static event Action? OnFadeInEndEvent;

    /// <summary>The screen can be seen again.</summary>
    public static event Action? OnFadeOutEndEvent;

    /// <summary>How far a running fade is, of the screen or of the icon.</summary>
    public static event FadeHandler? OnFaderValue;

    /// <summary>The load is over. Its subscribers are told once and then forgotten.</summary>
    public static event Action? OnLoaderCompleteEvent;

    public enum Transition { Iris, Fade }

    /// <summary>What keeps the players company while they wait.</summary>
    public enum Icon { None, Random, Brimble_Head, Brimble_Running, Brimble_Jumping, Screen_OneMoment, Hourglass }

    /// <summary>How the running load, or the next, looks.</summary>
    public sealed class Properties
    {
        public Icon icon;
        public Transition transitionStart;
        public Transition transitionEnd;
        public float transitionStartTime;
        public float transitionEndTime;

        public Properties() => Reset();

        public void Reset()
        {
            icon = Icon.Hourglass;
            transitionStart = transitionEnd = Transition.Fade;
            (transitionStartTime, transitionEndTime) = (FADE_START_DEFAULT, FADE_END_DEFAULT);
        }
    }

    public static SceneLoader instance =>
        _instance.IsAlive ? _instance : Resources.Load<SceneObject>(SCENE_LOADER_PATH)!.Copy().Get<SceneLoader>()!;

    public static bool Exists => _instance.IsAlive;

    public static Properties properties { get; } = new();

    public static bool CurrentlyLoading => currentlyLoading;

    /// <summary>The scene being loaded, or the last one that was.</summary>
    public static string SceneName { get; private set; } = "";

    /// <summary>The level being loaded or played.</summary>
    public static Levels CurrentLevel { get; private set; } = Levels.Veggies;

    /// <summary>How much longer a level's intro lets its players look around.</summary>
    public static float EndTransitionDelay { get; private set; }

    /// <summary>The iris is closed or moving.</summary>
    public static bool IsInIrisTransition { get; private set; }

    /// <summary>The first iris should find its paper cut.</summary>
    public static void Prepare() => Resources.Load<SceneObject>(SCENE_LOADER_PATH);

    public static void LoadScene(Scenes scene, Transition transitionStart, Transition transitionEnd, Icon icon = Icon.Hourglass)
    {
        if (currentlyLoading)
        {
            Log.Warning("Already loading!");
            return;
        }
        InterruptingPrompt.SetCanInterrupt(false);
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
        (properties.transitionStart, properties.transitionEnd, properties.icon) = (transitionStart, transitionEnd, icon);
        EndTransitionDelay = ICON_OUT_TIME;
        Log.Info($"Loading Scene: {scene}");
        SceneName = scene.ToString();
        instance.Load();
    }

    public static void LoadScene(string sceneName, Transition transitionStart, Transition transitionEnd, Icon icon = Icon.Hourglass)
    {
        if (Enum.GetNames<Scenes>().Contains(sceneName))
            LoadScene(Enum.Parse<Scenes>(sceneName), transitionStart, transitionEnd, icon);
        else
            Log.Warning($"Scene \"{sceneName}\" is not valid!");
    }

    /// <summary>Every level begins as the iris opens.</summary>
    public static void LoadLevel(Levels level, Transition transitionStart, Icon icon = Icon.Hourglass)
    {
        CurrentLevel = level;
        LoadScene(LevelProperties.GetLevelScene(level), transitionStart, Transition.Iris, icon);
    }

    public static void LoadVizePalaceLevel(VizePalaceLevels level)
    {
        CurrentLevel = LevelProperties.GetVizePalaceLevel(level);
        LoadScene(LevelProperties.GetLevelScene(CurrentLevel), Transition.Fade, Transition.Fade, Icon.None);
    }

    /// <summary>Another try, after a shorter fade. In the palace that begins on its board.</summary>
    public static void ReloadLevel()
    {
        if (Level.IsVizePalace)
        {
            LoadVizePalaceLevel(VizePalaceLevels.VizePalaceMain);
            return;
        }
        var usualTime = properties.transitionStartTime;
        properties.transitionStartTime = RetryFadeTime;
        LoadLevel(CurrentLevel, Transition.Fade, Icon.None);
        properties.transitionStartTime = usualTime;
    }

    public static void LoadLastMap() => LoadScene(PlayerData.Data.CurrentMap, Transition.Iris, Transition.Iris);

    /// <summary>For a level that was reached without the loader.</summary>
    public static void SetCurrentLevel(Levels level) => CurrentLevel = level;

    /// <summary>As at the start of the process, on an empty stage. For tests.</summary>
    internal static void Reset() =>
        (SceneName, CurrentLevel, EndTransitionDelay, IsInIrisTransition, currentlyLoading) = ("", Levels.Veggies, 0, false, false);

    /// <summary>A hard cut, of which nobody is told.</summary>
    public static void LoadSceneImmediate(Scenes scene) => Scene.Load(scene.ToString());

    /// <summary>Uncovers the screen alone.</summary>
    public static void TransitionOut() => TransitionOut(properties.transitionStart);

    public static void TransitionOut(Transition transition) => TransitionOut(transition, properties.transitionStartTime);

    public static void TransitionOut(Transition transition, float time)
    {
        (properties.transitionStart, properties.transitionStartTime) = (transition, time);
        instance.Out();
    }
}
