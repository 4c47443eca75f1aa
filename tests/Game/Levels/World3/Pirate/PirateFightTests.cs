/*
 * Checks single attacks of the pirate level in isolation. A test begins a performance, usually
 * through Calm so that the level starts nothing by itself, then copies an attack from the level's
 * templates, hurts it directly and lets game time run with Play or PlayUntil. Pier and One look up
 * the current level and player on each use, so they mean something only once a performance has
 * begun. Assertions on PlayUntil cut both ways: true means the event came in time, false that the
 * whole span passed without it.
 */
namespace Game.Tests;

public sealed class PirateFightTests : LevelTests<PirateHints>
{
    private static PirateLevel Pier => (PirateLevel)Level.Current!;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Fact]
    public void OnEasyTheCaptainWaitsUntilHeHasSomethingToDo()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Easy, IsIdle = true });
        HurtTo(0.9f);
        // At 0.9 of the health the gun must stay unused for six seconds while the cannon already
        // appears. Only the drop to 0.8 brings the gun, and then within a second.
        Assert.False(play.PlayUntil(() => Pier.pirate.animator!.IsIn("Gun_Start"), 6));
        Assert.True(play.PlayUntil(() => Pier.boat.animator!.IsIn("Cannon"), 3));
        HurtTo(0.8f);
        Assert.True(play.PlayUntil(() => Pier.pirate.animator!.IsIn("Gun_Start"), 1));
    }

    [Fact]
    public void ShipThrowsOffTheCaptainAndTakesTheHits()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.2f);
        // Taken after HurtTo, so that the two single hits can be told apart: the one on the
        // captain must leave this number alone, the one on the ship must lower it by exactly 1.
        var health = Pier.properties.CurrentHealth;
        Hit(Pier.pirate);
        Assert.Equal(health, Pier.properties.CurrentHealth);
        Assert.False(Pier.boat.Get<Collider>()!.Enabled);
        // The ship's collider is off until the captain is gone, so this wait has to come before
        // the ship is hit.
        Assert.True(play.PlayUntil(() => !Pier.pirate.IsAlive, 20));
        Assert.True(Pier.boat.Get<Collider>()!.Enabled);
        Hit(Pier.boat);
        Assert.Equal(health - 1, Pier.properties.CurrentHealth);
        Assert.True(play.PlayUntil(() => !Pier.deadPirate.IsAlive, 4));
    }

    [Fact]
    public void FourthFishIsOpenOnlyBehindUntilOneIsShot()
    {
        using var play = Calm();
        var (first, second) = (Fish(), Fish());
        Assert.True(play.PlayUntil(() => first.state == PirateLevelDogFish.State.Slide, 1));
        // Ten points on the normal box do nothing, and three on the secret box are not enough. The
        // next single point makes four and kills, which leaves a body that can be parried.
        Hit(first.normalHitBox, 10);
        Hit(first.secretHitBox, 3);
        Assert.False(first.dead);
        Hit(first.secretHitBox);
        Assert.True(first.dead && first.CanParry && first.Get<Collider>()!.Enabled);
        play.Play(0.1f);
        // The same box that shrugged off ten points now yields to four, because the first fish has
        // been shot in the meantime. This one leaves nothing to parry.
        Hit(second.normalHitBox, 4);
        Assert.True(second.dead && !second.CanParry);
        Assert.True(play.PlayUntil(() => !first.IsAlive && !second.IsAlive, 2));

        static PirateLevelDogFish Fish()
        {
            var fish = Pier.templates.dogFish.CopyAt(new(0, -210));
            fish.Init(Pier.properties, isSecret: true);
            return fish;
        }
    }

    [Fact]
    public void SquidBlotsThePictureWithoutHurtingAndItClearsAgain()
    {
        using var play = Calm();
        var squid = Pier.templates.squid.CopyAt(PirateLevelSquid.START_POS);
        squid.LevelInit(Pier.properties);
        One.transform.SetPosition(x: squid.transform.Position.X);
        // Both blobs start at the player's own x, so they meet the player without any steering.
        // The overlay must then stand at 0.8, and later return to exactly 0.
        for (var i = 0; i < 2; i++)
            squid.inkBlob.CopyAt(new(One.center.X, 0)).Init(new(default, 1000));
        play.Play(1.1f);
        Assert.Equal(0.8f, Pier.inkOverlay.alpha, 0.01f);
        Assert.True(play.PlayUntil(() => !squid.IsAlive, 8));
        Assert.True(play.PlayUntil(() => Pier.inkOverlay.alpha == 0, 12));
        Assert.Empty(play.Hits);
    }

    [Theory]
    [InlineData(-600, true)]
    [InlineData(120, false)]
    public void LongestSharkLeavesThePiersEndFree(float x, bool isBitten)
    {
        using var play = Calm(Level.Mode.Hard);
        One.transform.SetPosition(x: x);
        var tuning = Pier.properties.CurrentState.shark;
        var shark = Pier.templates.shark.CopyAt(new(tuning.x, Pier.Ground));
        shark.LevelInitWithGroup(tuning);
        // Nothing may bite during the fin, the delay and the first 0.7 seconds of the attack. A
        // hit at this point leaves the state at Attack, whereas the same hit during Exit turns it
        // into Exit_Shot.
        Assert.False(play.PlayUntil(() => play.Hits.Count > 0, tuning.finTime + tuning.attackDelay + 0.7f));
        Hit(shark);
        Assert.Equal(PirateLevelShark.State.Attack, shark.state);
        Assert.True(play.PlayUntil(() => shark.state == PirateLevelShark.State.Exit, 2));
        Hit(shark);
        Assert.Equal(PirateLevelShark.State.Exit_Shot, shark.state);
        Assert.True(play.PlayUntil(() => !shark.IsAlive, 4));
        // Judged only after the shark has gone, so a bite at any moment of its visit counts:
        // expected at -600, not at 120.
        Assert.Equal(isBitten, play.Hits.Count > 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void BeamReachesThePiersFarEndAndSparesWhoeverDucks(bool ducks)
    {
        // Calm would leave the player without hints, and ducking comes from Waiting here, so the
        // level's routines and the keg are stopped by hand instead.
        using var play = Begin(Casting with { Hints = () => new Waiting(ducks) });
        Pier.StopAllRoutines();
        Pier.barrel.SceneObject.Active = false;
        play.Play(1.5f);
        One.transform.SetPosition(x: -610);
        Pier.boat.LaunchPirate();
        Pier.boat.beamTemplate.CopyAt(Pier.boat.beamRoot.Position2D);
        // A standing player must be hit within the second, and a ducking one must get through all
        // of it, so the expected result is the opposite of ducks.
        Assert.Equal(!ducks, play.PlayUntil(() => play.Hits.Count > 0, 1));
    }

    [Fact]
    public void WhoeverDucksUnderTheBeamCanDashAwayFromTheKeg()
    {
        using var play = Calm(Level.Mode.Hard);
        play.Play(1.5f);
        var hands = One.input.actions;
        // The axis is never set back, so the player is still holding down when the keg falls and
        // when the dash is tapped.
        hands.SetAxis(nameof(BrimbleButton.MoveVertical), -1);
        play.Play(0.2f);
        Pier.boat.LaunchPirate();
        Pier.boat.beamTemplate.CopyAt(Pier.boat.beamRoot.Position2D);
        // The keg is moved over the player while still inactive and only then switched on.
        // Reaching Up afterwards shows that it has come down and gone up again, so the empty hit
        // list covers the whole drop.
        Pier.barrel.transform.SetPosition(x: One.center.X);
        Pier.barrel.SceneObject.Active = true;
        play.Play(0.4f);
        hands.Tap(BrimbleButton.Dash);
        Assert.True(play.PlayUntil(() => Pier.barrel.state == PirateLevelBarrel.State.Up, 2));
        Assert.Empty(play.Hits);
    }

    /// <summary>No spot is spared by the loops, so a running jump must do wherever it meets them.</summary>
    [Theory]
    [InlineData(Level.Mode.Normal)]
    [InlineData(Level.Mode.Hard)]
    public void ARunningJumpClearsTheLoopingShotWithoutFineTiming(Level.Mode mode)
    {
        using var play = Calm(mode);
        play.Play(1.5f);
        Pier.boat.LaunchPirate();
        var (hands, muzzle) = (One.input.actions, Pier.boat.projectileRoot.Position2D);
        var speed = Pier.properties.CurrentState.boat.bulletSpeed;
        foreach (var x in (int[])[-500, -430, -360, -290])
        {
            // A take-off every tenth of a second, for as long as the shot comes nearer.
            var tries = string.Concat(Enumerable.Range(0, 15).Select(i => Clears(x, (muzzle.X - x) / speed - i * 0.1f) ? 'o' : 'x'));
            Assert.Contains("ooooo", tries);
        }

        bool Clears(float x, float takeOff)
        {
            // Hits add up over the whole performance, so a try is judged by whether the sum has
            // grown since its start.
            var hits = play.Hits.Values.Sum();
            One.transform.SetPosition(x: x);
            Pier.boat.Shoot();
            play.Play(takeOff);
            hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), 1);
            hands.Press(BrimbleButton.Jump);
            play.Play(0.7f);
            hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), 0);
            hands.Release(BrimbleButton.Jump);
            // The next try must not begin while the old shot is flying or the player is still
            // invulnerable from a hit, or a bad take-off would pass as a clear one.
            Assert.True(play.PlayUntil(() => World.Find<PirateLevelBoatProjectile>() is null && One.CanTakeDamage, 6));
            return play.Hits.Values.Sum() == hits;
        }
    }

    /// <summary>
    /// Goes straight to the target's damage receiver, so no shot has to be aimed and the amount is
    /// exact.
    /// </summary>
    private static void Hit(Component target, float damage = 1) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));

    /// <summary>Nobody attacks but whom the test calls.</summary>
    private Performance Calm(Level.Mode mode = Level.Mode.Normal)
    {
        // The performance has to begin first, because Pier is the level that it loads.
        var play = Begin(HandsOff.In(Scenes.scene_level_pirate) with { Mode = mode });
        Pier.StopAllRoutines();
        Pier.barrel.SceneObject.Active = false;
        return play;
    }

    private sealed class Waiting(bool ducks) : Hints(Scenes.scene_level_pirate)
    {
        public override bool HoldsFire => true;

        public override bool Hurts(Collider collider) => false;

        public override Errand? Now(AbstractPlayerController player)
        {
            // The condition never comes true, so the errand holds for the whole test. Its x is the
            // same -610 at which the beam test puts the player.
            var stay = Errand.Stand(-610, -240).Until(static () => false);
            return ducks ? stay.Ducking() : stay;
        }
    }
}
