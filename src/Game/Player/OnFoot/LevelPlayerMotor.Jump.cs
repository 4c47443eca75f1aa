namespace Game;

/// <summary>Jumping, landing, and the parry: Jump pressed once more in the air.</summary>
public partial class LevelPlayerMotor
{
    // Jump
    private const float jumpHoldMin = 0.01f;
    private const float jumpHoldMax = 0.16f;

    // Forgiveness
    private const float JUMP_BUFFER_TIME = 0.0834f;

    // Drop-through
    private const float platformIgnoreTime = 1;
    private const float NoLandingAfterDrop = 0.1f;

    // Parry
    private const float parryAttackBounce = -1;

    private JumpManager.State jumpState;
    private float jumpTimer;
    private float timeSinceDownJump = 1000;
    private float timeInAir;
    private float longestTimeInAir;
    private bool ableToLand;
    private bool allowJumping = true;

    private bool canParry = true;
    private bool hardExitParry;

    private readonly InputBuffer<BufferedInput> buffer = new();

    public enum BufferedInput
    {
        Jump,
        Dash,
        Super,
    }

    public static class JumpManager
    {
        public enum State
        {
            Ready,
            Hold,
            Used,
        }
    }

    public JumpManager.State JumpState => jumpState;

    internal bool CanParry => canParry;

    /// <summary>The window of a parry is open.</summary>
    public bool Parrying { get; set; }

    private InputPlayer actions => player.input.actions;

    public void EnableJump() => allowJumping = true;

    public void DisableJump() => allowJumping = false;

    /// <summary>Roughly, and on the level's own floor; not a number below that.</summary>
    public float GetTimeUntilLand()
    {
        var (fall, height) = (velocityManager.y, transform.Position.Y - Level.Current!.Ground);
        return Grounded ? 0 : (MathF.Sqrt(fall * fall + Gravity * height / properties.maxSpeedY) - fall) / Gravity;
    }

    /// <summary>Remembers one press that comes a little early.</summary>
    public void BufferInputs(float seconds = 0)
    {
        buffer.Age(seconds);
        if (actions.GetButtonDown(BrimbleButton.Jump))
            BufferInput(BufferedInput.Jump);
        else if (actions.GetButtonDown(BrimbleButton.Dash) && !Dashing)
            BufferInput(BufferedInput.Dash);
        else if (actions.GetButtonDown(BrimbleButton.Super))
            BufferInput(BufferedInput.Super);
    }

    public void BufferInput(BufferedInput input) => buffer.Keep(input);

    public void ClearBufferedInput() => buffer.Clear();

    public bool HasBufferedInput(BufferedInput input) => buffer.Has(input);

    /// <param name="allowLateJump">Walked off a ledge: a jump may still follow.</param>
    public void LeaveGround(bool allowLateJump = false)
    {
        if (!Dashing && player.stats.Loadout?.charm == Charm.charm_parry_plus)
            ForceParry();
        if (Grounded)
        {
            Grounded = ableToLand = false;
            timeInAir = 0;
            player.stats.ResetJumpParries();
        }
        velocityManager.y = 0;
        ClearParent();
        if (jumpState == JumpManager.State.Ready && !allowLateJump)
            jumpState = JumpManager.State.Used;
    }

    /// <summary>The moment after a parry that met something: up again, and free to parry once more.</summary>
    public void OnParryComplete()
    {
        hardExitParry |= player.stats.Loadout?.charm == Charm.charm_parry_plus;
        LeaveGround();
        canParry = true;
        velocityManager.y = player.parryController.HasHitEnemy ? parryAttackBounce : properties.parryPower;
        OnParrySuccess?.Invoke();
    }

    /// <summary>If the parry held the game, nobody else will let it go. Any later, that could end somebody's pause.</summary>
    public void OnParryHit() => PauseManager.Unpause();

    public void OnParryCanceled() => Parrying = false;

    public void OnParryAnimEnd() => Parrying = false;

    /// <summary>One press never both jumps and parries: only the air has parries, only the ground has jumps.</summary>
    private void HandleParry()
    {
        if (!canParry || jumpState == JumpManager.State.Ready || !WantsTo(BufferedInput.Jump, BrimbleButton.Jump))
            return;
        ClearBufferedInput();
        BeginParry();
    }

    /// <summary>The charm parries by itself at every take-off and after every dash.</summary>
    private void ForceParry()
    {
        if (!properties.parriesByCharm || hitState == HitState.Hit || hardExitParry)
            return;
        Log.Info("In parry frames");
        BeginParry();
    }

    private void BeginParry()
    {
        hitState = HitState.Inactive;
        canParry = false;
        if (Dashing)
            dashState = DashManager.State.End;
        Parrying = true;
        OnParryEvent?.Invoke();
    }

    private bool WantsTo(BufferedInput early, BrimbleButton now) => actions.GetButtonDown(now) || HasBufferedInput(early);

    private void HandleJumping()
    {
        if (!allowJumping)
            return;
        if (jumpState == JumpManager.State.Ready && WantsTo(BufferedInput.Jump, BrimbleButton.Jump))
        {
            hardExitParry = false;
            ClearBufferedInput();
            if (DropThroughPlatform())
                return;
            AudioManager.Play("Player_Jump");
            jumpState = JumpManager.State.Hold;
            LeaveGround();
            jumpTimer = BrimbleTime.FixedDelta;
            OnJumpEvent?.Invoke();
        }
        if (jumpState == JumpManager.State.Hold)
            Rise();
        timeSinceDownJump += BrimbleTime.FixedDelta;
    }

    /// <summary>As long as Jump is held, up to a limit.</summary>
    private void Rise()
    {
        var letGo = jumpTimer >= jumpHoldMin
            && (actions.GetButtonUp(BrimbleButton.Jump) || !actions.GetButton(BrimbleButton.Jump));
        if (!up.able || letGo || jumpTimer >= jumpHoldMax)
        {
            jumpState = JumpManager.State.Used;
            jumpTimer = 0;
        }
        velocityManager.y = properties.jumpPower;
        jumpTimer += BrimbleTime.FixedDelta;
    }

    private bool DropThroughPlatform()
    {
        if (LookDirection.y >= 0 || !Grounded || transform.Parent is not { } platform
            || platform.SceneObject.Get<LevelPlatform>() is not { canFallThrough: true })
            return false;
        Ignore(platform);
        jumpState = JumpManager.State.Used;
        LeaveGround();
        timeSinceDownJump = 0;
        return true;
    }

    private void OnGrounded()
    {
        if (Grounded || !ableToLand || down.gameObject is not { } floor || ignoredPlatforms.Contains(floor.Transform))
            return;
        var platform = floor.Get<LevelPlatform>();
        if (platform is { canFallThrough: true } && timeSinceDownJump < NoLandingAfterDrop)
            return;

        // The feet are on the floor before anything shows that they came down.
        transform.SetPosition(y: down.pos.Y);
        platform?.AddChild(transform);
        jumpState = JumpManager.State.Ready;
        canParry = true;
        velocityManager.y = 0;
        StopIgnoring();
        (Grounded, Parrying) = (true, false);
        timeSinceGroundDash = 1000;
        if (properties.countsHangTime && timeInAir > longestTimeInAir)
        {
            longestTimeInAir = timeInAir;
            OnlineManager.Instance.Interface.SetStat(player.id, "HangTime", longestTimeInAir);
        }
        OnGroundedEvent?.Invoke();
    }

    private void OnHitCeiling()
    {
        if (ableToLand)
            return;
        velocityManager.y = 0;
        left.able = right.able = true;
    }
}
