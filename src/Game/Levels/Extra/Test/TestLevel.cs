namespace Game;

/// <summary>Target practice: the place to try weapons. Nothing hurts.</summary>
public sealed class TestLevel() : BossLevel<LevelProperties.Test>(Levels.Test, LevelProperties.Test.GetMode)
{
    // Pale enough to be seen on the dark stage.
    private static readonly Color Blue = new(0.62f, 0.78f, 1);

    protected override Taunt[] Taunts { get; } = [new(LevelProperties.Test.States.Main, TestScene.Art + "portrait.svg", "TestQuote")];

    protected override void OnLevelStart() => StartAttacks(properties, _ => WaitFor(1));

    protected override void OnStateChanged() => Log.Info($"{properties.CurrentState.stateName}");

    protected override void EachFrame()
    {
        base.EachFrame();
        if (Input.GetKeyDown(KeyCode.Space)
            && PlayerManager.GetPlayer(PlayerId.PlayerOne) is LevelPlayerController { IsDead: false } player)
            player.animationController.SetColorOverTime(Blue, 1);
    }
}
