/*
 * Checks the easing functions against known numbers. One table drives Ease through its curves, and
 * shorter tests cover the helpers for angles, punches and joined curves. The functions are called
 * directly and the tests share no state, so each row stands alone.
 */
using static Game.EaseUtils;

namespace Game.Tests;

public class EaseUtilsTests
{
    // Worked out by hand, at points where the three curves of a family differ.
    [Theory]
    [InlineData(EaseType.easeInQuad, 0.25f, 0.0625f)]
    [InlineData(EaseType.easeInQuad, 1.5f, 2.25f)]
    [InlineData(EaseType.easeOutQuad, 0.25f, 0.4375f)]
    [InlineData(EaseType.easeInOutQuad, 0.25f, 0.125f)]
    [InlineData(EaseType.easeInOutQuad, 0.75f, 0.875f)]
    [InlineData(EaseType.easeInCubic, 0.5f, 0.125f)]
    [InlineData(EaseType.easeOutCubic, 0.5f, 0.875f)]
    [InlineData(EaseType.easeInOutCubic, 0.25f, 0.0625f)]
    [InlineData(EaseType.easeOutQuart, 0.5f, 0.9375f)]
    [InlineData(EaseType.easeInOutQuint, 0.75f, 0.984375f)]
    [InlineData(EaseType.easeInSine, 0.5f, 0.292893f)]
    [InlineData(EaseType.easeOutSine, 0.5f, 0.707107f)]
    [InlineData(EaseType.easeInOutSine, 0.25f, 0.146447f)]
    [InlineData(EaseType.easeInExpo, 0, 1 / 1024f)]
    [InlineData(EaseType.easeOutExpo, 0.5f, 0.96875f)]
    [InlineData(EaseType.easeInOutExpo, 0.75f, 0.984375f)]
    [InlineData(EaseType.easeInCirc, 0.6f, 0.2f)]
    [InlineData(EaseType.easeOutCirc, 0.4f, 0.8f)]
    [InlineData(EaseType.easeInOutCirc, 0.3f, 0.1f)]
    [InlineData(EaseType.linear, 1.5f, 1)]
    [InlineData(EaseType.spring, 1, 1)]
    [InlineData(EaseType.spring, 0.5f, 1.051016f)]
    [InlineData(EaseType.easeInBounce, 0, 0)]
    [InlineData(EaseType.easeOutBounce, 0.5f, 0.765625f)]
    [InlineData(EaseType.easeOutBounce, 1, 1)]
    [InlineData(EaseType.easeInOutBounce, 0.75f, 0.8828125f)]
    [InlineData(EaseType.easeInBack, 0.5f, -0.0876975f)]
    [InlineData(EaseType.easeOutBack, 0.5f, 1.0876975f)]
    [InlineData(EaseType.easeInOutBack, 0.25f, -0.0996819f)]
    [InlineData(EaseType.easeInElastic, 0.5f, -0.015625f)]
    [InlineData(EaseType.easeOutElastic, 0.5f, 1.015625f)]
    [InlineData(EaseType.easeInOutElastic, 0.25f, -0.0078125f)]
    [InlineData(EaseType.punch, 0.5f, 0.5f)]
    [InlineData((EaseType)33, 2, 1)]
    [InlineData((EaseType)(-1), 0.5f, 0.5f)]
    public void EachCurveHasItsShape(EaseType ease, float progress, float expected)
    {
        // Progress beyond 1 is not treated alike: easeInQuad runs on, 1.5 giving 2.25, while
        // linear stops at 1. The numbers 33 and -1, cast to the enum, come out as linear does.
        Assert.Equal(expected, Ease(ease, 0, 1, progress), 1e-5f);
        Assert.Equal(3 + 4 * expected, Ease(ease, 3, 7, progress), 1e-4f);
    }

    /// <summary>
    /// From 350 to 10 is 20 degrees forward, so half way is 360, which is not wrapped to 0.
    /// Progress is not held at 1 either: 10 + 1.5 * 40 = 70.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 0.5f, 360)]
    [InlineData(10, 350, 0.5f, 0)]
    [InlineData(10, 50, 1.5f, 70)]
    public void AnglesTurnTheShorterWay(float start, float end, float progress, float expected) =>
        Assert.Equal(expected, Clerp(start, end, progress), 1e-4f);

    [Fact]
    public void APunchShakesBetweenTwoRests()
    {
        Assert.Equal([0, -0.0271f, 0], [Punch(1, 0), MathF.Round(Punch(1, 0.5f), 4), Punch(1, 1)]);
    }

    [Fact]
    public void TwoCurvesMeetInTheMiddle()
    {
        // Each curve gets half the progress and half the way. At 0.25 easeInQuad stands at 0.5,
        // and a quarter of 5 is 1.25. If progress were not held at 0, -1 would reach that curve as
        // -2 and give 20.
        float At(float progress) => EaseInOut(EaseType.easeInQuad, EaseType.linear, 0, 10, progress);

        Assert.Equal([0, 1.25f, 5, 7.5f, 10], [At(-1), At(0.25f), At(0.5f), At(0.75f), At(2)]);
    }
}
