/*
 * Checks what mixer snapshots do to group gains and to the volumes a player has set. Requests go
 * through the static AudioManager, and the gains are read from the shared groups after the world
 * has advanced.
 */
namespace Game.Tests;

public sealed class AudioManagerMixerTests : StageTest
{
    private readonly AudioManagerMixer.Groups groups = AudioManagerMixer.GetGroups();

    public AudioManagerMixerTests()
    {
        // Two components are present, so the results must hold when more than one hears a request.
        World.Add(new("audio") { new AudioManagerComponent() });
        World.Add(new("more audio") { new AudioManagerComponent() });
    }

    public override void Dispose()
    {
        // The snapshot outlives the test in static state, so it is put back before the stage is
        // taken down.
        AudioManager.HandleSnapshot("Unpaused", 0);
        base.Dispose();
    }

    [Fact]
    public void EverySnapshotExistsAndLeavesTheVolumesAlone()
    {
        AudioManager.bgmOptionsVolume = -7.3f;
        foreach (var snapshot in Enum.GetNames<AudioManager.Snapshots>())
        {
            Assert.NotNull(AudioManager.mixer.Find(snapshot));
            AudioManager.HandleSnapshot(snapshot, 0);
            World.Advance();
            Assert.Equal((0, -7.3f), (AudioManager.masterVolume, AudioManager.bgmOptionsVolume));
        }
    }

    [Theory]
    [InlineData("scene_level_slime", true)]
    [InlineData("scene_level_retro_arcade", false)]
    public void FilmHissesExceptInTheArcade(string scene, bool hisses)
    {
        AudioManager.SnapshotReset(scene, 0.1f);
        // The change takes 0.1 s, or six frames at 60 a second; the seventh makes sure it is over.
        for (var frame = 0; frame < 7; frame++)
            World.Advance();
        Assert.Equal(hisses, groups.noiseConstant.Gain > 0);
        Assert.Equal(0, groups.noise1920s.Gain);
    }

    [Fact]
    public void UnknownSnapshotIsReportedAndLeftOut()
    {
        using var log = new LogListener();
        AudioManager.SnapshotTransition(["Nowhere", "Paused"], [1, 1], 0);
        World.Advance();
        Assert.Contains("Snapshot string is invalid", log.Lines[0]);
        Assert.Equal(0, groups.ambience.Gain);
    }
}
