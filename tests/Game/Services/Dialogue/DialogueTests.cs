/*
 * Tests the dialogue state that a save slot stores and the trees that speak from it. Stored text
 * goes in through Dialogue.Variables and is compared with what comes back out. The trees are then
 * played from Start through Continue until Line is null, under many seeds and variable values.
 * Dialogue is static, so Dispose clears it after each test.
 */
namespace Game.Tests;

public sealed class DialogueTests : StageTest
{
    public override void Dispose()
    {
        PlayerData.ResetDialogueState();
        Dialogue.Forget();
        base.Dispose();
    }

    /// <summary>
    /// In the last row only 5=1 survives: the others have a negative key or value, no number, a
    /// second equals sign, a number beyond 32 bits or the value zero. Entries come back ordered by
    /// number, so 0 precedes 14.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("14=1,0=2", "0=2,14=1")]
    [InlineData("<xml>met the turtle</xml>", "")]
    [InlineData("0=-1,1=NaN,=,2=1=1,3=99999999999,-4=1,,5=1,6=0", "5=1")]
    public void WhatMakesSenseInASlotIsKept(string stored, string kept)
    {
        // Set beforehand to show that assigning Variables replaces the old state, even when the
        // text is empty.
        Dialogue.Set(7, 1);
        Dialogue.Variables = stored;
        Assert.Equal(kept, Dialogue.Variables);
    }

    [Fact]
    public void ADialogueThatBreaksStillEnds()
    {
        Dialogue.Start(new Broken());
        Assert.Throws<InvalidOperationException>(static () => Dialogue.Continue());
        Assert.False(Dialogue.IsRunning);
    }

    [Fact]
    public void NoDialogueIsWrittenTwice() => Assert.Distinct(Dialogue.Trees.SelectMany(static tree => tree.Ids));

    /// <summary>With every answer and whatever the slot holds.</summary>
    [Fact]
    public void EverybodyHasWordsThatTheBubbleCanSet()
    {
        foreach (var id in Dialogue.Trees.SelectMany(static tree => tree.Ids))
            for (var run = 0; run < 200; run++)
            {
                // The run is the seed, so a failure can be repeated. Runs 0 to 19 give all
                // variables the run's number; later runs draw each separately.
                Chance.Seed(run);
                for (var variable = 0; variable < 32; variable++)
                    Dialogue.Set(variable, run < 20 ? run : Chance.Int(0, 4));
                Dialogue.Start(id);
                Assert.True(Dialogue.IsRunning, $"{id} says nothing to {Dialogue.Variables}");
                for (var said = 0; Dialogue.Line is { } line; said++)
                {
                    Assert.True(said < 100, $"{id} never ends");
                    // A line with choices has those checked in place of its text.
                    foreach (var key in line.Choices.DefaultIfEmpty(line.Text))
                    {
                        // The placeholder goes first, because its braces are among the forbidden
                        // characters.
                        var words = Localization.Translate(key).text.Replace("{DEATHS}", "");
                        Assert.True(words != "" && !words.Any("1()&%*+#$@^:;/\"<>[]{}".Contains), $"{key} of {id} is \"{words}\"");
                    }
                    Dialogue.Continue(Chance.Int(0, line.Choices.Length));
                }
            }
    }

    private sealed class Broken : DialogueTree
    {
        public override IEnumerable<DialogueLine> Lines()
        {
            yield return Say("LessonJump");
            throw new InvalidOperationException();
        }
    }
}
