/*
 * Checks the parts that stages share: sleeping actors, coins, gaps, walkers, triggers, spawners,
 * moving platforms and the camera. Each test lays its own course through Begin and moves the
 * player with CarryPlayerTo, which ignores what stands in the way. Course x counts from the
 * section's start and is 640 more than world x, while CarryPlayerTo, Spawn on a template and the
 * camera's view use world x. The floor lies at world height -200.
 */
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;

namespace Game.Tests;

public sealed class StageFrameworkTests : CourseTest
{
    [Fact]
    public void ActorsRestUntilTheCameraIsNearAndAfterItHasGone()
    {
        // Its path goes up and down by 200, so a changed height shows that it is awake.
        var burr = ForestCast.Spiker(default, new(0, 200, 0));
        Begin(course =>
        {
            course.Ground(4000).Section("Far").Ground(500).Put(burr, 100, 300);
            course.Section("Beyond").Ground(2500);
        });
        Assert.False(burr.SceneObject.ActiveInHierarchy);

        // The burr is at course x 4100, world 3460: near enough from here, and left behind at
        // 5800.
        CarryPlayerTo(2200);
        var y = burr.transform.Position.Y;
        Await(() => burr.transform.Position.Y != y, 1);

        CarryPlayerTo(5800);
        Await(() => !burr.SceneObject.ActiveInHierarchy, 1);
    }

    [Fact]
    public void CoinsCountFromLeftToRightAndOnlyAfterTheExit()
    {
        Begin(static course =>
        {
            // The high coin is laid first though it lies further right, so the order checked below
            // can't come from the order of laying. At height 900 it is also out of the player's
            // way.
            course.Ground(1500).Coin("high", 1200, 900);
            course.Coin("low", 700, 60);
        });
        Assert.Equal(["low", "high"], PlatformingLevel.Current!.LevelCoinsIDs.Select(static coin => coin.CoinID.Split("::")[1]));

        CarryPlayerTo(1000);
        Assert.InRange(Level.Current!.timeline!.brimble, 40, 55);
        // The low coin at world x 60 has been passed by now, but the saved count stays 0 until the
        // level is won.
        Assert.Equal(0, PlayerData.Data.GetNumCoinsCollectedInLevel(Levels.Platforming_Level_1_1));

        CarryPlayerTo(2200);
        Await(static () => Level.Won);
        Assert.Equal(1, Level.ScoringData!.coinsCollected);
    }

    [Theory]
    [InlineData(15)]
    [InlineData(25)]
    [InlineData(35)]
    public void NobodySlipsIntoABankBelowItsRim(float depth)
    {
        Begin(static course => course.Ground(600).Gap(300).Ground(600));
        // Ground 600 and gap 300 put the far bank 900 from the start.
        var bank = Course.Start + 900;

        One.transform.Position2D = new(bank - 10, Course.Floor - depth);
        play.Play(0.1f);

        // Either he was lifted onto the bank or he is still outside it; standing inside the earth
        // would fail both.
        Assert.True(One.motor.Grounded || One.transform.Position.X < bank);
    }

    [Fact]
    public void TheWallBehindNeverLosesAPlayer()
    {
        Begin(static course => course.Ground(3000));
        CarryPlayerTo(1500);
        play.Play(1);

        // Puts him 20 behind the left edge of the picture; within a second he must be back in it.
        One.transform.SetPosition(x: Lookout.View.MinX - 20);
        play.Play(1);

        Assert.True(One.transform.Position.X > Lookout.View.MinX);
    }

    [Fact]
    public void WhoeverHangsBackIsTakenAlongOverGapsForNothing()
    {
        Begin(static course => course.Ground(1500).Gap(600).Ground(3000), players: 2);
        var (two, hits) = (PlayerManager.GetPlayer<LevelPlayerController>(PlayerId.PlayerTwo)!, 0);
        // Counts hits on player two from here on; being carried along must add none.
        two.damageReceiver.OnDamageTaken += _ => hits++;

        CarryPlayerTo(1900);
        Assert.True(Lookout.View.MaxX - One.center.X > 300);

        // Above the gap, for as long as it pleases the other
        play.Play(6);
        // The gap runs from world x 860 to 1460, so he hangs over it while his partner waits at
        // 1900.
        Assert.InRange(two.center.X, 900, 1400);
        CarryPlayerTo(2700);
        play.Play(2);
        Assert.Equal((0, true), (hits, two.motor.Grounded));

        // As when the plank sinks on which he was left
        two.OnPitKnockUp(-400, 1);
        play.Play(3);
        Assert.Equal((0, true), (hits, two.motor.Grounded));

        // Once he has run by himself for 0.7 seconds the same knock costs a hit, so the grace
        // belongs to being taken along.
        two.input.actions.SetAxis(nameof(BrimbleButton.MoveHorizontal), 1);
        play.Play(0.7f);
        two.OnPitKnockUp(-400, 1);
        Assert.Equal(1, hits);
    }

    /// <summary>
    /// Two cases without a partner who drags: a lone player, and a pair while the camera scrolls by
    /// itself.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void WhomNoPartnerDragsPaysForAGapAtTheEdgeOfThePictureToo(int players, bool scrollsByItself)
    {
        Begin(static course => course.Ground(1500).Gap(600).Ground(3000), players: players);
        CarryPlayerTo(Course.Start + 2400);
        play.Play(4);
        // The last player's id is one less than the number of players, so 1 gives player one and 2
        // gives player two.
        var (last, hits) = (PlayerManager.GetPlayer((PlayerId)(players - 1))!, 0);
        last.damageReceiver.OnDamageTaken += _ => hits++;

        BrimbleLevelCamera.Current!.SetAutoScroll(scrollsByItself);
        last.transform.SetPosition(x: Lookout.View.MinX - 20);
        play.Play(1);

        Assert.Equal(1, hits);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyADeathByDamageIsAKill(bool isShot)
    {
        var burr = ForestCast.Spiker();
        Begin(course => course.Ground(1500).Put(burr, 900, 300));

        if (isShot)
            Shoot(burr);
        else
            burr.OnParry(One);
        play.Play(0.1f);

        // A shot ends the pacifist run and counts no parry; a parry kills as well, but leaves the
        // run whole and counts one.
        Assert.Equal((false, !isShot, isShot ? 0 : 1), (burr.IsAlive, Level.ScoringData!.pacifistRun, Level.ScoringData.numParries));
    }

    [Fact]
    public void AWalkerFollowsASlopeAndTurnsAtGapsAndSteps()
    {
        var blob = ForestCast.Blob();
        Begin(course => course.Ground(500).Gap(100).Ground(150).Slope(300, 120).Ground(150).Step(100).Ground(300).Put(blob, 700));
        // Starts as a single point, the blob's own place: course x 700 is world 60, on the floor
        // at -200.
        var trail = new Rect(60, -200, 60, -200);

        // The condition widens the trail as a side effect. The walk is 600 wide, so a blob that
        // keeps its bounds uses up the ten seconds, and the check below judges the trail.
        play.PlayUntil(() => (trail = trail.Union(Rect.Around(blob.transform.Position2D, default))).Width > 600, 10);

        // From the gap's edge at 600 - 640 = -40 to the step at 1200 - 640 = 560, and up the slope
        // from -200 to -200 + 120 = -80.
        Assert.Equal([-40, -200, 560, -80], [trail.MinX, trail.MinY, trail.MaxX, trail.MaxY], static (a, b) => MathF.Abs(a - b) < 15);
    }

    [Theory]
    [InlineData(Direction.Left, true)]
    [InlineData(Direction.Right, false)]
    public void AJumpTriggerTakesOnlyThoseWhoGoItsWayOverTheGap(Direction way, bool crosses)
    {
        var grunt = ForestCast.Grunt();
        // The gap lies at world x 60 to 260 and the trigger at 280, just before it for a walker
        // coming from the right. Only one who gets over stands on ground left of 60.
        Begin(course => course.Ground(700).Gap(200).Ground(600).Put(PlatformingLevelJumpTrigger.For(way), 920));
        var walker = grunt.Spawn(new(500, 300), Direction.Left, false);
        walker.GoToGround();

        Assert.Equal(crosses, play.PlayUntil(() => walker is { Grounded: true, transform.Position.X: < 60 }, 5));
    }

    [Fact]
    public void AWalkerOnTheCeilingStaysThereAndTurnsAtItsEnd()
    {
        var grunt = ForestCast.Grunt();
        (grunt.gravityReversed, grunt.Transform.LocalScale) = (true, new(1, -1, 1));
        Begin(course => course.Ground(1500).Ceiling(600, 1200, 500));
        var walker = grunt.Spawn(new(300, 0), Direction.Left, false);
        walker.GoToGround();

        Await(() => walker.direction == Direction.Right);

        // The ceiling starts at 600 - 640 = -40 and hangs at -200 + 500 = 300.
        Assert.InRange(Vector2.Distance(new(-40, 300), walker.transform.Position2D), 0, 15);
    }

    [Fact]
    public void ASpawnerWorksBetweenItsTriggersAndNeverAgain()
    {
        // A fixed delay of one second makes the count exact: 2.5 seconds between the triggers give
        // three, the first one coming on entry.
        var spawner = new Counter { spawnDelay = new(1, 1) };
        Begin(course => course.Ground(3000).Between(spawner, 600, 1200), isOneWay: false);
        play.Play(2);
        Assert.Equal(0, spawner.Count);

        CarryPlayerTo(0);
        play.Play(2.5f);
        Assert.Equal(3, spawner.Count);

        // The triggers are at world x -40 and 560. Beyond the second the spawner is finished, and
        // going back to 0 starts nothing.
        CarryPlayerTo(700);
        var count = spawner.Count;
        CarryPlayerTo(0);
        play.Play(3);
        Assert.Equal(count, spawner.Count);
    }

    [Fact]
    public void NothingStartsToFloatDownWhereAPlayerIs()
    {
        var spawner = new PlatformingLevelFloatingSpawner { enemyTemplate = ForestCast.Grunt() };
        // Right above the player's place, so nothing may come down until he moves 400 away.
        Begin(course => course.Ground(2000).Put(spawner, Spawn, up: 150));
        play.Play(5);
        Assert.Empty(World.FindAll<ForestPlatformingLevelFlowerGrunt>());

        CarryPlayerTo(0);
        Await(static () => World.Find<ForestPlatformingLevelFlowerGrunt>() is not null);
    }

    [Fact]
    public void AParriedPlatformComesAndGoesWithoutItsRider()
    {
        var lantern = ForestCast.Lantern(new PlatformingLevelParryablePlatform());
        Begin(course =>
        {
            // The lantern needs its platform before the play starts, so it is laid within the same
            // call.
            lantern.platform = course.Ground(1500).Platform(Spawn, 10, 300);
            course.Put(lantern, 900, 300);
        });
        Assert.False(lantern.platform.SceneObject.Active);

        lantern.OnParryPostPause(One);
        Await(() => One.transform.Parent == lantern.platform.transform);
        Await(() => !lantern.platform.SceneObject.Active);
        play.Play(0.5f);

        // The rider was a child of the platform and would have been switched off with it, had he
        // not been let go first.
        Assert.Equal((true, Course.Floor), (One.SceneObject.ActiveInHierarchy, One.transform.Position.Y));
        Assert.True(lantern.Get<Collider>()!.Enabled);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABigEnemyHoldsTheCameraUntilItIsBeatenOrPassed(bool isBeaten)
    {
        // The enemy stands at world x 1000 and the passing mark is 50 further, so 900 is before it
        // and 1060 just past it.
        var giant = new PlatformingLevelBigEnemy { _id = EnemyID.acornmaker, triggerRange = 0, passDistance = Cast.Spot(50, 0) };
        Begin(course => course.Ground(3000).Put(Cast.Figure(giant, new SceneObject("Look"), null).Shootable(), 1640)
            .With(giant.passDistance.SceneObject));
        CarryPlayerTo(900);
        play.Play(1);
        Assert.InRange(ViewX, 470, 510);

        if (isBeaten)
            Shoot(giant);
        else
            CarryPlayerTo(1060);

        Await(static () => ViewX > 880, 2);
    }

    [Fact]
    public void WhoeverHangsBackKeepsNobodyBeforeABigEnemy()
    {
        var giant = new PlatformingLevelBigEnemy { _id = EnemyID.acornmaker, triggerRange = 0, passDistance = Cast.Spot(50, 0) };
        Begin(
            course => course.Ground(3000).Put(Cast.Figure(giant, new SceneObject("Look"), null).Shootable(), 1640)
                .With(giant.passDistance.SceneObject),
            players: 2);
        CarryPlayerTo(900);
        play.Play(1);
        Assert.True(BrimbleLevelCamera.Current!.cameraLocked);

        // Only player one goes past; his partner was left behind, and the camera must move on all
        // the same.
        CarryPlayerTo(1500);

        Await(static () => ViewX > 880, 2);
    }

    [Fact]
    public void ARideLocksTheCameraThenScrollsItToTheMark()
    {
        var ride = new Ride { checkToLock = true };
        Begin(
            course =>
            {
                // The end at world x 1600 is 600 beyond the ride at 1000, which is the distance
                // the view should travel, give or take 50.
                ride.endPosition = course.Ground(4000).Always(new SceneObject("End"), new(1600, 0)).Transform;
                course.Put(ride, 1640);
            },
            isOneWay: false);
        CarryPlayerTo(700);
        Assert.True(BrimbleLevelCamera.Current!.cameraLocked);
        var from = ViewX;

        ride.Start();
        Await(() => !ride.isMoving);

        Assert.InRange(ViewX - from, 550, 650);
        Assert.False(BrimbleLevelCamera.Current.autoScrolling);
    }

    /// <summary>
    /// Counts the calls to Spawn instead of making enemies, so a test can read how often the
    /// spawner worked.
    /// </summary>
    private sealed class Counter : PlatformingLevelEnemySpawner
    {
        public int Count { get; private set; }

        protected override void Spawn() => Count++;
    }

    private sealed class Ride : PlatformingLevelAutoscrollObject
    {
        public void Start() => StartAutoscroll();

        /// <summary>
        /// Keeps pace with the camera: the scroll speed times the fixed step, and nothing once the
        /// ride has stopped.
        /// </summary>
        protected override void EachStep() =>
            transform.AddPosition(x: isMoving ? BrimbleLevelCamera.AUTOSCROLL_SPEED * BrimbleTime.FixedDelta : 0);
    }
}
