/*
 * Scripts how the boss looks and moves on each of his rides, as tables of states with clips, cues
 * and rows that lead on. Game code sets the triggers and bools or plays a state by name; the cues
 * call back at set moments, so parts of the fight, such as turning the car round or letting the
 * clown fall, wait on these clips. Poses shared between states keep the joins smooth. Static
 * fields are set from top to bottom, so a pose or list of parts must be declared above whatever
 * uses it.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Mr Tumbledown on his four rides. He has one trick: his string is pulled, and everything flies up.</summary>
internal static class ClownPuppets
{
    /// <summary>
    /// One string names several parts, parted by spaces, so that a single Sway or Spin moves them
    /// all. The names must match the parts of the drawing.
    /// </summary>
    private const string Arms = "arm-1 arm-2 fore-1 fore-2", Wheels = "wheel-1 wheel-2", Doors = "door-1 door-2";

    /// <summary>
    /// The six pipes correspond to the pipe numbers 1 to 6 in the helium patterns of
    /// ClownProperties, so those counts belong together.
    /// </summary>
    private static readonly string Pipes = Several("pipe", 6), Horns = Several("horn", 6), Hooves = Several("hoof", 4);

    /// <summary>
    /// Pulled comes first because Wound and Reared are built on it and would otherwise take in a
    /// null. Spread(58, -15) turns the arms by -58 and 58 and the forearms by 15 and -15, so the
    /// two sides mirror each other. Opened narrows the doors to 0.12 of their width.
    /// </summary>
    private static readonly Gesture Pulled = Pose(Spread(58, -15), Move("hat", 0, 12), Face("wide", "laugh")),
        Slack = Pose(Spread(-22, -25), Turn("hat", -22), Face("dizzy", "sad")),
        Wound = Pose(Pulled, Move("ring", 85, 45), Turn("car", -7), Move("car", 14, 14), Lean("jack", -8)),
        Crouched = Pose(Move("jack", 8, -34), Turn("head", 12), Turn("hat", -35), Face("sly", "laugh"), Show("streaks")),
        Reared = Pose(Pulled, Move("ring", 30, -60), Turn("ride", -9), Turn("neck", -24), Turn("leg", -40), Swap("horse-eye", "wild")),
        Spitting = Pose(Turn("ride", 2), Turn("jaw", 32), Spread(30, -20), Face("sly", "laugh"), Swap("horse-eye", "wild")),
        Bucking = Pose(Spread(35, -10), Face("dizzy", "oh"), Turn("jaw", 25), Swap("horse-eye", "wild")),
        Thrown = Pose(Hide("steed"), Move("jack", -20, 70), Spread(40, -10), Turn("leg", -60), Move("hat", 0, 30), Face("wide", "oh")),
        Opened = Pose(Scale(Doors, 0.12, 1), Move("ring", 0, -55), Spread(14, -10), Face("wide", "laugh")),
        Toppled = Pose(Spread(-50, -70), Turn("head", 16), Move("head", -10, -22), Turn("hat", -28), Face("dizzy", "sad"));

    /// <summary>
    /// No row leads to the two Move states or Dash_Start, so they have to be played by name. In
    /// Dash, the row for End with BumperDeath stands before the one for End alone, as End holds in
    /// both cases and the death must win. Dash_End calls FlipSprite at 0.33, when the car is
    /// squeezed to 0.15 of its width, so the change of side hardly shows. Bumper_Death switches off
    /// harm by touch at once and calls end_bumper_car_cr at 0.8; Fall then hides the wheel that was
    /// flung away.
    /// </summary>
    public static readonly AnimatorScript Dodgem = new("Mr Tumbledown", "Continue End", "BumperDeath")
    {
        // Until somebody pulls, he is only a toy left in a car.
        {
            "Intro",
            Loop(1.6, Slack, Face("blink", "grin"), Turn("head", 24), Move("jack", 0, -16), Sway("ring", 12)),
            On("Continue", "Intro_End")
        },
        {
            "Intro_End",
            Once(1.1,
                Lunge(0.15, Pulled, Move("ring", 80, 40), Move("jack", 0, 30)), Pose(0.35, Face("wide", "oh")),
                Lunge(0.5, Pulled, Move("ring", 80, 40), Move("jack", 0, 30)), Hold(0.75), Settle(1.1, Face("sly", "grin"))),
            On("end", "Idle")
        },
        { "Idle", Loop(0.6, Blink("eyes"), Bob("jack", 5), Sway(Arms, 8), Sway("hat pompom ring flag", 8), Shiver("shell", 1)) },
        { "Move_Forward", Drive(1), Brakes, On("end", "Idle") },
        { "Move_Back", Drive(-1), Brakes, On("end", "Idle") },
        {
            "Dash_Start",
            Once(1, Lunge(0.18, Wound), During(0.2, 1, Shiver("car", 3), Sway(Arms, 12, times: 4), Spin(Wheels, -4))),
            On("Continue", "Dash")
        },
        {
            "Dash",
            Loop(0.25, Crouched, Shiver("streaks", 5), Sway("pompom flag ring", 14), Spin(Wheels, -1)),
            On("End, BumperDeath", "Bumper_Death"), On("End", "Dash_End")
        },
        {
            "Dash_End",
            Once(0.7,
                Lunge(0.1, Turn("car", 5), Lean("jack", 10), Turn("hat", 30), Spread(55, 0), Face("blink", "oh")),
                Pose(0.33, Scale("car", 0.15, 1), Spread(60, 0)), Lunge(0.5, Spread(40, 0), Face("sly", "grin")), Settle(0.7)).Briskly(),
            Sparks, ShakeAt(0, 6, 0.2f), At<ClownLevelClown>(0.33f, static clown => clown.FlipSprite()),
            On("end", "Idle")
        },
        {
            "Bumper_Death",
            Once(0.8,
                Lunge(0.12, Turn("car", 16), Move("car", 0, 26), Move("jack", -10, 50), Pulled, Move("wheel-2", 60, 70)),
                Settle(0.5, Slack, Turn("car", -6), Move("wheel-2", 190, 0)), During(0.4, 0.8, Dizzy("head"))),
            Sparks, ShakeAt(0, 14, 0.5f), At<ClownLevelClown>(0, static clown => clown.HurtsOnTouch = false),
            At<ClownLevelClown>(0.8f, static clown => clown.end_bumper_car_cr()),
            On("end", "Fall")
        },
        { "Fall", Loop(0.4, Pulled, Face("dizzy", "oh"), Turn("car", 25), Hide("wheel-2"), Sway(Arms, 25)) },
    };

    /// <summary>
    /// The pipes stay hidden during Rise and pop up over the first 0.6 of Helium_Intro_End. SetHead
    /// is called at 0.35, at the top of the lunge, so the head changes while everything is flying
    /// up. Pump has no row leading to it and falls back to Helium_Idle by itself. Dead can cut in
    /// from any state and has no way out.
    /// </summary>
    public static readonly AnimatorScript Bottle = new("Gas bottle", "Continue Dead")
    {
        {
            "Rise",
            Loop(0.5, Hide(Pipes), Spread(-25, -20), Shiver("jack", 1.5), Sway("needle ring", 15)),
            On("Continue", "Helium_Intro_End")
        },
        {
            "Helium_Intro_End",
            Once(1.2,
                WindUp(0.15, Squash("jack", 0.12)), Lunge(0.35, Spread(80, 30), Move("ring", 0, -40), Stretch("jack", 0.05)), Settle(1.2),
                During(0, 0.6, Pop(Pipes, 1))),
            At<ClownLevelClownHelium>(0.35f, static bottle => bottle.SetHead()), On("end", "Helium_Idle")
        },
        { "Helium_Idle", Loop(1, Breathe("jack", 0.015), Sway(Arms, 7), Sway("needle ring", 14), Sway(Horns, 4)) },
        {
            "Pump",
            Once(0.65,
                Lunge(0.12, Spread(75, 35), Move("ring", 0, -45), Turn("needle", -110), Scale(Horns, 1.15), Squash("jack", 0.04)),
                Hold(0.3), Settle(0.65)),
            SoundAt(0, "clown_helium_tanks"), On("end", "Helium_Idle")
        },
        { "Dead", Loop(0.3, Spread(110, 40), Sway(Arms, 20), Sway(Horns, 20), Spin("needle"), Shiver("jack", 3)) },
        { "any", On("Dead", "Dead") },
    };

    /// <summary>
    /// This script lists no triggers or bools, so its states are chosen by name. Inflate and Blow
    /// return to Idle at their end, while Leak and Whizz loop until another state is played.
    /// </summary>
    public static readonly AnimatorScript BalloonHead = new("Balloon head")
    {
        { "Idle", Loop(1.4, Blink("eyes"), Breathe("head", 0.03), Sway("head hat pompom", 4)) },
        { "Inflate", Once(0.7, Pop("head", 3), Face("wide", "laugh")), On("end", "Idle") },
        {
            "Blow",
            Once(0.65,
                Lunge(0.15, Squash("head", 0.12), Face("blink", "puff"), Move("hat", 0, 16)), Hold(0.35),
                Settle(0.65, Face("sly", "grin"))),
            On("end", "Idle")
        },
        { "Leak", Loop(0.5, Face("dizzy", "oh"), Dizzy("head", 6, times: 1), Breathe("head", 0.1, times: 2), Sway("hat", 18)) },
        { "Whizz", Loop(0.25, Face("wide", "puff"), Stretch("head", 0.25), Sway("head", 12)) },
    };

    /// <summary>
    /// Spit is a bool and must stay set for as long as the horse spits; clearing it leads back to
    /// Idle. Rear has no row for its end, so it waits for Spit or Dead. After Dead the horse bucks
    /// until Fall arrives, then the fall leads on to Thrown, which calls clown_fall_cr at its very
    /// start. Paint runs as a layer beside all this, so the colour can change in any state.
    /// </summary>
    public static readonly AnimatorScript Horse = new("Merry-go-round", "Dead Fall", "IsWave Spit")
    {
        {
            "Idle",
            Loop(0.9,
                Blink("eyes"), Sway("ride", 2.5), Sway(Hooves, 16), Sway("neck tail plume", 5), Bob("jack", 10), Sway(Arms, 12),
                Sway("hat pompom ring leg", 8)),
            On("Spit", "Spit")
        },
        {
            "Rear",
            Once(0.7, Lunge(0.25, Reared), During(0.2, 0.7, Sway(Hooves, 28, times: 2), Shiver("neck", 2))),
            SoundAt(0, "clown_horse_clown"), On("Spit", "Spit")
        },
        { "Spit", Loop(0.3, Spitting, Shiver("neck", 3), Sway("tail plume pompom", 14)), On("!Spit", "Idle") },
        {
            "Buck",
            Loop(0.45, Bucking, Sway("ride", 11), Bob("jack", 26), Sway(Hooves, 35), Sway(Arms, 25), Sway("neck hat tail", 14)),
            On("Fall", "Fall")
        },
        {
            "Fall",
            Once(0.6, WindUp(0.25, Bucking, Turn("ride", 14)), Lunge(0.55, Bucking, Move("jack", -20, 70), Face("wide", "oh"))),
            SoundAt(0.1f, "clown_horse_death_slide"), On("end", "Thrown")
        },
        { "Thrown", Once(1, Thrown, Sway(Arms, 25, times: 3)), At<ClownLevelClownHorse>(0, static horse => horse.clown_fall_cr()) },
        { "any", On("Dead", "Buck") },
        Paint(),
    };

    /// <summary>
    /// IsWave has to be listed here because the Paint layer tests it; setting it keeps the
    /// riderless horse in the same colour as the one before.
    /// </summary>
    public static readonly AnimatorScript RunawayHorse = new("Runaway horse", bools: "IsWave")
    {
        { "Gallop", Loop(0.3, Turn("jaw", 20), Sway(Hooves, 35), Sway("neck tail plume", 10)) },
        Paint(),
    };

    /// <summary>
    /// Clearing IsAttacking during Face_Attack_Intro doesn't cut it short: the doors still open
    /// over 0.9 seconds, and Face_Attack then leads back to Idle. The intro ends in the Opened pose
    /// that the attack loop holds, and Swing_Death ends in the Toppled pose and canopy tilt of
    /// Face_Death, so neither join jumps; change such pairs together. Rise has no row of its own
    /// leading on, and Dip has none leading to it.
    /// </summary>
    public static readonly AnimatorScript Tower = new("Tower", "OnDeath", "IsAttacking")
    {
        { "Rise", Loop(1, Face("sly", "grin"), Shiver("head", 1), Bob("topper", 30), Sway("pompom ring", 8)) },
        {
            "Dip",
            Once(0.5, WindUp(0.4, Move("canopy", 0, -30), Spread(-12, -10), Face("blink", "puff"), Move("ring", 0, -55)), Cut(0.5)),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.6, Blink("eyes"), Sway("head", 3), Sway("hat pompom ring", 6), Sway(Arms, 6), Sway("canopy", 0.4)),
            On("IsAttacking", "Face_Attack_Intro")
        },
        {
            "Face_Attack_Intro",
            Once(0.9,
                WindUp(0.4, Squash("head", 0.1), Spread(-25, -20), Face("sly", "puff")), Lunge(0.65, Opened),
                During(0, 0.5, Shiver(Doors, 3))),
            On("end", "Face_Attack")
        },
        { "Face_Attack", Loop(0.8, Opened, Sway(Arms, 12), Bob("head", 10, times: 2), Sway("hat pompom", 8)), On("!IsAttacking", "Idle") },
        {
            "Swing_Death",
            Once(0.8,
                Lunge(0.1, Spread(18, -15), Face("wide", "oh"), Stretch("head", 0.1), Move("ring", 0, -90)), Hold(0.35),
                Lunge(0.7, Toppled, Turn("canopy", 3))),
            On("end", "Face_Death")
        },
        { "Face_Death", Loop(1, Toppled, Turn("canopy", 3), Move("ring", 0, -90), Dizzy("head", 4), Sway(Arms, 9), Sway("pompom", 20)) },
        { "any", On("OnDeath", "Swing_Death") },
    };

    /// <summary>
    /// The stop at 0.6 falls just after the hold ends at 0.58 and as he is flung the other way by
    /// 0.68. Drive multiplies its leans by the gear, so driving forward leans him -12 and then 12,
    /// and backing does the reverse. As a property, this can stand below Dodgem, which uses it
    /// while it is being built.
    /// </summary>
    private static Cue Brakes => At<ClownLevelClown>(0.6f, static clown => clown.StopMove());

    /// <summary>
    /// Shared by the two crashes, at the end of a dash and at the car's death, and fired on their
    /// first instant together with the shake.
    /// </summary>
    private static Cue Sparks => At<ClownLevelClown>(0, static clown => clown.Spark());

    /// <summary>Both arms alike, as one string moves them.</summary>
    private static Gesture Spread(double shoulders, double elbows) =>
        Pose(Turn("arm-1", -shoulders), Turn("arm-2", shoulders), Turn("fore-1", -elbows), Turn("fore-2", elbows));

    /// <summary>He is left behind by the start and thrown about by the stop.</summary>
    private static Clip Drive(int gear) => Once(0.9,
        Lunge(0.12, Lean("jack", -12 * gear), Turn("hat", -18 * gear), Turn("car", -2 * gear), Spread(20, 0), Face("sly", "grin")),
        Hold(0.58),
        Lunge(0.68, Lean("jack", 12 * gear), Turn("hat", 20 * gear), Spread(40, -30), Face("blink", "laugh")),
        Settle(0.9),
        During(0, 0.6, Spin(Wheels, -2 * gear), Sway("flag ring", 14, times: 3)));

    /// <summary>
    /// Each call builds a new layer, so the two horse scripts don't share one. It starts on
    /// vermilion and follows IsWave both ways, touching only the barrel and muzzle, which the
    /// body's own states leave alone.
    /// </summary>
    private static AnimatorLayer Paint() => new("Paint")
    {
        { "Vermilion", Loop(1, Swap("barrel muzzle", "vermilion")), On("IsWave", "Green") },
        { "Green", Loop(1, Swap("barrel muzzle", "green")), On("!IsWave", "Vermilion") },
    };
}
