/*
 * Connects the component's handlers to the static events of AudioManager, and takes them off
 * again. The two methods mirror each other line by line: a handler added to one must be added to
 * the other. A subscription left behind would keep a discarded component reachable and still
 * answering requests. Calls should pair up, since adding twice makes each handler run twice while
 * one removal takes off only one.
 */
namespace Game;

/// <summary>Which request of the game leads where.</summary>
public sealed partial class AudioManagerComponent
{
    private void AddEvents()
    {
        AudioManager.OnPlayBGMEvent += StartBGM;
        AudioManager.OnPlayBGMPlaylistEvent += StartBGMPlaylist;
        AudioManager.OnSnapshotEvent += SnapshotTransition;
        // The one handler here with an answer; AudioManager combines the answers of all
        // subscribers.
        AudioManager.OnCheckEvent += OnIsPlaying;
        AudioManager.OnPlayEvent += OnPlay;
        AudioManager.OnPlayLoopEvent += OnPlayLoop;
        AudioManager.OnStopEvent += OnStop;
        AudioManager.OnPauseEvent += OnPause;
        AudioManager.OnUnpauseEvent += OnUnpause;
        AudioManager.OnFollowObject += OnFollowOject;
        AudioManager.OnStopAllEvent += OnStopAll;
        AudioManager.OnStopBGMEvent += OnStopBGM;
        AudioManager.OnPauseAllSFXEvent += OnPauseAllSFX;
        AudioManager.OnUnpauseAllSFXEvent += OnUnpauseAllSFX;
        AudioManager.OnBGMSlowdown += OnBGMSlowdown;
        AudioManager.OnSFXSlowDown += OnSFXSlowDown;
        AudioManager.OnSFXFadeVolume += OnSFXVolume;
        AudioManager.OnBGMPitchWarble += OnBGMWarblePitch;
        AudioManager.OnAttenuation += OnAttenuation;
        AudioManager.OnPlayManualBGM += PlayManualBGMTrack;
        AudioManager.OnStopManualBGMTrackEvent += StopManualBGMTrack;
        AudioManager.OnBGMFadeVolume += OnBGMVolumeFade;
        // With both flags set, the layers start first and the playlist second. StartBGMPlaylist
        // then stops the layers, unless it has no track for the rotation and returns early.
        if (autoplayBGM)
            SceneLoader.OnLoaderCompleteEvent += StartBGM;
        if (autoplayBGMPlaylist)
            SceneLoader.OnLoaderCompleteEvent += StartBGMPlaylist;
    }

    private void RemoveEvents()
    {
        AudioManager.OnPlayBGMEvent -= StartBGM;
        AudioManager.OnPlayBGMPlaylistEvent -= StartBGMPlaylist;
        AudioManager.OnSnapshotEvent -= SnapshotTransition;
        AudioManager.OnCheckEvent -= OnIsPlaying;
        AudioManager.OnPlayEvent -= OnPlay;
        AudioManager.OnPlayLoopEvent -= OnPlayLoop;
        AudioManager.OnStopEvent -= OnStop;
        AudioManager.OnPauseEvent -= OnPause;
        AudioManager.OnUnpauseEvent -= OnUnpause;
        AudioManager.OnFollowObject -= OnFollowOject;
        AudioManager.OnStopAllEvent -= OnStopAll;
        AudioManager.OnStopBGMEvent -= OnStopBGM;
        AudioManager.OnPauseAllSFXEvent -= OnPauseAllSFX;
        AudioManager.OnUnpauseAllSFXEvent -= OnUnpauseAllSFX;
        AudioManager.OnBGMSlowdown -= OnBGMSlowdown;
        AudioManager.OnSFXSlowDown -= OnSFXSlowDown;
        AudioManager.OnSFXFadeVolume -= OnSFXVolume;
        AudioManager.OnBGMPitchWarble -= OnBGMWarblePitch;
        AudioManager.OnAttenuation -= OnAttenuation;
        AudioManager.OnPlayManualBGM -= PlayManualBGMTrack;
        AudioManager.OnStopManualBGMTrackEvent -= StopManualBGMTrack;
        AudioManager.OnBGMFadeVolume -= OnBGMVolumeFade;
        // The flags are read again here, so they must not be switched off between adding and
        // removing, or the loader would keep the handler. Removing one that was never added does
        // nothing.
        if (autoplayBGM)
            SceneLoader.OnLoaderCompleteEvent -= StartBGM;
        if (autoplayBGMPlaylist)
            SceneLoader.OnLoaderCompleteEvent -= StartBGMPlaylist;
    }
}
