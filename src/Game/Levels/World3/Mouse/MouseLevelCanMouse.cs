/*
 * Runs the tin from the intro until it blows up. The level starts an attack only while state is
 * Idle; the attack's routine plays the clips and puts state back to Idle after its last pause.
 * Shooting attacks run alongside move_cr, which shunts the tin, while a dash first waits for it to
 * stop. The internal methods fire the shots and take the steps that belong to moments within the
 * clips. Explode lets the attack finish, brings the tin to X 0 and plays the blast, after which
 * SpawnBrokenCan passes the fight to the cart.
 */
using static Game.EaseUtils;
using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>The tin shunts to and fro at its end of the case while he shoots from it, and now and then charges to the other end.</summary>
public sealed class MouseLevelCanMouse : MouseLevelVehicle
{
    public const float MOVE_START_X = 500;
    private const float DASH_END_X = 450, FLIP_OFFSET = 40;
    private const int MOUSE_LAYER = 0, CAN_LAYER = 1;
    private const float SpringHeight = 200, CatapultDownY = -280, CandleLife = 100;

    public Transform cherryBombRoot = null!, catapult = null!, catapultRoot = null!, romanCandleRoot = null!;
    public MouseLevelCherryBombProjectile cherryBombTemplate = null!;
    public MouseLevelCanCatapultProjectile catapultProjectileTemplate = null!;
    public MouseLevelRomanCandleProjectile romanCandleTemplate = null!;
    public MouseLevelSpring[] springs = [];
    public MouseLevelBrokenCanMouse brokenCan = null!;
    public MouseLevelSawBladeManager sawBlades = null!;
    public MouseLevelCatPeeking catPeeking = null!;

    /// <summary>
    /// moving is true for as long as move_cr runs, which keeps a second one from starting.
    /// exitAfterMoveBack asks it to stop at the outer end, and dash is the signal from
    /// StartDashMove that dash_cr waits for.
    /// </summary>
    private bool moving, peeking, exitAfterMoveBack, dash;
    /// <summary>
    /// Null while the tin shunts as usual; a value makes the next leg the last one and gives its
    /// end.
    /// </summary>
    private float? overrideMoveX;
    /// <summary>
    /// Set by Explode, and called without a null check by OnExplodedAnim and SpawnBrokenCan, so
    /// Explode has to come first.
    /// </summary>
    private Action? onStartPlatform, onTransitionComplete;

    public enum State { Intro, Idle, Dash, CherryBomb, Catapult, RomanCandle }

    public State state { get; private set; }

    public void StartDash()
    {
        state = State.Dash;
        StartRoutine(dash_cr(properties.CurrentState.canDash));
    }

    public void StartCherryBomb() => ShootOnTheMove(State.CherryBomb, cherryBomb_cr(properties.CurrentState.canCherryBomb));

    public void StartCatapult() => ShootOnTheMove(State.Catapult, catapult_cr(properties.CurrentState.canCatapult));

    public void StartRomanCandle() => ShootOnTheMove(State.RomanCandle, romanCandle_cr(properties.CurrentState.canRomanCandle));

    /// <summary>After the attack that is under way.</summary>
    public void Explode(Action onStartPlatform, Action onTransitionComplete)
    {
        (this.onStartPlatform, this.onTransitionComplete) = (onStartPlatform, onTransitionComplete);
        StartRoutine(explode_cr());
    }

    internal void StartDashMove()
    {
        dash = true;
        animator!.SetTrigger("CanContinue");
        PlayHere("level_mouse_can_dash_start");
    }

    internal void DashFlipX()
    {
        transform.SetScale(x: -Side);
        transform.AddPosition(-Side * FLIP_OFFSET);
    }

    internal void FireCatapult()
    {
        var volley = properties.CurrentState.canCatapult;
        // Each letter is one shot. Lower case matters, since the projectile compares with
        // lower-case letters.
        var letters = volley.patterns.GetRandom().ToLowerInvariant();
        var first = Side > 0 ? 165 : -45;
        // A volley from the right fans out from 165 degrees: with three letters and a spread of 60
        // it lies between 165 and 225. A single letter has no spread to share and takes
        // angleOffset instead. An empty pattern fires nothing, because Zip stops at the shorter
        // list.
        var angles = letters.Length < 2 ? [first + volley.angleOffset] : MathUtils.Fan(first, first + volley.spreadAngle, letters.Length);
        foreach (var (angle, letter) in angles.Zip(letters))
            catapultProjectileTemplate.CreateFromTemplate(catapultRoot.Position2D, angle, volley.projectileSpeed, letter);
    }

    internal void FireRomanCandle()
    {
        var candle = properties.CurrentState.canRomanCandle;
        // The target is asked for with each shot, so the candles of one attack need not all follow
        // the same player.
        romanCandleTemplate.Create(
            romanCandleRoot.Position2D, Side > 0 ? 180 : 0, candle.speed, candle.speed, candle.rotationSpeed, CandleLife,
            candle.timeBeforeHoming, PlayerManager.GetNext());
    }

    internal void OnExplodedAnim()
    {
        onStartPlatform!();
        // The five bursts lie on a flattened ring above the tin: the first, at 90 degrees, gets
        // the offset (0, 70) + (0, 120) = (0, 190).
        foreach (var angle in MathUtils.Ring(5, first: 90))
            Burst(MathUtils.AngleToDirection(angle) * new Vector2(110, 70) + new Vector2(0, 120));
        // When the cat's phase has already begun, the cart arrives beaten, so neither the blades
        // nor the second kind of peeking may start.
        if (brokenCan.state == MouseLevelBrokenCanMouse.State.Dying)
            return;
        sawBlades.Begin(properties);
        catPeeking.IsPhase2 = true;
    }

    internal void SpawnBrokenCan()
    {
        // The cart copies position and scale from this transform, so it must be called before the
        // tin is destroyed. The callback then lets the level start its next attacks.
        brokenCan.StartPattern(transform);
        onTransitionComplete!();
        SceneObject.Destroy();
    }

    protected override void OnLevelIntro() => StartRoutine(levelStart_cr());

    protected override void OnBossDeath()
    {
        animator!.Play("Beaten", MOUSE_LAYER);
        animator.Play("IdleDown", CAN_LAYER);
        Succumb();
    }

    protected override void EachFrame()
    {
        // Waits for the health to fall below the first threshold; the flag then keeps StartPeeking
        // from being called with every frame.
        if (peeking || properties is null || properties.HealthShare >= MouseLevelCatPeeking.Peek1Threshold)
            return;
        peeking = true;
        catPeeking.StartPeeking();
    }

    private void ShootOnTheMove(State attack, IEnumerator<Wait> routine)
    {
        state = attack;
        // A trigger that an earlier attack set but the animator did not use would make this
        // attack's clips skip ahead.
        animator!.ResetTrigger("Continue");
        animator.ResetTrigger("Shoot");
        StartRoutine(routine);
        StartRoutine(timedAudioMouseSnarky_cr());
        // The shunting carries on from one shooting attack to the next, so it is started only when
        // the tin stands still.
        if (!moving)
            StartRoutine(move_cr());
    }

    private IEnumerator<Wait> levelStart_cr()
    {
        yield return PlayThrough("Intro", MOUSE_LAYER);
        animator!.Play("Intro_Down", CAN_LAYER);
        // Until now state was Intro, which holds back the level's first attack.
        state = State.Idle;
    }

    private IEnumerator<Wait> move_cr()
    {
        animator!.Play("Move", CAN_LAYER);
        moving = true;
        for (var back = false; moving; back = !back)
        {
            // Both are read once per leg: a new phase's tuning or an order to stop takes effect
            // when the present leg and its pause are over.
            var (move, lastStop) = (properties.CurrentState.canMove, overrideMoveX);
            // Legs alternate between a random point further in and the outer end. On the right, a
            // draw of 200 gives X 300, then 500, then a new draw.
            yield return Drive(lastStop ?? Side * (MOVE_START_X - (back ? 0 : move.maxXPositionRange.RandomFloat())), move.speed);
            yield return WaitFor(move.stopTime);
            // The dash's request counts only after a leg back, so the tin sets off from its outer
            // end. An override ends the loop after whichever leg used it.
            moving = lastStop is null && !(back && exitAfterMoveBack);
        }
        exitAfterMoveBack = false;
        animator.Play("IdleDown", CAN_LAYER);
    }

    private IEnumerator<Wait> dash_cr(CanDash charge)
    {
        animator!.Play("Throw", MOUSE_LAYER);
        for (var i = 0; i < springs.Length; i++)
        {
            // Every spring has its own pair of ranges, so both velocity lists need at least as
            // many entries as there are springs.
            var velocity = new Vector2(Side * charge.springVelocityX[i].RandomFloat(), charge.springVelocityY[i].RandomFloat());
            springs[i].LaunchSpring(transform.Position2D + new Vector2(0, SpringHeight), velocity, charge.springGravity);
            PlayHere("level_mouse_can_springboard_shoot");
            StartRoutine(timedAudioMouseSnarky_cr());
        }
        // Raised only if move_cr is running to clear it; left over from a standing tin, it would
        // cut the next shunt short.
        exitAfterMoveBack = moving;
        yield return WaitUntil(() => !moving);

        animator.Play("Dash", CAN_LAYER);
        PlayLoopHere("level_mouse_can_dash_loop");
        // Still true from an earlier dash; without this the tin would slide off before the clip
        // calls for it.
        dash = false;
        yield return WaitUntil(() => dash);
        // Crosses to the other side: with Side at 1 the tin ends at X -450.
        yield return StartRoutine(tween_cr(-Side * DASH_END_X, EaseType.easeInSine, charge.time));

        animator.SetTrigger("CanContinue");
        StopLoop("level_mouse_can_dash_loop");
        PlayHere("level_mouse_can_dash_stop");
        yield return WaitForEndOf("Dash_End", CAN_LAYER);
        yield return WaitFor(charge.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> cherryBomb_cr(CanCherryBomb cannon)
    {
        var pattern = KeyValue.ListFromString(cannon.patterns.GetRandom());
        yield return PlayThrough("Cannon_Start", MOUSE_LAYER);
        foreach (var (key, value) in pattern)
        {
            // A pair with the key P fires that many bombs, with the delay before each one: P with
            // 3 takes three delays. Another key makes the value a pause in seconds.
            if (key != "P")
                yield return WaitFor(value);
            for (var i = 0; key == "P" && i < value; i++)
            {
                yield return WaitFor(cannon.delay);
                FireCherryBomb(cannon);
            }
            // Gives up a frame after each pair, even one that neither waited nor fired.
            yield return Wait.Frame;
        }
        animator!.SetTrigger("Continue");
        yield return WaitForState("Idle_Down", MOUSE_LAYER);
        yield return WaitFor(cannon.hesitate);
        state = State.Idle;
    }

    private void FireCherryBomb(CanCherryBomb cannon)
    {
        animator!.SetTrigger("Shoot");
        var velocity = new Vector2(Side * cannon.xVelocity.RandomFloat(), cannon.yVelocity.RandomFloat());
        cherryBombTemplate.Create(cherryBombRoot.Position2D, velocity, cannon.gravity, cannon.childSpeed);
    }

    private IEnumerator<Wait> catapult_cr(CanCatapult spoon)
    {
        animator!.Play("Catapult_Idle", MOUSE_LAYER);
        catapult.SceneObject.Active = true;
        yield return Crank(CatapultDownY, 0, spoon.timeIn);
        yield return WaitFor(spoon.pumpDelay);
        for (var i = 0; i < spoon.count; i++)
        {
            // Each turn of the loop pumps, pauses and releases the spoon. The shots themselves
            // come from FireCatapult, not from this routine.
            animator.SetTrigger("Continue");
            PlayHere("level_mouse_can_catapult_glug");
            yield return WaitForEndOf("Catapult_Pump", MOUSE_LAYER);
            yield return WaitFor(spoon.pumpDelay);
            animator.SetTrigger("Shoot");
            yield return WaitForEndOf("Catapult_Shoot", MOUSE_LAYER);
            yield return WaitFor(spoon.repeatDelay);
        }
        yield return Crank(0, CatapultDownY, spoon.timeOut);
        catapult.SceneObject.Active = false;
        animator.Play("Idle_Down", MOUSE_LAYER);
        yield return WaitFor(spoon.hesitate);
        state = State.Idle;

        // Slides the catapult between its hidden height, -280, and 0 in local Y. It is switched on
        // before the rise and off after the descent, so it does not show in between attacks.
        Routine Crank(float from, float to, float time) =>
            TweenValue(from, to, time, EaseType.easeOutSine, y => catapult.SetLocalPosition(y: y));
    }

    private IEnumerator<Wait> romanCandle_cr(CanRomanCandle candle)
    {
        for (var i = 0; i < candle.count.RandomInt(); i++)
        {
            yield return WaitFor(candle.repeatDelay);
            yield return PlayThrough("Roman_Candle", MOUSE_LAYER);
        }
        // The pause is part of the attack: the level can't start another before state is Idle.
        yield return WaitFor(candle.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> explode_cr()
    {
        // The level stops its own attack routines before it calls Explode, so no new attack slips
        // in once this one is over.
        yield return WaitUntil(() => state == State.Idle);
        overrideMoveX = 0;
        if (!moving)
            StartRoutine(move_cr());
        // Relies on move_cr having set moving by now; otherwise the blast would play before the
        // tin reached the middle.
        yield return WaitUntil(() => !moving);
        animator!.Play("Explode", CAN_LAYER);
    }

    private IEnumerator<Wait> timedAudioMouseSnarky_cr()
    {
        yield return WaitFor(1);
        AudioManager.Play("level_mouse_snarky_voice");
    }
}
