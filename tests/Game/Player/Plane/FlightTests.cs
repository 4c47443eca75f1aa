/*
 * Checks how player one's aeroplane flies and what interrupts it: picture edges, walls, hits,
 * forces, stone, shrinking, parries and death. SkyTest's constructor has the level running with
 * the plane at x = -200 before a test begins. Stick and Press leave their input set until it is
 * changed, so frames that pass afterwards run with it still held. Tests then compare velocity,
 * position, damage and the shots that Fired reports.
 */
namespace Game.Tests;

public sealed class FlightTests : SkyTest
{
    /// <summary>
    /// The stick acts as a switch: 0.36 already gives the full 520, while 0.35 gives nothing.
    /// Flying diagonally takes each axis to three quarters, so 520 becomes 390, and the 720 of a
    /// shrunk plane becomes 540.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false, 520, 0)]
    [InlineData(0.36f, 0.35f, false, 520, 0)]
    [InlineData(1, -1, false, 390, -390)]
    [InlineData(1, 0, true, 720, 0)]
    [InlineData(1, 1, true, 540, 540)]
    public void FliesAtItsSpeed(float x, float y, bool isShrunk, float speedX, float speedY)
    {
        if (isShrunk)
            Press(BrimbleButton.Dash);
        Stick(x, y);
        Frames(28);
        Assert.Equal(speedX, One.motor.Velocity.X, 1f);
        Assert.Equal(speedY, One.motor.Velocity.Y, 1f);
        Assert.Equal(isShrunk ? 45 : 75, One.width);
    }

    [Fact]
    public void MovesAndFiresInTheFrameOfThePress()
    {
        Stick(0, 1);
        Press(BrimbleButton.Shoot);
        Frames(1);
        Assert.True(One.transform.Position.Y > 0);
        Assert.NotNull(World.Find<BasicProjectile>());
    }

    /// <summary>
    /// The level's bounds lie at 640 and 360 from the centre, and the plane stops short of each by
    /// a different margin: 30 on the right, 65 at the top, 70 on the left and 35 at the bottom.
    /// </summary>
    [Theory]
    [InlineData(1, 610, 295)]
    [InlineData(-1, -570, -325)]
    public void StaysInThePictureAndLeavesItsEdgeAtOnce(int way, float x, float y)
    {
        Stick(way, way);
        Frames(240);
        Assert.True(Vector2.Distance(new(x, y), One.transform.Position2D) < 10);
        Stick(-way, -way);
        // Three frames are enough to turn round only if no speed has been stored up by pushing
        // against the edge for 240 frames.
        Frames(3);
        Assert.Equal(-way, Math.Sign(One.motor.Velocity.X));
    }

    [Fact]
    public void AWallHoldsIt()
    {
        var wall = new BoxCollider { Size = new(600, 2000), IsTrigger = true };
        // At x = 300 and 600 wide, the wall has its left side at 0, so the plane is held 30 short
        // of it, the margin it also keeps from the right edge.
        World.Add(new SceneObject("Wall", 300, layer: (int)Layers.Bounds_Walls) { wall });
        Stick(1, 0);
        Frames(28);
        Assert.Equal(-30, One.transform.Position.X, 1f);
    }

    [Fact]
    public void AHitDrivesItBackAgainstTheStick()
    {
        One.Hurt();
        Stick(1, 0);
        Frames(6);
        // Six frames after the hit the recoil still outweighs a stick held the other way; 15
        // frames later the stick wins. The collider stays off meanwhile and must be back, with
        // full opacity, once he can be hurt.
        Assert.True(One.motor.Velocity.X < 0 && !One.collider.Enabled);
        Frames(15);
        Assert.True(One.motor.Velocity.X > 0);
        Until(() => One.CanTakeDamage);
        Frames(2);
        Assert.Equal((true, 1), (One.collider.Enabled, One.animationController.renderer.Color.A));
    }

    [Fact]
    public void ForcesAddUpAndCanBeChangedByTheirOwner()
    {
        var wind = new PlanePlayerMotor.Force(new(100, 0), true);
        One.motor.AddForce(wind);
        // The same object added twice pushes twice, and RemoveForce takes away one of the two.
        // Clearing enabled on the object silences what is left without removing it.
        One.motor.AddForce(wind);
        Assert.Equal(200, Drift(), 1f);
        One.motor.RemoveForce(wind);
        Assert.Equal(100, Drift(), 1f);
        wind.enabled = false;
        Assert.Equal(0, Drift(), 1f);

        static float Drift()
        {
            Frames(30);
            return One.motor.Velocity.X;
        }
    }

    [Fact]
    public void StoneHoldsItUntilItIsShakenOff()
    {
        Press(BrimbleButton.Shoot);
        One.GetStoned(0.3f);
        Stick(1, 0);
        Frames(2);
        // Fired lets a whole second pass, so the stone does not wear off in that time; the taps
        // below break it. The fire button is still down from the start, which is why shots then
        // come without a new press.
        Assert.Empty(Fired());
        Assert.Equal(-200, One.transform.Position.X);
        for (var i = 0; i < 3; i++)
        {
            Input.Keyboard.Tap(KeyCode.Z);
            Frames(3);
        }
        Assert.Equal(["pip"], Fired());
        Assert.True(One.transform.Position.X > 0 && One.animator!.IsIn("Idle"));
    }

    [Theory]
    [InlineData(Charm.None, false, true)]
    [InlineData(Charm.charm_smoke_dash, false, false)]
    [InlineData(Charm.charm_smoke_dash, true, true)]
    public void SmokeShieldsOnlyWhileItShrinks(Charm charm, bool isStoned, bool canBeHurt)
    {
        // With the charm, the start of a shrink shields him. Being stoned ends both shrink and
        // shield, and after 20 more frames the shield is gone although the button is still held.
        Wear(charm);
        Press(BrimbleButton.Dash);
        Frames(3);
        if (isStoned)
            One.GetStoned(5);
        Assert.Equal((canBeHurt, !isStoned), (One.CanTakeDamage, One.Shrunk));
        Frames(20);
        Assert.True(One.CanTakeDamage);
    }

    [Theory]
    [InlineData(false, 3, 10)]
    [InlineData(true, 2, 0)]
    public void ParriesAPinkShotUnlessShrunk(bool isShrunk, int hearts, float meter)
    {
        if (isShrunk)
            Press(BrimbleButton.Dash);
        Cast.StockShot(new BasicProjectile(), "ball").Pink().Create(One.center.AsVector2() + new Vector2(170, 0), 180, 600);
        Tap(BrimbleButton.Jump);
        Frames(50);
        Assert.Equal((hearts, meter, false), (One.stats.Health, One.stats.SuperMeter, IsFrozen));
        Assert.Equal(PlanePlayerParryController.ParryState.Ready, One.parryController.State);
    }

    [Fact]
    public void AParryAtAnyMomentOfItsWindowLetsTheGameGoOn()
    {
        // This charm keeps the window open until the very end of the clip.
        Wear(Charm.charm_parry_plus);
        // The pink shot is created right on top of him, so a round in which the parry misses it
        // must not cost a heart and end the loop early.
        One.stats.SetInvincible(true);
        var pink = Cast.StockShot(new BasicProjectile(), "ball").Pink();
        for (var late = 12; late < 22; late++)
        {
            Tap(BrimbleButton.Jump);
            Frames(late);
            pink.Create(One.center.AsVector2(), 180, 600);
            Frames(50);
            Assert.Equal((false, PlanePlayerParryController.ParryState.Ready), (IsFrozen, One.parryController.State));
        }
    }

    [Fact]
    public void TheStrikingParryHurtsOnceAWindow()
    {
        Wear(Charm.charm_parry_attack);
        // The target's edge is at -160, 40 from the plane's centre, so it stays within reach
        // throughout; one entry for each of the two parries shows that a window strikes it once.
        var hits = Target(-100, 20);
        for (var i = 0; i < 2; i++)
        {
            Tap(BrimbleButton.Jump);
            Frames(60);
        }
        Assert.Equal([WeaponProperties.CharmParryAttack.damage, WeaponProperties.CharmParryAttack.damage], hits);
    }

    [Fact]
    public void TheWreckFallsAwayAndTheEngineStops()
    {
        // Without hearing the engine first, the silence asserted at the end would prove nothing.
        Assert.True(AudioManager.CheckIfPlaying("player_plane_engine"));
        One.Kill();
        Assert.Equal(4, World.FindAll<PlanePlayerDeathPart>().Count);
        Until(() => World.Find<PlanePlayerDeathPart>() is null);
        Assert.True(Level.Current!.Ending && !AudioManager.CheckIfPlaying("player_plane_engine"));
    }
}
