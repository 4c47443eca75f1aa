/*
 * Drives the debug console as a player would, by opening it with the back quote, typing a line and
 * pressing Enter, and reads the answer from its body. Other tests watch the panel open, use the
 * scene menu that a command leads to, or run commands directly through DebugConsole.Run. Tap and
 * Type let frames pass after each input, since the game takes it up only as it advances.
 */
namespace Game.Tests;

public sealed class DebugConsoleTests : StageTest
{
    private readonly SaveFolder folder = new();

    public override void Dispose()
    {
        base.Dispose();
        folder.Dispose();
        // The animation type is static and would otherwise carry over into the next test.
        DebugConsole.ANIMATION_TYPE = DebugConsole.AnimationType.Tween;
    }

    /// <summary>
    /// Only a part of the body has to match. A bool must be written as a word, so 1 is refused, and
    /// a back quote inside a line is left out of it without closing the console.
    /// </summary>
    [Theory]
    [InlineData("console.test 5 abc", "<color=#FFFFFF7F>Valid command</color>")]
    [InlineData("player.multiplayer False", "Valid command")]
    [InlineData("player.multiplayer 1", "Invalid argument type(s) supplied to command. Expected: bool ")]
    [InlineData("fps 3", "1 argument(s) supplied to command, 0 Expected")]
    [InlineData("scene.load nowhere", "Scene name \"nowhere \" is not valid")]
    [InlineData("help", "scene.load\t<color=#00FFFFFF>string</color> name")]
    [InlineData("lo`ve", ",d88b.d88b,")]
    [InlineData("hate", "<color=#FF0000FF>Invalid Command</color>")]
    public void EveryLineIsAnswered(string line, string answer)
    {
        Brimble.Init();
        Tap(KeyCode.BackQuote, 20);
        Type(line);
        Assert.Contains(answer, DebugConsole.Instance.body.Value);
        Assert.True(DebugConsole.IsVisible);
    }

    [Theory]
    [InlineData(DebugConsole.AnimationType.Alpha, true, false)]
    [InlineData(DebugConsole.AnimationType.Tween, false, true)]
    public void ItEitherFadesOrSlides(DebugConsole.AnimationType type, bool fades, bool slides)
    {
        DebugConsole.ANIMATION_TYPE = type;
        Brimble.Init();
        var panel = DebugConsole.Instance.panel;
        (bool, bool) OnItsWay() => (panel.SceneObject.Get<CanvasGroup>()!.Alpha < 1, panel.AnchoredPosition.Y > 0.01f);
        Tap(KeyCode.BackQuote, 3);
        // After 3 frames the panel is still on its way, and only the chosen kind of movement may
        // show. After 20 more it has to be fully opaque and in place.
        Assert.Equal((fades, slides), OnItsWay());
        Frames(20);
        Assert.Equal((false, false), OnItsWay());
    }

    [Fact]
    public void TypingReachesNoMenuAndTheSceneMenuArmsBothPlayers()
    {
        Playbill.Post();
        PlayerManager.Seat(1);
        Scene.Load(nameof(Scenes.scene_slot_select));
        Frames(60);
        Tap(KeyCode.BackQuote, 20);
        Type("scene.select");
        // The Enter that ends the command must not also choose something in the menu behind the
        // console.
        Assert.Equal(SlotSelectScreen.State.MainMenu, World.Find<SlotSelectScreen>()!.state);
        Until(static () => !SceneLoader.CurrentlyLoading);
        // Input that stayed muted after the console has gone would leave the new scene without
        // controls.
        Assert.False(Input.IsMuted);

        Click(nameof(Charm.charm_smoke_dash));
        Click(nameof(Level.Mode.Hard));
        // The level comes last because this click starts the loading, which takes the charm and
        // mode chosen before it along.
        Click(nameof(Scenes.scene_level_slime));
        Assert.Equal(Levels.Slime, SceneLoader.CurrentLevel);
        Until(static () => !SceneLoader.CurrentlyLoading);
        Assert.Equal((Charm.charm_smoke_dash, Level.Mode.Hard), (PlayerData.Data.Loadouts.playerTwo.charm, Level.Current!.mode));

        static void Click(string name) => World.FindAll<PushButton>().First(button => button.Name == name).Click();
    }

    [Fact]
    public void CheatsGoStepByStepAndStopAtTheirEnds()
    {
        var slot = PlayerData.Data;
        Repeat("player.coin.remove", 1);
        Repeat("player.coin.add", 61);
        // Read from player two, so the coin commands have to reach that player as well.
        Assert.Equal(60, slot.GetCurrency(PlayerId.PlayerTwo));

        Repeat("player.more.pacific", 2);
        Assert.Equal(2, slot.CountLevelsHaveMinGrade(Level.platformingLevels, LevelScoringData.Grade.P));

        // These are 39 runs, two rounds of 19 and one more. The Devil level then stands at Normal,
        // while one boss of world 1 has gone on to Hard.
        Repeat("player.more.elite", 2 * 19 + 1);
        Assert.Equal(Level.Mode.Normal, slot.GetLevelData(Levels.Devil).difficultyBeaten);
        Assert.Equal(1, slot.CountLevelsHaveMinDifficulty(Level.world1BossLevels, Level.Mode.Hard));

        static void Repeat(string line, int times)
        {
            for (var i = 0; i < times; i++)
                DebugConsole.Run(line);
        }
    }

    private static void Tap(KeyCode key, int frames)
    {
        Input.Keyboard.Tap(key);
        Frames(frames);
    }

    private static void Type(string line)
    {
        Input.Type(line);
        // The text gets a frame of its own, so that it is in the line before Enter sends it.
        Frames(1);
        Tap(KeyCode.Enter, 2);
    }
}
