/*
 * Turns the state of the train fight into advice for the player of the tests: which blows are
 * coming, which targets are worth a shot and which valve or tail to parry next. It is worked out
 * afresh from the live fight at each call, and outside a train level there is neither a phase nor
 * an errand.
 */
using Stop = Game.TrainLevelPlatform.CartPosition;

namespace Game.Tests;

public sealed class TrainHints() : Hints(Scenes.scene_level_train)
{
    public override string? Phase => Fight?.currentPhase.ToString();

    private static TrainLevel? Fight => Level.Current as TrainLevel;

    public override IEnumerable<string> PhasesOf(Level.Mode mode) =>
        mode == Level.Mode.Easy ? ["Skeleton", "TwinGhouls"] : ["Skeleton", "TwinGhouls", "Engine"];

    public override IEnumerable<Rect> Announced() =>
    [
        .. InState<TrainLevelSkeletonHand>("Slap").Select(static hand => Below(hand.effectRoot, 250)),
        .. InState<TrainLevelTwinGhoul>("Attack_Charge").Select(static ghoul => Below(ghoul.head, 120)),
    ];

    // A brick is let go, or lands on a valve, just as the parry would meet it.
    public override bool Tempts(Component pink) => pink is not TrainLevelPumpkinProjectile && base.Tempts(pink);

    /// <summary>
    /// The first match decides, so the engine is worth nothing while its heart is covered, and
    /// shots near the players rank above bosses.
    /// </summary>
    public override int Worth(DamageReceiver target) =>
        target.Get<TrainLevelEngineBoss>() is { } engine ? (engine.heartDamageReceiver.Enabled ? 2 : 0)
        : target.Get<TrainLevelPumpkin>() is not null ? 0
        : target.Get<TrainLevelSkeletonHead>() is not null ? 2
        : target.Get<AbstractProjectile>() is { } shot && Vector2.Distance(shot.transform.Position2D, PlayerManager.Center) < 330 ? 3
        : base.Worth(target);

    public override Errand? Now(AbstractPlayerController player)
    {
        // The valves are gone during a ride, so there is nothing to parry until the car has
        // arrived.
        if (Fight is not { } fight || World.Find<TrainLevelPlatform>() is not { leftSwitch.SceneObject.Active: true } car)
            return null;
        var tail = fight.engine.tailSwitch;
        // The tail comes before any ride, but only when the car is within 200 units of it.
        if (tail.tailEnabled && MathF.Abs(tail.transform.Position.X - car.transform.Position.X) < 200)
            return Errand.Parry(tail);
        var wanted = fight.currentPhase switch
        {
            TrainLevel.Phase.Specter => Stop.Left,

            // Every stop has room beside a hand; the way to the next leads under it.
            TrainLevel.Phase.Skeleton => car.position,
            TrainLevel.Phase.TwinGhouls when Threatens(fight.ghouls.ghoulLeft, fight.ghouls.ghoulRight) => Stop.Right,
            TrainLevel.Phase.TwinGhouls when Threatens(fight.ghouls.ghoulRight, fight.ghouls.ghoulLeft) => Stop.Left,
            _ => Stop.Middle,
        };
        // The stops compare in their order from left to right. From Left to Right this asks for
        // the right valve twice, one stop at each call.
        return wanted == car.position ? null : Errand.Parry(wanted < car.position ? car.leftSwitch : car.rightSwitch);
    }

    /// <summary>
    /// A ghoul also counts as a threat when its twin is dead, even between its own attacks.
    /// </summary>
    private static bool Threatens(TrainLevelTwinGhoul ghoul, TrainLevelTwinGhoul twin) =>
        ghoul.state == TrainLevelTwinGhoul.State.Attacking || twin.state == TrainLevelTwinGhoul.State.Dead;

    private static Rect Below(Transform thing, float width) => Rect.Around(new(thing.Position.X, -50), new(width, 400));
}
