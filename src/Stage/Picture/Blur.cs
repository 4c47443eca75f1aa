namespace Stage;

/// <summary>Puts the camera's picture out of focus.</summary>
public sealed class Blur : ImageEffect
{
    private const float RadiusOnDesign = 10;

    public float blurSize = 1;

    protected internal override void Draw(Picture source, Picture destination)
    {
        if (blurSize > 0)
            source.BlurTo(destination, blurSize * RadiusOnDesign * source.Height / Window.DesignHeight);
        else
            source.CopyTo(destination);
    }
}
