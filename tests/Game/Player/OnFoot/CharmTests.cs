/*
 * Checks on a quiet test level how charms change the hearts lost to a hit and the growth of the
 * super meter. Begin starts a performance with an idle, mortal player and returns once he stands
 * on the ground; each test then deals its damage or lets time pass by itself.
 */
using static Game.DamageDealer;

namespace Game.Tests;

/// <summary>What the charms do for hearts and meter. Those of the parry are in <see cref="ShotTests"/>.</summary>
public sealed class CharmTests
{
    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    /// <summary>
    /// Without a charm a hit leaves 2 hearts, dashing or not. The smoke dash keeps all 3, but only
    /// during the dash, and the pit saver pays for an enemy's hit with 10 meter.
    /// </summary>
    [Theory]
    [InlineData(Charm.None, DamageSource.Pit, false, 2, 0)]
    [InlineData(Charm.None, DamageSource.Enemy, true, 2, 0)]
    [InlineData(Charm.charm_health_up_1, DamageSource.Enemy, false, 3, 0)]
    [InlineData(Charm.charm_health_up_2, DamageSource.Enemy, false, 4, 0)]
    [InlineData(Charm.charm_smoke_dash, DamageSource.Enemy, true, 3, 0)]
    [InlineData(Charm.charm_smoke_dash, DamageSource.Enemy, false, 2, 0)]
    [InlineData(Charm.charm_pit_saver, DamageSource.Pit, false, 3, 0)]
    [InlineData(Charm.charm_pit_saver, DamageSource.Enemy, false, 2, 10)]
    public void HitLeaves(Charm charm, DamageSource source, bool dashing, int hearts, float meter)
    {
        using var play = Begin(charm);
        if (dashing)
            Input.Keyboard.Tap(KeyCode.X);
        play.Play(0.15f);
        // Makes sure that the dash is still under way when the hit lands; otherwise the row would
        // test nothing.
        Assert.Equal(dashing, One.motor.Dashing);
        One.damageReceiver.TakeDamage(new(1, default, default, source));
        Assert.Equal((hearts, meter), (One.stats.Health, One.stats.SuperMeter));
    }

    [Fact]
    public void TeaBrewsAtItsOwnPaceThroughPauses()
    {
        using var play = Begin(Charm.charm_super_builder);
        var before = One.stats.SuperMeter;
        for (var i = 0; i < 2; i++)
        {
            PauseManager.Pause();
            play.Play(2);
            PauseManager.Unpause();
            play.Play(5.3f);
        }
        // Only the 2 × 5.3 = 10.6 seconds of play may count. If the 4 paused seconds brewed too,
        // the same pace would give at least 5.3.
        Assert.InRange(One.stats.SuperMeter - before, 3.9f, 4.5f);
    }

    private static Performance Begin(Charm charm)
    {
        var play = new Performance(new(Scenes.scene_level_test) { Charm = charm, IsIdle = true, IsMortal = true });
        Assert.True(play.PlayUntil(static () => Level.Current is { Started: true } && One.motor.Grounded, 30));
        return play;
    }
}
