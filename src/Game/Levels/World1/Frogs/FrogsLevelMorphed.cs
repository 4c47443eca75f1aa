/*
 * Runs the last phase as one endless round, begun by Enable. In loop_cr the machine spits coins
 * until the handle is parried, then pattern_cr spins and stops the reels, opens the hatch and
 * waits for Snakes, Tigers, Bisons or Demons to finish. The handle's IsOffered is the signal
 * between the parry and the loop, and TakesHits is true only from the end of the flashing until
 * the hatch's attack is over. Each attack is a Quicken routine, whose progress picks speeds out of
 * the tuned ranges.
 */
namespace Game;

/// <summary>
/// Both frogs folded into a penny machine. It spits pennies until somebody parries its handle; then the reels choose what comes out of its
/// hatch, and only while that is open can it be hurt.
/// </summary>
public sealed class FrogsLevelMorphed : LevelProperties.Frogs.Entity
{
    private const float OpenDelay = 1, OpenTime = 1;

    // The reels, in beats
    private const float SpinBeats = 3, FlashBeats = 0.8f;
    private const int Flashes = 3;

    /// <summary>
    /// After this many flames on one side, the next has to change over.
    /// </summary>
    private const int MostFlamesAlike = 3;

    public BasicProjectile coin = null!;
    public FrogsLevelSnakeBullet snakeBullet = null!;
    public FrogsLevelTigerBullet tigerBullet = null!;
    public FrogsLevelBisonBullet bisonBullet = null!;
    public FrogsLevelOniBullet oniBullet = null!;
    public Transform coinRoot = null!, slotBulletRoot = null!;
    public Slots slots = null!;
    public ParrySwitch handle = null!;
    public Effect dustEffect = null!;

    private bool demonTriggered;
    /// <summary>
    /// Carries the speed from SpitCoin, which starts the animation, to ShootCoin, which makes the
    /// coin when the jaw is down.
    /// </summary>
    private float coinSpeed;

    /// <summary>Until it is parried.</summary>
    public bool IsHandleDown
    {
        get => handle.IsOffered;
        private set => handle.IsOffered = value;
    }

    /// <summary>
    /// Looked up anew at each use, so a change of state takes effect without restarting the loop.
    /// </summary>
    private LevelProperties.Frogs.Morph tuning => properties.CurrentState.morph;

    public void Enable(bool demonTriggered)
    {
        (this.demonTriggered, IsThere) = (demonTriggered, true);
        dustEffect.Create(transform.Position);
        StartRoutine(loop_cr());
    }

    /// <summary>As the jaw drops.</summary>
    public void ShootCoin() => coin.Create(coinRoot.Position2D, coinRoot.Position2D.AngleTo(PlayerTarget.NextCenter()), coinSpeed);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsThere = TakesHits = IsHandleDown = false;
        handle.OnActivate += () => IsHandleDown = false;
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        // Only on first touch, or the sound would start again for as long as the contact lasts.
        if (phase == CollisionPhase.Enter)
            PlayHere("level_frogs_short_clap_shock");
    }

    protected override void OnBossDeath()
    {
        // The boss can die before Enable has run, and then there is no machine to break.
        if (!IsThere)
            return;
        slots.Shown = IsHandleDown = false;
        Succumb("OnDeath");
    }

    private IEnumerator<Wait> loop_cr()
    {
        animator!.Play("Arrive");
        yield return WaitFor(OpenDelay);
        animator.Play("Open");
        slots.Shown = true;
        yield return WaitFor(OpenTime);
        while (true)
        {
            var coins = Quicken(tuning.coinDelay, tuning.coinMinMaxTime, SpitCoin, endless: true);
            yield return WaitFor(tuning.armDownDelay);
            IsHandleDown = true;
            animator.Play("Arm_Down");
            yield return WaitUntil(() => !IsHandleDown);
            // The coins are endless, so without this they would go on through the attack and a
            // second stream would join them next round.
            coins.StopNested();
            animator.Play("Activated");
            // Shooting down the horned lantern leaves nothing to chance: it is the oni in every
            // round.
            yield return StartRoutine(pattern_cr(demonTriggered ? Slots.Mode.Oni : (Slots.Mode)Chance.Int(0, (int)Slots.Mode.Oni)));
            slots.Shown = true;
            yield return PlayThrough("Attack_End");
        }
    }

    private void SpitCoin(float progress)
    {
        coinSpeed = tuning.coinSpeed.GetFloatAt(progress);
        animator!.SetTrigger("OnShoot");
    }

    private IEnumerator<Wait> pattern_cr(Slots.Mode mode)
    {
        // The length of one beat. From spin to open hatch it takes 3 + 1 + 3 * 0.8 = 6.4 beats, so
        // 3.2 seconds at a beat of 0.5.
        var beat = tuning.slotSelectionDurationPercentage;
        slots.Spin();
        yield return WaitFor(SpinBeats * beat);
        slots.Stop(mode);
        yield return WaitFor(beat);
        for (var i = 0; i < Flashes; i++)
        {
            slots.StartFlash();
            yield return WaitFor(FlashBeats * beat);
        }

        // Set before the animation, so the machine can already be hurt while the hatch opens.
        TakesHits = true;
        yield return PlayThrough("Attack");
        slots.Shown = false;
        PlayLoopHere("level_frogs_platform_loop");
        yield return mode switch
        {
            Slots.Mode.Snake => Snakes(),
            Slots.Mode.Tiger => Tigers(),
            Slots.Mode.Bison => Bisons(),
            _ => Demons(),
        };
        StopLoop("level_frogs_platform_loop");
        TakesHits = false;
    }

    // What comes out of the hatch

    private Routine Snakes() => Quicken(
        tuning.snakeDelay, tuning.snakeDuration, progress => snakeBullet.Create(slotBulletRoot, tuning.snakeSpeed.GetFloatAt(progress)));

    private Routine Tigers() => Quicken(
        tuning.tigerDelay, tuning.tigerDuration, _ => tigerBullet.Create(slotBulletRoot, tuning.tigerSpeed));

    private Routine Bisons()
    {
        // The side of the next flame, and how many in a row that makes. After up, up, up the count
        // is 3, so the test fails without a toss and the fourth goes down with the count back at
        // 1.
        var (up, alike) = (true, 1);
        return Quicken(tuning.bisonDelay, tuning.bisonDuration, progress =>
        {
            bisonBullet.Create(slotBulletRoot, tuning.bisonSpeed.GetFloatAt(progress), up, tuning.bisonBigX);
            (up, alike) = alike < MostFlamesAlike && Rand.Bool() ? (up, alike + 1) : (!up, 1);
        });
    }

    private Routine Demons()
    {
        var demon = properties.CurrentState.demon;
        var order = PatternCursor.AtRandom(string.Join(',', demon.demonString));
        // Being endless, it keeps pattern_cr waiting: the hatch stays open and the machine can be
        // hurt for as long as this runs.
        return Quicken(demon.demonDelay, demon.demonMaxTime, endless: true, act: progress =>
        {
            var speed = demon.demonSpeed.GetFloatAt(progress);
            // A letter without a case uses up its turn and sends nothing. The side of a flame is
            // tossed freely here, without the limit that Bisons keeps.
            switch (order.Next().Letter)
            {
                case 'S':
                    snakeBullet.Create(slotBulletRoot, speed);
                    break;
                case 'T':
                    tigerBullet.Create(slotBulletRoot, speed);
                    break;
                case 'B':
                    bisonBullet.Create(slotBulletRoot, speed, Rand.Bool(), tuning.bisonBigX);
                    break;
                case 'O':
                    oniBullet.Create(slotBulletRoot, speed, demon);
                    break;
            }
        });
    }
}
