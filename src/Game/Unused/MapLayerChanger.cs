namespace Game;

/// <summary>
/// Lifts walkers above what stands around them, or sets them down again, until another zone says otherwise. No map has one yet.
/// </summary>
public sealed class MapLayerChanger : MapZone
{
    public int sortingOrder;

    protected override void OnWalkerEnters(MapPlayerController walker)
    {
        foreach (var renderer in walker.GetAllInChildren<Renderer>())
            renderer.Order = sortingOrder;
    }

    protected override void EachTriggerStep(Collider other)
    {
        if (other.Get<MapPlayerController>() is { } walker && walker.animationController.renderer.Order != sortingOrder)
            OnWalkerEnters(walker);
    }
}
