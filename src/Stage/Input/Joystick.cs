using System.Text;
using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>A gamepad or any other stick with buttons. One that is plugged in again is the same one as before.</summary>
public sealed unsafe class Joystick : Controller
{
    // What the buttons of a model that nobody knows most likely are, in the order in which it counts them. Most have their triggers among
    // the buttons; those that count few buttons and many axes have them there.
    private static readonly KeyCode[] WithTriggers =
    [
        KeyCode.PadSouth, KeyCode.PadEast, KeyCode.PadWest, KeyCode.PadNorth, KeyCode.PadLeftShoulder, KeyCode.PadRightShoulder,
        KeyCode.LeftTrigger, KeyCode.RightTrigger, KeyCode.PadBack, KeyCode.PadStart, KeyCode.PadLeftStick, KeyCode.PadRightStick,
        KeyCode.PadGuide, KeyCode.PadExtra1, KeyCode.PadRightPaddle1, KeyCode.PadLeftPaddle1, KeyCode.PadRightPaddle2,
        KeyCode.PadLeftPaddle2, KeyCode.PadTouchpad, KeyCode.PadExtra2, KeyCode.PadExtra3, KeyCode.PadExtra4, KeyCode.PadExtra5,
        KeyCode.PadExtra6,
    ];

    private static readonly KeyCode[] WithoutTriggers =
        [.. WithTriggers.Where(static key => key is not (KeyCode.LeftTrigger or KeyCode.RightTrigger))];

    private const int AxesWithTriggers = 6, MostButtonsWithoutTriggers = 11;

    private static readonly Dictionary<string, KeyCode[]> Guessed = [];
    private static readonly List<Joystick> Met = [];
    private static int lastId;

    private readonly string model;
    private string serial = "";
    private SDL_JoystickID device;
    private SDL_Gamepad* pad;
    private float vibration;
    private float shakesUntil;

    internal Joystick(string name, string model)
        : base(name, KeyCode.PadSouth, KeyCode.RightStickDown) => this.model = model;

    public int Id { get; } = ++lastId;

    /// <summary>How the store's own client calls this gamepad, if it knows it.</summary>
    public ulong? SystemId => pad is not null && SDL_GetGamepadSteamHandle(pad) is > 0 and var handle ? handle : null;

    public bool SupportsVibration { get; private set; }

    /// <summary>How hard both motors run now, from 0 to 1.</summary>
    public float Vibration => Clock.Time < shakesUntil ? vibration : 0;

    internal bool IsConnected { get; private set; }

    internal override string Model => model;

    public override string NameOf(KeyCode key)
    {
        if (Guessed.TryGetValue(model, out var buttons) && Array.IndexOf(buttons, key) is >= 0 and var i)
            return $"Button {i + 1}";

        var type = pad is null ? SDL_GamepadType.SDL_GAMEPAD_TYPE_STANDARD : SDL_GetGamepadType(pad);
        var label = SDL_GetGamepadButtonLabelForType(type, (SDL_GamepadButton)(key - KeyCode.PadSouth));
        return label == SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_UNKNOWN
            ? Printed(type, key) ?? Spaced(key).Replace("Pad ", "", StringComparison.Ordinal)
            : label.ToString()["SDL_GAMEPAD_BUTTON_LABEL_".Length..];
    }

    /// <summary>Both motors, for so long and no longer, even if nobody can tell them to stop.</summary>
    /// <param name="strength">From 0 to 1.</param>
    /// <param name="seconds">None means until the next call.</param>
    public void Shake(float strength, float seconds = 0)
    {
        if (!SupportsVibration)
            return;
        vibration = Math.Clamp(strength, 0, 1);
        shakesUntil = seconds > 0 ? Clock.Time + seconds : float.PositiveInfinity;
        var force = (ushort)(vibration * ushort.MaxValue);
        if (pad is not null)
            SDL_RumbleGamepad(pad, force, force, seconds > 0 ? (uint)(seconds * 1000) : uint.MaxValue);
    }

    /// <summary>One that comes back gets its old self again, so that its player's slot knows it.</summary>
    internal static void Meet(SDL_JoystickID which)
    {
        var name = SDL_GetJoystickNameForID(which) ?? "Gamepad";
        // Without the kind of connection, which changes when a cable takes over from a battery.
        var model = $"{SDL_GetJoystickVendorForID(which):x4} {name}";
        if (!SDL_IsGamepad(which))
            Guessed[model] = GuessButtons(which);
        var pad = SDL_OpenGamepad(which);
        if (pad is null)
        {
            Log.Warning($"{name} can't be used: {SDL_GetError()}");
            return;
        }

        var serial = SDL_GetGamepadSerial(pad) ?? "";
        var joystick = Met.Find(known => !known.IsConnected && known.model == model && known.serial == serial)
            ?? Met.Find(known => !known.IsConnected && known.model == model && (known.serial == "" || serial == ""));
        if (joystick is null)
            Met.Add(joystick = new(name, model));
        joystick.pad = pad;
        (joystick.device, joystick.serial) = (which, serial);
        Input.PlugIn(joystick);
    }

    internal void Connect()
    {
        IsConnected = true;
        SupportsVibration = pad is null
            || SDL_GetBooleanProperty(SDL_GetGamepadProperties(pad), SDL_PROP_GAMEPAD_CAP_RUMBLE_BOOLEAN, false);
    }

    internal void Disconnect()
    {
        foreach (var key in HeldKeys)
            Release(key);
        if (pad is not null)
            SDL_CloseGamepad(pad);
        pad = null;
        shakesUntil = 0;
        IsConnected = false;
    }

    internal bool Is(SDL_JoystickID which) => pad is not null && device == which;

    /// <summary>Each direction of a stick is a button of its own.</summary>
    internal void Lean(SDL_GamepadAxis axis, float value)
    {
        if (axis >= SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER)
        {
            Press(KeyCode.LeftTrigger + (axis - SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER), value);
            return;
        }
        var less = KeyCode.LeftStickLeft + 2 * (int)axis;
        Press(less, Math.Clamp(-value, 0, 1));
        Press(less + 1, Math.Clamp(value, 0, 1));
    }

    /// <summary>What makers print on buttons that all of them have.</summary>
    private static string? Printed(SDL_GamepadType type, KeyCode key) => (type, key) switch
    {
        (SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS4 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS5, _) =>
            key switch
            {
                KeyCode.PadLeftShoulder => "L1",
                KeyCode.PadRightShoulder => "R1",
                KeyCode.LeftTrigger => "L2",
                KeyCode.RightTrigger => "R2",
                KeyCode.PadLeftStick => "L3",
                KeyCode.PadRightStick => "R3",
                KeyCode.PadStart when type != SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3 => "Options",
                KeyCode.PadBack => type switch
                {
                    SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3 => "Select", SDL_GamepadType.SDL_GAMEPAD_TYPE_PS4 => "Share", _ => "Create",
                },
                _ => null,
            },
        (SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_PRO or SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_JOYCON_PAIR, _) =>
            key switch
            {
                KeyCode.PadLeftShoulder => "L",
                KeyCode.PadRightShoulder => "R",
                KeyCode.LeftTrigger => "ZL",
                KeyCode.RightTrigger => "ZR",
                KeyCode.PadStart => "+",
                KeyCode.PadBack => "-",
                _ => null,
            },
        (SDL_GamepadType.SDL_GAMEPAD_TYPE_XBOXONE, KeyCode.PadStart) => "Menu",
        (SDL_GamepadType.SDL_GAMEPAD_TYPE_XBOXONE, KeyCode.PadBack) => "View",
        _ => null,
    };

    /// <summary>Tells the system a likely layout for a model that it doesn't know.</summary>
    private static KeyCode[] GuessButtons(SDL_JoystickID which)
    {
        var stick = SDL_OpenJoystick(which);
        var (axes, count) = (SDL_GetNumJoystickAxes(stick), SDL_GetNumJoystickButtons(stick));
        SDL_CloseJoystick(stick);
        KeyCode[] buttons =
            [.. (axes >= AxesWithTriggers && count <= MostButtonsWithoutTriggers ? WithoutTriggers : WithTriggers).Take(count)];

        // Whatever else it lacks, it can pause.
        if (buttons.Length > 0 && !buttons.Contains(KeyCode.PadStart))
            buttons[^1] = KeyCode.PadStart;

        var guid = stackalloc byte[33];
        SDL_GUIDToString(SDL_GetJoystickGUIDForID(which), guid, 33);
        var (id, layout) = (Encoding.ASCII.GetString(guid, 32), buttons.Select(static (button, i) => $"{NameForMapping(button)}:b{i}"));
        SDL_AddGamepadMapping($"{id},*,{string.Join(',', layout)}," +
            "dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8,leftx:a0,lefty:a1,rightx:a2,righty:a3");
        return buttons;
    }

    private static string NameForMapping(KeyCode button) => button switch
    {
        KeyCode.LeftTrigger => "lefttrigger",
        KeyCode.RightTrigger => "righttrigger",
        _ => SDL_GetGamepadStringForButton((SDL_GamepadButton)(button - KeyCode.PadSouth))!,
    };
}
