/*
 * Runs the captain's fight by turning each pattern of the current phase into a routine that the
 * attack loop can wait on. The gun attack steers the captain directly, while squid, shark and dog
 * fish each begin with a whistle, wait, and then copy a creature from the templates. The boat
 * pattern hands the fight to the ship, whose launch event throws the captain and loose parts into
 * the air and sets his falling double going. Creatures and ship report back through their state or
 * events, and the tuning comes from the phase's properties.
 */
using static Game.LevelProperties.Pirate;

namespace Game;

/// <summary>
/// Captain Broadsheet shoots from the deck of his paper boat and whistles up what lives in the harbour, while a keg of printer's ink hunts
/// along the pier. On Normal and Hard the boat has enough of him in the end, and fights on alone.
/// </summary>
public sealed class PirateLevel() : BossLevel<LevelProperties.Pirate>(Levels.Pirate, GetMode)
{
    /// <summary>
    /// The length of the captain's Whistle clip; change the two together, or creatures will come
    /// too early or late.
    /// </summary>
    private const float WHISTLE_ANIM_TIME = 1.5f;
    private const float LaunchSpeed = 1200, LaunchTime = 1;
    /// <summary>
    /// Counted from 0, so it is the fourth fish; a wave of three or fewer has none.
    /// </summary>
    private const int SecretFish = 3;

    /// <summary>
    /// The end of the leap, not its start: the jump clip draws the fish away from here and brings
    /// it back.
    /// </summary>
    private static readonly Vector2 FishLanding = new(0, -210);

    public PirateLevelPirate pirate = null!;
    public PirateLevelPirateDead deadPirate = null!;
    public PirateLevelBoat boat = null!;
    public PirateLevelBarrel barrel = null!;
    public PirateLevelDogFishScope scope = null!;
    public PirateLevelSquidInkOverlay inkOverlay = null!;
    /// <summary>
    /// Pieces that fly off with the captain. They are destroyed after the launch, so nothing may
    /// use them later.
    /// </summary>
    public Transform[] boatParts = [];
    public Templates templates = null!;

    public enum Creature { Squid, Shark, DogFish }

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, PirateScene.Art + "portrait-captain.svg", "PirateQuoteMain"),
        new(States.Boat, PirateScene.Art + "portrait-ship.svg", "PirateQuoteBoat"),
    ];

    /// <summary>
    /// Looked up afresh at each use, so an attack that outlives its phase takes its remaining
    /// delays from the new one.
    /// </summary>
    private State Phase => properties.CurrentState;

    protected override void OnLevelStart() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Peashot => StartRoutine(peashot_cr(Phase.peashot)),
        Pattern.Shark => StartRoutine(shark_cr()),
        Pattern.Squid => StartRoutine(squid_cr()),
        Pattern.DogFish => StartRoutine(dogFish_cr()),
        Pattern.Boat => StartBoat(),
        _ => null,
    });

    // Whatever is under way goes on: the next attack is the new phase's first.
    protected override void OnStateChanged() => Log.Info($"New State: {Phase.stateName}");

    /// <summary>
    /// The gun's tuning is handed in once, so a change of phase halfway through leaves this volley
    /// as it was.
    /// </summary>
    private IEnumerator<Wait> peashot_cr(Peashot gun)
    {
        pirate.StartGun(gun);
        yield return WaitFor(gun.startDelay);
        // Under the key P the value is a number of shots; under any other key it is a pause in
        // seconds.
        foreach (var (key, value) in KeyValue.ListFromString(gun.patterns.GetRandom()))
        {
            if (key != "P")
                yield return WaitFor(value);
            else
                for (var i = 0; i < value; i++)
                {
                    // The delay comes before each shot, so the first one falls startDelay plus
                    // shotDelay after the gun is raised, not counting pauses.
                    yield return WaitFor(gun.shotDelay);
                    pirate.FireGun();
                }
            yield return Wait.Frame;
        }
        pirate.EndGun();
        yield return WaitFor(gun.endDelay);
    }

    /// <summary>
    /// The whistle starts at once, but the caller must yield the result to wait for its end.
    /// </summary>
    private Routine Whistle(Creature creature)
    {
        pirate.StartWhistle(creature);
        return WaitFor(WHISTLE_ANIM_TIME);
    }

    private IEnumerator<Wait> squid_cr()
    {
        yield return Whistle(Creature.Squid);
        yield return WaitFor(Phase.squid.startDelay);
        var squid = templates.squid.CopyAt(PirateLevelSquid.START_POS);
        squid.LevelInit(properties);
        // Both ways out count, for the squid may leave by itself or be shot.
        yield return WaitUntil(() => squid.state is PirateLevelSquid.State.Exit or PirateLevelSquid.State.Die);
        yield return WaitFor(Phase.squid.endDelay);
    }

    private IEnumerator<Wait> shark_cr()
    {
        yield return Whistle(Creature.Shark);
        yield return WaitFor(Phase.shark.startDelay);
        var shark = templates.shark.CopyAt(new(Phase.shark.x, Ground));
        shark.LevelInitWithGroup(Phase.shark);
        yield return WaitUntil(() => shark.state == PirateLevelShark.State.Complete);
        yield return WaitFor(Phase.shark.endDelay);
    }

    private IEnumerator<Wait> dogFish_cr()
    {
        yield return Whistle(Creature.DogFish);
        scope.In();
        yield return WaitFor(Phase.dogFish.startDelay);
        // Taken once, so the count and gaps hold for the whole wave, though each fish reads the
        // current phase for itself in Init.
        var wave = Phase.dogFish;
        for (var i = 0; i < wave.count; i++)
        {
            templates.dogFish.CopyAt(FishLanding).Init(properties, isSecret: i == SecretFish);
            yield return WaitFor(wave.nextFishDelay);
        }
        yield return WaitFor(wave.endDelay);
    }

    /// <summary>This attack lasts as long as the fight.</summary>
    private Routine StartBoat()
    {
        // Listening has to begin before the transformation, during which the ship calls for the
        // launch.
        boat.OnLaunchPirate += () => StartRoutine(launchPirate_cr());
        boat.StartTransformation();
        return WaitUntil(() => properties.IsDead);
    }

    private IEnumerator<Wait> launchPirate_cr()
    {
        // The double starts its own delay now, while the real captain is still rising.
        deadPirate.Go(Phase.boat.pirateFallDelay, Phase.boat.pirateFallTime);
        pirate.TakeOff();
        // One fixed list serves both loops, so what was lifted is just what is destroyed. At 1200
        // a second for one second, each thing rises about 1200.
        Transform[] thrown = [.. boatParts, pirate.transform];
        for (var t = 0f; t < LaunchTime; t += BrimbleTime.Delta)
        {
            foreach (var thing in thrown)
                thing.AddPosition(y: LaunchSpeed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        foreach (var thing in thrown)
            thing.SceneObject.Destroy();
    }

    public sealed record Templates(PirateLevelSquid squid, PirateLevelShark shark, PirateLevelDogFish dogFish);
}
