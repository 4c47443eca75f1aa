/*
 * Scripts the automaton and its long arms as two sets of animation states whose clips pose named
 * pieces of a drawing and carry notes for sounds, shakes and calls into the level's classes. In
 * Script, the body, moth, head, hose, arms, chest and hatch each have a layer, so one can change
 * state while the others carry on. A state hands over on its own end or on a named signal; a state
 * without such a note stays until something else plays another. The calls hang on clip times, so
 * retiming a clip also moves shots, the end of the intro and the death sequence.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the automaton acts. It marches on, while head, pilot, arms and each numbered part do as they are told.</summary>
internal static class RobotPuppet
{
    /// <summary>The layers that somebody waits for.</summary>
    public const int Arms = 4, Chest = 5, Hatch = 6;

    /// <summary>
    /// Several pieces fit in one string, parted by spaces, so a single cue moves both claws alike
    /// in Twisty_Arms_Enter and Flick.
    /// </summary>
    private const string Claws = "claw-up claw-down";

    /// <summary>
    /// Intro cuts to this same pose at 0, so going there from the Packed state shows no jump.
    /// Static fields are filled from top to bottom, so this and the gestures below must stay above
    /// Script, which reads them while it is built.
    /// </summary>
    private static readonly Gesture Packed = Pose(Move("trunk", 0, -22), Turn("head", 9), Move("head", 0, -16), Face("shut", "grin"));
    /// <summary>
    /// The head after its nose has gone. Nose Off, Stage Two Idle, Sneeze, Phase2 Transition and
    /// Head_Beaten each name it, because a clip starts from the drawing at rest; a new head state
    /// that left it out would show the lamp again and no cannon.
    /// </summary>
    private static readonly Gesture Gunned = Pose(Hide("lamp"), Show("cannon scorch"));
    /// <summary>
    /// Extend, Slow and Fast share this, so the tongs stay out as one gives way to the next. The
    /// forearm and arm-back that March goes on swaying are hidden meanwhile, and the tongs take
    /// their place.
    /// </summary>
    private static readonly Gesture Reaching = Pose(Hide("forearm arm-back"), Show("tongs"), Turn("arm", 90));
    /// <summary>
    /// Hearty is built out of Holed and so must come after it. Porthole_Off shows the bare hole,
    /// and the heart states add the jack on top, which keeps the porthole hidden from the moment it
    /// breaks through to Heart_Off.
    /// </summary>
    private static readonly Gesture Holed = Pose(Hide("porthole"), Show("hole")), Hearty = Pose(Holed, Show("jack"));
    /// <summary>
    /// Gaping is where Hatch_Open arrives at 0.5, what Hatch_Loop holds and where Hatch_Close cuts
    /// in at 0, so the flap does not jump between them. Burst takes away both tray and flap, and
    /// belongs to Hatch_Off and Hatch_Cough, which have no way back to Closed.
    /// </summary>
    private static readonly Gesture Gaping = Pose(Turn("flap", 105), Show("points")), Burst = Pose(Hide("tray flap"), Show("wreck"));

    /// <summary>
    /// Layers count from 0 in the order written: Main, Pilot, Head, Hose, then Arms 4, Chest 5 and
    /// Hatch 6, which the constants above must match, so a layer put in between shifts them. March
    /// has no way out of its own; Death Dance must be played from elsewhere, and then
    /// Phase2Transition leads to Collapse, whose end sets IsThere to false. In Sneeze the wind-up
    /// ends at 0.5 and the lunge at 0.6, so CannonSpreadShot at 0.55 falls in the middle of the
    /// jerk. Phase2 Transition calls OnDeathDance only once the head has flown off at 1.2.
    /// </summary>
    public static readonly AnimatorScript Script = new(
        "Automaton", "Phase2Transition HeadAttack OnPortOpen IsClosing", "HeadStageTwoTransition", layer: "Main")
    {
        { "Packed", Loop(1, Packed) },
        {
            "Intro",
            Once(1.9,
                Cut(0, Packed), Hold(0.7), During(0, 0.7, Spin("key", 2), Shiver("trunk", 2)),
                Lunge(0.9, Move("trunk", 0, 10), Move("head", 0, 16), Face("wide", "grin")),
                WindUp(1.2, Turn("arm", -30), Turn("forearm", -50), Face("open", "grin")),
                Lunge(1.4, Turn("arm", -75), Turn("forearm", -80), Turn("head", -7), Face("cross", "shout")),
                Settle(1.9)),
            ShakeAt(0.85f, 8, 0.3f), AtEnd<RobotLevelRobot>(robot => robot.IntroEnded()), On("end", "March")
        },
        {
            "March",
            Loop(1,
                Step("leg-front leg-back", -44, 20), Bob("trunk", 7, times: 2), Sway("head", 2.5), Blink("eyes", "shut"),
                Sway("arm", 14), Sway("forearm", 12, late: 0.15), Sway("arm-back", 16, late: 0.5), Spin("cog", 0.25),
                Spin("pinion", -0.5), Spin("key", 0.5), Sway("label", 9, times: 2), Sway("needle", 35, times: 3))
        },
        {
            "Death Dance",
            Loop(0.5,
                Step("leg-front leg-back", 70, 40), Sway("trunk", 4), Shiver("trunk", 5), Sway("arm arm-back", 70), Spin("cog key", 1),
                Spin("needle", 2), Sway("label", 40)).Briskly(),
            On("Phase2Transition", "Collapse")
        },
        {
            "Collapse",
            Once(1, WindUp(0.2, Move("all", 0, 20)), Pose(1, Move("all", 120, -760), Turn("all", -14))).Briskly(),
            At<RobotLevelRobot>(0, robot => robot.StopBursting()), SoundAt(0.1f, "robot_collapse"), ShakeAt(0.8f, 16, 0.5f),
            AtEnd<RobotLevelRobot>(robot => robot.IsThere = false)
        },

        new AnimatorLayer("Pilot")
        {
            { "Pilot_Idle", Loop(1, Sway("wing-left wing-right", 12, times: 3), Sway("feelers", 7), Bob("moth", 3, times: 2)) },
            {
                "Pilot_Laugh", Once(1.2, Swap("moth-mouth", "laugh"), Bob("moth", 9, times: 6), Sway("wing-left wing-right", 22, times: 6)),
                On("end", "Pilot_Idle")
            },
            {
                "Pilot_Rage",
                Once(1.2, Swap("moth-mouth", "wail"), Bob("moth", 18, times: 4), Shiver("feelers", 4), Sway("hand-left hand-right", 50, 6)),
                On("end", "Pilot_Idle")
            },
        },
        new AnimatorLayer("Head")
        {
            { "Idle", On("HeadStageTwoTransition", "Nose Off") },
            {
                "Nose Off", Once(1, Gunned, Face("wide", "woe"), Recoil("head", 26, -12), During(0.3, 1, Pop("cannon"))),
                On("end", "Stage Two Idle")
            },
            { "Stage Two Idle", Loop(1, Gunned, Face("cross", "grin"), Sway("head", 2.5)), On("HeadAttack", "Sneeze") },
            {
                "Sneeze",
                Once(1,
                    Gunned,
                    WindUp(0.5, Turn("head", -9), Scale("cannon", 0.7, 1.45), Face("shut", "shout")),
                    Lunge(0.6, Turn("head", 4), Scale("cannon", 1.25, 0.85), Face("wide", "grin")),
                    Settle(1, Face("cross", "grin"))),
                SoundAt(0, "robot_head_load"),
                At<RobotLevelRobot>(0.55f, robot => robot.head.CannonSpreadShot()),
                On("end", "Stage Two Idle")
            },
            {
                "Phase2 Transition",
                Once(1.2,
                    Gunned, Face("wide", "shout"), During(0, 0.8, Shiver("head", 6)),
                    WindUp(0.8, Squash("head", 0.25)), Pose(1.2, Move("head", 60, 420), Stretch("head", 0.2))).Briskly(),
                SoundAt(0, "robot_vocals_dying"), SoundAt(0.8f, "robot_head_off"),
                AtEnd<RobotLevelRobot>(robot => robot.OnDeathDance()), On("end", "Headless")
            },
            { "Headless", Loop(0.4, Hide("head"), Sway("neck", 14)) },
            {
                "Head_Beaten",
                Loop(0.8, Gunned, Face("dizzy", "woe"), Turn("head", -8), Dizzy("head", 6)),
                SoundAt(0, "robot_vocals_dying")
            },
        },
        new AnimatorLayer("Hose")
        {
            { "Hose_Rest" },
            { "Hose_Charge", Loop(0.25, Face("cross", "grin"), Show("glow"), Breathe("glow", 0.2), Shiver("lamp", 2)).Briskly() },
            { "Hose_Fire", Loop(0.17, Face("wide", "shout"), Show("glow"), Scale("glow", 1.3), Shiver("lamp", 3)).Briskly() },
        },
        new AnimatorLayer("Arms")
        {
            { "Arms_Rest" },
            {
                "Transition_Arms",
                Once(0.8, Sway("arm arm-back", 80, times: 3), Sway("forearm", 50, times: 3)).Briskly(),
                On("end", "Extend")
            },
            { "Extend", Once(0.6, Reaching, Pop("tongs", 0.5)), SoundAt(0, "robot_arms_extend_appear"), On("end", "Slow") },
            { "Slow", Loop(1, Reaching, Sway("arm", 4), Breathe("tongs", 0.05)) },
            { "Fast", Loop(0.25, Reaching, Sway("arm", 7), Breathe("tongs", 0.16)).Briskly() },
        },
        new AnimatorLayer("Chest")
        {
            { "Porthole_Idle", Loop(1, Breathe("porthole", 0.02, times: 2)), On("OnPortOpen", "Porthole_Open") },
            {
                "Porthole_Open",
                Once(0.6, WindUp(0.35, Scale("porthole", 0.85, 1.15)), Lunge(0.6, Scale("porthole", 0.9, 1.1), Turn("lid", -110))),
                SoundAt(0, "robot_porthole_open"), On("end", "Porthole_Close")
            },
            {
                "Porthole_Close",
                Once(1.1, Cut(0, Turn("lid", -110), Scale("porthole", 1.1, 0.95)), Pose(0.8, Turn("lid", -100)), Lunge(1)),
                On("end", "Porthole_Idle")
            },
            { "Porthole_Off", Loop(0.5, Holed, Shiver("hole", 1)) },
            { "Heart_Intro", Once(0.6, Hearty, Pop("jack", 3)).Briskly(), SoundAt(0, "robot_heart_spring_out"), On("end", "Heart_Loop") },
            { "Heart_Loop", Loop(1, Hearty, Sway("jack", 9), Breathe("heart", 0.09, times: 2), Spin("hands", 1)) },
            { "Damaged Loop", Loop(0.5, Hearty, Show("cracks"), Sway("jack", 12), Breathe("heart", 0.13, 2), Spin("hands", -1)).Briskly() },
            { "Heart_Off", Loop(0.4, Hearty, Hide("heart"), Turn("jack", 35), Sway("jack", 16)) },
        },
        new AnimatorLayer("Hatch")
        {
            { "Closed" },
            {
                "Hatch_Open", Once(0.5, During(0, 0.3, Shiver("drawer", 4)), Hold(0.3), Lunge(0.5, Gaping)),
                SoundAt(0, "robot_hatch_open"), On("end", "Hatch_Loop")
            },
            { "Hatch_Loop", Loop(0.5, Gaping, Sway("flap", 7), Shiver("points", 2)), On("IsClosing", "Hatch_Close") },
            { "Hatch_Close", Once(0.3, Cut(0, Gaping), Lunge(0.2)), SoundAt(0.15f, "robot_hatch_close"), On("end", "Closed") },
            { "Hatch_Off", Loop(1, Burst, Sway("dangle", 14)) },
            {
                "Hatch_Cough",
                Once(0.6, Burst, WindUp(0.35, Scale("wreck", 0.75, 1.25)), Lunge(0.45, Scale("wreck", 1.2, 0.9)), Settle(0.6)),
                On("end", "Hatch_Off")
            },
        },
    };

    /// <summary>
    /// Each state of LongArms names one of these two, which picks the arm on show; Away names
    /// neither. They must stand above LongArms, and above the first use of Flick, which reads
    /// Tongs. The twisty arms' shots end in Twisty_Arms_Exit, where SwapAnimations is called with
    /// false at 0.1 and true at 0.3 of the 0.4 loop. Magnet_Arms, Magnet_Charge and Magnet_Pull
    /// have no exit, so code must play the next one by name.
    /// </summary>
    private static readonly Gesture Tongs = Show("lazy-tongs"), Magnet = Show("magnet-arm");

    /// <summary>The far ends of its arms.</summary>
    public static readonly AnimatorScript LongArms = new("Arms")
    {
        { "Away", Loop(1) },
        { "Twisty_Arms_Enter", Loop(0.3, Tongs, Sway(Claws, 14), Spin("bit", 1)).Briskly() },
        { "Twisty_Arms_Across", Loop(0.25, Tongs, Breathe("lattice", 0.015), Shiver("wrist", 2), Spin("bit", 1)).Briskly() },
        {
            "Twisty_Arms_Exit", Loop(0.4, Tongs, Spin("bit", -1)),
            At<RobotLevelSecondaryArms>(0.1f, arms => arms.SwapAnimations(false)),
            At<RobotLevelSecondaryArms>(0.3f, arms => arms.SwapAnimations(true))
        },
        { "Shoot A", Flick, At<RobotLevelSecondaryArms>(0.3f, arms => arms.OnTwistyArmsShoot()), On("end", "Twisty_Arms_Exit") },
        { "Shoot B", Flick, At<RobotLevelSecondaryArms>(0.3f, arms => arms.OnTwistyArmsShoot()), On("end", "Twisty_Arms_Exit") },
        { "Magnet_Appear", Once(0.6, Magnet, Cut(0, Move("magnet-arm", -420)), Settle(0.6)), On("end", "Magnet_Arms") },
        { "Magnet_Arms", Loop(1, Magnet, Sway("magnet", 6)) },
        { "Magnet_Charge", Loop(0.25, Magnet, Show("crackle"), Shiver("magnet", 3), Breathe("crackle", 0.3)).Briskly() },
        {
            "Magnet_Pull",
            Loop(0.33,
                Magnet, Show("crackle field"), Shiver("magnet", 2),
                Cut(0, Scale("field", 1.35)), Pose(0.33, Scale("field", 0.8))).Briskly()
        },
        { "Magnet_Leave", Once(0.4, Magnet, Pose(0.4, Move("magnet-arm", -420))), On("end", "Away") },
    };

    /// <summary>
    /// Shoot A and Shoot B both use this, and as a property it builds a fresh clip for each. The
    /// claws squeeze until 0.25 and snap open by 0.32, so the OnTwistyArmsShoot note at 0.3 falls
    /// inside the snap; keep it there if these times change.
    /// </summary>
    private static Clip Flick =>
        Once(0.45, Tongs, WindUp(0.25, Scale(Claws, 1.25, 0.6)), Lunge(0.32, Scale(Claws, 0.9, 1.1)), Settle(0.45));
}
