using Tools;

namespace Game.Tests;

public sealed class ClipTests : StageTest
{
    /// <summary>Otherwise a misspelt part would wait for the one blow that moves it.</summary>
    [Fact]
    public void ClipsNameOnlyPartsThatTheirDrawingsHave()
    {
        using var log = new LogListener();

        foreach (var template in Templates.Names)
            foreach (var animator in Templates.Make(template).GetAllInChildren<Animator>(inactiveToo: true))
                animator.Rehearse();

        Assert.DoesNotContain(log.Lines, static line => Performance.IsComplaint(line));
    }
}
