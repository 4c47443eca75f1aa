/*
 * Tries the forest's enemies one at a time on a short bare course. Each test lays ground and cast
 * through Begin, lets the play run until something happens or time is up, and then compares places
 * and states. Course positions count from the section's start, world positions do not: the
 * player's 240 is world x -400, so 1400 on the course is 760 in the world. Shoot deals 1000 damage
 * unless told otherwise, far more than a blob's 8 health.
 */
namespace Game.Tests;

public sealed class ForestEnemyTests : CourseTest
{
    [Fact]
    public void ABlobLiesHarmlessAndComesBackWhole()
    {
        var blob = ForestCast.Blob();
        Begin(course => course.Ground(2000).Put(blob, 1400));

        Shoot(blob);
        var place = blob.transform.Position;
        play.Play(2.5f);
        // The kill counts at once, though the blob is to rise again: it lies in place with its
        // collider off, and the pacifist run is over.
        Assert.Equal((place, false, false), (blob.transform.Position, blob.Get<Collider>()!.Enabled, Level.ScoringData!.pacifistRun));

        Await(() => blob.transform.Position.X < place.X - 50, 3);
        Assert.Equal((8, true), (blob.Health, blob.Get<Collider>()!.Enabled));

        // After the level's end it must stay down. Six seconds are longer than the 5.5 at most
        // that its return took above.
        blob.OnLevelEnd();
        play.Play(6);
        Assert.True(blob.animator!.IsIn("Melted"));
    }

    [Fact]
    public void AGruntFloatsDownAndTurnsOnThePlayer()
    {
        var template = ForestCast.Grunt();
        Begin(static course => course.Ground(2000));
        // Sent off to the right while the player stands to the left at -400, so reaching x 200
        // proves that it turned round.
        var grunt = template.Spawn(new(300, 300), PlatformingLevelGroundMovementEnemy.Direction.Right, true);
        grunt.Float();

        play.Play(1);
        // From height 300 to about 70 in one second, straight down.
        Assert.InRange(Vector2.Distance(new(300, 70), grunt.transform.Position2D), 0, 10);
        Await(() => grunt.transform.Position.X < 200);
        Assert.Equal(Course.Floor, grunt.transform.Position.Y, 0.1f);
    }

    [Fact]
    public void EveryThirdOrFourthSporeIsPink()
    {
        Begin(static course => course.Ground(2000).Put(ForestCast.Mushroom(), 600));
        var spores = new Dictionary<AbstractProjectile, bool>();

        Await(
            () =>
            {
                // Keyed by spore, so one seen in many frames counts once, and the entries keep the
                // order in which the spores came.
                World.FindAll<ForestPlatformingLevelMushroomProjectile>().ForEach(spore => spores[spore] = spore.CanParry);
                return spores.Count > 12;
            },
            40);

        // Two or three plain spores before each pink one. Thirteen spores thus hold three pink
        // ones in groups of four, or four in groups of three, with a few plain ones left over.
        Assert.Matches("^(-{2,3}P){3,4}-*$", string.Concat(spores.Values.Select(static isPink => isPink ? 'P' : '-')));
        Assert.NotEmpty(play.Hits);
    }

    /// <summary>
    /// The platform hangs 250 above the floor. A seed drops through one that can be fallen through
    /// and bursts at height 0; a firm one stops it at 250.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 250)]
    public void ASeedComesDownNearThePlayerOnWhatIsFirm(bool canFallThrough, float height)
    {
        Begin(course =>
        {
            course.Ground(2000).Put(ForestCast.Lobber(), 700);
            course.Platform(new LevelPlatform { canFallThrough = canFallThrough }, 450, 250, 800);
        });

        Await(static () => World.Find<ForestPlatformingLevelLobberProjectileExplosion>() is not null);

        var burst = World.Find<ForestPlatformingLevelLobberProjectileExplosion>()!.transform.Position;
        Assert.InRange(burst.Y - Course.Floor - height, -20, 20);
        Assert.InRange(burst.X - One.transform.Position.X, -160, 160);
    }

    [Fact]
    public void AcornsAreMeantForBothPlayersInTurn()
    {
        Begin(static course => course.Ground(2000).Put(ForestCast.AcornMaker(), 900), players: 2);
        // Moves player one away from his partner, so that x -530 tells whose head an acorn falls
        // on.
        One.transform.SetPosition(x: -600);
        var victims = new Dictionary<ForestPlatformingLevelAcorn, bool>();

        Await(
            () =>
            {
                foreach (var acorn in World.FindAll<ForestPlatformingLevelAcorn>().Where(static acorn => acorn.animator!.IsIn("Fall")))
                    victims.TryAdd(acorn, acorn.transform.Position.X < -530);
                return victims.Count == 4;
            },
            40);

        Assert.Equal(2, victims.Values.Count(static isOne => isOne));
    }

    [Fact]
    public void AnAcornDropsOnThePlayerAndShedsOnePropeller()
    {
        var template = ForestCast.Acorn();
        Begin(static course => course.Ground(2000));
        template.Spawn(new(400, 250), ForestPlatformingLevelAcorn.Direction.Left);
        var acorn = World.Find<ForestPlatformingLevelAcorn>()!;

        Await(() => acorn.transform.Position.Y < 100);
        // It flew in from x 400 and let itself fall within 10 of the player's centre.
        Assert.Equal(One.center.X, acorn.transform.Position.X, 10f);
        Shoot(acorn);

        Assert.Single(World.FindAll<ForestPlatformingLevelAcornPropeller>());
    }

    [Theory]
    [InlineData(0.05f, false)]
    [InlineData(0.3f, true)]
    public void AFelledMakerTakesOnlyTheAcornInItsChimney(float age, bool fliesOn)
    {
        var maker = ForestCast.AcornMaker();
        Begin(course => course.Ground(2000).Put(maker, 1100));
        // Waiting for no acorn and then for one catches it fresh, so age counts from its
        // appearance: at 0.05 seconds it dies with the maker, at 0.3 it is out and flies on.
        Await(static () => World.Find<ForestPlatformingLevelAcorn>() is null);
        Await(static () => World.Find<ForestPlatformingLevelAcorn>() is not null);
        var acorn = World.Find<ForestPlatformingLevelAcorn>();

        play.Play(age);
        Shoot(maker);
        play.Play(0.1f);

        Assert.Equal(fliesOn, acorn.IsAlive);
        Await(() => !maker.IsAlive, 2);
    }
}
