/*
 * Checks the mountain's enemies, scales and cable car on small courses built for the purpose. A
 * test lays ground and pieces from MountainCast inside Begin, often brings player one to the spot
 * with CarryPlayerTo, then shoots, waits or runs while watching World and the camera. MinerIn
 * waits for a miner in a given animator state, and BeginAtWall sets the scene for the two tests
 * that need the wall. Play and Await move the same play on, so the order of steps matters.
 */
using Lift = Game.MountainPlatformingLevelElevatorHandler;

namespace Game.Tests;

public sealed class MountainEnemyTests : CourseTest
{
    protected override IEnumerable<KeyValuePair<string, Noise>> Sounds => MountainSounds.All;

    [Theory]
    [InlineData("Float")]
    [InlineData("Jump_Start")]
    [InlineData("Jump_End")]
    public void AMinersRopeGoesUpWheneverHeDies(string state)
    {
        Begin(static course => course.Ground(2000).Put(MountainCast.Miners(), 1500, up: 600));
        CarryPlayerTo(250);
        Shoot(MinerIn(state));
        play.Play(1.2f);
        Assert.Empty(World.FindAll<MountainPlatformingLevelMinerRope>());
        // The result is not needed: the wait itself shows that another miner comes down after the
        // dead one.
        MinerIn("Float");
    }

    [Fact]
    public void APickaxeComesBackUnlessItsMinerIsGone()
    {
        Begin(static course => course.Ground(2000).Put(MountainCast.Miners(), 1000, up: 600));
        MinerIn("Catch");
        Assert.Empty(World.FindAll<MountainPlatformingLevelPickaxeProjectile>());

        var miner = MinerIn("Wait");
        // The miner's place is noted before the shot, since the pickaxe must then swing past it:
        // first 400 to the left, then back and on to 200 on the right.
        var (pickaxe, x) = (World.Find<MountainPlatformingLevelPickaxeProjectile>()!, miner.transform.Position.X);
        Shoot(miner);
        Await(() => pickaxe.transform.Position.X < x - 400);
        Await(() => pickaxe.transform.Position.X > x + 200);
    }

    [Fact]
    public void AFlamerBeginsAnewFromItsPost()
    {
        var flamer = MountainCast.Flamer();
        Begin(course => course.Ground(2000).Put(flamer, 1100, up: 90));
        play.Play(8);
        Shoot(flamer);
        Await(() => flamer.Get<Collider>()!.Enabled);
        play.Play(0.7f);
        // The post is at (460, -110) in the world. A distance of at least 1 shows that the flamer
        // is already moving again, and at most 30 that it started from there.
        Assert.InRange(Vector2.Distance(new(460, -110), flamer.transform.Position2D), 1, 30);

        flamer.OnLevelEnd();
        play.Play(6);
        Assert.False(flamer.Get<Collider>()!.Enabled);
    }

    [Fact]
    public void ALionBlowsPlayersAwayUntilItIsBeaten()
    {
        var lion = MountainCast.Lion();
        Begin(course => course.Ground(2000).Put(MountainCast.Gale(course.Put(lion, 1500)), 1500));
        CarryPlayerTo(700);
        Await(() => lion.fanOn);
        play.Play(0.1f);
        // Drift measures half a second, so -125 means 250 a second to the left. Measuring also
        // moves the play on by that half second.
        Assert.Equal(-125, Drift(), 10f);

        Shoot(lion);
        play.Play(0.1f);
        // The wind must stop with the hit, although the lion is still in the world.
        Assert.Equal((0, true), (Drift(), lion.IsAlive));

        float Drift()
        {
            var x = One.transform.Position.X;
            play.Play(0.5f);
            return One.transform.Position.X - x;
        }
    }

    [Fact]
    public void APanSinksUnderAPlayerAndComesLevelWithout()
    {
        var scales = MountainCast.Scales();
        Begin(course => course.Ground(100).Gap(720).Ground(1000).Put(scales, Spawn + 170));
        play.Play(2);
        // The pans balance about -200: the loaded left one sinks 100 to -300 and the right one
        // rises 100 to -100.
        Assert.Equal((-300, -100, -300), (Height(scales.ScaleLeft.Pan), Height(scales.ScaleRight.Pan), Height(One.transform)));

        One.motor.OnPitKnockUp(0);
        CarryPlayerTo(400);
        play.Play(2);
        Assert.Equal((-200, -200), (Height(scales.ScaleLeft.Pan), Height(scales.ScaleRight.Pan)));
        Assert.True(scales.ScaleLeft.animator!.IsIn("Scale_Idle"));

        static float Height(Transform thing) => MathF.Round(thing.Position.Y / 5) * 5;
    }

    [Fact]
    public void OnlyTheWallsFaceIsHurtAndEveryThirdDropIsPink()
    {
        var wall = BeginAtWall();
        var drops = new Dictionary<AbstractProjectile, bool>();
        Await(
            () =>
            {
                // Writing to a key already there keeps its place, so the values stay in order of
                // first sight while CanParry is refreshed on each poll.
                World.FindAll<MountainPlatformingLevelWallProjectile>().ForEach(drop => drops[drop] = drop.CanParry);
                return drops.Count == 6;
            },
            20);
        Assert.Equal([false, false, true, false, false, true], drops.Values);

        // A hit on the wall itself must cost it no health; the receiver on its head is the one
        // that counts.
        Shoot(wall);
        Assert.Equal(MountainEnemies.Wall.Health, wall.Health);
        Shoot(wall.head.SceneObject.Get<DamageReceiver>()!);
        Await(() => !wall.IsAlive, 4);
    }

    [Fact]
    public void ASatyrLandsOnThePathAndTurnsAtTheWall()
    {
        BeginAtWall();
        var satyr = MountainCast.Satyrs("R", default).satyrTemplate
            .Spawn(new(-100, -370), PlatformingLevelGroundMovementEnemy.Direction.Right, true);
        play.Play(0.4f);
        Assert.False(satyr.Get<Collider>()!.Enabled);
        Await(() => satyr.direction == PlatformingLevelGroundMovementEnemy.Direction.Left);
        Await(() => satyr.transform.Position.X < 0);
        Assert.Equal(Course.Floor, satyr.transform.Position.Y, 0.1f);
    }

    [Fact]
    public void TheGiantThrowsRowsThatLeaveAWayOutAndStaysDownAtLast()
    {
        var giant = MountainCast.Giant();
        Begin(course => course.Ground(3000).Put(
            new MountainPlatformingLevelCyclopsRocks
            {
                cyclopsBG = course.Put(giant, 900), onTrigger = Cast.Spot(-600, 0), offTrigger = Cast.Spot(600, 0),
                walkSpeed = 260, cyclopsStopOffset = 280, attackDelayRange = new(3, 3),
            },
            0));
        for (var row = 0; row < 2; row++)
        {
            Await(static () => World.Find<MountainPlatformingLevelRock>()?.Get<Collider>()!.Enabled == true);
            var places = World.FindAll<MountainPlatformingLevelRock>().Select(static rock => MathF.Round(rock.transform.Position.X));
            // Eight rocks 340 apart, from -470 to 1910, and the same in both rows, which leaves
            // gaps to stand in.
            Assert.Equal([-470, -130, 210, 550, 890, 1230, 1570, 1910], places.Order());
            Await(static () => World.Find<MountainPlatformingLevelRock>() is null, 4);
        }
        CarryPlayerTo(700);
        Await(() => !giant.SceneObject.Active);
    }

    [Fact]
    public void ARowOfRocksOvertakesARunner()
    {
        var giant = MountainCast.Giant();
        Begin(course => course.Ground(6000).Put(giant, 1000));
        CarryPlayerTo(400);
        giant.DropRocks();
        Await(static () =>
        {
            // The poll itself runs the player on at 490 a second, so the rocks must come down
            // ahead of someone in motion.
            One.transform.AddPosition(x: 490 * Clock.Delta);
            return World.FindAll<MountainPlatformingLevelRock>().Any(static rock =>
                rock.Get<Collider>()!.Enabled && rock.transform.Position.Y < 0 && rock.transform.Position.X > One.center.X);
        }, 4);
    }

    [Fact]
    public void TheCableCarTakesAStragglerAlongAndArrivesEmptyOfEnemies()
    {
        const float Car = 860;
        Begin(
            static course => MountainScenery.AddCrags(MountainCableCar.Lay(course.Ground(300).Section("Car")), (0, 5000)),
            isOneWay: false);
        play.Play(1);
        CarryPlayerTo(Car - 100);
        // He is set back to 600 behind the car's place, outside the 500 checked below, so the ride
        // must have brought him along.
        One.transform.SetPosition(x: Car - 600);
        Await(static () => Lift.elevatorIsMoving);
        Assert.Equal(Car, ViewX, 5f);
        Assert.InRange(One.transform.Position.X, Car - 500, Car);

        Await(static () => World.Find<MountainPlatformingLevelDragon>() is not null
            && World.Find<MountainPlatformingLevelMudman>() is not null);
        Await(static () => !Lift.elevatorIsMoving, 30);
        play.Play(1.2f);
        Assert.Empty(World.FindAll<AbstractPlatformingLevelEnemy>());
        // Enemies cleared away by the time of arrival must not count as kills, so the pacifist run
        // still stands.
        Assert.Equal((false, true), (BrimbleLevelCamera.Current!.cameraLocked, Level.ScoringData!.pacifistRun));
        CarryPlayerTo(Car + 800);
        Assert.Equal((true, Course.Floor), (One.motor.Grounded, MathF.Round(One.transform.Position.Y)));
    }

    [Fact]
    public void TheCyclopsSmashesNeedlesAndFallsAtItsMark()
    {
        var (needle, cyclops) = (MountainCast.Needle(), MountainCast.Cyclops(end: Cast.Spot(1400, 0)));
        Begin(
            course =>
            {
                course.Ground(4000).Put(needle, 1700);
                course.Always(cyclops, course.At(0));
            },
            isOneWay: false);
        CarryPlayerTo(600);
        Assert.False(PlatformingLevel.Current!.useAltQuote);
        CarryPlayerTo(1200);
        Await(() => !needle.IsAlive);
        Assert.True(PlatformingLevel.Current.useAltQuote);
        Await(() => !cyclops.IsAlive);
        var camera = BrimbleLevelCamera.Current!;
        // The end of the cyclops must give the camera back: no lock, no scrolling by itself, no
        // offset.
        Assert.Equal((false, false, false), (camera.cameraLocked, camera.autoScrolling, camera.cameraOffset));
    }

    private MountainPlatformingLevelMiner MinerIn(string state)
    {
        // Looks the miner up again on each poll, because one may die and another take over; with
        // none there, null does not equal true and the wait goes on.
        Await(() => World.Find<MountainPlatformingLevelMiner>()?.animator!.IsIn(state) == true);
        return World.Find<MountainPlatformingLevelMiner>()!;
    }

    private MountainPlatformingLevelWall BeginAtWall()
    {
        var wall = MountainCast.Wall();
        Begin(course =>
        {
            // The platform is made by the course, so it and the trigger are handed to the wall
            // inside this callback, in time for the wait and shots that follow Begin.
            course.Ground(2000).Put(wall, 1100);
            (wall.platform, wall.startTrigger) = (course.Platform(200, up: 400, width: 180).transform, Cast.Spot(-600, 0));
        });
        return wall;
    }
}
