/*
 * Checks the aeroplane's weapons: damage and meter gain of plain shots, Ex shots, the firework
 * that a full meter buys, and how firing mixes with shrinking, stone, parries and pauses. Targets
 * placed by SkyTest record each hit as it lands, while Fired names the kinds of new shots. Shots
 * need frames to travel and Ex shots need frames to finish, so the waits between a press and its
 * assertion are part of each test.
 */
namespace Game.Tests;

public sealed class PlaneWeaponTests : SkyTest
{
    [Theory]
    [InlineData(Weapon.plane_weapon_peashot, false, 0, new[] { 4f })]
    [InlineData(Weapon.plane_weapon_peashot, true, 0, new[] { 2f })]
    [InlineData(Weapon.plane_weapon_peashot, true, 500, new float[0])]
    [InlineData(Weapon.plane_weapon_laser, false, 500, new[] { 8f })]
    [InlineData(Weapon.plane_weapon_bomb, false, 200, new[] { 11.5f, 11.5f })]
    [InlineData(Weapon.plane_weapon_bomb, true, 0, new[] { 2f })]
    public void OneShotHurts(Weapon weapon, bool isShrunk, float x, float[] damage)
    {
        var hits = Target(x, 0);
        One.weaponManager.SwitchToWeapon(weapon);
        if (isShrunk)
            Press(BrimbleButton.Lock);
        Tap(BrimbleButton.Shoot);
        Frames(60);
        Assert.Equal(damage, hits);
        // The meter gains a sixteenth of the damage, so a 4 pays 0.25. A bomb that hits twice for
        // 11.5 pays for one hit, and a miss yields the default 0.
        Assert.Equal(damage.FirstOrDefault() / 16, One.stats.SuperMeter);
    }

    [Theory]
    [InlineData(Weapon.plane_weapon_peashot, 15, 2, 4)]
    [InlineData(Weapon.plane_weapon_laser, 3, 2, 6)]
    [InlineData(Weapon.plane_weapon_bomb, 6, 7, 9)]
    public void AnExShotHurtsAndHeldFireGoesOn(Weapon weapon, float damage, int fewest, int most)
    {
        var hits = Target(300, 0, 130);
        One.weaponManager.SwitchToWeapon(weapon);
        One.stats.AddEx();
        Tap(BrimbleButton.Super);
        // Read after the tap, whose two frames have passed by then, so the amount used must still
        // rise during the 200 frames that follow.
        var before = Level.ScoringData!.superMeterUsed;
        Frames(200);
        Assert.InRange(hits.Count, fewest, most);
        Assert.True(Level.ScoringData.superMeterUsed > before);
        // Single throws if there was no hit or if the damages differ, so this also demands that
        // all hits were equal.
        Assert.Equal((damage, 0), (hits.Distinct().Single(), One.stats.SuperMeter));

        Press(BrimbleButton.Shoot);
        One.stats.AddEx();
        Tap(BrimbleButton.Super);
        // Lets the Ex shot come and go first, so that the one kind found is the fire of the button
        // still held.
        Frames(40);
        Assert.Single(Fired());
    }

    [Fact]
    public void BombsGiveWayToSeedsWhileShrunk()
    {
        One.weaponManager.SwitchToWeapon(Weapon.plane_weapon_bomb);
        Press(BrimbleButton.Shoot);
        Assert.Equal(["apple"], Fired());
        Press(BrimbleButton.Dash);
        Assert.Equal(["pip"], Fired());
        Release(BrimbleButton.Dash);
        Assert.Equal(["apple"], Fired());

        Press(BrimbleButton.Dash);
        Frames(5);
        // Shrinking swaps the bomb's shot for a small one but leaves the laser its own, even when
        // the switch is made while shrunk.
        One.weaponManager.SwitchToWeapon(Weapon.plane_weapon_laser);
        Assert.Equal(["sunbeam"], Fired());
    }

    [Fact]
    public void HeldFireIsNotHeardOverTheKnockout()
    {
        Scene.Load(nameof(Scenes.scene_level_flying_blimp));
        Until(static () => Level.Current is { Started: true, CurrentLevel: Levels.FlyingBlimp });
        Press(BrimbleButton.Shoot);
        Until(static () => AudioManager.CheckIfPlaying(One.weaponManager.FireLoop));
        Level.Current!.Tuning!.WinInstantly();
        // No frame runs between the win and these assertions, so the freeze and the silence must
        // both come about within the call itself.
        Assert.True(IsFrozen);
        Assert.False(AudioManager.CheckIfPlaying(One.weaponManager.FireLoop));
    }

    [Fact]
    public void AJumpPressedLateInAnExShotParriesAfterIt()
    {
        One.stats.AddEx();
        Tap(BrimbleButton.Super);
        Frames(21);
        Tap(BrimbleButton.Jump);
        // The jump is pressed while the Ex shot still occupies the plane, so it has to be
        // remembered and carried out afterwards.
        Assert.True(One.WeaponBusy);
        Until(() => One.Parrying, 8);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(16)]
    public void StoneNeverLeavesAnExShotUnfinished(int late)
    {
        One.stats.AddEx();
        One.weaponManager.StartEx();
        // The stone strikes at once, early or late in the Ex shot; each time WeaponBusy must
        // clear, or the plane could not fire again.
        Frames(late);
        One.GetStoned(5);
        Until(() => !One.WeaponBusy, 10);
    }

    [Theory]
    [InlineData("waits", 180)]
    [InlineData("is hit", 62)]
    [InlineData("is stoned", 62)]
    public void TheFireworkGoesOffWhereItWasFlown(string pilot, int frames)
    {
        var (behind, ahead) = (Target(-400, 0), Target(450, 0));
        One.stats.DebugFillSuper();
        Tap(BrimbleButton.Super);
        Assert.True(IsFrozen);
        Until(() => !IsFrozen);
        Stick(1, 0);
        Frames(60);
        if (pilot == "is hit")
            One.Hurt();
        else if (pilot == "is stoned")
            One.GetStoned(5);
        // Counted from the end of the opening freeze. Left alone, the firework goes off at about
        // frame 180; a hit or a stone after 60 frames sets it off by 62 to 66.
        Assert.InRange(60 + Until(() => ahead.Count > 0), frames, frames + 4);

        Until(() => World.Find<PlaneSuperBomb>() is null);
        Assert.Equal([38, 38, 38], ahead);
        Assert.Empty(behind);
        // Three hearts are asserted for the pilot who was hit as well, so that hit only sets off
        // the firework.
        Assert.Equal((3, false, 1), (One.stats.Health, One.WeaponBusy, One.transform.LocalScale.X));
        Assert.True(One.motor.Enabled && One.animationController.renderer.IsActiveAndEnabled);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(150)]
    [InlineData(255)]
    public void TheFireworkOutlastsAFreezeOfTheGame(int late)
    {
        One.stats.DebugFillSuper();
        Tap(BrimbleButton.Super);
        Frames(late);
        // PauseManager is given this test as the holder, and LetGo must name the same one. The
        // freeze begins at three different points of the firework, which must still finish and
        // hand the controls back.
        PauseManager.Hold(this);
        Frames(90);
        PauseManager.LetGo(this);
        Until(() => World.Find<PlaneSuperBomb>() is null);
        Press(BrimbleButton.Shoot);
        Assert.Equal(["pip"], Fired());
    }
}
