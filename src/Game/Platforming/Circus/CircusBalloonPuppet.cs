/*
 * Animates the balloons in two sets of colours, from floating through swelling to the burst. The
 * trigger Death does not burst a balloon at once: it first leads to a swelling of 0.3, and only
 * the end of that enters Burst. There the level's Burst method and the sound start together at 0,
 * and the object goes when the clip ends.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Patched once already, and holding their breath. They swell before they go, so that one can step aside.</summary>
internal static class CircusBalloonPuppet
{
    /// <summary>
    /// These must stay above Script, because static fields are set in the order they are written
    /// and Script uses both.
    /// </summary>
    private static readonly Gesture Boy = Pose(Swap("skin", "blue"), Swap("cheeks", "blue-cheeks")),
        Girl = Pose(Swap("skin", "gold"), Swap("cheeks", "gold-cheeks"));

    /// <summary>
    /// PinkIdle shares the girl's colours and her way to the burst.
    /// </summary>
    public static readonly AnimatorScript Script = new("Balloon", "Death")
    {
        { "BoyIdle", Floating(Boy), On("Death", "BoyDeath") },
        { "GirlIdle", Floating(Girl), On("Death", "GirlDeath") },
        { "PinkIdle", Floating(Girl), On("Death", "GirlDeath") },
        { "BoyDeath", Swelling(Boy), On("end", "Burst") },
        { "GirlDeath", Swelling(Girl), On("end", "Burst") },
        {
            "Burst",
            Once(0.25, Hide("balloon"), Show("burst"), Drift("burst", 0, 0, 0.5), During(0.1, 0.25, Vanish("burst"))).Briskly(),
            At<CircusPlatformingLevelBalloon>(0, static balloon => balloon.Burst()),
            SoundAt(0, "circus_balloon_death"),
            GoneAtEnd()
        },
    };

    private static Clip Floating(Gesture who) =>
        Loop(1.4, who, Sway("body", 6), Breathe("body", 0.04, 2), Breathe("cheeks", 0.08, 2), Turn("string", 16), Sway("string tag", 14),
            Blink("eyes"));

    /// <summary>
    /// Takes the same colours as the floating clip, or the skin would change at the moment of the
    /// hit. The full swell is reached at 0.28, just before the end.
    /// </summary>
    private static Clip Swelling(Gesture who) =>
        Once(0.3, who, Swap("eyes", "wide"), Swap("mouth", "tight"), Pose(0.28, Scale("body", 1.3, 1.2), Scale("cheeks", 1.3)),
            Shiver("body", 3)).Briskly();
}
