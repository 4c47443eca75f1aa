/*
 * Moves the walker's body by velocity while it walks or climbs, and by tweened positions while it
 * hops. The hops start from the player's ladder events and call back when they land, which moves
 * the player's state on. The ladder manager listens to the same events, holding the ladder and
 * switching the collider off from the first hop to the end of the last.
 */
namespace Game;

/// <summary>Walks in eight directions, climbs, and hops on and off ladders.</summary>
public sealed class MapPlayerMotor : AbstractMapPlayerComponent
{
    private const float SPEED = 2.5f;
    private const float LADDER_EXIT_JUMP = 0.2f, HalfHopTime = 0.15f;

    public Vector2 velocity { get; private set; }

    public override void OnPause() => rigidbody2D!.Velocity = default;

    protected override void WhenCreated()
    {
        // The base method sets player, which the subscriptions need.
        base.WhenCreated();
        player.LadderEnterEvent += (point, _, end) =>
            StartRoutine(ladder_cr(point, isUpward: end == MapLadder.Location.Bottom, player.LadderEnterComplete));
        player.LadderExitEvent += (exit, end) =>
            StartRoutine(ladder_cr(exit, isUpward: end == MapLadder.Location.Top, player.LadderExitComplete));
    }

    protected override void EachFrame()
    {
        // A zero vector can't be normalized without giving NaN. Diagonals keep the same speed: (1,
        // 1) becomes about 1.77 each way, not 2.5. During hops the velocity is zero, so it doesn't
        // pull against the tween.
        var axis = player.StandsStill || Direction == default ? default : Vector2.Normalize(Direction);
        rigidbody2D!.Velocity = velocity = player.state switch
        {
            MapPlayerController.State.Walking => axis * SPEED,
            MapPlayerController.State.Ladder => new(0, axis.Y * SPEED),
            _ => default,
        };
    }

    protected override void EachFrameLate()
    {
        // Runs after the frame's movement and holds the climber between the ladder's ends.
        // Math.Clamp throws if bottom lies above top.
        if (player is { state: MapPlayerController.State.Ladder, ladderManager.Current: { } ladder })
            transform.SetPosition(y: Math.Clamp(transform.Position.Y, ladder.bottom.Y, ladder.top.Y));
    }

    private IEnumerator<Wait> ladder_cr(Vector2 end, bool isUpward, Action whenDone)
    {
        var start = player.Position;
        // The peak is 0.2 above the higher end. Hopping up from (0, 1) to (0.4, 1.3) it is (0.2,
        // 1.5), reached after 0.15 seconds, with as long again to land.
        var top = new Vector2((start.X + end.X) / 2, (isUpward ? end.Y : start.Y) + LADDER_EXIT_JUMP);
        yield return Hop(start, top, EaseUtils.EaseType.easeOutSine);
        yield return Hop(top, end, EaseUtils.EaseType.easeInSine);
        whenDone();

        Routine Hop(Vector2 from, Vector2 to, EaseUtils.EaseType ease) =>
            TweenValue(0, 1, HalfHopTime, ease, share => player.Position = Vector2.Lerp(from, to, share));
    }
}

/// <summary>Ladders lead over walls, so nothing stops who is on one.</summary>
public sealed class MapPlayerLadderManager : AbstractMapPlayerComponent
{
    public MapPlayerLadderObject? Current { get; private set; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Current is set as the hop begins, so Enable finds the ladder even if the walker was held
        // in mid-air.
        player.LadderEnterEvent += (_, ladder, _) => (Current, Get<Collider>()!.Enabled) = (ladder, false);
        player.LadderExitCompleteEvent += () => (Current, Get<Collider>()!.Enabled) = (null, true);
    }
}
