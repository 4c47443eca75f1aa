/*
 * Animates the lobster's walk, attack and return. OnAttackStart takes Idle through Warning into a
 * loop that holds the threat until the Attack cue, and the attack then runs back to Idle by way of
 * Recover and Attack_Trans_Idle. OnEmerge is heard in any state, while Tuck and Beaten have no
 * rule leading to them and are entered by being played.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Red tags all down his back, and a pair of scissors on a string for each hand.</summary>
internal static class HarbourLobsterPuppet
{
    private const string Claws = "claw-front claw-back", Blades = "blade-front blade-back", Edges = "edge-front edge-back";

    /// <summary>
    /// Poised ends Warning, fills Warning_Loop and opens Attack, so the Attack cue may come at any
    /// moment of the wait without a visible jump.
    /// </summary>
    private static readonly Gesture
        Poised = Pose(
            Swap("eyes", "back"), Turn("body", -9), Turn("tail", 12), Open(26),
            Move("claw-front", 10, 130), Turn("claw-front", -105), Move("claw-back", 50, 90), Turn("claw-back", -125)),

        // Over his shoulder, at whoever thinks the gangway safe.
        Thrown = Pose(
            Swap("eyes", "back"), Swap("mouth", "roar"), Turn("body", -14), Turn("feelers", 14),
            Move("claw-front", 200, 200), Turn("claw-front", -165), Move("claw-back", 330, 160), Turn("claw-back", -175)),
        Curled = Pose(Turn("tail", -35), Turn("fan", -30), Move(Claws, 40), Turn("feelers", -20));

    /// <summary>
    /// Attack snips twice: the blades open to 30 by 0.2 and shut to -6 by 0.32, then open to 26 by
    /// 0.45 and shut again by 0.55.
    /// </summary>
    public static readonly AnimatorScript Script = new("Lobster", "OnAttackStart Attack OnEmerge")
    {
        {
            "Idle",
            Loop(0.5,
                Step("foot-0 foot-2 foot-1 foot-3", -26, 12), Bob("body", 5, times: 2), Sway("tail", 3), Sway("fan", 14),
                Sway("feelers", 6), Sway(Claws, 5), Open(6), Sway(Blades, 7, 2), Sway(Edges, -7, 2), Blink("eyes")),
            On("OnAttackStart", "Warning")
        },
        { "Warning", Once(0.3, WindUp(0.3, Poised)), SoundAt(0, "harbour_lobster_warning"), On("end", "Warning_Loop") },
        { "Warning_Loop", Loop(0.25, Poised, Shiver(Claws, 3), Sway(Blades, 10), Sway(Edges, -10)), On("Attack", "Attack") },
        {
            "Attack",
            Once(0.7,
                Cut(0, Poised), Lunge(0.2, Thrown, Open(30)), Lunge(0.32, Thrown, Open(-6)),
                Pose(0.45, Thrown, Open(26)), Lunge(0.55, Thrown, Open(-6)), Hold(0.7)).Briskly(),
            On("end", "Recover")
        },
        { "Recover", Once(0.25, Settle(0.25, Poised)), On("end", "Attack_Trans_Idle") },
        { "Attack_Trans_Idle", Once(0.2, Settle(0.2)), On("end", "Idle") },
        {
            "Emerge",
            Once(0.6, Cut(0, Curled, Swap("eyes", "blink")), Lunge(0.35, Swap("mouth", "roar"), Turn("body", -10), Open(28)), Settle(0.6)),
            On("end", "Idle")
        },
        { "Tuck", Once(0.3, Pose(0.3, Curled, Swap("eyes", "blink"))) },
        { "Beaten", Loop(0.5, Curled, Swap("eyes", "out"), Swap("mouth", "roar"), Open(30), Shiver("body", 4), Sway(Claws, 25)) },
        { "any", On("OnEmerge", "Emerge") },
    };

    /// <summary>
    /// Blades and edges turn by opposite angles, so Open(26) gives 26 and -26.
    /// </summary>
    private static Gesture Open(double degrees) => Pose(Turn(Blades, degrees), Turn(Edges, -degrees));
}
