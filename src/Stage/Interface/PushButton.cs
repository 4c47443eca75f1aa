using System.Numerics;

namespace Stage;

/// <summary>
/// Can be clicked, or chosen with the arrow keys and pressed with Enter, while an <see cref="EventSystem"/> is on.
/// It tints the image beside it.
/// </summary>
[OnePerObject]
public sealed class PushButton : Component
{
    public Color NormalColor = Color.White;
    public Color SelectedColor = Color.Hex("#f3c04b");

    /// <summary>Brightens either colour.</summary>
    public float ColorMultiplier = 1;

    public event Action? Clicked;

    /// <summary>No group above it keeps it out of reach.</summary>
    public bool IsInteractable => IsActiveAndEnabled && Groups.All(static group => group.Interactable);

    private IEnumerable<CanvasGroup> Groups
    {
        get
        {
            for (var above = Transform; above is not null; above = above.Parent)
                if (above.SceneObject.Get<CanvasGroup>() is { Enabled: true } group)
                    yield return group;
        }
    }

    public void Click() => Clicked?.Invoke();

    protected internal override void EachFrameLate()
    {
        if (Get<Image>() is { } image)
            image.Color = (EventSystem.Current?.Selected == SceneObject ? SelectedColor : NormalColor)
                * new Color(ColorMultiplier, ColorMultiplier, ColorMultiplier);
    }

    internal bool IsUnder(Vector2 mouse)
    {
        if (Transform is not RectTransform own || !own.IsAt(mouse) || !Groups.All(static group => group.BlocksRaycasts))
            return false;
        return own.FindAbove<ScrollView>()?.Transform is not RectTransform view || view.IsAt(mouse);
    }
}
