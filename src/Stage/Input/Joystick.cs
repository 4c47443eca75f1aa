using System.Text;
using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>A gamepad or any other stick with buttons. One that is plugged in again is the same one as before.</summary>
public sealed unsafe class Joystick : Controller
{
    // What the buttons of a model that nobody knows most likely are, in the order in which it counts them.
    private static readonly string[] LikelyButtons =
    [
        "a", "b", "x", "y", "leftshoulder", "rightshoulder", "back", "start", "leftstick", "rightstick", "guide",
        "misc1", "paddle1", "paddle2", "paddle3", "paddle4", "touchpad", "misc2", "misc3", "misc4", "misc5", "misc6",
    ];

    private static readonly List<Joystick> Met = [];
    private static int lastId;

    private readonly string model;
    private SDL_JoystickID device;
    private SDL_Gamepad* pad;
    private bool isUnknownModel;
    private float vibration;

    internal Joystick(string name, string model)
        : base(name, KeyCode.PadSouth, KeyCode.RightStickDown) => this.model = model;

    public int Id { get; } = ++lastId;

    /// <summary>How the store's own client calls this gamepad, if it knows it.</summary>
    public ulong? SystemId => pad is not null && SDL_GetGamepadSteamHandle(pad) is > 0 and var handle ? handle : null;

    public bool SupportsVibration { get; private set; }

    /// <summary>How hard both motors run, from 0 to 1.</summary>
    public float Vibration
    {
        get => vibration;
        set
        {
            if (!SupportsVibration)
                return;
            vibration = Math.Clamp(value, 0, 1);
            var strength = (ushort)(vibration * ushort.MaxValue);
            if (pad is not null)
                SDL_RumbleGamepad(pad, strength, strength, uint.MaxValue);
        }
    }

    internal bool IsConnected { get; private set; }

    internal override string Model => model;

    public override string NameOf(KeyCode key)
    {
        var button = (SDL_GamepadButton)(key - KeyCode.PadSouth);
        if (isUnknownModel && Array.FindIndex(LikelyButtons, name => SDL_GetGamepadButtonFromString(name) == button) is >= 0 and var i)
            return $"Button {i + 1}";

        var type = pad is null ? SDL_GamepadType.SDL_GAMEPAD_TYPE_STANDARD : SDL_GetGamepadType(pad);
        var label = SDL_GetGamepadButtonLabelForType(type, button);
        return label == SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_UNKNOWN
            ? Spaced(key).Replace("Pad ", "", StringComparison.Ordinal)
            : label.ToString()["SDL_GAMEPAD_BUTTON_LABEL_".Length..];
    }

    /// <summary>One that comes back gets its old self again, so that its player's slot knows it.</summary>
    internal static void Meet(SDL_JoystickID which)
    {
        var guid = stackalloc byte[33];
        SDL_GUIDToString(SDL_GetJoystickGUIDForID(which), guid, 33);
        var model = Encoding.ASCII.GetString(guid, 32);

        var joystick = Met.Find(known => !known.IsConnected && known.model == model);
        if (joystick is null)
            Met.Add(joystick = new(SDL_GetJoystickNameForID(which) ?? "Gamepad", model));
        joystick.Open(which);
        if (joystick.pad is not null)
            Input.PlugIn(joystick);
        else
            Log.Warning($"{joystick.Name} can't be used: {SDL_GetError()}");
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
        vibration = 0;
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

    private void Open(SDL_JoystickID which)
    {
        isUnknownModel = !SDL_IsGamepad(which);
        if (isUnknownModel)
            SDL_AddGamepadMapping($"{model},*,{string.Join(',', LikelyButtons.Select(static (button, i) => $"{button}:b{i}"))}," +
                "dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8,leftx:a0,lefty:a1,rightx:a2,righty:a3");
        pad = SDL_OpenGamepad(which);
        device = which;
    }
}
