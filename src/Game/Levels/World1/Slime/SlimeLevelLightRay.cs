/*
 * Fades a ray of light in and out for as long as it exists, pausing at each end.
 */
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
        var visible = startVisible ? 1 : 0;
        FadeTo(visible, 0);
        while (true)
        {
            yield return WaitFor(holdTime);
            // Waits for the fade to finish before holding again; with the default times a full
            // cycle takes 2 * (1.5 + 1) = 5 seconds.
            yield return FadeTo(visible = 1 - visible, fadeTime);
        }
    }
}
