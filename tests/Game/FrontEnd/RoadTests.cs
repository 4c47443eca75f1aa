/*
 * Walks through whole stretches of the game by keyboard: title, tickets, intro, house, map, fight,
 * results and back. Begin loads the title for every test, OpenTickets goes on to the slots, and
 * Arrive waits for a scene change to end and checks where it led. Saves go to a SaveFolder of the
 * test's own; folder.Restart makes the game forget what it holds in memory, so what is read
 * afterwards comes from the disk.
 */
namespace Game.Tests;

/// <summary>The way of somebody who only has a keyboard, from the title to the fight and on.</summary>
public sealed class RoadTests : StageTest
{
    private const string Title = "scene_title", Slots = "scene_slot_select", House = "scene_level_house_zeduv_ovavev";
    private const string Fight = "scene_level_slime", Results = "scene_win", Map = "scene_map_world_1", Intro = "scene_cutscene_intro";

    /// <summary>
    /// Field initialisers run before the base constructor, so the folder and the listener are in
    /// place before the stage is set up and the title loads.
    /// </summary>
    private readonly SaveFolder folder = new();
    private readonly LogListener log = new();

    public RoadTests() => Begin(Title);

    /// <summary>
    /// The folder goes last, so that it is still there while the base class clears up.
    /// </summary>
    public override void Dispose()
    {
        log.Dispose();
        base.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// Looked up anew each time, since every load of the slot screen brings new slots. It throws
    /// when that screen is not up.
    /// </summary>
    private static SlotSelectScreenSlot[] Tickets => World.Find<SlotSelectScreen>()!.slots;

    private static void Begin(string scene)
    {
        Playbill.Post();
        Level.SetCurrentMode(Level.Mode.Normal);
        Scene.Load(scene);
        Frames(2);
    }

    private static void Press(KeyCode key, int frames = 2)
    {
        Input.Keyboard.Tap(key);
        Frames(frames);
    }

    /// <summary>
    /// The wait ends at once if nothing is loading, so the key that starts the load must have taken
    /// effect before this is called.
    /// </summary>
    private static void Arrive(string scene)
    {
        Until(() => !SceneLoader.CurrentlyLoading, 600);
        Assert.Equal(scene, Scene.Active);
    }

    /// <summary>The first press only cuts the opening short.</summary>
    private static void OpenTickets()
    {
        Press(KeyCode.Q);
        Press(KeyCode.Q);
        Arrive(Slots);
        Press(KeyCode.Enter);
        Assert.Equal(SlotSelectScreen.State.SlotSelect, World.Find<SlotSelectScreen>()!.state);
    }

    /// <summary>
    /// Expects the house to be the active scene. The talk is pressed away first, then Left is held
    /// for 120 frames to reach the door, and Enter opens it.
    /// </summary>
    private static void LeaveTheHouse()
    {
        Until(static () => SpeechBubble.IsUp);
        for (var press = 0; press < 100 && SpeechBubble.IsUp; press++)
            Press(KeyCode.Enter, 10);
        Input.Keyboard.Press(KeyCode.Left);
        Frames(120);
        Input.Keyboard.Release(KeyCode.Left);
        Press(KeyCode.Enter);
        // Without this wait Arrive could look before the load has begun and still find the house.
        Until(static () => SceneLoader.CurrentlyLoading);
        Arrive(Map);
    }

    [Fact]
    public void ANewGameLeadsToTheFightAndTheGradeBackToTheTicket()
    {
        OpenTickets();
        Assert.All(Tickets, static ticket => Assert.True(ticket.IsEmpty));
        Assert.False(World.Find<SlotSelectScreen>()!.deletePrompt.Active);
        // One Down picks the second ticket, which is why only the middle one is filled at the end.
        Press(KeyCode.Down);
        Press(KeyCode.Enter);
        Arrive(Intro);
        // The number of pages is left open: Enter is pressed until a load begins, and after 200
        // presses Arrive fails instead of the loop going on forever.
        for (var press = 0; press < 200 && !SceneLoader.CurrentlyLoading; press++)
            Press(KeyCode.Enter, 20);
        Arrive(House);
        Assert.Null(StartScreenAudio.Instance);
        LeaveTheHouse();

        Rambler.Enter(Rambler.EntranceOf(Levels.Slime), Level.Mode.Easy);
        Arrive(Fight);
        Frames(300);
        Assert.Equal((true, Level.Mode.Easy), (Level.Current!.Started, Level.Current.mode));

        // The fight is not played out; the results are loaded straight from it.
        SceneLoader.LoadScene(Scenes.scene_win, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade);
        Arrive(Results);
        for (var press = 0; press < 60 && !SceneLoader.CurrentlyLoading; press++)
            Press(KeyCode.Enter, 10);
        Arrive(Map);

        // The last but one in the pause is the way back to the title.
        Press(KeyCode.Escape, 20);
        // Two Ups are enough, as the first wraps round from the top entry to the last.
        Press(KeyCode.Up);
        Press(KeyCode.Up);
        Press(KeyCode.Enter);
        Arrive(Title);
        OpenTickets();
        Assert.Equal([true, false, true], Tickets.Select(static ticket => ticket.IsEmpty));
        Assert.Equal("Brimble B - 0%", Tickets[1].getSlotText());
        Assert.Equal(0, Log.ErrorCount);
    }

    [Fact]
    public void ADamagedSlotLeavesTheOthersPlayable()
    {
        // Two sound slots are saved beside the damaged one, to show that they are still read.
        foreach (var slot in new[] { 1, 2 })
        {
            PlayerData.GetDataForSlot(slot).IsTutorialCompleted = true;
            PlayerData.Save(slot);
        }
        const string damaged = "{\"hasMade";
        folder.Store(0, damaged);
        folder.Restart();
        // The constructor has loaded the title already, so it is loaded once more after the
        // restart to meet the damaged file.
        Begin(Title);
        OpenTickets();
        // The damaged slot shows as an empty ticket, and the log names it.
        Assert.Equal([true, false, false], Tickets.Select(static ticket => ticket.IsEmpty));
        Assert.Contains(log.Lines, static line => line.Contains("slot_0"));

        Press(KeyCode.Enter);
        Arrive(Intro);
        Frames(60);
        // Here Escape skips the intro that the other test pages through.
        Press(KeyCode.Escape);
        Arrive(House);
        LeaveTheHouse();
        // The new game was saved over slot 0, yet the unreadable text is kept aside, exactly once
        // and unchanged.
        Assert.Equal([damaged], folder.Kept(0));
        folder.Restart();
        Assert.True(PlayerData.GetDataForSlot(0).CurrentMapData.sessionStarted);
        Assert.True(PlayerData.GetDataForSlot(2).IsTutorialCompleted);
    }

    /// <summary>
    /// With 2 failures the third try succeeds and no error is logged. With 99 the storage never
    /// opens within the test, and the slots come up all the same, at the price of one logged error.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(99, 1)]
    public void AStorageThatStaysShutKeepsNobodyOut(int failures, int errors)
    {
        PlayerData.GetDataForSlot(1).IsTutorialCompleted = true;
        PlayerData.Save(1);
        OnlineManager.Instance.Interface = new StiffStorage { Failures = failures };
        // OpenTickets won't do here, because it expects the slots right after Enter, while this
        // storage first keeps the screen in InitializeStorage.
        Press(KeyCode.Q);
        Press(KeyCode.Q);
        Arrive(Slots);
        Press(KeyCode.Enter);
        Assert.Equal(SlotSelectScreen.State.InitializeStorage, World.Find<SlotSelectScreen>()!.state);
        Frames(10);
        Assert.Equal(SlotSelectScreen.State.SlotSelect, World.Find<SlotSelectScreen>()!.state);
        Assert.Equal([true, false, true], Tickets.Select(static ticket => ticket.IsEmpty));
        Assert.Equal(errors, Log.ErrorCount);
    }

    [Fact]
    public void WhenTheOtherGameIsClosedThisOneGoesOnFromWhatThatSaved()
    {
        var mark = Path.Combine(DataFolder.Path, "in-use");
        // The open stream stands for the other game: FileShare.None keeps anybody else from
        // opening the mark, so Claim finds the folder taken.
        using (File.Open(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
        {
            DataFolder.Claim();
            PlayerData.GetDataForSlot(0).AddCurrency(PlayerId.PlayerOne, 5);
            // While the folder is taken, saves must not reach the disk. The missing file for slot
            // 0 proves it below.
            PlayerData.Save(0);
            SettingsData.Data.musicVolume = -20;
            SettingsData.Save();
            OpenTickets();
            Frames(60);
            Assert.Equal((true, true), (DataFolder.IsTaken, Tickets[1].IsEmpty));

            // This is what the other game saves before it closes, written past PlayerData and
            // SettingsData, which therefore still hold the old state.
            folder.Store(1, """{"_isTutorialCompleted":true}""");
            File.WriteAllText(Path.Combine(DataFolder.Path, "settings.json"),
                $$"""{"{{SettingsData.KEY}}":"{\"musicVolume\":-7}"}""");
        }
        Frames(60);
        // Once the mark is free the game takes the folder over by itself and reads it again, so
        // slot 1 is filled and the volume is -7 instead of its own -20.
        Assert.Equal((false, false), (DataFolder.IsTaken, Tickets[1].IsEmpty));
        // The second value shows that the volume was handed on to the sound and not merely read.
        Assert.Equal((-7, -7), (SettingsData.Data.musicVolume, AudioManager.bgmOptionsVolume));
        Assert.False(File.Exists(folder.Slot(0)));

        // With the folder in its own hands the game may write again.
        PlayerData.Save(2);
        Frames(2);
        Assert.True(File.Exists(folder.Slot(2)));
    }

    [Theory]
    [InlineData(KeyCode.Enter, false)] // The question begins at No.
    [InlineData(KeyCode.Left, true)]
    [InlineData(KeyCode.Escape, false)]
    public void ATicketIsCutUpOnlyOnPurpose(KeyCode answer, bool isGone)
    {
        PlayerData.GetDataForSlot(0).IsTutorialCompleted = true;
        PlayerData.Save(0);
        OpenTickets();
        // The prompt shows because the chosen first ticket is filled; on an empty one it stays
        // hidden.
        Assert.True(World.Find<SlotSelectScreen>()!.deletePrompt.Active);
        Press(KeyCode.Tab);
        Press(answer);
        // Left only moves the choice to Yes, so it takes Enter to confirm.
        if (answer == KeyCode.Left)
            Press(KeyCode.Enter);
        Assert.Equal((SlotSelectScreen.State.SlotSelect, isGone), (World.Find<SlotSelectScreen>()!.state, Tickets[0].IsEmpty));
        // Read again from the disk, so that a ticket which only looks empty doesn't pass.
        folder.Restart();
        Assert.Equal(!isGone, PlayerData.GetDataForSlot(0).IsTutorialCompleted);
    }

    /// <summary>
    /// Refuses to open for the first Failures calls and leaves everything about files to a
    /// StoreOnlineInterface.
    /// </summary>
    private sealed class StiffStorage : OnlineInterface
    {
        private readonly StoreOnlineInterface files = new();

        /// <summary>
        /// Handlers are dropped, since nobody signs in or out here.
        /// </summary>
        public event Action<OnlineUser?>? OnUserSignedIn { add { } remove { } }
        public event Action<PlayerId, string>? OnUserSignedOut { add { } remove { } }

        public int Failures { get; set; }

        /// <summary>
        /// Compares first and counts down afterwards: from 2 the answers are false, false, true,
        /// and true from then on.
        /// </summary>
        public void InitializeCloudStorage(PlayerId player, Action<bool> handler) => handler(Failures-- <= 0);

        public void SignInUser(bool silent, PlayerId player, ulong controllerId) { }

        public void SaveCloudData(Dictionary<string, string> data, Action<bool> handler) => files.SaveCloudData(data, handler);

        public void LoadCloudData(string[] keys, Action<string[], CloudLoadResult> handler) => files.LoadCloudData(keys, handler);

        public bool HoldsCloudData(string key) => files.HoldsCloudData(key);

        public void KeepCloudData(string key) => files.KeepCloudData(key);
    }
}
