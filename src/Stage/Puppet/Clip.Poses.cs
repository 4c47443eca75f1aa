using System.Numerics;

namespace Stage;

/// <content>Poses: what parts do in them, and how the puppet gets there.</content>
public sealed partial class Clip
{
    /// <summary>By so many units to the right and up, along the axes of what the part hangs on.</summary>
    public static Gesture Move(string parts, double x, double y = 0) =>
        new(parts, Stance.Rest with { Move = new((float)x, (float)y) });

    /// <summary>By degrees about its joint, against the clock.</summary>
    public static Gesture Turn(string parts, double degrees) => new(parts, Stance.Rest with { Turn = (float)degrees });

    /// <summary>As a turn, but whatever stands on the ground stays on it: only what is above its joint goes to the side.</summary>
    public static Gesture Lean(string parts, double degrees) => new(parts, Stance.Rest with { Lean = (float)degrees });

    public static Gesture Scale(string parts, double x, double y) => new(parts, Stance.Rest with { Scale = new((float)x, (float)y) });

    public static Gesture Scale(string parts, double size) => Scale(parts, size, size);

    /// <summary>Lower and as much wider: 0.3 takes nearly a quarter off its height, and below 0 it stretches.</summary>
    public static Gesture Squash(string parts, double strength) => new(parts, Stance.Rest with { Scale = Squashed((float)strength) });

    /// <summary>Taller and thinner, as in flight.</summary>
    public static Gesture Stretch(string parts, double strength) => Squash(parts, -strength);

    /// <summary>Puts the part's joint on a point of the puppet's own space, whatever it hangs on is doing.</summary>
    public static Gesture Reach(string part, double x, double y) =>
        new(part, Stance.Rest with { Goal = new((float)x, (float)y), Grip = 1 });

    /// <summary>A face slides over its head and narrows at the edge.</summary>
    public static Gesture Look(string face, double x, double y = 0) =>
        new(face, Stance.Rest with { Move = new((float)x, (float)y), Scale = new(1 - 0.015f * MathF.Abs((float)x), 1) });

    /// <summary>Another face, hand or skin: one of the choices that the drawing has for the part.</summary>
    public static Gesture Swap(string part, string choice) => new(part, Stance.Rest, choice);

    /// <summary>For a drawing whose parts "eyes" and "mouth" have choices.</summary>
    public static Gesture Face(string eyes, string mouth) => Pose(Swap("eyes", eyes), Swap("mouth", mouth));

    /// <summary>The parts "lamp-1 lamp-2 lamp-3".</summary>
    public static string Several(string part, int count) => string.Join(' ', Enumerable.Range(1, count).Select(i => $"{part}-{i}"));

    public static Gesture Show(string parts) => new(parts, Stance.Rest with { Sight = Sight.Shown });

    public static Gesture Hide(string parts) => new(parts, Stance.Rest with { Sight = Sight.Hidden });

    /// <summary>Several as one, to be kept under a name.</summary>
    public static Gesture Pose(params Gesture[] gestures) => new(gestures);

    /// <summary>
    /// Softly into this pose; what it does not mention goes back to its rest. Faces and hands change when the way there begins.
    /// </summary>
    public static Act Pose(double at, params Gesture[] gestures) => new Moment(at, Way.Glide, new(gestures));

    /// <summary>The movement against the direction of the next one.</summary>
    public static Act WindUp(double at, params Gesture[] gestures) => new Moment(at, Way.Gather, new(gestures));

    /// <summary>Ever faster into the pose, beyond it, and back.</summary>
    public static Act Lunge(double at, params Gesture[] gestures) => new Moment(at, Way.Strike, new(gestures));

    /// <summary>Stays in the pose before until this moment.</summary>
    public static Act Hold(double until) => new Moment(until, Way.Glide, null);

    /// <summary>Into a calm pose, or to rest.</summary>
    public static Act Settle(double at, params Gesture[] gestures) => new Moment(at, Way.Relax, new(gestures));

    /// <summary>From one drawing to the next.</summary>
    public static Act Cut(double at, params Gesture[] gestures) => new Moment(at, Way.Cut, new(gestures));

    /// <summary>Gestures and motions only between two moments of the clip.</summary>
    public static Act During(double from, double to, params Act[] acts) =>
        Array.TrueForAll(acts, static act => act is Gesture or MotionAct or Passage)
            ? new Passage(from, to, acts)
            : throw new ArgumentException("Poses in time and acts on components belong into the clip itself.");

    private static Vector2 Squashed(float strength) =>
        strength < 0 ? new(1 / (1 - strength), 1 - strength) : new(1 + strength, 1 / (1 + strength));
}
