/*
 * Starts the slime level and checks which mixer group its sounds are sent to, since a snapshot
 * changes the gain of whole groups: fight sounds belong to the level's groups, while the bell,
 * menu and super sounds stay outside them.
 */
namespace Game.Tests;

public sealed class LevelMixTests : StageTest
{
    [Fact]
    public void TheFightIsMixedWhereSupersAndDeathLowerItAndTheMenusAreNot()
    {
        using var play = new Performance(new(Scenes.scene_level_slime) { IsIdle = true });
        play.Play(0.1f);
        var (groups, bands) = (AudioManagerMixer.GetGroups(), World.FindAll<AudioManagerComponent>());
        Assert.Same(groups.levelBgm, Assert.Single(bands.SelectMany(static band => band.bgmSources)).audio!.Group);
        Assert.All([SlimeSounds.All.Keys.First(), "player_jump"], key => Assert.Same(groups.levelSfx, GroupOf(key)));
        Assert.All(["level_bell_intro", "level_menu_select", "player_super_beam"], key => Assert.Same(groups.sfx, GroupOf(key)));

        // Single also demands that just one component in the level holds the key.
        MixerGroup? GroupOf(string key) =>
            bands.SelectMany(static band => band.sounds).Single(sound => sound.key == key).sources[0].audio!.Group;
    }
}
