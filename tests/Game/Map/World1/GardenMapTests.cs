/*
 * Gives the walk tests the garden's table of ways: each row names the levels won and the scenes
 * that open with them, beginning with those open from the start.
 */
using static Game.Scenes;

namespace Game.Tests;

public sealed class GardenMapTests() : MapWalkTests(scene_map_world_1)
{
    protected override (Levels[] Won, Scenes[] Opens)[] Ways =>
    [
        ([], [scene_level_house_zeduv_ovavev, scene_shop, scene_level_veggies, scene_level_slime, scene_level_platforming_1_1F]),
        ([Levels.Veggies], [scene_level_mausoleum, scene_level_shmup_tutorial, scene_level_frogs, scene_level_vize_gate]),
        ([Levels.ShmupTutorial], [scene_level_flying_blimp]),
        ([Levels.Frogs], [scene_level_flower, scene_level_platforming_1_2F]),
    ];
}
