/*
 * Holds the grunt's animation table for walking, turning, floating and landing. It declares no
 * triggers, and no edge leads into Turn, Float or Land, so code has to play those by name. Turn
 * and Land go back to Run when their clips end, but Float loops until something else is played.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A pansy with the face that pansies have, and the walk of a sergeant.</summary>
internal static class ForestGruntPuppet
{
    /// <summary>
    /// Float loops on this pose and Land starts from it, so the touchdown begins with the parasol
    /// still in hand.
    /// </summary>
    private static readonly Gesture Hanging = Pose(Show("parasol"), Turn("arm-back", 62), Swap("mouth", "whistle"));

    public static readonly AnimatorScript Script = new("Grunt")
    {
        {
            "Run",
            Loop(0.45,
                Step("foot-front foot-back", -46, 18), Bob("body", 6, times: 2), Lean("body", 6), Sway("arm-front arm-back", 38),
                Sway("petals", 6, times: 2), Blink("eyes"))
        },
        {
            "Turn",
            Once(0.25, WindUp(0.1, Lean("body", -14), Swap("mouth", "shout"), Turn("arm-front", -50)), Pose(0.25, Scale("head", 0.45, 1))),
            On("end", "Run")
        },
        { "Float", Loop(1.3, Hanging, Sway("parasol", 5), Sway("body", 5), Step("foot-front foot-back", -16, 5, 2), Blink("eyes")) },
        {
            "Land",
            Once(0.55,
                Cut(0, Hanging, Squash("body", 0.3)),
                Lunge(0.3, Show("parasol"), Stretch("body", 0.1), Swap("mouth", "shout"), Turn("arm-front", -60)),
                Pose(0.55, Lean("body", 8), Swap("mouth", "shout")),
                Drift("parasol", 70, 170), Vanish("parasol")),
            SoundAt(0, "level_flowergrunt_land"),
            On("end", "Run")
        },
    };
}
