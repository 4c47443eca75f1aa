/*
 * Gives the walk tests the fair's table of levels won and scenes opened, and adds two walks of its
 * own: ways that open during the visit, and the way back to the garden.
 */
using static Game.Scenes;

namespace Game.Tests;

[PlaysLong]
public sealed class FairMapTests() : MapWalkTests(scene_map_world_2)
{
    protected override (Levels[] Won, Scenes[] Opens)[] Ways =>
    [
        ([], [scene_map_world_1, scene_shop, scene_level_baroness, scene_level_clown, scene_level_platforming_2_1F]),
        ([Levels.Baroness], [scene_level_flying_genie, scene_level_mausoleum, scene_level_vize_gate]),
        ([Levels.FlyingGenie], [scene_level_flying_bird, scene_level_platforming_2_2F]),
        ([Levels.Clown], [scene_level_dragon]),
    ];

    [Fact]
    public void TheClownAloneOpensTwoWaysBeforeThePlayersEyes()
    {
        Win(Levels.Clown);
        Visit(scene_map_world_2);
        // Right after the visit the way is still shut. WalkTo waits through GetReady until the map
        // has shown it opening.
        Assert.False(Rambler.CanReach(Rambler.Doorstep(Rambler.EntranceOf(Levels.Dragon))));

        Rambler.WalkTo(Rambler.Doorstep(Rambler.EntranceOf(Levels.Dragon)));
        // In the table this entrance comes with Baroness; here the clown has to be enough.
        Rambler.WalkTo(Rambler.Doorstep(Rambler.EntranceOf(Levels.FlyingGenie)));
        AssertNoComplaints();
    }

    [Fact]
    public void TheHedgeLeadsBackToTheGarden()
    {
        Visit(scene_map_world_2);
        Rambler.Enter(Rambler.EntranceTo(scene_map_world_1));
        Rambler.GetReady();

        Assert.Equal(scene_map_world_1, PlayerData.Data.CurrentMap);
        AssertNoComplaints();
    }
}
