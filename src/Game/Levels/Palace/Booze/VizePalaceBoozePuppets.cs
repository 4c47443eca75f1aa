/*
 * Scripts how the glasses and their weapons move, and with that the moment at which many game
 * events happen. The level classes set triggers such as OnAttack; the scripts change state and, at
 * set times, call back into methods such as ShootOlive, EnableSpray and Shoot. Glass builds the
 * states the bosses share, Intro, Idle, Death and Flat, around the attack states that each one
 * adds. States and triggers are matched by plain strings, so a new name has to be given on both
 * sides.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the glasses act, and what comes out of them. Each pops up from the menu, and folds back when it is beaten.</summary>
internal static class VizePalaceBoozePuppets
{
    /// <summary>
    /// Static fields are set in the order they are written, so these gestures must stay above the
    /// scripts that use them; moved below, they would still be unset when Glass reads them.
    /// </summary>
    private static readonly Gesture Folded = Pose(Scale("body", 1, 0.14), Lean("body", -4));

    /// <summary>
    /// Shared by the end of Attack_Start, by Warning and by the start of Attack, so that the funnel
    /// does not jump when the state changes.
    /// </summary>
    private static readonly Gesture Aiming = Pose(
        Show("funnel"), Swap("coaster", "away"), Move("hand-front", 24, -112), Turn("hand-front", 6));

    private static readonly Gesture Uncorked = Pose(Move("trim", -84, 26), Turn("trim", 35), Move("hand-front", 4, 86));

    /// <summary>
    /// The jet has its own animator, which goes on when the body changes to Death. The cue that
    /// plays Dry is there for a tumbler beaten in mid-attack, whose jet would otherwise run on.
    /// </summary>
    public static readonly AnimatorScript Tumbler = Glass(
        new("Tumbler", "OnAttack Continue OnDeath"), late: 0, attack: "Attack_Start",
        Loop(1.1, Breathe("body", 0.035), Blink("eyes"), Bob("ice-1", 7, 2), Bob("ice-2", 9, 2, 0.25), Sway("trim coaster", 5),
            Bob("hand-front", 8)),
        [SoundAt(0, "tumbler_death_vox"), At<VizePalaceBoozeLevelTumbler>(0, static tumbler => tumbler.spray.Play("Dry"))],
        static script =>
        {
            // Dribble shows the aim from 0.4 s on, through the rest of this clip and all of
            // Warning. With a warning of 0.75 s that is 0.85 s before Attack begins.
            script.Add("Attack_Start",
                Once(0.5,
                    WindUp(0.25, Stretch("body", 0.14), Face("wide", "oh"), Move("ice-1 ice-2", 0, -14), Swap("coaster", "folded")),
                    Lunge(0.45, Aiming, Face("angry", "puffed"), Scale("body", 1.06, 1))),
                SoundAt(0, "booze_tumbler_breath"),
                At<VizePalaceBoozeLevelTumbler>(0.4f, static tumbler => tumbler.spray.Play("Dribble")),
                On("end", "Warning"));
            script.Add("Warning",
                Loop(0.4, Aiming, Face("angry", "puffed"), Scale("body", 1.08, 1), Shiver("body", 2), Bob("ice-1 ice-2", 22, 2)),
                On("Continue", "Attack"));
            // Continue may come at any point of Warning's loop, so the first key cuts to that
            // state's pose, with the body at 1.08. EnableSpray comes at 0.08 s, just before the
            // squeeze to 0.94 is reached at 0.1 s. The jet's clip is 0.62 s long, which puts its
            // end near 0.7 s, ahead of the return to Idle at 0.95 s.
            script.Add("Attack",
                Once(0.95,
                    Cut(0, Aiming, Face("angry", "puffed"), Scale("body", 1.08, 1)),
                    Lunge(0.1, Aiming, Face("shut", "puffed"), Scale("body", 0.94, 1), Move("ice-1 ice-2", 8, 56), Turn("trim", -35)),
                    Hold(0.6),
                    Settle(0.95, Face("blink", "smirk")),
                    During(0.1, 0.6, Shiver("body", 3), Sway("funnel", 4, 4))),
                At<VizePalaceBoozeLevelTumbler>(0.08f, static tumbler => tumbler.EnableSpray()),
                ShakeAt(0.08f, 5, 0.4f),
                On("end", "Idle"));
        });

    /// <summary>
    /// The key at 0.65 s shows the morsel and the one at 0.75 s no longer does; ShootOlive, at 0.7
    /// s, brings out the real olive between them. Move the cue together with these keys. A death
    /// that cuts in before it launches nothing.
    /// </summary>
    public static readonly AnimatorScript Martini = Glass(
        new("Martini", "OnAttack OnDeath"), late: 0.25, attack: "Attack",
        Loop(2.2, Sway("bowl", 4), Sway("trim", 7, late: 0.2), Sway("beads", 9, 2), Blink("eyes"), Bob("hand-front hand-back", 10, 2)),
        [SoundAt(0, "martini_death_vox")],
        static script => script.Add("Attack",
            Once(1.2,
                Pose(0.25, Move("hand-front", -36, 110), Turn("hand-front", -100), Face("wide", "oh"), Turn("bowl", -4)),
                WindUp(0.65, Move("hand-front", -14, 140), Turn("hand-front", -50), Show("morsel"), Turn("bowl", -10),
                    Face("angry", "grin")),
                Lunge(0.75, Move("hand-front", -50, 100), Turn("hand-front", 20), Turn("bowl", 9), Turn("trim", -20), Face("wink", "oh")),
                Settle(1.2, Face("blink", "smirk"))),
            At<VizePalaceBoozeLevelMartini>(0.7f, static martini => martini.ShootOlive()),
            On("end", "Idle")));

    /// <summary>
    /// The gush is only drawn on the glass. The column that falls is an object of its own, which
    /// plays Downpour.
    /// </summary>
    public static readonly AnimatorScript Decanter = Glass(
        new("Decanter", "OnAttack OnDeath"), late: 0.5, attack: "Attack",
        Loop(2.6, Breathe("body", 0.015, 2), Blink("eyes"), Bob("trim", 7, 2), Sway("label", 5), Bob("face hand-front", 5, 2)),
        [SoundAt(0, "booze_decanter_death")],
        static script => script.Add("Attack",
            Once(1.3,
                WindUp(0.35, Scale("body", 1.06, 0.86), Face("shut", "puffed"), Move("hand-front", 70, 90)),
                Lunge(0.45, Uncorked, Stretch("body", 0.06), Face("wide", "oh"), Show("gush"), Look("face", 0, 12)),
                Hold(0.85),
                Settle(1.3, Face("wink", "grin")),
                During(0.45, 0.85, Shiver("gush", 4))),
            On("end", "Idle")));

    /// <summary>Drips and a puddle tell where, in time to step aside.</summary>
    public static readonly AnimatorScript Downpour = new("Downpour")
    {
        {
            "Spray",
            Once(1.45,
                Cut(0, Show("drips"), Scale("puddle", 0.4)),
                Pose(0.55, Show("drips"), Move("drips", 0, -24)),
                Cut(0.58, Show("column"), Scale("column", 1, 0.1)),
                Pose(0.75, Show("column")),
                Hold(1.15),
                Pose(1.25, Show("column"), Scale("column", 0.2, 1), Scale("puddle", 1.4)),
                Cut(1.27, Scale("puddle", 1.4)),
                During(0.75, 1.25, Show("splash"), Breathe("splash", 0.2, 4), Shiver("column", 2)),
                During(1.27, 1.45, Vanish("puddle"))).Briskly(),
            SoundAt(0.72f, "booze_decanter_splash"), ShakeAt(0.75f, 4, 0.25f), GoneAtEnd()
        },
    };

    /// <summary>
    /// No trigger moves this script; the tumbler and its clips call Play with a state's name. Dry
    /// shows nothing, Dribble only the aim, and Attack_Spray alone shows the jet, the part that the
    /// scene names when it makes the hazard.
    /// </summary>
    public static readonly AnimatorScript Jet = new("Jet")
    {
        { "Dry", Loop(1) },
        { "Dribble", Loop(0.3, Show("aim"), Drift("aim", -14, 0)) },
        {
            "Attack_Spray",
            Once(0.62,
                Cut(0, Show("jet"), Scale("jet", 0.1, 1)),
                Pose(0.16, Show("jet")),
                Hold(0.5),
                Pose(0.62, Show("jet"), Scale("jet", 1, 0.15)),
                During(0.16, 0.6, Show("fizz"), Drift("fizz", -60, 0), Shiver("jet", 2))).Briskly(),
            On("end", "Dry")
        },
    };

    /// <summary>
    /// Shoot comes at 0.6 s, just before the key that hides the pepper. Deactivate at the end of
    /// Death is what frees the olive for another launch; without it the martini would soon find its
    /// whole pool active and stop attacking.
    /// </summary>
    public static readonly AnimatorScript Olive = new("Olive", "OnAttack OnDeath")
    {
        { "Fly", Loop(0.8, Sway("body", 8), Breathe("rotor", 0.6, 4), Blink("eyes")), On("OnAttack", "Attack") },
        {
            "Attack",
            Once(0.9,
                WindUp(0.55, Turn("body", 50), Scale("body", 1.2), Scale("pepper", 1.7), Swap("eyes", "angry")),
                Lunge(0.65, Turn("body", 60), Move("body", 6, 14), Hide("pepper"), Swap("eyes", "shut")),
                Settle(0.9),
                Breathe("rotor", 0.6, 5), During(0.2, 0.55, Shiver("body", 2))),
            At<VizePalaceBoozeLevelOlive>(0.6f, static olive => olive.Shoot()), On("end", "Fly")
        },
        {
            "Death",
            Once(0.5, Swap("eyes", "dizzy"), Spin("body"), Drift("rotor", 20, 90), Vanish("body")).Briskly(),
            AtEnd<VizePalaceBoozeLevelOlive>(static olive => olive.Deactivate())
        },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// The olive's Shoot sets Reverse at random, and Fly then passes to the state that spins the
    /// other way. The projectile is told that it is done only after the burst has played out.
    /// </summary>
    public static readonly AnimatorScript Pimento = new("Pimento", "OnDeath", bools: "Parry Reverse", ints: "Variant MaxVariants")
    {
        { "Fly", Loop(0.6, Spin("shot")), On("Reverse", "Fly_Reverse") },
        { "Fly_Reverse", Loop(0.6, Spin("shot", -1)) },
        {
            "Burst", Once(0.2, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7)).Briskly(),
            AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete())
        },
        { "any", On("OnDeath", "Burst") },
    };

    /// <param name="late">They pop up one after the other.</param>
    /// <param name="attack">The first of the states that <paramref name="addAttack"/> adds.</param>
    private static AnimatorScript Glass(
        AnimatorScript script, double late, string attack, Clip idle, Cue[] atDeath, Action<AnimatorScript> addAttack)
    {
        var bow = Pose(Lean("body", 5), Face("wink", "grin"), Move("hand-front", -14, 30), Move("trim", 0, 22));
        // Adding late to each key but the first makes the folded hold longer and shifts the rest
        // unchanged. With 0.25 the martini springs up by 1.1 s instead of 0.85 s, and is idle at
        // 2.35 s instead of 2.1 s.
        script.Add("Intro",
            Once(2.1 + late,
                Cut(0, Folded, Face("blink", "smirk")),
                Hold(0.6 + late),
                Lunge(0.85 + late, Stretch("body", 0.08), Face("wide", "oh")),
                Pose(1.3 + late, bow),
                Hold(1.7 + late),
                Settle(2.1 + late)),
            On("end", "Idle"));
        // Of a glass's states only Idle answers OnAttack, so an attack has to start from here.
        script.Add("Idle", idle, On("OnAttack", attack));
        // What this adds must include the state named by attack, and its last state must lead back
        // to Idle, or the glass could not attack again.
        addAttack(script);

        // Used up to the last key of Death and again in Flat, so that face and trim hold still
        // when one passes into the other.
        var reeling = Pose(Face("dizzy", "wobbly"), Turn("trim", -30));
        // The clip itself calls HandleDead, at 0.05 s, so that call depends on this state being
        // entered. The fold is heard from 1.25 s, a little ahead of the key at 1.35 s that reaches
        // the folded pose.
        script.Add("Death",
            Once(1.5,
                Cut(0, Face("wide", "oh"), Lean("body", -7), Move("trim", 10, 50), Move("hand-front hand-back", 0, 50)),
                Pose(0.4, reeling, Lean("body", 6)),
                Pose(0.8, reeling, Lean("body", -6)),
                WindUp(1.15, reeling, Stretch("body", 0.06)),
                Lunge(1.35, reeling, Folded)),
            [
                .. atDeath, At<VizePalaceBoozeLevelBossBase>(0.05f, static glass => glass.HandleDead()), SoundAt(1.25f, "booze_fold"),
                On("end", "Flat"),
            ]);
        script.Add("Flat", Loop(1.6, reeling, Folded, Breathe("body", 0.05)));
        // Written once under any, this also covers the states from addAttack, so a glass can be
        // beaten in the middle of an attack.
        script.Add("any", On("OnDeath", "Death"));
        return script;
    }
}
