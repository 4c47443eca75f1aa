using static Game.EaseUtils;

namespace Game;

/// <summary>Follows the walkers over the page. The edge of its picture is a wall, so that two of them stay together.</summary>
public sealed class BrimbleMapCamera : AbstractBrimbleGameCamera
{
    private const float SPEED = 6, ORTHO_SIZE = 3.6f;
    private const float FarSquared = 0.1f;

    public bool centerOnPlayer = true;
    public EdgeCollider edgeCollider = null!;

    private Map.Camera properties = new();
    private float edgeSize;
    private bool hasEdge = true;

    public static BrimbleMapCamera? Current { get => field.IsAlive ? field : null; private set; }

    public Vector2 Position
    {
        get => _position.AsVector2();
        private set
        {
            _position = new(value, 0);
            Move();
        }
    }

    protected override float OrthographicSize => ORTHO_SIZE;

    private Vector2 Target => WithinPage(Map.Current!.PlayerCenter, ORTHO_SIZE / camera.OrthographicSize);

    internal static SceneObject Template()
    {
        var edge = new EdgeCollider();
        return new("Camera", tag: nameof(Tags.MainCamera), layer: (int)Layers.Bounds_Walls)
        {
            new Camera(), new Blur(), new BrimbleMapCamera { edgeCollider = edge }, edge, new Limelight(),
        };
    }

    public void Init(Map.Camera properties)
    {
        this.properties = properties;
        zoom = 1;
        Position = Target;
    }

    /// <summary>The nearest place from which nothing beyond the page is seen.</summary>
    public Vector2 WithinPage(Vector2 place, float zoom = 1)
    {
        var offset = new Vector2(Camera.Aspect, 1) * ORTHO_SIZE / zoom;
        return Vector2.Min(Vector2.Max(place, properties.Page.Min + offset), properties.Page.Max - offset);
    }

    public Routine MoveToPosition(Vector2 position, float time, float zoom)
    {
        // A view may have widened the picture.
        this.zoom = ORTHO_SIZE / camera.OrthographicSize;
        Zoom(zoom, time, EaseType.easeInOutSine);
        var start = Position;
        return TweenValue(0, 1, time, EaseType.easeInOutSine, share => Position = Vector2.Lerp(start, position, share));
    }

    public bool IsCameraFarFromPlayer() => Vector2.DistanceSquared(Position, Target) > FarSquared;

    public void SetActiveCollider(bool active) => edgeCollider.Enabled = hasEdge = active;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
    }

    protected override void EachFrame()
    {
        if (Map.Current!.CurrentState == Map.State.Event)
            return;
        var target = new Vector2(properties.moveX ? Target.X : Position.X, properties.moveY ? Target.Y : Position.Y);
        if (centerOnPlayer)
            Position = Vector2.Lerp(Position, target, Clock.Delta * SPEED);

        // Who got out of the picture, by a ladder or during a talk, must be let back in.
        edgeCollider.Enabled = hasEdge && Array.TrueForAll(Map.Current.players, IsInPicture);
        if (edgeSize == camera.OrthographicSize)
            return;
        edgeSize = camera.OrthographicSize;
        var (w, h) = (edgeSize * Camera.Aspect, edgeSize);
        edgeCollider.Points = [new(-w, -h), new(-w, h), new(w, h), new(w, -h), new(-w, -h)];
    }

    private static bool IsInPicture(MapPlayerController? walker) => walker is null || Current!.ContainsPoint(walker.Position);
}

/// <summary>Hands the camera of a map to a clip: while it is on, the camera is what the clip writes here. No map has one yet.</summary>
public sealed class CameraAnimationController : Component
{
    public bool CenterOnPlayer = true;
    public float OrthoSize = 3.6f;
    public float Blur;

    public void ApplyProperties()
    {
        var view = BrimbleMapCamera.Current!;
        var blur = view.Get<Blur>()!;
        (view.centerOnPlayer, view.camera.OrthographicSize) = (CenterOnPlayer, OrthoSize);
        (blur.Enabled, blur.blurSize) = (Blur > 0, Blur);
    }

    protected override void EachFrame() => ApplyProperties();
}
