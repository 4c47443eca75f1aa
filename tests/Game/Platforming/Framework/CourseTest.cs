namespace Game.Tests;

/// <summary>A small course for any stage's cast, with a player who stands at x -400 and never runs out of hearts.</summary>
public abstract class CourseTest : StageTest
{
    /// <summary>Where the player stands, from the start of the first section.</summary>
    protected const float Spawn = 240;

    protected Performance play = null!;

    protected static LevelPlayerController One => PlayerManager.GetPlayer<LevelPlayerController>(PlayerId.PlayerOne)!;

    protected static float ViewX => Lookout.View.Center.X;

    protected virtual IEnumerable<KeyValuePair<string, Noise>> Sounds => ForestSounds.All;

    public override void Dispose()
    {
        var complaints = play.Complaints.ToList();
        play.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(complaints);
    }

    /// <param name="lay">Gets the course in its first section.</param>
    protected void Begin(Action<Course> lay, bool isOneWay = true, int players = 1)
    {
        play = new(new(Scenes.scene_level_platforming_1_1F) { Set = new Set(lay, isOneWay, Sounds), Players = players, IsIdle = true });
        Await(static () => Level.Current is { Started: true });
    }

    protected void Await(Func<bool> happens, float seconds = 10) => Assert.True(play.PlayUntil(happens, seconds), "It never came");

    protected static void Shoot(Component enemy, float damage = 1000) =>
        enemy.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));

    /// <summary>As fast as a dash, through whatever stands there.</summary>
    protected void CarryPlayerTo(float x) => Await(() => One.transform.MoveTowards(One.transform.Position2D with { X = x }, 16), 30);

    private sealed class Set(Action<Course> lay, bool isOneWay, IEnumerable<KeyValuePair<string, Noise>> sounds)
        : StageScene(Levels.Platforming_Level_1_1)
    {
        protected override IEnumerable<SceneObject> Objects()
        {
            var course = new Course(new Strip(ForestScene.Art + "ground-spring.svg")) { IsOneWay = isOneWay }.Section("First");
            lay(course);
            return OnCourse(new PlatformingLevel { goalTime = 90 }, course.Exit(), sounds, null);
        }
    }
}
