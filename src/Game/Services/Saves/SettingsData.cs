/*
 * Keeps one settings record for the whole program and stores it as JSON under KEY in TextStore.
 * The first read of Data runs Load, which reads the text or makes a new record, brings the numbers
 * into range, raises OnSettingsAppliedEvent and saves. Data then hands out the same object until
 * Unload or Reset, and changes to its fields are stored once Save or ApplySettings runs.
 */
using System.Text.Json.Serialization;

namespace Game;

/// <summary>What the players set for this installation, whichever slot they play. Its fields are the stored form.</summary>
public sealed class SettingsData
{
    public const string KEY = "brimble_settings_data_v1";

    private static SettingsData? _data;

    public bool hasBootedUpGame;
    public float overscan = 0;
    public float chromaticAberration = 1;
    /// <summary>
    /// Left out of the stored text, so a loaded record takes the window's size and rate as they are
    /// then.
    /// </summary>
    [JsonIgnore] public DisplayMode resolution = new(Window.Width, Window.Height, Window.RefreshRate);
    public int vSyncCount = Window.VSyncCount;
    public bool fullScreen = Window.FullScreen;

    // Decibels.
    public float masterVolume = AudioManager.masterVolume;
    public float sFXVolume = AudioManager.sfxOptionsVolume;
    public float musicVolume = AudioManager.bgmOptionsVolume;

    // Carried along for the files that have them.
    public bool chromaticAberrationEffect = true;
    public bool noiseEffect = true;
    public bool subtleBlurEffect = true;

    /// <summary>
    /// Private, so it needs JsonInclude to be stored.
    /// </summary>
    [JsonInclude] private float brightness = 0;

    public static event Action? OnSettingsAppliedEvent;

    public static SettingsData Data
    {
        get
        {
            if (_data is null)
                Load();
            return _data!;
        }
    }

    public static bool hasKey => TextStore.Has(KEY);

    public float Brightness
    {
        get => brightness;
        set => brightness = Math.Clamp(value, -1, 1);
    }

    // Two settings belong to the slot that is being played.
    public bool vintageAudioEnabled => PlayerData.inGame && PlayerData.Data.vintageAudioEnabled;
    public BlurGamma.Filter filter => PlayerData.inGame ? PlayerData.Data.filter : BlurGamma.Filter.None;

    public static void Save()
    {
        var text = Json.Write(Data);
        TextStore.Set(KEY, text);
        TextStore.Flush();
        Log.Info($"[SettingsData] Settings Data Saved: \n{text}");
    }

    public static void ApplySettings()
    {
        // Listeners go first, so what they change in the record is saved with it.
        OnSettingsAppliedEvent?.Invoke();
        Save();
    }

    public static void ApplySettingsOnStartup()
    {
        AudioManager.masterVolume = Data.masterVolume;
        AudioManager.sfxOptionsVolume = Data.sFXVolume;
        AudioManager.bgmOptionsVolume = Data.musicVolume;
    }

    /// <summary>Takes what another game has stored meanwhile, the players' keys too.</summary>
    public static void Reload()
    {
        // The store must be fresh before the record is dropped, because ApplySettingsOnStartup
        // asks for Data and so reads it anew at once.
        TextStore.Load();
        Input.RecallControls();
        Unload();
        ApplySettingsOnStartup();
    }

    public static void Reset()
    {
        _data = new();
        Save();
    }

    /// <summary>Forgets the record. Whoever asks next reads it again.</summary>
    internal static void Unload() => _data = null;

    public void SetCameraEffectDefaults() =>
        (chromaticAberrationEffect, noiseEffect, subtleBlurEffect, brightness) = (true, true, true, 0);

    private static void Load()
    {
        _data = (hasKey ? Json.Read<SettingsData>(TextStore.Get(KEY)) : null) ?? new();
        _data.KeepInRange();
        Log.Info($"[SettingsData] Data loaded: \n{Json.Write(_data)}");
        // _data is already set here, so the Data in Save or in a listener does not start Load
        // again.
        ApplySettings();
    }

    /// <summary>
    /// A stored text may hold numbers out of range: an overscan of 1.7 comes out as 1, a
    /// chromaticAberration of 0.2 as 0.5.
    /// </summary>
    private void KeepInRange()
    {
        overscan = Math.Clamp(overscan, 0, 1);
        chromaticAberration = Math.Clamp(chromaticAberration, 0.5f, 1.5f);
        masterVolume = ClampVolume(masterVolume);
        sFXVolume = ClampVolume(sFXVolume);
        musicVolume = ClampVolume(musicVolume);
        // Passes the stored value through the setter, which clamps it.
        Brightness = brightness;

        static float ClampVolume(float decibels) => Math.Clamp(decibels, AudioManager.VOLUME_MIN, AudioManager.VOLUME_MAX);
    }
}
