namespace Game;

/// <summary>Stage smoke along the footlights. It circles a little, thins out and comes back.</summary>
public sealed class VizePalaceRabbitLevelForegroundFog : AbstractPausableComponent
{
    private const float Thinnest = 0.5f;

    public float loopSize = 5, speed = 2, fadeTime = 5;

    private float time;

    protected override void EachFrame()
    {
        time += BrimbleTime.Delta;
        var (sin, cos) = MathF.SinCos(time * speed);
        transform.SetLocalPosition(-sin * loopSize, cos * loopSize);

        // Down in the first half of one fade time, up in the first half of the next.
        var phase = time / fadeTime % 2;
        Get<Renderer>()!.Color = Color.White.WithAlpha(Math.Clamp(phase < 1 ? 1 - phase : Thinnest + phase - 1, Thinnest, 1));
    }
}
