/*
 * Does the work behind the longer console commands: changing scenes, listing them, and altering
 * coins and level records. Load is shared with the scene list of the developers' menu, while
 * LoadScene checks a typed name first. The two grade commands go through Award, which changes one
 * record a call, so that repeating a command walks through the levels in their order.
 */
namespace Game;

/// <summary>The commands that take more than a line. They change the slot in memory only.</summary>
internal static class DebugConsoleProperties
{
    private const int MostCoins = 60;

    /// <summary>A level goes by its id, or a stage would book its win under another.</summary>
    public static void Load(string scene, SceneLoader.Transition transition)
    {
        // Where several levels share a scene, the first in the enum is taken. Without a match the
        // array is empty and the scene loads by its name.
        if (Enum.GetValues<Levels>().Where(level => LevelProperties.GetLevelScene(level) == scene).ToArray() is [var id, ..])
            SceneLoader.LoadLevel(id, transition);
        else
            SceneLoader.LoadScene(scene, transition, transition);
    }

    public static void LoadScene(string name)
    {
        // The name must be in both lists, with its case. A wrong one leaves the console open, so
        // that the error can be read.
        if (!Enum.GetNames<Scenes>().Contains(name) || !Scene.Names.Contains(name))
        {
            DebugConsole.PrintError($"Scene name \"{name} \" is not valid");
            return;
        }
        Load(name, SceneLoader.Transition.Fade);
        DebugConsole.Hide();
    }

    public static void PrintSceneNames()
    {
        DebugConsole.Print("\nScene names:");
        DebugConsole.Line();
        Array.ForEach(Enum.GetNames<Scenes>(), DebugConsole.Print);
        DebugConsole.Line();
        DebugConsole.Print("Use these scene names in conjunction with scene.load\n");
    }

    public static void ForAllStats(Action<PlayerStatsManager> act) => World.FindAll<PlayerStatsManager>().ForEach(act);

    public static void AddCoin(int more)
    {
        // Each player is judged alone: with 60 and 12 coins, one more gives 60 and 13. The bound
        // is tested before the change, which fits steps of one.
        foreach (var player in PlayerManager.ids)
            if (PlayerData.Data.GetCurrency(player) is var coins && (more > 0 ? coins < MostCoins : coins > 0))
                PlayerData.Data.AddCurrency(player, more);
    }

    public static void MorePacific() => Award(Level.platformingLevels, LevelScoringData.Grade.P);

    public static void MoreElite()
    {
        Levels[] bosses = [.. Level.world1BossLevels, .. Level.world2BossLevels, .. Level.world3BossLevels, .. Level.world4BossLevels];
        if (Award(bosses, LevelScoringData.Grade.AMinus))
            return;
        // Reached once all bosses are completed with at least A-. The lowest difficulty goes up by
        // one, the first boss among equals, so none gets two steps ahead of another that was level
        // with it.
        var easiest = bosses.Select(PlayerData.Data.GetLevelData).MinBy(static record => record.difficultyBeaten)!;
        if (easiest.difficultyBeaten < Level.Mode.Hard)
            easiest.difficultyBeaten++;
    }

    /// <summary>To the first that lacks it, if there is one.</summary>
    private static bool Award(Levels[] levels, LevelScoringData.Grade grade)
    {
        // Relies on the grades being declared from worst to best. The search stops at the first
        // hit, and that record is changed in place.
        var first = levels.Select(PlayerData.Data.GetLevelData).FirstOrDefault(record => !record.completed || record.grade < grade);
        if (first is null)
            return false;
        (first.grade, first.completed, first.played) = (grade, true, true);
        return true;
    }
}
