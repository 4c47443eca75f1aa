namespace Game;

/// <summary>Something that stands on the page: the lower, the farther in front.</summary>
public class MapSprite : AbstractPausableComponent
{
    public Vector2 Position
    {
        get => transform.Position2D;
        set => transform.Position = new(value, value.Y);
    }

    /// <summary>Walkers can be behind it.</summary>
    protected virtual bool ChangesDepth => true;

    protected void SetLayer(Renderer renderer)
    {
        if (ChangesDepth)
            (renderer.SortingLayer, renderer.Order) = (nameof(SpriteLayer.Map), 0);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        GetAllInChildren<Renderer>(inactiveToo: true).ForEach(SetLayer);
    }

    protected override void EachFrame()
    {
        if (transform.Position is var place && place.Z != place.Y)
            transform.SetPosition(z: place.Y);
    }
}
