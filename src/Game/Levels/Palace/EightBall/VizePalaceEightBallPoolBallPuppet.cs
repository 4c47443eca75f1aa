/*
 * Animates the pool ball in two matching chains of states, one upright and one headlong, and the
 * arrow that warns of its drop. Smash, Jump and Turn serve both chains, and the two turning states
 * lead from one to the other. The ball's coroutine waits for Jump, UpsideDownJump, JumpTurn and
 * RightSideUpSmash_start by name.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A pool ball stands still while it takes off and while it turns over, so both are brief.</summary>
internal static class VizePalaceEightBallPoolBallPuppet
{
    /// <summary>
    /// Seconds for a crouch and for a turn. The ball waits out one of each in every hop, so a
    /// longer value slows the whole crossing.
    /// </summary>
    private const double Brief = 0.1;

    /// <summary>
    /// These are degrees, while Spin counts turns: half a turn from 0 gives 180, and another half
    /// brings the ball upright again.
    /// </summary>
    private static readonly Gesture Upright = Turn("ball", 0), Headlong = Turn("ball", 180);

    public static readonly AnimatorScript Script = new("Pool ball", "OnDeath Smash Jump Turn", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Fall", Flying(Upright), On("Smash", "Smash") },
        { "Smash", Landed(Upright), SoundAt(0, "vize_palace_eight_ball_clack"), On("Jump", "Jump") },
        { "Jump", Crouched(Upright), On("end", "Rise") },
        { "Rise", Flying(Upright), On("Turn", "JumpTurn") },
        { "JumpTurn", Once(Brief, Spin("ball", 0.5)).Briskly(), On("end", "UpsideDownFall") },
        { "UpsideDownFall", Flying(Headlong), On("Smash", "UpsideDownSmash") },
        { "UpsideDownSmash", Landed(Headlong), SoundAt(0, "vize_palace_eight_ball_clack"), On("Jump", "UpsideDownJump") },
        { "UpsideDownJump", Crouched(Headlong), On("end", "UpsideDownRise") },
        { "UpsideDownRise", Flying(Headlong), On("Turn", "RightSideUpSmash_start") },
        { "RightSideUpSmash_start", Once(Brief, Headlong, Spin("ball", 0.5)).Briskly(), On("end", "Fall") },
        { "Death", Once(0.15, Vanish("all")), AtEnd<AbstractProjectile>(static ball => ball.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Three bobs in 0.75 seconds, a quarter of a second each, and then the effect is gone.
    /// </summary>
    public static readonly AnimatorScript Warning = new("Warning", ints: "Effect Count=1")
    {
        { "Point", Once(0.75, Bob("arrow", 40, times: 3)).Briskly(), GoneAtEnd() },
    };

    private static Clip Flying(Gesture way) => Loop(0.3, way, Stretch("squash", 0.1), Face("keen", "whoop"), Sway("ball", 6));

    /// <summary>
    /// How long the ball lies is set by groundDelay, 0.1 to 0.7 seconds in Normal and Hard, and not
    /// by this length.
    /// </summary>
    private static Clip Landed(Gesture way) => Once(0.35, way, Land("squash"), During(0, 0.15, Face("shut", "whoop"))).Briskly();

    private static Clip Crouched(Gesture way) => Once(Brief, way, Squash("squash", 0.25), Face("shut", "smirk"));
}
