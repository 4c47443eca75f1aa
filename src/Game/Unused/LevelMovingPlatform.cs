namespace Game;

/// <summary>Shuttles between where it was put and a second place, and rests at both. No scene has one yet.</summary>
public class LevelMovingPlatform : LevelPlatform
{
    private const float Rest = 1;

    /// <summary>Seconds for one way.</summary>
    public float time = 1;

    /// <summary>From where it starts.</summary>
    public Vector2 end;

    protected virtual EaseUtils.EaseType Ease => EaseUtils.EaseType.linear;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        var startPos = transform.Position.AsVector2();
        StartRoutine(move_cr(startPos, startPos + end));
    }

    private IEnumerator<Wait> move_cr(Vector2 from, Vector2 to)
    {
        while (true)
        {
            yield return StartRoutine(goTo_cr(from, to));
            yield return Wait.Seconds(Rest);
            (from, to) = (to, from);
        }
    }

    private IEnumerator<Wait> goTo_cr(Vector2 from, Vector2 to)
    {
        for (var t = 0f; t < time; t += BrimbleTime.FixedDelta)
        {
            transform.SetPosition(EaseUtils.Ease(Ease, from.X, to.X, t / time), EaseUtils.Ease(Ease, from.Y, to.Y, t / time));
            yield return Wait.Frame;
        }
        transform.SetPosition(to.X, to.Y);
    }
}
