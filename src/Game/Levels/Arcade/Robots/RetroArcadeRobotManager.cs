/*
 * Sends down the waves of big robots, with bonus robots crossing on their own timer. StartRobots
 * starts both; a big robot calls OnRobotGroupDie once its orbiters are gone, and the last of a
 * wave brings on the next or, if there is none, moves the level to its next named state.
 */
namespace Game;

/// <summary>Robots come down in one shift or in several; the next comes when the last of a shift has lost its orbiters.</summary>
public sealed class RetroArcadeRobotManager : LevelProperties.RetroArcade.Entity
{
    public RetroArcadeBigRobot bigRobotTemplate = null!;
    public RetroArcadeBonusRobot bonusRobotTemplate = null!;

    private LevelProperties.RetroArcade.Robots p = null!;
    private int phase;
    private int numRobotsToKill;

    public void StartRobots()
    {
        (p, phase) = (properties.CurrentState.robots, 0);
        StartRoutine(bonus_cr());
        StartNewPhase();
    }

    public void OnRobotGroupDie()
    {
        if (--numRobotsToKill > 0)
            return;
        if (++phase < p.robotWaves.Length)
            StartNewPhase();
        else
        {
            // Ends bonus_cr as well, which may still have robots to send.
            StopAllRoutines();
            properties.DealDamageToNextNamedState();
        }
    }

    private void StartNewPhase()
    {
        var (places, colors) = (new PatternCursor(p.robotWaves[phase]), new PatternCursor(p.robotColorPattern[phase]));
        numRobotsToKill = places.Count;
        // Places are 1-based indices into robotsXPositions. With i / 3f, three robots are 0, 120
        // and 240 degrees into their bobbing.
        for (var i = 0; i < places.Count; i++)
            bigRobotTemplate.CopyAt(new(p.robotsXPositions[places.Next().Int - 1], 0)).Init(p, i / 3f, this, colors.Next().Group);
        AudioManager.Play("arcade_robots_enter");
    }

    private IEnumerator<Wait> bonus_cr()
    {
        for (var i = 0; i < p.bonusCount; i++)
        {
            yield return WaitFor(p.bonusDelay);
            bonusRobotTemplate.CopyAt(default).Init(Rand.PosOrNeg(), p);
        }
    }
}
