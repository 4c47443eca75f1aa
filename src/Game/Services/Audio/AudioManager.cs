/*
 * Passes sound requests from the game to its listeners through static events, without knowing who
 * they are. Each AudioManagerComponent subscribes its handlers and acts on the keys it holds; a
 * request without subscribers does nothing. Most key-based calls lower the key first, because
 * sound groups store theirs in lower case. Effects are addressed by key, while music requests
 * carry none and go to the whole score.
 */
namespace Game;

/// <summary>
/// The one place where the game asks for sound. It names a sound by its key, and every <c>AudioManagerComponent</c> on stage that holds
/// the key plays it.
/// </summary>
public static partial class AudioManager
{
    private static bool _muted;
    private static bool checkIfPlaying;

    public delegate void OnSfxHandler(string key);

    public delegate bool OnCheckIfPlaying(string key);

    public delegate void OnTransformHandler(string key, Transform? transform);

    /// <summary>
    /// With attenuation true the sound takes endVolume; with false it returns to its original
    /// volume and endVolume is ignored.
    /// </summary>
    public delegate void OnAttenuationHandler(string key, bool attenuation, float endVolume);

    public delegate void OnChangeSFXHandler(string key, float end, float time);

    public delegate void OnChangeBGMHandler(float end, float time);

    /// <summary>
    /// When fadeOut is false, endVolume has no effect: the music rises from 0 to the volume its
    /// player already has.
    /// </summary>
    public delegate void OnChangeBGMVolumeHandler(float end, float time, bool fadeOut);

    /// <summary>
    /// The third array ends up as the pitch step per frame, not as a time. Entries with the same
    /// index form one phase.
    /// </summary>
    public delegate void OnWarbleBGMPitchHandler(float[] minValue, float[] maxValue, float[] warbleTime, float[] playTime);

    /// <summary>
    /// Names and weights are paired by position.
    /// </summary>
    public delegate void OnSnapshotHandler(string[] names, float[] weight, float time);

    public delegate void OnBGMPlayListManualHandler(bool loopPlayListAfter);

    /// <summary>
    /// Static events keep their subscribers alive, so a listener has to unsubscribe when it goes.
    /// </summary>
    public static event OnSfxHandler? OnPlayEvent;
    public static event OnSfxHandler? OnPlayLoopEvent;
    public static event OnSfxHandler? OnStopEvent;
    public static event OnSfxHandler? OnPauseEvent;
    public static event OnSfxHandler? OnUnpauseEvent;
    public static event OnCheckIfPlaying? OnCheckEvent;
    public static event OnTransformHandler? OnFollowObject;
    public static event OnAttenuationHandler? OnAttenuation;
    public static event OnChangeSFXHandler? OnSFXSlowDown;
    public static event OnChangeSFXHandler? OnSFXFadeVolume;
    public static event Action? OnStopAllEvent;
    public static event Action? OnPauseAllSFXEvent;
    public static event Action? OnUnpauseAllSFXEvent;

    public static event Action? OnPlayBGMEvent;
    public static event Action? OnStopBGMEvent;
    public static event Action? OnPlayBGMPlaylistEvent;
    public static event OnBGMPlayListManualHandler? OnPlayManualBGM;
    public static event Action? OnStopManualBGMTrackEvent;
    public static event OnChangeBGMHandler? OnBGMSlowdown;
    public static event OnChangeBGMVolumeHandler? OnBGMFadeVolume;
    public static event OnWarbleBGMPitchHandler? OnBGMPitchWarble;

    public static event OnSnapshotHandler? OnSnapshotEvent;
    public static event Action? OnMuteChangedEvent;

    /// <summary>A flag that others may watch; it silences nothing.</summary>
    public static bool muted
    {
        get => _muted;
        set
        {
            _muted = value;
            OnMuteChangedEvent?.Invoke();
        }
    }

    public static void Play(string key) => OnPlayEvent?.Invoke(Lower(key));

    /// <summary>
    /// The enum's name serves as the key, which matches a sound group that has only a trigger.
    /// </summary>
    public static void Play(Sfx sfx) => Play(sfx.ToString());

    public static void PlayLoop(string key) => OnPlayLoopEvent?.Invoke(Lower(key));

    public static void Stop(string key) => OnStopEvent?.Invoke(Lower(key));

    public static void Stop(Sfx sfx) => Stop(sfx.ToString());

    public static void Pause(string key) => OnPauseEvent?.Invoke(Lower(key));

    public static void Unpaused(string key) => OnUnpauseEvent?.Invoke(Lower(key));

    public static void FollowObject(string key, Transform? transform) => OnFollowObject?.Invoke(Lower(key), transform);

    public static void FollowObject(IEnumerable<string> keys, Transform? transform)
    {
        foreach (var key in keys)
            FollowObject(key, transform);
    }

    /// <summary>
    /// Invoking the event directly would return only the last subscriber's answer: true from one
    /// component and false from the next would give false. Asking each in turn and joining the
    /// answers with "or" gives true. Without subscribers the result is false.
    /// </summary>
    public static bool CheckIfPlaying(string key)
    {
        checkIfPlaying = false;
        foreach (var isPlaying in Delegate.EnumerateInvocationList(OnCheckEvent))
            checkIfPlaying |= isPlaying(Lower(key));
        return checkIfPlaying;
    }

    // The next three take the key as it is written: only lower case reaches a sound.

    public static void Attenuation(string key, bool attenuation, float endVolume) => OnAttenuation?.Invoke(key, attenuation, endVolume);

    /// <summary>
    /// Despite the event's name the pitch may go up as well as down; endPitch is the value reached,
    /// not a change.
    /// </summary>
    public static void ChangeSFXPitch(string key, float endPitch, float time) => OnSFXSlowDown?.Invoke(key, endPitch, time);

    public static void FadeSFXVolume(string key, float endVolume, float time) => OnSFXFadeVolume?.Invoke(key, endVolume, time);

    public static void StopAll() => OnStopAllEvent?.Invoke();

    public static void PauseAllSFX() => OnPauseAllSFXEvent?.Invoke();

    public static void UnpauseAllSFX() => OnUnpauseAllSFXEvent?.Invoke();

    public static void PlayBGM() => OnPlayBGMEvent?.Invoke();

    public static void StopBGM() => OnStopBGMEvent?.Invoke();

    public static void PlaylistBGM() => OnPlayBGMPlaylistEvent?.Invoke();

    /// <summary>
    /// With true, each manual track plays once and the playlist starts again after its length; with
    /// false, it loops.
    /// </summary>
    public static void PlayBGMPlaylistManually(bool loopPlayListAfter) => OnPlayManualBGM?.Invoke(loopPlayListAfter);

    public static void StopBGMPlaylistManually() => OnStopManualBGMTrackEvent?.Invoke();

    public static void ChangeBGMPitch(float endPitch, float time) => OnBGMSlowdown?.Invoke(endPitch, time);

    public static void FadeBGMVolume(float endVolume, float time, bool fadeOut) => OnBGMFadeVolume?.Invoke(endVolume, time, fadeOut);

    /// <param name="incrementTime">How far the pitch steps in each frame.</param>
    public static void WarbleBGMPitch(float[] minValue, float[] maxValue, float[] incrementTime, float[] playTime) =>
        OnBGMPitchWarble?.Invoke(minValue, maxValue, incrementTime, playTime);

    /// <summary>
    /// The invariant culture keeps keys the same on each machine; under Turkish rules "I" would
    /// become a dotless letter and the lookup would miss.
    /// </summary>
    private static string Lower(string key) => key.ToLowerInvariant();
}
