/*
 * Makes the robot level's sounds out of synthesized noises, in one table from sound name to noise
 * that RobotScene hands to the level. The puppet scripts ask for some of them by name, so a
 * renamed key must be renamed there too. With lays a second noise over the first, after a delay if
 * one is given, and Then puts one behind the other. Softer and Louder act on all that stands
 * before them in their chain, so inside the brackets of With they change one ingredient, and at
 * the end the whole mixture.
 */
namespace Game;

/// <summary>A toolbox and a stack of cartons; the automaton speaks through a comb, and the moth squeaks.</summary>
internal static class RobotSounds
{
    /// <summary>
    /// The pitches of the two voices. Boxes is used in the intro and, half as high again at 157.5,
    /// in robot_head_load; Moth is used for the moth's four spoken lines.
    /// </summary>
    private const float Boxes = 105, Moth = 560;

    /// <summary>
    /// The table is filled through Add, so a name given twice throws when the class is first used.
    /// Several delays are matched to the clips in RobotPuppet: Collapse starts its sound at 0.1 and
    /// the explosion comes .7 later, which is 0.8, the moment of the shake. Likewise
    /// robot_hatch_open knocks at .42, while the flap drops between 0.3 and 0.5. The magnet's
    /// starting hum takes its length from MagnetWarning, so it lasts as long as that constant says.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "robot_intro",
            Noise.Ratchet(.7f, 800, .8f).With(Noise.Bell(1760, .6f, .8f).Softer(4), .8f).With(Noise.Thud(70, .3f), .85f)
                .With(Noise.Kazoo(Boxes, .45f, 160, 1), 1.3f)
        },
        { "robot_vocals_laugh", Noise.Mumble("hee hee hee hee", Moth, .8f, .8f).Softer(4) },
        { "robot_vocals_angry", Noise.Mumble("oi! noh noh!", Moth, .8f, 1).Softer(2).Late(.25f) },
        { "robot_vocals_dying", Noise.Kazoo(240, 1.5f, 55, 1).With(Noise.Mumble("mai pah-tent!", Moth, .9f, 1), .3f).Softer(2) },
        { "robot_head_off", Noise.Cork(220, 1).With(Noise.SlideWhistle(400, 1700, .5f).Softer(4), .08f) },
        { "robot_collapse", Noise.SlideWhistle(800, 200, .7f).Softer(6).With(Noise.Explosion(55, 1), .7f).With(Clatter, .75f) },

        // The nose
        { "robot_raygun_charge", Noise.Scrape(1500, .35f, .2f).Softer(3).With(Noise.Kazoo(360, 1.4f, 1440, .3f).Softer(4), .1f) },
        { "robot_raygun_shoot", Noise.Snap(1500, 1).With(Noise.Kazoo(740, 1, 660, 1).Softer(4)).With(Noise.Cymbal(1.1f, 700).Softer(6)) },
        { "robot_head_antennae_destroyed", Noise.Crack(2600, .35f, 1).With(Noise.Bell(2300, .5f, 1).Softer(6)).Softer(2) },
        { "robot_head_load", Noise.Mumble("ah-ah", Boxes * 1.5f, .45f).With(Noise.Rattle(.4f, 4, 2400).Softer(5)).Softer(4) },
        { "robot_head_shoot", Noise.Pop(240, 1).With(Noise.Snare(170, .2f, 1)).With(Clatter.Softer(6), .05f) },

        // The chest
        { "robot_porthole_open", Noise.Scrape(700, .35f).Softer(6).With(Noise.Cork(280), .5f).Softer(2) },
        { "robot_upper_chest_port_destroyed", Noise.Explosion(80, .7f).With(Noise.Boing(150, .6f, 1).Softer(3), .1f).Softer(2) },
        { "robot_orb_spark_start", Noise.Ratchet(.7f, 2200, 1).Softer(6) },
        { "robot_orb_spark_loop", Noise.Drone(220, 1, .9f).Softer(17) },
        { "robot_orb_death", Noise.Ratchet(.16f, 2600, 1).Then(Noise.Snap(1500, 1)).Softer(2) },
        { "robot_heart_spring_out", Noise.Boing(130, .8f, 1).With(Noise.Bell(1568, .5f).Softer(5), .15f) },
        { "robot_heart_spring_cracked", Noise.Crack(1700, .3f).With(Noise.Bell(1480, .4f, 1).Echo(.07f, 6, 3).Softer(5)) },
        { "robot_heart_spring_destroyed", Noise.Explosion(70, .9f, 1).With(Noise.Boing(75, 1, 1), .1f).With(Clatter, .25f).Softer(2) },

        // The arms
        {
            "robot_arms_extend_appear",
            Noise.Ratchet(.5f, 1000, .7f).Softer(4).Then(Noise.Bell(1480, .5f, 1)).Then(Noise.Bell(1480, .5f, 1), -.35f).Louder(4)
        },
        { "robot_arms_extend_across", Noise.Ratchet(1.6f, 750, 1).With(Noise.SlideWhistle(300, 800, 1.6f).Softer(8)).Softer(3) },
        { "robot_arms_extend_back", Noise.Ratchet(1.8f, 620, .5f).With(Noise.SlideWhistle(800, 300, 1.8f).Softer(8)).Softer(5) },
        { "robot_arms_hand_shoot", Noise.Snap(2100).With(Noise.Pop(800).Softer(3)).Softer(3).Variety(3) },
        { "robot_magnet_arms_start", Noise.Kazoo(55, RobotLevelSecondaryArms.MagnetWarning, 110, .8f).Louder(4) },
        { "robot_magnet_arms_loop", Noise.Drone(110, 1, .6f).Softer(9) },
        { "robot_magnet_arms_end", Noise.Kazoo(110, .6f, 45).Softer(3) },

        // The drawer
        { "robot_hatch_open", Noise.Rattle(.3f, 3, 1500).With(Noise.Coconut(330), .42f).Softer(3) },
        { "robot_hatch_close", Noise.Coconut(260, 1).Softer(5) },
        { "robot_lower_chest_port_destroyed", Noise.Explosion(65, .7f).With(Noise.Crack(700, .4f, 1)).Softer(2) },
        { "robot_shotbot_launch", Noise.Ratchet(.25f, 1900, 1).Softer(9).Variety(3) },
        { "robot_shotbot_shoot", Noise.Pop(950).Softer(4) },
        { "robot_shotbot_death", Noise.Snap(1300, 1).With(Noise.Crack(1500, .2f)).Softer(2).Variety(3) },
        { "robot_bombbot_launch", Noise.Cork(340, 1).With(Noise.Whoosh(650, .6f).Softer(4), .1f) },
        { "robot_bombbot_death", Noise.Crack(2200, .15f).With(Noise.Splat(300, .4f, 1), .03f).Softer(2) },

        // The head alone
        { "robot_headspin", Noise.Ratchet(1.7f, 420, 1).With(Noise.Whoosh(380, 1.7f, 1)).Softer(6) },
        { "robot_head_transform", Noise.Boing(200, .5f).With(Noise.Mumble("ah-hah!", Moth, .6f, 1), .3f).With(Noise.Ratchet(.4f), 1) },
        { "robot_diamond_attack_start", Noise.Ratchet(.8f, 1500, 1).Softer(4).With(Noise.Bell(2093, .9f), .85f).Louder(4) },
        { "robot_diamond_attack_loop", Noise.Bell(2637, .3f, .2f).Loop(.21f).Softer(16) },
        { "robot_diamond_attack_end", Noise.SlideWhistle(1500, 500, .5f).Softer(6) },
        { "robot_blockade", Noise.Boing(90, .7f, .3f).With(Noise.Scrape(500, .7f).Softer(6)).Softer(5) },
    };

    /// <summary>
    /// Three small bells, at 0, .07 and .12, are over after about .32. It is a property and not a
    /// field because All is filled first: a static field down here would still be null at that
    /// time. Collapse, the head's shot and the breaking heart use it, and the shot softens it
    /// further.
    /// </summary>
    private static Noise Clatter =>
        Noise.Bell(2400, .12f, 1).With(Noise.Bell(1900, .12f, 1), .07f).With(Noise.Bell(2900, .2f, 1), .12f).Softer(4);
}
