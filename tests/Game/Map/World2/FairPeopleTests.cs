/*
 * Checks what the people of the fair give, say and show, for one player and for two. VisitTheFair
 * wins the Baroness and enters the map, Hear walks up and talks, and Slot, Purses and the
 * animators show the outcome. Several tests restart or clear the dialogue state, so that a gift or
 * a change has to last in the saved data itself.
 */
namespace Game.Tests;

[PlaysLong]
public sealed class FairPeopleTests : MapTest
{
    /// <summary>
    /// Read anew on each use, since a restart loads the data again.
    /// </summary>
    private static PlayerData Slot => PlayerData.Data;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void EveryCoinAndGiftOfGardenAndFairIsGivenOnce(int players)
    {
        Complete(Levels.Slime, Levels.Baroness);
        // The juggler pays for four parries in a row. They are player two's, and count even when
        // only one plays.
        Slot.SetNumParriesInRow(PlayerId.PlayerTwo, 4);
        for (var visit = 0; visit < 2; visit++)
        {
            Visit(Scenes.scene_map_world_1, players);
            Hear(Dialogues.Apple_W1);
            PickUpTheCoin();

            Visit(Scenes.scene_map_world_2, players);
            foreach (var person in new[] { Dialogues.Juggler_W2, Dialogues.Canteen_W2, Dialogues.Tetragon_W2, Dialogues.Gingerbread_W2 })
                Hear(person);
            PickUpTheCoin();

            Folder.Restart();
            // Three coins from the traveller, one each from the juggler and Gingerbread, and one
            // found on each map make seven. The second round must add nothing.
            Assert.Equal((7, 7), Purses);
            Assert.Equal(7, Slot.coinManager.NumCoinsCollected);
            Assert.All([PlayerId.PlayerOne, PlayerId.PlayerTwo], static player => Assert.Equal(3, Slot.NumWeapons(player)));

            // The second time round, nobody remembers the players.
            PlayerData.ResetDialogueState();
        }

        AssertNoComplaints();

        static void PickUpTheCoin()
        {
            // In the second round the coin is already taken, so finding none is no failure.
            if (World.Find<MapCoin>() is { } coin)
                Rambler.WalkTo(coin.Transform.Position2D);
            Rambler.GetReady();
        }
    }

    /// <summary>
    /// The balls stop at three, but the coin takes a fourth parry: 3 and 4 look alike and pay
    /// differently.
    /// </summary>
    [Theory]
    [InlineData(0, "One", 0)]
    [InlineData(2, "Two", 0)]
    [InlineData(3, "Three", 0)]
    [InlineData(4, "Three", 1)]
    public void TheJugglerPaysForFourParries(int parries, string balls, int coins)
    {
        Slot.SetNumParriesInRow(PlayerId.PlayerOne, parries);
        VisitTheFair();
        Hear(Dialogues.Juggler_W2);

        Assert.Equal(balls, World.Find<MapNPCJuggler>()!.Get<Animator>()!.StateName());
        Assert.Equal((coins, coins), Purses);
        Assert.Equal(HouseStage.New, HouseLines.Stage);
    }

    [Fact]
    public void TheWayThroughTheTentIsNewsToTwo()
    {
        VisitTheFair();
        Assert.Contains("Scholar1", Hear(Dialogues.Scholar_W2));
        Assert.Contains("Gingerbread1", Hear(Dialogues.Gingerbread_W2));
        Assert.Equal((0, 0), Purses);

        var figure = World.Find<MapNPCTetragon>()!.GetInChildren<Renderer>()!;
        // The figure is there from the start but can't be seen until somebody talks to it.
        Assert.Equal(0, figure.Color.A);
        Hear(Dialogues.Tetragon_W2);
        Assert.Equal(0.65, figure.Color.A, 0.01);
        // Talking to somebody else lets the figure fade again, and the scholar now knows of the
        // meeting.
        Assert.Contains("ScholarSeen1", Hear(Dialogues.Scholar_W2));
        Assert.Equal(0, figure.Color.A);

        Hear(Dialogues.Gingerbread_W2);
        Assert.Equal((1, 1), Purses);
        // A second meeting must not earn a second coin.
        Hear(Dialogues.Tetragon_W2);
        Assert.Contains("GingerbreadPaid1", Hear(Dialogues.Gingerbread_W2));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void BombsGoOnlyToWhoLacksThem(int players)
    {
        Slot.Gift(PlayerId.PlayerOne, Weapon.plane_weapon_bomb);
        VisitTheFair(players);
        Hear(Dialogues.Canteen_W2);

        // Player one had the bomb beforehand, so equal counts mean that only player two was given
        // one, even if he isn't playing.
        Assert.Equal(Slot.NumWeapons(PlayerId.PlayerOne), Slot.NumWeapons(PlayerId.PlayerTwo));
        Assert.False(Slot.Loadouts.playerOne.MustNotifySwitchSHMUPWeapon);
        Assert.True(Slot.Loadouts.playerTwo is { MustNotifySwitchSHMUPWeapon: true, HasEquippedSecondarySHMUPWeapon: true });
    }

    [Fact]
    public void TheLostBarberGoesHomeAndStaysThere()
    {
        VisitTheFair();
        Assert.Contains("Trio1", Hear(Dialogues.Quartet_W2));
        Hear(Dialogues.LostBarber_W2);
        // Gives the barber time to get to the others.
        Frames(90);
        AssertFour();

        Folder.Restart();
        VisitTheFair();
        // After a restart he has to stand there almost at once, without the walk.
        Frames(10);
        AssertFour();
        AssertNoComplaints();

        static void AssertFour()
        {
            // The singers are measured from the place of the quartet's speaker; the lost barber's
            // own talk must be gone, or he could be found twice.
            var stage = Rambler.Speaker(Dialogues.Quartet_W2).Position;
            Assert.Equal(4, World.FindAll<MapNPCBarbershop>().Count(singer =>
                Vector2.Distance(singer.Transform.Position2D, stage) < 1.5f && singer.Get<Animator>()!.IsIn("Four")));
            Assert.DoesNotContain(World.FindAll<MapDialogueInteraction>(),
                static talk => talk.dialogueInteraction == Dialogues.LostBarber_W2);
        }
    }

    /// <summary>The second song shows that the first has left nothing behind.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(BrimbleButton.Accept)]
    [InlineData(BrimbleButton.Cancel)]
    public void AfterTheSongTheMusicReturnsAndTheWalkersAreFree(BrimbleButton? skip)
    {
        Dialogue.Set(MapNPCBarbershop.Variable, 1);
        VisitTheFair(players: 2);
        // Fetched before the song, so that the check afterwards is on the same tune that was
        // playing. Single also makes sure there is only one.
        var tune = World.FindAll<AudioManagerComponent>().SelectMany(static player => player.bgmSources).Single();
        var singers = World.Find<MapNPCBarbershopSong>()!.barbershopAnimators;
        for (var song = 0; song < 2; song++)
        {
            Rambler.WalkTo(Rambler.Doorstep(Rambler.Speaker(Dialogues.Quartet_W2)));
            // The number of lines before the song isn't fixed here, so Accept is tapped until it
            // plays. After 500 presses the checks below fail.
            for (var press = 0; press < 500 && !AudioManager.CheckIfPlaying(MapNPCBarbershopSong.Song); press++)
                Rambler.Tap(BrimbleButton.Accept);
            Frames(300);
            Assert.All(singers, static singer => Assert.Equal(QuartetPuppet.Singing, singer.StateName()));
            Assert.Equal((Map.State.Event, true, false), (Map.Current!.CurrentState, Brimble.StandsStill, tune.isPlaying()));

            if (skip is { } button)
                Rambler.Tap(button);
            // Unskipped, the song may take up to 2700 frames; a button has to free the walkers
            // within 90.
            Until(static () => !Brimble.StandsStill, skip is null ? 45 * 60 : 90);
            Frames(90);
            Assert.Equal((true, false), (tune.isPlaying(), AudioManager.CheckIfPlaying(MapNPCBarbershopSong.Song)));
            // The button that skips the song must not also open the pause menu or start the talk
            // again.
            Assert.Equal((PauseManager.State.Unpaused, false), (PauseManager.state, SpeechBubble.IsUp));
            Assert.All(singers, static singer => Assert.Equal("Four", singer.StateName()));
        }
    }

    private static void VisitTheFair(int players = 1)
    {
        Complete(Levels.Baroness);
        Visit(Scenes.scene_map_world_2, players);
    }
}
