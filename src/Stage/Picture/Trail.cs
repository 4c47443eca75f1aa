using System.Numerics;

namespace Stage;

/// <summary>Where something stood a frame ago, so that fast displays can show it on its way.</summary>
internal struct Trail
{
    private const float LongestStep = 150, LeastLikeness = 0.7f;

    private Matrix3x2 before, last;
    private int frame;

    public void Record(in Matrix3x2 now)
    {
        before = frame == Clock.Frame - 1 ? last : now;
        (last, frame) = (now, Clock.Frame);
    }

    /// <summary>Where the present picture shows it.</summary>
    /// <param name="unit">How long a pixel of a picture of 720 lines is where it stands.</param>
    public readonly Matrix3x2 Shown(in Matrix3x2 now, float unit) =>
        View.Share >= 1 || frame != Clock.Frame || Jumped(before, now, unit) ? now : Matrix3x2.Lerp(before, now, View.Share);

    /// <summary>Who was put elsewhere or turned round was never in between.</summary>
    private static bool Jumped(in Matrix3x2 from, in Matrix3x2 to, float unit) =>
        Vector2.Distance(from.Translation, to.Translation) > LongestStep * unit || Turned(from.X, to.X) || Turned(from.Y, to.Y);

    private static bool Turned(Vector2 from, Vector2 to) => Vector2.Dot(from, to) < LeastLikeness * from.Length() * to.Length();
}
