/*
 * Four layers run side by side: a steady breath, the button hand, the stick hand, and the main one
 * for face and body. RetroArcadeBigPlayer sets the triggers and numbers and asks the main layer
 * whether the hands may play.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The paper hero behind a desk, one hand on the stick and one over the buttons. Tolvar's is Brimble's in a mirror.</summary>
internal static class RetroArcadeBigPlayerPuppet
{
    /// <summary>
    /// The raised arms of both the hit and the victory. It must stay above Script, which reads it
    /// as it is built.
    /// </summary>
    private static readonly Gesture Aloft = Pose(Reach("hand-back", -112, 150), Reach("hand-front", 138, 146));

    /// <summary>
    /// Layers are looked up by number elsewhere, so their order matters. So does that of the
    /// stick's transitions: Brimble pushing right fits both "Forth" and the last, "Back", and must
    /// meet "Forth" first. Leaving "Dead" clears Hit and Victory, so that neither plays late on a
    /// revived hero.
    /// </summary>
    public static readonly AnimatorScript Script = new("At the machine", "A B C Hit Victory", "IsBrimble Dead", "MoveX", layer: "Boil")
    {
        { "Boil", Loop(1.4, Breathe("body", 0.025), Sway("cap-tip", 7), Sway("ear", 5)) },
        new AnimatorLayer("Buttons")
        {
            { "Idle", Loop(0.7, Reach("hand-front", 76, 88), Sway("hand-front", 8)) },
            { "A", Press("a", 26), SoundAt(0, "level_button_a"), On("end", "Idle") },
            { "B", Press("b", 60), SoundAt(0, "level_button_b"), On("end", "Idle") },
            { "C", Press("c", 94), SoundAt(0, "level_button_c"), On("end", "Idle") },
            { "any", On("A", "A"), On("B", "B"), On("C", "C") },
        },
        new AnimatorLayer("Stick")
        {
            {
                "Idle", Push(0),
                On("IsBrimble, MoveX > 0", "Forth"), On("!IsBrimble, MoveX < 0", "Forth"), On("MoveX != 0", "Back")
            },
            { "Forth", Push(1), On("IsBrimble, MoveX <= 0", "Idle"), On("!IsBrimble, MoveX >= 0", "Idle") },
            { "Back", Push(-1), On("IsBrimble, MoveX >= 0", "Idle"), On("!IsBrimble, MoveX <= 0", "Idle") },
        },
        new AnimatorLayer("Main")
        {
            {
                "Idle", Loop(1.6, Blink("eyes"), Look("face", 6, 4), Sway("head", 2)),
                On("Dead", "Dead"), On("Hit", "Hit"), On("Victory", "Victory")
            },
            {
                "Hit", Once(0.6, Face("wide", "shout"), Aloft, Move("cap", -4, 12), Recoil("body", -14, 12), Shiver("head", 4)),
                On("Dead", "Dead"), On("end", "Idle")
            },
            {
                "Victory", Once(0.9, Face("happy", "grin"), Aloft, Bob("body", 18, times: 2), Bob("cap", 8, times: 2)),
                On("Dead", "Dead"), On("Hit", "Hit"), On("end", "Idle")
            },
            {
                "Dead", Loop(2, Face("sad", "frown"), Turn("body", -9), Move("head", 4, -14), Sway("cap", 3), Reach("hand-front", 98, 62)),
                On("!Dead", "Idle", clears: "Hit Victory")
            },
        },
    };

    /// <summary>
    /// The hand goes to x, the button sinks by 7 and its spark shows. The drawing needs a part of
    /// each name, such as "button-a" and "spark-a".
    /// </summary>
    private static Clip Press(string button, double x) =>
        Once(0.14, Reach("hand-front", x, 68), Move($"button-{button}", 0, -7), Show($"spark-{button}"));

    /// <summary>
    /// Takes 1, 0 or -1. The hand follows the knob: at rest it is at (-86, 98), pushed forth at
    /// (-65, 94) and back at (-107, 94), lower by 4 either way because the stick leans.
    /// </summary>
    private static Clip Push(int way) =>
        Loop(1, Turn("stick", -24 * way), Reach("hand-back", -86 + 21 * way, 98 - 4 * Math.Abs(way)), Turn("hand-back", 40));
}
