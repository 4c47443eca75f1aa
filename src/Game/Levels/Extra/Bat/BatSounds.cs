/*
 * Builds the sounds of the bat fight in code, under the names by which they are played. BatScene
 * hands the table to the level; the puppets' SoundAt entries and calls such as PlayHere in
 * BatLevelPinkCore then ask for a sound by its key. A key that is renamed here has to be renamed
 * there too, and the compiler will not notice a mismatch, since both are plain strings.
 */
namespace Game;

/// <summary>Wet cloth, wire ribs and rubber soles, and a count with a cold.</summary>
internal static class BatSounds
{
    /// <summary>
    /// Shared by the first intro and the wolf's. It has to stay above the table, because static
    /// fields are set in the order they are written.
    /// </summary>
    private static readonly Noise Opening =
        Noise.Ratchet(.16f, 1700).Softer(6).Then(Noise.Whoosh(420, .16f, 1).With(Noise.Thud(150, .15f)));

    /// <summary>
    /// A key entered twice throws as the table is built, and the class then cannot be used. Softer
    /// and Louder act on what stands before them in the chain: in bat_turn the rattle is lowered by
    /// 8 on its own and by 8 again with the whoosh, while the whoosh is lowered once.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "bat_intro", Opening.Then(Noise.Mumble("mwa ha hah!", 170, .8f, .8f), .05f) },
        { "bat_flap", Noise.Whoosh(330, .2f, .3f).Softer(15).Variety(4) },
        { "bat_turn", Noise.Whoosh(700, .25f).With(Noise.Rattle(.2f, 2, 2600).Softer(8)).Softer(8) },
        { "bat_orb_gather", Noise.SlideWhistle(320, 980, .8f, .6f).With(Noise.Rattle(.75f, 6, 4200).Softer(5)).Softer(5) },
        { "bat_orb_throw", Noise.Cork(300, 1).With(Noise.Whoosh(800, .22f, 1)) },
        { "bat_orb_bounce", Noise.Coconut(760).With(Noise.Bell(2100, .15f).Softer(10)).Softer(5) },
        { "bat_orb_break", Noise.Crack(1900, .3f, .8f).With(Noise.Bell(2600, .5f).Softer(6)).Softer(2) },
        { "bat_core_bounce", Noise.Pop(1100, .3f).Softer(11) },
        { "bat_summon", Noise.Mumble("hoo-wooo!", 190, .8f, 1).With(Noise.Cymbal(1, 300, 0).Softer(5)).Louder(4) },
        { "bat_thunder", Noise.Crack(1400, .3f, 1).With(Noise.Explosion(52, 1.8f, .6f), .04f).Louder(1) },

        { "bat_goblin_enter", Noise.Splat(620, .2f).Then(Noise.Mumble("hee hee", 520, .3f).Softer(3)).Softer(3) },
        { "bat_goblin_step", Noise.Splat(900, .08f, .2f).With(Noise.Kazoo(620, .06f, 800).Softer(8)).Softer(14).Variety(4) },
        { "bat_goblin_gargle", Noise.Mumble("glugluglug", 300, .85f, 1).Softer(4) },
        { "bat_goblin_spit", Noise.Pop(420, 1).With(Noise.Splat(800, .15f).Softer(4)).Softer(2) },
        { "bat_goblin_death", Noise.Kazoo(700, .28f, 240, 1).With(Noise.Splat(400, .25f)).Softer(3) },

        { "bat_coffin_intro", Noise.Scrape(520, .3f).Softer(4).Then(Noise.Thud(80, .4f, 1).With(Noise.Bell(196, 1.6f).Softer(3))) },
        { "bat_minibat", Noise.WoodBlock(640).With(Noise.SlideWhistle(1900, 2500, .1f).Softer(5), .04f).Softer(8) },
        { "bat_pentagram_slide", Noise.Ratchet(.9f, 800, .4f).With(Noise.Bell(1245, .6f).Softer(5)).Softer(4) },
        { "bat_pentagram_rise", Noise.SlideWhistle(500, 1900, .6f, .8f).With(Noise.Cymbal(.5f, 700).Softer(8)).Louder(2) },
        { "bat_lid", Noise.Kazoo(150, .55f, 330, 1).With(Noise.Scrape(700, .55f, .3f)).Softer(5) },
        { "bat_cross_throw", Noise.Whoosh(1100, .14f).Then(Noise.Whoosh(950, .14f)).Then(Noise.Whoosh(800, .14f)).Softer(3) },
        { "bat_cross_clang", Noise.Bell(880, .45f, 1).Softer(5) },

        { "bat_wolf_intro", Opening.With(Noise.Crack(700, .3f, 1)).With(Noise.Mumble("awoooooo", 260, 1.2f, .8f), .15f).Louder(2) },
        { "bat_wolf_bark", Noise.Mumble("rrruff!", 130, .42f, 1).Softer(3).Variety(4) },
        { "bat_soul_warning", Noise.SlideWhistle(600, 1500, .95f, 1).Softer(4) },
        { "bat_soul_attack", Noise.Splat(340, .5f, 1).With(Noise.Mumble("boo!", 380, .4f, 1)) },
        { "bat_death", Noise.Boing(190, .6f, 1).With(Noise.Crack(900, .4f)).With(Noise.Mumble("oh noooo", 170, 1.1f, 1), .25f).Softer(2) },
    };
}
