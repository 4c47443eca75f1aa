/*
 * Builds the biplane's animation as a table of named states, each with its clip, its cues and its
 * exits. A saw attack passes through Saw_Start, Saw_Warning, Saw_Sweep, Saw_Held and Saw_End; the
 * airplane's wing_cr drives it with the triggers OnSaw, Continue and End, so these names must
 * match the strings used there. Cues call back into the airplane to count idle loops, mirror it
 * and fire its bullets. The engines and the two pylons run on layers of their own, beside whatever
 * the main states show.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Airplane = Game.BeeLevelAirplane;

namespace Game;

/// <summary>How the biplane acts. The wheel is always brought out on the right; the actor mirrors it.</summary>
internal static class BeeAirplanePuppet
{
    /// <summary>
    /// Started in Saw_Start and stopped at the head of Saw_End; both cues must name the same loop,
    /// or it would sound on.
    /// </summary>
    private const string SawLoop = "bee_airplane_saw_loop";

    /// <summary>
    /// Static fields are set in textual order, so the gestures must stay above Script, which reads
    /// them while it is built.
    /// </summary>
    private static readonly Gesture Armed = Pose(Show("saw rig"), Swap("eyes", "angry"));
    private static readonly Gesture Raised = Pose(Move("saw", 140, 120), Turn("head", -8));
    /// <summary>
    /// From Raised to Swept the saw travels 500 to the left, from 140 to -360. When Flip has set
    /// the scale to -1, the same sweep runs to the right.
    /// </summary>
    private static readonly Gesture Swept = Pose(Move("saw", -360, 120), Turn("head", 8));
    private static readonly Gesture Stowed = Pose(Move("saw", -150, -70), Scale("wheel", 0.4));

    /// <summary>
    /// Small "end" leaves a state when its clip is over, while "End" is a trigger that the airplane
    /// sets to leave Saw_Held. Saw_Warning and Saw_Held are loops because the flight and rest they
    /// cover take as long as the tuning says.
    /// </summary>
    public static readonly AnimatorScript Script = new("Biplane", "OnSaw Continue End Death Blink_One Blink_Two")
    {
        {
            "Idle",
            Loop(0.75, Sway("plane", 1.2), Bob("head", 4)),
            At<Airplane>(0.1f, plane => plane.IdleCount()),
            On("OnSaw", "Saw_Start"), On("Blink_One", "Blink_One"), On("Blink_Two", "Blink_Two")
        },
        { "Blink_One", Once(0.15, Swap("eyes", "blink")), On("end", "Idle") },
        { "Blink_Two", Once(0.3, Face("wink", "grin")), On("end", "Idle") },
        {
            "Saw_Start",
            Once(0.9, Armed, Swap("mouth", "pins"), Cut(0, Stowed), Pose(0.3), Hold(0.5), Pose(0.9, Raised), Spin("wheel")),
            At<Airplane>(0, plane => plane.Flip()), SoundAt(0, "bee_airplane_saw_start"), LoopAt(0.5f, SawLoop),
            On("end", "Saw_Warning")
        },
        {
            "Saw_Warning",
            Loop(0.5, Armed, Raised, Swap("mouth", "grin"), Spin("wheel"), Shiver("saw", 4)).Briskly(),
            On("Continue", "Saw_Sweep")
        },
        {
            "Saw_Sweep",
            Once(1.35, Armed, Swap("mouth", "grin"), Cut(0, Raised), Pose(1.35, Swept), Spin("wheel", -4)).Briskly(),
            SoundAt(0, "bee_airplane_saw_continue"),
            On("end", "Saw_Held")
        },
        { "Saw_Held", Loop(0.5, Armed, Swept, Swap("mouth", "grin"), Spin("wheel", -1)).Briskly(), On("End", "Saw_End") },
        {
            "Saw_End",
            Once(0.5, Show("saw rig"), Pose(0.2, Move("saw", -340, -30), Scale("wheel", 0.7)), Pose(0.5, Stowed)),
            StopLoopAt(0, SawLoop), SoundAt(0, "bee_airplane_saw_end"), AtEnd<Airplane>(plane => plane.FlipBack()),
            On("end", "Idle")
        },
        {
            "Death",
            Once(0.8, Face("wide", "wail"), Shiver("plane", 6), Pose(0.1, Move("cap", 0, 40)), Pose(0.8, Crumpled())),
            On("end", "Death_Head")
        },
        {
            "Death_Head",
            Loop(1, Crumpled(), Face("dizzy", "wail"), Dizzy("head"), Sway("plane", 3)),
            SoundAt(0, "bee_airplane_death_head")
        },
        { "any", On("Death", "Death") },

        new AnimatorLayer("Engines") { { "Running", Loop(0.5, Spin("left-prop right-prop", 1.25), Sway("scarf plume", 9)).Briskly() } },

        // A layer each, for both may fire at once.
        Pylon("Right", plane => plane.ShootBulletRight()),
        Pylon("Left", plane => plane.ShootBulletLeft()),
    };

    /// <summary>
    /// Shared by the last pose of Death and the whole of Death_Head, so that the wreck does not
    /// jump between the two.
    /// </summary>
    private static Gesture Crumpled() => Pose(
        Scale("left-wing right-wing", 0.6, 1), Turn("left-wing", -24), Turn("right-wing", -14), Turn("cap", 26), Move("cap", -24, 16));

    /// <summary>
    /// The airplane's turbine_cr plays Right_Pylon and Left_Pylon by name, so side must be spelled
    /// with its capital.
    /// </summary>
    private static AnimatorLayer Pylon(string side, Action<Airplane> shoot)
    {
        var (reel, load) = (side.ToLowerInvariant() + "-pylon", side.ToLowerInvariant() + "-load");
        // The load is shown until 0.65 and the shot is cued at 0.65, so the bullet takes the place
        // of the drawn load. Move one time and the other must follow.
        return new(side)
        {
            { side + "_Rest", Loop(1) },
            {
                side + "_Pylon",
                Once(1,
                    During(0, 0.65, Show(load), Shiver(reel, 3)),
                    WindUp(0.6, Squash(reel, 0.45)), Lunge(0.7, Stretch(reel, 0.4)), Settle(1)),
                SoundAt(0, "bee_airplane_pylon_wind"), At(0.65f, shoot),
                On("end", side + "_Rest")
            },
        };
    }
}
