/*
 * Scripts the looks of the lamp, its lenses and the moths as named states with timed poses, sounds
 * and transitions. The lamp's light plays Warning, Shine and Dim by name, while Intro and Dim lead
 * back to Idle by themselves. The lenses follow a trigger and a flag set by their laser group, and
 * the moth has a single endless state.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A card table's lamp of tissue paper under a shade of playing cards, and moths folded from the same pack.</summary>
internal static class VizePalaceLightPuppets
{
    /// <summary>
    /// Two part names in one string, so that one call moves both hands.
    /// </summary>
    private const string Hands = "hand-left hand-right";

    private static readonly Gesture Hooded = Pose(
        Face("cross", "tight"), Move("shade", 0, -12), Move("hand-left", 40, -22), Move("chain", 0, -8));

    /// <summary>
    /// Shared by the end of the intro and by Shine, so the lamp shows its attack pose before the
    /// first attack.
    /// </summary>
    private static readonly Gesture Beaming = Pose(
        Face("wide", "shout"), Move("shade", 0, 16), Move("hand-left", -40, 50), Move("hand-right", 40, 50),
        Turn("hand-left", 150), Turn("hand-right", -150));

    /// <summary>
    /// Shine starts the looping ray sound and Dim stops it, so the two belong together. The Warning
    /// clip lasts 1.7 seconds, as long as the warning on Normal; change both together.
    /// </summary>
    public static readonly AnimatorScript Lamp = new("Lamp", "OnDeath")
    {
        {
            // Dozes under its shade, until it notices company
            "Intro",
            Once(2.6, Cut(0, Face("blink", "smile"), Move("shade", 0, -26)), Hold(1.4), Lunge(1.6, Beaming), Hold(2.1), Settle(2.6)),
            SoundAt(1.4f, "vize_palace_light_intro"), On("end", "Idle")
        },
        {
            "Idle",
            Loop(3,
                Sway("body", 3), Sway("shade chain", 6, late: 0.15), Sway(Hands, 14, times: 3), Blink("eyes"),
                Pose(0.4, Look("face", -9)), Hold(1.2), Pose(1.6, Look("face", 9)), Hold(2.6), Settle(3))
        },
        {
            // Reaches for its own pull chain
            "Warning", Once(1.7, WindUp(0.5, Hooded), Hold(1.7), During(0.5, 1.7, Shiver("body", 2.5))),
            SoundAt(0, "vize_palace_light_warning")
        },
        {
            "Shine", Loop(0.33, Beaming, Breathe("globe", 0.03), Bob("shade", 5), Sway("chain", 18)),
            LoopAt(0, "vize_palace_light_rays_loop")
        },
        {
            "Dim", Once(0.6, Lunge(0.15, Face("blink", "wail"), Move("shade", 0, -8)), Settle(0.6)),
            StopLoopAt(0, "vize_palace_light_rays_loop"), SoundAt(0, "vize_palace_light_off"), On("end", "Idle")
        },
        {
            "Death",
            Loop(1.2,
                Face("beaten", "wail"), Squash("globe", 0.15), Turn("shade", 24), Move(Hands, 0, -16),
                Sway("body", 12), Dizzy("face", 3))
        },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Off has no way straight to On: the trigger must come first, then the flag. Warning leaves
    /// only when the flag is set, so a ring put out early has to be sent to Off by name.
    /// </summary>
    public static readonly AnimatorScript Lenses = new("Lenses", "Warning", bools: "On")
    {
        { "Off", Loop(1), On("Warning", "Warning") },
        { "Warning", Loop(0.25, Show("warning"), Breathe("lens", 0.12)), On("On", "On") },
        { "On", Loop(1 / 6.0, Show("ray"), Cut(0), Cut(1 / 12.0, Scale("ray", 1.02, 1.15))).Briskly(), On("!On", "Off") },
    };

    public static readonly AnimatorScript Moth = new("Moth")
    {
        { "Flutter", Loop(0.33, Pose(0.16, Scale("wing-left wing-right", 0.55, 1)), Pose(0.33), Bob("moth", 4)).Briskly() },
    };
}
