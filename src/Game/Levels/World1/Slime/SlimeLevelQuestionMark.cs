namespace Game;

/// <summary>Circles about the slime: it hurts, unless it is parried.</summary>
public sealed class SlimeLevelQuestionMark : AbstractProjectile
{
    protected override float DestroyLifetime => 0;

    /// <param name="slimeScaleX">Mirrored twice, the mark reads the right way round.</param>
    public void Show(bool shown, float slimeScaleX)
    {
        if (shown)
            transform.SetScale(x: slimeScaleX);
        animator?.SetBool("IsOn", shown);
        IsSolid = shown;
    }
}
