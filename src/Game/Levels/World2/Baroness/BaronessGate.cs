namespace Game;

internal static class BaronessGate
{
    /// <summary>Small enough to fit the opening, and so far from it that all are clear of its frame.</summary>
    private const float SizeInside = 0.5f, Doorway = 110;

    /// <summary>
    /// Whoever comes out of the gate comes out of the dark: small and faint at first, so that nobody stands black before its frame.
    /// </summary>
    public static IEnumerator<Wait> step_out_cr(Component actor, float fadeTime)
    {
        var look = actor.GetInChildren<Renderer>()!;
        var (gate, size) = (actor.SceneObject.Transform.Position2D, look.SceneObject.Transform.LocalScale);
        for (var t = 0f; t < fadeTime; t += BrimbleTime.Delta)
        {
            var way = Math.Clamp(Math.Max(t / fadeTime, Vector2.Distance(gate, actor.SceneObject.Transform.Position2D) / Doorway), 0, 1);
            look.SetTint(Color.Lerp(Color.Black, Color.White, way));
            look.SetOpacity(Math.Min(1, way * 1.5f));
            look.SceneObject.Transform.LocalScale = size * float.Lerp(SizeInside, 1, way);
            yield return Wait.Frame;
        }
        look.SetTint(Color.White);
        look.SetOpacity(1);
        look.SceneObject.Transform.LocalScale = size;
    }
}
