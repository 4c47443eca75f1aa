/*
 * Adds checks of single attacks and phase changes to the tests inherited from FairFightTests. Each
 * opens the level with Begin, mostly with an idle player, and either pushes the boss down with
 * HurtTo or stops the level's routines and starts one attack itself. The outcome is read from
 * states, positions and play.Hits, whose keys name what hit the player.
 */
namespace Game.Tests;

public sealed class MouseFightTests : FairFightTests<MouseHints>
{
    private static MouseLevel Clock => (MouseLevel)Level.Current!;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    private static MouseLevelBrokenCanMouse Cart => Clock.mouseBrokenCan;

    [Fact]
    public void BlowThatSkipsTheWreckStillBringsTheCatAndNoSaws()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // 0.3 goes straight past the stage of the broken can, which the other tests reach with
        // 0.7.
        HurtTo(0.3f);
        Assert.True(play.PlayUntil(static () => Clock.cat.state == MouseLevelCat.State.Claw, 40), play.Report);
        Assert.False(Clock.mouseCan.IsAlive || Cart.IsAlive);
        // Holds for an empty set too: what matters is that no saw has left its Init state.
        Assert.All(World.FindAll<MouseLevelSawBlade>(), static saw => Assert.Equal(MouseLevelSawBlade.State.Init, saw.state));
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// Charge and Burn are caught on animation layer 4. In both cases the boss is then beaten out
    /// of this stage, and the flame has to be out 1.2 seconds later, to the eye as well as to the
    /// touch.
    /// </summary>
    [Theory]
    [InlineData("Charge", false)]
    [InlineData("Burn", true)]
    public void FlamesHurtOnlyWhileTheyBurnAndGoOutWhenHeGivesUp(string moment, bool hurts)
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.7f);
        Assert.True(play.PlayUntil(() => Cart.animator!.IsIn(moment, 4), 30));
        play.Play(0.5f);
        var flame = Cart.leftFlame;
        Assert.Equal(hurts, flame.Get<Collider>()!.Enabled);
        HurtTo(0.3f);
        play.Play(1.2f);
        Assert.False(flame.Get<Collider>()!.Enabled || flame.Get<Renderer>()!.Enabled);
        Assert.True(play.PlayUntil(static () => Clock.cat.state != MouseLevelCat.State.Init, 15), play.Report);
    }

    [Fact]
    public void SpringsHaveLandedBeforeTheChargeWhichRunsThemOver()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var can = Clock.mouseCan;
        // Stops the level from choosing attacks, so the can stays Idle until the test starts its
        // dash.
        Clock.StopAllRoutines();
        Assert.True(play.PlayUntil(() => can.state == MouseLevelCanMouse.State.Idle, 5));
        can.StartDash();
        Assert.True(play.PlayUntil(() => can.animator!.IsIn("Dash_Loop", 1), 5));
        // By the time the can runs in its loop the springs must lie ready: still there, but no
        // longer in flight.
        Assert.All(can.springs, static spring => Assert.True(spring.SceneObject.Active && !spring.isLaunched));
        Assert.True(play.PlayUntil(() => can.state == MouseLevelCanMouse.State.Idle, 5));
        Assert.DoesNotContain(can.springs, static spring => spring.SceneObject.Active);
        // The dash ends at the other side, with the can mirrored to face back.
        Assert.Equal((-410, -1), (can.transform.Position.X, can.transform.LocalScale.X));
    }

    [Fact]
    public void SpringThrownFromTheMiddleStaysInTheCaseAndIsRunOver()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var can = Clock.mouseCan;
        Clock.StopAllRoutines();
        Assert.True(play.PlayUntil(() => can.state == MouseLevelCanMouse.State.Idle, 5));
        // Starts the dash from near the middle instead of its usual place, so the springs are
        // thrown from much further in.
        can.transform.SetPosition(x: 50);
        can.StartDash();
        Assert.True(play.PlayUntil(() => can.state == MouseLevelCanMouse.State.Idle, 8));
        Assert.DoesNotContain(can.springs, static spring => spring.SceneObject.Active);
    }

    [Theory]
    [InlineData(-90)]
    [InlineData(90)]
    public void RidingBesideANozzleIsNotSafe(float x)
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Normal, IsIdle = true });
        HurtTo(0.7f);
        Assert.True(play.PlayUntil(static () => Cart.state == MouseLevelBrokenCanMouse.State.Up, 30));
        play.Play(1);
        // Removes a platform that could catch the player on his way down to the cart.
        Clock.wallAnimator.GetInChildren<LevelPlatform>()!.SceneObject.Active = false;
        One.motor.OnTrampolineKnockUp(-200);
        // Both waits are needed: the player starts below 110, so without first seeing him above
        // 150 the second would be met at once. Only on the way down is he moved over the cart, to
        // land on it from above.
        Assert.True(play.PlayUntil(static () => One.bottom > MouseScene.Ground + 150, 1));
        Assert.True(play.PlayUntil(static () => One.bottom < MouseScene.Ground + 110, 2));
        One.transform.SetPosition(x: Cart.transform.Position.X + x);
        play.Play(0.2f);
        // Standing 50 above the ground shows that he rides on the cart rather than beside it.
        Assert.Equal(50, One.transform.Position.Y - MouseScene.Ground, 2f);
        Assert.True(play.PlayUntil(() => play.Hits.Keys.Any(static culprit => culprit.Contains("Flame")), 8), play.Report);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void BulletsArePinkFlyOutwardAndAreFollowedByTheFlame(float side)
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Normal, IsIdle = true });
        Clock.properties.CurrentState.brokenCanFlame.attackString[0] = "BF";
        // Turns the can round before it breaks, to show that the bullets go both ways whichever
        // side it faced.
        Clock.mouseCan.transform.SetScale(x: side);
        HurtTo(0.7f);
        Assert.True(play.PlayUntil(static () => Cart.animator!.IsIn("Fire", 2), 30));
        play.Play(0.5f);
        // Collection demands exactly two pink shots. Sorted by x, the first must be out on the
        // left and the second equally far out on the right.
        Assert.Collection(
            World.FindAll<BasicProjectile>().Where(static shot => shot.CanParry).OrderBy(static shot => shot.transform.Position.X),
            static left => Assert.InRange(left.transform.Position.X, -350, -220),
            static right => Assert.InRange(right.transform.Position.X, 220, 350));
        Assert.True(play.PlayUntil(static () => Cart.animator!.IsIn("Burn", 4), 3));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void RomanCandleFindsAPlayerWhoStandsStill()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // With the level's routines stopped, the candle is the only attack under way, and the idle
        // player doesn't dodge it.
        Clock.StopAllRoutines();
        Assert.True(play.PlayUntil(static () => Clock.mouseCan.state == MouseLevelCanMouse.State.Idle, 5));
        Clock.mouseCan.StartRomanCandle();
        Assert.True(play.PlayUntil(() => play.Hits.Keys.Any(static culprit => culprit.Contains("RomanCandle")), 10), play.Report);
    }

    [Fact]
    public void EasyCartShovesAPlayerAsideButNotIntoTheSaws()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Easy, IsIdle = true });
        HurtTo(0.45f);
        Assert.True(play.PlayUntil(static () => Cart.IsThere, 30));
        // With the flames disarmed, the player's way is decided by the cart's pushing alone.
        Cart.leftFlame.HurtsOnTouch = Cart.rightFlame.HurtsOnTouch = false;
        One.transform.SetPosition(x: -250);
        play.Play(20);
        // From -250 he must have been pushed a good way left, yet stopped at -545 at the furthest.
        Assert.InRange(One.transform.Position.X, -545, -430);
        Assert.DoesNotContain(play.Hits.Keys, static culprit => culprit.Contains("Saw") || culprit.Contains("BrokenCan"));
    }

    [Fact]
    public void GhostOutlivesItsLastPointCostsTheBossNothingAndRisesAgain()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Normal, IsIdle = true });
        HurtTo(0.3f);
        var ghost = Clock.cat.twoGhostMice[0];
        Assert.True(play.PlayUntil(() => ghost.state == MouseLevelGhostMouse.State.Attack, 60));
        var health = Clock.properties.CurrentHealth;
        // 34 points leave the ghost standing and one more puts it into Dying, so its limit of 35
        // is tested from both sides.
        Shoot(ghost, 34);
        Assert.True(ghost.IsAbout);
        Shoot(ghost, 1);
        Assert.Equal((MouseLevelGhostMouse.State.Dying, health), (ghost.state, Clock.properties.CurrentHealth));
        Assert.True(play.PlayUntil(() => ghost.state == MouseLevelGhostMouse.State.Attack, 40), play.Report);
    }

    /// <summary>
    /// Hands the damage straight to the target's receiver, so the amount is exact and no shot has
    /// to find its way there.
    /// </summary>
    private static void Shoot(Component target, float damage) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
}
