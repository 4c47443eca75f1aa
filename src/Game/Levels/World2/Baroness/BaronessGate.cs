namespace Game;

internal static class BaronessGate
{
    /// <summary>Whoever comes out of the gate comes out of the dark.</summary>
    public static IEnumerator<Wait> fade_color_cr(Component actor, float fadeTime)
    {
        var look = actor.GetInChildren<Renderer>()!;
        look.SetTint(Color.Black);
        return look.tint_cr(Color.White, fadeTime);
    }
}
