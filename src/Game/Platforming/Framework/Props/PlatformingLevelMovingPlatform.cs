namespace Game;

/// <summary>Carries its object to and fro along a path from where it was put, on a propeller.</summary>
public class PlatformingLevelMovingPlatform : AbstractPausableComponent
{
    public VectorPath path = new();
    public float speed = 100;
    public EaseUtils.EaseType _easeType = EaseUtils.EaseType.linear;
    public float loopRepeatDelay;

    /// <summary>From the path's start to its end.</summary>
    public bool goingUp = true;

    protected override void WhenStarted()
    {
        SceneObject.Add(new LoopWhileNear { key = "level_platform_propellor_loop" });
        StartRoutine(pingpong_cr(transform.Position2D));
    }

    private IEnumerator<Wait> pingpong_cr(Vector2 offset)
    {
        for (; ; goingUp = !goingUp)
        {
            yield return TweenValue(
                goingUp ? 0 : 1, goingUp ? 1 : 0, path.Distance / speed, _easeType,
                share => transform.Position2D = offset + path.Lerp(share).AsVector2());
            yield return WaitFor(loopRepeatDelay);
        }
    }
}

/// <summary>Turns with the clock, and hurts.</summary>
public class PlatformingLevelRotator : BasicDamageDealingObject
{
    public float speed = 180;

    protected override void EachFrame()
    {
        base.EachFrame();
        transform.Angle -= speed * BrimbleTime.Delta;
    }
}
