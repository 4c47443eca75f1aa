/*
 * Drives a number or one part of the transform from a start to an end over time, as a routine a
 * caller can wait for. Each public method only picks what is written and hands it to an overload
 * of Tween, which turns progress into a value through At and starts tween_cr, the one loop that
 * counts time. Nothing here tracks running tweens, so two on the same property both write it and
 * the later write in a frame wins.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>
/// Values that glide from start to end along an easing curve, in the component's own time. The first frame shows the start, the
/// end is written exactly, and whoever waits goes on a frame after that.
/// </summary>
public abstract partial class AbstractSceneComponent
{
    /// <summary>Gets the eased value from <see cref="TweenValue"/>, from all others the progress.</summary>
    public delegate void TweenUpdateHandler(float value);

    /// <summary>
    /// The callback goes in as the writer and not as the update, which is why it gets the value and
    /// not the progress.
    /// </summary>
    public Routine TweenValue(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback) =>
        Tween(start, end, time, ease, value => updateCallback?.Invoke(value), null);

    public Routine TweenScale(Vector2 start, Vector2 end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, (x, y) => transform.SetScale(x, y), updateCallback);

    /// <summary>
    /// Writes all three coordinates, so z becomes 0; an object that must keep its depth needs the X
    /// and Y variants.
    /// </summary>
    public Routine TweenPosition(Vector2 start, Vector2 end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, (x, y) => transform.Position = new(x, y, 0), updateCallback);

    public Routine TweenLocalPosition(Vector2 start, Vector2 end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, (x, y) => transform.LocalPosition = new(x, y, 0), updateCallback);

    public Routine TweenPositionX(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, x => transform.SetPosition(x: x), updateCallback);

    public Routine TweenPositionY(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, y => transform.SetPosition(y: y), updateCallback);

    public Routine TweenPositionZ(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, z => transform.SetPosition(z: z), updateCallback);

    public Routine TweenLocalPositionX(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, x => transform.SetLocalPosition(x: x), updateCallback);

    public Routine TweenLocalPositionY(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, y => transform.SetLocalPosition(y: y), updateCallback);

    public Routine TweenLocalPositionZ(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, z => transform.SetLocalPosition(z: z), updateCallback);

    /// <summary>
    /// The angle is eased as a plain number and takes no shortest way: linear from 350 to 10 passes
    /// 180 halfway.
    /// </summary>
    public Routine TweenRotation2D(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, angle => transform.SetEulerAngles(z: angle), updateCallback);

    public Routine TweenLocalRotation2D(float start, float end, float time, EaseType ease, TweenUpdateHandler? updateCallback = null) =>
        Tween(start, end, time, ease, angle => transform.SetLocalEulerAngles(z: angle), updateCallback);

    private Routine Tween(float start, float end, float time, EaseType ease, Action<float> write, TweenUpdateHandler? update) =>
        StartRoutine(tween_cr(time, progress => write(At(start, end, ease, progress)), update));

    /// <summary>
    /// Both axes get the same progress and curve, so they arrive together.
    /// </summary>
    private Routine Tween(Vector2 start, Vector2 end, float time, EaseType ease, Action<float, float> write, TweenUpdateHandler? update) =>
        StartRoutine(tween_cr(time, progress => write(At(start.X, end.X, ease, progress), At(start.Y, end.Y, ease, progress)), update));

    /// <summary>
    /// At full progress the curve is skipped, so its rounding can't leave the value beside the end.
    /// </summary>
    private static float At(float start, float end, EaseType ease, float progress) =>
        progress >= 1 ? end : Ease(ease, start, end, progress);

    /// <summary>
    /// With a time of 0 or less the loop is skipped: nothing is divided by zero and the end is
    /// written straight away. While LocalDeltaTime is 0 the same value is written again each frame.
    /// </summary>
    private IEnumerator<Wait> tween_cr(float time, Action<float> write, TweenUpdateHandler? update)
    {
        var t = 0f;
        while (t < time)
        {
            // Written before the update is told, so a callback finds the new value in place. With
            // a time of 0.1 and frames of 0.04 the progress runs 0, 0.4, 0.8, and then the last
            // write gives 1.
            write(t / time);
            update?.Invoke(t / time);
            t += LocalDeltaTime;
            yield return Wait.Frame;
        }
        write(1);
        update?.Invoke(1);
        yield return Wait.Frame;
    }
}
