/*
 * Scripts the dragon at the right as a chain of states. Game code sets the trigger OnMeteor and
 * the bools Repeat and Peashot; the script moves from state to state in answer, and at set moments
 * calls back into DragonLevelDragon to fire a meteor or puff smoke. A meteor timed here thus
 * leaves only if its state plays that far. Crane and Ripple make the movement that the states
 * share.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Kite = Game.DragonLevelDragon;

namespace Game;

/// <summary>How Old Kite acts at the right: whatever his head does runs down his discs.</summary>
internal static class DragonPuppet
{
    /// <summary>
    /// Part names in one string, parted by spaces. Joining it to another list needs a space
    /// between, as in Script, or beard and streamer-1 would run into one name.
    /// </summary>
    private const string Whiskers = "whisker far-whisker beard";

    /// <summary>
    /// Script is built from these and from Full and Bowed. Static fields are filled from the top
    /// down, so all four must stay above it.
    /// </summary>
    private static readonly string Beads = Several("bead", 8), Streamers = Several("streamer", 3);

    /// <summary>
    /// By Crane's shares, a head moved by 50 and 26 takes bead-1 along by 30 and 15.6, and bead-2
    /// by 15 and 7.8. MeteorStart ends in this pose and Meteor_Attack settles back into it, so both
    /// meet the waiting loop without a jump.
    /// </summary>
    private static readonly Gesture Full = Pose(Crane(50, 26, -16), Squash("head", 0.1), Swap("eyes", "wide"), Turn("jaw", 9));
    /// <summary>
    /// Peashot_In lunges into this pose and Peashot_Zinger holds it, so the two must go on sharing
    /// it.
    /// </summary>
    private static readonly Gesture Bowed = Pose(Crane(-20, -22, 14), Swap("eyes", "glare"), Scale("wheel", 1.9), Scale("mane", 1.12));

    /// <summary>
    /// OnMeteor has two uses: from Idle it starts the gulp, and in Meteor_Anticipation_Loop it lets
    /// the meteor go. With Repeat set, the attack ends back in that loop and waits for another
    /// OnMeteor, so three meteors take four of them. Asleep, Leave and Death have no exits, and no
    /// state leads to Intro, so those changes come from outside.
    /// </summary>
    public static readonly AnimatorScript Script = new("Old Kite", "OnMeteor", bools: "Repeat Peashot")
    {
        { "Asleep", Loop(2, Crane(14, -20, 12), Swap("eyes", "blink"), Breathe("head"), Ripple(Beads, 8), Sway(Streamers, 6)) },
        {
            "Intro",
            Once(1.7,
                Pose(0.15, Crane(10, 0, 0), Swap("eyes", "wide")),
                WindUp(0.5, Full),
                Lunge(0.65, Crane(-40, 10, -10), Turn("jaw", 32), Scale("mane", 1.25), Swap("eyes", "angry")),
                Hold(1.3),
                Settle(1.7),
                During(0.6, 1.4, Sway(Whiskers + " " + Streamers, 14, times: 4), Ripple(Beads, 16, 3), Spin("wheel", 3))),
            At<Kite>(0.65f, kite => kite.SpawnSmokeFX()),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(2,
                Pose(0.5, Crane(-6, 12, -3)), Pose(1.5, Crane(8, -8, 3), Turn("jaw", 6)),
                Ripple(Beads, 15), Sway(Whiskers, 7, times: 2), Sway(Streamers, 9, times: 3), Spin("wheel"), Sway("mane", 4),
                Blink("eyes")),
            On("OnMeteor", "MeteorStart"),
            On("Peashot", "Peashot_In")
        },

        // He gulps the wind, and a spark grows between his teeth.
        {
            "MeteorStart",
            Once(0.6, Pose(0.25, Crane(-16, 0, -6), Turn("jaw", 28), Swap("eyes", "blink")), WindUp(0.6, Full), Ripple(Beads, 12)),
            SoundAt(0, "level_dragon_left_dragon_meteor_start"),
            On("end", "Meteor_Anticipation_Loop")
        },
        {
            "Meteor_Anticipation_Loop",
            Loop(0.5, Full, Show("ember"), Breathe("ember", 0.25, times: 2), Shiver("head", 2), Ripple(Beads, 7), Sway(Streamers, 12)),
            LoopAt(0, "level_dragon_left_dragon_meteor_anticipation_loop"),
            On("OnMeteor", "Meteor_Attack")
        },
        {
            "Meteor_Attack",
            Once(0.6,
                WindUp(0.16, Full, Crane(18, 8, -8), Show("ember"), Scale("ember", 1.6)),
                Lunge(0.26, Crane(-36, -6, -6), Turn("jaw", 36), Swap("eyes", "angry"), Scale("mane", 1.2), Turn(Whiskers, 18)),
                Hold(0.42),
                Settle(0.6, Full),
                Ripple(Beads, 14)),
            StopLoopAt(0, "level_dragon_left_dragon_meteor_anticipation_loop"), SoundAt(0, "level_dragon_left_dragon_meteor_attack"),
            At<Kite>(0.24f, kite => kite.FireMeteor()),
            On("end, Repeat", "Meteor_Anticipation_Loop"),
            On("end", "Meteor_Attack_End")
        },
        {
            "Meteor_Attack_End",
            Once(0.6, Lunge(0.15, Crane(-10, -14, 10), Turn("jaw", 16), Swap("eyes", "blink")), Settle(0.6), Ripple(Beads, 10)),
            At<Kite>(0.15f, kite => kite.SpawnSmokeFX()),
            On("end", "Idle")
        },

        // He lowers the pinwheel on his brow like a horn.
        {
            "Peashot_In",
            Once(0.6, WindUp(0.3, Crane(26, 24, -14), Swap("eyes", "blink")), Lunge(0.45, Bowed), Spin("wheel"), Ripple(Beads, 12)),
            SoundAt(0, "level_dragon_left_dragon_peashot_in"),
            On("end", "Peashot_Zinger")
        },
        {
            "Peashot_Zinger",
            Loop(0.75, Bowed, Spin("wheel", 2), Ripple(Beads, 9), Sway(Streamers + " " + Whiskers, 9, times: 2)).Briskly(),
            On("!Peashot", "Peashot_Out")
        },
        {
            "Peashot_Out",
            Once(0.5, Pose(0.2, Crane(10, 14, -8), Swap("eyes", "blink"), Turn("jaw", 12)), Settle(0.5), Ripple(Beads, 12)),
            SoundAt(0, "level_dragon_left_dragon_peashot_out"),
            On("end", "Idle")
        },

        { "Leave", Loop(0.5, Crane(-24, 10, -12), Swap("eyes", "wide"), Turn("jaw", 20), Ripple(Beads, 24), Sway(Streamers, 18)) },
        { "Death", Loop(1, Crane(-20, -50, 22), Swap("eyes", "dizzy"), Turn("jaw", 28), Dizzy("head"), Ripple(Beads, 22)) },
    };

    /// <summary>A wave that runs down a string of discs.</summary>
    internal static Act Ripple(string beads, double width, int times = 1) => Play(beads, (ref bead, beat) =>
    {
        // Added to the disc's place, not set, so the wave can run on top of a pose from Crane.
        bead.Move.X += (float)width * beat.Wave(times, beat.Turn);
        // The tilt is a quarter turn out of step with the shift and has 0.7 of its factor: 10.5
        // against 15 for a width of 15.
        bead.Turn += (float)width * 0.7f * beat.Wave(times, beat.Turn + 0.25f);
    });

    /// <summary>The head goes, and the first discs go a little with it.</summary>
    private static Gesture Crane(double x, double y, double degrees) =>
        Pose(Move("head", x, y), Turn("head", degrees), Move("bead-1", x * 0.6, y * 0.6), Move("bead-2", x * 0.3, y * 0.3));
}
