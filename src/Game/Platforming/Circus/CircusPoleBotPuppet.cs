/*
 * Lays out the animation states of a pole bot. Its Falling flag leads from Idle to Fall, clearing
 * it leads on to Land, and Land goes back to Idle when it ends. The Dead trigger cuts in from any
 * state, and Dead itself names no way out.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A roll of tickets that shakes its fist at whoever has not paid.</summary>
internal static class CircusPoleBotPuppet
{
    /// <summary>
    /// Idle, Fall, Land and Dead each swap in the given paper, so a roll keeps its look throughout.
    /// </summary>
    public static AnimatorScript Script(string paper) => new("Pole bot", "Dead", bools: "Falling")
    {
        {
            "Idle",
            Loop(1.1, Swap("paper", paper), Sway("roll", 3), Sway("fist", 26, 3), Sway("tail stub", 14), Blink("eyes")),
            At<CircusPlatformingLevelPoleBot>(0.5f, static bot => bot.PoleBotIdleSFX()),
            On("Falling", "Fall")
        },
        {
            "Fall",
            Once(0.4, Swap("paper", paper), Swap("eyes", "wide"), Swap("mouth", "yell"), Pose(0.3, Turn("tail", 60), Turn("fist", -50))),
            SoundAt(0.2f, "circus_pole_guy_falling"),
            On("!Falling", "Land")
        },
        { "Land", Once(0.3, Swap("paper", paper), Land("roll"), Swap("eyes", "blink"), Swap("mouth", "tight")), On("end", "Idle") },
        { "Dead", Loop(0.25, Swap("paper", paper), Swap("eyes", "out"), Swap("mouth", "yell"), Sway("tail stub", 35)) },
        { "any", On("Dead", "Dead") },
    };
}
