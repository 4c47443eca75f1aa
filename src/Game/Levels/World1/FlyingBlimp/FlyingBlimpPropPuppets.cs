/*
 * Describes the motions of the shots, the whirlwind, the pincushion, the moths and their debris.
 * Scripts that are alike for all users are static fields, while Gear, Star and Plane build a new
 * one at each call, from what the caller passes or adds. Simple shots go through Flight, and the
 * others list their own states and arrows. The scene hands each script to the object that plays
 * it, and some states call back into that object at a set time.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the small things from the aunt's workbasket act.</summary>
internal static class FlyingBlimpPropPuppets
{
    /// <summary>
    /// Must stay above Whirl: static fields are filled in written order, and Whirl reads this while
    /// it is built.
    /// </summary>
    private static readonly string Coils = Several("coil", 6);

    public static readonly AnimatorScript Yarn = Flight("Yarn", Loop(0.4, Spin("clew", -1), Sway("end", 12, times: 2)));

    public static readonly AnimatorScript Arrow = Flight("Arrow", Loop(0.3, Shiver("all", 1)));

    /// <summary>
    /// A clip with no motions: the pin keeps its pose as it flies.
    /// </summary>
    public static readonly AnimatorScript Pin = Flight("Pin", Loop(1));

    public static readonly AnimatorScript Seeker = Flight("Seeker", Loop(0.4, Sway("card", 7), Sway("tail", 18)));

    public static readonly AnimatorScript Scrap = Flight("Scrap", Loop(0.5, Spin("all")));

    /// <summary>
    /// Takes no triggers. The funnel winds up for 0.8 seconds and then goes round for as long as
    /// the object lasts.
    /// </summary>
    public static readonly AnimatorScript Whirl = new("Whirl")
    {
        { "Wind_Up", Once(0.8, Pop("funnel", 0.5), Swing(Coils, 10, times: 4)).Briskly(), On("end", "Whirl") },
        { "Whirl", Loop(0.33, Swing(Coils, 9), Swing("gusts", -16), Sway("funnel", 3), Sway("loose", 12)).Briskly() },
    };

    /// <summary>
    /// Leave has an arrow only out of Attack, so a cushion that still aims has no way to this exit.
    /// </summary>
    public static readonly AnimatorScript Cushion = new("Pincushion", "Leave", "Attack")
    {
        { "Appear", Once(0.35, Pop("cushion")), On("end", "Aim") },
        { "Aim", Loop(0.25, Shiver("cushion", 2), Swing("point", 8)), On("Attack", "Attack") },
        { "Attack", Loop(0.2, Breathe("cushion", 0.06)).Briskly(), On("Leave", "Leave") },
        { "Leave", Once(0.4, Vanish("cushion"), Spin("cushion")), SoundAt(0.3f, "level_flying_blimp_gemini_sphere_leave"), GoneAtEnd() },
    };

    /// <summary>No two from the tin are alike.</summary>
    public static readonly AnimatorScript Button = new("Button", "OnDeath", "Parry", "Variant MaxVariants=3")
    {
        { "Bullet_1", Spinning("round"), On("Variant = 1", "Bullet_2"), On("Variant = 2, !Parry", "Bullet_3") },
        { "Bullet_2", Spinning("square") },
        { "Bullet_3", Spinning("flower") },
        { "Burst", Once(0.15, Vanish("all")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };

    public static AnimatorScript Gear()
    {
        // Flight calls Briskly on the clip it is given. Armed is added afterwards, so it has to
        // call Briskly itself.
        var script = Flight("Gear", Loop(0.6, Spin("cog", -1)));
        script.Add("Armed", Loop(0.6, Show("halo bolt"), Spin("cog", -1), Spin("halo", 0.5), Breathe("halo", 0.15, times: 2)).Briskly());
        return script;
    }

    /// <summary>
    /// The shape chooses the drawing and leaves the motion alike, so the scene can make its looks
    /// "a", "b" and "c" from one picture file.
    /// </summary>
    public static AnimatorScript Star(string shape) =>
        Flight("Star", Loop(1, Swap("star", shape), Spin("star", -1), Swing("trail", 5, times: 3)));

    /// <summary>
    /// The shot is passed in, so both kinds of moth share these motions. It leaves at 0.4, between
    /// the end of the wind-up at 0.35 and the lunge at 0.45. The attack ends with the plane
    /// squeezed to 0.2 of its width, and Enemy_Leave shows it mirrored, which together make the
    /// turn. The Load layer runs beside these states, so a change of Loaded does not disturb them.
    /// </summary>
    public static AnimatorScript Plane(Action<FlyingBlimpLevelEnemy> fire) => new("Moth", bools: "Loaded")
    {
        { "Enemy_Fly", Loop(0.5, Sway("plane", 4), Bob("moth", 3), Sway("wings", 20, times: 3), FlyingBlimpLadyPuppet.Screw(3)) },
        {
            "Enemy_Attack",
            Once(0.95,
                WindUp(0.35, Scale("gun", 0.8, 1.45), Scale("plane", 0.9, 1.1), Move("moth", 5, -9)),
                Lunge(0.45, Scale("gun", 1.3, 0.85), Move("plane", 18), Move("moth", 0, 12)),
                Settle(0.7),
                Pose(0.95, Scale("plane", 0.2, 1))),
            At(0.4f, fire),
            On("end", "Enemy_Leave")
        },
        { "Enemy_Leave", Loop(0.6, Scale("plane", -1, 1), Sway("plane", 4), Sway("wings", 20, times: 3)) },
        {
            "Enemy_Explode", Once(0.45, Hide("gun reel sail screw"), Drift("moth wings", 40, 130), Vanish("moth wings")),
            At<FlyingBlimpLevelEnemy>(0, plane => plane.CreatePieces()), GoneAtEnd()
        },

        // Whoever carries a button that can be parried shows it. It turns pink as it flies.
        new AnimatorLayer("Load") { { "Empty", On("Loaded", "Full") }, { "Full", Loop(1, Show("load")), On("!Loaded", "Empty") } },
    };

    /// <summary>
    /// One length and one spin for each shape, so a change of variant alters only the look.
    /// </summary>
    private static Clip Spinning(string shape) => Loop(0.7, Swap("button", shape), Spin("button")).Briskly();

    private static AnimatorScript Flight(string name, Clip fly) => Shots.Flight(name, fly.Briskly());
}
