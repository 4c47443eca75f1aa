/*
 * Tests single pieces of the train fight in isolation. Quiet opens the fight and stops the
 * routines of the level and of the specter, so that a test can set off one valve, pumpkin, hand or
 * ghost by hand. The tests then read the live objects through Fight and Car, which search the
 * world anew at each use. Time passes only through Play and PlayUntil; the latter tells whether
 * its condition came true within the given seconds, so a false result followed by a true one pins
 * an event between two moments.
 */
using Stop = Game.TrainLevelPlatform.CartPosition;

namespace Game.Tests;

public sealed class TrainFightTests : FairFightTests<TrainHints>
{
    private static TrainLevel Fight => World.Find<TrainLevel>()!;

    private static TrainLevelPlatform Car => World.Find<TrainLevelPlatform>()!;

    [Fact]
    public void AValveTakesTheCarOneStopAndComesBackOnlyWhenItIsThere()
    {
        using var play = Quiet();
        // The fourth push asks for a stop beyond the right end: the car stays at 390, but the
        // valve must still be away as long as on a real ride.
        foreach (var (right, x) in ((bool, float)[])[(false, -390), (true, 0), (true, 390), (true, 390), (false, 0)])
        {
            (right ? Car.rightSwitch : Car.leftSwitch).ActivateFromOtherSource();
            // The two waits together say that the valve returns between 1.45 and 1.75 seconds
            // after the push.
            Assert.False(play.PlayUntil(() => Car.leftSwitch.SceneObject.Active, 1.45f));
            Assert.True(play.PlayUntil(() => Car.leftSwitch.SceneObject.Active, 0.3f));
            Assert.Equal(x, Car.transform.Position.X);
        }
    }

    /// <summary>
    /// The car waits at the left stop, so a brick on the right valve takes it to Middle, while a
    /// pumpkin shot in time leaves it at Left.
    /// </summary>
    [Theory]
    [InlineData(false, Stop.Middle)]
    [InlineData(true, Stop.Left)]
    public void ABrickTurnsTheValveUnlessItsPumpkinIsShotBeforeAndThatDiesOnlyOnce(bool shot, Stop stop)
    {
        using var play = Quiet();
        Fight.pumpkinTemplate.Create(new(100, 280), -1, Fight.properties.CurrentState.pumpkins, Fight.rightValve);
        play.Play(0.1f);
        var pumpkin = World.Find<TrainLevelPumpkin>()!;
        // Without a shot the loop is skipped; otherwise it stops at the first hit that kills,
        // after six at the latest.
        for (var i = 0; shot && i < 6 && pumpkin.IsAlive; i++)
        {
            pumpkin.ownHealth!.Hit(4);
            play.Play(0.1f);
        }
        Assert.Equal(shot, !pumpkin.IsAlive);
        Assert.True(play.PlayUntil(() => World.Find<TrainLevelPumpkinProjectile>() is null, 5));
        Assert.Equal(stop, Car.position);
    }

    [Fact]
    public void AnEyeBouncesOnTheCarAndNeverJumps()
    {
        using var play = Quiet();
        var eye = Fight.paleSpecter.eyeTemplate.Create(new(-190, -262), new(4, 0.5f), 200, false, 1);
        var (last, landed) = (-262f, false);
        // The condition returns false each time, so it serves as an observer that is called all
        // through the 1.5 seconds, and the result is dropped.
        play.PlayUntil(
            () =>
            {
                var y = eye.transform.Position.Y;
                // A change of more than 40 units between two looks would be a jump rather than a
                // fall or a bounce.
                Assert.InRange(y - last, -40, 40);
                (last, landed) = (y, landed || (y == Car.transform.Position.Y + 20));
                return false;
            },
            1.5f);
        Assert.True(landed);
    }

    [Fact]
    public void TheSlapsReachEveryPlaceInTimeButEachLeavesRoomAtEveryStop()
    {
        using var play = Quiet();
        var (skeleton, struck) = (Fight.skeleton, new HashSet<int>());
        // These are 117 places, ten units apart, from -580 to 580.
        var places = Enumerable.Range(-58, 117).Select(static i => i * 10).ToArray();
        Fight.train.transform.SetPosition(x: TrainLevelTrain.SKELETON_X);
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.SceneObject.Active = false;
        skeleton.StartSkeleton();
        // One slap cannot cover all places, so the struck ones are gathered over up to 20 slaps,
        // ending early once none is left.
        for (var slap = 0; slap < 20 && struck.Count < places.Length; slap++)
        {
            Assert.True(play.PlayUntil(() => skeleton.rightHand.animator!.IsIn("Held"), 10));
            play.Play(0.2f);
            var hands = skeleton.leftHand.GetAll<Collider>().Concat(skeleton.rightHand.GetAll<Collider>())
                .Select(static part => part.Bounds);
            // A place counts as struck if a collider reaches below -185 and overlaps the 50 units
            // around it.
            var now = places.Where(x => hands.Any(hand => hand.MinY < -185 && x + 25 > hand.MinX && x - 25 < hand.MaxX)).ToList();
            // Around the stop at 0, for example, 41 places lie within 200 units, and at least 8 of
            // them must stay free in each slap.
            Assert.All((int[])[-390, 0, 390], stop => Assert.True(places.Except(now).Count(x => Math.Abs(x - stop) <= 200) >= 8));
            struck.UnionWith(now);
            Assert.True(play.PlayUntil(() => skeleton.rightHand.animator!.IsIn("Hidden"), 10));
        }
        Assert.Empty(places.Except(struck));
    }

    [Fact]
    public void AGhostThatMeetsAPlayerLeavesOneSkullAndGoes()
    {
        using var play = Quiet();
        var ghost = Fight.ghouls.cannons.ghostTemplate.Create(new(-390, 100), Fight.properties.CurrentState.twinGhouls);
        Assert.True(play.PlayUntil(() => ghost.dead, 8));
        // A set keeps each skull it has ever seen, so one that vanishes before the ghost does
        // still counts, and the same one is not counted twice.
        var skulls = new HashSet<TrainLevelGhostCannonGhostSkull>();
        Assert.True(play.PlayUntil(
            () =>
            {
                skulls.UnionWith(World.FindAll<TrainLevelGhostCannonGhostSkull>());
                return !ghost.IsAlive;
            },
            0.5f));
        Assert.Single(skulls);
    }

    [Fact]
    public void AGhostCallsAndACarrotWhizzesOnlyOnce()
    {
        using var play = Quiet();
        var heard = new List<string>();
        AudioManager.OnPlayEvent += heard.Add;
        Fight.ghouls.cannons.ghostTemplate.Create(new(500, 100), Fight.properties.CurrentState.twinGhouls);
        Fight.engine.dropperTemplate.Create(new(600, -100), 0, 200, 1000);
        play.Play(3);
        // Two delegates made from the same method of the same list are equal, so this removes the
        // handler added above.
        AudioManager.OnPlayEvent -= heard.Add;
        Assert.Single(heard, "train_cannon_ghost_wail");
        Assert.Single(heard, "train_engine_boss_dropper_slide");
    }

    [Fact]
    public void TheTwinsEndInWhicheverFrameOfTheirFirstTurnTheyDie()
    {
        // The twins are killed at moments from one frame before their first delay ends to five
        // frames after it, each time in a fresh fight.
        for (var frame = -1; frame < 6; frame++)
        {
            using var play = Quiet();
            var (twins, deaths) = (Fight.ghouls, 0);
            twins.OnDeathEvent += () => deaths++;
            twins.StartGhouls();
            play.Play(Fight.properties.CurrentState.twinGhouls.initDelay + frame / 60f);
            twins.ghoulLeft.ownHealth!.Kill();
            twins.ghoulRight.ownHealth!.Kill();
            play.Play(2);
            Assert.Equal(1, deaths);
        }
    }

    [Fact]
    public void TheHeartIsBareOnlyForAWhileAfterAParryOfTheTail()
    {
        using var play = Quiet();
        var engine = Fight.engine;
        engine.StartBoss();
        Assert.True(play.PlayUntil(() => engine.tailSwitch.tailEnabled, 1.1f));
        // Without a parry the heart must stay covered, however long the tail has been out.
        Assert.False(play.PlayUntil(() => engine.heartDamageReceiver.Enabled, 1));
        engine.tailSwitch.ActivateFromOtherSource();
        Assert.True(play.PlayUntil(() => engine.heartDamageReceiver.Enabled, 1));
        // After the heart opens, it stays bare and the tail stays off for 6 seconds; the next wait
        // lets it close by 7.2.
        Assert.False(play.PlayUntil(() => !engine.heartDamageReceiver.Enabled || engine.tailSwitch.tailEnabled, 6));
        Assert.True(play.PlayUntil(() => !engine.heartDamageReceiver.Enabled, 1.2f));
        Assert.True(play.PlayUntil(() => engine.tailSwitch.tailEnabled, 1.1f));
    }

    /// <summary>
    /// The half second comes first, so that routines started in that time are stopped as well.
    /// </summary>
    private static Performance Quiet()
    {
        var play = Begin(Casting with { IsIdle = true });
        play.Play(0.5f);
        Fight.StopAllRoutines();
        Fight.paleSpecter.StopAllRoutines();
        return play;
    }
}
