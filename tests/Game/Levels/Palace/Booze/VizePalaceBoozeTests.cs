/*
 * Plays the booze room with idle players and checks its three bosses, their sprays and their
 * olives. Tests run the game until a state or object shows up, then read positions, counts and
 * health from the live scene. Damage goes straight into a boss or olive through Shoot, so its
 * amount is exact. The attack delay is static and shared by the bosses, which is how one death is
 * seen to affect the rest.
 */
namespace Game.Tests;

public sealed class VizePalaceBoozeTests : RoomTests<VizePalaceBoozeHints>
{
    private static VizePalaceBoozeLevel Bar => (VizePalaceBoozeLevel)Level.Current!;

    private static BasicDamageDealingObject? Spray =>
        World.FindAll<BasicDamageDealingObject>().FirstOrDefault(static thing => thing.animator?.StateName() is "Spray");

    [Fact]
    public void EachDeathHurriesTheOthersAndOnlyTheThirdWins()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.True(play.PlayUntil(static () => Spray is not null, 10));
        // The decanter dies at 216: after 215 the shared delay is still 0, and the next single
        // point kills it. With the tumbler's 216 two are dead, the delay stands at 0.6 and the
        // level's own health still reads 500.
        Shoot(Bar.decanter, 215);
        Assert.Equal(0, VizePalaceBoozeLevelBossBase.ATTACK_DELAY);
        Shoot(Bar.decanter, 1);
        Shoot(Bar.tumbler, 216);
        Assert.Equal((0.6f, 500f), (VizePalaceBoozeLevelBossBase.ATTACK_DELAY, Bar.properties.CurrentHealth));

        play.Play(2);
        Assert.Null(Spray);
        Assert.All(Bar.tumbler.GetAllInChildren<Collider>(), static collider => Assert.False(collider.Enabled));
        // The one exploder left in the scene must sit on the martini, the boss still alive.
        Assert.Same(Bar.martini.SceneObject, Assert.Single(World.FindAll<LevelBossDeathExploder>()).SceneObject);
        Shoot(Bar.martini, 216);
        Assert.True(play.PlayUntil(static () => Level.Won, 1));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void SprayMeantForAPlayerWhoHasLeftFallsOnTheOther()
    {
        using var play = Begin(Casting with { IsIdle = true, Players = 2 });
        Assert.True(play.PlayUntil(static () => Bar.decanter.animator!.IsIn("Attack"), 10));
        play.Play(0.2f);
        // The player leaves 0.2 seconds into the attack, and the spray must then appear within 10
        // of the remaining player's centre.
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Assert.True(play.PlayUntil(static () => Spray is not null, 2));
        Assert.Equal(PlayerManager.GetPlayer(PlayerId.PlayerOne)!.center.X, Spray!.transform.Position.X, 10f);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void WhoIsDeadIsLeftAlone()
    {
        using var play = Begin(Casting with { IsIdle = true, Players = 2 });
        var (one, two) = (PlayerManager.GetPlayer(PlayerId.PlayerOne)!, PlayerManager.GetPlayer(PlayerId.PlayerTwo)!);
        Heckler.Kill(play, PlayerId.PlayerOne);
        (one.transform.Position, two.transform.Position) = (new(-500, Bar.Ground, 0), new(0, Bar.Ground, 0));
        // The players stand 500 apart, so a tolerance of 10 tells them apart. Two sprays are
        // checked, which catches an aim that alternates between players. Waiting for the first to
        // vanish keeps it from being counted twice.
        for (var spray = 0; spray < 2; spray++)
        {
            Assert.True(play.PlayUntil(static () => Spray is not null, 20));
            Assert.Equal(two.center.X, Spray!.transform.Position.X, 10f);
            Assert.True(play.PlayUntil(static () => Spray is null, 10));
        }
        Assert.True(play.PlayUntil(static () => World.Find<VizePalaceBoozeLevelOlive>() is not null, 20));
        var olive = World.Find<VizePalaceBoozeLevelOlive>()!;
        // Shots already in flight are remembered so that Single sees just the one this call fires.
        var before = World.FindAll<BasicProjectile>();
        olive.Shoot();
        var angle = World.FindAll<BasicProjectile>().Except(before).Single().transform.Angle;
        // The added turn brings a negative angle into 0 to 360, so that -90 compares as 270.
        Assert.Equal((olive.transform.Position2D.AngleTo(two.center.AsVector2()) + 360) % 360, angle, 1f);
    }

    [Theory]
    [InlineData(Level.Mode.Normal, 2)]
    [InlineData(Level.Mode.Hard, 3)]
    public void OnlySoManyOlivesFlyAndOneShotDownComesAgain(Level.Mode mode, int count)
    {
        using var play = Begin(Casting with { IsIdle = true, Mode = mode });
        play.Play(22);
        Assert.Equal(count, World.FindAll<VizePalaceBoozeLevelOlive>().Count);
        var olive = World.Find<VizePalaceBoozeLevelOlive>()!;
        // The same olive object is switched off when shot and on again within 6 seconds, so the
        // test holds on to it instead of looking for a new one.
        Shoot(olive, 9);
        Assert.True(play.PlayUntil(() => !olive.SceneObject.Active, 1));
        Assert.True(play.PlayUntil(() => olive.SceneObject.Active, 6));
        Assert.True(play.PlayUntil(() => olive.animator!.IsIn("Attack"), 16));
        Assert.True(play.PlayUntil(static () => World.FindAll<BasicProjectile>().Any(static shot => shot.CanParry), 30));
    }

    [Fact]
    public void TheJetReachesTheWallAndPassesOverWhoeverDucks()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.True(play.PlayUntil(static () => Bar.tumbler.spray.IsIn("Attack_Spray"), 12));
        play.Play(0.3f);
        var jet = Bar.tumbler.spray.Get<Collider>()!.Bounds;
        // The underside must lie 50 to 100 above the ground: high enough for a ducking player, too
        // low for the jet to miss one who stands.
        Assert.InRange(jet.MinY - Bar.Ground, 50, 100);
        Assert.True(jet.MinX < Bar.Left);
    }

    /// <summary>
    /// Bypasses aiming and projectiles by calling the target's own receiver, which must exist or
    /// the call throws.
    /// </summary>
    private static void Shoot(Component target, float damage) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
}
