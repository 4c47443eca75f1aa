/*
 * Describes the satyr's movements in three states: he holds a looping leap until Continue, bows
 * once in Intro_Continue, and goes into Run when that ends. satyr_land_cr sets Continue on landing
 * and waits for the end of Intro_Continue, so these names must match there.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Half chamois, half mountain guide, and never further than a skip from a song.</summary>
internal static class MountainSatyrPuppet
{
    private static readonly Gesture Yodel = Pose(Swap("mouth", "yodel"), Swap("eyes", "blink"), Turn("head", -16)),
        Tucked = Pose(Move("foot-front", -14, 20), Move("foot-back", 16, 16), Move("hand-front", -14, 10), Move("hand-back", 16, 40));

    /// <summary>
    /// Leap loops because the time in the air is not fixed here; Run has no way out of its own.
    /// </summary>
    public static readonly AnimatorScript Script = new("Satyr", "Continue")
    {
        {
            "Leap",
            Loop(0.4, Yodel, Tucked, Stretch("body", 0.08), Sway("bobble", 14), Sway("beard", 10)),
            On("Continue", "Intro_Continue")
        },
        {
            "Intro_Continue",
            Once(0.5,
                Cut(0, Move("body", 0, -16), Squash("body", 0.25), Swap("eyes", "blink"), Move("hat", 0, 14)),
                Lunge(0.22, Turn("body", 24), Move("hat", -26, 14), Turn("hat", 40), Move("hand-back", 14, 26)),
                Settle(0.5)),
            On("end", "Run")
        },
        {
            "Run",
            Loop(0.45,
                Step("foot-front foot-back", -48, 22), Bob("body", 11, times: 2), Turn("body", 7), Swing("hand-front hand-back", -18),
                Sway("bobble", 12, times: 2), Sway("beard", 12, times: 2), Sway("head", 5), Blink("eyes"))
        },
    };
}
