/*
 * Writes the castle's animator script, with the main states in one layer and the teeth in another
 * that runs beside it. Doze covers the gate's opening and closing, Crawl the way from StartPhase2
 * through the roar to the chase, and Collapse the two endings, which can cut in from any state.
 * The clips also steer the fight: at set times they call the castle component, which is told when
 * to scroll and when to open its teeth.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Castle = Game.BaronessLevelCastle;

namespace Game;

/// <summary>How the chocolate box acts: it dozes behind its drawers, until it is nipped awake and its ribbon comes undone.</summary>
internal static class BaronessCastlePuppet
{
    /// <summary>
    /// The negative height turns the gate over and almost flat, like a flap that has been let down.
    /// </summary>
    private static readonly Gesture Gaping = Pose(Scale("gate", 1.08, -0.13), Swap("eyes", "peep"));
    /// <summary>
    /// Part of the roar, the chase and Castle_Death, so that gate and bow stay away and the arms
    /// and teeth stay in view.
    /// </summary>
    private static readonly Gesture Awake = Pose(Hide("gate bow"), Show("arm far-arm teeth"), Swap("eyes", "angry"));

    /// <summary>
    /// Must stay below Gaping and Awake: static fields are initialized in order, and Write uses
    /// both.
    /// </summary>
    public static readonly AnimatorScript Script = Write();

    private static AnimatorScript Write()
    {
        var script = new AnimatorScript("Castle", "StartPhase2 Continue Death DeathEasy", bools: "ToCastleLoop TeethOpen");
        Doze(script);
        Crawl(script);
        Collapse(script);
        // No transition leaves Unspawned, so the teeth stay in it until code plays another state
        // by name.
        script.Add(new AnimatorLayer("Teeth")
        {
            { "Unspawned" },
            { "Teeth_Idle", Loop(0.5, Pose(0.1), Pose(0.35, Jaws(8))), On("TeethOpen", "Teeth_Open") },
            { "Teeth_Open", Once(0.3, Lunge(0.25, Jaws(52))), SoundAt(0, "level_baroness_teeth_open"), On("!TeethOpen", "Teeth_Idle") },
        });
        return script;
    }

    /// <summary>
    /// The gap must stay below 70, where the jaws would have no height left. Jaws(8) leaves about
    /// 0.89 of it, Jaws(52) about 0.26.
    /// </summary>
    private static Gesture Jaws(double gap) => Pose(Scale("upper lower", 1, 1 - gap / 70));

    private static void Doze(AnimatorScript script)
    {
        var flutter = Sway("flag bow", 7, times: 2);
        script.Add("Castle_Idle", Loop(2.6, Breathe("box", 0.008), flutter), On("StartPhase2", "Castle_Transition"));
        // No transition leads here, so the state has to be played by name. SetEyes is called at
        // 0.3, just as the shiver ends and the gate starts to fall open.
        script.Add("Castle_Open",
            Once(0.7, WindUp(0.3, Squash("box", 0.03), Swap("eyes", "peep")), Lunge(0.55, Gaping), During(0, 0.3, Shiver("gate", 2))),
            SoundAt(0, "level_baroness_castle_gate_open"), At<Castle>(0.3f, castle => castle.SetEyes()),
            On("end", "Castle_Loop"));
        script.Add("Castle_Loop", Loop(1.3, Gaping, Blink("eyes"), Breathe("box", 0.01), flutter), On("!ToCastleLoop", "Castle_Close"));
        script.Add("Castle_Close",
            Once(0.5, Lunge(0.25, Swap("eyes", "peep")), During(0.25, 0.5, Land("box", 0.03))),
            SoundAt(0, "level_baroness_castle_gate_close"),
            On("end", "Castle_Idle"));
    }

    /// <summary>
    /// In the chase the cloth moves only while the hands pull: scrolling starts at 0 and stops at
    /// 0.85, when they reach 125, and the other 0.45 seconds bring them back. Change these times
    /// together.
    /// </summary>
    private static void Crawl(AnimatorScript script)
    {
        // TransitionCounter is called once in each round of 0.25 seconds, until Continue ends the
        // loop.
        script.Add("Castle_Transition",
            Loop(0.25, Swap("eyes", "wide"), Shiver("box gate", 3), Sway("bow flag tower", 8), Bob("lid", 8)),
            At<Castle>(0.2f, castle => castle.TransitionCounter()),
            On("Continue", "Castle_Transition_11"));
        var roar = Pose(
            Awake, Stretch("box", 0.04), Move("hand", -30, 290), Move("far-hand", 0, 230), Turn("hand far-hand", -60), Jaws(50));
        script.Add("Castle_Transition_11",
            Once(1.5,
                Cut(0, Awake, Move("hand far-hand", 90, 110), Scale("hand far-hand", 0.3)),
                Lunge(0.3, roar), Hold(1.15), Pose(1.45, Awake),
                During(0.3, 1.15, Shiver("box", 3))),
            SoundAt(0.1f, "level_baroness_castle_roar"), ShakeAt(0.3f, 12, 0.9f), AtEnd<Castle>(castle => castle.ActivateTeeth()),
            On("end", "Castle_Chase_Arms"));

        // The hands go back as fast as the cloth that they hold.
        script.Add("Castle_Chase_Arms",
            Loop(1.3,
                Pose(0.85, Awake, Move("hand far-hand", 125, 0), Lean("box", 3), Squash("box", 0.02)),
                Pose(1.1, Awake, Move("hand", 20, 130), Move("far-hand", 30, 90), Turn("hand far-hand", -35), Lean("box", -2)),
                Pose(1.3, Awake, Move("hand far-hand", -25, 0)),
                Sway("flag", 10, times: 3), Sway("tower", 2), Bob("lid", 4, times: 2), Blink("eyes")),
            At<Castle>(0, castle => castle.PauseScroll(false)), SoundAt(0, "level_baroness_castle_hands"),
            At<Castle>(0.1f, castle => castle.OpenTeeth()), At<Castle>(0.8f, castle => castle.CloseTeeth()),
            At<Castle>(0.85f, castle => castle.PauseScroll(true)));
    }

    private static void Collapse(AnimatorScript script)
    {
        var sagging = Pose(Swap("eyes", "dizzy"), Squash("box", 0.09), Lean("box", 4), Turn("tower", -16), Turn("lid", 3));
        script.Add("Castle_Death",
            Loop(1,
                Awake, sagging, Move("hand", -30, 0), Scale("upper", 1, 0.5), Turn("lower", 6), Dizzy("eyes", 2), Sway("flag hand", 8)));
        // The gate hangs as in Gaping, but without its peeping eyes, since sagging makes them
        // dizzy.
        script.Add("Castle_Death_Easy", Loop(1, Scale("gate", 1.08, -0.13), sagging, Dizzy("eyes", 2), Sway("flag bow", 8)));
        script.Add("any", On("Death", "Castle_Death"), On("DeathEasy", "Castle_Death_Easy"));
    }
}
