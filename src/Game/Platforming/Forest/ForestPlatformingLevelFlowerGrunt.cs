namespace Game;

/// <summary>A cross pansy that comes down on a dandelion clock and marches at the players.</summary>
public sealed class ForestPlatformingLevelFlowerGrunt : PlatformingLevelGroundMovementEnemy
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(idle_audio_delayer_cr("level_flowergrunt", 2, 4));
    }

    protected override void OnStart()
    {
        if (floating)
            PlayHere("level_flowergrunt_float");
    }

    protected override void Die()
    {
        if (!Dead)
            PlayIfNear("level_flowergrunt_death");
        base.Die();
    }
}
