namespace Game;

/// <summary>Drifts on the air across the view, and comes in again on the other side.</summary>
public sealed class Floating : AbstractPausableComponent
{
    private const float HalfView = 680;

    public float speed = 12;
    public float height = 20;

    /// <summary>Seconds for once up and down.</summary>
    public float period = 6;

    private float time;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        time = Chance.Float(0, period);
    }

    protected override void EachFrame()
    {
        time += BrimbleTime.Delta;
        var rise = height * MathF.Tau / period * MathF.Cos(time * MathF.Tau / period);
        transform.AddPosition(speed * BrimbleTime.Delta, rise * BrimbleTime.Delta);
        if (MathF.Abs(transform.Position.X) > HalfView)
            transform.SetPosition(x: -MathF.Sign(speed) * HalfView);
    }
}
