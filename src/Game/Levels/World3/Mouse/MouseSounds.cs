/*
 * Holds the recipes of the level's sounds under the names that the clips' SoundAt calls use;
 * MouseScene hands the table to OnFoot. A recipe layers noises with With, some of them delayed,
 * and sets them end to end with Then. The private helpers make the figures that come back in
 * several recipes, and read nothing but constants, so they can be called while the table is being
 * built.
 */
namespace Game;

/// <summary>Tin, clockwork and a very small voice; then cloth and a very large one.</summary>
internal static class MouseSounds
{
    /// <summary>
    /// Base pitches of the voices, which recipes scale for mood: the mouse's "eep" is 620 * 1.2 =
    /// 744, the cat's gulp 210 * 0.7 = 147.
    /// </summary>
    private const float Tinker = 620, Cat = 210, Ghost = 780;

    /// <summary>
    /// A name entered twice throws when the class is first used, as the initialiser calls Add.
    /// Softer and Louder act on the whole chain before them, or within brackets on that noise
    /// alone: in cannon_end the whistle is softened by 6 and again by 5, the tin by 5 only. Some
    /// lengths are fitted to clips: explode_pre whistles for 1.15 s, and the explosion sounds at
    /// 1.2 s.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_mouse_can_intro", Alarm(.5f).With(Noise.Mumble("eep", Tinker * 1.2f, .2f, 1), .45f).With(Snigger(), 1.2f) },
        { "level_mouse_snarky_voice", Snigger().Softer(6) },
        { "level_mouse_charge_voice", Noise.Mumble("tally hooo", Tinker, .75f, 1).Louder(3) },
        { "level_mouse_scream_voice", Noise.Mumble("eeeek", Tinker * 1.3f, .6f, 1).Softer(2) },
        { "level_mouse_scream_death_voice", Noise.Mumble("oh dear oh dear", Tinker, 1, .8f).Late(.5f).Softer(2) },

        { "level_mouse_can_cannon_start", Noise.Ratchet(.35f, 1500).Then(Tin(700)).Softer(4) },
        { "level_mouse_can_cannon_shoot", Noise.Cork(300, 1).With(Noise.Thud(120, .15f)).Softer(2) },
        { "level_mouse_can_cannon_end", Noise.SlideWhistle(900, 450, .25f).Softer(6).Then(Tin(520)).Softer(5) },
        { "level_mouse_cannon_bomb_explode", Noise.Explosion(95, .45f, .8f).With(Noise.Bell(2400, .4f).Softer(5)).Softer(4) },
        { "level_mouse_can_catapult_glug", Noise.Rattle(.3f, 3, 4200).With(Noise.Scrape(420, .5f, .8f).Softer(3)).Softer(4) },
        { "level_mouse_can_catapult_shoot", Noise.Boing(190, .45f, 1).With(Noise.Whoosh(1500, .2f).Softer(3)).Softer(2) },
        { "level_mouse_can_roman_candle", Noise.Scratch(.25f).Then(Noise.SlideWhistle(900, 2200, .4f)).Softer(5) },
        { "level_mouse_can_springboard_shoot", Noise.Boing(260, .4f, 1).Softer(5) },
        { "level_mouse_can_springboard_land", Noise.Boing(150, .35f).With(Noise.WoodBlock(700)).Softer(6) },
        { "level_mouse_can_springboard_launch", Noise.Boing(120, .6f, 1).With(Noise.SlideWhistle(500, 1500, .35f).Softer(5)).Softer(2) },
        { "level_mouse_can_dash_loop", Noise.Ratchet(.2f, 1700, .9f).Loop(.26f, 4).Softer(9) },
        { "level_mouse_can_dash_start", Noise.Snap(1200, 1).With(Noise.Kazoo(140, .8f, 420, 1).Softer(2)).Louder(4) },
        { "level_mouse_can_dash_stop", Noise.Scrape(1500, .25f, 1).Softer(5).With(Tin(380)).With(Noise.Thud(80, .25f, 1)) },
        { "level_mouse_can_dash_end", Noise.Whoosh(1100, .25f).Then(Tin(600)).Softer(6) },
        { "level_mouse_can_explode_pre", Noise.SlideWhistle(700, 2300, 1.15f).Softer(5).With(Alarm(1.1f).Softer(3)).Louder(4) },
        { "level_mouse_can_explode", Noise.Explosion(60, 1, 1).With(Noise.Boing(130, .8f, 1), .1f).With(Noise.Cymbal(.9f).Softer(5)) },

        { "level_mouse_phase2_background_shelf_drop", Noise.Ratchet(.42f, 900, 1).Softer(3).Then(Noise.WoodBlock(260, 1)) },
        { "level_mouse_broken_can_start_up", Tin(450).With(Noise.Kazoo(110, .5f, 190, .8f).Softer(3), .1f).Louder(2) },
        { "level_mouse_broken_can_scissor_going_up", Lift(400, 900) },
        { "level_mouse_broken_can_scissor_going_down", Lift(900, 400) },
        { "level_mouse_flamethrower", Noise.Whoosh(420, .85f, 1).With(Noise.Crackle(.8f, 1).Softer(3)).With(Noise.Thud(70, .2f)) },
        { "level_mouse_buzzsaw_enter", Noise.Scrape(900, 1.2f, .6f).With(Noise.Ratchet(1.2f, 1500, .3f).Softer(3)).Softer(1) },
        { "level_mouse_buzzsaw_small", Noise.Kazoo(330, .9f, 620, 1).With(Noise.Ratchet(.9f, 2600)).Softer(4) },
        { "level_mouse_buzzsaw_wall", Noise.Kazoo(160, 1.6f, 420, 1).With(Noise.Kazoo(230, 1.6f, 600, 1)).With(Alarm(1.2f)).Softer(5) },

        {
            "level_mouse_cat_intro",
            Noise.Scratch(.8f, 1).With(Noise.Crack(500, .5f, 1), .9f).With(Meow(.9f), 1).With(Noise.Mumble("gulp", Cat * .7f, .3f, 1), 2.3f)
        },
        { "level_mouse_cat_meow_voice", Meow(.6f).Louder(2) },
        { "level_mouse_cat_paw_attack", Noise.Thud(65, .25f, 1).With(Noise.Snare(130, .1f).Softer(6)) },
        { "level_mouse_cat_claw_end", Noise.Scratch(.6f, .8f).Softer(5) },
        { "level_mouse_cat_jail_start", Noise.Ratchet(.3f, 1100).Then(Noise.Bell(330, 1.2f, 1)).Louder(2) },
        { "level_mouse_cat_jail_end", Noise.Rattle(.3f, 4, 2600, 1).With(Noise.Mumble("pah", Cat, .25f, 1)).Softer(3) },
        { "level_mouse_debris_smash", Noise.Crack(800, .2f, .8f).With(Noise.Coconut(380)).Softer(6) },
        { "level_mouse_ghost_mouse_wail", Noise.Mumble("ooooo", Ghost, .9f, .3f).Echo().Softer(8) },
        { "level_mouse_ghost_mouse_laugh", Noise.Mumble("hoo hoo hoo", Ghost, .45f, .7f).With(Alarm(.3f).Softer(6)).Softer(5) },
        { "level_mouse_ghost_attack", Noise.Whoosh(1700, .25f).Softer(4) },
        { "level_mouse_ghost_bell", Noise.Bell(1320, .5f, 1).Softer(6) },
        { "level_mouse_ghost_death_start", Noise.SlideWhistle(700, 1900, .55f).Softer(8) },
        { "level_mouse_ghost_death", Noise.Pop(900, 1).Softer(4) },
    };

    /// <summary>
    /// Used at full strength at the end of the intro and softened by 6 for the gloat.
    /// </summary>
    private static Noise Snigger() => Noise.Mumble("tik tik tee", Tinker, .45f, .9f);

    /// <summary>
    /// Only the length varies, 0.9 in the intro and 0.6 for the plain meow; pitch stays at Cat.
    /// </summary>
    private static Noise Meow(float length) => Noise.Mumble("miaow", Cat, length, 1);

    /// <summary>
    /// The snare lies an octave under the bell, so Tin(700) has one at 350. Lower pitches make a
    /// heavier knock, down to 380 for the dash's stop.
    /// </summary>
    private static Noise Tin(float pitch) => Noise.Bell(pitch, .15f, 1).With(Noise.Snare(pitch / 2, .08f));

    /// <summary>
    /// Ratchet and bell last equally long. It is already softened by 4, so a caller's Softer comes
    /// on top of that.
    /// </summary>
    private static Noise Alarm(float length) => Noise.Ratchet(length, 1800, 1).With(Noise.Bell(1500, length, 1)).Softer(4);

    /// <summary>
    /// Up and down are one sound with the whistle's ends exchanged. Started at 0.1 s, its 0.7 s are
    /// over at 0.8, just before the scissors arrive at 0.9.
    /// </summary>
    private static Noise Lift(float from, float to) => Noise.Ratchet(.7f, 800).With(Noise.SlideWhistle(from, to, .7f).Softer(3)).Softer(6);
}
