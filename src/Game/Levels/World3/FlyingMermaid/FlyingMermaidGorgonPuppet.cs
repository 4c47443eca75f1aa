/*
 * Describes how the gorgon moves, first whole and then as a head alone, and how her gaze shines.
 * The gestures at the top are shared between states, so that one clip can begin in the pose where
 * the last one ended. The level's code sends the triggers, and the clips answer by calling Splash,
 * SpawnBubble and SpawnHeadBlast at set seconds, so changing a clip's timing also changes when her
 * shots appear. Severed and Gaze have states that no trigger reaches, and these must be played by
 * name.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Head = Game.FlyingMermaidLevelGorgonHead;

namespace Game;

/// <summary>How the gorgon acts, with her body and without. Her snakes are never still, and never of one mind.</summary>
internal static class FlyingMermaidGorgonPuppet
{
    /// <summary>
    /// Each is one string of seven names, such as snake-1, so a single gesture moves them all. They
    /// must stay above the gestures, and the gestures above the scripts, because static fields are
    /// filled in the order they are written.
    /// </summary>
    private static readonly string Snakes = Several("snake", 7), Heads = Several("fang", 7);

    private static readonly Gesture Veiled = Pose(
        Face("blink", "smile"), Turn("torso", -6), Turn("head", 8), Scale(Snakes, 0.7), Move("far-hand", 120, 235), Turn("far-hand", -100));

    /// <summary>
    /// Zap_Start lunges into this pose and Zap_Loop holds it, so the join between them does not
    /// show.
    /// </summary>
    private static readonly Gesture Staring = Pose(
        Face("glare", "hail"), Turn("torso", 3), Scale(Snakes, 1.15), Move("far-hand", -30, -40), Move("near-hand", 40, 150));

    /// <summary>
    /// Wind-up and release of the eyewave, used both by itself and in the double attack.
    /// </summary>
    private static readonly Gesture Squinting = Pose(Face("blink", "puffed"), Squash("head", 0.14), Scale(Snakes, 0.8));
    private static readonly Gesture Glaring = Pose(Face("glare", "hail"), Stretch("head", 0.08), Scale(Snakes, 1.15));
    /// <summary>
    /// Only the first snake gulps and spits. The other six keep out of it.
    /// </summary>
    private static readonly Gesture Gulping = Pose(Turn("snake-1", -25), Scale("fang-1", 1.8));
    private static readonly Gesture Spitting = Pose(Turn("snake-1", 10), Scale("snake-1", 1.25));
    /// <summary>
    /// Shared by each death and the drifting loop after it, so she stays limp when the one gives
    /// way to the other.
    /// </summary>
    private static readonly Gesture Limp = Pose(Face("dizzy", "woe"), Turn("head", -14), Scale(Snakes, 0.85), Turn(Heads, 70));

    /// <summary>
    /// Continue does two jobs: it brings her out of Unspawned, and later it ends Zap_Loop, which
    /// otherwise runs on. A zap has 1.3 seconds of warning before the loop begins. Death is a brief
    /// state apart from Swoon so that its cry sounds once and is not repeated with the loop.
    /// </summary>
    public static readonly AnimatorScript Gorgon = new("Gorgon", "Continue Zap Die")
    {
        { "Unspawned", Loop(1, Scale(Snakes, 0.1)), On("Continue", "Intro") },
        {
            "Intro",
            Once(1,
                Pose(0.3, Face("blink", "smile"), Scale(Snakes, 0.2)),
                Lunge(0.55, Face("wide", "laugh"), Scale(Snakes, 1.2), Turn("head", -10), Move("far-hand", 0, 120)),
                Settle(1, Face("cross", "laugh"))),
            At<FlyingMermaidLevelGorgon>(0.5f, her => her.Splash()), On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.5,
                Sway("torso", 2.5), Sway("head", -3), Sway(Snakes, 9), Sway(Heads, 16, times: 2), Sway("tail mane", 5),
                Sway("far-hand", 18), Bob("far-hand", 22), Blink("eyes")),
            On("Zap", "Zap_Start")
        },
        {
            "Zap_Start", Once(1.3, WindUp(0.5, Veiled), Hold(1.15), Lunge(1.3, Staring), During(0.4, 1.15, Shiver(Snakes, 3))),
            On("end", "Zap_Loop")
        },
        { "Zap_Loop", Loop(0.2, Staring, Shiver(Snakes, 3), Shiver("eyes", 1.5)).Briskly(), On("Continue", "Zap_End") },
        { "Zap_End", Once(0.8, Pose(0.3, Face("blink", "laugh"), Turn("head", -12)), Settle(0.8)), On("end", "Idle") },
        { "Death", Once(0.1, Cut(0, Limp)), SoundAt(0, "level_mermaid_death"), On("end", "Swoon") },
        { "Swoon", Loop(0.9, Limp, Turn("torso", -7), Move("far-hand", 130, 290), Dizzy("head"), Sway(Snakes, 12)) },
        { "any", On("Die", "Death") },
    };

    /// <summary>
    /// Each shot leaves during its lunge: the bubble at 0.62 between 0.55 and 0.65, the head blast
    /// at 0.78 between 0.7 and 0.8. Snake_Eyewave plays both in turn with the blast at 1.38, and
    /// its sound moves to 0.65 to keep the same lead of 0.73 seconds. Move a lunge, its shot and
    /// its sound together. Death has no trigger here.
    /// </summary>
    public static readonly AnimatorScript Severed = new("Gorgon's head", "Continue OnSnakeATK OnEyewave OnBoth")
    {
        { "Intro", Loop(0.5, Face("wide", "oh"), Turn("head", 12), Shiver(Snakes, 3)), On("Continue", "Idle") },
        {
            "Idle", Loop(1, Face("cross", "smile"), Sway("head", 4), Sway(Snakes, 11), Sway(Heads, 16, times: 2)),
            On("OnSnakeATK", "Snake_Attack"), On("OnEyewave", "Eyewave_Attack"), On("OnBoth", "Snake_Eyewave")
        },
        {
            "Snake_Attack",
            Once(1.1, WindUp(0.55, Gulping, Face("open", "oh")), Lunge(0.65, Spitting, Face("cross", "laugh")), Settle(1.1)),
            SoundAt(0.1f, "level_mermaid_phase3_snakeshoot"), At<Head>(0.62f, head => head.SpawnBubble()), On("end", "Idle")
        },
        {
            "Eyewave_Attack", Once(1.4, WindUp(0.7, Squinting), Lunge(0.8, Glaring), Hold(1), Settle(1.4)),
            SoundAt(0.05f, "level_mermaid_phase3_ghostshoot"), At<Head>(0.78f, head => head.SpawnHeadBlast()), On("end", "Idle")
        },
        {
            "Snake_Eyewave",
            Once(1.9,
                WindUp(0.55, Gulping, Face("open", "oh")), Lunge(0.65, Spitting),
                WindUp(1.3, Squinting), Lunge(1.4, Glaring), Settle(1.9)),
            SoundAt(0.1f, "level_mermaid_phase3_snakeshoot"), At<Head>(0.62f, head => head.SpawnBubble()),
            SoundAt(0.65f, "level_mermaid_phase3_ghostshoot"), At<Head>(1.38f, head => head.SpawnHeadBlast()), On("end", "Idle")
        },
        { "Death", Once(0.1, Cut(0, Limp)), SoundAt(0, "level_mermaid_death"), On("end", "Adrift") },
        { "Adrift", Loop(0.9, Limp, Dizzy("head", 8), Sway(Snakes, 12)) },
    };

    /// <summary>Its bearings are pricked out before it shines.</summary>
    public static readonly AnimatorScript Gaze = new("Gaze")
    {
        { "Off", Loop(1) },
        { "Aim", Once(1.3, Show("bearings"), During(0, 0.3, Pop("bearings", 0)), Shiver("bearings", 1)).Briskly() },
        { "Lightning_Start", Once(0.7, Show("sector"), Shiver("sector", 3)).Briskly(), On("end", "Off") },
    };
}
