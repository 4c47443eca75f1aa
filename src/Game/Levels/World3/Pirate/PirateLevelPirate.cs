/*
 * Carries out the level's orders for the captain, mostly by way of his animator. StartGun, FireGun
 * and StartWhistle store what is needed and start a clip; cues in that clip then call Shoot and
 * Whistle, which make the pellet and the notes. OnIdleEnd and OnBlink share a countdown that
 * spaces his blinks. A second class is the far-off captain, hidden until the level sends him
 * falling into the sea.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The captain. He does as the level tells him, and takes the hits until his ship takes over.</summary>
public sealed class PirateLevelPirate : LevelProperties.Pirate.Entity
{
    private const int MIN_IDLE_LOOPS = 2, MAX_IDLE_LOOPS = 4;

    // In percent, of his blinks: the squint and the stare.
    private const int patchChance = 25, bothChance = 15;

    public Transform gunRoot = null!, whistleRoot = null!;
    public BasicProjectile gunProjectile = null!, gunProjectileRegular = null!;
    public Effect muzzleFlash = null!, whistleEffect = null!;

    /// <summary>
    /// Empty until StartGun, which must therefore come before the first FireGun.
    /// </summary>
    private LevelProperties.Pirate.Peashot gunProperties = null!;
    private PatternCursor shotTypes = null!;
    private int whistlesLeft;
    private int loopsToBlink = MIN_IDLE_LOOPS;

    public void StartGun(LevelProperties.Pirate.Peashot gun)
    {
        animator!.SetTrigger("OnGunStart");
        (gunProperties, shotTypes) = (gun, PatternCursor.AtRandom(gun.shotType));
    }

    /// <summary>
    /// Plays the clip directly; the pellet follows 0.18 seconds in, when the cue calls Shoot.
    /// </summary>
    public void FireGun() => animator!.Play("Gun_Shoot");

    public void EndGun() => animator!.SetTrigger("OnGunEnd");

    public void Shoot()
    {
        // With no player there is nothing to aim at, and the shot is dropped without sound or
        // flash.
        if (PlayerManager.Count < 1)
            return;
        var muzzle = gunRoot.Position2D;
        PlayHere("level_pirate_gun_shoot");
        muzzleFlash.Create(muzzle);
        // Each shot takes the next letter: P gives gunProjectile, anything else
        // gunProjectileRegular.
        var pellet = shotTypes.Next().Letter == 'P' ? gunProjectile : gunProjectileRegular;
        pellet.Create(muzzle, muzzle.AngleTo(PlayerTarget.NextCenter()), -Vector2.One, gunProperties.speed);
    }

    /// <summary>Whoever counts the notes knows who is coming.</summary>
    public void StartWhistle(PirateLevel.Creature creature)
    {
        // The clip calls Whistle three times regardless, so this count is what tells the creatures
        // apart; the shark takes the last arm with 3.
        whistlesLeft = creature switch { PirateLevel.Creature.Squid => 1, PirateLevel.Creature.DogFish => 2, _ => 3 };
        // Makes him blink at the end of the first Idle loop after the whistle.
        loopsToBlink = 0;
        animator!.SetTrigger("OnWhistle");
    }

    public void Whistle()
    {
        if (whistlesLeft-- > 0)
            whistleEffect.Create(whistleRoot.Position);
    }

    public void OnIdleEnd()
    {
        if (loopsToBlink-- > 0)
            return;
        // Tried in order: up to 15 is the stare, 16 to 40 the squint, and the rest a plain blink.
        // The number must be set before the trigger, as Idle's transitions test both.
        animator!.SetInt("Blink", Chance.Int(0, 100) switch { <= bothChance => 2, <= bothChance + patchChance => 1, _ => 0 });
        animator.SetTrigger("OnBlink");
    }

    public void OnBlink() => loopsToBlink = Chance.Int(MIN_IDLE_LOOPS, MAX_IDLE_LOOPS + 1);

    public void TakeOff() => animator!.Play("Thrown");

    protected override void OnLevelIntro() => animator!.SetTrigger("OnLaugh");

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // Once the ship fights alone, hits on him no longer count towards the boss's health.
        if (properties.CurrentState.stateName != LevelProperties.Pirate.States.Boat)
            base.OnDamageTaken(info);
    }

    protected override void OnBossDeath()
    {
        AudioManager.Play("level_pirate_fall_death");
        Succumb("OnDeath");
    }
}

/// <summary>The captain comes down again, far out at sea.</summary>
public sealed class PirateLevelPirateDead : AbstractPausableComponent
{
    private const float END_Y = -250, SPLASH_Y = -25, SplashHeight = 20;

    public Effect splashTemplate = null!;

    public void Go(float delay, float time)
    {
        // Undoes WhenCreated, and before the delay, so he is already there while he waits.
        SceneObject.Active = true;
        StartRoutine(go_cr(delay, time));
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SceneObject.Active = false;
    }

    private IEnumerator<Wait> go_cr(float delay, float time)
    {
        yield return WaitFor(delay);
        PlayHere("level_pirate_fall_far");
        // Started but not yet waited for, so the splash can come during the fall. From a height of
        // 500 he passes -25 after 70 percent of the time, then sinks on to -250 before he is
        // removed.
        var fall = TweenPositionY(transform.Position.Y, END_Y, time, EaseType.linear);
        yield return WaitUntil(() => transform.Position.Y <= SPLASH_Y);
        splashTemplate.Create(transform.Position2D + new Vector2(0, SplashHeight));
        yield return fall;
        SceneObject.Destroy();
    }
}
