/*
 * Builds the overlay of a cutscene from a template: a canvas, a camera for it and a pause panel.
 * Cutscene calls Create first and CutseneInit later, from its own start, which readies the pause
 * panel without a check for the dead.
 */
namespace Game;

/// <summary>What lies over a cutscene.</summary>
public sealed class CutsceneGUI : AbstractSceneComponent
{
    public const string PATH = "UI/Cutscene_UI";

    public CutscenePauseGUI pause = null!;
    public BrimbleUICamera camera = null!;

    /// <summary>
    /// The static constructor runs before Create's body, so the template is registered when Load
    /// asks for it.
    /// </summary>
    static CutsceneGUI() => Resources.Add(PATH, Template);

    public static CutsceneGUI? Current { get => field.IsAlive ? field : null; private set; }

    public Canvas Canvas => Get<Canvas>()!;

    public static CutsceneGUI Create() => Resources.Load<SceneObject>(PATH)!.Copy().Get<CutsceneGUI>()!;

    public void CutseneInit() => pause.Init(checkIfDead: false);

    protected override void WhenCreated()
    {
        Current = this;
        Canvas.Camera = camera.camera;
    }

    private static SceneObject Template()
    {
        // Made ahead of the tree because each is used twice, as a field of CutsceneGUI and as a
        // component in its own object.
        var (pause, camera) = (new CutscenePauseGUI(), new BrimbleUICamera());
        return new("Cutscene GUI", new RectTransform())
        {
            new CutsceneGUI { pause = pause, camera = camera },
            new Canvas { SortingLayer = nameof(SpriteLayer.UI) },
            new SceneObject("Camera") { new Camera { Depth = 1, Layers = 0 }, camera },
            new SceneObject("Pause", RectTransform.Fill())
            {
                pause,
                new CanvasGroup(),
                new Image { Color = PaperWord.Ink with { A = 0.6f } },
                LocalizationHelper.Label("CutscenePaused", size: 40, color: PaperWord.Cream),
            },
        };
    }
}
