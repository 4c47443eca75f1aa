namespace Game;

/// <summary>So large that the camera stops for it, until it is beaten or passed.</summary>
public class PlatformingLevelBigEnemy : PlatformingLevelShootingEnemy
{
    private const float MostLag = 30;

    // From the edge of the view to the middle of whoever leans on it
    private const float Elbow = 50;

    public float LockDistance = 500;

    /// <summary>Marks the x that the players must pass.</summary>
    public Transform passDistance = null!;

    protected bool bigEnemyCameraLock { get; private set; }

    /// <summary>From the start of its death.</summary>
    protected bool isDead { get; set; }

    /// <summary>The level has ended with it out of sight: nobody wants to hear it blow up.</summary>
    protected bool IsSpared => IsLevelOver && !IsInView(CAMERA_DEATH_PADDING);

    protected virtual void OnLock() { }

    protected virtual void OnPass() { }

    /// <summary>It never lifts a lock that is another's.</summary>
    protected void HoldCamera(bool holds)
    {
        if (bigEnemyCameraLock != holds)
            BrimbleLevelCamera.Current?.LockCamera(bigEnemyCameraLock = holds);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(camera_locking_cr());
    }

    protected override void Die()
    {
        HoldCamera(false);
        base.Die();
    }

    private IEnumerator<Wait> camera_locking_cr()
    {
        yield return Wait.Frame;

        // The camera trails a dash; held there, its wall would keep the players from the mark.
        yield return WaitUntil(() => isDead
            || (Lookout.Reaches(transform.Position.X - LockDistance)
                && Lookout.View.Center.X + MostLag > transform.Position.X - LockDistance));
        if (isDead)
            yield break;
        HoldCamera(true);
        OnLock();
        yield return WaitUntil(() => isDead || IsPassed(passDistance.Position.X));
        if (isDead)
            yield break;
        HoldCamera(false);
        OnPass();
    }

    /// <summary>By the players' middle, or by one who can't go on because the other hangs back.</summary>
    private static bool IsPassed(float x) =>
        PlayerManager.Center.X > x || (Lookout.PlayerPast(x) && Lookout.PlayerPast(Lookout.View.MaxX - Elbow));
}
