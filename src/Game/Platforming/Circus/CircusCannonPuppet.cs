/*
 * Holds three scripts: the elephants, the plank they aim at and the balls they shoot. The number
 * Cannon picks which elephant blows, and the clip itself calls Shoot at the right moment. The
 * plank runs through a cycle moved on by triggers and by its own calls to the level. A ball takes
 * its look from the number Variation and bursts on OnDeath.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Three elephants who draw breath one at a time, and the planks that they aim at.</summary>
internal static class CircusCannonPuppet
{
    private const string Ears = "ear-1 ear-2 ear-3", Trunks = "trunk-1 trunk-2 trunk-3";

    /// <summary>
    /// Both the end of Drop and the start of Raise, so the plank does not jump between them. It
    /// must stay above Plank, whose initializer reads it.
    /// </summary>
    private static readonly Gesture Dropped = Turn("plank", 82);

    /// <summary>
    /// The state "any" lets Droop cut in whatever the elephants are doing, and Droop has no way
    /// back to Idle.
    /// </summary>
    public static readonly AnimatorScript Script = new("Cannon", "Droop", ints: "Cannon")
    {
        {
            "Idle",
            Loop(1.4, Sway(Ears, 7), Sway(Trunks, 2), Blink("eye-1"), Blink("eye-3")),
            On("Cannon = 1", "Shoot_1"), On("Cannon = 2", "Shoot_2"), On("Cannon = 3", "Shoot_3")
        },
        { "Shoot_1", Blow(1), Shot },
        { "Shoot_2", Blow(2), Shot },
        { "Shoot_3", Blow(3), Shot },
        {
            "Droop",
            Once(0.6, Lunge(0.4, Turn(Trunks, 55), Turn(Ears, -40)), Swap("eye-1", "out"), Swap("eye-2", "out"), Swap("eye-3", "out")),
            SoundAt(0, "circus_cannon_droop")
        },
        { "any", On("Droop", "Droop") },
    };

    /// <summary>
    /// Hit starts the spin and SpinStop ends it. When Stop has played out it calls the level's
    /// Drop, while the plank itself falls only on the trigger of that name. It then stays down
    /// until Raise, and ActivatePlatform is called at 0.18, as the plank comes level.
    /// </summary>
    public static readonly AnimatorScript Plank = new("Dunk", "Hit SpinStop Drop Raise")
    {
        { "Ready", Loop(2, Sway("disc", 5)), On("Hit", "Spin") },
        {
            "Spin",
            Loop(0.25, Play("disc", static (ref disc, beat) => disc.Scale.X *= MathF.Cos(MathF.Tau * beat.Share)), Sway("plank", 2.5, 2))
                .Briskly(),
            On("SpinStop", "Stop")
        },
        {
            "Stop",
            Once(0.1, Scale("disc", 0.25, 1), Turn("plank", -5)),
            AtEnd<CircusPlatformingLevelDunkPlatform>(static dunk => dunk.Drop()),
            On("Drop", "Drop")
        },
        { "Drop", Once(0.3, Scale("disc", 0.25, 1), Lunge(0.14, Dropped)), SoundAt(0, "circus_platform_plank_drop"), On("Raise", "Raise") },
        {
            "Raise",
            Once(0.25, Cut(0, Dropped), Lunge(0.18)),
            SoundAt(0, "circus_platform_plank_raise"),
            At<CircusPlatformingLevelDunkPlatform>(0.18f, static dunk => dunk.ActivatePlatform()),
            On("end", "Ready")
        },
    };

    public static readonly AnimatorScript Ball = Balls();

    /// <summary>
    /// Shared by the three shooting states. The call at 0.5 falls into the lunge of Blow, between
    /// 0.44 and 0.52, so the two must be retimed together.
    /// </summary>
    private static StateNote[] Shot =>
    [
        SoundAt(0, "circus_cannon_shoot"), At<CircusPlatformingLevelCannon>(0.5f, static cannon => cannon.Shoot()), On("end", "Idle"),
    ];

    /// <summary>
    /// The number goes into the names of the parts, so Blow(2) moves trunk-2, head-2, ear-2 and
    /// eye-2 and leaves the other elephants still. It has to be 1, 2 or 3.
    /// </summary>
    private static Clip Blow(int n) => Once(0.9,
        WindUp(0.35, Scale($"trunk-{n}", 0.6, 1.35), Scale($"head-{n}", 1.12), Turn($"ear-{n}", 28), Swap($"eye-{n}", "blink")),
        Hold(0.44),
        Lunge(0.52, Scale($"trunk-{n}", 1.15, 0.9), Move($"head-{n}", 10), Turn($"ear-{n}", -22), Swap($"eye-{n}", "wide")),
        Settle(0.9));

    private static AnimatorScript Balls()
    {
        var variations = Enumerable.Range(0, 6).ToList();
        // Variation starts at -1, which matches none of the exits 0 to 5, so a ball stays in Fly
        // until a number is set.
        var script = new AnimatorScript("Ball", "OnDeath", bools: "Parry", ints: "Variant MaxVariants Variation=-1")
        {
            { "Fly", Loop(0.7, Spin("shot", -1)), [.. variations.Select(static i => On($"Variation = {i}", $"Fly_{i}"))] },
            { "Burst", Once(0.2, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7)), GoneAtEnd() },
            { "any", On("OnDeath", "Burst") },
        };
        // Adds the six states that the exits of Fly name, from the same list, so both stay in
        // step: Variation 4 leads to Fly_4, which shows ball-4.
        variations.ForEach(i => script.Add($"Fly_{i}", Loop(0.7, Swap("shot", $"ball-{i}"), Spin("shot", -1)).Briskly()));
        return script;
    }
}
