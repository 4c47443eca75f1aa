/*
 * Holds the mushroom's animation table, whose cues drive the enemy. One Shoot trigger runs the
 * whole round: Hidden to Emerge, where EmergeFromGround is called at the start, then Shoot, then
 * Hidden again, the last two steps by the ends of the clips. The spore leaves 0.44 into the second
 * clip, so about 0.74 after the round begins, as Emerge takes 0.3.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Cut through, as botanists like it. Shy under its cap, rude above it.</summary>
internal static class ForestMushroomPuppet
{
    /// <summary>
    /// The round closes on Ducked because Hidden loops on it and Emerge cuts to it, so the states
    /// join without a jump.
    /// </summary>
    private static readonly Gesture Ducked = Pose(Scale("stalk", 1.1, 0.5), Move("cap", 0, -40), Move("face", 0, -36), Hide("mouth")),
        Puffed = Pose(Swap("mouth", "full"), Swap("eyes", "blink"), Scale("stalk", 1.25, 1.05), Move("cap", 8, 12), Turn("cap", -12));

    public static readonly AnimatorScript Script = new("Mushroom", "Shoot")
    {
        { "Hidden", Loop(1.6, Ducked, Sway("cap", 3), Bob("cap", 3), Blink("eyes")), On("Shoot", "Emerge") },
        {
            "Emerge",
            Once(0.3, Cut(0, Ducked), Lunge(0.17, Stretch("all", 0.12), Move("cap", 0, 16)), Settle(0.3)),
            At<ForestPlatformingLevelMushroom>(0, static mushroom => mushroom.EmergeFromGround()),
            SoundAt(0, "level_mushroom_emerge"),
            On("end", "Shoot")
        },
        {
            "Shoot",
            Once(1,
                WindUp(0.25, Puffed, Lean("all", -10)),
                Hold(0.38),
                Lunge(0.46, Swap("mouth", "spit"), Lean("all", 12), Scale("stalk", 0.85, 1.05), Move("cap", 10, 20), Turn("cap", -22)),
                Settle(0.75),
                Pose(1, Ducked)),
            At<ForestPlatformingLevelMushroom>(0.44f, static mushroom => mushroom.Shoot()),
            SoundAt(0.44f, "level_mushroom_shoot"),
            On("end", "Hidden")
        },
    };
}
