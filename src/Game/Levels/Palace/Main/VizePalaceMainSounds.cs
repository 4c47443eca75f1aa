/*
 * Maps the level's sound names to noises put together from simple parts. The scene passes the
 * table to OnFoot; game code and animation scripts then ask for a sound by its name, so a key can
 * be renamed only together with the places that play it. With lays a part over the sound at a
 * given second, and Then adds one after its end.
 */
namespace Game;

/// <summary>Stiff paper that snaps, bone on baize, and a voice that is oil one moment and gravel the next.</summary>
internal static class VizePalaceMainSounds
{
    /// <summary>
    /// Some are timed to a movement. zozo_dire_reveal starts at 0.15 s of Vize_Reveal; 0.45 s of
    /// rattle and a gap of 0.03 s bring the cork to 0.63 s, just before RevealVize at 0.65 s.
    /// zozo_dire_attack and zozo_dire_march_loop repeat every 0.3 s, like the dealing clip, the
    /// cards' walk and cardDelay, so a change to one of these puts it out of step with the others.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "vox_intro", Noise.Mumble("ah-hah, lah-dee mah noo!", 185, 1.4f, .7f).Softer(3).Late(1.1f) },
        { "vox_curious", Noise.Mumble("hmm-ooh?", 170, .6f, .5f).Softer(4).Variety(3) },
        { "vox_laugh", Noise.Mumble("hah hah hah hah!", 130, 1, 1).Softer(2).Variety(3) },
        { "vox_startover", Noise.Mumble("oh noh noh noh!", 200, 1.1f, .9f).With(Noise.SlideWhistle(1700, 300, 2.2f, .4f).Softer(7), .2f) },
        { "vox_death", Noise.Mumble("nah-oooouh", 150, 1.4f, 1) },

        { "vize_roll", Noise.Rattle(.45f, 5, 1700).Softer(4).Then(Noise.WoodBlock(760, .8f), .03f) },
        { "counter_move", Noise.WoodBlock(980, .4f).With(Noise.Thud(150, .08f).Softer(8)).Softer(4) },
        { "pop_up", Noise.Cork(560).With(Noise.Bell(1319, .6f).Softer(5), .1f).With(Noise.Bell(1976, 1).Softer(5), .26f) },

        { "zozo_dire_intro", Noise.SlideWhistle(300, 1100, .45f).Softer(7).Then(Noise.Snap(1500)).Softer(2) },
        {
            "zozo_dire_reveal",
            Noise.Rattle(.45f, 4, 1500).Softer(6).Then(Noise.Cork(480), .03f).With(Noise.Bell(1568, .6f).Softer(10), .5f)
        },
        {
            "zozo_dire_eat_screen",
            Noise.Mumble("aaah", 110, .8f, 1).With(Noise.Whoosh(380, .7f, 1), .25f).With(Noise.Snap(900, 1), .93f)
                .With(Noise.Thud(60, .4f, 1), .95f).With(Noise.Cork(170, 1), 1.25f)
        },
        {
            "zozo_dire_trans",
            Noise.Ratchet(.9f, 900, 1).Softer(8).Then(Noise.Cymbal(1.2f).Softer(4), .1f).With(Noise.Mumble("rrah gah!", 100, .8f, 1), 1)
        },
        { "zozo_dire_shuffle", Noise.Ratchet(.38f, 2400, .8f).Softer(5) },
        {
            "zozo_dire_pack",
            Noise.Whoosh(700, .22f).Softer(4).Then(Noise.Thud(110, .2f, .8f)).With(Noise.Ratchet(.55f, 1600).Softer(8), .3f)
        },
        { "zozo_dire_attack", Noise.Snap(2300, .4f).Loop(.3f).Softer(10) },
        { "zozo_dire_attack_vox", Noise.Mumble("hup hoh hup hoh!", 120, 1.2f, .9f).Softer(8).Variety(3) },
        { "zozo_dire_march_loop", Noise.Snare(200, .1f).With(Noise.Coconut(430).Softer(3), .15f).Loop(.3f).Softer(11) },
        { "zozo_dire_death", Noise.Scratch(.3f).With(Noise.Snap(1200).Softer(4), .3f).Loop(.6f, 4).Softer(9) },
    };
}
