namespace Game;

/// <summary>Light through the leaves that comes and goes.</summary>
public sealed class SlimeLevelLightRay : AbstractPausableComponent
{
    public float holdTime = 1.5f;
    public float fadeTime = 1;
    public bool startVisible;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        StartRoutine(main_cr());
    }

    private IEnumerator<Wait> main_cr()
    {
        var renderer = Get<Renderer>()!;
        var visible = startVisible ? 1 : 0;
        while (true)
        {
            Show(visible);
            yield return BrimbleTime.WaitForSeconds(this, holdTime);
            for (var t = 0f; t < fadeTime; t += BrimbleTime.Delta)
            {
                Show(float.Lerp(visible, 1 - visible, t / fadeTime));
                yield return Wait.Frame;
            }
            visible = 1 - visible;
        }

        void Show(float alpha) => renderer.Color = Color.White.WithAlpha(alpha);
    }
}
