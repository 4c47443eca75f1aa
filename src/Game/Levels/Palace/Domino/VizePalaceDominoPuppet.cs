/*
 * Animates the boss, a domino of two quarrelling halves, as one state machine. It goes from
 * Quarrel through Intro to Idle, then back and forth between Idle and the two attacks, until
 * OnDeath takes it from any state to Death_Start and Death. Control runs both ways: game code
 * raises the triggers, and the attack clips call the domino at a set moment to release the shot.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the Tyles act. Whatever one half does, the other disapproves.</summary>
internal static class VizePalaceDominoPuppet
{
    /// <summary>
    /// Shared by Quarrel and the first frame of Death_Start, so that death finds them in the same
    /// argument.
    /// </summary>
    private static readonly Gesture Row = Pose(He("cross", "wail"), She("up", "scold"));

    /// <summary>
    /// The hat tips away as the bird is released, and the Settle after it brings the hat back.
    /// </summary>
    private static readonly Gesture HatOff = Pose(Turn("hat", -62), Move("hat", 10, 14), Move("glum-hand", -8, 62));

    /// <summary>
    /// Death_Start ends on this pose and Death loops from it. If the two differed, the halves would
    /// jump between the states.
    /// </summary>
    private static readonly Gesture Parted = Pose(
        He("dizzy", "wail"), She("dizzy", "scold"), Turn("upper", -24), Move("upper", 22, 34), Turn("lower", 7), Turn("hat", -40),
        Move("fan", 20, -90), Turn("fan", 110), Show("stars"));

    /// <summary>
    /// Marks are seconds from the start of a state. The ball leaves at 0.62, within the lunge that
    /// ends at 0.65, and the bird at 0.68, within the one that ends at 0.7, so whoever retimes a
    /// lunge must move its mark too. Only Idle answers OnProjectile and OnBird, and both attacks
    /// end in Idle. The two creaks of Idle lie 1.2 apart, half of its 2.4, which keeps them even
    /// across the seam. Death_Start stops the death loop at 0.9, in the same instant as the last
    /// cry begins.
    /// </summary>
    public static readonly AnimatorScript Script = new("Domino", "Continue OnProjectile OnBird OnDeath")
    {
        // They have not noticed that the curtain is up: she fans his nose, he thumps her.
        {
            "Quarrel",
            Loop(0.9, Row,
                Pose(0.15, Move("fan", 34, 100), Turn("fan", -45), Turn("upper", -9), Move("hat", 0, 22)),
                Pose(0.35, Move("fan", -10, 20), Move("glum-fist", -40, 30)),
                Lunge(0.55, Move("glum-fist", 14, -112), Turn("upper", 7), Squash("lower", 0.07)),
                Settle(0.9),
                Sway("leg far-leg", 22, times: 3)),
            On("Continue", "Intro")
        },
        {
            "Intro",
            Once(1,
                Cut(0, He("up", "pout"), She("open", "puffed"), Stretch("lower", 0.06), Move("hat", 0, 30)),
                Hold(0.25),
                Pose(0.55, She("blink", "grin"), Turn("upper", 10), Turn("hat", 16), Move("fan", -30, 20), Turn("fan", 30)),
                Hold(0.75),
                Settle(1)),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(2.4,
                Sway("rig", 1.6), Sway("upper", 3.5, late: 0.15), Sway("hat", 4, late: 0.3), Sway("leg far-leg", 20, times: 2),
                Sway("fan", 16, times: 6), Sway("nose", 4, times: 2), Bob("tear", -12, times: 2),
                Blink("merry-eyes", "merry-blink"),
                During(1.2, 2, He("cross", "pout")),
                During(1.45, 2.1, She("up", "scold"), Shiver("merry-face", 1.5))),
            SoundAt(0.3f, "swing_forward"), SoundAt(1.5f, "swing_back"),
            On("OnProjectile", "Projectile_Attack"),
            On("OnBird", "Bird_Attack")
        },
        {
            "Projectile_Attack",
            Once(1.1,
                WindUp(0.3, She("blink", "puffed"), He("cross", "pout"), Turn("rig", 3), Scale("lower", 1.1, 0.95), Move("fan", 10, -70)),
                Pose(0.55, She("open", "puffed"), He("up", "pout"), Turn("rig", 5), Scale("lower", 1.16, 0.9), Move("fan", 10, -80)),
                Lunge(0.65,
                    She("blink", "spit"), He("up", "wail"), Turn("rig", -2), Stretch("lower", 0.08), Turn("upper", -13),
                    Move("hat", 0, 34), Move("fan", 0, -70), Turn("leg far-leg", -40)),
                Hold(0.8),
                Settle(1.1, He("cross", "pout"))),
            SoundAt(0, "vize_palace_domino_projectile_attack"),
            At<VizePalaceDominoLevelDomino>(0.62f, static domino => domino.SpawnBall()),
            On("end", "Idle")
        },
        {
            "Bird_Attack",
            Once(1.3,
                WindUp(0.5, He("up", "pout"), She("up", "grin"), Squash("upper", 0.12), Move("glum-hand", -10, 30)),
                Lunge(0.7, HatOff, He("blink", "wail"), She("up", "scold"), Stretch("upper", 0.08), Turn("upper", 5)),
                Hold(1),
                Settle(1.3),
                During(0.1, 0.6, Bob("hat", 20, times: 4))),
            SoundAt(0, "vize_palace_domino_bird_attack"),
            At<VizePalaceDominoLevelDomino>(0.68f, static domino => domino.SpawnBoomerang()),
            On("end", "Idle")
        },
        {
            "Death_Start",
            Once(1, Cut(0, Row, Move("upper", 0, 40), Move("hat", 0, 50)), Hold(0.7), Lunge(1, Parted), Shiver("upper lower", 4)),
            StopLoopAt(0.9f, "vize_palace_domino_death_start_loop"), SoundAt(0.9f, "vize_palace_domino_death"),
            On("end", "Death")
        },
        { "Death", Loop(1.2, Parted, Dizzy("stars", 12), Sway("upper", 6), Sway("rig", 2), Sway("leg far-leg", 8)) },
        { "any", On("OnDeath", "Death_Start") },
    };

    /// <summary>
    /// Eyes are looked up with the prefix glum-, so up becomes glum-up, but the mouth name is
    /// passed as it is.
    /// </summary>
    private static Gesture He(string eyes, string mouth) => Pose(Swap("glum-eyes", "glum-" + eyes), Swap("glum-mouth", mouth));

    /// <summary>
    /// The same rule with merry-. The mouths are not interchangeable in the script: pout and wail
    /// are used for him, and scold, puffed, grin and spit for her.
    /// </summary>
    private static Gesture She(string eyes, string mouth) => Pose(Swap("merry-eyes", "merry-" + eyes), Swap("merry-mouth", mouth));
}
