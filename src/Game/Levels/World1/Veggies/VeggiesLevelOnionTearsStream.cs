namespace Game;

/// <summary>The jet from her eye into the sky. It is only for show.</summary>
public sealed class VeggiesLevelOnionTearsStream : AbstractSceneComponent
{
    public VeggiesLevelOnionTearsStream Create(Vector2 position, int scale)
    {
        var stream = this.CopyAt(position);
        stream.transform.SetScale(x: scale);
        return stream;
    }

    public void End() => animator!.SetBool("Ending", true);
}
