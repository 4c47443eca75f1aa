/*
 * Composes the weapon sounds from simple noises and lists them by name in All. Sounds that are
 * used more than once are first built as fields, from which the entries derive the second player's
 * version and the loops. The weapons ask for sounds by these same strings, so a key can't be
 * renamed here alone.
 */
namespace Game;

/// <summary>The weapons that can be bought. The second player's sound a little higher.</summary>
internal static class WeaponSounds
{
    /// <summary>
    /// Passed to Higher for the keys ending in _p2. Sounds without such a key, like the EX shots
    /// and most impacts, have one version for both players.
    /// </summary>
    private const float Second = 4;

    /// <summary>
    /// Left at full strength here, because its entries soften it after looping; Bee is handled the
    /// same way.
    /// </summary>
    private static readonly Noise Handful = Noise.Rattle(.09f, 1, 3000, .9f).With(Noise.Pop(430).Softer(5));
    /// <summary>
    /// Softer inside the brackets of With acts on the added layer alone, while Softer at the end of
    /// the chain acts on the whole mix.
    /// </summary>
    private static readonly Noise Rake = Noise.Boing(330, .13f, .9f).With(Noise.Scrape(900, .08f).Softer(8)).Softer(11).Variety(4);
    private static readonly Noise Conker = Noise.Coconut(330, .7f).With(Noise.SlideWhistle(330, 560, .11f).Softer(9)).Softer(9);
    private static readonly Noise Bee = Noise.Kazoo(370, .13f, 440, .3f);
    private static readonly Noise Puffball = Noise.Mumble("pu", 250, .11f, .2f).With(Noise.Whoosh(600, .12f).Softer(4)).Softer(11);
    private static readonly Noise Puff = Noise.Whoosh(1250, .13f, 1).With(Noise.Pop(340).Softer(6)).Softer(7);
    private static readonly Noise Gale =
        Noise.Cork(220, 1).With(Noise.Whoosh(520, .45f, 1)).With(Noise.Mumble("hoo!", 260, .3f).Softer(4)).Softer(6);
    private static readonly Noise Inhale = Noise.Whoosh(900, .8f, .1f).With(Noise.SlideWhistle(300, 900, .9f, .2f).Softer(7)).Softer(11);
    /// <summary>
    /// The first Softer comes before With, so it lowers the ratchet but not the whoosh; the last
    /// one lowers both.
    /// </summary>
    private static readonly Noise Key = Noise.Ratchet(.16f, 2300, 1).Softer(6).With(Noise.Whoosh(1400, .22f, .7f)).Softer(9);

    /// <summary>
    /// Static fields are initialised in the order they are written, so this table must stay below
    /// the noises it uses, or it would read them as null. Entries go in through Add, so a repeated
    /// key throws as soon as the class is first used. In the loops 9 / 60f is 0.15; without the f
    /// it would be whole-number division and give 0. Higher comes before Loop and the interval is
    /// the same, so both players' loops keep one rhythm.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "player_weapon_spread_loop", Handful.Loop(9 / 60f, 24).Softer(11) },
        { "player_weapon_spread_loop_p2", Handful.Higher(Second).Loop(9 / 60f, 24).Softer(11) },
        { "player_weapon_exploder_fire", Noise.Whoosh(1900, .55f, .7f).With(Noise.Rattle(.45f, 4, 5200, .2f).Softer(5)).Softer(2) },

        { "player_weapon_wide_shot", Rake },
        { "player_weapon_wide_shot_p2", Rake.Higher(Second) },

        { "player_weapon_arc", Noise.Cork(270, .1f).With(Noise.SlideWhistle(600, 1100, .22f).Softer(10), .04f).Softer(7) },
        { "player_weapon_peashot_ex", Noise.Cork(190, .6f).With(Noise.Boing(140, .3f).Softer(5)).Softer(2) },
        {
            "player_weapon_arc_ex_explosion",
            Noise.Explosion(95, .45f).With(Noise.Bell(1320, .5f).Softer(5), .05f).With(Noise.Bell(1980, .6f).Softer(6), .13f)
        },

        { "player_weapon_bouncer", Conker },
        { "player_weapon_bouncer_p2", Conker.Higher(Second) },
        { "player_weapon_bouncer_ex_explosion", Noise.Crack(900, .25f, 1).With(Noise.Explosion(75, .6f, .8f)) },

        { "player_weapon_homing_fire_start", Noise.Kazoo(260, .12f, 420).Softer(11) },
        { "player_weapon_homing_loop", Bee.Loop(11 / 60f, 24).Softer(14) },
        { "player_weapon_homing_loop_p2", Bee.Higher(Second).Loop(11 / 60f, 24).Softer(14) },
        { "player_weapon_homing_impact", Noise.Kazoo(520, .08f, 330).Softer(17).Variety(4) },

        { "player_weapon_exploder", Puffball },
        { "player_weapon_exploder_p2", Puffball.Higher(Second) },
        { "player_weapon_exploder_burst", Noise.Snare(150, .16f, 0).With(Noise.Thud(140, .12f, .2f)).Softer(9) },
        { "player_weapon_exploder_ex_burst", Noise.Explosion(55, .7f, .2f).With(Noise.Whoosh(450, .6f)).Softer(3) },

        { "player_weapon_charge_start", Inhale },
        { "player_weapon_charge_start_p2", Inhale.Higher(Second) },
        { "player_weapon_charge_ready", Noise.Bell(2093, .4f, .8f).With(Noise.Mumble("mm!", 420, .14f).Softer(4)).Softer(6) },
        { "player_weapon_charge_fire_small", Puff },
        { "player_weapon_charge_fire_small_p2", Puff.Higher(Second) },
        { "player_weapon_charge_full_fireball", Gale },
        { "player_weapon_charge_full_fireball_p2", Gale.Higher(Second) },
        { "player_weapon_charge_full_impact", Noise.Thud(85, .3f, 1).With(Noise.Cymbal(.4f, 380, .9f).Softer(8)).Softer(4) },
        { "player_weapon_charge_ex", Noise.Snare(240, .14f, 1).With(Noise.Mumble("tshoo!", 400, .32f, 1)).Softer(4) },

        { "player_weapon_boomerang", Key },
        { "player_weapon_boomerang_p2", Key.Higher(Second) },
    };
}
