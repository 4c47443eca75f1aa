namespace Stage;

/// <summary>
/// Beside a camera: changes its finished picture. Several do it one after another, in the order of the object's components.
/// </summary>
public abstract class ImageEffect : Component
{
    protected internal abstract void Draw(Picture source, Picture destination);
}
