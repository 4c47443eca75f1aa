/*
 * Builds and wires the screens that lie over a level. Template assembles one tree with its own
 * camera, WhenCreated makes the living instance reachable through Current, and LevelInit then
 * gives the pause menu the options and the input that it needs before it can open.
 */
namespace Game;

/// <summary>The screens of a level: the pause menu, the death screen and the news of a second player.</summary>
public sealed class LevelGUI : AbstractSceneComponent
{
    public LevelPauseGUI pause = null!;
    public OptionsGUI options = null!;
    public BrimbleUICamera camera = null!;

    /// <summary>Developers want a clean picture.</summary>
    public static event Action? DebugOnDisableGuiEvent;

    /// <summary>
    /// A destroyed GUI reads as null, so a caller can still test Current after the level is gone.
    /// </summary>
    public static LevelGUI? Current { get => field.IsAlive ? field : null; private set; }

    public Canvas Canvas => Get<Canvas>()!;

    internal static LevelGUI Template(bool isInTheAir)
    {
        // Built first, as the LevelGUI component has to hold the very menus that are put in the
        // tree.
        var (pause, options) = (LevelPauseGUI.Template(), OptionsGUI.Template());
        var camera = new BrimbleUICamera();
        return new SceneObject("Level GUI", new RectTransform())
        {
            new LevelGUI { pause = pause.Get<LevelPauseGUI>()!, options = options, camera = camera },
            new Canvas { SortingLayer = nameof(SpriteLayer.UI) },
            new SceneObject("Camera") { new Camera { Depth = 1, Layers = 0 }, camera },
            LevelNewPlayerGUI.Template(),
            pause,
            options.SceneObject,
            LevelGameOverGUI.Template(),
            MovesPrompt.Template(isInTheAir),
        }.Get<LevelGUI>()!;
    }

    public static void DebugDisableGUI() => DebugOnDisableGuiEvent?.Invoke();

    public void LevelInit() => pause.Init(checkIfDead: true, options);

    protected override void WhenCreated()
    {
        Current = this;
        Canvas.Camera = camera.camera;
    }
}
