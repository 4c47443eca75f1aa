/*
 * Plays the three Super arts in the test level and checks that the game goes on after a mishap,
 * how the beam strikes, what the ghost leaves behind and how long invincibility lasts. Begin
 * starts a Performance and waits for a standing player, PressSuper fills the meter and presses the
 * button, and Befall lets one mishap happen. The tests move time themselves, by World.Advance for
 * a single frame or play.Play for a stretch. One, Two and World speak of the running Performance,
 * so each is disposed before the next begins.
 */
namespace Game.Tests;

public sealed class SuperTests
{
    private static readonly Super[] Arts = [Super.level_super_beam, Super.level_super_ghost, Super.level_super_invincible];

    public enum Mishap
    {
        Pause,
        LostController,
        EndOfAParry,
        PartnersSuper,
        OwnDeath,
        PartnersDeath,
        PartnerLeaves,
        OwnerLeaves,
        Knockout,
    }

    /// <summary>
    /// Pairs each art with each mishap, 3 times 9 making 27 cases. A new enum member joins them by
    /// itself, but without a branch in Befall nothing would happen in its cases.
    /// </summary>
    public static IEnumerable<object[]> Mishaps =>
        Arts.SelectMany(static art => Enum.GetValues<Mishap>().Select(mishap => new object[] { art, mishap }));

    private static LevelPlayerController One => Player(PlayerId.PlayerOne);

    private static LevelPlayerController Two => Player(PlayerId.PlayerTwo);

    /// <summary>At the press, in the opening, around the moment when the game goes on, and around the end of the beam.</summary>
    [Theory]
    [MemberData(nameof(Mishaps))]
    public void NothingLeavesTheGameOrAPlayerFrozen(Super art, Mishap mishap)
    {
        int[] frames = art switch
        {
            Super.level_super_beam => [0, 1, 30, 55, 56, 130, 131, 132, 133],
            Super.level_super_ghost => [0, 1, 30, 46, 47, 55, 100],
            _ => [0, 1, 30, 58, 59, 65, 100],
        };
        foreach (var frame in frames)
        {
            // Each frame number gets a performance of its own, since a mishap changes the players
            // and the level for good.
            using var play = Begin(art, players: 2);
            // Befall sends player two away in both cases of leaving, so the owner leaves only if
            // player two has pressed.
            var owner = mishap == Mishap.OwnerLeaves ? Two : One;
            PressSuper(owner);
            for (var i = 0; i < frame; i++)
                World.Advance();
            Befall(mishap, play);
            play.Play(mishap == Mishap.Knockout ? 4.5f : 8.5f);

            var moment = $"{mishap} in frame {frame}";
            Assert.False(BrimbleTime.IsPaused(), $"{moment} froze the game");
            Assert.Empty(play.Complaints);
            foreach (var player in World.FindAll<LevelPlayerController>())
            {
                Assert.True(player.motor.Enabled && player.stats.State == PlayerStatsManager.PlayerState.Ready, $"{moment} froze {player}");
                Assert.True(player.GetInChildren<Puppet>()!.Enabled, $"{moment} left {player} unseen");
                // After a knockout a player may stay invincible, so this check alone makes an
                // exception.
                Assert.True(mishap == Mishap.Knockout || !player.stats.SuperInvincible, $"{moment} left {player} invincible");
            }
        }
    }

    /// <summary>The beam's opening holds the game for 55 frames.</summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(50, true)]
    public void PartnersPressJustBeforeTheGameGoesOnCounts(int frame, bool jumps)
    {
        using var play = Begin(Super.level_super_beam, players: 2);
        PressSuper(One);
        for (var i = 0; i < frame; i++)
            World.Advance();
        // Frame 20 is 35 frames before the game goes on, and the press is forgotten; frame 50 is
        // only 5 before it, and the press still makes player two jump.
        Two.input.actions.Tap(BrimbleButton.Jump);
        Assert.True(BrimbleTime.IsPaused() && play.PlayUntil(static () => !BrimbleTime.IsPaused(), 1));
        play.Play(0.1f);
        Assert.Equal(jumps, !Two.motor.Grounded);
    }

    [Theory]
    [InlineData(1, 14.5f)]
    [InlineData(2, 7.25f)]
    public void BeamStrikesFourTimesASecondAndCountsOnce(int players, float blow)
    {
        using var play = Begin(Super.level_super_beam, players);
        var blows = new List<float>();
        // Listening starts before the press so that the first blow is counted. Six equal blows
        // must come, 14.5 each for one player and half of that, 7.25, for two.
        World.Find<TestLevelShootableTimer>()!.Get<DamageReceiver>()!.OnDamageTaken += hit => blows.Add(hit.damage);
        PressSuper(One);
        play.Play(3);
        Assert.Equal(Enumerable.Repeat(blow, 6), blows);
        // The use is booked as 5 for the whole beam, not for each of its six blows.
        Assert.Equal((0, 5), (One.stats.SuperMeter, Level.ScoringData!.superMeterUsed));
        Assert.Null(World.Find<AbstractPlayerSuper>());
    }

    [Fact]
    public void GhostFollowsTheStickAndLeavesAHeartToParry()
    {
        using var play = Begin(Super.level_super_ghost, players: 1);
        PressSuper(One);
        play.Play(2.3f);
        var ghost = World.Find<PlayerSuperGhost>()!.transform;
        Input.Keyboard.Press(KeyCode.Left);
        play.Play(0.5f);
        var turned = ghost.Position.X;
        Input.Keyboard.Release(KeyCode.Left);
        Assert.True(play.PlayUntil(static () => World.Find<PlayerSuperGhostHeart>() is not null, 1));
        // The key is up by now, so these further 80 units to the left show that the ghost keeps
        // its course without the stick.
        Assert.True(ghost.Position.X < turned - 80);

        Input.Keyboard.Tap(KeyCode.Space);
        play.Play(0.1f);
        // The first tap jumped; with the player set on the heart in mid-air the second is a parry,
        // which takes the heart away and pays 10.
        One.transform.Position = World.Find<PlayerSuperGhostHeart>()!.transform.Position;
        Input.Keyboard.Tap(KeyCode.Space);
        play.Play(0.3f);
        Assert.Equal((10, null), (One.stats.SuperMeter, World.Find<PlayerSuperGhostHeart>()));
    }

    [Fact]
    public void GhostThatTurnsInTheWingsLeavesItsHeartOnStage()
    {
        using var play = Begin(Super.level_super_ghost, players: 1);
        PressSuper(One);
        play.Play(2.9f);
        // Puts the ghost 60 units past the right edge of the picture, so a heart left just where
        // the ghost is would lie out of sight.
        World.Find<PlayerSuperGhost>()!.transform.SetPosition(x: BrimbleLevelCamera.Current!.Bounds.MaxX + 60);
        play.Play(1);
        Assert.True(BrimbleLevelCamera.Current.ContainsPoint(World.Find<PlayerSuperGhostHeart>()!.transform.Position2D));
    }

    [Fact]
    public void StarTurnProtectsForItsTimeAndStaysGoldenThroughAParry()
    {
        using var play = Begin(Super.level_super_invincible, players: 1);
        PressSuper(One);
        play.Play(2.5f);
        Input.Keyboard.Tap(KeyCode.Space);
        play.Play(0.1f);
        Input.Keyboard.Tap(KeyCode.Space);
        play.Play(1);
        Assert.Equal("GoldFoil", One.GetInChildren<Puppet>()!.Material.Name);

        // About 6.2 after the press the gold is already gone but a hit still costs nothing; 0.4
        // later the same hit takes health from 3 to 2.
        play.Play(2.6f);
        One.Hurt();
        Assert.Equal((3, Material.Normal), (One.stats.Health, One.GetInChildren<Puppet>()!.Material));
        play.Play(0.4f);
        One.Hurt();
        Assert.Equal((2, 0), (One.stats.Health, One.stats.SuperMeter));
    }

    /// <summary>Its opening ends after frame 58.</summary>
    [Fact]
    public void NobodyStaysGoldenWhoGoesOnAsTheOtherInTheLimelight()
    {
        // Runs from 54 to 61, so the swap falls on either side of the end of the opening.
        for (var frame = 54; frame < 62; frame++)
        {
            using var play = Begin(Super.level_super_invincible, players: 2);
            PressSuper(One);
            for (var i = 0; i < frame; i++)
                World.Advance();
            One.StepInFor(Two);
            play.Play(0.2f);
            Assert.True(One.GetInChildren<Puppet>()!.Material == Material.Normal, $"Golden since frame {frame}");
        }
    }

    private static Performance Begin(Super art, int players)
    {
        var play = new Performance(
            new(Scenes.scene_level_test) { Mode = Level.Mode.Easy, Players = players, Super = art, IsIdle = true, IsMortal = true });
        Assert.True(play.PlayUntil(static () => Level.Current is { Started: true } && One.motor.Grounded, 30));
        return play;
    }

    private static void Befall(Mishap mishap, Performance play)
    {
        switch (mishap)
        {
            case Mishap.Pause:
                var menu = World.Find<LevelPauseGUI>()!;
                menu.Pause();
                play.Play(0.5f);
                menu.Unpause();
                break;
            case Mishap.LostController:
                PauseManager.Hold(play);
                play.Play(2);
                PauseManager.LetGo(play);
                break;
            case Mishap.EndOfAParry:
                // The partner's parry must neither release a game that the Super holds nor leave
                // one held that was running.
                var wasHeld = BrimbleTime.IsPaused();
                Two.motor.OnParryHit();
                Assert.Equal(wasHeld, BrimbleTime.IsPaused());
                break;
            case Mishap.PartnersSuper:
                PressSuper(Two);
                break;
            case Mishap.OwnDeath or Mishap.PartnersDeath:
                var victim = mishap == Mishap.OwnDeath ? One : Two;
                victim.stats.SetHealth(1);
                victim.Hurt();
                break;
            case Mishap.PartnerLeaves or Mishap.OwnerLeaves:
                PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
                break;
            case Mishap.Knockout:
                Level.Current!.Tuning!.DealDamage(9999);
                break;
        }
    }

    private static LevelPlayerController Player(PlayerId id) => (LevelPlayerController)PlayerManager.GetPlayer(id)!;

    private static void PressSuper(LevelPlayerController player)
    {
        // Fill first, as the press needs a full meter to start a Super.
        player.stats.DebugFillSuper();
        player.input.actions.Tap(BrimbleButton.Super);
    }
}
