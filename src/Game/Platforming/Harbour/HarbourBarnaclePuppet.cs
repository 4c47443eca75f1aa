/*
 * Scripts the barnacle and the seal of wax that it spits. The Shoot trigger starts a single clip
 * whose cues call the barnacle for its sound and its shot, and which then falls back to idle.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A sheaf of tags tied round the middle, with a mouthful of sealing wax.</summary>
internal static class HarbourBarnaclePuppet
{
    /// <summary>
    /// The shot is called at 0.56, just before the lunge peaks at 0.58, so the two times should be
    /// moved together.
    /// </summary>
    public static readonly AnimatorScript Script = new("Barnacle", "Shoot")
    {
        { "Idle", Loop(1.6, Breathe("body", 0.03), Sway("feelers", 14), Bob("lips", 3), Blink("eyes")), On("Shoot", "Shoot") },
        {
            "Shoot",
            Once(1,
                WindUp(0.35, Squash("body", 0.3), Scale("feelers", 0.3), Swap("eyes", "blink"), Swap("mouth", "full")),
                Hold(0.5),
                Lunge(0.58, Stretch("body", 0.2), Scale("lips", 1.35), Scale("feelers", 1.5, 0.9), Swap("eyes", "wide")),
                Settle(1),
                During(0.25, 0.5, Shiver("body", 2))),
            At<HarbourPlatformingLevelBarnacle>(0, static barnacle => barnacle.AttackSFX()),
            At<HarbourPlatformingLevelBarnacle>(0.56f, static barnacle => barnacle.Shoot()),
            On("end", "Idle")
        },
    };

    /// <summary>
    /// A negative Speed switches to the backward spin for good. OnDeath bursts the seal from any
    /// state, and the projectile hears of it when that clip ends.
    /// </summary>
    public static readonly AnimatorScript Seal = new("Seal", "OnDeath", bools: "Parry", ints: "Variant MaxVariants", floats: "Speed")
    {
        { "Fly", Loop(0.5, Spin("shot")).Briskly(), On("Speed < 0", "Backspin") },
        { "Backspin", Loop(0.5, Spin("shot", -1)).Briskly() },
        {
            "Burst",
            Once(0.2, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7)).Briskly(),
            AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete())
        },
        { "any", On("OnDeath", "Burst") },
    };
}
