namespace Game;

/// <summary>The smoke of his entrance. It hangs in the air until the wind has carried it off.</summary>
public sealed class FlyingGenieLevelPuff : Effect
{
    private const float Wind = 100, FadesAt = -540, EndX = -740;

    public void DriftOff() => StartRoutine(handle_puff_cr());

    private IEnumerator<Wait> handle_puff_cr()
    {
        yield return MoveTo(transform.Position2D.Set(x: FadesAt), Wind);
        FadeTo(0, 1);
        yield return MoveTo(transform.Position2D.Set(x: EndX), Wind);
        OnEffectComplete();
    }
}
