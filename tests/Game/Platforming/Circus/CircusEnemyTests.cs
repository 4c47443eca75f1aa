/*
 * Tests the enemies and props of the circus course one by one. Begin sets up a course, mostly flat
 * ground with a single thing put on it. Await plays on until a condition holds, Shoot and
 * CarryPlayerTo force events, and play.Hits and Level.ScoringData show what came of them.
 * World.Find and World.FindAll pick up what the enemies spawn meanwhile. Several waits run twice
 * or more, since one pass would not show that the behaviour repeats.
 */
namespace Game.Tests;

public sealed class CircusEnemyTests : CourseTest
{
    protected override IEnumerable<KeyValuePair<string, Noise>> Sounds => CircusSounds.All;

    [Fact]
    public void ATrampolineComesToThePlayerAndThrowsHimAgainAndAgain()
    {
        Begin(static course => course.Ground(2000).Put(CircusCast.Trampoline(Course.Floor + 260), Spawn + 170));

        // The second throw counts only after he has come down below 100, so one high flight can't
        // pass for two.
        for (var i = 0; i < 2; i++)
        {
            Await(static () => One.transform.Position.Y > Course.Floor + 530);
            Await(static () => One.transform.Position.Y < Course.Floor + 100);
        }
        Assert.Empty(play.Hits);
    }

    [Theory]
    [InlineData(false, 1620, 455)]
    [InlineData(true, 1905, 390)]
    public void WhoIsLeftRightBeforeTheTallPoleOrTheStandIsStillThrownAboveIt(bool isStand, float x, float height)
    {
        Begin(course => (isStand ? CircusScene.Refreshments : (Action<Course>)CircusScene.Turnstiles)(course));
        var foot = new Vector2(Course.Start + x, Course.Floor);
        One.motor.OnTrampolineKnockUp(foot.Y + 300);
        CarryPlayerTo(foot.X);

        // As if the view's wall stood at his back, and he kept jumping for the shelf.
        Await(() =>
        {
            // Put back to the same place at each check, he can't drift away from the obstacle. He
            // is thrown anew only from the floor itself, not from something higher that he has
            // landed on.
            One.transform.SetPosition(x: foot.X);
            if (One.motor.Grounded && One.transform.Position.Y < foot.Y + 1)
                One.motor.OnTrampolineKnockUp(foot.Y);
            return One.transform.Position.Y > foot.Y + height;
        });
    }

    [Fact]
    public void ATrampolineSleepsAtTheEndOfItsRangeAndJinglesWhenWoken()
    {
        var trampoline = CircusCast.Trampoline(0);
        Begin(course => course.Ground(2000).Put(trampoline, 1140));

        Await(() => trampoline.animator!.IsIn("Sleep"));
        Assert.InRange(trampoline.transform.Position.X, 340, 350);
        Assert.False(AudioManager.CheckIfPlaying("circus_trampoline_idle_loop"));

        CarryPlayerTo(-100);
        Await(() => trampoline.animator!.IsIn("Idle"), 1);
        Assert.True(AudioManager.CheckIfPlaying("circus_trampoline_idle_loop"));
    }

    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0f, 4)]
    [InlineData(0f, 0, 2)]
    [InlineData(0.3f, 1, 0, 3)]
    public void ThePoleClosesEveryGap(float between, params int[] shot)
    {
        Begin(static course => course.Ground(2000).Put(CircusCast.Pole(5), 1000, 54));
        var bots = World.FindAll<CircusPlatformingLevelPoleBot>().OrderBy(Height).ToList();
        var places = bots.ConvertAll(Height);

        // The list keeps the order from before the first shot, so an index means the same bot
        // throughout, counted from the bottom.
        foreach (var index in shot)
        {
            Shoot(bots[index]);
            if (between > 0)
                play.Play(between);
        }
        play.Play(3);

        // Survivors must fill the lowest places without a gap: with five bots and shots at 0 and
        // 2, the three left stand at places 0, 1 and 2.
        Assert.Equal(places[..^shot.Length], bots.Where(static bot => bot.IsAlive).Select(Height), static (a, b) => MathF.Abs(a - b) < 1);

        static float Height(Component bot) => bot.Transform.Position.Y;
    }

    [Fact]
    public void APinkBalloonOutlivesAParryAndBurstsOnceEvenOutOfSight()
    {
        var template = CircusCast.Balloon();
        Begin(static course => course.Ground(2000));
        var balloon = template.CopyAt(new(900, 100));
        balloon.Init(0, "0,90,180", 'P');

        balloon.OnParry(One);
        play.Play(1);
        Assert.Equal((true, true, 1), (balloon.IsAlive, balloon.canParry, Level.ScoringData!.numParries));

        Shoot(balloon);
        play.Play(0.1f);
        // Hit again shortly after the first shot, the balloon may still throw just one set of
        // tacks: three, one for each angle given to Init.
        Shoot(balloon);
        Await(() => !balloon.IsAlive, 1);
        var tacks = World.FindAll<BasicProjectile>();
        // Half a turn may come out as 180 or -180, hence the absolute value.
        Assert.Equal([0, 90, 180], tacks.Select(static tack => MathF.Abs(MathF.Round(tack.transform.Angle))).Order());
    }

    [Fact]
    public void ARunnerTurnsInHerPenAndHerBallStaysInIt()
    {
        var runner = CircusCast.BallRunner(run: 300, startPosition: 0.5f);
        Begin(course => course.Ground(600).Step(-80).Ground(500).Step(80).Ground(600).Put(runner, 700, CircusCast.BallSize));
        var ball = runner.ball.transform;
        for (var i = 0; i < 2; i++)
        {
            Await(() => ball.Position.X > 350);
            Await(() => ball.Position.X < 70);
        }

        Shoot(runner);
        // Once she is shot, the ball must swing wider than before, past 400 and 20 where 350 and
        // 70 were enough, with a limit of 2 for each way.
        for (var i = 0; i < 3; i++)
        {
            Await(() => ball.Position.X > 400, 2);
            Await(() => ball.Position.X < 20, 2);
        }
        // The pen's ground lies 80 lower than the rest, so a ball 35 below the course's floor is
        // still inside.
        Assert.Equal(Course.Floor - 35, ball.Position.Y, 0.1f);
    }

    [Fact]
    public void ABellRestsAfterItIsRungAndGivesNoReward()
    {
        var bell = CircusCast.Bell(rise: 10);
        Begin(course => course.Ground(2000).Put(bell, Spawn, 60));

        bell.OnParry(One);
        play.Play(0.3f);
        // The bell can't be touched at 0.3 after the parry, but can again at 0.6.
        Assert.False(bell.Get<Collider>()!.Enabled);
        play.Play(0.3f);

        Assert.Equal((true, 0, 0), (bell.Get<Collider>()!.Enabled, Level.ScoringData!.numParries, play.Hits.Count));
    }

    [Fact]
    public void TheMagicianStaysAsLongAsHisStarAndComesAgain()
    {
        var magician = CircusCast.Magician(-300, 300, new Vector2(400, 200));
        Begin(course => course.Ground(2000).Put(magician, 900));
        play.Play(2);
        Assert.False(magician.IsThere);

        CarryPlayerTo(-200);
        for (var i = 0; i < 2; i++)
        {
            Await(static () => World.Find<CircusPlatformingLevelMagicianBullet>() is not null);
            Await(() => !magician.IsThere);
            // Star and magician have to vanish together: as soon as he is found gone, no star may
            // be left.
            Assert.Null(World.Find<CircusPlatformingLevelMagicianBullet>());
        }
        Assert.NotEmpty(play.Hits);
    }

    [Fact]
    public void TheBoothsRowsMarchToAndFroUntilItIsWrecked()
    {
        var booth = CircusCast.Arcade();
        Begin(course => course.Ground(2000).Put(booth, 1240));
        var columns = new Dictionary<BasicProjectile, float>();
        // Notes where each dart was first seen. TryAdd leaves known darts alone, and darts that
        // are gone still count.
        bool Counts(int darts)
        {
            World.FindAll<BasicProjectile>().ForEach(dart => columns.TryAdd(dart, MathF.Round(dart.transform.Position.X)));
            return columns.Count >= darts;
        }

        Await(() => Counts(8));
        var x = columns.Values.ToList();
        // The first two darts lie 100 apart, and the last two as far apart in the other direction,
        // so the steps cancel out: 100 + -100 is 0.
        Assert.Equal((100, 0), (MathF.Abs(x[1] - x[0]), x[1] - x[0] + x[7] - x[6]));

        Shoot(booth);
        // Once shot, the booth must throw no ninth dart, though it stays alive.
        Assert.False(play.PlayUntil(() => Counts(9), 6));
        Assert.True(booth.IsAlive);
    }

    [Fact]
    public void ABallDropsThePlankForAWhileAndBeatingTheElephantsIsNoKill()
    {
        var cannon = CircusCast.Cannon(startTrigger: -600);
        Begin(course =>
        {
            course.Ground(2000).Put(cannon, 1200);
            course.Put(CircusCast.Dunk(course.Platform(Spawn, 10, 200), CircusCast.HighLane), Spawn, 10);
        });
        var plank = World.Find<CircusPlatformingLevelDunkPlatform>()!.platform;

        for (var i = 0; i < 2; i++)
        {
            Await(() => !plank.Enabled);
            Await(() => plank.Enabled, 1.2f);
        }

        // Damage equal to the cannon's health is not yet enough to kill; the next point is.
        Shoot(cannon, cannon.health);
        Assert.False(cannon.ownHealth!.IsDead);
        Shoot(cannon, 1);
        Await(() => cannon.transform.Position.Y >= 1220, 4);
        Assert.True(Level.ScoringData!.pacifistRun);
    }

    [Theory]
    [InlineData("L", 900, -900)]
    [InlineData("R", -900, 900)]
    public void APretzelStartsOutOfSightAndEndsWithHerRow(string side, float first, float last)
    {
        // A second row would need a delay of 99, so just one comes during the test. The path's
        // seven points run from -900 to 900 in steps of 300.
        var spawner = new CircusPlatformingLevelPretzelSpawner
        {
            pretzelTemplate = CircusCast.Pretzel(), sideString = side, spawnDelay = new(99, 99), initalSpawnDelay = new(4, 4),
            path = [.. Enumerable.Range(-3, 7).Select(static i => new Vector2(i * 300, 0))],
        };
        Begin(course => course.Ground(2000).Between(spawner, Spawn - 50, 1500));
        Await(static () => World.Find<CircusPlatformingLevelPretzel>() is not null);
        var pretzel = World.Find<CircusPlatformingLevelPretzel>()!;
        var place = pretzel.transform.Position2D;
        Assert.Equal(new(first, 0), place);

        // place is renewed as long as the pretzel lives and so ends as her last position. A drop
        // below 0 stops the wait too and then fails the comparison.
        Await(() => !pretzel.IsAlive || (place = pretzel.transform.Position2D).Y < 0, 15);

        Assert.Equal((new(last, 0), true), (place, Level.ScoringData!.pacifistRun));
    }

    [Fact]
    public void SauceInTheAirTurnsHarmfulAtTheLineAndKeepsComing()
    {
        var stand = CircusCast.Hotdog();
        Begin(course => course.Ground(2000).Put(new StartHotdog { hotdog = course.Put(stand, 1200) }, 500));
        play.Play(8);
        Assert.Empty(play.Hits);

        CarryPlayerTo(-100);
        play.Play(0.05f);
        Assert.All(World.FindAll<CircusPlatformingLevelHotdogProjectile>(), static blob => Assert.True(blob.Get<Collider>()!.Enabled));
        play.Play(4);
        Assert.NotEmpty(play.Hits);
        var flying = World.FindAll<CircusPlatformingLevelHotdogProjectile>();
        // Blobs already in the air are left out, so a new one must have been thrown.
        Await(() => World.FindAll<CircusPlatformingLevelHotdogProjectile>().Except(flying).Any(), 2);

        Shoot(stand);
        play.Play(2);
        Assert.True(stand.IsAlive);
        Await(() => !stand.IsAlive, 2);
    }

    [Fact]
    public void AWreckGoesOnBurstingAfterAPause()
    {
        var stand = CircusCast.Hotdog();
        Begin(course => course.Ground(2000).Put(stand, 1200));
        stand.Get<LevelBossDeathExploder>()!.ExplodeFor(1);
        PauseManager.Pause();
        play.Play(2);
        PauseManager.Unpause();

        // Bursts is evaluated anew at each use, so the effects from before the wait have to be
        // kept in a list to tell new ones apart.
        var before = Bursts().ToList();
        Await(() => Bursts().Except(before).Any(), 0.5f);

        static IEnumerable<Effect> Bursts() => World.FindAll<Effect>()
            .Where(static effect => effect.Name.Contains(Level.Current!.LevelResources.levelBossDeathExplosion.Name));
    }

    [Fact]
    public void CloudsHurryWithTheCameraAndSettleWithoutIt()
    {
        var strip = new ScrollingSprite { speed = 10 };
        var cloud = new SceneObject("Cloud", y: 100) { new SpriteRenderer { Sprite = new(CircusScene.Art + "clouds-1.svg") }, strip };
        Begin(course => course.Ground(4000).Decor(
            new SceneObject("Sky") { cloud, new CircusPlatformingLevelClouds { cloudPieces = [new(cloud.Transform, 300, 1000, 4)] } }, 0));

        CarryPlayerTo(2000);
        // While the camera hurries, the strip runs at 10 times 4, which is 40, and the cloud has
        // gone from 100 to 300.
        Assert.Equal((40, 300), (strip.speed, cloud.Transform.Position.Y));
        Await(() => strip.speed == 10);
    }
}
