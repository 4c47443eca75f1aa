/*
 * Carries out effect requests by finding the SoundGroup for a key and handing the work to it. A
 * key this component lacks gives no group, so the handler ends quietly, or answers false when
 * asked whether it plays. The calls for all effects walk the list of groups instead, and
 * SnapshotTransition bypasses groups to blend the mixer.
 */
namespace Game;

/// <summary>What is asked of one key, or of all sound effects. Keys that others hold pass by.</summary>
public sealed partial class AudioManagerComponent
{
    private void OnPlay(string key)
    {
        if (Find(key) is not { } group)
            return;
        LogPlaying(key, variation: false);
        group.Play();
    }

    private void OnPlayLoop(string key)
    {
        if (Find(key) is not { } group)
            return;
        LogPlaying(key, variation: false);
        group.PlayLoop();
    }

    private void OnStop(string key) => Find(key)?.Stop();

    private void OnPause(string key) => Find(key)?.Pause();

    private void OnUnpause(string key) => Find(key)?.Unpause();

    private bool OnIsPlaying(string key) => Find(key)?.CheckIfPlaying() ?? false;

    private void OnFollowOject(string key, Transform? transform)
    {
        if (Find(key) is not { } group)
            return;
        // The target is stored even if it is null or gone, but a position is passed on only from a
        // live one. Sources take it only while playing, so ask for this after Play.
        group.emissionTransform = transform;
        if (transform.IsAlive)
            group.FollowObject(transform.Position);
    }

    private void OnAttenuation(string key, bool attenuating, float endVolume) => Find(key)?.OnAttenuate(attenuating, endVolume);

    private void OnSFXSlowDown(string key, float end, float time)
    {
        if (Find(key) is { } group)
            StartRoutine(group.change_pitch_sfx(end, time));
    }

    private void OnSFXVolume(string key, float end, float time)
    {
        if (Find(key) is not { } group)
            return;
        // Stop the old fade before its handle is overwritten, or it could no longer be reached.
        group.fade?.Stop();
        group.fade = StartRoutine(group.change_volume_sfx(end, time));
    }

    private void OnStopAll() => sounds.ForEach(static group => group.Stop());

    private void OnPauseAllSFX() => sounds.ForEach(static group => group.Pause());

    private void OnUnpauseAllSFX() => sounds.ForEach(static group => group.Unpause());

    private void SnapshotTransition(string[] snapshotNames, float[] weights, float time)
    {
        var mixer = AudioManagerMixer.GetMixer();
        var snapshots = new List<MixerSnapshot>();
        var shares = new List<float>();
        // An unknown name drops out together with its weight, so both lists stay aligned: weights
        // 1 and 0 with a bad second name blend as just 1. Zip ends at the shorter array.
        foreach (var (name, weight) in snapshotNames.Zip(weights))
        {
            if (mixer.Find(name) is { } snapshot)
            {
                snapshots.Add(snapshot);
                shares.Add(weight);
            }
            else
            {
                Log.Error("Snapshot string is invalid", name);
            }
        }
        mixer.Blend([.. snapshots], [.. shares], time);
    }

    private SoundGroup? Find(string key) => dict.GetValueOrDefault(key);

    /// <summary>
    /// Groups log with false and single sources with true, so ShowAudioVariations picks one of the
    /// two levels, never both.
    /// </summary>
    private static void LogPlaying(string what, bool variation)
    {
        if (ShowAudioPlaying && ShowAudioVariations == variation)
            Log.Info(what);
    }
}
