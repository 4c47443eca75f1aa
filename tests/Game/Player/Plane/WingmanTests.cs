/*
 * Checks that nothing is left running when one of two flying players dies, is rescued, leaves,
 * joins or goes on as the other. The tests start a shot, parry, shrink or firework, interrupt it
 * after a chosen number of frames, and then look for busy flags, a frozen game, looping sounds or
 * stray shots. Several also listen to the log, since a failure there need not show on screen. A
 * last press of the fire button often proves that the player can still act.
 */
namespace Game.Tests;

public sealed class WingmanTests() : SkyTest(players: 2)
{
    [Theory]
    [InlineData(BrimbleButton.Shoot)]
    [InlineData(BrimbleButton.Jump)]
    [InlineData(BrimbleButton.Dash)]
    [InlineData(BrimbleButton.Super)]
    public void WhoIsRescuedComesBackWithNothingGoingOn(BrimbleButton diedWith)
    {
        // Gives the Super row something to spend; the other rows leave it alone.
        Two.stats.AddEx();
        Press(diedWith, Two);
        Frames(4);
        Two.Kill();
        Release(diedWith, Two);
        Frames(40);
        // Two's death effect is brought to One so that the jump tapped next parries it, which is
        // how the rescue happens.
        World.Find<PlayerDeathEffect>()!.transform.Position = One.transform.Position;
        Tap(BrimbleButton.Jump);
        Until(() => Two.SceneObject.Active);

        Assert.Null(Two.GetInChildren<PlanePlayerParryEffect>());
        Assert.Empty(Fired());
        Assert.False(Two.WeaponBusy || Two.Shrunk || Two.Parrying);
        Press(BrimbleButton.Shoot, Two);
        Assert.Equal(["pip"], Fired());
    }

    [Theory]
    [InlineData(BrimbleButton.Shoot, 4)]
    [InlineData(BrimbleButton.Jump, 4)]
    [InlineData(BrimbleButton.Dash, 4)]
    [InlineData(BrimbleButton.Super, 10)]
    [InlineData(BrimbleButton.Super, 100)]
    public void WhoGoesOnAsTheOtherHasNothingGoingOn(BrimbleButton otherWasAt, int late)
    {
        One.stats.DebugFillSuper();
        Press(otherWasAt);
        Frames(late);
        Release(otherWasAt);
        One.StepInFor(Two);
        // In rows without a firework this holds already; in the others it waits until the bomb has
        // gone before the flags are read.
        Until(() => World.Find<PlaneSuperBomb>() is null);
        Frames(5);
        Assert.False(IsFrozen || One.WeaponBusy || One.Shrunk || One.Parrying || One.stats.State == PlayerStatsManager.PlayerState.Super);
        Assert.True(One.SceneObject.Active && One.motor.Enabled);
        Press(BrimbleButton.Shoot);
        Assert.Equal(["pip"], Fired());
    }

    /// <summary>In their opening or with the fuse burning.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(100)]
    public void WhoGoesOnAsTheOtherEndsBothFireworksAndHasHisCardsBack(int late)
    {
        foreach (var player in new[] { One, Two })
        {
            player.stats.DebugFillSuper();
            player.weaponManager.StartSuper();
        }
        Frames(late);
        One.StepInFor(Two);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Frames(2);
        // Two frames suffice, far fewer than a firework takes by itself, so both must have been
        // ended rather than left to burn out.
        Assert.Equal((null, false), (World.Find<PlaneSuperBomb>(), IsFrozen));
        Assert.False(AudioManager.CheckIfPlaying("player_plane_bomb_ticktock_loop"));
        // The meter was filled once and then spent on the firework, so a full one means that the
        // cards were given back.
        Assert.Equal(PlayerStatsManager.SUPER_MAX, One.stats.SuperMeter);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoJoinsWithShootHeldFiresOnlyWhileItIs(bool holdsOn)
    {
        using var log = new LogListener();
        Press(BrimbleButton.Shoot, Two);
        Two.OnLeave(PlayerId.PlayerTwo);
        Frames(2);
        AbstractPlayerController.Create(PlayerId.PlayerTwo, default, PlayerMode.Plane).LevelJoin(default);
        // Two now means the newly created player, yet the press made before the old one left still
        // counts: in the other row it fires without being repeated.
        if (!holdsOn)
            Release(BrimbleButton.Shoot, Two);
        Until(() => Two.SceneObject.Active);
        Assert.Equal(holdsOn ? ["pip"] : [], Fired());
        Assert.DoesNotContain(log.Lines, static line => line.StartsWith("Error", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(100)]
    [InlineData(250)]
    public void WhoLeavesAsAFireworkLeavesNothingBehind(int late)
    {
        using var log = new LogListener();
        Two.stats.DebugFillSuper();
        Tap(BrimbleButton.Super, Two);
        // The waits reach different stages of the firework, and the player who paid for it leaves
        // in the middle of each.
        Frames(late);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Until(() => World.Find<PlaneSuperBomb>() is null);
        Assert.False(IsFrozen || AudioManager.CheckIfPlaying("player_plane_bomb_ticktock_loop"));
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void WhoLeavesInAParryLetsTheGameGoOn()
    {
        Cast.StockShot(new BasicProjectile(), "ball").Pink().Create(Two.center.AsVector2() + new Vector2(120, 0), 180, 600);
        Tap(BrimbleButton.Jump, Two);
        // Waits until Two's parry has frozen the game, so that its owner is gone before the freeze
        // would end.
        Until(() => IsFrozen);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Until(() => !IsFrozen);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NoMashingOfButtonsLeavesAnybodyStuck(int seed)
    {
        using var log = new LogListener();
        // A fixed seed makes a failing run repeatable. Adding, removing or reordering calls to
        // Next changes what follows in all three runs.
        var luck = new Random(seed);
        BrimbleButton[] buttons = [BrimbleButton.Shoot, BrimbleButton.Jump, BrimbleButton.Dash, BrimbleButton.Super];
        Weapon[] weapons = [Weapon.plane_weapon_peashot, Weapon.plane_weapon_laser, Weapon.plane_weapon_bomb];
        var pink = Cast.StockShot(new BasicProjectile(), "ball").Pink();
        Target(200, 0, 150);
        for (var frame = 0; frame < 120 * BrimbleStatics.FPS; frame++, Frames(1))
        {
            var (player, button) = (luck.Next(2) == 0 ? One : Two, buttons[luck.Next(buttons.Length)]);
            // Health is restored before each action, so that hits from pink shots do not end the
            // test by killing someone.
            player.stats.SetHealth(3);
            // Of 200 rolls, 15 press and 45 release, so buttons are let go more often than pushed,
            // and 80 to 199 do nothing. Cases are tried in order: while the game is frozen, rolls
            // 63 to 67 fail their conditions and fall to the case below 80, which taps a key
            // instead.
            switch (luck.Next(200))
            {
                case < 15:
                    Press(button, player);
                    break;
                case < 60:
                    Release(button, player);
                    break;
                case < 63:
                    player.stats.AddEx();
                    break;
                case < 67 when !IsFrozen:
                    pink.Create(player.center.AsVector2() + new Vector2(120, 0), 180, 600);
                    break;
                case 67 when !IsFrozen:
                    player.GetStoned(0.1f);
                    break;
                case 68:
                    player.weaponManager.SwitchToWeapon(weapons[luck.Next(weapons.Length)]);
                    break;
                case < 80:
                    Input.Keyboard.Tap(luck.Next(2) == 0 ? KeyCode.T : KeyCode.K);
                    break;
            }
        }

        foreach (var button in buttons)
        {
            Release(button, One);
            Release(button, Two);
        }
        // Whatever was under way gets eight seconds to finish with no button held; what is still
        // busy after that is stuck.
        Frames(8 * BrimbleStatics.FPS);
        Assert.Empty(Fired());
        Assert.All([One, Two], static player => Assert.False(
            player.WeaponBusy || player.Parrying || player.Shrunk || !player.motor.Enabled || !player.CanTakeDamage));
        Assert.False(IsFrozen);
        Assert.DoesNotContain(log.Lines, static line => !line.StartsWith("Information", StringComparison.Ordinal));
    }

    [Fact]
    public void TwoFireworksAtOnceEachDoHalf()
    {
        var hits = Target(-350, 0);
        foreach (var player in new[] { One, Two })
        {
            player.stats.DebugFillSuper();
            player.weaponManager.StartSuper();
        }
        Frames(360);
        // Each firework hits three times for 19 instead of 38, so both together do 6 * 19 = 114,
        // as much as one alone with 3 * 38.
        Assert.Equal(Enumerable.Repeat(19f, 6), hits);
        Assert.True(!IsFrozen && One.motor.Enabled && Two.motor.Enabled);
    }
}
