/*
 * Describes how the props move, as scripts of named states: a state loops or plays once, and On
 * gives the condition under which it passes to another. Sky and Bell have one state each; Pan and
 * Rock change with the bools and triggers that the balance and the rock set; in Car, Start and
 * Arrive lead on by themselves when they end.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What moves on the pass without having a face.</summary>
internal static class MountainPropsPuppet
{
    private const string Grit = "grit-left grit-right";

    private static readonly Gesture Shut = Turn("boom-left", -88), Open = Turn("boom-right", -88);

    public static readonly AnimatorScript Sky = new("Sky") { { "Day", Loop(14, Sway("needle", 14, times: 3), Sway("rose", 4)) } };

    public static readonly AnimatorScript Bell = new("Bell") { { "Swing", Loop(1.4, Sway("bell", 10), Sway("clapper", 20, late: 0.2)) } };

    /// <summary>
    /// Waiting, Ride and There have no way out of their own, so Start and Arrive must be played
    /// from elsewhere.
    /// </summary>
    public static readonly AnimatorScript Car = new("Car")
    {
        { "Waiting", Loop(2, Sway("lamp", 5)) },
        { "Start", Once(0.9, Lunge(0.25, Shut), Hold(0.9), Sway("lamp", 20, times: 2)), On("end", "Ride") },
        { "Ride", Loop(1, Shut, Spin("wheel-1 wheel-2"), Sway("lamp", 12)).Briskly() },
        { "Arrive", Once(0.6, Cut(0, Shut), Lunge(0.35, Shut, Open), Hold(0.6), Sway("lamp", 24)), On("end", "There") },
        { "There", Loop(2, Shut, Open, Sway("lamp", 5)) },
    };

    /// <summary>
    /// Down and Up lead only to Scale_Idle, so a pan that changes direction passes through it.
    /// </summary>
    public static readonly AnimatorScript Pan = new("Pan", bools: "goingDown goingUp")
    {
        { "Scale_Idle", Loop(2.4, Sway("weight", 6)), On("goingDown", "Down"), On("goingUp", "Up") },
        { "Down", Loop(0.5, Sway("weight", 16), Shiver("chains", 0.8)), On("!goingDown", "Scale_Idle") },
        { "Up", Loop(0.7, Sway("weight", 24), Sway("dish", 1.5)), On("!goingUp", "Scale_Idle") },
    };

    /// <summary>
    /// getBig alone also holds when PickedA is set, so the pair stands first. The grit keeps one
    /// pace in both: 2.4 / 6 and 2 / 5 are 0.4.
    /// </summary>
    public static readonly AnimatorScript Rock = new("Rock", "OnDeath getBig", bools: "Parry PickedA", ints: "Variant MaxVariants")
    {
        { "Far", Loop(0.6, Scale("rock", 0.4), Hide(Grit), Spin("rock")), On("getBig, PickedA", "A"), On("getBig", "B") },
        { "A", Loop(2.4, Spin("rock"), Bob(Grit, 12, times: 6)) },
        { "B", Loop(2, Swap("rock", "slab"), Spin("rock", -1), Bob(Grit, 12, times: 5)) },
    };
}
