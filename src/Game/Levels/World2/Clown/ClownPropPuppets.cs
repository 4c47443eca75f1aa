/*
 * Scripts the movement of the fight's smaller puppets as tables of states. A state pairs a clip
 * with cues and with rows that name the condition for moving on; a row under "any" applies
 * whatever state is playing. Game code steers a puppet through the triggers and bools listed in
 * its constructor, and timed cues call back into game components to shoot, sound or clean up. The
 * tables are static and hold no progress of any one puppet.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The prizes, toys and rides of the fair.</summary>
internal static class ClownPropPuppets
{
    /// <summary>
    /// Several names share one string, parted by spaces, so the leading space in " Spin" matters:
    /// the duck's bools become "Parry Spin".
    /// </summary>
    private const string ShotBools = "Parry", ShotInts = "Variant MaxVariants";

    /// <summary>
    /// These poses must stay above Penguin, because static fields are set in the order they are
    /// written and Penguin's table uses both.
    /// </summary>
    private static readonly Gesture Curled = Pose(Hide("bird"), Show("ball")),
        Wide = Pose(Turn("wing-1", -75), Turn("wing-2", 40), Lean("bird", -10), Stretch("bird", 0.1), Turn("beak", 25));

    /// <summary>
    /// Spin fakes a turn about the upright axis with a blank duck: its width steps through 0.9,
    /// 0.4, -0.4, -0.9, -0.4 and 0.4, about a twelfth of a second each, and a negative width
    /// mirrors the drawing.
    /// </summary>
    public static readonly AnimatorScript Duck = new("Duck", "OnDeath", ShotBools + " Spin", ShotInts)
    {
        { "Fly", Loop(0.8, Sway("duck", 6), Sway("wing", 18, times: 2), Sway("bill", 8, times: 2)), On("Spin", "Spin") },
        {
            "Spin",
            Loop(0.5,
                Swap("duck", "blank"), Cut(0, Scale("duck", 0.9, 1)), Cut(0.08, Scale("duck", 0.4, 1)), Cut(0.17, Scale("duck", -0.4, 1)),
                Cut(0.25, Scale("duck", -0.9, 1)), Cut(0.33, Scale("duck", -0.4, 1)), Cut(0.42, Scale("duck", 0.4, 1))),
            On("!Spin", "Fly")
        },
        { "Gone", Once(0.2, Vanish("all")), Removed },
        { "any", On("OnDeath", "Gone") },
    };

    /// <summary>
    /// The fades overlap, wisps from 0.4 to 0.8 and the curl from 0.6 to 1, so the smoke thins from
    /// part to part. It ends with GoneAtEnd because Removed calls back into an AbstractProjectile.
    /// </summary>
    public static readonly AnimatorScript Soot = new("Soot")
    {
        {
            "Rise",
            Once(1, During(0, 0.4, Pop("soot", 0.5)), Drift("soot", 6, 40), Sway("wisp curl", 9, times: 2), Drift("curl", 0, 24),
                During(0.4, 0.8, Vanish("wisp")), During(0.6, 1, Vanish("curl"))),
            GoneAtEnd()
        },
    };

    public static readonly AnimatorScript Bulb = new("Bulb", bools: "Fall")
    {
        { "Hang", Loop(0.8, Sway("bulb", 8), Breathe("glow", 0.1, times: 2)), On("Fall", "Fall") },
        { "Fall", Loop(0.2, Sway("bulb", 12), Breathe("glow", 0.3)) },
    };

    /// <summary>
    /// The chomp sounds once in each half-second loop of Fly, so a change to the loop's length
    /// changes how often it is heard.
    /// </summary>
    public static readonly AnimatorScript Dog = new("Balloon dog", "OnDeath", ShotBools, ShotInts)
    {
        { "Intro", Once(0.6, During(0, 0.45, Pop("dog", 2)), Sway("tail ear", 20, times: 2)), On("end", "Fly") },
        {
            "Fly",
            Loop(0.5, Sway("jaw", 17), Sway("paws-1 paws-2 tail ear", 22), Breathe("dog", 0.05)),
            SoundAt(0.3f, "clown_dog_balloon_regular_chomp")
        },
        {
            "Death",
            Once(0.25, Hide("dog"), Show("burst"), Drift("burst", 0, 0, 0.9), During(0.12, 0.25, Vanish("burst"))).Briskly(),
            Removed
        },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// No row joins the four flying states, so the choice among them has to come from outside this
    /// table; only OnDeath is answered here.
    /// </summary>
    public static readonly AnimatorScript Horseshoe = new("Horseshoe", "OnDeath", ShotBools, ShotInts)
    {
        { "Spat", Loop(0.25, Spin("shoe")).Briskly() },
        { "Wave", Loop(0.6, Swap("shoe", "green"), Spin("shoe")).Briskly() },
        { "Top", Loop(0.4, Sway("shoe", 12)) },
        { "Down", Loop(0.2, Turn("shoe", 180), Stretch("shoe", 0.15)) },
        { "Dead", Once(0.15, Vanish("shoe")), Removed },
        { "any", On("OnDeath", "Dead") },
    };

    /// <summary>
    /// The penguin rolls until Continue, then stands up and idles between claps. ShootBullet comes
    /// at 0.58, the moment the lunge brings the wings together, so move both times as one.
    /// </summary>
    public static readonly AnimatorScript Penguin = new("Penguin", "OnDeath Continue OnAttack", ShotBools, ShotInts)
    {
        { "Out", Once(0.45, Curled, Pop("ball")), On("end", "Roll") },
        { "Roll", Loop(0.3, Curled, Spin("ball")).Briskly(), On("Continue", "Stand") },
        { "Stand", Once(0.4, Land("bird", 0.4)), On("end", "Idle") },
        { "Idle", Loop(0.6, Sway("bird", 4), Sway("wing-1 wing-2", 8), Breathe("key", 0.35)), On("OnAttack", "Clap") },
        {
            "Clap",
            Once(0.95, WindUp(0.4, Wide), Hold(0.5), Lunge(0.58, Turn("wing-1", 12), Turn("wing-2", -14), Lean("bird", 8)), Settle(0.95)),
            SoundAt(0, "clown_penguin_wind"), At<ClownLevelEnemy>(0.58f, static penguin => penguin.ShootBullet()), On("end", "Idle")
        },
        {
            "Death",
            Once(0.4, Hide("tin"), Show("burst"), Drift("burst", 0, 50, 1), During(0.2, 0.4, Vanish("burst"))).Briskly(), Removed
        },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// The chomp is cued at 0.5, just ahead of the snout closing at 0.52. Car has the same 0.6 loop
    /// and wheel spin, which keeps the wheels of the whole train in step.
    /// </summary>
    public static readonly AnimatorScript Crocodile = new("Crocodile")
    {
        {
            "Chomp",
            Loop(0.6, Pose(0, Turn("snout", 0)), WindUp(0.4, Turn("snout", -17)), Lunge(0.52), Spin("wheel-1 wheel-2", -2)),
            At<ClownLevelCoaster>(0.5f, static train => train.ChompSound())
        },
    };

    public static readonly AnimatorScript Car = new("Car") { { "Roll", Loop(0.6, Spin("wheel-1 wheel-2", -2), Bob("tub", 2, times: 3)) } };

    public static readonly AnimatorScript Knob = new("Knob") { { "Ring", Loop(0.4, Sway("bell", 14)) } };

    /// <summary>
    /// There is no row back from Cheering, so clearing InFront later does not return a rider to
    /// Clinging.
    /// </summary>
    public static readonly AnimatorScript Rider = new("Rider", bools: "InFront")
    {
        { "Clinging", Loop(0.4, Swap("doll", "aunt"), Shiver("doll", 1.5), Sway("doll", 4)), On("InFront", "Cheering") },
        { "Cheering", Loop(0.4, Swap("doll", "sailor"), Bob("doll", 5), Sway("doll", 6)) },
    };

    public static readonly AnimatorScript Moon = new("Moon", "Continue")
    {
        { "Asleep", Loop(3, Swap("mood", "asleep"), Sway("moon", 3)), On("Continue", "Watching") },
        { "Watching", Loop(2, Swap("mood", "watching"), Sway("moon", 2), Turn("moon", -8)), On("Continue", "Asleep") },
    };

    /// <summary>
    /// The gondolas spin by -1 against the wheel that carries them, so they hang upright all the
    /// way round.
    /// </summary>
    public static readonly AnimatorScript Rides = new("Rides")
    {
        { "Turn", Loop(40, Spin("wheel"), Spin(Several("gondola", 8), -1), Sway("pennant", 9, times: 30)) },
    };

    public static readonly AnimatorScript Crowd = new("Crowd") { { "Watch", Loop(2.4, Sway(Several("guest", 8), 5, times: 2)) } };

    /// <summary>
    /// Being a property, this can stand below the tables that use it; a static field here would
    /// still be null while they are built. The callback tells the projectile that its death has
    /// finished playing.
    /// </summary>
    private static Cue Removed => AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete());
}
