/*
 * Checks that the player's animator shows the state belonging to a key press within one frame of
 * it, and that a winner's cheer gives way to running.
 */
namespace Game.Tests;

public sealed class PlayerPuppetTests : ArenaTest
{
    [Theory]
    [InlineData("Right", "Run")]
    [InlineData("Left", "Turn")]
    [InlineData("Down", "Duck")]
    [InlineData("Up", "Aim_Up")]
    [InlineData("LeftShift", "Aim_Forward")]
    [InlineData("LeftShift Right Down", "Aim_Diagonal_Down")]
    [InlineData("Space", "Rise")]
    [InlineData("X", "Dash.Air")]
    [InlineData("C", "Fire_Forward")]
    [InlineData("C Down", "Fire_Duck")]
    [InlineData("Z", "Ex.Forward_Ground")]
    public void PressIsSeenInItsOwnFrame(string keys, string state)
    {
        // The Z row ends in an Ex state, so the meter is stocked first; other rows ignore it.
        One.stats.AddEx();
        Hold(keys, 1);
        Assert.True(One.Get<Animator>()!.IsIn(state));
    }

    [Fact]
    public void WinnersCheerUntilTheyMove()
    {
        One.OnLevelWin();
        Until(() => One.Get<Animator>()!.IsIn("Cheer"));
        Hold("Right", 1);
        Assert.True(One.Get<Animator>()!.IsIn("Run"));
    }
}
