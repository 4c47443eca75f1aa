using static Game.Cues;
using static Game.ZozoPuppet;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What Zozo Dire does at the booth, besides what he does in the story.</summary>
internal static class VizeGateZozoPuppet
{
    private static readonly Gesture Bow = Pose(
        Turn("body", 32), Turn("head", 10), Eyes("happy"), Crown(20), Move("hand-front", 70, -10),
        Reach("hand-back", 150, 194), Turn("hand-back", -32), Turn("hem", 14));

    public static readonly AnimatorScript Script = new("Zozo", triggers: "Exit")
    {
        {
            // Taps his foot, and beckons
            "Idle",
            Loop(4,
            [
                .. Alive, Blink("eye-left"), Blink("eye-right"),
                During(0, 2, Sway("foot-front", 9, times: 4)),
                Hold(2), Pose(2.4, Point, Move("brow-left", 0, 9), Turn("head", 5)), Hold(3.5), Settle(4),
                During(2.4, 3.5, Sway("hand-front", 22, times: 3)),
            ])
        },
        { "Flatter", Flattering },
        { "Threaten", Threatening },
        {
            // A bow, a gape, and he folds as flat as a ticket and is drawn up into the flies.
            "Exit",
            Once(2.5,
                Pose(0.4, Bow), Hold(0.8),
                WindUp(1, Squash("all", 0.1), Eyes("cross")),
                Lunge(1.2, Swallow, Move("hand-front", -20, 70)), Hold(1.65), Cut(1.7, Eyes("cross")),
                Lunge(1.9, Scale("all", 0.06, 1.05)),
                WindUp(2.1, Scale("all", 0.08, 0.7)),
                Pose(2.5, Scale("all", 0.03, 1.2), Move("all", 0, 850)),
                During(1.2, 1.7, Shiver("head", 3))).Briskly(),
            SoundAt(1, "vizegate_zozodire_exit"),
            At<VizeGateLevelZozoDire>(2.15f, static host => host.SetDisappearBool()),
            On("end", "Gone")
        },
        { "Gone", Loop(1, Hide("all")) },
        { "any", On("Exit", "Exit") },
    };
}
