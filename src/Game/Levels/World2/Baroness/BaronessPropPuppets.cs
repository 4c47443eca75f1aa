/*
 * Holds the animation scripts of the level's small props: shots, cadets, beans, the cream splash
 * and the wafer platform. Most are built once and shared, while Gum and Cadet build a new script
 * for the colour they are given. Clips also drive the game: the platform's and the bean's call
 * back into their components at set times. Code outside starts some states by name and sets
 * triggers, so those strings must stay in step with it.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the small sweets act.</summary>
internal static class BaronessPropPuppets
{
    public static readonly AnimatorScript Lump = Shots.Bursting("Lump", Loop(1.1, Spin("shot", -1)));

    public static readonly AnimatorScript Square = new("Square") { { "Fly", Loop(0.3, Sway("all", 9)) } };

    public static readonly AnimatorScript Peppermint = new("Peppermint") { { "Roll", Loop(1, Spin("mint", -1)).Briskly() } };

    public static readonly AnimatorScript Ghost =
        new("Wrapper") { { "Float", Loop(0.8, Sway("wing far-wing", 24), Breathe("all", 0.05)) } };

    public static readonly AnimatorScript Kernel = WriteKernel();

    public static readonly AnimatorScript Bean = WriteBean();

    public static readonly AnimatorScript Splash = WriteSplash();

    /// <summary>
    /// The flight clips sit on layer 0 and Brow on layer 1, the numbers BaronessLevelPlatform
    /// passes to Play, so she can sweat without breaking off a flap. Only Fast counts towards
    /// sweating, once a loop: with a count of 4 the fifth flap brings it, after about 1.25 seconds.
    /// </summary>
    public static readonly AnimatorScript Platform = new("Wafer")
    {
        { "Idle", Flapping(0.6, "prim") },
        { "Slow", Flapping(0.9, "grin") },
        { "Fast", Flapping(0.25, "oh"), At<BaronessLevelPlatform>(0.1f, wafer => wafer.SweatCounter()) },
        new AnimatorLayer("Brow")
        {
            { "Dry" },
            { "Sweat", Once(0.5, Show("sweat"), Drift("sweat", 30, -24, 0.4)), On("end", "Dry") },
        },
    };

    public static AnimatorScript Gum(string colour) => Shots.Bursting("Gum", Loop(0.4, Swap("shot", colour), Breathe("shot", 0.08)));

    /// <summary>
    /// The colour is swapped in again in each state, so a new state needs the swap too. In Death
    /// the burst, the vanishing body and the sound all start at 0.5.
    /// </summary>
    public static AnimatorScript Cadet(string colour) => new("Cadet")
    {
        { "March", Loop(0.5, Swap("ball", colour), Sway("body", 8), Sway("twist", 16, times: 2), Blink("eyes")) },
        { "Halt", Loop(0.3, Swap("ball", colour), Face("wide", "oh"), Shiver("body", 2)) },
        {
            "Death",
            Once(0.8,
                Swap("ball", colour), Face("dizzy", "wail"), Spin("body", 2),
                During(0.5, 0.8, Show("burst"), Vanish("body"), Pop("burst"))),
            SoundAt(0.5f, "level_baroness_jellybean_death"), GoneAtEnd()
        },
    };

    /// <summary>
    /// The wing beats scale with the length: 0.6 seconds puts the upper and lower poses at 0.15 and
    /// 0.45. The far wing mirrors the near one by the opposite sign.
    /// </summary>
    private static Clip Flapping(double seconds, string mouth) => Loop(seconds,
        Swap("mouth", mouth),
        Pose(seconds * 0.25, Turn("wing", -14), Turn("far-wing", 14)), Pose(seconds * 0.75, Turn("wing", 36), Turn("far-wing", -36)),
        Blink("eyes"));

    /// <summary>
    /// The bite sounds at 0.9, just as the shouting mouth closes. OnDeath leads to Burst from any
    /// state, and Burst removes the object at its end.
    /// </summary>
    private static AnimatorScript WriteKernel() => new("Kernel", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        {
            "Float",
            Loop(1.2, Sway("shot", 10), BaronessServantPuppets.Whirl, During(0.6, 0.9, Swap("mouth", "shout"))),
            SoundAt(0.9f, "level_baroness_candycorn_mini_bite")
        },
        { "Burst", Once(0.25, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7), During(0.12, 0.25, Vanish("burst"))), GoneAtEnd() },
        { "any", On("OnDeath", "Burst") },
    };

    private static AnimatorScript WriteBean()
    {
        // Shared by the antic, Up and Down, so the pike stays levelled through the whole jump.
        var presenting = Pose(Turn("pike", -75), Move("pike", 0, 10));
        // No transition here leads into Jellybean_Jump_Antic or Jellybean_Jump_Land; they have to
        // be played by name. In between, the antic runs into Up by itself, Land turns Up into
        // Down, and Down loops until the landing is played. Run asks for a jump near the end of
        // every loop by calling StartJump.
        var script = new AnimatorScript("Bean", "OnDeath Land", bools: "Parry", ints: "Variant MaxVariants")
        {
            {
                "Run",
                Loop(1.25, Step("foot far-foot", -30, 10, times: 5), Bob("body", 4, times: 5), Sway("twist pike", 6, times: 5)),
                At<BaronessLevelJellybeans>(1.2f, bean => bean.StartJump())
            },
            { "Jellybean_Jump_Antic", Once(0.35, WindUp(0.3, presenting, Squash("body", 0.3), Face("blink", "oh"))), On("end", "Up") },
            { "Up", Loop(0.3, presenting, Stretch("body", 0.15), Swap("mouth", "shout")), On("Land", "Down") },
            { "Down", Loop(0.3, presenting, Face("wide", "oh"), Sway("foot far-foot", 20)) },
            { "Jellybean_Jump_Land", Once(0.2, Land("body")), On("end", "Run") },
            { "any", On("OnDeath", "Jellybean_Death_A") },
        };
        Fall("Jellybean_Death_A", Spin("body", 1));
        // OnDeath always picks A; this one comes only when played by name.
        Fall("Jellybean_Death_B", Melt("body", 0.6));
        return script;

        // The given act fills the first 0.3 seconds, then the body gives way to the burst on the
        // same beat as the sound.
        void Fall(string state, Act how) => script.Add(state,
            Once(0.5,
                Face("dizzy", "wail"), During(0, 0.3, how), During(0.3, 0.5, Hide("body foot far-foot"), Show("burst"), Pop("burst"))),
            SoundAt(0.3f, "level_baroness_jellybean_death"), GoneAtEnd());
    }

    /// <summary>It bubbles before it spurts.</summary>
    private static AnimatorScript WriteSplash()
    {
        // The index is the SplashType: 0 spurts to 0.75, 1 to 0.88, and any other value falls
        // through to the full height. A further height also needs its own transition in Bubble.
        double[] heights = [0.75, 0.88, 1];
        var script = new AnimatorScript("Cream", ints: "SplashType")
        {
            {
                "Bubble",
                Once(0.3, Pop("puddle"), Shiver("puddle", 2)),
                On("end, SplashType = 0", "Spurt_0"), On("end, SplashType = 1", "Spurt_1"), On("end", "Spurt_2")
            },
        };
        // Each spurt jumps from a tenth to its height by 0.14, sinks back by 0.45 and is gone at
        // 0.48, since the last cut no longer shows it. The puddle fades under it until 0.6.
        for (var type = 0; type < heights.Length; type++)
            script.Add($"Spurt_{type}",
                Once(0.6,
                    Cut(0, Show("spurt"), Scale("spurt", 1, 0.1)),
                    Lunge(0.14, Show("spurt"), Scale("spurt", 1, heights[type])),
                    Pose(0.45, Show("spurt"), Scale("spurt", 1, 0.1)),
                    Cut(0.48), During(0.45, 0.6, Vanish("puddle"))),
                SoundAt(0, "level_baroness_cupcake_splash"), GoneAtEnd());
        return script;
    }
}
