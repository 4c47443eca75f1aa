/*
 * Moves the audience's hands up and down and throws roses into the level. WhenStarted must have
 * run before the first ThrowRose, because it sets up the pattern that decides which roses are
 * pink. Both public methods only start routines and return at once.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>The audience: hands that clap while the curtain is down, and arms that throw roses at the end.</summary>
public sealed class ZavirStagePlayApplauseHandler : AbstractPausableComponent
{
    internal const float RestY = -470;

    private const float RaisedY = -372, SlideTime = 0.6f;
    private const float RoseSpeed = 900, RoseAboveArm = 50, RoseAboveCeiling = 100;

    private static readonly MinMax SlideDelay = new(0.3f, 0.8f);

    public ZavirStagePlayLevelRose rose = null!;
    public Animator[] hands = [], roseHands = [];
    public Transform roseStill = null!;
    public string pinkString = "";

    private PatternCursor pinkPattern = null!;

    public void SlideApplause(bool slideIn)
    {
        foreach (var hand in hands)
        {
            // Each hand waits for its own random delay, so the row rises unevenly, although the
            // applause is heard at once. Sliding in covers 98 units, from -470 to -372, in 0.6
            // seconds.
            StartRoutine(slide_cr(hand.Transform, slideIn ? RestY : RaisedY, slideIn ? RaisedY : RestY));
            AudioManager.Play("zavir_audience_applause");
        }
    }

    public void ThrowRose(Vector2 pos, Roses roses) => StartRoutine(throw_rose_cr(pos, roses, roseHands.GetRandom()));

    protected override void WhenStarted()
    {
        base.WhenStarted();
        foreach (var hand in hands)
            hand.Play(Rand.Bool() ? "A" : "B");
        // Starts at a random place in the pattern; each rose thrown takes the next entry, and a P
        // makes it pink.
        pinkPattern = PatternCursor.AtRandom(pinkString);
    }

    private IEnumerator<Wait> slide_cr(Transform hand, float from, float to)
    {
        yield return WaitFor(SlideDelay);
        TweenInTicks(24, SlideTime, EaseUtils.EaseType.linear, share => hand.SetPosition(y: float.Lerp(from, to, share)));
    }

    private IEnumerator<Wait> throw_rose_cr(Vector2 pos, Roses roses, Animator arm)
    {
        var toss = Rand.Bool() ? "Rose_1_A" : "Rose_2_A";
        arm.Play(toss);
        arm.Transform.SetPosition(x: pos.X);
        yield return arm.WaitForAnimationToEnd(this, toss);
        roseStill.SetPosition(pos.X, arm.Transform.Position.Y + RoseAboveArm);
        // The still rose only shows the way up. Once it is 100 above the ceiling, the real rose is
        // copied at pos, in the same column.
        yield return EveryStep(
            seconds => roseStill.AddPosition(0, RoseSpeed * seconds),
            () => roseStill.Position.Y >= Level.Current!.Ceiling + RoseAboveCeiling);
        rose.CopyAt(pos).Init(roses, isPink: pinkPattern.Next().Letter == 'P');
    }
}
