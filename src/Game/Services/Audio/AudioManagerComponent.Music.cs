/*
 * Plays a scene's music, either as layers started together or as a playlist run by the routine
 * play_track_cr. The playlist's position lives in the level's saved data, so a later visit moves
 * on from it. Manual tracks stay outside the rotation and have their own start and stop. Pitch and
 * volume requests start one routine per source or track concerned.
 */
namespace Game;

/// <summary>The music of a scene: layers that loop together, or a playlist that goes on where the last visit left it.</summary>
public sealed partial class AudioManagerComponent
{
    private Routine? rotation;

    private static PlayerData.PlayerLevelDataObject LevelData => PlayerData.Data.GetLevelData(SceneLoader.CurrentLevel);

    private void StartBGM()
    {
        StopBGM();
        foreach (var source in bgmSources)
            source.PlayLooped();
    }

    private void OnStopBGM() => StopBGM();

    private void StopBGM() => bgmSources.ForEach(static source => source.Stop());

    private void StartBGMPlaylist()
    {
        // True for an empty list as well, which keeps InRange from dividing by zero further on.
        if (bgmPlaylist.TrueForAll(static track => track.activatedManually))
            return;
        StopBGM();
        StopPlaylist();

        var level = LevelData;
        if (level.played)
        {
            // With three tracks, a stored 2 leads on to 0.
            level.bgmPlayListCurrent = InRange(level.bgmPlayListCurrent + 1);
        }
        else if (bgmPlaylist.Find(static track => track.overridePlaylist) is { } opening)
        {
            // The opening loops alone: no rotation starts and the stored position stays as it was.
            opening.PlayLoop();
            return;
        }
        else
        {
            // If several tracks are marked playFirst, the last one wins. A random pick may hit a
            // track the rotation skips; the routine then moves on.
            var first = bgmPlaylist.FindLastIndex(static track => track.playFirst);
            level.bgmPlayListCurrent = first >= 0 ? first : Chance.Int(0, bgmPlaylist.Count);
        }
        rotation = StartRoutine(play_track_cr());
    }

    /// <summary>Two tunes at once are noise.</summary>
    private void StopPlaylist()
    {
        // The routine must end too, or it would start the next track after the sound had been
        // stopped.
        rotation?.Stop();
        foreach (var track in bgmPlaylist.Where(static track => !track.activatedManually))
            track.Stop();
    }

    private IEnumerator<Wait> play_track_cr()
    {
        var level = LevelData;
        while (true)
        {
            // InRange folds any stored number into the list: of three tracks, 7 becomes 1 and -1
            // becomes 2. The second modulo is needed because C# keeps the sign of a negative
            // remainder.
            var track = bgmPlaylist[InRange(level.bgmPlayListCurrent)];
            if (!track.overridePlaylist && !track.activatedManually)
            {
                track.Play();
                yield return Wait.Seconds(track.ClipLength());
            }
            level.bgmPlayListCurrent = InRange(level.bgmPlayListCurrent + 1);
            // This wait lies outside the condition so that skipped tracks also yield; a list with
            // nothing but skipped tracks would otherwise spin forever within one step.
            yield return Wait.Step;
        }
    }

    // A stored place may come from a longer playlist.
    private int InRange(int track) => (track % bgmPlaylist.Count + bgmPlaylist.Count) % bgmPlaylist.Count;

    private void PlayManualBGMTrack(bool loopPlayListAfter)
    {
        foreach (var track in bgmPlaylist.Where(static track => track.activatedManually))
        {
            if (loopPlayListAfter)
            {
                track.Play();
                // Each manual track gets its own wait, so the playlist is started once per track.
                StartRoutine(handle_cr(track.ClipLength()));
            }
            else
            {
                track.PlayLoop();
            }
        }
    }

    private IEnumerator<Wait> handle_cr(float clipLength)
    {
        yield return Wait.Seconds(clipLength);
        StartBGMPlaylist();
    }

    private void StopManualBGMTrack()
    {
        foreach (var track in bgmPlaylist.Where(static track => track.activatedManually))
            track.Stop();
    }

    private void OnBGMSlowdown(float end, float time)
    {
        foreach (var source in bgmSources)
            StartRoutine(source.change_pitch_cr(end, time));
        // Only tracks sounding now are changed, whereas the layers all are.
        foreach (var track in bgmPlaylist.Where(static track => track.CheckIfPlaying()))
            StartRoutine(track.change_pitch_sfx(end, time));
    }

    private void OnBGMVolumeFade(float end, float time, bool fadeOut)
    {
        // Music that has begun since the old was faded out rises in its place, or both would play.
        var hasFaded = bgmSources.Exists(static source => source.isFadedOut) || bgmPlaylist.Exists(static track => track.isFadedOut);
        var plays = bgmSources.Exists(static source => source.isPlaying()) || bgmPlaylist.Exists(static track => track.CheckIfPlaying());
        // A fade out takes what is playing. A fade in takes what is playing if something was faded
        // out before, otherwise what was faded out; with neither it does nothing.
        var takesPlaying = fadeOut || (hasFaded && plays);

        // Only what was faded out last comes back.
        if (fadeOut && plays)
        {
            // Clear the old marks before the routines below set new ones.
            bgmSources.ForEach(static source => source.isFadedOut = false);
            bgmPlaylist.ForEach(static track => track.isFadedOut = false);
        }
        foreach (var source in bgmSources.Where(source => takesPlaying ? source.isPlaying() : source.isFadedOut))
            StartRoutine(source.change_volume_cr(end, time, fadeOut));
        foreach (var track in bgmPlaylist.Where(track => takesPlaying ? track.CheckIfPlaying() : track.isFadedOut))
            StartRoutine(track.change_volume_cr(end, time, fadeOut));
    }

    private void OnBGMWarblePitch(float[] minValue, float[] maxValue, float[] warbleTime, float[] playTime)
    {
        foreach (var source in bgmSources)
            StartRoutine(source.warble_pitch_cr(minValue, maxValue, warbleTime, playTime));
    }
}
