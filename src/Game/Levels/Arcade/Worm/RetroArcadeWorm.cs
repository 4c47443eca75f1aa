/*
 * Runs the worm phase: StartWorm arms the worm, raises its platform, puts out its tongue and
 * starts both the crawl and the stream of rockets. The crawl goes back and forth at a speed that
 * depends on health. Die stops all of that, moves the fight on and sinks the worm out of view.
 */
namespace Game;

/// <summary>A tape measure that crawls half in the floor, below any pea. Only what is shot off the rockets above can fall on it.</summary>
public sealed class RetroArcadeWorm : RetroArcadeEnemy
{
    private const float OFFSCREEN_Y = -650, ONSCREEN_Y = -220, RiseSpeed = 100, TURNAROUND_X = 160;

    public RetroArcadeWormPlatform platform = null!;
    public RetroArcadeWormTongue tongue = null!;
    public RetroArcadeWormRocket rocketTemplate = null!;

    private LevelProperties.RetroArcade.Worm p = null!;

    public void StartWorm()
    {
        SceneObject.Active = true;
        p = properties.CurrentState.worm;
        Arm(p.hp, p.pointsGained);
        platform.Rise();
        transform.Position2D = new(0, OFFSCREEN_Y);
        tongue.Extend(p.tongueRotateSpeed);
        PlayHere("arcade_worm_enter");
        StartRoutine(move_cr());
        SendRockets(Rand.PosOrNeg());
    }

    public override void Die()
    {
        // Two pieces may land together.
        if (!IsSolid)
            return;
        StopAllRoutines();
        // This also closes the guard above, so a second piece landing can't deal the phase's
        // damage twice.
        SetSolidWithChildren(false);
        properties.DealDamageToNextNamedState();
        tongue.Retract();
        Leave(OFFSCREEN_Y, RiseSpeed);
    }

    private IEnumerator<Wait> move_cr()
    {
        yield return MoveToY(ONSCREEN_Y, RiseSpeed);
        var direction = Rand.PosOrNeg();
        yield return EveryStep(seconds =>
        {
            transform.AddPosition(x: direction * ByHealth(p.moveSpeed) * seconds);
            // Only outward movement can pass this test. At 161 going right it turns, and the
            // product is then -161, so it doesn't flip back in the next step.
            if (transform.Position.X * direction > TURNAROUND_X)
                direction = -direction;
        });
    }

    /// <summary>
    /// The direction is fixed for the whole phase, so the rockets all cross the same way.
    /// </summary>
    private void SendRockets(int direction) => Every(p.rocketSpawnDelay, () => rocketTemplate.CopyAt(default).Init(direction, p));
}
