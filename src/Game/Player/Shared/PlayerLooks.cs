/*
 * Makes a renderer blink for as long as its caller's condition holds.
 */
namespace Game;

/// <summary>Flickering, on foot as in the air.</summary>
internal static class PlayerLooks
{
    // Invulnerable
    private const float FaintTime = 0.05f, ClearTime = 0.2f;
    private const float Faint = 0.3f;

    public static IEnumerator<Wait> flicker_cr(Renderer look, Func<bool> lasts)
    {
        for (var t = 0f; lasts(); t += BrimbleTime.Delta)
        {
            // Each round lasts 0.25 seconds: faint for the first 0.05, clear for the rest.
            look.SetOpacity(t % (FaintTime + ClearTime) < FaintTime ? Faint : 1);
            yield return Wait.Frame;
        }
        look.SetOpacity(1);
    }
}
