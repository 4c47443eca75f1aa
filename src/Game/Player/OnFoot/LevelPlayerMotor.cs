namespace Game;

/// <summary>
/// Moves the player on foot, once each physics step: look, act on the buttons, fall, move, then look around for floor, walls and ceiling.
/// The object stands where its feet are. Heights of speed are told as shares of the fastest fall, negative ones go up.
/// </summary>
public partial class LevelPlayerMotor : AbstractLevelPlayerComponent
{
    // Falling
    private const float timeToMaxY = 7.3f;
    private const float TimeWithoutGravity = 0.2f;

    // A stored rise may be stronger than the fastest one: it then lasts longer.
    private const float StrongestRise = -10;

    private const float Blocked = 0;

    private Vector2 lastPosition;
    private Vector2 lastPositionFixed;
    private bool allowInput = true;
    private bool allowFalling = true;

    public event Action? OnGroundedEvent;
    public event Action? OnJumpEvent;
    public event Action? OnParryEvent;
    public event Action? OnParrySuccess;
    public event Action? OnHitEvent;
    public event Action? OnDashStartEvent;
    public event Action? OnDashEndEvent;

    /// <summary>The stick, as it is held now.</summary>
    public Trilean2 LookDirection { get; set; } = new(1, 0);

    /// <summary>The way the player faces.</summary>
    public Trilean2 TrueLookDirection { get; set; } = new(1, 0);

    /// <summary>Where the body really went.</summary>
    public Trilean2 MoveDirection { get; set; }

    /// <summary>Held in place to aim.</summary>
    public bool Locked { get; set; }

    public bool Grounded { get; set; }

    public bool Ducking => properties.ducksAndLocks && LookDirection.y < 0 && !Locked && Grounded;

    internal VelocityManager velocityManager => field ??= new(properties.maxSpeedY);

    private float Gravity => properties.maxSpeedY / (timeToMaxY * 60);

    // A grounded player who ducks or locks stands still; in the air down is a direction like any other.
    private bool IsFreeToWalk => !Locked && !Ducking;

    public void EnableInput() => allowInput = true;

    public void DisableInput()
    {
        (allowInput, Locked, MoveDirection) = (false, false, default);
        velocityManager.move = velocityManager.dash = 0;
    }

    public void EnableGravity()
    {
        allowFalling = true;
        velocityManager.y = 0;
    }

    public void DisableGravity()
    {
        allowFalling = false;
        MoveDirection = new(MoveDirection.x, 0);
        velocityManager.y = 0;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        basePlayer.damageReceiver.OnDamageTaken += OnDamageTaken;
    }

    protected override void WhenStarted()
    {
        var weapons = player.weaponManager;
        weapons.OnExStart += StartEx;
        weapons.OnSuperStart += StartSuper;
        weapons.OnExFire += OnExFired;
        weapons.OnSuperEnd += OnSuperEnd;
        weapons.OnExEnd += ResetSuperAndEx;
        weapons.OnSuperEnd += ResetSuperAndEx;
        player.OnReviveEvent += OnRevive;
    }

    protected override void EachStep()
    {
        if (player.IsDead)
            return;
        Look();
        HandleInput();
        Fall();
        Move();
        HandleRaycasts();
        RememberMove();
        ClampToBounds();
        if (Grounded && (firmGround > 0 || LookDirection.x != 0))
            firmGround += BrimbleTime.FixedDelta;
    }

    protected override void EachFrameLate() => ClampToBounds();

    private void Look()
    {
        if (player.levelStarted && allowInput)
        {
            var ducksEasily = properties.ducksAndLocks && Grounded && !Locked && !IsUsingSuperOrEx;
            var x = player.input.GetAxisInt(PlayerInput.Axis.X);
            var y = player.input.GetAxisInt(PlayerInput.Axis.Y, crampedDiagonal: properties.ducksAndLocks, duckMod: ducksEasily);
            LookDirection = new(x, (int)GravityReversalMultiplier * y);
        }
        TrueLookDirection = new(LookDirection.x != 0 ? LookDirection.x : TrueLookDirection.x, LookDirection.y);
    }

    private void HandleInput()
    {
        if (!player.levelStarted)
            return;
        buffer.Age(BrimbleTime.FixedDelta);
        timeSinceGroundDash += BrimbleTime.FixedDelta;
        if ((!allowInput || (properties.buffersUntilLanding ? !CanDash : Dashing)) && hitState == HitState.Inactive)
            BufferInputs();
        if (!allowInput)
        {
            // A recoil wears off even if a scene has just taken the controls.
            if (hitState == HitState.Hit)
                HandleHit();
            return;
        }
        if (HandleDash())
            return;

        switch (hitState)
        {
            case HitState.Hit:
                HandleHit();
                return;
            case HitState.KnockedUp when properties.knockUpStuns:
                HandleKnockUp();
                break;
            default:
                HandleParry();
                HandleJumping();
                Locked = properties.ducksAndLocks && Grounded && player.input.actions.GetButton(BrimbleButton.Lock);
                break;
        }
        velocityManager.move = IsFreeToWalk ? properties.moveSpeed * player.input.GetAxisInt(PlayerInput.Axis.X) : 0;
    }

    private void Fall()
    {
        if (allowFalling && !Grounded && !Dashing && !(Level.Current?.LevelTime < TimeWithoutGravity))
        {
            velocityManager.y += Gravity * BrimbleTime.FixedDelta;
            ableToLand = velocityManager.y > 0;
        }
        if (Grounded)
            return;
        timeInAir += BrimbleTime.FixedDelta;

        // Late jump: a ledge forgives for a moment.
        if (jumpState == JumpManager.State.Ready && timeInAir > JUMP_BUFFER_TIME)
            jumpState = JumpManager.State.Used;
    }

    private void Move()
    {
        var velocity = ApplyForces(velocityManager.Total);
        if ((velocity.X > 0 && !right.able) || (velocity.X < 0 && !left.able))
            velocity.X = Blocked;

        // A moving platform can't push its rider into a wall.
        if (transform.Parent is not null && ((!right.able && MoveDirection.x > 0) || (!left.able && MoveDirection.x < 0)))
        {
            transform.SetPosition(x: lastPosition.X);
            velocity.X = Blocked;
        }
        transform.LocalPosition += new Vector3(velocity.X, velocity.Y * GravityReversalMultiplier, 0) * BrimbleTime.FixedDelta;
        if (!Grounded)
            return;
        transform.SetPosition(y: down.pos.Y);
        RidePlatform();
    }

    /// <summary>Less than a unit is no movement.</summary>
    private void RememberMove()
    {
        var local = transform.LocalPosition.AsVector2();
        MoveDirection = new(MathF.Truncate(local.X - lastPositionFixed.X), MathF.Truncate(local.Y - lastPositionFixed.Y));
        (lastPositionFixed, lastPosition) = (local, transform.Position.AsVector2());
    }
}
