/*
 * Holds the lobber's animation table and times its shot. The trigger Shoot leads from Idle to a
 * clip that draws the head down, holds it and flings it up, and the clip's end leads back to Idle.
 * On the way a cue calls the enemy's Shoot, so the seed leaves by the animation's clock.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A drowsy poppy head, until it has to sneeze.</summary>
internal static class ForestLobberPuppet
{
    /// <summary>
    /// The shot at 0.58 comes just before the lunge ends at 0.6, after a hold that lasts until 0.5;
    /// move the cue if those times change.
    /// </summary>
    public static readonly AnimatorScript Script = new("Lobber", "Shoot")
    {
        {
            "Idle",
            Loop(2, Sway("head", 6), Breathe("head", 0.04), Sway("leaf-left leaf-right", 7), Bob("lid", 2), Blink("eyes")),
            On("Shoot", "Shoot")
        },
        {
            "Shoot",
            Once(1.1,
                WindUp(0.4,
                    Move("head", 0, -26), Squash("head", 0.3), Swap("eyes", "blink"), Swap("mouth", "full"),
                    Turn("leaf-left", -35), Turn("leaf-right", 35)),
                Hold(0.5),
                Lunge(0.6,
                    Move("head", 0, 12), Stretch("head", 0.22), Swap("eyes", "wide"), Swap("mouth", "open"),
                    Move("lid", 26, 12), Turn("lid", -65), Turn("leaf-left", 20), Turn("leaf-right", -20)),
                Settle(1.1),
                During(0.25, 0.5, Shiver("head", 3))),
            SoundAt(0, "level_forestlobber_shoot"),
            At<ForestPlatformingLevelLobber>(0.58f, static lobber => lobber.Shoot()),
            On("end", "Idle")
        },
    };
}
