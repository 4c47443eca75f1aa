namespace Game;

/// <summary>Lets an animation move a picture behind or in front of its neighbours. No scene has one yet.</summary>
public sealed class AnimatableSortingOrder : Component
{
    /// <summary>An order within the layer, whatever it is called: animations know it by this name.</summary>
    public float sortingLayer;

    private Renderer? sr;

    protected override void WhenStarted() => sr = Get<Renderer>();

    protected override void EachFrame() => sr?.Order = (int)sortingLayer;
}
