using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>
/// Mr Tumbledown tries every ride of his fair: the dodgem, the balloon stall, the merry-go-round and, on Normal and Hard, the swings, with
/// the roller coaster running through. Each form runs its own attacks and calls the next when it has left.
/// </summary>
public sealed class ClownLevel() : BossLevel<LevelProperties.Clown>(Levels.Clown, GetMode)
{
    public ClownLevelClown clown = null!;
    public ClownLevelClownHelium clownHelium = null!;
    public ClownLevelClownHorse clownHorse = null!;
    public ClownLevelClownSwing clownSwing = null!;
    public ClownLevelCoasterHandler coasterHandler = null!;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, ClownScene.Art + "portrait-car.svg", "ClownQuoteMain"),
        new(States.HeliumTank, ClownScene.Art + "portrait-helium.svg", "ClownQuoteHeliumTank"),
        new(States.CarouselHorse, ClownScene.Art + "portrait-horse.svg", "ClownQuoteCarouselHorse"),
        new(States.Swing, ClownScene.Art + "portrait-swing.svg", "ClownQuoteSwing"),
    ];

    // All earlier forms are sent off, for a hard blow may have skipped one.
    protected override void OnStateChanged()
    {
        var phase = properties.CurrentState;
        StopAllRoutines();
        clown.EndBumperCar();
        if (phase.stateName >= States.CarouselHorse)
            clownHelium.StartDeath();
        if (phase.stateName == States.Swing)
            clownHorse.StartDeath();
        StartRoutine(changeCoaster_cr(phase.stateName switch
        {
            States.HeliumTank => phase.heliumClown.coasterOn,
            States.CarouselHorse => phase.horse.coasterOn,
            _ => true,
        }));
    }

    private IEnumerator<Wait> changeCoaster_cr(bool runsOn)
    {
        coasterHandler.finalRun = coasterHandler.isRunning;
        if (!runsOn)
            yield break;
        yield return WaitUntil(() => !coasterHandler.finalRun);
        coasterHandler.StartCoaster();
    }
}
