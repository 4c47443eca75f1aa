/*
 * Holds the animation table for the trampoline: named states, each with a clip, its sounds and the
 * edges that leave it. The bool Sleep leads from Idle through Doze into the Sleep loop and, once
 * it is false, through Wake back to Idle. The trigger Bounce cuts in from any state and ends in
 * Idle, which dozes off again if Sleep still holds.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A tambourine on four feet, eager as a puppy and as quickly asleep.</summary>
internal static class CircusTrampolinePuppet
{
    private const string Feet = "foot-1 foot-2 foot-3 foot-4", Jingles = "jingle-1 jingle-2 jingle-3";

    /// <summary>
    /// Must stand above Script: static fields initialise in textual order, and the table reads this
    /// pose while it is built.
    /// </summary>
    private static readonly Gesture Lying = Pose(Move("hoop", 0, -12), Swap("eyes", "blink"), Swap("mouth", "tight"));

    public static readonly AnimatorScript Script = new("Trampoline", "Bounce", bools: "Sleep")
    {
        {
            "Idle",
            Loop(0.4, Step(Feet, 14, 6), Bob("hoop", 3, 2), Sway(Jingles, 14, 2), Sway("ribbons", 18), Blink("eyes")),
            On("Sleep", "Doze")
        },
        { "Doze", Once(0.6, WindUp(0.3, Stretch("hoop", 0.15), Swap("mouth", "yell")), Settle(0.6, Lying)), Yawn, On("end", "Sleep") },
        { "Sleep", Loop(1.8, Lying, Show("snore"), Breathe("hoop", 0.06), Drift("snore", -8, 20, 0.2)), On("!Sleep", "Wake") },
        {
            "Wake",
            Once(0.35, Cut(0, Lying), Lunge(0.15, Move("hoop", 0, 16), Swap("eyes", "wide")), Settle(0.35)),
            SoundAt(0, "circus_trampoline_sleep_outro"),
            On("end", "Idle")
        },
        {
            "Bounce",
            Once(0.45,
                Cut(0, Squash("hoop", 0.35), Swap("eyes", "blink")),
                Lunge(0.13, Stretch("hoop", 0.25), Scale("skin", 1, 2.2), Move("skin", 0, 8), Swap("eyes", "wide"), Swap("mouth", "yell")),
                Settle(0.45),
                Shiver(Jingles, 3)),
            SoundAt(0, "circus_trampoline_bounce"),
            On("end", "Idle")
        },
        { "any", On("Bounce", "Bounce") },
    };

    /// <summary>
    /// A property is worked out when read, so unlike a field it can stand below the table that uses
    /// it.
    /// </summary>
    private static Cue Yawn => SoundAt(0, "circus_trampoline_sleep_intro");
}
