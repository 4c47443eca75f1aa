namespace Game;

/// <summary>
/// Acts that move a whole object, smoothly: by a function of the clip's time, or from one value to another, a little too far and back.
/// </summary>
public static class Glide
{
    public static Act X(Func<float, float> x) => Act.On<Transform>((transform, time) => transform.SetLocalPosition(x: x(time)));

    public static Act X(float from, float to, float seconds, float late = 0) => X(Swing(from, to, seconds, late));

    public static Act Y(Func<float, float> y) => Act.On<Transform>((transform, time) => transform.SetLocalPosition(y: y(time)));

    public static Act Y(float from, float to, float seconds, float late = 0) => Y(Swing(from, to, seconds, late));

    public static Act Tilt(Func<float, float> degrees) =>
        Act.On<Transform>((transform, time) => transform.SetLocalEulerAngles(z: degrees(time)));

    public static Act Tilt(float from, float to, float seconds, float late = 0) => Tilt(Swing(from, to, seconds, late));

    public static Act Size(Func<float, float> size) => Act.On<Transform>((transform, time) =>
    {
        var scale = size(time);
        transform.SetScale(scale, scale);
    });

    public static Act Size(float from, float to, float seconds, float late = 0) => Size(Swing(from, to, seconds, late));

    private static Func<float, float> Swing(float from, float to, float seconds, float late) =>
        time => EaseUtils.EaseOutBack(from, to, Math.Clamp((time - late) / seconds, 0, 1));
}
