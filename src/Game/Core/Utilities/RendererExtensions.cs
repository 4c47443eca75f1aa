/*
 * Changes one aspect of a renderer's look at a time; tint_cr fades through SetTint, which reads
 * the current alpha on each call, so a change of opacity during the fade survives.
 */
namespace Game;

/// <summary>A picture's layer, tint and opacity. None disturbs another.</summary>
public static class RendererExtensions
{
    /// <param name="order">Without it, it keeps its own.</param>
    public static void PutOn(this Renderer look, SpriteLayer layer, int? order = null) =>
        (look.SortingLayer, look.Order) = (layer.ToString(), order ?? look.Order);

    public static void SetTint(this Renderer look, Color color) => look.Color = color.WithAlpha(look.Color.A);

    public static void SetOpacity(this Renderer look, float alpha) => look.Color = look.Color.WithAlpha(alpha);

    public static IEnumerator<Wait> tint_cr(this Renderer look, Color end, float time)
    {
        var start = look.Color;
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            look.SetTint(Color.Lerp(start, end, t / time));
            yield return Wait.Frame;
        }
        // The loop stops before t / time reaches 1, so this lands exactly on the end; with a time
        // of 0 it is the only step.
        look.SetTint(end);
    }
}
