/*
 * Builds the table of noises that every map shares, keyed by the name under which a sound is asked
 * for. MapScene hands it to the AudioManagerComponent of its scene, together with the level sounds
 * and the map's own. The noises are put together in code from a few basic ones, once, when the
 * table is first used; the helpers below it hold the mixtures that recur or vary only in pitch.
 */
namespace Game;

/// <summary>A pop-up book: card, tabs and small feet.</summary>
internal static class MapSounds
{
    /// <summary>
    /// A name may stand here only once, since a second Add of the same key throws and the whole
    /// class fails to load. The place of Softer in a chain matters: in "world_map_coin_open" the
    /// rattle is softened by 10 and again by 4, the chime only by 4. The two card sounds are read
    /// from LevelSounds while this table is being built, so their keys have to exist there.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "player_map_walk_one_p1", Step(210) },
        { "player_map_walk_one_p2", Step(170) },
        { "player_map_walk_two_p2", Step(190) },
        { "player_map_walk_wood_one_p1", Noise.Coconut(520, .2f).Softer(14) },
        { "player_map_walk_wood_two_p1", Noise.Coconut(600, .2f).Softer(14) },
        { "player_map_walk_wood_one_p2", Noise.Coconut(410, .2f).Softer(14) },
        { "player_map_walk_wood_two_p2", Noise.Coconut(470, .2f).Softer(14) },
        { "complete_bounce", Noise.Boing(260, .25f, .4f).Softer(13) },
        { "world_map_level_bubble_appear", Noise.Pop(720, .3f).Softer(10) },
        { "world_map_level_bubble_disappear", Noise.Pop(470, .2f).Softer(14) },
        { "world_map_level_difficulty_appear", Noise.Bell(1320, .5f, .4f).Softer(10) },
        { "world_map_level_menu_open", Noise.Whoosh(1200, .2f).Then(Noise.Snap(1300, .3f), -.04f).Softer(7) },
        { "world_map_level_difficulty_hover", Noise.WoodBlock(980, .3f).Softer(8) },
        { "world_map_level_select", TicketPunched },
        { "worldmap_level_select", TicketPunched.With(Noise.Whoosh(600, .6f, .3f).Softer(8), .1f) },
        { "world_map_flag_raise", Noise.Cork(380).With(Noise.Ratchet(.45f).Softer(8), .35f).With(Chime(1047, 1568), .85f).Softer(4) },
        {
            "world_level_bridge_building_poof",
            Noise.Scrape(700, .3f).Softer(6).With(Noise.Whoosh(600, .35f), .15f).With(Noise.Thud(110, .25f), .5f).Softer(2)
        },
        { "world_map_soul_contract_open", Noise.Whoosh(900, .35f).Softer(5).With(Noise.Thud(95, .3f, 1), .88f).With(Fanfare, 1) },
        { "world_map_soul_contract_stamp_shimmer_loop", Noise.Bell(3136, .5f, .2f).Loop(.4f).Softer(22) },
        { "world_map_super_open", Noise.Cymbal(1.2f).Softer(10).With(Fanfare, .1f) },
        { "world_map_super_loop", Noise.Bell(2637, .6f, .2f).Loop(.3f).Softer(22) },
        { "world_map_coin_open", Noise.Rattle(.2f, 2, 4200).Softer(10).With(Chime(1568, 2093, 2637), .1f).Softer(4) },
        { "menu_cardup", LevelSounds.All["level_menu_card_up"] },
        { "menu_carddown", LevelSounds.All["level_menu_card_down"] },
        { "menu_cardflip", Noise.Whoosh(1600, .11f).With(Noise.Snap(900, .2f).Softer(3), .1f).Softer(8) },
        { "menu_ready", Noise.Thud(140, .12f).With(Noise.Snap(2100, .7f), .08f).With(Noise.Snap(1800, .7f), .17f).Softer(5) },
        { "menu_equipment_move", Noise.Coconut(820, .25f).Softer(10) },
        { "menu_equipment_equip", Noise.Cork(560, .4f).Softer(6) },
        { "menu_locked", Noise.Rattle(.2f, 3, 1500, .8f).With(Noise.Thud(120, .12f)).Softer(5) },
    };

    /// <summary>
    /// Worked out at each reading. As a static field down here it would still be null while the
    /// table above is filled.
    /// </summary>
    private static Noise TicketPunched => Noise.Snap(1500, .8f).With(Chime(1175, 1568), .07f).Softer(3);

    /// <summary>
    /// Chime nests its calls, each setting the rest .09 after its first bell, so these four begin
    /// at 0, .09, .18 and .27.
    /// </summary>
    private static Noise Fanfare => Chime(784, 1047, 1319, 1568);

    /// <summary>
    /// The scrape follows the thud at nine times its pitch, 1890 for 210, so one number tells the
    /// feet apart. It is softened twice, by 9 alone and by 17 with the thud.
    /// </summary>
    private static Noise Step(float pitch) => Noise.Thud(pitch, .05f, .2f).With(Noise.Scrape(pitch * 9, .04f, .1f).Softer(9)).Softer(17);

    /// <summary>Small bells, one after another.</summary>
    private static Noise Chime(params float[] pitches) =>
        pitches is [var first, _, ..] ? Chime(first).With(Chime(pitches[1..]), .09f) : Noise.Bell(pitches[0], .7f);
}
