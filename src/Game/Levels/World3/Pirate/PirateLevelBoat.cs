/*
 * Drives the ship through both halves of the fight. At first OnStateChange sets a timer that plays
 * the cannon clip; later StartTransformation makes the ship a target and starts transform_cr,
 * which repeats a round of bullets and a beam until the ship dies. LaunchPirate tells the level to
 * throw off the captain and stops the container's bobbing. The container and the sail have small
 * loops of their own, one for the swell and one that counts clip ends to switch between calm and
 * gust.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>
/// The ship. It chews paper and spits it through its cannon; once it has thrown off its captain it gapes, and the exclamation mark in its
/// throat is the target.
/// </summary>
public sealed class PirateLevelBoat : LevelProperties.Pirate.Entity
{
    private const int MIN_LOOPS = 20, MAX_LOOPS = 60;
    /// <summary>
    /// The least time between cannon shots: a delayRange of 0.4 still gives 1 second.
    /// </summary>
    private const float ShortestCannonDelay = 1, SmokeBehind = 50;
    private const float CalmTime = 0.3f, GapeTime = 1, BeamWarmUp = 1;
    private const float LaunchShake = 15, LaunchShakeTime = 1, BeamShake = 2, BeamShakeFade = 0.4f;
    private const float Y_TRANSFORMED = 70;

    public Transform cannonRoot = null!, projectileRoot = null!, beamRoot = null!;
    public BasicProjectile cannonProjectile = null!;
    public Effect cannonSmokeTemplate = null!;
    public PirateLevelBoatProjectile projectileTemplate = null!;
    public PirateLevelBoatBeam beamTemplate = null!;
    public PirateLevelBoatContainer container = null!;

    /// <summary>
    /// Set only while a beam is out, so that OnBossDeath can end it if the ship dies in the middle
    /// of one.
    /// </summary>
    private PirateLevelBoatBeam? beam;
    private int loopsToBlink = MIN_LOOPS;

    public event Action? OnLaunchPirate;

    /// <summary>
    /// Also chooses the death: OnDeath for a ship that has gaped, OnEasyDeath for one that has not.
    /// </summary>
    public bool hasTransformed { get; private set; }

    private LevelProperties.Pirate.Cannon Cannon => properties.CurrentState.cannon;

    private LevelProperties.Pirate.Boat boatProperties => properties.CurrentState.boat;

    public override void LevelInit(LevelProperties.Pirate properties)
    {
        base.LevelInit(properties);
        properties.OnStateChange += OnStateChange;
    }

    public void OnIdleEnd()
    {
        // From 20, twenty loops pass and the twenty-first asks for a blink. The count stays below
        // zero and asks again at each loop until OnBlink refills it.
        if (loopsToBlink-- <= 0)
            animator!.SetTrigger("OnBlink");
    }

    public void OnBlink() => loopsToBlink = Chance.Int(MIN_LOOPS, MAX_LOOPS + 1);

    // Until its turn it would only swallow the shots that are meant for the captain.
    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsSolid = Get<LevelBossDeathExploder>()!.Enabled = false;
    }

    protected override void OnBossDeath()
    {
        // Succumbing in mid-beam would otherwise leave the camera shaking, as the line that ends
        // it lies further on in transform_cr.
        BrimbleLevelCamera.Current?.ResetShake();
        beam?.EndBeam();
        Succumb(hasTransformed ? "OnDeath" : "OnEasyDeath");
    }

    // The cannon

    public void FireCannon()
    {
        AudioManager.Play("level_pirate_ship_cannon_fire");
        if (!Cannon.firing)
            return;
        cannonSmokeTemplate.Create(cannonRoot.Position2D + new Vector2(SmokeBehind, 0));
        // The speed is negative at angle 0, so the ball flies left, with the smoke 50 to the right
        // of it.
        cannonProjectile.Create(cannonRoot.Position2D, 0, -Cannon.speed);
    }

    private void OnStateChange()
    {
        animator!.Play("Idle");
        // Clears the last phase's timer, or two would fire side by side. It would stop
        // transform_cr too, so the transformation has to begin after its phase has been entered.
        StopAllRoutines();
        if (Cannon.firing)
            Every(MathF.Max(ShortestCannonDelay, Cannon.delayRange), () => animator!.Play("Cannon"));
    }

    // The mutiny

    public void StartTransformation()
    {
        hasTransformed = IsSolid = Get<LevelBossDeathExploder>()!.Enabled = true;
        // Ends the cannon timer, whose clip would break into the transformation.
        StopAllRoutines();
        StartRoutine(transform_cr(boatProperties));
    }

    public void LaunchPirate()
    {
        ShakeCamera(LaunchShake, LaunchShakeTime);
        OnLaunchPirate?.Invoke();
        // Bobbing must end before the height is set, or the running tween would pull the ship back
        // to the swell.
        container.EndBobbing();
        container.transform.SetLocalPosition(y: Y_TRANSFORMED);
    }

    public void Shoot()
    {
        PlayHere("level_pirate_ship_uvula_shoot");
        projectileTemplate.CopyAt(projectileRoot.Position2D).Init(boatProperties.bulletSpeed, boatProperties.bulletRotationSpeed);
    }

    private IEnumerator<Wait> transform_cr(LevelProperties.Pirate.Boat boat)
    {
        animator!.Play("Idle");
        yield return WaitFor(CalmTime);
        animator.SetTrigger("OnTransform");
        PlayHere("level_pirate_boat_transform");
        yield return WaitFor(boat.winceDuration);
        animator.SetTrigger("OnTransformContinue");
        yield return WaitFor(GapeTime);

        // Has no end of its own and stops only with the ship's routines.
        while (true)
        {
            for (var i = 0; i < boat.bulletCount; i++)
            {
                // The wait comes before each shot: with three bullets and a delay of 1, they are
                // called for at 1, 2 and 3 seconds, and bulletPostWait follows.
                yield return WaitFor(boat.attackDelay);
                animator.SetTrigger("OnShoot");
            }
            yield return WaitFor(boat.bulletPostWait);
            animator.SetTrigger("OnBeamStart");
            // The warm-up is added to the phase's own delay, so even a beamDelay of 0 leaves a
            // second's warning.
            yield return WaitFor(boat.beamDelay + BeamWarmUp);

            animator.SetTrigger("OnBeamContinue");
            BrimbleLevelCamera.Current?.StartShake(BeamShake);
            beam = beamTemplate.CopyAt(beamRoot.Position2D);
            yield return WaitFor(boat.beamDuration);

            animator.SetTrigger("OnBeamEnd");
            BrimbleLevelCamera.Current?.EndShake(BeamShakeFade);
            beam.EndBeam();
            // Forgotten once ended, so that a later death does not end it a second time.
            beam = null;
            yield return WaitFor(boat.beamPostWait);
            animator.Play("Transform_Idle");
        }
    }
}

/// <summary>Carries the ship and all aboard up and down on the swell.</summary>
public sealed class PirateLevelBoatContainer : AbstractPausableComponent
{
    /// <summary>
    /// A height above the starting point, not a place: the ship goes from low to low + 14 in two
    /// seconds and back in two more.
    /// </summary>
    private const float targetY = 14, SwellTime = 2;

    /// <summary>
    /// Leaves the ship wherever the swell had it; LaunchPirate sets the final height.
    /// </summary>
    public void EndBobbing() => StopAllRoutines();

    protected override void WhenStarted() => StartRoutine(bob_cr(transform.Position.Y));

    private IEnumerator<Wait> bob_cr(float low)
    {
        while (true)
        {
            yield return TweenPositionY(low, low + targetY, SwellTime, EaseType.easeInOutSine);
            yield return TweenPositionY(low + targetY, low, SwellTime, EaseType.easeInOutSine);
        }
    }
}

/// <summary>The wind comes in gusts.</summary>
public sealed class PirateLevelBoatSail : AbstractSceneComponent
{
    private const int regularLoopsMin = 3, regularLoopsMax = 5, fastLoopsMin = 5, fastLoopsMax = 9;

    private int loopsLeft = 4;

    /// <summary>
    /// The limits belong to the wind that comes next, so the end of a calm passes those of the
    /// gust.
    /// </summary>
    public void RegularEnded() => Count(fastNext: true, fastLoopsMin, fastLoopsMax);

    public void FastEnded() => Count(fastNext: false, regularLoopsMin, regularLoopsMax);

    private void Count(bool fastNext, int least, int most)
    {
        // A draw of 3 lets three loop ends pass and switches at the fourth.
        if (loopsLeft-- > 0)
            return;
        loopsLeft = Chance.Int(least, most + 1);
        animator!.SetBool("Fast", fastNext);
    }
}
