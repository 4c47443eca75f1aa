/*
 * Builds the two animator scripts, small and big, that SlimeLevelSlime plays. Each is a graph of
 * named states: the slime's coroutines set triggers to move it on and wait for state names, while
 * cues in the graph call back into the slime, as TurnBig and PunchTurn. Names of states and
 * triggers are therefore a contract between the two classes, and a renamed one leaves a coroutine
 * waiting. Jumping, punching and dying are shared; only the beginning differs, and size scales
 * many of the movements.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the slimes act. The big one is drawn in the same parts, only larger, and moves as the small one does.</summary>
internal sealed class SlimePuppet
{
    /// <summary>
    /// Both scripts get the same list, since one class drives both; the big one has no cue for
    /// Transform.
    /// </summary>
    private const string Triggers =
        "Jump Continue Apex Land Turn Transform LandingDeath StartPunch StartPunchTurn GroundDeath AirDeath";

    /// <summary>
    /// Also the last scale of the small one's swelling, so that it has the big one's size when
    /// TurnBig swaps them.
    /// </summary>
    private const double BigSize = 2.2;

    /// <summary>
    /// These gestures must stay above Small and Big: static fields are set in the order they are
    /// written, and the constructor run for those two already uses them.
    /// </summary>
    private static readonly Gesture Flat = Swap("skin", "flat"), Tall = Swap("skin", "tall");
    private static readonly Gesture Ball = Swap("skin", "ball"), Puddle = Swap("skin", "puddle");

    public static readonly AnimatorScript Small = new SlimePuppet(new("Small slime", Triggers, bools: "FirstPunch"), 1).script;

    /// <summary>
    /// FirstPunch starts out true only here, which sends the first punch through Boast; punch_cr
    /// then sets it to false.
    /// </summary>
    public static readonly AnimatorScript Big = new SlimePuppet(new("Big slime", Triggers, bools: "FirstPunch=true"), BigSize).script;

    private readonly AnimatorScript script;
    private readonly double size;

    private SlimePuppet(AnimatorScript script, double size)
    {
        (this.script, this.size) = (script, size);
        if (size > 1)
            Appear();
        else
            Begin();
        Jump();
        Punch();
        Die();
    }

    /// <summary>Lower, but not wider than its skin.</summary>
    private static Gesture Sunk(double height) => Scale("body", 1.02, height);

    /// <summary>Down for a jump, but no wider than it stands: nobody beside it should be hit by a mere squash.</summary>
    private static Gesture Crouched(double height = 1) => Pose(Flat, Scale("body", 0.83, height));

    private void Begin()
    {
        script.Add("Intro",
            Once(1.9,
                Pose(0.25, Face("open", "grin")),
                WindUp(0.6, Flat, Face("blink", "pressed")),
                Lunge(0.75, Tall, Face("shocked", "tongue"), Turn("curl", 30)),
                Pose(1.1, Face("smug", "tongue"), Turn("curl", 22), Move("curl", -3, -7), Lean("body", 5)),
                Pose(1.35, Squash("body", 0.08), Face("blink", "smirk"), Turn("curl", 30), Move("curl", -4, -10), Lean("body", 12)),
                Settle(1.65, Face("smug", "smirk"))),
            SoundAt(0.6f, "slime_small_intro_anim"), SoundAt(0.6f, "slime_tiphat"),
            SoundAt(1.6f, "slime_blink"),
            On("Jump", "Gather"),
            On("end", "Idle"));
        script.Add("Idle", Loop(1, Breathe("body", 0.05), Blink("eyes"), Sway("curl", 9), Bob("face", 3)), On("Jump", "Gather"));

        // It swells in three gulps, each larger than the last.
        script.Add("Transform",
            Once(1.5,
                Cut(0, Flat, Sunk(0.85), Face("strain", "pressed")),
                Pose(0.3, Scale("body", 1.3), Ball, Face("strain", "pressed")),
                Pose(0.45, Scale("body", 1.15), Ball, Face("shocked", "pressed")),
                Pose(0.75, Scale("body", 1.7), Ball, Face("shocked", "gasp")),
                Pose(0.9, Scale("body", 1.5), Ball, Face("strain", "pressed")),
                WindUp(1.25, Scale("body", 1.35, 1.2), Ball, Face("strain", "pressed")),
                Lunge(1.4, Scale("body", BigSize), Ball, Face("angry", "snarl")),
                During(0.3, 1.3, Shiver("body", 3), Sway("curl", 25, times: 5))),
            SoundAt(0, "slime_small_transform"),
            At<SlimeLevelSlime>(0.3f, slime => slime.QuestionMarksOn()),
            At<SlimeLevelSlime>(1.25f, slime => slime.QuestionMarksOff()),
            AtEnd<SlimeLevelSlime>(slime => slime.TurnBig()));
        // Reachable from any state because jump_cr asks for it straight after a landing, while the
        // falling animation still plays. jump_cr ends there, so it is TurnBig at the end of the
        // clip that carries the fight on.
        script.Add("any", On("Transform", "Transform"));
    }

    private void Appear()
    {
        script.Add("Hidden", Loop(1, Hide("body")), On("Jump", "Plump_Down"));
        // Stands in for a first landing: PlumpDown runs Land with weight 2, a shake of 10 for 0.4
        // seconds, together with the sound. It then joins the squat that jump_cr is waiting for.
        script.Add("Plump_Down",
            Once(0.5,
                Cut(0, Ball, Face("angry", "snarl")),
                Lunge(0.1, Sunk(0.7), Face("angry", "snarl")),
                Settle(0.5, Stretch("body", 0.05), Face("angry", "grin"))),
            At<SlimeLevelSlime>(0.08f, slime => slime.PlumpDown()),
            SoundAt(0.08f, "slime_big_land"),
            On("end", "Jump_Squish_Loop"));
    }

    private void Jump()
    {
        script.Add("Gather", Once(0.15, WindUp(0.15, Crouched(), Face("smug", "pressed"))), On("end", "Jump_Squish_Loop"));
        // These 0.17 seconds come before jump_cr starts its ground delay, and Take_Off adds 0.1
        // after it: a delay of 0.2 keeps the slime down for about 0.47 seconds.
        script.Add("Jump_Squish_Start",
            Once(0.17,
                Cut(0, Flat, Sunk(0.72), Face("strain", "pressed"), Scale("curl", 0.85, 1.25)),
                Lunge(0.1, Flat, Face("blink", "pressed"), Scale("curl", 1.15, 0.7)),
                Settle(0.17, Stretch("body", 0.06), Face("smug", "smirk"))),
            size > 1 ? SoundAt(0, "slime_big_land") : SoundAt(0, "slime_small_land"),
            On("end", "Jump_Squish_Loop"));
        // Has no cue for its end, so only Continue leads out, whether the ground delay is shorter
        // or longer than the clip.
        script.Add("Jump_Squish_Loop",
            Once(0.5,
                WindUp(0.17, Crouched(0.95), Face("smug", "pressed"), Turn("curl", -14)),
                Pose(0.5, Crouched(0.84), Face("smug", "pressed"), Turn("curl", -24)),
                During(0.17, 0.5, Shiver("body", 0.8 * size))),
            On("Continue", "Take_Off"));
        // The small slime punches out of this state: punch_cr sends Continue first and StartPunch
        // once the squat is over. Without a punch it goes on into the air.
        script.Add("Take_Off",
            Once(0.1, Lunge(0.08, Tall, Stretch("body", 0.28), Lean("body", 6), Face("open", "gasp"), Scale("curl", 1.1, 0.8))),
            On("StartPunch", "Punch_Start"),
            On("StartPunchTurn", "Punch_Turn"),
            On("end", "Up"));
        script.Add("Up",
            Loop(0.4, Tall, Stretch("body", 0.1), Turn("body", 8), Face("open", "gasp"), Turn("curl", -18), Shiver("curl", size)),
            On("Apex", "Over"),
            On("Turn", "Up_Turn"));
        // turn_cr watches for this name and Down_Turn, and mirrors the slime only once the turn
        // has been left. An Apex that comes meanwhile has no cue here and is taken up back in Up.
        script.Add("Up_Turn", Once(0.12, Pose(0.12, Tall, Scale("body", 0.4, 1.12), Face("open", "gasp"))), On("end", "Up"));
        // Landing clears Turn, because the edge may be hit just before the ground. A Turn left
        // over would play in the next jump, although turn_cr has already turned the slime on
        // seeing Jump_Squish_Start.
        script.Add("Over",
            Once(0.17, Pose(0.17, Ball, Squash("body", 0.06), Face("shocked", "gasp"), Turn("curl", 14))),
            On("Land", "Jump_Squish_Start", clears: "Turn"),
            On("Turn", "Down_Turn"),
            On("end", "Down"));
        script.Add("Down",
            Loop(0.4,
                Ball, Stretch("body", 0.08), Turn("body", -6), Face("angry", "snarl"), Scale("curl", 0.85, 1.3), Shiver("curl", size)),
            On("Land", "Jump_Squish_Start", clears: "Turn"),
            On("Turn", "Down_Turn"));
        script.Add("Down_Turn",
            Once(0.12, Pose(0.12, Ball, Scale("body", 0.4, 1.1), Face("angry", "snarl"))),
            On("Land", "Jump_Squish_Start", clears: "Turn"),
            On("end", "Down"));
    }

    /// <summary>The fist comes at the height of a chest: one can duck or dash below it.</summary>
    private void Punch()
    {
        // The slime is drawn facing left, as TurnRound's scale of -Way shows, so a negative reach
        // is forward and the drawn-back fist is positive. The big one's reach is set by hand: 520
        // against 430, not 2.2 times as far.
        var (reach, height) = size > 1 ? (-520, 118) : (-430, 85);
        var fist = Pose(Swap("fist", "clenched"), Reach("fist", 62 * size, 110 * size), Turn("fist", -20), Scale("fist", 1.15));
        var punch = Pose(Swap("fist", "clenched"), Reach("fist", reach, height), Scale("fist", 1.1, 1));

        // The cue that also asks for FirstPunch stands before the plain one, here and in
        // Punch_Turn, so that the boast is not passed over.
        script.Add("any", On("StartPunch, FirstPunch", "Boast"), On("StartPunch", "Punch_Start"), On("StartPunchTurn", "Punch_Turn"));
        // Has no cue for its end: PunchTurn mirrors the slime and sets the Continue that leads
        // out.
        script.Add("Punch_Turn",
            Once(0.17, Pose(0.17, Scale("body", 0.4, 1.1), Face("smug", "smirk"))),
            AtEnd<SlimeLevelSlime>(slime => slime.PunchTurn()),
            On("Continue, FirstPunch", "Boast"),
            On("Continue", "Punch_Start"));

        // Before its first punch the big one shows what it has got.
        var shown = Pose(Swap("fist", "clenched"), Turn("fist", -80), Face("smug", "grin"));
        // Lengthens the warning of the first big punch by 0.55 seconds and ends with the fist
        // where Punch_Start wants it.
        script.Add("Boast",
            Once(0.55,
                Lunge(0.12, shown, Reach("fist", -96 * size, 120 * size), Scale("fist", 0.9)),
                Lunge(0.3, shown, Reach("fist", -96 * size, 132 * size), Scale("fist", 1.35)),
                Hold(0.42),
                Pose(0.55, fist, Face("angry", "pressed"))),
            SoundAt(0.1f, "slime_big_boast"),
            On("end", "Punch_Start"));
        Cue[] drawn = size > 1
            ? [SoundAt(0, "slime_big_punch"), SoundAt(0, "slime_big_punch_voice")]
            : [SoundAt(0, "slime_small_stretch_punch")];
        script.Add("Punch_Start",
            Once(0.25, WindUp(0.25, fist, Lean("body", -9), Look("face", 10 * size), Face("angry", "pressed"), Turn("curl", 15))),
            [.. drawn, On("end", "Punch_Pre_Hold")]);
        script.Add("Punch_Pre_Hold",
            Loop(0.5, fist, Lean("body", -13), Look("face", 12 * size), Face("angry", "pressed"),
                Shiver("body", 1.2 * size), Shiver("fist", 1.5 * size), Sway("curl", 14, times: 2)),
            On("Continue", "Punch"));
        script.Add("Punch",
            Once(0.12, Lunge(0.1, punch, Lean("body", 13), Look("face", -10 * size), Face("angry", "snarl"), Turn("curl", -30))),
            On("end", "Punch_Hold"));
        script.Add("Punch_Hold",
            Loop(0.4,
                punch, Lean("body", 11), Look("face", -10 * size), Face("angry", "snarl"),
                Sway("curl", 14, times: 2), Shiver("fist", size)),
            On("Continue", "Punch_End"));
        // punch_cr calls StartJump as soon as this state begins, so Jump is set early; asking for
        // the end as well lets the fist be drawn in before the next squat.
        script.Add("Punch_End",
            Once(0.3,
                WindUp(0.12, Swap("fist", "clenched"), Reach("fist", -40 * size, 60 * size), Lean("body", -4), Face("blink", "pressed")),
                Settle(0.3, Face("smug", "smirk"))),
            On("Jump, end", "Gather"));
    }

    private void Die()
    {
        // Collapse sets one of these three. In the air the slime tumbles until airDeath_cr has
        // landed it and sends Continue; Collapse resets that trigger first, or an old one would
        // cut the tumble short.
        script.Add("any", On("GroundDeath", "Melt"), On("LandingDeath", "Melt"), On("AirDeath", "Tumble"));
        script.Add("Tumble",
            Loop(0.5, Ball, Face("dizzy", "gasp"), Sway("body", 25), Shiver("curl", 3)),
            On("Continue", "Melt"));
        script.Add("Melt",
            Once(1.1,
                Cut(0, Flat, Sunk(0.8), Face("shocked", "gasp")),
                Lunge(0.15, Tall, Stretch("body", 0.1), Face("shocked", "gasp")),
                Pose(0.35, Lean("body", 8), Face("dizzy", "tongue")),
                Pose(0.6, Lean("body", -8), Face("dizzy", "tongue"), Squash("body", 0.1)),
                Pose(0.8, Flat, Lean("body", 3), Face("dizzy", "tongue")),
                Lunge(1, Puddle, Face("dizzy", "tongue")),
                During(0.15, 0.8, Sway("curl", 16, times: 3))),
            On("end", "Death_Loop"));
        // transformToTombstone_cr waits for this state, then 3.5 - 1.1 = 2.4 seconds, and sends
        // Continue. The stone is let go 1.1 seconds later and crushes the slime after 0.15 more,
        // within the 1.4 seconds of Look_Up; a shorter Look_Up would let it sink back first.
        script.Add("Death_Loop",
            Loop(1.4, Puddle, Face("dizzy", "tongue"), Breathe("body", 0.07), Sway("curl", 6), Dizzy("face", 1.5 * size)),
            At<SlimeLevelSlime>(0, slime => slime.QuestionMarksOn()),
            On("Continue", "Look_Up"));

        // It comes to its senses just in time to see its tombstone.
        script.Add("Look_Up",
            Once(1.4,
                Cut(0, Puddle, Stretch("body", 0.2), Face("blink", "pressed")),
                Lunge(0.2, Puddle, Stretch("body", 0.1), Face("open", "pressed")),
                Hold(0.4),
                Lunge(0.55, Puddle, Stretch("body", 0.25), Face("shocked", "gasp"), Look("face", 0, 7 * size), Turn("curl", -25)),
                During(0.55, 1.4, Shiver("body", size))),
            On("end", "Death_Loop"));
    }
}
