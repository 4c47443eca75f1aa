namespace Game;

/// <summary>The slime, small or big: it jumps from edge to edge and now and then stops to punch at a player.</summary>
public sealed class SlimeLevelSlime : LevelProperties.Slime.Entity
{
    private const float TRANSFORM_MAX_X = 350;

    // Landing: the higher the jump and the bigger the slime, the more the ground shakes.
    private const float LandingShake = 5, LandingShakeTime = 0.2f;
    private const float HighJumpWeight = 1.5f, BigWeight = 2, DeadWeight = 2.5f;

    // Dead, it waits for its tombstone, and sees it coming.
    private const float TimeDead = 3.5f, TimeWarned = 1.1f;

    public bool isBig;
    public Direction facingDirection;

    /// <summary>On the small one: what it swells into.</summary>
    public SlimeLevelSlime? bigSlime;

    /// <summary>On the big one: what ends it.</summary>
    public SlimeLevelTombstone? tombStone;

    public SlimeLevelQuestionMark[] questionMarks = [];
    public Effect explosionTemplate = null!;
    public Effect dustTemplate = null!;
    public Renderer shadow = null!;

    /// <summary>At this height the shadow is at its smallest.</summary>
    public float shadowMaxY;

    /// <summary>Where it may stop to punch to the right; to the left, the mirror image.</summary>
    public float punchMinX, punchMaxX;

    /// <summary>The edge of the stage for its middle.</summary>
    public float maxX;

    private readonly PlayerTarget playerToPunch = new();
    private float onGroundY;
    private Vector3 shadowSize;

    /// <summary>None on the ground.</summary>
    private Arc? flight;

    private int jumpsBeforeFirstPunch;
    private bool firstPunch;
    private bool dieOnLand, diesWhenBorn;

    public enum State { Intro, Jump, Punch, Dying }

    public enum Direction { Left, Right }

    public State state { get; private set; }

    public LevelProperties.Slime.State CurrentPropertyState { get; set; } = null!;

    /// <summary>It swells at the next landing near the middle of the stage.</summary>
    public bool wantsToTransform { get; set; }

    private int Way => facingDirection == Direction.Right ? 1 : -1;

    private int WayToTarget => MathF.Sign(playerToPunch.Position.X - transform.Position.X);

    private bool IsTurning => animator!.IsIn("Up_Turn") || animator.IsIn("Down_Turn");

    public override void LevelInit(LevelProperties.Slime properties)
    {
        base.LevelInit(properties);
        CurrentPropertyState = properties.CurrentState;
        jumpsBeforeFirstPunch = CurrentPropertyState.jump.bigSlimeInitialJumpPunchCount;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        (onGroundY, shadowSize) = (transform.Position.Y, shadow.Transform.LocalScale);
        shadow.Enabled = false;
        QuestionMarksOff();
        IsThere = !isBig;
    }

    protected override void EachFrameLate()
    {
        if (flight is not null)
            CastShadow((transform.Position.Y - onGroundY) / shadowMaxY);
    }

    /// <summary>The higher what throws it, the smaller and paler.</summary>
    private void CastShadow(float height)
    {
        height = Math.Clamp(height, 0, 1);
        shadow.Transform.SetPosition(y: onGroundY);
        shadow.Transform.LocalScale = shadowSize * (1 - height * 0.6f);
        shadow.SetOpacity(1 - height * 0.2f);
    }

    // Jumping

    public void StartJump()
    {
        state = State.Jump;
        StartRoutine(jump_cr());
    }

    private IEnumerator<Wait> jump_cr()
    {
        var jump = CurrentPropertyState.jump;
        var pattern = PatternCursor.AtRandom(jump.patternString);
        var jumpsLeft = jump.numJumps.RandomInt();
        playerToPunch.PickNext();
        animator!.SetTrigger("Jump");
        do
        {
            yield return WaitForState("Jump_Squish_Loop");
            AudioManager.Play(isBig ? "slime_big_jump" : "slime_small_jump");
            yield return WaitFor(pattern.TakeWaits() ?? jump.groundDelay);
            animator.SetTrigger("Continue");
            yield return WaitForState("Up");

            var isHigh = pattern.Next().Letter switch { 'H' => true, 'R' => Rand.Bool(), _ => false };
            yield return StartRoutine(fly_cr(isHigh
                ? new(new(Way * jump.highJumpHorizontalSpeed, jump.highJumpVerticalSpeed), jump.highJumpGravity)
                : new(new(Way * jump.lowJumpHorizontalSpeed, jump.lowJumpVerticalSpeed), jump.lowJumpGravity)));
            Land((isHigh ? HighJumpWeight : 1) * (isBig ? BigWeight : 1));

            if (wantsToTransform && MathF.Abs(transform.Position.X) < TRANSFORM_MAX_X)
            {
                animator.SetTrigger("Transform");
                yield break;
            }
            if (dieOnLand)
            {
                Collapse("LandingDeath");
                yield break;
            }
            animator.SetTrigger("Land");
        }
        while (!WantsToPunch(--jumpsLeft));
        StartRoutine(punch_cr());
    }

    private IEnumerator<Wait> fly_cr(Arc arc)
    {
        (flight, shadow.Enabled) = (arc, true);
        var goingUp = true;
        while (true)
        {
            transform.Position2D += arc.Step(BrimbleTime.FixedDelta * hitPauseCoefficient);
            if (goingUp && arc.velocity.Y < 0)
            {
                goingUp = false;
                animator!.SetTrigger("Apex");
            }

            // It bounces off the edge of the stage, or slides down from it when its jump is over.
            var way = MathF.Sign(arc.velocity.X);
            if (way * transform.Position.X > maxX)
            {
                transform.SetPosition(x: way * maxX);
                arc.velocity.X *= goingUp ? -1 : 0;
                StartRoutine(turn_cr());
            }
            if (!goingUp && transform.Position.Y <= onGroundY)
                yield break;
            yield return Wait.Step;
        }
    }

    /// <summary>It flies the other way at once, but faces it only when it has turned.</summary>
    private IEnumerator<Wait> turn_cr()
    {
        animator!.SetTrigger("Turn");
        while (!IsTurning && !animator.IsIn("Jump_Squish_Start"))
            yield return Wait.EndOfFrame;
        while (IsTurning)
            yield return Wait.EndOfFrame;
        TurnRound();
    }

    private void TurnRound()
    {
        facingDirection = facingDirection == Direction.Right ? Direction.Left : Direction.Right;
        transform.SetScale(x: -Way);
    }

    private void Land(float weight)
    {
        transform.SetPosition(y: onGroundY);
        (flight, shadow.Enabled) = (null, false);
        ShakeCamera(LandingShake * weight, LandingShakeTime * weight);
        dustTemplate.Create(transform.Position);
    }

    // The punch

    /// <summary>Called in the middle of a punch to the other side.</summary>
    public void PunchTurn()
    {
        animator!.SetTrigger("Continue");
        TurnRound();
    }

    /// <summary>Grown big, it punches first after a set number of jumps, wherever it is; after that as the small one does.</summary>
    private bool WantsToPunch(int jumpsLeft)
    {
        if (isBig && !firstPunch)
            return firstPunch = --jumpsBeforeFirstPunch == 0;
        var x = WayToTarget * transform.Position.X;
        return jumpsLeft <= 0 && WayToTarget != 0 && x > punchMinX && x < punchMaxX;
    }

    private IEnumerator<Wait> punch_cr()
    {
        var way = WayToTarget > 0 ? Direction.Right : Direction.Left;
        if (!isBig)
        {
            animator!.SetTrigger("Continue");
            yield return WaitForEndOf("Jump_Squish_Loop");
        }
        state = State.Punch;
        var punch = CurrentPropertyState.punch;
        yield return Wait.Frame;
        animator!.SetTrigger(way == facingDirection ? "StartPunch" : "StartPunchTurn");
        yield return WaitForState("Punch_Pre_Hold");
        yield return WaitFor(punch.preHold);
        animator.SetTrigger("Continue");
        yield return WaitForState("Punch_Hold");
        yield return WaitFor(punch.mainHold);
        animator.SetTrigger("Continue");
        yield return WaitForState("Punch_End");
        animator.SetBool("FirstPunch", false);
        StartJump();
    }

    // From small to big

    public void QuestionMarksOn() => ShowQuestionMarks(true);

    public void QuestionMarksOff() => ShowQuestionMarks(false);

    public void TurnBig()
    {
        var big = bigSlime!;
        (big.transform.Position, big.transform.LocalScale) = (transform.Position, transform.LocalScale);
        (big.facingDirection, big.IsThere) = (facingDirection, true);
        big.StartJump();
        if (big.diesWhenBorn)
            big.DeathTransform();
        SceneObject.Destroy();
    }

    /// <summary>Its new weight makes itself felt at once.</summary>
    public void PlumpDown() => Land(BigWeight);

    private void ShowQuestionMarks(bool shown)
    {
        foreach (var mark in questionMarks)
            if (mark.IsAlive)
                mark.Show(shown, transform.LocalScale.X);
    }

    // Its end

    /// <summary>The tombstone is due: first the slime has to lie down.</summary>
    public void DeathTransform()
    {
        if (!IsThere)
        {
            diesWhenBorn = true;
            return;
        }
        if (flight is null)
            OnBossDeath();
        else
            dieOnLand = true;
        StartRoutine(transformToTombstone_cr());
    }

    /// <summary>Crushed.</summary>
    public void Explode()
    {
        explosionTemplate.Create(transform.Position);
        SceneObject.Destroy();
    }

    /// <summary>If it lies dead already, the fight was won by the last shots in the air: then no tombstone comes.</summary>
    protected override void OnBossDeath()
    {
        StopAllRoutines();
        shadow.Enabled = flight is not null;
        if (state == State.Dying || !IsThere)
            return;
        Collapse(flight is null ? "GroundDeath" : "AirDeath");
        if (properties.IsDead)
            ReelAtOnce();
        if (flight is not null)
            StartRoutine(airDeath_cr(flight));
    }

    private void Collapse(string how)
    {
        state = State.Dying;
        animator!.ResetTrigger("Continue");
        animator.SetTrigger(how);
        if (!isBig)
            return;
        AudioManager.Play("slime_big_death");
        AudioManager.Play("slime_big_death_voice");
    }

    private IEnumerator<Wait> airDeath_cr(Arc arc)
    {
        arc.velocity = new(0, MathF.Min(0, arc.velocity.Y));
        yield return FlyInArc(arc, onGroundY);
        Land(DeadWeight);
        animator!.SetTrigger("Continue");
    }

    private IEnumerator<Wait> transformToTombstone_cr()
    {
        yield return WaitForState("Death_Loop");
        yield return WaitFor(TimeDead - TimeWarned);
        animator!.SetTrigger("Continue");
        AudioManager.Play("slime_tombstone_falls");

        // First comes its shadow, over the slime.
        (shadow.Enabled, shadow.SortingLayer) = (true, nameof(SpriteLayer.Player));
        TweenValue(1, 0, TimeWarned, EaseUtils.EaseType.easeInSine, CastShadow);
        yield return WaitFor(TimeWarned);
        tombStone!.StartIntro(transform.Position.X);
    }
}
