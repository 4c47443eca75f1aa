namespace Game;

/// <summary>A garland of lanterns that drifts across the picture and comes round again.</summary>
public sealed class VizePalaceFlyingHorseLevelLights : AbstractPausableComponent
{
    public float size = 500, speed = 30;

    protected override void EachFrame()
    {
        var (x, edge) = (transform.Position.X, 640 + size);
        transform.SetPosition(x: x > -edge ? x - speed * BrimbleTime.Delta : edge);
    }
}
