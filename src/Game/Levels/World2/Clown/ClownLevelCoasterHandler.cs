/*
 * Keeps the trains coming. StartCoaster starts a loop that couples a train from the tuning's
 * string, runs it, waits until it has destroyed itself, raises OnCoasterLeave and pauses before
 * the next. The loop ends through finalRun, which others set, and isRunning tells them whether it
 * is still going.
 */
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>Sends train after train. A run keeps the timetable of the phase in which it began.</summary>
public sealed class ClownLevelCoasterHandler : Entity
{
    public ClownLevelClownSwing swing = null!;
    public ClownLevelLights warningLight = null!;
    public ClownLevelCoaster coasterTemplate = null!;
    public ClownLevelCoasterPiece redCoaster = null!, blueCoaster = null!, tailTemplate = null!;
    public ClownLevelRiders ridersTemplate = null!;

    public event Action? OnCoasterLeave;

    /// <summary>The run ends when the next train has left.</summary>
    public bool finalRun { get; set; }

    public bool isRunning { get; private set; }

    public void StartCoaster()
    {
        isRunning = true;
        StartRoutine(coaster_cr(properties.CurrentState));
    }

    private IEnumerator<Wait> coaster_cr(State phase)
    {
        var cars = PatternCursor.AtFirst(phase.coaster.coasterTypeString).Steps;
        // In other phases the first train does not depend on the tower.
        if (phase.stateName == States.Swing)
            yield return WaitUntil(() => swing.state != ClownLevelClownSwing.State.Intro);
        yield return WaitFor(phase.coaster.initialDelay);
        while (true)
        {
            var train = Couple(cars);
            train.Run(phase.coaster, warningLight);
            yield return WaitUntil(() => !train.IsAlive);
            OnCoasterLeave?.Invoke();
            if (finalRun)
                break;
            yield return WaitFor(phase.coaster.mainLoopDelay);
        }
        // Both are cleared, so that StartCoaster can begin a fresh run that does not stop after
        // one train.
        finalRun = isRunning = false;
    }

    private ClownLevelCoaster Couple(IReadOnlyList<PatternStep> cars)
    {
        var train = coasterTemplate.CopyAt(default);
        for (var i = 0; i < cars.Count; i++)
        {
            // Even places are red, odd ones blue. Cars hang in the order of the string, F marking
            // one with riders, and the tail must come last.
            var car = train.Attach(i % 2 == 0 ? redCoaster : blueCoaster);
            if (cars[i].Letter == 'F')
                car.Seat(ridersTemplate);
        }
        train.Attach(tailTemplate);
        return train;
    }
}
