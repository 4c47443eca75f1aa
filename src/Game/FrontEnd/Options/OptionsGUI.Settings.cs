/*
 * Fills the rows of the options pages with their present values and with the actions that apply a
 * change. SetupButtons leads to SetupVisual and SetupAudio, which hand the rows their choices
 * through Offer or Slide. Those two only show a value; the action passed along runs when
 * Button.Turn is called. ShowWindow brings the window's rows up to date when the window itself has
 * changed. Rows are reached by enum, so the enums must keep the order in which the pages are
 * built.
 */
namespace Game;

/// <content>What each row shows, and what it does.</content>
public sealed partial class OptionsGUI
{
    /// <summary>
    /// A slider has 10 steps between its ends, so one step is 0.2 of brightness, 4.8 of volume and
    /// 0.1 of aberration.
    /// </summary>
    private const float BRIGHTNESS_MAX = 1, VOLUME_MIN = -48, CHROMATIC_ABERRATION_MIN = 0.5f, CHROMATIC_ABERRATION_MAX = 1.5f;

    /// <summary>
    /// The mode for which the list of resolutions was last built; ShowWindow compares the window
    /// with it.
    /// </summary>
    private DisplayMode shownMode;

    public enum MainOptions { Audio, Visual, Controls, Back }

    /// <summary>
    /// The value is the row's index, so a new entry needs its row at the same place in Template.
    /// Back stays last, because Board appends it.
    /// </summary>
    public enum VisualOptions { Resolution, Display, VSync, Align, Brightness, ChromaticAberration, Filter, Back }

    public enum AudioOptions { MasterVol, SFXVol, MusicVol, Vintage, Back }

    private static SettingsData Settings => SettingsData.Data;

    public Button this[MainOptions row] => mainObject.buttons[(int)row];

    public Button this[VisualOptions row] => visualObject.buttons[(int)row];

    public Button this[AudioOptions row] => audioObject.buttons[(int)row];

    /// <summary>Whenever it opens, so it knows of every filter that was won meanwhile.</summary>
    public void SetupButtons()
    {
        this[MainOptions.Audio].accept = ToAudio;
        this[MainOptions.Visual].accept = ToVisual;
        this[MainOptions.Controls].accept = ToControls;
        this[MainOptions.Back].accept = HideMainOptionMenu;
        this[VisualOptions.Back].accept = this[AudioOptions.Back].accept = ToMainOptions;
        mainObject.selection = 0;
        SetupVisual();
        SetupAudio();
    }

    private void SetupVisual()
    {
        foreach (var row in (VisualOptions[])[VisualOptions.Resolution, VisualOptions.Display, VisualOptions.VSync])
            this[row].SceneObject.Active = !isConsole;
        SetupResolution();
        this[VisualOptions.Display].Offer(Words("OptionMenuDisplayWindowed", "OptionMenuDisplayFullscreen"), Window.FullScreen ? 1 : 0,
            static i => Window.FullScreen = Settings.fullScreen = i == 1);
        // On stands first here, so the index is the count turned round: index 0 sets 1 - 0 = 1.
        this[VisualOptions.VSync].Offer(Words("OptionMenuOn", "OptionMenuOff"), Window.VSyncCount >= 1 ? 0 : 1,
            static i => Window.VSyncCount = Settings.vSyncCount = 1 - i);
        this[VisualOptions.Align].Slide(Settings.overscan, 0, 1, static value => Settings.overscan = value);
        this[VisualOptions.Brightness].Slide(
            Settings.Brightness, -BRIGHTNESS_MAX, BRIGHTNESS_MAX, static value => Settings.Brightness = value);
        this[VisualOptions.ChromaticAberration].Slide(Settings.chromaticAberration, CHROMATIC_ABERRATION_MIN, CHROMATIC_ABERRATION_MAX,
            static value => Settings.chromaticAberration = value);

        // None is there from the start, so the list is never empty, and with None alone the row is
        // hidden.
        List<(BlurGamma.Filter Filter, string Key)> unlockedFilters = [(BlurGamma.Filter.None, "OptionMenuFilterNone")];
        if (PlayerData.inGame && PlayerData.Data.unlocked2Strip)
            unlockedFilters.Add((BlurGamma.Filter.TwoStrip, "OptionMenuFilter2Strip"));
        if (PlayerData.inGame && PlayerData.Data.unlockedBlackAndWhite)
            unlockedFilters.Add((BlurGamma.Filter.BW, "OptionMenuFilterBlackWhite"));
        this[VisualOptions.Filter].SceneObject.Active = unlockedFilters.Count > 1;
        this[VisualOptions.Filter].Offer(Words([.. unlockedFilters.Select(static filter => filter.Key)]), (int)Settings.filter, i =>
        {
            // The index counts what is unlocked, not the values of the enum: with black and white
            // won but not the two strips, 1 means BW.
            PlayerData.Data.filter = unlockedFilters[i].Filter;
            PlayerData.SaveCurrentFile();
        });
    }

    private void SetupAudio()
    {
        // Both are set, so that the running sound and the kept setting agree. A value between two
        // notches shows as the lower: -12 gives 36 / 48 * 10 = 7.5, hence 7, and a step up goes to
        // 8, which is -9.6.
        this[AudioOptions.MasterVol].Slide(
            Settings.masterVolume, VOLUME_MIN, 0, static volume => Settings.masterVolume = AudioManager.masterVolume = volume);
        this[AudioOptions.SFXVol].Slide(
            Settings.sFXVolume, VOLUME_MIN, 0, static volume => Settings.sFXVolume = AudioManager.sfxOptionsVolume = volume);
        this[AudioOptions.MusicVol].Slide(
            Settings.musicVolume, VOLUME_MIN, 0, static volume => Settings.musicVolume = AudioManager.bgmOptionsVolume = volume);

        // It belongs to a slot, and at the box office none is chosen yet.
        this[AudioOptions.Vintage].SceneObject.Active = PlayerData.inGame;
        this[AudioOptions.Vintage].Offer(Words("OptionMenuOff", "OptionMenuOn"), Settings.vintageAudioEnabled ? 1 : 0, static i =>
        {
            PlayerData.Data.vintageAudioEnabled = i == 1;
            PlayerData.SaveCurrentFile();
            Audition(true);
        });
    }

    /// <summary>A window that was dragged to a size of its own stands in the list with that.</summary>
    private void SetupResolution()
    {
        shownMode = Window.Mode;
        // Union adds the present mode only if the list lacks it, so IndexOf can find it and no
        // mode stands there twice. Width decides the order, and height among equal widths.
        var resolutions = Window.Modes.Union([shownMode]).OrderBy(static mode => (mode.Width, mode.Height)).ToList();
        this[VisualOptions.Resolution].Offer([.. resolutions.Select(static mode => $"{mode}")], resolutions.IndexOf(shownMode), i =>
        {
            Settings.resolution = resolutions[i];
            // shownMode is left as it was, so the next ShowWindow notices a new size and builds
            // the list again.
            Window.Resize(resolutions[i].Width, resolutions[i].Height);
        });
    }

    /// <summary>The desktop has its own ways to change a window, and may refuse ours.</summary>
    private void ShowWindow()
    {
        if (Window.Mode != shownMode)
            SetupResolution();
        // This changes the shown word alone. The row's action isn't run, so the window gets no new
        // request.
        this[VisualOptions.Display].updateSelection(Window.FullScreen ? 1 : 0);
    }

    private static string[] Words(params string[] keys) => [.. keys.Select(static key => Localization.Translate(key).text)];
}
