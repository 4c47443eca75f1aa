/*
 * Builds the state machines that animate both slimes. Jump and punch states are shared; the small
 * slime adds its intro and transformation, the big one its hidden wait and its death. Triggers
 * move a script from state to state, "end" moves it on when a clip runs out, and time marks call
 * back into SlimeLevelSlime for sounds, question marks and turns. The punch clips also resize the
 * slime's BoxCollider, so drawing and hit area have to be changed together.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the slimes act. The big one is drawn in the same parts, only larger, and moves as the small one does.</summary>
internal static class SlimePuppet
{
    /// <summary>
    /// The names, parted by spaces, that On may wait for besides "end". A transition added below
    /// needs its trigger in this list.
    /// </summary>
    private const string Triggers =
        "Jump Continue Apex Land Turn Transform LandingDeath StartPunch StartPunchTurn GroundDeath AirDeath";

    /// <summary>
    /// How much larger the big slime is than the small one. It stretches the big one's movements,
    /// and it is also the scale at which the small one's transformation ends.
    /// </summary>
    private const double BigSize = 2.05;

    public static readonly AnimatorScript Small = Jumping(new("Small slime", Triggers), isBig: false);

    public static readonly AnimatorScript Big = Jumping(new("Big slime", Triggers, bools: "FirstPunch=true"), isBig: true);

    /// <summary>
    /// Adds the states to the script it is given and returns that same script. The usual round is
    /// squish, take-off, up, over, down and squish again.
    /// </summary>
    private static AnimatorScript Jumping(AnimatorScript script, bool isBig)
    {
        // Multiplies distances such as shivers and fist moves. Squash, Stretch and Scale are
        // proportions of the body and stay the same for both.
        var size = isBig ? BigSize : 1;
        // The big slime stays out of sight until its first Jump, while the small one has an intro
        // to play.
        if (isBig)
            script.Add("Hidden", Loop(1, Hide("body")), On("Jump", "Crouch"));
        else
            Begin(script);

        script.Add("Crouch", Once(0.15, WindUp(0.15, Squash("body", 0.35), Swap("skin", "flat"), Swap("eyes", "smug"))), On("end", "Jump_Squish_Loop"));
        // Entered only by landing, which is why the landing sound hangs here. The first jump comes
        // from Crouch and goes straight to the loop, without that sound.
        script.Add("Jump_Squish_Start",
            Once(0.17,
                Cut(0, Squash("body", 0.5), Swap("skin", "flat"), Swap("eyes", "blink"), Turn("curl", -30)),
                Settle(0.17, Squash("body", 0.2), Swap("skin", "flat"), Swap("eyes", "smug"), Turn("curl", 12))),
            At<SlimeLevelSlime>(0, slime => slime.LandAudio()),
            On("end", "Jump_Squish_Loop"));
        // Has no "end": the slime stays squashed until Continue, so the wait before a jump can be
        // of any length.
        script.Add("Jump_Squish_Loop",
            Loop(0.25, Squash("body", 0.3), Swap("skin", "flat"), Swap("eyes", "smug"), Swap("mouth", "pressed"), Breathe("body", 0.06), Sway("curl", 8)),
            On("Continue", "Take_Off"));
        script.Add("Take_Off",
            Once(0.1, Lunge(0.1, Stretch("body", 0.35), Swap("skin", "tall"), Swap("mouth", "gasp"), Turn("curl", -20))),
            On("StartPunch", "Punch_Start"),
            On("StartPunchTurn", "Punch_Turn"),
            On("end", "Up"));
        script.Add("Up",
            Loop(0.4, Stretch("body", 0.2), Swap("skin", "tall"), Swap("mouth", "gasp"), Turn("curl", -25), Shiver("curl", size)),
            On("Turn", "Up_Turn"),
            On("Apex", "Over"));
        script.Add("Up_Turn", Once(0.12, Pose(0.12, Scale("body", 0.12, 1.2), Swap("skin", "tall"))), On("end", "Up"));
        // Landing is heeded here too, as a short fall may be over within these 0.17 seconds. It
        // clears Turn, or a turn still pending at touchdown would be played in the next jump's Up.
        script.Add("Over",
            Once(0.17, Pose(0.17, Swap("skin", "ball"), Swap("eyes", "shocked"), Swap("mouth", "gasp"), Turn("curl", 20))),
            On("Turn", "Down_Turn"),
            On("Land", "Jump_Squish_Start", clears: "Turn"),
            On("end", "Down"));
        script.Add("Down",
            Loop(0.4, Stretch("body", 0.12), Swap("skin", "ball"), Swap("eyes", "angry"), Swap("mouth", "snarl"), Turn("curl", 35), Shiver("curl", size)),
            On("Turn", "Down_Turn"),
            On("Land", "Jump_Squish_Start", clears: "Turn"));
        // Unlike Up_Turn this also listens for Land, since the ground may come before the turn is
        // done.
        script.Add("Down_Turn",
            Once(0.12, Pose(0.12, Scale("body", 0.12, 1.1), Swap("skin", "ball"))),
            On("Land", "Jump_Squish_Start", clears: "Turn"),
            On("end", "Down"));
        // Only the big slime can die. The small one leaves by Transform, which Begin adds.
        Punching(script, isBig, size);
        if (isBig)
            Dying(script);
        return script;
    }

    /// <summary>
    /// The small slime's own states: the intro, the idle wait and the change into the big one. Jump
    /// is heeded during the intro as well, which then breaks off.
    /// </summary>
    private static void Begin(AnimatorScript script)
    {
        script.Add("Intro",
            Once(1.9,
                Pose(0.25, Swap("eyes", "open")),
                WindUp(0.6, Squash("body", 0.3), Swap("skin", "flat"), Swap("eyes", "blink"), Swap("mouth", "pressed")),
                Lunge(0.75, Stretch("body", 0.25), Swap("skin", "tall"), Swap("eyes", "shocked"), Swap("mouth", "tongue"), Turn("curl", 40)),
                Pose(1.2, Stretch("body", 0.15), Swap("skin", "tall"), Swap("eyes", "smug"), Swap("mouth", "tongue"), Turn("curl", -35)),
                Settle(1.6, Swap("eyes", "smug"), Swap("mouth", "smirk")),
                Sway("curl", 10, times: 5)),
            At<SlimeLevelSlime>(0.6f, slime => slime.IntroAudio()),
            At<SlimeLevelSlime>(1.6f, slime => slime.BlinkAudio()),
            On("Jump", "Crouch"),
            On("end", "Idle"));
        script.Add("Idle", Loop(1, Breathe("body", 0.05), Blink("eyes"), Sway("curl", 9), Bob("face", 3)), On("Jump", "Crouch"));
        // Swells in pulses, 1.25, 1.1, 1.6, 1.4, and ends at BigSize, so that the body has the big
        // slime's size when TurnBig is called. The question marks show for as long as the shiver
        // lasts, from 0.25 to 1.4.
        script.Add("Transform",
            Once(1.5,
                WindUp(0.25, Squash("body", 0.4), Swap("skin", "flat"), Swap("eyes", "strain"), Swap("mouth", "pressed")),
                Pose(0.55, Scale("body", 1.25), Swap("skin", "ball"), Swap("eyes", "strain"), Swap("mouth", "pressed")),
                Pose(0.7, Scale("body", 1.1), Swap("skin", "ball"), Swap("eyes", "shocked"), Swap("mouth", "pressed")),
                Pose(1, Scale("body", 1.6), Swap("skin", "ball"), Swap("eyes", "shocked"), Swap("mouth", "gasp")),
                Pose(1.15, Scale("body", 1.4), Swap("skin", "ball"), Swap("eyes", "strain"), Swap("mouth", "gasp")),
                Lunge(1.5, Scale("body", BigSize), Swap("skin", "ball"), Swap("eyes", "angry"), Swap("mouth", "snarl")),
                During(0.25, 1.4, Shiver("body", 4), Sway("curl", 25, times: 6))),
            At<SlimeLevelSlime>(0, slime => slime.SmallTransformAudio()),
            At<SlimeLevelSlime>(0.25f, slime => slime.QuestionMarksOn()),
            At<SlimeLevelSlime>(1.4f, slime => slime.QuestionMarksOff()),
            AtEnd<SlimeLevelSlime>(slime => slime.TurnBig()));
        // Under "any", the change can start from whichever state the slime is in.
        script.Add("any", On("Transform", "Transform"));
    }

    private static void Punching(AnimatorScript script, bool isBig, double size)
    {
        var reach = isBig ? -430.0 : -300.0;
        script.Add("any", On("StartPunch", "Punch_Start"), On("StartPunchTurn", "Punch_Turn"));
        // Calls PunchTurn when the clip is over, then waits for Continue and not for "end" before
        // the wind-up starts.
        script.Add("Punch_Turn",
            Once(0.17, Pose(0.17, Scale("body", 0.12, 1.1), Swap("eyes", "smug"))),
            AtEnd<SlimeLevelSlime>(slime => slime.PunchTurn()),
            On("Continue", "Punch_Start"));
        script.Add("Punch_Start",
            Once(0.25, WindUp(0.25, Turn("body", -10), Move("face", 14 * size), Swap("fist", "clenched"), Move("fist", 70 * size, 20 * size), Swap("eyes", "angry"), Swap("mouth", "pressed"))),
            At<SlimeLevelSlime>(0, slime => slime.PunchAudio()),
            On("end", "Punch_Pre_Hold"));
        // Holds the fist drawn back until Continue, so the length of the warning is decided
        // outside this script.
        script.Add("Punch_Pre_Hold",
            Loop(0.5, Turn("body", -12), Move("face", 16 * size), Swap("fist", "clenched"), Move("fist", 84 * size, 24 * size), Swap("eyes", "angry"), Swap("mouth", "pressed"),
                Shiver("body", 2 * size), Shiver("fist", 2 * size), Sway("curl", 12)),
            On("Continue", "Punch"));
        // The hit area is at full reach after 0.1 seconds, the drawing after 0.12. Halfway there,
        // at 0.05, the big slime's reach is -215 of -430.
        script.Add("Punch",
            Once(0.12,
                Lunge(0.12, Turn("body", 14), Move("face", -12 * size), Swap("fist", "clenched"), Move("fist", reach, 18 * size), Swap("eyes", "angry"), Swap("mouth", "snarl")),
                Fist(time => (float)reach * MathF.Min(1, time / 0.1f), size)),
            On("end", "Punch_Hold"));
        script.Add("Punch_Hold",
            Loop(0.4, Turn("body", 12), Move("face", -12 * size), Swap("fist", "clenched"), Move("fist", reach, 18 * size), Swap("eyes", "angry"), Swap("mouth", "snarl"),
                Sway("curl", 10), Bob("fist", 4 * size), Fist(_ => (float)reach, size)),
            On("Continue", "Punch_End"));
        // A reach of 0 takes the hit area away as soon as the fist starts back. The state then
        // waits for Jump.
        script.Add("Punch_End",
            Once(0.3, Pose(0.2, Swap("fist", "clenched"), Move("fist", 30 * size, 8), Swap("eyes", "smug")), Settle(0.3, Swap("eyes", "smug")), Fist(_ => 0, size)),
            On("Jump", "Crouch"));
    }

    /// <summary>The collider that goes with the fist; at its rest there is none.</summary>
    private static Act Fist(Func<float, float> x, double size) => Act.On<BoxCollider>((box, time) =>
    {
        // The caller's function turns the clip's time into the fist's reach, negative towards the
        // left.
        var reach = x(time);
        box.Size = reach == 0 ? default : new(MathF.Abs(reach), 40 * (float)size);
        // The box runs from 20 * size left of the middle to as far beyond the reach. For the small
        // slime at -300 it is 300 wide around -170, so it covers -320 to -20.
        box.Offset = new(reach / 2 - 20 * (float)size, 32 * (float)size);
    });

    private static void Dying(AnimatorScript script)
    {
        // A slime on the ground melts at once; one in the air falls first, until Continue tells it
        // to melt.
        script.Add("any", On("GroundDeath", "Melt"), On("LandingDeath", "Melt"), On("AirDeath", "Fall"));
        script.Add("Fall",
            Loop(0.3, Swap("skin", "ball"), Swap("eyes", "dizzy"), Swap("mouth", "gasp"), Spin("body", 0.05), Shiver("curl", 3)),
            At<SlimeLevelSlime>(0, slime => slime.BigDeathAudio()),
            On("Continue", "Melt"));
        script.Add("Melt",
            Once(1.1,
                Lunge(0.12, Squash("body", 0.5), Swap("skin", "flat"), Swap("eyes", "shocked"), Swap("mouth", "gasp")),
                Pose(0.3, Stretch("body", 0.2), Swap("skin", "tall"), Swap("eyes", "dizzy"), Swap("mouth", "gasp")),
                Pose(0.7, Swap("eyes", "dizzy"), Swap("mouth", "tongue"), Turn("body", -6)),
                Lunge(1.1, Swap("skin", "puddle"), Move("face", 0, -60), Swap("eyes", "dizzy"), Swap("mouth", "tongue"), Move("curl", 0, -110)),
                Sway("curl", 14, times: 3)),
            At<SlimeLevelSlime>(0, slime => slime.BigDeathAudio()),
            On("end", "Death_Loop"));
        // Repeats the pose in which Melt ends, face at -60 and curl at -110, so the puddle doesn't
        // jump as the loop takes over.
        script.Add("Death_Loop",
            Loop(1.4, Swap("skin", "puddle"), Move("face", 0, -60), Swap("eyes", "dizzy"), Swap("mouth", "tongue"), Move("curl", 0, -110),
                Breathe("body", 0.05), Sway("curl", 8), Dizzy("face", 4)),
            At<SlimeLevelSlime>(0, slime => slime.QuestionMarksOn()));
    }
}
