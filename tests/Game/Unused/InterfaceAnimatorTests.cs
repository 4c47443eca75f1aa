/*
 * Runs text and picture effects frame by frame and checks what they leave on the screen. Write
 * puts a text and its effect on one object; the tests then wait for a value with Until or let a
 * set number of frames pass.
 */
namespace Game.Tests;

public sealed class InterfaceAnimatorTests : StageTest
{
    private static readonly Sprite[] Pages = [.. "abc".Select(static name => new Sprite($"{name}", 1, 1, [Color.White]))];

    [Fact]
    public void FlipBooksStopOrGoRound()
    {
        var (once, round) = (new Image(), new Image());
        World.Add(new SceneObject("Once") { once, new AnimatedUISprite { UIImage = once, Sprites = Pages, Loop = false } });
        World.Add(new SceneObject("Round") { round, new UIImageAnimationLoop { sprites = Pages } });
        Until(() => round.Sprite == Pages[2]);
        // The first page after the last proves the round; by then the other book must still hold
        // its last page.
        Until(() => round.Sprite == Pages[0]);
        Assert.Same(Pages[2], once.Sprite);
    }

    [Fact]
    public void ButtonsInATextGoDownAndUp()
    {
        var text = Write("{Jump} {Lock} {nothing}", new UIButtonAnimator());
        // Only Jump becomes a sprite here; Lock and the unknown name keep their braces.
        Until(() => text.Value == "<sprite=1> {Lock} {nothing}");
        Until(() => text.Value == "<sprite=0> {Lock} {nothing}");
    }

    [Fact]
    public void LettersShrinkByOneAtMost()
    {
        var text = Write("ab", new UITextAnimator());
        Frames(30);
        Assert.Matches("^<size=2[78]>a</size><size=2[78]>b</size>$", text.Value);
    }

    [Fact]
    public void TremblingLettersStayWhereTheyBelong()
    {
        var (text, still) = (Write("a", new UIRichTextAnimator()), new Text("a"));
        World.Add(new SceneObject("Still") { still });
        Frames(600);
        // The lower bound proves that the letter moves at all, the upper that 600 frames do not
        // carry it away.
        Assert.InRange(Vector2.Distance(text.Characters[0].Center, still.Characters[0].Center), 0.0001f, 0.36f);
    }

    [Fact]
    public void CrookedLettersMayBecomeMore()
    {
        var crooked = new RichTextRandomAngle();
        var text = crooked.m_TextComponent = Write("a", crooked);
        Frames(10);
        // The text grows while the effect runs, so the third letter has to be picked up later.
        text.Value = "abc";
        Frames(10);
        Assert.NotEqual(text.Characters[2].Corners[0].Y, text.Characters[2].Corners[3].Y);
    }

    private static Text Write(string words, Component effect) =>
        World.Add(new SceneObject("Text") { new Text(words), effect }).Get<Text>()!;
}
