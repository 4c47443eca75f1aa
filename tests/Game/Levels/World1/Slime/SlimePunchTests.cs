/*
 * Tests when the slimes punch and whom the fist strikes. Horizontal speed is set to 0, so a slime
 * lands where it took off and its place can be chosen exactly; numJumps of (1, 2) makes the small
 * one ready to punch after a single jump.
 */
using static Game.SlimeLevelSlime;

namespace Game.Tests;

public sealed class SlimePunchTests : SlimeTest
{
    // To the right from -450 to 0, to the left from 0 to 450: it never punches at a player in the corner beside it.
    [Theory]
    [InlineData(-440, 600, true)]
    [InlineData(-10, 600, true)]
    [InlineData(10, 600, false)]
    [InlineData(-460, 600, false)]
    [InlineData(10, -600, true)]
    [InlineData(-10, -600, false)]
    public void SmallSlimePunchesAcrossTheStage(float x, float player, bool punches)
    {
        Tune(jump => jump with { numJumps = new(1, 2), lowJumpHorizontalSpeed = 0 });
        One.transform.SetPosition(x: player);
        Small.transform.SetPosition(x: x);
        Small.StartJump();
        Jump(Small);
        Frames(40);
        Assert.Equal(punches ? State.Punch : State.Jump, Small.state);
        if (punches)
            Assert.Equal(player > x ? Direction.Right : Direction.Left, Small.facingDirection);
    }

    [Fact]
    public void BigSlimePunchesFirstAfterAFewJumpsWhereverItIs()
    {
        Tune(jump => jump with { lowJumpHorizontalSpeed = 0 });
        One.transform.SetPosition(x: -600);
        Swell(x: 450);
        // Swell returns with the slime already in the air, so this follows the rest of its first
        // jump. The second landing meets the initial count of 2; after the punch numJumps asks for
        // 100 jumps, so four more bring none.
        Jump(Big);
        Assert.Equal(State.Jump, Big.state);
        Jump(Big);
        Assert.Equal(State.Punch, Big.state);
        Until(() => Big.state == State.Jump);
        for (var i = 0; i < 4; i++)
            Jump(Big);
        Assert.Equal(State.Jump, Big.state);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("Down", false)]
    public void FistPassesAboveTheDucking(string held, bool hurts)
    {
        Tune(jump => jump with { numJumps = new(1, 2), lowJumpHorizontalSpeed = 0 });
        Small.transform.SetPosition(x: -100);
        One.transform.SetPosition(x: 120);
        Small.StartJump();
        Until(() => Small.state == State.Punch);
        // Read as the punch begins, so that a heart lost earlier does not count.
        var health = One.stats.Health;
        if (held.Length > 0)
            Input.Keyboard.Press(Enum.Parse<KeyCode>(held));
        Until(() => Small.state == State.Jump);
        Assert.Equal(hurts ? health - 1 : health, One.stats.Health);
    }
}
