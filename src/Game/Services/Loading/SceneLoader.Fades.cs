using System.Diagnostics;

namespace Game;

/// <summary>The veil before the screen, the icon on it, and the music behind.</summary>
public sealed partial class SceneLoader
{
    private void SetFaderAlpha(float alpha)
    {
        fader?.Color = Color.White with { A = alpha };
        fader?.Enabled = alpha > 0;
    }

    private void SetIconAlpha(float alpha) => icon?.Alpha = alpha;

    /// <summary>
    /// Whoever sits before a dark screen waits no longer because a busy machine manages few frames. A test run goes by these alone.
    /// </summary>
    private static float GoOn(float t, long begun) =>
        Scene.LoadsInBackground ? MathF.Max(t + Clock.Delta, (float)Stopwatch.GetElapsedTime(begun).TotalSeconds) : t + Clock.Delta;

    /// <summary>The rare ones are only made when they are wanted. Whichever is shown begins anew.</summary>
    private void Show(Icon wanted)
    {
        if (icon is null)
            return;
        SceneObject? shown = null;
        foreach (var child in icon.Transform.Children)
        {
            child.SceneObject.Active = false;
            if (child.SceneObject.Name == wanted.ToString())
                shown = child.SceneObject;
        }
        if (shown is null)
            icon.SceneObject.Add(LoadingIcons.Make(wanted));
        else
            shown.Active = true;
    }

    /// <param name="interruptOnLoad">Ends early when the scene is there.</param>
    private IEnumerator<Wait> imageFade_cr(Action<float> setAlpha, float time, float start, float end, bool interruptOnLoad = false)
    {
        setAlpha(start);
        var begun = Stopwatch.GetTimestamp();
        for (var t = 0f; t < time && !(interruptOnLoad && doneLoadingSceneAsync);)
        {
            var alpha = float.Lerp(start, end, t / time);
            setAlpha(alpha);
            t = GoOn(t, begun);
            OnFaderValue?.Invoke(t / time);
            if (interruptOnLoad)
                EndTransitionDelay = alpha * ICON_OUT_TIME;
            yield return Wait.Frame;
        }
        setAlpha(end);
        if (interruptOnLoad && !doneLoadingSceneAsync)
            EndTransitionDelay = ICON_OUT_TIME;
    }

    private IEnumerator<Wait> iconFadeIn_cr()
    {
        if (properties.icon == Icon.None)
            yield break;
        Show(properties.icon == Icon.Random ? (Icon)Chance.Int((int)Icon.Brimble_Head, (int)Icon.Hourglass + 1) : properties.icon);
        yield return StartRoutine(imageFade_cr(SetIconAlpha, ICON_IN_TIME, 0, 1, interruptOnLoad: true));
    }

    private IEnumerator<Wait> iconFadeOut_cr()
    {
        var alpha = properties.icon == Icon.None ? 0 : 1;
        yield return StartRoutine(imageFade_cr(SetIconAlpha, ICON_OUT_TIME, alpha, 0));
    }

    private void FadeOutBGM(float time)
    {
        fadingBGM?.Stop();
        fadingBGM = StartRoutine(fadeBGM_cr(time));
    }

    private IEnumerator<Wait> fadeBGM_cr(float time)
    {
        if (AudioNoiseHandler.noiseHandler.IsAlive)
            AudioNoiseHandler.noiseHandler.OpticalSound();
        // A fade that follows another must not take its silence for what the players chose.
        volumesBefore ??= (AudioManager.bgmOptionsVolume, AudioManager.sfxOptionsVolume);
        var start = AudioManager.bgmOptionsVolume;
        for (var t = 0f; t < time; t += Clock.Delta)
        {
            AudioManager.bgmOptionsVolume = float.Lerp(start, AudioManager.VOLUME_MIN, t / time);
            yield return Wait.Frame;
        }
        AudioManager.bgmOptionsVolume = AudioManager.VOLUME_MIN;
        AudioManager.StopBGM();
    }

    private void ResetBgmVolume()
    {
        fadingBGM?.Stop();
        if (volumesBefore is { } volumes)
            (AudioManager.bgmOptionsVolume, AudioManager.sfxOptionsVolume) = volumes;
        volumesBefore = null;
    }
}
