/*
 * Runs the magician's trick as a chain of states: Appear leads to Attack and Attack to Watch, each
 * when its clip ends, and Watch lasts until EndAttack brings on Vanish. Nothing in the script
 * leads out of Hidden, so Appear has to be started from the component. The clips call back twice,
 * for the shot and for the disappearance at the end.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The ball from the trick with the cups, who is only as much there as his poster is unrolled.</summary>
internal static class CircusMagicianPuppet
{
    /// <summary>
    /// Hidden, the start of Appear and the end of Vanish share this pose, so the poster doesn't
    /// jump between them.
    /// </summary>
    private static readonly Gesture RolledUp = Pose(Scale("poster", 0.9, 0.04), Move("wand", 40), Move("hand-back", -40)),
        Pointing = Pose(Move("wand", -12, -26), Turn("wand", 75), Move("hand-back", 6, 30), Turn("head", 8));

    /// <summary>
    /// The shot leaves at 0.54, just before the wand has finished its thrust at 0.56; the two times
    /// belong together.
    /// </summary>
    public static readonly AnimatorScript Script = new("Magician", "EndAttack")
    {
        { "Hidden", Loop(1, RolledUp) },
        {
            "Appear",
            Once(0.55, Cut(0, RolledUp), Hold(0.2), Lunge(0.38, Stretch("poster", 0.1)), Settle(0.55), During(0, 0.2, Pop("all"))),
            SoundAt(0, "circus_magician_appears"),
            On("end", "Attack")
        },
        {
            "Attack",
            Once(0.65,
                WindUp(0.35, Move("wand", 26, 70), Turn("wand", -40), Show("glint"), Move("hat", 0, 14), Swap("eyes", "wide")),
                Hold(0.46),
                Lunge(0.56, Pointing, Swap("mouth", "yell")),
                Spin("glint")),
            SoundAt(0, "circus_magician_attack_intro"),
            At<CircusPlatformingLevelMagician>(0.54f, static magician => magician.Attack()),
            On("end", "Watch")
        },
        { "Watch", Loop(1, Pointing, Dizzy("wand", 4), Sway("poster", 3), Sway("hat", 4), Blink("eyes")), On("EndAttack", "Vanish") },
        {
            "Vanish",
            Once(0.6,
                WindUp(0.25, Stretch("poster", 0.08), Move("hat", -16, 16), Turn("hat", 25), Swap("eyes", "blink")),
                Lunge(0.42, RolledUp),
                During(0.45, 0.6, Vanish("all"))),
            SoundAt(0, "circus_magician_attack_outro"),
            AtEnd<CircusPlatformingLevelMagician>(static magician => magician.Disappear())
        },
    };
}
