/*
 * Write builds the animator script once: the moves on foot, the parry, the hit, two intros, a pose
 * for each aimed great shot, and a separate layer for the arm. The moves share one table of
 * conditions, Ways, from which Leave and LeaveAtEnd make their transitions. The animation
 * controller sets the flags those conditions name, and some cues call back into it and into the
 * weapon manager.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The stitched heroes, who carry their pea-shooters upright like candles.</summary>
internal static class ArcadePlayerPuppet
{
    private const string Feet = "foot-back foot-front";

    /// <summary>
    /// Exactly one of these holds at any moment: dashing beats all, then the ground splits by MoveX
    /// and the air by NearLanding. A new condition must keep it so, or a state may have two ways
    /// out or none.
    /// </summary>
    private static readonly (string State, string When)[] Ways =
    [
        ("Dash", "Dashing"),
        ("Idle", "!Dashing, Grounded, MoveX = 0"),
        ("Run", "!Dashing, Grounded, MoveX != 0"),
        ("Jump", "!Dashing, !Grounded, !NearLanding"),
        ("Landing", "!Dashing, !Grounded, NearLanding"),
    ];

    private static readonly Gesture Tucked = Pose(Move(Feet, 0, 14), Squash("body", 0.14), Move("body", 0, 4), Swap("mouth", "oh"));
    private static readonly Gesture Flat = Pose(Turn("body", -62), Move("body", -22, 4), Move(Feet, -26, 10), Swap("eyes", "cross"));

    /// <summary>
    /// Static fields are filled in the order they are written, so this must stay below Ways, Tucked
    /// and Flat, which Write reads.
    /// </summary>
    public static readonly AnimatorScript Script = Write();

    /// <summary>
    /// A state names itself as an exception so that it does not restart at every step:
    /// Leave("Idle") gives the other four ways. Turn excepts Idle and Run, so on the ground it
    /// plays to its end.
    /// </summary>
    private static IEnumerable<StateNote> Leave(params string[] except) =>
        Ways.Where(way => !except.Contains(way.State)).Select(way => On(way.When, way.State));

    /// <summary>
    /// For clips that should finish first. All five ways are open, and OnParry is cleared so that a
    /// press left over from the clip does not set off a parry after it.
    /// </summary>
    private static IEnumerable<StateNote> LeaveAtEnd() => Ways.Select(way => On($"end, {way.When}", way.State, clears: "OnParry"));

    private static Cue Footfall(float seconds) => At<LevelPlayerAnimationController>(seconds, static player => player.OnRunDust());

    private static AnimatorScript Write()
    {
        // Jump, Landing and Parry list this, so a parry can begin only in the air, and one can
        // follow another.
        var parry = On("OnParry", "Parry");
        var proud = Pose(Stretch("all", 0.12), Face("happy", "grin"), Move("hand-back", -4, 18));
        // The names must match what the code sets: first the triggers, then the flags, then the
        // numbers. Grounded starts true, so the hero does not begin with a jump.
        var script = new AnimatorScript(
            "Stitched hero", "OnParry OnFire", "Grounded=true Dashing Turning Intro NearLanding NearDashEnd",
            "MoveX MoveY LookX LookY ArmVariant")
        {
            { "Idle", Loop(1.2, Breathe("body", 0.04), Blink("eyes"), Sway("cap", 3), Bob("hand-back", 2)), [.. Leave("Idle")] },
            {
                "Run", Loop(1 / 3.0, Step(Feet, 30, 10), Bob("body", 5, times: 2), Turn("cap", 6), Swing("hand-back", 10)),
                [Footfall(0), Footfall(1 / 6f), On("Turning", "Turn"), .. Leave("Run")]
            },
            { "Turn", Once(0.08, Cut(0, Scale("all", 0.5, 1))), [.. Leave("Idle", "Run"), .. LeaveAtEnd()] },
            { "Jump", Loop(0.3, Tucked, Step(Feet, 8, 4), Bob("cap", 3)), [parry, .. Leave("Jump")] },
            { "Landing", Loop(0.3, Stretch("body", 0.08), Move("cap", 0, 6), Move("hand-back", -3, 14)), [parry, .. Leave("Landing")] },
            { "Dash", Loop(0.2, Flat, Scale("all", 1.15, 0.8), Step(Feet, 8, 4)), [On("NearDashEnd", "Dash_End"), .. Leave("Dash")] },
            { "Dash_End", Once(0.15, Cut(0, Flat), Pose(0.15, Turn("body", -30), Move("body", -10))), [.. Leave("Dash")] },
            {
                "Parry", Once(0.3, Spin("body"), Move("body", 0, 18), Move(Feet, 0, 20), Face("cross", "shout")).Briskly(),
                [parry, .. Leave("Jump", "Landing"), .. LeaveAtEnd()]
            },
            {
                "Hit", Once(0.35, Face("hurt", "shout"), Show("tuft"), Move("cap", -4, 14), Turn("body", 18), Shiver("all", 3)),
                [AtEnd<LevelPlayerAnimationController>(static player => player.onHitAnimationComplete()), .. LeaveAtEnd()]
            },

            // One is pulled up by its thread, the other has its hat sewn on last.
            {
                "Intro_Brimble",
                Once(1.1, WindUp(0.3, Squash("all", 0.4), Swap("eyes", "blink")), Lunge(0.5, proud), Hold(0.9), Settle(1.1)),
                On("end", "Idle")
            },
            {
                "Intro_Tolvar",
                Once(1.1,
                    Lunge(0.2, Move("cap", 0, 34), Turn("cap", 30), Show("tuft"), Swap("mouth", "oh")), Lunge(0.55, proud), Settle(1.1)),
                On("end", "Idle")
            },
        };

        // It puffs up for a great shot, and the machine has none.
        (string, int)[] aims = [("Forward", -80), ("Up", 0), ("Down", -170), ("Diagonal_Up", -40), ("Diagonal_Down", -125)];
        // Five aims in two places make ten states, named like "Ex.Diagonal_Up_Air". An arm at 0
        // degrees points straight up and -80 is nearly level.
        foreach (var (name, degrees) in aims)
            foreach (var (place, feet) in new[] { ("Ground", Move("foot-back", -6)), ("Air", Move(Feet, 0, 8)) })
            {
                // Repeated in each stage of the clip, so that arm and feet hold still while body
                // and face change.
                var aim = Pose(feet, Turn("hand-front", degrees));
                // The weapon manager is told to fire at 0.17 seconds, with the lunge, and told of
                // the end when the clip is over. Without that last cue it would not learn that the
                // pose is done.
                script.Add($"Ex.{name}_{place}",
                    Once(0.5,
                        WindUp(0.125, aim, Squash("body", 0.25), Face("cross", "oh")),
                        Lunge(0.17, aim, Stretch("body", 0.15), Face("hurt", "shout")),
                        Settle(0.5, aim, Face("dizzy", "oh"))),
                    [
                        At<LevelPlayerWeaponManager>(0.17f, static weapons => weapons._WeaponFireEx()),
                        AtEnd<LevelPlayerWeaponManager>(static weapons => weapons._WeaponEndEx()),
                        .. LeaveAtEnd(),
                    ]);
            }
        // A layer of its own, so a shot can jerk the arm without breaking off the step or breath
        // beneath. The "any" entry lets a new shot start it again from whatever it is doing.
        script.Add(new AnimatorLayer("Arm")
        {
            { "Rest" },
            { "Kick", Once(0.17, Land("hand-front", 0.35), Swap("eyes", "cross")).Briskly(), On("end", "Rest") },
            { "Jerk", Once(0.17, Recoil("hand-front", -3, 10), Swap("eyes", "blink")).Briskly(), On("end", "Rest") },
            { "any", On("OnFire, ArmVariant = 0", "Kick"), On("OnFire, ArmVariant = 1", "Jerk") },
        });
        return script;
    }
}
