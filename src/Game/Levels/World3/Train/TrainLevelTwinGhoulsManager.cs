/*
 * Runs the fight with both twins as a single boss. Setup prepares the middle car and the cannons;
 * StartGhouls opens the outer cars, shows the twins and after a delay starts two routines side by
 * side, one for the twins' turns and one for the cannons. The twins' state decides whose turn it
 * is, and when both are Dead, EndGhouls stops the cannons and reports the death.
 */
namespace Game;

/// <summary>Gives the twins their turns, and the cannons between them theirs.</summary>
public sealed class TrainLevelTwinGhoulsManager : AbstractTrainLevelBoss
{
    public TrainLevelTwinGhoul ghoulLeft = null!, ghoulRight = null!;
    public TrainLevelGhostCannons cannons = null!;
    public TrainLevelPassengerCar[] cars = [];

    private int current;

    /// <summary>While their cars are still out of sight.</summary>
    public void Setup()
    {
        cars[1].Explode(2);
        cannons.animator!.Play("Idle");
    }

    public void StartGhouls() => StartRoutine(start_cr());

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Hits on either twin are reported through this one boss.
        ghoulLeft.OnDamageTakenEvent += ReportDamage;
        ghoulRight.OnDamageTakenEvent += ReportDamage;
    }

    /// <summary>
    /// Goes by the state, a plain value that can still be read after the twin has destroyed his
    /// object.
    /// </summary>
    private static bool IsDead(TrainLevelTwinGhoul ghoul) => ghoul.state == TrainLevelTwinGhoul.State.Dead;

    private IEnumerator<Wait> start_cr()
    {
        AudioManager.Play(Sfx.Level_Train_Top_Explode);
        cars[0].Explode(0);
        cars[2].Explode(1);
        yield return Wait.Frame;
        ghoulLeft.AnimateIn();
        ghoulRight.AnimateIn();
        PlayHere("train_twin_ghoul_intro");
        yield return WaitFor(tuning.twinGhouls.initDelay);
        StartRoutine(cannons_cr());
        StartRoutine(ghouls_cr());
    }

    private IEnumerator<Wait> ghouls_cr()
    {
        current = Chance.Int(0, 2);
        while (NextGhoul() is { } ghoul)
        {
            yield return Wait.Frame;
            // He may have died during the frame just waited; then the choice is made again.
            if (IsDead(ghoul))
                continue;
            ghoul.Attack();
            // Ends on Ready and on Dead alike, so a twin killed in mid-attack does not block the
            // other's turn.
            yield return WaitUntil(() => ghoul.state != TrainLevelTwinGhoul.State.Attacking);
            yield return WaitFor(tuning.twinGhouls.mainDelay);
        }
        EndGhouls();
    }

    /// <summary>
    /// With both alive, current flips between 0 (left) and 1 (right): a drawn 0 becomes 1, so the
    /// right twin begins. With one dead the other gets each turn, and null ends the fight.
    /// </summary>
    private TrainLevelTwinGhoul? NextGhoul() => (IsDead(ghoulLeft), IsDead(ghoulRight)) switch
    {
        (true, true) => null,
        (false, true) => ghoulLeft,
        (true, false) => ghoulRight,
        _ => (current = 1 - current) == 1 ? ghoulRight : ghoulLeft,
    };

    private void EndGhouls()
    {
        Log.Info("End Ghouls");
        // Also ends cannons_cr, which has no end of its own.
        StopAllRoutines();
        cannons.End();
        ReportDeath();
    }

    private IEnumerator<Wait> cannons_cr()
    {
        int[] toAndFro = [0, 1, 2, 1];
        // A start at 2 gives cannons 2, 1, 0, 1, 2: a sweep from a random place. Shots are
        // cannonDelay plus one second apart.
        for (var i = Chance.Int(0, 3); ; i++)
        {
            yield return WaitFor(tuning.twinGhouls.cannonDelay);
            cannons.Shoot(toAndFro[i % toAndFro.Length]);
            yield return WaitFor(1);
        }
    }
}
