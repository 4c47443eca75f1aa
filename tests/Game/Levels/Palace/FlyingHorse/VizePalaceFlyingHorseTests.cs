/*
 * Checks the presents, runners and jockeys of the flying horse fight. Some tests let the horse
 * send them out and use Gather to list them in order of appearance; others copy a runner from the
 * horse's templates and set it up with chosen values. Watch begins each test with an idle player
 * and a level that has started.
 */
using static Game.VizePalaceFlyingHorseLevelHorse;
using Runner = Game.VizePalaceFlyingHorseLevelMiniHorse;

namespace Game.Tests;

public sealed class VizePalaceFlyingHorseTests : RoomTests<VizePalaceFlyingHorseHints>
{
    private static VizePalaceFlyingHorseLevel Room => World.Find<VizePalaceFlyingHorseLevel>()!;

    private static AbstractPlayerController One => PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Fact]
    public void PresentsBurstWithOnePinkShoeAndAfterTwoToFourOneIsForAPlayer()
    {
        using var play = Watch(Level.Mode.Hard);
        Assert.True(play.PlayUntil(static () => Shoes().Count > 0, 10));
        Assert.Equal((8, 1), (Shoes().Count, Shoes().Count(static shoe => shoe.CanParry)));

        // Writes one sign for each present: '!' if its target lies within 15 of the player, '.' if
        // not.
        var aimed = "";
        Gather<VizePalaceFlyingHorseLevelPresent>(
            play, 16, present => aimed += (present.targetPos - One.transform.Position2D).Length() < 15 ? '!' : '.');
        // Up to four others may come first, then two to four between aimed ones; the last run may
        // be cut short by the end of the count. "..!...!....!...." passes, while "!!" or "!.!"
        // anywhere fails.
        Assert.Matches(@"^\.{0,4}(!\.{2,4})+(!\.{0,4})$", aimed);

        static List<BasicProjectile> Shoes() => [.. World.FindAll<BasicProjectile>()];
    }

    [Fact]
    public void RunnersTakeTheLanesInTurnAndEverySecondShooterIsPink()
    {
        using var play = Watch();
        var (horse, lanes) = (Room.horse, new List<float>());
        var field = Gather<Runner>(play, 21, runner => lanes.Add(runner.transform.Position.Y));
        // Seven rounds of three, each from the top lane to the bottom one.
        Assert.All(lanes.Chunk(3), three => Assert.Equal([horse.topLine, horse.middleLine, horse.bottomLine], three));
        var shooters = field.FindAll(static runner => runner.type == MiniHorseType.Two);
        // Counting shooters from 0, the odd ones are pink, so the second, fourth and so on.
        Assert.Equal(shooters.Select(static (_, i) => i % 2 == 1), shooters.Select(static runner => runner.isPink));
    }

    [Fact]
    public void JockeyEndsHisLeapWhenHisHorseIsGone()
    {
        using var play = Watch();
        var runner = Room.horse.miniHorse3Template.CopyAt(new(-480, Room.horse.bottomLine));
        runner.Init(Room.properties.CurrentState.miniHorses, MiniHorseType.Three, false, threeProximity: 1000, lane: 2);
        // The jockey is kept in a variable because he must be seen to outlive his runner, then
        // vanish within another second.
        var jockey = runner.jockey;
        Assert.True(play.PlayUntil(() => !runner.IsAlive, 1));
        Assert.True(jockey.IsAlive);
        Assert.True(play.PlayUntil(() => !jockey.IsAlive, 1));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void ShooterWithAShortDelayShootsUnlessHeIsShotFirst()
    {
        using var play = Watch();
        // The copy fixes the delay at 0.3 seconds by giving the range equal ends, and sets HP to 1
        // so that 2 damage is enough.
        var tuning = Room.properties.CurrentState.miniHorses with { miniTwoShotDelayRange = new(0.3f, 0.3f), HP = 1 };
        Runner[] two = [Room.horse.miniHorse2Template.CopyAt(new(200, -200)), Room.horse.miniHorse2Template.CopyAt(new(400, -200))];
        Array.ForEach(two, runner => runner.Init(tuning, MiniHorseType.Two, isPink: true, 0, 0));
        two[0].jockey.Get<DamageReceiver>()!.TakeDamage(new(2, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
        play.Play(0.5f);
        // After 0.5 seconds both delays have passed, yet one shot exists: the second runner's. The
        // first runner flies on without his shooter, and the level's health is untouched at 1000.
        Assert.True(Assert.Single(World.FindAll<BasicProjectile>()).CanParry);
        Assert.Equal((true, 1000), (two[0].IsAlive, Room.properties.CurrentHealth));
    }

    /// <summary>
    /// Collects objects in the order they appear, calling seen on the frame each is first found,
    /// and may return more than count if several come together. It fails after 60 seconds.
    /// </summary>
    private static List<T> Gather<T>(Performance play, int count, Action<T>? seen = null)
        where T : Component
    {
        var all = new List<T>();
        Assert.True(play.PlayUntil(seconds: 60, happens: () =>
        {
            // ToList finishes the query before the loop adds to the list that the query reads.
            foreach (var fresh in World.FindAll<T>().Except(all).ToList())
            {
                all.Add(fresh);
                seen?.Invoke(fresh);
            }

            return all.Count >= count;
        }));
        return all;
    }

    private static Performance Watch(Level.Mode mode = Level.Mode.Normal)
    {
        var play = new Performance(new(Scenes.scene_level_vize_palace_flying_horse) { Mode = mode, IsIdle = true });
        play.PlayUntil(static () => Level.Current is { Started: true });
        return play;
    }
}
