namespace Game.Tests;

/// <summary>What enemies do to players.</summary>
public static class Blows
{
    public static void Hurt(this AbstractPlayerController player) =>
        player.damageReceiver.TakeDamage(new(1, default, default, DamageDealer.DamageSource.Enemy));

    /// <summary>Takes the last heart, however many there were.</summary>
    public static void Kill(this AbstractPlayerController player)
    {
        player.stats.SetHealth(1);
        player.Hurt();
    }
}
