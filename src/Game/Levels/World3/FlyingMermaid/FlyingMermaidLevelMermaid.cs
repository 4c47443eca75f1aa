/*
 * Runs the mermaid from her rise out of the sea until she sinks and leaves the fight to the
 * gorgon. StartYell, StartSummon and StartFish each set the state and start a routine, which keeps
 * pace with the animator by waiting for named clips and sets Idle at its end; the caller has to
 * wait for that. Meanwhile EachFrame alone sets her X, and the attacks move her only up and down.
 * LevelInit must have run before the first fish attack, since it makes the pattern counters.
 * StartTransform lets a running attack finish and then takes her away.
 */
using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>The Figurehead in her best paint, up to the waist in the sea.</summary>
public sealed class FlyingMermaidLevelMermaid : LevelProperties.FlyingMermaid.Entity
{
    // Her place. She backs up against whoever gets behind her.
    public const float HomeX = 400, regularY = 140;
    private const float BackX = 570;
    private const float WalkTime = 4, HurryTime = 2;

    // Entrance
    private const float introRiseTime = 1.4f, startUnderwaterY = -620;

    // Dive: the ship in her hair stays afloat, and shows where she will come up.
    private const float tuckdownMoveTime = 0.4f, tuckdownWaitTime = 0.8f, tuckdownRiseTime = 0.5f, fishUnderwaterY = -400;

    // Exit
    private const float transformMoveTime = 0.6f, transformMoveX = 40;
    private const float eelSinkTime = 0.9f, eelUnderwaterY = -640;

    private const float HomerScatter = 15, PufferScatter = 0.15f;

    public FlyingMermaidLevelGorgon gorgon = null!;
    public Transform projectileRoot = null!, fishProjectileRoot = null!, fishLaunchRoot = null!, splashRoot = null!;
    public Effect yellEffect = null!, FishSpitEffectTemplate = null!, splash = null!;
    public FlyingMermaidLevelYellProjectile yellProjectileTemplate = null!;

    public FlyingMermaidLevelSeahorse seahorseTemplate = null!;
    public FlyingMermaidLevelTurtle turtleTemplate = null!;
    public FlyingMermaidLevelPufferfish[] pufferfishTemplates = [];
    public FlyingMermaidLevelPufferfish pinkPufferfishTemplate = null!;

    /// <summary>In the order of <see cref="FishPossibility"/>.</summary>
    public FlyingMermaidLevelFish[] fishTemplates = [];
    public BasicProjectile fishSpreadshotBulletTemplate = null!;
    public FlyingMermaidLevelFishSpinner fishSpinnerBulletTemplate = null!;
    public FlyingMermaidLevelHomingProjectile fishHomerBulletTemplate = null!;
    /// <summary>
    /// The kinds of fish she goes through. A kind that isn't listed doesn't come up.
    /// </summary>
    public FishPossibility[] fishPattern = [FishPossibility.Homer, FishPossibility.Spreadshot];

    private readonly SummonPossibility[] summonPattern = Enum.GetValues<SummonPossibility>();
    /// <summary>
    /// One counter for each FishPossibility, found by its number, so that each kind goes through
    /// its own patterns.
    /// </summary>
    private int[] fishPatternIndices = [];
    private int summonIndex, fishIndex;
    private FishPossibility fish;
    private bool introEnded, stopMoving, stopPufferfish;
    /// <summary>
    /// How far she has backed away, in seconds: 0 at HomeX, WalkTime at BackX.
    /// </summary>
    private float walkTime;

    public enum State { Intro, Idle, Yell, Summon, Fish, Transform }

    public enum SummonPossibility { Seahorse, Pufferfish, Turtle }

    /// <summary>
    /// The numbers matter: they index fishTemplates and fishPatternIndices and go to the animator
    /// as "Fish", so a new order here has to be followed there.
    /// </summary>
    public enum FishPossibility { Spreadshot, Spinner, Homer }

    public State state { get; private set; }

    /// <summary>
    /// True from the call of StartTransform. The state turns to Transform only later, once the
    /// animator has got there, and until then an attack may still be running.
    /// </summary>
    public bool transformationStarting { get; private set; }

    private LevelProperties.FlyingMermaid.State Tuning => properties.CurrentState;

    private static FlyingMermaidLevelSplashManager Sea => FlyingMermaidLevelSplashManager.Instance;

    public override void LevelInit(LevelProperties.FlyingMermaid properties)
    {
        base.LevelInit(properties);
        // Each kind starts at a random pattern. fish_cr adds one before use and wraps by the
        // length.
        fishPatternIndices = [.. Enum.GetValues<FishPossibility>().Select(kind => Chance.Int(0, HabitsOf(kind).Patterns.Length))];
    }

    public void IntroContinue() => animator!.SetTrigger("Continue");

    public void StartYell() => Attack(State.Yell, yell_cr());

    public void StartSummon() => Attack(State.Summon, summon_cr());

    public void StartFish() => Attack(State.Fish, fish_cr());

    public void StartTransform()
    {
        transformationStarting = true;
        StartRoutine(transform_cr());
    }

    public void OnIntroAnimComplete() => introEnded = true;

    public void Splash() => splash.Create(splashRoot.Position);

    public void OnFishSpitFx() => FishSpitEffectTemplate.Create(fishProjectileRoot.Position);

    public void LaunchFish() => fishTemplates[(int)fish].CopyAt(fishLaunchRoot.Position2D).Init(Tuning.fish);

    public void DisableColliders() => SetSolidWithChildren(false);

    /// <summary>What is left of her is only paint: the knockout is the gorgon's.</summary>
    public void SpawnGorgon()
    {
        Get<LevelBossDeathExploder>()!.Enabled = false;
        gorgon.StartIntro(transform.Position2D);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Shuffled once and then repeated in that order, so the same creature isn't summoned twice
        // running.
        summonPattern.Shuffle();
        fishPattern.Shuffle();
        StartRoutine(intro_cr());
    }

    protected override void EachFrame()
    {
        // The order to transform lets her move even before the intro has ended, because
        // transform_cr waits for her to get home.
        if (stopMoving || !(introEnded || transformationStarting))
            return;
        // One living player to the right of her middle is enough to send her back. When she is to
        // transform, nobody is, and she only goes home.
        var closeGap = !transformationStarting && PlayerManager.Living.Any(player => player.center.X > transform.Position.X);

        // Kept in seconds of her slow walk, so that she doesn't jump when she begins to hurry.
        var pace = transformationStarting ? WalkTime / HurryTime : 1;
        // The whole way takes 4 s, or 2 s at the double pace of the transformation. At a walkTime
        // of 1 she is a quarter of the way, at 442.5.
        walkTime = MathUtils.MoveTowards(walkTime, closeGap ? WalkTime : 0, pace * BrimbleTime.Delta);
        transform.SetPosition(x: float.Lerp(HomeX, BackX, walkTime / WalkTime));
    }

    protected override void OnBossDeath()
    {
        // Once the gorgon is there the death is hers, and if the gorgon is already gone it is the
        // head's.
        if (gorgon.IsThere || !gorgon.IsAlive)
            return;
        stopMoving = true;
        Succumb("Death");
    }

    private void Attack(State attack, IEnumerator<Wait> routine)
    {
        state = attack;
        StartRoutine(routine);
    }

    private Routine Sink(float from, float to, float seconds) => TweenPositionY(from, to, seconds, EaseType.linear);

    private IEnumerator<Wait> intro_cr()
    {
        transform.SetPosition(y: startUnderwaterY);
        yield return WaitFor(introRiseTime / 2);
        // Halfway through the rise of 0.7 s that starts on the next line, when she is at -240.
        DoAfter(0.35f, () => Sea.SpawnMegaSplashMedium(SceneObject, extraX: -50, y: -200));
        yield return Sink(startUnderwaterY, regularY, introRiseTime / 2);
        // Set by OnIntroAnimComplete. Without that call she would stay in Intro.
        yield return WaitUntil(() => introEnded);
        yield return WaitFor(1);
        state = State.Idle;
    }

    private IEnumerator<Wait> yell_cr()
    {
        var p = Tuning.yell;
        var steps = PatternCursor.AtFirst(p.patternString).Steps;
        animator!.SetTrigger("StartYell");
        animator.SetBool("Repeat", true);
        yield return WaitForEndOf("Yell_Start");

        var waitTime = p.anticipateInitialHold;
        // The number of yells in the whole pattern, without the waits: 2, a wait and 1 make 3. It
        // tells the last yell even if a wait comes after it.
        var left = steps.Sum(static step => step.IsWait ? 0 : step.Int);
        foreach (var step in steps)
        {
            if (step.IsWait)
            {
                // Replaces the hold before the next yell only. After each yell the hold goes back
                // to anticipateHold.
                waitTime = step.Number;
                continue;
            }
            for (var i = 0; i < step.Int; i++)
            {
                yield return WaitFor(waitTime);
                animator.SetTrigger("Continue");
                yield return WaitForEndOf("Yell_Anticipation_End");
                FireProjectiles(p);
                yield return WaitFor(p.mouthHold);
                animator.SetTrigger("Continue");
                waitTime = p.anticipateHold;
                // After the last yell Repeat has to be cleared at once, so that the animator goes
                // on to Yell_End; there is no way back to wait for.
                if (--left > 0)
                    yield return WaitForEndOf("Yell_Back");
            }
        }

        animator.SetBool("Repeat", false);
        yield return WaitForEndOf("Yell_End");
        yield return WaitFor(p.hesitateAfterAttack);
        state = State.Idle;
    }

    private void FireProjectiles(LevelProperties.FlyingMermaid.Yell p)
    {
        // Chosen once, so that the whole fan goes after the same player.
        var target = PlayerManager.GetNext();
        foreach (var (i, angle) in MathUtils.Fan(p.spreadAngle.min, p.spreadAngle.max, p.numBullets).Index())
            yellProjectileTemplate.CopyAt(projectileRoot.Position2D).Init(p.bulletSpeed, angle, target, variant: i);
        yellEffect.Create(projectileRoot.Position);
    }

    private IEnumerator<Wait> summon_cr()
    {
        var p = Tuning.summon;
        animator!.SetBool("Summon", true);
        yield return WaitForEndOf("Summon_Start");
        AudioManager.Play("level_mermaid_summon_loop_start");
        yield return WaitFor(p.holdBeforeCreature);

        PlayLoopHere("level_mermaid_summon_loop");
        // Raised before use, so the first summon is the second entry of the shuffled order. The
        // remainder wraps it round.
        switch (summonPattern[++summonIndex % summonPattern.Length])
        {
            case SummonPossibility.Seahorse:
                var target = new PlayerTarget();
                // It comes up below the player it was given, and keeps the same target for later.
                seahorseTemplate.CopyAt(new(target.Position.X, FlyingMermaidLevelSeaMonster.spawnY)).Init(Tuning.seahorse, target);
                break;
            case SummonPossibility.Pufferfish:
                AudioManager.Play("level_mermaid_gorgon_puffer_fish_bubble_up");
                // Runs on by itself: the fish can keep coming after this summon is over and she
                // has begun another attack.
                StartRoutine(summonPufferFish_cr());
                break;
            case SummonPossibility.Turtle:
                var x = Level.Current!.Left + Tuning.turtle.appearPosition.RandomFloat();
                turtleTemplate.CopyAt(new(x, FlyingMermaidLevelSeaMonster.spawnY)).Init(Tuning.turtle);
                break;
        }
        yield return WaitFor(p.holdAfterCreature);

        StopLoop("level_mermaid_summon_loop");
        AudioManager.Play("level_mermaid_summon_loop_end");
        animator.SetBool("Summon", false);
        yield return WaitForEndOf("Summon_End");
        yield return WaitFor(p.hesitateAfterAttack);
        state = State.Idle;
    }

    private IEnumerator<Wait> summonPufferFish_cr()
    {
        var p = Tuning.pufferfish;
        var groups = PatternCursor.AtRandom(p.spawnString);
        var untilPink = p.pinkPufferSpawnRange.RandomInt();
        // Here t adds up the waits already spent, and is tested before the next one. The first
        // group comes at once unless the pattern opens with a wait: with a delay of 1 and a
        // duration of 3, groups come at 0, 1, 2 and 3.
        for (float t = 0, waitTime = 0; t < p.spawnDuration && !stopPufferfish; t += waitTime, waitTime = p.delay)
        {
            // Waits written in the pattern take the place of the usual delay, for this group only.
            waitTime = groups.TakeWaits() ?? waitTime;
            yield return WaitFor(waitTime);
            foreach (var place in groups.Next().Group)
            {
                // The count runs on across groups. A draw of 3 gives two plain fish and then a
                // pink one. The draw has to be at least 1, since it is lowered before the test.
                var template = --untilPink == 0 ? pinkPufferfishTemplate : pufferfishTemplates.GetRandom();
                if (untilPink == 0)
                    untilPink = p.pinkPufferSpawnRange.RandomInt();
                var start = new Vector2(Level.Current!.Left + place.Number, FlyingMermaidLevelPufferfish.spawnY);
                // Up to 0.15 s apart, so that a group doesn't rise as a straight row.
                DoAfter(Chance.Float(0, PufferScatter), () => template.CopyAt(start).Init(p));
            }
        }
    }

    private IEnumerator<Wait> fish_cr()
    {
        animator!.SetTrigger("StartFish");
        yield return WaitForEndOf("Tuckdown_Start");
        Sea.SpawnMegaSplashLarge(SceneObject);
        yield return Sink(regularY, fishUnderwaterY, tuckdownMoveTime);
        yield return WaitFor(tuckdownWaitTime);

        // Chosen while she is down, and kept in the field because doFishAttack and LaunchFish read
        // it later.
        fish = fishPattern[++fishIndex % fishPattern.Length];
        animator.SetInt("Fish", (int)fish);
        animator.SetTrigger("Continue");
        yield return WaitForEndOf("Tuckdown_Loop");
        Sea.SpawnMegaSplashLarge(SceneObject, extraX: 50, y: 0);
        yield return Sink(fishUnderwaterY, regularY, tuckdownRiseTime);

        animator.SetBool("Repeat", true);
        var (patterns, attackDelay) = HabitsOf(fish);
        // Each kind has its own counter, so a change of fish doesn't skip any of the other's
        // patterns.
        var steps = new PatternCursor(patterns[++fishPatternIndices[(int)fish] % patterns.Length]).Steps;
        var waitTime = Tuning.fish.delayBeforeFirstAttack;
        foreach (var (i, step) in steps.Index())
        {
            if (step.IsWait)
            {
                // Holds for the next attack only. After that the kind's own delay is back.
                waitTime = step.Number;
                continue;
            }
            yield return WaitFor(waitTime);
            animator.SetTrigger("Continue");
            yield return WaitForEndOf("Fish_Attack_Start");
            doFishAttack(step);
            // Told by the place in the pattern. After the last step there is no repeat to wait
            // for, as Repeat is cleared next.
            if (i < steps.Count - 1)
                yield return WaitForEndOf("Fish_Attack_Repeat");
            waitTime = attackDelay;
        }

        animator.SetBool("Repeat", false);
        yield return WaitForEndOf("Fish_Attack");
        yield return WaitFor(Tuning.fish.delayBeforeFly);
        animator.SetTrigger("Continue");
        yield return WaitForEndOf("Fish_Launch");
        yield return WaitFor(Tuning.fish.hesitateAfterAttack);
        state = State.Idle;
    }

    /// <summary>
    /// Reads the tuning of the current state at each call. The last arm serves Homer, and any kind
    /// that has no arm of its own.
    /// </summary>
    private (string[] Patterns, float AttackDelay) HabitsOf(FishPossibility kind) => kind switch
    {
        FishPossibility.Spreadshot => (Tuning.spreadshotFish.shootString, Tuning.spreadshotFish.attackDelay),
        FishPossibility.Spinner => (Tuning.spinnerFish.shootString, Tuning.spinnerFish.attackDelay),
        _ => (Tuning.homerFish.shootString, Tuning.homerFish.attackDelay),
    };

    private void doFishAttack(PatternStep step)
    {
        PlayHere("level_mermaid_fish_attack");
        var mouth = fishProjectileRoot.Position2D;
        if (fish == FishPossibility.Spreadshot)
        {
            // Groups are numbered from 1 in the pattern, so a step of 1 takes the first entry.
            var fan = new PatternCursor(Tuning.spreadshotFish.spreadVariableGroups[step.Int - 1]);
            // The setting without a letter holds the two ends of the fan. N gives the number of
            // shots and S their speed.
            var range = fan.Steps.First(static setting => setting.Letter == '\0').Group;
            foreach (var (i, angle) in MathUtils.Fan(range[0].Number, range[1].Number, (int)fan.NumberOf('N')).Index())
                fishSpreadshotBulletTemplate.Create(mouth, angle, fan.NumberOf('S')).animator!.SetInt("Variant", i % 2);
            return;
        }

        // No fish spits backwards.
        var target = new PlayerTarget();
        var scatter = fish == FishPossibility.Homer ? Chance.Float(-HomerScatter, HomerScatter) : 0;
        // A player to the right of the mouth draws a shot at 90 degrees, straight up and without
        // scatter. Otherwise a homing shot is up to 15 degrees off and a spinner is aimed exactly.
        var aim = target.Position.X > mouth.X ? 90 : mouth.AngleTo(target.Position) + scatter;
        if (fish == FishPossibility.Homer)
            fishHomerBulletTemplate.Create(mouth, aim, target.Player, Tuning.homerFish);
        else
            fishSpinnerBulletTemplate.CopyAt(mouth).Init(MathUtils.AngleToDirection(aim), Tuning.spinnerFish);
    }

    /// <summary>She finishes what she is at: her puppet takes the order only when it is idle.</summary>
    private IEnumerator<Wait> transform_cr()
    {
        // EachFrame brings her home at double pace. The comparison with 0 is exact because
        // MoveTowards ends on its target.
        yield return WaitUntil(() => walkTime == 0);
        // Must be set before the tween, or EachFrame would put her back at HomeX in every frame.
        stopMoving = true;
        yield return TweenPositionX(HomeX, HomeX - transformMoveX, transformMoveTime, EaseType.linear);
        animator!.SetTrigger("Transform");
        // If she is idle the change comes right away, and the puffer fish stop now. In the middle
        // of an attack they go on until the animator reaches Transform.
        stopPufferfish = state == State.Idle;
        yield return WaitForState("Transform");

        (state, stopPufferfish) = (State.Transform, true);
        AudioManager.Play("level_mermaid_transform");
        ((FlyingMermaidLevel)Level.Current!).GorgonTransformStarted = true;
        yield return WaitForEndOf("Transform");
        // X has been left where the tween put it, and only now, with the clip over, does she go
        // down to be removed.
        yield return Sink(regularY, eelUnderwaterY, eelSinkTime);
        SceneObject.Destroy();
    }
}
