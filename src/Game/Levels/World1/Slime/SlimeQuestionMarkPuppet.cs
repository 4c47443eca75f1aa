/*
 * Animates a question mark from the IsOn flag: it pops in, then bobs and sways until the flag
 * drops or the OnDeath trigger hides it.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

internal static class SlimeQuestionMarkPuppet
{
    public static readonly AnimatorScript Script = new("Question mark", "OnDeath", bools: "IsOn Parry", ints: "Variant MaxVariants")
    {
        { "Off", Loop(1, Hide("all")), On("IsOn", "Appear") },
        { "Appear", Once(0.2, Pop("all")), On("end", "On") },
        { "On", Loop(0.9, Bob("all", 8), Sway("hook", 12), Spin("dot", 0.2)), On("!IsOn", "Off") },
        { "any", On("OnDeath", "Off") },
    };
}
