namespace Game;

/// <summary>Floor, walls and ceiling, found with casts after every move; platforms that carry the player or let it drop through.</summary>
public partial class LevelPlayerMotor
{
    private const float RAY_DISTANCE = 2000;
    private const float GroundRayDistance = 1000;

    // Steps up to this height are walked up, drops up to that depth are walked down.
    private const float HighestStep = 20;
    private const float MAX_GROUNDED_FALL_DISTANCE = 30;
    private const float NoGround = 10000;

    private const float SecondsToRegainFooting = 0.5f;

    private const int wallMask = 1 << (int)Layers.Bounds_Walls;
    private const int ceilingMask = 1 << (int)Layers.Bounds_Ceiling;
    private const int groundMask = 1 << (int)Layers.Bounds_Ground;

    private readonly Hit[] floors = new Hit[16];
    private readonly List<Transform> ignoredPlatforms = [];
    private Surface up = Surface.None, down = Surface.None, left = Surface.None, right = Surface.None;
    private Routine? ignoreRoutine;

    // It counts from the player's own first step: the floor on which somebody idle was left may sink.
    private float firmGround = SecondsToRegainFooting;

    /// <summary>By the edge of the picture because the partner goes on, and hardly on firm ground again since.</summary>
    public bool IsTakenAlong => PlayerManager.Count > 1 && firmGround < SecondsToRegainFooting;

    public void ClearParent()
    {
        if (transform.Parent is not { } platform)
            return;
        platform.SceneObject.Get<LevelPlatform>()?.OnPlayerExit(transform);
        transform.SetParent(null);
    }

    private void HandleRaycasts()
    {
        var wasFreeAbove = up.able;
        var body = player.colliderManager;
        var (center, width, height) = (body.DefaultCenter, body.DefaultWidth, body.DefaultHeight);
        left = Find(new(1, height), -Vector2.UnitX, wallMask, width / 2);
        right = Find(new(1, height), Vector2.UnitX, wallMask, width / 2);
        up = Find(new(width, 1), new(0, GravityReversalMultiplier), GravityReversed ? groundMask : ceilingMask, height / 2);
        down = FindFloor();

        if (!Grounded)
        {
            if (!down.able)
            {
                OnGrounded();
                left.able = right.able = true;
            }
            if (!up.able && wasFreeAbove && IsCeiling(up))
                OnHitCeiling();
        }
        if (Grounded && MathF.Abs(transform.Position.Y - down.pos.Y) > MAX_GROUNDED_FALL_DISTANCE)
            LeaveGround(allowLateJump: properties.jumpsLate);

        Surface Find(Vector2 size, Vector2 direction, int mask, float limit)
        {
            var hit = Queries.BoxCast(center, size, direction, RAY_DISTANCE, mask);
            if (hit.Collider is null)
                return Surface.None;
            var distance = MathF.Abs(Vector2.Dot(center - hit.Point, direction));
            return new(hit.Collider.SceneObject, hit.Point) { able = distance >= limit };
        }
    }

    /// <summary>The highest one that a step can reach.</summary>
    private Surface FindFloor()
    {
        var (body, feet, upward) = (player.colliderManager, transform.Position.Y, GravityReversalMultiplier);
        var origin = body.DefaultCenter + new Vector2(0, body.DefaultHeight * upward);
        var count = Queries.BoxCastAll(
            origin, new(body.DefaultWidth, 1), new(0, -upward), GroundRayDistance, floors, GravityReversed ? ceilingMask : groundMask);
        var floor = new Surface(null, new(origin.X, -NoGround * upward));
        for (var i = 0; i < count; i++)
        {
            var (collider, point, _) = floors[i];
            if ((point.Y - floor.pos.Y) * upward > 0 && (point.Y - feet) * upward <= HighestStep)
                floor = new(collider!.SceneObject, new(origin.X, point.Y)) { able = MathF.Abs(feet - point.Y) >= HighestStep };
        }
        return floor;
    }

    // With the feet on the ceiling, a platform that can be dropped through is no obstacle overhead.
    private bool IsCeiling(Surface above) => !GravityReversed || above.gameObject?.Get<LevelPlatform>() is not { canFallThrough: true };

    /// <summary>A bubble floats on into a solid roof, whose inside would shove the rescued along like a wall.</summary>
    private void LeaveRoof()
    {
        var body = player.colliderManager;
        var top = body.DefaultCenter + new Vector2(0, body.DefaultHeight / 2);
        if (Queries.RayCast(top, Vector2.UnitY, 1, wallMask).Collider is { Bounds.MinY: var underside }
            && underside > BrimbleLevelCamera.Current?.transform.Position.Y)
            transform.AddPosition(y: underside - HighestStep - top.Y);
    }

    private void RidePlatform()
    {
        // One that was hidden since the last look would hide its rider too.
        var platform = down.gameObject is { ActiveInHierarchy: true } floor ? floor.Get<LevelPlatform>() : null;
        if (platform?.transform == transform.Parent)
            return;
        ClearParent();
        platform?.AddChild(transform);
    }

    private void Ignore(Transform platform)
    {
        ignoreRoutine?.Stop();
        ignoreRoutine = StartRoutine(ignorePlatform_cr(platform));
    }

    private IEnumerator<Wait> ignorePlatform_cr(Transform platform)
    {
        ignoredPlatforms.Add(platform);
        yield return BrimbleTime.WaitForSeconds(this, platformIgnoreTime);
        ignoredPlatforms.Remove(platform);
    }

    private void StopIgnoring()
    {
        ignoreRoutine?.Stop();
        ignoredPlatforms.Clear();
    }

    /// <summary>Out of walls and ceilings, and within the level.</summary>
    private void ClampToBounds()
    {
        var (x, y, z) = (transform.Position.X, transform.Position.Y, transform.Position.Z);
        var half = player.colliderManager.Width / 2;
        if (!left.able)
            x = MathF.Max(x, left.pos.X + half);
        if (!right.able)
            x = MathF.Min(x, right.pos.X - half);
        if (!up.able && IsCeiling(up))
        {
            var head = player.center.Y + player.collider.Size.Y / 2 * GravityReversalMultiplier - y;
            y = GravityReversed ? MathF.Max(y, up.pos.Y - head) : MathF.Min(y, up.pos.Y - head);
        }

        // A wall that moves can overtake a player, and the casts would let that one out on its far side.
        if (BrimbleLevelCamera.Current is { LeftWall: { } wall } view && x < wall + half)
            (x, firmGround) = (wall + half, view.autoScrolling ? SecondsToRegainFooting : 0);
        if (Level.Current is { } level)
            x = Math.Clamp(x, level.Left + half, MathF.Max(level.Left + half, level.Right - half));
        transform.Position = new(x, y, z);
    }

    /// <summary>What lies in one direction.</summary>
    private record struct Surface(SceneObject? gameObject, Vector2 pos)
    {
        public static readonly Surface None = new(null, default);

        /// <summary>The way there is free.</summary>
        public bool able = true;
    }
}
