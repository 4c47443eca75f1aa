/*
 * Describes how the winners act, in one animator script that the hero puppets of the results scene
 * share. They loop in Watch until WinScreenGradeDisplay.Stamp sets Joy, and the "any" entries then
 * pick Relieved, Glad, Waving or Wild. Blinking has a layer of its own, so it does not break off
 * the act. At the end of each round the script calls EndCycle, which tells
 * WinScreenCharacterAnimation, and that counts the rounds and sends Blink back.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The heroes on their drum. They watch the sums, and "Joy" tells how good the grade is: 1, 2 or 3.</summary>
internal static class WinnerPuppet
{
    private const string Hands = "hand-back hand-front";

    /// <summary>
    /// pickedA matters only when Joy is 2, where it chooses between Glad and Waving. A looping act
    /// needs its AtEnd, or no blinks would be counted while it plays.
    /// </summary>
    public static readonly AnimatorScript Script = new("Winner", triggers: "Blink", ints: "Joy", bools: "pickedA")
    {
        {
            "Watch",
            Loop(0.8,
                Reach("hand-back", -78, 58), Reach("hand-front", 92, 92), Look("face", 4, 4), Turn("head", -3),
                Breathe("body", 0.035), Sway("cap-tip", 6, late: 0.2), Sway("ear", 5), Sway(Hands, 4)),
            AtEnd<Animator>(EndCycle)
        },
        {
            "Relieved",
            Loop(1.2,
                Reach("hand-back", -62, 158), Turn("hand-back", -20), Reach("hand-front", 96, 84),
                Turn("body", 5), Turn("head", 7), Swap("mouth", "grin"),
                Breathe("body", 0.05), Sway("head", 3), Sway("cap-tip", 5, late: 0.2), Bob("hand-back", 8, times: 4)),
            AtEnd<Animator>(EndCycle)
        },
        {
            "Glad",
            Loop(0.7,
                Swap("mouth", "grin"), Bob("all", 16, times: 2), Sway("body", 4), Sway("head", 5, late: 0.1),
                Sway(Hands, 14, times: 2), Bob(Hands, 10, times: 2), Sway("cap-tip", 12, times: 2)),
            AtEnd<Animator>(EndCycle)
        },
        {
            "Waving",
            Loop(0.7,
                Reach("hand-front", 118, 214), Swap("mouth", "shout"), Look("face", 0, 5), Turn("head", 6),
                Bob("all", 22), Sway("hand-front", 26, times: 2), Sway("body", 3), Sway("cap-tip", 12, times: 2)),
            AtEnd<Animator>(EndCycle)
        },
        {
            "Wild",
            Loop(0.5,
                Reach("hand-back", -112, 196), Reach("hand-front", 112, 178), Swap("mouth", "shout"), Swap("eyes", "happy"),
                Bob("all", 58), Stretch("body", 0.06), Move("foot-back", -4, 6), Move("foot-front", 4, 2),
                Sway(Hands, 24, times: 2), Sway("cap-tip", 20, times: 2)),
            AtEnd<Animator>(EndCycle)
        },
        { "any", On("Joy = 1", "Relieved"), On("Joy = 2, pickedA", "Glad"), On("Joy = 2, !pickedA", "Waving"), On("Joy = 3", "Wild") },
        new AnimatorLayer("Eyes")
        {
            { "Open", On("Blink", "Blink") },
            { "Blink", Once(0.12, Swap("eyes", "blink")), On("end", "Open") },
        },
    };

    /// <summary>
    /// Of two winners only one carries the component. For the other the null check makes this do
    /// nothing, so a round is not counted twice.
    /// </summary>
    private static void EndCycle(Animator hero) => hero.Get<WinScreenCharacterAnimation>()?.EndCycle();
}
