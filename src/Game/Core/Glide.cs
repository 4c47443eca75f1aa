namespace Game;

/// <summary>Acts that move a whole object, smoothly, by a function of the clip's time.</summary>
public static class Glide
{
    public static Act X(Func<float, float> x) => Act.On<Transform>((transform, time) => transform.SetLocalPosition(x: x(time)));

    public static Act Y(Func<float, float> y) => Act.On<Transform>((transform, time) => transform.SetLocalPosition(y: y(time)));

    public static Act Tilt(Func<float, float> degrees) => Act.On<Transform>((transform, time) => transform.SetLocalEulerAngles(z: degrees(time)));

    public static Act Size(Func<float, float> size) => Act.On<Transform>((transform, time) =>
    {
        var scale = size(time);
        transform.SetScale(scale, scale);
    });
}
