using System.Collections.Immutable;
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>What the players do with their hands, on a keyboard, a mouse and any number of joysticks.</summary>
public static class Input
{
    private static List<(Controller Controller, KeyCode Key, float Value)> felt = [];
    private static List<(Controller Controller, KeyCode Key, float Value)> feltNext = [];
    private static Dictionary<string, int> actions = [];
    private static (string Typed, float Wheel) next = ("", 0);

    /// <summary>A joystick was pulled out or its battery ran down. It has left its player; this tells its id.</summary>
    public static event Action<int>? ControllerDisconnected;

    /// <summary>A player has another controller than before, or other keys.</summary>
    public static event Action? ControlsChanged;

    public static Controller Keyboard { get; } = new("Keyboard", KeyCode.None, KeyCode.MouseLeft - 1);

    public static Controller Mouse { get; } = new("Mouse", KeyCode.MouseLeft, KeyCode.MouseForward);

    /// <summary>In the window's pixels, from its top left corner.</summary>
    public static Vector2 MousePosition { get; internal set; }

    /// <summary>How far the wheel was turned since the last frame; up is positive.</summary>
    public static float MouseWheel { get; private set; }

    /// <summary>
    /// What was written since the last frame, with "\b" for a letter taken back. It needs <see cref="Window.TakesText"/>.
    /// </summary>
    public static string Typed { get; private set; } = "";

    /// <summary>All that are plugged in, in the order they came, whether a player has them or not.</summary>
    public static ImmutableArray<Joystick> Joysticks { get; private set; } = [];

    public static ImmutableArray<InputPlayer> Players { get; } = [new(0), new(1)];

    /// <summary>
    /// The actions, by id, for which players may choose keys; set before <see cref="Configure"/>. All others keep theirs whatever is
    /// stored, so that nobody is locked out of the menus.
    /// </summary>
    public static ImmutableArray<int> ChoosableActions { get; set; } = [];

    /// <summary>Somebody is typing: the players' actions rest.</summary>
    public static bool IsMuted { get; set; }

    internal static ControlMap GamepadMap { get; private set; } = new("Gamepad");

    /// <summary>
    /// The game's actions (ids below 64) and their keys, until a player changes them. Each player has a list of keyboard maps,
    /// to be switched on and off by name.
    /// </summary>
    public static void Configure<TAction>(ControlMap gamepad, params ReadOnlySpan<ControlMap[]> keyboards)
        where TAction : struct, Enum
    {
        actions = [];
        foreach (var action in Enum.GetValues<TAction>())
            actions[action.ToString()] = Convert.ToInt32(action, null);
        GamepadMap = gamepad;
        for (var i = 0; i < keyboards.Length; i++)
            Players[i].UseKeyboard(keyboards[i]);
    }

    /// <summary>Gives the players the keys that they chose, if those were stored anew.</summary>
    public static void RecallControls()
    {
        foreach (var player in Players)
            player.RecallControls();
    }

    /// <summary>For developer screens. Play goes by the players' actions.</summary>
    public static bool GetKey(KeyCode key) => DeviceOf(key)[key].IsHeld;

    public static bool GetKeyDown(KeyCode key) => DeviceOf(key)[key].WentDown;

    /// <summary>For scripts and tests.</summary>
    public static void Type(string text) => next.Typed += text;

    public static bool IsOwned(Joystick joystick)
    {
        foreach (var player in Players)
            if (player.Joysticks.Contains(joystick))
                return true;
        return false;
    }

    /// <summary>For scripts and tests: a gamepad of thin air, or one that was pulled out before.</summary>
    public static Joystick PlugIn(Joystick? again = null)
    {
        var joystick = again ?? new("Gamepad", "scripted");
        joystick.Connect();
        if (!Joysticks.Contains(joystick))
            Joysticks = Joysticks.Add(joystick);
        return joystick;
    }

    public static void PullOut(Joystick joystick) => joystick.Disconnect();

    /// <summary>Starts to look for joysticks. Those that are there already come with the next poll.</summary>
    public static void Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            Log.Warning($"No gamepads: {SDL_GetError()}");
    }

    public static void Close()
    {
        foreach (var joystick in Joysticks)
            joystick.Disconnect();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    /// <summary>Where there is no window that does it: hears what hands did since the last time.</summary>
    public static unsafe void Poll()
    {
        SDL_Event happening;
        while (SDL_PollEvent(&happening))
            Handle(happening);
    }

    /// <summary>The window hands over every event it polls; input takes what concerns it.</summary>
    internal static void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                if (!e.key.repeat)
                    Feel(Keyboard, (KeyCode)e.key.scancode, e.key.down ? 1 : 0);
                if (e.key.down && (KeyCode)e.key.scancode == KeyCode.Backspace)
                    Type("\b");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                next.Wheel += e.wheel.y;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Feel(Mouse, KeyCode.MouseLeft + e.button.button - 1, e.button.down ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MousePosition = Window.ToPicture(new Vector2(e.motion.x, e.motion.y) * Window.PixelDensity);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Touch.Handle(e.tfinger, isDown: true);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch.Handle(e.tfinger, isDown: false);
                break;
            case SDL_EventType.SDL_EVENT_JOYSTICK_ADDED:
                Joystick.Meet(e.jdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_JOYSTICK_REMOVED:
                Find(e.jdevice.which)?.Disconnect();
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                if (Find(e.gbutton.which) is { } pressed)
                    Feel(pressed, KeyCode.PadSouth + e.gbutton.button, e.gbutton.down ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                Find(e.gaxis.which)?.Lean((SDL_GamepadAxis)e.gaxis.axis, e.gaxis.value / (float)short.MaxValue);
                break;
        }
    }

    /// <summary>Lets the world feel what was polled since the frame before.</summary>
    internal static void BeginFrame()
    {
        foreach (var (controller, key, value) in felt)
        {
            controller.Set(key, value);
            var isSomeones = false;
            foreach (var player in Players)
                isSomeones |= player.Feel(controller, key, isTaken: isSomeones);
            // Any key starts the game.
            if (!isSomeones && controller is not Joystick)
                Players[0].Notice(controller, key);
        }
        felt.Clear();
        (felt, feltNext) = (feltNext, felt);
        ((Typed, MouseWheel), next) = (next, ("", 0));

        foreach (var joystick in Joysticks)
            if (!joystick.IsConnected)
                Lose(joystick);
    }

    internal static void Feel(Controller controller, KeyCode key, float value, bool nextFrame = false)
    {
        if (controller.Has(key))
            (nextFrame ? feltNext : felt).Add((controller, key, value));
    }

    /// <summary>The id of an action by its name, or -1.</summary>
    internal static int IdOf(string action)
    {
        if (actions.TryGetValue(action, out var id))
            return id;
        Log.Once(LogLevel.Warning, $"There is no input action called {action}");
        return -1;
    }

    internal static void TellControlsChanged() => ControlsChanged?.Invoke();

    /// <summary>Everybody lets go of everything, nothing is plugged in. For tests.</summary>
    internal static void Reset()
    {
        felt.Clear();
        feltNext.Clear();
        next = ("", 0);
        Joysticks = [];
        IsMuted = false;
        Touch.Reset();
        ControllerDisconnected = null;
        ControlsChanged = null;
        Keyboard.Clear();
        Mouse.Clear();
        foreach (var player in Players)
            player.Reset();
    }

    private static void Lose(Joystick joystick)
    {
        foreach (var player in Players)
            player.RemoveJoystick(joystick.Id);
        Joysticks = Joysticks.Remove(joystick);
        try
        {
            ControllerDisconnected?.Invoke(joystick.Id);
        }
        catch (Exception fault)
        {
            Fault.Report(joystick.Name, nameof(ControllerDisconnected), fault);
        }
    }

    private static Controller DeviceOf(KeyCode key) => Mouse.Has(key) ? Mouse : Keyboard;

    private static Joystick? Find(SDL_JoystickID device)
    {
        foreach (var joystick in Joysticks)
            if (joystick.Is(device))
                return joystick;
        return null;
    }
}
