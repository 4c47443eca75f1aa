/*
 * Checks the bat fight phase by phase: bouncers and cores first, then the coffin with its mini
 * bats, then the wolf and the homing soul. HurtTo jumps to the health at which a phase begins, so
 * most tests need no fighting and leave the player idle. CoreHunter replaces the usual hints where
 * a core has to be parried by play.
 */
namespace Game.Tests;

public sealed class BatFightTests : LevelTests<BatHints>
{
    private static BatLevel Roof => (BatLevel)Level.Current!;

    [Fact]
    public void CoresStayOnTheRoofWhereverTheyAreBorn()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var strayed = play.PlayUntil(
            static () => World.FindAll<BatLevelPinkCore>().Any(static core => core.transform.Position is
                { X: < -640 or > 640 } or { Y: < -200 or > 360 }),
            60);
        Assert.False(strayed);
        // Without cores the check above would pass for nothing, so at least three must have
        // appeared.
        Assert.True(World.FindAll<BatLevelPinkCore>().Count >= 3);
    }

    [Fact]
    public void HardHasItsOwnTuningAndNoAttackCutsTheFirst()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Hard, IsIdle = true });
        Assert.Equal(100, Roof.properties.TotalHealth);
        Assert.True(play.PlayUntil(static () => World.Find<BatLevelBouncer>() is not null, 10));
        // Four seconds after the first bouncer there must still be just the one: a second attack
        // would have brought another.
        play.Play(4);
        Assert.Single(World.FindAll<BatLevelBouncer>());
    }

    [Fact]
    public void ParryTakesACoreAway()
    {
        using var play = Begin(Casting with { Hints = static () => new CoreHunter() });
        Assert.True(play.PlayUntil(static () => World.Find<BatLevelPinkCore>() is not null, 40));
        // This one core is kept, so others that appear later do not matter to the wait.
        var core = World.Find<BatLevelPinkCore>();
        Assert.True(play.PlayUntil(() => !core.IsAlive, 60), play.Report);
    }

    [Fact]
    public void CoffinWaitsForTheEdgeAndSinks()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.5f);
        Assert.True(play.PlayUntil(static () => World.Find<BatLevelMiniBat>() is not null, 20));
        // The first mini bat may appear only when the coffin has reached this place at the edge.
        Assert.Equal(new(-440, 60), Roof.bat.transform.Position2D);
        var first = World.Find<BatLevelMiniBat>()!;
        play.Play(1);
        Assert.True(first.transform.Position.X > -340, "The mini bats leave towards the middle");
    }

    [Fact]
    public void BlowThatSkipsTheCoffinBringsTheWolfAlone()
    {
        using var play = Begin(Casting with { IsIdle = true });
        play.Play(4);
        HurtTo(0.15f);
        Assert.False(play.PlayUntil(static () => World.Find<BatLevelMiniBat>() is not null, 15));
        Assert.Single(World.FindAll<BatLevelHomingSoul>());
        // The player wakes to finish the fight, which shows that the skipped phase leaves nothing
        // behind that blocks the end.
        play.Troupe.IsIdle = false;
        Finish(play);
    }

    [Theory]
    [InlineData(0.5f, "Cross")]
    [InlineData(0.15f, nameof(BasicProjectile))]
    public void FlatThrowsReachTheFarWall(float health, string thrown)
    {
        using var play = Begin(Casting with { IsIdle = true });
        Roof.bat.transform.SetPosition(x: -440);
        // The goblin's shots are made harmless, so that a hit at the far wall cannot be theirs.
        Roof.bat.goblinTemplate.projectile.HurtsOnTouch = false;
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.SetPosition(x: 600);
        HurtTo(health);
        Assert.True(play.PlayUntil(() => play.Hits.Keys.Any(by => by.Contains(thrown, StringComparison.Ordinal)), 60), play.Report);
    }

    [Fact]
    public void SoulGoesOnWhenItsPlayerHasLeft()
    {
        using var play = Begin(Casting with { Players = 2, IsIdle = true });
        HurtTo(0.15f);
        var soul = World.Find<BatLevelHomingSoul>()!;
        Assert.True(play.PlayUntil(() => soul.animator!.IsIn("Attack"), 20));
        // Two seconds let the attack pass, so that the next wait finds a new one and not the same
        // again.
        play.Play(2);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        for (var strike = 0; strike < 2; strike++)
        {
            Assert.True(play.PlayUntil(() => soul.animator!.IsIn("Attack"), 25));
            play.Play(2);
        }
    }

    /// <summary>
    /// Holds fire, so that the bat is not shot out of the phase with the cores, and goes for
    /// whichever core is found first.
    /// </summary>
    private sealed class CoreHunter() : Hints(Scenes.scene_level_bat)
    {
        public override bool HoldsFire => true;

        public override Errand? Now(AbstractPlayerController player) =>
            World.Find<BatLevelPinkCore>() is { } core ? Errand.Parry(core) : null;
    }
}
