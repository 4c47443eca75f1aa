/*
 * Animates the dragon in two states: it flies in a loop until Shoot is set, breathes once and
 * flies on. Cues call back into the dragon to wake its tail and to release the shot, so the timing
 * of the attack lies here.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What the map says there be here. It is a road map, and nobody has ever folded it right again.</summary>
internal static class MountainDragonPuppet
{
    /// <summary>
    /// The shot leaves at 0.62, while the jaw is still opening towards 0.66. The tail's layer has
    /// no exits, so it stays still until code changes its state.
    /// </summary>
    public static readonly AnimatorScript Script = new("Dragon", "Shoot")
    {
        {
            "Fly",
            Loop(0.5, Sway("wing-front wing-back", 30), Bob("body", 8), Sway("head", 4), Blink("eyes")),
            At<MountainPlatformingLevelDragon>(0, static dragon => dragon.ActivateTail()),
            On("Shoot", "Shoot")
        },
        {
            "Shoot",
            Once(1,
                WindUp(0.4, Move("head", 24, 14), Turn("head", -28), Scale("belly", 1.25), Swap("eyes", "wide"), Show("glow")),
                Hold(0.55),
                Lunge(0.66, Move("head", -10, -10), Turn("head", 10), Turn("jaw", 36), Swap("eyes", "blink")),
                Settle(1),
                Sway("wing-front wing-back", 30, times: 3)),
            SoundAt(0, "castle_dragon_breath"),
            At<MountainPlatformingLevelDragon>(0.62f, static dragon => dragon.Shoot()),
            On("end", "Fly")
        },
        new AnimatorLayer("Tail") { { "Still", Loop(1) }, { "Tail", Loop(0.5, Sway("tail tip", 12)) } },
    };
}
