/*
 * Describes the engine's movements as data: one script for the car on its wheels and one for the
 * running boss. Boss code sets a trigger, a layer leaves "Off" for the matching state, and a cue
 * at a fixed second of that state calls back into TrainLevelEngineBoss to launch a projectile or
 * move the door on. State, trigger and layer names are therefore a contract with the boss, as are
 * the cue times. The gestures at the top are shared by several states so that their poses join.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the engine acts. Whatever it does while it runs has a layer of its own, which begins "Off".</summary>
internal static class TrainEnginePuppet
{
    /// <summary>
    /// Part names, parted by spaces, for gestures that take several at once. Rolling hides the legs
    /// and shows the wheels; Death sways the same legs.
    /// </summary>
    private const string Wheels = "wheel-1 wheel-2 wheel-3", Legs = "haunch far-haunch arm far-arm";

    private static readonly Gesture Rolling = Pose(Hide(Legs), Show(Wheels));
    /// <summary>
    /// The flap's pose at the end of Opening, throughout Open and at the start of Closing. Sharing
    /// it keeps the door from jumping between those states.
    /// </summary>
    private static readonly Gesture Ajar = Scale("flap", 1, -0.42);

    /// <summary>
    /// Stands at both 0 and 0.58 in Run, so the stride ends in the pose it starts from and loops
    /// without a jerk.
    /// </summary>
    private static readonly Gesture Gathered = Pose(
        Turn("haunch far-haunch", 22), Turn("foot far-foot", -22), Turn("arm far-arm", -38), Turn("paw far-paw", 20), Turn("body", -2));

    private static readonly Gesture Pushing = Pose(
        Turn("haunch far-haunch", -28), Turn("foot far-foot", -30), Turn("arm far-arm", 30), Turn("paw far-paw", -70), Turn("body", 4),
        Move("body", 0, 12));

    /// <summary>
    /// The widest reach, at 0.29, the middle of the stride: the haunch has swung from 22 through
    /// -28 to -62, and Landing brings it back to -20.
    /// </summary>
    private static readonly Gesture Flying = Pose(
        Turn("haunch far-haunch", -62), Turn("foot far-foot", -75), Turn("arm far-arm", 68), Turn("paw far-paw", -25), Move("body", 0, 26));

    private static readonly Gesture Landing = Pose(
        Turn("haunch far-haunch", -20), Turn("foot far-foot", -40), Turn("arm far-arm", 8), Turn("body", -4), Move("body", 0, 8));

    /// <summary>
    /// Declares no triggers, so neither state leads to the other; the car has to be put into "Idle"
    /// or "Rage" by name.
    /// </summary>
    public static readonly AnimatorScript OnWheels = new("Engine car")
    {
        { "Idle", Loop(0.4, Rolling, Spin(Wheels), Bob("body", 3), Sway("ear far-ear", 4)).Briskly() },
        {
            "Rage",
            Loop(0.25, Rolling, Spin(Wheels), Face("wild", "open"), Shiver("body", 4), Turn("ear far-ear", -30), Breathe("chimney", 0.2))
                .Briskly(),
            At<TrainLevelEngineCar>(0.1f, static car => car.SteamEffect())
        },
    };

    /// <summary>
    /// Layer order matters: Chimney comes first after the base states and so has index 1, which the
    /// boss uses to await "Attack". On death the boss plays "Off" on each layer from 1 up, so a new
    /// layer needs a state of that name. Run offers the door cues at 0.02 of the stride, and the
    /// boss decides whether either takes effect.
    /// </summary>
    public static readonly AnimatorScript Running = new("Engine", "Open Close OnAttack FireAttack Smoke OnDeath", bools: "Hit")
    {
        { "Idle", Loop(1) },
        {
            "Run",
            Loop(0.58,
                Cut(0, Gathered), Pose(0.14, Pushing), Pose(0.29, Flying), Pose(0.44, Landing), Pose(0.58, Gathered),
                Sway("ear far-ear", 9), Sway("head", 3, late: 0.2), Sway("scut", 7), Sway("far-haunch far-arm", 14),
                Blink("eyes")).Briskly(),
            Engine(0.02f, static engine => engine.DoorAnimOpenStarted()), Engine(0.02f, static engine => engine.DoorAnimCloseStarted()),
            Engine(0.05f, static engine => engine.SpawnDustOnFeet()),
            SoundAt(0.05f, "train_engine_step"), SoundAt(0.44f, "train_engine_step"),
            On("OnDeath", "Death")
        },
        {
            "Death",
            Loop(0.9,
                Face("beaten", "open"), Turn("ear", 50), Turn("far-ear", -110), Turn("chimney", 24), Turn("head", -14),
                Swap("heart", "broken"),
                Hide("flap"), Sway(Legs, 30, times: 2), Dizzy("body", 4), Sway("ear far-ear", 12, times: 2))
        },
        new AnimatorLayer("Chimney")
        {
            { "Off", On("OnAttack", "Attack") },
            {
                "Attack",
                Once(1,
                    WindUp(0.55, Squash("chimney", 0.55), Turn("ear far-ear", 22), Face("blink", "puffed")),
                    Lunge(0.65, Stretch("chimney", 0.35), Turn("ear far-ear", -35), Face("wild", "open")), Settle(1)),
                Engine(0.62f, static engine => engine.OnAttackAnimComplete()), Engine(0.62f, static engine => engine.SmokeFX()),
                On("end", "Off")
            },
        },
        new AnimatorLayer("Door")
        {
            { "Off", On("Open", "Opening") },
            {
                "Opening", Once(0.3, Cut(0), Lunge(0.3, Ajar)).Briskly(),
                AtEnd<TrainLevelEngineBoss>(static engine => engine.DoorOpenAnimComplete()), On("end", "Open")
            },
            { "Open", Loop(0.4, Ajar, Breathe("heart", 0.12), Breathe("flames", 0.08, times: 2)), On("Close", "Closing") },
            {
                "Closing", Once(0.4, Cut(0, Ajar), Pose(0.4)).Briskly(),
                AtEnd<TrainLevelEngineBoss>(static engine => engine.DoorCloseAnimComplete()), On("end", "Off")
            },
        },
        new AnimatorLayer("Fire")
        {
            { "Off", On("FireAttack", "Fire") },
            {
                "Fire", Once(0.2, Lunge(0.1, Stretch("flames", 0.35)), Settle(0.2)),
                Engine(0.1f, static engine => engine.SpawnProjectile()),
                SoundAt(0.1f, "train_engine_boss_coal"), On("end", "Off")
            },
        },
        new AnimatorLayer("Smoke")
        {
            { "Off", On("Smoke", "Puff") },
            { "Puff", Once(0.5, Show("smoke"), Drift("smoke", -110, 50, 0.6), During(0.25, 0.5, Vanish("smoke"))), On("end", "Off") },
        },
        new AnimatorLayer("Pain")
        {
            { "Off", On("Hit", "Hit") },
            { "Hit", Loop(0.17, Swap("eyes", "wild"), Shiver("heart", 3)), On("!Hit", "Off") },
        },
    };

    /// <summary>
    /// Fixes the target type, so that the timed cues can be written as plain lambdas on the boss.
    /// </summary>
    private static Cue Engine(float seconds, Action<TrainLevelEngineBoss> operation) => At(seconds, operation);
}
