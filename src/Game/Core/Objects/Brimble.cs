namespace Game;

/// <summary>
/// The one object that outlives every scene: it carries what exists once for the whole run. Whatever scene comes first brings it to life,
/// so each can be started by itself.
/// </summary>
public sealed partial class Brimble : AbstractSceneComponent
{
    public const string PATH = "Core/BrimbleCore";

    public AudioNoiseHandler noiseHandler = null!;
    public SceneObject inputManager = null!;
    public ControlMapper controlMappingScreen = null!;
    public ScoringEditorData scoringProperties = new();

    private static bool didLightInit;

    public static Brimble? Current { get => field.IsAlive ? field : null; private set; }

    public ScoringEditorData ScoringProperties => scoringProperties;

    /// <summary>Makes the template, on whichever thread has time.</summary>
    public static void Prepare() => Resources.Load<SceneObject>(PATH);

    /// <summary>Every scene's root calls this when it is created; all but the first full call find the work done.</summary>
    /// <param name="lightInit">Only the object itself, so that a first picture can be shown.</param>
    public static void Init(bool lightInit = false)
    {
        if (Current is null)
            Resources.Load<SceneObject>(PATH)!.Copy();
        else if (!didLightInit)
            return;
        didLightInit = lightInit;
        if (lightInit)
            return;

        Current!.inputManager.Active = Current.controlMappingScreen.SceneObject.Active = true;
        Font.Standard.Stock();
        HeroColours.Prepare();
        ParryRays.Prepare();
        PlayerManager.Awake();
        OnlineManager.Instance.Init();
        PlmManager.Instance.Init();
        PlayerManager.Init();
#if DEBUG
        DebugConsole.Init();
#endif
    }

    public SceneObject GetInputManager() => inputManager;

    protected override void WhenCreated()
    {
        if (Current is not null)
        {
            SceneObject.Destroy();
            return;
        }
        Current = this;
        SceneObject.Name = SceneObject.Name.Replace("(Clone)", "");
        SceneObject.KeepAcrossScenes();
        noiseHandler = noiseHandler.InstantiateTemplate<AudioNoiseHandler>()!;
        noiseHandler.transform.SetParent(transform);
        _ = SettingsData.Data;
    }

    protected override void EachFrame()
    {
        if (!didLightInit)
            PlayerManager.Update();
        Window.CursorVisible = !Window.FullScreen;
    }

    protected override void WhenQuitting()
    {
        PlayerData.SaveWhatIsLeft();
        OnlineManager.Instance.Interface.UninitializeCloudStorage();
        TextStore.Flush();
    }
}
