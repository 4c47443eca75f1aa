namespace Game;

/// <summary>Copies a layout. Nothing in the game asks for it yet.</summary>
public static class RectTransformExtensions
{
    /// <summary>Takes the place of another piece, beside it under the same parent.</summary>
    public static RectTransform Copy(this RectTransform transform, RectTransform target)
    {
        transform.Parent = target.Parent;
        (transform.LocalScale, transform.LocalEulerAngles) = (target.LocalScale, target.LocalEulerAngles);
        (transform.AnchorMin, transform.AnchorMax, transform.Pivot) = (target.AnchorMin, target.AnchorMax, target.Pivot);
        transform.SizeDelta = target.SizeDelta;

        // Last, because the anchors and the pivot decide what it means.
        transform.LocalPosition = target.LocalPosition;
        return transform;
    }
}
