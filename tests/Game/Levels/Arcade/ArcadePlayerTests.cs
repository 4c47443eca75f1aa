/*
 * Tests how the player of the arcade level jumps, dashes, shoots and uses charms.
 * RetroArcadeWaveTests.Empty sets up the level and has to come first, because Hero and Hands look
 * up the live player; the play is disposed at the end of each test. Buttons go straight to the
 * player's input, and Run advances the world by hand. A button that is pressed stays down until it
 * is released, while Tap is for a single press.
 */
namespace Game.Tests;

public sealed class ArcadePlayerTests
{
    private static ArcadePlayerController Hero => (ArcadePlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    private static InputPlayer Hands => Hero.input.actions;

    [Fact]
    public void JumpsLowerAndWalksOnWithDownAndAimHeld()
    {
        using var play = RetroArcadeWaveTests.Empty();
        var top = 0f;
        Hands.Press(BrimbleButton.Jump);
        // The highest point is gathered frame by frame, since the jump is over by the end of the
        // second.
        Run(1, () => top = MathF.Max(top, Hero.transform.Position.Y - Level.Current!.Ground));
        Assert.Equal(159, top, 2f);

        Hands.Press(BrimbleButton.Lock);
        Hands.SetAxis(nameof(BrimbleButton.MoveVertical), -1);
        Hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), 1);
        Run(0.5f);
        // Half a second at 367.5 a second. Holding Lock and Down must neither stop the walk nor,
        // as the collider's size shows, make him duck.
        Assert.Equal(367.5f / 2, Hero.transform.Position.X, 7f);
        Assert.Equal(new Vector2(33, 70), Hero.collider.Size);
    }

    [Fact]
    public void ADashPressedJustBeforeLandingFromAnotherIsKept()
    {
        using var play = RetroArcadeWaveTests.Empty();
        Hands.Press(BrimbleButton.Jump);
        Run(0.25f);
        Hands.Tap(BrimbleButton.Dash);
        Run(0.1f);
        // Waits for the fall to within 30 of the ground, and gives up after 120 frames.
        for (var frame = 0; frame < 120 && Hero.transform.Position.Y > Level.Current!.Ground + 30; frame++)
            World.Advance();
        // Makes sure that the second dash is pressed in the air and after the first has ended, or
        // the test would prove nothing.
        Assert.False(Hero.motor.Grounded || Hero.motor.Dashing);

        Hands.Tap(BrimbleButton.Dash);
        // Long enough to land, whereupon the remembered press must turn into a dash.
        Run(0.2f);
        Assert.True(Hero.motor.Dashing);
    }

    [Fact]
    public void OnePeaForAPressAndNoneWhileItFlies()
    {
        using var play = RetroArcadeWaveTests.Empty();
        var peas = new HashSet<ArcadeWeaponBullet>();
        Hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), -1);
        // The total after each press: the second is held for a whole second but adds nothing while
        // the first pea flies, and the third fires again.
        foreach (var (seconds, count) in new[] { (0.1f, 1), (1f, 1), (1f, 2) })
        {
            Hands.Press(BrimbleButton.Shoot);
            // The set keeps each pea once, however many frames it is seen in, and also those that
            // are gone by the end.
            Run(seconds, () => peas.UnionWith(World.FindAll<ArcadeWeaponBullet>().Where(static pea => pea.Aim == 90)));
            Hands.Release(BrimbleButton.Shoot);
            Run(0.05f);
            Assert.Equal(count, peas.Count);
        }
    }

    [Fact]
    public void AMissPaysOutTheHitsBeforeIt()
    {
        using var play = RetroArcadeWaveTests.Empty(Level.Mode.Easy);
        var ship = ((RetroArcadeLevel)Level.Current!).paddleShip;
        ship.StartPaddleShip();
        Run(1.5f);
        // At 60 the ship is hit, at 200 it is missed. Three hits give one point each, and the miss
        // then pays two more for each, nine in all.
        foreach (var x in new[] { 60, 60, 60, 200 })
        {
            ship.transform.SetPosition(x: x);
            Hands.Tap(BrimbleButton.Shoot);
            Run(0.55f);
        }
        Assert.Equal(3 * 1 + 3 * 2, RetroArcadeLevel.TOTAL_POINTS);
    }

    /// <summary>
    /// One card is used up by the shot. With five the meter still stands at 50 afterwards.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 50)]
    public void AnExShotIsPaidAndFiresNothingAndAFullMeterStaysFull(int cards, float left)
    {
        using var play = RetroArcadeWaveTests.Empty();
        for (var i = 0; i < cards; i++)
            Hero.stats.AddEx();
        Hands.Tap(BrimbleButton.Super);
        // Looked at in every frame, as a projectile could be gone again by the end.
        Run(0.7f, static () => Assert.Null(World.Find<AbstractProjectile>()));
        Assert.Equal((left, false), (Hero.stats.SuperMeter, Hero.motor.IsUsingSuperOrEx));
        Assert.Empty(play.Complaints);
    }

    [Theory]
    [InlineData(Charm.charm_smoke_dash, false)]
    [InlineData(Charm.charm_parry_plus, true)]
    public void CharmsNeitherHideNorParry(Charm charm, bool canBeTouched)
    {
        using var play = RetroArcadeWaveTests.Empty(charm: charm);
        Hands.Tap(BrimbleButton.Dash);
        Run(0.15f);
        // In mid-dash the smoke charm takes away the collider but not the picture; the other charm
        // leaves both.
        Assert.Equal((canBeTouched, true), (Hero.collider.Enabled, Hero.animationController.brimble.Get<Renderer>()!.Enabled));
        Run(0.3f, static () => Assert.False(Hero.motor.Parrying));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void ShootsOnAfterTheWin()
    {
        using var play = RetroArcadeWaveTests.Empty();
        Level.Current!.Tuning!.WinInstantly();
        // Waits for the state that the win puts the player in, for at most ten seconds.
        Assert.True(play.PlayUntil(static () => Hero.damageReceiver.state == PlayerDamageReceiver.State.Other, 10));
        Hands.Press(BrimbleButton.Shoot);
        Run(0.1f);
        Assert.NotNull(World.Find<ArcadeWeaponBullet>());
    }

    [Fact]
    public void TheFigureMirrorsItsPlayerAndGoesWithHimForGood()
    {
        using var play = RetroArcadeWaveTests.Empty(players: 2);
        var level = (RetroArcadeLevel)Level.Current!;
        Hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), 1);
        Hands.Tap(BrimbleButton.Jump);
        Run(0.1f);
        Assert.Equal(("B", "Forth"), (level.bigBrimble.animator!.StateName(1), level.bigBrimble.animator.StateName(2)));

        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Run(0.1f);
        Assert.False(level.bigTolvar.SceneObject.Active);

        // The first press only asks whether to join.
        for (var press = 0; press < 2; press++)
        {
            Input.Keyboard.Tap(KeyCode.Slash);
            Run(0.5f);
        }
        Assert.Equal((true, false), (PlayerManager.GetPlayer(PlayerId.PlayerTwo).IsAlive, level.bigTolvar.SceneObject.Active));
    }

    /// <summary>Without the troupe, who would let go of the buttons.</summary>
    private static void Run(float seconds, Action? eachFrame = null)
    {
        // Part of a frame counts as a whole one, and eachFrame sees the world after the step.
        for (var frame = 0; frame < seconds * Clock.FramesPerSecond; frame++)
        {
            World.Advance();
            eachFrame?.Invoke();
        }
    }
}
