/*
 * Fades a sign's card and the dark behind it to the pair of strengths that Show, Hide or Clear
 * asks for, all through Fade.
 */
namespace Game;

/// <summary>The sewing card in the sky that tells which sign is coming, and the dusk around it.</summary>
public sealed class FlyingBlimpLevelConstellation : AbstractPausableComponent
{
    private const float FadeTime = 0.5f;
    private const float DimWithCard = 0.25f, DimWithSign = 0.13f;

    public Renderer blackDim = null!;

    public void Show(FlyingBlimpLevelBlimpLady.constellationPossibility sign)
    {
        PlayHere("level_flying_blimp_lady_constellation_loop");
        // The clips bear the names of the enum members, so renaming a member breaks this.
        animator!.Play(sign.ToString());
        Fade(1, DimWithCard);
    }

    public void Hide() => Fade(0, DimWithSign);

    public void Clear() => Fade(0, 0);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Get<Renderer>()!.Color = Color.White.WithAlpha(0);
        blackDim.Color = Color.Clear;
    }

    private void Fade(float card, float dim)
    {
        // Otherwise an unfinished fade would fight the new one.
        StopAllRoutines();
        FadeTo(card, FadeTime, Get<Renderer>()!);
        FadeTo(dim, FadeTime, blackDim);
    }
}
