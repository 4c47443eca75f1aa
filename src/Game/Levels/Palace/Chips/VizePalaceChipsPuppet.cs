/*
 * Describes the acting of the boss and of his crown as two state scripts. The boss goes from Intro
 * to Idle, then round through Spread_Open, Spread and Spread_Close for as long as
 * VizePalaceChipsLevelChips switches IsSpread on and off; OnDeath leads out of any state to the
 * end. The clips also call back into that class, so their times and its delays depend on each
 * other.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the schoolboy acts, and the seven winks of his collection. Where each of them floats is the fight's business.</summary>
internal static class VizePalaceChipsPuppet
{
    /// <summary>
    /// The count must match Winks in VizePalaceChipsScene, which cuts the same drawing into wink-1
    /// to wink-7.
    /// </summary>
    private static readonly string Winks = Several("wink", 7), Peeps = Several("peep", 7);

    private static readonly Gesture Doffed = Pose(Move("crown", -50, 34), Turn("crown", 30), Move("hand-front", 16, 66));

    /// <summary>
    /// Spread_Open ends in this pose and Spread loops on it, so the change between them doesn't
    /// show.
    /// </summary>
    private static readonly Gesture Conducting = Pose(
        Face("angry", "grin"), Swap(Peeps, "angry"), Move("hand-front", -6, 34), Move("hand-back", 10, 80), Turn("hand-back", 110),
        Move("crown", 10, 2), Turn("crown", -14));

    /// <summary>
    /// Shared by the last two states, so that the crown stays off his head once the separate
    /// falling one has appeared.
    /// </summary>
    private static readonly Gesture Dethroned = Pose(
        Face("dizzy", "wobbly"), Hide("crown"), Move("hand-front", -10, -66), Turn("hand-front", 70));

    /// <summary>
    /// State names are a contract: the fight waits for Spread_Open and Spread_Close by name.
    /// FlipSprite is called at 0.85, just when the body is squeezed to 0.3 of its width, which
    /// hides the turn. Death loops until the falling head lands and sends Continue, so its length
    /// depends on the height of the fall.
    /// </summary>
    public static readonly AnimatorScript Script = new("Schoolboy", "OnDeath Continue", bools: "IsSpread")
    {
        {
            "Intro",
            Once(2.4,
                Cut(0, Face("blink", "smirk"), Swap(Peeps, "blink")),
                Hold(0.6),
                WindUp(0.85, Squash("body", 0.15), Face("shut", "puffed"), Swap(Peeps, "blink")),
                Lunge(1.05, Move("body", 0, 50), Face("wide", "oh")),
                Pose(1.4, Doffed, Turn("head", 8), Face("wink", "grin")),
                Hold(2),
                Settle(2.4),
                During(0.9, 1.5, Sway(Winks, 7, 2))),
            SoundAt(0.85f, "chips_intro"), SoundAt(1.3f, "vox_intro"), On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.4, Sway(Winks, 2.5), Sway("head", 4), Bob("body hand-front", 7, 2), Sway("scarf crown", 4, 2),
                Blink("eyes", "wink"), Blink(Peeps)),
            On("IsSpread", "Spread_Open")
        },
        {
            "Spread_Open",
            Once(1.2,
                Lunge(0.2, Stretch("body", 0.15), Face("wide", "oh"), Move("crown", 0, 20), Move("hand-front hand-back", 0, -30)),
                Pose(0.7, Conducting),
                During(0.6, 1.2, Shiver(Winks, 2))),
            SoundAt(0, "chips_expand"), SoundAt(0, "vox_idle"), On("end", "Spread")
        },
        {
            "Spread",
            Loop(0.7, Conducting, Breathe(Winks, 0.04, 2), Bob("hand-front hand-back", 18, 2), Sway("scarf", 10, 2)),
            LoopAt(0, "chips_spin_loop"), On("!IsSpread", "Spread_Close")
        },
        {
            "Spread_Close",
            Once(1.3,
                WindUp(0.4, Stretch("body", 0.12), Face("wide", "puffed"), Move("hand-front hand-back", 0, 50)),
                Lunge(0.65, Squash("body", 0.2), Face("shut", "puffed"), Swap(Peeps, "blink"), Move("crown", 0, 40)),
                Pose(0.85, Scale("body", 0.3, 1.1), Face("blink", "smirk")),
                Settle(1.3, Face("wink", "grin"))),
            StopLoopAt(0, "chips_spin_loop"), SoundAt(0.4f, "chips_retract"), SoundAt(0.4f, "vox_idle"), SoundAt(0.85f, "chips_bounce"),
            At<VizePalaceChipsLevelChips>(0.85f, static boy => boy.FlipSprite()), On("end", "Idle")
        },
        {
            "Death",
            Loop(0.4, Face("wide", "oh"), Move("crown", 0, 36), Move("hand-front hand-back", 0, 60), Sway("body", 8), Spin(Winks)),
            LoopAt(0, "chips_death"), SoundAt(0, "vox_die"), On("Continue", "Death_Land")
        },
        {
            "Death_Land", Once(0.4, Dethroned, Land("body")),
            SoundAt(0, "chips_bounce"), At<VizePalaceChipsLevelChips>(0, static boy => boy.SpawnHat()), On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.2, Dethroned, Sway("head", 12), Dizzy("face", 3)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// SpawnHat sends Death_Start and the end of the hat's fall sends Continue. Down has no way
    /// out, so the crown stays where it landed.
    /// </summary>
    public static readonly AnimatorScript Hat = new("Crown", "Death_Start Continue")
    {
        { "Off", Loop(1, Hide("fallen")), On("Death_Start", "Fall") },
        { "Fall", Loop(1.2, Sway("fallen", 25)), On("Continue", "Down") },
        { "Down", Once(0.4, Land("fallen")) },
    };
}
