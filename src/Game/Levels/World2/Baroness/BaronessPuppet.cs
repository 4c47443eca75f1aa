/*
 * Writes the animation scripts for the Baroness and for the head she throws. Greet, Shoot, Rouse
 * and Ride each add the states of one phase to a single script, and states within a phase mostly
 * follow one another by themselves. Between phases the game has to play a state by name or set a
 * trigger. In return the clips call her methods, raise her counters and set Headless at fixed
 * times, so shifting a pose often means shifting its cue as well.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Lady = Game.BaronessLevelBaroness;

namespace Game;

/// <summary>How the Baroness acts: very small, very grand, and never far from a tantrum.</summary>
internal static class BaronessPuppet
{
    /// <summary>
    /// The hidden pose: clips that bring her up cut to it at 0, and those that send her away end in
    /// it. These gestures must stay above Script, as static fields are set from top to bottom and
    /// both Gone and Write read them.
    /// </summary>
    private static readonly Gesture Below = Pose(Move("body", 0, -215), Scale("body", 0.6, 0.9), Turn("hand", -15));
    private static readonly Gesture Gone = Pose(Below, Hide("body"));
    private static readonly Gesture Fists = Pose(Move("hand", -4, 46), Move("far-hand", 8, 70), Face("angry", "shout"));
    private static readonly Gesture Pointing = Pose(Move("hand", -28, 26), Turn("hand", 72), Turn("body", 8));
    private static readonly Gesture Sour = Swap("skin", "flushed");

    public static readonly AnimatorScript Script = Write();

    /// <summary>Thrown, it hangs with its cheeks blown up before each dart.</summary>
    public static readonly AnimatorScript Head = WriteHead();

    private static AnimatorScript Write()
    {
        // The first string lists the triggers. Continue serves twice, to end the greeting and
        // later to end the stamping, so what it does depends on the state she is in.
        var script = new AnimatorScript("Baroness", "Continue PopIn ToShoot Toss Death", bools: "Headless");
        Greet(script);
        Shoot(script);
        Rouse(script);
        Ride(script);
        return script;
    }

    private static void Greet(AnimatorScript script)
    {
        script.Add("Baroness_Intro",
            Loop(1, Face("blink", "prim"), Move("far-hand", 0, 50), Sway("far-hand", 25, times: 2), Sway("head ruff", 4)),
            On("Continue", "Baroness_Order"));
        // The pointing lunge lands at 1.3 together with the castle's cue, and the second voice
        // line starts at 1.15, while she still winds up. Move them together.
        script.Add("Baroness_Order",
            Once(2.6,
                Pose(0.3, Face("wide", "oh"), Turn("head", 12), Move("crown", 0, 14)),
                Hold(0.6),
                WindUp(1.1, Face("haughty", "prim"), Turn("body", -10), Move("hand", 20, 50), Turn("hand", -25)),
                Lunge(1.3, Pointing, Face("angry", "shout")),
                Hold(2),
                Settle(2.6, Face("haughty", "grin"))),
            SoundAt(0.1f, "level_baroness_voice_intro_a"), SoundAt(1.15f, "level_baroness_voice_intro_b"),
            SoundAt(1.3f, "level_baroness_go_castle"),
            On("end", "Baroness_Leave"));
        script.Add("Baroness_Leave",
            Once(0.45, WindUp(0.18, Stretch("body", 0.12), Face("blink", "prim")), Pose(0.42, Below, Face("blink", "prim"))),
            SoundAt(0.2f, "level_baroness_stick_head_closed"),
            On("end", "Hidden"));
        script.Add("Hidden", Loop(1, Gone));

        // No transition leads here, so it has to be played by name. It starts from the hidden
        // pose, and then Baroness_Mad loops until PopIn sends her back down.
        script.Add("Baroness_Mad_Start",
            Once(0.25, Cut(0, Below), Lunge(0.2, Fists)),
            SoundAt(0, "level_baroness_stick_head_pop"), SoundAt(0.15f, "level_baroness_voice_angry"),
            On("end", "Baroness_Mad"));
        // The counter rises once in each 0.3 second loop, which lets other code measure the
        // tantrum in whole rounds before it sets PopIn.
        script.Add("Baroness_Mad",
            Tantrum(), At<Lady>(0.2f, lady => lady.popUpCounter++), On("PopIn", "Baroness_Pop_In"));
        script.Add("Baroness_Pop_In",
            Once(0.7, Lunge(0.15, Pointing, Face("angry", "shout")), Hold(0.45), Pose(0.68, Below)),
            SoundAt(0.45f, "level_baroness_stick_head_pop"),
            On("end", "Hidden"));
    }

    private static Clip Tantrum() =>
        Loop(0.3,
            Fists, Sour, Show("steam"), Drift("steam", 0, 14, 0.2), Bob("body", 16), Bob("crown", 12, late: 0.2), Sway("hand ruff", 12));

    /// <summary>One lump, or three?</summary>
    private static void Shoot(AnimatorScript script)
    {
        script.Add("Baroness_Pop_Up",
            Once(0.4, Cut(0, Below), Lunge(0.25, Stretch("body", 0.1), Move("crown", 0, 16), Face("wide", "grin")), Settle(0.4)),
            SoundAt(0, "level_baroness_stick_head_open"),
            On("end", "Baroness_Idle"));
        script.Add("Baroness_Idle",
            Loop(1.5, Breathe("body"), Sway("head ruff hand", 4), Sway("fringe", 4, times: 2), Blink("eyes")),
            On("ToShoot", "Baroness_Shoot"));
        // Only this pose shows the lump, so it leaves her hand as the lunge takes over.
        var drawn = Pose(Show("lump"), Turn("body", -12), Move("hand", 14, 50), Turn("hand", -28), Face("angry", "grin"));
        // The shot is fired at 0.74, between the end of the wind-up at 0.65 and the end of the
        // lunge at 0.78, so the projectile appears as the drawn lump goes. Afterwards she idles
        // until the next ToShoot.
        script.Add("Baroness_Shoot",
            Once(1.3,
                Pose(0.2, Move("hand", 10, -30), Turn("hand", 30), Turn("head", 12), Face("blink", "prim")),
                WindUp(0.65, drawn),
                Lunge(0.78, Pointing, Face("angry", "shout")),
                Settle(1.3, Face("haughty", "grin"))),
            SoundAt(0.25f, "level_baroness_voice_effort"), At<Lady>(0.74f, lady => lady.FireProjectileBunch()),
            On("end", "Baroness_Idle"));
    }

    /// <summary>No servant is left: she stamps, and gives the castle a nip with her tongs.</summary>
    private static void Rouse(AnimatorScript script)
    {
        var nip = Pose(Sour, Turn("body", 20), Move("hand", -22, 40), Turn("hand", 125), Face("angry", "grin"));
        // Played by name, this opens a chain that stops only at the stamping, where it waits for
        // Continue. From there the three transitions take 0.4, 0.6 and 0.25 seconds, so
        // Baroness_Hold_On begins 1.25 seconds after the trigger takes effect.
        script.Add("Baroness_To_Idle_1",
            Once(0.7, Cut(0, Below), Lunge(0.2, Face("wide", "oh"), Look("face", -8)), Pose(0.6, Face("wide", "oh"), Look("face", 8))),
            SoundAt(0, "level_baroness_stick_head_pop"), SoundAt(0.6f, "level_baroness_voice_angry"),
            On("end", "Baroness_Stamp"));
        // Counts stamps as Baroness_Mad counts its rounds, but in a counter of its own, so the two
        // do not mix.
        script.Add("Baroness_Stamp",
            Tantrum(), At<Lady>(0.25f, lady => lady.transformCounter++), On("Continue", "Baroness_Transition_1"));
        script.Add("Baroness_Transition_1",
            Once(0.4, WindUp(0.4, Sour, Fists, Stretch("body", 0.15), Turn("hand", -20))), On("end", "Baroness_Transition_2_Loop"));
        // Despite its name it plays once and moves on at its end.
        script.Add("Baroness_Transition_2_Loop",
            Once(0.6, Lunge(0.12, nip), Shiver("body", 2)),
            SoundAt(0, "level_baroness_voice_castleyank"),
            On("end", "Baroness_Transition_3"));
        script.Add("Baroness_Transition_3",
            Once(0.25, Lunge(0.15, Sour, Fists, Turn("body", -14))), On("end", "Baroness_Hold_On"));
        // Apart from death nothing here leads out of this loop; the chase has to be played by
        // name.
        script.Add("Baroness_Hold_On", Loop(0.3, Sour, Face("wide", "grin"), Bob("body crown", 10), Sway("hand ruff", 8)));
    }

    private static void Ride(AnimatorScript script)
    {
        script.Add("Baroness_Chase",
            Loop(0.75, Sour, Pointing, Face("angry", "grin"), Bob("body", 10, times: 2), Sway("hand", 16), Sway("ruff fringe", 7)),
            On("Toss", "Baroness_Toss"));
        var headless = Pose(Sour, Hide("head"));
        // The head flies at 0.72 and is hidden by 0.82. Headless is true from 0.8 to 1.25, the
        // moment the new head appears at a fifth of its size, so a death in between picks the
        // right clip. Keep the flag, the hidden head and the cut at 1.25 in step.
        script.Add("Baroness_Toss",
            Once(1.9,
                Pose(0.2, Sour, Move("hand", 16, 60), Move("far-hand", -6, 70), Face("blink", "prim")),
                WindUp(0.7, Sour, Move("head", 44, 22), Turn("head", -40), Move("hand", 60, 80), Move("far-hand", 26, 84),
                    Face("wide", "grin")),
                Lunge(0.82, headless, Pointing, Move("far-hand", -110, 50), Turn("body", 10)),
                Pose(1.2, headless),
                Cut(1.25, Sour, Scale("head", 0.2)),
                Lunge(1.6, Sour, Scale("head", 1.1), Face("wide", "oh")),
                Settle(1.9, Sour, Pointing, Face("angry", "grin"))),
            SoundAt(0.15f, "level_baroness_voice_effort"), At<Lady>(0.72f, lady => lady.FireFinalProjectile()),
            At<Lady>(0.8f, lady => lady.animator!.SetBool("Headless", true)),
            At<Lady>(1.25f, lady => lady.animator!.SetBool("Headless", false)), SoundAt(1.3f, "level_baroness_stick_head_pop"),
            On("end", "Baroness_Chase"));

        // Both death clips settle into this pose and the last loop holds it, so the change to
        // Baroness_Swoon does not jump.
        var swoon = Pose(
            Turn("body", 22), Turn("head", 14), Move("crown", -26, -8), Turn("crown", 40), Turn("hand", 130), Face("dizzy", "wail"));
        script.Add("Baroness_Death",
            Once(0.9, Cut(0, Fists, Stretch("body", 0.1), Move("crown", 0, 24), Face("wide", "wail")), Hold(0.4), Settle(0.9, swoon)),
            SoundAt(0, "level_baroness_voice_beaten"),
            On("end", "Baroness_Swoon"));

        // Beaten right after a throw, she has to grow a head before it can swim.
        script.Add("Baroness_Death_Headless",
            Once(0.9, Cut(0, headless, Fists, Stretch("body", 0.1)), Hold(0.35), Cut(0.4, Scale("head", 0.2)), Settle(0.9, swoon)),
            SoundAt(0, "level_baroness_voice_beaten"), SoundAt(0.4f, "level_baroness_stick_head_pop"),
            On("end", "Baroness_Swoon"));
        script.Add("Baroness_Swoon", Loop(1.2, swoon, Dizzy("head", 4, times: 1), Sway("hand ruff", 5)));
        // The narrower condition comes first; the plain Death would otherwise also match while she
        // has no head.
        script.Add("any", On("Death, Headless", "Baroness_Death_Headless"), On("Death", "Baroness_Death"));
    }

    private static AnimatorScript WriteHead()
    {
        var script = Shots.Flight("Head", Loop(0.3, Face("angry", "shout"), Turn("head", 14), Sway("crown", 12), Sway("fringe", 6)));
        // Aim lasts 0.45 seconds, which is also the shortest finalProjectileRedirectDelay, the one
        // on Hard. A longer clip would no longer fit into that wait.
        script.Add("Aim",
            Once(0.45, Pose(0.1, Face("wide", "oh")), WindUp(0.45, Face("angry", "grin"), Squash("head", 0.16), Turn("head", -16))),
            SoundAt(0.25f, "level_baroness_head_dart"));
        return script;
    }
}
