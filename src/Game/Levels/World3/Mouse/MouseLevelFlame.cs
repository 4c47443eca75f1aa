namespace Game;

/// <summary>First only gas, which shows how far it will reach. It is no child of the cart, or it would stop shots.</summary>
public sealed class MouseLevelFlame : AbstractCollidableObject
{
    private const float ScaleTime = 1;

    /// <summary>Its nozzle while the cart faces left, and while it faces right.</summary>
    public Transform root = null!, flippedRoot = null!, cart = null!;

    /// <summary>-1 for the left one.</summary>
    public float side;

    private Routine? scaling;

    public float Size { get; private set; }

    public void Grow() => ScaleTo(1);

    public void GoOut()
    {
        SetColliderEnabled(false);
        ScaleTo(0);
    }

    public void SetColliderEnabled(bool enabled)
    {
        foreach (var collider in GetAll<Collider>())
            collider.Enabled = enabled;
        animator!.SetBool("Lit", enabled);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SetColliderEnabled(false);
        Get<Renderer>()!.Enabled = false;
    }

    protected override void EachFrameLate() => transform.Position = (cart.LocalScale.X > 0 ? root : flippedRoot).Position;

    private void ScaleTo(float goal)
    {
        scaling?.Stop();
        scaling = TweenValue(Size, goal, MathF.Abs(goal - Size) * ScaleTime, EaseUtils.EaseType.linear, size =>
        {
            Size = size;
            Get<Renderer>()!.Enabled = size > 0;
            if (size > 0)
                transform.SetScale(side * size, size);
        });
    }
}
