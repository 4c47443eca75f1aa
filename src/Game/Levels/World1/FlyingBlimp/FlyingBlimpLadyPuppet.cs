/*
 * Writes the animator script for the airship lady: a graph of named states, each with a clip, the
 * sounds and calls timed to it, and the ways out of it. Write makes one script and passes it to a
 * method for each form, which adds its states. A state is left when its clip ends or when a named
 * trigger is set; states that nothing here leads to, such as Shoot_Start, Dash_Start and
 * Taurus_Idle, have to be entered by name from elsewhere. Some clips call back into the lady, to
 * loose a whirlwind, pick a sign, charge or fire. Cloud and Sphere are layers of their own, which
 * play alongside the main states.
 */
using System.Numerics;
using static Game.Cues;
using static Game.EaseUtils;
using static Stage.Clip;
using static Stage.StateNote;
using Lady = Game.FlyingBlimpLevelBlimpLady;

namespace Game;

/// <summary>How the aunt acts, as herself and as each of her signs.</summary>
internal static class FlyingBlimpLadyPuppet
{
    // The bull's charge: it backs off, paws the air, runs, and trots home.
    private const float BacksOff = 0.4f, Runs = 0.95f, Arrives = 1.25f, Returns = 1.45f, IsHome = 2.2f;
    /// <summary>
    /// Offsets from where she hovers, positive being backwards. The charge itself covers 90 + 760 =
    /// 850 between Runs and Arrives, in 0.3 seconds.
    /// </summary>
    private const float RunUp = 90, ChargeReach = -760;

    /// <summary>
    /// How far each twin is drawn from the middle of the pair. Orbit uses it as the radius, so it
    /// has to agree with the drawing.
    /// </summary>
    private const float TwinsApart = 105;

    /// <summary>
    /// These must stay above Script. Static fields are set in the order they are written, and Write
    /// reads all three while Script is being set; placed below it, they would still be unset.
    /// </summary>
    private static readonly Gesture Bull = Swap("form", "bull"), Archer = Swap("form", "archer"), Twins = Swap("form", "twins");

    public static readonly AnimatorScript Script = Write();

    /// <summary>The sewing card.</summary>
    public static readonly AnimatorScript Card = new("Sewing card")
    {
        { "Taurus", Sign("taurus") }, { "Sagittarius", Sign("sagittarius") }, { "Gemini", Sign("gemini") },
    };

    /// <summary>Seen edge on, twice a turn.</summary>
    internal static Act Screw(int turns) => Play("screw", (ref part, beat) => part.Scale.Y *= 0.6f + 0.4f * beat.Wave(turns));

    private static Clip Sign(string name) => Loop(3, Swap("sign", name), Sway("all", 1.5));

    private static AnimatorScript Write()
    {
        // Every trigger named here is waited for by some On below, and the spellings must match.
        // The \"end\" that many states wait for is not declared, since it comes from the clip
        // finishing.
        var script = new AnimatorScript("Aunt Zephyr", "FinishTornado Move StartSummon TaurusATK SagittariusATK Continue Death", "Deflate");
        Herself(script);
        Unravel(script);
        Taurus(script);
        Sagittarius(script);
        Gemini(script);
        return script;
    }

    /// <summary>
    /// Idle is the hub: the intro, both attacks and Appear all come back to it through \"end\". It
    /// names no way out itself, so an attack begins only when its first state is entered from
    /// outside.
    /// </summary>
    private static void Herself(AnimatorScript script)
    {
        // She finishes her row before she sees who has come.
        var counting = Pose(Face("blink", "smile"), Turn("aunt-body", 6));
        script.Add("Intro", Loop(0.9, counting, Swing("left right", 9, times: 3), Sway("scarf", 6), Screw(2)), On("end", "Intro_End"));
        // The numbers in a clip are moments on its clock and not lengths: Hold(0.4) keeps the pose
        // until 0.4, and Settle(1.3) brings her to rest just as the clip ends. They must therefore
        // rise from step to step, while During lays a movement over a stretch of them.
        script.Add("Intro_End",
            Once(1.3,
                Lunge(0.12, Face("wide", "blow"), Stretch("aunt-body", 0.12), Move("bun", 0, 22)),
                Hold(0.4),
                Pose(0.55, Face("cross", "prim"), Turn("aunt-body", -7), Move("left", -50, 70), Turn("left", 60)),
                Hold(1.05),
                Settle(1.3),
                During(0.55, 1.05, Sway("left", 22, times: 3))),
            On("end", "Idle"));
        script.Add("Idle",
            Loop(1, Breathe("aunt-body", 0.02), Blink("eyes"), Swing("left right", 8, times: 3), Sway("left right", 14, times: 3),
                Sway("scarf gondola", 9), Sway("bun fins", 4), Screw(4)));

        // The second pose goes only a little further than the first, so that she strains and
        // shivers from 0.3 until the release. Shoot_End follows by itself; neither clip calls back
        // to her.
        script.Add("Shoot_Start",
            Once(0.6,
                WindUp(0.3, Face("cross", "puffed"), Turn("aunt-body", -12), Scale("aunt-body", 0.9, 1.08), Move("left right", 20, -10)),
                Pose(0.6, Face("cross", "puffed"), Turn("aunt-body", -15), Scale("aunt-body", 0.86, 1.12), Move("left right", 24, -12)),
                During(0.3, 0.6, Shiver("face", 2))),
            On("end", "Shoot_End"));
        script.Add("Shoot_End",
            Once(0.6,
                Lunge(0.08, Face("blink", "blow"), Scale("aunt-body", 1.1, 0.92), Turn("bun", -20), Turn("gondola", 20), Turn("nose", -14)),
                Pose(0.3, Face("open", "laugh"), Turn("gondola", -10)),
                Settle(0.6)),
            On("end", "Idle"));

        var stirring = Pose(Face("cross", "blow"), Turn("aunt-body", -9), Move("left", -55, 45), Move("right", -85, 10));
        // The whirlwind is loosed at the end of the stirring, after 0.8 seconds, and she then
        // blows in Tornado_Loop until FinishTornado is set. Without that trigger she would go on
        // blowing.
        script.Add("Tornado_Start",
            Once(0.8, Pose(0.15, stirring), Dizzy("left right", 20, times: 4), Sway("scarf", 20, times: 2), Screw(4)),
            AtEnd<Lady>(lady => lady.MoveTornado()),
            On("end", "Tornado_Loop"));
        script.Add("Tornado_Loop",
            Loop(0.4, Face("blink", "blow"), Scale("aunt-body", 1.06, 0.95), Turn("scarf", 35), Shiver("face bun", 2), Screw(2)),
            On("FinishTornado", "Tornado_Finish"));
        script.Add("Tornado_Finish", Once(0.35, Pose(0.15, Face("open", "laugh"), Turn("aunt-body", -5)), Settle(0.35)), On("end", "Idle"));

        script.Add("Beaten",
            Loop(0.7,
                Face("dizzy", "woe"), Show("ravel"), Turn("aunt-body", 16), Scale("aunt-body", 1.04, 0.86), Move("bun", 30, 6),
                Turn("bun", -50), Move("left right", 10, -40), Turn("nose", 18), Dizzy("aunt-body", 4, times: 1),
                Sway("scarf gondola ravel", 18)));
        // Death is heard from any state, so no other needs its own way to Beaten. Beaten loops and
        // has no way out.
        script.Add("any", On("Death", "Beaten"));
    }

    private static void Unravel(AnimatorScript script)
    {
        // Shared by the end of Dash_Start and all of Dash_Hold, so that she does not jump as one
        // gives way to the other.
        var full = Pose(Face("wide", "puffed"), Scale("aunt-body", 1.12, 1.28), Move("left", -20, -8), Move("right", 30, -8));
        script.Add("Dash_Start",
            Once(0.6,
                Pose(0.2, Face("blink", "blow"), Scale("aunt-body", 1.06, 1.14)),
                Pose(0.3, Face("blink", "blow"), Scale("aunt-body", 1.03, 1.08)),
                Lunge(0.55, full)),
            On("end", "Dash_Hold"));
        script.Add("Dash_Hold", Loop(0.3, full, Shiver("aunt-body", 3), Screw(2)), On("Deflate", "Dash_Deflate"));
        // The end of this clip leads nowhere: she stays squeezed until Move sends her into Dash,
        // which in turn lasts until StartSummon.
        script.Add("Dash_Deflate",
            Once(0.2, WindUp(0.15, Face("cross", "puffed"), Scale("aunt-body", 0.8, 1.25), Move("aunt-body", 45), Show("ravel"))),
            On("Move", "Dash"));
        script.Add("Dash",
            Loop(0.2, Face("cross", "laugh"), Scale("aunt-body", 1.35, 0.72), Show("ravel"), Turn("gondola scarf", 50), Sway("ravel", 9)),
            On("StartSummon", "Summon"));
        // No way out is given here, so the sign she becomes, or Appear, has to be entered by name.
        script.Add("Summon", Loop(0.4, Swap("form", "thread"), Sway("thread-body", 12)).Briskly());
        script.Add("Appear",
            Once(0.7, Face("blink", "prim"), Land("aunt-body", 0.15), Sway("bun gondola", 16, times: 2)),
            On("end", "Idle"));
        // A layer apart, so the cloud can swell whatever she is playing. SelectConstellation is
        // called at 0.3, between the marks at 0.17 and 0.42 where the cloud is near its largest,
        // and so the change of form is covered. By 0.75 the cloud has shrunk to nothing and Clear
        // takes over.
        script.Add(new AnimatorLayer("Cloud")
        {
            { "Clear" },
            {
                "Big_Cloud",
                Once(0.75,
                    Cut(0, Show("cloud"), Scale("cloud", 0.4)),
                    Lunge(0.17, Show("cloud"), Scale("cloud", 1.1), Turn("cloud", 15)),
                    Pose(0.42, Show("cloud"), Scale("cloud", 1.15), Turn("cloud", 40)),
                    Pose(0.75, Show("cloud"), Scale("cloud", 0), Turn("cloud", 120))).Briskly(),
                SoundAt(0, "level_flying_blimp_big_cloud"),
                At<Lady>(0.3f, lady => lady.SelectConstellation()),
                On("end", "Clear")
            },
        });
    }

    private static void Taurus(AnimatorScript script)
    {
        script.Add("Taurus_Idle",
            Loop(0.8,
                Bull, Sway("fore far-fore hind far-hind", 24), Sway("bull-head trunk", 3), Sway("tail nose-ring", 16),
                Blink("bull-eyes")),
            SoundAt(0.1f, "level_flying_blimp_taurus_idle"),
            On("TaurusATK", "Taurus_Attack"));

        var angry = Pose(Swap("bull-eyes", "cross"), Swap("bull-mouth", "bared"));
        // Built on angry, as running is too, so that the glare and bared teeth last through the
        // whole charge.
        var pawing = Pose(angry, Show("snort"), Turn("bull-head", 24), Scale("bull-body", 0.88, 1.05), Turn("tail", 35));
        var running = Pose(
            angry, Turn("bull-head", 36), Scale("bull-body", 1.15, 0.88), Turn("fore far-fore", -50), Turn("hind far-hind", 50),
            Turn("tail", -50));
        // The poses and ChargeAt share the same time marks, which keeps her legs, her path and the
        // shake at Arrives together. Change the constants and not the steps, or she will run on
        // the spot. The clip's length is IsHome, the moment the offset is back at 0.
        script.Add("Taurus_Attack",
            Once(IsHome,
                Bull,
                Lunge(0.2, angry, Turn("bull-body", -16), Turn("bull-head", -14), Turn("fore far-fore", -60)),
                WindUp(BacksOff, pawing),
                Hold(Runs),
                Lunge(Runs + 0.1, running),
                Hold(Arrives),
                Pose(Returns, Swap("bull-eyes", "wide"), Turn("bull-head", -24), Turn("bull-body", -8)),
                Settle(IsHome),
                During(BacksOff, Runs, Sway("fore", 45, times: 3), Shiver("bull-head snort", 3)),
                During(Returns, IsHome, Sway("fore far-fore hind far-hind", 25, times: 2)),
                Act.On<Lady>(static (lady, time) => lady.Charge(ChargeAt(time)))),
            SoundAt(0, "level_flying_blimp_taurus_attack"),
            ShakeAt(Arrives, 8, 0.3f),
            On("end", "Taurus_Idle"));
    }

    /// <summary>
    /// Gives her offset from home at a moment of the attack. The first arm that fits wins, so the
    /// marks must rise, and each arm starts at the value where the last one stopped, or she would
    /// jump. At 1.1 she is halfway through the run, (1.1 - 0.95) / 0.3 = 0.5, and so halfway from
    /// 90 to -760, at -335.
    /// </summary>
    private static float ChargeAt(float time) => time switch
    {
        < BacksOff => Ease(EaseType.easeOutSine, 0, RunUp, time / BacksOff),
        < Runs => RunUp,
        < Arrives => Ease(EaseType.easeInOutSine, RunUp, ChargeReach, (time - Runs) / (Arrives - Runs)),
        < Returns => ChargeReach,
        _ => Ease(EaseType.easeInOutSine, ChargeReach, 0, (time - Returns) / (IsHome - Returns)),
    };

    private static void Sagittarius(AnimatorScript script)
    {
        // Appear and Idle are both made from this list, so her gait stays the same between them.
        // Archer comes with it; the clips below that leave the list out name Archer themselves.
        Act[] cantering = [Archer, Sway("on-fore off-fore on-hind off-hind", 18), Sway("plume", 10), Breathe("bank", 0.05)];
        var aiming = Pose(Show("shaft"), Swap("archer-eyes", "cross"), Swap("archer-mouth", "prim"));
        // Draw ends in this pose and the attack loop holds it, shivering, until Continue comes.
        var drawn = Pose(aiming, Move("nock", 95), Move("bow", -8), Scale("bow", 1.2, 0.9), Turn("archer-head", -8));
        script.Add("Sagittarius_Appear", Once(0.6, cantering), On("end", "Sagittarius_Idle"));
        script.Add("Sagittarius_Idle",
            Loop(1, [.. cantering, Sway("bust", 3), Blink("archer-eyes")]),
            On("SagittariusATK", "Sagittarius_Draw"));
        script.Add("Sagittarius_Draw", Once(0.45, Archer, Pose(0.12, aiming), WindUp(0.45, drawn)), On("end", "Sagittarius_Attack_Loop"));
        script.Add("Sagittarius_Attack_Loop", Loop(0.3, Archer, drawn, Shiver("bow nock", 1.5)), On("Continue", "Sagittarius_Attack"));
        // The arrows leave at time 0, in step with the sound and the snap of the bow, so the delay
        // before a shot is set by when Continue is sent and not by this clip.
        script.Add("Sagittarius_Attack",
            Once(0.6,
                Archer,
                Lunge(0.08, Move("nock", -30), Scale("bow", 0.85, 1.06), Swap("archer-mouth", "laugh"), Turn("on-fore off-fore", -30)),
                Pose(0.3, Turn("bust", -10), Swap("archer-mouth", "laugh")),
                Settle(0.6)),
            At<Lady>(0, lady => lady.FireArrowsStars()),
            SoundAt(0, "level_flying_blimp_sagittarius_attack"),
            On("end", "Sagittarius_Idle"));
    }

    /// <summary>A pair of mittens on one string, round and round their pincushion. They throw it only between two half turns.</summary>
    private static void Gemini(AnimatorScript script)
    {
        script.Add("Gemini", HalfTurn(0), On("end", "Gemini_Back"));
        // Picks up at 180 degrees where the first half stopped and ends at 360, which is where
        // that one begins, so the two can hand over to each other endlessly.
        script.Add("Gemini_Back", HalfTurn(180), On("end", "Gemini"));
        // On its own layer, so that a throw does not break the twins' turning. After the throw the
        // sphere stays away until Sphere_Reappear is entered from outside; only then does it
        // return to Sphere_Idle.
        script.Add(new AnimatorLayer("Sphere")
        {
            { "Sphere_Idle", Loop(2, Spin("sphere", -1), Blink("castor-eyes pollux-eyes")) },
            {
                "Gemini_Attack",
                Once(1,
                    Faces("cross", "blow"),
                    WindUp(0.5, Scale("sphere", 1.4), Move("sphere", 20)),
                    Pose(1, Scale("sphere", 0.1), Move("sphere", -420, 40)),
                    Spin("sphere", -3)).Briskly(),
                On("end", "Sphere_Away")
            },
            { "Sphere_Away", Loop(1, Hide("sphere"), Faces("open", "laugh"), Bob("castor-mouth pollux-mouth", 3, times: 4)) },
            {
                "Sphere_Reappear", Once(0.4, Pop("sphere"), Faces("wide", "prim")),
                SoundAt(0, "level_flying_blimp_gemini_sphere_reappear"), On("end", "Sphere_Idle")
            },
        });

        static Gesture Faces(string eyes, string mouth) =>
            Pose(Swap("castor-eyes pollux-eyes", eyes), Swap("castor-mouth pollux-mouth", mouth));

        static Clip HalfTurn(float from) =>
            Once(0.75,
                Twins, Move("twins-body", -125, -45), Scale("twins-body", 1.25),
                Orbit("castor", from, -TwinsApart), Orbit("pollux", from, TwinsApart), Sway("castor pollux", 10)).Briskly();

        // Taking UnitX away makes the shift nothing at 0 degrees, where the twins are as drawn. At
        // 180 it is -2 times x: castor, with -105, has moved 210 to the right and pollux 210 to
        // the left, so they have changed places.
        static Act Orbit(string twin, float from, float x) => Play(twin, (ref part, beat) =>
            part.Move += (MathUtils.AngleToDirection(from + 180 * beat.Share) - Vector2.UnitX) * x);
    }
}
