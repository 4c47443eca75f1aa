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

        // The view travels too, in a stage.
        var beside = transform.Position.X - (Level.Current is { type: Level.Type.Platforming } ? Lookout.View.Center.X : 0);
        if (MathF.Abs(beside) > HalfView)
            transform.AddPosition(x: -MathF.Sign(beside) * 2 * HalfView);
    }
}
