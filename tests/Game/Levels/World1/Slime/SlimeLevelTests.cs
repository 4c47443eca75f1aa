/*
 * Loads the slime scene and drives its three forms by hitting their damage receivers. The
 * constructor seats one player, waits until the small slime jumps and switches the player's own
 * receiver off, as nobody steers the player through the fight. Both tests start from there.
 */
using State = Game.SlimeLevelSlime.State;

namespace Game.Tests;

/// <summary>The whole fight, with blows from nowhere.</summary>
public sealed class SlimeLevelTests : StageTest
{
    private const int Longest = 25 * BrimbleStatics.FPS;

    private readonly SlimeLevel level;

    public SlimeLevelTests()
    {
        Playbill.Post();
        PlayerManager.Seat(1);
        Scene.Load(nameof(Scenes.scene_level_slime));
        Frames(1);
        level = World.Find<SlimeLevel>()!;
        Until(() => level.smallSlime.state == State.Jump, Longest);
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.damageReceiver.Enabled = false;
    }

    [Fact]
    public void BlowThatSkipsTheBigSlimesPhaseStillBringsTheTombstone()
    {
        // On Normal, 900 of 1200 leaves a quarter, below both the BigSlime mark of 0.76 and the
        // Tombstone mark of 0.31; the 300 later is the rest.
        Hit(level.smallSlime, 900);
        Until(() => level.bigSlime.state == State.Dying, Longest);
        Assert.False(level.smallSlime.IsAlive);
        Until(() => level.tombStone.state == SlimeLevelTombstone.State.Move, Longest);
        Assert.False(level.bigSlime.IsAlive);
        Hit(level.tombStone, 300);
        Assert.True(Level.Won);
    }

    [Fact]
    public void SmallSlimeKeepsItsPaceUntilItSwells()
    {
        var pace = level.smallSlime.CurrentPropertyState;
        Hit(level.smallSlime, 300);
        Assert.Equal(LevelProperties.Slime.States.Main, level.smallSlime.CurrentPropertyState.stateName);
        // The phase has changed at 900 of 1200, yet the small slime must hold the very same state
        // object.
        Assert.Same(pace, level.smallSlime.CurrentPropertyState);
        Assert.Equal(LevelProperties.Slime.States.BigSlime, level.bigSlime.CurrentPropertyState.stateName);
        Until(() => level.bigSlime.state == State.Jump, Longest);
    }

    private static void Hit(Component boss, float damage) =>
        boss.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Ex));
}
