/*
 * Checks how PlayerManager chooses a target for bosses, scales damage and finds the middle between
 * the players. Each test seats two players, then Register builds an actor with a given health and
 * place and hands it over, so the results follow from who is registered and alive. That state is
 * static and carries over from call to call, so the order of the steps matters.
 */
using static Game.PlayerId;

namespace Game.Tests;

public sealed class PlayerRegistryTests : StageTest
{
    /// <summary>
    /// With one dead, the other is named each time; with both dead, the count is 0 and player one
    /// is still named.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 2, 0.5f, "One Two One", "One Two")]
    [InlineData(0, 3, 1, 1, "Two Two Two", "Two")]
    [InlineData(3, 0, 1, 1, "One One One", "One")]
    [InlineData(0, 0, 0, 1, "One One One", "One")]
    public void BossesAimAtTheLiving(int healthOne, int healthTwo, int count, float damage, string next, string random)
    {
        PlayerManager.Seat(2);
        Register(PlayerOne, healthOne, 0);
        Register(PlayerTwo, healthTwo, 100);

        Assert.Equal((count, damage), (PlayerManager.Count, PlayerManager.DamageMultiplier));
        Assert.Equal(next, Names([PlayerManager.GetNext(), PlayerManager.GetNext(), PlayerManager.GetNext()]));
        // Fifty draws make it practically impossible to miss one of two living players.
        var targets = Enumerable.Range(0, 50).Select(_ => PlayerManager.GetRandom()).Distinct();
        Assert.Equal(random, Names(targets.OrderBy(static player => player?.Name)));
    }

    [Fact]
    public void MiddleOutlastsThePlayers()
    {
        PlayerManager.Seat(2);
        var one = Register(PlayerOne, 3, 0);
        var two = Register(PlayerTwo, 3, 100);
        Assert.Equal(50, PlayerManager.Center.X);
        two.stats.SetHealth(0);
        // The dead no longer count: (0 + 100) / 2 was 50, now player one's 0 is left.
        Assert.Equal(0, PlayerManager.Center.X);
        PlayerManager.ClearPlayer(PlayerTwo);
        one.transform.Position = new(30, 0, 0);
        one.stats.SetHealth(0);
        Assert.Equal(30, PlayerManager.Center.X);
        PlayerManager.ClearPlayers();
        // No player is left to read a place from, so the last middle must have been remembered.
        Assert.Equal(30, PlayerManager.Center.X);
    }

    private static string Names(IEnumerable<AbstractPlayerController?> players) =>
        string.Join(' ', players.Select(static player => player?.Name));

    private static Actor Register(PlayerId id, int health, float x)
    {
        var actor = new Actor();
        var stats = new PlayerStatsManager();
        _ = new SceneObject(id == PlayerOne ? "One" : "Two", x) { actor, stats, new BoxCollider() };
        stats.SetHealth(health);
        PlayerManager.SetPlayer(id, actor);
        return actor;
    }

    /// <summary>On no stage, so that it needs no level.</summary>
    private sealed class Actor : AbstractPlayerController
    {
        public override bool CanTakeDamage => true;
    }
}
