/*
 * Walks the third world's map to check which entrances open as its bosses are beaten. Ways lists
 * the levels won and the scenes that should then be reachable, and goes to the base class. The two
 * theories cover what such a list can't: each single barrier before the train, and the way to the
 * next map and back.
 */
using static Game.Scenes;

namespace Game.Tests;

public sealed class HarbourMapTests() : MapWalkTests(scene_map_world_3)
{
    protected override (Levels[] Won, Scenes[] Opens)[] Ways =>
    [
        ([], [scene_map_world_2, scene_shop, scene_level_bee, scene_level_pirate, scene_level_platforming_3_1F]),
        ([Levels.Bee], [scene_level_mouse, scene_level_robot, scene_level_mausoleum]),
        ([Levels.Pirate], [scene_level_flying_mermaid, scene_level_platforming_3_2F]),
        ([Levels.Mouse], [scene_level_zavir_stage_play]),
        ([Levels.Robot, Levels.FlyingMermaid, Levels.ZavirStagePlay], [scene_level_train]),
        ([Levels.Train], [scene_map_world_4]),
    ];

    [Theory]
    [InlineData(Levels.Robot)]
    [InlineData(Levels.FlyingMermaid)]
    [InlineData(Levels.ZavirStagePlay)]
    public void EachBarrierAloneHoldsUpTheTrain(Levels last)
    {
        // Every other boss is beaten, so whatever still bars the train can only be due to last.
        Complete(Level.world3BossLevels.Except([last, Levels.Train]));
        Visit(scene_map_world_3);
        Assert.False(Rambler.CanReach(Rambler.Doorstep(Rambler.EntranceOf(Levels.Train))));

        Win(last);
        Visit(scene_map_world_3);
        Rambler.WalkTo(Rambler.Doorstep(Rambler.EntranceOf(Levels.Train)));
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheWayToThePalaceLeadsBackToWhereItBegan(int players)
    {
        Complete(Level.world3BossLevels);
        Visit(scene_map_world_3, players);
        Rambler.Enter(Rambler.EntranceTo(scene_map_world_4));
        Assert.Equal(scene_map_world_4, PlayerData.Data.CurrentMap);

        Rambler.Enter(Rambler.EntranceTo(scene_map_world_3));
        Rambler.GetReady();
        // Players count from 0, so this asks after the last one: 0 alone, 1 with two.
        Assert.True(Rambler.EntranceTo(scene_map_world_4).PlayerWithinDistance(players - 1));
        AssertNoComplaints();
    }
}
