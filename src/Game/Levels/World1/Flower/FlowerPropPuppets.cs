/*
 * Builds the animator scripts for the note she sings, the things she throws, the bramble and the
 * hand from the floor. Some states pass on by themselves when they end, while others last until a
 * parameter changes or a state is played by name. Static fields are filled from top to bottom, so
 * the shared strings and gestures must stay above the scripts that use them; moved below, they
 * would still be null when read.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How all that acts which she sings, throws or sends under the floor.</summary>
internal static class FlowerPropPuppets
{
    private const string Fingers = "thumb finger-1 finger-2 finger-3";

    private static readonly string Notes = Several("note", 7);
    /// <summary>
    /// Flattens the arm to a twenty-fifth of its height, which brings the hand down to the floor.
    /// Poses that leave it out, such as Raised, have the arm at full length.
    /// </summary>
    private static readonly Gesture Lurking = Scale("arm", 1, 0.04);

    // Spread as wide as a pot: its rim is no refuge.
    private static readonly Gesture Raised = Pose(Move("hand", 0, 250), Scale("hand", 1.55, 1.3));

    /// <summary>
    /// There are no parameters here: FlowerPuppet's cues call PlayBeam with "Stave", "Swell" and
    /// "Fade", so those names must match. Swell runs on into Held, and Fade into Off, without a
    /// further call.
    /// </summary>
    public static readonly AnimatorScript Beam = new("Note")
    {
        { "Off", Loop(1) },
        { "Stave", Loop(0.25, Show("stave"), Swing("stave", 10)) },
        { "Swell", Once(0.12, Show("ribbon"), Cut(0, Scale("ribbon", 0.2, 0.5)), Pose(0.12)), On("end", "Held") },
        { "Held", Loop(0.33, Show("ribbon"), Sway(Notes, 14), Bob(Notes, 8), Shiver("ribbon", 2)).Briskly() },
        { "Fade", Once(0.25, Show("stave"), Cut(0), Pose(0.25, Scale("stave", 1, 0.05))), On("end", "Off") },
    };

    public static readonly AnimatorScript Fan = Shots.Flight("Fan", Loop(0.33, Spin("all", -1)).Briskly());

    public static readonly AnimatorScript Pollen =
        Shots.Flight("Pollen", Loop(0.8, Spin("fluff", -0.5), Breathe("all", 0.08, times: 2)));

    /// <summary>
    /// Explode is both the trigger and the state it leads to. The puff is at three times its size
    /// by 0.12, keeps it until 0.35, and is gone at 0.5.
    /// </summary>
    public static readonly AnimatorScript CloudBomb = new("Puffball", "Explode")
    {
        { "Fly", Loop(0.3, Breathe("all", 0.12)), On("Explode", "Explode") },
        {
            "Explode",
            Once(0.5, Lunge(0.12, Scale("all", 3)), Hold(0.35), Pose(0.5, Scale("all", 0.2))),
            SoundAt(0, "flower_minion_simple_deathpop_high"), GoneAtEnd()
        },
    };

    /// <summary>Its shoots show for long enough to reach a pot from anywhere.</summary>
    public static readonly AnimatorScript Bramble = new("Bramble")
    {
        {
            "Shoots",
            Once(1.5, Hide("thorns"), Show("shoots"), Cut(0, Scale("shoots", 1, 0.1)), Settle(1.2), Shiver("shoots", 2.5)),
            SoundAt(0, "flower_main_vine_creep"),
            On("end", "Spring")
        },
        {
            "Spring",
            Once(0.3, Cut(0, Scale("thorns", 1, 0.3)), Lunge(0.12)),
            SoundAt(0, "flower_main_vine_spring"),
            On("end", "Writhe")
        },
        { "Writhe", Loop(1.1, Swing("cane far-cane", 7)) },
        { "Wilt", Once(1.2, Pose(1.2, Scale("thorns", 1, 0.35))) },
    };

    /// <summary>
    /// OnHold is a flag in the script and also a method on the hand, called as Grow and as Snatch
    /// end. Lurk and Clutch last only while the flag is up, so it has to be raised by the time they
    /// begin, or the hand snatches or retracts at once. One full run is Grow, Lurk, Snatch, Clutch,
    /// Retract, with the flag raised and lowered twice.
    /// </summary>
    public static readonly AnimatorScript VineHand = new("Hand", bools: "OnHold")
    {
        {
            "Grow",
            Once(0.35, Lurking, Pop("all"), Sway(Fingers, 12)),
            SoundAt(0, "flower_vinehand_grow"), AtEnd<FlowerLevelFlowerVineHand>(hand => hand.OnHold(isFirst: true)),
            On("end", "Lurk")
        },
        { "Lurk", Loop(0.33, Lurking, Sway(Fingers, 14), Shiver("hand", 2)), On("!OnHold", "Snatch") },
        {
            "Snatch",
            Once(0.36, WindUp(0.16, Lurking, Scale("hand", 1.55, 0.85)), Pose(0.36, Raised)),
            SoundAt(0.08f, "flower_vinehand_grow_continue"), AtEnd<FlowerLevelFlowerVineHand>(hand => hand.OnHold(isFirst: false)),
            On("end", "Clutch")
        },
        {
            "Clutch",
            Once(0.12, Lunge(0.1, Raised, Turn("thumb finger-1", -28), Turn("finger-3", 24), Scale(Fingers, 1, 0.7))),
            On("!OnHold", "Retract")
        },
        {
            "Retract",
            Once(0.45, Pose(0.3, Lurking, Scale(Fingers, 1, 0.6)), Pose(0.45, Lurking, Scale("all", 0.1))),
            SoundAt(0, "flower_vinehand_grow_retract"), GoneAtEnd()
        },
    };
}
