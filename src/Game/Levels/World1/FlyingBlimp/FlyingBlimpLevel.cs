using static Game.LevelProperties.FlyingBlimp;

namespace Game;

/// <summary>
/// Aunt Zephyr, a knitted airship. She spits wool and spins whirlwinds; twice she unravels and comes back as a star sign, and on Normal and
/// Hard she ends as the moon. All the while her moths fly their errands.
/// </summary>
public sealed class FlyingBlimpLevel() : BossLevel<LevelProperties.FlyingBlimp>(Levels.FlyingBlimp, GetMode)
{
    /// <summary>Planes and stars are placed by how far below this they come.</summary>
    public const float Top = 360;

    private const string Art = FlyingBlimpScene.Art;
    private const float PlanesX = 740;

    public FlyingBlimpLevelBlimpLady blimpLady = null!;
    public FlyingBlimpLevelEnemy enemyTemplateA = null!, enemyTemplateB = null!;

    protected override Taunt[] Taunts { get; } =
    [
        .. Taunting(Art + "portrait-aunt.svg", "FlyingBlimpQuoteMain", States.Main, States.Generic),
        .. Taunting(Art + "portrait-sign.svg", "FlyingBlimpQuoteMagical",
            States.Taurus, States.Sagittarius, States.Gemini, States.SagOrGem),
        .. Taunting(Art + "portrait-moon.svg", "FlyingBlimpQuoteMoon", States.Moon),
    ];

    protected override void OnLevelStart() => BeginPhase();

    protected override void OnStateChanged()
    {
        Log.Info($"STATE CHANGED: {properties.CurrentState.stateName}");
        StopAllRoutines();
        BeginPhase();
    }

    private void BeginPhase()
    {
        if (properties.CurrentState.enemy.active)
            SendPlanes(properties.CurrentState.enemy);
        Action? change = properties.CurrentState.stateName switch
        {
            States.Taurus => blimpLady.StartTaurus,
            States.Sagittarius => blimpLady.StartSagittarius,
            States.Gemini => blimpLady.StartGemini,
            States.SagOrGem => Rand.Bool() ? blimpLady.StartSagittarius : blimpLady.StartGemini,
            States.Moon => blimpLady.SpawnMoonLady,
            _ => null,
        };
        if (change is not null)
            Order(change);
        else
            StartAttacks(properties, pattern => pattern switch
            {
                Pattern.Tornado => Order(blimpLady.StartTornado),
                Pattern.Shoot => Order(blimpLady.StartShoot),
                _ => null,
            });
    }

    /// <summary>She finishes what she is at.</summary>
    private Routine Order(Action order) => WhenIdle(() => blimpLady.state == FlyingBlimpLevelBlimpLady.State.Idle, order);

    private void SendPlanes(Enemy tuning)
    {
        var (heights, kinds) = (PatternCursor.AtRandom(tuning.spawnString), PatternCursor.AtFirst(tuning.typeString));
        var plainOnes = 0;
        SendWaves(heights, tuning.stringDelay, height =>
        {
            var fans = kinds.Next().Letter == 'B';
            var isPink = !fans && tuning.APinkOccurance.RandomFloat() <= plainOnes;
            if (!fans)
                plainOnes = isPink ? 0 : plainOnes + 1;
            if (!properties.IsDead)
                (fans ? enemyTemplateB : enemyTemplateA).CopyAt(new(PlanesX, Top - height.Number)).Init(properties, isPink);
        });
    }
}
