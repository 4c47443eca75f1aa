namespace Game;

/// <summary>Fits a picture of 16 to 9 into any screen, smaller by as much as the player's overscan setting wants.</summary>
public abstract class AbstractBrimbleCamera : AbstractSceneComponent
{
    private const float MostOverscan = 0.1f;

    private Camera? _camera;

    public Camera camera => _camera.IsAlive ? _camera : _camera = Get<Camera>()!;

    /// <summary>What it sees of the world.</summary>
    public Rect Bounds => camera.Bounds;

    internal static float ShareOfScreen => 1 - MostOverscan * SettingsData.Data.overscan;

    /// <param name="margin">Grows the view on every side.</param>
    public bool ContainsPoint(Vector2 point, Vector2 margin = default)
    {
        var (left, bottom, right, top) = Bounds;
        return point.X >= left - margin.X && point.X < right + margin.X && point.Y >= bottom - margin.Y && point.Y < top + margin.Y;
    }

    public void UpdateRect()
    {
        var aspect = (float)Window.Width / Window.Height;
        var size = new Vector2(ShareOfScreen);
        if (aspect > Camera.Aspect)
            size.X *= Camera.Aspect / aspect;
        else
            size.Y *= aspect / Camera.Aspect;
        camera.Viewport = Rect.Around(new(0.5f, 0.5f), size);
    }

    protected override void WhenCreated() => camera.Background = null;

    protected override void EachFrameLate() => UpdateRect();
}

/// <summary>Shows what is drawn over the game: menus, banners, the health of the players.</summary>
public sealed class BrimbleUICamera : AbstractBrimbleCamera;
