/*
 * Tests the flower's attacks one by one, without the order in which the fight would bring them.
 * Quiet begins the fight and stops the level's routines; each test then calls up a seed, note,
 * fan, hand or puffball through Lady. Touches stands in for a player of a given height at a given
 * place, so that reach can be measured without moving anyone.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class FlowerFightTests : LevelTests<FlowerHints>
{
    /// <summary>
    /// The height of the feet on the floor, and the heights of the body standing and ducking.
    /// </summary>
    private const float Ground = -200, Standing = 115, Ducking = 45;

    private static FlowerLevelFlower Lady => World.Find<FlowerLevelFlower>()!;

    [Fact]
    public void OneMiniFlowerAtATimeAndItIsHurtOnlyWhileItShoots()
    {
        using var play = Quiet();
        // Two seeds of the same kind: while the first has its mini flower, the second may only
        // become a venus.
        Lady.SpawnEnemySeed(500, 'C');
        Lady.SpawnEnemySeed(700, 'C');
        Assert.True(play.PlayUntil(() => World.Find<FlowerLevelVenusSpawn>() is not null, 6));
        var flower = Assert.Single(World.FindAll<FlowerLevelMiniFlowerSpawn>());

        // The same 10 points of damage leave it alive before it takes hits, and kill it
        // afterwards.
        Shoot(flower);
        Assert.False(flower.ownHealth!.IsDead);
        Assert.True(play.PlayUntil(() => flower.TakesHits, 12));
        Shoot(flower);
        // Its death must clear this flag at once, as the flag stands for the one mini flower
        // allowed.
        Assert.False(Lady.miniFlowerSpawned);
        Assert.False(play.PlayUntil(() => World.Find<FlowerLevelMiniFlowerBullet>() is not null, 10));
        Assert.False(flower.IsAlive);

        static void Shoot(Component plant) =>
            plant.Get<DamageReceiver>()!.TakeDamage(new(10, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
    }

    [Fact]
    public void AMiniFlowerLeftAloneHitsAnIdlePlayer()
    {
        using var play = Quiet();
        Lady.SpawnEnemySeed(700, 'C');
        Assert.True(play.PlayUntil(() => play.Hits.Count > 0, 18));
    }

    [Fact]
    public void NoChomperGrowsOnAnotherAndTheLowNoteClearsTheFloor()
    {
        using var play = Quiet();
        for (var seeds = 0; seeds < 2; seeds++)
        {
            // The second seed lands where the first has already grown, and must not add another
            // chomper.
            Lady.SpawnEnemySeed(600, 'B');
            play.Play(4);
        }
        Assert.Single(World.FindAll<FlowerLevelChomperSeed>());

        // A fresh seed is sent along with the note, to show that it clears seeds as well as grown
        // chompers.
        Lady.SpawnEnemySeed(700, 'B');
        Lady.bottomBeam.Play("Held");
        play.Play(2.5f);
        Assert.Null(World.Find<FlowerLevelChomperSeed>());
        Assert.Null(World.Find<FlowerLevelEnemySeed>());
    }

    /// <summary>
    /// The top note misses a body from -200 to -85, standing on the floor, but hits one from -45 to
    /// 0, ducking on the upper level. The bottom note hits from -200 to -155 and misses from -45 to
    /// 70.
    /// </summary>
    [Theory]
    [InlineData(true, Ground, Standing, false)]
    [InlineData(true, -45, Ducking, true)]
    [InlineData(false, Ground, Ducking, true)]
    [InlineData(false, -45, Standing, false)]
    public void EachNoteLeavesOneFloorFree(bool top, float feet, float height, bool isHit)
    {
        using var play = Quiet();
        var note = top ? Lady.topBeam : Lady.bottomBeam;
        note.Play("Held");
        play.Play(0.1f);
        Assert.All([-615f, 0, 170], x => Assert.Equal(isHit, Touches(note, x, feet, height)));
    }

    [Fact]
    public void TheFanComesBackOverWhoeverDucks()
    {
        using var play = Quiet();
        var fan = Lady.boomerangTemplate.CopyAt(new(0, 60));
        fan.OnBoomerangStart(0.7f);
        fan.Speed = -720;
        // It leaves to the left with a negative speed, so a positive one means that it is on its
        // way back.
        Assert.True(play.PlayUntil(() => fan.Speed > 0 && fan.transform.Position.X > -100, 4));
        Assert.True(Touches(fan, fan.transform.Position.X, Ground, Standing));
        Assert.False(Touches(fan, fan.transform.Position.X, Ground, Ducking));
        Assert.True(play.PlayUntil(() => !fan.IsAlive, 2));
    }

    /// <summary>
    /// Two fans use two sounds. Both still play as the last fan goes; a third fan thrown a second
    /// later takes up the first sound again, while the second fades out within 3 more seconds.
    /// </summary>
    [Fact]
    public void EachFanHumsAllTheWayAndFadesWhenItIsGone()
    {
        using var play = Quiet();
        Assert.Equal((true, false), Throw());
        Assert.Equal((true, true), Throw());
        Assert.True(play.PlayUntil(static () => World.Find<FlowerLevelBoomerang>() is null, 8));
        Assert.Equal((true, true), Hums());
        play.Play(1);
        Assert.Equal((true, true), Throw());
        play.Play(3);
        Assert.Equal((true, false), Hums());

        (bool, bool) Throw()
        {
            var fan = Lady.boomerangTemplate.CopyAt(new(0, 60));
            fan.OnBoomerangStart(0.7f);
            fan.Speed = -720;
            play.Play(0.1f);
            return Hums();
        }

        static (bool, bool) Hums() =>
            (AudioManager.CheckIfPlaying("flower_boomerang_1"), AudioManager.CheckIfPlaying("flower_boomerang_2"));
    }

    /// <summary>
    /// The sweep reaches 104 to either side of the hand, but not 160.
    /// </summary>
    [Theory]
    [InlineData(-104, true)]
    [InlineData(104, true)]
    [InlineData(-160, false)]
    [InlineData(160, false)]
    public void AHandSweepsItsPotToTheRimAndSparesTheNext(float offset, bool isHit)
    {
        using var play = Quiet();
        Lady.vineHandTemplate.OnVineHandSpawn(Lady.tuning.vineHands, 3);
        var hand = World.Find<FlowerLevelFlowerVineHand>()!;
        var x = hand.transform.Position.X + offset;
        // For the first second the hand must not touch anyone, which leaves time to get away.
        Assert.False(play.PlayUntil(() => Touches(hand, x, -40, Ducking), 1));
        // IsAlive is asked first, because the hand may be gone before the 2 seconds are over.
        Assert.Equal(isHit, play.PlayUntil(() => hand.IsAlive && Touches(hand, x, -40, Ducking), 2));
    }

    [Fact]
    public void APuffballBurstsWhereItWasAimed()
    {
        using var play = Quiet();
        var bomb = Lady.cloudBombTemplate.CopyAt(new(280, 60));
        bomb.OnCloudBombStart(new(0, 200), Lady.tuning.puffUp);
        // The body here covers 65 to 115 across, so the burst must reach at least 65 to the side
        // of its aim.
        Assert.True(play.PlayUntil(() => Touches(bomb, 90, 150, Standing) && bomb.animator!.IsIn("Explode"), 3));
        Assert.Equal(new(0, 200), bomb.transform.Position2D);
        Assert.True(play.PlayUntil(() => !bomb.IsAlive, 1));
    }

    /// <summary>The fight has begun, but nobody calls her attacks.</summary>
    private static Performance Quiet()
    {
        var play = Begin(Casting with { IsIdle = true });
        play.Play(0.5f);
        // Stopped only after half a second of play, when the fight is running; the caller owns the
        // performance and disposes of it.
        Level.Current!.StopAllRoutines();
        return play;
    }

    private static bool Touches(Component hazard, float x, float feet, float height)
    {
        var hits = new Hit[32];
        // The box is centred half its height above the feet: -200 and 115 give -142.5. A cast of
        // only 0.1 amounts to asking what overlaps it.
        var count = Queries.BoxCastAll(new(x, feet + height / 2), new(50, height), Vector2.UnitY, 0.1f, hits);
        // Only the first count entries are filled, and only a collider on the hazard's own object
        // counts.
        return hits.Take(count).Any(hit => hit.Collider!.SceneObject == hazard.SceneObject);
    }
}
