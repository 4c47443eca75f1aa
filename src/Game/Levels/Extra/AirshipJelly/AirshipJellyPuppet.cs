/*
 * Describes the jelly's clips and what leads from one to the next. Her code sets four triggers and
 * the number Pace, and plays only Death by name. Stand is the hub: the intro, a turn and a hurt
 * all come back to it, and Pace picks walking or galloping from there. Footfalls and the mirroring
 * in a turn are calls back into her code, so changing the length of a clip also means moving their
 * times.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A bell of a lantern on six ribbons in slippers, who folds like a concertina.</summary>
internal static class AirshipJellyPuppet
{
    private const string Ribbons = "ribbon-1 ribbon-2";

    /// <summary>
    /// Must stay above Script, which uses it through Going while the static fields are being set;
    /// further down it would still be unset.
    /// </summary>
    private static readonly string Feet = Several("foot", 6);

    /// <summary>
    /// Gallop has no way back to Walk, as her speed only grows while her health falls; after a turn
    /// or a hurt, Stand chooses afresh. With Pace 0 she stays in Stand. The turn and the hurt can
    /// break into any clip, and the hurt discards a waiting OnTurn, because her code has already
    /// mirrored her by then. Hurt_Loop leaves only at the end of a round, for which hurt_cr waits.
    /// </summary>
    public static readonly AnimatorScript Script = new("Jelly", "OnIntroComplete OnTurn OnHurt OnHurtComplete", ints: "Pace")
    {
        {
            "Intro",
            Loop(1.6, Face("blink", "gasp"), Move("body", 0, -16), Breathe("body", 0.06), Sway(Ribbons, 4)),
            On("OnIntroComplete", "Intro_Transition")
        },
        {
            "Intro_Transition",
            Once(0.9,
                Lunge(0.15, Stretch("body", 0.14), Face("shocked", "gasp"), Turn(Ribbons, 25)),
                Hold(0.35),
                WindUp(0.75, Lean("body", -14), Move("body", 16, -10), Move("foot-1", -14, 22), Face("smug", "grin")),
                Lunge(0.9, Lean("body", 6), Face("smug", "smile"))),
            SoundAt(0, "airship_jelly_wake"),
            On("end", "Stand")
        },
        {
            "Stand",
            Loop(1.2, Breathe("body", 0.04), Blink("eyes"), Sway(Ribbons, 7), Sway("skirt", 2)),
            On("Pace = 1", "Walk"), On("Pace = 2", "Gallop")
        },
        { "Walk", Going(0.5, 5, Face("smug", "smile")), Footfall(0.1f), Footfall(0.35f), On("Pace = 2", "Gallop") },
        { "Gallop", Going(0.33, 12, Face("angry", "grin")), Footfall(0.05f), Footfall(0.21f) },
        {
            "Turn",
            Once(0.17, Pose(0.08, Scale("body", 0.6, 1.05), Face("blink", "pressed")), Settle(0.17)).Briskly(),
            At<AirshipJellyLevelJelly>(0.08f, jelly => jelly.OnTurnComplete()),
            SoundAt(0, "airship_jelly_turn"),
            On("end", "Stand")
        },
        {
            "Hurt",
            Once(0.3, Cut(0, Folded(0.5), Face("shocked", "gasp")), Lunge(0.3, Folded(0.75), Face("shocked", "gasp"))),
            On("end", "Hurt_Loop")
        },
        {
            "Hurt_Loop",
            Loop(0.4, Folded(0.75), Face("dizzy", "pressed"), Sway("body", 4), Dizzy("face", 3, times: 1), Sway("cap", 14)),
            On("OnHurtComplete, end", "Stand")
        },
        {
            "Death",
            Once(0.8,
                Cut(0, Stretch("body", 0.2), Face("shocked", "gasp"), Turn(Ribbons, 40), Move("cap", 0, 26)),
                Hold(0.3),
                Lunge(0.6, Flat)),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1, Flat, Breathe("body", 0.06), Dizzy("face", 2), Sway("foot-1 foot-6", 20, times: 2)) },
        { "any", On("OnHurt", "Hurt", clears: "OnTurn"), On("OnTurn", "Turn") },
    };

    private static Gesture Flat => Pose(
        Move("body", 0, -42), Scale("body", 1.05, 0.6), Face("dizzy", "gasp"), Turn("cap", -24), Turn(Ribbons, -30),
        Move("foot-1 foot-2", -62, 6), Move("foot-5 foot-6", 66, 6));

    /// <summary>
    /// The height is a share of her full one: she is squashed to 0.5 at the blow and springs back
    /// to 0.75, where Hurt_Loop holds her so that the two clips join.
    /// </summary>
    private static Gesture Folded(double height) => Pose(Move("body", 0, -20), Scale("body", 1, height), Turn(Ribbons, -22));

    /// <summary>
    /// One cycle of steps, shared by both gaits; a shorter time and a greater lean make the gallop.
    /// </summary>
    private static Clip Going(double seconds, double lean, Gesture face) => Loop(seconds,
        face, Lean("body", lean), Step(Feet, -26, 16), Bob("body", 5, times: 2), Sway(Ribbons, 13), Sway("skirt", 3), Blink("eyes"))
        .Briskly();

    /// <summary>
    /// Used twice a cycle, about half of it apart: 0.1 s and 0.35 s of 0.5 s when walking, 0.05 s
    /// and 0.21 s of 0.33 s when galloping.
    /// </summary>
    private static Cue Footfall(float seconds) => At<AirshipJellyLevelJelly>(seconds, jelly => jelly.SfxWalk());
}
