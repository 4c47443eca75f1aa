using System.Reflection;

namespace Game;

/// <summary>The tuning of every fight, a nested class for each, beside its level. Here is what all share: names by level id.</summary>
public static partial class LevelProperties
{
    /// <summary>The scenes of all levels, in the order in which <see cref="Levels"/> lists them.</summary>
    public static string[] levels =>
    [
        .. typeof(Levels).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(static id => GetLevelScene((Levels)id.GetRawConstantValue()!)),
    ];

    public static string GetLevelScene(Levels level) => level switch
    {
        Levels.House => "scene_level_house_zeduv_ovavev",
        _ when !Enum.IsDefined(level) => "",
        _ when Enum.IsDefined((PlatformingLevels)level) => level.ToString().Replace("Platforming_Level", "scene_level_platforming") + "F",
        _ => "scene_level" + string.Concat(level.ToString().Select(InSceneName)),
    };

    public static Levels GetPlatformingLevelLevel(PlatformingLevels level) =>
        Enum.IsDefined(level) ? (Levels)level : Levels.Platforming_Level_1_1;

    public static Levels GetVizePalaceLevel(VizePalaceLevels level) => Enum.IsDefined(level) ? (Levels)level : Levels.VizePalaceDomino;

    private static string InSceneName(char letter) => char.IsUpper(letter) ? "_" + char.ToLowerInvariant(letter) : $"{letter}";
}
