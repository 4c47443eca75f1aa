/*
 * Starts each listed level on Easy and checks that the tuning in use has more than 100 health, as
 * a sign that it does not run on blank values.
 */
namespace Game.Tests;

public sealed class BlankTuningTests
{
    [Theory]
    [InlineData(Scenes.scene_level_airship_clam)]
    [InlineData(Scenes.scene_level_airship_crab)]
    [InlineData(Scenes.scene_level_airship_jelly)]
    [InlineData(Scenes.scene_level_airship_stork)]
    [InlineData(Scenes.scene_level_bat)]
    [InlineData(Scenes.scene_level_vize_palace_roulette)]
    public void EasyIsPlayedAsNormalWhereItsTuningIsBlank(Scenes scene)
    {
        using var play = new Performance(new(scene) { Mode = Level.Mode.Easy, IsIdle = true });
        Assert.True(play.PlayUntil(static () => Level.Current is { Started: true }, 10));
        Assert.True(Level.Current!.Tuning!.TotalHealth > 100);
    }
}
