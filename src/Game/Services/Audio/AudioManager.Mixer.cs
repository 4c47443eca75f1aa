namespace Game;

/// <summary>The volumes in the players' hands, and the mixes between which the game blends.</summary>
public static partial class AudioManager
{
    /// <summary>Decibels.</summary>
    public const float VOLUME_MIN = -80;
    public const float VOLUME_MAX = 0;

    /// <summary>Which groups of the mixer a sound player uses.</summary>
    public enum Channel
    {
        Default,
        Level,
    }

    /// <summary>Named like the mixer's faders.</summary>
    public enum Property
    {
        MasterVolume,
        Options_BGMVolume,
        Options_SFXVolume,
    }

    /// <summary>Named like the mixer's snapshots.</summary>
    public enum Snapshots
    {
        Cutscene,
        FrontEnd,
        Unpaused,
        Unpaused_Clean,
        Unpaused_1920s,
        Loadscreen,
        Paused,
        Super,
        Death,
    }

    private static readonly string[] SnapshotNames = Enum.GetNames<Snapshots>();

    public static MixingDesk mixer => AudioManagerMixer.GetMixer();

    /// <summary>Decibels, as are the next two. They come back exactly as they were set.</summary>
    public static float masterVolume
    {
        get => mixer[nameof(Property.MasterVolume)];
        set => SetProperty(Property.MasterVolume, value);
    }

    public static float bgmOptionsVolume
    {
        get => mixer[nameof(Property.Options_BGMVolume)];
        set => SetProperty(Property.Options_BGMVolume, value);
    }

    public static float sfxOptionsVolume
    {
        get => mixer[nameof(Property.Options_SFXVolume)];
        set => SetProperty(Property.Options_SFXVolume, value);
    }

    public static void SetProperty(Property property, float value) => mixer[property.ToString()] = value;

    /// <summary>The decibels of a share from 0 to 1.</summary>
    public static float CalculateVolume(float percentage) => EaseUtils.EaseOutCubic(VOLUME_MIN, VOLUME_MAX, percentage);

    /// <summary>Blends to a mix of snapshots, in real seconds.</summary>
    public static void SnapshotTransition(string[] snapshotNames, float[] weights, float time) =>
        OnSnapshotEvent?.Invoke(snapshotNames, weights, time);

    public static void HandleSnapshot(string snapshot, float time) =>
        SnapshotTransition(SnapshotNames, [.. SnapshotNames.Select(name => name == snapshot ? 1f : 0f)], time);

    /// <summary>Back to the mix of normal play.</summary>
    public static void SnapshotReset(string sceneName, float time)
    {
        var normal = SettingsData.Data.vintageAudioEnabled ? Snapshots.Unpaused_1920s
            : sceneName == nameof(Scenes.scene_level_retro_arcade) ? Snapshots.Unpaused_Clean
            : Snapshots.Unpaused;
        HandleSnapshot(normal.ToString(), time);
    }
}
