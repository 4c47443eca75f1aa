/*
 * Turns a progress, usually 0 to 1, into a value on the way from start to end. Each family rests
 * on one private shape of a single number, which In, Out and InOut stretch over the distance, so a
 * change to a shape alters all its public variants. Ease picks a curve by its enum number from
 * Curves, and EaseInOut joins two such picks at the middle. Clerp and Punch stand outside that
 * table and are called directly. Nothing here keeps state between calls, so the caller counts the
 * progress.
 */
using static System.MathF;

namespace Game;

/// <summary>Curves from start to end. Most run on beyond both when the progress does; linear, spring and punch stop.</summary>
public static class EaseUtils
{
    // In the order of Curves.
    public enum EaseType
    {
        easeInQuad, easeOutQuad, easeInOutQuad,
        easeInCubic, easeOutCubic, easeInOutCubic,
        easeInQuart, easeOutQuart, easeInOutQuart,
        easeInQuint, easeOutQuint, easeInOutQuint,
        easeInSine, easeOutSine, easeInOutSine,
        easeInExpo, easeOutExpo, easeInOutExpo,
        easeInCirc, easeOutCirc, easeInOutCirc,
        linear, spring,
        easeInBounce, easeOutBounce, easeInOutBounce,
        easeInBack, easeOutBack, easeInOutBack,
        easeInElastic, easeOutElastic, easeInOutElastic,
        /// <summary>
        /// Through Ease this runs as linear, since Punch takes an amplitude instead of two ends and
        /// does not fit the table.
        /// </summary>
        punch,
    }

    /// <summary>
    /// Found by position alone: a curve added or moved here needs the same place in EaseType, or
    /// the numbers after it pick their neighbours.
    /// </summary>
    private static readonly Func<float, float, float, float>[] Curves =
    [
        EaseInQuad, EaseOutQuad, EaseInOutQuad,
        EaseInCubic, EaseOutCubic, EaseInOutCubic,
        EaseInQuart, EaseOutQuart, EaseInOutQuart,
        EaseInQuint, EaseOutQuint, EaseInOutQuint,
        EaseInSine, EaseOutSine, EaseInOutSine,
        EaseInExpo, EaseOutExpo, EaseInOutExpo,
        EaseInCirc, EaseOutCirc, EaseInOutCirc,
        Linear, Spring,
        EaseInBounce, EaseOutBounce, EaseInOutBounce,
        EaseInBack, EaseOutBack, EaseInOutBack,
        EaseInElastic, EaseOutElastic, EaseInOutElastic,
        Linear,
    ];

    /// <summary>
    /// The cast turns a negative number into a huge one, so one comparison catches both ends;
    /// numbers outside the table run as linear.
    /// </summary>
    public static float Ease(EaseType ease, float start, float end, float value) =>
        ((uint)ease < Curves.Length ? Curves[(int)ease] : Linear)(start, end, value);

    /// <summary>The first half of the way on one curve, the second on another.</summary>
    public static float EaseInOut(EaseType inEase, EaseType outEase, float start, float end, float value)
    {
        var middle = (start + end) / 2;
        // Each half gets its own progress from 0 to 1: with quad first, 0 to 10 at 0.25 is halfway
        // to 5 on that curve, so 1.25. The clamps hold the ends, even for curves that would run
        // on.
        return value < 0.5f ? Ease(inEase, start, middle, Math.Clamp(value * 2, 0, 1))
            : value > 0.5f ? Ease(outEase, middle, end, Math.Clamp(value * 2 - 1, 0, 1))
            : middle;
    }

    public static float EaseInQuad(float start, float end, float value) => In(Quad, start, end, value);
    public static float EaseOutQuad(float start, float end, float value) => Out(Quad, start, end, value);
    public static float EaseInOutQuad(float start, float end, float value) => InOut(Quad, start, end, value);

    public static float EaseInCubic(float start, float end, float value) => In(Cubic, start, end, value);
    public static float EaseOutCubic(float start, float end, float value) => Out(Cubic, start, end, value);
    public static float EaseInOutCubic(float start, float end, float value) => InOut(Cubic, start, end, value);

    public static float EaseInQuart(float start, float end, float value) => In(Quart, start, end, value);
    public static float EaseOutQuart(float start, float end, float value) => Out(Quart, start, end, value);
    public static float EaseInOutQuart(float start, float end, float value) => InOut(Quart, start, end, value);

    public static float EaseInQuint(float start, float end, float value) => In(Quint, start, end, value);
    public static float EaseOutQuint(float start, float end, float value) => Out(Quint, start, end, value);
    public static float EaseInOutQuint(float start, float end, float value) => InOut(Quint, start, end, value);

    public static float EaseInSine(float start, float end, float value) => In(Sine, start, end, value);
    public static float EaseOutSine(float start, float end, float value) => Out(Sine, start, end, value);
    public static float EaseInOutSine(float start, float end, float value) => InOut(Sine, start, end, value);

    public static float EaseInExpo(float start, float end, float value) => In(Expo, start, end, value);
    public static float EaseOutExpo(float start, float end, float value) => Out(Expo, start, end, value);
    public static float EaseInOutExpo(float start, float end, float value) => InOut(Expo, start, end, value);

    public static float EaseInCirc(float start, float end, float value) => In(Circ, start, end, value);
    public static float EaseOutCirc(float start, float end, float value) => Out(Circ, start, end, value);
    public static float EaseInOutCirc(float start, float end, float value) => InOut(Circ, start, end, value);

    public static float EaseInBounce(float start, float end, float value) => In(Bounce, start, end, value);
    public static float EaseOutBounce(float start, float end, float value) => Out(Bounce, start, end, value);
    public static float EaseInOutBounce(float start, float end, float value) => InOut(Bounce, start, end, value);

    public static float EaseInBack(float start, float end, float value) => In(Back, start, end, value);
    public static float EaseOutBack(float start, float end, float value) => Out(Back, start, end, value);
    /// <summary>
    /// Each half covers only half the distance, which would halve the swing too. FarBack dips about
    /// 0.2 where Back dips 0.1, so the swing stays near a tenth of the whole way.
    /// </summary>
    public static float EaseInOutBack(float start, float end, float value) => InOut(FarBack, start, end, value);

    public static float EaseInElastic(float start, float end, float value) => In(Elastic, start, end, value);
    public static float EaseOutElastic(float start, float end, float value) => Out(Elastic, start, end, value);
    public static float EaseInOutElastic(float start, float end, float value) => InOut(Elastic, start, end, value);

    public static float Linear(float start, float end, float value) => start + (end - start) * Math.Clamp(value, 0, 1);

    /// <summary>Shoots past the end and settles on it.</summary>
    public static float Spring(float start, float end, float value)
    {
        // Without the clamp, a progress above 1 would make rest negative, and its fractional power
        // NaN.
        var p = Math.Clamp(value, 0, 1);
        var rest = 1 - p;
        // The sine quickens with p while the power of rest fades it. At 0.5 this is already about
        // 1.05 of the way; at 1 rest is 0, which leaves exactly the end.
        return start + (end - start) * (Sin(p * PI * (0.2f + 2.5f * p * p * p)) * Pow(rest, 2.2f) + p) * (1 + 1.2f * rest);
    }

    /// <summary>Between two angles in degrees, the shorter way round.</summary>
    public static float Clerp(float start, float end, float value)
    {
        // From 350 to 10 the turn is -340, corrected to 20, so halfway is 360 and the end 370: the
        // result is not wrapped. One correction is enough only for angles less than 540 apart.
        var turn = end - start;
        return start + (turn < -180 ? turn + 360 : turn > 180 ? turn - 360 : turn) * value;
    }

    /// <summary>A shake that begins and ends at 0 and fades on the way.</summary>
    public static float Punch(float amplitude, float value) =>
        value is 0 or 1 ? 0 : amplitude * Pow(2, -10 * value) * Sin(value * Tau / 0.3f);

    // Every family is one shape: played forwards it eases in, turned round it eases out, both halves in turn do both.
    private static float In(Func<float, float> shape, float start, float end, float value) => start + (end - start) * shape(value);

    /// <summary>
    /// Turns both progress and result round: quad at 0.25 gives 1 - 0.75 * 0.75, or 0.4375. A dip
    /// below the start thus becomes a swing past the end.
    /// </summary>
    private static float Out(Func<float, float> shape, float start, float end, float value) =>
        start + (end - start) * (1 - shape(1 - value));

    /// <summary>
    /// The halves meet without a jump because every shape gives 1 at 1; a new shape must do so too.
    /// </summary>
    private static float InOut(Func<float, float> shape, float start, float end, float value) =>
        value < 0.5f ? In(shape, start, (start + end) / 2, value * 2) : Out(shape, (start + end) / 2, end, value * 2 - 1);

    private static float Quad(float p) => p * p;
    private static float Cubic(float p) => p * p * p;
    private static float Quart(float p) => p * p * p * p;
    private static float Quint(float p) => p * p * p * p * p;
    private static float Sine(float p) => 1 - Cos(p * PI / 2);
    /// <summary>
    /// Doubles with each tenth of progress; at 0 it is 2^-10, about 0.001.
    /// </summary>
    private static float Expo(float p) => Pow(2, 10 * (p - 1));
    /// <summary>
    /// A quarter circle, so p must stay within -1 and 1; beyond, the root is NaN.
    /// </summary>
    private static float Circ(float p) => 1 - Sqrt(1 - p * p);
    /// <summary>
    /// Below 0 until p is about 0.63. The two factors must differ by 1 to arrive at 1.
    /// </summary>
    private static float Back(float p) => p * p * (2.70158f * p - 1.70158f);
    private static float FarBack(float p) => p * p * (3.5949094f * p - 2.5949094f);
    /// <summary>
    /// The shift of 1.075 puts a peak of the 0.3 long wave exactly at 1. At 0 the formula leaves a
    /// small remainder, hence the test.
    /// </summary>
    private static float Elastic(float p) => p is 0 or 1 ? p : -Pow(2, 10 * (p - 1)) * Sin((p - 1.075f) * Tau / 0.3f);

    private static float Bounce(float p)
    {
        // The arcs describe the landing, so the shape is read backwards here and Out turns it
        // forwards again.
        var left = 1 - p;
        // The cases rely on their order. At 0.5 the second arc gives about 0.766; the low points
        // 0.75, 0.9375 and 0.984375 make each rebound a quarter of the last.
        return 1 - left switch
        {
            < 1 / 2.75f => Arc(left, 0, 0),
            < 2 / 2.75f => Arc(left, 1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => Arc(left, 2.25f / 2.75f, 0.9375f),
            _ => Arc(left, 2.625f / 2.75f, 0.984375f),
        };

        // 7.5625 is 2.75 squared, so the first arc reaches 1 just where the second begins.
        static float Arc(float at, float middle, float height) => 7.5625f * (at - middle) * (at - middle) + height;
    }
}
