namespace Game;

/// <summary>What levels do to a player's way: fans and moving floors, gravity that points up, walks that are part of a scene.</summary>
public partial class LevelPlayerMotor
{
    private bool forceLaunchUp;

    public bool GravityReversed { get; private set; }

    public float GravityReversalMultiplier => GravityReversed ? -1 : 1;

    public void AddForce(VelocityManager.Force force)
    {
        if (!velocityManager.forces.Contains(force))
            velocityManager.forces.Add(force);
    }

    public void RemoveForce(VelocityManager.Force force)
    {
        // A draught that ends at the very lift-off has not given gravity back yet.
        if (velocityManager.forces.Remove(force) && force.yAxisForce && forceLaunchUp)
            EnableGravity();
        force.yAxisForce = false;
    }

    /// <summary>Turns the body about its middle.</summary>
    public void SetGravityReversed(bool reversed)
    {
        if (GravityReversed == reversed)
            return;
        GravityReversed = reversed;
        player.animationController.OnGravityReversed();
        transform.AddPosition(y: -2 * (player.center.Y - transform.Position.Y));
    }

    /// <summary>Walks to a place by itself; the caller has taken the controls away.</summary>
    public IEnumerator<Wait> MoveToX_cr(float x, int endingLookDirection)
    {
        var way = transform.Position.X < x ? 1 : -1;
        (MoveDirection, LookDirection) = (default, new(way, 0));
        while ((x - transform.Position.X) * way > 0)
        {
            velocityManager.move = IsFreeToWalk ? properties.moveSpeed * way : 0;
            yield return Wait.Frame;
        }
        velocityManager.move = 0;
        (MoveDirection, LookDirection) = (default, new(endingLookDirection, 0));
        yield return Wait.Frame;
        LookDirection = default;
    }

    /// <summary>Off to the right, until the scene ends.</summary>
    public void OnPlatformingLevelExit() => StartRoutine(platformingExit_cr());

    private IEnumerator<Wait> platformingExit_cr()
    {
        while (true)
        {
            if (Dashing)
                DashComplete();
            (allowInput, Locked, LookDirection) = (false, false, new(1, 0));
            velocityManager.move = properties.moveSpeed;
            yield return Wait.Step;
        }
    }

    private Vector2 ApplyForces(Vector2 velocity)
    {
        var (ground, air, isLifting) = velocityManager.SumForces();
        if (hitState == HitState.Hit || IsUsingSuperOrEx)
            return velocity;
        if (!isLifting)
        {
            forceLaunchUp = false;
            return velocity with { X = velocity.X + (Grounded ? ground : air) };
        }
        if (!Grounded)
        {
            FrameDelayedCallback(EnableGravity, 1);

            // Who rises slowly is still within a step of the floor.
            ableToLand &= velocity.Y + air <= 0;
            return velocity with { Y = velocity.Y + air };
        }
        if (!forceLaunchUp)
        {
            LeaveGround();
            DisableGravity();
            forceLaunchUp = true;
        }
        return velocity;
    }

    /// <summary>The speeds that together move the player.</summary>
    public sealed class VelocityManager(float maxSpeedY)
    {
        /// <summary>Walking, dashing and being knocked back, in units per second.</summary>
        public float move, dash, hit;

        public List<Force> forces { get; } = [];

        /// <summary>A share of the fastest fall.</summary>
        public float y
        {
            get;
            set => field = Math.Clamp(value, StrongestRise, 1);
        }

        public Vector2 Total => new(move + dash + hit, -maxSpeedY * MathF.Max(y, -1));

        public void Clear() => move = dash = hit = y = 0;

        public (float Ground, float Air, bool IsLifting) SumForces()
        {
            var (ground, air, isLifting) = (0f, 0f, false);
            foreach (var force in forces)
            {
                if (!force.enabled)
                    continue;
                ground += force.type == Force.Type.Air ? 0 : force.value;
                air += force.type == Force.Type.Ground ? 0 : force.value;
                isLifting |= force.yAxisForce;
            }
            return (ground, air, isLifting);
        }

        /// <summary>Something that pushes; whoever made it may change it while it does.</summary>
        public sealed class Force(Force.Type type = Force.Type.All, float value = 0, bool yAxis = false)
        {
            public bool enabled = true;
            public Type type = type;
            public float value = value;

            /// <summary>Up, away from gravity, instead of sideways.</summary>
            public bool yAxisForce = yAxis;

            public enum Type
            {
                All,
                Ground,
                Air,
            }
        }
    }
}
