/*
 * Checks the phases and single attacks of the bird fight by forcing its course. Apart from the
 * table of phase marks, each test opens a Performance with Begin and disposes of it at the end.
 * HurtDownTo then pushes the boss past a phase mark, or a test sets up its own object, and
 * PlayUntil runs the game until a condition holds or the seconds run out. Its result tells which
 * of the two happened, so a wait doubles as an assertion.
 */
using System.Numerics;
using Bird = Game.FlyingBirdLevelBird;

namespace Game.Tests;

/// <summary>The fight with a player who only dodges, so that its phases change when the test says so.</summary>
public sealed class FlyingBirdLevelTests
{
    private static FlyingBirdLevel Fight => World.Find<FlyingBirdLevel>()!;

    private static Bird Magpie => Fight.bird;

    /// <summary>
    /// Marks are compared as one string of names and rounded percentages in timeline order, so a
    /// swapped, missing or additional phase fails as well as a shifted one.
    /// </summary>
    [Theory]
    [InlineData(Level.Mode.Easy, 2000, "Generic 85 Whistle 50 HouseDeath 25")]
    [InlineData(Level.Mode.Normal, 2400, "Generic 90 Whistle 75 HouseDeath 52 BirdRevival 29")]
    [InlineData(Level.Mode.Hard, 2800, "Whistle 75 HouseDeath 50 BirdRevival 31")]
    public void EachDifficultyHasItsPhases(Level.Mode mode, float health, string phases)
    {
        var timeline = LevelProperties.FlyingBird.GetMode(mode).CreateTimeline();
        Assert.Equal(health, timeline.health);
        Assert.Equal(phases, string.Join(' ', timeline.events.Select(static mark => $"{mark.name} {mark.percentage * 100:0}")));
    }

    [Theory]
    [InlineData("Intro")]
    [InlineData("Spit")]
    [InlineData("Lasers")]
    public void WhateverTheWhistleCutsOffTheQuillsFollow(string cutOff)
    {
        using var play = Begin();
        Assert.True(play.PlayUntil(() => Magpie.animator!.IsIn(cutOff), 30));
        // 0.7 lies just below the Whistle mark, which is 75 percent in both Normal and Hard. No
        // frame is played before the next assertion, so the blow itself has to change the state,
        // whatever animation it interrupts.
        HurtDownTo(0.7f);
        Assert.Equal(Bird.State.Whistle, Magpie.state);
        Assert.True(play.PlayUntil(() => Magpie.animator!.IsIn("Feathers"), 5));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void StampsComeHighAndLowInTurnAndTheLastOfEachStripIsPink()
    {
        using var play = Begin();
        // 0.85 is past Normal's Generic mark at 90 percent but still above the Whistle at 75, so
        // the stamps keep coming.
        HurtDownTo(0.85f);
        var (seen, strips) = (new HashSet<FlyingBirdLevelEnemy>(), "");
        play.PlayUntil(seconds: 20, happens: () =>
        {
            // Add returns false for a stamp already seen, so each one is written down once, in the
            // frame it is first found. Four high stamps with a pink last one give "^^^^P", four
            // low ones "vvvvP".
            foreach (var stamp in World.FindAll<FlyingBirdLevelEnemy>().Where(seen.Add))
                strips += (stamp.transform.Position.Y > 0 ? "^" : "v") + (stamp.CanParry ? "P" : "");
            return seen.Count == 8;
        });
        Assert.Equal("^^^^PvvvvP", strips);
    }

    [Fact]
    public void APauseDoesNotBringTheStretcherBeforeTheChickHasLeft()
    {
        using var play = Begin();
        // 0.5 is just below Normal's HouseDeath mark at 52 percent, and 0.25 further down is below
        // BirdRevival at 29.
        HurtDownTo(0.5f);
        Assert.True(play.PlayUntil(() => Fight.smallBird.state == FlyingBirdLevelSmallBird.State.Left, 10));
        Assert.Equal(5, World.FindAll<FlyingBirdLevelSmallBirdEgg>().Count);
        HurtDownTo(0.25f);
        PauseManager.Pause();
        // The condition never holds, so this simply runs one second while the game is paused. A
        // timer that ignored the pause would have moved the bird on from Dying.
        play.PlayUntil(static () => false, 1);
        PauseManager.Unpause();
        Assert.Equal(Bird.State.Dying, Magpie.state);
        Assert.True(play.PlayUntil(() => Magpie.state == Bird.State.Reviving, 5));
        Assert.Empty(World.FindAll<FlyingBirdLevelSmallBirdEgg>());
    }

    [Fact]
    public void WhileTheHeartIsOutTheStretcherStandsAndOnlyTheHeartCanBeHurt()
    {
        using var play = Begin();
        HurtDownTo(0.25f);
        Assert.True(play.PlayUntil(() => Magpie.state == Bird.State.Heart, 30));
        // A moment to settle before the position is noted, as it is later compared for exact
        // equality.
        play.PlayUntil(static () => false, 0.1f);
        var (x, health) = (Magpie.transform.Position.X, play.Health);
        Assert.True(play.PlayUntil(() => World.FindAll<FlyingBirdLevelHeartProjectile>().Count == 3, 2));
        Assert.Equal(x, Magpie.transform.Position.X);
        Assert.False(Magpie.TakesHits);

        // The blow goes to the heart's own receiver because the bird takes no hits now. 10,000
        // exceeds even Hard's total of 2800, so this one blow ends the fight.
        Magpie.heart.Get<DamageReceiver>()!
            .TakeDamage(new(10_000, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
        Assert.True(play.Health < health);
        Assert.True(Magpie.animator!.IsIn("Stretcher_Death"));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void ATurretTakesUpItsPostAndShoots()
    {
        using var play = Begin();
        var turret = Fight.CreateTurret(new Vector2(520, 250));
        // The turret's shot is recognised by its exact speed from the current phase's tuning.
        Assert.True(play.PlayUntil(seconds: 7, happens: () =>
            World.FindAll<BasicProjectile>().Any(shot => shot.Speed == Fight.properties.CurrentState.turrets.bulletSpeed)));
        Assert.Equal(520, turret.transform.Position.X);
        Assert.InRange(turret.transform.Position.Y, 200, 300);
    }

    [Fact]
    public void ATossedShotComesDownOnWhoFliesBelowAndAStreakOnlyPassesBy()
    {
        const string wax = FlyingBirdScene.Art + "wax.svg";
        using var play = Begin();
        var plane = World.Find<PlanePlayerController>()!;
        (plane.motor.Enabled, plane.transform.Position2D) = (false, new(-300, -200));
        var tossed = Cast.Shot(new FlyingBirdLevelEnemyProjectile(), wax, null, 24).Create(time: 0.3f, height: 150, new(-300, 100));
        var streak = new SceneObject("Streak") { new FlyingBirdLevelLaser(), new Puppet(wax) }.Get<FlyingBirdLevelLaser>()!
            .Create(default, speed: 1200);
        var highest = 0f;
        Assert.True(play.PlayUntil(seconds: 1.5f, happens: () =>
        {
            // A shot that is gone counts as 0, which cannot raise the maximum. Thrown from 100
            // with a height of 150, it should peak at 250.
            highest = MathF.Max(highest, tossed.IsAlive ? tossed.transform.Position.Y : 0);
            return play.Hits.Count > 0;
        }));
        Assert.Equal(250, highest, 1f);
        Assert.False(streak.IsAlive);
    }

    /// <summary>
    /// Returns only once the level has started, so that callers can deal damage at once. The caller
    /// owns the performance and must dispose of it.
    /// </summary>
    private static Performance Begin()
    {
        var play = new Performance(new(Scenes.scene_level_flying_bird) { Hints = static () => new FlyingBirdHintsForDodging() });
        play.PlayUntil(static () => Level.Current is { Started: true });
        return play;
    }

    /// <summary>
    /// Shares refer to total health, not to what is left: from a full 2400, a share of 0.7 deals
    /// 2400 - 1680 = 720. Shares must fall from call to call, or the damage turns negative.
    /// </summary>
    private static void HurtDownTo(float share) =>
        Fight.properties.DealDamage(Fight.properties.CurrentHealth - share * Fight.properties.TotalHealth);

    /// <summary>
    /// Holding fire and finding no target worthwhile keeps the player from pushing the boss over a
    /// mark before the test does.
    /// </summary>
    private sealed class FlyingBirdHintsForDodging() : Hints(Scenes.scene_level_flying_bird)
    {
        public override bool HoldsFire => true;

        public override int Worth(DamageReceiver target) => 0;
    }
}
