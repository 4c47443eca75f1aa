/*
 * Runs the toad phase from StartToad, which sets out the toads and starts the endless stream of
 * cars. OnToadDie counts the dead, and that count both shortens attackDelay and ends the phase at
 * the fourth.
 */
namespace Game;

/// <summary>Four toads spit from the top, the faster the fewer they are, while cars drive along the floor.</summary>
public sealed class RetroArcadeToadManager : LevelProperties.RetroArcade.Entity
{
    private const float TOAD_MAX_X_POS = 250;
    private const int Toads = 4;

    public RetroArcadeToad toadTemplate = null!;
    public RetroArcadeToadCar regularCarTemplate = null!;
    public RetroArcadeToadCar missileCarTemplate = null!;

    private LevelProperties.RetroArcade.Toad p = null!;
    private int numDied;

    /// <summary>
    /// Worked out afresh at each read, so a death counts at once: 3 less 0.5 a death is 2 after
    /// two.
    /// </summary>
    public float attackDelay => p.attackDelay - p.attackDelayDecrease * numDied;

    public void StartToad()
    {
        (p, numDied) = (properties.CurrentState.toad, 0);
        foreach (var x in MathUtils.Fan(-TOAD_MAX_X_POS, TOAD_MAX_X_POS, Toads))
            toadTemplate.CopyAt(new(x, 0)).Init(this, p);
        SendCars();
    }

    public void OnToadDie()
    {
        if (++numDied < Toads)
            return;
        // Without this, cars would keep coming after the phase is over.
        StopAllRoutines();
        properties.DealDamageToNextNamedState();
    }

    private void SendCars()
    {
        // Drawn once, so the cars of a phase share one direction.
        var (direction, kinds) = (Rand.PosOrNeg(), new PatternCursor(p.carTypes));
        Every(p.carDelay, () => (kinds.Next().Letter == 'R' ? regularCarTemplate : missileCarTemplate).CopyAt(default).Init(p, direction));
    }
}
