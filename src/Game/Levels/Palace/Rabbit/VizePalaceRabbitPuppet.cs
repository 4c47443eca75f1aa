/*
 * Describes the rabbit and his two kinds of projectile as tables of animation states, each with a
 * clip, its sounds and its ways out. Triggers and parameters set from code move a table between
 * states, while "end" follows a clip that plays once. The shared gestures serve as the last pose
 * of one state and the base of the next, which keeps the joins smooth. The projectile tables also
 * call back into their projectile when the death clip is over.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How Umbrini acts, and what he conjures. The gloves before the candle do all that he does, only smaller.</summary>
internal static class VizePalaceRabbitPuppet
{
    /// <summary>
    /// Several part names in one string, parted by spaces, let a single act move them together.
    /// </summary>
    private const string Ears = "ear far-ear", Tips = "ear-tip far-ear-tip", Gloves = "glove under-glove";
    /// <summary>
    /// Each name is used once to start a loop and once to stop it, and the two must agree or the
    /// sound would run on. The twirl runs from Idle to Attack_Start, the chant from Attack to
    /// Attack_End.
    /// </summary>
    private const string Chant = "vize_palace_rabbit_attack_loop", Twirl = "stick_twirl";

    private static readonly Gesture Apart = Pose(Move("glove", -60, -14), Move("under-glove", 44, -10));

    /// <summary>
    /// Intro loops on this pose and Intro_Continue winds up from it, so the reveal starts where the
    /// waiting left off.
    /// </summary>
    private static readonly Gesture Fist =
        Pose(Apart, Scale("shadow", 0.9, 0.6), Scale(Ears, 1, 0.35), Swap("eyes", "blink"), Hide("wand"));

    /// <summary>
    /// Attack_Start ends on this pose, Attack loops over it and Attack_End lunges from it. Changing
    /// it alters all three together, which keeps them joined.
    /// </summary>
    private static readonly Gesture Casting = Pose(
        Swap("eyes", "fierce"), Show("spark"), Move("paw", -60, 70), Turn("head", -7), Turn("jaw", 16), Turn("ear", -16),
        Turn("far-ear", 14), Move(Gloves, -10, 16));

    /// <summary>
    /// Death_Start lunges into this pose and Death loops on it. It builds on Apart, then turns the
    /// gloves further.
    /// </summary>
    private static readonly Gesture Limp = Pose(
        Apart, Turn("glove", 40), Turn("under-glove", -30), Swap("eyes", "dizzy"), Squash("shadow", 0.12), Turn("head", 14),
        Turn("jaw", 24), Turn("ear", -55), Turn("ear-tip", -70), Turn("far-ear", 35), Turn("far-ear-tip", 80), Move("paw", 10, -80),
        Turn("wand", 80), Show("stars"));

    /// <summary>
    /// OnAttack is answered in Idle and OnAttackEnd in Attack, so the wind-up and the finish play
    /// to their end before the next step. The "any" entry lets Death break in on other states; the
    /// trigger leads to Death_Start, and the state named Death follows when that clip ends.
    /// </summary>
    public static readonly AnimatorScript Script = new("Rabbit", "Continue OnAttack OnAttackEnd Death")
    {
        // Only a blot, until the hands come together.
        { "Intro", Loop(0.6, Fist, Sway(Gloves, 12), Breathe("shadow", 0.05)), On("Continue", "Intro_Continue") },
        {
            "Intro_Continue",
            Once(1.3,
                WindUp(0.2, Fist, Scale("shadow", 1.05, 0.85)),
                Lunge(0.4, Stretch("shadow", 0.1), Swap("eyes", "wide"), Turn("jaw", 18), Move(Gloves, 0, 14)),
                Pose(0.85, Turn("head", 18), Swap("eyes", "blink"), Turn(Tips, 55), Move("paw", 50, -20), Turn("glove", 14)),
                Hold(1),
                Settle(1.3)),
            SoundAt(0.2f, "intro_continue"),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.6,
                Breathe("shadow", 0.02), Sway("head", 3), Sway(Ears, 7, late: 0.15), Sway(Tips, 16, late: 0.3), Blink("eyes"),
                Bob("nose", 3, times: 6), Sway("tail", 14, times: 2), Spin("wand", 2), Bob("paw", 10, times: 2), Sway(Gloves, 4)),
            SoundAt(0.4f, "idle_rock"), LoopAt(0, Twirl),
            On("OnAttack", "Attack_Start")
        },
        {
            "Attack_Start",
            Once(0.45,
                WindUp(0.25, Squash("shadow", 0.1), Swap("eyes", "blink"), Move("paw", 70, 10), Turn(Tips, -60), Move(Gloves, 8, -12)),
                Lunge(0.45, Casting)),
            StopLoopAt(0, Twirl), SoundAt(0, "vize_palace_rabbit_attack_start"),
            On("end", "Attack")
        },
        {
            "Attack",
            Loop(0.5, Casting, Dizzy("paw", 20, times: 1), Spin("spark", 0.5), Sway("jaw", 8, times: 2), Shiver(Tips),
                Dizzy("under-glove", 5)).Briskly(),
            LoopAt(0, Chant),
            On("OnAttackEnd", "Attack_End")
        },
        {
            "Attack_End",
            Once(0.6,
                Lunge(0.12, Casting, Move("paw", -20, -100), Turn("wand", 62), Scale("spark", 1.7), Turn("head", 14), Turn(Tips, 45)),
                Hold(0.3),
                Settle(0.6)),
            StopLoopAt(0, Chant), SoundAt(0, "vize_palace_rabbit_attack_end"),
            On("end", "Idle")
        },
        {
            "Death_Start",
            Once(0.6, Cut(0, Apart, Stretch("shadow", 0.08), Swap("eyes", "wide"), Turn("jaw", 30)), Hold(0.3), Lunge(0.6, Limp)),
            SoundAt(0, "vize_palace_rabbit_death"),
            On("end", "Death")
        },
        { "Death", Loop(1.2, Limp, Dizzy("head", 5), Dizzy("stars", 14), Sway(Tips, 10), Shiver(Gloves)) },
        { "any", On("Death", "Death_Start") },
    };

    /// <summary>
    /// The look changes between blue and gold by trigger while the orb lives. On OnDeath everything
    /// vanishes within 0.15 seconds, and then the projectile is told through
    /// OnDieAnimationComplete, so that call must stay on this state.
    /// </summary>
    public static readonly AnimatorScript Orb = new("Orb", "OnDeath Gold Blue", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Blue", Loop(0.6, Sway("orb", 14)), On("Gold", "Gold") },
        { "Gold", Loop(0.6, Swap("look", "sun"), Breathe("orb", 0.06)), On("Blue", "Blue") },
        { "Death", Once(0.15, Vanish("all")), AtEnd<AbstractProjectile>(static orb => orb.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// The first layer moves the sign, while the Suit layer picks its picture independently. Spade
    /// is the branching point: Parry is tested ahead of Suit, so a sign that can be parried shows a
    /// heart whatever its Suit; otherwise 1 gives a club, 2 a diamond, and 0 stays a spade. The
    /// other three suits have no way out, so the choice is not revised afterwards.
    /// </summary>
    public static readonly AnimatorScript Magic = new("Magic", "OnDeath Attack", bools: "Parry", ints: "Variant MaxVariants Suit")
    {
        { "Hover", Loop(0.8, Bob("sign", 10), Sway("sign", 9)), On("Attack", "Attack") },
        { "Attack", Loop(0.5, Show("halo"), Spin("halo", 0.25), Breathe("sign", 0.06, times: 2)).Briskly() },
        { "Death", Once(0.15, Vanish("all")), AtEnd<AbstractProjectile>(static magic => magic.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Death") },
        new AnimatorLayer("Suit")
        {
            { "Spade", Loop(1, Swap("suit", "spade")), On("Parry", "Heart"), On("Suit = 1", "Club"), On("Suit = 2", "Diamond") },
            { "Club", Loop(1, Swap("suit", "club")) },
            { "Diamond", Loop(1, Swap("suit", "diamond")) },
            { "Heart", Loop(1, Swap("suit", "heart")) },
        },
    };
}
