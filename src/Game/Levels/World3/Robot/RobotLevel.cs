using static Game.LevelProperties.Robot;

namespace Game;

/// <summary>
/// The Patent Automaton. Its three numbered parts each have an attack, and a worse one once broken; then its heart comes out. On Normal
/// and Hard its head flies on alone, until the moth who invented it takes matters in hand. All of them run their own attacks.
/// </summary>
public sealed class RobotLevel() : BossLevel<LevelProperties.Robot>(Levels.Robot, GetMode)
{
    private const string Art = RobotScene.Art;
    private const float DanceTime = 2.5f;

    public RobotLevelRobot robot = null!;
    public RobotLevelHelihead heliHead = null!;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, Art + "portrait-automaton.svg", "RobotQuoteMain"),
        new(States.HeliHead, Art + "portrait-head.svg", "RobotQuoteHeliHead"),
        new(States.Inventor, Art + "portrait-moth.svg", "RobotQuoteInventor"),
    ];

    protected override void OnStateChanged()
    {
        if (properties.CurrentState.stateName == States.HeliHead)
            robot.TriggerPhaseTwo(() => StartRoutine(spawnHeliHead_cr()));
        else if (properties.CurrentState.stateName == States.Inventor)
            heliHead.ChangeState();
    }

    private IEnumerator<Wait> spawnHeliHead_cr()
    {
        yield return WaitFor(DanceTime);
        robot.animator!.SetTrigger("Phase2Transition");
        yield return WaitUntil(() => !robot.IsThere);
        heliHead.InitHeliHead();
    }
}
