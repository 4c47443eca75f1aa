/*
 * Runs the game with virtual pads, keys and mouse, and checks which player each device moves, what
 * a lost pad brings about, and who may leave or join. A test seats its players, plugs in pads and
 * begins a scene, then steps it through Go, which polls the input before it advances the world.
 * StepsBy holds a stick or key to the right and reads both players' axes, so (1, 0) means that
 * player one alone is moved. The pads are shared through one list, whose index stands for the
 * order of plugging in.
 */
using Stage.Tests;
using static Game.PlayerId;

namespace Game.Tests;

/// <summary>Who holds which gamepad, from the system's own events to the heroes' feet.</summary>
public sealed class SofaTests : MapTest
{
    // As the system counts them
    private const int A = 0, B = 1, X = 2, Start = 6, Down = 12;

    /// <summary>
    /// Tests that lose a pad leave it in the list, so Dispose reaches some pads a second time, and
    /// VirtualPad has to bear that. The pads go before the input is closed.
    /// </summary>
    private readonly List<VirtualPad> pads = [];

    public SofaTests()
    {
        Input.Open();
        Playbill.Post();
    }

    public override void Dispose()
    {
        pads.ForEach(static pad => pad.Dispose());
        Input.Close();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    private static InputPlayer One => Input.Players[0];
    private static InputPlayer Two => Input.Players[1];

    [Fact]
    public void OnePadLeadsFromTheTitleIntoAFight()
    {
        // The save has to name the doorstep before the title is loaded, because from there on the
        // test has nothing but the A button to reach the level with.
        StandAtTheDoorOf(Levels.Slime);
        var pad = PlugIn();
        Scene.Load(nameof(Scenes.scene_title));
        TapUntil(pad, static () => Scene.Active == nameof(Scenes.scene_level_slime) && Level.Current!.Started);
        Assert.Equal((1, 0), StepsBy(pad));
        Assert.False(PlayerManager.Multiplayer);
    }

    [Fact]
    public void WhoeverBeganWithAKeyCanGoOnWithThePad()
    {
        var pad = PlugIn();
        Scene.Load(nameof(Scenes.scene_title));
        Input.Mouse.Tap(KeyCode.MouseLeft);
        Go(20);
        Input.Mouse.Tap(KeyCode.MouseLeft);
        Go(60);
        // Two clicks and 80 frames later the title scene must still be there, so that Enter is the
        // key that opens the menu.
        Assert.Equal(nameof(Scenes.scene_title), Scene.Active);

        Input.Keyboard.Tap(KeyCode.Enter);
        Go(() => World.Find<SlotSelectScreen>() is { state: SlotSelectScreen.State.MainMenu });
        Tap(pad, A);
        Assert.Equal(SlotSelectScreen.State.SlotSelect, World.Find<SlotSelectScreen>()!.state);
        // The label follows the device used last: Enter opened the menu, but the pad has been
        // tapped since.
        Assert.Equal("A", BrimbleInput.InputDisplayForButton(BrimbleButton.Accept));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    [InlineData(2, 2)]
    public void ASceneOfItsOwnSeatsTheFirstPads(int players, int padCount)
    {
        PlayerManager.Seat(players);
        for (var i = 0; i < padCount; i++)
            PlugIn();
        BeginAFight();
        Assert.Equal((1, 0), StepsBy(pads[0]));
        // For a lone player the expected step is 1 - 1 = 0, so a second pad moves nobody; with two
        // players it is 1, and the pad is player two's.
        if (padCount == 2)
            Assert.Equal((0, players - 1), StepsBy(pads[1]));
        // With two players and one pad, the keyboard falls to player two. A lone player one has
        // both the pad and the keys.
        if (padCount < players)
            Assert.Equal((0, 1), StepsBy(KeyCode.Right));
        if (players == 1)
            Assert.Equal((1, 0), StepsBy(KeyCode.Right));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewBatteryBringsBrimbleBack(bool playsOnWithKeys)
    {
        PlayerManager.Seat(1);
        var pad = PlugIn();
        BeginAFight();
        pad.Dispose();
        Go(90);
        Assert.True(InterruptingPrompt.IsInterrupting());
        if (playsOnWithKeys)
        {
            // One key answers the prompt, and player one goes on at the keyboard. The pad that
            // comes later must still be taken as his.
            Input.Keyboard.Tap(KeyCode.G);
            Go(30);
            Assert.Equal((1, 0), StepsBy(KeyCode.Right));
        }

        pad = PlugIn();
        Tap(pad, A);
        Assert.Equal((1, 0), StepsBy(pad));
        // The new pad replaces the lost one, so its first press must not count as a friend asking
        // to join.
        Assert.False(PlayerManager.ShouldShowJoinPrompt);

        // Any other is a friend's.
        Tap(PlugIn(), A);
        Assert.True(PlayerManager.ShouldShowJoinPrompt);
    }

    /// <summary>Both pads are of one model, so only their places tell them apart.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ANewBatteryBringsTheRightOneOfTwoBack(int lost)
    {
        SeatTwo();
        BeginAFight();
        pads[lost].Dispose();
        Go(10);
        Assert.True(InterruptingPrompt.IsInterrupting());
        // Put in the old place, where PlugIn would append it, so that index 0 still means player
        // one and index 1 player two below.
        pads[lost] = new();
        Go(10);
        Tap(pads[lost], A);
        Go(10);
        Assert.Equal((1, 0), StepsBy(pads[0]));
        Assert.Equal((0, 1), StepsBy(pads[1]));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverIsLeftCanGoOnAlone(int lost)
    {
        SeatTwo();
        BeginAFight();
        LeaveBehind(lost);
        Assert.False(PlayerManager.Multiplayer);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        // Whoever is left plays on as player one, even if he held the second pad before.
        Assert.Equal((1, 0), StepsBy(pads[1 - lost]));
    }

    [Theory]
    [InlineData(Scenes.scene_level_slime, true)]
    [InlineData(Scenes.scene_level_slime, false)]
    [InlineData(Scenes.scene_level_flying_blimp, true)]
    [InlineData(Scenes.scene_level_flying_blimp, false)]
    [InlineData(Scenes.scene_level_vize_palace_booze, true)]
    public void TheSurvivorKeepsHisPlaceAndAllThatHeHad(Scenes scene, bool isOneDead)
    {
        // Pad 0 is lost, so the person with pad 1 goes on as player one. The object of player one
        // stays and must take over the place, hearts and super meter of player two, even if it was
        // dead.
        SeatTwo();
        Begin(scene);
        VizePalaceMainLevelGameInfo.GiveHeart();
        var (one, two) = (PlayerManager.GetPlayer(PlayerOne)!, PlayerManager.GetPlayer(PlayerTwo)!);
        if (isOneDead)
            one.Kill();
        else
            one.Hurt();
        // A full meter, and a player one who is hurt or dead, make the two differ, so that the
        // check below can tell whose values were kept.
        two.stats.DebugFillSuper();
        // Read before anyone leaves, because afterwards these values are expected of player one.
        var (place, hearts) = (two.center, two.stats.Health);

        LeaveBehind(0);
        Assert.False(one.IsDead || Level.Current!.Ending);
        Assert.Equal((hearts, PlayerStatsManager.SUPER_MAX), (one.stats.Health, one.stats.SuperMeter));
        // Some frames pass between the two readings, so the place may differ a little.
        Assert.InRange((one.center - place).X, -20, 20);
        Assert.Equal((1, 0), StepsBy(pads[1]));

        // Not spared for ever, though player one had been hit just before.
        Go(() => one.CanTakeDamage);
        one.Hurt();
        Assert.Equal(hearts - 1, one.stats.Health);
    }

    /// <summary>What held the game, or hid him, ends with whoever began it.</summary>
    [Theory]
    [InlineData(Super.level_super_beam, 20)]
    [InlineData(Super.level_super_beam, 90)]
    [InlineData(Super.level_super_invincible, 20)]
    [InlineData(Super.level_super_invincible, 90)]
    [InlineData(Super.level_super_ghost, 20)]
    public void TheSurvivorIsNotHeldByTheOthersSuperArt(Super super, int frames)
    {
        // The frame counts catch the art at an earlier and a later moment. Its effects lie on
        // player one, whose object the survivor takes over, so whatever is not undone would stay
        // with him.
        SeatTwo();
        PlayerData.Data.Loadouts.GetPlayerLoadout(PlayerOne).super = super;
        BeginAFight();
        var one = PlayerManager.GetPlayer<LevelPlayerController>(PlayerOne)!;
        one.stats.DebugFillSuper();
        One.Tap(BrimbleButton.Super);
        Go(frames);
        // Proves that the art is still running at this moment; without it the test could pass with
        // nothing to clean up.
        Assert.NotEmpty(World.FindAll<AbstractPlayerSuper>());
        LeaveBehind(0);
        Go(20);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        Assert.Empty(World.FindAll<AbstractPlayerSuper>());
        Assert.True(one.motor.Enabled && one.animationController.brimble.Get<Renderer>()!.Enabled);
        Assert.False(one.stats.SuperInvincible);
    }

    /// <summary>Behind the menu it only rests.</summary>
    [Theory]
    [InlineData(Scenes.scene_level_slime, "player_default_fire_loop")]
    [InlineData(Scenes.scene_level_flying_blimp, "player_plane_weapon_fire_loop_brimble")]
    public void FireOfWhoeverLeavesInThePauseEndsWithHim(Scenes scene, string loop)
    {
        SeatTwo();
        PlayerData.Data.Loadouts.GetPlayerLoadout(PlayerTwo).primaryWeapon = Weapon.level_weapon_spreadshot;
        Begin(scene);
        // Held down and not released, so that the loop has to be ended by the leaving and not by
        // letting go of the button.
        pads[0].Press(X);
        Go(() => AudioManager.CheckIfPlaying(loop));
        Tap(pads[1], Start);
        Go(30);
        LeaveBehind(0);
        Tap(pads[1], Start);
        Go(20);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        // Checked after the menu has closed, since a loop that merely rested during the pause
        // would be heard again by now.
        Assert.False(AudioManager.CheckIfPlaying(loop));
    }

    [Fact]
    public void ThePauseMenuSeesOffWhoeverLeavesMeanwhile()
    {
        SeatTwo();
        BeginAFight();
        Tap(pads[1], Start);
        Go(30);
        LeaveBehind(0);
        var menu = World.Find<LevelPauseGUI>()!;
        // The Start that LeaveBehind taps on pad 1 must answer the prompt without closing the menu
        // beneath it.
        Assert.Equal(AbstractPauseGUI.State.Paused, menu.state);
        Assert.False(menu.menuItems[(int)LevelPauseGUI.MenuItems.Player2Leave].SceneObject.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePauseMenuMakesWayForTheDeathCardIfOnlyTheDeadAreLeft(bool isInOptions)
    {
        SeatTwo();
        BeginAFight();
        PlayerManager.GetPlayer(PlayerOne)!.Kill();
        Tap(pads[1], Start);
        Go(30);
        var (menu, options) = (World.Find<LevelPauseGUI>()!, World.Find<OptionsGUI>()!);
        // One tap of Down for each item between Unpause and Options. The other case taps Down
        // once, which leaves the options closed.
        if (isInOptions)
            for (var item = LevelPauseGUI.MenuItems.Unpause; item < LevelPauseGUI.MenuItems.Options; item++)
                Tap(pads[1], Down);
        Tap(pads[1], isInOptions ? A : Down);
        Assert.Equal(isInOptions, options.optionMenuOpen);
        // Player two was the last one alive. With him gone the dead player one remains, so the
        // level has to end and both menus have to close.
        LeaveBehind(1);
        Assert.True(Level.Current!.Ending);
        Assert.Equal((AbstractPauseGUI.State.Unpaused, false), (menu.state, options.optionMenuOpen));

        // Nor may anybody join any more.
        Tap(PlugIn(), A);
        Assert.False(PlayerManager.ShouldShowJoinPrompt);
    }

    [Fact]
    public void WhoeverWasLeftBehindIsAFriendWhoMayJoin()
    {
        // One pad for two seats: player one has the pad and player two the keyboard.
        PlayerManager.Seat(2);
        var pad = PlugIn();
        BeginAFight();
        pad.Dispose();
        Go(10);
        // At the keyboard Escape does what Start does on a pad: the partner goes on alone.
        Input.Keyboard.Tap(KeyCode.Escape);
        Go(10);
        Assert.False(PlayerManager.Multiplayer);
        Tap(PlugIn(), A);
        Assert.True(PlayerManager.ShouldShowJoinPrompt);
        // The keys have moved from player two to player one along with the person who uses them.
        Assert.Equal((1, 0), StepsBy(KeyCode.Right));
    }

    /// <summary>
    /// In the first row the reader stays and the other one leaves, and the card has to close then
    /// as well. In the other two rows the reader himself leaves.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void ACardClosesWhenItsReaderLeaves(int reader, int lost)
    {
        SeatTwo();
        Visit();
        Go(90);
        Tap(pads[reader], A);
        Go(30);
        Assert.True(AbstractMapSceneStartUI.IsAnyOpen);
        // The one who stays may be at index 1 now but will be at index 0 afterwards, so his place
        // is read before the change.
        var place = Map.Current!.players[1 - lost]!.Position;
        LeaveBehind(lost);
        Go(20);
        Assert.False(AbstractMapSceneStartUI.IsAnyOpen);
        Assert.Equal(place, Map.Current!.players[0]!.Position);
        // He still stands where the card was opened, so a tap must open it again; this shows that
        // he has not been left in a locked state.
        Tap(pads[1 - lost], A);
        Assert.True(AbstractMapSceneStartUI.IsAnyOpen);
    }

    [Fact]
    public void ALadderDoesntHoldWhoeverGoesOnBesideIt()
    {
        SeatTwo();
        Visit();
        Go(90);
        var (one, place) = (Map.Current!.players[0]!, Map.Current!.players[1]!.Position);
        // Set right at the foot of the ladder, so that the next tap of A begins the climb.
        one.Position = World.Find<MapLadder>()!.Foot;
        Go(2);
        Tap(pads[0], A);
        Assert.Equal(MapPlayerController.State.LadderEnter, one.state);
        LeaveBehind(0);
        Go(20);
        // The survivor takes over player one's object in the middle of its climb, so both the
        // state and the place have to be replaced by his own.
        Assert.Equal((MapPlayerController.State.Walking, place), (one.state, one.Position));
    }

    [Fact]
    public void WhoeverStillChoosesInTheShopMayGoOn()
    {
        SeatTwo();
        Scene.Load(nameof(Scenes.scene_shop));
        Go(200);
        // Player one alone taps B. Once he has left, playerOne must be in the state of the one who
        // was still choosing.
        Tap(pads[0], B);
        Go(90);
        LeaveBehind(0);
        Go(80);
        Assert.Equal(ShopScenePlayer.State.Selecting, World.Find<ShopScene>()!.playerOne.state);
    }

    /// <summary>Nobody asks for it there, nor may a friend join any more.</summary>
    [Fact]
    public void AfterTheFightAnyPadReplacesTheLostOne()
    {
        PlayerManager.Seat(1);
        var pad = PlugIn();
        BeginAFight();
        PlayerManager.GetPlayer(PlayerOne)!.Kill();
        Go(static () => Level.Current!.Ending);
        pad.Dispose();
        Go(10);
        // Another product than the lost pad, so it cannot be taken for the same one come back and
        // is accepted merely because a pad is missing.
        pads.Add(new(product: 2));
        Go(2);
        Tap(pads[^1], A);
        Assert.Equal((1, 0), StepsBy(pads[^1]));
    }

    [Fact]
    public void NobodyJoinsBetweenTheRoomsOfThePalace()
    {
        PlayerManager.Seat(1);
        Begin(Scenes.scene_level_vize_palace_main);
        SceneLoader.LoadVizePalaceLevel(VizePalaceLevels.VizePalaceFlyingMemory);
        while (Level.Current is not { Started: true, CurrentLevel: Levels.VizePalaceFlyingMemory })
        {
            // Slash is a key with which a friend joins during a fight. It is tapped all through
            // the change of rooms, and the check in each round covers the frames in which no level
            // is running.
            Input.Keyboard.Tap(KeyCode.Slash);
            Go(2);
            Assert.False(PlayerManager.ShouldShowJoinPrompt || PlayerManager.Multiplayer);
        }
    }

    [Fact]
    public void AnyKeyCountsForTheOneWhoLostThePad()
    {
        PlayerManager.Seat(2);
        var pad = PlugIn();
        BeginAFight();
        pad.Dispose();
        Go(10);
        Input.Keyboard.Tap(KeyCode.Right);
        Go(10);
        // A key pressed only ten frames after the loss must not close the prompt, since it may
        // have been meant for the fight. The same key counts 60 frames later.
        Assert.True(InterruptingPrompt.IsInterrupting());
        Go(60);
        Input.Keyboard.Tap(KeyCode.Right);
        Go(10);
        Assert.False(ControllerDisconnectedPrompt.Instance!.Visible);
        ReadTheMoves();
        // With both players at the keyboard it is shared out: player one gets the letters and
        // player two the arrows, which were his before.
        Assert.Equal((1, 0), StepsBy(KeyCode.D));
        Assert.Equal((0, 1), StepsBy(KeyCode.Right));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheDeadAreAskedForTheirPadTooAndThePartnerReadsHisOwnButton(int lost)
    {
        SeatTwo();
        BeginAFight();
        var player = PlayerManager.GetPlayer(PlayerManager.ids[lost])!;
        player.Kill();
        Go(10);
        Assert.True(player.IsDead);
        pads[lost].Dispose();
        Go(10);
        Assert.True(InterruptingPrompt.IsInterrupting());
        // The partner still has his pad, so the hint must name its button and not a key of the
        // keyboard.
        Assert.Equal("START", ControllerDisconnectedPrompt.Instance!.partnerHint.GetInChildren<BrimbleGlyph>()!.glyphText.Value);
    }

    [Fact]
    public void WhoeverLostHisPadTooIsNotOfferedToGoOnAlone()
    {
        SeatTwo();
        BeginAFight();
        pads[1].Dispose();
        Go(10);
        Assert.True(ControllerDisconnectedPrompt.Instance!.partnerHint.Active);
        pads[0].Dispose();
        Go(80);
        // The offer needs a partner who can play on. With both pads gone it disappears, Escape no
        // longer sends anyone away, and player one is asked for his pad first.
        Assert.False(ControllerDisconnectedPrompt.Instance!.partnerHint.Active);
        Input.Keyboard.Tap(KeyCode.Escape);
        Go(10);
        Assert.Equal((true, PlayerOne), (PlayerManager.Multiplayer, ControllerDisconnectedPrompt.Instance!.currentPlayer));
    }

    [Fact]
    public void AHintForAllHasNoKeyOfWhoeverLeft()
    {
        SeatTwo();
        BeginAFight();
        // Made before the player leaves, so the glyphs have to notice the change while they are
        // shown.
        var keys = KeysForAll();
        LeaveBehind(1);
        Assert.Equal((true, false), (keys[0].SceneObject.Active, keys[1].SceneObject.Active));
    }

    [Fact]
    public void AHintForAllIsRightInItsFirstFrameAndHearsOfAFriend()
    {
        PlayerManager.Seat(1);
        BeginAFight();
        var keys = KeysForAll();
        // Read without a frame in between, so the text has to be right as soon as the hint exists.
        Assert.Equal(("ENTER", false), (keys[0].glyphText.Value, keys[1].SceneObject.Active));

        // Joining takes two presses. Afterwards Enter belongs to player two, so player one's glyph
        // has to change from ENTER to SPACE.
        for (var press = 0; press < 2; press++)
        {
            Input.Keyboard.Tap(KeyCode.M);
            Go(2);
        }
        Assert.Equal(("SPACE", "ENTER", true), (keys[0].glyphText.Value, keys[1].glyphText.Value, keys[1].SceneObject.Active));
    }

    [Fact]
    public void InThePauseAFreePadIsPlayerOnes()
    {
        PlayerManager.Seat(1);
        BeginAFight();
        Input.Keyboard.Tap(KeyCode.Escape);
        Go(30);
        // During play a new pad beside a player at the keyboard would ask to join. In the pause it
        // is player one's, and its A works the menu.
        var pad = PlugIn();
        Tap(pad, A);
        Go(30);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        Assert.Equal((1, 0), StepsBy(pad));
    }

    [Fact]
    public void WhoeverJoinsAtTheKeyboardLeavesNobodyInTheDark()
    {
        PlayerManager.Seat(1);
        BeginAFight();
        Array.ForEach([1, 2], static _ =>
        {
            Input.Keyboard.Tap(KeyCode.Slash);
            Go(2);
        });
        // Three seconds' worth of frames, after which the cards with the moves must be up.
        Go(3 * BrimbleStatics.FPS);
        ReadTheMoves();
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
    }

    private static void ReadTheMoves()
    {
        var cards = MovesPrompt.Current!.cards;
        Assert.Equal(["W A S D", "ARROWS"], cards.Select(static card => card.GetInChildren<BrimbleGlyph>()!.glyphText.Value));

        // A press that comes at once was meant for the fight.
        Input.Keyboard.Tap(KeyCode.Slash);
        Go(60);
        Input.Keyboard.Tap(KeyCode.Slash);
        Go(60);
        // Slash has answered for player two alone, so the prompt must stay until player one
        // presses a key of his own, W.
        Assert.True(InterruptingPrompt.IsInterrupting());
        Input.Keyboard.Tap(KeyCode.W);
        Go(20);
        Assert.False(InterruptingPrompt.IsInterrupting());
    }

    private static void StandAtTheDoorOf(Levels level)
    {
        Visit();
        PlayerData.Data.CurrentMapData.playerOnePosition = new(Rambler.Doorstep(Rambler.EntranceOf(level)), 0);
        // Stored as well, because the title loads the player's place from the save.
        PlayerData.SaveCurrentFile();
    }

    private static void BeginAFight() => Begin(Scenes.scene_level_slime);

    private static void Begin(Scenes scene)
    {
        Scene.Load(scene.ToString());
        Go(static () => Level.Current is { Started: true });
    }

    /// <summary>With a gamepad each.</summary>
    private void SeatTwo()
    {
        PlayerManager.Seat(2);
        Array.ForEach([0, 1], _ => PlugIn());
    }

    /// <summary>
    /// The glyph of an absent player two is inactive. Without inactiveToo it would be missing from
    /// the list, and keys[1] would be out of range.
    /// </summary>
    private static List<BrimbleGlyph> KeysForAll() =>
        World.Add(BrimbleGlyph.HintForAll(BrimbleButton.Accept, "ResultsContinue")).GetAllInChildren<BrimbleGlyph>(inactiveToo: true);

    /// <summary>His gamepad dies, and the other one won't wait.</summary>
    private void LeaveBehind(int lost)
    {
        pads[lost].Dispose();
        // Start means leaving the other behind only while the prompt is up; tapped too early it
        // would open the pause menu.
        Go(InterruptingPrompt.IsInterrupting);
        Tap(pads[1 - lost], Start);
        Go(10);
    }

    private VirtualPad PlugIn()
    {
        pads.Add(new());
        // Gives the input two polls to notice the pad before a test uses it.
        Go(2);
        return pads[^1];
    }

    /// <summary>How far either player wants to go with the stick pushed to the right.</summary>
    private static (float, float) StepsBy(VirtualPad pad)
    {
        pad.Lean(0, 1);
        Go(2);
        // Read while the stick is still held. It is centred again afterwards, so that the next
        // measurement starts from rest.
        var steps = Steps;
        pad.Lean(0, 0);
        Go(2);
        return steps;
    }

    private static (float, float) StepsBy(KeyCode key)
    {
        Input.Keyboard.Press(key);
        Go(2);
        var steps = Steps;
        Input.Keyboard.Release(key);
        Go(2);
        return steps;
    }

    private static (float, float) Steps =>
        (One.GetAxis(nameof(BrimbleButton.MoveHorizontal)), Two.GetAxis(nameof(BrimbleButton.MoveHorizontal)));

    private static void Tap(VirtualPad pad, int button)
    {
        pad.Press(button);
        // Held and then let go for three frames each, so that the game sees both a press and a
        // release and two taps don't run into one.
        Go(3);
        pad.Release(button);
        Go(3);
    }

    private static void TapUntil(VirtualPad pad, Func<bool> done)
    {
        for (var i = 0; i < 500 && !done(); i++)
            Tap(pad, A);
        // Makes a condition that is not met within 500 taps, or 3000 frames, a failed test instead
        // of an endless one.
        Assert.True(done());
    }

    private static void Go(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Input.Poll();
            World.Advance();
        }
    }

    private static void Go(Func<bool> until)
    {
        // The condition is tested before the first frame, so nothing advances if it holds already.
        // It is asked once more at the end and should therefore change nothing itself.
        for (var i = 0; i < 1200 && !until(); i++)
            Go(1);
        Assert.True(until());
    }
}
