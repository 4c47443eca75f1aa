/*
 * Keeps _position, the place meant for the view, and changes it as the level's mode asks. The
 * level calls Init on the switched-off camera, which takes over mode, zoom and limits and may add
 * walls at the sides. From then on EachFrame renews the limits, lets Follow change _position,
 * eases a view too large for the arena to the middle and calls Move. The routines for zoom and
 * sliding write the same fields, so they work beside the following and not instead of it.
 */
namespace Game;

/// <summary>The camera of every level. Once a frame it moves towards the players, in the way that the level's settings ask for.</summary>
public sealed partial class BrimbleLevelCamera : AbstractBrimbleGameCamera
{
    // Pace
    public const float CENTER_SPEED = 10;
    public const float LERP_SPEED = 2;
    public const float RELATIVE_LERP_SPEED = 5;
    public const float PLATFORMING_LERP_SPEED = 5;

    // Walls that travel along
    private const float WallLength = 2000;
    private const float WallRetreat = 100;

    private Mode mode;
    private bool moveX;
    private bool moveY;
    private Level.Bounds bounds = new();
    private SceneObject? leftCollider;
    private SceneObject? rightCollider;

    public enum Mode
    {
        Lerp,
        TrapBox,
        Relative,
        Platforming,
        Path,
        Static = 10000,
    }

    public static BrimbleLevelCamera? Current { get => field.IsAlive ? field : null; private set; }

    // How far it may go in this frame.
    public float Left { get; private set; }
    public float Right { get; private set; }
    public float Bottom { get; private set; }
    public float Top { get; private set; }

    /// <summary>The face of the wall that travels behind the players, if there is one.</summary>
    public float? LeftWall => leftCollider?.Transform.Position.X + Level.BOUND_COLLIDER_SIZE / 2;

    protected override float OrthographicSize => 360;

    /// <summary>A level camera as every scene needs it, switched off until the level sets it up.</summary>
    public static SceneObject Template() => new("Camera", z: -10, tag: nameof(Tags.MainCamera))
    {
        new Camera(),
        new Blur(),
        new BrimbleLevelCamera { Enabled = false },
    };

    public void Init(Level.Camera settings)
    {
        Enabled = true;
        (mode, zoom, bounds) = (settings.mode, settings.zoom, settings.bounds);
        (moveX, moveY) = (settings.moveX, settings.moveY);
        InitPath(settings);
        UpdateBounds();
        if (settings.colliders)
            CreateColliders();
    }

    public void MoveRightCollider() => rightCollider?.Transform.AddPosition(x: WallRetreat);

    public void DisableRightCollider() => rightCollider?.Active = false;

    /// <summary>Sways by a degree, for ever.</summary>
    public IEnumerator<Wait> rotate_camera()
    {
        var t = 0f;
        while (true)
        {
            t += BrimbleTime.Delta;
            // Between -1 and 1 degree; there and back takes 4π, about 12.6, seconds.
            transform.SetLocalEulerAngles(z: MathF.Sin(t / 2));
            yield return Wait.Frame;
        }
    }

    public IEnumerator<Wait> change_zoom_cr(float newSize, float time)
    {
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            // Starts from the zoom reached so far, not from a stored first value, so the change
            // runs ahead of an even one.
            zoom = float.Lerp(zoom, newSize, t / time);
            yield return Wait.Frame;
        }
        // The loop ends before its share reaches 1. With a time of zero this line is the whole
        // change.
        zoom = newSize;
        yield return Wait.Frame;
    }

    /// <param name="slideAmount">Where to, not how far.</param>
    public IEnumerator<Wait> slide_camera_cr(Vector3 slideAmount, float time)
    {
        var start = _position;
        for (var t = 0f; t < time;)
        {
            // Counted before the step, so the last one works with a share of at least 1. Z is
            // taken from slideAmount too, and in modes other than Static, Follow may change
            // _position meanwhile.
            t += BrimbleTime.Delta;
            _position = Vector3.Lerp(start, slideAmount, EaseUtils.Ease(EaseUtils.EaseType.easeInOutSine, 0, 1, t / time));
            yield return Wait.Frame;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
    }

    /// <summary>
    /// Following starts from where the scene or InitPath has put the transform.
    /// </summary>
    protected override void WhenStarted() => _position = transform.Position;

    protected override void EachFrame()
    {
        if (PlayerManager.Count <= 0)
            return;
        // Afresh each time, since the limits depend on Width and Height, half the view's size,
        // which need not stay the same.
        UpdateBounds();
        // Kept because the two tests below ease from here and drop what Follow did on that axis.
        // They count in Static mode as well.
        var before = _position;
        Follow();

        // A view wider than the arena stands in its middle.
        if (2 * Width > bounds.Width)
            _position = _position with { X = float.Lerp(before.X, 0, Share(CENTER_SPEED)) };
        if (2 * Height > bounds.Height)
            _position = _position with { Y = float.Lerp(before.Y, 0, Share(CENTER_SPEED)) };
        Move();
    }

    protected override void EachFrameLate()
    {
        base.EachFrameLate();
        Move();
    }

    /// <summary>
    /// At speed 5, a frame of 0.02 seconds goes a tenth of the way. The cap keeps a long frame from
    /// shooting past the target.
    /// </summary>
    private static float Share(float speed) => MathF.Min(1, speed * BrimbleTime.Delta);

    private void Follow()
    {
        switch (mode)
        {
            case Mode.Static:
                break;
            case Mode.TrapBox:
                Approach(PlayerManager.CameraCenter, MathF.Min(1, LERP_SPEED * Clock.Delta));
                break;
            case Mode.Relative:
                Approach(RelativeTarget(), Share(RELATIVE_LERP_SPEED));
                _position = _position with { Z = float.Lerp(_position.Z, 0, Share(RELATIVE_LERP_SPEED)) };
                break;
            case Mode.Platforming:
                // Never back.
                var center = PlayerManager.Center;
                Approach(center with { X = MathF.Max(center.X, _position.X) }, Share(PLATFORMING_LERP_SPEED));
                break;
            case Mode.Path:
                FollowPath();
                break;
            default:
                Approach(PlayerManager.Center, Share(LERP_SPEED));
                break;
        }
    }

    private void Approach(Vector2 target, float share)
    {
        // The target is limited, not the place itself, so a view outside the limits glides back
        // in. An axis that doesn't follow aims at where it is, but is limited all the same.
        var x = Clamp(moveX ? target.X : _position.X, Left, Right);
        var y = Clamp(moveY ? target.Y : _position.Y, Bottom, Top);
        _position = new(float.Lerp(_position.X, x, share), float.Lerp(_position.Y, y, share), _position.Z);
    }

    /// <summary>Where the players are in the arena, there the camera is on its own way.</summary>
    private Vector2 RelativeTarget()
    {
        if (Level.Current is not { } level)
            return PlayerManager.Center;
        var center = PlayerManager.Center;
        // Players a quarter of the way through the level give 0.25; with Left at -360 and Right at
        // 360 the view then aims at -180. Beyond the level's ends the nearer end counts.
        var x = Math.Clamp((center.X - level.Left) / level.Width, 0, 1);
        var y = Math.Clamp((center.Y - level.Ground) / level.Height, 0, 1);
        return new(float.Lerp(Left, Right, x), float.Lerp(Bottom, Top, y));
    }

    private void UpdateBounds()
    {
        // The left and bottom bounds count outwards from the middle: with left at 1000 and Width
        // at 640, the centre may go to -360. A side that isn't enabled sets no limit.
        Left = bounds.leftEnabled ? Width - bounds.left : float.MinValue;
        Right = bounds.rightEnabled ? bounds.right - Width : float.MaxValue;
        Bottom = bounds.bottomEnabled ? Height - bounds.bottom : float.MinValue;
        Top = bounds.topEnabled ? bounds.top - Height : float.MaxValue;
    }

    // The limits may cross where the arena is smaller than the view.
    private static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    private void CreateColliders()
    {
        var root = new SceneObject("Colliders");
        SceneObject.Add(root);
        // Half a thickness outside, so that the inner face lies on the edge, which LeftWall relies
        // on. The quarter turn sets the long side upright.
        leftCollider = Wall("Level_Wall_Left", Bounds.MinX - Level.BOUND_COLLIDER_SIZE / 2, 90);
        rightCollider = Wall("Level_Wall_Right", Bounds.MaxX + Level.BOUND_COLLIDER_SIZE / 2, -90);

        SceneObject Wall(string name, float x, float angle)
        {
            var wall = new SceneObject(name, tag: nameof(Tags.Wall), layer: (int)Layers.Bounds_Walls)
            {
                new BoxCollider { Size = new(WallLength, Level.BOUND_COLLIDER_SIZE), IsTrigger = true },
            };
            root.Add(wall);
            wall.Transform.Position = new(x, 0, 0);
            wall.Transform.EulerAngles = new(0, 0, angle);
            return wall;
        }
    }
}
