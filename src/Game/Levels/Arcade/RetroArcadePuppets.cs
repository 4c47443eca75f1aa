/*
 * Builds the animation scripts for the arcade's pests, ships and cabinet parts. Pest makes the
 * common states Idle, WindUp, Shoot and Hurt from a creature's own idle motion, its sounds and an
 * optional attack pose; simpler things list their states directly. Game code plays states by name,
 * as RetroArcadeEnemy does with "Hurt" and RetroArcadeShooter with "Shoot", so a name changed here
 * must change there too. Part names must likewise match the parts of the puppet.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the stitched ones act. All wind up, spit and wince alike; each has its own way of being alive meanwhile.</summary>
internal static class RetroArcadePuppets
{
    /// <summary>
    /// In seconds of the idle loop. The blink is part of the loop and would come round with it:
    /// four times a second for the Spider's 0.25. At exactly 0.6, as for the Pilot, it is still
    /// added.
    /// </summary>
    private const double LongEnoughToBlink = 0.6;
    /// <summary>
    /// Names parted by spaces, so that one act can take several parts.
    /// </summary>
    private const string Legs = "leg-left leg-right", Arms = "arm-left arm-right";

    /// <summary>
    /// Opposite signs make the two wings mirror each other.
    /// </summary>
    public static readonly AnimatorScript Moth = Pest("Moth", 0.5, [Flap("wing-left", 1), Flap("wing-right", -1), Sway("feelers", 8)]);
    public static readonly AnimatorScript Marcher = Pest("Marcher", 0.5, [Step(Legs, 6, 4), Sway("body", 6)]);
    public static readonly AnimatorScript Scissors = Pest("Scissors", 0.33, [Flap("blade-upper", 1), Flap("blade-lower", -1)]);
    public static readonly AnimatorScript Head = Pest("Head", 0.33, [Step(Legs, 8, 4), Sway("feelers", 14), Bob("body", 3)]);
    public static readonly AnimatorScript Segment = Pest("Segment", 0.33, [Step(Legs, 8, 4), Breathe("body", 0.08)], "arcade_pin_thrown");
    public static readonly AnimatorScript Spider = Pest("Spider", 0.25, [Flap("leg-left", 1), Flap("leg-right", -1)]);
    /// <summary>
    /// Whirr narrows the rotor from full width to 0.3 at mid-loop and back. It never reaches 0, so
    /// the part does not vanish edge-on.
    /// </summary>
    public static readonly AnimatorScript Reel = Pest("Reel", 0.33, [Whirr("rotor"), Sway("body", 7)]);
    public static readonly AnimatorScript Bee = Pest("Bee", 0.25, [Flap("wing", 1), Bob("body", 3)]);
    public static readonly AnimatorScript Pilot = Pest("Pilot", 0.6, [Sway("feelers", 12), Sway(Arms, 22), Bob("body", 2)]);
    public static readonly AnimatorScript Tentacle = Pest("Tentacle", 0.33, [Sway("body", 9), Sway("tip", 20, late: 0.2)]);
    public static readonly AnimatorScript Toad = Pest("Toad", 0.9, [Breathe("body", 0.06), Sway(Legs, 8)]);
    public static readonly AnimatorScript Worm = Pest("Worm", 0.8, [Sway("body", 3)]);
    public static readonly AnimatorScript Rocket = Pest("Rocket", 0.25, [Breathe("flame", 0.3)], "arcade_rocket_chipped");

    /// <summary>
    /// The pose is added to the fierce face in both WindUp and Shoot. Pests that name no wind-up
    /// sound wind up in silence.
    /// </summary>
    public static readonly AnimatorScript Robot = Pest(
        "Robot", 0.8, [Sway(Arms, 14), Step(Legs, 5, 4), Whirr("key"), Bob("lid", 2, times: 2)],
        "arcade_robot_spit", "arcade_robot_wind_up",
        Pose(Move("lid", 0, 9), Turn("arm-left", -70), Turn("arm-right", 70), Move("jaw", 0, -7)));

    public static readonly AnimatorScript Mole = Pest(
        "Mole", 0.4, [Sway(Arms, 18), Sway("body", 4)], "arcade_mole_pop_up", "arcade_mole_warning",
        Pose(Turn("arm-left", -60), Turn("arm-right", 60), Move(Arms, 0, 8)));

    public static readonly AnimatorScript Iron = Pest(
        "Iron", 0.6, [Drift("steam", -12, 12, 0.5), Sway("flex", 14), Bob("handle", 2, times: 2), Breathe("jaw", 0.2)]);

    public static readonly AnimatorScript Brush = new("Brush") { { "Sweep", Loop(0.25, Play("bristles", Leaning)) } };
    public static readonly AnimatorScript Car =
        new("Car") { { "Drive", Loop(0.4, Spin("wheel-back wheel-front"), Bob("body", 2, times: 2)) } };
    public static readonly AnimatorScript Saucer = new("Saucer") { { "Hover", Chase(0.5) } };

    /// <summary>
    /// Made without Pest, as it has no face to pull, and so it has no Hurt state. The glow is shown
    /// in WindUp only and is gone once the shot starts.
    /// </summary>
    public static readonly AnimatorScript Turret = new("Turret")
    {
        { "Idle", Loop(0.5, Sway("all", 4)) },
        { "WindUp", Once(0.3, Show("glow"), WindUp(0.25, Squash("all", 0.35))), On("end", "Idle") },
        { "Shoot", Once(0.25, Cut(0, Stretch("all", 0.3)), Settle(0.25)), On("end", "Idle") },
    };

    /// <summary>
    /// The two bools are declared here but read by the Arms layer that WithLongArms adds, so the
    /// names must agree in both places.
    /// </summary>
    public static readonly AnimatorScript Queen = WithLongArms(Pest(
        "Queen", 1.2, [Breathe("body", 0.03), Sway("crown", 5), Sway(Several("fringe", 4), 16, times: 2)], "arcade_queen_spread",
        strain: Pose(Move("crown", 0, 10), Scale("jaw", 1.1, 1.8)), bools: "LeftTentacle RightTentacle"));

    public static readonly AnimatorScript Works =
        new("Works") { { "Run", Loop(3, Spin("cog-left", 0.5), Spin("cog-right", -0.5), Spin("crank")) } };
    public static readonly AnimatorScript Lamps = new("Lamps") { { "Run", Chase(1) } };
    /// <summary>
    /// The level plays the state named after its count of beaten waves, the last one on winning.
    /// Twelve waves need states "1" to "12".
    /// </summary>
    public static readonly AnimatorScript Sampler = Embroidery(portraits: 12);

    /// <summary>In state 3, the third portrait is sewn from top to toe, and the first two are done.</summary>
    private static AnimatorScript Embroidery(int portraits)
    {
        // Each portrait takes this many rows, so the art needs 12 times 4, or 48, numbered from 1.
        const int Rows = 4;
        const double SecondsEach = 0.3;
        // The bare cloth, before any wave is beaten.
        var sampler = new AnimatorScript("Sampler") { { "0", Loop(1) } };
        for (var i = 1; i <= portraits; i++)
        {
            // The rows of earlier portraits. For state 3 this is 8, so its own rows are 9 to 12.
            var before = (i - 1) * Rows;
            // Each cut shows all rows up to its own, not just the new one, so a state needs
            // nothing from the state before. The cuts come at 0, 0.3, 0.6 and 0.9 of a state 1.2
            // seconds long.
            var sewing = Enumerable.Range(1, Rows).Select(row => Cut((row - 1) * SecondsEach, Show(Several("row", before + row))));
            sampler.Add($"{i}", Once(Rows * SecondsEach, [.. sewing]));
        }
        return sampler;
    }

    /// <param name="strain">What it does to attack, besides pulling a face.</param>
    private static AnimatorScript Pest(
        string name, double seconds, Act[] life, string shot = "arcade_pin_dropped", string? windUp = null, Gesture? strain = null,
        string bools = "")
    {
        // Without a strain an empty pose is joined on, and only the eyes change.
        var fierce = Pose(Swap("eyes", "cross"), strain ?? Pose());
        var back = On("end", "Idle");
        // WindUp pulls back for 0.3 seconds and holds until 0.8. Shoot snaps to its pose at once
        // and settles by 0.4. These three attack and hurt states return to Idle by themselves, so
        // a Hurt that cuts off a WindUp does not lead back into it.
        return new(name, bools: bools)
        {
            { "Idle", Loop(seconds, seconds < LongEnoughToBlink ? life : [.. life, Blink("eyes")]) },
            {
                "WindUp", Once(0.8, WindUp(0.3, fierce, Squash("all", 0.15)), Hold(0.8), Shiver("all", 2)),
                windUp is null ? [back] : [SoundAt(0, windUp), back]
            },
            { "Shoot", Once(0.4, Cut(0, fierce, Stretch("all", 0.2)), Settle(0.4, fierce)), SoundAt(0, shot), back },
            { "Hurt", Once(0.3, Swap("eyes", "hurt"), Land("all", 0.15), Shiver("all", 2)), back },
        };
    }

    /// <summary>The arm on the side from which it will come unrolls and points there. No hit interrupts that.</summary>
    private static AnimatorScript WithLongArms(AnimatorScript queen)
    {
        // A layer of its own, so that Hurt or Shoot can play on the rest of her while an arm
        // points. The state lasts as long as its bool is set, and a change of sides goes through
        // Rest.
        queen.Add(new AnimatorLayer("Arms")
        {
            { "Rest", Loop(1.2, Sway(Arms, 12)), On("LeftTentacle", "Left"), On("RightTentacle", "Right") },
            { "Left", Pointing("left"), SoundAt(0, "arcade_tentacle_warning"), On("!LeftTentacle", "Rest") },
            { "Right", Pointing("right"), SoundAt(0, "arcade_tentacle_warning"), On("!RightTentacle", "Rest") },
        });
        return queen;

        // The short arm is hidden while the long one shows, or she would have both on that side.
        static Clip Pointing(string side) => Loop(0.25, Hide($"arm-{side}"), Show($"long-{side}"), Sway($"long-{side}", 6));
    }

    /// <summary>
    /// Two pictures, each for half the loop: with 0.5 seconds the lamps change every 0.25.
    /// </summary>
    private static Clip Chase(double seconds) =>
        Loop(seconds, Cut(0, Swap("lamps", "lamps-1")), Cut(seconds / 2, Swap("lamps", "lamps-2")));

    /// <summary>
    /// Turns 16 one way at a quarter of the loop and 16 the other way at three quarters. The sine
    /// is 0 at both ends, so the loop closes without a jump, and += leaves room for other acts on
    /// the same part.
    /// </summary>
    private static Act Flap(string part, int way) =>
        Play(part, (ref wing, beat) => wing.Turn += way * 16 * MathF.Sin(beat.Share * MathF.Tau));

    /// <summary>Something flat that turns about an upright pin.</summary>
    private static Act Whirr(string part) =>
        Play(part, static (ref blade, beat) => blade.Scale.X *= 0.3f + 0.7f * MathF.Abs(MathF.Cos(beat.Share * MathF.PI)));

    /// <summary>
    /// A full sine per loop, 20 to either side, starting and ending upright so that the sweep
    /// repeats smoothly.
    /// </summary>
    private static void Leaning(ref Stance part, Beat beat) => part.Lean += 20 * MathF.Sin(beat.Share * MathF.Tau);
}
