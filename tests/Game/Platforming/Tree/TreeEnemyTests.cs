/*
 * Tries the enemies of one stage, one or a few at a time, on small courses built for each test. A
 * test casts its enemies through TreeCast, lets Begin set them on the course, then moves time on
 * with Play, or with Await until a condition holds, and checks state, hits or sound. Begin has to
 * come before the steps that play, shoot or carry the player. An enemy whose first moments matter
 * is kept inactive until the test wants it.
 */
using static Game.TreePlatformingLevelLogHandler.LogTypes;
using Kind = Game.TreePlatformingLevelLadyBug.Type;
using Look = Game.TreePlatformingLevelMosquito.Type;

namespace Game.Tests;

public sealed class TreeEnemyTests : CourseTest
{
    protected override IEnumerable<KeyValuePair<string, Noise>> Sounds => TreeSounds.All;

    /// <summary>
    /// With 30 health and three logs, the first row's hits leave 29, 20, 19, 9 and 0 health, and 2,
    /// 2, 1, 1 and 0 logs. In the second, 25 at once still costs one log only; in the third, 99 is
    /// more than the whole health and takes all three.
    /// </summary>
    [Theory]
    [InlineData("1 9 1 10 9", "2 2 1 1 0")]
    [InlineData("25 1 4", "2 1 0")]
    [InlineData("99", "0")]
    public void ATowerLosesOneLogAHitFromTheTop(string hits, string left)
    {
        var tower = TreeCast.Tower(30, A, B, C);
        Begin(course => course.Ground(2000).Put(tower, 1100, TreeCast.OnLegs));
        play.Play(2);

        // Select is lazy: the shots are fired while string.Join walks through the counts. The
        // check of IsAlive must therefore come after it, and a second walk would shoot again.
        var counts = hits.Split(' ').Select(damage =>
        {
            Shoot(tower, float.Parse(damage));
            play.Play(1.6f);
            return World.FindAll<TreePlatformingLevelLog>().Count;
        });

        Assert.Equal(left, string.Join(' ', counts));
        Assert.Equal((false, false), (tower.IsAlive, Level.ScoringData!.pacifistRun));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheDragonflyCallsTheLastTraysAfterHisFirstSalvoOrWhenHeFalls(bool isFelled)
    {
        var (near, far) = (TreeCast.Mosquito(Look.AA), TreeCast.Mosquito(Look.BB));
        TreePlatformingLevelDragonfly dragonfly = null!;
        far.SceneObject.Active = false;
        // The dragonfly needs the Transform of something already on the course, so it is made
        // inside the callback and handed out through the variable.
        Begin(course =>
        {
            course.Ground(3000).Put(near, 900, 100);
            var pass = course.Always(new SceneObject("Past"), course.At(1740));
            dragonfly = course.Put(TreeCast.Dragonfly(pass.Transform, near, course.Put(far, 1600, 0)), 1500, 280);
        });
        Await(() => near.isActive);
        CarryPlayerTo(Course.Start + 1200);
        Await(() => dragonfly.animator!.IsIn("Spit"));
        Assert.False(far.SceneObject.Active);

        if (isFelled)
            Shoot(dragonfly);
        Await(() => far.isActive, 12);
    }

    [Fact]
    public void ATowerShotWhileItFallsStillStandsAndSpits()
    {
        var tower = TreeCast.Tower(30, A, D, B);
        // Kept inactive through Begin, so that its fall starts when the test wakes it and the shot
        // comes a known time later.
        tower.SceneObject.Active = false;
        Begin(course => course.Ground(2000).Put(tower, 1100, TreeCast.OnLegs));
        tower.SceneObject.Active = true;
        play.Play(1);
        Shoot(tower, 1);

        Await(static () => World.Find<BasicProjectile>() is not null);
        // One of three logs went with the hit; the other two must rest at 0 and 80, give or take
        // the rounding.
        Assert.Equal([0, 80], tower.logs.Select(static log => MathF.Round(log.transform.LocalPosition.Y)));
    }

    [Fact]
    public void ATowerSpitsAsSoonAsItStandsHoweverFarAway()
    {
        var tower = TreeCast.Tower(30, A, B);
        Begin(course => course.Ground(3000).Put(tower, 2500, TreeCast.OnLegs));
        Await(static () => World.Find<BasicProjectile>() is not null, 4);
        // Proves that the distance was great enough for the test to mean anything: the tower spat
        // while out of hearing.
        Assert.False(Lookout.Hears(tower.transform.Position2D));
    }

    [Fact]
    public void AWoodpeckerShrugsOffShotsAndStrikesItsMark()
    {
        var bird = TreeCast.Woodpecker();
        Begin(course => course.Ground(2000).Put(bird, Spawn, TreeCast.Perch));
        Shoot(bird);

        Await(() => bird.animator!.IsIn("Strike"));
        Assert.Empty(play.Hits);
        // The bird must reach the floor exactly. The count below then shows that the whole strike,
        // down and up again, hurt just once.
        Await(() => bird.transform.Position.Y == Course.Floor, 0.3f);
        Await(() => bird.animator!.IsIn("Idle"));
        Assert.Equal((Course.Floor + TreeCast.Perch, 1), (bird.transform.Position.Y, play.Hits.Count));
    }

    [Fact]
    public void AMosquitoSagsUnderItsRiderDropsHimAndComesBack()
    {
        var mosquito = TreeCast.Mosquito(Look.AA, pencilAfter: 1);
        Begin(course => course.Ground(2000).Put(mosquito, Spawn, 200));
        Await(() => mosquito.isActive);
        One.motor.OnPitKnockUp(Course.Floor, 1.3f);
        Await(() => One.transform.Parent == mosquito.platform.transform);

        play.Play(0.6f);
        // This is a height in the world, whereas the 200 given to Put counts from the course's
        // floor.
        Assert.Equal(-30, mosquito.transform.Position.Y, 0.1f);
        Await(static () => World.Find<BasicProjectile>() is not null, 0.5f);

        mosquito.KillPlatform();
        Await(static () => One.transform.Position.Y <= Course.Floor + 1, 1);
        Assert.False(mosquito.isActive);
        Await(() => mosquito.isActive, 4);
    }

    /// <summary>
    /// Measured from the dragonfly at 1500, so the mosquito hovers at 680, 930, 1180, 1430 or 1680,
    /// on both sides of her.
    /// </summary>
    [Theory]
    [InlineData(-820)]
    [InlineData(-570)]
    [InlineData(-320)]
    [InlineData(-70)]
    [InlineData(180)]
    public void TheDragonflyFindsAMosquitoNearOrFarAndHoldsTheViewUntilHeHasFallen(float beside)
    {
        var mosquito = TreeCast.Mosquito(Look.AA);
        TreePlatformingLevelDragonfly dragonfly = null!;
        Begin(course =>
        {
            course.Ground(3000).Put(mosquito, 1500 + beside, -50);
            var pass = course.Always(new SceneObject("Past"), course.At(1740));
            dragonfly = course.Put(TreeCast.Dragonfly(pass.Transform, mosquito), 1500, 280);
        });
        Await(() => mosquito.isActive);
        CarryPlayerTo(Course.Start + 1200);

        Await(() => !mosquito.isActive, 8);

        Shoot(dragonfly);
        // Long enough to see that the blow alone doesn't free the view; it is freed once she is no
        // longer alive.
        play.Play(2);
        Assert.True(BrimbleLevelCamera.Current!.cameraLocked);
        Await(() => !dragonfly.IsAlive, 2);
        Assert.False(BrimbleLevelCamera.Current.cameraLocked);
    }

    [Fact]
    public void AnEmberSentAgainFliesItsWholePath()
    {
        var ember = TreeCast.Ember(new(new(0, -320, 0), new(0, 320, 0)));
        Begin(course => course.Ground(2000).Put(ember, 900, 200));
        ember.Activate();
        play.Play(1);
        Shoot(ember);
        ember.Activate();

        // The second flight must last between 1.8 and 2.3. Had it gone on from where the shot
        // ended the first, after 1, it would be over by 1.3 at the latest and fail here.
        play.Play(1.8f);
        Assert.True(ember.isActivated);
        Await(() => !ember.isActivated, 0.5f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABeetleInReserveIsUnseenUnheardAndHarmless(bool isShot)
    {
        var beetle = TreeCast.Beetle(new(new(0, 0, 0), new(-200, -100, 0), new(0, -200, 0)));
        Begin(course => course.Ground(2000).Put(beetle, 900, 400));
        // The second run shows that a beetle sent out again gets back its looks, its collider and
        // its sound, all of which the end of the first took away.
        for (var run = 0; run < 2; run++)
        {
            beetle.Activate();
            play.Play(0.3f);
            Assert.Equal((true, true, true), Signs());
            if (isShot)
                Shoot(beetle);
            Await(() => !beetle.isActivated, isShot ? 1.2f : 3);
            play.Play(0.3f);
            Assert.Equal((false, false, false), Signs());
        }

        (bool, bool, bool) Signs() => (
            beetle.Get<Renderer>()!.Enabled, beetle.Get<Collider>()!.Enabled,
            AudioManager.CheckIfPlaying("level_platform_beetle_idle_loop"));
    }

    [Theory]
    [InlineData("GF", Kind.GroundFast, 1, false)]
    [InlineData("GS", Kind.GroundSlow, 1, false)]
    [InlineData("BS", Kind.BounceSlow, -1, true)]
    [InlineData("P", Kind.BouncePink, -1, true)]
    [InlineData("?", Kind.BounceFast, 1, true)]
    public void LadybugsComeAsTheirCodeSays(string code, Kind kind, int way, bool bounces)
    {
        // The next ladybug is 20 away, so the one found is the one that the code asked for.
        Begin(course => course.Ground(3000).Between(TreeCast.Ladybugs(code, "R", every: new(20, 20)), 900, 2900));
        CarryPlayerTo(400);
        Await(static () => World.Find<TreePlatformingLevelLadyBug>() is not null);
        var ladybug = World.Find<TreePlatformingLevelLadyBug>()!;

        play.Play(1);

        Assert.Equal((kind, way, kind == Kind.BouncePink), (ladybug.type, (int)ladybug.direction, ladybug.canParry));
        Assert.Equal(bounces, ladybug.transform.Position.Y > Course.Floor + 100);
    }

    [Fact]
    public void TheSwarmHasNoPinkAndItsButterfliesComeAgain()
    {
        Begin(static course => course.Ground(2000).Always(TreeCast.Butterflies(), default));
        play.Play(1);
        Assert.Equal((61, 0), (World.FindAll<TreePlatformingLevelButterfly>().Count, World.FindAll<ParrySwitch>().Count));

        Await(static () => World.Find<ParrySwitch>() is not null, 90);
        var pink = World.Find<ParrySwitch>()!;
        pink.OnParryPostPause(One);
        Assert.False(pink.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void TheHollowIsHeardOnlyInsideIt()
    {
        Begin(static course => course.Ground(3000).Always(new TreePlatformingLevelAudioArea { startPoint = 0, endPoint = 400 }, default));
        Assert.False(IsHeard());
        CarryPlayerTo(200);
        play.Play(1.5f);
        CarryPlayerTo(420);
        // Only 20 past the end, the sound must outlast the first 0.5 and be gone within 1 more: it
        // fades and isn't cut off.
        play.Play(0.5f);
        Assert.True(IsHeard());
        Await(static () => !IsHeard(), 1);

        static bool IsHeard() => AudioManager.CheckIfPlaying(TreePlatformingLevelAudioArea.Key);
    }
}
