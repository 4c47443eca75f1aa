namespace Game;

/// <summary>Moves a picture past its neighbours, one step every few frames, also during a pause. No scene has one yet.</summary>
public sealed class SpriteOrderChanger : AbstractSceneComponent
{
    public int change = 1;
    public int frameDelay = 2;

    private Renderer? renderer;
    private int t;

    protected override void WhenCreated() => renderer = Get<Renderer>();

    protected override void EachFrame()
    {
        if (t >= frameDelay)
        {
            t = 0;
            renderer?.Order += change;
        }
        t++;
    }
}
