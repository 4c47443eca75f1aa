/*
 * Describes the clips of the crab and his gems and the conditions that lead from one to the next.
 * The crab's code starts Intro, Rise, Totter, Drop and Death by name, while the bubble trigger and
 * the end of a clip do the rest. His object really moves when he opens, so the open poses draw
 * parts of him back down by Lift. The claw runs on a second layer, timed by the crab's AimTime.
 * The gestures kept in static fields must stay above Script, because static fields are set in the
 * order in which they are written.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A round lantern with feelers, who squats on his own candle. His big claw acts by itself.</summary>
internal static class AirshipCrabPuppet
{
    /// <summary>How far his object leaps when he opens; feet and candle are drawn back down to the deck.</summary>
    public const float Lift = 120;

    // The foremost leg is drawn up with him, clear of the flame.
    private const string Feet = "foot-2 foot-3 foot-4", Knees = "knee-2 knee-3 knee-4";

    /// <summary>
    /// The base of the open poses. The object stands 120 higher, so the feet go down the full 120
    /// to stay on the deck and the knees only 60, which stretches the legs between body and deck.
    /// </summary>
    private static readonly Gesture Standing = Pose(Move(Feet, 0, -Lift), Move(Knees, 0, -Lift / 2), Show("candle"));

    private static readonly Gesture Dipping = Pose(Standing, Show("wand"), Move("hand", -30, -136));

    /// <summary>
    /// Drawn for a raised object as well: he can be hurt only while open, so his death begins from
    /// there.
    /// </summary>
    private static readonly Gesture Beaten = Pose(
        Move("body", 20, -Lift - 8), Scale("body", 1.04, 0.72), Move(Feet + " foot-1", 0, -Lift), Move(Knees + " knee-1", 0, -Lift - 20),
        Move("hand", -20, -Lift - 20), Move("claw", -10, -Lift - 125), Turn("stalks", 22), Turn("hat", -25), Face("dizzy", "gasp"));

    /// <summary>
    /// Rise and Drop start with a cut that cancels the leap of the object. In Rise everything is
    /// first drawn 120 lower, the knees by 60 from Standing and 60 more; in Drop the body, claw and
    /// hand are drawn 120 higher, while the feet are already on the deck. Rise clears OnBubble at
    /// its end, since the first bubble is blown as soon as he opens and its trigger would otherwise
    /// play Blow late. Totter has no way out of its own and lasts until the crab's code plays Drop.
    /// </summary>
    public static readonly AnimatorScript Script = new("Crab", "OnBubble")
    {
        { "Closed", Loop(1.6, [.. Alive, Face("smug", "smile"), Sway("claw hand", 5), Sway("claw-thumb", 7, times: 2)]) },
        {
            "Intro",
            Once(1.2,
                WindUp(0.25, Squash("body", 0.08), Face("blink", "pressed")),
                Lunge(0.45, Move("claw", 20, 130), Turn("claw", -60), Move("hat", 6, 22), Face("angry", "grin")),
                Hold(0.95),
                Settle(1.2),
                During(0.45, 0.95, Sway("claw-thumb hand-thumb", 20, times: 3), Shiver("feelers", 2))),
            SoundAt(0.3f, "airship_crab_ahoy"),
            On("end", "Closed")
        },
        {
            "Rise",
            Once(0.4,
                Cut(0, Standing, Move("body claw hand knee-1 foot-1", 0, -Lift), Move(Knees, 0, -Lift / 2),
                    Face("shocked", "gasp")),
                Lunge(0.17, Dipping, Move("hat", 8, 34), Face("shocked", "gasp")),
                Settle(0.4, Dipping, Face("shocked", "pressed"))),
            SoundAt(0, "airship_crab_open"),
            On("end", "Open", clears: "OnBubble")
        },
        { "Open", Loop(1, [.. Alive, Dipping, Face("angry", "pressed"), Sway("flame", 12, times: 3)]), On("OnBubble", "Blow") },
        {
            "Blow",
            Once(0.4,
                Lunge(0.1, Dipping, Move("hand", -16), Lean("body", 3), Face("blink", "gasp")),
                Settle(0.4, Dipping, Face("angry", "pressed"))),
            On("end", "Open")
        },
        {
            "Totter",
            Loop(0.3, Dipping, Face("angry", "grin"), Shiver("body", 4), Shiver(Knees, 5), Sway("flame", 25)),
            SoundAt(0, "airship_crab_totter")
        },
        {
            "Drop",
            Once(0.45,
                Cut(0, Move("body claw hand", 0, Lift), Face("angry", "grin")),
                Lunge(0.1, Scale("body", 1, 0.88), Move("hat", 0, 26), Face("blink", "grin")),
                Settle(0.45, Face("smug", "grin"))),
            SoundAt(0.05f, "airship_crab_close"), ShakeAt(0.1f, 6, 0.25f),
            On("end", "Closed")
        },
        {
            "Death",
            Once(0.7, Cut(0, Standing, Hide("flame"), Move("hat", 10, 50), Face("shocked", "gasp")), Hold(0.35), Lunge(0.55, Beaten)),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.3, Beaten, Sway("stalks", 9), Breathe("body", 0.03), Sway("claw-thumb", 12)) },
        Claw(),
    };

    /// <summary>
    /// Flying is checked before Restless, and Fly heeds only Flying, so a gem in the air cannot
    /// start to rattle. A gem that comes home goes through Rest first.
    /// </summary>
    public static readonly AnimatorScript Gem = new("Gem", bools: "Flying Restless")
    {
        { "Rest", Loop(1.5, Sway("gem", 5)), On("Flying", "Fly"), On("Restless", "Rattle") },
        { "Rattle", Loop(0.17, Sway("gem", 22), Shiver("gem", 3)).Briskly(), On("Flying", "Fly"), On("!Restless", "Rest") },
        { "Fly", Loop(0.9, Swap("gem", "pink"), Spin("gem")).Briskly(), On("!Flying", "Rest") },
    };

    private static Act[] Alive => [Breathe("body", 0.015), Blink("eyes"), Sway("stalks", 4), Bob("feelers", 3, times: 2)];

    /// <summary>It goes to the height of the shot, pinches, and snaps open.</summary>
    private static AnimatorLayer Claw()
    {
        // The clip starts AimTime before the barnacle appears, so the snap from 0.54 s to 0.64 s
        // and its sound fall on the shot.
        const float Shot = AirshipCrabLevelCrab.AimTime;
        var layer = new AnimatorLayer("Claw") { { "Rest", Loop(1) } };
        for (var i = 0; i < 4; i++)
        {
            // Gives -130, -40, 50 and 140 for the four shots, the same steps of 90 as between the
            // barnacles.
            var up = 90 * i - 130;
            // At 1.1 s the clip is just shorter than the 1.2 s between shots, so the claw is back
            // at rest before the next flick.
            layer.Add($"Flick_{i}",
                Once(1.1,
                    Pose(0.25, Move("claw", -10, up), Turn("claw-thumb", 25)),
                    WindUp(Shot - 0.06, Move("claw", 16, up), Scale("claw", 0.9, 1.12), Turn("claw-thumb", -10)),
                    Lunge(Shot + 0.04, Move("claw", -14, up), Turn("claw-thumb", 48)),
                    Hold(0.85),
                    Settle(1.1)),
                SoundAt(0.15f, "airship_crab_aim"), SoundAt(Shot, "airship_crab_flick"),
                On("end", "Rest"));
        }
        return layer;
    }
}
