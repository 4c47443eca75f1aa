namespace Game;

/// <summary>A paper crane who wades to and fro with a tray, whatever happens on the raft.</summary>
public sealed class FrogsLevelWaiter : AbstractPausableComponent
{
    private const float TIME = 8, RestTime = 2;

    protected override void WhenStarted() => StartRoutine(waiter_cr());

    private IEnumerator<Wait> waiter_cr()
    {
        for (var x = transform.LocalPosition.X; ; x = -x)
        {
            transform.SetScale(x: MathF.Sign(x));
            yield return TweenLocalPositionX(x, -x, TIME, EaseUtils.EaseType.linear);
            yield return WaitFor(RestTime);
        }
    }
}
