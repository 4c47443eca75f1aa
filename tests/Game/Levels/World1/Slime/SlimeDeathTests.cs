/*
 * Follows the big slime's death up to the tombstone's arrival, and checks that a won fight stops
 * it. DeathTransform starts the dying that ends in a tombstone, while WinInstantly leaves the
 * beaten slime lying in Death_Loop and the tombstone in Init.
 */
using static Game.SlimeLevelSlime;

namespace Game.Tests;

public sealed class SlimeDeathTests : SlimeTest
{
    /// <summary>
    /// In frames, and well above the 208 to 213 the stone takes after Death_Loop begins, so a stone
    /// on its way would show itself.
    /// </summary>
    private const int TimeToTombstone = 400;

    public SlimeDeathTests() => One.transform.SetPosition(x: -600);

    [Theory]
    [InlineData("on the ground")]
    [InlineData("in the air")]
    [InlineData("unborn")]
    public void TombstoneDropsOnTheDeadSlime(string when)
    {
        Tune();
        if (when != "unborn")
            Swell();
        if (when == "on the ground")
            Until(() => HeightOf(Big) == 0);
        Big.DeathTransform();
        if (when == "unborn")
        {
            // A death ordered before the big slime is born has to wait: it stays in Intro until
            // TurnBig brings it in, and dies then.
            Frames(TimeToTombstone);
            Assert.Equal(State.Intro, Big.state);
            Small.TurnBig();
        }

        Until(() => Big.state == State.Dying);
        Assert.Equal(0, HeightOf(Big));
        var x = XOf(Big);
        Until(() => Big.animator!.IsIn("Death_Loop"));
        Assert.InRange(Until(() => Stone.state == SlimeLevelTombstone.State.Intro), 208, 213);
        Assert.Equal(x, XOf(Stone));
        Until(() => Stone.state == SlimeLevelTombstone.State.Move);
        Assert.False(Big.IsAlive);
    }

    [Theory]
    [InlineData("small")]
    [InlineData("big, in the air")]
    [InlineData("big, already dead")]
    public void NothingFollowsTheLastBlow(string beaten)
    {
        Tune();
        if (beaten == "small")
            Small.StartJump();
        else
            Swell();
        if (beaten == "big, already dead")
        {
            Big.DeathTransform();
            Until(() => Big.animator!.IsIn("Death_Loop"));
        }
        Block.WinInstantly();
        Frames(TimeToTombstone);

        var dead = beaten == "small" ? Small : Big;
        Assert.Equal((State.Dying, 0), (dead.state, HeightOf(dead)));
        Assert.True(dead.animator!.IsIn("Death_Loop"));
        Assert.Equal(SlimeLevelTombstone.State.Init, Stone.state);
        Assert.Equal(beaten == "small" ? State.Intro : State.Dying, Big.state);
    }
}
