namespace Game;

/// <summary>Her fan: out over the pots, and back under them.</summary>
public sealed class FlowerLevelBoomerang : BasicProjectile
{
    private const float TurnsBeyondLeft = 100, EndsBeyondRight = 500;

    public Transform shadow = null!;

    protected override bool DestroyedAfterLeavingScreen => false;

    public void OnBoomerangStart(float offScreenDelay) => StartRoutine(boomerang_cr(Level.Current!, offScreenDelay));

    private IEnumerator<Wait> boomerang_cr(Level level, float offScreenDelay)
    {
        PlayLoopHere("flower_boomerang_1");
        shadow.SetPosition(y: level.Ground);
        yield return WaitUntil(() => transform.Position.X <= level.Left - TurnsBeyondLeft);

        // Out of sight, only its lower whirr tells that it is coming back.
        move = false;
        StopLoops();
        PlayLoopHere("flower_boomerang_2");
        yield return WaitFor(offScreenDelay);
        (move, Speed) = (true, -Speed);
        transform.SetPosition(y: level.Ground + level.Height / 6);
        shadow.SetPosition(y: level.Ground);
        yield return WaitUntil(() => transform.Position.X >= level.Right + EndsBeyondRight);
        Remove();
    }
}
