/*
 * Plays the magpie through two lives, in the letter box and then on the stretcher. The level gives
 * orders through the Start methods, each of which replaces the running pattern by way of Begin,
 * and a pattern reports that it is finished by setting the state to Idle or Revived, which is what
 * the level waits for. Movement runs in routines of its own beside the patterns, and they steer it
 * through floating and state. BirdFall, OnDeathExploded and OnDeathComplete take him from the box
 * to the chick's entrance and out of sight, and OnBossRevival brings him back.
 */
using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>The postmaster himself: first in his letter box, later on the stretcher.</summary>
public sealed class FlyingBirdLevelBird : LevelProperties.FlyingBird.Entity
{
    /// <summary>From the last straw until the box bursts.</summary>
    internal const float Throes = 2;

    private const string Moulting = "level_flyingbird_feathers_loop", Panting = "level_flyingbird_feathers_hesitate";
    private const int FeathersInStock = 150;

    // The box sinks or rises to here before it bursts, so that the chick comes out in plain sight.
    private const float BurstY = 50;

    // The stretcher
    private const float WingsX = 250, BelowGround = 150, AboveGround = 250;
    private const float LeftmostX = -240, RightmostX = 290;

    public BasicProjectile featherTemplate = null!, laserTemplate = null!;
    public FlyingBirdLevelBirdEgg eggTemplate = null!;
    public FlyingBirdLevelGarbage bootTemplate = null!, bootPinkTemplate = null!, fishTemplate = null!, appleTemplate = null!;
    public Transform eggRoot = null!, garbageRoot = null!, heartRoot = null!, deathEffectsRoot = null!;
    public Transform[] laserRoots = [];
    public Effect laserEffect = null!, deathEffectFront = null!, deathEffectBack = null!;
    public SceneObject houseCollider = null!;
    public FlyingBirdLevelSmallBird smallBird = null!;
    public FlyingBirdLevelHeart heart = null!;
    public FlyingBirdLevelNurses nurses = null!;

    private Routine? patternRoutine;
    /// <summary>
    /// Kept between attacks, so each round of garbage goes on in the list where the last one
    /// stopped. The revival sets it to the start.
    /// </summary>
    private PatternCursor garbageTypes = new();
    /// <summary>
    /// True until the first ring of the fight has been fired, and not set again for later feather
    /// attacks.
    /// </summary>
    private bool feathersFirstTime = true;

    /// <summary>
    /// The order counts: OnBossDeath takes whatever stands before Reviving as the time in the box.
    /// A new state must go on the proper side of it.
    /// </summary>
    public enum State
    {
        Init, Idle, Feathers, Eggs, Dying, Dead, Whistle, Lasers, LasersEnding, Reviving, Revived, Garbage, Heart, HeartTrans,
    }

    public State state { get; private set; }

    /// <summary>
    /// While false, float_cr holds him at his height without losing its place on the way.
    /// </summary>
    public bool floating { get; private set; }

    public override void LevelInit(LevelProperties.FlyingBird properties)
    {
        base.LevelInit(properties);
        Pool.Prepare(featherTemplate.SceneObject, FeathersInStock);
        // It starts with floating still false, so he hangs still until the intro sets it.
        StartRoutine(float_cr());
    }

    public void IntroContinue() => Begin(intro_cr());

    public void StartWhistle() => Begin(whistle_cr());

    public void StartFeathers() => Begin(feathers_cr(tuning.feathers));

    public void StartEggs() => Begin(eggs_cr(tuning.eggs));

    public void StartLasers() => Begin(lasers_cr(tuning.lasers));

    public void StartGarbageOne() => Begin(garbage_cr(tuning.garbage));

    public void StartHeartAttack() => Begin(heart_cr());

    /// <summary>
    /// A negative speed at angle 0 sends the egg to the left, where it breaks.
    /// </summary>
    public void FireEgg() => eggTemplate.Create(eggRoot.Position2D, 0, -tuning.eggs.speed);

    public void FireLasers()
    {
        PlayHere("level_flyingbird_bird_laser_fire");
        // One flash at the first root serves all the beams, so laserRoots must hold at least one.
        laserEffect.Create(laserRoots[0].Position);
        foreach (var root in laserRoots)
            laserTemplate.Create(root.Position2D, -root.Angle, -tuning.lasers.speed);
    }

    public void BirdFall()
    {
        (state, floating, TakesHits) = (State.Dying, false, false);
        // Must come before the tween below, which would be stopped with the rest. It also ends
        // float_cr, which would otherwise pull at the same height.
        StopAllRoutines();
        StopLoops();
        Get<LevelBossDeathExploder>()!.StartExplosion();
        animator!.Play("Death");
        deathEffectFront.Create(deathEffectsRoot.Position);
        TweenPositionY(transform.Position.Y, BurstY, Throes, EaseType.easeInOutSine);
    }

    public void OnDeathExploded()
    {
        Get<LevelBossDeathExploder>()!.StopExplosions();
        houseCollider.Active = HurtsOnTouch = false;
        deathEffectFront.Create(deathEffectsRoot.Position);
        deathEffectBack.Create(deathEffectsRoot.Position);
        // The chick starts from where the box has come to rest, which is why the fall ends at
        // BurstY.
        smallBird.StartPattern(transform.Position2D);
    }

    /// <summary>
    /// Only switched off, not destroyed, since the revival uses the same object again.
    /// </summary>
    public void OnDeathComplete() => SceneObject.Active = false;

    public void OnBossRevival()
    {
        // A mighty blow may bring him here straight from his box.
        StopAllRoutines();
        houseCollider.Active = false;

        state = State.Reviving;
        // He waits outside the right edge and below the ground, and revival_cr flies him in from
        // there.
        transform.Position2D = new(Level.Current!.Right + WingsX, Level.Current.Ground - BelowGround);
        SceneObject.Active = nurses.SceneObject.Active = HurtsOnTouch = TakesHits = true;
        nurses.HurtsOnTouch = false;
        animator!.Play("Revived");
        garbageTypes = FlyingBirdLevel.InTurn(tuning.garbage.garbageTypeString);
        heart.InitHeart();
        Begin(revival_cr());
    }

    public void OpenHeart()
    {
        (state, TakesHits) = (State.Heart, false);
        // The state set above halts the stretcher, and hits on him count for nothing until
        // heart_cr allows them again.
        heart.StartHeartAttack(heartRoot.Position2D);
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (state is not (State.Dying or State.Dead))
            base.OnDamageTaken(info);
    }

    /// <summary>
    /// Before the revival the death only stops his routines, and the fall goes on as it was. On the
    /// stretcher it is his own, and takes the nurses with him.
    /// </summary>
    protected override void OnBossDeath()
    {
        // On Easy the last blow is the chick's, and may fall while he still does.
        if (state < State.Reviving)
        {
            StopAllRoutines();
            return;
        }
        (state, HurtsOnTouch, TakesHits) = (State.Dead, false, false);
        nurses.Die();
        animator!.Play("Stretcher_Death");
        Succumb();
        PlayLoopHere("level_flyingbird_stretcher_death");
    }

    /// <summary>He drops whatever he was at.</summary>
    private void Begin(IEnumerator<Wait> pattern)
    {
        patternRoutine?.StopNested();
        // A pattern cut short never reaches its own StopLoop, and the feathers would go on
        // rustling into the next one.
        StopLoops();
        patternRoutine = StartRoutine(pattern);
    }

    private IEnumerator<Wait> float_cr()
    {
        for (var goUp = Rand.Bool(); ; goUp = !goUp)
        {
            // Each leg starts from where he is and takes the same time whatever its length, so he
            // can be caught up at any height without a jump.
            var (start, end) = (transform.Position.Y, goUp ? tuning.floating.top : tuning.floating.bottom);
            yield return StartRoutine(glide_cr(start, end, tuning.floating.time, () => floating, y => transform.SetPosition(y: y)));
        }
    }

    /// <summary>A way that he can rest on, and take up again.</summary>
    private static IEnumerator<Wait> glide_cr(float start, float end, float time, Func<bool> moves, Action<float> place)
    {
        // At rest the clock stands still, but the place is still set each frame, so he is held
        // there. The loop ends short of the full time, and the last call puts him exactly on the
        // end.
        for (var t = 0f; t < time; t += moves() ? BrimbleTime.Delta : 0f)
        {
            place(Ease(EaseType.easeInOutSine, start, end, t / time));
            yield return Wait.Frame;
        }
        place(end);
    }

    private IEnumerator<Wait> intro_cr()
    {
        yield return PlayThrough("Intro");
        floating = true;
        yield return WaitFor(tuning.floating.attackInitialDelayRange);
        // He floats during the initial delay, but only this lets the first attack in.
        state = State.Idle;
    }

    private IEnumerator<Wait> whistle_cr()
    {
        (state, floating) = (State.Whistle, false);
        PlayHere("level_flying_bird_whistle");
        yield return PlayThrough("Whistle");
        (state, floating) = (State.Idle, true);
    }

    private IEnumerator<Wait> feathers_cr(LevelProperties.FlyingBird.Feathers feathers)
    {
        (state, floating) = (State.Feathers, false);
        PlayHere("level_flyingbird_feathers_start");
        yield return PlayThrough("Feathers_Start");
        PlayLoopHere(Moulting);
        // A step of the pattern is either a pause or a number of rings. A step of 3 with an offset
        // of 10 fires rings shifted by 0, 10 and 20, and the next step begins at 0 again.
        foreach (var step in PatternCursor.AtFirst(feathers.pattern).Steps)
            if (step.IsWait)
                yield return WaitFor(step.Number);
            else
                for (var ring = 0; ring < step.Int; ring++)
                {
                    foreach (var angle in MathUtils.Ring(feathers.count, ring * feathers.offset))
                        featherTemplate.Create(transform.Position2D, angle, feathers.speed);
                    yield return WaitFor(feathersFirstTime ? feathers.initalShotDelay : feathers.shotDelay);
                    feathersFirstTime = false;
                }
        StopLoop(Moulting);

        // He floats again while he pants, but the state stays Feathers, so no new attack starts
        // before he has recovered.
        floating = true;
        animator!.Play("Feathers_End");
        PlayLoopHere(Panting);
        yield return WaitFor(feathers.hesitate);
        StopLoop(Panting);
        yield return PlayThrough("Feathers_Hesitate_End");
        state = State.Idle;
    }

    private IEnumerator<Wait> eggs_cr(LevelProperties.FlyingBird.Eggs eggs)
    {
        (state, floating) = (State.Eggs, true);
        foreach (var step in PatternCursor.AtFirst(eggs.pattern).Steps)
            if (step.IsWait)
                yield return WaitFor(step.Number);
            else
                for (var i = 0; i < step.Int; i++)
                {
                    // The delay comes before each egg, the first included.
                    yield return WaitFor(eggs.shotDelay);
                    animator!.Play("Spit");
                }
        // The loop goes on as soon as the last spit has begun, so its end is awaited here before
        // the hesitation counts.
        yield return WaitForEndOf("Spit");
        yield return WaitFor(eggs.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> lasers_cr(LevelProperties.FlyingBird.Lasers lasers)
    {
        (state, floating) = (State.Lasers, false);
        yield return PlayThrough("Lasers");
        (state, floating) = (State.LasersEnding, true);
        yield return WaitFor(lasers.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> revival_cr()
    {
        var middle = new Vector2(0, Level.Current!.Ground + AboveGround);
        yield return TweenPosition(transform.Position2D, middle, tuning.floating.time, EaseType.easeInOutSine);
        // Started only once he is in the middle, so that two movements never fight over his place.
        // Revived comes last, because it lets both the level and the attacks go on.
        StartRoutine(stretcherMove_cr(tuning.bigBird.speedXTime));
        nurses.InitNurse(tuning.nurses);
        state = State.Revived;
    }

    private IEnumerator<Wait> stretcherMove_cr(float time)
    {
        for (var movingRight = Rand.Bool(); ; movingRight = !movingRight)
        {
            var (start, end) = (transform.Position.X, movingRight ? RightmostX : LeftmostX);
            // He stands still only in Heart, and keeps moving while he throws garbage. The first
            // leg starts from the middle and covers about half the usual way in the same time, so
            // it is slower.
            yield return StartRoutine(glide_cr(start, end, time, () => state != State.Heart, x => transform.SetPosition(x: x)));
        }
    }

    private IEnumerator<Wait> garbage_cr(LevelProperties.FlyingBird.Garbage garbage)
    {
        state = State.Garbage;
        animator!.SetBool("OnGarbage", true);
        PlayHere("level_flyingbird_stretcher_garbage_start");
        yield return PlayThrough("Garbage_Start");
        var count = PatternCursor.AtRandom(garbage.shotCount).Next().Int;
        FlyingBirdLevelGarbage? piece = null;
        for (var i = 0; i < count; i++)
        {
            if (i > 0)
                yield return WaitFor(garbage.shotDelay);
            // An unknown letter repeats the piece before it. If it is the first, he goes through
            // the motions and throws nothing.
            piece = NextGarbage() ?? piece;
            yield return PlayThrough("Garbage");
            PlayHere("level_flyingbird_stretcher_garbage");
            // Each piece is faster than the last: with a speedX of 300 and an increase of 50 they
            // leave at 300, 350 and 400.
            piece?.CopyAt(garbageRoot.Position2D).Throw(garbage, garbage.speedX + i * garbage.speedXIncreaser);
        }
        animator.SetBool("OnGarbage", false);
        yield return WaitFor(garbage.hesitate);
        state = State.Revived;
    }

    private FlyingBirdLevelGarbage? NextGarbage()
    {
        var piece = garbageTypes.Next().Letter switch
        {
            'P' => bootPinkTemplate, 'B' => bootTemplate, 'F' => fishTemplate, 'A' => appleTemplate, _ => null,
        };
        if (piece is null)
            Log.Error("Invalid garbage type string.");
        return piece;
    }

    private IEnumerator<Wait> heart_cr()
    {
        state = State.HeartTrans;
        PlayHere("level_flyingbird_stretcher_regurgitate_start");
        yield return PlayThrough("Regurgitate_Start");
        OpenHeart();
        // The heart switches itself off when it is back in his breast, and that is the signal.
        yield return WaitUntil(() => !heart.SceneObject.Active);
        TakesHits = true;
        PlayHere("level_flyingbird_stretcher_regurgitate_end");
        yield return PlayThrough("Regurgitate_End");
        // Leaving Heart sets the stretcher moving again, so he stays put until his mouth is shut
        // and drifts on during the hesitation.
        state = State.HeartTrans;
        yield return WaitFor(tuning.heart.hesitate);
        state = State.Revived;
    }
}
