/*
 * Checks the stage play act by act and attack by attack. Tests begin an idle performance, move the
 * fight on with HurtTo or drop in a single attack copied from a template, and then let time run
 * until the expected change. Theatre, One, Act and Set read the current level on each use, so Act
 * gives the tuning of whichever act is running at that moment. Shoot and StandOnCupid replace
 * aimed fire and real jumping, which keeps the timing of each test its own.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class ZavirStagePlayFightTests : LevelTests<ZavirStagePlayHints>
{
    private static ZavirStagePlayLevel Theatre => (ZavirStagePlayLevel)Level.Current!;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    private static LevelProperties.ZavirStagePlay.State Act => Theatre.properties.CurrentState;

    /// <summary>
    /// Also asserts that exactly one background is active, so reading it while none or two are
    /// showing fails the test.
    /// </summary>
    private static string Set => Assert.Single(Theatre.backgroundHandler.backgrounds, static set => set.Active).Name;

    [Fact]
    public void WithBothCupidsDownThePlayTakesItsOtherCourse()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var (stage, ghost) = (Theatre.backgroundHandler, Theatre.angel.husband);
        // Puts the second cupid at its lowest point from the start, so the player has only the
        // first one to ride down.
        stage.cupids[1].cupidTransform.SetPosition(y: Act.general.cupidDropMaxY);
        StandOnCupid(play);
        // The flag may not be set in the first 2.5 seconds. The chandelier comes down after that,
        // and the later act then shows the nunnery.
        Assert.False(play.PlayUntil(static () => ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE, 2.5f));
        Assert.True(play.PlayUntil(() => stage.chandelier.Position.Y < -150, 5), play.Report);
        Assert.True(play.PlayUntil(static () => World.Find<ZavirStagePlayLevelWindowProjectile>() is not null, 20), play.Report);
        Assert.Equal("nunnery", Set);
        Assert.Single(World.FindAll<ZavirStagePlayLevelWindow>(), static window => window.animator!.IsIn("Window_Nun"));

        HurtTo(0.4f);
        Assert.True(play.PlayUntil(() => ghost.animator!.IsIn("Puppet_Attack_Start"), 20), play.Report);
        // Compared after the ghost has taken 100 points, to show that they kill the ghost without
        // reaching the boss. Its object stays until the next act begins.
        var health = Theatre.properties.CurrentHealth;
        Shoot(ghost, 100);
        Assert.True(play.PlayUntil(() => ghost.animator!.IsIn("Dead"), 0.2f));
        Assert.Equal(health, Theatre.properties.CurrentHealth);
        HurtTo(0.1f);
        Assert.True(play.PlayUntil(() => !ghost.IsAlive, 4));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void WhoeverOnlyStandsOnACupidSlidesOffAndItRisesAgain()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var swing = Theatre.backgroundHandler.cupids[0].cupidTransform;
        var top = swing.Position.Y;
        // Thirty units off the middle is enough to slide off. The swing must by then have sunk at
        // least 40, yet still be at least 40 short of its lowest point.
        StandOnCupid(play, 30);
        Assert.True(play.PlayUntil(() => One.transform.Parent != swing, 2.5f));
        Assert.InRange(swing.Position.Y, Act.general.cupidDropMaxY + 40, top - 40);
        Assert.True(play.PlayUntil(() => swing.Position.Y == top, 3));
    }

    [Theory]
    [InlineData(0.7f, "house")]
    [InlineData(0.4f, "purgatory")]
    [InlineData(0.1f, "finale")]
    public void AnyActCanFollowTheFirstAndDropsWhoeverIsOnACupid(float health, string set)
    {
        using var play = Begin(Casting with { IsIdle = true });
        StandOnCupid(play);
        HurtTo(health);
        // Long enough for the change of set to finish. Zavir is left only in the house, and the
        // player must be back on the ground afterwards.
        play.Play(16);
        Assert.Equal(set, Set);
        Assert.Equal(set == "house", Theatre.zavir.IsAlive);
        Assert.True(One.SceneObject.ActiveInHierarchy);
        Assert.True(play.PlayUntil(static () => One.transform.Position.Y < Theatre.Ground + 1, 3));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void SheCannotBeHurtBetweenTheActsAndABabyShotDownThrowsNothing()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.7f);
        // The first ten points fall just as the acts change and must be lost. The ten at the end
        // count, so the total falls by 10 and not by 20.
        var health = Theatre.properties.CurrentHealth;
        Shoot(Theatre.zavir, 10);
        Assert.True(play.PlayUntil(static () => Baby() is not null, 20), play.Report);
        Shoot(Baby()!, 20);
        Assert.False(play.PlayUntil(static () => World.Find<ZavirStagePlayLevelWindowProjectile>() is not null, 2));
        Shoot(Theatre.zavir, 10);
        Assert.Equal(health - 10, Theatre.properties.CurrentHealth);

        // A window counts as a baby only while its collider is on, that is, while it can be shot.
        static ZavirStagePlayLevelWindow? Baby() =>
            World.FindAll<ZavirStagePlayLevelWindow>().Find(static window => window.Get<Collider>()!.Enabled);
    }

    [Fact]
    public void ParasolsShadowMarksWhereItWillLand()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var parasol = Theatre.angel.umbrellaTemplate.CopyAt(new(140, 300));
        parasol.Init(Act.umbrella);
        play.Play(1);
        // The shadow is a separate object, found by the parasol's name with a suffix, so renaming
        // either breaks this lookup.
        var shadow = World.FindByName(parasol.Name + "_Shadow")?.Get<SpriteRenderer>();
        Assert.True(shadow is { Enabled: true });
        Assert.InRange(Vector2.Distance(new(140, Theatre.Ground), shadow.Transform.Position2D), 0, 1);
        Assert.True(play.PlayUntil(() => !shadow.IsAlive, 2));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(2)]
    public void ParasolFallingOrSpinningLeavesTheWinnerAlone(float secondsBefore)
    {
        using var play = Begin(Casting with { IsIdle = true });
        var parasol = Theatre.angel.umbrellaTemplate.CopyAt(new(140, 0));
        parasol.Init(Act.umbrella);
        parasol.Homing.TrackingPlayer = One;
        play.Play(secondsBefore);
        // Wins the fight with the parasol in the air or already spinning, depending on the seconds
        // played. It must vanish by itself within five.
        HurtTo(0);
        Assert.True(play.PlayUntil(() => !parasol.IsAlive, 5));
    }

    [Fact]
    public void WaveTakesAMeteorButLeavesItsStar()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // Places count from the left edge, so 800 and 1100 become -160 less than 320 and 460 in
        // the level's x. Only the second is shot open.
        var (closed, opened) = (Meteor(800), Meteor(1100));
        Shoot(opened, 35);
        play.Play(2);
        Assert.InRange(opened.star.transform.Position.Y, 160, 170);
        Theatre.angel.wave.StartWave(Act.tidal);
        play.Play(5);
        // The wave removes the closed meteor, while the opened one stays in Hook until its star is
        // parried.
        Assert.False(closed.IsAlive);
        Assert.Equal(ZavirStagePlayLevelMeteor.State.Hook, opened.state);
        opened.star.OnParryPostPause(One);
        Assert.True(play.PlayUntil(() => !opened.IsAlive, 2));

        static ZavirStagePlayLevelMeteor Meteor(float place)
        {
            var meteor = Theatre.angel.meteorTemplate.CopyAt(new(place - 640, 360));
            meteor.Init(place, Act.meteor);
            return meteor;
        }
    }

    /// <summary>
    /// Straight sideways and straight up are the two directions that never meet the ground, so only
    /// a limit on time or distance can remove the fan.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    public void FanThatNeverLandsIsTakenOff(float x, float y)
    {
        using var play = Begin(Casting with { IsIdle = true });
        var fan = Theatre.zavir.projectileTemplate.CopyAt(new(0, 100));
        fan.Init(new Vector2(x, y), Act.projectile);
        Assert.True(play.PlayUntil(() => !fan.IsAlive, 1.5f));
    }

    [Theory]
    [InlineData(Level.Mode.Normal, 3)]
    [InlineData(Level.Mode.Hard, 7)]
    public void ShurikenBombSplitsAsOftenAsItsTuningSays(Level.Mode mode, int pieces)
    {
        using var play = Begin(Casting with { Mode = mode, IsIdle = true });
        var seen = new HashSet<ZavirStagePlayLevelShurikenBomb>();
        Theatre.zavir.shurikenTemplate.CopyAt(new(0, 200)).InitShuriken(Act.shuriken, 0);
        Assert.True(play.PlayUntil(AllHaveBurst, 5));
        Assert.Equal(pieces, seen.Count);

        bool AllHaveBurst()
        {
            // Pieces are gathered as they appear, because burst ones leave the scene. The bomb
            // launched here is in the set from the first call, so it is part of the count and the
            // check never passes on an empty set.
            seen.UnionWith(World.FindAll<ZavirStagePlayLevelShurikenBomb>());
            return seen.All(static piece => !piece.IsAlive);
        }
    }

    /// <summary>
    /// The flag is static and outlives the level, so one left set would carry over into the next
    /// performance.
    /// </summary>
    protected override void AfterVictory(Performance play) => Assert.False(ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE);

    private static void StandOnCupid(Performance play, float offset = 0)
    {
        var swing = Theatre.backgroundHandler.cupids[0].cupidTransform;
        One.motor.OnTrampolineKnockUp(-1);
        play.Play(0.05f);
        // Puts the player above the swing to drop onto it. Becoming the swing's child is what
        // counts as standing on it, and leaving is recognised the same way.
        One.transform.Position2D = new(swing.Position.X + offset, 50);
        Assert.True(play.PlayUntil(() => One.transform.Parent == swing, 2), play.Report);
    }

    private static void Shoot(Component target, float damage) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
}
