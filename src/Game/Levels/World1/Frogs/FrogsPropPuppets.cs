/*
 * Holds the animation scripts for the fight's shots, trays and scenery, which FrogsScene pairs
 * with their pictures. Many are a single loop that needs no code to drive it; Firefly and
 * MarshLight change state on triggers, and Tray moves on by itself once it has popped out. Buzz
 * and Burn build the loops that several states share.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The small parts of the frogs' fight.</summary>
internal static class FrogsPropPuppets
{
    public static readonly AnimatorScript Flame = Shots.Flight("Match flame", Loop(0.25, Breathe("tail", 0.08), Sway("tail", 5)));

    public static readonly AnimatorScript Lantern = Shots.Flight("Lantern", Loop(0.5, Spin("all")));

    /// <summary>
    /// The height shrinks to 0.55 halfway and is back at 0.33 seconds, which reads as a coin
    /// turning over.
    /// </summary>
    public static readonly AnimatorScript Penny = Shots.Flight("Penny", Loop(0.33, Pose(0.16, Scale("all", 1, 0.55)), Pose(0.33)));

    /// <summary>
    /// OnDeath clears the three movement triggers, so one set just before cannot pull the firefly
    /// out of Death. The end of that clip calls OnDieAnimationComplete, so it must be allowed to
    /// finish.
    /// </summary>
    public static readonly AnimatorScript Firefly =
        new("Firefly", "OnIdle OnMoveDown OnMoveForward OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Idle", Buzz(Bob("all", 6), Breathe("glow", 0.1)) },
        { "Forward", Buzz(Scale("all", 1.15, 0.9), Scale("glow", 1.25)) },
        { "Down", Buzz(Turn("all", 28), Scale("glow", 1.25)) },
        {
            "Death",
            Once(0.3, Hide("glow"), Spin("all"), Vanish("all"), Drift("wings", 10, 50)),
            AtEnd<AbstractProjectile>(static firefly => firefly.OnDieAnimationComplete())
        },
        {
            "any",
            On("OnDeath", "Death", clears: "OnIdle OnMoveDown OnMoveForward"),
            On("OnIdle", "Idle"), On("OnMoveDown", "Down"), On("OnMoveForward", "Forward")
        },
    };

    public static readonly AnimatorScript Tray = new("Tray")
    {
        { "Out", Once(0.15, Pop("all", 1)), On("end", "Slide") },
        { "Slide", Loop(0.25, Swing("matches", 2)) },
    };

    public static readonly AnimatorScript Spinning = new("Spinning") { { "Spin", Loop(0.6, Spin("all")) } };

    public static readonly AnimatorScript PinkFlame = new("Pink flame") { { "Burn", Burn("tall") } };

    /// <summary>
    /// From Small, the rule that also asks for Down stands before plain Big, which would match as
    /// well; Down therefore has to be set before Big is triggered. Neither big state leads anywhere
    /// else.
    /// </summary>
    public static readonly AnimatorScript MarshLight = new("Marsh light", "Small Big", bools: "Down")
    {
        { "Out", Loop(1, Hide("flame")), On("Small", "Small") },
        { "Small", Burn("small"), On("Big, Down", "Big_Down"), On("Big", "Flare") },
        { "Flare", Once(0.15, Swap("flame", "tall"), Pop("flame", 1)), On("end", "Big") },
        { "Big", Burn("tall") },
        { "Big_Down", Burn("broad") },
    };

    public static readonly AnimatorScript Waiter = new("Waiter")
    {
        { "Wade", Loop(1, Bob("body", 5, times: 2), Sway("leg far-leg", 20), Sway("neck", 4, times: 2), Sway("tray", 3)) },
    };

    public static readonly AnimatorScript Hanging = new("Hanging") { { "Sway", Loop(3, Sway("all", 5)) } };

    public static readonly AnimatorScript Garland = new("Garland")
    {
        { "Breeze", Loop(4, Sway(Several("lamp", 8), 5)) },
    };

    public static readonly AnimatorScript Rushes = new("Rushes")
    {
        { "Breeze", Loop(6, Sway("left right", 1.2), Swing("ripples glints", 9)) },
    };

    /// <summary>
    /// Two wing beats in 0.33 seconds, about six a second, with whatever the state adds.
    /// </summary>
    private static Clip Buzz(params Act[] acts) => Loop(0.33, [Sway("wings", 28, times: 2), .. acts]);

    private static Clip Burn(string size) => Loop(0.33, Swap("flame", size), Breathe("flame", 0.04, times: 2), Sway("flame", 1.5));
}
