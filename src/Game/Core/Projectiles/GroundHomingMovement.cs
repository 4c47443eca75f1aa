namespace Game;

/// <summary>Runs its object along the ground after a player, too fast to stop in time. It waits until it is told whom to track.</summary>
public sealed class GroundHomingMovement : AbstractPausableComponent
{
    // It leans against its run, so many degrees a frame and at most.
    private const float LeanStep = 1.15f, MaxLean = 6;

    public bool startOnCreate;
    public float maxSpeed;
    public float acceleration;

    /// <summary>The share of its speed that it keeps at a wall.</summary>
    public float bounceRatio;

    public bool bounceEnabled;
    public float leftPadding, rightPadding;
    public bool destroyOffScreen;
    public bool enableRadishRot;

    private float lean;

    public enum Direction
    {
        Left,
        Right,
    }

    public AbstractPlayerController? TrackingPlayer { get; set; }

    /// <summary>Off, it runs in the <see cref="MoveDirection"/> that it is given.</summary>
    public bool EnableHoming { get; set; }

    public Direction MoveDirection { get; set; }

    public float velocityX { get; private set; }

    private int Way => MoveDirection == Direction.Right ? 1 : -1;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        EnableHoming |= startOnCreate;
        lean = MathUtils.DeltaAngle(0, transform.LocalEulerAngles.Z);
        StartRoutine(loop_cr());
    }

    private IEnumerator<Wait> loop_cr()
    {
        yield return WaitUntil(() => TrackingPlayer is not null);
        while (true)
        {
            if (Enabled)
            {
                Track();
                Run(BrimbleTime.Delta * hitPauseCoefficient);
            }
            yield return Wait.Frame;
        }
    }

    private void Track()
    {
        if (!TrackingPlayer.IsAlive || TrackingPlayer.IsDead)
            TrackingPlayer = PlayerManager.GetNext();
        if (!EnableHoming || TrackingPlayer is null)
            return;
        MoveDirection = TrackingPlayer.transform.Position.X > transform.Position.X ? Direction.Right : Direction.Left;
        if (lean * Way < MaxLean)
            lean += LeanStep * Way;
    }

    private void Run(float seconds)
    {
        var level = Level.Current!;
        velocityX = MathF.Min(MathF.Max(velocityX + Way * acceleration * seconds, -maxSpeed), maxSpeed);
        var x = transform.LocalPosition.X + velocityX * seconds;
        if (bounceEnabled && x < level.Left + leftPadding)
            (x, velocityX) = (level.Left + leftPadding, velocityX * -bounceRatio);
        if (bounceEnabled && x > level.Right - rightPadding)
            (x, velocityX) = (level.Right - rightPadding, velocityX * -bounceRatio);
        if (destroyOffScreen)
        {
            var half = GetInChildren<Renderer>()?.Bounds.Width / 2 ?? 0;
            if (x < level.Left - half || x > level.Right + half)
                SceneObject.Destroy();
        }
        transform.SetLocalPosition(x: x, z: 0);
        if (enableRadishRot)
            transform.SetLocalEulerAngles(z: lean);
    }
}
