/*
 * Scripts the two halves of the funhouse wall, with the tongue and the kisses that go with it.
 * Script builds one wall for each value of isTongue, calling Mouth for the states of each mouth
 * and Horn for the layer of each horn. The mouths share the base layer with "Idle", so only one is
 * open at a time, while eye, horns and fall run on layers beside it. Horn cues call the wall to
 * shoot, and the mouth's states wait for flags and triggers from the game.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The Knave, who has swallowed the dodgems, and the Queen, whose tongue is a party blower. Each half acts for itself.</summary>
internal static class FunhouseWallPuppet
{
    /// <summary>
    /// The teeth of both mouths, for hiding them all at death. Mouth builds the names for one side
    /// itself, so the two spellings must agree.
    /// </summary>
    private const string Teeth = "upper-top lower-top upper-bottom lower-bottom";
    private const double Unrolled = 690;

    /// <summary>
    /// The drawing shows the tongue unrolled, and this pose folds it: a fifth of the tube's length,
    /// with the coil moved by Unrolled to meet it. It must stay above Tongue, whose initialiser
    /// uses it.
    /// </summary>
    private static readonly Gesture RolledUp = Pose(Scale("tube", 0.2, 1), Move("coil", Unrolled));

    public static readonly AnimatorScript Knave = Script(isTongue: false), Queen = Script(isTongue: true);

    /// <summary>
    /// IsTongue is read only in "In" and "Out". If it is cleared during "Intro", the tongue still
    /// unrolls fully for 0.5 before "Outro" rolls it up. The coil is turned by -170 at both ends,
    /// so that it seems to roll along the tube.
    /// </summary>
    public static readonly AnimatorScript Tongue = new("Tongue", bools: "IsTongue")
    {
        { "In", Loop(1, RolledUp, Hide("tube coil")), On("IsTongue", "Intro") },
        {
            "Intro",
            Once(0.5, Cut(0, RolledUp, Scale("coil", 1.3), Turn("coil", -170)), Pose(0.5)).Briskly(),
            SoundAt(0, "funhouse_wall2_tongue"),
            On("end", "Out")
        },
        {
            "Out",
            Loop(0.25, Play("tube", static (ref tube, beat) => tube.Scale.Y *= 1 + 0.06f * beat.Wave(1)), Sway("feather", 20)).Briskly(),
            On("!IsTongue", "Outro")
        },
        { "Outro", Once(0.35, Pose(0.35, RolledUp, Turn("coil", -170))).Briskly(), On("end", "In") },
    };

    /// <summary>
    /// The cue sits in a loop of 1, so Kiss is called once on each pass, at 0.55, as the lips
    /// lunge.
    /// </summary>
    public static readonly AnimatorScript Kiss = new("Kiss", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        {
            "Fly",
            Loop(1, Pose(0.45, Scale("lips", 0.7, 1.2)), Lunge(0.6, Scale("lips", 1.15, 0.9)), Settle(1), Sway("lips", 8)),
            At<FunhousePlatformingLevelLips>(0.55f, static lips => lips.Kiss())
        },
        { "Burst", Once(0.15, Vanish("lips")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };

    private static AnimatorScript Script(bool isTongue)
    {
        // When isOpen and isTop are both set, the plain isOpen line matches too, so the top
        // mouth's line must stay first. "Dead" sits on the last layer and has no way out. It hides
        // the teeth and swaps the eye over whatever the other layers are playing.
        var script = new AnimatorScript("Wall", "Continue eyeHit Dead hornTop hornBottom", bools: "isTop isOpen")
        {
            {
                "Idle",
                Loop(1.4, Sway("curl-top curl-bottom", 5), Breathe("pip-top pip-bottom", 0.06)),
                On("isOpen, isTop", "Top_Open_Start"),
                On("isOpen", "Bottom_Open_Start")
            },
            new AnimatorLayer("Eye")
            {
                { "Eye_Idle", Loop(1.6, Spin("iris"), Dizzy("iris", 4, 1), Blink("eye")), On("eyeHit", "Eye_Hit") },
                { "Eye_Hit", Once(0.2, Swap("eye", "sore"), Land("eye", 0.12)), On("end", "Eye_Idle") },
            },
            Horn("Top", static wall => wall.ShootProjectileTop()),
            Horn("Bottom", static wall => wall.ShootProjectileBottom()),
            new AnimatorLayer("Fall")
            {
                { "Standing", On("Dead", "Dead") },
                {
                    "Dead",
                    Loop(1.6,
                        Swap("eye", "out"), Hide($"{Teeth} roll-top roll-bottom"), Show("cracks"), Turn("horn-top", -40),
                        Turn("horn-bottom", 55), Sway("horn-top horn-bottom", 6), Turn("curl-top", -35), Turn("curl-bottom", 35),
                        Dizzy("eye", 3, 1))
                },
            },
        };
        Mouth(script, "Top", isTongue);
        Mouth(script, "Bottom", isTongue);
        return script;
    }

    /// <summary>
    /// Adds the open, hold and close states for one side to the base layer. Side must be "Top" or
    /// "Bottom": as written it forms the state names that "Idle" refers to, and in lower case the
    /// part names, such as "upper-top lower-top" and "curl-top".
    /// </summary>
    private static void Mouth(AnimatorScript script, string side, bool isTongue)
    {
        var half = side.ToLowerInvariant();
        var (teeth, curl) = ($"upper-{half} lower-{half}", $"curl-{half}");
        var agape = Pose(Scale(teeth, 1, 0.14), Turn(curl, side == "Top" ? 22 : -22));
        // The rolled tongue is shown behind the Queen's teeth and hidden for the Knave, because
        // both use the same part names.
        var loaded = isTongue ? Show($"roll-{half}") : Hide($"roll-{half}");
        // The Knave's mouth moves on when the clip ends. The Queen's plays her breath and waits
        // for the Continue trigger, so the game decides when her mouth counts as open.
        script.Add(
            side + "_Open_Start",
            Once(0.8,
                loaded, Pose(0.1, Scale(teeth, 1, 0.7)), Pose(0.2), Pose(0.3, Scale(teeth, 1, 0.6)), WindUp(0.42, Scale(teeth, 1, 1.08)),
                Lunge(0.6, agape), Hold(0.8), Shiver(curl, 3)).Briskly(),
            isTongue ? [SoundAt(0, "funhouse_wall2_breath"), On("Continue", side + "_Open")] : [On("end", side + "_Open")]);
        // This is the one state that reads isOpen to close, so a mouth told to shut while still
        // opening finishes opening first.
        script.Add(side + "_Open", Loop(0.4, agape, Sway(curl, 5)), On("!isOpen", side + "_Close"));
        // Starts from the open pose and lets go of it by 0.08, so the teeth snap back to their
        // drawn shape and then settle.
        script.Add(side + "_Close", Once(0.25, Cut(0, agape), Lunge(0.08), Settle(0.25)), On("end", "Idle"));
    }

    /// <summary>
    /// Each horn has its own layer, so both can toot at once and neither disturbs a mouth. The
    /// trigger is "horn" plus side, which must match hornTop or hornBottom in the wall's list. The
    /// shot leaves at 0.55, near the end of the lunge.
    /// </summary>
    private static AnimatorLayer Horn(string side, Action<FunhousePlatformingLevelWall> shoot)
    {
        var half = side.ToLowerInvariant();
        var (horn, bulb) = ($"horn-{half}", $"bulb-{half}");
        return new("Horn " + side)
        {
            { "Quiet", On("horn" + side, "Toot") },
            {
                "Toot",
                Once(0.9,
                    WindUp(0.4, Scale(horn, 0.72, 1.1), Scale(bulb, 1.9, 1.5)),
                    Hold(0.5),
                    Lunge(0.58, Scale(horn, 1.15, 1.3), Scale(bulb, 0.9, 0.4)),
                    Settle(0.9)),
                At(0.55f, shoot),
                On("end", "Quiet")
            },
        };
    }
}
