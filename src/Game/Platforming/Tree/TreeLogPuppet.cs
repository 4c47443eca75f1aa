/*
 * Gives a log an idle loop and a spit. The OnShoot trigger leads from Idle to Shoot, and part-way
 * through that state the script calls the log's Shoot method, which makes the projectile. The
 * trigger is therefore just a request, and the timing of the shot is set here.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Firewood with a grudge. Those that are awake chew up a chip and spit it; the others snore.</summary>
internal static class TreeLogPuppet
{
    public static readonly AnimatorScript Script = new("Log", "OnShoot")
    {
        {
            "Idle",
            Loop(1.8,
                Sway("log", 1.5), Sway("twig", 9), Bob("nose", 2, 2), Breathe("snore", 0.25), Sway("knee-1 knee-2", 4), Blink("eyes")),
            On("OnShoot", "Shoot")
        },
        {
            "Shoot",
            Once(0.9,
                WindUp(0.3, Move("log", 12), Swap("mouth", "full"), Swap("eyes", "blink"), Turn("nose", -22), Turn("twig", 30)),
                Hold(0.45),
                Lunge(0.55, Move("log", -14), Swap("mouth", "open"), Swap("eyes", "wide"), Turn("twig", -30)),
                Settle(0.9),
                During(0.2, 0.45, Shiver("log", 2))),
            At<TreePlatformingLevelLog>(0.5f, static log => log.Shoot()),
            On("end", "Idle")
        },
    };
}
