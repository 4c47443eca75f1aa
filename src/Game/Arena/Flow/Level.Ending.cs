/*
 * Turns a boss's death or the loss of the players into one outcome. Both paths test Ending first
 * and set it through _OnLevelEnd, so whichever comes first shuts out the other. A win stores its
 * result in the statics and the save record, raises its hooks and events, then saves and reports
 * achievements; a loss raises its own hooks and saves. The internal members let LevelEnd raise
 * this level's events while it plays out the win.
 */
namespace Game;

/// <summary>How a level is won or lost, and what the save slot and the store hear of it. It ends only once.</summary>
public partial class Level
{
    /// <summary>The boss is dead, or the end of the stage is reached.</summary>
    protected void zHack_OnWin()
    {
        if (Ending)
            return;
        (Won, Difficulty) = (true, mode);
        Log.Info("[Level] Level Won! Saving LevelDataObject");
        var record = PlayerData.Data.GetLevelData(CurrentLevel);
        record.completed = true;
        // Added, not assigned, because several rooms can share one ScoringData and their times
        // must sum up.
        ScoringData!.time += LevelTime;
        if (type != Type.Tutorial && (!IsVizePalace || IsVizePalaceMain))
            RecordGrade(record);
        if (IsVizePalace && !IsVizePalaceMain)
            VizePalaceMainLevelGameInfo.KeepPlayers();
        if (CurrentLevel == Levels.Devil)
            PlayerData.Data.IsHardModeAvailable = true;

        _OnLevelEnd();
        OnPreWin();
        OnPreWinEvent?.Invoke();
        if (type == Type.Battle)
            LevelEnd.Win(this);
        OnWin();
        OnWinEvent?.Invoke();
        BossFollowers.End();
        // Comes after the hooks, so whatever they change in PlayerData goes into the same save.
        PlayerData.SaveCurrentFile();
        LevelAchievements.Report(this);
        InterruptingPrompt.SetCanInterrupt(false);
    }

    protected void _OnLose()
    {
        if (Ending)
            return;
        _OnLevelEnd();
        OnPreLose();
        OnPreLoseEvent?.Invoke();
        OnLose();
        OnLoseEvent?.Invoke();
        LevelEnd.Lose();
        PlayerData.SaveCurrentFile();
    }

    internal void TellBossDeath() => OnBossDeath();

    internal void OnStartExplosions() => OnBossDeathExplosionsEvent?.Invoke();

    internal void OnFalloffExplosions() => OnBossDeathExplosionsFalloffEvent?.Invoke();

    internal void OnEndExplosions() => OnBossDeathExplosionsEndEvent?.Invoke();

    internal float TimeForBossDeath => BossDeathTime;

    internal bool GoesToWinScreen => type != Type.Tutorial && (!IsVizePalace || IsVizePalaceMain) && !isMausoleum;

    /// <summary>A worse grade never replaces a better one, however fast it was earned.</summary>
    private static void RecordGrade(PlayerData.PlayerLevelDataObject record)
    {
        var score = ScoringData!;
        Grade = score.CalculateGrade(Brimble.Current!.ScoringProperties);
        // A first win is stored at any difficulty, later ones only if harder: after Normal, Hard
        // replaces it and Easy does not.
        if (Difficulty > PreviousDifficulty || !PreviouslyWon)
            record.difficultyBeaten = Difficulty;
        // A better grade brings its own time, even a slower one. With 100 s stored, a better grade
        // in 130 s stores 130, while an equal grade in 90 s only lowers the time to 90.
        if (Grade > PreviousGrade || !PreviouslyWon)
            (record.grade, record.bestTime) = (Grade, score.time);
        else if (Grade == PreviousGrade && score.time < record.bestTime)
            record.bestTime = score.time;
    }
}
