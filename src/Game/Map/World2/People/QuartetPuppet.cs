/*
 * Holds the animator that all four singers share. The singers at home begin in Three, the bass is
 * put in Hidden and joins them by way of Show, and the flag "four" brings them all to Four, the
 * only resting state from which a song begins. MapNPCBarbershopSong drives the song by triggers,
 * and MapNPCLostBarbershop plays the bass's hiding, appearing and farewell.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Four song sheets in paper collars, with notes for eyes: glum as three, beaming as four.</summary>
internal static class QuartetPuppet
{
    /// <summary>
    /// Other classes wait for these states by name: found_cr plays Gone to its end, and sing_cr
    /// watches the last singer for Breath and then Chord before it gives the next cue.
    /// </summary>
    public const string Gone = "anim_map_barbershop_outtro_d";
    public const string Breath = "anim_map_barbershop_sing_hold", Chord = "anim_map_barbershop_sing_idle_boil";
    public const string Singing = "anim_map_barbershop_sing_main_loop";

    /// <summary>
    /// The resting pose of Three. Sigh and Show settle back into it, so that they end where Three
    /// goes on.
    /// </summary>
    private static readonly Gesture Glum = Pose(Swap("mouth", "glum"), Turn("head", 7), Move(PegPuppet.Hands, 0, -4));
    /// <summary>
    /// No height at all, so the sheet vanishes. Show begins with it and Gone ends with it, which
    /// lets both meet Hidden without a jump.
    /// </summary>
    private static readonly Gesture Ducked = Scale("body", 1.2, 0);
    private static readonly Gesture Inhale = Pose(Stretch("body", 0.12), Swap("eyes", "blink"), Move(PegPuppet.Hands, 0, 10));
    private static readonly Gesture OnHeart = Pose(Move("hand-left", 22, 12), Move("hand-right", 8, 34), Swap("eyes", "happy"));

    /// <summary>
    /// In the song only Inhale moves on by itself; Breath waits for "trans", Chord for "blink", and
    /// Singing goes on until "endsong". Each of the four can be cut short by "endsong", which leads
    /// through Bow back to Four. Entering Inhale clears those three triggers, since one left over
    /// from before would skip a step or end the song at its start. "blink" has a second use: in
    /// Three it sets off a sigh.
    /// </summary>
    public static readonly AnimatorScript Script = new("Singer", "blink sing trans endsong", "four")
    {
        {
            "Three", Loop(2.4, [Glum, .. PegPuppet.Alive]),
            At<MapNPCRandomTrigger>(2.3f, static timer => timer.Looped()), On("four", "Four"), On("blink", "Sigh")
        },
        {
            "Sigh", Once(1.6, Cut(0, Glum), Pose(0.6, Inhale), Pose(1.1, Glum, Squash("body", 0.12)), Settle(1.6, Glum)),
            On("four", "Four"), On("end", "Three")
        },
        { "Four", Loop(1.2, [Sway("body", 3), .. PegPuppet.Alive]), On("sing", "Inhale", clears: "blink trans endsong") },

        // The lost one
        { "Hidden", Loop(1, Ducked), On("four", "Four") },
        {
            "Show", Once(0.5, Cut(0, Ducked), Lunge(0.2, Stretch("body", 0.25), Swap("mouth", "oh")), Settle(0.5, Glum)),
            On("end", "Three")
        },
        {
            Gone,
            Once(1,
                WindUp(0.2, PegPuppet.Glad, Squash("body", 0.2)),
                Settle(0.55, PegPuppet.Glad, Move("body", 0, 40), Move(PegPuppet.Hands, 0, 36)),
                Lunge(0.85, Ducked),
                Hold(1)),
            On("end", "Hidden")
        },

        // The song
        { "Inhale", Once(0.5, WindUp(0.15, Squash("body", 0.1)), Settle(0.5, Inhale)), On("endsong", "Bow"), On("end", Breath) },
        { Breath, Loop(1, Inhale, Shiver("head", 0.6)), On("endsong", "Bow"), On("trans", Chord) },
        { Chord, Loop(1, OnHeart, Swap("mouth", "oh"), Shiver("head", 0.8)), On("endsong", "Bow"), On("blink", Singing) },
        {
            Singing,
            Loop(2.3,
                OnHeart, Swap("mouth", "oh"), Sway("body", 7), Breathe("head", 0.07, times: 4), Swing("hand-right", 7),
                During(0.25, 0.55, Swap("mouth", "wide")), During(0.85, 1.15, Swap("mouth", "wide")),
                During(1.45, 2.1, Swap("mouth", "wide"))),
            On("endsong", "Bow")
        },
        {
            "Bow",
            Once(1.2, Lunge(0.3, Squash("body", 0.2), Move("head", 0, -10), Swap("eyes", "happy")), Hold(0.8), Settle(1.2)),
            On("sing", "Inhale", clears: "blink trans endsong"), On("end", "Four")
        },
        PegPuppet.Speech(),
    };
}
