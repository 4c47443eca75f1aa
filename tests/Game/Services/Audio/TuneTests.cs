/*
 * Holds the game's music to one volume, in the scenes and in the files. The first test performs a
 * scene and listens for a single long tune at full gain, then loads the scene again through
 * SceneLoader and listens once more. The second decodes the start of each .ogg file and compares
 * the loudest with the quietest. TuneSeconds separates tunes from jingles in both.
 */
using NVorbis;

namespace Game.Tests;

/// <summary>Nobody should have to reach for the volume between two scenes.</summary>
[PlaysLong]
public sealed class TuneTests
{
    private const float MostDecibelsApart = 2;

    // What is shorter is a jingle.
    private const int TuneSeconds = 20;

    /// <summary>The developer's menu has no band.</summary>
    public static TheoryData<string> AllScenes => [.. Repertoire.Scenes.Except([nameof(Scenes.scene_menu)])];

    /// <summary>
    /// Searches the world anew on each read, so two reads can differ once time has passed.
    /// </summary>
    private static AudioSource[] Playing => [.. World.FindAll<AudioSource>().Where(static source =>
        source.IsPlaying && source.Clip!.Name.EndsWith(".ogg", StringComparison.Ordinal) && source.Clip.Length > TuneSeconds)];

    [Theory]
    [MemberData(nameof(AllScenes))]
    public void ASceneHasOneTuneAtFullVolumeWhetherTheGameBeginsOrComesThere(string scene)
    {
        using var play = new Performance(Casting.Of(scene) with { IsIdle = true });
        AudioManager.mixer.Blend([AudioManager.mixer.Find(nameof(AudioManager.Snapshots.Unpaused))!], [1], 0);
        Listen("when the game begins there");
        // Only a scene that has a Scenes value and is still the active one can be loaded again and
        // compared.
        if (!Enum.TryParse<Scenes>(scene, out var again) || scene != Scene.Active)
            return;
        // SceneLoader turns down a load that is asked for during another, so the first has to end.
        play.PlayUntil(static () => !SceneLoader.CurrentlyLoading);
        StartScreenAudio.Instance?.SceneObject.Destroy();
        SceneLoader.LoadScene(again, SceneLoader.Transition.Fade, SceneLoader.Transition.Iris);
        play.PlayUntil(static () => !SceneLoader.CurrentlyLoading);
        Listen("when the players come");

        // The maker's sign has noises of its own, and lasts longest.
        void Listen(string when)
        {
            Assert.True(
                play.PlayUntil(static () => Playing.Length > 0, 12),
                string.Join('\n', [$"No tune of {TuneSeconds} s or more plays {when}", .. play.Complaints]));
            play.Play(1);
            var tune = Assert.Single(Playing);
            // Volume and group gain multiply: a source at 0.5 in a group of gain 2 would pass too.
            Assert.Equal(1, tune.Volume * tune.Group!.Gain, 0.01f);
        }
    }

    /// <summary>By how they begin: the band's engineer keeps each level from there on.</summary>
    [Fact]
    public void AllTunesAreEquallyLoud()
    {
        var tunes = Directory.GetFiles(AppContext.BaseDirectory, "*.ogg", SearchOption.AllDirectories).AsParallel()
            .Select(static file => (Name: Path.GetFileName(file), Decibels: LoudnessOf(file)))
            .Where(static tune => tune.Decibels is not null).OrderBy(static tune => tune.Decibels).ToArray();
        Assert.True(tunes[^1].Decibels - tunes[0].Decibels <= MostDecibelsApart, $"From {tunes[0]} to {tunes[^1]}");
    }

    private static double? LoudnessOf(string file)
    {
        using var reader = new VorbisReader(file);
        // Samples of all channels are interleaved, so 20 s of stereo at 44,100 Hz takes 1,764,000
        // floats.
        var samples = new float[TuneSeconds * reader.SampleRate * reader.Channels];
        if (reader.ReadSamples(samples) < samples.Length)
            return null;
        // One Loudness per channel: i % ears.Length sends even samples of a stereo file to the
        // first, odd ones to the second.
        var (ears, power) = (new Loudness[reader.Channels], 0d);
        for (var i = 0; i < samples.Length; i++)
            power += Math.Pow(ears[i % ears.Length].Weigh(samples[i]), 2);
        // Dividing by the samples of one channel adds the channels' powers up: the same signal in
        // two channels measures 3 dB above one.
        return 10 * Math.Log10(power / (TuneSeconds * reader.SampleRate));
    }
}
