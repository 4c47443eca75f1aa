/*
 * Drives the queen's fight. StartQShip places her, rings her with tiles and starts two routines:
 * move_cr lowers her and then sways her, tentacle_cr sends the arms. The tiles call back into her,
 * for their turning speed and for ShootProjectile when they are hit. Die stops both routines,
 * moves the level on and sends her up.
 */
namespace Game;

/// <summary>
/// The queen of the sewing box, a pincushion with arms of wool. Patches circle her, and she answers every hit on one with three pins.
/// </summary>
public sealed class RetroArcadeQShip : RetroArcadeShooter
{
    private const float OFFSCREEN_Y = 350;

    public RetroArcadeQShipOrbitingTile tileTemplate = null!;
    public RetroArcadeQShipTentacle tentacleTemplate = null!;

    private LevelProperties.RetroArcade.QShip p = null!;

    /// <summary>
    /// Read by the tiles at each step, so their speed follows her health.
    /// </summary>
    public float TileRotationSpeed => ByHealth(p.tileRotationSpeed);

    /// <summary>
    /// Adds the tiles' distance, so that those below her are up at OFFSCREEN_Y or higher too.
    /// </summary>
    private float Offscreen => OFFSCREEN_Y + p.tileRotationDistance;

    public void StartQShip()
    {
        SceneObject.Active = true;
        p = properties.CurrentState.qShip;

        // Crosswise: every hit on her pays what is the bonus elsewhere.
        Arm(p.hp, pointsWorth: p.pointsBonus, pointsBonus: p.pointsGained);
        transform.Position2D = new(0, Offscreen);
        foreach (var angle in MathUtils.Ring(p.numSpinningTiles))
            tileTemplate.CopyAt(default).Init(this, angle, p.tileRotationDistance);
        PlayHere("arcade_queen_enter");
        StartRoutine(move_cr());
        StartRoutine(tentacle_cr());
    }

    public void ShootProjectile()
    {
        foreach (var angle in MathUtils.Fan(Down - p.shotSpreadAngle, Down + p.shotSpreadAngle, 3))
            Fire(angle, p.shotSpeed);
    }

    public override void Die()
    {
        StopAllRoutines();
        Darken();
        properties.DealDamageToNextNamedState();
        Leave(Offscreen);
    }

    private IEnumerator<Wait> move_cr()
    {
        yield return MoveToY(p.yPos);
        // Half a full sway, out to one side and back: a maxXPos of 200 at speed 100 gives 4
        // seconds, with the edge reached after 2. The sine starts at 0, so she sets off from the
        // centre without a jump.
        var (t, moveTime) = (0f, 2 * p.maxXPos / p.moveSpeed);
        yield return EveryStep(seconds => transform.SetPosition(x: MathF.Sin((t += seconds) * MathF.PI / moveTime) * p.maxXPos));
    }

    private IEnumerator<Wait> tentacle_cr()
    {
        while (true)
        {
            yield return WaitFor(p.tentacleSpawnRange);
            // Drawn as a pair, so the warning shown belongs to the direction the tentacle then
            // takes.
            var (warning, direction) = Rand.Bool() ? ("LeftTentacle", 1) : ("RightTentacle", -1);
            animator!.SetBool(warning, true);
            yield return WaitFor(p.tentacleWarningDuration);
            animator.SetBool(warning, false);
            tentacleTemplate.CopyAt(default).Init(direction, p.tentacleSpeed);
        }
    }
}
