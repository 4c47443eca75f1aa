namespace Game;

/// <summary>His head in a dragon's hood, on a neck of paper pleats. It looks in from a wing, then sweeps most of the stage.</summary>
public sealed class DevilLevelDragonHead : AbstractPausableComponent
{
    public const float ReturnTime = 0.7f;
    private const float Parked = 1100;

    public State state;
    public float speed;

    /// <summary>How far from the middle a sweep begins.</summary>
    public float rootX;

    public enum State { Idle, Moving, Stopped }

    private float Direction => transform.LocalScale.X;

    public void Attack(DevilLevelSittingDevil parent, bool isLeft)
    {
        state = State.Moving;
        transform.SetScale(x: isLeft ? 1 : -1);
        Park();
        StartRoutine(move_cr(parent.animator!, isLeft));
    }

    public void Stop()
    {
        state = State.Stopped;
        animator!.Play("Snap");
    }

    public void Reverse() => TweenPositionX(transform.Position.X, -Direction * Parked, ReturnTime, EaseUtils.EaseType.easeInSine);

    public void Park() => transform.SetPosition(x: -Direction * Parked);

    private IEnumerator<Wait> move_cr(Animator devil, bool isLeft)
    {
        var start = isLeft ? "Morph_Start_Left" : "Morph_Start_Right";
        yield return devil.WaitForAnimationToStart(this, start);
        yield return WaitFor(1);
        yield return TweenPositionX(transform.Position.X, -Direction * rootX, 0.4f, EaseUtils.EaseType.easeOutSine);
        yield return WaitUntil(() => !devil.IsIn(start));
        devil.SetTrigger("OnDragonAttack");
        yield return FlyOn(new(Direction * speed, 0), until: () => state != State.Moving);
        yield return devil.WaitForAnimationToEnd(this, "Morph_Attack", 1);
        state = State.Idle;
    }
}
