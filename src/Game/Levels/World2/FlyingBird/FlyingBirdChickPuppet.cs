/*
 * Describes the chick's animation as a table of states, each with a timed clip, its sounds and the
 * events that lead on. Hatch, Turn and Shoot play once and go to Idle at their end, and Idle
 * leaves for Shoot when that trigger is set. Death loops and names no way out. The shot itself is
 * fired from the Shoot clip, so the timing of the attack lives here.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the chick acts. The bow of its string is all the wings it has.</summary>
internal static class FlyingBirdChickPuppet
{
    /// <summary>
    /// In Shoot, 0.68 stands twice: as the moment of the forward lunge and as the moment
    /// ShootProjectile is called. Move both together, or the shot parts from the gesture.
    /// </summary>
    public static readonly AnimatorScript Script = new("Chick", "Shoot")
    {
        {
            "Hatch",
            Once(0.9,
                Cut(0, Move("head", 0, -50), Scale("head", 0.3)),
                Hold(0.4),
                Lunge(0.55, Swap("eyes", "wide"), Move("head", 0, 18), Turn("jaw", 25)),
                Settle(0.9),
                Pop("chick", 0.6), Whirr(5)),
            SoundAt(0.45f, "level_flyingbird_small_bird_hatch"), On("end", "Idle")
        },
        {
            "Idle",
            Loop(2, Swing("head", 3, 2), Bob("chick", 20), Move("chick", 0, -10), Sway("label legs", 12, 3), Blink("eyes"), Whirr(8)),
            On("Shoot", "Shoot")
        },
        {
            "Turn",
            Once(0.35, Cut(0, Scale("chick", -0.7, 1)), Lunge(0.2, Swap("eyes", "wide"), Turn("label", 50)), Settle(0.35), Whirr(2)),
            On("end", "Idle")
        },
        {
            "Shoot",
            Once(1,
                Lunge(0.15, Show("tube")),
                WindUp(0.6, Show("tube cheek"), Swap("eyes", "blink"), Move("head", 14), Turn("chick", -10), Scale("cheek", 1.4)),
                Lunge(0.68, Show("tube"), Swap("eyes", "wide"), Move("head", -12)),
                Settle(1),
                Whirr(4)),
            SoundAt(0, "level_flyingbird_small_bird_shoot"), At<FlyingBirdLevelSmallBird>(0.68f, chick => chick.ShootProjectile()),
            On("end", "Idle")
        },
        {
            "Death",
            Loop(0.4,
                Swap("eyes", "crying"), Turn("jaw", 34), Turn("head", -16), Show("tears"), Breathe("tears", 0.2, times: 2),
                Sway("chick", 7), Sway("legs label", 26, times: 2), Whirr(1))
        },
    };

    /// <summary>
    /// The count is per clip, so the speed depends on the clip's length: 8 in Idle's 2 seconds is 4
    /// a second, 2 in Turn's 0.35 nearly 6.
    /// </summary>
    private static Act Whirr(int times) => Sway("bow far-bow", 26, times);
}
