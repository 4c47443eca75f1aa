/*
 * Tests how the maps behave around walking, doors, cards, bridges, ladders and a second player.
 * Most tests first write the save or the static results of Level, then call Visit, and then let
 * frames pass with Frames, Until or Rambler, because a map takes in past wins when it opens and
 * shows them one after another. Card and Brimble look up the current map at each use, so they stay
 * right when a scene is loaded again. BeyondTheBridge and Start are the two ends used to tell
 * whether the first bridge can be crossed.
 */
using Grade = Game.LevelScoringData.Grade;

namespace Game.Tests;

public sealed class MapTests : MapTest
{
    /// <summary>
    /// This place is out of reach until the first bridge stands.
    /// </summary>
    private static readonly Vector2 BeyondTheBridge = new(3, -0.6f);

    private static MapEventNotification Card => MapEventNotification.Current!;

    private static Vector2 Start => Rambler.Doorstep(Map.Current!.firstNode);

    [Fact]
    public void ADiagonalIsNoFasterThanAStraightWalk()
    {
        Visit();
        var start = Brimble.Position;
        Input.Keyboard.Press(KeyCode.Down);
        Input.Keyboard.Press(KeyCode.Right);
        Frames(31);

        // Both keys together give a way of about 1.25 in all. With 1.25 along each axis it would
        // be about 1.77.
        Assert.Equal(1.25, Vector2.Distance(start, Brimble.Position), 0.05);
        // The depth follows the height on the map.
        Assert.Equal(Brimble.Position.Y, Brimble.transform.Position.Z, 0.05);
    }

    [Fact]
    public void AFightIsEnteredOnTheChosenDifficultyAndLeftAtItsDoor()
    {
        Visit();
        // The doorstep is taken now, since the entrance belongs to this loading of the map and not
        // to the one that follows the fight.
        var door = Rambler.Doorstep(Rambler.EntranceOf(Levels.Slime));

        Rambler.Enter(Rambler.EntranceOf(Levels.Slime), Level.Mode.Easy);
        Assert.Equal(Level.Mode.Easy, Level.Current!.mode);
        SceneLoader.LoadLastMap();
        Rambler.GetReady();

        Assert.Equal(door, Brimble.Position);
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(false, Level.Mode.Normal)]
    [InlineData(true, Level.Mode.Hard)]
    public void HardIsOfferedOnlyOnceItIsEarned(bool isEarned, Level.Mode hardest)
    {
        PlayerData.Data.IsHardModeAvailable = isEarned;
        // Hard is left over as the current mode on purpose: opening the map must bring it down to
        // Normal if it is not earned.
        Level.SetCurrentMode(Level.Mode.Hard);
        Visit();
        Assert.Equal(hardest, Level.CurrentMode);

        Rambler.Open(Rambler.EntranceOf(Levels.Slime));
        // The menu stands on the hardest mode offered, so one more step to the right must not
        // change it.
        Rambler.Tap(BrimbleButton.MenuRight);

        Assert.Equal(hardest, Level.CurrentMode);
        Assert.Equal("selection", MapDifficultySelectStartUI.Current!.bossImage.Sprite!.Name);
    }

    [Fact]
    public void BackingOutWinsOverGoingInAndOffersThePromptAgain()
    {
        Visit();
        var booth = Rambler.EntranceOf(Levels.Slime);
        Rambler.Open(booth);

        // No frame passes between the two taps, so the menu meets both at once.
        Input.Keyboard.Tap(KeyCode.Enter);
        Input.Keyboard.Tap(KeyCode.Escape);
        Frames(40);

        Assert.Equal((false, false), (SceneLoader.CurrentlyLoading, AbstractMapSceneStartUI.IsAnyOpen));
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        Assert.Single(World.FindAll<MapUIInteractionDialogue>());
        // Entering for real shows that the prompt still works after backing out.
        Rambler.Enter(booth);
    }

    [Fact]
    public void OnlyWhoOpenedACardWorksItAndNobodyOpensAnother()
    {
        Visit(players: 2);
        var other = new MapLockedEntity();
        var menu = Rambler.Open(Rambler.EntranceOf(Levels.Slime));
        // The second thing lies right where Brimble stands, so only the open card keeps a press
        // from reaching it.
        World.Add(new SceneObject("Next door", Brimble.Position.X, Brimble.Position.Y) { other });
        Frames(70);

        Rambler.Tap(BrimbleButton.Accept, PlayerId.PlayerTwo);

        Assert.Equal(AbstractMapSceneStartUI.State.Active, menu.CurrentState);
        Assert.Null(other.playerActivating);
    }

    [Fact]
    public void GateAndPalaceSkipWhatWasSeenAndTheDevilTalksFirst()
    {
        var gate = new MapVizeGateSceneLoader { nextWorld = Scenes.scene_map_world_2 };
        var palace = new MapVizePalaceSceneLoader { scene = Scenes.scene_cutscene_zozodire };
        Assert.Equal((Scenes.scene_level_vize_gate, Scenes.scene_cutscene_zozodire), (gate.Destination, palace.Destination));

        // The objects made above are asked again after this change, so their destinations must
        // follow the save at each reading.
        PlayerData.Data.CurrentMapData.hasZozoDireDisappeared = PlayerData.Data.GetLevelData(Levels.VizePalaceMain).played = true;

        Assert.Equal((Scenes.scene_cutscene_world2, Scenes.scene_level_vize_palace_main), (gate.Destination, palace.Destination));
        Assert.Equal(Scenes.scene_cutscene_devil, new MapLevelLoader { level = Levels.Devil }.Destination);
    }

    /// <summary>
    /// Entry 7 goes from 0 to 1 when the passage is found; a 2 has to stay, for falling back to 1
    /// would allow a second payment.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 2)] // Paid already
    public void ASecretPassageIsToldOfButNotPaidTwice(int before, int after)
    {
        Visit();
        Dialogue.Set(7, before);
        var passage = new MapSecretAchievementUnlocker();
        World.Add(new SceneObject("Passage", -8, -0.4f, layer: MapZone.Layer) { passage, new CircleCollider { IsTrigger = true } });

        Rambler.WalkTo(new(-8, -0.4f));

        Assert.Equal(after, Dialogue.Get(7));
    }

    [Fact]
    public void ARealWinComesHomeToItsContract()
    {
        Visit();
        Rambler.Enter(Rambler.EntranceOf(Levels.Slime));
        Until(static () => Level.Current!.Started, 600);
        // The loop ends when a map is there again. Each round deals far more damage than needed
        // and presses on, which carries it through both the fight and the screens after it.
        for (var press = 0; press < 2000 && Map.Current is null; press++)
        {
            Level.Current?.Tuning!.DealDamage(100_000);
            Rambler.Tap(BrimbleButton.Accept);
        }

        Until(static () => Card.showing, 900);
        Assert.True(Card.signature.SceneObject.Active);
        Rambler.WalkTo(BeyondTheBridge);
    }

    [Fact]
    public void TheTicketOfACourseShowsItsOwnCoins()
    {
        var record = PlayerData.Data.coinManager.LevelsAndCoins.Find(static record => record.level == Levels.Platforming_Level_1_1)!;
        record.Coin1Collected = record.Coin4Collected = true;
        Visit();
        var menu = MapConfirmStartUI.Current!;

        Assert.Equal([true, false, false, true, false], Shown(Levels.Platforming_Level_1_1));
        // The same card was just filled with two coins, so these must be cleared for the next
        // course.
        Assert.DoesNotContain(true, Shown(Levels.Platforming_Level_1_2));

        bool[] Shown(Levels level)
        {
            menu.level = level.ToString();
            // The level has to be set before the card opens, because opening it fills in the
            // coins.
            menu.In(Brimble);
            return [.. menu.coins.Select(static coin => coin.Active)];
        }
    }

    [Fact]
    public void AFirstWinRaisesTheFlagThenTheBridgeAndBringsTheContract()
    {
        // The win must be in place before the map opens, as that is when the map decides what to
        // show.
        Win(Levels.Slime, grade: Grade.A);
        Visit();
        var bridge = World.Find<SharedMapGate>()!;
        Assert.False(Rambler.CanReach(BeyondTheBridge));

        // At the moment the bridge starts to rise, the flag must already be up, the camera must be
        // on the bridge and the walker must be held.
        Until(() => bridge.CurrentState == AbstractMapLevelDependentEntity.State.Transitioning, 600);
        Assert.True(Flag(Levels.Slime).animator!.IsIn("IdleNormalA"));
        Assert.Equal(bridge.CameraPosition, BrimbleMapCamera.Current!.Position);
        Assert.True(Brimble.StandsStill);
        Until(static () => Card.showing);
        Assert.Equal(Level.GetLevelName(Levels.Slime).ToUpperInvariant(), Card.signature.Value);
        Rambler.WalkTo(BeyondTheBridge);

        // Once shown, the win is used up, so a later map does not celebrate it again.
        Assert.False(Level.Won);
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(Levels.Slime, Levels.Veggies)]
    [InlineData(Levels.Veggies, Levels.Slime)]
    public void ASharedWayOpensOnlyOnce(Levels before, Levels now)
    {
        Complete(before);
        Win(now);
        Visit();

        // The earlier win has already built the bridge, so only the new flag is left to show and
        // the way is open at once.
        Assert.Equal([Flag(now)], AbstractMapLevelDependentEntity.RegisteredEntities);
        Assert.True(Rambler.CanReach(BeyondTheBridge));
    }

    /// <summary>
    /// A first win on Easy brings only a hint, a better one after Easy brings the contract, and
    /// after a win on Normal nothing more comes.
    /// </summary>
    [Theory]
    [InlineData(null, Level.Mode.Easy, "tooltip")]
    [InlineData(Level.Mode.Easy, Level.Mode.Hard, "contract")]
    [InlineData(Level.Mode.Normal, Level.Mode.Hard, "")]
    public void AContractIsSignedOnceAndNotAfterEasy(Level.Mode? before, Level.Mode now, string card)
    {
        // Winning twice makes the first win the previous result that the second one is compared
        // with.
        if (before is { } earlier)
            Win(Levels.Slime, earlier);
        Win(Levels.Slime, now);
        Visit();
        // That no card comes can only be shown by waiting, here for 600 frames.
        Frames(10 * 60);

        Assert.Equal(card != "", Card.showing);
        Assert.True(card == "" || Card.animator!.IsIn(card));
        Assert.Equal(card == "tooltip", PlayerData.Data.hasBeatenAnyBossOnEasy);
    }

    [Fact]
    public void AGiftLightsTheCupboardAndWaitsToBeUnpacked()
    {
        Complete(Levels.Slime);
        PlayerData.Data.Gift(PlayerId.PlayerOne, Super.level_super_beam);
        PlayerData.Data.Gift(PlayerId.PlayerTwo, Super.level_super_beam);
        Win(Levels.Mausoleum);
        Leave(nameof(Level.SuperUnlocked), true);
        Visit();

        Until(static () => Card.showing, 600);
        Assert.True(World.Find<MapLevelMausoleumEntity>()!.ToEnable.Active);
        // This tap falls right after the card appears and must be ignored; the same tap 200 frames
        // later moves it on.
        Rambler.Tap(BrimbleButton.Accept);
        Frames(200);
        Assert.True(Card.supers[0].Active, "A press in the first second counts for nothing.");
        Rambler.Tap(BrimbleButton.Accept);
        Frames(200);
        Rambler.Tap(BrimbleButton.Accept);
        Frames(200);
        Assert.True(Card.showing && Card.tooltipEquipGlyph.Active);
        // The last page closes with the button it teaches, not with Accept.
        Rambler.Tap(BrimbleButton.EquipMenu);
        Until(static () => !Card.showing, 60);
        AssertNoComplaints();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFlyingLessonBuildsItsBridgeInItsOwnSlotOnly(bool slotWasChanged)
    {
        Leave(nameof(Level.PreviousLevel), Levels.ShmupTutorial);
        // Forgetting the last level stands for a change of slot: the lesson must then neither
        // build the bridge nor mark the save.
        if (slotWasChanged)
            Level.ForgetPreviousLevel();
        Visit();
        Frames(180);

        // An obstacle that is still active means that the bridge was not built.
        Assert.Equal(slotWasChanged, World.Find<MapShmupTutorialBridgeActivator>()!.blueprintObstacle.ToDisable.Active);
        // The restart shows that the result was saved and not just held in memory.
        Folder.Restart();
        Assert.Equal((!slotWasChanged, slotWasChanged ? 0 : 1), (PlayerData.Data.IsFlyingTutorialCompleted, Dialogue.Get(5)));
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(1e9f, -3, false)]
    [InlineData(-1.1f, -2.5f, false)] // In the brook
    [InlineData(-11.3f, 1.2f, false)] // In the wall of the house
    [InlineData(3, -0.6f, false)] // Beyond a bridge that is not there
    [InlineData(-8, -0.4f, true)]
    [InlineData(-11, 5.5f, true)] // Up the ladder
    public void AStoredPlaceIsKeptIfOneCouldHaveWalkedThere(float x, float y, bool isKept)
    {
        // The place of player two is far off in every row, yet he must end up beside Brimble on
        // ground that can be reached.
        var data = PlayerData.Data.CurrentMapData;
        (data.sessionStarted, data.playerOnePosition, data.playerTwoPosition) = (true, new(x, y, 0), new(12, -6, 0));
        Visit(players: 2);

        // A stored place that is kept must match almost exactly; a refused one puts Brimble near
        // the first node instead.
        Assert.True(Vector2.Distance(isKept ? new(x, y) : Start, Brimble.Position) < (isKept ? 0.001 : 0.5));
        var tolvar = Map.Current!.players[1]!.Position;
        Assert.True(Vector2.Distance(tolvar, Brimble.Position) < 1 && Rambler.CanReach(tolvar));
    }

    [Fact]
    public void TwoCannotLeaveEachOthersPicture()
    {
        Complete(Levels.Slime);
        Visit(players: 2);
        Rambler.WalkTo(new(-11, -0.4f));

        Input.Keyboard.Press(KeyCode.D);
        // Twelve seconds would be long enough to walk out of the picture if the edge did not stop
        // him.
        Frames(12 * 60);

        Assert.All(Map.Current!.players, static walker => Assert.True(BrimbleMapCamera.Current!.ContainsPoint(walker!.Position)));
        // This makes sure that he really walked far from -11, since standing still would pass the
        // check above.
        Assert.True(Brimble.Position.X > 0);
    }

    [Fact]
    public void WhoIsOutOfThePictureCanWalkBackIn()
    {
        Complete(Levels.Slime);
        Visit(players: 2);
        // Setting the position directly gets past the edge that would stop a walker.
        Map.Current!.players[1]!.Position = new(9, -0.7f);
        Frames(60);

        Rambler.WalkTo(Start);

        Assert.True(BrimbleMapCamera.Current!.edgeCollider.Enabled);
    }

    [Fact]
    public void WhileBrimbleClimbsTolvarJoinsAtTheFootOfTheLadder()
    {
        Visit();
        var ladder = World.Find<MapLadder>()!;
        Rambler.WalkTo(ladder.Foot);
        Rambler.TapUntil(static () => Brimble.ladderManager.Current is not null, "the ladder");
        Frames(30);
        // Halfway up there is no ground beside him, so the usual place for a newcomer does not
        // serve.
        Brimble.Position = (ladder.Foot + ladder.Head) / 2;
        Rambler.CallTolvar();
        Assert.NotNull(MapRoute.Find(ladder.Foot, Map.Current!.players[1]!.Position));
    }

    [Fact]
    public void ATalkThatBeginsDuringAHopHoldsTheWalkerUntilItEnds()
    {
        Visit();
        var end = World.Find<MapLadderEntity>()!;
        Brimble.LadderEnter(end.Position, end.playerLadder, end.location);
        TalkMeanwhile();
        Assert.Equal(MapPlayerController.State.Ladder, Brimble.state);
        Brimble.LadderExit(end.exit, end.location);
        TalkMeanwhile();
        Assert.Equal(MapPlayerController.State.Walking, Brimble.state);

        // The talk begins 5 frames into the hop and outlasts it, so the end of the hop must not
        // wake the walker. Enable then has to bring back the state the hop leads to, not the one
        // it began with.
        static void TalkMeanwhile()
        {
            Frames(5);
            Brimble.Disable();
            Frames(30);
            Assert.Equal(MapPlayerController.State.Stationary, Brimble.state);
            Brimble.Enable();
        }
    }

    /// <summary>The steps beyond it never fall in with those before it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.05f)]
    [InlineData(0.1f)]
    [InlineData(0.15f)]
    public void ANarrowPathAtTheHeadOfALadderIsFoundFromAnywhere(float besideTheLadder)
    {
        Visit();
        // With all other colliders off, only the two hedges can block the way.
        World.FindAll<Collider>().ForEach(static collider => collider.Enabled = false);
        var ladder = new MapLadder();
        World.Add(new SceneObject("Ladder") { ladder });
        // Each hedge is 0.2 thick and centred Radius + 0.2 from the path, so its near side leaves
        // the walker 0.1 to spare. At 100 wide it cannot be walked round.
        foreach (var side in new[] { -1, 1 })
            World.Add(new SceneObject("Hedge", 0, ladder.Head.Y + side * (MapPlayerController.Radius + 0.2f))
            {
                new BoxCollider { Size = new(100, 0.2f) },
            });
        Frames(2);
        Assert.NotNull(MapRoute.Find(ladder.Foot + new Vector2(besideTheLadder, 0), ladder.Head + new Vector2(2, 0)));
    }

    [Fact]
    public void TolvarIsSeenWhenHeJoinsBrimbleAtADoor()
    {
        Visit();
        Rambler.GetReady();
        // Walking up brings Brimble against the door, where a newcomer could be hidden behind or
        // inside something; 0.7 is the usual distance beside him.
        Input.Keyboard.Press(KeyCode.W);
        Frames(60);
        Input.Keyboard.Release(KeyCode.W);
        Rambler.CallTolvar();
        Assert.Equal(0.7, Vector2.Distance(Brimble.Position, Map.Current!.players[1]!.Position), 0.01);
    }

    [Fact]
    public void TolvarJoinsBesideBrimbleAndLeavesByThePause()
    {
        Visit();
        Rambler.CallTolvar();
        // The newcomer is held while he arrives, so the distance is measured once he may move.
        Until(static () => Map.Current!.players[1] is { StandsStill: false }, frames: 900);
        Assert.Equal(0.7, Vector2.Distance(Brimble.Position, Map.Current!.players[1]!.Position), 0.01);

        Rambler.Tap(BrimbleButton.Pause);
        Frames(20);
        var items = MapUI.Current!.pauseUI.menuItems;
        Assert.False(items[(int)LevelPauseGUI.MenuItems.Restart].SceneObject.Active);
        // The menu steps over hidden items, so only the active ones before the wanted item take a
        // press.
        foreach (var _ in items.Take((int)LevelPauseGUI.MenuItems.Player2Leave).Where(static item => item.SceneObject.Active))
            Rambler.Tap(BrimbleButton.MenuDown);
        Rambler.Tap(BrimbleButton.Accept);
        // A walk after the menu shows that the game goes on and Brimble can move.
        Rambler.WalkTo(new(-8, -0.4f));

        Assert.Single(World.FindAll<MapPlayerController>());
        AssertNoComplaints();
    }

    /// <summary>
    /// Single fails if no flagpole or more than one has this level as its first.
    /// </summary>
    private static MapFlagpole Flag(Levels level) => World.FindAll<MapFlagpole>().Single(flag => flag._levels[0] == level);
}
