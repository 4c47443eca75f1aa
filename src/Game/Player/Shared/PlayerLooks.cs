namespace Game;

/// <summary>Tints and flickering, on foot as in the air. Neither disturbs the other.</summary>
internal static class PlayerLooks
{
    // Invulnerable
    private const float FaintTime = 0.05f, ClearTime = 0.2f;
    private const float Faint = 0.3f;

    public static void SetTint(this Renderer look, Color color) => look.Color = color.WithAlpha(look.Color.A);

    public static void SetOpacity(this Renderer look, float alpha) => look.Color = look.Color.WithAlpha(alpha);

    public static IEnumerator<Wait> tint_cr(Renderer look, Color end, float time)
    {
        var start = look.Color;
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            look.SetTint(Color.Lerp(start, end, t / time));
            yield return Wait.Frame;
        }
        look.SetTint(end);
    }

    public static IEnumerator<Wait> flicker_cr(Renderer look, Func<bool> lasts)
    {
        for (var t = 0f; lasts(); t += BrimbleTime.Delta)
        {
            look.SetOpacity(t % (FaintTime + ClearTime) < FaintTime ? Faint : 1);
            yield return Wait.Frame;
        }
        look.SetOpacity(1);
    }
}
