/*
 * Builds the template that Init loads by PATH and copies into the live object, with input and
 * control screen inactive until a full Init switches them on.
 */
namespace Game;

public sealed partial class Brimble
{
    /// <summary>
    /// Runs before Prepare or Init does, so both find the path registered; reading the constant
    /// PATH alone does not trigger it.
    /// </summary>
    static Brimble() => Resources.Add(PATH, Core);

    private static SceneObject Core()
    {
        var input = new SceneObject("Input", active: false) { new InputManager(), new Vibrator() };
        var controls = new ControlMapper { reserved = [(int)BrimbleButton.Pause] };
        // Held by a field and not added as a child: WhenCreated makes the live copy and parents
        // that.
        var noise = AudioNoiseHandler.Template().Get<AudioNoiseHandler>()!;
        return new("BrimbleCore")
        {
            new Brimble { inputManager = input, controlMappingScreen = controls, noiseHandler = noise },
            input,
            BrimbleRenderer.Template(),
            new SceneObject("Controls", active: false) { controls },
            ControllerDisconnectedPrompt.Template(),
            PlayerJoinPrompt.Template(),
            SaveNotice.Template(),
        };
    }

    /// <summary>From here on keys and buttons mean something.</summary>
    private sealed class InputManager : Component
    {
        protected override void WhenCreated() => DefaultControls.Apply();

        protected override void EachFrame() => BrimbleTouchControls.Init();
    }
}
