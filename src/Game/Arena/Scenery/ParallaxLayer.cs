namespace Game;

/// <summary>Scenery that goes along with the level's camera for a part of its way, and so seems far, or very near.</summary>
public sealed class ParallaxLayer : AbstractPausableComponent
{
    public Type type;
    public float percentage;

    // Where it stands in the view while the camera is at the ends of its way.
    public Vector2 bottomLeft;
    public Vector2 topRight;

    private BrimbleLevelCamera _camera = null!;
    private Vector3 _startPosition;
    private Vector3 _cameraStartPosition;

    public enum Type
    {
        MinMax,
        Comparative,
        Centered,
    }

    public Vector2 offset => (_startPosition - _cameraStartPosition).AsVector2();

    protected override void WhenStarted()
    {
        _camera = BrimbleLevelCamera.Current!;
        (_startPosition, _cameraStartPosition) = (transform.Position, _camera.transform.Position);
    }

    protected override void EachFrameLate()
    {
        var camera = _camera.transform.Position.AsVector2();
        var start = _startPosition.AsVector2();
        var position = type switch
        {
            Type.MinMax => camera + new Vector2(
                float.Lerp(bottomLeft.X, topRight.X, ShareOf(camera.X, _camera.Left, _camera.Right)),
                float.Lerp(bottomLeft.Y, topRight.Y, ShareOf(camera.Y, _camera.Bottom, _camera.Top))),
            Type.Comparative => offset + camera * percentage,
            _ => start + (camera - start) * percentage,
        };
        transform.SetPosition(position.X, position.Y);
    }

    /// <summary>How far along its way the camera is; where it has no way to go, in the middle.</summary>
    private static float ShareOf(float at, float least, float most)
    {
        var share = (at + MathF.Abs(least)) / (most + MathF.Abs(least));
        return float.IsNaN(share) ? 0.5f : Math.Clamp(share, 0, 1);
    }
}
