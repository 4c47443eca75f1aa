/*
 * Tests the speech bubble on its own: choosing answers with the arrows, lines that linger, line
 * breaks and numbers in the text. Each test uses the one bubble that the constructor adds to the
 * world, and the small dialogue trees at the end supply the lines. Tap holds a key for one frame
 * and lets one more pass, so each press is seen as a new one.
 */
namespace Game.Tests;

public sealed class SpeechBubbleTests : ArenaTest
{
    private readonly SpeechBubble bubble;

    public SpeechBubbleTests() => bubble = World.Add(SpeechBubble.Template()).Get<SpeechBubble>()!;

    /// <summary>
    /// Five answers stand as 0, 1, 2 on the left and 3, 4 on the right, and the ends don't wrap.
    /// Right Down Down goes to 3, 4 and over to 2, as the right column has no third row; Down Down
    /// Right goes to 1, 2 and then 4.
    /// </summary>
    [Theory]
    [InlineData(3, "Down Down Down Right", 2)]
    [InlineData(5, "Down Down Down", 2)]
    [InlineData(5, "Down Down Right", 4)]
    [InlineData(5, "Right Down Down", 2)]
    [InlineData(5, "Right Up", 3)]
    [InlineData(5, "Right Down Left", 1)]
    [InlineData(8, "Right Down Down Down Down", 7)]
    public void ArrowsChooseAnAnswer(int choices, string keys, int answer)
    {
        var question = new Question(choices);
        Dialogue.Start(question);
        Until(() => bubble.displayState == SpeechBubble.DisplayState.Showing);
        foreach (var key in keys.Split(' ').Append("Enter"))
            Tap(key);

        Assert.Equal(answer, question.Answer);
        Assert.False(SpeechBubble.IsUp);
    }

    [Fact]
    public void ALineThatLingersCantBePressedAwayAndEscapeOpensNoPause()
    {
        Dialogue.Start(new Slow());
        var frames = 0;
        // Counts in twos because each Tap takes two frames.
        for (; Dialogue.IsRunning && frames < 200; frames += 2)
            Tap("Escape");

        Assert.InRange(frames, 60, 64);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
    }

    /// <summary>
    /// With -1 the number of lines isn't limited and the text takes three; a limit of 2 makes it
    /// fit into two.
    /// </summary>
    [Theory]
    [InlineData(-1, 3)]
    [InlineData(2, 2)]
    public void LongTextsAreBrokenBetweenWords(int maxLines, int lines)
    {
        const string text = "The curtain goes up at eight, whether or not anybody has learnt a single line.";
        bubble.maxLines = maxLines;
        var broken = bubble.GetNormalizedText(text);

        Assert.Equal(lines, broken.Split('\n').Length);
        // Each break stands in place of one space, so putting the spaces back gives the text
        // again.
        Assert.Equal(text, broken.Replace('\n', ' '));
    }

    [Fact]
    public void NumbersKeepTheirOwnFace()
    {
        var set = StringVariantGenerator.Generate(bubble.GetNormalizedText("A - {DEATHS}"));
        Assert.Matches(@"^A\[[:;]\[<size=15>.</size><font=""BrimbleNumbers-Bold SDF"">", set);
        Assert.Contains($">{PlayerData.Data.DeathCount(PlayerId.Any)}</size></b></font>", set);
    }

    private static void Tap(string key)
    {
        Hold(key, 1);
        Frames(1);
    }

    private sealed class Question(int choices) : DialogueTree
    {
        public override IEnumerable<DialogueLine> Lines() => [Choose([.. Enumerable.Repeat("LessonJump", choices)])];
    }

    private sealed class Slow : DialogueTree
    {
        public override IEnumerable<DialogueLine> Lines()
        {
            Linger(1);
            yield return Say("LessonJump");
        }
    }
}
