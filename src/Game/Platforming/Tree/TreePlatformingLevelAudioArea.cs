namespace Game;

/// <summary>The sound of the hollow trunk, for as long as one player, always the same, is inside.</summary>
public sealed class TreePlatformingLevelAudioArea : AbstractPausableComponent
{
    public const string Key = "amb_treecave";
    private const float FadeTime = 1;

    /// <summary>Its ends in the world; height does not matter.</summary>
    public float startPoint, endPoint;

    protected override void WhenStarted() => StartRoutine(check_sound_cr());

    // A fade takes the place of the sound's own level.
    private Routine Fade(float from, float to) => TweenValue(
        from, to, FadeTime, EaseUtils.EaseType.linear,
        static share => AudioManager.Attenuation(Key, true, share * TreeSounds.All[Key].Volume));

    private IEnumerator<Wait> check_sound_cr()
    {
        yield return WaitFor(0.2f);
        var player = new PlayerTarget();
        while (true)
        {
            yield return WaitUntil(IsInside);
            AudioManager.PlayLoop(Key);
            yield return Fade(0, 1);
            yield return WaitUntil(() => !IsInside());
            yield return Fade(1, 0);
            AudioManager.Stop(Key);
        }

        bool IsInside() => player.Position.X > startPoint && player.Position.X < endPoint;
    }
}
