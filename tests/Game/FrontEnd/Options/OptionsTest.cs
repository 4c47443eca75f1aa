/*
 * Brings a scene up and opens its options menu with key presses, for the test classes that derive
 * from it. Open seats the players, loads the scene, waits until it can be paused and walks to the
 * menu through Press, after which Menu finds the live OptionsGUI. Performance.ForgetOptions runs
 * before and after each test.
 */
namespace Game.Tests;

/// <summary>Reaches the options with the keys that people use.</summary>
public abstract class OptionsTest : StageTest
{
    private readonly SaveFolder folder = new();

    protected OptionsTest() => Performance.ForgetOptions();

    protected static OptionsGUI Menu => World.Find<OptionsGUI>()!;

    public override void Dispose()
    {
        base.Dispose();
        folder.Dispose();
        Performance.ForgetOptions();
        GC.SuppressFinalize(this);
    }

    protected static void Open(Scenes scene = Scenes.scene_slot_select, int players = 1)
    {
        Playbill.Post();
        PlayerManager.Seat(players);
        PlayerData.inGame = true;
        Scene.Load(scene.ToString());
        Frames(60);
        if (scene != Scenes.scene_slot_select)
        {
            Until(static () => Level.Current is { Started: true } || Map.Current is { CurrentState: Map.State.Ready }, 600);
            Press("Escape");
            Frames(20);
        }
        // In the slime level's pause the options lie one entry lower, so it takes a second Down.
        Press(scene == Scenes.scene_level_slime ? "Down Down Enter" : "Down Enter");
        Assert.True(Menu.optionMenuOpen);
    }

    protected static void Press(string keys, Controller? on = null)
    {
        foreach (var key in keys.Split(' '))
        {
            (on ?? Input.Keyboard).Tap(Enum.Parse<KeyCode>(key));
            Frames(2);
        }
    }

    /// <summary>Only what is on the disk lives on.</summary>
    protected void Restart()
    {
        folder.Restart();
        PauseManager.Reset();
        SettingsData.Unload();
        var path = DataFolder.Path;
        // TextStore is asked once while the path points elsewhere, so it meets another folder
        // before the real one comes back.
        DataFolder.Path = Path.Combine(path, "elsewhere");
        TextStore.Has("");
        DataFolder.Path = path;
    }
}
