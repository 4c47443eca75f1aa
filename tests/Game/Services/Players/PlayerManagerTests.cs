/*
 * Tests how players join, leave, share the keyboard and lose their controllers. The constructor
 * starts PlayerManager on a fresh data folder and records joins and departures in news. Join opens
 * a place and presses a key, Press taps one, and Step lets a frame pass before it calls
 * PlayerManager.Update. PlayerManager is static, so Dispose takes the handlers off again.
 */
using static Game.PlayerId;

namespace Game.Tests;

public sealed class PlayerManagerTests : StageTest
{
    private readonly List<string> news = [];

    public PlayerManagerTests()
    {
        DataFolder.Path = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        DefaultControls.Apply();
        PlayerManager.Awake();
        PlayerManager.Init();
        Place(new ControllerDisconnectedPrompt());
        PlayerManager.OnPlayerJoinedEvent += TellJoin;
        PlayerManager.OnPlayerLeaveEvent += TellLeave;
    }

    public override void Dispose()
    {
        PlayerManager.OnPlayerJoinedEvent -= TellJoin;
        PlayerManager.OnPlayerLeaveEvent -= TellLeave;
        base.Dispose();
    }

    [Fact]
    public void EachJoinsWithWhatTheyPress()
    {
        var pad = Input.PlugIn();
        // With false as the last argument, a single press joins.
        PlayerManager.SetPlayerCanJoin(PlayerOne, true, false);
        Press(pad, KeyCode.PadSouth);
        Assert.Same(pad, Assert.Single(Input.Players[0].Joysticks));

        // With true, the first press only brings up the prompt. The two that follow must seat
        // player two once, as the list of news shows.
        PlayerManager.SetPlayerCanJoin(PlayerTwo, true, true);
        Press(Input.Keyboard, KeyCode.Period);
        Assert.True(PlayerManager.ShouldShowJoinPrompt);
        Assert.False(PlayerManager.Multiplayer);
        Press(Input.Keyboard, KeyCode.Period);
        Press(Input.Keyboard, KeyCode.Period);
        Assert.True(PlayerManager.Multiplayer);
        Assert.Equal(["PlayerOne joined", "PlayerTwo joined"], news);
    }

    [Fact]
    public void TwoAtTheKeyboardShareItUntilOneLeaves()
    {
        var prompt = BrimbleGlyph.Template(BrimbleButton.MenuRight);
        World.Add(prompt);
        Join(PlayerOne, Input.Keyboard, KeyCode.M);
        Assert.Equal((1, 0), MovementOf(KeyCode.Right));
        Join(PlayerTwo, Input.Keyboard, KeyCode.Slash);
        Assert.Equal((0, 1), MovementOf(KeyCode.Right));
        Assert.Equal((1, 0), MovementOf(KeyCode.D));
        // The prompt names a key that player one really has: D while the keyboard is shared, RIGHT
        // when it isn't.
        Assert.Equal("D", prompt.GetInChildren<Text>()!.Value);
        PlayerManager.PlayerLeave(PlayerTwo);
        Step();
        Assert.Equal((1, 0), MovementOf(KeyCode.Right));
        Assert.Equal("RIGHT", prompt.GetInChildren<Text>()!.Value);

        static (float, float) MovementOf(KeyCode key)
        {
            Press(Input.Keyboard, key);
            var movement = (Input.Players[0].GetAxis("MoveHorizontal"), Input.Players[1].GetAxis("MoveHorizontal"));
            // Lets the tap pass before the next key is measured.
            Step();
            return movement;
        }
    }

    [Fact]
    public void PlayerWhoLeavesCanNotTakeItBackWithTheSamePress()
    {
        var pad = Input.PlugIn();
        Join(PlayerTwo, pad, KeyCode.PadSouth);
        PlayerManager.PlayerLeave(PlayerTwo);
        // There is no Step after leaving, so this press arrives with the first Update since then
        // and must seat nobody. The pad's press, one Step later, does.
        Press(Input.Keyboard, KeyCode.Slash);
        Assert.False(PlayerManager.Multiplayer);
        Assert.Empty(Input.Players[1].Joysticks);
        Press(pad, KeyCode.PadSouth);
        Assert.Equal(["PlayerTwo joined", "PlayerTwo left", "PlayerTwo joined"], news);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LostControllerHoldsTheGameUntilItsPlayerIsBack(bool wasPaused)
    {
        var pad = Input.PlugIn();
        Join(PlayerOne, pad, KeyCode.PadSouth);
        Input.PullOut(pad);
        Step();
        // A lost controller doesn't interrupt until SetCanInterrupt allows it.
        Assert.False(InterruptingPrompt.IsInterrupting());

        InterruptingPrompt.SetCanInterrupt(true);
        PauseManager.Pause();
        Step();
        // Unpausing during the interruption doesn't resume the game yet, but it is remembered: the
        // state stays Paused here, and only the case that didn't unpause is still paused at the
        // end.
        if (!wasPaused)
            PauseManager.Unpause();
        Assert.True(InterruptingPrompt.IsInterrupting());
        Assert.Equal(PauseManager.State.Paused, PauseManager.state);

        Input.PlugIn(pad);
        Step();
        // Plugging the pad in again isn't enough; its player has to press a button.
        Assert.True(InterruptingPrompt.IsInterrupting());
        Press(pad, KeyCode.PadSouth);
        Assert.Same(pad, Assert.Single(Input.Players[0].Joysticks));
        // The prompt needs a few steps to close.
        for (var i = 0; i < 3; i++)
            Step();
        Assert.False(InterruptingPrompt.IsInterrupting());
        Assert.Equal(wasPaused, PauseManager.state == PauseManager.State.Paused);
    }

    [Fact]
    public void PlayerGoesOnAtTheKeyboard()
    {
        var pad = Input.PlugIn();
        Join(PlayerOne, pad, KeyCode.PadSouth);
        InterruptingPrompt.SetCanInterrupt(true);
        Input.PullOut(pad);
        Step();
        Assert.True(PlayerManager.IsControllerDisconnected(PlayerOne));
        // Frames pass without PlayerManager.Update, which only Step calls here.
        Frames(60);
        Press(Input.Keyboard, KeyCode.Space);
        Assert.False(PlayerManager.IsControllerDisconnected(PlayerOne));
    }

    private static void Join(PlayerId player, Controller controller, KeyCode key)
    {
        PlayerManager.SetPlayerCanJoin(player, true, false);
        Press(controller, key);
    }

    private static void Press(Controller controller, KeyCode key)
    {
        controller.Tap(key);
        Step();
    }

    private static void Step()
    {
        // The frame comes first, because a tap can be read only once the world has advanced.
        Frames(1);
        PlayerManager.Update();
    }

    private void TellJoin(PlayerId player) => news.Add($"{player} joined");

    private void TellLeave(PlayerId player) => news.Add($"{player} left");
}
