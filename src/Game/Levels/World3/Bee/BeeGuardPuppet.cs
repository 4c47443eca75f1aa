/*
 * Builds the doorman's animation states. Idle loops until the trigger OnAttack leads to Attack,
 * which calls the guard's own Attack on the way and then returns to Idle, as Turn does too. No
 * exit in this table leads into Turn or Leave, and Leave, a loop, has no exit of its own.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the doorman acts: he marches, though there is no floor.</summary>
internal static class BeeGuardPuppet
{
    /// <summary>
    /// In Attack the wind-up ends at 0.45 and the lunge at 0.62, and the cue calls the guard at
    /// that same 0.62. The pose for 0.8 no longer shows the parcel, so whoever retimes the lunge
    /// must move the cue with it.
    /// </summary>
    public static readonly AnimatorScript Script = new("Doorman", "OnAttack")
    {
        {
            "Idle",
            Loop(1,
                Bob("guard", 9, times: 2), Sway("wing", 16, times: 4), Step("foot far-foot", 16, 8, times: 2), Sway("far-hand cap", 6),
                Breathe("cheeks", 0.07, times: 2), Blink("eyes")),
            On("OnAttack", "Attack")
        },
        {
            "Turn",
            Once(0.4,
                WindUp(0.2, Turn("guard", -12), Move("far-hand", 24, 46), Swap("eyes", "blink")), Pose(0.4, Scale("guard", 0.15, 1.05)),
                Sway("wing", 16, times: 2)),
            On("end", "Idle")
        },
        {
            "Attack",
            Once(1.1,
                WindUp(0.45, Turn("guard", -14), Move("hand", 110, 10), Show("parcel"), Face("angry", "whistle"), Move("cap", 0, 12)),
                Lunge(0.62, Turn("guard", 12), Move("hand", -60, -60), Show("parcel"), Face("wide", "oh"), Turn("cap", -10)),
                Pose(0.8, Turn("guard", 8), Move("hand", -90, -10), Face("angry", "prim")),
                Settle(1.1),
                Sway("wing", 16, times: 4)),
            SoundAt(0.05f, "bee_guard_attack"), At<BeeLevelSecurityGuard>(0.62f, guard => guard.Attack()),
            On("end", "Idle")
        },
        {
            "Leave",
            Loop(0.5,
                Face("dizzy", "oh"), Turn("guard", 18), Turn("cap", -28), Move("cap", 14, 26), Move("hand far-hand", 0, 44),
                Scale("cheeks", 0.9, 1.5), Sway("wing", 24), Step("foot far-foot", 24, 12, times: 2), Dizzy("head", 5, times: 1))
        },
    };
}
