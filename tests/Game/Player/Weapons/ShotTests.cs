/*
 * Fires weapons, EX shots and parry charms in an arena for two and compares damage, meter, flight
 * and sound with fixed numbers. A test arms a player with Draw, may set up an enemy with Target,
 * sends keys or button presses and lets Frames or Until move time. The target adds each hit to
 * blows, which the test then reads. Draw writes to loadouts that outlive a test, so Dispose puts
 * them back.
 */
namespace Game.Tests;

/// <summary>What is special about each weapon that can be bought.</summary>
public sealed class ShotTests() : ArenaTest(players: 2)
{
    /// <summary>
    /// Damage of each hit on a Target, in order. xUnit makes a new instance for each case, so the
    /// list starts empty.
    /// </summary>
    private readonly List<float> blows = [];

    // With two on stage the second has the arrows, and the first W A S D, F to shoot, R for EX shots and T to change.
    private const string Shoot = "F", Ex = "R";

    public override void Dispose()
    {
        // Both ids are reset, whoever was armed, or the next test would start with this one's
        // weapon and charm.
        foreach (var loadout in PlayerManager.ids.Select(PlayerData.Data.Loadouts.GetPlayerLoadout))
            (loadout.secondaryWeapon, loadout.charm) = (Weapon.None, Charm.None);
        base.Dispose();
    }

    /// <summary>Each of two players does half the damage.</summary>
    [Theory]
    [InlineData(Weapon.level_weapon_spreadshot, 110, 1.24f)]
    [InlineData(Weapon.level_weapon_wide_shot, 300, 2.65f)]
    [InlineData(Weapon.level_weapon_homing, 500, 2.6f)]
    [InlineData(Weapon.level_weapon_arc, 790, 14)]
    [InlineData(Weapon.level_weapon_bouncer, 400, 11.6f)]
    [InlineData(Weapon.level_weapon_exploder, 200, 8)]
    [InlineData(Weapon.level_weapon_exploder, 480, 9.5f)]
    [InlineData(Weapon.level_weapon_exploder, 800, 10.5f)]
    [InlineData(Weapon.level_weapon_charge, 300, 6)]
    [InlineData(Weapon.level_weapon_boomerang, 300, 8.5f)]
    public void ShotHurtsAndFillsTheMeter(Weapon weapon, float distance, float damage)
    {
        Draw(One, weapon);
        // Distance matters to the exploder, whose damage grows from 8 at 200 to 10.5 at 800.
        Target(distance);
        Hold(Shoot, 2);
        Frames(90);
        Assert.NotEmpty(blows);
        // With two on stage a blow is halved, but the meter still goes by the full damage, a
        // sixteenth of it per hit: the arc's 14 strikes for 7 and fills 0.875.
        Assert.All(blows, blow => Assert.Equal(damage / 2, blow, 0.01f));
        Assert.Equal(blows.Count * damage / 16, One.stats.SuperMeter, 0.01f);
    }

    [Theory]
    [InlineData(Weapon.level_weapon_spreadshot, 300, 4.5f)]
    [InlineData(Weapon.level_weapon_homing, 150, 6)]
    [InlineData(Weapon.level_weapon_arc, 500, 28)]
    [InlineData(Weapon.level_weapon_bouncer, 480, 28)]
    [InlineData(Weapon.level_weapon_exploder, 600, 35)]
    [InlineData(Weapon.level_weapon_charge, 300, 27)]
    [InlineData(Weapon.level_weapon_boomerang, 400, 5)]
    public void ExShotCountsOnceAndFillsNoMeter(Weapon weapon, float distance, float damage)
    {
        Draw(One, weapon);
        Target(distance);
        var before = Level.ScoringData!.superMeterUsed;
        One.stats.AddEx();
        Hold(Ex, 1);
        Frames(200);
        // Only the strongest blow is compared, so weaker ones beside it do not fail the test.
        Assert.Equal(damage / 2, blows.Max(), 0.01f);
        Assert.Equal((0, 1), (One.stats.SuperMeter, Level.ScoringData.superMeterUsed - before));
    }

    [Fact]
    public void RakeClosesUpWhileAimingEvenAfterAPause()
    {
        Draw(One, Weapon.level_weapon_wide_shot);
        Assert.Equal([0, 15, 345], Volley());
        PauseManager.Pause();
        PauseManager.Unpause();
        Input.Keyboard.Press(KeyCode.LeftShift);
        // The first volley has to be gone by the second, since Volley reads every such projectile
        // in the world.
        Frames(70);
        Assert.Equal([0, 2.5f, 357.5f], Volley());

        static float[] Volley()
        {
            Hold(Shoot, 2);
            // Rounding can turn 359.97 into 360, which the remainder brings back to 0; a prong
            // turned by -15 degrees reads 345.
            return [.. World.FindAll<BasicProjectile>().Select(prong => MathF.Round(prong.transform.EulerAngles.Z, 1) % 360).Order()];
        }
    }

    [Fact]
    public void OnlyTheNewestSeedBombLiesAndGrows()
    {
        Draw(One, Weapon.level_weapon_arc);
        Hold(Shoot, 60);
        Frames(180);
        var mine = Assert.Single(World.FindAll<WeaponArcProjectile>());
        Assert.Equal((11.25f, 2.5f), (mine.Damage, mine.transform.WorldScale.X));
        Assert.InRange(mine.transform.Position.Y, Ground, Ground + 20);
    }

    [Fact]
    public void FullChargeSkimsTheFloorFromACrouch()
    {
        Draw(One, Weapon.level_weapon_charge);
        Target(600);
        Input.Keyboard.Press(KeyCode.S);
        Hold(Shoot, 65);
        Frames(40);
        // One blow of 26 means a full charge: after a short press the same weapon strikes for 3.
        Assert.Equal([26], blows);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ChargeOutlastsAPause(bool isLetGoMeanwhile)
    {
        Draw(One, Weapon.level_weapon_charge);
        Target(600);
        Input.Keyboard.Press(KeyCode.F);
        Frames(70);
        PauseManager.Pause();
        // The key goes up either during the pause or 20 frames after it, and both ways the full
        // charge must strike once.
        if (isLetGoMeanwhile)
            Input.Keyboard.Release(KeyCode.F);
        Frames(20);
        PauseManager.Unpause();
        Frames(20);
        Input.Keyboard.Release(KeyCode.F);
        Frames(60);
        Assert.Equal([26], blows);
    }

    [Fact]
    public void DeathDropsTheCharge()
    {
        Draw(One, Weapon.level_weapon_charge);
        Input.Keyboard.Press(KeyCode.F);
        Frames(70);
        Assert.True(Glows());
        One.Kill();
        Frames(1);
        Assert.False(Glows());

        // Looks at inactive puppets as well, so a glow that is merely hidden still counts.
        static bool Glows() => One.GetAllInChildren<Puppet>(inactiveToo: true).Exists(look => look.Name.Contains("Held breath"));
    }

    [Theory]
    [InlineData("A")]
    [InlineData("D")]
    public void MapleKeyComesBackAboveItsThrower(string way)
    {
        Draw(One, Weapon.level_weapon_boomerang);
        // Thrown from 300 to the left or from -300 to the right, so the key flies across the
        // stage.
        One.transform.SetPosition(x: way == "A" ? 300 : -300);
        Hold(way, 1);
        Hold(Shoot, 2);
        var key = World.Find<WeaponBoomerangProjectile>()!.transform;
        // The key starts beside the player, so it gets 40 frames to fly off before the wait for
        // its return.
        Frames(40);
        Until(() => MathF.Abs(key.Position.X - One.transform.Position.X) < 30);
        Assert.InRange(key.Position.Y - Ground, 64 + 49, 64 + 101);
    }

    [Fact]
    public void WhirligigIsCaughtOnItsWayBack()
    {
        Draw(One, Weapon.level_weapon_boomerang);
        One.stats.AddEx();
        Hold(Ex, 1);
        Frames(40);
        Assert.NotNull(World.Find<WeaponBoomerangProjectile>());
        Until(() => World.Find<WeaponBoomerangProjectile>() is null, 60);
    }

    [Theory]
    [InlineData(Weapon.level_weapon_homing)]
    [InlineData(Weapon.level_weapon_boomerang)]
    public void ExShotsLetGoOfAPlayerWhoLeaves(Weapon weapon)
    {
        Draw(Two, weapon);
        Two.stats.AddEx();
        Two.input.actions.Tap(BrimbleButton.Super);
        Frames(30);
        Assert.NotNull(World.Find<AbstractProjectile>());
        // Opened only now, so that just the lines from the leaving on are judged.
        using var log = new LogListener();
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Until(() => World.Find<AbstractProjectile>() is null);
        Assert.DoesNotContain(log.Lines, line => Performance.IsComplaint(line));
    }

    [Fact]
    public void GlovesArePaidOnceForACatchAfterAKnockUp()
    {
        One.stats.Loadout!.charm = Charm.charm_parry_plus;
        One.damageReceiver.Invulnerable(9);
        One.OnPitKnockUp(Ground, 1);
        Frames(3);
        Hold("Space", 2);
        Assert.Single(World.FindAll<AbstractParryEffect>());
        World.Add(Cast.StockShot(new BasicProjectile(), "ball").Pink().At(One.center.X + 60, One.center.Y + 30).SceneObject);
        // A parry that hits stops the game for a moment, so the pause shows that the ball was
        // caught; the meter is read after it.
        Until(BrimbleTime.IsPaused);
        Until(() => !BrimbleTime.IsPaused());
        Assert.Equal(10, One.stats.SuperMeter);
    }

    [Fact]
    public void ThornyCapStrikesOnceAJumpAndLeavesItsMark()
    {
        One.stats.Loadout!.charm = Charm.charm_parry_attack;
        // A target 900 high stays in reach for the whole jump, so the third press fails to strike
        // only because this jump has had its blow.
        Target(100, height: 900);
        Hold("Space", 10);
        Frames(1);
        Hold("Space", 3);
        Assert.NotNull(World.Find<ParryAttackSpark>());
        Frames(20);
        Hold("Space", 20);
        Assert.Equal([16], blows);
    }

    [Theory]
    [InlineData(BrimbleButton.Dash, false)]
    [InlineData(BrimbleButton.Dash, true)]
    [InlineData(BrimbleButton.Super, false)]
    [InlineData(BrimbleButton.Super, true)]
    public void AWeaponDrawnInADashOrAnExShotFiresOnlyWhileTheButtonIsHeld(BrimbleButton move, bool keepsHolding)
    {
        var hands = One.input.actions;
        One.stats.Loadout!.secondaryWeapon = Weapon.level_weapon_spreadshot;
        One.stats.OnParry();
        hands.Press(BrimbleButton.Shoot);
        Frames(5);
        hands.Tap(move);
        Frames(4);
        // The weapon change must fall inside the move, or the case would prove nothing.
        Assert.True(One.motor.Dashing || One.motor.IsUsingSuperOrEx);
        hands.Tap(BrimbleButton.SwitchWeapon);
        Frames(4);
        if (!keepsHolding)
            hands.Release(BrimbleButton.Shoot);
        Frames(60);
        var shots = 0;
        // Counting starts long after the move, so shots from before or during it are left out.
        One.weaponManager.OnWeaponFire += () => shots++;
        Frames(30);
        hands.Release(BrimbleButton.Shoot);
        Assert.Equal(keepsHolding, shots > 0);
    }

    [Fact]
    public void ChangingTheWeaponAndPressingSuperWithoutACardAreHeard()
    {
        var heard = new List<string>();
        AudioManager.OnPlayEvent += heard.Add;
        try
        {
            Draw(One, Weapon.level_weapon_spreadshot);
            One.input.actions.Tap(BrimbleButton.Super);
            Frames(4);
        }
        finally
        {
            // The event outlives the test, so the listener has to go even if a step throws. The
            // same method of the same list makes an equal delegate, which is why this removes it.
            AudioManager.OnPlayEvent -= heard.Add;
        }
        Assert.Equal(["player_weapon_switch", "player_super_empty"], heard);
    }

    private static void Draw(LevelPlayerController player, Weapon weapon)
    {
        // The switch goes to the other hand, so the first weapon has to be in use and the second
        // must be set before the press.
        player.stats.Loadout!.secondaryWeapon = weapon;
        player.input.actions.Tap(BrimbleButton.SwitchWeapon);
        Frames(30);
    }

    private void Target(float distance, float height = 160)
    {
        var target = new DamageReceiver { type = DamageReceiver.Type.Enemy };
        target.OnDamageTaken += hit => blows.Add(hit.damage);
        // A centre at half its height makes the target stand on the ground. Distance counts from
        // where player one is now, so move the player first.
        World.Add(new SceneObject("Target", One.transform.Position.X + distance, Ground + height / 2)
        {
            target, new Body { Kinematic = true }, new BoxCollider { Size = new(80, height), IsTrigger = true },
        });
    }
}
