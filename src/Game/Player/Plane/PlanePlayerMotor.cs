/*
 * Flies the aeroplane in fixed steps by way of an unseen point, pos. The stick and outside forces
 * move the point, and the aeroplane closes a share of the gap in each step. Walls then push back
 * the aeroplane itself, while the level's edges hold the point. Besides this, it remembers early
 * presses for the parry and the weapons, which fetch them through TakePress.
 */
namespace Game;

/// <summary>Flight in eight directions. The stick moves a point at full speed at once, and the aeroplane is pulled after it.</summary>
public sealed class PlanePlayerMotor : AbstractPlanePlayerComponent
{
    // Flight
    private const float DIAGONAL_FALLOFF = 0.75f;
    private const float ANALOG_THRESHOLD = 0.35f;
    /// <summary>
    /// The share of the gap closed in a second's worth of steps. In steady flight at 520 the
    /// aeroplane trails its point by about 520 / 15, or 35 units.
    /// </summary>
    private const float EASING_TIME = 15;
    private const float HIT_STUN_TIME = 0.15f;

    // Edges
    public const float PADDING_TOP = 65, PADDING_BOTTOM = 35, PADDING_LEFT = 70, PADDING_RIGHT = 30;
    /// <summary>
    /// Root and length fit the paddings: -20 - 50 is -70 on the left, -20 + 50 is 30 on the right,
    /// 15 + 50 is 65 above and 15 - 50 is -35 below. Change one and the others must follow.
    /// </summary>
    private const float FeelerLength = 50, FeelerWidth = 100;
    private static readonly Vector2 FeelerRoot = new(-20, 15);

    private readonly List<Force> externalForces = [];
    private readonly InputBuffer<BufferedInput> buffer = new();
    private Vector2 pos;
    private bool damageStun;

    public enum BufferedInput
    {
        Jump,
        Super,
    }

    public Properties properties { get; } = new();

    public Trilean2 MoveDirection { get; private set; }

    /// <summary>Of the aeroplane as it is seen.</summary>
    public Vector2 Velocity { get; private set; }

    public void AddForce(Force force) => externalForces.Add(force);

    public void RemoveForce(Force force) => externalForces.Remove(force);

    /// <summary>
    /// The step passes no seconds, having aged the buffer already. When both buttons go down
    /// together, the jump wins.
    /// </summary>
    public void BufferInputs(float seconds = 0)
    {
        buffer.Age(seconds);
        if (actions.GetButtonDown(BrimbleButton.Jump))
            BufferInput(BufferedInput.Jump);
        else if (actions.GetButtonDown(BrimbleButton.Super))
            BufferInput(BufferedInput.Super);
    }

    public void BufferInput(BufferedInput input) => buffer.Keep(input);

    public bool HasBufferedInput(BufferedInput input) => buffer.Has(input);

    public void ClearBufferedInput() => buffer.Clear();

    /// <summary>Uses up a press of this frame, or one that came a moment too early.</summary>
    public bool TakePress(BufferedInput early, BrimbleButton now)
    {
        // A remembered press counts like a fresh one. Clearing the whole buffer afterwards keeps
        // one press from acting twice, and drops any other press that was waiting.
        if (!actions.GetButtonDown(now) && !HasBufferedInput(early))
            return false;
        ClearBufferedInput();
        return true;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        player.damageReceiver.OnDamageTaken += OnDamageTaken;
        player.OnReviveEvent += OnRevive;
    }

    /// <summary>
    /// Left at zero, the point would drag the aeroplane off to the origin.
    /// </summary>
    protected override void WhenStarted() => pos = transform.Position2D;

    protected override void EachStep()
    {
        var seconds = BrimbleTime.FixedDelta;
        // Stone stops flight and the ageing of the buffer alike. A step of no length would divide
        // by zero in Velocity.
        if (player.Stoned || seconds == 0)
            return;

        // Early presses
        buffer.Age(seconds);
        // A busy weapon lets neither a parry nor an EX begin, so presses made meanwhile are kept
        // until it is done.
        if (player.WeaponBusy)
            BufferInputs();

        // Knocked back
        MoveDirection = damageStun ? new(-1, 0) : new(Stick(PlayerInput.Axis.X), Stick(PlayerInput.Axis.Y));

        Move(seconds);
        KeepOffWalls();
        KeepInLevel();
    }

    /// <summary>
    /// A revive or a change of the level's edges may leave the point outside between two steps.
    /// </summary>
    protected override void EachFrameLate() => KeepInLevel();

    /// <summary>
    /// Past the threshold just the direction counts: 0.4 flies as fast as 1, and 0.35 itself is
    /// still rest.
    /// </summary>
    private int Stick(PlayerInput.Axis axis) => player.input.GetAxis(axis) switch
    {
        > ANALOG_THRESHOLD => 1,
        < -ANALOG_THRESHOLD => -1,
        _ => 0,
    };

    private void Move(float seconds)
    {
        Vector2 way = MoveDirection;
        // On a slant each axis gets three quarters: 390 of 520, together about 552, so a little
        // faster than straight flight.
        var speed = player.Shrunk ? properties.shrunkSpeed : properties.speed;
        if (way.X != 0 && way.Y != 0)
            speed *= DIAGONAL_FALLOFF;
        pos += way * (speed * seconds);

        // Pushed about
        foreach (var push in externalForces)
            if (push.enabled)
                pos += push.force * seconds;

        // Pulled after
        var from = transform.Position2D;
        // A step of 0.02 seconds closes 0.3 of the gap. The limit of 1 keeps a step longer than a
        // fifteenth of a second from shooting past the point.
        var to = Vector2.Lerp(from, pos, MathF.Min(1, seconds * EASING_TIME));
        transform.Position = new(to, 0);
        Velocity = (to - from) / seconds;
    }

    private void KeepOffWalls()
    {
        // Read once, so all four feelers start from the same spot even after a push. Between two
        // walls too close together the right one has the last word.
        var from = transform.Position2D + FeelerRoot;
        if (Feel(from, -Vector2.UnitX, Layers.Bounds_Walls) is { } left)
            transform.SetPosition(x: left.X + PADDING_LEFT);
        if (Feel(from, Vector2.UnitX, Layers.Bounds_Walls) is { } right)
            transform.SetPosition(x: right.X - PADDING_RIGHT);
        if (Feel(from, Vector2.UnitY, Layers.Bounds_Ceiling) is { } ceiling)
            transform.SetPosition(y: ceiling.Y - PADDING_TOP);
        if (Feel(from, -Vector2.UnitY, Layers.Bounds_Ground) is { } ground)
            transform.SetPosition(y: ground.Y + PADDING_BOTTOM);
    }

    /// <summary>
    /// Sweeps a thin slab, 100 wide across its way, and returns the point it touched, or null for
    /// none.
    /// </summary>
    private static Vector2? Feel(Vector2 from, Vector2 direction, Layers layer)
    {
        Vector2 size = direction.X != 0 ? new(1, FeelerWidth) : new(FeelerWidth, 1);
        var hit = Queries.BoxCast(from, size, direction, FeelerLength, 1 << (int)layer);
        return hit.Collider is null ? null : hit.Point;
    }

    private void KeepInLevel()
    {
        if (Level.Current is { } level)
            pos = Vector2.Clamp(
                pos,
                new(level.Left + PADDING_LEFT, level.Ground + PADDING_BOTTOM),
                new(level.Right - PADDING_RIGHT, level.Ceiling - PADDING_TOP));
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (info.damage > 0 && !player.IsDead)
            StartRoutine(stun_cr());
    }

    private void OnRevive(Vector3 position)
    {
        // The point must move too, or the aeroplane would be pulled back towards the place where
        // it died.
        transform.Position = position;
        (pos, MoveDirection, damageStun) = (position.AsVector2(), default, false);
    }

    private IEnumerator<Wait> stun_cr()
    {
        damageStun = true;
        yield return WaitFor(HIT_STUN_TIME);
        damageStun = false;
    }

    public sealed class Properties
    {
        public float speed = 520;
        public float shrunkSpeed = 720;
    }

    /// <summary>A wind or a magnet, in units a second. Whoever adds it keeps it, and may change it at any time.</summary>
    public sealed class Force(Vector2 force, bool enabled)
    {
        public Vector2 force = force;
        public bool enabled = enabled;
    }
}
