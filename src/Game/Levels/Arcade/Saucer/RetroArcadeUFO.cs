/*
 * Sets up the saucer wave and times its volleys. StartUFO places the hoop, makes the alien and the
 * turrets as its children, lets the mole loose and starts shoot_cr. The alien's death comes back
 * through OnAlienDie, which stops the volleys, sends hoop and mole away and moves the level on.
 */
namespace Game;

/// <summary>An embroidery hoop as wide as the sky. Only its pilot can be hit, through the volleys of the turrets beneath it.</summary>
public sealed class RetroArcadeUFO : RetroArcadeEnemy
{
    private const float OFFSCREEN_Y = 500, ONSCREEN_Y = 300;

    /// <summary>The last part of each wait.</summary>
    private const float WindUpTime = 0.3f;

    public RetroArcadeUFOTurret turretTemplate = null!;
    public RetroArcadeUFOAlien alienTemplate = null!;
    public RetroArcadeUFOMole moleTemplate = null!;

    private RetroArcadeUFOMole mole = null!;

    public void StartUFO()
    {
        SceneObject.Active = true;
        var p = properties.CurrentState.uFO;
        // Must come before the alien is made, since its place is reckoned from here.
        transform.Position2D = new(0, OFFSCREEN_Y);
        MoveToY(ONSCREEN_Y);
        var alien = alienTemplate.CopyAt(transform.Position2D + new Vector2(p.initialPositionX, p.alienYPosition)).Init(this, p);
        mole = moleTemplate.CopyAt(default).Init(p);
        // Lazy: the turrets are made when the query is spread into the list for shoot_cr, and a
        // second pass over it would make a second set. Four turrets start at 0, .25, .5 and .75 of
        // their run.
        var turrets = Enumerable.Range(0, p.turretCount)
            .Select(i => turretTemplate.CopyAt(default).Init(this, p, (float)i / p.turretCount));
        PlayHere("arcade_saucer_enter");
        StartRoutine(shoot_cr(alien, [.. turrets], p.shotRate));
    }

    public void OnAlienDie()
    {
        StopAllRoutines();
        Leave(OFFSCREEN_Y);
        properties.DealDamageToNextNamedState();
        mole.OnWaveEnd();
    }

    private IEnumerator<Wait> shoot_cr(RetroArcadeUFOAlien alien, List<RetroArcadeUFOTurret> turrets, MinMax shotRate)
    {
        while (true)
        {
            // Asked anew for each volley, so the pace follows the alien's health.
            yield return WaitFor(alien.ByHealth(shotRate) - WindUpTime);
            turrets.ForEach(static turret => turret.animator!.Play("WindUp"));
            yield return WaitFor(WindUpTime);
            turrets.ForEach(static turret => turret.Shoot());
            PlayHere("arcade_saucer_volley");
        }
    }
}
