using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Stage.Tests;

/// <summary>With the system's own virtual devices, so that plugging, buttons and motors go the real way.</summary>
public sealed unsafe class JoystickTests : IDisposable
{
    private static ushort rumbled;

    private readonly List<SDL_JoystickID> devices = [];

    public JoystickTests()
    {
        World.Reset();
        Input.Open();
    }

    public void Dispose()
    {
        devices.ForEach(static device => SDL_DetachVirtualJoystick(device));
        Input.Close();
        World.Reset();
    }

    private SDL_JoystickID Attach(string name, SDL_JoystickType type = SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD, ushort product = 1)
    {
        fixed (byte* text = System.Text.Encoding.UTF8.GetBytes(name + '\0'))
        {
            var description = new SDL_VirtualJoystickDesc
            {
                version = (uint)sizeof(SDL_VirtualJoystickDesc),
                type = (ushort)type,
                vendor_id = 0x1234,
                product_id = product,
                naxes = 6,
                nbuttons = 15,
                nhats = 1,
                name = text,
                Rumble = &Rumble,
            };
            var device = SDL_AttachVirtualJoystick(&description);
            Assert.NotEqual(0u, (uint)device);
            devices.Add(device);
            return device;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Rumble(nint userdata, ushort low, ushort high)
    {
        rumbled = Math.Min(low, high);
        return true;
    }

    private static void Poll()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Input.Handle(e);
        World.Advance();
    }

    private static void Push(SDL_JoystickID device, int button, bool down) =>
        SDL_SetJoystickVirtualButton(SDL_GetJoystickFromID(device), button, down);

    [Fact]
    public void PluggedInPressedShakenAndPulledOut()
    {
        var device = Attach("Pad");
        Poll();
        var pad = Assert.Single(Input.Joysticks);
        Assert.Equal("Pad", pad.Name);

        Push(device, 0, true);
        Poll();
        Assert.True(pad.GetAnyButtonDown());
        Assert.True(pad[KeyCode.PadSouth].IsHeld);

        SDL_SetJoystickVirtualAxis(SDL_GetJoystickFromID(device), 1, short.MinValue);
        Poll();
        Assert.Equal(1, pad[KeyCode.LeftStickUp].Value, 3);

        Assert.True(pad.SupportsVibration);
        pad.Vibration = 1;
        Assert.Equal(ushort.MaxValue, rumbled);
        pad.Vibration = 0;
        Assert.Equal(0, rumbled);

        var lost = 0;
        Input.ControllerDisconnected += id => lost = id;
        SDL_DetachVirtualJoystick(device);
        Poll();
        Assert.Equal(pad.Id, lost);
        Assert.Empty(Input.Joysticks);
        Assert.False(pad.GetAnyButtonHeld());

        Attach("Pad");
        Poll();
        Assert.Same(pad, Assert.Single(Input.Joysticks));
    }

    [Fact]
    public void FiveAtOnceAreFine()
    {
        for (var i = 0; i < 5; i++)
            Attach("Pad");
        Poll();
        Assert.Equal(5, Input.Joysticks.Select(pad => pad.Id).Distinct().Count());

        Push(devices[4], 3, true);
        Poll();
        Assert.Equal([false, false, false, false, true], Input.Joysticks.Select(pad => pad.GetAnyButtonDown()));
    }

    [Fact]
    public void AModelThatNobodyKnowsStillHasButtons()
    {
        var device = Attach("Old stick", SDL_JoystickType.SDL_JOYSTICK_TYPE_UNKNOWN, product: 99);
        Poll();

        Push(device, 5, true);
        SDL_SetJoystickVirtualHat(SDL_GetJoystickFromID(device), 0, (byte)SDL_HAT_LEFT);
        Poll();
        var stick = Assert.Single(Input.Joysticks);
        Assert.True(stick[KeyCode.PadRightShoulder].IsHeld);
        Assert.True(stick[KeyCode.PadLeft].IsHeld);
        Assert.Equal("Button 6", stick.NameOf(KeyCode.PadRightShoulder));
        Assert.Equal("Left", stick.NameOf(KeyCode.PadLeft));
    }
}
