/*
 * Runs the train fight as a chain of deaths: each boss raises OnDeathEvent, and the handler here
 * moves the train on and then sets the next phase. The bosses share an abstract base that gives
 * them their health and reports damage to the level's timeline. Beside this a single endless
 * routine sends out pumpkins, and each phase change decides whether it may.
 */
namespace Game;

/// <summary>
/// The Thirteen O'Clock, overtaken on a hand car from its last van to its engine: a specter, a skeleton, two ghouls and, on Normal and
/// Hard, the engine itself. Meanwhile pumpkins drop bricks on the hand car's valves.
/// </summary>
public sealed class TrainLevel() : BossLevel<LevelProperties.Train>(Levels.Train, LevelProperties.Train.GetMode)
{
    private const float PumpkinX = 840, PumpkinY = 280;

    public TrainLevelTrain train = null!;
    public TrainLevelPumpkin pumpkinTemplate = null!;
    public Transform leftValve = null!, rightValve = null!;
    public TrainLevelPaleSpecter paleSpecter = null!;
    public TrainLevelSkeleton skeleton = null!;
    public TrainLevelTwinGhoulsManager ghouls = null!;
    public TrainLevelEngineBoss engine = null!;

    private bool pumpkinsEnabled;

    /// <summary>
    /// Numbered from 1 because bossPhaseOn lists phases by these numbers; reordering them would
    /// change when pumpkins come.
    /// </summary>
    public enum Phase { Specter = 1, Skeleton, TwinGhouls, Engine }

    public Phase currentPhase { get; private set; } = Phase.Specter;

    protected override Taunt[] Taunts { get; } =
    [
        new(Phase.Specter, TrainScene.Art + "portrait-specter.svg", "TrainQuoteSpecter"),
        new(Phase.Skeleton, TrainScene.Art + "portrait-skeleton.svg", "TrainQuoteSkeleton"),
        new(Phase.TwinGhouls, TrainScene.Art + "portrait-twins.svg", "TrainQuoteTwin"),
        new(Phase.Engine, TrainScene.Art + "portrait-engine.svg", "TrainQuoteEngine"),
    ];

    protected override Enum TauntPhase => currentPhase;

    private LevelProperties.Train.State tuning => properties.CurrentState;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Rows stand in fighting order. The twins' health is given for one ghoul, hence the
        // doubling.
        timeline = Timeline.OfRow(
            ("Pale Specter", tuning.paleSpecter.health), ("Skeleton", (int)tuning.skeleton.health),
            ("Twin Ghouls", 2 * (int)tuning.twinGhouls.health), ("Engine", (int)tuning.engine.health));
        foreach (var boss in (AbstractTrainLevelBoss[])[paleSpecter, skeleton, ghouls, engine])
            boss.OnDamageTakenEvent += timeline.DealDamage;
        paleSpecter.OnDeathEvent += OnPaleSpecterDeath;
        skeleton.OnDeathEvent += OnSkeletonDeath;
        ghouls.OnDeathEvent += OnTwinsDeath;
        engine.OnDeathEvent += properties.WinInstantly;
    }

    protected override void OnLevelStart()
    {
        StartRoutine(pumpkins_cr());
        setPhase(Phase.Specter);
    }

    private void OnPaleSpecterDeath()
    {
        train.OnPaleSpectreDeath();
        setPhase(Phase.Skeleton);
    }

    private void OnSkeletonDeath()
    {
        train.OnSkeletonDeath();
        setPhase(Phase.TwinGhouls);
    }

    private void OnTwinsDeath()
    {
        if (mode == Mode.Easy)
        {
            properties.WinInstantly();
            return;
        }
        train.OnTwinsDeath();
        setPhase(Phase.Engine);
    }

    private void setPhase(Phase phase)
    {
        currentPhase = phase;
        // With "1,3" pumpkins come during Specter and TwinGhouls. Pieces that aren't whole numbers
        // are ignored.
        pumpkinsEnabled = tuning.pumpkins.bossPhaseOn.Split(',').Any(piece => int.TryParse(piece, out var on) && on == (int)phase);
    }

    private IEnumerator<Wait> pumpkins_cr()
    {
        var (dir, target) = (Rand.PosOrNeg(), rightValve);
        while (true)
        {
            // Waiting before the test keeps a phase without pumpkins from spinning, and a phase
            // change during the wait counts for the next pumpkin.
            yield return WaitFor(tuning.pumpkins.delay);
            if (!pumpkinsEnabled)
                continue;
            pumpkinTemplate.Create(new(-PumpkinX * dir, PumpkinY), dir, tuning.pumpkins, target);
            // From here dir belongs to the next pumpkin: -1 enters at x 840 and gets rightValve, 1
            // enters at -840 and gets leftValve. Until the train leaves its first state, the
            // target stays rightValve from either side.
            dir = -dir;

            // At first they all push the players towards the specter.
            if (train.state != TrainLevelTrain.State.PaleSpecter)
                target = dir < 0 ? rightValve : leftValve;
        }
    }
}

/// <summary>One of those who must be beaten in turn, each out of a health of its own.</summary>
public abstract class AbstractTrainLevelBoss : LevelProperties.Train.Entity
{
    public event Action<float>? OnDamageTakenEvent;
    public event Action? OnDeathEvent;

    /// <summary>
    /// Runs from 1 at full health towards 0. Needs ownHealth to be set, so don't read it before
    /// Live.
    /// </summary>
    protected float HealthShare => ownHealth!.Left / ownHealth.Total;

    /// <summary>
    /// Gives the boss its health and passes each loss on to the level. Death isn't reported from
    /// here: the die callback must call ReportDeath itself.
    /// </summary>
    protected void Live(float health, Action die) => GiveHealth(health, die).OnDamaged += ReportDamage;

    protected void ReportDamage(float damage) => OnDamageTakenEvent?.Invoke(damage);

    protected void ReportDeath() => OnDeathEvent?.Invoke();
}
