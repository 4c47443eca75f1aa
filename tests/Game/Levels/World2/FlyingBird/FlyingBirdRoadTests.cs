/*
 * Wins Baroness and FlyingGenie, then enters the bird's booth on the second map and checks that
 * the fight opens in the chosen Easy mode.
 */
namespace Game.Tests;

public sealed class FlyingBirdRoadTests : MapTest
{
    [Fact]
    public void HisBoothAtTheFairLeadsIntoTheFight()
    {
        Win(Levels.Baroness);
        Win(Levels.FlyingGenie);
        Visit(Scenes.scene_map_world_2);
        Rambler.Enter(Rambler.EntranceOf(Levels.FlyingBird), Level.Mode.Easy);

        Assert.Equal(Level.Mode.Easy, Assert.IsType<FlyingBirdLevel>(Level.Current).mode);
        AssertNoComplaints();
    }
}
