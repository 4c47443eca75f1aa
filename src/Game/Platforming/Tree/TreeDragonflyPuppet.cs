/*
 * Animates the dragonfly through idling, warning, attack and death. Warning_Start runs into
 * Warning, which loops until Continue; Attack_Start runs into Attack, which loops until a second
 * Continue leads back to Idle. Nothing here enters Warning_Start, Spit or Death, so these are
 * played by name.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>He turned himself on a lathe: eyes of end grain, two shavings for feelers, and the gouge still in his hand.</summary>
internal static class TreeDragonflyPuppet
{
    /// <summary>
    /// Several parts in one string are moved by a single gesture.
    /// </summary>
    private const string Wings = "wing-1 wing-2 wing-3 wing-4", Tail = "tail-1 tail-2 tail-3";

    /// <summary>
    /// Reached at 0.45 in Warning_Start and held through Warning, so the two join. Like the poses
    /// below, it must be filled before Script.
    /// </summary>
    private static readonly Gesture Puffed = Pose(
        Swap("mouth", "full"), Swap("eyes", "glare"), Turn("head", -10), Scale("thorax", 1.12), Turn(Tail, 16),
        Turn("curl-left", -32), Turn("curl-right", 32), Turn("arm", -70));

    /// <summary>
    /// Attack_Start and Spit both end in this pose and Attack holds it, so he can spit again and
    /// again without a jerk.
    /// </summary>
    private static readonly Gesture Aiming = Pose(Swap("mouth", "full"), Swap("eyes", "glare"), Turn("arm", -35), Turn(Tail, 6));

    private static readonly Gesture Beaten = Pose(
        Swap("eyes", "out"), Swap("mouth", "open"), Turn("curl-left", 55), Turn("curl-right", -55), Turn("finial", -28),
        Turn("wing-1 wing-2", 28), Turn("wing-3 wing-4", -40), Turn(Tail, -14));

    /// <summary>
    /// Spit returns to Attack and not to Idle, so the number of shots is free and Continue alone
    /// ends the attack. Death has no way out.
    /// </summary>
    public static readonly AnimatorScript Script = new("Dragonfly", "Continue")
    {
        {
            "Idle",
            Loop(1.5,
                Sway(Wings, 9, 8), Sway(Tail, 6), Sway("head", 3), Sway("curl-left curl-right", 7, 2), Sway("arm legs", 8),
                Blink("eyes")).Briskly()
        },
        {
            "Warning_Start",
            Once(0.5, WindUp(0.15, Swap("mouth", "open"), Turn("head", 8)), Lunge(0.45, Puffed), Sway(Wings, 12, 3)),
            SoundAt(0, "level_platform_dragonfly_attack_warning"),
            On("end", "Warning")
        },
        { "Warning", Loop(0.25, Puffed, Shiver("head", 3), Sway(Wings, 14, 2)).Briskly(), On("Continue", "Attack_Start") },
        {
            "Attack_Start",
            Once(0.25, Pose(0.25, Aiming), Sway(Wings, 12, 2)),
            SoundAt(0, "level_platform_dragonfly_attack_start"),
            On("end", "Attack")
        },
        { "Attack", Loop(0.5, Aiming, Breathe("mouth", 0.08, 2), Sway(Wings, 12, 3)).Briskly(), On("Continue", "Attack_To_Idle") },
        {
            "Spit",
            Once(0.35,
                Cut(0, Swap("mouth", "open"), Swap("eyes", "blink"), Turn("head", 10), Turn("curl-left", -50), Turn("curl-right", 50),
                    Move("finial", 4, 16), Turn(Tail, -10)),
                Hold(0.15), Pose(0.35, Aiming), Recoil("body", 18), Sway(Wings, 12, 2)).Briskly(),
            SoundAt(0, "level_platform_dragonfly_spit"),
            On("end", "Attack")
        },
        { "Attack_To_Idle", Once(0.4, Pose(0.15, Swap("eyes", "blink")), Settle(0.4), Sway(Wings, 9, 2)), On("end", "Idle") },
        { "Death", Loop(0.5, Beaten, Dizzy("head", 6, 1), Shiver("body", 4), Sway("arm legs", 30, 2)) },
    };
}
