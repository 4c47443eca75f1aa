/*
 * Describes the dancer, her marbles, the counters and a turning wheel as tables of animation
 * states. The dancer's class starts several states by name and sets triggers, and the tables
 * answer by calling back at set moments: to release her twirl, throw marbles, check a counter's
 * sheen or remove a broken marble. State and parameter names are therefore shared with those
 * classes and must change together. Gestures are built from smaller ones, so an edit to one shows
 * in every pose made from it.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Dancer = Game.VizePalaceRouletteLevelRoulette;

namespace Game;

/// <summary>A dancer whose skirt is a pinwheel: level it is a tutu, tipped up it flings marbles. And what lies about her stage.</summary>
internal static class VizePalaceRoulettePuppets
{
    private const string Hands = "hand-left hand-right", Feet = "foot-front foot-back";

    /// <summary>
    /// Flattens the wheel into a level skirt. Clips that lead to Roulette_Idle settle into it,
    /// since Idle is drawn on the same base.
    /// </summary>
    private static readonly Gesture Tutu = Scale("skirt", 1, 0.42);
    private static readonly Gesture ArmsLow = Pose(Move("hand-left", 8, -56), Move("hand-right", -8, -56), Wrists(70));
    private static readonly Gesture ArmsHigh = Pose(Move("hand-left", 2, 66), Move("hand-right", -2, 66), Wrists(-70));
    private static readonly Gesture Plie = Pose(Move("body", 0, -30), Move("foot-front", -24), Move("foot-back", 24));
    private static readonly Gesture Curtsy = Pose(Tutu, Plie, ArmsLow, Turn("torso", 16), Turn("head", 12), Face("blink", "smile"));

    private static readonly Gesture Coiled = Pose(
        Scale("skirt", 0.85, 0.42), Plie, Turn("torso", -18), Move("hand-left", 150, -24), Move("hand-right", 30, 20), Turn("wheel", 120),
        Face("cross", "tight"));

    private static readonly Gesture Pirouette = Pose(Scale("skirt", 1.05, 0.34), Move("foot-front", 8), Move("foot-back", 10, 42));
    private static readonly Gesture Flinging = Pose(ArmsHigh, Scale("skirt", 0.85), Move("foot-back", 64, 40), Turn("foot-back", 70));

    /// <summary>
    /// Roulette_Travel must end with TwirlStart, or she would spin on the spot, held by stopTwirl.
    /// Roulette_Spin has no way out and lasts until her class plays another state. Its turn is
    /// faked by narrowing the torso to 0.6, cutting to -0.7 and widening to -1, then going back the
    /// same way, so the mirroring falls where she looks thin. Roulette_Attack_Loop lasts 0.5
    /// seconds and throws at 0 and 0.25, an even beat across the seam.
    /// </summary>
    public static readonly AnimatorScript Dancing = new("Dancer", "Continue")
    {
        { "Waiting", Loop(2, Curtsy, Breathe("torso")) },
        {
            "Roulette_Intro",
            Once(1.2,
                Lunge(0.3, Flinging, Face("wide", "shout")), Hold(0.7), Settle(1.2, Tutu), Spin("wheel", 1)),
            On("end", "Roulette_Idle")
        },
        {
            "Roulette_Idle",
            Loop(2,
                Tutu, Spin("wheel", 0.5), Step(Feet, 6, 9, times: 4), Bob("body", 5, times: 2), Sway("torso head", 4),
                Sway(Hands, 18, times: 2), Blink("eyes"))
        },
        {
            // Winds herself up like a top
            "Roulette_Travel",
            Once(1.1, WindUp(0.6, Coiled), Hold(1.1), During(0.6, 1.1, Shiver("body", 3))),
            SoundAt(0, "vize_palace_roulette_wind_up"), AtEnd<Dancer>(static her => her.TwirlStart()), On("end", "Roulette_Spin")
        },
        {
            "Roulette_Spin",
            Loop(0.5,
                Pirouette, ArmsHigh, Face("blink", "smile"), Spin("wheel", 0.75), Turn("body", 3),
                Cut(0), Pose(0.125, Scale("torso", 0.6, 1), Look("face", -14)), Cut(0.17, Scale("torso", -0.7, 1)),
                Pose(0.25, Scale("torso", -1, 1)), Pose(0.375, Scale("torso", -0.6, 1)), Cut(0.42, Scale("torso", 0.7, 1)),
                Pose(0.5)).Briskly(),
            SoundAt(0, "vize_palace_roulette_travel")
        },
        {
            "Roulette_Attack_Start",
            Once(0.8, WindUp(0.45, Tutu, Plie, ArmsLow, Face("cross", "smile")), Lunge(0.65, Flinging, Face("wide", "shout")), Hold(0.8)),
            On("end", "Roulette_Attack_Loop")
        },
        {
            "Roulette_Attack_Loop",
            Loop(0.5, Flinging, Face("wide", "shout"), Spin("wheel", 0.5), Sway("torso", 4), Sway(Hands, 25, times: 2)).Briskly(),
            At<Dancer>(0, static her => her.SpawnMarbleAnimation()), At<Dancer>(0.25f, static her => her.SpawnMarbleAnimation()),
            On("Continue", "Roulette_Attack_End")
        },
        { "Roulette_Attack_End", Once(0.5, Pose(0.25, Curtsy), Settle(0.5, Tutu)), On("end", "Roulette_Idle") },
        {
            // Giddy at last, and in the splits
            "Roulette_Death",
            Loop(1.2,
                Face("beaten", "wail"), Scale("skirt", 0.95, 0.36), Turn("skirt", 9), Move("body", 0, -78), ArmsLow, Turn("turret", -35),
                Move("foot-front", -135, -12), Turn("foot-front", -90), Move("foot-back", 135, -12), Turn("foot-back", 90),
                Sway("torso", 9), Dizzy("head", 6), Sway("wheel", 14))
        },
    };

    /// <summary>
    /// The order of the ways out of Fall matters: Variation 0 and 1 are tested first, and the bare
    /// Ground catches what remains, which is 2. Putting it first would send all marbles to Splat_C.
    /// </summary>
    public static readonly AnimatorScript Marble = new("Marble", "OnDeath Ground", bools: "Parry", ints: "Variant MaxVariants Variation")
    {
        {
            "Fall", Loop(0.4, Spin("shot")).Briskly(),
            On("Ground, Variation = 0", "Splat_A"), On("Ground, Variation = 1", "Splat_B"), On("Ground", "Splat_C"),
            On("OnDeath", "Splat_A")
        },
        { "Splat_A", Shattering(0), Shattered },
        { "Splat_B", Shattering(-18), Shattered },
        { "Splat_C", Shattering(18), Shattered },
    };

    /// <summary>
    /// Start has no clip and serves to choose a branch from IsFirstTime, which is set on the copy
    /// as soon as it is made. Both branches end by clearing the copy away.
    /// </summary>
    public static readonly AnimatorScript Launch = new("Launch", bools: "IsFirstTime")
    {
        { "Start", On("IsFirstTime", "First"), On("!IsFirstTime", "Further") },
        { "First", Flung(Show("puff"), Drift("puff", 0, 0, 1.5), Vanish("puff")), GoneAtEnd() },
        { "Further", Flung(), GoneAtEnd() },
    };

    /// <summary>
    /// Idle_1 and Idle_2 sway in opposite directions, which keeps neighbours out of step; Rise
    /// returns to Idle_1, and isOffset sends it on again. Flip lasts 1.3 seconds and then gives way
    /// to Wobble, which warns that the shelf is about to go: with an open duration of 1.8 the
    /// warning lasts about 0.5, with 2.2 about 0.9. Sparkle has its own layer, so it does not
    /// interrupt the swaying.
    /// </summary>
    public static readonly AnimatorScript Counter = new("Counter", "onSparkle", bools: "isOffset isFlipped")
    {
        { "Idle_1", Loop(0.8, Sway("chip", 12)), Sheen, On("isFlipped", "Flip"), On("isOffset", "Idle_2") },
        { "Idle_2", Loop(0.8, Sway("chip", -12)), Sheen, On("isFlipped", "Flip") },
        {
            "Flip", Once(1.3, Hide("chip"), Show("shelf"), During(0, 0.25, Land("shelf"))),
            SoundAt(0, "vize_palace_roulette_platform_flip"), On("!isFlipped", "Rise"), On("end", "Wobble")
        },
        { "Wobble", Loop(0.25, Hide("chip"), Show("shelf"), Sway("shelf", 5)).Briskly(), On("!isFlipped", "Rise") },
        { "Rise", Once(0.2, Pop("chip")).Briskly(), On("isFlipped", "Flip"), On("end", "Idle_1") },
        new AnimatorLayer("Sparkle")
        {
            { "Dull", On("onSparkle", "Sparkle") },
            { "Sparkle", Once(0.25, Show("spark"), Vanish("spark")), On("end", "Dull") },
        },
    };

    /// <summary>
    /// At 4 degrees a second, 90 seconds make exactly 360, so the loop restarts without a jump.
    /// Change one number and the other must follow.
    /// </summary>
    public static readonly AnimatorScript Wheel = new("Wheel")
    {
        { "Turn", Loop(90, Act.On<SpriteRenderer>(static (wheel, seconds) => wheel.Transform.Angle = seconds * -4)) },
    };

    /// <summary>
    /// Runs at the start of a sway, so CheckSheen counts sways, not seconds, between one sheen and
    /// the next.
    /// </summary>
    private static Cue Sheen => At<VizePalaceRouletteLevelPlatform>(0, static counter => counter.CheckSheen());

    /// <summary>
    /// Without this a broken marble would stay in the scene, since OnAnimEnd is what removes it.
    /// </summary>
    private static Cue Shattered => AtEnd<VizePalaceRouletteLevelMarble>(static marble => marble.OnAnimEnd());

    /// <summary>
    /// Mirrors the turn across the two hands: 70 gives 70 on the left and -70 on the right.
    /// </summary>
    private static Gesture Wrists(double outward) => Pose(Turn("hand-left", outward), Turn("hand-right", -outward));

    /// <summary>
    /// The burst drifts sideways by the given amount, so 0, -18 and 18 make three splats from one
    /// clip. It fades over the second half.
    /// </summary>
    private static Clip Shattering(double aside) =>
        Once(0.2, Hide("shot streak"), Show("burst"), Drift("burst", aside, 20, 0.7), During(0.1, 0.2, Vanish("burst"))).Briskly();

    /// <summary>
    /// The two thrown marbles are common to both branches, and the extra acts play alongside them
    /// in the same half second.
    /// </summary>
    private static Clip Flung(params Act[] more) =>
        Once(0.5, [Drift("marble-1", -70, 520), Drift("marble-2", 50, 620), .. more]).Briskly();
}
