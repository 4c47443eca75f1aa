namespace Game;

internal static class BaronessGate
{
    /// <summary>Whoever comes out of the gate comes out of the dark.</summary>
    public static IEnumerator<Wait> fade_color_cr(Component actor, float fadeTime)
    {
        var look = actor.GetInChildren<Renderer>()!;
        for (var t = 0f; t < fadeTime; t += BrimbleTime.Delta)
        {
            look.Color = Color.Lerp(Color.Black, Color.White, t / fadeTime);
            yield return Wait.Frame;
        }

        // The flash of a hit puts back the colour that it found.
        while (look.Material == Material.Lit)
            yield return Wait.Frame;
        look.Color = Color.White;
    }
}
