/*
 * Runs the clam's cycle of rising, shooting, sinking and waiting. EachFrame starts it once through
 * Popup, and pop_up_cr then repeats until endClam is set. Die breaks off that routine and hands
 * over to fall_cr, which drops the clam out of view and calls Popup again. The counter, isDead and
 * IsSolid carry the state between these routines.
 */
namespace Game;

/// <summary>Keeps up with the left edge of the view, and bobs out of the water there to spit. Shot down, it is soon back.</summary>
public sealed class HarbourPlatformingLevelClam : PlatformingLevelShootingEnemy
{
    /// <summary>Per frame.</summary>
    private const float GRAVITY = -100;
    private static readonly Vector2 Flung = new(-400, 200);

    public SpriteDeathParts[] deathParts = [];
    public Transform? onTrigger;
    public Transform offTrigger = null!;

    /// <summary>With one, it starts with the ride and not at its line.</summary>
    public HarbourPlatformingLevelOctopus? octopus;
    public float offset = 100;

    private bool startClam, endClam, isDead;
    private int counter;
    private Vector2 startPos;

    private static HarbourEnemies.ClamRow Row => HarbourEnemies.Clam;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (startPos, IsSolid) = (transform.Position2D, false);
    }

    protected override void EachFrame()
    {
        // Once set this stays set, but the clam finishes its present round before pop_up_cr
        // destroys it.
        endClam |= TargetCenter.X > offTrigger.Position.X;
        // With an octopus, Started alone decides and onTrigger may be null; without one, onTrigger
        // must be set.
        if (startClam || endClam || !(octopus?.Started() ?? TargetCenter.X > onTrigger!.Position.X))
            return;
        startClam = true;
        Popup();
    }

    protected override void StartShoot()
    {
        if (counter >= Row.ClamShotCount)
            return;
        counter++;
        base.StartShoot();
        PlayHere("harbour_clam_attack");
    }

    protected override void Die()
    {
        if (isDead)
            return;
        isDead = true;
        Explode();
        // Tested before IsSolid is cleared below, so a clam hidden under water leaves no pieces.
        if (IsSolid && IsInView())
            foreach (var part in deathParts)
                part.CreatePart(transform.Position);
        IsSolid = false;
        animator!.Play("Off");
        // Has to come before fall_cr starts, or it would stop that as well.
        StopAllRoutines();
        if (!IsLevelOver)
            StartRoutine(fall_cr());
    }

    private void Popup()
    {
        // Riding on the camera keeps its place in the view while the tweens move only its height.
        transform.SetParent(BrimbleLevelCamera.Current!.transform);
        StartRoutine(pop_up_cr());
    }

    private void Show()
    {
        transform.SetPosition(Lookout.View.MinX + offset, startPos.Y);
        animator!.SetTrigger("OnPopup");
        IsSolid = true;
    }

    private void Hide()
    {
        (counter, IsSolid) = (0, false);
        animator!.Play("Off");
        transform.SetPosition(y: startPos.Y);
        OnStart();
    }

    private IEnumerator<Wait> pop_up_cr()
    {
        do
        {
            if (!isDead)
            {
                float top = Row.ClamMaxPointRange;
                Show();
                yield return TweenPositionY(startPos.Y, top, Row.ClamTimeSpeedUp, EaseUtils.EaseType.easeInOutSine);
                animator!.SetTrigger("OnSlowdown");
                yield return TweenPositionY(top, startPos.Y, Row.ClamTimeSpeedDown, EaseUtils.EaseType.easeInOutSine);
                Hide();
            }
            // After a fall isDead is still true here, so the first round skips the rise and only
            // waits this delay before clearing it.
            yield return WaitFor(Properties.ProjectileDelay);
            isDead = false;
        }
        while (!endClam);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> fall_cr()
    {
        for (var velocity = Flung; transform.Position.Y > Lookout.View.MinY - SCREEN_PADDING;)
        {
            if (BrimbleTime.Delta > 0)
            {
                transform.Position2D += velocity * BrimbleTime.FixedDelta;
                // Applied per frame: the upward speed goes 200, 100, 0, -100, so it rises for two
                // frames, hangs for one and then drops.
                velocity.Y += GRAVITY;
            }
            yield return Wait.Frame;
        }
        yield return WaitFor(Row.ClamDespawnDelayRange);
        Hide();
        Popup();
    }
}

/// <summary>It travels with the view as the clam does, and so comes where it was aimed.</summary>
public sealed class HarbourPlatformingLevelPearl : BasicProjectile
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        transform.SetParent(BrimbleLevelCamera.Current!.transform);
    }
}
