/*
 * Draws the mosquito hovering, struggling and dying. Hover and Struggle each watch the Struggling
 * flag for the value that ends them, so setting the flag is enough to change the picture. No
 * transition leads to Death or out of it: it has to be played by name, and it loops.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A bradawl with a spirit level for a belly. Whatever he goes through, his tray stays true.</summary>
internal static class TreeMosquitoPuppet
{
    public static readonly AnimatorScript Script = new("Mosquito", bools: "Struggling")
    {
        {
            "Hover",
            Loop(1, Sway("wing far-wing", 18, 6), Sway("belly", 6), Sway("leg-1 leg-2", 9), Sway("head", 3), Blink("eyes")).Briskly(),
            On("Struggling", "Struggle")
        },
        {
            "Struggle",
            Loop(0.35,
                Pose(Swap("eyes", "strain"), Show("sweat"), Turn("nose", 24), Turn("belly", -24), Move("body", 0, 6)),
                Sway("wing far-wing", 30, 3), Sway("leg-1 leg-2", 38), Shiver("head belly", 2), Drift("sweat", -10, 8)).Briskly(),
            On("!Struggling", "Hover")
        },
        {
            "Death",
            Loop(0.6,
                Pose(Swap("eyes", "out"), Hide("tray"), Turn("nose", 50), Turn("wing far-wing", -50)),
                Spin("all"), Sway("leg-1 leg-2", 30, 2))
        },
    };
}
