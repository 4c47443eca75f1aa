/*
 * Sizes and lights one flame. Grow and GoOut tween Size towards 1 or 0, while SetColliderEnabled
 * switches the harm and the burning picture together, so gas can be seen before it hurts.
 */
namespace Game;

/// <summary>First only gas, which shows how far it will reach.</summary>
public sealed class MouseLevelFlame : AbstractCollidableObject
{
    private const float ScaleTime = 1;

    /// <summary>-1 for the left one, until the cart turns round.</summary>
    public float side;

    private Routine? scaling;

    public float Size { get; private set; }

    public void Hide()
    {
        SetColliderEnabled(false);
        Get<Renderer>()!.Enabled = false;
    }

    public void Grow() => ScaleTo(1);

    public void GoOut()
    {
        SetColliderEnabled(false);
        ScaleTo(0);
    }

    public void SetColliderEnabled(bool enabled)
    {
        IsSolid = enabled;
        animator!.SetBool("Lit", enabled);
    }

    private void ScaleTo(float goal)
    {
        // Two running tweens would both write Size, so the old one goes first.
        scaling?.Stop();
        // Time follows the distance left: from 0.4 to 1 takes 0.6 seconds.
        scaling = TweenValue(Size, goal, MathF.Abs(goal - Size) * ScaleTime, EaseUtils.EaseType.linear, size =>
        {
            Size = size;
            Get<Renderer>()!.Enabled = size > 0;
            if (size > 0)
                transform.SetScale(side * size, size);
        });
    }
}
