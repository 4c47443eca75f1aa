/*
 * Walks through the options menu with key presses and checks what each page does to the window,
 * the sound and the saved settings. Open brings up the menu in a chosen scene, Press moves through
 * it, and Restart stands for ending the game, after which values must come from storage. Rows are
 * reached by counted steps, so the paths depend on the order of the rows. Settings for the whole
 * game are read from SettingsData, those of a save slot from PlayerData.
 */
using static Game.OptionsGUI;

namespace Game.Tests;

public sealed class OptionsGUITests : OptionsTest
{
    [Theory]
    [InlineData(Scenes.scene_slot_select)]
    [InlineData(Scenes.scene_level_slime)]
    [InlineData(Scenes.scene_map_world_1)]
    public void EachEscapeGoesBackOneStep(Scenes scene)
    {
        Open(scene);
        // Each way is counted from the first row, so coming back from a page must also put the
        // selection there.
        foreach (var (way, page) in new[] { ("Enter", State.Audio), ("Down Enter", State.Visual), ("Down Down Enter", State.Controls) })
        {
            Press(way);
            Assert.Equal(page, Menu.state);
            Press("Escape");
            Assert.Equal((true, State.MainOptions), (Menu.optionMenuOpen, Menu.state));
        }
        Press("Escape");
        Frames(20);
        Assert.False(Menu.optionMenuOpen);
        Assert.True(World.Find<SlotSelectScreen>()?.state == SlotSelectScreen.State.MainMenu
            || World.Find<LevelPauseGUI>()?.state == AbstractPauseGUI.State.Paused);
    }

    [Fact]
    public void EveryNotchOfEverySliderComesBackAsItWasLeft()
    {
        Open();
        Button[] sliders =
        [
            Menu[VisualOptions.Align], Menu[VisualOptions.Brightness], Menu[VisualOptions.ChromaticAberration],
            Menu[AudioOptions.MasterVol], Menu[AudioOptions.SFXVol], Menu[AudioOptions.MusicVol],
        ];
        for (var notch = 0; notch <= 10; notch++)
        {
            // Turn takes a difference, so this lands on the notch wherever the slider stood.
            Array.ForEach(sliders, slider => slider.Turn(notch - slider.selection));
            SettingsData.Save();
            // Without unloading, the sliders would be set from memory, and a notch lost in
            // rounding on the way to storage and back would go unseen.
            SettingsData.Unload();
            Menu.SetupButtons();
            Assert.All(sliders, slider => Assert.Equal(notch, slider.selection));
        }
    }

    [Fact]
    public void RowsActAtOnceAndOutliveTheRun()
    {
        Open();
        // A notch of volume is 4.8: one step down gives -4.8 and two give -9.6. On the third row
        // Right does nothing at the upper end, so three steps give -14.4.
        Press("Enter Left Down Left Left Down Right Left Left Left Escape");
        Press("Down Enter Left Down Right Down Right Down Left Right Down Right Down Left");
        Assert.Equal((true, 0), (Window.FullScreen, Window.VSyncCount));
        Assert.Equal(-14.4f, AudioManager.bgmOptionsVolume, 0.01f);
        Press("Up Up Up Up Left");
        Assert.Equal("960x540", Menu[VisualOptions.Resolution].text!.Value);

        Restart();
        var kept = SettingsData.Data;
        Assert.Equal(
            [-4.8, -9.6, -14.4, 0.1, 0.2, 0.9],
            new[] { kept.masterVolume, kept.sFXVolume, kept.musicVolume, kept.overscan, kept.Brightness, kept.chromaticAberration }
                .Select(static value => Math.Round(value, 2)));
    }

    [Fact]
    public void TheOldRecordIsHeardAtOnceThoughTheGameIsPaused()
    {
        var energy = 0.0;
        // The sum of the squared samples measures loudness, whatever the sign of the wave.
        Mixer.Recorder = samples => energy += samples.ToArray().Sum(static sample => sample * sample);
        try
        {
            Open(Scenes.scene_level_slime);
            // Music would drown the difference that the record noise makes.
            AudioManager.StopBGM();
            Press("Enter Up Up");
            var clean = Listen();
            Press("Right");
            Assert.InRange(Listen() / clean, 10, 100);
        }
        finally
        {
            // The recorder is static and would go on adding up samples in later tests.
            Mixer.Recorder = null;
        }

        double Listen()
        {
            // The first three seconds let the change settle and are thrown away; only the seven
            // after them are measured.
            Frames(3 * BrimbleStatics.FPS);
            energy = 0;
            Frames(7 * BrimbleStatics.FPS);
            return energy;
        }
    }

    [Fact]
    public void AHeldKeySlidesOnButSwitchesOnce()
    {
        Open();
        Press("Down Enter Down");
        Input.Keyboard.Press(KeyCode.Right);
        Frames(2);
        // Checked in every frame, because a repeating switch would go off and on again and might
        // end up right by chance.
        for (var frame = 0; frame < 60; frame++, World.Advance())
            Assert.True(Window.FullScreen);
        Input.Keyboard.Release(KeyCode.Right);
        Press("Down Down");
        Input.Keyboard.Press(KeyCode.Right);
        // Held long enough for the slider to run from its start to its upper end.
        Frames(150);
        Assert.Equal(1, SettingsData.Data.overscan);
    }

    [Fact]
    public void AKnobClicksOnlyWhereItMoves()
    {
        Open();
        Press("Enter");
        // The order matters: the volume starts at the top, so Right cannot move it, but after Left
        // it could.
        Assert.Equal((false, true, false), (Clicks("Right"), Clicks("Left"), Clicks("Enter")));

        static bool Clicks(string key)
        {
            // Gives the click of the key before time to fade, or it would be taken for a new one.
            Frames(60);
            Press(key);
            return AudioManager.CheckIfPlaying("level_menu_select");
        }
    }

    [Theory]
    [InlineData(Scenes.scene_slot_select, false)]
    [InlineData(Scenes.scene_level_slime, true)]
    public void FilterAndOldRecordBelongToTheSlotInPlay(Scenes scene, bool isInPlay)
    {
        // The filter has to be unlocked before the page can set it.
        PlayerData.Data.unlockedBlackAndWhite = true;
        Open(scene);
        Press("Enter Up Up Right Escape Down Enter Up Up Right");
        Restart();
        // Reads the slot again after the restart, so only what was stored counts. From the title
        // screen no slot is in play, and it must be unchanged.
        PlayerData.Init(static _ => { });
        Assert.Equal(
            (isInPlay, isInPlay ? BlurGamma.Filter.BW : BlurGamma.Filter.None),
            (PlayerData.Data.vintageAudioEnabled, PlayerData.Data.filter));
    }
}
