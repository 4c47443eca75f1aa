/*
 * Checks how an AudioManagerComponent in the world answers requests made through the static
 * AudioManager: sounds by key, volume fades, pitch and playlists. The tests put a component into
 * the world with Add, make requests, let game time go by with Pass and look at the state of its
 * sources. Tone lengths and waits are chosen together, so that a sound has either clearly ended or
 * clearly has time left when it is looked at; whoever changes one must check the other.
 */
namespace Game.Tests;

public sealed class AudioManagerComponentTests : StageTest
{
    private readonly Sound second = Tone(1);
    private readonly Sound half = Tone(0.5f);

    /// <summary>
    /// The playlist starts differently on a level that was played before, so every test begins as a
    /// first visit. The theory on playlists sets the flag again for its own rows.
    /// </summary>
    public AudioManagerComponentTests() => PlayerData.Data.GetLevelData(SceneLoader.CurrentLevel).played = false;

    [Fact]
    public void KeysPlayTheirOwnSounds()
    {
        // One group is named by a string in mixed case and one by an Sfx value; both are to end up
        // with a lower-case key.
        var player = Add(new() { sounds = { new("Bell", second), new() { trigger = Sfx.Player_Parry, sources = { new(half) } } } });
        Assert.Equal(["bell", "player_parry"], player.sounds.Select(group => group.key));

        AudioManager.Play("BELL");
        AudioManager.Play(Sfx.Player_Parry);
        AudioManager.Play("unknown");
        // After 0.7 s the half-second sound is over and the one-second sound is not.
        Pass(0.7f);
        Assert.True(AudioManager.CheckIfPlaying("bell"));
        Assert.False(AudioManager.CheckIfPlaying("player_parry"));

        AudioManager.PlayLoop("player_parry");
        // Now 1.4 s have passed since the bell began, so it has ended, while the loop outlives its
        // half second.
        Pass(0.7f);
        Assert.False(AudioManager.CheckIfPlaying("bell"));
        Assert.True(AudioManager.CheckIfPlaying("player_parry"));

        AudioManager.PauseAllSFX();
        Assert.False(AudioManager.CheckIfPlaying("player_parry"));
        AudioManager.UnpauseAllSFX();
        Assert.True(AudioManager.CheckIfPlaying("player_parry"));
        AudioManager.Stop("player_parry");
        Assert.False(AudioManager.CheckIfPlaying("player_parry"));

        player.SceneObject.Destroy();
        Pass(0.1f);
        AudioManager.Play("bell");
        Assert.False(AudioManager.CheckIfPlaying("bell"));
    }

    [Fact]
    public void EveryVariationGetsItsTurn()
    {
        var player = Add(new() { sounds = { new("bell", Tone(0.01f), Tone(0.01f), Tone(0.01f)) } });
        var heard = new int[3];
        // Three variations share 300 plays, about 100 each, and the range leaves room for chance.
        // Each tone lasts 0.01 s and the wait 0.05 s, so only the newest is playing when FindIndex
        // looks; with none playing it would give -1 and the index would throw.
        for (var i = 0; i < 300; i++)
        {
            AudioManager.Play("bell");
            heard[player.sounds[0].sources.FindIndex(source => source.isPlaying())]++;
            Pass(0.05f);
        }
        Assert.All(heard, count => Assert.InRange(count, 60, 140));
    }

    [Fact]
    public void ManyAtOnceAreNoLouderThanOne()
    {
        // Every sample is 0.1, so the recorded peak tells how many copies sound together: two
        // would already give 0.2, far outside the tolerance of 0.03.
        Add(new() { sounds = { new("bell", new Sound("bell", static () => [.. Enumerable.Repeat(0.1f, Mixer.Rate)])) } });
        var peak = 0f;
        Mixer.Recorder = samples => peak = MathF.Max(peak, samples.ToArray().Max());
        AudioManager.Play("bell");
        AudioManager.Stop("bell");
        for (var i = 0; i < 5; i++)
            AudioManager.Play("bell");
        Pass(0.2f);
        Assert.Equal(0.1f, peak, 0.03f);
    }

    [Fact]
    public void SoundFollowsItsObjectUntilThatIsGone()
    {
        Mixer.Recorder = static _ => { };
        var source = Add(new() { sounds = { new("bell", second) } }).sounds[0].sources[0];
        var bird = World.Add(new("bird", x: 100));
        AudioManager.Play("bell");
        AudioManager.FollowObject("bell", bird.Transform);
        Assert.Equal(100, source.audio!.Transform.Position.X);
        bird.Transform.Position = new(300, 0, 0);
        Pass(0.05f);
        Assert.Equal(300, source.audio.Transform.Position.X);
        // The sound is to play on when the object it follows is destroyed.
        bird.Destroy();
        Pass(0.1f);
        Assert.True(source.isPlaying());
    }

    [Fact]
    public void RampsTakeOneVariationAfterTheOther()
    {
        var group = Add(new() { sounds = { new("hum", second, second) } }).sounds[0];
        // Looped, because one-second tones would end by themselves and prove nothing about the
        // fade.
        group.sources.ForEach(source => source.PlayLooped());
        // The one second counts for each variation in turn: at 0.9 s both play, at 1.1 s the first
        // has stopped, at 2.1 s the second has too.
        AudioManager.FadeSFXVolume("hum", 0, 1);
        Pass(0.9f);
        Assert.Equal([true, true], group.sources.Select(source => source.isPlaying()));
        Pass(0.2f);
        Assert.Equal([false, true], group.sources.Select(source => source.isPlaying()));
        Pass(1);
        Assert.False(group.CheckIfPlaying());

        AudioManager.Attenuation("hum", false, 0);
        Assert.All(group.sources, source => Assert.Equal(1, source.audio!.Volume));
    }

    [Fact]
    public void MusicFadesOutAndComesBackFromItsStart()
    {
        var music = Add(new() { bgmSources = { new(second) { volume = 0.8f } } }).bgmSources[0];
        // Nothing has been faded out yet, so a fade in must not start the music.
        AudioManager.FadeBGMVolume(1, 1, fadeOut: false);
        Assert.False(music.isPlaying());

        AudioManager.PlayBGM();
        // Halfway through two seconds 0.8 has sunk to 0.4. At the end the source stops and has its
        // own 0.8 back, ready for the next start.
        AudioManager.FadeBGMVolume(0, 2, fadeOut: true);
        Pass(1);
        Assert.Equal(0.4f, music.audio!.Volume, 0.02f);
        Pass(1.1f);
        Assert.Equal((false, 0.8f), (music.isPlaying(), music.audio.Volume));

        // The music climbs to its own 0.8 although 0 is passed. It still plays after 3.5 s, so the
        // one-second tune must repeat.
        AudioManager.FadeBGMVolume(0, 1, fadeOut: false);
        Pass(0.5f);
        Assert.Equal(0.4f, music.audio.Volume, 0.02f);
        Pass(3);
        Assert.Equal((true, 0.8f), (music.isPlaying(), music.audio.Volume));
    }

    [Fact]
    public void OnlyTheTuneThatWasFadedOutLastComesBack()
    {
        var band = Add(new() { bgmSources = { new(second) }, bgmPlaylist = { new("finale", half) { activatedManually = true } } });
        AudioManager.PlayBGM();
        AudioManager.FadeBGMVolume(0, 0.1f, fadeOut: true);
        Pass(0.3f);
        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: false);
        AudioManager.FadeBGMVolume(0, 0.1f, fadeOut: true);
        Pass(0.3f);
        // Both tunes were faded out, the finale last, so it alone is to return.
        AudioManager.FadeBGMVolume(1, 0.1f, fadeOut: false);
        Pass(0.3f);
        Assert.Equal((false, true), (band.bgmSources[0].isPlaying(), band.bgmPlaylist[0].CheckIfPlaying()));
    }

    [Fact]
    public void MusicBendsAndWavers()
    {
        var music = Add(new() { bgmSources = { new(second) } }).bgmSources[0].audio!;
        AudioManager.ChangeBGMPitch(1.3f, 1.5f);
        Pass(1.6f);
        Assert.Equal(1.3f, music.Pitch);
        AudioManager.ChangeBGMPitch(1, 0);

        AudioManager.WarbleBGMPitch([0.9f], [1.1f], [0.01f], [2]);
        var (lowest, highest) = (1f, 1f);
        // 118 frames stay just inside the two seconds of the warble, and the six frames of the
        // later Pass go beyond them, when the pitch must be 1 again.
        for (var frame = 0; frame < 118; frame++)
        {
            World.Advance();
            (lowest, highest) = (MathF.Min(lowest, music.Pitch), MathF.Max(highest, music.Pitch));
        }
        Assert.Equal(0.9f, lowest, 0.011f);
        Assert.Equal(1.1f, highest, 0.011f);
        Pass(0.1f);
        Assert.Equal(1, music.Pitch);
    }

    [Theory]
    [InlineData(false, 0, "", "1")] // A first visit begins where it is told to.
    [InlineData(true, 1, "", "2")]
    [InlineData(true, 7, "", "2")] // There were more tracks when this was stored.
    [InlineData(false, 0, "override", "0")]
    [InlineData(true, 2, "override", "1")] // Later it is skipped.
    [InlineData(true, 2, "manual", "1")]
    public void PlaylistGoesOnWhereTheLastVisitLeftIt(bool played, int stored, string firstTrack, string expected)
    {
        // The rows fit a step to the track after the stored one, counted round the three: 1 gives
        // 2, 7 gives 8 % 3 = 2, and 2 gives 0, which is passed over for 1 when that track is an
        // override or manual.
        var level = PlayerData.Data.GetLevelData(SceneLoader.CurrentLevel);
        (level.played, level.bgmPlayListCurrent) = (played, stored);
        var player = Add(new()
        {
            autoplayBGMPlaylist = false,
            bgmPlaylist =
            {
                new("a", second) { overridePlaylist = firstTrack == "override", activatedManually = firstTrack == "manual" },
                new("b", second) { playFirst = true },
                new("c", second),
            },
        });
        AudioManager.PlaylistBGM();
        Pass(0.1f);
        Assert.Equal(expected, Playing());
        Pass(1);
        // By 1.1 s a one-second track has handed over to the next: 1 to 2, and 2 round to 0. An
        // override track that began as 0 is still playing.
        Assert.Equal(expected switch { "0" => "0", "1" => "2", _ => firstTrack == "" ? "0" : "1" }, Playing());

        // Lists the index of every playing track, so two at once would give "12" and fail the
        // comparison.
        string Playing() => string.Concat(player.bgmPlaylist.Select((track, i) => track.CheckIfPlaying() ? $"{i}" : ""));
    }

    [Fact]
    public void ManualTrackHandsOverToThePlaylist()
    {
        var player = Add(new() { bgmPlaylist = { new("piano", half) { activatedManually = true }, new("band", second) } });
        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: false);
        // Without a playlist to follow, the half-second piano must still be playing after two
        // seconds; below, with one, it gives way after its first round.
        Pass(2);
        Assert.True(player.bgmPlaylist[0].CheckIfPlaying());
        AudioManager.StopBGMPlaylistManually();
        Assert.False(player.bgmPlaylist[0].CheckIfPlaying());

        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: true);
        Pass(0.6f);
        Assert.Equal([false, true], player.bgmPlaylist.Select(track => track.CheckIfPlaying()));
    }

    private static AudioManagerComponent Add(AudioManagerComponent player)
    {
        World.Add(new("audio") { player });
        return player;
    }

    /// <summary>
    /// Turns seconds into frames at 60 a second, rounded: 0.7 gives 42 and 0.05 gives 3.
    /// </summary>
    private static void Pass(float seconds)
    {
        for (var frame = 0; frame < MathF.Round(seconds * 60); frame++)
            World.Advance();
    }

    /// <summary>
    /// Silence of the given length, enough for tests that ask whether a sound plays and not what is
    /// heard.
    /// </summary>
    private static Sound Tone(float seconds) => new("tone", () => new float[(int)(seconds * Mixer.Rate)]);
}
