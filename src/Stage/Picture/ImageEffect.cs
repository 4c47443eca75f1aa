namespace Stage;

/// <summary>
/// Beside a camera it changes that camera's finished picture, anywhere else that of the whole window with all that lies over it. Several
/// do it one after another, in the order of the object's components.
/// </summary>
public abstract class ImageEffect : Component
{
    internal bool IsAtWork => IsActiveAndEnabled && !IsNeutral;

    /// <summary>It would leave the picture as it is, so none is made for it.</summary>
    protected virtual bool IsNeutral => false;

    protected internal abstract void Draw(RenderSurface source, RenderSurface destination);

    protected internal override void WhenCreated()
    {
        if (Get<Camera>() is null)
            View.Add(this);
    }
}
