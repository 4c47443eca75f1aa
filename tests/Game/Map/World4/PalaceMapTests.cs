/*
 * Tests the map of the fourth world, where two doors lead to cutscenes and the devil can't be
 * reached until Levels.VizePalaceMain is won. Ways gives the base class the expected openings. The
 * tests here go through the doors themselves and check the difficulty card, the return to the map
 * without the contracts, and the view and the way after the win.
 */
using static Game.Level.Mode;
using static Game.Scenes;

namespace Game.Tests;

public sealed class PalaceMapTests() : MapWalkTests(scene_map_world_4)
{
    protected override (Levels[] Won, Scenes[] Opens)[] Ways =>
    [
        ([], [scene_map_world_3, scene_cutscene_zozodire]),
        ([Levels.VizePalaceMain], [scene_cutscene_devil]),
    ];

    [Theory]
    [InlineData(scene_cutscene_zozodire, Easy, false, Normal)]
    [InlineData(scene_cutscene_zozodire, Hard, false, Normal)]
    [InlineData(scene_cutscene_devil, Easy, true, Hard)]
    public void BothDoorsAskForTheDifficultyAndNeitherOffersTheEasiest(Scenes door, Level.Mode before, bool hasHard, Level.Mode hardest)
    {
        Complete(Levels.VizePalaceMain);
        PlayerData.Data.IsHardModeAvailable = hasHard;
        Level.SetCurrentMode(before);
        Visit(scene_map_world_4);

        var card = Assert.IsType<MapDifficultySelectStartUI>(Rambler.Open(Rambler.EntranceTo(door)));
        // The labels stand in the order easy, normal, hard: easy is hidden at both doors, and hard
        // shows only where it is available.
        Assert.Equal([false, true, hasHard], card.difficulyTexts.Select(static label => label.SceneObject.Active));
        // Whether easy or hard was set before, the card starts at normal. Left then has nowhere to
        // go, and right reaches hard only if it is offered.
        Assert.Equal(Normal, Level.CurrentMode);
        Rambler.Tap(BrimbleButton.MenuLeft);
        Assert.Equal(Normal, Level.CurrentMode);
        Rambler.Tap(BrimbleButton.MenuRight);
        Rambler.Tap(BrimbleButton.Accept);
        Until(() => Scene.Active == door.ToString());
        Assert.Equal(hardest, Level.CurrentMode);
    }

    [Fact]
    public void WhoComesWithoutTheContractsIsPutBackOnTheCarpet()
    {
        Visit(scene_map_world_4);
        Rambler.Enter(Rambler.EntranceTo(scene_cutscene_zozodire));
        // Map.Current is null while the player is away from the map, and at most 2000 taps carry
        // him on until he is back.
        for (var taps = 0; taps < 2000 && Map.Current is null; taps++)
            Rambler.Tap(BrimbleButton.Accept);

        Rambler.GetReady();
        Assert.True(Rambler.EntranceTo(scene_cutscene_zozodire).PlayerWithinDistance(0));
        AssertNoComplaints();
    }

    [Fact]
    public void BeatingTheHostTopplesHisDominoes()
    {
        Visit(scene_map_world_4);
        Rambler.EntranceTo(scene_cutscene_zozodire).StoreReturnPositions();
        Win(Levels.VizePalaceMain);
        Visit(scene_map_world_4);
        var devil = Rambler.Doorstep(Rambler.EntranceOf(Levels.Devil));
        Assert.False(Rambler.CanReach(devil));

        // From the wide view at the door, the camera neither jumps nor looks over the edge of the book.
        var view = BrimbleMapCamera.Current!;
        // size holds the value from before each frame, so the view may change by up to 0.15 from
        // one frame to the next, but not leap.
        for (var size = view.camera.OrthographicSize; Map.Current!.CurrentState != Map.State.Ready; size = view.camera.OrthographicSize)
        {
            Frames(1);
            Assert.Equal(size, view.camera.OrthographicSize, 0.15);
            Assert.InRange(view.Position.Y - view.camera.OrthographicSize - Map.Current.cameraProperties.bounds.bottom, -0.01f, 99);
        }

        Rambler.WalkTo(devil);
        AssertNoComplaints();
    }
}
