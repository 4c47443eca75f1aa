/*
 * Carries out the lady's attacks: the level starts one, a coroutine or delay sets animator flags
 * and triggers, and the public cue methods spawn things and end it. In the first phase the beam,
 * pod and seed attacks set attacking, and each clears it when done, which lets the level start the
 * next. MainVineSpawned starts the second phase's two endless loops, one for hands and one for
 * pollen. The pod and the pollen share attackCount and attackCountTarget, so each resets the count
 * before it begins.
 */
namespace Game;

/// <summary>The lady herself. She never leaves her bed; her puppet cues every blow.</summary>
public sealed class FlowerLevelFlower : LevelProperties.Flower.Entity
{
    /// <summary>Where a wave's x is 0.</summary>
    private const float SeedsLeft = -600;

    public Transform topProjectileSpawnPoint = null!, bottomProjectileSpawnPoint = null!, mouth = null!;
    public Animator topBeam = null!, bottomBeam = null!;
    public SceneObject mainVine = null!;

    public FlowerLevelBoomerang boomerangTemplate = null!;
    public FlowerLevelSeedBullet bulletSeedTemplate = null!;
    public FlowerLevelCloudBomb cloudBombTemplate = null!;
    public FlowerLevelEnemySeed enemySeedTemplate = null!;
    public FlowerLevelFlowerVineHand vineHandTemplate = null!;
    public FlowerLevelPollenProjectile pollenProjectile = null!;
    public Effect gattlingFX = null!;

    private PatternCursor lasers = new(), throwKinds = new(), throwCounts = new(), pollenTypes = new();
    private int currentGattlingGunAttackString;
    /// <summary>
    /// Chosen in StartLaser and kept for the whole attack, so that the flag, the awaited state and
    /// the beam all belong to one side.
    /// </summary>
    private bool topLaserAttack;

    /// <summary>Throws or pollen shots so far, and how many this attack has.</summary>
    private int attackCount, attackCountTarget;

    /// <summary>
    /// Set by launchPollen and let go by PollenShotEnd.
    /// </summary>
    private FlowerLevelPollenProjectile? currentPollenShot;

    /// <summary>In the first phase, where one attack waits for the other.</summary>
    public bool attacking { get; private set; }

    /// <summary>Or its seed is falling. Pink seeds grow no other until it is gone, or one of them is parried.</summary>
    public bool miniFlowerSpawned { get; private set; }

    /// <summary>
    /// Read afresh at each use, so a change of state alters delays and patterns even in the middle
    /// of an attack, unless a method has kept a local copy.
    /// </summary>
    public LevelProperties.Flower.State tuning => properties.CurrentState;

    private string laserSide => topLaserAttack ? "TopLaser" : "BottomLaser";

    private Vector2 throwOrigin => (topProjectileSpawnPoint.Position2D + bottomProjectileSpawnPoint.Position2D) / 2;

    public override void LevelInit(LevelProperties.Flower properties)
    {
        base.LevelInit(properties);
        lasers = PatternCursor.AtRandom(tuning.laser.attackType);
        throwKinds = PatternCursor.AtRandomLetter(tuning.podHands.attacktype, 'S');
        throwCounts = PatternCursor.AtRandom(tuning.podHands.attackAmount);
        pollenTypes = PatternCursor.AtRandom(tuning.pollenSpit.pollenType);
        currentGattlingGunAttackString = Chance.Int(0, tuning.gattlingGun.seedSpawnString.Length);
    }

    protected override void OnLevelIntro() => animator!.SetTrigger("OnIntroEnded");

    /// <summary>
    /// The beams have animators of their own, so they are switched off here as well as her own
    /// being changed. The vine wilts only if it was brought up.
    /// </summary>
    protected override void OnBossDeath()
    {
        HurtsOnTouch = false;
        topBeam.Play("Off");
        bottomBeam.Play("Off");
        if (mainVine.ActiveInHierarchy)
            mainVine.Get<Animator>()!.Play("Wilt");
        animator!.Play(Level.Current!.mode == Level.Mode.Easy ? "Phase One Death" : "Phase Two Death");
        Succumb();
    }

    // The long note

    public void StartLaser()
    {
        (attacking, topLaserAttack) = (true, lasers.Use(tuning.laser.attackType).Next().Letter == 'T');
        StartRoutine(laserCharge_cr(tuning.laser.anticHold));
    }

    public void PlayBeam(string state) => (topLaserAttack ? topBeam : bottomBeam).Play(state);

    /// <summary>
    /// Clears the flag that laserCharge_cr set. The attack is still not over: attacking stays true
    /// until OnLaserComplete.
    /// </summary>
    public void OnHoldComplete() => DoAfter(tuning.laser.attackHold, () => animator!.SetBool(laserSide, false));

    public void OnLaserComplete() => attacking = false;

    /// <summary>
    /// The flag starts the wind-up, whose state is named after the side, such as
    /// "TopLaserAttackStart". Only when that has ended does the hold begin, and then the trigger
    /// fires the beam.
    /// </summary>
    private IEnumerator<Wait> laserCharge_cr(float hold)
    {
        animator!.SetBool(laserSide, true);
        yield return WaitForEndOf(laserSide + "AttackStart");
        yield return WaitFor(hold);
        animator.SetTrigger("OnAttackChargeComplete");
    }

    // What comes out of the pod

    public void StartPotHands()
    {
        (attacking, attackCount, attackCountTarget) = (true, 0, throwCounts.Use(tuning.podHands.attackAmount).Next().Int);
        OnPotHandsStarted();
    }

    /// <summary>
    /// Runs once for each throw. The first waits attackHold, later ones attackDelay, and the count
    /// goes up before anything is thrown.
    /// </summary>
    public void OnPotHandsStarted()
    {
        animator!.SetBool("PotHandsAttack", true);
        var hold = attackCount++ == 0 ? tuning.podHands.attackHold : tuning.podHands.attackDelay;
        DoAfter(hold, () => animator.SetTrigger("OnAttackChargeComplete"));
    }

    /// <summary>
    /// Makes one throw. With a target of 2, the first throw finds a count of 1 and leaves attacking
    /// set; the second finds 2, sends "OnAttackComplete" and frees the next attack.
    /// </summary>
    public IEnumerator<Wait> SpawnProjectile()
    {
        // Fan and pips keep the pod's flag set until their coroutines end, while the puffball
        // holds up nothing. Any other letter throws nothing but still counts.
        switch (NextThrow())
        {
            case 'B':
                yield return StartRoutine(spawnBoomerang_cr());
                break;
            case 'S':
                yield return StartRoutine(spawnBullets_cr());
                break;
            case 'R':
                cloudBombTemplate.CopyAt(throwOrigin).OnCloudBombStart(PlayerTarget.NextCenter(), tuning.puffUp);
                break;
        }
        animator!.SetBool("PotHandsAttack", false);
        if (attackCount < attackCountTarget)
            yield break;
        animator.SetTrigger("OnAttackComplete");
        attacking = false;
    }

    private char NextThrow() => throwKinds.Use(tuning.podHands.attacktype).Next().Letter;

    private IEnumerator<Wait> spawnBoomerang_cr()
    {
        var boomerang = boomerangTemplate.CopyAt(throwOrigin);
        boomerang.OnBoomerangStart(tuning.boomerang.offScreenDelay);
        yield return WaitFor(tuning.boomerang.initialMovementDelay);
        // Until now the fan hangs at the pod. Negative is leftwards, towards the edge where
        // boomerang_cr waits to turn it.
        boomerang.Speed = -tuning.boomerang.speed;
    }

    private IEnumerator<Wait> spawnBullets_cr()
    {
        // Spreads the pips along the line from the bottom spawn point to the top one. ToList makes
        // the copies once; without it each pass over the sequence would make new ones.
        var group = tuning.bullets;
        var bulletSpawns = MathUtils.Fan(0, 1, group.numberOfProjectiles)
            .Select(share => Vector2.Lerp(bottomProjectileSpawnPoint.Position2D, topProjectileSpawnPoint.Position2D, share))
            .Select(bulletSeedTemplate.CopyAt)
            .ToList();
        // Both loops below use this one shuffled order, so the pips are readied and launched in
        // the same random sequence.
        bulletSpawns.Shuffle();
        foreach (var bullet in bulletSpawns)
        {
            bullet.OnBulletSeedStart(group);
            // Shares the hold among the pips: a holdDelay of 1 with 4 pips gives 0.25 each, and
            // the cast keeps the fraction.
            yield return WaitFor((float)group.holdDelay / group.numberOfProjectiles);
        }
        yield return Wait.Frame;
        foreach (var bullet in bulletSpawns)
        {
            yield return WaitFor(group.delayNextShot);
            yield return Wait.Frame;
            // A pip may have died while it hung there. It is passed over, though its delay has
            // been spent.
            if (bullet is { IsAlive: true, dead: false })
                bullet.LaunchBullet();
        }
    }

    // The rain of seeds

    public void StartGattlingGun()
    {
        attacking = true;
        animator!.SetBool("GattlingGunAttack", true);
    }

    public void GattlingFX() => gattlingFX.Create(mouth.Position);

    public IEnumerator<Wait> spawnGattlingGunSeeds_cr()
    {
        // It counts as a throw, so the pod goes on with another.
        NextThrow();
        yield return WaitFor(tuning.gattlingGun.initialSeedDelay);
        // Kept for the whole wave, so a change of state does not alter it halfway. The remainder
        // below keeps the index in range if the state now has fewer waves than before.
        var (waves, delay) = (tuning.gattlingGun.seedSpawnString, tuning.gattlingGun.fallingSeedDelay);
        foreach (var entry in new PatternCursor(waves[currentGattlingGunAttackString % waves.Length]).Steps)
        {
            // Seeds of one group fall together, unless a wait among them holds back the rest.
            foreach (var seed in entry.Group)
                if (seed.IsWait)
                    yield return WaitFor(seed.Number);
                else
                    SpawnEnemySeed(seed.Int, seed.Letter);
            yield return WaitFor(delay);
        }
        yield return WaitFor(delay);
        currentGattlingGunAttackString = (currentGattlingGunAttackString + 1) % waves.Length;
        animator!.SetBool("GattlingGunAttack", false);
        attacking = false;
    }

    /// <summary>
    /// With x 0 the seed starts at -600, with x 600 at the middle, 0.
    /// </summary>
    public void SpawnEnemySeed(int x, char type)
    {
        // Must be read before the flag is set below, or the first pink seed would count as
        // inactive too. While the flag stands, a further 'C' comes down inactive.
        var isActive = type != 'C' || !miniFlowerSpawned;
        miniFlowerSpawned |= type == 'C';
        enemySeedTemplate.CopyAt(new(SeedsLeft + x, Level.Current!.Height)).OnSeedSpawn(this, type, isActive);
    }

    public void OnMiniFlowerDeath() => miniFlowerSpawned = false;

    // Her temper

    /// <summary>She finishes what she is doing first.</summary>
    public void PhaseTwoTrigger() => animator!.SetTrigger("PhaseTwoTransition");

    public void SpawnMainVine() => mainVine.Active = true;

    /// <summary>
    /// Call it once: neither loop ends by itself, and a second call would double both.
    /// </summary>
    public void MainVineSpawned()
    {
        StartRoutine(vineHands_cr());
        StartRoutine(pollenAttack_cr());
    }

    /// <summary>
    /// The ball stays at the mouth until PollenShotEnd. The last shot of a volley clears the flag,
    /// which ends the inner loop of pollenAttack_cr.
    /// </summary>
    public void launchPollen()
    {
        currentPollenShot = pollenProjectile.CopyAt(mouth.Position2D);
        currentPollenShot.InitPollen(tuning.pollenSpit, pink: pollenTypes.Use(tuning.pollenSpit.pollenType).Next().Letter != 'R', mouth);
        AudioManager.Play("flower_phase2_spit_projectile");
        if (++attackCount >= attackCountTarget)
            animator!.SetBool("OnPollenAttack", false);
    }

    public void PollenShotEnd()
    {
        if (currentPollenShot.IsAlive)
            currentPollenShot.StartMoving();
    }

    private IEnumerator<Wait> vineHands_cr()
    {
        var hands = PatternCursor.AtRandom(tuning.vineHands.handAttackString);
        while (true)
        {
            // Current does not advance, so the index is moved by hand below. With 5 entries, a
            // pair at index 1 leads to 3; a pair at index 4 gives 6, which is past the end and
            // starts again at 0, not 1.
            var entry = hands.Current;
            if (entry.IsWait)
                yield return WaitFor(entry.Number);
            else
                foreach (var pot in entry.Group)
                    vineHandTemplate.OnVineHandSpawn(tuning.vineHands, pot.Int);

            // A pair takes the next entry's turn too.
            hands.Index = hands.Index + entry.Group.Length is var next && next < hands.Count ? next : 0;
            yield return WaitFor(tuning.vineHands.attackDelay);
        }
    }

    private IEnumerator<Wait> pollenAttack_cr()
    {
        var volleys = PatternCursor.AtRandom(tuning.pollenSpit.pollenAttackCount);
        while (true)
        {
            yield return WaitFor(tuning.pollenSpit.pollenCommaDelay);
            var volley = volleys.Next();
            // A wait entry sets no number of shots, so the volley after it keeps the former
            // target.
            if (volley.IsWait)
                yield return WaitFor(volley.Number);
            else
                attackCountTarget = volley.Int;
            // Reset before the flag goes up, because launchPollen counts from here.
            attackCount = 0;
            animator!.SetBool("OnPollenAttack", true);
            while (animator.GetBool("OnPollenAttack"))
            {
                yield return WaitFor(tuning.pollenSpit.consecutiveAttackHold);
                animator.SetTrigger("OnAttackChargeComplete");
                yield return Wait.Frame;
            }
        }
    }
}

/// <summary>Her body and her notes: seeds and chompers perish there.</summary>
public sealed class FlowerLevelFlowerDamageRegion : AbstractSceneComponent;
