/*
 * Drives Input with virtual SDL devices, from plugging in to names, rumble and pulling out. Attach
 * creates no device itself: it records the given pad for disposal and polls once so that Input
 * notices it. After each change to a device a test must poll again before it reads the controller.
 * Dispose removes the devices before Input is closed.
 */
using static SDL.SDL3;

namespace Stage.Tests;

public sealed class JoystickTests : IDisposable
{
    private readonly List<VirtualPad> pads = [];

    public JoystickTests()
    {
        World.Reset();
        Input.Open();
    }

    public void Dispose()
    {
        pads.ForEach(static pad => pad.Dispose());
        Input.Close();
        World.Reset();
    }

    private VirtualPad Attach(VirtualPad pad)
    {
        pads.Add(pad);
        Poll();
        return pad;
    }

    private static void Poll()
    {
        Input.Poll();
        // The world advances after the poll, so that the new input also reaches the frame.
        World.Advance();
    }

    [Fact]
    public void PluggedInPressedShakenAndPulledOut()
    {
        var device = Attach(new());
        var pad = Assert.Single(Input.Joysticks);
        Assert.Equal("Pad", pad.Name);

        device.Press(0);
        Poll();
        Assert.True(pad.GetAnyButtonDown());
        Assert.True(pad[KeyCode.PadSouth].IsHeld);

        // SDL counts the vertical axis downwards, so -1 is a stick pushed fully up.
        device.Lean(1, -1);
        Poll();
        Assert.Equal(1, pad[KeyCode.LeftStickUp].Value, 3);

        var lost = 0;
        Input.ControllerDisconnected += id => lost = id;
        device.Dispose();
        Poll();
        Assert.Equal(pad.Id, lost);
        Assert.Empty(Input.Joysticks);
        Assert.False(pad.GetAnyButtonHeld());

        Attach(new());
        // The same model plugged in again gets the former Controller object back, so references
        // held to it stay good.
        Assert.Same(pad, Assert.Single(Input.Joysticks));
    }

    /// <summary>A hidden window draws no frames that could tell the motors to stop.</summary>
    [Fact]
    public void MotorsStopByThemselves()
    {
        Attach(new());
        var pad = Assert.Single(Input.Joysticks);
        pad.Shake(1, 0.05f);
        Assert.Equal((ushort.MaxValue, 1), (VirtualPad.Rumble, pad.Vibration));

        Thread.Sleep(100);
        // Only Input is polled and the world stands still: after 100 ms the shake of 50 ms must
        // have ended without a frame.
        Input.Poll();
        Assert.Equal(0, VirtualPad.Rumble);
    }

    [Fact]
    public void FiveAtOnceAreFine()
    {
        for (var i = 0; i < 5; i++)
            Attach(new());
        Assert.Equal(5, Input.Joysticks.Select(pad => pad.Id).Distinct().Count());

        // Only the fifth pad is pressed, so a mix-up between devices would show in the list of
        // flags.
        pads[4].Press(3);
        Poll();
        Assert.Equal([false, false, false, false, true], Input.Joysticks.Select(pad => pad.GetAnyButtonDown()));
    }

    [Fact]
    public void AModelThatNobodyKnowsStillHasButtons()
    {
        var device = Attach(new("Old stick", product: 99, isKnown: false));
        // Buttons count from 0 on the device and from 1 in names, so index 5 is "Button 6". The
        // hat has no number and is named by its direction.
        device.Press(5);
        device.Cross(SDL_HAT_LEFT);
        Poll();
        var stick = Assert.Single(Input.Joysticks);
        Assert.True(stick[KeyCode.PadRightShoulder].IsHeld);
        Assert.True(stick[KeyCode.PadLeft].IsHeld);
        Assert.Equal("Button 6", stick.NameOf(KeyCode.PadRightShoulder));
        Assert.Equal("Left", stick.NameOf(KeyCode.PadLeft));
    }

    /// <summary>Most count their triggers among the buttons, some have them as axes, and the oldest have hardly any buttons.</summary>
    [Theory]
    [InlineData(4, 12, 9)]
    [InlineData(6, 14, 9)]
    [InlineData(6, 11, 7)]
    [InlineData(2, 4, 3)]
    public void StartIsWithinReachOnAnyModel(int axes, int buttons, int start)
    {
        // The product number differs for each row, from 104 to 114, so the rows count as different
        // models. Start moves with the layout: index 9 with 12 or 14 buttons, 7 with 11, and the
        // last button, index 3, on a stick with four.
        var device = Attach(new($"{axes} axes, {buttons} buttons", product: (ushort)(100 + buttons), isKnown: false, axes: axes, buttons: buttons));
        device.Press(start);
        Poll();
        var stick = Assert.Single(Input.Joysticks);
        Assert.Equal(KeyCode.PadStart, stick.PressedKey);
        Assert.Equal($"Button {start + 1}", stick.NameOf(KeyCode.PadStart));
    }

    /// <summary>The same words as on the buttons themselves.</summary>
    [Theory]
    [InlineData(0x045e, 0x028e, "Right Shoulder", "Right Trigger", "Start")]
    [InlineData(0x054c, 0x0ce6, "R1", "R2", "Options")]
    [InlineData(0x057e, 0x2009, "R", "ZR", "+")]
    public void ButtonsAreCalledWhatIsPrintedOnThem(ushort vendor, ushort product, string shoulder, string trigger, string start)
    {
        // Vendor and product alone decide the words here; the keys asked for below are the same
        // for the three models.
        Attach(new(vendor: vendor, product: product));
        var pad = Assert.Single(Input.Joysticks);
        Assert.Equal(
            [shoulder, trigger, start],
            new[] { KeyCode.PadRightShoulder, KeyCode.RightTrigger, KeyCode.PadStart }.Select(pad.NameOf));
    }
}
