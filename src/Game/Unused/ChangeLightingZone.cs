namespace Game;

/// <summary>
/// Shade or lamplight: it tints walkers the more the nearer they are to its middle. They keep the last tint. No map has one yet.
/// </summary>
public sealed class ChangeLightingZone : MapZone
{
    public Color _minTint = Color.White;
    public Color _maxTint = Color.White;
    public float _maxDistance = 1;

    protected override void EachTriggerStep(Collider other)
    {
        if (other.Get<MapPlayerController>() is not { } walker)
            return;
        var share = Vector2.Distance(walker.Position, transform.Position.AsVector2()) / _maxDistance;
        walker.animationController.renderer.Color = Color.Lerp(_minTint, _maxTint, MathF.Min(share, 1));
    }
}
