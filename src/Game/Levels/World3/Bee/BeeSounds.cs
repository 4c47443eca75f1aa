/*
 * Makes the bee level's sounds out of small synthesised noises, with no recordings. BeeScene hands
 * the table to OnFoot, and each sound is found in it by name. An entry starts from one noise and
 * is built up by chained calls, while Whistle, Snip and Tissue hold the sounds that several
 * entries share, so that the guard, the scissors and the paper sound alike wherever they are
 * heard.
 */
namespace Game;

/// <summary>Kazoos for wings, a sewing box, a doorman's whistle and a great deal of tissue paper.</summary>
internal static class BeeSounds
{
    /// <summary>
    /// Keys are matched letter for letter, capitals included, so a name, even one spelt like
    /// "decend", may change only together with the code that asks for it. A key entered twice
    /// throws when the class is first used. Mind the brackets when changing loudness: a Softer at
    /// the end of a chain quiets everything before it, as in the grunt's death, while one inside
    /// With quiets that part alone, as with the rattle in the bomb's explosion.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "bee_honey_glug_sweet", Noise.Pop(210).Then(Noise.Pop(290), .04f).Late(.7f).Softer(15) },
        { "level_bee_grunt_death", Noise.Kazoo(620, .25f, 240).With(Noise.Pop(700)).Softer(3) },

        { "bee_guard_spawn", Whistle(.15f).Then(Whistle(.4f), .06f).With(Noise.Mumble("ho there!", 115, .6f), .6f).Softer(2) },
        { "bee_guard_flying_loop", Noise.Kazoo(98, .3f, 104, .3f).Loop(.25f).Softer(19) },
        { "bee_guard_attack", Whistle(.3f).Softer(4).With(Noise.Mumble("hup!", 125, .2f), .45f).With(Noise.Whoosh(600, .2f), .5f) },
        { "bee_guard_bomb_warning", Noise.WoodBlock(1500).With(Noise.Rattle(.1f, 1, 5200).Softer(4)).Loop(.165f).Softer(11) },
        { "bee_guard_bomb_explode", Noise.Cork(230, .9f).With(Noise.Rattle(.35f, 4, 6000).Softer(3)).With(Noise.Crack(900)) },
        { "bee_guard_leave", Noise.Mumble("oh I say!", 130, .8f, .9f).With(Noise.Boing(90).Softer(5)) },
        { "bee_guard_death", Noise.Kazoo(196, 1.2f, 73).Softer(3) },

        { "bee_queen_intro_vocal", Noise.Bell(2093, .8f).Softer(6).With(Noise.Mumble("yoo hoo!", 392, .7f), .3f) },
        { "bee_queen_intro_cutlery", Snip().Then(Snip(), .12f) },
        { "bee_queen_intro_finger_click", Noise.Snap(2100, .9f).Echo() },
        { "bee_queen_warning", Noise.Bell(1568, .6f).With(Noise.Bell(1245, .8f), .3f).With(Tissue(.35f), 1.15f).Louder(2) },
        { "bee_queen_spell_shake_loop", Snip().Loop(.333f).Softer(13) },
        { "bee_queen_spell_toss", Noise.SlideWhistle(500, 1500, .4f).Softer(4) },
        { "bee_queen_spell_cast", Noise.Mumble("voila!", 370, .45f, .9f).Louder(2) },
        { "bee_queen_attack_start", Noise.Bell(2637, .5f).With(Noise.Bell(3136, .5f), .07f).Softer(6) },
        { "bee_queen_attack_loop", Noise.Bell(3520, .2f).Loop(.125f).Softer(19) },
        { "bee_queen_attack_end", Noise.Mumble("hm!", 350, .2f).Softer(7) },
        { "bee_queen_triangle_spawn", Noise.Cymbal(.9f, 900).Softer(6).With(Noise.Kazoo(196, .9f, 392).Softer(4)) },
        { "bee_queen_triangle_loop", Noise.Whoosh(700, .4f).Loop(.45f).Softer(19) },
        { "bee_queen_triangle_shoot", Noise.Cork(620).Echo(.04f, 2, 3).Softer(2) },
        { "bee_queen_follower_loop", Noise.Kazoo(294, .25f, 311, .3f).Loop(.22f).Softer(17) },

        { "bee_queen_chain_ascend_vocal", Noise.Mumble("look out!", 380, .55f, .9f) },
        { "bee_queen_chain_head_ascend", Noise.Ratchet(.6f, 900, .9f).Then(Noise.Boing(120, .5f)).Louder(4) },
        { "bee_queen_chain_head_decend", Noise.Ratchet(.6f, 1400).Then(Noise.Thud(130)).Softer(2) },
        { "bee_chain_head_spit_delay", Noise.Rattle(.3f, 3, 6200).Softer(13) },
        { "bee_queen_chain_head_spit_start", Noise.Mumble("mmm", 330, .35f).Softer(4) },
        { "bee_queen_chain_head_spit_attack", Noise.Pop(820, .9f).With(Noise.Whoosh(2200, .25f).Softer(3)) },
        { "bee_spit_bullet_turn", Noise.SlideWhistle(1500, 2200, .1f).Softer(11) },

        { "bee_queen_spell_antic", Noise.Kazoo(220, .2f, 262, .9f).With(Tissue(.2f)).Loop(.2f).Softer(7) },
        { "bee_queen_unfold", Tissue(.4f).With(Noise.Boing(150)).With(Noise.Mumble("ta daa!", 392, .7f, .9f), .15f) },
        { "bee_airplane_fly_down", Noise.SlideWhistle(2000, 280, .9f, .9f).With(Noise.Kazoo(330, .9f, 110).Softer(3)) },
        { "bee_airplane_idle_loop", Noise.Coconut(190).With(Noise.Kazoo(82, .1f)).Loop(.083f, 12).Softer(17) },
        { "bee_airplane_pylon_wind", Noise.Ratchet(.55f, 1700, .8f).Softer(5) },
        { "bee_airplane_pylon", Noise.Cork(280, .9f).With(Noise.Whoosh(1100, .5f).Softer(3)) },
        { "bee_airplane_saw_start", Noise.Ratchet(.5f, 700).Then(Noise.Kazoo(165, .45f, 440, .9f)).Louder(4) },
        { "bee_airplane_saw_loop", Noise.Scrape(900, .2f, .9f).Loop(.15f).Softer(10) },
        { "bee_airplane_saw_continue", Noise.Scratch(1.1f, .9f).With(Noise.Mumble("ha ha haa!", 400, .8f, .9f).Softer(2)) },
        { "bee_airplane_saw_end", Noise.Kazoo(440, .45f, 130).Softer(4) },
        { "bee_airplane_death", Noise.Crackle(.8f, .9f).With(Noise.Mumble("my hat!", 420, .8f, .9f)).Softer(2) },
        { "bee_airplane_death_head", Noise.SlideWhistle(900, 500, .6f).Softer(10) },
    };

    /// <summary>
    /// Only the length differs between calls: .15 and then .4 for the guard's arrival, .3 for his
    /// attack. The pitch always climbs from 1550 to 1650, which keeps it the same whistle.
    /// </summary>
    private static Noise Whistle(float length) => Noise.SlideWhistle(1550, 1650, length, 1);

    /// <summary>
    /// A short swish and then the click of the blades. The intro plays it twice, and the spell's
    /// shaking loops it.
    /// </summary>
    private static Noise Snip() => Noise.Whoosh(4200, .08f).Then(Noise.Snap(3000));

    /// <summary>
    /// Heard in the queen's warning, her spell antic and her unfolding, with only the length
    /// changed. These three helpers are methods, so the table above can call them. As static fields
    /// written below it they would still be unset while it is being filled.
    /// </summary>
    private static Noise Tissue(float length) => Noise.Rattle(length, 6, 2400, .3f);
}
