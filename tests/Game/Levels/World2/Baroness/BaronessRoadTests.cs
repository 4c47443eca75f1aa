namespace Game.Tests;

public sealed class BaronessRoadTests : MapTest
{
    [Fact]
    public void HerBoothLeadsIntoTheShopWindow()
    {
        Visit(Scenes.scene_map_world_2);
        Rambler.Enter(Rambler.EntranceOf(Levels.Baroness));
        Assert.Equal(430, Assert.IsType<BaronessLevel>(Level.Current).properties.CurrentHealth);
    }
}
