namespace Game;

/// <summary>Goes along with the camera by a share: above 0 it is far away, below 0 it hangs over the page.</summary>
public sealed class MapParallaxLayer : AbstractPausableComponent
{
    public float percentage;
    public Vector2 _cameraStartPosition;

    private Vector2 _startPosition;

    protected override void WhenStarted() => _startPosition = transform.Position2D;

    protected override void EachFrameLate()
    {
        var place = _startPosition - _cameraStartPosition + BrimbleMapCamera.Current!.Position * percentage;
        transform.SetPosition(place.X, place.Y);
    }
}
