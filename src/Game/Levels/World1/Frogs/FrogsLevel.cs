/*
 * Gives the two frogs their orders, while the frogs run the attacks themselves. OnLevelStart hands
 * the patterns to Attack, which has a frog begin once it rests. OnStateChanged drops those orders
 * and starts the routine for the roll or for the morph; both first wait for running attacks to
 * end, so a frog is never given two at once.
 */
using static Game.LevelProperties.Frogs;

namespace Game;

/// <summary>
/// Reed and Puddock, the lamplighters of the pond. First they fight side by side; then Puddock rolls across, and Reed blows the players
/// towards him. On Normal and Hard they end by folding themselves into one penny machine.
/// </summary>
public sealed class FrogsLevel() : BossLevel<LevelProperties.Frogs>(Levels.Frogs, GetMode)
{
    private const float FirstFanDelay = 1;

    public FrogsLevelTall tall = null!;
    public FrogsLevelShort small = null!;
    public FrogsLevelDemonTrigger demonTrigger = null!;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, FrogsScene.Art + "portrait-main.svg", "FrogsQuoteMain"),
        new(States.Roll, FrogsScene.Art + "portrait-roll.svg", "FrogsQuoteRoll"),
        new(States.Morph, FrogsScene.Art + "portrait-morph.svg", "FrogsQuoteMorph"),
    ];

    protected override void CreatePlayers()
    {
        base.CreatePlayers();
        // The fan pushes only players it has been told of, so one who joins later is added in
        // CreatePlayerTwoOnJoin.
        Array.ForEach(players, tall.AddFanForce);
    }

    protected override void CreatePlayerTwoOnJoin()
    {
        base.CreatePlayerTwoOnJoin();
        tall.AddFanForce(players[1]);
    }

    protected override void OnLevelStart() => StartAttacks(properties, Attack, delay: 0);

    // The frogs finish what they are doing: only the orders stop.
    protected override void OnStateChanged()
    {
        var phase = properties.CurrentState.stateName;
        Log.Info($"STATE CHANGED: {phase}");
        StopAllRoutines();
        // Set anew at each change: the frogs can be hurt while they roll, and no longer once they
        // fold up.
        tall.TakesHits = small.TakesHits = phase == States.Roll;
        StartRoutine(phase == States.Roll ? rollState_cr() : morphState_cr());
    }

    private Routine? Attack(Pattern pattern) => pattern switch
    {
        Pattern.TallFan => WhenIdle(tall.Rests, tall.StartFan),
        Pattern.TallFireflies => WhenIdle(tall.Rests, tall.StartFireflies),
        Pattern.ShortRage => WhenIdle(small.Rests, small.StartRage),
        Pattern.ShortClap => WhenIdle(small.Rests, small.StartClap),
        Pattern.RagePlusFireflies => StartRoutine(ragePlusFireflies_cr()),
        _ => null,
    };

    private IEnumerator<Wait> ragePlusFireflies_cr()
    {
        // Asks each frog separately, so neither waits for the other's attack. It has no end of its
        // own and runs until it is stopped, as by StopAllRoutines at a change of state.
        while (true)
        {
            if (tall.Rests())
                tall.StartFireflies();
            if (small.Rests())
                small.StartRage();
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> rollState_cr()
    {
        yield return WaitUntil(tall.Rests);
        yield return WhenIdle(small.Rests, small.StartRoll);
        StartAttacks(properties, Attack, delay: 0);
        yield return WaitFor(FirstFanDelay);
        // The tall frog's fan runs beside the patterns started above, with its own pause between
        // gusts.
        while (true)
        {
            yield return WhenIdle(tall.Rests, tall.StartFan);
            yield return WaitFor(properties.CurrentState.tallFan.hesitate);
        }
    }

    private IEnumerator<Wait> morphState_cr()
    {
        yield return WaitUntil(() => tall.Rests() && small.Rests());
        // The trigger is read here, once both rest, so a lantern shot down later no longer counts.
        tall.StartMorph(demonTrigger.isTriggered);
        small.StartMorph(tall);
    }
}
