/*
 * Checks how settings are stored as JSON text under one key, repaired on reading and joined with
 * the look of the slot being played. `SettingsData` holds what it has read in static state, so a
 * test writes to `TextStore` first and then calls `Unload`, which makes the next read of `Data`
 * load afresh. Disposal unloads again and clears `inGame`, as both outlast a test.
 */
namespace Game.Tests;

public sealed class SettingsDataTests : IDisposable
{
    private readonly SaveFolder folder = new();

    public void Dispose()
    {
        SettingsData.Unload();
        PlayerData.inGame = false;
        folder.Dispose();
    }

    [Fact]
    public void AFirstStartStoresTheDefaults()
    {
        SettingsData.Unload();
        _ = SettingsData.Data;
        Assert.Equal(
            "{'hasBootedUpGame':false,'overscan':0,'chromaticAberration':1,'vSyncCount':1,'fullScreen':false,"
                + "'masterVolume':0,'sFXVolume':0,'musicVolume':0,'chromaticAberrationEffect':true,'noiseEffect':true,"
                + "'subtleBlurEffect':true,'brightness':0}",
            TextStore.Get(SettingsData.KEY).Replace('"', '\''));
    }

    /// <summary>
    /// A number outside its range lands on the nearer end: a volume of 9 becomes 0, one of -500
    /// becomes -80. 1e99 is too large for a float, and with either sign it gives the default 0
    /// instead of an end. The text null, empty text and cut-off JSON give the defaults too.
    /// </summary>
    [Theory]
    [InlineData(
        """{"masterVolume":9,"sFXVolume":-500,"musicVolume":-2,"overscan":7,"chromaticAberration":0,"brightness":3}""",
        0, -80, -2, 1, 0.5f, 1)]
    [InlineData("""{"masterVolume":-1e99,"musicVolume":1e99}""", 0, 0, 0, 0, 1, 0)]
    [InlineData("null", 0, 0, 0, 0, 1, 0)]
    [InlineData("", 0, 0, 0, 0, 1, 0)]
    [InlineData("{\"masterV", 0, 0, 0, 0, 1, 0)]
    public void StoredSettingsAreBroughtIntoRange(
        string stored, float master, float sfx, float music, float overscan, float aberration, float brightness)
    {
        using var log = new LogListener();
        TextStore.Set(SettingsData.KEY, stored);
        SettingsData.Unload();

        var read = SettingsData.Data;
        Assert.Equal((master, sfx, music), (read.masterVolume, read.sFXVolume, read.musicVolume));
        Assert.Equal((overscan, aberration, brightness), (read.overscan, read.chromaticAberration, read.Brightness));
        // The read must also have written the repaired values back to the store.
        Assert.Equal(Json.Write(read), TextStore.Get(SettingsData.KEY));
    }

    [Fact]
    public void TheFilmLookBelongsToTheSlotThatIsPlayed()
    {
        (PlayerData.Data.filter, PlayerData.Data.vintageAudioEnabled) = (BlurGamma.Filter.BW, true);
        Assert.Equal((BlurGamma.Filter.None, false), (SettingsData.Data.filter, SettingsData.Data.vintageAudioEnabled));
        PlayerData.inGame = true;
        Assert.Equal((BlurGamma.Filter.BW, true), (SettingsData.Data.filter, SettingsData.Data.vintageAudioEnabled));
    }
}
