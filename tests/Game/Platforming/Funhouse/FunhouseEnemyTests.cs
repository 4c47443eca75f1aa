/*
 * Plays small corridor scenes with funhouse enemies and checks how these treat players, the score
 * and one another. A test makes its enemy through FunhouseCast, usually lays it on the course
 * inside Begin, moves time on with play.Play for a fixed span or Await for a condition, and then
 * reads World, One, play.Hits or Level.ScoringData. Begin has to run before One is placed or play
 * is used, and enemies spawned by hand from a template come after it.
 */
namespace Game.Tests;

public sealed class FunhouseEnemyTests : CorridorTest
{
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void ABeltCarriesOnlyWhoStandsOnIt(bool runsRight, bool hangs)
    {
        var belt = FunhouseCast.Belt(runsRight);
        // A vertical scale of -1 makes the belt hang, so it is put at the scene's full height and
        // the player is turned over to stand on it.
        belt.Transform.SetScale(y: hangs ? -1 : 1);
        Begin(course => course.Put(belt, 700, hangs ? FunhouseScene.Height : 0));
        if (hangs)
            TurnOver(One);
        One.transform.SetPosition(x: 60);

        play.Play(0.5f);
        // The sign makes the belt's own direction positive in both cases: 105 to 125 in half a
        // second is 210 to 250 a second. Carried left from 60 to -55, he scores 115.
        Assert.InRange((One.transform.Position.X - 60) * (runsRight ? 1 : -1), 105, 125);
        play.Play(1.5f);
        Assert.Empty(One.motor.velocityManager.forces);
    }

    [Fact]
    public void WhoDiesOnABeltIsNotPushedInTheNextLife()
    {
        Begin(static course => course.Put(FunhouseCast.Belt(runsRight: true), 700), Alone with { Players = 2, IsMortal = true });
        One.transform.SetPosition(x: 0);
        play.Play(0.1f);
        One.stats.SetHealth(1);

        Hurt(One, 1);
        play.Play(1);

        Assert.Empty(One.motor.velocityManager.forces);
    }

    [Fact]
    public void AWallHoldsTheViewAndSendsTwoCarsFromEachMouthInTurn()
    {
        var wall = FunhouseCast.Knave();
        Begin(course => course.Put(wall, 1400, FunhouseScene.Middle));
        One.transform.SetPosition(x: 300);
        var cars = new Dictionary<FunhousePlatformingLevelCar, float>();

        // TryAdd is true just for a car not seen before, so each car is stored once, with its
        // height on first sight. Exists goes on through the list until the sixth is added, and
        // since nothing is removed the values come out in order of arrival.
        Await(
            () => World.FindAll<FunhousePlatformingLevelCar>().Exists(car => cars.TryAdd(car, car.transform.Position.Y) && cars.Count == 6),
            20);

        // Cars on the floor become B and others T, so a pair above, a pair below and a pair above
        // read TTBBTT. Either mouth may begin.
        Assert.Matches("^(TTBBTT|BBTTBB)$", string.Concat(cars.Values.Select(static y => y == Floor ? 'B' : 'T')));
        Assert.Equal(wall.transform.Position.X + 140, Lookout.View.MaxX, 8f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWallFallsOnceAndOnlyAShotCostsThePeace(bool isShot)
    {
        var wall = FunhouseCast.Queen();
        Begin(course => course.Put(wall, 1400, FunhouseScene.Middle));
        One.input.actions.SetAxis(nameof(BrimbleButton.MoveHorizontal), 1);

        // While the camera still glides
        Await(static () => BrimbleLevelCamera.Current!.autoScrolling);
        if (isShot)
            Hurt(wall);
        Await(() => wall.IsDead && One.transform.Position.X > wall.transform.Position.X + 400, 30);
        One.input.actions.SetAxis(nameof(BrimbleButton.MoveHorizontal), 0);
        play.Play(4);
        // The level's end reaches a wall that has already fallen, and finding no Effect afterwards
        // shows that it does not blow up again.
        wall.OnLevelEnd();

        Assert.Equal((!isShot, null), (Level.ScoringData!.pacifistRun, World.Find<Effect>()));
        Assert.Equal(One.center.X, Lookout.View.Center.X, 5f);
    }

    [Fact]
    public void ALossBlowsUpNoWallThatIsStillOutOfSight()
    {
        var wall = FunhouseCast.Queen();
        Begin(course => course.Put(wall, 2200, FunhouseScene.Middle));

        LevelEnd.Lose();

        Assert.False(play.PlayUntil(static () => BrimbleLevelCamera.Current!.isShaking, 1));
    }

    [Theory]
    [InlineData(200, 900)]
    [InlineData(900, 200)]
    public void TwoRocketsEachWatchBothPlayers(float first, float second)
    {
        var template = FunhouseCast.Rockets("B", "R", every: new(20, 20)).enemyTemplate;
        Begin(casting: Alone with { Players = 2 });
        var two = PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;
        two.transform.SetPosition(x: One.transform.Position.X + 400);
        // Gaps count from player two, who stands 400 beyond player one, so 200 and 900 are 600 and
        // 1300 from player one. The near rocket rises in time by noticing player two, whichever of
        // the pair was spawned first.
        var rockets = Array.ConvertAll((float[])[first, second], gap =>
            template.Spawn(new(two.center.X + gap, Floor), PlatformingLevelGroundMovementEnemy.Direction.Left, false));
        Array.ForEach(rockets, static rocket => ((FunhousePlatformingLevelRocket)rocket).Init(gravityReversed: false));

        Await(() => rockets[first < second ? 0 : 1].transform.Position.Y > Floor + 20, 0.5f);
    }

    [Fact]
    public void DucksAndCarsKeepApartAndSwapSides()
    {
        Begin(static course => course.Between(FunhouseCast.Traffic(), 200, 2500));

        foreach (var (ducks, cars) in ((float, float)[])[(Floor, Ceiling), (Ceiling, Floor)])
        {
            Await(() => World.FindAll<FunhousePlatformingLevelCar>().Count(car => car.transform.Position.Y == cars) == 4);
            var convoy = World.FindAll<FunhousePlatformingLevelDuck>().FindAll(duck => duck.transform.Position.Y == ducks);
            Assert.Equal((4, 1), (convoy.Count, convoy.Count(static duck => duck.isBigDuck)));
            Assert.Contains(convoy, static duck => duck.canParry);
        }
    }

    [Fact]
    public void ACarRunsADuckOverAndNobodyIsToBlame()
    {
        var traffic = FunhouseCast.Traffic();
        Begin();
        var duck = traffic.bigDuckTemplate.Spawn(new(300, Floor), isTop: false);
        traffic.carTemplateNormal.CopyAt(new(600, Floor)).Init(isTop: false, 500, 0);

        Await(() => !duck.IsAlive, 2);

        Assert.True(Level.ScoringData!.pacifistRun);
    }

    [Theory]
    [InlineData("B", Floor, Ceiling)]
    [InlineData("T", Ceiling, Floor)]
    public void ARocketWalksUpToAPlayerAndBurstsOnTheOtherSide(string surface, float from, float to)
    {
        Begin(course => course.Between(FunhouseCast.Rockets(surface, "R", every: new(20, 20)), 200, 2500));
        Await(static () => World.Find<FunhousePlatformingLevelRocket>() is not null);
        Assert.Equal(from, World.Find<FunhousePlatformingLevelRocket>()!.transform.Position.Y, 0.1f);

        Await(static () => World.Find<FunhousePlatformingLevelExplosionFX>() is not null);

        var burst = World.Find<FunhousePlatformingLevelExplosionFX>()!.transform.Position;
        // The rocket goes off 285 to 300 ahead of the player, before it reaches him, and the burst
        // shows within 60 of the opposite surface.
        Assert.InRange(burst.X - One.center.X, 285, 300);
        Assert.Equal(to, burst.Y, 60f);
    }

    [Fact]
    public void AJackInTheBoxWhoIsHitThrowsNothingUntilNextTime()
    {
        var box = FunhouseCast.JackinBox();
        Begin(course => course.Put(box, 900, FunhouseScene.Middle));
        Await(() => box.animator!.IsIn("Jack_In", FunhouseBoxPuppet.JackLayer));
        Await(() => box.animator!.IsIn("Jack_Head", FunhouseBoxPuppet.JackLayer));
        var earlier = World.FindAll<FunhousePlatformingLevelJackinBoxProjectile>();
        // Projectiles already in flight are left out, so this turns true just for a throw made
        // after the hit.
        bool HasThrown() => World.FindAll<FunhousePlatformingLevelJackinBoxProjectile>().Except(earlier).Any();

        Hurt(box.jack.Get<DamageReceiver>()!);

        Assert.False(play.PlayUntil(HasThrown, 4));
        Await(HasThrown, 3);
        Await(() => play.Hits.Count > 0);
    }

    [Fact]
    public void AJackFindsItsPlayerAndIsSpent()
    {
        var template = FunhouseCast.Jacks(isBottom: true).jackTemplate;
        Begin();
        template.Spawn(new(-150, -350), fromBottom: true);
        var jack = World.Find<FunhousePlatformingLevelJack>();

        Await(() => !jack.IsAlive, 5);

        Assert.Single(play.Hits);
    }

    [Fact]
    public void LettersRideWithTheirTubaUntilItIsBeaten()
    {
        var tuba = FunhouseCast.Tuba();
        Begin(course => course.Put(tuba, 1200));
        Await(static () => World.FindAll<FunhousePlatformingLevelTubaProjectile>().Count == 2);
        var letter = World.FindAll<FunhousePlatformingLevelTubaProjectile>()[^1].transform;
        play.Play(0.1f);
        Assert.Equal(tuba.root.Position.Y, letter.Position.Y, 1f);

        Hurt(tuba);
        // Once the tuba is beaten its movement must no longer carry the letter, which has to keep
        // this height for a full second.
        var y = letter.Position.Y;
        play.Play(1);

        Assert.Equal(y, letter.Position.Y, 0.1f);
        Await(() => !tuba.IsAlive, 2.2f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStarFiresStraightAndAskewByTurns(bool isArmoured)
    {
        var star = FunhouseCast.StarCannon(new(new(0, 0, 0), new(0, 50, 0)), isArmoured);
        Begin(course => course.Put(star, 900, FunhouseScene.Middle));
        var sparks = new Dictionary<Component, int>();

        // Adding 360 before the remainder brings negative angles into 0 to 359: -45 becomes 315,
        // and -0.001 rounds to 360 and so to 0.
        Await(() => World.FindAll<FunhousePlatformingLevelCannonProjectile>()
            .Exists(spark => sparks.TryAdd(spark, (int)MathF.Round(spark.transform.Angle + 360) % 360) && sparks.Count == 8));
        Hurt(star);
        play.Play(0.1f);

        // The first eight sparks must have eight different angles, so a volley repeated without
        // the turn of 45 degrees would show up as duplicates.
        Assert.Equal([0, 45, 90, 135, 180, 225, 270, 315], sparks.Values.Order());
        Assert.Equal(isArmoured, star.IsAlive);
    }
}
