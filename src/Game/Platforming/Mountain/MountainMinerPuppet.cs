/*
 * Holds two animator scripts, one for the miner and one for his rope. The miner hangs in Float
 * until Continue, and on the ground goes from Idle through Shoot to Wait, with an empty hand until
 * Catch brings him back to Idle. Cues in Turn and Shoot call back into the miner, so these timings
 * are also game timings. A second layer tilts his head by the value of Look.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A marmot in section, with a folded map for a cap. He thinks that everybody is after his seam.</summary>
internal static class MountainMinerPuppet
{
    /// <summary>
    /// Thrown hides the pick, and Shoot and Wait both hold that gesture, so the pick stays out of
    /// his hand until a state without it, such as Catch, is played.
    /// </summary>
    private static readonly Gesture OnTheRope = Pose(Move("hand-back", -34, 112), Move("foot-front foot-back", -8, 6)),
        Drawn = Pose(Lean("body", -16), Move("hand-front", 84, 84), Turn("hand-front", -85), Swap("mouth", "shout")),
        Thrown = Pose(Lean("body", 10), Move("hand-front", -8, 42), Hide("pick"));

    private static readonly Act Flag = Sway("flag", 12, times: 3);

    /// <summary>
    /// Land, Turn and Catch have no transition leading in, and Jump_Start and Wait have none
    /// leading out, so code must play the next state by name there. The pickaxe is released at
    /// 0.56, inside the lunge from 0.52 to 0.62 that ends with the pick hidden; move these
    /// together. The head passes through the middle: when Look goes from 1 to -1, "up" first
    /// returns to "straight", which then leads to "down".
    /// </summary>
    public static readonly AnimatorScript Script = new("Miner", "Continue Shoot", ints: "Look")
    {
        { "Float", Loop(0.9, OnTheRope, Sway("body", 4), Step("foot-front foot-back", -14, 6), Flag), On("Continue", "Jump_Start") },
        { "Jump_Start", Once(0.2, Cut(0, OnTheRope), Lunge(0.2, Stretch("body", 0.15), Move("cap", 0, 14), Swap("mouth", "shout"))) },
        { "Land", Once(0.12, Squash("body", 0.3), Swap("eyes", "blink"), Move("cap", 0, -8)), On("end", "Jump_End") },
        { "Jump_End", Once(0.2, Land("body", 0.2)), On("end", "Idle") },
        { "Idle", Loop(1.1, Breathe("body", 0.04), Sway("hand-front", 9), Sway("tail", 12), Flag, Blink("eyes")), On("Shoot", "Shoot") },
        {
            "Turn",
            Once(0.25,
                Cut(0, Move("all", -MountainPlatformingLevelMiner.TurningHop)),
                Pose(0.12, Move("all", -20, 22), Scale("body", 0.7, 1.05)), Pose(0.25)),
            At<MountainPlatformingLevelMiner>(0, static miner => miner.Offset()),
            On("end", "Idle")
        },
        {
            "Shoot",
            Once(0.7, WindUp(0.35, Drawn), Hold(0.52), Lunge(0.62, Thrown, Swap("mouth", "shout")), Settle(0.7, Thrown)),
            SoundAt(0, "castle_miner_throw"),
            At<MountainPlatformingLevelMiner>(0.56f, static miner => miner.ShootPickaxe()),
            On("end", "Wait")
        },
        { "Wait", Loop(0.5, Thrown, Bob("hand-front", 6), Sway("tail", 16), Flag) },
        {
            "Catch",
            Once(0.3, Cut(0, Lean("body", -12), Move("hand-front", 14, 46), Swap("eyes", "blink")), Settle(0.3)),
            SoundAt(0, "castle_miner_catch_pick"),
            On("end", "Idle")
        },
        new AnimatorLayer("Head")
        {
            { "straight", On("Look = 1", "up"), On("Look = -1", "down") },
            { "up", Loop(1, Turn("head", -18)), On("Look != 1", "straight") },
            { "down", Loop(1, Turn("head", 14)), On("Look != -1", "straight") },
        },
    };

    /// <summary>
    /// Pull works from Taut and from Slack, so the rope need not have been jumped from first.
    /// Pulled has no way out.
    /// </summary>
    public static readonly AnimatorScript Rope = new("Rope", "Jump Pull")
    {
        { "Taut", Loop(0.9, Sway("end", 8)), On("Jump", "Slack"), On("Pull", "Pulled") },
        { "Slack", Loop(0.4, Sway("end", 40), Bob("all", 10)), On("Pull", "Pulled") },
        { "Pulled", Loop(0.3, Sway("end", 22)) },
    };
}
