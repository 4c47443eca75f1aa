/*
 * Describes how the machine moves, as named states made of timed clips. States with an "end" rule
 * lead on by themselves: Open to Idle, Arm_Down to Arm_Hold, Activated to Spinning, Attack to
 * Attack_Loop, and Attack_End to Idle. The looping ones stay until another state is played or
 * OnDeath takes over, which it can from any state. A second layer, Mouth, runs beside these, so a
 * penny can be shot whatever the lever is doing.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Reed's head is on top, Puddock's below. While the reels show, the cabinet between them keeps still.</summary>
internal static class FrogsMorphedPuppet
{
    private const string Jaw = "low-jaw";

    /// <summary>
    /// These poses have to stand above Script: static fields are set in the order they are written,
    /// and Script uses all four while it is being built.
    /// </summary>
    private static readonly Gesture Pulled = Pose(Turn("lever", 105), Swap("knob", "pink")),
        Shut = Show("shutter"),
        Gaping = Pose(Show("hatch"), Eyes("angry"), Turn("jaw", 4), Turn("head", -8)),
        Broken = Pose(Show("hatch"), Eyes("dizzy"), Turn("jaw", 18), Move(Jaw, 0, -30), Turn("lever", 150), Turn("hat", -40));

    /// <summary>
    /// The string names the triggers that the rules below answer to. In the Mouth layer OnShoot
    /// leads from Closed to Shoot, and at 0.24 seconds, just before the jaw's lunge ends at 0.25,
    /// the sound plays and ShootCoin is called. The penny's timing thus belongs to the clip, and a
    /// longer wind-up means moving both marks as well.
    /// </summary>
    public static readonly AnimatorScript Script = new("Penny machine", "OnShoot OnDeath")
    {
        { "Hidden", Loop(1, Shut) },
        { "Arrive", Once(0.7, Shut, Eyes("blink"), Land("body", 0.2), Sway("lever hat", 14, times: 3)) },
        {
            "Open",
            Once(0.8,
                Cut(0, Shut, Eyes("shocked")),
                Lunge(0.3, Shut, Scale("shutter", 1, 0.05), Eyes("shocked"), Turn("jaw", 16), Move("hat", 0, 30)),
                Settle(0.8, Eyes("smug"))),
            SoundAt(0, "level_frogs_morphed_open"),
            On("end", "Idle")
        },
        { "Idle", Waiting(Sway("lever", 3)) },
        {
            "Arm_Down",
            Once(0.3, WindUp(0.08, Turn("lever", -10)), Lunge(0.2, Pulled, Eyes("shocked"))),
            SoundAt(0, "level_frogs_morphed_arm_down"),
            On("end", "Arm_Hold")
        },
        { "Arm_Hold", Waiting(Pulled, Sway("lever", 2, times: 2), Breathe("knob", 0.1, times: 2)) },
        {
            "Activated",
            Once(0.5, Cut(0, Turn("lever", 130), Eyes("shocked"), Move("hat", 0, 30)), Lunge(0.3, Eyes("shocked"))),
            SoundAt(0, "level_frogs_morphed_pull"),
            On("end", "Spinning")
        },
        { "Spinning", Loop(0.4, Eyes("shocked"), Shiver("head base", 2), Sway("hat lever", 5), Bob("bells", 5, times: 2)) },
        {
            "Attack",
            Once(0.5, WindUp(0.3, Eyes("blink"), Turn("head", 6), Squash("base", 0.06)), Lunge(0.5, Eyes("angry"), Turn("jaw", 14))),
            SoundAt(0, "level_frogs_morphed_attack"),
            On("end", "Attack_Loop")
        },
        { "Attack_Loop", Loop(0.35, Gaping, Breathe("body", 0.025), Sway("lever hat", 7), Bob("bells", 6), Shiver("hatch", 1.5)) },
        {
            "Attack_End",
            Once(0.6, Cut(0, Shut, Eyes("blink")), Hold(0.2), Settle(0.6, Shut, Scale("shutter", 1, 0.05))), On("end", "Idle")
        },
        {
            "Death",
            Once(0.7,
                Lunge(0.1, Show("hatch"), Stretch("body", 0.08), Eyes("shocked"), Move("head", 0, 40), Turn("jaw", 20)),
                Settle(0.7, Broken, Scale("body", 1.06, 0.86), Turn("cabinet", -7))),
            LoopAt(0, "level_frogs_morphed_death_loop"),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(0.9, Broken, Scale("body", 1.06, 0.86), Turn("cabinet", -7), Dizzy("head", 5), Sway("lever cabinet", 3)) },
        { "any", On("OnDeath", "Death") },

        // Pennies come wherever the handle is.
        new AnimatorLayer("Mouth")
        {
            { "Closed", On("OnShoot", "Shoot") },
            {
                "Shoot",
                Once(0.45, WindUp(0.17, Move(Jaw, 0, 5), Scale("base", 1.07, 1)), Lunge(0.25, Move(Jaw, 0, -42)), Settle(0.45)),
                SoundAt(0.24f, "level_frogs_morphed_mouth"),
                At<FrogsLevelMorphed>(0.24f, machine => machine.ShootCoin()),
                On("end", "Closed")
            },
        },
    };

    /// <summary>
    /// Both faces change together, as the one string names two parts.
    /// </summary>
    private static Gesture Eyes(string eyes) => Swap("eyes low-eyes", eyes);

    /// <summary>
    /// Builds the one-second rest that Idle and Arm_Hold share; what the caller passes is added
    /// after the common acts. Only the upper eyes are set to smug, though both pairs blink.
    /// </summary>
    private static Clip Waiting(params Act[] lever) =>
        Loop(1, [Swap("eyes", "smug"), Blink("eyes low-eyes"), Sway("head hat", 3), Bob("bells", 3, times: 2), .. lever]);
}
