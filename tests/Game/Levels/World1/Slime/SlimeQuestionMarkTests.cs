/*
 * Tests that a question mark hurts while shown and can be parried. The constructor calls Tune
 * first and then takes the small slime's first mark.
 */
namespace Game.Tests;

public sealed class SlimeQuestionMarkTests : SlimeTest
{
    private readonly SlimeLevelQuestionMark mark;

    public SlimeQuestionMarkTests()
    {
        Tune();
        mark = Small.questionMarks[0];
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void HurtsWhileItIsThere(bool shown, int hurt)
    {
        if (shown)
            Small.QuestionMarksOn();
        var health = One.stats.Health;
        mark.transform.Position = One.center;
        Frames(3);
        Assert.Equal(health - hurt, One.stats.Health);
    }

    [Fact]
    public void CanBeParriedAway()
    {
        Small.QuestionMarksOn();
        One.transform.SetPosition(x: XOf(mark));
        var health = One.stats.Health;
        // The first press jumps, the frame between lets go of the key, and the second press
        // parries in the air.
        Hold("Space", 2);
        Frames(1);
        Hold("Space", 1);
        Until(() => !mark.IsAlive);
        Small.QuestionMarksOff();
        Assert.Equal(health, One.stats.Health);
    }
}
