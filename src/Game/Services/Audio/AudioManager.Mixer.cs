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

    public static float masterVolume
    {
        get => Mixer.Desk[nameof(Property.MasterVolume)];
        set => SetProperty(Property.MasterVolume, value);
    }

    public static float bgmOptionsVolume
    {
        get => Mixer.Desk[nameof(Property.Options_BGMVolume)];
        set => SetProperty(Property.Options_BGMVolume, value);
    }

    public static float sfxOptionsVolume
    {
        get => Mixer.Desk[nameof(Property.Options_SFXVolume)];
        set => SetProperty(Property.Options_SFXVolume, value);
    }

    public static void SetProperty(Property property, float value) => Mixer.Desk[property.ToString()] = value;

    /// <summary>Blends to a mix of snapshots, in real seconds.</summary>
    public static void SnapshotTransition(string[] snapshotNames, float[] weights, float time) =>
        OnSnapshotEvent?.Invoke(snapshotNames, weights, time);

    public static void HandleSnapshot(string snapshot, float time)
    {
        var names = Enum.GetNames<Snapshots>();
        SnapshotTransition(names, [.. names.Select(name => name == snapshot ? 1f : 0f)], time);
    }
}
