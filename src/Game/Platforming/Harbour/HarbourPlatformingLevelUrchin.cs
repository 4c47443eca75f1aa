namespace Game;

/// <summary>A ball of string stuck with nibs, on its rounds.</summary>
public sealed class HarbourPlatformingLevelUrchin : PlatformingLevelGroundMovementEnemy
{
    public Type type;

    public enum Type
    {
        A,
        B,
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Get<PlatformingLevelEnemyAnimationHandler>()!.SelectAnimation(type.ToString());
    }

    protected override Routine Turn()
    {
        PlayIfNear("harbour_urchin_turn");
        return base.Turn();
    }
}
