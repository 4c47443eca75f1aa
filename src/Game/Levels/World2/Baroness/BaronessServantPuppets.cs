/*
 * Scripts the five servants' animation as state machines, where a state holds a clip, its timed
 * sounds and calls, and its ways out. The servants' code steers them through the parameters named
 * in each constructor, and has to enter by name the states that no transition leads to. The
 * scripts answer through At, which calls a method on the servant at a set moment of a clip. State,
 * parameter and part names must therefore agree with that code and with the drawings. The "any"
 * entry lets Death cut in from whichever state is playing.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the household acts. Each has a twist of wrapper, and each a use for it.</summary>
internal static class BaronessServantPuppets
{
    /// <summary>
    /// Beaten and EdgeOn must stay above the scripts. Static fields are initialised in the order
    /// they are written, so a script placed before them would be built from unset gestures.
    /// </summary>
    private static readonly Gesture Beaten = Face("dizzy", "wail");

    /// <summary>A paper figure turns round by showing its edge.</summary>
    private static readonly Gesture EdgeOn = Scale("body", 0.55, 1.04);

    /// <summary>
    /// The layers run side by side, so lid and dust carry on whatever the legs do. In Turn the
    /// figure is narrowest at 0.2 s and Switch is called at that moment, which hides the change;
    /// keep the two times equal. Untwist doesn't look at Open: if Open is cleared early, its 0.55 s
    /// still play out, and only Run_Open_Trans then leads to Retwist. Run_Death has no way out of
    /// its own.
    /// </summary>
    public static readonly AnimatorScript Gumball = new("Gumball", "Turn Death", bools: "Open")
    {
        {
            "Run",
            Loop(0.4,
                Step("foot far-foot", -54, 18), Bob("body", 5, times: 2), Sway("tails hand", 9), Bob("gums", 5, 2, 0.2), Blink("eyes")),
            On("Turn", "Turn")
        },
        {
            "Turn",
            Once(0.4, Pose(0.2, EdgeOn, Face("blink", "prim")), Settle(0.4), Step("foot far-foot", -20, 12)),
            At<BaronessLevelGumball>(0.2f, butler => butler.Switch()),
            On("end", "Run")
        },
        {
            "Run_Death",
            Loop(0.25, Beaten, Hide("gums"), Scale("bag", 1, 0.8), Turn("body", -14), Move("hand", 0, 50), Step("foot far-foot", -70, 24))
        },
        { "any", On("Death", "Run_Death") },
        new AnimatorLayer("Lid")
        {
            { "Shut", On("Open", "Untwist") },
            {
                "Untwist",
                Once(0.55, WindUp(0.5, Scale("twist", 1.2, 1.5), Squash("bag", 0.12), Face("wide", "oh")), Shiver("twist", 3)),
                SoundAt(0, "level_baroness_gumball_lid_open"), On("end", "Run_Open_Trans")
            },
            {
                "Run_Open_Trans",
                Loop(0.22, Swap("twist", "undone"), Face("wide", "shout"), Breathe("twist", 0.15), Breathe("bag", 0.04)),
                On("!Open", "Retwist")
            },
            { "Retwist", Once(0.25, Land("twist", 0.5)), SoundAt(0, "level_baroness_gumball_lid_close"), On("end", "Shut") },
        },
        new AnimatorLayer("Sugar at his heels")
        {
            { "Kicked_1", Kicked("dust-1"), On("end", "Kicked_2") },
            { "Kicked_2", Kicked("dust-2"), On("end", "Kicked_1") },
        },
    };

    public static readonly AnimatorScript Waffle = WriteWaffle();

    public static readonly AnimatorScript CandyCorn = WriteCandyCorn();

    /// <summary>
    /// Slam_Start runs on into Slam_Rise, Slam_Curl into Slam_Drop and Slam_Land into Sit, but
    /// nothing here joins these pairs, so the cupcake's code has to enter the first of each by
    /// name. Slam_Curl finishes its spin at 0.42 s and squashes until 0.65 s, ready for the
    /// stretched drop. Gone keeps the body hidden after the death clip, which would otherwise have
    /// nothing to follow it.
    /// </summary>
    public static readonly AnimatorScript Cupcake = new("Cupcake", "Death")
    {
        { "Slam_Rise", Once(0.2, Cut(0, Stretch("body", 0.25), Face("wide", "grin"))), SoundAt(0, "level_baroness_cupcake_jump") },
        {
            "Slam_Curl",
            Once(0.65,
                Face("angry", "grin"), Move("hand far-hand", 0, 40), During(0, 0.42, Spin("flip", -1)), WindUp(0.65, Squash("body", 0.15))),
            SoundAt(0, "level_baroness_cupcake_spin"), On("end", "Slam_Drop")
        },
        { "Slam_Drop", Loop(0.2, Stretch("body", 0.3), Move("hand far-hand", 0, 60), Face("angry", "shout")) },
        {
            "Slam_Land",
            Once(0.6, Cut(0, Scale("body", 1.15, 0.6), Face("blink", "oh")), Hold(0.15), Settle(0.6), Sway("twist", 18, times: 2)),
            SoundAt(0, "level_baroness_cupcake_land"), ShakeAt(0, 7, 0.25f), On("end", "Sit")
        },
        { "Sit", Loop(0.6, Breathe("body"), Sway("twist hand far-hand", 10), Blink("eyes")) },
        {
            "Slam_Start",
            Once(0.5, WindUp(0.45, Scale("body", 1.1, 0.7), Lean("body", 14), Move("hand far-hand", 24, 10), Face("angry", "prim"))),
            SoundAt(0, "level_baroness_cupcake_crouch"), On("end", "Slam_Rise")
        },
        {
            "Cupcake_Death",
            Once(1.6,
                Beaten, Move("hand far-hand", 0, 50), Dizzy("icing", 6, 4),
                During(0.6, 1.6, Melt("body")), During(1.3, 1.6, Vanish("all"))),
            On("end", "Gone")
        },
        { "Gone", Loop(1, Hide("body")) },
        { "any", On("Death", "Cupcake_Death") },
    };

    /// <summary>
    /// Turn is a bool here, where the gumball and the waffle have a trigger. It has to be false
    /// again by the time the 0.3 s Turn clip ends, or Roll sends him round once more. The bite
    /// sounds at 0.42 s, between the jaw's widest point at 0.35 and the snap at 0.46.
    /// </summary>
    public static readonly AnimatorScript Jawbreaker = new("Jawbreaker", "Death", bools: "Turn")
    {
        {
            "Roll",
            Loop(0.6,
                WindUp(0.35, Move("jaw", 0, -22), Turn("jaw", 8), Turn("splinters", -8), Turn("body", -6)),
                Lunge(0.46, Turn("body", 5), Squash("body", 0.05)),
                Sway("twist cap", 12, times: 2), Blink("eyes")),
            SoundAt(0.42f, "level_baroness_large_jawbreaker_mouth"), On("Turn", "Turn")
        },
        {
            "Turn",
            Once(0.3, Pose(0.15, EdgeOn), Settle(0.3)),
            At<BaronessLevelJawbreaker>(0.15f, captain => captain.Turn()), On("end", "Roll")
        },
        {
            "Death",
            Once(1.5,
                Swap("eyes", "dizzy"), Show("cracks"), Move("jaw", 0, -26), Turn("cap", -50), Shiver("body", 4),
                During(1.25, 1.5, Vanish("body"))),
            SoundAt(0, "level_baroness_large_jawbreaker_death"), On("end", "Gone")
        },
        { "Gone", Loop(1, Hide("body")) },
        { "any", On("Death", "Death") },
    };

    /// <summary>
    /// Written as a method so that the poses can be named once. Waffle_Split, Apart and
    /// Waffle_Explode_Death share split, so her middle keeps its shape from one to the next.
    /// </summary>
    private static AnimatorScript WriteWaffle()
    {
        var tucked = Pose(Scale("wing far-wing", 0.55), Scale("body", 0.92), Face("blink", "wail"));
        // Only her middle remains: the heart in place of the batter, a face at 0.58 of its size,
        // no wings or cap. The squares that fly off are separate objects, not parts of this
        // puppet.
        var split = Pose(Swap("batter", "heart"), Hide("wing far-wing cap"), Scale("face", 0.58));
        // Waffle_Tuck_Start, Apart and Crumble have no way on but Death, so the maid's code
        // decides when Waffle_Split, Waffle_Return and Waffle_Explode_Death begin. switchAnimation
        // is called at time 0 of Waffle_Split, together with the cut to the split pose, so that
        // both changes fall on the same moment.
        return new("Waffle", "Turn Death")
        {
            {
                "Fly",
                Loop(0.4,
                    Pose(0.1, Turn("wing", -28), Turn("far-wing", 28)), Pose(0.3, Turn("wing", 24), Turn("far-wing", -24)), Blink("eyes")),
                SoundAt(0.2f, "level_baroness_waffle_wingflap"), On("Turn", "Waffle_Turn")
            },
            {
                "Waffle_Turn",
                Once(0.25, Pose(0.12, EdgeOn), Settle(0.25)), At<BaronessLevelWaffle>(0.12f, maid => maid.Turn()), On("end", "Fly")
            },
            {
                "Waffle_Tuck_Start",
                Once(1, Lunge(0.2, tucked), During(0.2, 1, Show("cracks"), Shiver("body", 4))), SoundAt(0, "level_baroness_waffle_tuck")
            },
            {
                "Waffle_Split",
                Once(0.1, Cut(0, split, Face("wide", "shout"))),
                At<BaronessLevelWaffle>(0, maid => maid.switchAnimation()), SoundAt(0, "level_baroness_waffle_explode"), On("end", "Apart")
            },
            { "Apart", Loop(0.3, split, Face("wide", "shout"), Sway("body", 8)) },
            {
                "Waffle_Return",
                Once(0.4, Cut(0, Face("blink", "oh")), Land("body", 0.2)), SoundAt(0, "level_baroness_waffle_reform"), On("end", "Fly")
            },
            { "Crumble", Loop(0.3, Beaten, Show("cracks"), Turn("wing", 50), Turn("far-wing", -50), Shiver("body", 4)) },
            {
                "Waffle_Explode_Death",
                Once(1.2, Cut(0, split, Beaten), Spin("body", 2), During(0.6, 1.2, Vanish("body"))),
                SoundAt(0, "level_baroness_waffle_explode")
            },
            { "any", On("Death", "Crumble") },
        };
    }

    private static AnimatorScript WriteCandyCorn()
    {
        var script = new AnimatorScript("Candy corn", "Death");
        // Writes a ring of four states: Run_A, Turn_A, Run_B, Turn_B and back to Run_A. The two
        // halves differ only in their names and in what follows them.
        foreach (var (now, next) in new[] { ("A", "B"), ("B", "A") })
        {
            script.Add("Run_" + now,
                Once(0.7,
                    WindUp(0.35, Turn("body", 6), Face("angry", "shout")), Lunge(0.48, Turn("body", 14), Face("angry", "grin")),
                    Step("foot far-foot", -40, 12, times: 3), Whirl),
                SoundAt(0.44f, "level_baroness_candycorn_bite"), On("end", "Turn_" + now));
            // This turn calls no code. The body is narrow at 0.08 s, shows its mirrored side from
            // 0.12, is narrow again at 0.22 and settles by 0.3, facing as it did before.
            script.Add("Turn_" + now,
                Once(0.3,
                    Pose(0.08, EdgeOn), Cut(0.12, Scale("body", -0.9, 1)), Cut(0.22, EdgeOn), Settle(0.3), Face("blink", "oh"), Whirl),
                On("end", "Run_" + next));
        }
        // Whirl is part of each clip, so the propeller doesn't stop between states. It multiplies
        // the width, so a twist scaled to 1.4 shows 1.4 for two drawings and 0.63 for the next
        // two.
        script.Add("Death", Loop(0.3, Beaten, Stretch("body", 0.15), Scale("twist", 1.4), Sway("body foot far-foot", 14), Whirl));
        script.Add("any", On("Death", "Death"));
        return script;
    }

    /// <summary>A twist that serves as a propeller.</summary>
    internal static Act Whirl => Play("twist", static (ref twist, beat) => twist.Scale.X *= beat.Drawing % 4 < 2 ? 1 : 0.45f);

    /// <summary>
    /// The puff fades from 0.1 s and is gone at 0.25, when the other dust state takes over with its
    /// own.
    /// </summary>
    private static Clip Kicked(string dust) => Once(0.25, Show(dust), Drift(dust, 46, 8, 0.4), During(0.1, 0.25, Vanish(dust))).Briskly();
}
