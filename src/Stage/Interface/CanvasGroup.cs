namespace Stage;

/// <summary>Fades everything below its object on a canvas as one picture, and takes it out of reach.</summary>
[OnePerObject]
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>Off, buttons in here can't be chosen.</summary>
    public bool Interactable = true;

    /// <summary>Off, the mouse reaches what lies behind.</summary>
    public bool BlocksRaycasts = true;
}
