/*
 * Draws up the boss's moves as two state tables that run side by side. The main one wakes him,
 * then goes between Right_Idle and Left_Idle by way of a roll; it waits for the Continue trigger
 * at each rest, and OnDeath leads to Death from wherever he is. The Face layer takes the attack
 * from Calm and back, so he can aim whatever the shell is doing. The idle states call back into
 * the ball through CountLoops, and the rolls move its transform themselves.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>
/// How Octavius acts. His 8 lies on its side and is his spectacles. His face stays upright while the shell rolls round it.
/// </summary>
internal static class VizePalaceEightBallPuppet
{
    /// <summary>Where he rests, to either side. From one to the other is about one turn of his shell.</summary>
    public const float RestX = 410;

    /// <summary>
    /// Serves as both the clip's length and the divisor in Roll, so the slide ends just as the clip
    /// does.
    /// </summary>
    private const float RollSeconds = 3.2f;

    private static readonly Gesture Chalking = Pose(Move("hand", 190, 150), Move("cue-hand", -30, -10), Turn("cue-hand", 50));

    /// <summary>
    /// Repeated in the start, aim and fire states, so the cue hand doesn't drop back between them.
    /// </summary>
    private static readonly Gesture Aiming = Pose(Move("cue-hand", 24, 30), Turn("cue-hand", -40), Swap("hand", "palm"));

    private static readonly Gesture Peering = Pose(Face("wide", "grin"), Move("hand", 70, 96), Swap("hand", "palm"));

    private static readonly Gesture Dented = Pose(
        Face("dizzy", "gape"), Squash("body", 0.14), Turn("knot", -50), Turn("strip", 35), Show("stars"),
        Move("cue-hand", 0, -110), Turn("cue-hand", -70), Move("hand", 10, -80), Swap("hand", "palm"));

    /// <summary>
    /// Static fields are filled in written order, so the poses above must stay above this table,
    /// which reads them as it is built. In the Face layer no row leads from Attack_Aim to
    /// Attack_Fire: the aim loops until something outside the table moves it on, so be careful when
    /// renaming those states.
    /// </summary>
    public static readonly AnimatorScript Script = new("Eight ball", "Continue OnAttack OnEnd OnDeath")
    {
        // Asleep he is only a ball with an 8 on it.
        { "Asleep", Loop(1.5, Face("blink", "pursed"), Breathe("body", 0.04), Move("hand cue-hand", 0, -60)), On("Continue", "Intro") },
        {
            "Intro",
            Once(1.4,
                Lunge(0.15, Face("wide", "gape"), Stretch("body", 0.12), Scale("knot", 0.9, 1.4)),
                Pose(0.5, Chalking, Face("aim", "pursed")),
                Hold(1.05),
                Settle(1.4),
                During(0.5, 1.05, Sway("hand", 30, times: 3), Sway("strip", 25, times: 3))),
            SoundAt(0, "vize_palace_eight_ball_eight_intro"),
            On("end", "Right_Idle")
        },
        { "Right_Idle", Idle(-1), CountLoops(), On("Continue", "Roll_Left") },
        { "Roll_Left", Roll(-1), SoundAt(0.2f, "vize_palace_eight_ball_roll"), On("end", "Left_Idle") },
        { "Left_Idle", Idle(1), CountLoops(), On("Continue", "Roll_Right") },
        { "Roll_Right", Roll(1), SoundAt(0.2f, "vize_palace_eight_ball_roll"), On("end", "Right_Idle") },
        { "Death", Loop(1, Dented, Dizzy("face", 6), Dizzy("stars", 14), Sway("shell", 9), Breathe("body", 0.05, times: 2)) },
        { "any", On("OnDeath", "Death", clears: "OnAttack OnEnd") },
        new AnimatorLayer("Face")
        {
            { "Calm", On("OnAttack", "Attack_Start") },
            {
                "Attack_Start",
                Once(0.6, WindUp(0.35, Aiming, Face("aim", "pursed"), Scale("face", 0.9)), Pose(0.6, Aiming, Face("aim", "gape"))),
                SoundAt(0, "vize_palace_eight_ball_attack_start"),
                On("end", "Attack_Aim")
            },
            { "Attack_Aim", Loop(0.3, Aiming, Face("aim", "gape"), Shiver("face", 2), Swing("cue-hand", 16)) },
            {
                "Attack_Fire",
                Once(0.6,
                    Lunge(0.08,
                        Aiming, Move("cue-hand", -30, -40), Turn("cue-hand", 60),
                        Face("wide", "gape"), Scale("face", 1.18), Scale("knot", 0.9, 1.4)),
                    Hold(0.3),
                    Settle(0.6, Face("wide", "pursed"))),
                On("end", "Attack_Watch")
            },
            { "Attack_Watch", Loop(0.8, Peering, Sway("knot", 9)), On("OnEnd", "Calm") },
        },
    };

    /// <summary>
    /// The motes start at 1.1 and shrink to 0.3 over the half second.
    /// </summary>
    public static readonly AnimatorScript Dust = new("Chalk dust", ints: "Effect Count=1")
    {
        {
            "Projectile",
            Once(0.5, Cut(0, Scale("core", 0.2), Scale("motes", 1.1)), Pose(0.5, Scale("motes", 0.3)), Spin("motes core", 0.4)).Briskly(),
            GoneAtEnd()
        },
    };

    /// <summary>
    /// The mark at 0.85 falls late in the idle loop, so the ball hears of a pass when it is nearly
    /// done rather than as it begins.
    /// </summary>
    private static Cue CountLoops() => At<VizePalaceEightBallLevelEightBall>(0.85f, static ball => ball.LoopCounter());

    /// <summary>
    /// Facing is opposite to the side he rests on: -1 at the right shifts the face 10 to the left,
    /// towards the room's middle.
    /// </summary>
    private static Clip Idle(int facing) => Loop(0.9,
        Move("face", facing * 10), Breathe("body", 0.025), Sway("shell", 4), Blink("eyes"), Sway("cue-hand strip knot", 7),
        Bob("hand", 14));

    /// <summary>
    /// Way is -1 for left and 1 for right. Rolling left, x is -410 * (2 * 0 - 1) = 410 at the
    /// start, 0 at 1.6 seconds and -410 at the end. The place is set outright, not added to, so the
    /// roll begins at the far rest whatever x was before. Shell and slide share one easing, which
    /// keeps the turning in step with the ground, and a whole 360 brings the 8 back to the angle it
    /// started from.
    /// </summary>
    private static Clip Roll(int way) => Once(RollSeconds,
        Act.On<VizePalaceEightBallLevelEightBall>(
            (ball, t) => ball.transform.SetPosition(x: way * RestX * (2 * Eased(t / RollSeconds) - 1))),
        Play("shell", (ref shell, beat) => shell.Turn -= way * 360 * Eased(beat.Share)),
        Move("face", way * 22), Bob("face", 5, times: 6), Bob("hand cue-hand", 22, times: 4), Sway("strip knot", 14, times: 6),
        Blink("eyes"));

    /// <summary>
    /// Half a cosine wave, slow at both ends: 0 gives 0, 0.5 gives 0.5 and 1 gives 1. The Min holds
    /// a share past 1 at the finish; without it he would start to roll back.
    /// </summary>
    private static float Eased(float share) => (1 - MathF.Cos(MathF.PI * MathF.Min(1, share))) / 2;
}
