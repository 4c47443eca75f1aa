/*
 * Holds the kinds of level and difficulty, the lists of levels by world and the difficulty chosen
 * for the next level. LevelAchievements counts progress over these lists, so adding a level to one
 * raises what a player must finish. CurrentMode is static and outlasts a level; each new level
 * copies it into mode unless OverrideDifficulty gives another.
 */
namespace Game;

public partial class Level
{
    /// <summary>
    /// RecordGrade compares difficulties with &gt;, so the members must stay in rising order.
    /// </summary>
    public enum Mode { Easy, Normal, Hard }

    public enum Type { Battle, Tutorial, Platforming }

    public static readonly Levels[] world1BossLevels =
        [Levels.Veggies, Levels.Slime, Levels.FlyingBlimp, Levels.Flower, Levels.Frogs];
    public static readonly Levels[] world2BossLevels =
        [Levels.Baroness, Levels.Clown, Levels.FlyingGenie, Levels.Dragon, Levels.FlyingBird];
    /// <summary>
    /// The combined list below copies these three during static initialisation, which runs in
    /// textual order, so they must stay above it.
    /// </summary>
    public static readonly Levels[] world3BossLevels =
        [Levels.Bee, Levels.Pirate, Levels.ZavirStagePlay, Levels.Mouse, Levels.Robot, Levels.FlyingMermaid, Levels.Train];

    /// <summary>The players who walked out on the Devil, in order of appearance. Each has a contract.</summary>
    public static readonly Levels[] companyLevels = [.. world1BossLevels, .. world2BossLevels, .. world3BossLevels];

    public static readonly Levels[] world4BossLevels = [Levels.VizePalaceMain, Levels.Devil];
    public static readonly Levels[] platformingLevels =
    [
        Levels.Platforming_Level_1_1, Levels.Platforming_Level_1_2,
        Levels.Platforming_Level_2_1, Levels.Platforming_Level_2_2,
        Levels.Platforming_Level_3_1, Levels.Platforming_Level_3_2,
    ];

    /// <summary>The difficulty of the next level.</summary>
    public static Mode CurrentMode { get; private set; } = Mode.Normal;

    public static void SetCurrentMode(Mode mode) => CurrentMode = mode;

    public static string GetLevelName(Levels level) => Localization.Translate(level.ToString()).text;
}
