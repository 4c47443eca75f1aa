/*
 * Runs the devil's first phase: his attacks, his imps and the change to the next. An attack is
 * started from outside by a Start method, which sets the state and starts a routine or an
 * animation; the state goes back to Idle when the attack and its pause are over. Much of the order
 * comes from the animator, as routines wait for its clips and clips call back into the public
 * methods. StartTransform opens the floor and closes the fire in, and RemoveFire later clears it
 * away and marks him as gone.
 */
namespace Game;

/// <summary>The glove puppet in his booth. He can be hit but never touches anybody: his costumes, flames and imps do that.</summary>
public sealed class DevilLevelSittingDevil : LevelProperties.Devil.Entity
{
    private const float SpiderReach = 620;
    private const float FireStopsAt = 200;

    public State state;

    public DevilLevelDevilArm[] arms = [];
    public DevilLevelSpiderHead spiderHead = null!;
    public DevilLevelDragonHead dragonHead = null!;
    public DevilLevelPitchfork pitchfork = null!;
    public DevilLevelDemon demonTemplate = null!;
    public Transform leftWall = null!, rightWall = null!;

    /// <summary>The trap door.</summary>
    public SceneObject middleGround = null!;
    public SceneObject holeSign = null!;

    private PatternCursor spiderOffsets = new();
    /// <summary>
    /// The two end flags are only ever set, never cleared: endPH1 stops the imps, and endFire lets
    /// go of the closing walls.
    /// </summary>
    private bool isSpiderAttackNext, endPH1, endFire;
    private float wallsStartAt;

    public event Action? OnPhase1Death;

    public enum State { Intro, Idle, Clap, Head, Pitchfork, EndPhase1 }

    public override void LevelInit(LevelProperties.Devil properties)
    {
        base.LevelInit(properties);
        isSpiderAttackNext = Rand.Bool();
        spiderOffsets = PatternCursor.AtRandom(tuning.spider.positionOffset);
        pitchfork.Init(this, tuning);
    }

    public void StartDemons() => StartRoutine(demon_cr());

    public void StartClap()
    {
        state = State.Clap;
        StartRoutine(clap_cr());
    }

    public void StartHead()
    {
        state = State.Head;
        StartRoutine(isSpiderAttackNext ? spider_cr() : dragon_cr());
        // Spider and dragon take turns; only the first of them is left to chance.
        isSpiderAttackNext = !isSpiderAttackNext;
    }

    public void StartPitchfork()
    {
        state = State.Pitchfork;
        // No flame is lit here. The clip calls SpawnProjectiles when its moment comes, and that
        // routine sets the state back to Idle.
        animator!.SetBool("StartTrident", true);
    }

    /// <summary>He finishes the turn that he is in, and then he has had enough.</summary>
    public void StartTransform()
    {
        (endPH1, state) = (true, State.EndPhase1);
        animator!.SetTrigger("OnPhase2");
        StartRoutine(on_phase_2_cr());
    }

    /// <summary>The players are gone. Flames that are still about must not follow them down.</summary>
    public void RemoveFire()
    {
        // Stopped before the followers are ended, or a formation still under way could light new
        // flames afterwards.
        pitchfork.StopAllRoutines();
        EndFollowers();
        StartRoutine(remove_fire_cr());
    }

    // Called by his clips

    public void SpawnProjectiles() => StartRoutine(pitchfork_cr());

    public void StartParts()
    {
        animator!.Play("Trident_Body", 2);
        animator.Play("Trident_Attack", 3);
    }

    public void StopParts() => animator!.SetBool("StartTrident", false);

    public void DragonStop()
    {
        animator!.SetTrigger("Continue");
        dragonHead.Stop();
    }

    public void DragonReverse() => dragonHead.Reverse();

    public void ResetPosition() => dragonHead.Park();

    public void ShowGoSign() => holeSign.Active = true;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Read before the fire moves, since the walls are sent back to this place at the end.
        wallsStartAt = rightWall.Position.X;
        StartRoutine(intro_cr());
    }

    protected override void OnBossDeath()
    {
        // Once the fire is cleared he counts as gone, and a death of the boss after that must not
        // play his own.
        if (!IsThere)
            return;
        OnPhase1Death?.Invoke();
        foreach (var costume in arms.Append<Component>(dragonHead))
            costume.SceneObject.Active = false;
        spiderHead.Withdraw();
        // The parts on the upper layers are switched off, or they would go on playing over the
        // death clip.
        for (var layer = 1; layer <= 3; layer++)
            animator!.Play("Off", layer);
        animator!.Play("DeathEasy");
        Succumb();
    }

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(0.25f);
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf("Intro");
        // Until the intro has played out the state stays at Intro, the enum's first value.
        state = State.Idle;
    }

    private IEnumerator<Wait> hesitate_cr(float seconds)
    {
        yield return WaitFor(seconds);
        state = State.Idle;
    }

    private IEnumerator<Wait> clap_cr()
    {
        var clap = tuning.clap;
        animator!.SetBool("StartRam", true);
        yield return WaitForState("Ram_Start");
        float delay = clap.delay;
        // The arms are told at the start of the ram, so their time covers the ram itself and the
        // delay that is waited out below.
        Array.ForEach(arms, arm => arm.Appear(DevilSittingPuppet.RamTime + delay));
        yield return WaitForEndOf("Ram_Start");
        yield return WaitFor(delay);
        animator.Play("Ram_Clap");
        Array.ForEach(arms, arm => arm.Attack(clap.speed));
        // One arm speaks for all, as they were sent with the same speed. There must be at least
        // one in the array.
        yield return WaitUntil(() => arms[0].state == DevilLevelDevilArm.State.Idle);
        animator.SetBool("StartRam", false);
        StartRoutine(hesitate_cr(clap.hesitate));
    }

    private IEnumerator<Wait> spider_cr()
    {
        var spider = tuning.spider;
        animator!.SetBool("StartSpider", true);
        yield return WaitForEndOf("Spider_Start");
        for (var drops = spider.numAttacks.RandomInt(); drops > 0; drops--)
        {
            yield return WaitFor(spider.entranceDelay);
            // The offset is added before the limit: a player at 600 with an offset of 80 gives
            // 680, which is cut to 620.
            var x = Math.Clamp(PlayerTarget.NextCenter().X + spiderOffsets.Next().Number, -SpiderReach, SpiderReach);
            spiderHead.Attack(x, spider.downSpeed, spider.upSpeed);
            // The next drop has to wait for this, because there is only the one head.
            yield return WaitUntil(() => spiderHead.state == DevilLevelSpiderHead.State.Idle);
        }

        animator.SetBool("StartSpider", false);
        StartRoutine(hesitate_cr(spider.hesitate));
    }

    private IEnumerator<Wait> dragon_cr()
    {
        var isLeft = Rand.Bool();
        animator!.SetBool("StartDragon", true);
        animator.SetBool("IsLeft", isLeft);
        // Head and animator get the same side. The clips then steer the head through DragonStop,
        // DragonReverse and ResetPosition while this routine waits for it to be idle.
        dragonHead.Attack(this, isLeft);
        yield return WaitUntil(() => dragonHead.state == DevilLevelDragonHead.State.Idle);
        animator.SetBool("StartDragon", false);
        yield return WaitForEndOf("Morph_End");
        StartRoutine(hesitate_cr(tuning.dragon.hesitate));
    }

    private IEnumerator<Wait> pitchfork_cr()
    {
        yield return pitchfork.Conjure();
        state = State.Idle;
    }

    private IEnumerator<Wait> demon_cr()
    {
        var direction = Rand.PosOrNeg();
        yield return WaitFor(3);
        // The end flag is looked at only between imps, so after it is set no more come, though the
        // routine may sleep out its last delay. The sides alternate from a random start.
        for (var isFirst = true; !endPH1; isFirst = false, direction = -direction)
        {
            PlayHere(isFirst ? "devil_small_flame_imp_first_spawn" : "devil_small_flame_imp_spawn");
            demonTemplate.Create(direction, tuning.demons, this);
            yield return WaitFor(tuning.demons.delay);
        }
    }

    private IEnumerator<Wait> on_phase_2_cr()
    {
        yield return WaitForState("Death_Start");
        // Told as the death begins, ahead of the hole, so listeners hear of it while the floor is
        // still closed.
        OnPhase1Death?.Invoke();
        yield return WaitForState("Death_Hole");
        // Or whoever slips behind the fire could shoot away the next phase.
        IsSolid = false;
        middleGround.Active = false;
        leftWall.SceneObject.Active = rightWall.SceneObject.Active = true;
        PlayLoopHere("devil_fire_wall");
        // Goes on after the walls have reached 200 and ends only with endFire. From 700 at a speed
        // of 100 they need 5 seconds.
        EveryStep(
            step => PlaceWalls(MathUtils.MoveTowards(rightWall.Position.X, FireStopsAt, tuning.firewall.firewallSpeed * step)),
            until: () => endFire);
    }

    private IEnumerator<Wait> remove_fire_cr()
    {
        // Set first, or the closing step would pull the walls inwards against the tween that takes
        // them out.
        endFire = true;
        yield return TweenValue(rightWall.Position.X, wallsStartAt, 1, EaseUtils.EaseType.linear, PlaceWalls);
        leftWall.SceneObject.Active = rightWall.SceneObject.Active = false;
        AudioManager.FadeSFXVolume("devil_fire_wall", 0, 1);
        // As long as the fade, so the loop is silent when it is stopped.
        yield return WaitFor(1);
        StopLoop("devil_fire_wall");
        IsThere = false;
    }

    private void PlaceWalls(float x)
    {
        // The left wall mirrors the right about 0, so the right wall's position alone tells how
        // far the fire has come.
        leftWall.SetPosition(x: -x);
        rightWall.SetPosition(x: x);
    }
}
