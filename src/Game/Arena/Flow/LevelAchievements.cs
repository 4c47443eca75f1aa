/*
 * Works out achievements and statistics after a win. Report runs near the end of zHack_OnWin, when
 * the save record and Level's statics already include the win; called earlier, it would miss it.
 * Battles go to ReportBoss and platforming stages to ReportStage, then the totals are updated and
 * the store is synced once. Overall progress comes from PlayerData, and facts about the run come
 * from Level and DamageDealer.
 */
using static Game.LevelScoringData;

namespace Game;

/// <summary>What a won level earns in the store.</summary>
internal static class LevelAchievements
{
    /// <summary>
    /// The order matters: ReportWorld indexes it by map, and Take(3) in Report relies on the fourth
    /// world being last.
    /// </summary>
    private static readonly Levels[][] Worlds =
        [Level.world1BossLevels, Level.world2BossLevels, Level.world3BossLevels, Level.world4BossLevels];

    private static PlayerData Data => PlayerData.Data;

    private static OnlineInterface Store => OnlineManager.Instance.Interface;

    public static void Report(Level level)
    {
        if (level.type == Level.Type.Battle)
            ReportBoss(level);
        else if (level.type == Level.Type.Platforming)
            ReportStage(level);
        if (level.CurrentLevel != Levels.Mausoleum && Level.Grade == Grade.S)
            Unlock("SRank");

        Store.SetStat(PlayerId.Any, "ARanks", Worlds.Append(Level.platformingLevels).Sum(CountGraded));
        Store.SetStat(PlayerId.Any, "BossesDefeatedNormal", Worlds.Take(3).Sum(CountBeaten));
        Store.SyncAchievementsAndStats();

        static int CountGraded(Levels[] levels) => Data.CountLevelsHaveMinGrade(levels, Grade.AMinus);

        static int CountBeaten(Levels[] levels) => Data.CountLevelsHaveMinDifficulty(levels, Level.Mode.Normal);
    }

    private static void ReportBoss(Level level)
    {
        if (level.CurrentLevel != Levels.Mausoleum)
            Unlock("DefeatBoss");
        ReportWorld(level);
        ReportHits(level);
        // The enum member's name becomes part of the id, giving SuperWin or ExWin, so renaming a
        // member changes the id. The unlock goes to the player who dealt the last damage, not to
        // Any.
        if (DamageDealer.lastPlayerDamageSource is DamageDealer.DamageSource.Super or DamageDealer.DamageSource.Ex)
            Store.UnlockAchievement(DamageDealer.lastPlayer, $"{DamageDealer.lastPlayerDamageSource}Win");
        if (level.playerMode == PlayerMode.Plane && !DamageDealer.didDamageWithNonSmallPlaneWeapon)
            Unlock("SmallPlaneOnlyWin");
    }

    private static void ReportStage(Level level)
    {
        ReportHits(level);
        if (!level.isMausoleum && Level.ScoringData!.pacifistRun && Data.CheckLevelsHaveMinGrade(Level.platformingLevels, Grade.P))
            Unlock("PacifistRun");
    }

    private static void ReportWorld(Level level)
    {
        // The first world gives 0 and the second 1, and the ids add the 1 back. This needs the
        // world scenes to be consecutive in Scenes; a map outside the four would index out of
        // range.
        var world = Data.CurrentMap - Scenes.scene_map_world_1;
        var bosses = Worlds[world];
        // Worlds holds the same array objects, so comparing references is enough. The fourth world
        // unlocks by the level just won, the others only when the whole list is completed.
        if (bosses != Level.world4BossLevels)
        {
            if (Data.CheckLevelsCompleted(bosses))
                Unlock($"CompleteWorld{world + 1}");
        }
        else if (bosses.Contains(level.CurrentLevel))
            Unlock(level.CurrentLevel == Levels.Devil ? "CompleteDevil" : "CompleteVizePalace");

        if (Level.Grade >= Grade.AMinus && Data.CheckLevelsHaveMinGrade(bosses, Grade.AMinus))
            Unlock($"ARankWorld{world + 1}");
        // Looks at all four worlds, not just the current one, and only after a win on Hard.
        if (Level.Difficulty == Level.Mode.Hard && Array.TrueForAll(Worlds, IsBeatenOnHard))
            Unlock("NewGamePlus");

        static bool IsBeatenOnHard(Levels[] levels) => Data.CheckLevelsHaveMinDifficulty(levels, Level.Mode.Hard);
    }

    private static void ReportHits(Level level)
    {
        // Hits are judged over the whole palace: inner rooms return here, and the main level's win
        // tests the shared score and unlocks both ids.
        if ((Level.IsVizePalace && !Level.IsVizePalaceMain) || level.isMausoleum || Level.ScoringData!.numTimesHit > 0)
            return;
        if (Level.IsVizePalaceMain)
            Unlock("NoHitsTakenVizePalace");
        Unlock("NoHitsTaken");
    }

    private static void Unlock(string id) => Store.UnlockAchievement(PlayerId.Any, id);
}
