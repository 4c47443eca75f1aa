/*
 * Tests the way from keys, sticks and pads to the players' actions. Most tests deal bindings or
 * plug in pads, simulate a press, advance the world and then read an InputPlayer or one of the
 * game's own readers, such as PlayerInput and AnyPlayerInput. The advance matters, since a
 * simulated press is read only after it. The rest cover free controllers, button prompts and
 * vibration.
 */
using static Game.BrimbleInput;

namespace Game.Tests;

public sealed class InputTests : StageTest
{
    public InputTests()
    {
        // A fresh random folder keeps stored settings of other runs out of the test.
        DataFolder.Path = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        DefaultControls.Apply();
    }

    private static InputPlayer One => Input.Players[0];
    private static InputPlayer Two => Input.Players[1];

    /// <summary>
    /// The pair 0.906, 0.423 lies 25 degrees above the horizontal: a diagonal normally, but plain
    /// right with crampedDiagonal. At 40 degrees below it, duckMod turns the diagonal into plain
    /// right, while straight down stays down.
    /// </summary>
    [Theory]
    [InlineData(0.37f, 0, false, false, 0, 0)]
    [InlineData(0, -1, false, true, 0, -1)]
    [InlineData(0.766f, -0.643f, false, false, 1, -1)]
    [InlineData(0.766f, -0.643f, false, true, 1, 0)]
    [InlineData(-0.707f, 0.707f, true, false, -1, 1)]
    [InlineData(0.906f, 0.423f, true, false, 1, 0)]
    [InlineData(0.906f, 0.423f, false, false, 1, 1)]
    public void AStickPointsInEightDirections(float x, float y, bool crampedDiagonal, bool duckMod, int expectedX, int expectedY)
    {
        Two.AddJoystick(Input.PlugIn().Id);
        var hands = Place(new PlayerInput());
        hands.Init(PlayerId.PlayerTwo);

        Two.SetAxis("MoveHorizontal", x);
        Two.SetAxis("MoveVertical", y);
        World.Advance();

        Assert.Equal(expectedX, hands.GetAxisInt(PlayerInput.Axis.X, crampedDiagonal, duckMod));
        Assert.Equal(expectedY, hands.GetAxisInt(PlayerInput.Axis.Y, crampedDiagonal, duckMod));
    }

    [Fact]
    public void TwoShareTheKeyboardAndOneHasAllOfIt()
    {
        // The pair is player one's movement, then player two's. Before the keyboard is shared,
        // both Right and D move player one.
        Assert.Equal((1, 0), Movement(KeyCode.Right));
        Assert.Equal((1, 0), Movement(KeyCode.D));

        // Sharing hands Right to player two and leaves D with player one.
        DefaultControls.DealKeyboard(true, true);
        Assert.Equal((0, 1), Movement(KeyCode.Right));
        Assert.Equal((1, 0), Movement(KeyCode.D));

        One.AddJoystick(Input.PlugIn().Id);
        // Player one now has a pad and is dealt no keys, so D moves player two.
        DefaultControls.DealKeyboard(false, true);
        Assert.Equal((0, 1), Movement(KeyCode.D));

        static (float, float) Movement(KeyCode key)
        {
            Input.Keyboard.Tap(key);
            World.Advance();
            var movement = (One.GetAxis("MoveHorizontal"), Two.GetAxis("MoveHorizontal"));
            // Lets the tap pass, so that it can't count in the next measurement.
            World.Advance();
            return movement;
        }
    }

    [Fact]
    public void PlayerTwoKnocksOnKeysThatPlayerOneDoesNotUse()
    {
        // Each of these keys must reach player one alone, and Slash player two alone, so that a
        // second player can be noticed before the keyboard is shared.
        foreach (var key in new[] { KeyCode.Left, KeyCode.D, KeyCode.Space, KeyCode.J, KeyCode.C, KeyCode.Enter, KeyCode.G })
            Assert.Equal((true, false), Press(key));
        Assert.Equal((false, true), Press(KeyCode.Slash));

        static (bool, bool) Press(KeyCode key)
        {
            Input.Keyboard.Tap(key);
            World.Advance();
            return (One.GetAnyButtonDown(), Two.GetAnyButtonDown());
        }
    }

    /// <summary>Within a map no key may do two things in play; menus are another matter.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void EveryPlayerCanDoEverythingWithOneKeyEach(bool shared, bool onGamepads)
    {
        if (onGamepads)
            foreach (var player in Input.Players)
                player.AddJoystick(Input.PlugIn().Id);
        DefaultControls.DealKeyboard(!onGamepads, shared);

        foreach (var player in shared ? Input.Players : [One])
        {
            var controller = onGamepads ? player.Joysticks[0] : Input.Keyboard;
            // Relies on the order of BrimbleButton: actions up to Pause belong to play. One that
            // is declared after Pause isn't checked here.
            var inPlay = player.BindingsOn(controller).Where(binding => binding.Action <= (int)BrimbleButton.Pause).ToList();
            // An action may have several keys, so actions are made distinct before counting.
            // Adding an action of play changes the nine.
            Assert.Equal(9, inPlay.Select(binding => binding.Action).Distinct().Count());
            Assert.Distinct(inPlay.Select(binding => binding.Key));
        }
    }

    [Fact]
    public void AFreeControllerIsFoundByItsPressOrGivenAway()
    {
        var (first, second) = (Input.PlugIn(), Input.PlugIn());
        World.Advance();
        // Being plugged in isn't enough; a controller is found only once it is pressed.
        Assert.Null(CheckForUnconnectedControllerPress());
        second.Tap(KeyCode.PadNorth);
        World.Advance();
        Assert.Same(second, CheckForUnconnectedControllerPress());

        One.AddJoystick(second.Id);
        // The world hasn't advanced since the tap, so it is the new owner that takes the pad out
        // of the search.
        Assert.Null(CheckForUnconnectedControllerPress());
        // Player one already has a pad and gets no other; player two gets the one that is left.
        Assert.False(AutoAssignController(0));
        Assert.True(AutoAssignController(1));
        Assert.Same(first, Assert.Single(Two.Joysticks));
    }

    /// <summary>
    /// The same call names the keyboard's key until the player has a joystick, and the pad's button
    /// from then on. Debug has no name on either.
    /// </summary>
    [Theory]
    [InlineData(BrimbleButton.Jump, "SPACE", "A")]
    [InlineData(BrimbleButton.Lock, "SHIFT", "RB")]
    [InlineData(BrimbleButton.SwitchWeapon, "TAB", "LB")]
    [InlineData(BrimbleButton.MenuLeft, "LEFT", "LEFT")]
    [InlineData(BrimbleButton.Debug, "", "")]
    public void PromptsNameTheButtonsUnderThePlayersHands(BrimbleButton button, string onKeyboard, string onGamepad)
    {
        Assert.Equal(onKeyboard, InputDisplayForButton(button));
        One.AddJoystick(Input.PlugIn().Id);
        Assert.Equal(onGamepad, InputDisplayForButton(button));
    }

    [Fact]
    public void EitherPlayerWorksTheMenusUnlessDeadOrInterrupted()
    {
        Place(new ControllerDisconnectedPrompt());
        One.Press(BrimbleButton.Accept);
        World.Advance();
        Assert.True(new AnyPlayerInput().GetButtonDown(BrimbleButton.Accept));
        // The same press doesn't count with checkIfDead, as the test puts no living player on the
        // stage.
        Assert.False(new AnyPlayerInput(checkIfDead: true).GetButtonDown(BrimbleButton.Accept));
        ControllerDisconnectedPrompt.Instance!.Show(PlayerId.PlayerOne);
        // An open prompt holds back GetButtonDown but not GetButton, which still reports the
        // button as held.
        Assert.False(new AnyPlayerInput().GetButtonDown(BrimbleButton.Accept));
        Assert.True(new AnyPlayerInput().GetButton(BrimbleButton.Accept));
    }

    [Fact]
    public void ControllersShakeAsLongAsAsked()
    {
        Place(new Vibrator());
        foreach (var player in Input.Players)
            player.AddJoystick(Input.PlugIn().Id);

        // The first shake lasts 0.2 s: it is still on after 6 frames and over after 15. The
        // second, with a duration of 0, goes on until another call replaces it, which the strength
        // of 0 below does at once.
        Vibrator.Vibrate(1, 0.2f, PlayerId.PlayerOne);
        Frames(6);
        Vibrator.Vibrate(0.5f, 0, PlayerId.PlayerTwo);
        Assert.Equal((1, 0.5f), (One.Joysticks[0].Vibration, Two.Joysticks[0].Vibration));
        Frames(9);
        Assert.Equal((0, 0.5f), (One.Joysticks[0].Vibration, Two.Joysticks[0].Vibration));
        Vibrator.Vibrate(0, 1, PlayerId.PlayerTwo);
        Assert.Equal(0, Two.Joysticks[0].Vibration);
    }
}
