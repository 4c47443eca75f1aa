namespace Game;

/// <summary>An empty sky to try the aeroplanes in. Nothing hurts, and nothing can be won.</summary>
public sealed class FlyingTestLevel() : BossLevel<LevelProperties.FlyingTest>(Levels.FlyingTest, LevelProperties.FlyingTest.GetMode)
{
    protected override void OnLevelStart() => StartAttacks(properties, _ => WaitFor(1));
}
