/*
 * Describes two sets of movements as data: one for a ghoul and one for the bolt of current. Game
 * code drives both through triggers, one flag and states played by name, while "end" transitions
 * carry the short states onward by themselves. The ghoul's script reports back once, when his
 * death has played out.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How a twin acts, in three drawings: his body, his neck and his head. He cranks up the current himself.</summary>
internal static class TrainGhoulPuppet
{
    /// <summary>
    /// Held in Init and cut to at second 0 of Intro, so the ghoul unfolds from just the shape he
    /// was waiting in.
    /// </summary>
    private static readonly Gesture Folded = Pose(Scale("body", 1, 0.1), Move("head", 0, -190), Scale("head", 0.3), Hide("bellows"));

    /// <summary>
    /// An attack needs three signals: OnAttack starts the charge, a first Continue moves it to
    /// Attack_Loop, and a second to Attack_End, which returns to Idle unaided. Nothing here leads
    /// to Intro, Struck or Die, so those must be played by name. DeathAnimComplete comes at the end
    /// of Die.
    /// </summary>
    public static readonly AnimatorScript Script = new("Ghoul", "OnAttack Continue")
    {
        { "Init", Loop(1, Folded) },
        {
            "Intro",
            Once(1.3,
                Cut(0, Folded), Lunge(0.25, Move("head", 0, 30), Scale("bellows", 1.3, 1), Face("shocked", "open")),
                Pose(0.55, Move("head", 0, -26), Scale("bellows", 0.8, 1), Face("blink", "grin")),
                Pose(0.85, Move("hat", 0, 34), Turn("hat", -20), Turn("head", -10), Face("sly", "open")), Settle(1.3)),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.2, Bob("head", 12), Sway("head", 5), Sway("ear", 8, times: 2), Blink("eyes"), Breathe("body"),
                Bob("tapper", 12, times: 6)),
            On("OnAttack", "Attack_Charge")
        },
        {
            "Attack_Charge",
            Loop(0.25,
                Face("strain", "puffed"), Show("glow sparks"), Move("head", -14, -22), Turn("head", 10), Shiver("head", 4), Spin("crank"),
                Sway("sparks", 25), Breathe("glow", 0.15), Scale("bellows", 0.85, 1.15)).Briskly(),
            On("Continue", "Attack_Loop")
        },
        {
            "Attack_Loop",
            Loop(0.33, Face("shocked", "open"), Show("glow"), Shiver("head", 2), Spin("crank"), Sway("ear hat", 7), Breathe("glow", 0.1)),
            On("Continue", "Attack_End")
        },
        { "Attack_End", Once(0.4, Face("blink", "grin"), Land("head", 0.2)), On("end", "Idle") },
        { "Struck", Loop(0.17, Face("shocked", "open"), Stretch("head", 0.12), Move("hat", 0, 24), Shiver("head", 5)) },
        {
            "Die",
            Once(1.5,
                Face("beaten", "open"), Lunge(0.15, Move("hat", 0, 50), Stretch("head", 0.15)),
                Pose(0.9, Move("hat", -30, 90), Turn("hat", 70), Turn("head", -30), Scale("bellows", 1, 0.5)),
                Pose(1.5, Scale("body", 1, 0.02), Scale("head", 0.02), Turn("head", -170), Scale("bellows", 1, 0.01)), Shiver("head", 4)),
            ShakeAt(0, 8, 0.4f), AtEnd<TrainLevelTwinGhoul>(static ghoul => ghoul.DeathAnimComplete())
        },
    };

    /// <summary>
    /// The bolt itself goes Init, Start, Loop, End and back to Init, waiting in Loop until OnEnd.
    /// Its three drawings change at 0, 0.08 and 0.16 of a 0.25 loop. Sparks follow the isFX flag
    /// and dust its own pair of triggers, each on a separate layer, so either must be switched off
    /// separately from the bolt.
    /// </summary>
    public static readonly AnimatorScript Bolt = new("Bolt", "OnStart OnEnd OnDustStart OnDustEnd", bools: "isFX")
    {
        { "Init", Loop(1, Hide("bolt")), On("OnStart", "Start") },
        { "Start", Once(0.3, Cut(0, Scale("bolt", 0.5, 0.1)), Pose(0.3)).Briskly(), On("end", "Loop") },
        {
            "Loop",
            Loop(0.25, Cut(0, Swap("bolt", "bolt-1")), Cut(0.08, Swap("bolt", "bolt-2")), Cut(0.16, Swap("bolt", "bolt-3"))).Briskly(),
            On("OnEnd", "End")
        },
        { "End", Once(0.15, Pose(0.15, Scale("bolt", 0.3, 0.05))).Briskly(), On("end", "Init") },
        new AnimatorLayer("Sparks")
        {
            { "Init", On("isFX", "Sparks") },
            { "Sparks", Loop(0.3, Show("spark1 spark2"), Drift("spark1 spark2", 0, -130)).Briskly(), On("!isFX", "Init") },
        },
        new AnimatorLayer("Dust")
        {
            { "Init", On("OnDustStart", "Dust") },
            { "Dust", Loop(0.17, Show("dust"), Breathe("dust", 0.25)).Briskly(), On("OnDustEnd", "Init") },
        },
    };
}
