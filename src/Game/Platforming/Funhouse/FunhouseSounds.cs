/*
 * Maps the names of the funhouse's sounds to noises that are put together in code from small
 * synthesised parts. The table is filled once, when the class is first used, and Parp and Chatter
 * supply the horn and the rattle that several entries share. Puppet scripts refer to the sounds by
 * the same strings, as the star does with "funhouse_starcannon_cock", so a key must be renamed in
 * both places.
 */
namespace Game;

/// <summary>Tin, clockwork and rubber bulbs, with a little of the hall's echo on them.</summary>
internal static class FunhouseSounds
{
    /// <summary>
    /// Each entry goes in through Add, so a key that occurs twice throws while the class
    /// initialises, and every sound here is lost with it. The order of a chain matters, because
    /// each call works on the result of the one before. In "funhouse_wall1_horn_attack" the first
    /// Softer touches the whoosh alone and the last one the whoosh and the horn together. A Softer
    /// inside the brackets of With changes only the part that is being added.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "funhouse_gravity_switch", Noise.SlideWhistle(1100, 400, .15f).Then(Noise.SlideWhistle(400, 1400, .25f)).Echo().Softer(9) },

        { "funhouse_wall1_horn_attack", Noise.Whoosh(700, .4f, .2f).Softer(7).With(Parp(311, .2f), .53f).Softer(6) },
        { "funhouse_wall1_eye_hit", Noise.Mumble("ow!", 170, .3f, .9f).Softer(13).Variety(3) },
        { "funhouse_wall1_wall_open_start", Chatter().With(Noise.Mumble("waah", 105, .45f, .8f), .4f).Softer(6) },
        { "funhouse_wall1_wall_close", Noise.Coconut(330, 1).With(Noise.Thud(80, .2f)).Softer(3) },
        { "funhouse_wall2_breath", Chatter().Softer(6).With(Noise.Whoosh(1700, .5f, .8f), .3f).Louder(2) },
        { "funhouse_wall2_tongue", Noise.Rattle(.35f, 6, 2400).Softer(5).With(Noise.Kazoo(330, 1.1f, 440, 1), .1f).Softer(7) },
        { "funhouse_honkbullet_kiss", Noise.Pop(1150, .3f).With(Noise.Mumble("mwah", 520, .16f).Softer(6)).Softer(12).Variety(3) },

        { "funhouse_car_honk_sweet", Parp(392, .14f).With(Parp(392, .3f), .2f).Echo(.11f, 2).Softer(4) },
        { "funhouse_car_idle", Noise.Drone(95, 1, .9f).Softer(15) },
        { "funhouse_car_toot", Parp(392, .12f).Softer(14) },

        { "funhouse_big_duck_idle", Noise.Kazoo(210, .13f, 160, 1).Loop(.8f, 4).Softer(13) },
        { "funhouse_small_duck_idle_loop", Noise.WoodBlock(1900, .2f).Loop(.25f).Softer(20) },
        { "funhouse_small_duck_idle_sweet", Noise.SlideWhistle(1900, 2500, .08f).Echo(.12f, 1, 1).Softer(13) },
        { "funhouse_big_duck_death", Noise.Bell(880, .4f, 1).With(Noise.Kazoo(260, .4f, 120, 1)).With(Noise.Thud(140), .5f).Softer(3) },
        { "funhouse_small_duck_death", Noise.Bell(1760, .3f, 1).With(Noise.Kazoo(620, .1f, 480, 1).Softer(4)).Softer(6).Variety(3) },

        { "funhouse_rocket_trans_to_spin", Noise.SlideWhistle(700, 2300, .5f, .9f).With(Noise.Whoosh(2400, .4f).Softer(4)).Softer(6) },
        { "funhouse_rocket_explode", Noise.Crack(900, .2f, 1).With(Noise.Rattle(.4f, 6, 4400).Softer(6), .08f).Softer(5).Variety(3) },

        { "funhouse_jack_toss", Noise.Bell(2350, .2f, .8f).Echo(.07f, 2, 4).Softer(12).Variety(3) },
        { "funhouse_toy_death", Noise.Pop(640, 1).With(Noise.Bell(1500, .25f, 1).Softer(5)).Softer(5).Variety(3) },

        { "funhouse_jackbox_eye_spin_loop", Noise.Bell(1568, .2f, .2f).With(Noise.Bell(2093, .2f, .2f), .25f).Loop(.5f, 4).Softer(22) },
        { "funhouse_jackbox_jack_head", Noise.Boing(170, .55f, .9f).With(Noise.Mumble("hee hee!", 480, .35f).Softer(4), .15f).Softer(6) },
        { "funhouse_jackbox_shoot", Noise.Cork(520, .8f).With(Noise.Whoosh(1600, .25f).Softer(3), .7f).Softer(4) },
        { "funhouse_jackbox_shoot_launch", Noise.WoodBlock(1100).Softer(12) },

        // The tuba
        { "funhouse_jackbox_anti", Noise.Scrape(240, .6f, .2f).Softer(5).With(Noise.Mumble("huuup", 130, .55f)).Softer(5) },
        { "funhouse_jackbox_attack", Noise.Mumble("bwaaah!", 87, 1.1f, 1).With(Noise.Kazoo(87, 1.1f, 82, .8f).Softer(3)).Softer(5) },
        { "funhouse_jackbox_death", Parp(147, .25f).Then(Parp(139, .25f)).Then(Noise.Kazoo(131, .9f, 70, .9f)).Softer(6) },

        { "funhouse_starcannon_cock", Noise.SlideWhistle(500, 900, .4f, .2f).Softer(14) },
        { "funhouse_starcannon_shoot", Noise.Cork(380, 1).With(Noise.Cork(500, 1), .03f).Softer(4).Variety(3) },
        { "funhouse_starcannon_rotation", Noise.Ratchet(.28f, 1500).Softer(12) },
    };

    /// <summary>
    /// The second pitch is 95 per cent of the first, so 392 goes with 372.4. The tuba's death leans
    /// on this: 147 gives about 139.7, the next parp starts at 139 and gives about 132, and the
    /// last kazoo starts at 131.
    /// </summary>
    private static Noise Parp(float pitch, float length) => Noise.Kazoo(pitch, length, pitch * .95f, .9f);

    /// <summary>
    /// One coconut knock repeated by its echo. It is softened here already, so a Softer at the
    /// place of use comes on top of that.
    /// </summary>
    private static Noise Chatter() => Noise.Coconut(480).Echo(.11f, 3, 1).Softer(3);
}
