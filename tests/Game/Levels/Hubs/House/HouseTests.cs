/*
 * Checks how the house reads a player's progress and who may act while Zeduv talks. The tests
 * either Begin a performance from a casting or build one directly, so that the save can be filled
 * before anything plays. Several use HandsOff, so that movement comes only from the keys and taps
 * they send themselves; Hold turns a key into one complete press.
 */
namespace Game.Tests;

public sealed class HouseTests : LevelTests<HouseHints>
{
    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    private static LevelPlayerController Two => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;

    [Theory]
    [InlineData("", "", HouseStage.New)]
    [InlineData("", "0=57", HouseStage.Met)]
    [InlineData("tutorial Slime", "", HouseStage.Rehearsed)]
    [InlineData("Slime Frogs", "0=1", HouseStage.TwoBosses)]
    [InlineData("Slime Frogs Veggies Flower FlyingBlimp", "", HouseStage.FirstWorld)]
    [InlineData("Baroness Clown Dragon FlyingGenie FlyingBird", "", HouseStage.SecondWorld)]
    [InlineData("Devil hard", "", HouseStage.HardOpen)]
    [InlineData("hard Slime!", "", HouseStage.HardWin)]
    [InlineData("Devil!", "", HouseStage.DevilOnHard)]
    public void ZeduvKnowsHowFarTheyHaveCome(string deeds, string remembered, HouseStage stage)
    {
        // The save is filled between making the performance and the first Play, so the three
        // seconds run with the progress already in place.
        using var play = new Performance(HandsOff.In(Casting.Scene));
        var slot = PlayerData.Data;
        Dialogue.Variables = remembered;
        (slot.IsTutorialCompleted, slot.IsHardModeAvailable) = (deeds.Contains("tutorial"), deeds.Contains("hard"));
        // Each word is tried as a boss, with a trailing "!" meaning beaten on Hard. "hard" and
        // "tutorial" do not parse, since the match respects case, and count only through the
        // Contains checks above. So "hard Slime!" opens Hard and records Slime as completed on
        // Hard.
        foreach (var boss in deeds.Split(' '))
            if (Enum.TryParse<Levels>(boss.TrimEnd('!'), out var level) && slot.GetLevelData(level) is var record)
                (record.completed, record.difficultyBeaten) = (true, boss.EndsWith('!') ? Level.Mode.Hard : Level.Mode.Normal);
        play.Play(3);

        Assert.Equal(stage, HouseLines.Stage);
        Assert.Equal(stage == HouseStage.New, SpeechBubble.IsUp);
        Assert.Equal(stage == HouseStage.New, World.Find<HouseLevelTutorial>() is null);
    }

    [Fact]
    public void TheFirstTalkOpensTheWayToTheRehearsal()
    {
        using var play = Begin(HandsOff.In(Casting.Scene));
        var wasPowered = false;
        // A round lasts 0.1 seconds, half of it with the key down. The animation is sampled every
        // round because it may be over by the time the talk ends.
        for (var presses = 0; presses < 200 && (HouseLines.Stage == HouseStage.New || SpeechBubble.IsUp); presses++)
        {
            Hold(play, KeyCode.Enter, 0.05f);
            wasPowered |= One.animationController.animator!.IsIn("Power_Up");
        }
        Assert.True(wasPowered);

        Input.Keyboard.Press(KeyCode.Left);
        Assert.True(play.PlayUntil(static () => One.center.X < -280, 3));
        Input.Keyboard.Release(KeyCode.Left);
        Hold(play, KeyCode.Space, 0.05f);
        Hold(play, KeyCode.Space, 0.05f);
        Assert.True(play.PlayUntil(static () => Level.Current is { CurrentLevel: Levels.Tutorial, Started: true }, 10));
        // Leaving the house stops this layer, so it has to run again once the tutorial has
        // started.
        Assert.Equal(1, BrimbleTime.GetLayerSpeed(BrimbleTime.Layer.Player));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void NobodyWaitsForTheDead()
    {
        using var play = Begin(Casting with { IsIdle = true, IsMortal = true, Players = 2 });
        Two.Kill();
        Assert.True(play.PlayUntil(static () => SpeechBubble.IsUp, 2));
        // Makes sure the talk came up with the second player still dead, not because they had come
        // back.
        Assert.True(Two.IsDead);
    }

    [Fact]
    public void OnlyWhoStandsBeforeZeduvCantJump()
    {
        using var play = new Performance(HandsOff.In(Casting.Scene, players: 2));
        // With the tutorial done no opening talk comes up, so nothing but the place where a player
        // stands can hold back the jump.
        PlayerData.Data.IsTutorialCompleted = true;
        play.Play(1);
        One.transform.Position = Two.transform.Position = new(200, -200, 0);
        play.Play(0.2f);
        One.transform.SetPosition(x: -100);
        play.Play(0.2f);
        // Player one's tap comes first and lifts them off. A tenth of a second later player two,
        // still at x 200, taps too and must stay grounded while player one is in the air, so both
        // rounds expect the same pair.
        foreach (var id in PlayerManager.ids)
        {
            PlayerManager.GetPlayerInput(id).Tap(BrimbleButton.Jump);
            play.Play(0.1f);
            Assert.Equal((false, true), (One.motor.Grounded, Two.motor.Grounded));
        }
    }

    private static void Hold(Performance play, KeyCode key, float seconds)
    {
        Input.Keyboard.Press(key);
        play.Play(seconds);
        Input.Keyboard.Release(key);
        // Without this short stretch after the release, the next Hold would have no time with the
        // key up and might not count as a new press.
        play.Play(0.05f);
    }
}
