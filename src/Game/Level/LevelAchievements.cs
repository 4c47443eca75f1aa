/*
 * Turns the result of a won level into achievements and statistics. Report reads the progress in
 * PlayerData, the result that Level keeps and the last hit from DamageDealer, then checks one
 * award after another and syncs the store at the end. It only reads progress, so the level just
 * won counts towards a world only if PlayerData holds it by then.
 */
namespace Game;

/// <summary>What a won level earns in the store.</summary>
internal static class LevelAchievements
{
    /// <summary>
    /// Ordered by world, since Report looks up world - 1.
    /// </summary>
    private static readonly Levels[][] Worlds =
        [Level.world1BossLevels, Level.world2BossLevels, Level.world3BossLevels, Level.world4BossLevels];

    /// <summary>
    /// Level.ScoringData must be set before this is called.
    /// </summary>
    public static void Report(Level level)
    {
        var (data, store, score) = (PlayerData.Data, OnlineManager.Instance.Interface, Level.ScoringData!);
        // The world comes from the map the player is on, not from the level; any map but the first
        // three counts as world 4.
        var world = data.CurrentMap switch
        {
            Scenes.scene_map_world_1 => 1,
            Scenes.scene_map_world_2 => 2,
            Scenes.scene_map_world_3 => 3,
            _ => 4,
        };
        var bosses = Worlds[world - 1];
        var isBattle = level.type == Level.Type.Battle;

        if (world == 4)
        {
            // World 4 has no "CompleteWorld4": its two final levels have ids of their own, such as
            // "CompleteDevil".
            if (level.CurrentLevel is Levels.VizePalaceMain or Levels.Devil)
                Unlock("Complete" + (level.CurrentLevel == Levels.Devil ? "Devil" : "VizePalace"));
        }
        else if (isBattle && data.CheckLevelsCompleted(bosses))
            Unlock($"CompleteWorld{world}");

        if (isBattle)
        {
            // Only a battle won on Hard can complete this, so the four worlds are not searched
            // otherwise.
            if (Level.Difficulty == Level.Mode.Hard && Array.TrueForAll(Worlds, IsBeatenHard))
                Unlock("NewGamePlus");
            if (Level.Grade >= LevelScoringData.Grade.AMinus && data.CheckLevelsCompleted(bosses)
                && data.CheckLevelsHaveMinGrade(bosses, LevelScoringData.Grade.AMinus))
                Unlock($"ARankWorld{world}");
        }

        if (level.type == Level.Type.Platforming && !level.isMausoleum && score.pacifistRun
            && data.CheckLevelsCompleted(Level.platformingLevels)
            && data.CheckLevelsHaveMinGrade(Level.platformingLevels, LevelScoringData.Grade.P))
            Unlock("PacifistRun");

        // Within the palace only its main level counts, and that one earns both awards.
        if (level.type != Level.Type.Tutorial && (!Level.IsVizePalace || Level.IsVizePalaceMain) && !level.isMausoleum && score.numTimesHit == 0)
        {
            if (Level.IsVizePalaceMain)
                Unlock("NoHitsTakenVizePalace");
            Unlock("NoHitsTaken");
        }

        if (isBattle)
        {
            // Goes to the player who dealt the last damage, not to both; the id is made from the
            // source's name, "SuperWin" or "ExWin".
            if (DamageDealer.lastPlayerDamageSource is DamageDealer.DamageSource.Super or DamageDealer.DamageSource.Ex)
                store.UnlockAchievement(DamageDealer.lastPlayer, $"{DamageDealer.lastPlayerDamageSource}Win");
            if (level.playerMode == PlayerMode.Plane && !DamageDealer.didDamageWithNonSmallPlaneWeapon)
                Unlock("SmallPlaneOnlyWin");
        }
        if (level.CurrentLevel != Levels.Mausoleum)
        {
            if (isBattle)
                Unlock("DefeatBoss");
            if (Level.Grade == LevelScoringData.Grade.S)
                Unlock("SRank");
        }

        // Both statistics are totals counted afresh, so reporting a level twice doesn't count it
        // twice.
        store.SetStat(PlayerId.Any, "ARanks", Worlds.Append(Level.platformingLevels).Sum(CountGraded));
        // Take(3) leaves out world 4.
        store.SetStat(PlayerId.Any, "BossesDefeatedNormal", Worlds.Take(3).Sum(CountBeaten));
        store.SyncAchievementsAndStats();

        void Unlock(string id) => store.UnlockAchievement(PlayerId.Any, id);

        bool IsBeatenHard(Levels[] levels) => data.CheckLevelsCompleted(levels) && data.CheckLevelsHaveMinDifficulty(levels, Level.Mode.Hard);

        int CountGraded(Levels[] levels) => data.CountLevelsHaveMinGrade(levels, LevelScoringData.Grade.AMinus);

        int CountBeaten(Levels[] levels) => data.CountLevelsHaveMinDifficulty(levels, Level.Mode.Normal);
    }
}
