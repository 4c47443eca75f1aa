/*
 * Sets up a stage of plain floor and ceiling for tests of the funhouse and its turned gravity. A
 * test calls Begin first, since play is null until then and the other steps run on it. Begin
 * builds the corridor, adds what the test furnishes and waits for the level to start; Dispose ends
 * the play and fails the test if it left complaints.
 */
namespace Game.Tests;

/// <summary>A bare stretch of the corridor, with players whose keys the test presses.</summary>
public abstract class CorridorTest : StageTest
{
    protected const float Floor = Course.Floor, Ceiling = Floor + FunhouseScene.Height;

    protected Performance play = null!;

    protected static LevelPlayerController One => PlayerManager.GetPlayer<LevelPlayerController>(PlayerId.PlayerOne)!;

    protected static Casting Alone => HandsOff.In(Scenes.scene_level_platforming_2_1F);

    public override void Dispose()
    {
        // Copied before the play is disposed, and asserted last, so that a complaint can't keep
        // the cleanup from happening.
        var complaints = play.Complaints.ToList();
        play.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(complaints);
    }

    /// <param name="furnish">Player one stands at its x 240.</param>
    protected void Begin(Action<Course>? furnish = null, Casting? casting = null)
    {
        // The given casting keeps its other settings; only its set is replaced with the corridor.
        play = new((casting ?? Alone) with { Set = new Corridor(furnish) });
        Await(static () => Level.Current is { Started: true });
    }

    protected void Await(Func<bool> happens, float seconds = 10) => Assert.True(play.PlayUntil(happens, seconds), "It never came");

    /// <summary>
    /// The jump takes him off the floor before gravity is reversed; he then falls upwards, and
    /// counts as turned when he stands at ceiling height.
    /// </summary>
    protected void TurnOver(LevelPlayerController player)
    {
        player.input.actions.Tap(BrimbleButton.Jump);
        play.Play(0.1f);
        player.motor.SetGravityReversed(true);
        Await(() => player.motor.Grounded);
        Assert.Equal(Ceiling, player.transform.Position.Y, 0.1f);
    }

    protected static void Hurt(Component thing, float damage = 1000) =>
        thing.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));

    private sealed class Corridor(Action<Course>? furnish) : StageScene(Levels.Platforming_Level_2_1)
    {
        protected override IEnumerable<SceneObject> Objects()
        {
            var course = new Course(new Strip(FunhouseScene.Art + "boards.svg")) { IsOneWay = false };
            course.Section("First").Ground(3000).View(640, 70).Ceiling(0, 5000, FunhouseScene.Height);
            // Furnished after floor and ceiling are laid and before the exit closes the course, so
            // additions belong to the first section unless they open another.
            furnish?.Invoke(course);
            return OnCourse(new PlatformingLevel { goalTime = 90 }, course.Exit(), FunhouseSounds.All, null);
        }
    }
}
