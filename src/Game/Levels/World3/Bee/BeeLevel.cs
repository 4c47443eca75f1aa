/*
 * Conducts the bee fight by turning each attack pattern into a call on the guard, the queen or the
 * airplane, held back until that actor is free. OnLevelStart sets the attacks going and, where the
 * tuning has them, the grunts. When the fight reaches the Airplane state the queen is told to
 * morph, and she starts the airplane herself. The level also holds what the scenery reads: Speed
 * for its scrolling, and MissingPlatformCount for the gaps in the shelves.
 */
using Pattern = Game.LevelProperties.Bee.Pattern;
using States = Game.LevelProperties.Bee.States;

namespace Game;

/// <summary>
/// Queen Honeycomb's hat shop, up shelves that sink. First her doorman throws hatboxes; then she conjures with her stock and lets her head
/// down on a paper chain. On Normal and Hard she ends by unfolding into a biplane.
/// </summary>
public sealed class BeeLevel() : BossLevel<LevelProperties.Bee>(Levels.Bee, LevelProperties.Bee.GetMode)
{
    private const float SPEED_TIME = 0.5f;
    /// <summary>
    /// Added to the root's x on the side of entry. The sum must stay within the grunt's GoneAt of
    /// 1280, or its flight would be over as it begins.
    /// </summary>
    private const float GruntEntrance = 840;

    public BeeLevelAirplane airplane = null!;
    public BeeLevelQueen queen = null!;
    public BeeLevelSecurityGuard guard = null!;
    public BeeLevelBackground background = null!;
    public Transform[] gruntRoots = [];
    public Templates templates = null!;

    private bool honeyDripping = true;
    private float speed, targetSpeed;

    /// <summary>Of the shelves; below 0 they sink.</summary>
    public float Speed => speed * BrimbleTime.GlobalSpeed;

    public int MissingPlatformCount { get; private set; }

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, BeeScene.Art + "portrait-guard.svg", "BeeQuoteGuard"),
        new(States.Generic, BeeScene.Art + "portrait.svg", "BeeQuoteMain"),
        new(States.Airplane, BeeScene.Art + "portrait-aeroplane.svg", "BeeQuoteAirplane"),
    ];

    /// <summary>
    /// Looked up at each use, so a long routine such as grunts_cr takes the delay and speed of
    /// whatever state the fight has reached.
    /// </summary>
    private LevelProperties.Bee.State tuning => properties.CurrentState;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(drip_cr());
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        // Closes a share of the gap to targetSpeed, so a new speed is eased in: a delta of 0.02
        // gives a share of 0.01. The cap at 1 keeps a very long frame from overshooting.
        speed = float.Lerp(speed, targetSpeed, MathF.Min(1, BrimbleTime.Delta * SPEED_TIME));
    }

    protected override void OnLevelStart()
    {
        (MissingPlatformCount, targetSpeed) = (tuning.movement.missingPlatforms, -tuning.movement.speed);
        // Every pattern is tied to the test of the actor that performs it. The queen's four share
        // one test, as she has a single state and two of her routines at once would both move her.
        // A pattern not listed gives null.
        StartAttacks(properties, pattern => pattern switch
        {
            Pattern.BlackHole => WhenIdle(QueenIsIdle, queen.StartBlackHole),
            Pattern.Chain => WhenIdle(QueenIsIdle, queen.StartChain),
            Pattern.Triangle => WhenIdle(QueenIsIdle, queen.StartTriangle),
            Pattern.Follower => WhenIdle(QueenIsIdle, queen.StartFollower),
            Pattern.SecurityGuard => WhenIdle(() => guard.state == BeeLevelSecurityGuard.State.Ready, guard.StartSecurityGuard),
            Pattern.Wing => WhenIdle(AirplaneIsIdle, airplane.StartWing),
            Pattern.Turbine => WhenIdle(AirplaneIsIdle, airplane.StartTurbine),
            _ => null,
        });
        if (tuning.grunts.active)
            StartRoutine(grunts_cr());
    }

    protected override void OnStateChanged()
    {
        if (tuning.stateName == States.Airplane)
            StartRoutine(airplane_cr());
    }

    private bool QueenIsIdle() => queen.state == BeeLevelQueen.State.Idle;

    private bool AirplaneIsIdle() => airplane.state == BeeLevelAirplane.State.Idle;

    private IEnumerator<Wait> airplane_cr()
    {
        // The state can change in the middle of a spell or a chain. Waiting lets that routine
        // bring her home before the morph begins to move her.
        yield return WaitUntil(QueenIsIdle);
        queen.StartMorph();
        (honeyDripping, targetSpeed) = (false, -tuning.general.screenScrollSpeed);
    }

    private IEnumerator<Wait> drip_cr()
    {
        // Tested before the wait, so a drop already waited for still falls after airplane_cr has
        // cleared the flag.
        while (honeyDripping)
        {
            yield return WaitFor(Chance.Int(1, 3));
            templates.drip.Create();
        }
    }

    private IEnumerator<Wait> grunts_cr()
    {
        // Made once, so the entrances go on in the order of the state in which the routine began,
        // though the delay is read anew each round.
        var entrances = PatternCursor.AtRandom(tuning.grunts.entrancePoints);
        while (true)
        {
            yield return WaitFor(tuning.grunts.delay);

            // Far side
            var side = PlayerManager.Center.X <= 0 ? 1 : -1;
            // An entrance number past the end takes the last root: with three roots, 5 becomes 2.
            // There must be at least one root, as Clamp throws when its upper limit is -1.
            var root = gruntRoots[Math.Clamp(entrances.Next().Int, 0, gruntRoots.Length - 1)];
            templates.grunt.CopyAt(root.Position2D + new Vector2(GruntEntrance * side, 0)).Init(side, tuning.grunts);
            yield return Wait.Frame;
        }
    }

    public sealed record Templates(BeeLevelGrunt grunt, BeeLevelHoneyDrip drip);
}
