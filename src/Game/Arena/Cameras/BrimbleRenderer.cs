namespace Game;

/// <summary>The last to touch a picture: it gives the whole window the look that the players chose in the options.</summary>
public sealed class BrimbleRenderer : AbstractSceneComponent
{
    private const float ReferenceHeight = 1080;

    public static BrimbleRenderer? Instance { get => field.IsAlive ? field : null; private set; }

    internal static SceneObject Template() => new("Renderer")
    {
        new BrimbleRenderer(), new ChromaticAberrationFilmGrain(), new BlurGamma(),
    };

    /// <summary>Effects are measured in pixels of a full picture of 1080 lines; this makes real ones of them.</summary>
    internal static float ScaleOf(RenderSurface picture) =>
        MathF.Min(picture.Height, picture.Width / Camera.Aspect) / ReferenceHeight * AbstractBrimbleCamera.ShareOfScreen;

    protected override void WhenCreated()
    {
        if (Instance is null)
            Instance = this;
        else
            SceneObject.Destroy();
    }
}
