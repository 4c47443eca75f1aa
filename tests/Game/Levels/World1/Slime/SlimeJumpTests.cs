/*
 * Tests how the small slime jumps: the order its pattern gives, the turn at the stage's edge,
 * where it may swell, and the harm of its landing. Tune has to set the jump before StartJump.
 */
using static Game.SlimeLevelSlime;

namespace Game.Tests;

public sealed class SlimeJumpTests : SlimeTest
{
    [Fact]
    public void PatternIsReadByFirstLettersAndBeginsAnywhere()
    {
        Tune(jump => jump with { patternString = "HL, LJ,D.8,LJ,HJ" });
        Small.StartJump();

        var jumps = "";
        for (var i = 0; i < 8; i++)
        {
            var wait = Until(() => HeightOf(Small) > 0);
            // Jumps rise 400 or 100, so 300 parts them. Eight jumps are two rounds of the pattern,
            // enough to hold one unbroken run from its first entry to its last wherever it began.
            jumps += (i > 0 && wait > 50 ? "wait " : "") + (Jump(Small) > 300 ? "high " : "low ");
        }
        Assert.Contains("high low wait low high", jumps, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("early, it bounces off the edge", 540, 495, 505)]
    [InlineData("late, it drops from the edge", 495, 560, 560)]
    public void EdgeOfTheStageTurnsIt(string when, float from, float least, float most)
    {
        Tune();
        Small.transform.SetPosition(x: from);
        Small.transform.SetScale(x: -1);
        Small.facingDirection = Direction.Right;
        Small.StartJump();
        // A jump goes 80 far: from 540 it is 20 to the edge at 560 and 60 back, to 500; from 495
        // it would end at 575 and is held at 560.
        Jump(Small);
        Assert.True(XOf(Small) >= least && XOf(Small) <= most, $"{when}, but it landed at {XOf(Small)}");
        Frames(20);
        Assert.Equal((Direction.Left, 1), (Small.facingDirection, Small.transform.LocalScale.X));
    }

    [Theory]
    [InlineData(340, true)]
    [InlineData(-340, true)]
    [InlineData(360, false)]
    public void SwellsOnlyNearTheMiddle(float x, bool swells)
    {
        Tune(jump => jump with { lowJumpHorizontalSpeed = 0 });
        Small.transform.SetPosition(x: x);
        Small.wantsToTransform = true;
        Small.StartJump();
        Frames(200);
        Assert.Equal((swells, !swells), (Big.state == State.Jump, Small.IsAlive));
        if (swells)
            Assert.Equal(x, XOf(Big));
    }

    [Fact]
    public void HurtsWhoeverItLandsOn()
    {
        Tune(jump => jump with { lowJumpHorizontalSpeed = 0 });
        Small.transform.SetPosition(x: 300);
        Small.StartJump();
        // Near the peak of 100, so the player is hit by the landing and not by the rise.
        Until(() => HeightOf(Small) > 90);
        One.transform.SetPosition(x: 300);
        var health = One.stats.Health;
        Until(() => HeightOf(Small) == 0);
        Assert.Equal(health - 1, One.stats.Health);
    }
}
