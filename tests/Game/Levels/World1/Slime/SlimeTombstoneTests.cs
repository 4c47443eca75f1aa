using static Game.SlimeLevelTombstone;

namespace Game.Tests;

public sealed class SlimeTombstoneTests : SlimeTest
{
    public SlimeTombstoneTests()
    {
        Tune();
        Swell();
        One.damageReceiver.Enabled = false;
        Small.SceneObject.Destroy();
        Stone.StartIntro(0);
        Until(() => Stone.state == State.Move);
    }

    [Theory]
    [InlineData(100, 0, 150)]
    [InlineData(600, 500, 500)]
    [InlineData(-600, -500, -500)]
    public void SmashesBesideThePlayerByTheOffsetsInTurn(float player, float one, float other)
    {
        One.transform.SetPosition(x: player);
        var places = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            Until(() => Stone.state == State.Smash);
            places.Add(XOf(Stone));
            Until(() => Stone.state == State.Move);
        }
        Assert.Equal([one, one, other, other], places.Order());
        Assert.Equal(places[0], places[2]);
    }

    [Fact]
    public void HurtsOnlyWhenTheStoneComesDown()
    {
        One.damageReceiver.Enabled = true;
        var (health, slides) = (One.stats.Health, 0);
        Until(() =>
        {
            One.transform.SetPosition(x: XOf(Stone));
            slides += Stone.state == State.Move ? 1 : 0;
            return One.stats.Health < health;
        });
        Assert.True(slides > 60);
        Assert.True(Stone.animator!.IsIn("Smash"));
    }

    [Fact]
    public void BeatenWhileItFallsItLandsAndStaysThere()
    {
        var (_, _, stone) = SlimeScene.Forms();
        World.Add(stone.SceneObject);
        stone.bigSlime = Big;
        stone.LevelInit(Block);
        stone.StartIntro(100);
        Frames(3);
        Block.WinInstantly();
        Frames(200);
        Assert.Equal((100, 120), (XOf(stone), HeightOf(stone)));
        Assert.True(stone.animator!.IsIn("Death"));
    }
}
