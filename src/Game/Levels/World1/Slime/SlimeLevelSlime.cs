namespace Game;

/// <summary>The slime, small or big: it jumps from edge to edge and now and then stops to punch at a player.</summary>
public sealed partial class SlimeLevelSlime : LevelProperties.Slime.Entity
{
    private const float TRANSFORM_MAX_X = 350;

    // Landing: the higher the jump and the bigger the slime, the more the ground shakes.
    private const float LandingShake = 5, LandingShakeTime = 0.2f;
    private const float HighJumpWeight = 1.5f, BigWeight = 2;

    public bool isBig;
    public Direction facingDirection;

    /// <summary>On the small one: what it swells into.</summary>
    public SlimeLevelSlime? bigSlime;

    /// <summary>On the big one: what ends it.</summary>
    public SlimeLevelTombstone? tombStone;

    public Effect explosionTemplate = null!;
    public Effect dustTemplate = null!;
    public Renderer shadow = null!;

    /// <summary>At this height the shadow is at its smallest.</summary>
    public float shadowMaxY;

    /// <summary>Where it may stop to punch to the right; to the left, the mirror image.</summary>
    public float punchMinX, punchMaxX;

    /// <summary>The edge of the stage for its middle.</summary>
    public float maxX;

    private DamageReceiver damageReceiver = null!;
    private float onGroundY;
    private float shadowY;
    private Vector3 shadowSize;
    private bool inAir;
    private float velocityY;
    private float gravity;

    public enum State
    {
        Intro,
        Jump,
        Punch,
        Dying,
    }

    public enum Direction
    {
        Left,
        Right,
    }

    public State state { get; private set; }

    public LevelProperties.Slime.State CurrentPropertyState { get; set; } = null!;

    /// <summary>It swells at the next landing near the middle of the stage.</summary>
    public bool wantsToTransform { get; set; }

    private int Way => facingDirection == Direction.Right ? 1 : -1;

    private bool IsTurning => animator!.IsIn("Up_Turn") || animator.IsIn("Down_Turn");

    public override void LevelInit(LevelProperties.Slime properties)
    {
        base.LevelInit(properties);
        CurrentPropertyState = properties.CurrentState;
        jumpsBeforeFirstPunch = CurrentPropertyState.jump.bigSlimeInitialJumpPunchCount;
        properties.OnBossDeath += Die;
    }

    public void StartJump()
    {
        state = State.Jump;
        StartRoutine(jump_cr());
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        damageReceiver = Get<DamageReceiver>()!;
        damageReceiver.OnDamageTaken += info => properties.DealDamage(info.damage);
        onGroundY = transform.Position.Y;
        (shadowY, shadowSize) = (shadow.Transform.Position.Y, shadow.Transform.LocalScale);
        shadow.Enabled = false;
        if (isBig)
            Appear(false);
        QuestionMarksOff();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        properties?.OnBossDeath -= Die;
    }

    protected override void EachFrameLate()
    {
        if (inAir)
            CastShadow((transform.Position.Y - onGroundY) / shadowMaxY);
    }

    /// <summary>The higher what throws it, the smaller and paler.</summary>
    private void CastShadow(float height)
    {
        height = Math.Clamp(height, 0, 1);
        shadow.Transform.SetPosition(y: shadowY);
        shadow.Transform.LocalScale = shadowSize * (1 - height * 0.6f);
        shadow.Color = shadow.Color.WithAlpha(1 - height * 0.2f);
    }

    private void Appear(bool there)
    {
        foreach (var collider in GetAll<Collider>())
            collider.Enabled = there;
        Get<LevelBossDeathExploder>()!.Enabled = there;
    }

    private IEnumerator<Wait> jump_cr()
    {
        var jump = CurrentPropertyState.jump;
        var pattern = jump.patternString.Split(',');
        var next = Chance.Int(0, pattern.Length);
        var jumpsLeft = jump.numJumps.RandomInt();
        var groundDelay = jump.groundDelay;
        playerToPunch = PlayerManager.GetNext();
        animator!.SetTrigger("Jump");
        while (true)
        {
            for (; pattern[next].StartsWith('D'); next = (next + 1) % pattern.Length)
                groundDelay = pattern[next][1..].ToFloat();
            yield return animator.WaitForAnimationToStart(this, "Jump_Squish_Loop");
            if (isBig)
                BigJumpAudio();
            else
                SmallJumpAudio();
            yield return BrimbleTime.WaitForSeconds(this, groundDelay);
            animator.SetTrigger("Continue");
            yield return animator.WaitForAnimationToStart(this, "Up");

            var isHigh = pattern[next][0] == 'H' || (pattern[next][0] == 'R' && Rand.Bool());
            yield return StartRoutine(isHigh
                ? fly_cr(jump.highJumpVerticalSpeed, jump.highJumpHorizontalSpeed, jump.highJumpGravity)
                : fly_cr(jump.lowJumpVerticalSpeed, jump.lowJumpHorizontalSpeed, jump.lowJumpGravity));
            Land((isHigh ? HighJumpWeight : 1) * (isBig ? BigWeight : 1));
            groundDelay = jump.groundDelay;

            if (wantsToTransform && MathF.Abs(transform.Position.X) < TRANSFORM_MAX_X)
            {
                animator.SetTrigger("Transform");
                yield break;
            }
            if (dieOnLand)
            {
                animator.SetTrigger("LandingDeath");
                state = State.Dying;
                yield break;
            }
            animator.SetTrigger("Land");
            if (WantsToPunch(ref jumpsLeft))
            {
                yield return StartRoutine(Punch());
                yield break;
            }
            next = (next + 1) % pattern.Length;
        }
    }

    private IEnumerator<Wait> fly_cr(float verticalSpeed, float horizontalSpeed, float gravity)
    {
        (velocityY, this.gravity, inAir) = (verticalSpeed, gravity, true);
        shadow.Enabled = true;
        var way = Way;
        var goingUp = true;
        while (true)
        {
            Fall(way * horizontalSpeed);
            if (goingUp && velocityY < 0)
            {
                goingUp = false;
                animator!.SetTrigger("Apex");
            }

            // It bounces off the edge of the stage, or slides down from it when its jump is over.
            if (way * transform.Position.X > maxX)
            {
                transform.SetPosition(x: way * maxX);
                way = -way;
                if (!goingUp)
                    horizontalSpeed = 0;
                animator!.SetTrigger("Turn");
                StartRoutine(turn_cr());
            }
            if (!goingUp && transform.Position.Y <= onGroundY)
                yield break;
            yield return Wait.Step;
        }
    }

    private void Fall(float horizontalSpeed)
    {
        var seconds = BrimbleTime.FixedDelta * hitPauseCoefficient;
        velocityY -= gravity * seconds;
        transform.AddPosition(horizontalSpeed * seconds, velocityY * seconds);
    }

    private void Land(float weight)
    {
        transform.SetPosition(y: onGroundY);
        shadow.Enabled = inAir = false;
        BrimbleLevelCamera.Current?.Shake(LandingShake * weight, LandingShakeTime * weight);
        dustTemplate.Create(transform.Position);
    }

    /// <summary>It flies the other way at once, but faces it only when it has turned.</summary>
    private IEnumerator<Wait> turn_cr()
    {
        while (!IsTurning && !animator!.IsIn("Jump_Squish_Start"))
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
}
