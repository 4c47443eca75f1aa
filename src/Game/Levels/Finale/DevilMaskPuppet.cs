/*
 * Scripts the mask's acting as a table of states, each with a clip, cues timed within it and the
 * conditions that lead on. Cues do more than play sounds: they call the head to spawn its bombs
 * and spirals, so moving one changes the fight. The main states carry the mood, while the Wear
 * layer shows the cracks and the Gaze layer moves the pupils beside them. The gestures above the
 * table are poses that several states share, so that one state can begin where the last one ended.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Head = Game.DevilLevelGiantHead;

namespace Game;

/// <summary>How the mask acts. It hangs on two ropes, and is made of two halves that only its nose and its grin hold together.</summary>
internal static class DevilMaskPuppet
{
    private const string Eyes = "eye-left eye-right", Pupils = "pupil-left pupil-right", Brows = "brow-left brow-right";

    /// <summary>
    /// Used by both Idle and Glower, so the mask keeps hanging the same way when its mood changes.
    /// Static fields are set in the order they are written, so this and the gestures below must
    /// stay above Script, which reads them.
    /// </summary>
    private static readonly Act[] Hanging =
        [Sway("mask", 1.2), Bob("mask", 8, times: 2), Sway("nose", 2, late: 0.2), Sway("ear-left ear-right", 3, times: 2)];

    private static readonly Gesture Shut = Pose(Swap(Eyes, "blink"), Move(Brows, 0, -10));
    private static readonly Gesture Roar = Pose(
        Swap(Eyes, "wide"), Swap("mouth", "roar"), Swap("nose", "out"), Move(Brows, 0, 22), Move("chin", 0, -22));

    /// <summary>
    /// Trans_A settles into this pose and Glower loops in it, so the change of state shows no jump.
    /// </summary>
    private static readonly Gesture Scowl = Pose(Swap(Eyes, "cross"), Swap("mouth", "grit"), Knit(8));
    /// <summary>
    /// Trans_B lunges into this and holds it, and Cry then loops from it. Ears and horns turn by
    /// opposite angles so that both sides droop alike.
    /// </summary>
    private static readonly Gesture Grief = Pose(
        Swap(Eyes, "sad"), Swap("mouth", "wail"), Swap("nose", "limp"), Knit(-30), Move(Brows, 0, 12),
        Turn("ear-left", 24), Turn("ear-right", -24), Turn("horn-left", 14), Turn("horn-right", -14));

    private static readonly Gesture Stunned = Pose(Swap(Eyes, "dizzy"), Swap("mouth", "wail"), Swap("nose", "limp"), Knit(-20));

    /// <summary>
    /// After the name come the triggers, bools and ints; conditions must spell them the same way.
    /// Order matters where two conditions can hold at once: Idle tests OnBomb with BombLeft before
    /// OnBomb alone, which would otherwise take both sides. Under "any", death comes before Trans_B
    /// and Trans_B before Trans_A, and each clears the lesser triggers, so that a phase change
    /// still waiting can't pull the mask out of Dead. No condition leads to Intro, so code has to
    /// start it by name. Wear has no way back from Cracked to Whole.
    /// </summary>
    public static readonly AnimatorScript Script = new("Mask", "OnBomb OnSpiral OnTransA OnTransB OnDead", "BombLeft IsWhincing", "Gaze")
    {
        { "Asleep", Loop(3, Shut, Breathe("mask", 0.01)) },
        {
            "Intro",
            Once(1.5, WindUp(0.25, Shut, Scale("mask", 0.95)), Lunge(0.4, Roar, Scale("mask", 1.08)), Hold(1.1), Settle(1.5),
                During(0.4, 1.1, Shiver("mask", 5), Breathe("mouth", 0.08, times: 4))),
            SoundAt(0.3f, "p3_intro_end"), ShakeAt(0.35f, 22, 0.9f), On("end", "Idle")
        },
        {
            "Idle", Loop(2.4, [.. Hanging, Blink(Eyes), Breathe("mouth", 0.04, times: 2), Bob(Brows, 7, times: 2)]),
            On("OnBomb, BombLeft", "Bomb_Left"), On("OnBomb", "Bomb_Right"), On("OnSpiral", "Spiral")
        },
        { "Bomb_Left", Bomb("left", 1), [.. BombCues] },
        { "Bomb_Right", Bomb("right", -1), [.. BombCues] },
        {
            "Spiral",
            Once(1.7, WindUp(0.7, Shut, Swap("mouth", "grit"), Knit(10), Squash("mask", 0.05), Scale("star", 1.7)),
                Lunge(0.85, Roar, Stretch("mask", 0.04)), Hold(1.3), Settle(1.7), During(0.1, 0.8, Spin("star"), Shiver("mask", 2))),
            SoundAt(0, "p3_spiral_attack"), At<Head>(0.8f, static head => head.SpawnSpiral()), On("end", "Idle")
        },
        {
            "Trans_A",
            Once(2, Lunge(0.12, Stunned, Turn("mask", 6)), Hold(0.7), WindUp(1, Shut, Swap("mouth", "grit")),
                Lunge(1.15, Roar, Scale("mask", 1.06)), Hold(1.7), Settle(2, Scowl), During(1.1, 1.7, Shiver("mask", 5))),
            SoundAt(0, "p3_hurt_trans_a"), ShakeAt(0, 16, 0.5f), ShakeAt(1.1f, 14, 0.6f), On("end", "Glower")
        },
        { "Glower", Loop(1.4, [.. Hanging, Scowl, Shiver("mouth", 1.5)]), On("IsWhincing", "Whince") },
        {
            "Whince",
            Loop(0.4, Shut, Knit(12), Swap("mouth", "grit"), Breathe("mask", 0.025), Sway("ear-left ear-right", 12), Shiver("nose", 3)),
            On("!IsWhincing", "Glower")
        },
        {
            "Trans_B",
            Once(1.6, Lunge(0.12, Stunned, Turn("mask", -6)), Hold(0.6), Pose(1.1, Grief, Swap("mouth", "grit")), Lunge(1.3, Grief),
                Hold(1.6), During(0.6, 1.3, Shiver("mouth chin", 4))),
            SoundAt(0, "devil_mask_crack"), ShakeAt(0, 16, 0.5f), On("end", "Cry")
        },
        {
            "Cry", Loop(1.5, Grief, Bob("mask", 12, times: 4), Breathe("mouth", 0.1, times: 4), Sway("nose", 3, times: 4), Sway("mask", 1)),
            SoundAt(0, "p3_cry_idle")
        },
        {
            "Dead",
            Once(1.7, Lunge(0.08, Stunned), Hold(0.5), Pose(0.6, Stunned, Ajar(1, 8)),
                Pose(1.3, Stunned, Ajar(20, 130), Move("nose mouth chin star", 0, -800), Turn("nose", 70), Turn("chin", -40)),
                Settle(1.7, Stunned, Ajar(14, 140), Hide("nose mouth chin star"), Move("nose mouth chin star", 0, -800)),
                During(0.1, 0.6, Shiver("mask", 5))),
            LoopAt(0, "p3_dead_loop"), SoundAt(0.55f, "devil_mask_crack"), On("end", "Wreck")
        },
        {
            "Wreck", Loop(1.6, Stunned, Ajar(14, 140), Hide("nose mouth chin star"), Sway("half-left half-right", 3)),
            At<LevelBossDeathExploder>(0, static bursts => bursts.StopExplosions()), StopLoopAt(1.5f, "p3_dead_loop")
        },
        {
            "any", On("OnDead", "Dead", clears: "OnTransA OnTransB"), On("OnTransB", "Trans_B", clears: "OnTransA"),
            On("OnTransA", "Trans_A")
        },

        new AnimatorLayer("Wear")
        {
            { "Whole", On("OnTransA", "Cracked"), On("OnTransB", "Cracked") },
            { "Cracked", Loop(1, Show("crack-left crack-right")) },
        },
        new AnimatorLayer("Gaze")
        {
            { "Down", Looking(0, -16) },
            { "Left", Looking(-26, -6) },
            { "Right", Looking(26, -6) },
            { "any", On("Gaze = 0", "Down"), On("Gaze < 0", "Left"), On("Gaze > 0", "Right") },
        },
    };

    /// <summary>
    /// Shared by both bomb states. SpawnBomb comes at 0.8, the moment at which Bomb cuts to the
    /// empty eye, so the two times must change together.
    /// </summary>
    private static StateNote[] BombCues =>
        [SoundAt(0, "p3_bomb_attack"), At<Head>(0.8f, static head => head.SpawnBomb()), On("end", "Idle")];

    /// <summary>
    /// The brows turn as mirror images: Knit(8) gives the left -8 and the right 8, and a negative
    /// value, as in Grief, tilts them the other way.
    /// </summary>
    private static Gesture Knit(double degrees) => Pose(Turn("brow-left", -degrees), Turn("brow-right", degrees));

    /// <summary>
    /// Parts the halves, each turning and moving outwards: Ajar(14, 140) puts the left one at -140
    /// and the right one at 140. Dead settles on those very numbers and Wreck loops on them, so
    /// change both or the wreck will jump.
    /// </summary>
    private static Gesture Ajar(double degrees, double way) =>
        Pose(Turn("half-left", -degrees), Move("half-left", -way), Turn("half-right", degrees), Move("half-right", way));

    /// <summary>
    /// Both pupils glide by the same offset in 0.2, with y counting upwards. Gaze picks it by sign
    /// alone: 0 looks down at (0, -16), and -1 or -5 alike look left at (-26, -6).
    /// </summary>
    private static Clip Looking(double x, double y) => Once(0.2, Pose(0.2, Move(Pupils, x, y)));

    /// <summary>One eye is screwed shut until the other pops out.</summary>
    private static Clip Bomb(string side, int way)
    {
        // The socket stays empty from the cut at 0.8 until the cut at 3.1 puts a closed eye back,
        // which opens as the clip settles.
        var hollow = Pose(Swap($"eye-{side}", "empty"), Move($"brow-{side}", 0, 26));
        // Both eyes are shut first and then one is set wide, so the later swap has to win. The way
        // mirrors the tilt: the left bomb leans the mask to -5 and then 4, the right one to 5 and
        // then -4.
        return Once(3.4,
            WindUp(0.7, Swap(Eyes, "blink"), Swap($"eye-{side}", "wide"), Move($"brow-{side}", 0, 34), Swap("mouth", "grit"),
                Turn("mask", -5 * way)),
            Cut(0.8, hollow, Swap("mouth", "roar"), Swap("nose", "out"), Turn("mask", 4 * way)), Settle(1.4, hollow), Hold(3),
            Cut(3.1, Swap($"eye-{side}", "blink")), Settle(3.4),
            During(0.2, 0.8, Shiver("mask", 3)), During(1.4, 3, Breathe("mouth", 0.08, times: 6), Bob("mask", 8, times: 6)));
    }
}
