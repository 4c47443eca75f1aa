/*
 * Animates the crab's walk and turnabout around one flag, goingLeft. Run picks the first walk from
 * it, and each walk then loops without a rule to leave it, so Turn has to be played from outside.
 * Turn ends in Turn_Left or Turn_Right, which run on into the matching walk.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A steamer trunk that has been everywhere, and looks only where it is going.</summary>
internal static class HarbourCrabPuppet
{
    private const string Feet = "foot-left-0 foot-right-1 foot-left-2 foot-right-0 foot-left-1 foot-right-2";

    /// <summary>
    /// The flag holds the old heading while Turn plays, which is why goingLeft leads to Turn_Right.
    /// </summary>
    public static readonly AnimatorScript Script = new("Crab", bools: "goingLeft")
    {
        { "Run", On("goingLeft", "Left"), On("!goingLeft", "Right") },
        { "Left", Tramp(-1, "left") },
        { "Right", Tramp(1, "right") },
        {
            "Turn",
            Once(0.25,
                Swap("eyes", "wide"), Swap("mouth", "shout"), Land("face", 0.25), Turn("jaw-left", 22), Turn("jaw-right", -22),
                Shiver("claw-left claw-right", 3)),
            On("end, goingLeft", "Turn_Right"), On("end", "Turn_Left")
        },
        { "Turn_Left", Once(0.25, Settle(0.25, Facing(-1, "left"))), On("end", "Left") },
        { "Turn_Right", Once(0.25, Settle(0.25, Facing(1, "right"))), On("end", "Right") },
    };

    private static Gesture Facing(int way, string side) => Pose(Swap("eyes", side), Move("face", 14 * way));

    private static Clip Tramp(int way, string side) => Loop(0.6,
        Facing(way, side), Step(Feet, 40 * way, 16), Bob("face", 3, times: 2), Sway("claw-left claw-right", 4),
        Sway("jaw-" + side, 12, times: 2), Blink("eyes"));
}
