/*
 * Composes the sounds of the circus level from simple noises and keeps them by name. The scene
 * hands the whole table over with its course, and enemies and animation scripts then ask for a
 * sound by its key. A key changed here must therefore be changed wherever it is played, checked or
 * stopped, since plain strings are all that joins the two.
 */
namespace Game;

/// <summary>The drummer's table: rolls, crashes, whistles and squeakers, one for every trick.</summary>
internal static class CircusSounds
{
    /// <summary>
    /// Filled once, when the class is first used; a key given twice would throw there and leave the
    /// class unusable. A Softer inside With touches only the part being added, one at the end of
    /// the chain touches the whole: in the first entry the cymbal is lowered by 5 alone and by 2
    /// with the rest. Parts are placed by hand, so a changed length may need a changed start: in
    /// the hotdog's death the whistle enters at 1.1 and lasts 1, and the splat follows at 2.1.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "circus_generic_death_big", Noise.Thud(80, .3f, 1).With(Noise.Cymbal(.7f, 420, 1).Softer(5)).With(Sigh(300), .05f).Softer(2) },
        { "circus_generic_death_fun", Noise.Pop(600, 1).With(Noise.Mumble("yip yip!", 640, .35f, 1).Softer(2), .04f).Softer(3) },

        { "circus_trampoline_idle_loop", Noise.Rattle(.14f, 1, 5200).Loop(.2f).Softer(19) },
        { "circus_trampoline_bounce", Noise.Boing(130, .5f, .8f).With(Noise.Rattle(.35f, 3, 5200).Softer(5)).Softer(2) },
        { "circus_trampoline_sleep_intro", Noise.Mumble("haaw-um", 260, .6f, .2f).Softer(14) },
        { "circus_trampoline_sleep_outro", Noise.Mumble("huh?", 380, .2f, .8f).With(Noise.Rattle(.2f, 2, 5200).Softer(4)).Softer(9) },

        { "circus_balloon_boy_idle", Noise.Mumble("haw haw", 210, .4f).Softer(12).Variety(3) },
        { "circus_balloon_girl_idle", Noise.Mumble("tee hee", 520, .35f).Softer(13).Variety(3) },
        { "circus_balloon_hit", Noise.Kazoo(500, .28f, 1100, .8f).Softer(7) },
        { "circus_balloon_death", Noise.Snap(1500, 1).With(Noise.Pop(300, 1)).With(Noise.Rattle(.2f, 2, 5600).Softer(8), .04f).Softer(2) },

        { "circus_pole_guy_idle", Noise.Mumble("tickets, please", 300, .8f, .7f).Then(Noise.Ratchet(.3f).Softer(4), .9f).Softer(13) },
        { "circus_pole_guy_falling", Noise.SlideWhistle(900, 450, .22f).Then(Noise.WoodBlock(480)).Softer(9) },
        { "circus_pole_guy_death", Noise.Snap(1700).With(Noise.Ratchet(.45f, 1700, 1).Softer(3)).With(Sigh(420)).Softer(4).Variety(3) },

        { "circus_ball_runner_idle", Noise.Mumble("wuf wuf", 520, .3f, .9f).Softer(12).Variety(3) },
        { "circus_bell_ding", Noise.Bell(1568, 1, .8f).Softer(2) },

        { "circus_magician_appears", Noise.Ratchet(.3f, 2000, 1).Softer(4).With(Noise.Bell(2093, .6f).Softer(3), .3f).Softer(4) },
        { "circus_magician_attack_intro", DrumRoll().Softer(5).With(Noise.Mumble("hey-pop!", 200, .35f, 1), .3f).Louder(2) },
        { "circus_magician_attack_outro", Noise.SlideWhistle(500, 1500, .2f).Then(Noise.Snap(2000)).Softer(8).Late(.22f) },
        { "circus_magician_magic_loop", Noise.Bell(2637, .25f, .2f).Loop(.13f).Softer(17) },

        { "circus_arcade_attack", Noise.Ratchet(.35f, 900).Softer(4).With(Noise.Cork(280, 1), .38f).With(Rocket(), .45f).Softer(2) },
        { "circus_arcade_death", Noise.Crack(700, .5f, 1).With(Noise.Bell(900, .7f, 1).Softer(5), .1f).With(Sigh(220), .2f).Softer(2) },

        { "circus_cannon_shoot", Noise.Kazoo(330, .4f, 520, 1).Softer(6).With(Noise.Cork(170, 1), .46f).Softer(3) },
        { "circus_cannon_droop", Noise.Kazoo(392, .3f, 370).Then(Noise.Kazoo(349, .3f, 330)).Then(Noise.Kazoo(311, .8f, 160, 1)) },
        { "circus_platform_plank_target", Noise.Bell(1100, .3f, 1).With(Noise.Ratchet(1, 1500, .2f).Softer(4), .05f).Softer(8) },
        { "circus_platform_plank_drop", Noise.WoodBlock(380, 1).With(Noise.Whoosh(600, .2f).Softer(4)).Softer(7) },
        { "circus_platform_plank_raise", Noise.Boing(220, .2f).Softer(3).With(Noise.WoodBlock(700), .17f).Softer(10) },

        { "circus_pretzel_jump", Noise.Mumble("hup-la!", 430, .3f, .8f).With(Noise.Boing(200, .25f).Softer(4)).Softer(8).Variety(3) },

        { "circus_hotdog_projectile_shoot", Noise.Splat(520, .2f, .9f).With(Noise.Kazoo(140, .14f, 90, 1).Softer(5)).Softer(5).Variety(3) },
        { "circus_hotdog_dance", Noise.Mumble("hup ho hup ha", 115, 1.4f, .9f).Softer(8).Variety(2) },
        {
            "circus_hotdog_death",
            Noise.Mumble("oh noooo", 130, 1.2f, 1).With(Noise.SlideWhistle(900, 200, 1).Softer(5), 1.1f)
                .With(Noise.Splat(240, .5f, 1), 2.1f).Softer(2)
        },
    };

    /// <summary>
    /// Ends at half the pitch it began with, so Sigh(300) sinks to 150. It is already softened by
    /// 6, and whatever the caller takes off comes on top.
    /// </summary>
    private static Noise Sigh(float pitch) => Noise.Kazoo(pitch, .3f, pitch / 2).Softer(6);

    /// <summary>
    /// Rises from 600 to 1700. The arcade's attack brings it in at .45, just behind the cork at
    /// .38.
    /// </summary>
    private static Noise Rocket() => Noise.SlideWhistle(600, 1700, .45f).Softer(7);

    /// <summary>
    /// A single short stroke, multiplied by Echo into a roll. The conjuror's shout is laid over it
    /// at .3, so a change of spacing or count here shifts how the two meet.
    /// </summary>
    private static Noise DrumRoll() => Noise.Snare(200, .1f).Echo(.05f, 7, 0.5f);
}
