/*
 * Flies the airship round a figure of eight and runs her attacks as routines, each begun by a
 * Start method. FlyLoop runs from intro_cr on and moves her whenever moving is true; routines that
 * need her still clear it. state returns to Idle when an attack and its pause are over. A dash
 * goes through unravel_cr and summon_cr to the Big_Cloud clip, and SelectConstellation then starts
 * the sign or, through appear_cr, her own figure. spawn_moon_lady_cr hands the fight over to the
 * moon.
 */
using System.Numerics;
using States = Game.LevelProperties.FlyingBlimp.States;

namespace Game;

/// <summary>The airship: her loop, her two attacks, and the dash in which she unravels. The star signs are on the next page.</summary>
public sealed partial class FlyingBlimpLevelBlimpLady : LevelProperties.FlyingBlimp.Entity
{
    private const string PedalLoop = "level_flying_blimp_pedal_loop";

    // Her figure of eight
    private const float loopSize = 80;
    /// <summary>
    /// Added on each tick of intro_cr: a pathSpeed of 2 is reached in about ten ticks.
    /// </summary>
    private const float SpeedGainPerFrame = 0.2f;
    private const float MorphAngle = 15 * MathF.PI / 180;

    /// <summary>Each figure has its own place for the eight. She glides there, or she might land on somebody.</summary>
    private const float CatchUpSpeed = 700;

    // The dash and the way back
    private const float OffStage = -1280;
    /// <summary>
    /// Seconds from one to the next; the reciprocals give 5 puffs and 20 clouds a second.
    /// </summary>
    private const float PuffEvery = 0.2f, CloudEvery = 0.05f;
    private const float explosionRadius = 100;
    /// <summary>
    /// Added to startPos.X, so she takes the twins' sign that much further right.
    /// </summary>
    private const float TwinsStandBack = 100;

    public FlyingBlimpLevelTornado tornadoTemplate = null!;
    public FlyingBlimpLevelShootProjectile shootProjectileTemplate = null!;
    public Transform projectileRoot = null!;
    public Effect dashExplosionEffect = null!, cloudEffect = null!;
    public FlyingBlimpLevelConstellation constellationHandler = null!;
    public FlyingBlimpLevelMoonLady moonLady = null!;

    /// <summary>From this x on, the thread gathers into a figure again.</summary>
    public float transformationPoint;

    /// <summary>
    /// startPos stays where the scene put her; pivotPoint follows the figure she is in, and
    /// appear_cr sets it back.
    /// </summary>
    private Vector2 startPos, pivotPoint;
    /// <summary>
    /// angle is in radians and movementSpeed in radians per second; originalSpeed is what she
    /// returns to after a sign.
    /// </summary>
    private float angle, movementSpeed, originalSpeed;
    private bool moving, invert, transitionToSummon;
    private FlyingBlimpLevelTornado? tornado;

    public enum State { Intro, Idle, Dash, Tornado, Shoot, Taurus, Sagittarius, Gemini, Death }

    public enum constellationPossibility { Taurus = 1, Sagittarius, Gemini }

    public State state { get; private set; }

    public constellationPossibility constellation { get; private set; }

    /// <summary>The sewing card is up, and the sky dark behind it.</summary>
    public bool fading { get; private set; }

    private LevelProperties.FlyingBlimp.State tuning => properties.CurrentState;

    /// <summary>The pivot is the middle of the lower circle; at angle 0 the two meet.</summary>
    private Vector2 OnLoop =>
        pivotPoint + loopSize * new Vector2(-MathF.Sin(angle), invert ? 2 - MathF.Cos(angle) : MathF.Cos(angle));

    public override void LevelInit(LevelProperties.FlyingBlimp properties)
    {
        // tuning reads the inherited properties, so the base has to set them first.
        base.LevelInit(properties);
        originalSpeed = tuning.move.pathSpeed;
        StartRoutine(intro_cr());
    }

    public void StartTornado() => StartRoutine(tornado_cr());

    public void StartShoot() => StartRoutine(shoot_cr());

    public void StartTaurus() => StartRoutine(dash_cr(constellationPossibility.Taurus));

    public void StartSagittarius() => StartRoutine(dash_cr(constellationPossibility.Sagittarius));

    public void StartGemini() => StartRoutine(dash_cr(constellationPossibility.Gemini));

    public void SpawnMoonLady() => StartRoutine(spawn_moon_lady_cr());

    public void MoveTornado() => tornado?.Move();

    /// <summary>While the big cloud hides her, she becomes her sign, or herself again.</summary>
    public void SelectConstellation()
    {
        // A cloud may outlast her; after her death it must not start a new figure.
        if (state != State.Death)
            StartRoutine(transitionToSummon ? constellation_cr() : appear_cr());
        // Used up here, so that the cloud which ends a sign leads to appear_cr.
        transitionToSummon = false;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // OnLoop needs the pivot. At angle 0 it lies 80 above it, so she starts there and not on
        // startPos.
        pivotPoint = startPos = transform.Position2D;
        transform.Position2D = OnLoop;
    }

    protected override void OnBossDeath()
    {
        // Set even when the moon has replaced her; the clip and the sound are then left to the
        // moon.
        state = State.Death;
        if (!IsThere)
            return;
        HurtsOnTouch = TakesHits = false;
        PlayHere("level_flying_blimp_death");
        Succumb("Death");
    }

    private IEnumerator<Wait> intro_cr()
    {
        PlayHere("level_flying_blimp_intro");
        yield return WaitForEndOf("Intro_End");
        PlayLoopHere(PedalLoop);
        (moving, invert) = (true, Rand.Bool());
        // Not waited for: it runs beside the rest of this routine and the later attacks.
        EveryStep(FlyLoop);
        yield return EveryTick(BrimbleStatics.FPS, _ => movementSpeed += SpeedGainPerFrame, until: () => movementSpeed >= originalSpeed);
        yield return WaitFor(tuning.move.initalAttackDelayRange);
        state = State.Idle;
    }

    private void FlyLoop(float seconds)
    {
        // The angle stands still too, so she resumes the eight where she left it.
        if (!moving)
            return;
        angle += movementSpeed * seconds;
        // At angle 0 both circles give the pivot plus (0, 80), so changing circle makes no jump.
        // Taking off a full turn keeps the excess: 6.30 becomes about 0.017 on the other circle.
        if (angle > MathF.Tau)
            (angle, invert) = (angle - MathF.Tau, !invert);
        transform.MoveTowards(OnLoop, CatchUpSpeed * seconds);
    }

    private IEnumerator<Wait> tornado_cr()
    {
        var attack = tuning.tornado;
        (state, moving) = (State.Tornado, false);
        yield return WaitFor(0.2f);
        StopLoop(PedalLoop);
        PlayHere("level_flying_blimp_tornado");
        tornado = tornadoTemplate.CopyAt(projectileRoot.Position2D);
        tornado.Init(attack);
        yield return PlayThrough("Tornado_Start");
        yield return WaitFor(attack.loopDuration);
        animator!.SetTrigger("FinishTornado");
        yield return WaitForEndOf("Tornado_Finish");
        yield return StartRoutine(flyOn_cr(attack.hesitateAfterAttack));
    }

    private IEnumerator<Wait> shoot_cr()
    {
        var attack = tuning.shoot;
        // moving is left alone, so she shoots in flight.
        state = State.Shoot;
        yield return WaitFor(0.5f);
        PlayHere("level_flying_blimp_fire");
        yield return PlayThrough("Shoot_Start");
        shootProjectileTemplate.Create(projectileRoot.Position2D, tuning.shoot);
        yield return WaitFor(0.7f + attack.hesitateAfterAttackRange);
        state = State.Idle;
    }

    private IEnumerator<Wait> dash_cr(constellationPossibility sign)
    {
        var dash = tuning.dashSummon;
        (state, constellation, moving) = (State.Dash, sign, false);
        // A wait step only waits for its number; any other waits 0.1 and then runs a whole dash. A
        // wait of 2 followed by a dash step starts to unravel after 2.1 seconds.
        foreach (var step in PatternCursor.AtFirst(dash.patternString).Steps)
        {
            yield return WaitFor(step.IsWait ? step.Number : 0.1f);
            if (step.IsWait)
                continue;
            yield return StartRoutine(unravel_cr(dash));
            yield return StartRoutine(summon_cr(dash));
        }
    }

    /// <summary>She blows herself up, and goes off like a balloon that is let go.</summary>
    private IEnumerator<Wait> unravel_cr(LevelProperties.FlyingBlimp.DashSummon dash)
    {
        StopLoop(PedalLoop);
        PlayHere("level_flying_blimp_inhale");
        yield return PlayThrough("Dash_Start");
        yield return WaitFor(dash.hold);
        PlayHere("level_flying_blimp_exhale");
        animator!.SetBool("Deflate", true);
        yield return WaitFor(0.2f);

        // Raised before she leaves and lowered in summon_cr, so it spans her whole absence.
        fading = true;
        constellationHandler.Show(constellation);
        animator.SetTrigger("Move");
        var puffs = EveryTick(1 / PuffEvery, _ => dashExplosionEffect.Create(transform.Position));
        yield return MoveTo(transform.Position2D.Set(x: OffStage), dash.dashSpeed);
        puffs.Stop();
        yield return WaitFor(dash.reeentryDelay);
    }

    /// <summary>She comes back from behind the players, so only as a needle and thread.</summary>
    private IEnumerator<Wait> summon_cr(LevelProperties.FlyingBlimp.DashSummon dash)
    {
        animator!.SetTrigger("StartSummon");
        PlayLoopHere(PedalLoop);
        PlayHere("level_flying_blimp_lady_constellation_transform");
        var end = startPos + new Vector2(constellation == constellationPossibility.Gemini ? TwinsStandBack : 0, 0);
        // Done while she is off stage, where the change of height is not seen.
        transform.SetPosition(y: end.Y);
        yield return MoveTo(end.Set(x: transformationPoint), dash.summonSpeed);

        fading = false;
        constellationHandler.Hide();
        var clouds = EveryTick(1 / CloudEvery, _ =>
            cloudEffect.Create(new(transform.Position2D + Chance.PointInDisc() * explosionRadius, 0)));
        yield return MoveTo(end, dash.summonSpeed);
        clouds.Stop();

        // Hit hard enough on the way, she has no time for the sign.
        transitionToSummon = tuning.stateName != States.Generic;
        StopLoop(PedalLoop);
        animator.Play("Big_Cloud");
        animator.SetBool("Deflate", false);
    }

    private IEnumerator<Wait> appear_cr()
    {
        (moving, pivotPoint, angle) = (false, startPos, 0);
        // Not waited for: she glides to the top of the lower circle while Appear plays, with
        // moving false so that FlyLoop does not pull at her too.
        MoveTo(OnLoop, CatchUpSpeed);
        StopLoops();
        constellationHandler.Clear();
        PlayHere("level_flying_blimp_lady_constellation_transform_end");
        yield return PlayThrough("Appear");
        yield return StartRoutine(flyOn_cr(tuning.dashSummon.summonHesitate));
    }

    private IEnumerator<Wait> flyOn_cr(float hesitation)
    {
        moving = true;
        PlayLoopHere(PedalLoop);
        yield return WaitFor(hesitation);
        state = State.Idle;
    }

    /// <summary>The moon takes over in the middle of the eight.</summary>
    private IEnumerator<Wait> spawn_moon_lady_cr()
    {
        // The angle grows only in flight, so an attack that holds her still delays the moon. From
        // 3 radians at 2 a second the wait is about 1.6 seconds.
        yield return WaitUntil(() => angle <= MorphAngle);
        moonLady.StartIntro();
        IsThere = false;
        StopLoops();
        // Comes last, since it stops her attacks and this routine is one of her own.
        StopAllRoutines();
    }
}
