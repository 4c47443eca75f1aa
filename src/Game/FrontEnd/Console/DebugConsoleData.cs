/*
 * Lists the console's commands as data, each with its name, its help and the delegate that does
 * the work. The defaults of the arguments serve twice: their types are what a typed line is
 * checked against, and their values are what a shortcut key passes on. The delegates read their
 * arguments by index and cast them, so a change to the arguments of a command needs the same
 * change in its delegate. Longer work is left to DebugConsoleProperties.
 */
using static Game.DebugConsoleProperties;

namespace Game;

/// <summary>The console's commands, in the order of its help.</summary>
public static class DebugConsoleData
{
    /// <summary>
    /// A name is matched whole, with its case, against the first word of the line, so it must hold
    /// no space; of two alike the first is run.
    /// </summary>
    public static readonly Command[] commands =
    [
        new("console.test", "Writes its arguments to the log.", static given => Log.Info($"console.test\nint:{given[0]} string:{given[1]}"))
        {
            // An int and then a string, so "console.test 7 abc" fits.
            arguments = [("number", 0), ("text", "")],
        },
        new("audio.bgm.disable", "Stops the music.", static _ => AudioManager.StopBGM()),
        new("fps", "Shows or hides the frame rate. Also on F3.", static _ => FramerateCounter.Toggle()) { key = KeyCode.F3 },
        new("gui.disable", "Hides health, cards and coins.", static _ => LevelGUI.DebugDisableGUI()) { closeConsole = true },
        new("scene.load", "Loads a scene by its full name.", static given => LoadScene((string)given[0])) { arguments = [("name", "")] },
        new("scene.select", "Opens the menu of scenes and loadouts.", static _ => LoadScene(nameof(Scenes.scene_menu))),
        new("scene.names", "Lists the scenes.", static _ => PrintSceneNames()),
        new("scene.reset", "Begins this scene again, at once.", static _ => Scene.Load(Scene.Active)) { closeConsole = true },
        new("player.invincible", "Switches harm off or on.", static _ => PlayerStatsManager.DebugToggleInvincible()),
        new("player.megaDamage", "Switches tenfold damage on or off.", static _ => DamageReceiver.Debug_ToggleMegaDamage()),
        new("player.multiplayer", "One or two players, from the next scene on.", static given => PlayerManager.Multiplayer = (bool)given[0])
        {
            arguments = [("two", false)],
        },
        new("player.super.add", "A card for every player.", static _ => ForAllStats(static stats => stats.DebugAddSuper())),
        new("player.super.fill", "A full meter for every player.", static _ => ForAllStats(static stats => stats.DebugFillSuper())),
        new("show.sound.playing", "Logs the sounds that are played.",
            static _ => (AudioManagerComponent.ShowAudioPlaying, AudioManagerComponent.ShowAudioVariations) = (true, false)),
        new("player.coin.add", "A coin more for both, up to 60.", static _ => AddCoin(1)),
        new("player.coin.remove", "A coin less for both.", static _ => AddCoin(-1)),
        new("player.more.pacific", "One more stage with grade P.", static _ => MorePacific()),
        new("player.more.elite", "One more boss with A-; then on Normal; then on Hard.", static _ => MoreElite()),
    ];

    /// <summary>
    /// Run gets exactly as many values as there are arguments, in their order.
    /// </summary>
    public sealed record Command(string command, string help, Action<object[]> run)
    {
        /// <summary>The default tells the type.</summary>
        public (string Name, object Default)[] arguments { get; init; } = [];

        /// <summary>Runs it with the defaults while the console is hidden.</summary>
        public KeyCode key { get; init; }

        /// <summary>
        /// Heeded after a typed command only; the shortcut key does not look at it.
        /// </summary>
        public bool closeConsole { get; init; }

        /// <summary>
        /// A new array at each reading, so a command that wrote into it would not spoil the
        /// defaults.
        /// </summary>
        public object[] Defaults => [.. arguments.Select(static argument => argument.Default)];
    }
}
