/*
 * Tests saving and loading of the three slots in a temporary folder, with a storage that works or
 * one that fails. Earn adds 1 to a slot's money and saves it, and Money reads it back, so the
 * amount shows how many saves have survived. SaveFolder.Restart stands for a new process: what is
 * read after it comes from storage, what is read before it may still come from memory. For a bad
 * disk a test puts the nested Storage into OnlineManager, and SaveFolder puts the former one back
 * at the end.
 */
namespace Game.Tests;

public sealed class SaveSlotTests : IDisposable
{
    private readonly SaveFolder folder = new();
    private readonly LogListener log = new();

    public void Dispose()
    {
        log.Dispose();
        folder.Dispose();
    }

    private static int Money(int slot) => PlayerData.GetDataForSlot(slot).GetCurrency(PlayerId.PlayerOne);

    private static void Earn(int slot)
    {
        PlayerData.GetDataForSlot(slot).AddCurrency(PlayerId.PlayerOne, 1);
        PlayerData.Save(slot);
    }

    /// <summary>Opens the slots as slot selection does, and counts the answers.</summary>
    private static int Init()
    {
        var answers = 0;
        // The sum tells the outcomes apart: 1 is a single success, 2 would be two answers, and 100
        // or more a failure.
        PlayerData.Init(success => answers += success ? 1 : 100);
        for (var frame = 0; frame < 10; frame++)
            World.Advance();
        return answers;
    }

    [Fact]
    public void ASlotIsWrittenAloneAndReadAgain()
    {
        Assert.Equal(1, Init());
        // Merely opening the slots must not write anything.
        Assert.Empty(folder.Files);

        Earn(1);
        folder.Restart();

        Assert.Equal(1, Init());
        Assert.Equal((0, 1, 0), (Money(0), Money(1), Money(2)));
        Assert.Equal(["brimble_player_data_v1_slot_1.sav"], folder.Files);
        Assert.All(log.Lines, line => Assert.StartsWith("Information", line));
    }

    [Fact]
    public void AStoreWithoutAnyDataGetsThreeFreshSlots()
    {
        // Here the storage says outright that there is no data, and Init then writes all three
        // slots; with a plain empty folder it writes none.
        OnlineManager.Instance.Interface = new Storage { SaysWhenEmpty = true };
        Assert.Equal(1, Init());
        Assert.Equal(3, folder.Files.Length);
    }

    [Fact]
    public void AllSlotsAreClearedForGood()
    {
        Earn(0);
        Earn(2);
        PlayerData.ResetAll();
        folder.Restart();
        Assert.Equal((0, 0), (Money(0), Money(2)));
    }

    [Fact]
    public void ASceneStartedDirectlyFindsItsSlot()
    {
        Earn(0);
        folder.Restart();
        // Saved without Init first. The slot has to be loaded before the money is added, or the
        // result would be 1 instead of 2.
        Earn(0);
        Assert.Equal(2, Money(0));
    }

    [Theory]
    [InlineData("{\"hasMade")]
    [InlineData("null")]
    [InlineData("\0\0\0")]
    [InlineData("{\"loadouts\":3}")]
    [InlineData("{\"dummy\":0,\"written by a newer game\":1}")]
    public void WhatASlotHeldIsKeptIfTheGameMakesNoSenseOfIt(string damaged)
    {
        Earn(1);
        folder.Store(0, damaged);
        folder.Restart();

        Assert.Equal(1, Init());
        Assert.Equal((0, 1), (Money(0), Money(1)));
        // Loading alone leaves the damaged text where it was; it is set aside by the first save.
        Assert.Equal(damaged, File.ReadAllText(folder.Slot(0)));
        // A text counts as unreadable here unless it begins with { and ends with }. So
        // {"loadouts":3} is readable though its value makes no sense, while {"hasMade is not.
        Assert.Equal((damaged[0] != '{' || damaged[^1] != '}', false), (PlayerData.IsUnreadable(0), PlayerData.IsUnreadable(1)));

        Earn(0);
        Assert.Equal([damaged], folder.Kept(0));
        Assert.False(PlayerData.IsUnreadable(0));
        Earn(0);
        folder.Restart();
        Assert.Equal(2, Money(0));
        // Slot 0, slot 1 and one kept text: the second save must not set aside what the game wrote
        // itself.
        Assert.Equal(3, folder.Files.Length);
    }

    [Fact]
    public void ASlotThatGoesBadDuringPlayLosesNothing()
    {
        Earn(0);
        folder.Store(0, "{");
        // Opened again without a restart, so the progress in memory has to win over the broken
        // file.
        Assert.Equal(1, Init());
        Assert.Equal(1, Money(0));
    }

    [Fact]
    public void AFolderThatVanishesDuringPlayComesBack()
    {
        Earn(0);
        Earn(1);
        Directory.Delete(DataFolder.Path, recursive: true);
        Assert.Equal(1, Init());
        Assert.Equal((1, 1), (Money(0), Money(1)));
        // Nothing was earned since the folder vanished, so Init itself must have written both
        // slots again.
        Assert.Equal(2, folder.Files.Length);
    }

    [Fact]
    public void AGameLeftOpenKeepsWhatAnotherSavedSince()
    {
        Earn(0);
        // Stands for another running game that has written the slot since. The next save finds a
        // text that is not its own and keeps it; the one after finds its own, so two files remain.
        folder.Store(0, "hours of play");
        Earn(0);
        Earn(0);
        Assert.Equal(["hours of play"], folder.Kept(0));
        Assert.Equal(2, folder.Files.Length);
    }

    [Fact]
    public void ASlotThatCannotBeReadKeepsNobodyOut()
    {
        Earn(0);
        Earn(1);
        OnlineManager.Instance.Interface = new Storage { UnreadableSlot = 0 };
        folder.Restart();

        Assert.Equal(1, Init());
        // Slot 0 holds 1 but cannot be read, so it opens as a fresh one, and slot 1 is not
        // affected.
        Assert.Equal((0, 1), (Money(0), Money(1)));

        Earn(0);
        // The file is still there though reading failed, so the first save must set it aside
        // instead of writing over it.
        Assert.Single(folder.Kept(0));
    }

    [Fact]
    public void AnEnormousSlotKeepsNobodyOut()
    {
        folder.Store(0, "");
        // Makes the file 4 GiB long, more than one string can hold. The L matters: with an int, 1
        // << 32 would be 1.
        using (var file = File.OpenWrite(folder.Slot(0)))
            file.SetLength(1L << 32);
        folder.Restart();

        Assert.Equal(1, Init());
        Earn(0);
        Assert.Equal(2, folder.Files.Length);
    }

    [Fact]
    public void AFailedSaveIsTriedAgainWithTheNewestText()
    {
        // Both refusals are used up before the disk takes anything. The retry must then write the
        // newest amount, 2, and write it to slot 2 although slot 1 has become the current one.
        var storage = new Storage { FailedWrites = 2 };
        OnlineManager.Instance.Interface = storage;
        Earn(2);
        PlayerData.CurrentSaveFileIndex = 1;
        Earn(2);
        World.Advance();
        World.Advance();

        folder.Restart();
        Assert.Equal((0, 2), (Money(1), Money(2)));
        Assert.Equal(["brimble_player_data_v1_slot_2.sav"], folder.Files);
    }

    [Fact]
    public void WhatTheDiskNeverTookIsNotForgottenInThisRun()
    {
        Earn(0);
        // More refusals than this test can use up, so no retry gets through.
        OnlineManager.Instance.Interface = new Storage { FailedWrites = 99 };
        Earn(0);
        Assert.Equal(1, Init());
        // The disk still says 1. The 2 lives in memory alone, and opening the slots again must not
        // replace it.
        Assert.Equal(2, Money(0));
        Assert.Contains(log.Lines, line => line.StartsWith("Error: [PlayerData] SAVE FAILED", StringComparison.Ordinal));

        OnlineManager.Instance.Interface = new StoreOnlineInterface();
        // A working storage is not enough by itself; the failure stands until the unsaved slot has
        // been written.
        Assert.True(PlayerData.SavingFails);
        PlayerData.SaveWhatIsLeft();
        Assert.False(PlayerData.SavingFails);
        folder.Restart();
        Assert.Equal(2, Money(0));
    }

    [Fact]
    public void TheMapsPeopleRememberTheirOwnSlot()
    {
        Dialogue.Variables = "19=3";
        PlayerData.SaveCurrentFile();

        PlayerData.CurrentSaveFileIndex = 1;
        // The variables belong to the current slot, so changing the index changes what is read
        // here.
        Assert.Equal("", Dialogue.Variables);
        Dialogue.Variables = "0=1";
        // Saving or clearing another slot must leave the variables of the current one alone, and
        // must not write them into slot 0, as the restart shows.
        PlayerData.Save(0);
        PlayerData.ClearSlot(2);
        Assert.Equal("0=1", Dialogue.Variables);

        folder.Restart();
        Assert.Equal("19=3", Dialogue.Variables);
        PlayerData.ClearSlot(0);
        Assert.Equal("", Dialogue.Variables);
    }

    /// <summary>
    /// A number out of range is moved to the nearest slot: 5 becomes 2 and -1 becomes 0.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(-1, 0)]
    public void ThereAreThreeSlots(int asked, int given)
    {
        PlayerData.CurrentSaveFileIndex = asked;
        Assert.Equal(given, PlayerData.CurrentSaveFileIndex);
    }

    [Fact]
    public void SavesBesideThePlayKeepTheirOrder()
    {
        var store = new StoreOnlineInterface();
        List<string> answers = [];
        foreach (var text in new[] { "first", "second", "third" })
            store.SaveBesidePlay(new() { ["slot"] = text }, success => answers.Add($"{text} {success}"));
        // The answers wait until the world advances, so no handler runs in the middle of the
        // caller's frame.
        Assert.Empty(answers);
        // A load that follows the saves must already find the last text, even though none of them
        // has been answered yet.
        store.LoadCloudData(["slot"], (texts, _) => Assert.Equal(["third"], texts));
        World.Advance();
        Assert.Equal(["first True", "second True", "third True"], answers);
    }

    /// <summary>The files of the game on a disk that has its bad days.</summary>
    private sealed class Storage : OnlineInterface
    {
        private readonly StoreOnlineInterface files = new();

        /// <summary>
        /// The empty accessors fulfil the interface; these events are not raised here.
        /// </summary>
        public event Action<OnlineUser?>? OnUserSignedIn { add { } remove { } }
        public event Action<PlayerId, string>? OnUserSignedOut { add { } remove { } }

        public int? UnreadableSlot { get; set; }
        public int FailedWrites { get; set; }
        public bool SaysWhenEmpty { get; init; }

        public void SignInUser(bool silent, PlayerId player, ulong controllerId) { }

        public void SaveCloudData(Dictionary<string, string> data, Action<bool> handler)
        {
            // Counts down with each call, so 2 means that the first two writes are refused. Below
            // zero the writes go through to the real files.
            if (FailedWrites-- > 0)
                handler(false);
            else
                files.SaveCloudData(data, handler);
        }

        public void LoadCloudData(string[] keys, Action<string[], CloudLoadResult> handler) => files.LoadCloudData(keys, (texts, result) =>
        {
            // The slot number serves as an index into the texts, so the keys have to be asked for
            // in the order of the slots. One bad slot makes the whole result Failed, while the
            // other texts stay as read.
            if (UnreadableSlot is { } slot)
                (texts[slot], result) = ("", CloudLoadResult.Failed);
            handler(texts, SaysWhenEmpty && texts.All(text => text == "") ? CloudLoadResult.NoData : result);
        });

        public bool HoldsCloudData(string key) => files.HoldsCloudData(key);

        public void KeepCloudData(string key) => files.KeepCloudData(key);
    }
}
