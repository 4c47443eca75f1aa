using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Stage.Tests;

/// <summary>
/// A gamepad that the system itself makes, so that plugging, buttons and motors go the real way. Whoever has one calls
/// <see cref="Input.Open"/> before and <see cref="Input.Close"/> after.
/// </summary>
public sealed unsafe class VirtualPad : IDisposable
{
    private readonly SDL_JoystickID device;

    public VirtualPad(
        string name = "Pad",
        ushort vendor = 0x1234,
        ushort product = 1,
        bool isKnown = true,
        int axes = 6,
        int buttons = 15)
    {
        var type = isKnown ? SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD : SDL_JoystickType.SDL_JOYSTICK_TYPE_UNKNOWN;
        fixed (byte* text = System.Text.Encoding.UTF8.GetBytes(name + '\0'))
        {
            var description = new SDL_VirtualJoystickDesc
            {
                version = (uint)sizeof(SDL_VirtualJoystickDesc),
                type = (ushort)type,
                vendor_id = vendor,
                product_id = product,
                naxes = (ushort)axes,
                nbuttons = (ushort)buttons,
                nhats = 1,
                name = text,
                Rumble = &Feel,
            };
            device = SDL_AttachVirtualJoystick(&description);
        }
        Assert.NotEqual(0u, (uint)device);
    }

    /// <summary>How hard the motors of the last one that was shaken run.</summary>
    public static ushort Rumble { get; private set; }

    private SDL_Joystick* Stick => SDL_GetJoystickFromID(device);

    public void Press(int button) => SDL_SetJoystickVirtualButton(Stick, button, true);

    public void Release(int button) => SDL_SetJoystickVirtualButton(Stick, button, false);

    public void Lean(int axis, float value) => SDL_SetJoystickVirtualAxis(Stick, axis, (short)(value * short.MaxValue));

    public void Cross(uint way) => SDL_SetJoystickVirtualHat(Stick, 0, (byte)way);

    /// <summary>Pulls it out.</summary>
    public void Dispose() => SDL_DetachVirtualJoystick(device);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Feel(nint userdata, ushort low, ushort high)
    {
        Rumble = Math.Min(low, high);
        return true;
    }
}
