/*
 * Runs the boss as routines that hand over to one another, with state showing when she is free.
 * Each attack method sets Attack, and the chain it begins ends in Idle. Jumps repeat themselves:
 * jump_cr runs diveKick_cr or jumpRoll_cr, then landing_cr, which starts jump_cr again. PrePhase2,
 * OnPhase2 and StartPhase2 lead in that order into the second act; OnPhase3 plays her death and
 * hands over to angel. Tuning is read through Act when needed, so it follows the current state.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>The actress of the first two acts. She hangs on a wire: her object is where it is fastened, well above her head.</summary>
public sealed class ZavirStagePlayLevelZavir : Entity
{
    internal const float WireHeight = 300;

    private const float IntroTime = 2, HalfWidth = 65;

    private const float ZAVIR_INIT_JUMP_TIME = 0.1665f, LandingSpeed = 700;

    private const float TeleportHeight = 500, TeleportMargin = 75, TeleportEndY = 180;

    private const float SlideFrom = 840, SlideTo = 340, SlideTime = 0.75f, PoseTime = 1;

    private const float AscentSpeed = 300, HeavenY = 660;

    public ZavirStagePlayLevelAngel angel = null!;
    public ZavirStagePlayLevelHouse house = null!;
    public Animator husband = null!, shadowTemplate = null!;
    public ZavirStagePlayLevelShurikenBomb shurikenTemplate = null!;
    public ZavirStagePlayLevelProjectile projectileTemplate = null!;
    public ZavirStagePlayLevelUmbrellaProjectile umbrellaProjectileTemplate = null!;
    public ZavirStagePlayLevelHeart heartTemplate = null!;
    public Transform centerPoint = null!;
    public Transform[] spawnPoints = [];

    /// <summary>
    /// PickNext chooses a player, and the turns, throws and offsets that follow all refer to that
    /// choice until the next PickNext.
    /// </summary>
    private readonly PlayerTarget target = new();
    private PatternCursor jumpTypes = null!, jumpCounts = null!, rollAttacks = null!, heartTypes = null!, teleportOffsets = null!;
    private int currentJumpAttackCount;
    /// <summary>
    /// PrePhase2 sets both and phase_2_cr clears both. getOutOfJump ends the chain of jumps at the
    /// next landing, keeps a roll from throwing and cuts the umbrella attack short.
    /// </summary>
    private bool getOutOfJump, isInvincible;

    public enum State { Intro, Idle, Attack, Transition }

    /// <summary>
    /// The values are the numbers in JumpAttackString. jump_cr tests only for DiveKick, so any
    /// other number leads to the roll.
    /// </summary>
    public enum JumpType { DiveKick = 1, DoubleJump }

    public State state { get; private set; }

    public bool IsDying { get; private set; }

    /// <summary>-1 while she faces left.</summary>
    public float Facing => -transform.LocalScale.X;

    private static Level Arena => Level.Current!;

    /// <summary>
    /// Where her object is when she stands: with the ground at -300 this is 0.
    /// </summary>
    private static float GroundY => Arena.Ground + WireHeight;

    private LevelProperties.ZavirStagePlay.State Act => properties.CurrentState;

    private float X => transform.Position.X;

    private float Y => transform.Position.Y;

    /// <summary>
    /// True when the side the target is on and the side she faces differ. With her at 0 facing left
    /// and the target at 200, it is true; a target at exactly her x counts as left.
    /// </summary>
    private bool HasBackToTarget => target.Center.X > X != Facing > 0;

    public override void LevelInit(LevelProperties.ZavirStagePlay properties)
    {
        base.LevelInit(properties);
        jumpTypes = PatternCursor.AtRandom(Act.jump.JumpAttackString);
        jumpCounts = PatternCursor.AtRandom(Act.jump.JumpAttackCountString);
        rollAttacks = PatternCursor.AtRandom(Act.jumpRoll.JumpAttackTypeString);
        heartTypes = PatternCursor.AtRandom(Act.kiss.heartType);
        teleportOffsets = PatternCursor.AtRandom(Act.teleport.appearOffsetString);
        StartRoutine(intro_cr());
    }

    public void OnJumpAttack()
    {
        (state, currentJumpAttackCount) = (State.Attack, 0);
        target.PickNext();
        StartRoutine(jump_cr());

        // Only the first jump is held against the old count.
        jumpCounts.Index++;
    }

    public void OnUmbrellaAttack()
    {
        state = State.Attack;
        StartRoutine(startUmbrella_cr());
    }

    /// <summary>
    /// Only starts the clip and turns her. SpawnHeart makes the heart and brings back Idle, so she
    /// stays in Attack until it has run.
    /// </summary>
    public void OnKissAttack()
    {
        state = State.Attack;
        animator!.SetTrigger("OnKissAttack");
        target.PickNext();
        if (HasBackToTarget)
            Mirror();
    }

    /// <summary>
    /// Only sets the trigger; the move itself, and the way back to Idle, is teleport_cr.
    /// </summary>
    public void OnTeleportAttack()
    {
        state = State.Attack;
        animator!.SetTrigger("OnTeleport");
    }

    /// <summary>She finishes the move that she is in, and nothing touches her until the next act.</summary>
    public void PrePhase2() => getOutOfJump = isInvincible = true;

    public void OnPhase2()
    {
        // The new act's patterns start from the top. jump_cr steps on before it reads, so the
        // first jump takes the second entry, while the first roll takes the first.
        jumpTypes.Index = rollAttacks.Index = 0;
        state = State.Transition;
    }

    public void StartPhase2() => StartRoutine(phase_2_cr());

    public void OnPhase3(bool killedHusband)
    {
        // IsDying is set before Succumb, so that OnBossDeath can tell that the death clip has been
        // triggered and does not trigger it again.
        IsDying = IsThere = true;
        Succumb("OnDeath");
        StartRoutine(phase2_death_cr(killedHusband));
    }

    /// <summary>
    /// Facing is minus the present scale, so writing it back flips her: 1 becomes -1. This needs a
    /// scale of 1 or -1.
    /// </summary>
    internal void Mirror() => transform.SetScale(x: Facing);

    internal void SpawnHeart()
    {
        // Any letter but R gives a heart that can be parried.
        var isParryable = heartTypes.Use(Act.kiss.heartType).Next().Letter != 'R';
        heartTemplate.CopyAt(spawnPoints[0].Position2D).InitHeart(Act.kiss, Facing, isParryable);
        DoAfter(Act.kiss.hesitate, () => state = State.Idle);
    }

    internal IEnumerator<Wait> teleport_cr()
    {
        transform.SetPosition(y: Arena.Ceiling + TeleportHeight);
        animator!.SetTrigger("OnTeleport");
        yield return WaitForState("Teleport_Loop");
        yield return WaitFor(Act.teleport.offScreenDelay);
        target.PickNext();
        var offset = teleportOffsets.Use(Act.teleport.appearOffsetString).Next().Int;
        var x = target.Center.X + offset;
        // Only the side that the offset leads to is clamped. With the left edge at -640, a target
        // at -500 and an offset of -200, x would be -700 and becomes -565. An offset of 0 counts
        // as left.
        transform.SetPosition(x: offset < 1 ? MathF.Max(x, Arena.Left + TeleportMargin) : MathF.Min(x, Arena.Right - TeleportMargin));
        if (offset < 1)
            Mirror();
        PlayHere("zavir_zavir_teleport_end");
        CastShadow("Looming");
        yield return StartRoutine(fall_cr(TeleportEndY));
        // The fall ends at TeleportEndY, and landing_cr brings her the rest of the way. It may go
        // on to jump_cr, so she jumps first if currentJumpAttackCount is still below the current
        // count.
        StartRoutine(landing_cr());
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // Leaving before the base call keeps the hit from being counted at all.
        if (isInvincible)
            return;
        base.OnDamageTaken(info);
        if (ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE)
            return;
        // Quick shots do not pile up the cry, as it starts only when it is not already playing.
        if (!AudioManager.CheckIfPlaying("zavir_bg_church_fiance_ohno"))
            PlayHere("zavir_bg_church_fiance_ohno");
        if (Act.stateName == States.Main)
            husband.Play("OhNo");
    }

    protected override void OnBossDeath() => Succumb(IsDying ? null : "OnDeath");

    private void CastShadow(string clip) => shadowTemplate.CopyAt(new(X, Arena.Ground)).Play(clip);

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(IntroTime);
        animator!.SetTrigger("Continue");
        PlayHere("zavir_zavir_intro_phase1");
        state = State.Idle;
    }

    /// <summary>One jump; its landing asks for the next.</summary>
    private IEnumerator<Wait> jump_cr()
    {
        // With counts 2, 3 and the cursor on 2, the first check is 0 against 2. OnJumpAttack then
        // moves the cursor to 3, so she jumps at counts 0, 1 and 2 and stops at 3.
        if (currentJumpAttackCount >= jumpCounts.Use(Act.jump.JumpAttackCountString).Current.Int)
        {
            yield return WaitFor(Act.jump.JumpHesitate);
            state = State.Idle;
            yield break;
        }
        jumpTypes.Use(Act.jump.JumpAttackString).Index++;
        var jumpType = (JumpType)jumpTypes.Current.Int;
        if (currentJumpAttackCount > 0)
            yield return WaitFor(Act.jump.JumpDelay);
        animator!.SetTrigger("Jump");
        yield return WaitForEndOf("Jump_TakeOff");
        CastShadow("FadeOut");
        float height = jumpType == JumpType.DiveKick ? Act.diveKick.DiveAttackHeight : Act.jumpRoll.JumpHeight;
        // Dividing by the time gives every rise the same length, 0.1665 seconds: a height of 333
        // is climbed at 2000.
        yield return MoveTo(new(X, Y + height), height / ZAVIR_INIT_JUMP_TIME);
        currentJumpAttackCount++;
        yield return StartRoutine(jumpType == JumpType.DiveKick ? diveKick_cr() : jumpRoll_cr());
        StartRoutine(landing_cr());
    }

    private IEnumerator<Wait> diveKick_cr()
    {
        animator!.Play("DiveKick_Transition");
        PlayHere("zavir_divekick_loop");
        // The range holds hundredths of a radian: 120 gives cos 1.2, about 0.36, so she goes 0.36
        // sideways for each 1 down. The fall itself always has the full DiveSpeed.
        var sideways = Facing * MathF.Cos(Act.diveKick.DiveAngleRange.RandomInt() / 100f);
        while (Y > GroundY)
        {
            // Slide down walls
            var isFree = sideways > 0 ? X + HalfWidth < Arena.Right : X - HalfWidth > Arena.Left;
            var step = Act.diveKick.DiveSpeed * LocalDeltaTime;
            transform.AddPosition(isFree ? sideways * step : 0, -step);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> jumpRoll_cr()
    {
        yield return PlayThrough("JumpRoll_Transition");
        var roll = Act.jumpRoll;
        if (!getOutOfJump)
        {
            // Read here but stepped on only after the roll, so the index moves once per roll even
            // when nothing is thrown.
            var attack = rollAttacks.Use(roll.JumpAttackTypeString).Current.Letter;
            DoAfter(roll.RollShotDelayRange, () => Throw(attack));
            PlayLoopHere("zavir_double_jump_roll_loop");
        }
        var start = transform.Position2D;
        var x = Math.Clamp(X + Facing * roll.RollJumpHorizontalMovement, Arena.Left + HalfWidth, Arena.Right - HalfWidth);
        var aSecondOn = new Vector2(x, Y + roll.RollJumpVerticalMovement);
        for (var t = 0f; t < roll.JumpRollDuration; t += LocalDeltaTime)
        {
            // The share is the elapsed time in seconds, so aSecondOn is where she would be after
            // one second; with a JumpRollDuration of 0.5 she covers half the way.
            transform.Position2D = Vector2.Lerp(start, aSecondOn, t);
            yield return Wait.Frame;
        }
        yield return WaitForState("Fall");
        StopLoop("zavir_double_jump_roll_loop");
        rollAttacks.Index++;
        yield return StartRoutine(fall_cr(GroundY));
    }

    /// <summary>
    /// Runs after a delay, so hand and target are where they are at the throw, not at the start of
    /// the roll. Letters other than B and S throw nothing.
    /// </summary>
    private void Throw(char attack)
    {
        var hand = centerPoint.Position2D;
        if (attack == 'B')
            projectileTemplate.CopyAt(hand).Init(hand.DirectionTo(target.Position), Act.projectile);
        for (var i = 0; attack == 'S' && i < 2; i++)
            shurikenTemplate.CopyAt(transform.Position2D).InitShuriken(Act.shuriken, target.Center.X);
    }

    private IEnumerator<Wait> fall_cr(float floor)
    {
        var frames = 0;
        for (float speed = Act.teleport.fallingSpeed; Y > floor;)
        {
            transform.SetPosition(y: MathF.Max(floor, Y - speed * LocalDeltaTime));
            // The gain itself grows with each frame in which time runs: from 100 with an
            // acceleration of 10, the speed goes 110, 130, 160.
            if (LocalDeltaTime > 0)
                speed += Act.teleport.acceleration * ++frames;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> landing_cr()
    {
        CastShadow("FadeIn");
        // Not waited for, so she sinks to her standing height while the landing clip plays. It
        // also evens out a dive that ended a little below GroundY.
        MoveTo(new(X, GroundY), LandingSpeed);
        yield return PlayThrough(HasBackToTarget ? "Land_and_Turn" : "Land");
        if (getOutOfJump)
            state = State.Idle;
        else
            StartRoutine(jump_cr());
    }

    private IEnumerator<Wait> startUmbrella_cr()
    {
        animator!.SetBool("UmbrellaAttack", true);
        yield return WaitForEndOf("Umbrella_Spin_Start");
        PlayHere("zavir_umbrella_spin");
        yield return WaitFor(Act.umbrella.initialAttackDelay);
        // The first volley comes even when getOutOfJump is already set; later ones check it before
        // their delay.
        for (var volley = 0; volley < Act.umbrella.objectCount && (volley == 0 || !getOutOfJump); volley++)
        {
            if (volley > 0)
                yield return WaitFor(Act.umbrella.objectDelay);
            PlayHere("zavir_umbrella_spin_shoot");
            umbrellaProjectileTemplate.CopyAt(spawnPoints[0].Position2D).InitProjectile(Act.umbrella, Facing);
            umbrellaProjectileTemplate.CopyAt(spawnPoints[1].Position2D).InitProjectile(Act.umbrella, -Facing);
        }
        animator.SetBool("UmbrellaAttack", false);
        yield return WaitFor(Act.umbrella.hesitate);
        PlayHere("zavir_umbrella_spin_end");
        state = State.Idle;
    }

    private IEnumerator<Wait> phase_2_cr()
    {
        animator!.SetTrigger("OnIntro");
        yield return WaitForEndOf("Teleport_GONE");

        // Far wing
        var watched = PlayerManager.Count == 2 ? PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.Position2D : target.Position;
        // She enters opposite the watched player: with that player at 200, side is -1 and she
        // slides from -840 to -340. The same value as scale makes her face the middle.
        var side = watched.X > 0 ? -1 : 1;
        transform.SetScale(x: side);
        transform.SetPosition(x: side * SlideFrom);
        IsThere = true;
        TweenInTicks(24, SlideTime, EaseUtils.EaseType.easeInOutSine, share =>
            transform.SetPosition(x: side * float.Lerp(SlideFrom, SlideTo, share)));
        yield return WaitForState("Idle");
        // She can be hurt from here on, but stays out of Idle for PoseTime more, and the windows
        // start only after that.
        isInvincible = getOutOfJump = false;
        yield return WaitFor(PoseTime);
        state = State.Idle;
        house.StartAttacks();
    }

    private IEnumerator<Wait> phase2_death_cr(bool killedHusband)
    {
        Get<LevelBossDeathExploder>()!.StartExplosion();
        PlayHere("zavir_vox_death_cry");
        yield return WaitForEndOf("Death_Ph2_Start");
        // The larger of the two heights is taken, so she never moves down, even if she dies above
        // HeavenY.
        yield return MoveTo(new(X, MathF.Max(Y, HeavenY)), AscentSpeed);
        // The next act must be started before she destroys herself, as this routine runs on her
        // own object.
        angel.StartPhase3(killedHusband);
        SceneObject.Destroy();
    }
}
