/*
 * Drives the pretzel's movement from her animation: Hop calls Jump at take-off and Land at its
 * end, Land sets the Salt trigger, and Salt leads back to Hop until a jump finds no post.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>She crouches, does the splits in the air, and loses a little salt at every landing.</summary>
internal static class CircusPretzelPuppet
{
    /// <summary>
    /// 0.35 + 0.85 = 1.2, so the clip ends just as the tween does. The middle poses have fixed
    /// times, the last at 0.8, and Landing must stay above that to keep them in order.
    /// </summary>
    private const float TakeOff = 0.35f, Landing = TakeOff + CircusPlatformingLevelPretzel.HopSeconds;

    public static readonly AnimatorScript Script = new("Pretzel", "Salt")
    {
        {
            "Hop",
            Once(Landing,
                WindUp(0.28, Squash("knot", 0.35), Move("head", 0, -14), Swap("eyes", "blink"), Swap("mouth", "tight")),
                Lunge(0.42, Stretch("knot", 0.2), Turn("foot-left", 55), Turn("foot-right", -55), Swap("mouth", "yell")),
                Pose(0.8, Turn("knot", 14), Turn("foot-left", -35), Turn("foot-right", 35), Turn("flag", -30)),
                Pose(Landing, Stretch("knot", 0.12), Turn("flag", 30), Swap("eyes", "wide"))),
            At<CircusPlatformingLevelPretzel>(TakeOff, static pretzel => pretzel.Jump()),
            AtEnd<CircusPlatformingLevelPretzel>(static pretzel => pretzel.Land()),
            On("Salt", "Salt")
        },
        { "Salt", Once(0.35, Land("knot"), Show("salt"), Drift("salt", 0, 14, 0.5), Sway("head flag", 10)), On("end", "Hop") },
    };
}
