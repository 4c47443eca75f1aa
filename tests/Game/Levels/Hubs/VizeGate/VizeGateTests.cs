/*
 * Checks the booth between two worlds on both sides of its rule: with four bosses beaten the way
 * on stays shut, with five Zozo vanishes and it opens. Each road test first writes progress into
 * the save, then visits a map and enters from there. HearZozo and PressAt drive the player by
 * keyboard to three places: x 100 for the talk, 555 for the turnstile and -560 for the way back.
 * VizeGateTests only runs the inherited tests with its hints.
 */
using static Game.Scenes;

namespace Game.Tests;

public sealed class VizeGateTests : LevelTests<VizeGateHints>;

/// <summary>From the map to the booth, and on or back.</summary>
public sealed class VizeGateRoadTests : MapTest
{
    private static VizeGateLevel Gate => (VizeGateLevel)Level.Current!;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Theory]
    [InlineData(scene_map_world_1, "ZozoGarden1", "ZozoGardenAgain1")]
    [InlineData(scene_map_world_2, "ZozoFair1", "ZozoFairAgain1")]
    public void WithFourCrossesItStaysShutAndZozoRemembersTheVisit(Scenes map, string greeting, string nextGreeting)
    {
        // Four bosses of each world are beaten, so one setup serves both maps. FlyingBlimp and
        // FlyingBird are left out, which is the missing fourth cross.
        Complete(Levels.Veggies, Levels.Slime, Levels.Frogs, Levels.Flower);
        Complete(Levels.Baroness, Levels.FlyingGenie, Levels.Clown, Levels.Dragon);
        Visit(map);
        EnterFromTheMap();
        Assert.Equal([true, true, true, false, true], Gate.chalkboardCrosses.Select(static cross => cross.Active));
        Assert.Equal(greeting, HearZozo());
        // Accept at the turnstile must do nothing, so 120 frames later no scene may be loading.
        PressAt(555);
        Frames(120);
        Assert.False(SceneLoader.CurrentlyLoading);

        PressAt(-560);
        Until(static () => Map.Current is not null, 600);
        EnterFromTheMap();
        Assert.Equal(nextGreeting, HearZozo());
        Assert.True(Gate.zozoDire.SceneObject.Active && Gate.padlock.Active);
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(scene_map_world_1, "ZozoGardenOpen1", "16=2", scene_cutscene_world2)]
    [InlineData(scene_map_world_1, "ZozoGardenOpen1", "16=2", scene_map_world_2)]
    [InlineData(scene_map_world_2, "ZozoFairOpen1", "17=1", scene_cutscene_world3)]
    public void WithFiveHeFoldsUpForGoodAndTheTurnstileLeadsOn(Scenes map, string greeting, string remembered, Scenes next)
    {
        Complete(map == scene_map_world_1 ? Level.world1BossLevels : Level.world2BossLevels);
        Visit(map);
        EnterFromTheMap();
        Assert.Equal(greeting, HearZozo());
        Assert.False(Gate.zozoDire.SceneObject.Active || Gate.padlock.Active);

        // Reads the save back, so that his leaving and the dialogue variable are checked as
        // stored.
        PlayerData.Unload();
        Assert.True(PlayerData.Data.GetMapData(map).hasZozoDireDisappeared);
        Assert.Contains(remembered, Dialogue.Variables);
        // Relies on the next world's map following this one in Scenes. In the second case next is
        // scene_map_world_2, so that map counts as begun and the turnstile skips the chapter; in
        // the other cases it is new and the chapter comes first.
        PlayerData.Data.GetMapData(map + 1).sessionStarted = next == map + 1;
        PressAt(555);
        Until(() => Scene.Active == next.ToString(), 600);
        Assert.Equal(1, BrimbleTime.GetLayerSpeed(BrimbleTime.Layer.Player));
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(scene_map_world_1, scene_cutscene_world2)]
    [InlineData(scene_map_world_2, scene_cutscene_world3)]
    public void WhoGoesShoppingFirstIsToldTheChapterOnceAtTheMapsGate(Scenes map, Scenes chapter)
    {
        PlayerData.Data.GetMapData(map).hasZozoDireDisappeared = true;
        Complete(map == scene_map_world_1 ? Level.world1BossLevels : Level.world2BossLevels);
        Visit(map);
        Rambler.Enter(Rambler.EntranceTo(chapter));
        Cutscene.Current!.Skip();
        Until(() => Map.Current is not null && Scene.Active == (map + 1).ToString(), 600);

        Visit(map);
        // The first crossing used the entrance to the chapter; now the same gate must lead
        // straight to the next map.
        Rambler.Enter(Rambler.EntranceTo(map + 1));
        AssertNoComplaints();
    }

    private static void EnterFromTheMap()
    {
        Rambler.Enter(Rambler.EntranceTo(scene_level_vize_gate));
        Until(static () => Gate.Started);
    }

    /// <returns>The key of his first line.</returns>
    private static string HearZozo()
    {
        PressAt(100);
        Until(static () => SpeechBubble.IsUp);
        // Taken before the first tap, since tapping moves the talk on to other lines.
        var first = Dialogue.Line!.Text;
        for (var press = 0; press < 500 && SpeechBubble.IsUp; press++)
            Rambler.Tap(BrimbleButton.Accept);
        // Leaves time for what follows the talk, so callers can check whether he and the padlock
        // are gone.
        Frames(200);
        return first;
    }

    private static void PressAt(float x)
    {
        // The direction comes from where the player stands now, so this works from either side.
        // The key is released within 20 units of x, and five frames pass before Accept, so the tap
        // does not come in mid-run.
        var key = x > One.center.X ? KeyCode.Right : KeyCode.Left;
        Input.Keyboard.Press(key);
        Until(() => MathF.Abs(One.center.X - x) < 20, 300);
        Input.Keyboard.Release(key);
        Frames(5);
        Rambler.Tap(BrimbleButton.Accept);
    }
}
