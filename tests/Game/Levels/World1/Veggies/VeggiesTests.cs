namespace Game.Tests;

/// <summary>Each vegetable alone, with a player who stands out of the way.</summary>
public sealed class VeggiesTests : ArenaTest
{
    private readonly LevelProperties.Veggies block = LevelProperties.Veggies.GetMode(Level.Mode.Normal);
    private float counted;

    public VeggiesTests() => One.Get<Collider>()!.Enabled = false;

    private LevelProperties.Veggies.State Tuning => block.CurrentState;

    [Fact]
    public void PotatoSpitsEverFasterRowsThatEndInAWorm()
    {
        Plant(VeggiesScene.Potato()).LevelInitWithGroup(Tuning.potato);
        var spits = Watch<VeggiesLevelSpit, bool>(13, spit => spit.CanParry);
        Assert.Equal([3, 7, 11], Enumerable.Range(0, 13).Where(i => spits[i].Seen));
        Assert.True(Gap(0) > Gap(4) && Gap(4) > Gap(8));
        Assert.InRange(Gap(3) - Gap(0), 94, 99);
        Assert.InRange(Gap(11) - Gap(8), 178, 183);

        int Gap(int after) => spits[after + 1].Frame - spits[after].Frame;
    }

    [Fact]
    public void PotatoIsHurtOnlyOnceHeHasBegunAndDiesAtZero()
    {
        var potato = Plant(VeggiesScene.Potato());
        Hit(potato, 1000);
        potato.LevelInitWithGroup(Tuning.potato);
        Hit(potato, 360);
        Hit(potato, 5);
        Until(() => potato.state == VeggiesLevelPotato.State.Complete);
        Assert.Equal(360, counted);
    }

    [Fact]
    public void OnionWarnsBeforeSheHurtsAndForgivesTheFirstHit()
    {
        var onion = Plant(VeggiesScene.Onion());
        onion.LevelInitWithGroup(Tuning.onion);
        Frames(2);
        Assert.InRange(Until(() => onion.Get<Collider>()!.Bounds.MaxY > Ground), 60, 100);
        Hit(onion, 30);
        Hit(onion, 4);
        Assert.Equal((VeggiesLevelOnion.State.Crying, 4), (onion.state, counted));
    }

    [Fact]
    public void TearsFollowThePatternOnBothSidesAndEndWithHer()
    {
        var onion = Plant(VeggiesScene.Onion());
        onion.LevelInitWithGroup(Tuning.onion with { tearPatterns = ["300-400,D0.1,500"], pinkTearRange = new(3, 3), happyTime = 0 });
        Until(() => onion.animator!.IsIn("Sniff"), 600);
        Frames(90);
        var tears = Watch<VeggiesLevelOnionTearProjectile, (float X, bool Pink)>(12, tear => (tear.transform.Position.X, tear.CanParry));
        foreach (var side in new[] { -1, 1 })
            Assert.Equal(
                [(300, false), (400, false), (500, true), (300, false)],
                tears.Select(tear => (X: tear.Seen.X * side, tear.Seen.Pink)).Where(tear => tear.X > 0).Take(4));

        Hit(onion, 400);
        Until(() => onion.state == VeggiesLevelOnion.State.Complete);
        Assert.Empty(World.FindAll<VeggiesLevelOnionTearProjectile>());
        Assert.Empty(World.FindAll<VeggiesLevelOnionTearsStream>());
    }

    [Fact]
    public void SparedOnionSendsARadishThatDiesBelowZero()
    {
        var onion = Plant(VeggiesScene.Onion());
        onion.LevelInitWithGroup(Tuning.onion);
        Assert.InRange(Until(() => onion.state == VeggiesLevelOnion.State.Complete, 4200), 3000, 4200);
        Assert.False(onion.IsThere);
        Assert.DoesNotContain(onion.veils, veil => veil.Enabled);

        var radish = World.Find<VeggiesLevelOnionHomingHeart>()!;
        Until(() => MathF.Abs(radish.transform.Position.X - One.transform.Position.X) < 20);
        Frames(1500);
        Hit(radish, 250);
        Assert.False(radish.dead);
        Hit(radish, 1);
        Until(() => !radish.IsAlive);
    }

    [Fact]
    public void CarrotAimsEachBeamOnce()
    {
        Plant(VeggiesScene.Carrot()).LevelInit(block);
        var rings = Watch<BasicProjectile, float>(10, ring =>
        {
            One.transform.AddPosition(60, 0);
            return ring.transform.Angle;
        });
        Assert.Equal([5, 5], rings.GroupBy(ring => ring.Seen).Select(beam => beam.Count()));
    }

    [Fact]
    public void PupilsComeFromBothSidesAndEndWithTheirMaster()
    {
        var carrot = Plant(VeggiesScene.Carrot());
        carrot.LevelInit(block);
        var pupils = Watch<VeggiesLevelCarrotHomingProjectile, int>(3, pupil => MathF.Sign(pupil.transform.Position.X));
        Assert.Equal([1, -1, 1], pupils.Select(pupil => pupil.Seen));
        var flying = World.FindAll<VeggiesLevelCarrotHomingProjectile>();
        Hit(carrot, 480);
        Hit(carrot, 480);
        Assert.DoesNotContain(flying, pupil => pupil.Get<Collider>()!.Enabled);
        Frames(33);
        Assert.All(flying, pupil => Assert.True(pupil.dead));
        Assert.Equal((true, 480), (block.IsDead, counted));
    }

    [Fact]
    public void APupilCanBeShotDown()
    {
        var carrot = Plant(VeggiesScene.Carrot().At(500, Ground));
        carrot.homingTemplate.Create(null, carrot, One.center.AsVector2() + new Vector2(250, 0), 0, 0, 4);
        var pupil = World.Find<VeggiesLevelCarrotHomingProjectile>()!;
        PlayerManager.GetPlayerInput(PlayerId.PlayerOne).Tap(BrimbleButton.Shoot);
        Until(() => !pupil.IsAlive, 90);
    }

    [Theory]
    [InlineData(232)]
    [InlineData(238)]
    [InlineData(595)]
    public void NoPlaceBesideTheOnionStaysDry(float x)
    {
        One.Get<Collider>()!.Enabled = true;
        One.transform.SetPosition(x: x);
        var hearts = One.stats.Health;
        Plant(VeggiesScene.Onion()).LevelInitWithGroup(Tuning.onion with { tearPatterns = ["280,630"], happyTime = 0 });
        Hold("Down", 480);
        Assert.True(One.stats.Health < hearts);
    }

    [Fact]
    public void BeetThrowsNoTwoBabiesAlikeAndNowAndThenASpecialOne()
    {
        var beet = Plant(VeggiesScene.Beet());
        beet.LevelInitWithGroup(Tuning.beet with { alternateRate = new(2, 2) });
        Hit(beet, 100);
        var babies = Watch<VeggiesLevelBeetBaby, (float Angle, bool Special)>(
            8, baby => (baby.transform.Angle, baby.type != VeggiesLevelBeetBaby.Type.Regular));
        Assert.Equal([2, 4, 6], Enumerable.Range(0, 8).Where(i => babies[i].Seen.Special));
        Assert.Equal([2, 6], Enumerable.Range(1, 7).Where(i => babies[i].Frame - babies[i - 1].Frame > 120));
        Assert.All(babies.Zip(babies.Skip(1)), pair => Assert.NotEqual(pair.First.Seen.Angle, pair.Second.Seen.Angle));

        var fan = Watch<VeggiesLevelBeetBabyBullet, float>(3, drop => MathF.Round(MathUtils.DeltaAngle(0, drop.transform.Angle), 1));
        Assert.Equal([-112.5f, -90, -67.5f], fan.Select(drop => drop.Seen).Order());
    }

    private static void Hit(Component target, float damage) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));

    /// <summary>Looks at the next so many as they appear.</summary>
    private static List<(int Frame, TSeen Seen)> Watch<T, TSeen>(int count, Func<T, TSeen> look)
        where T : Component
    {
        var (known, seen, frame) = (World.FindAll<T>().ToHashSet(), new List<(int, TSeen)>(), 0);
        Until(() =>
        {
            frame++;
            seen.AddRange(World.FindAll<T>().Where(known.Add).Select(thing => (frame, look(thing))));
            return seen.Count >= count;
        }, 1800);
        return seen;
    }

    private T Plant<T>(T vegetable)
        where T : LevelProperties.Veggies.Entity
    {
        World.Add(vegetable.SceneObject);
        vegetable.OnDamageTakenEvent += damage => counted += damage;
        return vegetable;
    }
}
