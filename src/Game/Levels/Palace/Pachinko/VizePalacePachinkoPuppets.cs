/*
 * Describes how the machine, its fire and beam, the pipes, the seesaws and the balls move. An
 * AnimatorScript lists states, the clip each one plays and the triggers that lead on to another;
 * the gestures at the top are building blocks for those clips. The scene binds the scripts to
 * their pictures, while the game classes set triggers and play states by name. Names such as
 * "Bounce", "Drop" or "Left" must therefore be changed in both places.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A bagatelle board on castors, with flippers for eyebrows and a plunger in his hand; and his furniture.</summary>
internal static class VizePalacePachinkoPuppets
{
    /// <summary>Seconds for which a pipe shows that a ball is coming.</summary>
    public const float PipeSwell = 0.4f;

    /// <summary>
    /// In degrees and seconds: together they make a plank turn at 6 / 0.15 = 40 degrees a second.
    /// </summary>
    private const float Tilt = 6, TiltTime = 0.15f;
    /// <summary>
    /// Part names separated by spaces, so that one gesture moves the whole pair.
    /// </summary>
    private const string Wheels = "wheel-1 wheel-2", Flippers = "flipper-left flipper-right", Hands = "hand-left hand-right";

    /// <summary>
    /// Opposite signs mirror the two flippers. Droop turns them the other way from Bristle.
    /// </summary>
    private static readonly Gesture Bristle = Pose(Turn("flipper-left", -28), Turn("flipper-right", 28));
    private static readonly Gesture Droop = Pose(Turn("flipper-left", 42), Turn("flipper-right", -42));

    // Takes aim, with the plunger drawn
    private static readonly Gesture Straining = Pose(
        Face("cross", "tight"), Squash("body", 0.14), Move(Flippers, 0, -16), Turn("flipper-left", -18), Turn("flipper-right", 18),
        Move("hand-left", 0, 20), Move("hand-right", 10, -46), Turn("hand-right", -16), Scale("funnel", 1.35, 1));

    private static readonly Gesture Blasting = Pose(
        Face("wide", "shout"), Stretch("body", 0.04), Move(Flippers, 0, 8), Bristle, Turn("lid", -130),
        Move("hand-left", -12, 56), Move("hand-right", 12, 56));

    /// <summary>
    /// One attack runs from Idle through Attack_Warning_Start, Attack_Warning, Attack and
    /// Attack_Trans_Out back to Idle. The states that loop wait for a trigger, and those that play
    /// once move on at their end. "Continue" has two uses, to wake him from Asleep and to fire from
    /// Attack_Warning, so what it does depends on the state he is in. OnDeath is taken from any
    /// state, and Death has no way back to the fight.
    /// </summary>
    public static readonly AnimatorScript Machine = new("Bagatelle", "Continue OnAttack OnEnd OnDeath")
    {
        { "Asleep", Loop(1.2, Face("blink", "smile"), Droop, Move(Hands, 0, -44), Breathe("body", 0.04)), On("Continue", "Intro") },
        {
            // Wakes with a start, and salutes
            "Intro",
            Once(1.1,
                Lunge(0.15, Blasting), Hold(0.35), During(0, 1.1, Spin(Wheels, 2)),
                Lunge(0.55, Face("cross", "smile"), Move("hand-left", 52, 52), Turn("hand-left", -70), Bristle), Hold(0.9), Settle(1.1)),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1,
                Spin(Wheels, 2), Bob("body", 4, times: 4), Sway("body", 2), Sway(Flippers, 9, times: 2), Sway(Hands, 14, times: 2),
                Bob("lid", 7, times: 4, late: 0.2), Move("face", 6), Blink("eyes")),
            On("OnAttack", "Attack_Warning_Start")
        },
        {
            "Attack_Warning_Start",
            Once(0.6, WindUp(0.6, Straining), Spin(Wheels), Bob("lid", 14, times: 4)),
            SoundAt(0, "vize_palace_pachinko_warning"), On("end", "Attack_Warning")
        },
        { "Attack_Warning", Loop(0.5, Straining, Turn("lid", -50), Shiver("body", 3), Spin(Wheels)), On("Continue", "Attack") },
        {
            "Attack",
            Loop(0.5, Blasting, Shiver("face", 3), Sway(Flippers, 16, times: 3), Sway(Hands, 20, times: 2), Spin(Wheels)).Briskly(),
            On("OnEnd", "Attack_Trans_Out")
        },
        {
            "Attack_Trans_Out",
            Once(0.5, Lunge(0.15, Face("blink", "wail"), Squash("body", 0.1), Droop), Settle(0.5), Spin(Wheels)), On("end", "Idle")
        },
        {
            // A castor has come off
            "Death",
            Loop(0.8,
                Face("beaten", "wail"), Droop, Turn("body", -13), Move("body", 0, -10), Move("wheel-2", 78), Turn("funnel", 30),
                Turn("lid", -150), Move("nose", 8, -16), Move(Hands, 0, -36), Dizzy("face", 4), Sway(Hands, 22), Sway("lid", 20, times: 2))
        },
        { "any", On("OnDeath", "Death") },
    };

    public static readonly AnimatorScript Fire = new("Fire") { { "Whirl", Loop(1.5, Spin("wheel")).Briskly() } };

    /// <summary>
    /// None of these states leads to another, so whoever holds the animator has to choose each one.
    /// Burn swaps two pictures, each shown for a twelfth of a second.
    /// </summary>
    public static readonly AnimatorScript Beam = new("Beam")
    {
        { "Off", Loop(1, Hide("beam")) },
        { "Warning", Loop(0.25, Breathe("beam", 0.06)) },
        { "Burn", Loop(1 / 6.0, Cut(0, Swap("beam", "burn-1")), Cut(1 / 12.0, Swap("beam", "burn-2"))).Briskly() },
    };

    /// <summary>
    /// The swelling ends and the sound plays at PipeSwell, the moment at which the pipes' routine
    /// copies the ball. Changing that constant moves all three together, but it has to stay under
    /// the 0.5 at which the next movement ends.
    /// </summary>
    public static readonly AnimatorScript Pipe = new("Pipe")
    {
        { "Idle", Loop(3, Sway("pipe", 1)) },
        {
            "Drop",
            Once(0.8, WindUp(PipeSwell, Scale("pipe", 1.3, 0.85)), Lunge(0.5, Scale("pipe", 0.9, 1.1)), Settle(0.8)),
            SoundAt(PipeSwell, "vize_palace_pachinko_ball_drop"), On("end", "Idle")
        },
    };

    /// <summary>
    /// "Back" is set when the ball leaves or is parried. All three triggers work from any state, so
    /// a plank can be sent the other way before it has settled.
    /// </summary>
    public static readonly AnimatorScript Seesaw = new("Seesaw", "Left Right Back")
    {
        { "Level", Tilting(0) },
        { "Tilt_Left", Tilting(Tilt) },
        { "Tilt_Right", Tilting(-Tilt) },
        { "any", On("Left", "Tilt_Left"), On("Right", "Tilt_Right"), On("Back", "Level") },
    };

    /// <summary>
    /// The hop has a layer of its own, so the ball keeps spinning while it bounces; one moves the
    /// part "shot", the other "hop". The ball waits for "Bounce" on layer 1, so Hop must remain the
    /// first layer after the base. Burst reports its end to the projectile through
    /// OnDieAnimationComplete.
    /// </summary>
    public static readonly AnimatorScript Ball = new("Ball", "OnDeath Bounce", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Roll", Loop(0.6, Spin("shot")).Briskly() },
        { "Burst", Once(0.15, Vanish("shot"), Show("burst")), AtEnd<AbstractProjectile>(static ball => ball.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
        new AnimatorLayer("Hop")
        {
            { "Still", On("Bounce", "Bounce") },
            {
                "Bounce", Once(0.25, During(0, 0.1, Squash("hop", 0.3)), Bob("hop", 16)).Briskly(),
                SoundAt(0, "vize_palace_pachinko_ball_bounce"), On("end", "Still")
            },
        },
    };

    /// <summary>
    /// Turns from whatever angle the plank has now, so a change of state causes no jump: level to
    /// tilted takes 0.15 seconds, one side to the other 0.3. Positive degrees turn anticlockwise,
    /// which lowers the left end.
    /// </summary>
    private static Clip Tilting(float degrees) => Loop(1, Act.On<Puppet>("seesaw", (plank, _) =>
        plank.Transform.Angle = MathUtils.TurnTowards(plank.Transform.Angle, degrees, Tilt / TiltTime * BrimbleTime.Delta)));
}
