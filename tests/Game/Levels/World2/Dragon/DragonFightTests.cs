using LeftState = Game.DragonLevelLeftSideDragon.State;

namespace Game.Tests;

public sealed class DragonFightTests : LevelTests<DragonHints>
{
    private static DragonLevel Fight => World.Find<DragonLevel>()!;

    [Fact]
    public void ABlowThatSkipsTheProcessionStillBringsTheThreeHeadsAndTheyGoOnAfterTheTorch()
    {
        using var play = Begin(Casting with { Hints = () => new Pacifist() });
        play.Play(1);
        Fight.properties.DealDamage(Fight.properties.TotalHealth * 0.7f);
        var kite = Fight.leftSideDragon;
        Assert.True(play.PlayUntil(() => kite.state == LeftState.ThreeHeads, 25));
        Assert.False(Fight.dragon.IsAlive);
        for (var burst = 0; burst < 2; burst++)
        {
            Assert.True(play.PlayUntil(() => kite.middleHead.IsIn("Fuse"), 20));
            Assert.True(play.PlayUntil(() => kite.middleHead.IsIn("Burn"), 2.5f));
        }
        var before = World.FindAll<DragonLevelPotion>();
        Assert.True(play.PlayUntil(() => World.FindAll<DragonLevelPotion>().Except(before).Any(), 6));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void LightningNeverFlashesTwiceInASecond()
    {
        using var play = Begin(Casting with { IsIdle = true });
        play.Play(1);
        Fight.properties.DealDamage(Fight.properties.TotalHealth * 0.7f);
        Assert.True(play.PlayUntil(static () => Fight.leftSideDragon.state == LeftState.ThreeHeads, 25));
        for (var strike = 0; strike < 12; strike++)
        {
            Assert.True(play.PlayUntil(IsSilhouette, 40));
            Assert.True(play.PlayUntil(static () => !IsSilhouette(), 0.25f));
            Assert.False(play.PlayUntil(IsSilhouette, 0.9f));
            Assert.Equal(0, Fight.lightningFlash.Get<Renderer>()!.Color.A);
        }

        static bool IsSilhouette() => Fight.darkSpire.Color.R < 0.5f;
    }

    [Theory]
    [InlineData(DragonLevelPotion.PotionType.Horizontal, 2, 0)]
    [InlineData(DragonLevelPotion.PotionType.Vertical, 0, 2)]
    [InlineData(DragonLevelPotion.PotionType.Both, 2, 2)]
    public void ABundleBurstsOnceBelowZeroAndItsRocketsIgnoreItsFlight(DragonLevelPotion.PotionType type, int across, int upright)
    {
        using var play = Quiet();
        var kite = Fight.leftSideDragon;
        DragonLevelPotion[] kinds = [kite.horizontalPotionTemplate, kite.verticalPotionTemplate, kite.bothPotionTemplate];
        var potion = kinds[(int)type].CopyAt(new(100, 200));
        potion.Init(30, Fight.properties.CurrentState.potions);
        play.Play(0.05f);

        Assert.Empty(Hit(5));
        Hit(1);
        var rockets = Hit(1);
        Assert.Equal(across, rockets.Count(static rocket => MathF.Abs(rocket.transform.Right.X) > 0.99f));
        Assert.Equal(upright, rockets.Count(static rocket => MathF.Abs(rocket.transform.Right.Y) > 0.99f));
        Assert.True(play.PlayUntil(() => !potion.IsAlive, 0.7f));

        List<BasicProjectile> Hit(float damage)
        {
            potion.Get<DamageReceiver>()!
                .TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
            return World.FindAll<BasicProjectile>();
        }
    }

    [Theory]
    [InlineData(300, 200)]
    [InlineData(-250, 450)]
    [InlineData(600, 60)]
    public void ASquibPassesThroughWhatItAimsAt(float x, float y)
    {
        var tuning = LevelProperties.Dragon.GetMode(Level.Mode.Normal).CurrentState.fireMarchers;
        var velocity = DragonLevelFireMarcher.Aim(new(x, y), tuning);
        var time = x / velocity.X;
        Assert.True(time > 0);
        Assert.InRange(velocity.Y * time - tuning.gravity / 2 * time * time, y - 25, y + 25);
    }

    [Fact]
    public void TheTailWarnsFromBelowTheLowestCloud()
    {
        using var play = Quiet();
        Fight.tail.TailStart(Fight.properties.CurrentState.tail);
        play.Play(0.5f);
        Assert.False(play.PlayUntil(() => Top() > -270, 0.6f));
        Assert.True(play.PlayUntil(() => Top() > 260, 1));

        static float Top() => Fight.tail.GetAll<Collider>().Max(static part => part.Bounds.MaxY);
    }

    [Theory]
    [InlineData(Level.Mode.Easy)]
    [InlineData(Level.Mode.Normal)]
    [InlineData(Level.Mode.Hard)]
    public void TheMiddleOfTheSkyNeverRunsOutOfClouds(Level.Mode mode)
    {
        using var play = Begin(Casting with { Mode = mode, Hints = () => new Pacifist() });
        Assert.False(play.PlayUntil(
            () => !World.FindAll<DragonLevelCloudPlatform>().Exists(static cloud => MathF.Abs(cloud.transform.Position.X) < 280), 70));
        Assert.Equal(20, Fight.manager.platforms.Count);
    }

    [Fact]
    public void AFallAfterTheKnockoutCostsNothing()
    {
        using var play = Begin(Casting with { IsIdle = true, IsMortal = true });
        play.Play(0.5f);
        var player = PlayerManager.GetPlayer<LevelPlayerController>(PlayerId.PlayerOne)!;
        player.stats.SetHealth(1);
        Fight.properties.WinInstantly();
        foreach (var cloud in Fight.platforms)
            cloud.SceneObject.Destroy();
        Assert.True(play.PlayUntil(() => player.transform.Position.Y < -360, 5));
        play.Play(1);
        Assert.Equal(1, player.stats.Health);
    }

    private static Performance Quiet()
    {
        var play = Begin(Casting with { IsIdle = true });
        play.Play(0.5f);
        Level.Current!.StopAllRoutines();
        return play;
    }

    private sealed class Pacifist() : Hints(Scenes.scene_level_dragon)
    {
        public override bool HoldsFire => true;

        public override int Worth(DamageReceiver target) => 0;
    }
}
