/*
 * Drives the flamer's drawing through a one-way chain: a smoking cinder loops until OnFlame fires,
 * the flame then springs up once, and the burning loop follows. At 0.6 of the 0.9 that the
 * springing up takes, the script calls PlayFace on the flamer. The face runs in a second layer
 * beside this chain.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Three tongues of torn tissue, and a grin. Out, it is a cinder that smokes.</summary>
internal static class MountainFlamerPuppet
{
    private static readonly Act Flicker = Sway("outer middle core", 9, times: 2);

    /// <summary>
    /// No transition here joins Off and Flame_Face, so the face changes when code plays a state by
    /// name.
    /// </summary>
    public static readonly AnimatorScript Script = new("Flamer", "OnFlame")
    {
        {
            "Flame_Appear_Loop",
            Loop(0.8, Hide("flame"), Show("cinder"), Sway("smoke", 14), Bob("cinder", 5)),
            On("OnFlame", "Flame_Appear")
        },
        {
            "Flame_Appear",
            Once(0.9,
                Cut(0, Scale("flame", 0.15), Show("cinder")), WindUp(0.55, Scale("flame", 0.55, 0.4), Show("cinder")),
                Lunge(0.72, Scale("flame", 1.1, 1.3)), Settle(0.9), Flicker),
            At<MountainPlatformingLevelFlamer>(0.6f, static flamer => flamer.PlayFace()),
            On("end", "Flame")
        },
        { "Flame", Loop(0.5, Flicker, Breathe("flame", 0.07, times: 2), Bob("sparks", 12)) },
        new AnimatorLayer("Face")
        {
            { "Off", Loop(1, Hide("face")) },
            { "Flame_Face", Loop(1.2, Sway("face", 7), Blink("eyes")) },
        },
    };
}
