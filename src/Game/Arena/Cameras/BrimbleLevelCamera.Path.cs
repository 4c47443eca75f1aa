/*
 * Leads the level camera along a path in Path mode. Init hands the settings to InitPath, and
 * Follow then calls FollowPath once a frame. That makes a target from the players, looks for the
 * nearest point of the path, limits the speed and writes the outcome to _position before EachFrame
 * calls Move. LockCamera, SetAutoScroll, OffsetCamera and DrawTo only store wishes, which
 * FollowPath reads when its turn comes.
 */
namespace Game;

/// <summary>The way of run-and-shoot stages: along a path, as fast as the players are ahead.</summary>
public sealed partial class BrimbleLevelCamera
{
    public const float AUTOSCROLL_SPEED = 200;
    public const float AUTOSCROLL_CHECK = 500;
    public const float OFFSET_AMOUNT = 500;
    public const float PATH_LERP_SPEED = 15;
    public const float PATH_MAX_SPEED_BEFORE_ACCELERATION = 1000;
    public const float PATH_ACCELERATION = 5000;

    // What whoever runs ahead sees of what comes
    private const float Foresight = 420;

    private VectorPath? path;
    private bool pathMovesOnlyForward;
    private bool stabilizeY;
    private float stabilizePaddingTop;
    private float stabilizePaddingBottom;
    private bool leftOffset;
    /// <summary>
    /// MinValue stands for no progress yet, so the first step on a forward-only path passes.
    /// </summary>
    private float _minPathValue = float.MinValue;
    private float drawnTo = float.MinValue;
    private float _speedLastFrame;

    public bool cameraLocked { get; private set; }
    public bool cameraOffset { get; private set; }
    public bool autoScrolling { get; private set; }
    public float autoScrollSpeedMultiplier { get; private set; } = 1;

    public void LockCamera(bool lockCamera) => cameraLocked = lockCamera;

    public void SetAutoScroll(bool isScrolling) => autoScrolling = isScrolling;

    public void SetAutoscrollSpeedMultiplier(float multiplier) => autoScrollSpeedMultiplier = multiplier;

    public void OffsetCamera(bool cameraOffset, bool leftOffset) => (this.cameraOffset, this.leftOffset) = (cameraOffset, leftOffset);

    /// <summary>For the next frame it goes at least there, however far back somebody is.</summary>
    public void DrawTo(float x) => drawnTo = x;

    /// <summary>
    /// Needs mode to be set already, as Init does, or the jump to the start of the path would be
    /// judged by the old mode.
    /// </summary>
    private void InitPath(Level.Camera settings)
    {
        (path, pathMovesOnlyForward) = (settings.path, settings.pathMovesOnlyForward);
        (stabilizeY, stabilizePaddingTop, stabilizePaddingBottom) =
            (settings.stabilizeY, settings.stabilizePaddingTop, settings.stabilizePaddingBottom);
        if (mode == Mode.Path && path is not null)
            transform.Position = path.Lerp(0);
    }

    private void FollowPath()
    {
        float seconds = BrimbleTime.Delta;
        // A frame without time would divide by zero below. What DrawTo asked for outlasts such a
        // frame.
        if (path is null || seconds <= 0)
            return;
        var position = _position.AsVector2();
        var target = stabilizeY ? StabilizedCenter() : PlayerManager.Center;

        // Or a runner would be held in the air over a gap. The edge behind takes along whoever hangs back.
        foreach (var player in PlayerManager.Living)
            target.X = MathF.Max(target.X, player.center.X + Foresight - Width);
        // The furthest wish wins: with Width, half the view, at 640, a runner at 1000 asks for
        // 780, and a DrawTo of 900 goes beyond that.
        target.X = MathF.Max(target.X, drawnTo);
        drawnTo = float.MinValue;
        if (cameraOffset)
            target.X += leftOffset ? OFFSET_AMOUNT : -OFFSET_AMOUNT;

        // Speed limit: it grows while the players run ahead.
        var next = path.GetClosestPoint(position, target, moveX, moveY);
        var needed = Vector2.Distance(next, position) / seconds;
        // After a speed of 1000, a frame of 0.02 seconds allows 1100, so next lies at most 22
        // away; the lerp below then covers 0.3 of that.
        var fastest = MathF.Max(_speedLastFrame + PATH_ACCELERATION * seconds, PATH_MAX_SPEED_BEFORE_ACCELERATION);
        if (needed > fastest)
            next = position + Vector2.Normalize(next - position) * (fastest * seconds);
        _speedLastFrame = MathF.Min(needed, fastest);
        // Nearer the start than before: the view stands still for this frame, autoscroll included.
        if (pathMovesOnlyForward && Progress(next) < _minPathValue)
            return;

        if (!cameraLocked)
            position = autoScrolling ? Scrolled(position, seconds) : Vector2.Lerp(position, next, Share(PATH_LERP_SPEED));
        // Measured at the place reached, not at next, or the lerp's lag would shut off stretches
        // that the view has not passed yet.
        if (pathMovesOnlyForward)
            _minPathValue = Progress(position);
        _position = new(position, _position.Z);

        float Progress(Vector2 place) => path.GetClosestNormalizedPoint(position, place, moveX, moveY);
    }

    private Vector2 Scrolled(Vector2 position, float seconds)
    {
        var ahead = new Vector2(transform.Position.X + AUTOSCROLL_CHECK, transform.Position.Y);
        var way = path!.GetClosestPoint(position, ahead, moveX, moveY) - position;
        var step = autoScrollSpeedMultiplier * AUTOSCROLL_SPEED * seconds;
        // The first case also catches a way of zero length, which Normalize would turn into NaN.
        return way.Length() <= step ? position + way : position + Vector2.Normalize(way) * step;
    }

    /// <summary>Small jumps don't move the view.</summary>
    private Vector2 StabilizedCenter()
    {
        return (PlayerManager.DoesPlayerExist(PlayerId.PlayerOne), PlayerManager.DoesPlayerExist(PlayerId.PlayerTwo)) switch
        {
            (true, true) => (Stabilized(PlayerId.PlayerOne) + Stabilized(PlayerId.PlayerTwo)) / 2,
            (true, false) => Stabilized(PlayerId.PlayerOne),
            (false, true) => Stabilized(PlayerId.PlayerTwo),
            _ => PlayerManager.Center,
        };

        Vector2 Stabilized(PlayerId player)
        {
            var center = PlayerManager.GetPlayer(player)!.center;
            var (x, y) = (center.X, center.Y);
            // With the view at 0 and both paddings at 100, a player at 80 gives 0, one at 130
            // gives 30 and one at -150 gives -50.
            if (y > _position.Y + stabilizePaddingTop)
                return new(x, y - stabilizePaddingTop);
            return new(x, y < _position.Y - stabilizePaddingBottom ? y + stabilizePaddingBottom : _position.Y);
        }
    }
}
