/*
 * Animates the octopus in layers that run side by side: the main one for the ride, and others for
 * the gem, the oars and the temper. The main layer sleeps or waits until StartOctopus, passes
 * through Start into Idle, and from there answers Shoot, IsHit and EndOctopus. Some states call
 * back into HarbourPlatformingLevelOctopus at fixed times, so the shot, the sounds and the
 * tentacle switches keep step with the picture. The Gem states have no rules between them and are
 * chosen by playing them.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A ball of twine who carries a parcel, and keeps it level whatever happens under it.</summary>
internal static class HarbourOctopusPuppet
{
    /// <summary>
    /// Shared by Hit and Gurgle, so a shot fired while stunned keeps the stunned face.
    /// </summary>
    private static readonly Gesture Stunned = Pose(Swap("eyes", "out"), Scale("head", 1.1, 1), Turn("mouth", -12), Turn("spout", -25));

    /// <summary>
    /// IsHit is a flag and not a trigger: Hit lasts as long as it is set. Gurgle does not look at
    /// it, so a flag cleared during that shot takes effect only once Gurgle has ended and Hit is
    /// back. Both Shoot and Gurgle fire at 0.22, between the wind-up at 0.17 and the lunge at 0.27;
    /// retiming the gesture means moving the call too.
    /// </summary>
    public static readonly AnimatorScript Script =
        new("Octopus", "StartOctopus StartTentacles Shoot PlayerShooting EndOctopus", bools: "IsHit playerOn")
    {
        {
            "Doze",
            Loop(3, Swap("eyes", "blink"), Breathe("head", 0.02), Sway("mouth", 4), Breathe("spout", 0.12), Sway("skirt", 3)),
            On("playerOn", "Wake"), On("StartOctopus", "Start")
        },
        {
            "Wake",
            Once(0.3, Swap("eyes", "wide"), Land("head", 0.08)),
            At<HarbourPlatformingLevelOctopus>(0, static octopus => octopus.HeadSquishSFX()),
            On("end", "Wait")
        },
        {
            "Wait",
            Loop(1.2, Swap("eyes", "up"), Breathe("head", 0.015), Sway("mouth", 5, 2), Sway("anchor", 10), Blink("eyes")),
            On("StartOctopus", "Start")
        },
        {
            "Start",
            Once(1,
                WindUp(0.25, Swap("eyes", "wide"), Scale("head", 1.08, 1), Show("cheek")),
                Lunge(0.4, Swap("eyes", "wide"), Scale("spout", 1.25), Turn("spout", 20), Turn("mouth", 10)),
                Hold(0.7),
                Settle(1)),
            At<HarbourPlatformingLevelOctopus>(0.3f, static octopus => octopus.RideStartSFX()),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(0.9, Breathe("head", 0.015), Bob("face", 4), Sway("mouth", 4), Sway("skirt", 9), Sway("anchor", 6), Blink("eyes")),
            On("IsHit", "Hit"), On("Shoot", "Shoot"), On("EndOctopus", "End")
        },
        {
            "Shoot",
            Once(0.6,
                WindUp(0.17, Swap("eyes", "blink"), Show("cheek"), Move("face", -16), Scale("spout", 0.7, 1), Scale("head", 1.07, 1)),
                Lunge(0.27, Swap("eyes", "cross"), Move("face", 12), Scale("spout", 1.3), Turn("spout", 22), Turn("mouth", 12)),
                Settle(0.6)),
            At<HarbourPlatformingLevelOctopus>(0.22f, static octopus => octopus.Shoot()),
            On("end", "Idle")
        },
        {
            "Hit",
            Loop(0.8, Stunned, Dizzy("face", 6), Sway("skirt", 12), Sway("anchor", 20)),
            On("EndOctopus", "End"), On("!IsHit", "Idle"), On("Shoot", "Gurgle")
        },
        {
            "Gurgle",
            Once(0.6, Stunned, WindUp(0.17, Show("cheek"), Scale("head", 1.07, 1)), Lunge(0.27, Scale("spout", 1.3)), Settle(0.6)),
            At<HarbourPlatformingLevelOctopus>(0.22f, static octopus => octopus.Shoot()),
            On("EndOctopus", "End"), On("end", "Hit")
        },
        { "End", Loop(0.8, Swap("eyes", "up"), Sway("mouth", 8), Sway("skirt", 6), Sway("anchor", 14)) },
        new AnimatorLayer("Gem")
        {
            { "Dull" },
            { "Shine_A1", Glint("glint-1", 0.25) },
            { "Shine_A2", Glint("glint-1", -0.25) },
            { "Shine_B1", Glint("glint-2", 0.25) },
            { "Shine_B2", Glint("glint-2", -0.25) },
        },
        new AnimatorLayer("Oars")
        {
            { "Rest", Loop(3, Sway("oar-front oar-back", 4)), On("StartTentacles", "Row") },

            // Each changes its place while it is under water.
            {
                "Row",
                Loop(1.2,
                    Pose(0.3, Dipped("oar-front"), Turn("oar-back", -12)),
                    Pose(0.6),
                    Pose(0.9, Dipped("oar-back"), Turn("oar-front", -12)),
                    Pose(1.2)),
                At<HarbourPlatformingLevelOctopus>(0.3f, static octopus => octopus.TentacleFrontSwitch()),
                At<HarbourPlatformingLevelOctopus>(0.9f, static octopus => octopus.TentacleBackSwitch())
            },
        },
        new AnimatorLayer("Temper")
        {
            { "Calm", On("PlayerShooting", "Stung") },
            { "Stung", Once(0.3, Swap("eyes", "cross"), Shiver("mouth", 3)), On("end", "Calm") },
        },
    };

    /// <summary>
    /// The lowest point of a stroke. Row reaches it at 0.3 for the front oar and at 0.9 for the
    /// back one, the same times at which it calls the two switches, so each pair of numbers must
    /// change together.
    /// </summary>
    private static Gesture Dipped(string oar) => Pose(Turn(oar, 40), Move(oar, 0, -40));

    /// <summary>
    /// The sign of turns sets which way the glint spins, and is all that parts A1 from A2 and B1
    /// from B2.
    /// </summary>
    private static Clip Glint(string glint, double turns) => Once(0.35, Show(glint), Spin(glint, turns), Vanish(glint)).Briskly();
}
