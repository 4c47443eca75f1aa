/*
 * Checks the lookups between level ids, scene names and display names, partly by chosen examples
 * and partly by going through the whole list or enum, so that a newly added level without its
 * entries is noticed.
 */
namespace Game.Tests;

public class LevelPropertiesTests
{
    /// <summary>
    /// Scene names can't be worked out from the ids: House has an extra ending and
    /// Platforming_Level_2_1 ends in F.
    /// </summary>
    [Theory]
    [InlineData(Levels.FlyingMermaid, "scene_level_flying_mermaid")]
    [InlineData(Levels.VizePalaceEightBall, "scene_level_vize_palace_eight_ball")]
    [InlineData(Levels.House, "scene_level_house_zeduv_ovavev")]
    [InlineData(Levels.Platforming_Level_2_1, "scene_level_platforming_2_1F")]
    [InlineData((Levels)4, "")]
    public void LevelsKnowTheirScenes(Levels level, string scene) => Assert.Equal(scene, LevelProperties.GetLevelScene(level));

    [Fact]
    public void EveryLevelHasASceneOfItsOwn()
    {
        Assert.Distinct(LevelProperties.levels);
        // The name is passed as the message too, so a failure tells which entry has no Scenes
        // member.
        Assert.All(LevelProperties.levels, name => Assert.True(EnumUtils.TryParse(name, out Scenes _), name));
        Assert.Equal(["scene_level_test", "scene_level_flying_test", "scene_level_tutorial"], LevelProperties.levels[..3]);
    }

    [Fact]
    public void ForeignIdsFallBackToTheFirst()
    {
        Assert.Equal(Levels.VizePalaceCard, LevelProperties.GetVizePalaceLevel(VizePalaceLevels.VizePalaceCard));
        // A cast between enums keeps the number unchecked, so an id from the wrong group can
        // arrive here; it gets VizePalaceDomino instead of an exception.
        Assert.Equal(Levels.VizePalaceDomino, LevelProperties.GetVizePalaceLevel((VizePalaceLevels)Levels.Frogs));
        Assert.Equal(Levels.Platforming_Level_1_1, LevelProperties.GetPlatformingLevelLevel((PlatformingLevels)Levels.Frogs));
    }

    /// <summary>
    /// The enum member's own name is the key into the localization.
    /// </summary>
    [Fact]
    public void EveryLevelHasAName() => Assert.All(Enum.GetValues<Levels>(), static level => Assert.NotNull(Localization.Find($"{level}")));
}
