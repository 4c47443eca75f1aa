using System.Numerics;

namespace Stage;

/// <content>Motions: what parts do all the while. A motion that comes back does so a whole number of times, so that loops close.</content>
public sealed partial class Clip
{
    /// <summary>A motion of its own kind.</summary>
    public static Act Play(string parts, Motion motion) => new MotionAct(parts, motion);

    public static Act Breathe(string parts, double strength = 0.03, int times = 1) => new MotionAct(parts, (ref part, beat) =>
        part.Scale *= Squashed((float)-strength * beat.Wave(times)));

    /// <summary>Shuts the eyes for a moment, now and then.</summary>
    public static Act Blink(string eyes, string shut = "blink") => new MotionAct(eyes, static (ref part, beat) =>
    {
        if (beat.Round % 5 is 1 or 2 or 4 && beat.Share is > 0.6f and < 0.7f)
            part.Choice = byte.MaxValue;
    }, shut);

    /// <summary>Up and down again, like a ball on the ground; with a quarter of delay it begins in the air.</summary>
    public static Act Bob(string parts, double height, int times = 1, double late = 0) => new MotionAct(parts, (ref part, beat) =>
        part.Move.Y += (float)height * MathF.Abs(beat.Wave(times / 2f, (float)late)));

    /// <summary>To and fro about the joint; each part a little later than the one before.</summary>
    public static Act Sway(string parts, double degrees, int times = 1, double late = 0) => new MotionAct(parts, (ref part, beat) =>
        part.Turn += (float)degrees * beat.Wave(times, (float)late + beat.Turn * 0.2f));

    /// <summary>Arms that swing to the front in turn.</summary>
    public static Act Swing(string parts, double distance, int times = 1) => new MotionAct(parts, (ref part, beat) =>
    {
        var swing = beat.Wave(times, beat.Turn);
        part.Move += new Vector2((float)distance * swing, MathF.Abs((float)distance) * 0.4f * swing * swing);
    });

    /// <summary>Feet that walk to the right in turn: lifted to the front, and back along the ground.</summary>
    public static Act Step(string feet, double stride, double lift, int times = 1) => new MotionAct(feet, (ref foot, beat) =>
    {
        var (lifted, forward) = MathF.SinCos(MathF.Tau * (beat.Share * times - beat.Turn));
        foot.Move += new Vector2(-(float)stride / 2 * forward, (float)lift * MathF.Max(0, lifted));
        foot.Turn += -Math.Sign(stride) * 25 * MathF.Max(0, lifted) * forward;
    });

    /// <summary>Trembles, from cold, rage or strain.</summary>
    public static Act Shiver(string parts, double strength = 2) => new MotionAct(parts, (ref part, beat) =>
    {
        if (beat.Share is > 0 and < 1)
            part.Move += new Vector2(beat.Drawing % 2 * 2 - 1, beat.Drawing / 2 % 2 - 0.5f) * (float)strength;
    });

    /// <summary>Round and round, as one who sees stars.</summary>
    public static Act Dizzy(string parts, double strength = 5, int times = 2) => new MotionAct(parts, (ref part, beat) =>
    {
        part.Move += new Vector2(beat.Wave(times), 0.4f * beat.Wave(times, 0.25f)) * (float)strength;
        part.Turn += (float)strength * beat.Wave(times, 0.1f);
    });

    /// <summary>To the right, and in a loop on from where it has got.</summary>
    public static Act Spin(string parts, double turns = 1) => new MotionAct(parts, (ref part, beat) =>
        part.Turn -= 360 * (float)turns * (beat.Round + beat.Share));

    /// <summary>Flat on landing, up again, and still a little too high.</summary>
    public static Act Land(string parts, double strength = 0.3) => new MotionAct(parts, (ref part, beat) =>
        part.Scale *= Squashed((float)strength * Fading(beat.Share) * MathF.Cos(1.5f * MathF.Tau * beat.Share)));

    /// <summary>Thrown by a hit, and back.</summary>
    public static Act Recoil(string parts, double x, double degrees = 0) => new MotionAct(parts, (ref part, beat) =>
    {
        var thrown = MathF.Min(1, beat.Share * 6) * Fading(beat.Share);
        part.Move.X += (float)x * thrown;
        part.Turn += (float)degrees * thrown;
    });

    /// <summary>Out of nothing, beyond its size, and back.</summary>
    public static Act Pop(string parts, double strength = 2) => new MotionAct(parts, (ref part, beat) =>
    {
        var left = 1 - beat.Share;
        part.Scale *= 1 - left * left * (left * (1 + (float)strength) - (float)strength);
    });

    /// <summary>Away, ever slower, and larger on the way: smoke, dust, sparks.</summary>
    public static Act Drift(string parts, double x, double y, double growth = 0) => new MotionAct(parts, (ref part, beat) =>
    {
        var way = 1 - Fading(beat.Share);
        part.Move += new Vector2((float)x, (float)y) * way;
        part.Scale *= 1 + (float)growth * way;
    });

    /// <summary>Into nothing.</summary>
    public static Act Vanish(string parts) => new MotionAct(parts, static (ref part, beat) => part.Scale *= 1 - beat.Share * beat.Share);

    /// <summary>Down into a puddle.</summary>
    public static Act Melt(string parts, double strength = 0.8) => new MotionAct(parts, (ref part, beat) =>
    {
        var melted = (float)strength * beat.Share * beat.Share;
        part.Scale *= new Vector2(1 + melted, 1 - melted);
    });

    private static float Fading(float share) => (1 - share) * (1 - share);
}
