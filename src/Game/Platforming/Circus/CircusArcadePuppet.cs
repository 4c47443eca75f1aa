/*
 * Describes how the shooting booth moves, as states with clips, sounds and calls into
 * CircusPlatformingLevelArcade. While IsAttacking is set, Idle leads to Attack, which returns to
 * Idle when its clip ends. No exit here leads into Death or out of it.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Targets for eyes, tin ducks for teeth, and a blunderbuss through the roof.</summary>
internal static class CircusArcadePuppet
{
    /// <summary>
    /// Shoot is called at 0.42, after the wind-up that ends at 0.32 and just before the lunge is
    /// complete at 0.45. Whoever retimes the clip has to move the call with it, or shot and recoil
    /// drift apart.
    /// </summary>
    public static readonly AnimatorScript Script = new("Arcade", bools: "IsAttacking")
    {
        { "Idle", Loop(1.2, Breathe("booth", 0.02), Swing("ducks", 8), Sway("gun awning", 2), Blink("eyes")), On("IsAttacking", "Attack") },
        {
            "Attack",
            Once(0.85,
                WindUp(0.32, Squash("booth", 0.14), Squash("gun", 0.45), Move("awning", 0, -12), Swap("eyes", "blink")),
                Lunge(0.45, Stretch("booth", 0.1), Stretch("gun", 0.25), Move("jaw", 0, -6), Move("ducks", 0, 10), Swap("eyes", "wide")),
                Hold(0.6),
                Settle(0.85)),
            SoundAt(0, "circus_arcade_attack"),
            At<CircusPlatformingLevelArcade>(0.42f, static booth => booth.Shoot()),
            On("end", "Idle")
        },
        {
            "Death",
            Once(0.7,
                Swap("eyes", "out"),
                Cut(0, Stretch("booth", 0.12)),
                Lunge(0.5,
                    Scale("booth", 1.08, 0.62), Lean("booth", -12), Turn("awning", 14), Turn("gun", -70), Turn("jaw", -8), Hide("ducks")))
        },
    };
}
